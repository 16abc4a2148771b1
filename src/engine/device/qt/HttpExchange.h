#pragma once

#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QTimer>
#include <QUrl>

#include "engine/device/Http.h"

namespace engine {

/// One request from its sending to its answer, redirects included. It belongs to the manager that carries it
/// and deletes itself when it is over.
class HttpExchange : public QObject {
    Q_OBJECT
public:
    HttpExchange(QNetworkAccessManager& manager, const HttpRequest& request, Http::Callback answered);

    void Cancel();

private:
    void FailAfter(double seconds, QTimer& timer);
    void Start();
    void SendTo(const QUrl& address);
    void ReadBody();
    void Finish();
    bool HasLeft() const;
    bool IsCutOff() const;
    void Redirect(const QUrl& address);
    void Fail(const QString& why, bool hasLeft = true);
    void End(const HttpAnswer& answer);

    QNetworkAccessManager& m_manager;
    HttpRequest m_request;
    Http::Callback m_answered;
    QNetworkReply* m_reply = nullptr;
    QByteArray m_body;
    QTimer m_timeout;
    QTimer m_silence;
    int m_redirects = 0;
    bool m_hasLeft = false;
};

}  // namespace engine
