#pragma once

#include "api/records/GuildRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"

// What a horse does for its guild, in three panels.
namespace Trovenna {

using namespace engine;

/// Who rents it, on which terms. Its looks are a GuildHorseRentalView.
class GuildHorseRental : public Control {
public:
    using Control::Control;

    Text _txtRenter{this, "_txtRenter"};
    Button m_btnShowRenterInfo{this, "m_btnShowRenterInfo"};
    Text _txtDuarion{this, "_txtDuarion"};
    Text _txtStartAt{this, "_txtStartAt"};
    Text _txtEndAt{this, "_txtEndAt"};
    Text _txtShareIncome{this, "_txtShareIncome"};

    void Init(const GuildHorseDetailData& detail);
};

/// What it has earned. Its looks are a GuildHorseRevenueView.
class GuildHorseRevenue : public Control {
public:
    using Control::Control;

    Control objTotalRevenueContent{this, "objTotalRevenueContent"};
    Control objEmptyTotalRevenue{this, "objEmptyTotalRevenue"};
    Text amounts[4]{
        {this, "ORVA_NEW"}, {this, "TALIN_NEW"}, {this, "ZOMI"}, {this, "TALIN"}};  ///< by currency

    void Init(const QList<ResourcesData>& revenue);
};

/// How it has raced. Its looks are a GuildHorseCareerView.
class GuildHorseCareer : public Control {
public:
    using Control::Control;

    Text _txtTotalRace{this, "_txtTotalRace"};
    Text _txtFirstCount{this, "_txtFirstCount"};
    Text _txtSecondCount{this, "_txtSecondCount"};
    Text _txtThirdCount{this, "_txtThirdCount"};
    Text _txtWinRate{this, "_txtWinRate"};
    Image _imgWinProgress{this, "_imgWinProgress"};
    Text _txtPlaceRate{this, "_txtPlaceRate"};
    Image _imgPlaceProgress{this, "_imgPlaceProgress"};

    void Init(const Career& career);
};

}  // namespace Trovenna
