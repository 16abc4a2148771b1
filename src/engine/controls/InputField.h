#pragma once

#include "engine/controls/Selectable.h"

namespace engine {

/// A text that the player types.
class InputField : public Selectable {
    Q_OBJECT
    Q_PROPERTY(QString text READ GetText NOTIFY textChanged)
    Q_PROPERTY(QString placeholder READ Placeholder NOTIFY looksChanged)
    Q_PROPERTY(bool masked READ IsMasked NOTIFY looksChanged)
    Q_PROPERTY(bool readOnly READ IsReadOnly NOTIFY looksChanged)
    Q_PROPERTY(int content READ GetContent NOTIFY looksChanged)

public:
    /// Decides which keyboard comes up. An address is that of a mailbox or a wallet, and only `Lines` may
    /// have several lines.
    enum Content { Any, WholeNumber, DecimalNumber, Address, Password, Lines };

    using Selectable::Selectable;

    const QString& GetText() const { return m_text; }
    void SetText(const QString& text);          ///< tells when the text differs
    void SetTextSilently(const QString& text);  ///< also from inside a listener: the caret stays where it is

    const QString& Placeholder() const { return m_placeholder; }
    void SetPlaceholder(const QString& placeholder);
    bool IsMasked() const { return m_masked; }  ///< shows dots, as for passwords
    void SetMasked(bool masked);
    bool IsReadOnly() const { return m_readOnly; }
    void SetReadOnly(bool readOnly);
    void SetLimit(int characters) { m_limit = characters; }  ///< 0 for no limit
    Content GetContent() const { return m_content; }
    void SetContent(Content content);
    bool IsFocused() const { return m_focused; }
    Q_INVOKABLE bool Searches() const { return submitted.HasListeners(); }  ///< Return does something here

    // What the player does.
    /// The whole text as it now reads, with the word that the keyboard still composes, if any.
    Q_INVOKABLE void Type(const QString& text, bool isComposing = false);
    Q_INVOKABLE void Focus();
    Q_INVOKABLE void Leave();
    Q_INVOKABLE void Submit();

    /// What is typed next isn't meant for this field.
    void GiveUpKeys();
    /// What is typed next is meant for it.
    void AskForKeys() { Q_EMIT keysWanted(); }

    Signal<QString> changed;
    Signal<> focused;
    Signal<QString> ended;  ///< the player left the field or pressed Return, after which they may type on
    Signal<QString> submitted;

Q_SIGNALS:
    void keysGivenUp();
    void keysWanted();
    void textChanged();
    void looksChanged();

protected:
    /// What the field reads after the player has made `typed` of its text.
    virtual QString Allowed(const QString& typed) const;
    bool IsComposing() const { return m_isComposing; }

private:
    bool Take(const QString& text);

    QString m_text;
    QString m_placeholder;
    bool m_masked = false;
    bool m_readOnly = false;
    bool m_focused = false;
    bool m_isComposing = false;
    int m_limit = 0;
    Content m_content = Any;
};

}  // namespace engine
