#pragma once

#include <QStringList>

#include "engine/data/Record.h"
#include "engine/device/Http.h"
#include "engine/objects/Component.h"
#include "spare/requests/EarlierRecords.h"

namespace Trovenna {
using namespace engine;

/// Sends the requests of the earlier layer. Unlike WebRequestManager it shows the player nothing: every
/// failure goes to the caller as a text.
///
/// `API_AddLink` is the path behind API_URL; `urlAdd` and `DataJSON` hold names and values in turn. No answer
/// comes once `component` is gone.
class HttpRESTController {
public:
    template <class T>
    using OnSuccess = std::function<void(const T&)>;
    using OnError = std::function<void(const QString&)>;

    static inline QString TOKEN;
    static inline QString REFESH_TOKEN;
    static inline bool isDebug = true;  ///< the log tells which paths are asked

    static QString API_URL();  ///< the build's server, up to "/api/v1/"

    template <class T>
    void GET(Component& component, const QString& API_AddLink, const QStringList& urlAdd,
             OnSuccess<T> onSuccess, OnError onError) const {
        GET_DataJson(component, API_AddLink, urlAdd, ByResultCode<T>(onSuccess, onError), onError);
    }
    /// Hands over the text as it came, whatever its code.
    void GET_DataJson(Component& component, const QString& API_AddLink, const QStringList& urlAdd,
                      OnSuccess<QByteArray> onSuccess, OnError onError) const;

    template <class T>
    void POST(Component& component, const QString& API_AddLink, bool useJSONRAW, const QByteArray& jsonraw,
              const QStringList& DataJSON, const QStringList& urlAdd, OnSuccess<T> onSuccess,
              OnError onError) const {
        Send(component, Posting(useJSONRAW, jsonraw, DataJSON), API_AddLink, urlAdd,
             ByResultCode<T>(onSuccess, onError), onError);
    }

    /// Opens this platform's store page and quits.
    static void OpenUpdateLink(const QString& linkAndroid, const QString& linkIOS);

private:
    static HttpRequest Posting(bool useJSONRAW, const QByteArray& jsonraw, const QStringList& DataJSON);
    static void Send(Component& component, HttpRequest request, const QString& path, const QStringList& query,
                     OnSuccess<QByteArray> onSuccess, OnError onError);

    template <class T>
    static OnSuccess<QByteArray> ByResultCode(OnSuccess<T> onSuccess, OnError onError) {
        return [=](const QByteArray& body) {
            T result;
            if (!TryReadRecord(body, result)) return onError("Not get Response");
            if (result.code == 0) return onSuccess(result);
            if (result.code != RESTCode::CODE_CLIENT_OUTDATED) onError(result.msg);
        };
    }
};

}  // namespace Trovenna
