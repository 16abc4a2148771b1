/*
 * Shows the shared popups and the loading overlay on their own, without signing in. Popup builds a
 * sample that creates the window manager, lets a function fill the popup's record, and opens the
 * window with it. UserCard wraps such a sample to add the network managers and a server's answer
 * first, while Overlay skips the windows and drives the overlay's animation itself. PopupSamples
 * lists them with texts chosen for their length or markup.
 */
#include "api/NetworkManager.h"
#include "api/WebRequestManager.h"
#include "gallery/Gallery.h"
#include "ui/FadeAnimation.h"
#include "ui/Templates.h"
#include "ui/UIFrameManager.h"
#include "ui/popups/DateTimePickerPopup.h"
#include "ui/popups/InfoPanelProperties.h"
#include "ui/popups/InputPopupProperties.h"
#include "ui/popups/LoadingPopupProperties.h"
#include "ui/popups/MessegerPopupProperties.h"
#include "ui/popups/SearchPopupProperties.h"
#include "ui/popups/SettingsPopUpProperties.h"
#include "ui/popups/UserInfoPopupProperties.h"
#include "ui/popups/WarningPopupProperties.h"

using namespace Trovenna;

namespace {

/// A popup with the record that `fill` has filled.
template <class Properties>
Sample Popup(const QString& name, const ScreenId<Properties>& id,
             std::function<void(Properties&)> fill = {}) {
    // The lambda keeps copies of id and fill, since it runs after Popup has returned.
    return {name, [=](TestGame&) {
                // The window manager is created here because these samples don't sign in. It has
                // to exist before UIFrameManager is asked to open a window.
                Templates::WindowManager().Instantiate();
                // The record is made anew on each showing, so changes made in an open popup don't
                // carry over to the next.
                auto properties = std::make_shared<Properties>();
                // A popup without a fill function opens with its defaults; calling the empty
                // function would throw.
                if (fill) fill(*properties);
                UIFrameManager::Instance()->OpenWindow(id, properties, true);
            }};
}

// Shows a player's card with a given answer. A status of 0 sets no answer, which is how the
// loading sample is made.
Sample UserCard(const QString& name, int status, const QByteArray& answer) {
    Sample sample = Popup<UserInfoPopupProperties>(name, ScreenIds::UserInfoPopup);
    // The old show is copied into open before the new one replaces it. Calling sample.show inside
    // would not reach the popup's own function.
    sample.show = [=, open = sample.show](TestGame& game) {
        // Both managers are added before the card opens, because opening it starts the request.
        game.Add<NetworkManager>();
        game.Add<WebRequestManager>();
        // The path ends in 0 because Popup is given no fill function here, so no player's id is
        // set.
        if (status) game.http->Always("/user/information/0", status, answer);
        open(game);
    };
    return sample;
}

Sample Overlay(const QString& name, ShowIconType icon) {
    return {name, [=](TestGame& game) {
                // The overlay is created from its template, and its FadeAnimation is then driven
                // directly.
                FadeAnimation& overlay = *Templates::LoadingOverlay().Instantiate().Get<FadeAnimation>();
                overlay.OnFadeIn({}, icon);
                // The fade gets time to run before the bar is set. Both icons are given the same
                // progress of 0.425.
                game.Run(0.5);
                overlay.OnLoadingBar(0.425, true);
            }};
}

// The text ends in a blank line so that repeated copies become separate paragraphs; trimmed() then
// removes the one left at the end.
const QString kLong =
    "The spring meeting moves to the night course because of heavy rain. Entries stay valid, and fees are paid back to everyone who withdraws before the gates close.\n\n";

}  // namespace

