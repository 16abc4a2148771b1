#pragma once

#include "engine/controls/InputField.h"
#include "engine/controls/Toggle.h"

namespace Trovenna {
using namespace engine;

/// Who may take an offer: anybody, or the player of one wallet.
class RenterChoice : public Control {
public:
    RenterChoice(Component* window, const QString& name);

    Toggle tgAllUser{this, "tgAllUser"};
    Toggle tgTargetUser{this, "tgTargetUser"};
    InputField inputFieldUserAddress{this, "inputFieldUserAddress"};
    Signal<QString> edited;  ///< with what is wrong with the address, if anything

    void LetChoose();                         ///< beginning with anybody
    void ShowChosen(const QString& address);  ///< only to be read

    QString Address() const;  ///< as the field shows it; empty for anybody
    bool IsComplete() const;

private:
    void Set(const QString& address, bool isEditable);
    QString Fault() const;

    ToggleGroup m_group;
};

}  // namespace Trovenna
