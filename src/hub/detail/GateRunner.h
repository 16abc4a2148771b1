#pragma once

#include "api/records/RaceRecords.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "kit/horse/ArmorSkinUI.h"

namespace Trovenna {

/// The horse in a gate, as gate rows and result rows both show it. It is hidden for an empty gate.
class GateRunner : public Control {
public:
    template <class Parent>
    GateRunner(Parent* parent, const QString& name) : Control(parent, name) {
        m_btnShowUserInfo.clicked.AddListener(this, [this] { OnShowUserInfo(); });
    }

    void Init(const Horse& horse, int longestOwnerName);
    void ShowCareer(const Career* career);  ///< none while it isn't known

    Image m_imageAva{this, "m_imageAva"};
    Text m_textHorse{this, "m_textHorse"};
    Text m_textOwner{this, "m_textOwner"};
    Text m_textCareer{this, "m_textCareer"};
    Button m_btnShowUserInfo{this, "m_btnShowUserInfo"};
    Image m_imgHorseGender{this, "m_imgHorseGender"};
    Image m_imgHorseFlagIcon{this, "m_imgHorseFlagIcon"};
    Control imgIconHighlight{this, "imgIconHighlight"};
    Control objNewRecordIcon{this, "objNewRecordIcon"};
    Control objOwn{this, "objOwn", Optional};  ///< shown for the player's own horse
    DictionaryArmorSkinUI dicArmorSkinUIs{this, "dicArmorSkinUIs"};

private:
    void OnShowUserInfo() const;

    int m_ownerId = 0;
};

}  // namespace Trovenna
