#pragma once

#include <QByteArray>
#include <QString>
#include <memory>

#include "engine/objects/Callback.h"

namespace Trovenna {
using namespace engine;

/// Opens the message popup in place of the popup that is open, if any. `onOK` runs after the player pressed
/// OK.
void ShowMessage(const QString& title, const QString& message, Callback<> onOK = {});

/// Tells of something that went wrong behind the player's back. It opens over what they are busy with, and
/// takes the place only of an earlier message of its kind.
void ShowTrouble(const QString& title, const QString& message, Callback<> onOK = {});

/// The same, but only a later one of this kind takes its place: other trouble opens over it.
void ShowLastingTrouble(const QString& message, Callback<> onOK = {});

/// Tells what the game has found out about something that the player did before. No later trouble takes its
/// place: it waits below.
void ShowFinding(const QString& message, Callback<> onOK = {});

/// For a request that got no answer, or over which the server broke down: each message that `tell` makes, and
/// no other, makes way for ShowOutcome.
void TellForNow(const std::function<void()>& tell, const QString& about = {});

/// Tells what has come of such a request after all.
void ShowOutcome(const QString& message);

/// Closes what tells of one such request, as if the player had read it: they can see more by now.
void CloseMessageAbout(const QString& about);

/// Tells that the server takes this sign-in no longer.
void ShowSignInNotice(const QString& message, bool canCancel, Callback<> onOK);

/// Whether the player is being told why the server refuses them everything: their sign-in, an advert that
/// they owe, or maintenance.
bool HasSessionNotice();

/// For a request that everything waits for and that brings nothing.
void OfferToTryAgain(const QString& message, const Callback<>& tryAgain, const Callback<>& signIn);

/// Whether a message waits for the player's answer.
bool HasOpenMessage();

/// Whether the player has no popup to answer and no covered screen to wait for, and isn't about to get one.
bool IsPlayerFree();

/// What the server says about a refused request. A body that says nothing gives a general text.
QString ServerMessage(const QByteArray& body);

/// Tells that the game is closed for maintenance. OK quits it.
void ShowMaintenanceNotice();

/// Shows one line for a few seconds, and leaves the popups as they are.
void ShowToast(const QString& content);

/// Tells of a transaction that didn't succeed, as far as the game knows.
void ShowOpenTransaction();

/// Keeps the busy popup open. It closes itself, and nothing else, when the last copy of the last one has
/// gone:
///
///     GuildApiHelper::Donate(item, RequestCallback(this, &DonatePopup::OnDonated).Holding(ShowBusyPopup()));
using Busy = std::shared_ptr<void>;
/// Opens the busy popup over whatever is open. A message that comes meanwhile opens over it in turn.
[[nodiscard]] Busy ShowBusyPopup();

}  // namespace Trovenna
