/*
 * Fills one row of the owner's profit list from a ProfitRecord. Init writes what both kinds of
 * lending have in common, then ShowRent or ShowPrizes completes the profit columns. Init sets each
 * optional control to shown or hidden, so a row that is filled again keeps nothing of the earlier
 * kind.
 */
#include "farm/lending/LendingProfitSharingElement.h"

#include "api/DownloadSpriteManager.h"
#include "base/StringUtils.h"
#include "content/GameDataConfig.h"
#include "core/GameServerTime.h"
#include "engine/data/NumberText.h"
#include "kit/GameConstant.h"
#include "kit/Navigation.h"
#include "kit/Texts.h"

namespace Trovenna {

void LendingProfitSharingElement::OnCreated() {
    // Read at the click, since Init changes the id with each record.
    m_btnShowBorrowerInfo.clicked.AddListener(this, [this] { ShowUserInfo(mBrrowerId); });
}

void LendingProfitSharingElement::Init(int index, const ProfitRecord& record) {
    constexpr int LongestName = 30;
    const QString& name = record.renter_name;
    const QString shortName = name.startsWith("0x") ? StringUtils::GetStringName(name)
                                                    : StringUtils::GetStringName(name, LongestName);
    mBrrowerId = record.renter_id;
    txtPosition.SetText(QString::number(index));
    DownloadSpriteManager::Instance()->GetHorseAvatar(record.avatar, imgHorse.Later());
    txtHorseName.SetText(Texts::Name(StringUtils::GetStringName(record.horse_name, 21)));
    objIconVipPass.SetShown(record.vip_pass);
    // A name of up to 30 characters is shown whole; a longer one is shortened, with a name
    // starting in "0x" taking the default form of GetStringName.
    txtBorrower.SetText(Texts::Name(name.size() > LongestName ? shortName : name, record.renter_guild_tag));

    const bool isShared = record.lending_type == GameConstant::SHARE_REVENUE;
    txtFee.SetText(QString::number(record.rent_fee));
    imgFeeIconORVA.SetShown(!isShared);
    objPercent.SetShown(isShared);
    txtTotalZOMI.SetShown(isShared);
    imgProfit2.SetShown(isShared);
    if (isShared)
        ShowPrizes(record);
    else
        ShowRent(record);
}

void LendingProfitSharingElement::ShowRent(const ProfitRecord& record) {
    // A record without a currency counts as ORVA_NEW.
    const QString currency =
        record.rent_fee_currency.isEmpty() ? GameConstant::ORVA_NEW : record.rent_fee_currency;
    const Sprite coin = GameDataConfig::Instance().GetIconCurrency(currency);
    imgFeeIconORVA.SetSprite(coin);
    imgProfit1.SetSprite(coin);
    // For a fixed rent the profit equals the fee; txtTotalTALIN holds it whatever the currency.
    txtTotalTALIN.SetText(QString::number(record.rent_fee));
}

/// Lendings that ended long ago were paid in the earlier currencies.
void LendingProfitSharingElement::ShowPrizes(const ProfitRecord& record) {
    using namespace GameConstant;
    const QList<ResourcesData>& prizes = record.prize_for_owner;
    const auto find = [&](const QString& currency) {
        return std::ranges::find(prizes, currency, &ResourcesData::item_type);
    };
    const auto show = [&](Text& total, Image& coin, const QString& currency) {
        const auto prize = find(currency);
        total.SetText(ShortNumberText(prize == prizes.end() ? 0 : prize->amount, MAX_DIGITS_DECIMAL_PART));
        coin.SetSprite(GameDataConfig::Instance().GetIconCurrency(currency));
    };
    // A record with only TALIN and an end date in the past uses the earlier pair. An empty prize
    // list, either new currency or an end date still to come selects the new pair, where a missing
    // prize reads 0.
    const bool isOfToday = prizes.isEmpty() || find(TALIN_NEW) != prizes.end() ||
                           find(ORVA_NEW) != prizes.end() ||
                           record.end_date.Milliseconds() > GameServerTime::Instance()->Milliseconds();
    show(txtTotalTALIN, imgProfit1, isOfToday ? TALIN_NEW : TALIN);
    show(txtTotalZOMI, imgProfit2, isOfToday ? ORVA_NEW : ZOMI);
}

}  // namespace Trovenna
