/*
 * Tells what a finished race brought: the address of its result, the jackpot and the reward for a
 * course record. Each handler finds the race by the first path argument and holds its news back
 * until IsSettled agrees. Before that, the answer is accepted but carries no news.
 */
#include "server/hub/ResultEndpoints.h"

#include "api/records/RaceRecords.h"
#include "server/hub/RaceEndpoints.h"

namespace server {

namespace {

constexpr qint64 Settling = 15'000;  // for so long after the finish there is nothing to tell yet

// Needs both the status and the clock: a race that ended at 12:00:00 is told from 12:00:15 on.
bool IsSettled(const Game& game, const Race& race) {
    const bool isOver = race.status == RaceStatus::Result || race.status == RaceStatus::Closed;
    return isOver && game.clock.Now() >= race.endAt + Settling;
}

// An empty list stands for a reward not won as well as one not yet told.
Answer Coins(bool isWon, double amount) {
    Trovenna::JackbotRaceRewardDetailResponse response;
    if (isWon) response.data.coins.append({amount, RaceResults::JackpotCurrency});
    return Accept(response);
}

Answer TellContract(Game& game, const Request& request) {
    const Race race = FindRace(game, request.arguments[0]);
    const QString id = QString::number(race.id);
    Trovenna::RaceResultContractResponse response{200, {}};
    if (IsSettled(game, race))
        response.data = {id, game.files.ServerAddress() + "/race-result/" + id + "/details"};
    return Accept(response);
}

Answer TellJackpot(Game& game, const Request& request) {
    const Race race = FindRace(game, request.arguments[0]);
    const auto isWinner = [&](const Entry& entry) {
        return entry.place == 1 && entry.horseId == request.Id(1);
    };
    const bool hasWon = race.jackpot && std::ranges::any_of(game.state.races.Entries(race.id), isWinner);
    return Coins(hasWon && IsSettled(game, race), RaceResults::Jackpot);
}

Answer TellRecordReward(Game& game, const Request& request) {
    const Race race = FindRace(game, request.arguments[0]);
    // 0 means that no horse set a record, so a request for horse 0 mustn't match it.
    const bool hasWon = race.recordHorseId != 0 && race.recordHorseId == request.Id(1);
    return Coins(hasWon && IsSettled(game, race), RaceResults::RecordReward);
}

}  // namespace

void AddResultEndpoints(Router& router, Game& game) {
    router.Add({
        {"GET", "/races/{0}/result-contract", With(game, TellContract)},
        {"GET", "/races/{0}/{1}/jackpot-detail", With(game, TellJackpot)},
        {"GET", "/races/{0}/{1}/new-record-detail", With(game, TellRecordReward)},
    });
}

}  // namespace server
