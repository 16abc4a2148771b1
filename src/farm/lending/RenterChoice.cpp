#include "farm/lending/RenterChoice.h"

namespace Trovenna {

RenterChoice::RenterChoice(Component* window, const QString& name) : Control(window, name) {
    tgAllUser.SetGroup(&m_group);
    tgTargetUser.SetGroup(&m_group);
    inputFieldUserAddress.SetContent(InputField::Address);
    tgTargetUser.changed.AddListener(this, [this](bool isOn) {
        inputFieldUserAddress.SetShown(isOn);
        edited.Dispatch(Address().isEmpty() ? QString() : Fault());
    });
    inputFieldUserAddress.changed.AddListener(this, [this](const QString&) { edited.Dispatch(Fault()); });
}

void RenterChoice::LetChoose() {
    Set({}, true);
}

void RenterChoice::ShowChosen(const QString& address) {
    Set(address, false);
}

void RenterChoice::Set(const QString& address, bool isEditable) {
    (address.isEmpty() ? tgAllUser : tgTargetUser).SetOnSilently(true);
    for (Toggle* toggle : {&tgAllUser, &tgTargetUser}) {
        toggle->SetShown(isEditable || toggle->IsOn());
        toggle->SetInteractable(isEditable);
    }
    inputFieldUserAddress.SetTextSilently(address);
    inputFieldUserAddress.SetShown(!address.isEmpty());
    inputFieldUserAddress.SetReadOnly(!isEditable);
}

QString RenterChoice::Address() const {
    return tgTargetUser.IsOn() ? inputFieldUserAddress.GetText() : QString();
}

bool RenterChoice::IsComplete() const {
    constexpr int ShortestAddress = 34;
    return tgAllUser.IsOn() || (Fault().isEmpty() && Address().size() >= ShortestAddress);
}

QString RenterChoice::Fault() const {
    const QString address = Address();
    if (!address.startsWith("0x"))
        return "This is not a wallet address. Please enter wallet address starting with 0x.";
    const bool isPlain = std::ranges::all_of(address, [](QChar letter) { return letter.isLetterOrNumber(); });
    return isPlain ? "" : "The wallet address does not include special characters.";
}

}  // namespace Trovenna
