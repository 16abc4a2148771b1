#pragma once

#include <QQuickWindow>

namespace engine {

/// Ends typing when the player taps elsewhere: what is tapped meets the finished text, and the keyboard
/// closes.
///
/// A field is an item with the property `takesText` and the function `stopTyping`.
class FieldRelease {
public:
    /// Before the window handles the event.
    void Read(const QEvent& event, const QQuickWindow& window);

private:
    bool m_isElsewhere = false;  ///< the press that is under way began outside of all fields
};

}  // namespace engine
