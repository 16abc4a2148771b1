#pragma once

#include "engine/controls/DropDown.h"
#include "engine/controls/Rows.h"
#include "engine/controls/ScrollView.h"
#include "engine/controls/Toggle.h"
#include "engine/data/ParameterTable.h"
#include "messaging/mail/EmailUiElement.h"
#include "routes/MessagingRoutes.h"
#include "ui/frame/AWindowController.h"
#include "ui/widgets/ButtonPaging.h"

namespace Trovenna {

/// The player's mails, a page at a time: a tab for each kind with its unread count, and a filter for read and
/// unread ones. It opens with the page that MailBoxController holds.
class MailBoxWindow : public AWindowController<MailBoxWindowProperties> {
private:
    enum Filter { All, OnlyUnread, OnlyRead };

    struct Tab : Control {
        Tab(Component* window, const QString& name, EmailType kind) : Control(window, name), type(kind) {}

        EmailType type;
        Toggle toggle{this, "toggle"};
        Text unread{this, "unread"};
    };

    void AddListeners() override;
    void OnPropertiesSet() override;

    void OnPageBtnClick(int idx);
    void OnValueSortChanged(int filter);
    void Reload();
    void Fetch(int wantedPage, std::function<void()> afterwards = {});
    void InitContent();
    void OnDeleted();
    void ShowPaging();
    void OnUnreadable();

    void OnConfirmReadAll();
    void OnReadAll();
    void OnShowUnread(const MailBoxUnread& unread);
    void OnClickBack();

    Button _btnBack{this, "_btnBack"};
    Button _btnRefresh{this, "_btnRefresh"};
    Button _btnReadAll{this, "_btnReadAll"};
    ToggleGroup m_oneTab;
    Tab tabs[3]{{this, "tabRace", EmailType::RACE},
                {this, "tabEvent", EmailType::EVENT},
                {this, "tabSystem", EmailType::SYSTEM}};
    DropDown sortDropDown{this, "sortDropDown"};
    ScrollView _scrollbar{this, "_scrollbar"};
    Rows<EmailUiElement> _emailElements{this, "_emailElements"};
    ButtonPaging paging{this, "paging"};
    Button btnRetry{this, "btnRetry"};

    EmailType _currentType = EmailType::RACE;
    int page = 1;                                          ///< the one that is shown
    std::pair<EmailType, int> m_shown{_currentType, All};  ///< the kind and the filter that it is of
};

}  // namespace Trovenna
