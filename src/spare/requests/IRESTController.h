/*
 * Ties one answer type and one component to HttpRESTController, so that a feature's class only
 * names its paths. Init stores both, and Get and Post then forward each call with them; the
 * component decides how long answers are still delivered.
 */
#pragma once

#include "spare/requests/HttpRESTController.h"

namespace Trovenna {

/// The base of one feature's requests, whose answers are all read as T.
template <class T>
class IRESTController {
public:
    using OnSuccess = HttpRESTController::OnSuccess<T>;
    using OnError = HttpRESTController::OnError;

    /// Before the first request. Both must outlive this.
    void Init(const HttpRESTController& runner, Component& component) {
        httpRESTController = &runner;
        m_component = &component;
    }

    // An answer with CODE_CLIENT_OUTDATED calls neither callback, so don't wait for one of them to
    // end a loading state.
    void Get(const QString& link, const QStringList& urlAdd, OnSuccess onSuccess, OnError onError) const {
        httpRESTController->GET<T>(*m_component, link, urlAdd, onSuccess, onError);
    }
    void Post(const QString& link, bool useJSONRAW, const QByteArray& jsonraw, const QStringList& DataJSON,
              const QStringList& urlAdd, OnSuccess onSuccess, OnError onError) const {
        httpRESTController->POST<T>(*m_component, link, useJSONRAW, jsonraw, DataJSON, urlAdd, onSuccess,
                                    onError);
    }

private:
    // Both are null until Init, and Get and Post use them without checking.
    const HttpRESTController* httpRESTController = nullptr;
    Component* m_component = nullptr;
};

// Asks for the random message, which is read into data.message of the result.
class UserRESTController : public IRESTController<UserResultObject> {
public:
    void APIUser_login(OnSuccess onSuccess, OnError onError) const {
        Get("auth/random-message", {}, onSuccess, onError);
    }
};

}  // namespace Trovenna
