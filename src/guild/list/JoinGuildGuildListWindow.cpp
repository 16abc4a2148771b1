/*
 * Runs a list of guilds that can be searched, sorted and filtered. AddListeners gives the paged
 * list its source, its row items and its filters, and OnPropertiesSet starts it afresh or, on a
 * return, reloads it. A tap on a row hands a copy of its record to the detail window.
 */
#include "guild/list/JoinGuildGuildListWindow.h"

#include "guild/GuildController.h"
#include "guild/list/GuildDetailWindow.h"
#include "kit/Navigation.h"

namespace Trovenna {

void JoinGuildGuildListWindow::AddListeners() {
    auto& guilds = _joinGuildScrollView;
    const auto ask = [this](const ParameterTable& query, const CallbackFor<GuildListResponse>& answer) {
        // Put back before each request, because the toggle below may have left its own text here.
        _txtMessageNodata.SetText(MESSAGE_NODATA);
        GuildController::Instance()->GetGuildList(query, answer);
    };
    guilds.From(ask, [](const GuildRecord& guild, int) {
        return std::make_shared<JoinGuildGuildListScrollItemData>(std::make_shared<GuildRecord>(guild));
    });
    guilds.manner = Reading::Quiet;  // the list itself tells of a failure
    guilds.WhenTapped([](const auto& row) {
        OpenMenuWindow(ScreenIds::GuildDetailWindow,
                       std::make_shared<GuildDetailProperties>(*row->Record, "Guild detail"));
    });

    _sortDropDown.SetOptions(QStringList{"Create Newest", "Create Oldest", "Name ASC", "Name DESC"});
    // These values match the options above by position: the third, "Name ASC", asks for
    // "name-asc". Change both lists together.
    guilds.FilterBy(_sortDropDown, "sort", {"created-desc", "created-asc", "name-asc", "name-desc"});
    _btnSearch.clicked.AddListener(this,
                                   [&] { guilds.AskForSearch("Search Guild", "Guild's Name, Tag..."); });
    _toggleMyGuildHorse.changed.AddListener(this, [&](bool on) {
        guilds.Filter("myHorse", on);
        // Set after Filter, since a request that Filter starts puts the general message back.
        if (on) _txtMessageNodata.SetText("Your horse is not in the guild");
    });
    guilds.NarrowedBy(_toggleMyGuildHorse);
    _btnBack.clicked.AddListener(this, [] {
        GuildController::Instance()->ResetValue();
        CloseMenuWindow(ScreenIds::JoinGuildGuildListWindow);
    });
}

void JoinGuildGuildListWindow::OnPropertiesSet() {
    // On a return the title, the sort order and the toggle stay as the player left them.
    if (IsBack()) return _joinGuildScrollView.Reload();
    _txtTitle.SetText(Properties().Title);
    // Silently, so that the reset does not run the listeners before Start asks for the list.
    _toggleMyGuildHorse.SetOnSilently(false);
    _sortDropDown.SetValueSilently(0);
    GuildController::Instance()->ResetValue();
    // Must agree with option 0 of the drop-down, "Create Newest".
    _joinGuildScrollView.Start({{"sort", "created-desc"}});
}

}  // namespace Trovenna
