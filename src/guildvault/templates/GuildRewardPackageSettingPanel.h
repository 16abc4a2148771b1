/*
 * Declares the template editor, whose one instance is used again for each template: Setup puts in
 * the id and the callback, and OnClose clears the rows. The id decides between creating and
 * editing, and the state decides whether the fields can be used.
 */
#pragma once

#include "engine/controls/Rows.h"
#include "engine/controls/ScrollView.h"
#include "guildvault/templates/GuildRewardPackageSettingElement.h"
#include "kit/Action.h"

namespace Trovenna {

/// The editor of a reward template: its code and its entries. It starts hidden.
class GuildRewardPackageSettingPanel : public Control {
public:
    // Limits what the add button allows, not what a saved template may bring along.
    static constexpr int MAXIMUM_ITEMS = 12;

    GuildRewardPackageSettingPanel(Component* owner, const QString& name);

    Text _textTitle{this, "_textTitle"};
    InputField _ipfRewardCode{this, "_ipfRewardCode"};
    ScrollView _tfmScrollViewContent{this, "_tfmScrollViewContent"};
    Rows<GuildRewardPackageSettingElement> mListItems{this, "mListItems"};
    Control _goLoading{this, "_goLoading"};
    Button _btnRetry{this, "_btnRetry"};  ///< shown when the template could not be read
    Button _btnAdd{this, "_btnAdd"};
    Button _btnSave{this, "_btnSave"};
    Button _btnCancel{this, "_btnCancel"};
    Button _btnClose{this, "_btnClose"};

    /// Shows the editor: empty for the id 0, else with that template.
    void Setup(const Callback<>& addPackageSuccessfullyCallback,
               const Callback<>& editPackageSuccessfullyCallback, int rewardPackageId);
    void OnClose();

    bool IsAddNewTemplete() const { return mRewardPackageId <= 0; }
    bool IsMaximumItems() const { return CountListItems() >= MAXIMUM_ITEMS; }
    int CountListItems() const { return mListItems.Count(); }
    GuildRewardPackageInfoToAdd GetGuildRewardPackageInfo() const;
    // In the order of the rows on screen.
    QList<GuildRewardPackageDetail> GetListRewardPackageDetail() const;

private:
    // A new template starts in Editing; a saved one passes through Reading, and Retry leads from
    // Unreadable back to it.
    enum class State { Reading, Unreadable, Editing };

    void ReadTemplate();
    void SetState(State state);
    void OnAdd();
    void AddRow(const std::optional<GuildRewardPackageDetail>& entry);
    void Renumber();
    void OnInputField_RewardCodeChange(const QString& value);
    bool IsValidatedForPackageCode();
    void OnSave();

    int mRewardPackageId = 0;
    // One of the two callbacks given to Setup, chosen by the id.
    Callback<> m_saved;
    // Dropped by Setup and OnClose, so that no answer reaches an editor that has moved on.
    Reading m_template{this};
    Action m_saving{this};
};

}  // namespace Trovenna
