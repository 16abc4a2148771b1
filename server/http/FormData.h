#pragma once

#include <QByteArray>
#include <QMap>
#include <QString>

namespace server {

struct FormFile {
    QString name;
    QByteArray type;
    QByteArray content;
};

/// A form as a browser or the game sends it, with or without files. One with more parts than any form has is
/// refused.
struct FormData {
    QMap<QString, QString> fields;
    QMap<QString, FormFile> files;

    static FormData Read(const QByteArray& contentType, const QByteArray& body);
};

}  // namespace server
