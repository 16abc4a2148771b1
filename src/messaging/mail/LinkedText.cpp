#include "messaging/mail/LinkedText.h"

#include <QRegularExpression>

#include "engine/controls/RichText.h"

namespace Trovenna {

namespace {

/// A link of the mail's own could put one of its addresses behind any words. What remains when one is cut out
/// may be another.
QString WithoutLinks(const QString& text) {
    QString clean;
    clean.reserve(text.size());
    qsizetype tag = -1;  // where the first one begins that has no end yet
    for (const QChar letter : text) {
        clean += letter;
        if (tag >= 0 && letter == u'>')
            clean.truncate(std::exchange(tag, -1));
        else if (tag < 0 && letter == u'k' && clean.endsWith(u"<link"))
            tag = clean.size() - 5;
        else if (tag < 0 && letter == u'k' && clean.endsWith(u"</link"))
            tag = clean.size() - 6;
    }
    return clean;
}

}  // namespace

LinkedText::LinkedText(const QString& mail) {
    static const QRegularExpression address(R"(https://[\w+?.]+[a-z0-9~!@#$%^&*()_\-=+\\/?.:;',]*)",
                                            QRegularExpression::CaseInsensitiveOption);
    constexpr int MostLinks = 100;
    const QString plain = WithoutLinks(mail);

    qsizetype done = 0;
    for (const QRegularExpressionMatch& match : address.globalMatch(plain)) {
        const QString id = addresses.key(match.captured(), QString::number(addresses.size()));
        if (addresses.size() == MostLinks && !addresses.contains(id)) break;
        addresses.insert(id, match.captured());
        text += plain.mid(done, match.capturedStart() - done);
        text += QString("<link=\"%1\"><u>%2</u></link>").arg(id, engine::RichText::Escape(match.captured()));
        done = match.capturedEnd();
    }
    text += plain.mid(done);
}

}  // namespace Trovenna
