#pragma once

#include <QImage>
#include <QSet>
#include <QString>

#include "api/DownloadQueue.h"
#include "api/StatusRules.h"
#include "base/DSingleton.h"
#include "engine/controls/Sprite.h"
#include "engine/device/Http.h"
#include "engine/time/Async.h"

namespace engine {
class Image;
}

namespace Trovenna {
using namespace engine;

/// Request methods. The server gets the name.
enum class METHODE { GET, HEAD, POST, PUT, CREATE, DELETE, PATCH };

using HttpHeaders = std::vector<HttpHeader>;

/// The one road from the game to its server.
///
/// It judges every outcome by one set of rules: lost connections, expired sign-ins, maintenance and
/// unexpected refusals it settles with the player itself (see StatusRules); what a feature can act on goes
/// to its callback.
class WebRequestManager : public DSingleton<WebRequestManager> {
public:
    Ref<StatusRules> rules;  ///< set by the scene

    /// Whether the server is closed. Gateways answer 503, too, when they don't reach it for a moment: with a
    /// page or a line of their own.
    static bool IsMaintenance(int status, const QByteArray& body);

    /// `url` is complete and goes out as it is. A body is sent with any method; an empty one is none.
    void Send(METHODE method, const QString& url, const HttpHeaders& headers, const QByteArray& json,
              const RequestCallback& callback);
    /// Only finds out whether the server is there, unnoticed.
    void Probe(const QString& url, const HttpHeaders& headers);
    /// Whether the latest request was answered. Who hears of its end can learn the reason here.
    bool IsReachable() const { return m_isReachable; }
    /// Likewise, whether it can have reached anybody.
    bool HasLeft() const { return m_hasLeft; }
    /// Likewise, whether the server itself has said no.
    bool IsRefused() const { return m_isRefused; }
    /// Waits for a good moment to try again what has failed: when the server has answered anything since, and
    /// not within these seconds.
    Async<bool> NextAnswer(double notBefore);

    // Uploads. The headers must not name a content type: the form sets its own.

    /// The player's picture; `name` is its file name. The form repeats the player's own name.
    void SendImage(const HttpHeaders& headers, const QString& url, const QString& name, const QImage& picture,
                   const QString& playerName, const RequestCallback& callback);

    struct GuildInfo {
        QString name;
        QString avatar;  ///< address of the logo so far; kept when no new one is chosen
        QString description;
        bool needApproval = false;
        QString tag;
        int totalRace = 0;
    };
    /// `extension` is that of the chosen logo's file; without a new logo the picture is none.
    void SendGuildImage(const HttpHeaders& headers, const QString& url, const GuildInfo& guild,
                        const QImage& logo, const QString& extension, const RequestCallback& callback);

    // Downloads from any address.

    static constexpr int LongestSide = 2048;

    /// A download that fails, or brings something that is no picture or a vast one, does so in silence. A
    /// large picture is scaled down to `longestSide` pixels.
    void LoadImageFromURL(const QString& url, const Callback<const Sprite&>& loaded,
                          int longestSide = LongestSide);
    /// Into an image, which then takes the place of `defaultImg`, if there is one. Without an address that
    /// one is shown. Stopping what it returns leaves both as they are.
    RoutineHandle LoadImageFromURL(const QString& url, Image& img, Control* defaultImg,
                                   const Callback<>& callback);
    /// The same; `callbackCor` gets a routine that hasn't begun and would download the picture again.
    void LoadImageHorse(const QString& url, Image& img, const std::function<void(Routine)>& callbackCor,
                        Control* defaultImg, const Callback<>& callback);
    static Sprite SpriteFromTexture(const QImage& texture) { return Sprite::FromImage(texture); }
    /// Ends in (true, text) or (false, what went wrong).
    void GetText(const QString& url, const Callback<bool, const QByteArray&>& loaded);

private:
    void WaitForRequest(const HttpRequest& request, const RequestCallback& callback);
    void LogTrouble(const QString& error);

    using PictureEnded = std::function<void(const Sprite&)>;
    /// Ends in the picture, or in none. Whoever wants the same meanwhile waits for the same download.
    void DownloadPicture(const QString& url, int longestSide, PictureEnded ended);
    Routine LoadInto(QString url, Ref<Image> img, Ref<Control> defaultImg, Callback<> callback);

    int m_answers = 0;  ///< of the game server so far
    bool m_isReachable = true;
    bool m_hasLeft = true;
    bool m_isRefused = false;
    QString m_trouble;  ///< why the server couldn't be reached, as logged last
    QHash<std::pair<QString, int>, std::vector<PictureEnded>> m_downloads;  ///< by address and size
    DownloadQueue m_queue;
    QSet<QString> m_unusable;  ///< addresses of what is no picture, or a harmful one
};

}  // namespace Trovenna
