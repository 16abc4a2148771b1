#pragma once

#include <QRandomGenerator>
#include <QString>
#include <stdexcept>

/// The random parts of a session's address.
namespace Trovenna::Random {

/// Not to be guessed.
inline QString GetString(int length) {
    if (length < 1) throw std::out_of_range("Length must be at least 1");
    const QLatin1String letters("abcdefghijklmnopqrstuvwxyz012345");
    QString text;
    while (text.size() < length) text += letters[QRandomGenerator::system()->bounded(letters.size())];
    return text;
}

/// Below `max`.
inline int GetNumber(int max) {
    return QRandomGenerator::global()->bounded(max);
}

/// The same with as many digits as the largest has: "007".
inline QString GetNumberString(int max) {
    return QString::number(GetNumber(max)).rightJustified(QString::number(max - 1).size(), '0');
}

}  // namespace Trovenna::Random
