/*
 * Holds the wording and colours that the guild farm's windows share, as free functions without
 * state.
 */
#include "guild/farm/GuildFarmTexts.h"

#include "base/StringUtils.h"
#include "content/GameDataConfig.h"
#include "engine/controls/Text.h"
#include "farm/lending/LendingTerms.h"
#include "kit/Texts.h"

namespace Trovenna {

QString GuildFarmTexts::Name(const QString& name) {
    // A name of nothing but spaces counts as none.
    return name.trimmed().isEmpty() ? Texts::None : Texts::Name(StringUtils::GetStringName(name));
}

QString GuildFarmTexts::Share(double percent) {
    // The default number format drops trailing zeros, so 25.0 gives "25%" and 12.5 gives "12.5%".
    return QString::number(percent) + '%';
}

void GuildFarmTexts::ShowStatus(engine::Text& label, const QString& lendingStatus) {
    // The colours that the same places have on the lending market.
    static const QHash<QString, QString> alike{
        {"GUILD_FARM", "AVAILABLE"}, {"ON_MARKET", "LENDING"}, {"RENTING", "BORROWED"}};
    label.SetText(Texts::Name(LendingTerms::Words(lendingStatus)));
    // A status outside the table gets the "IN_FARM" colour. "RENTING", for example, is looked up
    // as "BORROWED".
    label.SetColour(
        GameDataConfig::Instance().GetLendingStatusColor(alike.value(lendingStatus, "IN_FARM")).first);
}

}  // namespace Trovenna
