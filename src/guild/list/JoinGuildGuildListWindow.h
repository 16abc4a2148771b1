/*
 * Declares the window that lists guilds and the title it opens with. The search button, the
 * drop-down and the toggle all act on the single paged list.
 */
#pragma once

#include "guild/list/GuildItemElement.h"
#include "kit/PagedList.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct JoinGuildGuildListWindowProperties : WindowProperties {
    explicit JoinGuildGuildListWindowProperties(QString title = {}) : Title(std::move(title)) {}
    QString Title;
};

/// All guilds, to search and to sort.
class JoinGuildGuildListWindow : public AWindowController<JoinGuildGuildListWindowProperties> {
public:
    static constexpr char MESSAGE_NODATA[] = "GUILD NOT FOUND";

    Button _btnBack{this, "_btnBack"};
    Text _txtTitle{this, "_txtTitle"};
    Button _btnSearch{this, "_btnSearch"};
    DropDown _sortDropDown{this, "_sortDropDown"};
    Toggle _toggleMyGuildHorse{this, "_toggleMyGuildHorse"};
    // A row of 128 and a gap of 12 put the start of each row 140 beyond the one before.
    PagedList<GuildItemElement> _joinGuildScrollView{
        this, "_joinGuildScrollView", {.cellSize = 128, .spacing = 12}};
    Text _txtMessageNodata{this, "_txtMessageNodata", Control::Optional};  ///< the list shows it

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    // The rows go when the window hides, so OnPropertiesSet has to fill the list again even on a
    // return.
    void WhileHiding() override { _joinGuildScrollView.Clear(); }
};

}  // namespace Trovenna
