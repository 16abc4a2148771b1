#pragma once

#include "engine/controls/InputField.h"
#include "engine/controls/ListBase.h"
#include "engine/controls/Toggle.h"
#include "engine/data/ParameterTable.h"
#include "kit/Reading.h"
#include "kit/RegionChoice.h"
#include "ui/widgets/ButtonPaging.h"

namespace Trovenna {

/// How the player comes to further pages.
enum class Paging {
    Bar,     ///< a page bar under the list
    Scroll,  ///< they are appended as the end comes near
    Owner,   ///< the screen has a bar of its own and calls GoTo
};

/// The part of PagedList that doesn't depend on what is listed: the query, the page, and whether the list is
/// loading, empty or has failed.
class PagedListBase : public Control {
    Q_OBJECT
    Q_PROPERTY(bool loading READ IsLoading NOTIFY stateChanged)
    Q_PROPERTY(bool failed READ HasFailed NOTIFY stateChanged)
    Q_PROPERTY(bool empty READ IsEmpty NOTIFY stateChanged)
    Q_PROPERTY(bool narrowed READ IsNarrowed NOTIFY stateChanged)

public:
    ParameterTable query;                    ///< what is sent; the list keeps its "page"
    Reading::Manner manner = Reading::Told;  ///< of a failure, besides what the list shows of it
    Signal<> loaded;                         ///< a page has come and is shown

    ButtonPaging bar{this, "bar", Optional};
    Button btnRetry{this, "btnRetry", Optional};
    Button btnShowAll{this, "btnShowAll", Optional};  ///< offered by an empty list that filters have emptied

    /// Begins anew and empty, with this query.
    void Start(const ParameterTable& firstQuery);
    void GoTo(int page);
    /// The same once more; the rows stay meanwhile, and only the list itself tells where that fails. A list
    /// that scrolls goes back to its first page.
    void Reload();
    /// The next page of a list that scrolls, also before its end is near.
    void LoadMore();
    /// No rows, and no answer that is on its way will bring any.
    void Clear();

    /// What the player is told of a failure, in place of the server's message.
    void ComplainWith(const QString& text) { m_reading.complaint = text; }

    static constexpr int SamePage = -1;
    /// Changes these keys and asks for the first page. An empty value takes its key out.
    void Filter(const ParameterTable& choices, int firstPage = 1);
    void Filter(const QString& key, const ParameterValue& value, int firstPage = 1);
    /// Lets a control filter: each choice stands for one of the values.
    void FilterBy(DropDown& choice, const QString& key, const QList<ParameterValue>& values,
                  int firstPage = 1);
    void FilterByRegion(RegionChoice& choice, int firstPage = 1);

    /// What hides rows from the player, besides a "search" in the query and the choices above. While one of
    /// them does, an empty list says so and offers to end it.
    template <class... Controls>
    void NarrowedBy(Controls&... filters) {
        (Narrow(filters), ...);
    }
    void NarrowedWhile(std::function<bool()> isOn, std::function<void()> end) {
        m_filters.push_back({std::move(isOn), std::move(end)});
    }

    /// Opens the search popup; what the player types there is sent as "search". A window may keep it in
    /// `lastSearch`: then the popup still shows it when another tab or a new opening has ended the search.
    void AskForSearch(const QString& title, const QString& placeholder, QString* lastSearch = nullptr);

    int Page() const { return m_page.number; }  ///< from 1; of a list that scrolls, the last one that came
    int PageCount() const { return m_page.count; }
    int Total() const { return m_page.total; }  ///< rows on all pages, where the server tells

    bool IsLoading() const { return m_state == Loading; }
    bool HasFailed() const { return m_state == Failed; }
    bool IsEmpty() const { return m_state == Shown && Rows().Count() == 0; }
    bool IsNarrowed() const;

Q_SIGNALS:
    void stateChanged();

protected:
    struct PageInfo {
        int number = 1;
        int count = 0;
        int total = 0;
    };

    template <class Parent>
    PagedListBase(Parent* parent, const QString& name, Paging paging, Need need)
        : Control(parent, name, need), m_paging(paging) {}
    void Listen();  ///< once the rows are there

    virtual const ListBase& Rows() const = 0;
    virtual void RemoveRows() = 0;
    virtual void Send() = 0;

    /// An answer has come. `show` puts its rows behind those that are there, or in their place.
    void Take(int pageCount, int total, bool hasRecords, const std::function<void(bool append)>& show);
    void Fail() { SetState(Failed); }
    int AskedPage() const { return std::max(1, query.Value("page").ToInt()); }
    bool IsAppending() const { return m_paging == Paging::Scroll && AskedPage() > 1; }

    bool IsReloading() const { return m_isReloading; }  ///< the player keeps their place among the rows
    bool IsAsked() const;  ///< the player wants to see other rows than those that are shown

    Reading m_reading{this};

private:
    enum State { Idle, Loading, Shown, Failed };
    struct FilterInUse {
        std::function<bool()> isOn;
        std::function<void()> end;
    };

    void Narrow(DropDown& choice);
    void Narrow(Toggle& toggle);
    void Narrow(InputField& search);
    void ShowAll();

    void Load(bool isReloading = false);
    void StartOver();
    void OnScrolled();
    void SetState(State state);
    void ShowBar();

    Paging m_paging;
    ParameterTable m_shownQuery;  ///< that the rows answer
    PageInfo m_page;
    State m_state = Idle;
    bool m_isReloading = false;
    double m_failedAt = 0;
    std::vector<FilterInUse> m_filters;
    bool m_isHeld = false;  ///< nothing is sent: more changes of the query follow
};

}  // namespace Trovenna
