#include "base/FunctionUtils.h"

#include <QStringList>
#include <cmath>

#include "engine/data/NumberText.h"

namespace Trovenna::FunctionUtils {

bool TryParseInputToDouble(const QString& input, double& value) {
    QString text = input.trimmed();
    if (text.contains(u',') && text.contains(u'.')) {
        text.remove(u',');
    } else if (text.contains(u',')) {
        text.replace(u',', u'.');
    } else if (text.count(u'.') > 1) {
        const qsizetype point = text.lastIndexOf(u'.');
        text = text.left(point).remove(u'.') + text.mid(point);
    }
    bool isNumber = false;
    value = text.toDouble(&isNumber);
    if (!std::isfinite(value)) isNumber = false;
    if (!isNumber) value = 0;
    return isNumber;
}

bool IsGreaterThan(double amount, double compareAmount) {
    constexpr double precision = 100000;
    return engine::Decimal::FromDouble(amount * precision) >
           engine::Decimal::FromDouble(compareAmount * precision);
}

QString FormatNumberTo2Decimal(double value) {
    return engine::ShortNumberText(value, 2);
}

QString FormatNewLineCharacter(const QString& text) {
    QString line = text;
    return line.replace(QLatin1String("\r\n"), QLatin1String("\n")).replace(u'\n', QLatin1String("\\n"));
}

QString ConvertLongString(const QString& text, int limit, const QString& suffix) {
    if (text.size() <= limit) return text;
    QString start = text.left(limit);
    if (limit > 0 && start.back().isHighSurrogate()) start.chop(1);
    return start + suffix;
}

QString ConvertCorrectItemSetName(const QString& name) {
    return QString(name).remove(u' ').toLower();
}

QString GetIconCurrency(const QString& currency) {
    static const QStringList currencies{"ORVA_NEW", "TALIN_NEW", "ZOMI", "SEKO", "ORVA", "TALIN"};
    return QStringLiteral("<sprite=%1>").arg(std::max<qsizetype>(currencies.indexOf(currency), 0));
}

QString GetStringCoin(const QString& icon) {
    static const QStringList icons{"<sprite=0>", "<sprite=1>", "<sprite=2>", "<sprite=3>"};
    static const QStringList coins{"ORVA", "TALIN", "ZOMI", "SEKO"};
    return coins.value(icons.indexOf(icon), QStringLiteral("PIRA"));
}

int GetStatusStep(const QString& status) {
    static const QStringList steps{"OPEN", "SCHEDULING", "WAITING", "LIVE", "RESULT", "CLOSED", "CANCEL"};
    return steps.indexOf(status) + 1;
}

QString GetColorBasedOnRaceDistance(int distance) {
    if (distance < 1800) return QStringLiteral("#05C006");
    return distance <= 2400 ? QStringLiteral("#2F96CA") : QStringLiteral("#B48817");
}

}  // namespace Trovenna::FunctionUtils
