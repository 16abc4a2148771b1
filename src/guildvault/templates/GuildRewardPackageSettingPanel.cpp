/*
 * Opens the template editor for a new or a saved template, keeps its rows in order and sends the
 * result to the server. Setup clears what the last use left and either starts editing at once or
 * goes through ReadTemplate, which ends in the Editing or the Unreadable state. Rows come in
 * through AddRow, from the saved entries or the add button, and Renumber follows each change of
 * their number. OnSave checks the code, sends code and entries, and on success calls m_saved and
 * closes the editor.
 */
#include "guildvault/templates/GuildRewardPackageSettingPanel.h"

#include "api/GuildApiHelper.h"
#include "api/records/CommonRecords.h"
#include "base/StringUtils.h"
#include "guildvault/vault/OwnGuild.h"
#include "kit/deeds/Truths.h"

namespace Trovenna {

namespace {

// An answer that carries no message gets a general text instead.
void ShowTemplateRefusal(const QByteArray& answer) {
    if (!ReadRecord<MessageResponse>(answer).message.isEmpty()) return ShowRefusal(answer);
    ShowMessage("Invalid Input", "Some fields are missing or invalid.\nPlease check and try again.");
}

}  // namespace

GuildRewardPackageSettingPanel::GuildRewardPackageSettingPanel(Component* owner, const QString& name)
    : Control(owner, name) {
    SetShown(false);
    for (Button* button : {&_btnClose, &_btnCancel})
        button->clicked.AddListener(this, &GuildRewardPackageSettingPanel::OnClose);
    _btnAdd.clicked.AddListener(this, &GuildRewardPackageSettingPanel::OnAdd);
    _btnSave.clicked.AddListener(this, &GuildRewardPackageSettingPanel::OnSave);
    _btnRetry.clicked.AddListener(this, &GuildRewardPackageSettingPanel::ReadTemplate);
    _ipfRewardCode.changed.AddListener(this, &GuildRewardPackageSettingPanel::OnInputField_RewardCodeChange);
}

void GuildRewardPackageSettingPanel::Setup(const Callback<>& addPackageSuccessfullyCallback,
                                           const Callback<>& editPackageSuccessfullyCallback,
                                           int rewardPackageId) {
    // Set first, because IsAddNewTemplete reads it for all the choices below.
    mRewardPackageId = rewardPackageId;
    m_saved = IsAddNewTemplete() ? addPackageSuccessfullyCallback : editPackageSuccessfullyCallback;
    // Dropped before the rows are cleared, so that a late answer for the previous template cannot
    // add its rows to this one.
    m_template.Drop();
    mListItems.Clear();
    // With no rows left this also brings back the add button, which a full template had hidden.
    Renumber();
    _textTitle.SetText(IsAddNewTemplete() ? "Detail Setting" : "Edit Template");
    _ipfRewardCode.SetTextSilently({});
    _tfmScrollViewContent.ScrollTo(0);
    SetShown(true);
    if (IsAddNewTemplete())
        SetState(State::Editing);
    else
        ReadTemplate();
}

void GuildRewardPackageSettingPanel::OnClose() {
    SetShown(false);
    m_template.Drop();
    mListItems.Clear();
}

void GuildRewardPackageSettingPanel::ReadTemplate() {
    const auto fail = [this] { SetState(State::Unreadable); };
    const auto show = [this, fail](const GuildRewardPackageSettingRecord& saved) {
        // A record with neither id nor code counts as a failed read. This is tested before any row
        // is added, so a retry starts from an empty list.
        if (saved.id == 0 && saved.package_code.isEmpty()) return fail();
        for (const GuildRewardPackageDetail& entry : saved.rewards_package_dto_list) AddRow(entry);
        _ipfRewardCode.SetTextSilently(saved.package_code);
        SetState(State::Editing);
    };
    SetState(State::Reading);
    GuildApiHelper::GetRewardPackageSettingDetail(mRewardPackageId,
                                                  m_template.Into(Reading::Quiet, show, fail));
}

/// Saving what was never read would replace the template.
void GuildRewardPackageSettingPanel::SetState(State state) {
    _goLoading.SetShown(state == State::Reading);
    _btnRetry.SetShown(state == State::Unreadable);
    // Close and Cancel are left out, so the editor can be left in every state. The list needs its
    // type spelled out because the pointers are of different types.
    for (Selectable* control : std::initializer_list<Selectable*>{&_ipfRewardCode, &_btnAdd, &_btnSave})
        control->SetInteractable(state == State::Editing);
}

// The entries

void GuildRewardPackageSettingPanel::OnAdd() {
    AddRow({});
    // The new row has to be laid out before the scrolling, which otherwise would go by the old
    // height.
    _tfmScrollViewContent.LayOutNow();
    _tfmScrollViewContent.ScrollTo(1);
}

// Does not check the maximum, so a saved template with more entries than that is still shown in
// full.
void GuildRewardPackageSettingPanel::AddRow(const std::optional<GuildRewardPackageDetail>& entry) {
    GuildRewardPackageSettingElement& row = mListItems.Add();
    // The row is held by reference and is not used again after Remove. Renumber then closes the
    // gap in the numbers.
    const auto remove = [this, &row] {
        mListItems.Remove(row);
        Renumber();
        mListItems.DropTouch();
    };
    row.Setup({this, remove}, entry);
    Renumber();
}

void GuildRewardPackageSettingPanel::Renumber() {
    for (int index = 0; GuildRewardPackageSettingElement * row : mListItems.All())
        row->SetOrderIndex(index++);
    // With 13 saved entries the button stays hidden at 12 and comes back at 11.
    _btnAdd.SetShown(!IsMaximumItems());
}

QList<GuildRewardPackageDetail> GuildRewardPackageSettingPanel::GetListRewardPackageDetail() const {
    QList<GuildRewardPackageDetail> entries;
    for (const GuildRewardPackageSettingElement* row : mListItems.All())
        entries << row->GetRewardPackageDetail();
    return entries;
}

// The code

void GuildRewardPackageSettingPanel::OnInputField_RewardCodeChange(const QString& value) {
    QString code = StringUtils::RemoveSpecialCharacters(value).replace("  ", " ");
    // A space at the end is left alone while the player types, since another word may follow;
    // IsValidatedForPackageCode takes it off.
    if (!code.isEmpty() && code.front().isSpace()) code.remove(0, 1);
    _ipfRewardCode.SetTextSilently(code);
}

// Writes the finished code back into the field, and GetGuildRewardPackageInfo reads it from there,
// so this must run before the request is put together.
bool GuildRewardPackageSettingPanel::IsValidatedForPackageCode() {
    constexpr int LongestCode = 25;
    QString code = StringUtils::FinishedName(_ipfRewardCode.GetText());
    if (code.isEmpty() || code.size() > LongestCode) {
        ShowMessage("Information", code.isEmpty()
                                       ? "Package Code cannot be empty"
                                       : "Package Code length must be between 1 and 25 characters");
        return false;
    }
    // back() needs a character, which the check for an empty code above ensures.
    if (code.back().isSpace()) code.chop(1);
    _ipfRewardCode.SetTextSilently(code);
    return true;
}

// Saving

GuildRewardPackageInfoToAdd GuildRewardPackageSettingPanel::GetGuildRewardPackageInfo() const {
    return {OwnGuild::Id(), _ipfRewardCode.GetText(), GetListRewardPackageDetail()};
}

void GuildRewardPackageSettingPanel::OnSave() {
    if (!IsValidatedForPackageCode()) return;
    // Id and contents are copied now, so later edits in the fields do not change what is sent. The
    // entries go out as they stand; a refusal is shown by ShowTemplateRefusal.
    const auto send = [id = mRewardPackageId,
                       info = GetGuildRewardPackageInfo()](const RequestCallback& answer) {
        if (id <= 0)
            GuildApiHelper::PostNewRewardPackage(info, answer);
        else
            GuildApiHelper::PutEditRewardPackage(id, info, answer);
    };
    const auto done = [this](const QByteArray&) {
        // If the editor was closed before the answer came, there is nothing left to close and
        // m_saved is not called from here.
        if (!IsShown()) return;
        m_saved();
        OnClose();
    };
    m_saving.Run({.deed = {"save template", mRewardPackageId, Truths::OfBalances()},
                  .send = send,
                  .done = done,
                  .refused = ShowTemplateRefusal,
                  .known = m_saved});
}

}  // namespace Trovenna
