// The lending market, contracts, the farm and the profits.
#include "core/GameApp.h"
#include "farm/lending/CancelLendingPopup.h"
#include "farm/lending/LendingController.h"
#include "gallery/SignIn.h"
#include "support/Lender.h"

namespace {

namespace Lender = Trovenna::Lender;
using Lender::Contract;

// The common start of the lending samples: signs in with a wallet and opens a market with the
// given number of horses. Zero gives an empty market.
void EnterLending(TestGame& game, int horses) {
    QList<Trovenna::LendingRecord> cards;
    // Each third card shares profits and the others have a price: of twelve cards, 3, 6, 9 and 12
    // are Sharing.
    for (int n = 1; n <= horses; ++n)
        cards << Lender::SampleCard(n, "LENDING", n % 3 ? Lender::Pricing : Lender::Sharing);
    Gallery::SignIn(game);
    // Set after the sign-in and before the lending button, so the market opens for a player with a
    // wallet. ShowLendingAssets changes it again afterwards.
    Trovenna::GameApp::Instance()->IsLoginViaWallet = true;
    game.http->Always("/lending/market", 200, Lender::CardPage(cards, 3));
    Trovenna::Player::Press("m_btnLending");
    game.Run(2);
}

// Shows one contract in the state that detail describes. The last step is a plain function
// pointer, so it can be a function or a lambda without captures, but not one that needs the game.
Sample ContractSample(const QString& name, const Trovenna::LendingDetailData& detail, void (*act)() = [] {}) {
    return {"lending-" + name, [=](TestGame& game) {
                EnterLending(game, 1);
                // The id 1 here, the one in FetchAgain and the single card of the market belong
                // together; changing one of them alone would break the sample.
                game.http->Always("/lending/1/details", 200,
                                  engine::WriteRecord(Trovenna::LendingDetailResponse{200, detail}));
                // Fetching comes after the answer is set, and the run that follows lets the
                // contract arrive before act touches its controls.
                Trovenna::LendingController::Instance()->FetchAgain(1);
                game.Run(2);
                act();
            }};
}

void ShowLendingAssets(TestGame& game, bool hasWallet) {
    using Lender::SampleCard;
    EnterLending(game, 1);
    // This has to follow EnterLending, which sets the flag to true.
    Trovenna::GameApp::Instance()->IsLoginViaWallet = hasWallet;
    // Cards in different states sit side by side, to compare them on one page.
    game.http->Always("/lending/my-asset", 200,
                      Lender::CardPage({SampleCard(1, "AVAILABLE", ""), SampleCard(2, "IN_FARM", ""),
                                        SampleCard(3), SampleCard(4, "BORROWED", Lender::Sharing)}));
    Lender::Market().tgMyAsset.Press();
    game.Run(0.5);
    // Without a wallet the toggle brings up a question, which is cancelled here to show what
    // remains behind it.
    if (!hasWallet) Trovenna::Player::Press("m_btnCancel");
}

void ShowLendingProfits(TestGame& game, int count) {
    Trovenna::LendingProfitRespone page{200, {.total_page = 2}};
    // The rows vary by number: odd ones are Sharing, the first three are paid in the _NEW
    // currencies, row 2 has a wallet address for its renter's name, and row 3 has the pass. Row 8
    // earns 8 * 62.5 = 500.
    for (int n = 1; n <= count; ++n)
        page.data.records.append(
            {.avatar = Trovenna::SampleHorse(n).avatar,
             .horse_name = Trovenna::SampleHorse(n).name,
             .lending_type = n % 2 ? Lender::Sharing : Lender::Pricing,
             .prize_for_owner = {{n * 62.5, n < 4 ? "TALIN_NEW" : "TALIN"},
                                 {12, n < 4 ? "ORVA_NEW" : "ZOMI"}},
             .rent_fee = 10 * n,
             .renter_name = n == 2 ? "0x52908400098527886E0F7030069857D2E4169EE7" : "Jin",
             .renter_guild_tag = n % 2 ? "HAN" : "",
             .vip_pass = n == 3});
    EnterLending(game, 1);
    // The profits must be served before the window is shown, since showing it is what asks for
    // them.
    game.http->Always("/lending/my-lending-profit/active", 200, engine::WriteRecord(page));
    Trovenna::Show<Trovenna::OnShowLendingProfitSharingWindow>();
}

// Fills in an offer from the farm. The steps depend on each other: the lending button opens the
// contract, and a toggle is pressed before the fields that go with it are typed into.
void SetUpOneWalletOffer() {
    Lender::Farm().btnLending.Press();
    Contract().objInputDuration.rows[1].tgDuration.Press();
    // Rows count from 0, so this is the fifth, the one whose length is typed in and not fixed.
    Contract().objInputDuration.rows[4].tgDuration.Press();
    Contract().objInputDuration.rows[4].inputDay.Type("364");
    Contract().objInputDuration.rows[4].inputPrice.Type("1200");
    Contract().objGroupUser.tgTargetUser.Press();
    // As long as the address reserved uses in LendingSamples, but with a hyphen in place of one
    // digit, so it isn't a hexadecimal number.
    Contract().objGroupUser.inputFieldUserAddress.Type("0x52908400098527886E0F7030069857D2E4169E-7");
}

Samples LendingSamples() {
    using Lender::SampleContract;
    // An offer kept for one wallet, whose full address has to fit on the page.
    Trovenna::LendingDetailData reserved = SampleContract("LENDING", false, Lender::Sharing);
    reserved.lending_info.target_user.public_address = "0x52908400098527886E0F7030069857D2E4169EE7";
    Trovenna::LendingDetailData vip = SampleContract("LENDING", false);
    vip.horse.msp_details = {true, engine::UnixSeconds(1'710'000'000)};
    Trovenna::LendingDetailData dear = SampleContract("LENDING", true);
    // Prices from two to eight digits, to see whether the widest still fit beside the narrow ones.
    dear.lending_info.price_configs = {{1, 70}, {30, 1'250'000}, {364, 12'500'000}};
    return {
        {"lending-market", [](TestGame& game) { EnterLending(game, 12); }},
        {"lending-market-empty", [](TestGame& game) { EnterLending(game, 0); }},
        {"lending-assets", [](TestGame& game) { ShowLendingAssets(game, true); }},
        {"lending-assets-no-wallet", [](TestGame& game) { ShowLendingAssets(game, false); }},
        {"lending-profits", [](TestGame& game) { ShowLendingProfits(game, 8); }},
        {"lending-profits-empty", [](TestGame& game) { ShowLendingProfits(game, 0); }},
        ContractSample("farm-available", SampleContract("AVAILABLE", true)),
        ContractSample("farm", SampleContract("IN_FARM", true)),
        ContractSample("farm-terms", SampleContract("IN_FARM", true),
                       [] { Lender::Farm().btnWithdraw.Press(); }),
        ContractSample("set-up", SampleContract("IN_FARM", true), SetUpOneWalletOffer),
        ContractSample("own-offer", dear),
        ContractSample("offer", reserved, [] { Contract().durationParent.At(1)->tgDuration.Press(); }),
        ContractSample("borrow", vip,
                       [] {
                           // A duration is chosen before borrowing, as a player would do.
                           Contract().durationParent.At(1)->tgDuration.Press();
                           Contract().btnBorrow.Press();
                       }),
        ContractSample("rented", SampleContract("BORROWED", true, Lender::Sharing)),
        ContractSample("cancel", SampleContract("LENDING", true),
                       [] {
                           // The question is opened directly with its own text, over the contract
                           // that ContractSample has already shown.
                           auto question = std::make_shared<Trovenna::CancelLendingProperties>();
                           question->Description = "Do you want to cancel lending this horse?";
                           Trovenna::OpenPopup(Trovenna::ScreenIds::CancelLendingPopup, question);
                       }),
    };
}

const Gallery::Room lendingRoom(LendingSamples);

}  // namespace