static Samples PopupSamples() {
    return {
        Popup<MessegerPopupProperties>("message", ScreenIds::MessegerPopup,
                                       [](auto& message) { message.Message = "The race is full."; }),
        Popup<MessegerPopupProperties>(
            "message-question", ScreenIds::MessegerPopup2,
            [](auto& message) {
                // A Japanese title shows whether the font covers more than Latin letters.
                message.Title = QString::fromUtf8("春のサクラ杯");
                // Colour, bold, a sprite and line breaks are mixed in one text, to see the markup
                // working together.
                message.Message =
                    "Enter <color=#35C08A>Morning Star</color> for <b>1,250.5</b> <sprite=0>?\n" +
                    kLong.trimmed();
                message.TextAlignmentOption = Text::Left;
                message.OKText = "YES";
                message.CancelText = "NO";
                message.ShowOption = true;
            }),
        Popup<MessegerPopupProperties>(
            "message-long", ScreenIds::MessegerPopup2,
            [](auto& message) {
                // The title is too long for a short heading, and the message below runs to several
                // paragraphs, so both have to wrap or scroll.
                message.Title = "Cancel renting Thunder Over The Long Valley and withdraw it from the guild";
                message.Message =
                    "Do you want to make <b>Seo-yeon of the Han River Riders</b> the master of "
                    "<b>Weekend Wonder Mares</b>?\n\n" +
                    kLong.repeated(5).trimmed();
                // The button's label has two lines with sprites and colour, which tries its height
                // as well as its width.
                message.OKText = "1,250,000.5<sprite=0> <color=green>+</color>\n12,262.5<sprite=1>";
                message.ShowOption = true;
            }),
        Popup<LoadingPopupProperties>("busy", ScreenIds::LoadingPopup),
        Popup<WarningPopupProperties>("warning", ScreenIds::WarningPopup,
                                      [](auto& warning) {
                                          warning.Title = "Weather";
                                          // Five paragraphs here and two words in "warning-short"
                                          // show the same popup at both extremes.
                                          warning.Message = kLong.repeated(5).trimmed();
                                      }),
        Popup<WarningPopupProperties>("warning-short", ScreenIds::WarningPopup,
                                      [](auto& warning) {
                                          warning.Title = "Weather";
                                          warning.Message = "It rains.";
                                      }),
        Popup<InputPopupProperties>("input", ScreenIds::InputPopup,
                                    [](auto& input) {
                                        input.Title = "Change Username";
                                        // For this popup the message holds the text being edited,
                                        // here the present name.
                                        input.Message = "Ana";
                                        input.ShowOption = true;
                                    }),
        Popup<SearchPopupProperties>("search", ScreenIds::SearchPopup,
                                     [](auto& search) {
                                         search.Title = "Search Guild";
                                         search.Placeholder = "Guild's Name, Tag...";
                                     }),
        Popup<SettingsPopUpProperties>("settings", ScreenIds::SettingsPopup),
        Popup<InfoPanelProperties>(
            "info-panel", ScreenIds::InfoPanel,
            [](auto& info) { info = {kLong.trimmed(), {1800, 200}, "Night race", Text::Left, true, true}; }),
        Popup<InfoPanelProperties>(
            "info-panel-narrow", ScreenIds::InfoPanel,
            [](auto& info) {
                // The values follow the order of the record's fields, so a field added in the
                // middle would shift them. The size is narrow and tall, against the wide and low
                // one of "info-panel".
                info = {"Only horses of your own stable.", {300, 800}, "", Text::Left, false, false};
            }),
        Popup<DateTimePickerPopupProperties>("date-picker", ScreenIds::DateTimePickerPopup),
        UserCard(
            "user-card", 200,
            R"({"code": 200, "data": {"id": 7, "name": "Ana the Undefeated", "guild_tag": "TRV", "total_horse": 128,
                     "joining_date": 1700000000, "total_race": 12450, "first_count": 3120, "second_count": 2077,
                     "third_count": 1003}})"),
        UserCard("user-card-loading", 0, {}),
        Overlay("overlay", ShowIconType::CircleRotation),
        Overlay("overlay-bar", ShowIconType::ProgressBar),
    };
}

// Defined after kLong, which the samples use: within one source file such objects are initialised
// in the order they are written.
static const Gallery::Room popupRoom(PopupSamples);
