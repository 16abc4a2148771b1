#pragma once

#include "engine/objects/Callback.h"
#include "kit/Navigation.h"

namespace Trovenna {

/// Something that the player must agree to. The message is rich text: escape what players wrote.
struct Question {
    QString title;
    QString message;
    QString ok = "OK";
    QString cancel = "Cancel";
    Opening opening = Opening::InPlace;
    bool isLeftAligned = false;  ///< for terms and lists
    bool isParting = false;      ///< see Parting
};

/// "YES" or "NO", above the popup that asks.
Question YesOrNo(const QString& title, const QString& message);

/// For a question whose OK leaves, deletes or ends something: the golden answer is the one that changes
/// nothing.
Question Parting(Question question);

void Ask(const Question& question, const Callback<>& agreed, const Callback<>& declined = {});

/// True for a player who signed in by wallet. Any other is offered the way to the sign-in.
bool RequireWallet();

/// What the server says about a refused request, for the player to read. The loading overlay makes way for
/// it.
void ShowRefusal(const QByteArray& body, const Callback<>& onOK = {});

}  // namespace Trovenna
