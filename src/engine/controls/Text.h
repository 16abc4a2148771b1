#pragma once

#include <QColor>

#include "engine/controls/Control.h"
#include "engine/controls/RichText.h"

namespace engine {

/// A label. Its text may hold the game's markup (see RichText); what players wrote must be escaped first.
class Text : public Control {
    Q_OBJECT
    Q_PROPERTY(QString text READ GetText NOTIFY changed)
    Q_PROPERTY(bool rich READ IsRich NOTIFY changed)
    Q_PROPERTY(QColor colour READ Colour NOTIFY changed)

public:
    enum Alignment { FromLooks = 0, Left = Qt::AlignLeft, Centre = Qt::AlignHCenter, Right = Qt::AlignRight };

    using Control::Control;

    const QString& GetText() const { return m_text; }
    void SetText(const QString& text);

    QColor Colour() const { return m_colour; }  ///< invalid: as the looks say
    void SetColour(const QColor& colour);
    Alignment GetAlignment() const { return m_alignment; }
    void SetAlignment(Alignment alignment);

    /// Which pictures `<sprite=n>` shows; the common ones unless set.
    void SetSprites(const SpriteSet& sprites);

    bool IsRich() const { return RichText::HasMarkup(m_text); }
    bool HasSizes() const { return RichText::HasSizes(m_text); }
    Q_INVOKABLE QString Html(double fontSize) const { return RichText::ToHtml(m_text, m_sprites, fontSize); }

Q_SIGNALS:
    void changed();
    void linkPressed(const QString& id);

private:
    QString m_text;
    QColor m_colour;
    Alignment m_alignment = FromLooks;
    SpriteSet m_sprites;
};

}  // namespace engine
