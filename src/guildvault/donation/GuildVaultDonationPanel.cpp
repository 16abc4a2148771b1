/*
 * Lets the player donate coins, NFT items, boosters or tickets to their guild's vault. Setup()
 * chooses the kind and shows either the coin form or a list of what is owned. OnDonate() checks
 * the input, builds the request steps and passes them to Confirm(), which runs them once the
 * player agrees. OnDonated() then refreshes the list, or calls the close callback if the panel has
 * been hidden meanwhile. The current kind steers all of this and must be set before listing.
 */
#include "guildvault/donation/GuildVaultDonationPanel.h"

#include "api/MainMenuApiHelper.h"
#include "api/records/GuildVaultRecords.h"
#include "base/Currency.h"
#include "base/FunctionUtils.h"
#include "core/GameApp.h"
#include "guildvault/donation/GiftRequests.h"
#include "guildvault/donation/GuildConfirmDonationPopup.h"
#include "guildvault/vault/OwnGuild.h"

namespace Trovenna {

namespace {

constexpr int rMinRecordToDisplayPaging = 50;  // also how many a page has
constexpr auto rWarningAmountInput = "The quantity of any item to donate must be greater than 0.";

// Leaves the owned count empty, which marks the gift as a single piece: its row shows no amount
// field and Donate_Items() asks for no amount.
std::shared_ptr<Gift> GiftOfItem(const GuildVaultNftDetailRecord& item, int place) {
    return std::make_shared<Gift>(
        Gift{place, item.item_token, item.name, item.body_part, item.rarity_type, item.img});
}

std::shared_ptr<Gift> GiftOfBoosters(const BoostRecord& stack, int place) {
    const BoostData& booster = stack.boost;
    return std::make_shared<Gift>(Gift{place, booster.id, booster.name, booster.boost_type,
                                       booster.rarity_type, booster.img, stack.amount});
}

// Tickets carry no rarity, so that field stays empty and the row gets no badge.
std::shared_ptr<Gift> GiftOfTickets(const TicketRecord& tickets, int place) {
    return std::make_shared<Gift>(
        Gift{place, tickets.ticket_token, tickets.name, tickets.type, {}, tickets.img, tickets.quantity});
}

}  // namespace

GuildVaultDonationPanel::GuildVaultDonationPanel(Component* owner, const QString& name)
    : Control(owner, name) {
    SetShown(false);
    owned.manner = Reading::Quiet;
    for (Button* button : {&_btnClose, &_btnCancel})
        button->clicked.AddListener(this, &GuildVaultDonationPanel::OnClose);
    _btnDonate.clicked.AddListener(this, &GuildVaultDonationPanel::OnDonate);
    // Donating is locked while the list loads or a donation runs. Paging is offered for NFT items
    // alone, from 50 entries on.
    connect(&owned, &PagedListBase::stateChanged, this, [this] {
        _btnDonate.SetInteractable(!owned.IsLoading() && !m_donation.IsRunning());
        _goPaging.SetShown(mCurrentGuildVaultTab == GuildVaultItemType::NFT &&
                           owned.Total() >= rMinRecordToDisplayPaging);
    });
    owned.rows.SharedContext().changed.AddListener(this, [this] {
        _textChosen.SetText(QString("%1 of at most %2 chosen")
                                .arg(owned.rows.SharedContext().All().size())
                                .arg(GiftChoice::rMaximumSelectedItemsToDonate));
    });
}

void GuildVaultDonationPanel::Setup(GuildVaultItemType kind, const Callback<>& closeCallback) {
    const bool isCoins = kind == GuildVaultItemType::COIN;
    mCurrentGuildVaultTab = kind;
    // An empty callback keeps the earlier one, so the refresh in OnDonated() can call Setup() with
    // only the kind.
    if (closeCallback) mCloseCallback = closeCallback;
    SetShown(true);
    coins.SetShown(isCoins);
    owned.SetShown(!isCoins);
    // Ticks go by key alone, and the keys of different kinds are different sorts of number, so a
    // choice must not carry over to another kind.
    owned.rows.SharedContext().Clear();
    if (isCoins)
        coins.Reset();
    else
        ListOwned();
}

// Does not call the close callback; OnClose() adds that for the player's own closing.
void GuildVaultDonationPanel::Hide() {
    SetShown(false);
    owned.Clear();
}

void GuildVaultDonationPanel::OnClose() {
    Hide();
    mCloseCallback();
}

void GuildVaultDonationPanel::ListOwned() {
    // The source and its converter must be set before Start() asks for the first page.
    if (mCurrentGuildVaultTab == GuildVaultItemType::NFT)
        owned.From(MainMenuApiHelper::GetOwningNftItems, GiftOfItem);
    else if (mCurrentGuildVaultTab == GuildVaultItemType::NON_NFT)
        owned.From(MainMenuApiHelper::GetOwningNonNftItems, GiftOfBoosters);
    else
        owned.From(MainMenuApiHelper::GetTickets, GiftOfTickets);
    owned.Start({{"limit", rMinRecordToDisplayPaging}, {"page", 1}});
}

void GuildVaultDonationPanel::OnDonate() {
    if (mCurrentGuildVaultTab == GuildVaultItemType::COIN)
        Donate_Coin();
    else
        Donate_Items();
}

void GuildVaultDonationPanel::Donate_Coin() {
    // Cut down to five decimals before the checks: 1.234567 becomes 1.23456, and 0.000004 becomes
    // 0 and is turned away. The question and the request both use the cut amount.
    const double amount = Decimal::FromDouble(coins._ipfInputDonation.Amount()).Floor(5).ToDouble();
    if (amount <= 0)
        return ShowMessage("Information", "The amount of balance to donate must be greater than 0.");
    // Giving the entire balance is allowed; only more than that is stopped.
    if (FunctionUtils::IsGreaterThan(amount, coins.GetAmountOwningCurrency()))
        return ShowMessage("Information", "Not enough balance");

    const QString currency = coins.GetCurrencyKind();
    GuildConfirmDonationPopupProperties question;
    question.Amount = amount;
    question.ItemIcon = RewardSprite(currency);
    question.ItemName = Currency::Name(currency);
    Confirm(question, GiftRequests::ForCoins(OwnGuild::Id(), currency, amount));
}

void GuildVaultDonationPanel::Donate_Items() {
    const QList<Gift> gifts = owned.rows.SharedContext().All();
    if (gifts.isEmpty()) return;
    // One counted gift without a positive amount stops the whole donation. Gifts without a count
    // are passed over, since their amount is always 0 here.
    if (std::ranges::any_of(gifts, [](const Gift& gift) { return gift.owned && gift.Amount() <= 0; }))
        return ShowMessage("Information", rWarningAmountInput);

    GuildConfirmDonationPopupProperties question;
    // With several gifts the popup gets no name, picture or amount, only the flag that there are
    // many.
    question.IsMultiItems = gifts.size() > 1;
    if (!question.IsMultiItems) {
        question.Amount = gifts.first().Amount();
        question.UrlIcon = gifts.first().img;
        question.ItemName = gifts.first().name;
    }
    Confirm(question, GiftRequests::ForItems(OwnGuild::Id(), mCurrentGuildVaultTab, gifts));
}

void GuildVaultDonationPanel::Confirm(GuildConfirmDonationPopupProperties question, Action::Steps steps) {
    // If this deed may not begin now, the player is not even asked.
    if (!m_donation.MayBegin(steps.deed)) return;
    // The kind is captured now, because the player may have moved to another tab by the time the
    // answer comes. In-game coins have no wallet step, so their balance is reloaded here.
    steps.done = [this, kind = mCurrentGuildVaultTab,
                  isReadAnew = steps.wallet.has_value()](const QByteArray&) {
        if (kind == GuildVaultItemType::COIN && !isReadAnew) GameApp::Instance()->LoadUserResource(false);
        OnDonated(kind);
    };
    // Boosters are followed up by reading the owned list again; the other kinds refresh through
    // the known step.
    if (mCurrentGuildVaultTab == GuildVaultItemType::NON_NFT)
        steps.deed.trace = OfBoosters();
    else
        steps.known = [this, kind = mCurrentGuildVaultTab] { OnDonated(kind); };
    // The steps are copied into the callback, as the popup is answered after this function has
    // returned.
    question.ConfirmCallback = {this, [this, steps] {
                                    coins._goWaningForDonateSeko.SetShown(false);
                                    m_donation.Run(steps);
                                }};
    OpenPopup(ScreenIds::GuildConfirmDonationPopup,
              std::make_shared<GuildConfirmDonationPopupProperties>(question));
}

/// No balance tells whether they have been given.
Truth GuildVaultDonationPanel::OfBoosters() {
    // Asks for the same first page as ListOwned(). The records themselves are not used; their
    // arrival triggers the refresh.
    const ParameterTable query{{"limit", rMinRecordToDisplayPaging}, {"page", 1}};
    return Truth(this, std::bind_front(MainMenuApiHelper::GetOwningNonNftItems, query),
                 [this](const BoostRes&) { OnDonated(GuildVaultItemType::NON_NFT); });
}

void GuildVaultDonationPanel::OnDonated(GuildVaultItemType kind) {
    if (!IsShown()) return mCloseCallback();
    // Setting up again drops the ticks and lists what is left. If the player has gone to another
    // kind, that tab and its ticks are left alone. The coin form is not reset.
    if (kind == mCurrentGuildVaultTab && kind != GuildVaultItemType::COIN) Setup(kind);
}

}  // namespace Trovenna
