/*
 * A set of independent helpers without shared changing state: they read and shorten texts, map
 * server codes to icons, steps and colours, and act on screen elements. The look-ups fall back to
 * a default for unknown input instead of failing, and the element helpers do nothing when handed a
 * null pointer.
 */
#include "base/FunctionUtils.h"

#include <cmath>

#include "base/Currency.h"
#include "base/RaceStatus.h"
#include "base/TypedNumber.h"
#include "engine/World.h"
#include "engine/controls/DropDown.h"
#include "engine/data/NumberText.h"

namespace Trovenna::FunctionUtils {

bool TryParseInputToDouble(const QString& input, double& value) {
    bool isNumber = false;
    value = TypedNumber::Amount(input).toDouble(&isNumber);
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
    // The pair "\r\n" is replaced first, so that a Windows line break leaves one escaped break and
    // no stray "\r" in front of it.
    return line.replace(QLatin1String("\r\n"), QLatin1String("\n")).replace(u'\n', QLatin1String("\\n"));
}

// The limit counts UTF-16 units of the kept part, without the suffix: a limit of 7 with "..." can
// give 10 units.
QString ConvertLongString(const QString& text, int limit, const QString& suffix) {
    if (text.size() <= limit) return text;
    QString start = text.left(limit);
    // A cut between the halves of a surrogate pair would leave a broken character, so the first
    // half goes too. The test of the limit keeps back() from being called on an empty text.
    if (limit > 0 && start.back().isHighSurrogate()) start.chop(1);
    return start + suffix;
}

QString ConvertCorrectItemSetName(const QString& name) {
    return QString(name).remove(u' ').toLower();
}

QString GetIconCurrency(const QString& currency) {
    // An unknown currency has index -1, which is raised to 0 and so shows the first icon, that of
    // ORVA_NEW.
    return QStringLiteral("<sprite=%1>").arg(std::max<qsizetype>(Currency::Codes().indexOf(currency), 0));
}

QString GetStringCoin(const QString& icon) {
    static const QStringList icons{"<sprite=0>", "<sprite=1>", "<sprite=2>", "<sprite=3>"};
    static const QStringList coins{"ORVA", "TALIN", "ZOMI", "SEKO"};
    // A text that is not among the four icons has index -1, for which value() returns the
    // fallback.
    return coins.value(icons.indexOf(icon), QStringLiteral("PIRA"));
}

// The step is the position in RaceStatus::All plus one, so "LIVE" at index 3 gives 4. Reordering
// that array changes the steps.
int GetStatusStep(const QString& status) {
    const auto found = std::ranges::find(RaceStatus::All, status);
    return found == std::end(RaceStatus::All) ? 0 : int(found - RaceStatus::All) + 1;
}

// Both limits belong to the middle colour: 1799 is short, 1800 and 2400 are middle, and 2401 is
// long.
QString GetColorBasedOnRaceDistance(int distance) {
    if (distance < 1800) return QStringLiteral("#05C006");
    return distance <= 2400 ? QStringLiteral("#2F96CA") : QStringLiteral("#B48817");
}

void OpenURL(const QString& url) {
    if (!url.isEmpty()) engine::Device().phone->OpenAddress(url);
}

void SetActive(engine::Control* element, bool on) {
    if (element) element->SetShown(on);
}

void SetDropdownOptions(engine::DropDown* dropdown, const QStringList& names) {
    if (dropdown) dropdown->SetOptions(names);
}

void DestroyAllChilds(engine::Object* container) {
    if (container) container->DestroyChildren();
}

void ActiveLayoutElementIfRectTranformSizeIsMax(const engine::Control* text, engine::Control* layoutElement,
                                                double maxWidth) {
    if (!text || !layoutElement) return;
    layoutElement->SetSize(
        {-1, layoutElement->Height()});  // or a text that is held already would seem to fit
    // The layout has to run between releasing the width and measuring, or the rectangle would
    // still show the old width. With a maximum of 200, a text 300 wide is held at 200, while one
    // of exactly 200 stays free.
    text->LayOutNow();
    if (text->ScreenRect().width() > maxWidth) layoutElement->SetSize({maxWidth, layoutElement->Height()});
}

// The default argument is evaluated where the call stands, so the name is that of the calling
// function; its exact spelling depends on the compiler.
QString CurrentMethod(const std::source_location& caller) {
    return QString::fromUtf8(caller.function_name());
}

}  // namespace Trovenna::FunctionUtils
