#include "engine/controls/RichText.h"

#include "Fuzz.h"

/// A text that was escaped shows as it is, whatever somebody has written into it.
void Feed(const QByteArray& text) {
    const QString markup = QString::fromUtf8(text);
    const engine::SpriteSet sprites{"qrc:/a.png", "qrc:/b.png"};
    engine::RichText::ToHtml(markup, sprites);

    QString plain = markup;
    plain.remove(QChar(0x2060));  // the mark of an escaped letter; it has no width
    const QString html = engine::RichText::ToHtml(engine::RichText::Escape(markup), sprites);
    REQUIRE(html == plain.toHtmlEscaped().replace('\n', "<br>"));
}
