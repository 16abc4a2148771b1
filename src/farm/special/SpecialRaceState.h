#pragma once

#include "api/records/TournamentRecords.h"
#include "engine/Signals.h"
#include "engine/objects/Callback.h"

namespace Trovenna {
using namespace engine;

/// In the order in which the timeline compares them.
enum class TournamentStatus { NONE, END, PENDING, POOL_OPEN, SELECTION_HORSE, SCHEDULE_PUBLIC, ALL };

/// Any text that names no stage of a running or announced tournament is END.
TournamentStatus ConvertTournamentStatusToEnum(const QString& text);

/// What the special-race window and its views know of the current tournament.
class SpecialRaceState : public Referable {
public:
    // Where the player is. GameApp keeps that, so that it outlasts a race.
    static bool IsHistory();
    static bool IsPastEventOpen();

    TournamentStatus _tournamentStatus = TournamentStatus::NONE;
    TournamentStatusData _tournamentStatusData;  ///< as it was last fetched

    Signal<> noTournament;  ///< a view has learnt that none runs
    Signal<> unreadable;    ///< the status has been asked for in vain

    bool HasStages() const { return _tournamentStatus >= TournamentStatus::POOL_OPEN; }

    /// Asks for the status. `known` runs for a tournament that has not ended; otherwise `none` does, or
    /// without one noTournament is raised.
    void Fetch(const Callback<>& known, const Callback<>& none = {});
    /// Takes a pushed status. False, and noTournament is raised, when it is the end.
    bool Follow(const TournamentStatusDataRealTime& push);
    /// The answer that is on its way changes nothing any more.
    void Drop() { ++m_turn; }

private:
    void OnGetTournamentStatus(int code, const QByteArray& body, const Callback<>& known,
                               const Callback<>& none);

    int m_turn = 0;
};

}  // namespace Trovenna
