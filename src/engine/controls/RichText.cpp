#include "engine/controls/RichText.h"

#include <QHash>
#include <QStack>

#include "engine/controls/Shades.h"

namespace engine::RichText {
namespace {

SpriteSet s_commonSprites;

/// Stands before a "<" that is text, put there by Escape. Nobody types it.
constexpr QChar Literal(0x2060);

/// The tags that have an end, and the element that each becomes.
const QHash<QString, QString> Elements{{"color", "font"}, {"size", "span"}, {"link", "a"},
                                       {"b", "b"},        {"i", "i"},       {"u", "u"}};

constexpr double SpriteToFont = 1.18;  // as high as the line, or Qt moves the text down
constexpr double LargestFont = 400;

/// Turns one tag after another into HTML and remembers what has to be closed.
class Converter {
public:
    Converter(const QString& text, const SpriteSet& sprites, double fontSize)
        : m_text(text), m_sprites(sprites), m_sizes{fontSize} {}

    QString Run() {
        while (m_at < m_text.size()) Next();
        while (!m_open.isEmpty()) Close(QString(m_open.top()));
        return m_html;
    }

private:
    void Next() {
        const QChar c = m_text[m_at];
        if (c == Literal && m_at + 1 < m_text.size()) {
            AddText(QString(m_text[m_at + 1]));
            m_at += 2;
        } else if (c == u'<' && ReadTag()) {
            return;
        } else if (c == u'\\' && ReadEscape()) {
            return;
        } else {
            c == u'\n' ? BreakLine() : AddText(QString(c));
            ++m_at;
        }
    }

    void AddText(const QString& text) {
        m_html += text.toHtmlEscaped();
        m_isFreshLine = false;
    }

    void BreakLine() {
        m_html += "<br>";
        m_isFreshLine = true;
    }

    bool ReadTag() {
        constexpr qsizetype LongestTag = 200;
        const QStringView rest = QStringView(m_text).mid(m_at + 1, LongestTag);
        const qsizetype end = rest.indexOf(u'>');
        if (end < 0) return false;
        const QStringView tag = rest.first(end);
        if (!(tag.startsWith(u'/') ? Close(tag.mid(1).toString()) : Open(tag))) return false;
        m_at += end + 2;
        return true;
    }

    bool Open(QStringView tag) {
        const qsizetype equals = tag.indexOf(u'=');
        const QString name = tag.left(equals < 0 ? tag.size() : equals).toString();
        QString value = equals < 0 ? QString() : tag.mid(equals + 1).toString();
        value.remove(u'"');

        if (name == u"sprite") return AddSprite(value);
        if (name == u"color") return Begin(name, QStringLiteral("<font color=\"%1\">").arg(Colour(value)));
        if (name == u"size") return BeginSize(value);
        if (name == u"link") return Begin(name, QStringLiteral("<a href=\"%1\">").arg(value.toHtmlEscaped()));
        if (name == u"b" || name == u"i" || name == u"u") return Begin(name, u'<' + name + u'>');
        return false;
    }

    bool Begin(const QString& name, const QString& html) {
        m_open.push(name);
        m_html += html;
        return true;
    }

    bool Close(const QString& name) {
        if (!Elements.contains(name)) return false;
        if (!m_open.contains(name)) return true;  // a stray end tag shows nothing
        while (true) {
            const QString open = m_open.pop();
            if (open == u"size") m_sizes.removeLast();
            m_html += "</" + Elements.value(open) + '>';
            if (open == name) return true;
        }
    }

    bool AddSprite(const QString& number) {
        const SpriteSet& sprites = m_sprites.isEmpty() ? s_commonSprites : m_sprites;
        const int index = number.toInt();
        // Qt would move a plain space behind the picture, and an amount stays on one line with its coin.
        if (m_html.endsWith(u' ')) m_html.replace(m_html.size() - 1, 1, "&nbsp;");
        // It would also leave a picture that begins a centred line at the left edge.
        if (m_isFreshLine) m_html += "&nbsp;";
        m_isFreshLine = false;
        if (index >= 0 && index < sprites.size())
            m_html += QStringLiteral("<img src=\"%1\" height=\"%2\" width=\"%2\" align=\"middle\">")
                          .arg(sprites[index], QString::number(qRound(m_sizes.last() * SpriteToFont)));
        return true;
    }

    /// Qt wants the alpha first.
    static QString Colour(const QString& value) {
        if (value == u"green") return Shades::Green().name();
        if (value == u"yellow") return Shades::Yellow().name();
        if (value == u"red") return Shades::Red().name();
        const bool hasAlpha = value.size() == 9 && value.startsWith(u'#');
        return (hasAlpha ? u'#' + value.right(2) + value.mid(1, 6) : value).toHtmlEscaped();
    }

    /// A percentage is one of the label's own size.
    bool BeginSize(const QString& value) {
        const double size =
            value.endsWith(u'%') ? m_sizes.first() * value.chopped(1).toDouble() / 100 : value.toDouble();
        m_sizes << (size >= 1 ? qMin(size, LargestFont) : m_sizes.last());
        return Begin("size", QStringLiteral("<span style=\"font-size:%1px\">").arg(qRound(m_sizes.last())));
    }

    bool ReadEscape() {
        const QStringView rest = QStringView(m_text).mid(m_at + 1);
        if (rest.startsWith(u'n')) {
            BreakLine();
            m_at += 2;
            return true;
        }
        if (!rest.startsWith(u'U') || rest.size() < 9) return false;
        bool ok = false;
        const char32_t character = rest.mid(1, 8).toUInt(&ok, 16);
        if (!ok || character == 0 || character > 0x10FFFF) return false;
        AddText(QString::fromUcs4(&character, 1));
        m_at += 10;
        return true;
    }

    const QString& m_text;
    const SpriteSet& m_sprites;
    QList<double> m_sizes;  ///< the label's, then those of the open size tags
    QString m_html;
    QStack<QString> m_open;
    qsizetype m_at = 0;
    bool m_isFreshLine = false;  ///< nothing stands in it yet, and it isn't the first
};

}  // namespace

bool HasMarkup(const QString& text) {
    return text.contains(u'<') || text.contains(u'\\') || text.contains(Literal);
}

bool HasSizes(const QString& text) {
    for (qsizetype at = text.indexOf(u"<size"); at >= 0; at = text.indexOf(u"<size", at + 1))
        if (at == 0 || text[at - 1] != Literal) return true;
    return false;
}

QString ToHtml(const QString& text, const SpriteSet& sprites, double fontSize) {
    return Converter(text, sprites, fontSize).Run();
}

QString Escape(const QString& foreignText) {
    QString escaped;
    escaped.reserve(foreignText.size() + 8);
    for (const QChar c : foreignText) {
        if (c == Literal) continue;
        if (c == u'<' || c == u'\\') escaped += Literal;
        escaped += c;
    }
    return escaped;
}

void SetCommonSprites(const SpriteSet& sprites) {
    s_commonSprites = sprites;
}

}  // namespace engine::RichText
