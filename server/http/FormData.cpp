/*
 * Reads a posted form into fields and files. A body that isn't multipart is taken as URL-encoded
 * pairs; a multipart one is cut at its boundaries, and ReadPart sorts each piece by whether it has
 * a file name.
 */
#include "server/http/FormData.h"

#include <QRegularExpression>
#include <QUrlQuery>

#include "server/http/Answer.h"

namespace server {

namespace {

constexpr int MostParts = 20;
constexpr qsizetype LongestHeader = 2000;
constexpr qsizetype LongestBoundary = 70;  // as its standard says

/// The value of one parameter, such as name="avatar" in a header.
QString Parameter(const QByteArray& header, const QString& name) {
    // The leading "; " class keeps a search for name from matching inside filename. Group 1 is a
    // quoted value, group 2 a bare one.
    const QRegularExpression pattern("[; ]" + name + "=(?:\"((?:[^\"\\\\]|\\\\.)*)\"|([^;\\s]*))",
                                     QRegularExpression::CaseInsensitiveOption);
    const auto match = pattern.match(QString::fromUtf8(header));
    return match.captured(1).isEmpty() ? match.captured(2) : match.captured(1).replace("\\\"", "\"");
}

void ReadPart(const QByteArray& part, FormData& form) {
    // The blank line that ends the headers must come within LongestHeader bytes; a part without it
    // is skipped.
    const qsizetype end = part.left(LongestHeader).indexOf("\r\n\r\n");
    if (end < 0) return;
    QByteArray disposition, type;
    for (const QByteArray& line : part.left(end).split('\n')) {
        const QByteArray lower = line.toLower();
        if (lower.startsWith("content-disposition:")) disposition = line;
        if (lower.startsWith("content-type:")) type = line.mid(13).trimmed();
    }
    const QString name = Parameter(disposition, "name"), fileName = Parameter(disposition, "filename");
    const QByteArray content = part.mid(end + 4);
    // A file field sent with an empty file name lands among the fields.
    if (fileName.isEmpty())
        form.fields.insert(name, QString::fromUtf8(content));
    else
        form.files.insert(name, {fileName, type, content});
}

}  // namespace

FormData FormData::Read(const QByteArray& contentType, const QByteArray& body) {
    FormData form;
    if (!contentType.toLower().startsWith("multipart/form-data")) {
        // QUrlQuery leaves "+" as it is, though in forms it means a space. A real plus comes as
        // "%2B" and is decoded later.
        const QUrlQuery pairs(QString::fromUtf8(body).replace('+', "%20"));
        for (const auto& [name, value] : pairs.queryItems(QUrl::FullyDecoded))
            form.fields.insert(name, value);
        return form;
    }

    const QByteArray name = Parameter(contentType, "boundary").toUtf8(), boundary = "\r\n--" + name;
    if (name.size() > LongestBoundary) throw Refusal{400, "This form can't be read."};
    // Boundaries are searched with the line break before them, which the first one lacks at the
    // start of a body. That break therefore never ends up in a part's content.
    const QByteArray text = "\r\n" + body;
    qsizetype from = text.indexOf(boundary);
    for (int parts = 0; from >= 0; ++parts) {
        from += boundary.size();
        const qsizetype to = text.indexOf(boundary, from);
        // After the closing boundary no other follows, which ends the loop. A last part that was
        // never closed isn't read.
        if (to < 0) break;
        if (parts == MostParts) throw Refusal{400, "This form has too many parts."};
        ReadPart(text.mid(from, to - from), form);
        from = to;
    }
    return form;
}

}  // namespace server
