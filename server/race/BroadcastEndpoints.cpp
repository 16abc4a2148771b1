/*
 * Lets a broadcaster read a race ahead of its viewers. The first route takes the API key from a
 * header and answers with the race's process data, in which it puts the address of the step file.
 * That address ends in a ticket made from the key, and the second route works the ticket out
 * again, so a player program can fetch the file without sending the key.
 */
#include "server/race/BroadcastEndpoints.h"

#include <QMessageAuthenticationCode>

#include "server/hub/RaceEndpoints.h"
#include "server/race/WatchEndpoints.h"

namespace server {

namespace {

/// Compares their hashes, so that the time it takes tells nothing of the secret.
bool IsSameSecret(const QByteArray& one, const QByteArray& other) {
    return QCryptographicHash::hash(one, QCryptographicHash::Sha256) ==
           QCryptographicHash::hash(other, QCryptographicHash::Sha256);
}

/// The part of a step file's address that nobody can guess without the key.
QByteArray TicketOf(const Race& race, const QByteArray& apiKey) {
    // Race 12 with seed 7 signs the text "12 7". The same race and key give the same ticket each
    // time, so nothing has to be stored, and a changed key ends the old addresses.
    const QByteArray subject = QString("%1 %2").arg(race.id).arg(race.seed).toLatin1();
    return QMessageAuthenticationCode::hash(subject, apiKey, QCryptographicHash::Sha256).toHex();
}

// Relies on the order of RaceStatus, where Waiting, Live and Result follow one another.
bool HasSteps(const Race& race) {
    return race.status >= RaceStatus::Waiting && race.status <= RaceStatus::Result;
}

}  // namespace

void AddBroadcastEndpoints(Router& api, Router& rest, Game& game, const QByteArray& apiKey) {
    api.Add({{"GET", "/internal/race/{0}/race-data", [&game, apiKey](const Request& request) {
                  if (apiKey.isEmpty() || !IsSameSecret(request.headers.value("x-api-key"), apiKey))
                      throw Refusal{400, "The key is wrong."};
                  const Race race = FindRace(game, request.arguments[0]);
                  if (!HasSteps(race)) throw Refusal{400, "This race isn't live."};
                  Trovenna::RaceProcessData process = ProcessOf(game, race);
                  process.data_url =
                      game.files.AddressOf(QString("broadcast/%1/").arg(race.id) + TicketOf(race, apiKey));
                  return Accept(Trovenna::RaceProcess{200, process});
              }}});

    rest.Add({{"GET", "/files/broadcast/{0}/{1}",
               [&game, apiKey](const Request& request) {
                   const auto race = game.state.races.Find(request.Id(0));
                   // The race must be found before it is dereferenced. Each failure gives the same
                   // 404, so the answer doesn't tell a missing race from a wrong ticket.
                   if (apiKey.isEmpty() || !race || !HasSteps(*race) ||
                       !IsSameSecret(request.arguments[1].toUtf8(), TicketOf(*race, apiKey)))
                       throw Refusal{404, "Not found"};
                   return Accept(StepFileOf(game, *race));
               },
               Access::Anyone}});
}

}  // namespace server
