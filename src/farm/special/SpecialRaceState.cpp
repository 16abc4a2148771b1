/*
 * Learns the tournament's stage from a fetch or a push and reports whether a tournament is there,
 * through the caller's callbacks or the two signals. A fetch replaces both the stage and the
 * stored record, while a push replaces the stage alone. Requests are numbered, so only the latest
 * one still wanted may change the state.
 */
#include "farm/special/SpecialRaceState.h"

#include "api/MainMenuApiHelper.h"
#include "core/GameApp.h"
#include "engine/data/Record.h"

namespace Trovenna {

TournamentStatus ConvertTournamentStatusToEnum(const QString& text) {
    static const QHash<QString, TournamentStatus> stages{
        {"PENDING", TournamentStatus::PENDING},
        {"POOL_OPEN", TournamentStatus::POOL_OPEN},
        {"SELECTION_HORSE", TournamentStatus::SELECTION_HORSE},
        {"SCHEDULE_PUBLIC", TournamentStatus::SCHEDULE_PUBLIC}};
    return stages.value(text, TournamentStatus::END);
}

bool SpecialRaceState::IsHistory() {
    return GameApp::Instance()->SpecialRaceModeScreen == SpecialRaceModeScreen::HISTORY;
}

bool SpecialRaceState::IsPastEventOpen() {
    const auto& event = GameApp::Instance()->SpecialRaceSubTabData;
    return event && event->_specialRaceScreenOwner == SpecialRaceScreen::EVENT;
}

void SpecialRaceState::Fetch(const Callback<>& known, const Callback<>& none) {
    // With two fetches under way, the first holds turn 1 while m_turn is 2, so its late answer or
    // failure is ignored. Drop uses the same counter.
    const int turn = ++m_turn;
    RequestCallback answer(this, [=, this](bool, int code, const QByteArray& body) {
        if (turn == m_turn) OnGetTournamentStatus(code, body, known, none);
    });
    MainMenuApiHelper::GetTournamentStatus(answer.WhenEnded([=, this](RequestEnd end) {
        if (turn == m_turn && end != RequestEnd::Answered) unreadable.Dispatch();
    }));
}

void SpecialRaceState::OnGetTournamentStatus(int code, const QByteArray& body, const Callback<>& known,
                                             const Callback<>& none) {
    TournamentStatusResponse answer;
    // A 400 passes without its body being read and goes on with a default record. A 200 must also
    // parse. Any other code raises unreadable and leaves the earlier status and data in place.
    if (code != 400 && !(code == 200 && TryReadRecord(body, answer))) return unreadable.Dispatch();

    _tournamentStatusData = answer.data;
    _tournamentStatus = ConvertTournamentStatusToEnum(answer.data.tournament_status);
    if (_tournamentStatus != TournamentStatus::END) return known();
    if (none)
        none();
    else
        noTournament.Dispatch();
}

bool SpecialRaceState::Follow(const TournamentStatusDataRealTime& push) {
    _tournamentStatus = ConvertTournamentStatusToEnum(push.status);
    if (_tournamentStatus != TournamentStatus::END) return true;
    noTournament.Dispatch();
    return false;
}

}  // namespace Trovenna
