/*
 * Sends the game's requests and downloads pictures and texts. Send, Probe and the uploads each
 * build an HttpRequest and pass it to WaitForRequest, which records the outcome in the flags,
 * dispatches a signal and then chooses between the callback and the rules. Pictures go another
 * way: a queue fetches them, a background job decodes them, and everybody who waits for the same
 * address and size gets the one result. Neither pictures nor GetText touch the flags or the count
 * of answers.
 */
#include "api/WebRequestManager.h"

#include <QBuffer>

#include "api/NetworkManager.h"
#include "api/ReachSignals.h"
#include "engine/Log.h"
#include "engine/controls/Image.h"
#include "engine/data/EnumNames.h"
#include "engine/data/Json.h"
#include "engine/data/PictureFile.h"

namespace Trovenna {

namespace {

constexpr double TimeoutSeconds = 90;
constexpr double UploadTimeout = 300;         // seconds; the largest logo takes 105 on a line of 10 kB/s
constexpr double LongestPictureSilence = 30;  // seconds
constexpr qint64 LargestPicture = 16 << 20;   // bytes

/// Statuses that a feature acts on itself.
bool IsForCaller(int status) {
    // So 200, 400 and 500 reach the callback, while 401, 404 or 503 go on to the rules.
    return status <= 400 || status == 500;
}

/// A free network's sign-in page or a gateway's excuse, in place of the server's answer.
bool IsWebPage(const HttpAnswer& answer) {
    // No JSON text begins with "<", so the first character after any white space is enough to
    // tell.
    return answer.outcome == HttpAnswer::Success && answer.body.trimmed().startsWith('<');
}

/// Whether the server itself says no. Of the caller's own statuses the caller knows.
bool IsRefusal(const HttpAnswer& answer) {
    const int status = answer.status;
    return status == 401 || status == 403 || status == 404 ||
           WebRequestManager::IsMaintenance(status, answer.body);
}

/// Nobody sees more bits a colour, and with them it may be too large for a gateway.
QImage WithEightBits(const QImage& picture) {
    // A picture with 16 bits a channel is converted; one with 8 or fewer passes unchanged.
    if (picture.pixelFormat().redSize() <= 8) return picture;
    return picture.convertToFormat(picture.hasAlphaChannel() ? QImage::Format_ARGB32 : QImage::Format_RGB32);
}

QByteArray Encoded(const QImage& picture, const char* format) {
    constexpr int JpegQuality = 75;
    QByteArray bytes;
    QBuffer buffer(&bytes);
    buffer.open(QIODevice::WriteOnly);
    // The quality -1 leaves the choice to Qt, for PNG.
    WithEightBits(picture).save(&buffer, format, qstrcmp(format, "JPG") == 0 ? JpegQuality : -1);
    return bytes;
}

HttpFormField PictureField(const QString& fileName, const QImage& picture, bool png) {
    return {"avatarFile", Encoded(picture, png ? "PNG" : "JPG"), fileName, png ? "image/png" : "image/jpg"};
}

QImage Decoded(const QByteArray& file, int longestSide) {
    const auto picture = PictureFile::Open(file);
    return picture ? picture->Decode(longestSide) : QImage();
}

/// Whether the server refuses somebody who has signed out meanwhile: that says nothing about the present
/// player. Requests that nobody signs have no such header.
bool ConcernsFormerSignIn(int status, const HttpRequest& request) {
    if (status != 401 && status != 403) return false;
    // An empty token means that nobody is signed in now. If a request went out with token A and
    // the player has since signed in with B, a 401 for A counts as the former sign-in's.
    const QString& token = NetworkManager::Instance()->GameToken();
    return std::ranges::any_of(request.headers, [&](const HttpHeader& header) {
        return header.name == "Authorization" &&
               (token.isEmpty() || header.value != NetworkManager::BearerOf(token));
    });
}

/// Whether it refuses what nobody has signed. That concerns a player who is signing in by hand, but a silent
/// request says nothing by it.
bool ConcernsNoSignIn(int status, const HttpRequest& request) {
    if (status != 401 && status != 403) return false;
    return std::ranges::none_of(request.headers,
                                [](const HttpHeader& header) { return header.name == "Authorization"; });
}

HttpRequest Form(const HttpHeaders& headers, const QString& url) {
    HttpRequest request;
    request.method = "POST";
    request.address = url;
    request.headers = headers;
    request.timeout = UploadTimeout;
    return request;
}

}  // namespace

bool WebRequestManager::IsMaintenance(int status, const QByteArray& body) {
    // An empty body or a JSON object counts as maintenance; a 503 with an HTML page doesn't.
    return status == 503 && (body.trimmed().isEmpty() || Json::Parse(body).IsObject());
}

void WebRequestManager::Send(METHODE method, const QString& url, const HttpHeaders& headers,
                             const QByteArray& json, const RequestCallback& callback) {
    HttpRequest request;
    request.method = EnumName(method).toLatin1();
    request.address = url;
    request.timeout = TimeoutSeconds;
    // A request without a body names no content type either.
    if (!json.isEmpty()) {
        request.body = json;
        request.SetHeader("Content-Type", "application/json");
        request.SetHeader("Accept", "application/json");
    }
    for (const HttpHeader& header : headers) request.SetHeader(header.name, header.value);
    WaitForRequest(request, callback);
}

void WebRequestManager::Probe(const QString& url, const HttpHeaders& headers) {
    HttpRequest request;
    request.address = url;
    request.timeout = TimeoutSeconds;
    request.headers = headers;
    // Goes the same way as a real request, so the outcome shows in the flags and signals though no
    // feature receives it.
    WaitForRequest(request, RequestCallback().Silently());
}

void WebRequestManager::WaitForRequest(const HttpRequest& request, const RequestCallback& callback) {
    // The closure copies the request, the callback and the rules as they are at sending: a later
    // change of the member rules doesn't alter who judges this answer, and the headers compared
    // below are those that went out.
    Device().http->Send(request, [=, this, rules = rules](const HttpAnswer& answer) {
        // The three flags are set before any signal or callback, since whoever hears of the end
        // may read them there.
        m_hasLeft = answer.hasLeft;
        m_isRefused = IsRefusal(answer);
        // A web page counts as no connection, whatever its status, because the game server didn't
        // write it.
        m_isReachable = answer.outcome != HttpAnswer::ConnectionError && !IsWebPage(answer);
        if (!m_isReachable) {
            LogTrouble(answer.error);
            Signals::Get<OnServerUnreachable>().Dispatch();
            if (!callback.IsWanted()) return callback.End(RequestEnd::Settled);
            const bool isTold = !callback.IsSilent() && rules;
            return callback.End(isTold ? rules->ActOnLostConnection() : RequestEnd::Unnoticed);
        }
        // Every answer of the server counts, refusals too, and this is what NextAnswer waits for.
        ++m_answers;
        Signals::Get<OnServerAnswered>().Dispatch();
        if (IsForCaller(answer.status)) return callback.Answer(answer.status, answer.Utf8());
        // Must stand before the rules, or a late 401 for a former sign-in could be held against
        // the present player.
        if (!callback.IsWanted() || ConcernsFormerSignIn(answer.status, request))
            return callback.End(RequestEnd::Settled);
        if (!rules) return callback.End(RequestEnd::Unnoticed);
        // From here on the request is silent: just the session's concerns may reach the player,
        // and what they don't settle goes to the callback with its status. A 401 to a request
        // without an Authorization header skips even that check.
        if (!callback.IsSilent()) return callback.End(rules->ActOnStatus(answer.status, answer.Utf8()));
        if (!ConcernsNoSignIn(answer.status, request) &&
            rules->ActOnSession(answer.status, answer.Utf8()) == RequestEnd::Settled)
            callback.End(RequestEnd::Settled);
        else
            callback.Answer(answer.status, answer.Utf8());
    });
}

/// Not how often: the game asks every few seconds.
void WebRequestManager::LogTrouble(const QString& error) {
    // The exchange stores the new text and gives back the old one, so the errors A, A, B, A are
    // logged three times. An empty text leaves the stored one alone.
    if (error.isEmpty() || std::exchange(m_trouble, error) == error) return;
    Log::Warn("The server can't be reached: " + error);
}

Async<bool> WebRequestManager::NextAnswer(double notBefore) {
    // The count is taken before the pause, so an answer during it is enough. With 5 seconds and an
    // answer after 2, this ends after 5; with none by then, it waits on for the first.
    const auto hasAnswered = [this, before = m_answers] { return m_answers != before; };
    co_await Wait::RealSeconds(notBefore);
    co_await Wait::Until(hasAnswered);
    co_return true;
}

void WebRequestManager::SendImage(const HttpHeaders& headers, const QString& url, const QString& name,
                                  const QImage& picture, const QString& playerName,
                                  const RequestCallback& callback) {
    HttpRequest request = Form(headers, url);
    // The player's picture is always encoded as JPEG, whatever format its file had.
    request.form = {PictureField(name, picture, false), {"name", playerName.toUtf8()}};
    WaitForRequest(request, callback);
}

void WebRequestManager::SendGuildImage(const HttpHeaders& headers, const QString& url, const GuildInfo& guild,
                                       const QImage& logo, const QString& extension,
                                       const RequestCallback& callback) {
    HttpRequest request = Form(headers, url);
    // The old address goes along even when a new logo is attached below.
    if (!guild.avatar.isEmpty()) request.form.push_back({"avatar", guild.avatar.toUtf8()});
    request.form.push_back({"description", guild.description.toUtf8()});
    request.form.push_back({"name", guild.name.toUtf8()});
    request.form.push_back({"needApproval", guild.needApproval ? "true" : "false"});
    request.form.push_back({"tag", guild.tag.toUtf8()});
    request.form.push_back({"totalRace", QByteArray::number(guild.totalRace)});
    // Just ".png" keeps PNG; any other extension is encoded as JPEG. The guild's name serves as
    // the file name.
    if (!logo.isNull()) request.form.push_back(PictureField(guild.name, logo, extension == ".png"));
    WaitForRequest(request, callback);
}

void WebRequestManager::DownloadPicture(const QString& url, int longestSide, PictureEnded ended) {
    // Ends at once, before this function returns, and for any size, since the address alone is
    // remembered.
    if (m_unusable.contains(url)) return ended({});
    // The size is part of the key: the same address at 512 and at 2048 pixels makes two downloads.
    const std::pair download(url, longestSide);
    auto& waiting = m_downloads[download];
    waiting.push_back(std::move(ended));
    // Somebody has already started this download, so the newcomer just moves it forward in the
    // queue.
    if (waiting.size() > 1) return m_queue.Prefer(url);

    const auto end = [=, this](const Sprite& sprite) {
        // The entry is taken out before the callbacks run, so one that asks for the same picture
        // again starts a fresh download instead of growing the list being walked.
        for (const auto& each : m_downloads.take(download)) each(sprite);
    };
    const auto take = [=, this](const QImage& picture) {
        // Just what arrived but couldn't be decoded is barred. A failed transfer isn't, so it can
        // be tried again later.
        if (picture.isNull()) m_unusable << url;
        end(SpriteFromTexture(picture));
    };
    HttpRequest request;
    request.address = url;
    request.longestSilence = LongestPictureSilence;
    request.maxSize = LargestPicture;
    m_queue.Add(request, [=](const HttpAnswer& answer) {
        if (answer.outcome != HttpAnswer::Success) return end({});
        // Both closures share this image: the first fills it, the second hands it on after this
        // function has returned.
        const auto picture = std::make_shared<QImage>();
        Device().background->Run([=, file = answer.body] { *picture = Decoded(file, longestSide); },
                                 [=] { take(*picture); });
    });
}

void WebRequestManager::LoadImageFromURL(const QString& url, const Callback<const Sprite&>& loaded,
                                         int longestSide) {
    DownloadPicture(url, longestSide, [loaded](const Sprite& sprite) {
        // On failure the callback isn't called at all, so a caller can't tell that from a download
        // still under way.
        if (sprite) loaded(sprite);
    });
}

RoutineHandle WebRequestManager::LoadImageFromURL(const QString& url, Image& img, Control* defaultImg,
                                                  const Callback<>& callback) {
    return StartRoutine(LoadInto(url, &img, defaultImg, callback));
}

void WebRequestManager::LoadImageHorse(const QString& url, Image& img,
                                       const std::function<void(Routine)>& callbackCor, Control* defaultImg,
                                       const Callback<>& callback) {
    LoadImageFromURL(url, img, defaultImg, callback);
    // If this second routine is begun while the first download is under way, it joins that one.
    // Its own run calls the callback as well.
    if (callbackCor) callbackCor(LoadInto(url, &img, defaultImg, callback));
}

Routine WebRequestManager::LoadInto(QString url, Ref<Image> img, Ref<Control> defaultImg,
                                    Callback<> callback) {
    // This way out doesn't call the callback.
    if (url.isEmpty()) {
        if (defaultImg) defaultImg->SetShown(true);
        co_return;
    }
    const Async<Sprite> download;
    // The address and the callback are held by value and the controls as Ref, because the caller
    // may be gone by the time the picture arrives.
    DownloadPicture(url, LongestSide, [download](const Sprite& sprite) { download.Complete(sprite); });
    const Sprite sprite = co_await download;
    // Without a picture, or with the image gone meanwhile, the default image stays as it is and
    // the callback isn't called.
    if (!sprite || !img) co_return;
    img->SetSprite(sprite);
    img->SetShown(true);
    if (defaultImg) defaultImg->SetShown(false);
    callback();
}

void WebRequestManager::GetText(const QString& url, const Callback<bool, const QByteArray&>& loaded) {
    HttpRequest request;
    request.address = url;
    // Goes straight to the device, so a failure here neither marks the game server as unreachable
    // nor involves the rules.
    Device().http->Send(request, [loaded](const HttpAnswer& answer) {
        const bool success = answer.outcome == HttpAnswer::Success;
        loaded(success, success ? answer.Utf8() : answer.error.toUtf8());
    });
}

}  // namespace Trovenna
