#pragma once

#include "engine/controls/List.h"
#include "kit/PagedListBase.h"

namespace Trovenna {

/// The record in the answers of an endpoint for pages.
template <class Response>
Response ResponseOf(const std::function<void(const ParameterTable&, const CallbackFor<Response>&)>&);

/// A list that the server hands out page by page. It sends the query, drops answers that a later one has
/// superseded, falls back from a page that no longer exists, and offers to try again after a failure. Its
/// looks are a PagedListView.
///
///     PagedList<GuildRow> guilds{this, "guilds", {.cellSize = 120, .spacing = 12}};
///     guilds.From(GuildApiHelper::GetGuildList);
///     guilds.Start({{"limit", 10}, {"page", 1}});
template <class CellType>
class PagedList : public PagedListBase {
public:
    using Item = typename CellType::Item;
    template <class Endpoint>
    using RecordOf = typename decltype(decltype(ResponseOf(
        std::function(std::declval<Endpoint>())))::data.records)::value_type;
    /// The item for a record and its place among all pages, from 0. None leaves the record out.
    template <class Record>
    using ItemMaker = std::function<std::shared_ptr<Item>(const Record&, int place)>;

    template <class Parent>
    PagedList(Parent* parent, const QString& name, const ListLayout& layout, Paging paging = Paging::Bar,
              Need need = Required)
        : PagedListBase(parent, name, paging, need), rows(this, "rows", layout) {
        Listen();
    }

    List<CellType> rows;

    /// Where the pages come from: a function of the query and the callback for its answer. A screen with tabs
    /// says so anew for each tab.
    template <class Endpoint, class Record = RecordOf<Endpoint>>
    void From(Endpoint endpoint, std::type_identity_t<ItemMaker<Record>> makeItem = Copy<Record>) {
        m_send = [=, this] {
            const auto show = [=, this](const auto& page) { Show(page, makeItem); };
            const Reading::Manner how = IsReloading() && !IsAsked() ? Reading::Silent
                                        : IsAppending()             ? Reading::Quiet
                                                                    : manner;
            endpoint(query, m_reading.Into(how, show, [this] { Fail(); }));
        };
    }

    /// Shows the answer to `query` that somebody else has fetched.
    template <class PageData, class Record = typename decltype(PageData::records)::value_type>
    void Show(const PageData& page, const std::type_identity_t<ItemMaker<Record>>& makeItem = Copy<Record>) {
        m_reading.Drop();
        int total = int(page.records.size());
        if constexpr (requires { page.total; }) total = page.total;
        Take(page.total_page, total, !page.records.isEmpty(), [&](bool append) {
            auto items = append ? rows.GetItems() : typename List<CellType>::Items();
            int place = (AskedPage() - 1) * query.Value("limit").ToInt();
            for (const Record& record : page.records)
                if (auto item = makeItem(record, place++)) items.push_back(std::move(item));
            rows.UpdateItems(std::move(items), {.toStart = !append && !IsReloading(), .isAsked = IsAsked()});
        });
    }

    /// Runs `action` with the item of a cell that says it was clicked.
    void WhenTapped(std::function<void(const std::shared_ptr<Item>&)> action) {
        rows.SharedContext().OnCellClicked = {
            this, [this, action](int index) { action(std::shared_ptr<Item>(rows.GetItems().at(index))); }};
    }

private:
    template <class Record>
    static std::shared_ptr<Item> Copy(const Record& record, int) {
        return std::make_shared<Item>(record);
    }

    const ListBase& Rows() const override { return rows; }
    void RemoveRows() override { rows.UpdateItems({}); }
    void Send() override { m_send(); }

    std::function<void()> m_send;
};

}  // namespace Trovenna
