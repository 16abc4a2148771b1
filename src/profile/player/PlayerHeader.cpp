/*
 * Shows the player's name, picture and results, and carries out a change of the first two.
 * InitDataUser only fills the header, while Announce also stores the record in GameApp and has the
 * top bar reload. A new name travels by signal from the popup to m_typedName, and on OK by another
 * signal to ChangeName, which announces it without asking the server again. A new picture is shown
 * once the upload is done, and ReloadPlayer then fetches the whole record.
 */
#include "profile/player/PlayerHeader.h"

#include <QDateTime>

#include "api/DownloadSpriteManager.h"
#include "api/MainMenuApiHelper.h"
#include "api/NetworkManager.h"
#include "base/StringUtils.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "engine/World.h"
#include "kit/DevicePicture.h"
#include "kit/Reading.h"
#include "kit/Texts.h"
#include "kit/deeds/Truths.h"
#include "ui/FadeAnimation.h"
#include "ui/ScreenIds.h"
#include "ui/popups/InputPopupProperties.h"

namespace Trovenna {

namespace {

QString UploadName() {
    // The day is taken in UTC, so the name does not depend on the device's time zone. Two uploads
    // by one player on the same day get the same name.
    const QDateTime now = QDateTime::fromMSecsSinceEpoch(Device().time->UnixMilliseconds(), Qt::UTC);
    return QString("ID%1_%2")
        .arg(NetworkManager::Instance()->UserInfo().user_id)
        .arg(now.toString("MM_dd_yyyy"));
}

void ShowNameRefusal(const QByteArray& body) {
    const QString message =
        ServerMessage(body).remove("Error in running checked-exception to unchecked-exception.");
    // The message waits until the overlay has faded. The callback is bound to the overlay, since
    // this free function has no header to bind it to.
    FadeAnimation& overlay = *FadeAnimation::Instance();
    overlay.FadeOutThen({&overlay, [message] { ShowMessage("Information", message); }});
}

}  // namespace

PlayerHeader::PlayerHeader(Component* window, const QString& name) : Control(window, name), m_retry(*window) {
    btnChangeAvatar.clicked.AddListener(this, &PlayerHeader::OnChangeAvatar);
    btnEditName.clicked.AddListener(this, &PlayerHeader::OnEditName);
    // The signal needs its namespace here, because inside the class the plain name means the
    // method.
    Signals::Get<Trovenna::OnEditName>().AddListener(this,
                                                     [this](const QString& text) { m_typedName = text; });
    Signals::Get<ChangeUserNameSignal>().AddListener(this, &PlayerHeader::ChangeName);
}

void PlayerHeader::InitDataUser(const UserInfomation& player) {
    m_player = player;
    txtName.SetText(Texts::Name(StringUtils::GetStringName(player.name, 20), player.guild_tag));
    txtTotalHorses.SetText(
        QString("Total Horses \n<size=33><color=#09FF0E>%1</color></size>").arg(player.total_horse));
    txtTotalCareer.SetText(
        QString("Total Career\n<size=33><color=#FB8D00>%1</color> <color=#09FF0E>%2/%3/%4</color></size>")
            .arg(player.total_race)
            .arg(player.first_count)
            .arg(player.second_count)
            .arg(player.third_count));
    // With 2 first, 1 second and 3 third places in 20 races, placed is 6, and the rates are made
    // from 2, 6 and 20. Without a race dashes stand in, so Rates is not asked to work with a total
    // of 0.
    const int placed = player.first_count + player.second_count + player.third_count;
    txtWinRate.SetText(player.total_race > 0
                           ? "Win rate\n<size=33><color=#09FF0E>" +
                                 Texts::Rates(player.first_count, placed, player.total_race) + "</color>"
                           : "Win rate\n<color=#09FF0E> --- </color></size>");
    // Without an avatar the picture that is already there stays.
    if (!player.avatar.isEmpty())
        DownloadSpriteManager::Instance()->GetUserAvatar(player.avatar, imgAvatar.Later());
}

void PlayerHeader::Announce(const UserInfomation& player) {
    GameApp::Instance()->UserInfomation = player;
    InitDataUser(player);
    Signals::Get<ReloadTopBar>().Dispatch();
}

// The name

void PlayerHeader::OnEditName() {
    // Otherwise an OK with nothing typed would send what was typed in an earlier popup.
    m_typedName = m_player.name;  // the popup tells only of changes
    auto popup = std::make_shared<InputPopupProperties>();
    popup->Title = "Change Username";
    popup->Message = m_player.name;
    popup->ShowOption = true;
    popup->OnClickOK = {this, [this] { Signals::Get<ChangeUserNameSignal>().Dispatch(m_typedName); }};
    OpenPopup(ScreenIds::InputPopup, popup);
}

void PlayerHeader::ChangeName(const QString& name) {
    // The rest of m_player stays as it was; only the name is replaced, and it is announced once
    // the overlay has faded.
    const auto done = [this, name](const QByteArray&) {
        m_player.name = name;
        FadeAnimation::Instance()->FadeOutThen({this, [this] { Announce(m_player); }});
    };
    m_rename.Run({.deed = {"rename player", 0, Truths::OfPlayer()},
                  .send =
                      [name](const RequestCallback& answer) {
                          MainMenuApiHelper::ChangeUserInfo({{"name", name}}, answer);
                      },
                  .waiting = Action::Nothing,  // the request covers the screen itself
                  .done = done,
                  .refused = ShowNameRefusal,
                  .known = [this] { InitDataUser(GameApp::Instance()->UserInfomation); }});
}

// The picture

void PlayerHeader::OnChangeAvatar() {
    // The phone gives a path, the path gives an image, and only the image goes to Upload.
    const auto load = [this](const QString& path) {
        LoadImageFromDevicePath(path, {}, {this, &PlayerHeader::Upload});
    };
    Device().phone->PickPicture(Callback<const QString&>(this, load));
}

void PlayerHeader::Upload(const QImage& picture) {
    // Both callbacks hold the picture by value, since they run after the reference may be gone.
    // QImage shares its pixels between copies, so this costs little.
    const auto send = [picture](const RequestCallback& answer) {
        MainMenuApiHelper::UpdateAva(UploadName(), picture, GameApp::Instance()->UserInfomation.name, answer);
    };
    const auto done = [this, picture](const QByteArray&) {
        imgAvatar.SetSprite(Sprite::FromImage(picture));
        m_retry.Reset();
        // The answer to the upload is not read, so the new avatar has to be learned from a fresh
        // record.
        ReloadPlayer(true);
        ShowMessage("Information", "Change Avatar Success");
    };
    m_upload.Run({.deed = {"change avatar", 0, Truths::OfPlayer()},
                  .send = send,
                  .waiting = Action::Nothing,
                  .done = done,
                  .refused = [](const QByteArray&) { ShowMessage("Information", "Can not change avatar"); },
                  .known = [this] { InitDataUser(GameApp::Instance()->UserInfomation); }});
}

// The first attempt runs with the overlay. If it fails, the overlay fades and further attempts are
// made with loading false, so they go on without covering the screen.
void PlayerHeader::ReloadPlayer(bool loading) {
    // Both outcomes call this first, or the overlay would stay after one of them. In a silent
    // attempt it does nothing.
    const auto uncover = [loading] {
        if (loading) FadeAnimation::Instance()->FadeOutThen({});
    };
    const auto again = [=, this] {
        uncover();
        m_retry.Again([this] { ReloadPlayer(false); });
    };
    const auto announce = [=, this](const UserInfomation& player) {
        uncover();
        Announce(player);
    };
    MainMenuApiHelper::GetUserInfo(Read(this, loading ? Reading::Quiet : Reading::Silent, announce, again),
                                   loading);
}

}  // namespace Trovenna
