/*
 * Sets request headers without regard to letter case, and turns an answer's body into text by its
 * charset.
 */
#include "engine/device/Http.h"

#include <QStringDecoder>
#include <algorithm>

namespace engine {

void HttpRequest::SetHeader(const QByteArray& name, const QByteArray& value) {
    auto same = std::find_if(headers.begin(), headers.end(), [&](const HttpHeader& header) {
        return header.name.compare(name, Qt::CaseInsensitive) == 0;
    });
    if (same != headers.end())
        same->value = value;
    else
        headers.push_back({name, value});
}

QString HttpAnswer::Text() const {
    if (!charset.isEmpty()) {
        QStringDecoder decoder(charset.toLatin1().constData());
        // An unknown charset falls through to UTF-8.
        if (decoder.isValid()) return decoder(body);
    }
    return QString::fromUtf8(body);
}

QByteArray HttpAnswer::Utf8() const {
    // The body is returned as it is only when its bytes really are valid UTF-8, whatever the
    // charset says.
    const bool isAlready = charset.isEmpty() || charset.compare("utf-8", Qt::CaseInsensitive) == 0;
    return isAlready && body.isValidUtf8() ? body : Text().toUtf8();
}

}  // namespace engine
