/*
 * Builds and sends the requests of the earlier layer. GET and POST both end in Send, which
 * completes the address, checks it and turns the outcome into one of two callbacks. The typed
 * calls wrap their callback in ByResultCode, which reads the body and judges its code, while
 * GET_DataJson passes the body on unread. TOKEN is shared by all instances and read when a request
 * is built.
 */
#include "spare/requests/HttpRESTController.h"

#include <QUrl>

#include "api/ServerSettings.h"
#include "api/UrlHelper.h"
#include "base/FunctionUtils.h"
#include "engine/Log.h"
#include "engine/World.h"
#include "spare/helpers/MoreUIExtension.h"

namespace Trovenna {

namespace {

QString QueryOf(const QStringList& pairs) {
    ParameterTable query;
    // Names whose value is blank are left out of the query, and so is a last name without a value.
    for (qsizetype i = 0; i + 1 < pairs.size(); i += 2)
        if (!pairs[i + 1].trimmed().isEmpty()) query[pairs[i]] = pairs[i + 1];
    return UrlHelper::GetUrl(query);
}

}  // namespace

QString HttpRESTController::API_URL() {
    const ServerSettings server = ServerSettings::For(GameBuildConfig::instance().serverMode);
    return server.apiServer + server.apiGamePath + '/';
}

void HttpRESTController::GET_DataJson(Component& component, const QString& API_AddLink,
                                      const QStringList& urlAdd, OnSuccess<QByteArray> onSuccess,
                                      OnError onError) const {
    // The token header is set here even when TOKEN is empty; Posting sets it only for a token that
    // isn't blank.
    Send(component, {.headers = {{"x-access-token", TOKEN.toUtf8()}}}, API_AddLink, urlAdd, onSuccess,
         onError);
}

HttpRequest HttpRESTController::Posting(bool useJSONRAW, const QByteArray& jsonraw,
                                        const QStringList& DataJSON) {
    // Only one of the two bodies is used: with useJSONRAW the pairs in DataJSON are ignored,
    // otherwise jsonraw is.
    HttpRequest request{.method = "POST", .body = useJSONRAW ? jsonraw : UIExtension::toJSON(DataJSON)};
    if (!TOKEN.trimmed().isEmpty()) request.SetHeader("x-access-token", TOKEN.toUtf8());
    request.SetHeader("Content-Type", "application/json");
    return request;
}

void HttpRESTController::Send(Component& component, HttpRequest request, const QString& path,
                              const QStringList& query, OnSuccess<QByteArray> onSuccess, OnError onError) {
    request.address = API_URL() + path + QueryOf(query);
    // A malformed address calls onError at once, before Send returns, and nothing is sent.
    if (const QUrl url(request.address, QUrl::StrictMode); !url.isValid()) return onError(url.errorString());
    request.SetHeader("Accept", "application/json");
    // Logs the path without its query.
    if (isDebug) Log::Line(QString::fromLatin1(request.method) + ' ' + path);

    // The two texts differ only in the colon at the end.
    const QString unreached = request.method == "GET" ? "Can't connect server.Check your connection:"
                                                      : "Can't connect server.Check your connection";
    Device().http->Send(request, Guard(&component, [=](const HttpAnswer& answer) {
                            // Success here concerns the transfer alone; a refusal in the answer's
                            // own code is left to ByResultCode.
                            if (answer.outcome == HttpAnswer::Success)
                                onSuccess(answer.Utf8());
                            else
                                onError(unreached);
                        }));
}

void HttpRESTController::OpenUpdateLink(const QString& linkAndroid, const QString& linkIOS) {
    // Every platform other than "ANDROID" gets the iOS link.
    FunctionUtils::OpenURL(Device().phone->Platform() == "ANDROID" ? linkAndroid : linkIOS);
    Device().phone->Quit();
}

}  // namespace Trovenna
