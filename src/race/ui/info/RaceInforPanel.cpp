/*
 * Fills the race header, clock, remaining distance and buttons, and turns presses into signals for
 * the race to act on. The music button is the exception: it is handled here, through the stored
 * preference that the icon is also drawn from. Both kinds of race record go through ShowRace, but
 * just RaceDetailData brings the prize pool and the length that SetDistance needs. The remaining
 * distance doubles as a state, since at 0 further updates are ignored.
 */
#include "race/ui/info/RaceInforPanel.h"

#include "api/records/RaceProcessRecords.h"
#include "base/Broadcast.h"
#include "base/StringUtils.h"
#include "content/GameDataConfig.h"
#include "content/SpriteManager.h"
#include "content/UISoundManager.h"
#include "content/sound/MusicManager.h"
#include "engine/data/NumberText.h"
#include "kit/GameConstant.h"
#include "kit/race/RaceMoney.h"
#include "race/ui/MinutesAndSeconds.h"

namespace Trovenna {

using namespace GameConstant;

namespace {

constexpr int LongestTitle = 19;
constexpr double LastStretch = 305;  // metres

double StoredMusicVolume() {
    return Device().preferences->GetNumber(KEY_MUSIC);
}

}  // namespace

RaceInforPanel::RaceInforPanel(PanelSignals& tells) : m_tells(tells) {
    txtTime.SetText("00:00");
    imgDistanceRun.SetFill(0);
    btnCamModeAutoOnOff.SetOnSilently(true);
    btnCam.SetInteractable(false);  // the intro has its own cameras
    for (Control* control : std::initializer_list<Control*>{
             &btnSkipIntro, &btnCamModeAutoOnOff, &m_objIconRaceCreatedByUser, &m_objIconRaceCreatedByGuild})
        control->SetShown(false);
}

void RaceInforPanel::OnCreated() {
    btnMusic.clicked.AddListener(this, &RaceInforPanel::OnMusicButtonPressEvent);
    btnSetting.clicked.AddListener(this, [this] { m_tells.graphicsPressed.Dispatch(); });
    btnCam.clicked.AddListener(this, [this] { m_tells.cameraPressed.Dispatch(); });
    btnExit.clicked.AddListener(this, [this] { m_tells.exitPressed.Dispatch(); });
    btnSkipIntro.clicked.AddListener(this, [this] { m_tells.skipPressed.Dispatch(); });
    btnCamModeAutoOnOff.changed.AddListener(this,
                                            [this](bool isOn) { m_tells.autoCameraSwitched.Dispatch(isOn); });
    Signals::Get<UpdateGraphicUISignal>().AddListener(
        this, [this](const QString& level) { txtGraphic.SetText(level); });
    for (Button* button : {&btnMusic, &btnSetting, &btnCam, &btnExit})
        button->SetShown(!Broadcast::IsRunning());
}

void RaceInforPanel::OnStarted() {
    if (MusicManager* music = MusicManager::Instance()) music->SetMusicVolume(music->MusicVolume());
    // Read before the player can press the button: muting stores 0, and the level to return to
    // would be lost.
    _volume = StoredMusicVolume();
    ShowMusicIcon();
}

void RaceInforPanel::UpdateRaceDetail(const RaceDetailData& race) {
    ShowRace(race, race.distance.distance, race.field_type.type, race.racing_class.name);
    ShowPrizePool(race);
    // SetDistance subtracts the leader's way from this and divides by it, so it has to be set
    // before distances are told.
    _distanceMax = race.distance.distance;
}

void RaceInforPanel::UpdateRaceDetail(const RaceProcessData& process) {
    ShowRace(process, process.distance, process.field_type, process.racing_class_name);
}

// The two record types share the members read here, but keep distance, field type and class in
// different places, so the callers pass those three in.
template <class Race>
void RaceInforPanel::ShowRace(const Race& race, int distance, const QString& fieldType,
                              const QString& className) {
    // The length limit is applied before escaping, so that it counts the name's own characters and
    // can't cut through an escape sequence.
    txtRaceTitle.SetText(RichText::Escape(StringUtils::GetStringName(race.name, LongestTitle)));
    txtRaceDistanceTitle.SetText(QString("%1m").arg(distance));
    txtRaceDistance.SetText(QString("%1 m").arg(distance));
    txtRaceType.SetText(fieldType);
    txtRegion.SetText(race.course.name);
    m_imgBackgroundRegion.SetSprite(SpriteManager::Instance()->GetRegionBackgroundSprite(race.course.name));
    objClass.InitOrFreeStyle(className);
    m_raceFactorConditions.Setup(race.race_conditions);
    m_objIconRaceCreatedByGuild.SetShown(race.guild.id > 0);
    // A race with both a guild and an author shows just the guild's icon.
    m_objIconRaceCreatedByUser.SetShown(race.author.id > 0 && race.guild.id <= 0);
}

void RaceInforPanel::ShowPrizePool(const RaceDetailData& race) {
    const bool hasPrize = race.total_prize > 0;
    txtPrizePool.SetText(hasPrize ? ShortNumberText(race.total_prize, 5) : "---");
    _imgPrizePool.SetShown(hasPrize);
    _imgPrizePool.SetSprite(GameDataConfig::Instance().GetIconCurrency(RaceMoney::PrizeCurrency(race)));
}

void RaceInforPanel::UpdateTime(double milliseconds) {
    // The bound also keeps the conversion to qint64 in range. A value that fails it leaves the old
    // text standing. 61,500 ms is passed on as 61 whole seconds.
    if (std::abs(milliseconds) < 1e15)  // not so for what isn't a number
        txtTime.SetText(MinutesAndSeconds(qint64(milliseconds / 1000)));
}

void RaceInforPanel::SetDistance(double leaderZ) {
    // Once the leader has covered the full distance the remainder is 0, and later calls end here
    // until SetLastDistance sets another value.
    if (_lastDistance == 0 || !std::isfinite(leaderZ)) return;
    _lastDistance = std::max(_distanceMax - leaderZ, 0.0);
    // Sent on every update below the mark, not once. In a 1000 m race with the leader at 700.5 m,
    // 299.5 m remain: the signal goes out, the text reads "299 m" and the bar is filled to 0.7005.
    if (_lastDistance < LastStretch) m_tells.lastStretchShown.Dispatch();
    txtRaceDistance.SetText(NumberText(std::trunc(_lastDistance)) + " m");
    imgDistanceRun.SetFill(leaderZ / _distanceMax);
}

void RaceInforPanel::ShowFull() {
    headerObjects.SetShown(true);
    footerObjects.SetShown(true);
}

void RaceInforPanel::SetHighlightRaceMode(bool isOn) {
    // The camera button starts out disabled, so a call with false is also what first enables it.
    for (Button* button : {&btnMusic, &btnSetting, &btnCam}) button->SetInteractable(!isOn);
}

void RaceInforPanel::OnMusicButtonPressEvent() {
    // With 0.4 stored at the start, the first press stores 0 and the second 0.4. If the start
    // level was 0 there is nothing to go back to, and 1 is used. The new level must be stored
    // before ShowMusicIcon, which reads it back.
    const double restored = _volume > 0 ? _volume : 1;
    Device().preferences->Set(KEY_MUSIC, StoredMusicVolume() > 0 ? 0 : restored);
    if (UISoundManager* sounds = UISoundManager::Instance()) sounds->OnChangeVolume();
    ShowMusicIcon();
}

void RaceInforPanel::ShowMusicIcon() {
    imgMusic.SetSprite(
        Sprite::FromAsset(StoredMusicVolume() > 0 ? "icons/ui/music.png" : "icons/ui/music_off.png"));
}

}  // namespace Trovenna
