/*
 * Shows one reward template as a row and lets the guild's leader edit or delete it. UpdateContent
 * stores the data in m_shown and fills the texts; the button handlers read m_shown when they are
 * clicked, so they act on the template shown at that moment.
 */
#include "guildvault/templates/GuildRewardSettingElement.h"

#include "api/GuildApiHelper.h"
#include "base/StringUtils.h"
#include "guildvault/vault/OwnGuild.h"
#include "kit/deeds/Truths.h"

namespace Trovenna {

void GuildRewardSettingElement::OnCreated() {
    _btnEdit.clicked.AddListener(this, [this] { m_shown->EditCallback(m_shown->RewardSettingsRecord.id); });
    _btnDelete.clicked.AddListener(this, &GuildRewardSettingElement::OnDelete);
}

void GuildRewardSettingElement::UpdateContent(const std::shared_ptr<GuildRewardSettingData>& itemData) {
    m_shown = itemData;
    const GuildRewardPackageSettingRecord& record = itemData->RewardSettingsRecord;
    _textNo.SetText(QString::number(itemData->Index + 1));
    // Escaped, so that markup in a code appears as plain text.
    _textRewardCode.SetText(RichText::Escape(record.package_code));
    _textNftAmount.SetText(StringUtils::GetNumberFormatWithoutThousandComma(record.nft_num));
    _textNonNftAmount.SetText(StringUtils::GetNumberFormatWithoutThousandComma(record.non_nft_num));
    _textNftTicketAmount.SetText(StringUtils::GetNumberFormatWithoutThousandComma(record.ticket_num));
    _textCointAmount.SetText(StringUtils::GetNumberFormat(record.coin_num));
    for (Button* button : {&_btnEdit, &_btnDelete}) button->SetShown(OwnGuild::IsLedByPlayer());
}

void GuildRewardSettingElement::OnDelete() {
    const int id = m_shown->RewardSettingsRecord.id;
    // Without a valid id there is no template to delete, and the player is not asked.
    if (id <= 0) return;
    // The id and the callback are copied into the action, because the cell may show another
    // template by the time the answer comes. A refusal shows no message from here.
    m_deletion.Run({.deed = {"delete template", id, Truths::OfBalances()},
                    .question = Parting(
                        {"Confirm", "Are you sure you want to delete this reward template?", "Yes", "No"}),
                    .send = std::bind_front(GuildApiHelper::PostDeleteRewardPackage, id),
                    .waiting = Action::Nothing,
                    .done = [deleted = m_shown->DeleteCallback](const QByteArray&) { deleted(); },
                    .refused = [](const QByteArray&) {},
                    .known = m_shown->DeleteCallback});
}

}  // namespace Trovenna
