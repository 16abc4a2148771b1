/*
 * Writes race times, dropping fractions of a millisecond; the short form is the long one up to its
 * point.
 */
#include "base/UIExtension.h"

#include "engine/data/NumberText.h"

namespace Trovenna::UIExtension {

QString MilisecondToTimeText(double milliseconds) {
    const auto whole = static_cast<qint64>(milliseconds);
    // 83456 gives 1 minute, 23 seconds and 456.
    return QStringLiteral("%1:%2.%3")
        .arg(engine::TwoDigits(whole / 60000), engine::TwoDigits(whole / 1000 % 60))
        .arg(whole % 1000, 3, 10, QLatin1Char('0'));
}

QString MilisecondToTimeTextMMSS(double milliseconds) {
    return MilisecondToTimeText(milliseconds).section('.', 0, 0);
}

}  // namespace Trovenna::UIExtension
