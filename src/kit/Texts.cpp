/*
 * Builds the strings that show names, amounts and race results, many of them as rich text with
 * colour tags. Where there are no races to divide by, Percent counts as 0 and the paired rates
 * become None.
 */
#include "kit/Texts.h"

#include "base/FunctionUtils.h"
#include "base/StringUtils.h"
#include "engine/controls/RichText.h"

namespace Trovenna {

// Both parts are escaped before they are joined, so that characters in a name or tag aren't read
// as markup.
QString Texts::Name(const QString& name, const QString& guildTag) {
    const QString tag =
        guildTag.isEmpty() ? QString() : StringUtils::GetGuildTagFormat(engine::RichText::Escape(guildTag));
    return tag + engine::RichText::Escape(name);
}

// The text goes in unescaped so that it may hold markup; escape what players wrote beforehand.
QString Texts::Coloured(const QString& text, const QString& colour) {
    return "<color=" + colour + ">" + text + "</color>";
}

QString Texts::Coins(double amount, const QString& currency) {
    return StringUtils::GetNumberFormat(amount) + FunctionUtils::GetIconCurrency(currency);
}

// Only the last character is read, so "B3" gives 3, and a name that doesn't end in a digit gives
// 0.
int Texts::ClassNumber(const QString& className) {
    return className.right(1).toInt();
}

QString Texts::Career(const Trovenna::Career& career, const QString& racesColour) {
    return Coloured(QString::number(career.total_number_of_races), racesColour) +
           QString(" %1/%2/%3").arg(career.first_count).arg(career.second_count).arg(career.third_count);
}

QString Texts::BrightCareer(const Trovenna::Career& career) {
    return QString("<color=#3ac2c7>%1</color>  <color=#eedf36>%2</color><color=#24bd38>/%3/%4</color>")
        .arg(career.total_number_of_races)
        .arg(career.first_count)
        .arg(career.second_count)
        .arg(career.third_count);
}

QString Texts::Percent(int part, int whole) {
    // 100.0 keeps the division in floating point: 1 of 8 is 12.5, where integers would give 12.
    return FunctionUtils::FormatNumberTo2Decimal(whole > 0 ? 100.0 * part / whole : 0) + "%";
}

QString Texts::Rates(int first, int second, int whole) {
    return whole > 0 ? Percent(first, whole) + " - " + Percent(second, whole) : None;
}

QString Texts::BrightRates(int first, int second, int whole) {
    if (whole <= 0) return None;
    return Coloured(Percent(first, whole), "#feeb34") + " - " + Coloured(Percent(second, whole), "#23ba38");
}

QString Texts::WinRates(const Trovenna::Career& career) {
    // The second rate includes the wins. With 2, 3 and 5 podium places in 20 races, the rates are
    // 10 and 50 percent.
    return Rates(career.first_count, career.first_count + career.second_count + career.third_count,
                 career.total_number_of_races);
}

QString Texts::LastRaces(const QList<int>& positions) {
    static const QHash<int, QString> podium{{1, "#eadc35"}, {2, "#23bd37"}, {3, "#1fa13a"}};
    QStringList places;
    // Places beyond the third take the default colour.
    for (int place : positions) places << Coloured(QString::number(place), podium.value(place, "#3ac3c8"));
    return places.isEmpty() ? None : places.join(u'-');
}

}  // namespace Trovenna
