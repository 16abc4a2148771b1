/*
 * Fills the two reward slots of a mail. Two rewards use both slots; any other number shows just
 * the first known code by a fixed order and hides the other slot.
 */
#include "messaging/mail/RewardEmailElement.h"

#include "base/Currency.h"
#include "content/GameDataConfig.h"
#include "kit/GameConstant.h"

namespace Trovenna {

namespace {

// The pointer leads into the caller's list, so it is good only while that list lives unchanged; it
// is null when the code is absent.
const Reward* Find(const QList<Reward>& rewards, const QString& code) {
    const auto found = std::ranges::find(rewards, code, &Reward::item_type);
    return found != rewards.end() ? &*found : nullptr;
}

}  // namespace

void RewardEmailElement::InitData(const QList<Reward>& rewards, bool isClaimed) {
    using namespace GameConstant;
    if (rewards.size() == 2) {
        // One new code is enough to make both slots look for new codes.
        const bool isNew = Find(rewards, ORVA_NEW) || Find(rewards, TALIN_NEW);
        _objItemORVA.Fill(rewards, isNew ? ORVA_NEW : ORVA, isClaimed);
        _objItemTALIN.Fill(rewards, isNew ? TALIN_NEW : TALIN, isClaimed);
        return;
    }
    // If none of the four is there, the loop ends without touching either slot.
    for (const QString code : {TALIN_NEW, ORVA_NEW, TALIN, ORVA}) {  // only the first that is there
        if (!Find(rewards, code)) continue;
        const bool isTalin = code.startsWith(TALIN);
        (isTalin ? _objItemORVA : _objItemTALIN).SetShown(false);
        return (isTalin ? _objItemTALIN : _objItemORVA).Fill(rewards, code, isClaimed);
    }
}

void RewardEmailElement::Slot::Fill(const QList<Reward>& rewards, const QString& code, bool isClaimed) {
    // May be null when both slots are filled; the slot then shows 0 instead of disappearing.
    const Reward* reward = Find(rewards, code);
    // The icon depends on the claim: a claimed reward uses its own code, an unclaimed one the code
    // that Currency gives for it.
    const QString paidIn = isClaimed ? code : Currency::Code(code);
    SetShown(true);
    amount.SetText(QString::number(reward ? reward->amount : 0));
    icon.SetSprite(GameDataConfig::Instance().GetIconCurrency(paidIn));
}

}  // namespace Trovenna
