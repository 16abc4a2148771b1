/*
 * Shows one stat and counts the points the player would add to it, without saving them. A press on
 * a button goes through AddPoint or RemovePoint to Use, which changes the count and signals it, so
 * that StatPoints can work out anew what remains for the bars. UsePoint finally hands over the
 * count for saving.
 */
#include "profile/horse/StatBarElement.h"

#include "content/GameDataConfig.h"

namespace Trovenna {

namespace {

constexpr int MostPoints = 100;

QColor Marked(bool isChanged) {
    return isChanged ? QColor(Qt::red) : QColor();
}

QList<StatInfo> RanksOf(const QString& stat, const StatType& table) {
    static const QHash<QString, QList<StatInfo> StatType::*> lists{
        {"SPEED", &StatType::SPEED},   {"AGILITY", &StatType::AGILITY}, {"IQ", &StatType::IQ},
        {"MUSCLE", &StatType::MUSCLE}, {"SPIRIT", &StatType::SPIRIT},   {"STAMINA", &StatType::STAMINA}};
    // An unknown stat has no ranges, which leaves ShowRank with an empty label.
    return lists.contains(stat) ? table.*lists[stat] : QList<StatInfo>();
}

}  // namespace

void StatBarElement::Init(const HorseStats& stat, int usingPoint) {
    m_stat = stat;
    m_usingPoint = usingPoint;
    m_textName.SetText(stat.stats_type);
    m_textPoint.SetText(QString::number(stat.current_value));
    m_textLevel.SetText(stat.stat_rank);
    for (Text* text : {&m_textPoint, &m_textLevel}) text->SetColour(Marked(false));
    // The cast keeps the fraction: 40 points fill both bars to 0.4. With 5 more in use, ShowUse
    // then takes the second bar to 0.45.
    for (Image* bar : {&m_imgStatAmount, &m_imgAddStatAmount})
        bar->SetFill(double(stat.current_value) / MostPoints);
    iconUseDoping.SetShown(false);
    if (usingPoint > 0) ShowUse();
}

void StatBarElement::SetReaminPoint(int remainPoint, const Callback<>& warning) {
    m_remainPoint = remainPoint;
    m_warningHorseInsideSchedulingRaceCallback = warning;
    m_btnAdd.SetInteractable(remainPoint > 0 && CurrentPoint() < MostPoints);
    m_btnRemove.SetInteractable(m_usingPoint > 0);
}

// Must follow Init, which hides the icon; without a doping it stays hidden.
void StatBarElement::InitDopingUI(const std::optional<BoostEquippedData>& doping) {
    if (!doping) return;
    iconUseDoping.SetSprite(GameDataConfig::Instance().GetDopingUsedImage(doping->boost.level));
    iconUseDoping.SetShown(true);
}

void StatBarElement::AddPoint() {
    if (m_remainPoint > 0) Use(1);
}

void StatBarElement::RemovePoint() {
    if (m_usingPoint > 0) Use(-1);
}

void StatBarElement::Use(int points) {
    // While a warning is set, the count stays as it is and nothing is signalled.
    if (m_warningHorseInsideSchedulingRaceCallback) return m_warningHorseInsideSchedulingRaceCallback();
    // Comes before the signal, because listeners add up UsingPoint of the bars.
    m_usingPoint += points;
    Signals::Get<UpdateStatPointAvailble>().Dispatch();
    ShowUse();
}

void StatBarElement::ShowUse() {
    m_imgAddStatAmount.SetFill(double(CurrentPoint()) / MostPoints);
    m_textPoint.SetText(QString::number(CurrentPoint()));
    m_textPoint.SetColour(Marked(m_usingPoint > 0));
    ShowRank();
}

void StatBarElement::SetRanks(const StatType& table) {
    m_statType = table;
    // With no points in use, the rank that came with the stat stays on the label.
    if (m_usingPoint > 0) ShowRank();
}

void StatBarElement::ShowRank() {
    if (!m_statType) return;
    QString rank;
    for (const StatInfo& range : RanksOf(m_stat.stats_type, *m_statType))
        if (range.min <= float(CurrentPoint()) && float(CurrentPoint()) <= range.max) rank = range.rank;
    m_textLevel.SetText(rank);
    m_textLevel.SetColour(Marked(rank != m_stat.stat_rank));
}

std::optional<PointUpdate> StatBarElement::UsePoint() const {
    if (m_usingPoint == 0) return {};
    return PointUpdate{m_stat.stats_type, m_usingPoint};
}

}  // namespace Trovenna
