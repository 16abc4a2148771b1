#pragma once

#include <QStringList>
#include <source_location>

namespace engine {
class Control;
class DropDown;
class Object;
}  // namespace engine

/// Amounts as players type them, look-ups by the server's codes, and small helps for screens.
namespace Trovenna::FunctionUtils {

/// Reads an amount with "." or "," as its decimal point; `value` is 0 when the text is none.
bool TryParseInputToDouble(const QString& input, double& value);
/// Whether an amount is greater by at least what five decimals show.
bool IsGreaterThan(double amount, double compareAmount);
/// At most two decimals: "33.33".
QString FormatNumberTo2Decimal(double value);

/// Line breaks as the two characters "\n", as the server keeps them.
QString FormatNewLineCharacter(const QString& text);
/// The text cut to so many characters, with the suffix behind what was cut.
QString ConvertLongString(const QString& text, int limit, const QString& suffix);
/// The name of an item set as it stands in the names of its files.
QString ConvertCorrectItemSetName(const QString& name);

/// The icon of a currency such as ORVA_NEW inside a label's text.
QString GetIconCurrency(const QString& currency);
/// The currency behind an icon, by its old code.
QString GetStringCoin(const QString& icon);

/// How far a race has come: "OPEN" is 1, "CANCEL" is 7, unknown texts are 0.
int GetStatusStep(const QString& status);
/// The colour that stands for a short, a middle or a long race.
QString GetColorBasedOnRaceDistance(int distance);

/// Opens a web page, a store page or a wallet link outside the game; an empty address is none.
void OpenURL(const QString& url);

// Each of these leaves alone what is missing.
void SetActive(engine::Control* element, bool on);
void SetDropdownOptions(engine::DropDown* dropdown, const QStringList& names);
void DestroyAllChilds(engine::Object* container);
/// Holds `layoutElement` at `maxWidth` while the text is laid out wider, and otherwise leaves it to its
/// looks.
void ActiveLayoutElementIfRectTranformSizeIsMax(const engine::Control* text, engine::Control* layoutElement,
                                                double maxWidth);

/// The function that asks, for a diagnostic line.
QString CurrentMethod(const std::source_location& caller = std::source_location::current());

}  // namespace Trovenna::FunctionUtils
