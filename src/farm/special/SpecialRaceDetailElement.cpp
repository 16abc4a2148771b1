#include "farm/special/SpecialRaceDetailElement.h"

#include "base/DateTimeUtils.h"
#include "base/RaceStatus.h"

namespace Trovenna {

void SpecialRaceDetailElement::OnCreated() {
    btnDetail.clicked.AddListener(this, [this] { Clicked(); });
}

void SpecialRaceDetailElement::UpdateContent(const std::shared_ptr<Record>& race) {
    if (_data != race) m_isPushed = false;
    _data = race;
    summary.Show(*race);
    txtRaceCouse.SetText(RichText::Escape(race->course.name));
    imgBGRaceCourseName.SetSprite(SpriteManager::Instance()->GetRegionBackgroundSprite(race->course.name));
    txtRaceNo.SetText(RichText::Escape(race->race_no) + " - " +
                      DateTimeUtils::GetTimeNoSecond(race->start_at));
    txtHorseNum.SetText(QString::number(race->registered));
    m_raceFactorConditions.Setup(race->race_conditions);
    weather.Show(*race);
    m_goJackpotRaceInfo.SetShown(race->jackpot && race->status != RaceStatus::OPEN);
    m_goUserCreateRaceIcon.SetShown(IsRaceCreatedByUser());
    ShowStatus();
}

void SpecialRaceDetailElement::ShowStatus() {
    const QHash<QString, QString> badges{
        {RaceStatus::SCHEDULE, m_isPushed ? RaceStatus::SCHEDULE : QLatin1String("STARTING SOON")},
        {RaceStatus::LIVE, "Live"}};
    txtStatus.Stop();
    if (_data->status == RaceStatus::WAITING)
        txtStatus.Until(_data->start_at,
                        {"Live in ", {this, &SpecialRaceDetailElement::TurnLive}, Countdown::Device});
    else
        txtStatus.SetText(badges.value(_data->status));

    const bool isOver = txtStatus.GetText().isEmpty() && _data->close_at != 0;
    txtEndAt.SetText(isOver ? DateTimeUtils::GetDate(_data->close_at) : QString());
}

void SpecialRaceDetailElement::ChangeStatus() {
    m_isPushed = true;
    ShowStatus();
}

void SpecialRaceDetailElement::TurnLive() {
    if (_data->status == RaceStatus::WAITING) _data->status = RaceStatus::LIVE;
    ShowStatus();
}

}  // namespace Trovenna
