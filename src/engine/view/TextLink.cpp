#include "engine/view/TextLink.h"

#include <QFont>
#include <QRegularExpression>

#include "engine/controls/Text.h"
#include "engine/view/LinkArea.h"

namespace engine {

namespace {

// Values of the Text element's enumerations, which Qt keeps to itself.
enum { PlainText = 0, RichTextFormat = 1, StyledText = 4 };
constexpr int NoWrap = 0;

/// The members of a label. Looking them up by name costs more than using them, and all labels have the same.
struct Label {
    explicit Label(const QMetaObject& type) : type(type) {}

    QMetaProperty Find(const char* name) const { return type.property(type.indexOfProperty(name)); }

    const QMetaObject& type;
    QMetaProperty text = Find("text"), format = Find("textFormat"), colour = Find("color"),
                  font = Find("font"), alignment = Find("horizontalAlignment"), elide = Find("elide"),
                  wrapMode = Find("wrapMode"), linkColour = Find("linkColor"),
                  mostLines = Find("maximumLineCount");
};

const Label& LabelOf(const QQuickItem& item) {
    static const Label label(
        *item.metaObject()->property(item.metaObject()->indexOfProperty("text")).enclosingMetaObject());
    return label;
}

/// Inter draws an x between digits as a times sign, which would falsify a wallet address. What joins words
/// without a trace keeps it from that.
void KeepLetterX(QString& text) {
    static const QRegularExpression x("<[^<>]*>(*SKIP)(*FAIL)|(?<=\\d)x(?=\\d)");  // not inside a tag
    if (text.contains(u'x')) text.replace(x, QStringLiteral(u"\u2060x"));
}

/// Qt drops the blanks with which a line of markup begins.
void KeepIndents(QString& html) {
    const QString lineBreak = "<br>", blank = "&nbsp;";
    for (qsizetype at = html.indexOf(lineBreak); at >= 0; at = html.indexOf(lineBreak, at))
        for (at += lineBreak.size(); at < html.size() && html[at] == u' '; at += blank.size())
            html.replace(at, 1, blank);
}

}  // namespace

void TextLink::componentComplete() {
    auto* const item = static_cast<QQuickItem*>(parent());
    SetItem(item);
    appendToItem(item);
    TakeControl();
    connect(item, SIGNAL(controlChanged()), SLOT(TakeControl()));
    connect(item, SIGNAL(baseColourChanged()), SLOT(Show()));
    connect(item, SIGNAL(baseAlignmentChanged()), SLOT(Show()));
    connect(item, SIGNAL(wrapModeChanged()), SLOT(Show()));
    connect(item, SIGNAL(maximumLineCountChanged()), SLOT(Show()));
    connect(item, SIGNAL(fontChanged(QFont)), SLOT(Show()));
}

void TextLink::TakeControl() {
    SetControl(Item()->property("control").value<QObject*>());
    if (auto* text = qobject_cast<Text*>(GetControl())) connect(text, &Text::changed, this, &TextLink::Show);
    Show();
}

void TextLink::Show() {
    const auto* control = qobject_cast<Text*>(GetControl());
    QQuickItem* const item = Item();
    if (!control || !item) return;
    const Label& label = LabelOf(*item);
    const bool isRich = control->IsRich();
    const bool hasSizes = isRich && control->HasSizes();

    QString text =
        isRich ? control->Html(label.font.read(item).value<QFont>().pixelSize()) : control->GetText();
    if (hasSizes) text.prepend("<style>a { color: " + label.linkColour.read(item).toString() + " }</style>");
    // Qt gives markup no ellipsis where it leaves out whole lines.
    if (label.mostLines.read(item).toInt() == 1) text.replace(isRich ? "<br>" : "\n", " ");
    if (isRich) KeepIndents(text);
    KeepLetterX(text);
    const int alignment = control->GetAlignment();
    const bool elides = !hasSizes && label.wrapMode.read(item).toInt() == NoWrap;

    label.colour.write(item, control->Colour().isValid() ? control->Colour() : item->property("baseColour"));
    label.alignment.write(item,
                          alignment != Text::FromLooks ? alignment : item->property("baseAlignment").toInt());
    label.elide.write(item, int(elides ? Qt::ElideRight : Qt::ElideNone));
    label.format.write(item, int(!isRich ? PlainText : hasSizes ? RichTextFormat : StyledText));
    label.text.write(item, text);
    if (!m_links && text.contains(u"<a ")) TakeTaps(*item);
}

void TextLink::TakeTaps(QQuickItem& item) {
    m_links = new LinkArea(item);
    connect(m_links, &TapArea::clicked, this, [this](QPointF place) {
        if (auto* control = qobject_cast<Text*>(GetControl()))
            Q_EMIT control->linkPressed(m_links->LinkNear(place));
    });
}

}  // namespace engine
