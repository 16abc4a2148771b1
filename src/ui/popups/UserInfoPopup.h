#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "ui/frame/AWindowController.h"
#include "ui/popups/UserInfoPopupProperties.h"

namespace Trovenna {

struct UserInfomation;

/// A player's public card, read from the server each time it is shown.
class UserInfoPopup : public AWindowController<UserInfoPopupProperties> {
public:
    Button _btnClose{this, "_btnClose"};
    Text _textUserName{this, "_textUserName"};
    Text _textTotalHorse{this, "_textTotalHorse"};
    Text _textCareer{this, "_textCareer"};
    Text _textWinRate{this, "_textWinRate"};
    Text _textJoinDate{this, "_textJoinDate"};
    Image _imgAvatar{this, "_imgAvatar"};
    Control _tfmLoadingIcon{this, "_tfmLoadingIcon"};
    Sprite _defaultAvatar = Sprite::FromAsset("pictures/users/default.png");

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override;

private:
    void OnAnswer(int code, const QByteArray& body);
    void Fill(const UserInfomation& user);

    int m_showing = 0;  ///< an answer to an earlier one changes nothing
};

}  // namespace Trovenna
