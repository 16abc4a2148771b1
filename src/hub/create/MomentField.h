#pragma once

#include <QDateTime>

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"

namespace Trovenna {
using namespace engine;

/// A date and time of day that the player picks in a popup, or none. What it shows is what it holds: a minute
/// in the player's own time.
class MomentField : public Button {
public:
    template <class Parent>
    MomentField(Parent* parent, const QString& name) : Button(parent, name) {
        clicked.AddListener(this, [this] { Pick(); });
    }

    Text label{this, "label"};

    const QDateTime& Moment() const { return m_moment; }  ///< invalid for none
    void SetMoment(const QDateTime& moment);
    QString UtcText() const;  ///< as the server reads it; empty for none

private:
    void Pick();

    QDateTime m_moment;
};

}  // namespace Trovenna
