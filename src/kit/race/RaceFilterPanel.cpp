#include "kit/race/RaceFilterPanel.h"

namespace Trovenna {

namespace {
const QStringList Regions{"", "TOKYO", "SEOUL"};
const QList<std::optional<bool>> Types{std::nullopt, false, true};
}  // namespace

void RaceFilterPanel::Listen() {
    SetShown(false);
    region.SetOptions(QStringList{"All", "TOKYO", "SEOUL"});
    raceType.SetOptions(QStringList{"All", "Normal", "Private"});
    _btnReset.clicked.AddListener(this, [this] { Show({}); });
    _btnApply.clicked.AddListener(this, &RaceFilterPanel::OnApply);
    btnClose.clicked.AddListener(this, [this] { SetShown(false); });
}

void RaceFilterPanel::Setting(const RaceFilter& filter, const Callback<const RaceFilter&>& applyCallback) {
    m_filter = filter;
    mApplyCallback = applyCallback;
    Show(filter);
    SetShown(true);
}

void RaceFilterPanel::Show(const RaceFilter& filter) {
    region.SetValueSilently(int(Regions.indexOf(filter.region)));
    raceType.SetValueSilently(int(Types.indexOf(filter.privateRace)));
}

void RaceFilterPanel::OnApply() {
    m_filter.region = Regions.value(region.Value());
    m_filter.privateRace = Types.value(raceType.Value());
    SetShown(false);
    mApplyCallback(m_filter);
}

}  // namespace Trovenna
