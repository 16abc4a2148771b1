/*
 * Gives the tests of the profile a signed-in player, a horse that can be altered before it is
 * visited, and short ways to use controls and look up requests.
 */
#pragma once

#include <QUrlQuery>

#include "engine/controls/DropDown.h"
#include "engine/controls/Image.h"
#include "engine/controls/Toggle.h"
#include "kit/PagedListBase.h"
#include "support/GameTest.h"
#include "support/SampleProfile.h"
#include "ui/FadeAnimation.h"

using namespace Trovenna;

/// Ana in the main menu, with a horse that the server knows.
struct ProfileTest : GameTest {
    ProfileTest() { StartSignedIn(); }

    void Visit() {
        // The answers must be in place before the visit asks for them.
        AnswerAbout(*game->http, horse);
        VisitHorse(*game, horse.id);
    }
    int Count(const QString& path) const { return game->http->Count(path); }
    // Needs a request to this path to have been sent already.
    QString Query(const QString& path) const {
        return QUrl(game->http->Find(path)->address).query(QUrl::FullyDecoded);
    }
    static bool Can(const QString& button) { return On<Selectable>(button).IsUsable(); }
    static bool Shows(const QString& control) { return !On<Control>(control).IsHidden(); }
    void Choose(const QString& choice, int index) {
        On<DropDown>(choice).Choose(index);
        Run(1);
    }

    HorseDetailData horse = PromisingHorse();
};
