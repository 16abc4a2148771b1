#pragma once

#include <QUrl>

#include "engine/controls/Control.h"

namespace engine {

/// A page of HTML inside a screen, whose script runs also while the control is hidden. Its one way into the
/// game is the script function `postToGame(text)`.
///
/// The program says which browser shows pages. Where it names none, as in tests, nothing loads, and the test
/// speaks for the page.
class WebPage : public Control {
    Q_OBJECT
    Q_PROPERTY(int turn READ Turn NOTIFY turnChanged)
    Q_PROPERTY(QString html READ Html NOTIFY turnChanged)
    Q_PROPERTY(QUrl baseAddress READ BaseAddress NOTIFY turnChanged)

public:
    static constexpr int LongestText = 16 << 10;  ///< characters; a longer one is dropped

    /// Gives the address of the looks of one page, or nothing where no browser can run.
    static inline QString (*findBrowser)() = nullptr;

    using Control::Control;

    /// A new page in place of the last one. A base address that isn't http or https is a failure.
    void Load(const QString& html, const QUrl& baseAddress);
    void Close();  ///< what the page still says is dropped
    void RunScript(const QString& script);

    bool IsOpen() const { return m_turn != 0; }
    int Turn() const { return m_turn; }  ///< tells a page from the one before it; 0 while there is none
    const QString& Html() const { return m_html; }
    const QUrl& BaseAddress() const { return m_baseAddress; }

    Signal<> loaded;
    Signal<> failed;  ///< also when it crashes later
    Signal<const QString&> posted;

    // What the browser tells of the page of that turn; of the present one where none is named.
    Q_INVOKABLE void TellLoaded(int turn = 0);
    Q_INVOKABLE void TellFailed(int turn = 0);
    Q_INVOKABLE void Post(const QString& text, int turn = 0);

    Q_INVOKABLE QString StartBrowser();  ///< for the looks; empty when there is nothing to show

Q_SIGNALS:
    void turnChanged();
    void scriptRequested(const QString& script);

private:
    bool IsPresent(int turn) const { return IsOpen() && (turn == 0 || turn == m_turn); }
    void SetTurn(int turn);

    QString m_html;
    QUrl m_baseAddress;
    int m_turn = 0;
    int m_pages = 0;
};

}  // namespace engine
