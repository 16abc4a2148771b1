#include "engine/device/qt/HttpForm.h"

#include <QUuid>
#include <algorithm>

namespace engine {
namespace {

QByteArray Encoded(const QByteArray& text) {
    return text.toPercentEncoding(" ").replace(' ', '+');
}

/// A name between quotes, which must neither end them nor the line.
QByteArray Quoted(QByteArray name) {
    return '"' + name.replace('"', "%22").replace('\r', "%0D").replace('\n', "%0A") + '"';
}

/// A part's content type comes from the game's code, but a line break in it would start a header of its own.
QByteArray OneLine(const QByteArray& text) {
    return text.simplified();
}

}  // namespace

HttpForm::HttpForm(const std::vector<HttpFormField>& fields) {
    const bool hasFile = std::any_of(fields.begin(), fields.end(),
                                     [](const HttpFormField& field) { return !field.fileName.isEmpty(); });
    if (hasFile)
        WriteParts(fields);
    else
        WriteEncoded(fields);
}

void HttpForm::WriteEncoded(const std::vector<HttpFormField>& fields) {
    contentType = "application/x-www-form-urlencoded";
    for (const HttpFormField& field : fields) {
        if (!body.isEmpty()) body += '&';
        body += Encoded(field.name) + '=' + Encoded(field.value);
    }
}

void HttpForm::WriteParts(const std::vector<HttpFormField>& fields) {
    const QByteArray boundary = "part-" + QUuid::createUuid().toByteArray(QUuid::Id128);
    contentType = "multipart/form-data; boundary=" + boundary;
    for (const HttpFormField& field : fields) {
        body += "--" + boundary + "\r\nContent-Disposition: form-data; name=" + Quoted(field.name);
        if (!field.fileName.isEmpty()) body += "; filename=" + Quoted(field.fileName.toUtf8());
        if (!field.contentType.isEmpty()) body += "\r\nContent-Type: " + OneLine(field.contentType);
        body += "\r\n\r\n" + field.value + "\r\n";
    }
    body += "--" + boundary + "--\r\n";
}

}  // namespace engine
