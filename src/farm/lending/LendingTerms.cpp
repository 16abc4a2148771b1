#include "farm/lending/LendingTerms.h"

#include "content/GameDataConfig.h"
#include "kit/GameConstant.h"

namespace Trovenna {

bool LendingTerms::IsPricing(const QString& lendingType) {
    return lendingType == GameConstant::AVAILABLE_PRICING;
}

QString LendingTerms::Words(const QString& code) {
    return QString(code).replace(u'_', u' ');
}

QString LendingTerms::DayUnit(int days) {
    return days > 1 ? "days" : "day";
}

void LendingTerms::ShowStatus(Text& label, const QString& status) {
    label.SetText(status == GameConstant::STATUS_LENDING ? "ON MARKET" : Words(status));
    label.SetColour(GameDataConfig::Instance().GetLendingStatusColor(status).first);
}

}  // namespace Trovenna
