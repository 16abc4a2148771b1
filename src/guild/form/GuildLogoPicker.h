#pragma once

#include <QImage>

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Rows.h"

namespace Trovenna {
using namespace engine;

/// One standard logo. It can be chosen once its picture has come.
class CreateGuildLogoItemPoolElement : public Component {
public:
    Button _btn{this, "_btn"};
    Image _imgGuildLogo{this, "_imgGuildLogo"};
    Control objChosen{this, "objChosen"};

    void Init(const QString& logoURL, const Callback<const QString&>& chosen);
    const QString& LogoURL() const { return _logoURL; }

private:
    QString _logoURL;
};

/// A guild's logo in its form: a standard one, a picture from the device, or the picture that the guild has.
/// The one that is shown large is the one that counts.
class GuildLogoPicker : public Control {
public:
    GuildLogoPicker(Control* whole, const QString& name);

    Image _imgGuildLogo{this, "_imgGuildLogo"};
    Rows<CreateGuildLogoItemPoolElement> choices{this, "choices"};
    Button _btnUploadAvatar{this, "_btnUploadAvatar"};

    Signal<> changed;  ///< by the player

    /// Offers the standard logos and shows the guild's own, or else the first of them.
    void InitLogo(const QStringList& standardLogos, const QString& avatar);
    void ResetData();  ///< the next InitLogo makes the choices anew
    void SetInteractable(bool interact);
    void ForgetPicture() { m_picture = {}; }  ///< it is the guild's by now, and stays in sight

    bool HasLogo() const { return !m_address.isEmpty() || _imgGuildLogo.GetSprite(); }
    QString StandardLogo() const { return m_standardLogos.contains(m_address) ? m_address : QString(); }
    const QImage& Picture() const { return m_picture; }  ///< none unless the player has picked one
    const QString& Extension() const { return m_extension; }

private:
    void SetGuildLogo(const QString& address);
    void OnPicked(const QImage& picture, const QString& extension);
    void MarkChoice();

    QStringList m_standardLogos;
    QString m_address;  ///< of the logo, unless it is a picked picture
    QImage m_picture;
    QString m_extension;
};

}  // namespace Trovenna
