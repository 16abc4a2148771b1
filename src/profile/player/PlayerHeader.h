#pragma once

#include "api/records/AccountRecords.h"
#include "core/Retry.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "kit/Action.h"

namespace Trovenna {

/// The player wants to be called so.
struct ChangeUserNameSignal : Signal<QString> {};

/// Who the player is and what their horses have won. They change their picture and their name here.
class PlayerHeader : public Control {
public:
    PlayerHeader(Component* window, const QString& name);

    void InitDataUser(const UserInfomation& player);

private:
    void OnEditName();
    void ChangeName(const QString& name);
    void OnChangeAvatar();
    void Upload(const QImage& picture);
    void ReloadPlayer(bool loading);  ///< behind the overlay, or unnoticed
    void Announce(const UserInfomation& player);

    Image imgAvatar{this, "imgAvatar"};
    Text txtName{this, "txtName"};
    Text txtTotalHorses{this, "txtTotalHorses"};
    Text txtTotalCareer{this, "txtTotalCareer"};
    Text txtWinRate{this, "txtWinRate"};
    Button btnChangeAvatar{this, "btnChangeAvatar"};
    Button btnEditName{this, "btnEditName"};

    UserInfomation m_player;
    QString m_typedName;
    Action m_rename{this};
    Action m_upload{this, {&btnChangeAvatar}};
    Retry m_retry;
};

}  // namespace Trovenna
