#pragma once

#include "engine/controls/Button.h"
#include "engine/objects/Callback.h"

namespace Trovenna {
using namespace engine;

/// A tab of the settings that is locked until Edit is pressed, and again after Save or Cancel.
class GuildSetting : public Control {
public:
    GuildSetting(Component* owner, const QString& name) : Control(owner, name) {
        btnEdit.clicked.AddListener(this, [this] { SetEditing(true); });
        btnSave.clicked.AddListener(this, [this] { OnClickSave(); });
        btnCancel.clicked.AddListener(this, [this] { Init(); });
    }

    Button btnEdit{this, "btnEdit"};
    Button btnSave{this, "btnSave"};
    Button btnCancel{this, "btnCancel"};

    /// Shows what the guild has now, locked.
    virtual void Init() { SetEditing(false); }

protected:
    /// For what is saved: shows what the guild has by then, but nobody loses what they have begun to edit
    /// since.
    Callback<> Refresh() {
        return {this, [this, isFirst = std::make_shared<bool>(true)] {
                    if (std::exchange(*isFirst, false) || btnEdit.IsShown()) Init();
                }};
    }
    virtual void OnClickSave() = 0;
    virtual void SetInteractable(bool interact) = 0;

private:
    void SetEditing(bool editing) {
        SetInteractable(editing);
        btnEdit.SetShown(!editing);
        btnCancel.SetShown(editing);
        btnSave.SetShown(editing);
        btnSave.SetInteractable(false);  // until something is changed
    }
};

}  // namespace Trovenna
