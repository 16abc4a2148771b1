/*
 * Keeps one logo as the current choice, either by address or as a picked picture, never both.
 * Standard logos and the guild's own go through SetGuildLogo, device pictures through OnPicked;
 * both end in MarkChoice. Only choices by the player dispatch changed, while InitLogo stays
 * silent.
 */
#include "guild/form/GuildLogoPicker.h"

#include <QFileInfo>

#include "engine/World.h"
#include "kit/DevicePicture.h"
#include "kit/Pictures.h"

namespace Trovenna {

void CreateGuildLogoItemPoolElement::Init(const QString& logoURL, const Callback<const QString&>& chosen) {
    _logoURL = logoURL;
    DownloadSpriteManager::Instance()->GetGuildAvatar(logoURL, Awaited(_imgGuildLogo));
    _btn.clicked.AddListener(this, [this, chosen] {
        // A click before the picture has arrived does nothing.
        if (_imgGuildLogo.GetSprite()) chosen(_logoURL);
    });
}

GuildLogoPicker::GuildLogoPicker(Control* whole, const QString& name) : Control(whole, name) {
    _btnUploadAvatar.clicked.AddListener(this, [this] {
        const auto load = [this](const QString& path) {
            const auto take = [this, path](const QImage& picture) {
                // The suffix comes without its dot, so "logo.jpg" gives ".jpg".
                OnPicked(picture, '.' + QFileInfo(path).suffix());
            };
            LoadImageFromDevicePath(path, {".gif"}, {this, take});
        };
        Device().phone->PickPicture(Callback<const QString&>(this, load));
    });
}

void GuildLogoPicker::InitLogo(const QStringList& standardLogos, const QString& avatar) {
    // The rows are rebuilt only when the list differs, so opening the form again with the same
    // logos keeps them.
    if (standardLogos != m_standardLogos) {
        const auto choose = [this](const QString& address) {
            SetGuildLogo(address);
            changed.Dispatch();
        };
        ResetData();
        m_standardLogos = standardLogos;
        for (const QString& logo : standardLogos) choices.Add().Init(logo, {this, choose});
        // New rows take over the lock that the upload button already has.
        SetInteractable(_btnUploadAvatar.IsInteractable());
    }
    // With no avatar and no standard logos, the address is empty.
    SetGuildLogo(avatar.isEmpty() ? standardLogos.value(0) : avatar);
}

void GuildLogoPicker::ResetData() {
    m_standardLogos.clear();
    choices.Clear();
}

void GuildLogoPicker::SetInteractable(bool interact) {
    _btnUploadAvatar.SetInteractable(interact);
    for (auto* choice : choices.All()) choice->_btn.SetInteractable(interact);
}

void GuildLogoPicker::SetGuildLogo(const QString& address) {
    m_address = address;
    // Drops an earlier device picture, which would otherwise still be sent.
    m_picture = {};
    m_extension = ".png";
    DownloadSpriteManager::Instance()->GetGuildAvatar(address, Awaited(_imgGuildLogo));
    MarkChoice();
}

void GuildLogoPicker::OnPicked(const QImage& picture, const QString& extension) {
    // Picking takes time, and the form may have been locked since.
    if (!_btnUploadAvatar.IsInteractable()) return;
    m_address.clear();
    m_picture = picture;
    m_extension = extension;
    _imgGuildLogo.SetSprite(Sprite::FromImage(picture));
    MarkChoice();
    changed.Dispatch();
}

void GuildLogoPicker::MarkChoice() {
    for (auto* choice : choices.All()) choice->objChosen.SetShown(choice->LogoURL() == m_address);
}

}  // namespace Trovenna
