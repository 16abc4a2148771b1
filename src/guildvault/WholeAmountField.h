#pragma once

#include <functional>

#include "engine/controls/InputField.h"

namespace Trovenna {
using namespace engine;

/// A number of things as the player types it: whole, never negative, and no more than a cap.
class WholeAmountField : public InputField {
public:
    template <class Parent>
    WholeAmountField(Parent* parent, const QString& name, Need need = Required)
        : InputField(parent, name, need) {
        SetContent(WholeNumber);
        changed.AddListener(this, [this](const QString& text) {
            SetTextSilently(Corrected(text, cap ? cap() : INT_MAX));
            edited.Dispatch(Amount());
        });
    }

    std::function<int()> cap;  ///< asked at each edit; none for no cap
    Signal<int> edited;        ///< after each edit, with Amount()

    int Amount() const { return GetText().toInt(); }  ///< 0 where the text is no number

    /// The rule by itself, for a field that takes coins at other times.
    static QString Corrected(QString text, int most = INT_MAX) {
        if (text.startsWith(u'-')) return {};
        text.remove(u'.').remove(u',');
        bool isNumber = false;
        const qint64 amount = text.toLongLong(&isNumber);
        return isNumber ? QString::number(std::min<qint64>(amount, most)) : text;
    }
};

}  // namespace Trovenna
