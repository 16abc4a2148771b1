#include "messaging/mail/LinkedText.h"

#include <QRegularExpression>

#include "engine/controls/RichText.h"

namespace Trovenna {

LinkedText::LinkedText(QString plain) {
    static const QRegularExpression ownTag("</?link[^>]*>");
    static const QRegularExpression address(R"(https://[\w+?.]+[a-z0-9~!@#$%^&*()_\-=+\\/?.:;',]*)",
                                            QRegularExpression::CaseInsensitiveOption);
    // A link of the mail's own could put one of its addresses behind any words.
    while (plain.contains(ownTag)) plain.remove(ownTag);

    qsizetype done = 0;
    for (const QRegularExpressionMatch& match : address.globalMatch(plain)) {
        const QString id = addresses.key(match.captured(), QString::number(addresses.size()));
        addresses.insert(id, match.captured());
        text += plain.mid(done, match.capturedStart() - done);
        text += QString("<link=\"%1\"><u>%2</u></link>").arg(id, engine::RichText::Escape(match.captured()));
        done = match.capturedEnd();
    }
    text += plain.mid(done);
}

}  // namespace Trovenna
