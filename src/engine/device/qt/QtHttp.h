#pragma once

#include <QNetworkAccessManager>
#include <vector>

#include "engine/device/Http.h"

namespace engine {

/// HTTP over Qt's network access. Addresses go out with their escapes as given, except for those that a
/// server can't tell apart, such as "%7e" and "~".
class QtHttp : public Http {
public:
    std::shared_ptr<HttpCall> Send(const HttpRequest& request, Callback callback) override;

private:
    QNetworkAccessManager& FreeManager();

    std::vector<std::unique_ptr<QNetworkAccessManager>> m_managers;
};

}  // namespace engine
