#pragma once

#include <QString>

namespace server {

/// Whether a text holds what somebody looks for, in capitals or not and with or without accents: "istanbul"
/// is in "İstanbul". Blanks around it don't count: keyboards leave one behind a word.
bool Holds(const QString& text, const QString& wanted);

}  // namespace server
