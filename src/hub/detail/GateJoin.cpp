/*
 * Leads a player from a gate to the choice of a horse for it. Begin asks for a password if the
 * race is protected and not yet unlocked; otherwise, or once the password is accepted, LoadHorses
 * goes through the pages of available horses and OfferHorses opens the choice. m_race stands for
 * the join in progress: Abandon clears it, and answers that are still on their way are checked
 * against it.
 */
#include "hub/detail/GateJoin.h"

#include "api/MainMenuApiHelper.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "hub/detail/MainMenuSelectHorseWindow.h"
#include "hub/detail/RacePassword.h"
#include "kit/Reading.h"
#include "ui/FadeAnimation.h"
#include "ui/frame/ScreenMoves.h"

namespace Trovenna {

GateJoin::GateJoin() {
    // CheckPassword sends the last text that came in this way.
    Signals::Get<InputSignal>().AddListener(this, [this](const QString& text) { m_input = text; });
}

void GateJoin::Begin(std::shared_ptr<RaceDetailData> race, int gateIndex) {
    m_race = std::move(race);
    m_gateIndex = gateIndex;
    if (m_race->protected_race && Password().isEmpty())
        AskForPassword();
    else
        LoadHorses();
}

void GateJoin::Abandon() {
    m_race.reset();
    ClosePopup(ScreenIds::RacePassword);
}

QString GateJoin::Password() const {
    // GameApp holds a single password, so it counts only for the race that it unlocked. For
    // another race this is empty, and Begin asks again.
    return m_unlockedRace == m_race->id ? GameApp::Instance()->RacePassword : QString();
}

void GateJoin::AskForPassword() {
    auto popup = std::make_shared<RacePassPopupProperties>();
    popup->Title = "RACE PASSWORD";
    popup->OKText = "Join Race";
    popup->ShowOption = true;
    popup->OnClickOK = {this, &GateJoin::CheckPassword};
    OpenPopup(ScreenIds::RacePassword, popup);
}

void GateJoin::CheckPassword() {
    // The id and the text are copied, as m_race may be cleared and m_input may change before the
    // answer comes.
    const int raceId = m_race->id;
    const QString password = m_input;
    const auto unlock = [=, this](const QByteArray&) {
        if (!m_race) return;
        // Both have to be stored before LoadHorses, because OfferHorses hands on Password(), which
        // is built from the two.
        m_unlockedRace = raceId;
        GameApp::Instance()->RacePassword = password;
        ClosePopup(ScreenIds::RacePassword);
        LoadHorses();
    };
    m_check.Run({.deed = Deed::Asking("check password", raceId),
                 .ask =
                     [=](const auto& answer) {
                         MainMenuApiHelper::CheckPassword(raceId, {{"password", password}}, answer);
                     },
                 .done = unlock,
                 .refused =
                     [](const QByteArray& body) {
                         Signals::Get<WarningInputSignal>().Dispatch(ServerMessage(body));
                     }});
}

/// Goes on until a page has a horse that may run, or the player has turned to something else.
void GateJoin::LoadHorses(int page) {
    // Holding the race keeps its object alive, so no new race can get the same address and pass
    // for this one.
    const auto isWanted = [this, race = m_race, isHere = ScreenMoves::Watch()] {
        return race == m_race && isHere();
    };
    const auto take = [this, page](bool, int code, const QByteArray& body) {
        FadeAnimation::Instance()->FadeOutThen({});
        if (code != 200 && body.isEmpty()) return ShowMessage("Information", "No Message");
        // Only a 200 with readable data goes on. A 200 whose body can't be read is treated like a
        // refusal.
        const auto horses = code == 200 ? DataIn<HorseDetailListDataResponse>(body) : std::nullopt;
        if (!horses) return ShowRefusal(body);
        const bool hasSuitable = std::ranges::any_of(horses->records, &HorseDetailData::active);
        // If only page 2 of 3 has an active horse, page 1 leads to page 2, which is offered, and
        // page 3 isn't read. If the last page has none either, it is offered all the same, with an
        // empty HorseData.
        if (!hasSuitable && page < horses->total_page) return LoadHorses(page + 1);
        OfferHorses(*horses);
    };
    ParameterTable query = MainMenuSelectHorseWindow::FirstQuery(m_race->id);
    query["page"] = page;
    RequestCallback callback(this, take);
    callback.While(isWanted).WhenEnded([](RequestEnd end) {
        if (end == RequestEnd::Unnoticed) ShowRefusal({});
    });
    MainMenuApiHelper::GetAvailableHorseListByRace(query, callback, true);
}

void GateJoin::OfferHorses(const HorseDetailListData& page) const {
    SelectHorseWindowProperties choice;
    choice.HorseListResponse = page;
    choice.HorseData = page.records;
    // Only HorseData loses the inactive horses; HorseListResponse keeps the page as it came.
    choice.HorseData.removeIf([](const HorseDetailData& horse) { return !horse.active; });
    choice.RaceData = m_race;
    choice.GateId = m_gateIndex;
    choice.IsLock = m_race->protected_race;
    choice.Password = Password();
    Show<OnShowSelectHorseWindow>(choice);
}

}  // namespace Trovenna
