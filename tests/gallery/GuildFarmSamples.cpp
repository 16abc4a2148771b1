// The guild farm: the player's horses, registering them, one horse, and lending it.
#include "gallery/SignIn.h"
#include "support/GuildFarmer.h"

namespace {

namespace Farmer = Trovenna::GuildFarmer;

// Signs in and takes the wallet flag and the manager's role before show runs, so the steps given
// by the callers can open farm screens at once. The closure keeps its own copies of name and show,
// because it runs after this function has returned.
Sample GuildFarmSample(const QString& name, const std::function<void(TestGame&)>& show) {
    return {"guild-farm-" + name, [=](TestGame& game) {
                Gallery::SignIn(game);
                Trovenna::GameApp::Instance()->IsLoginViaWallet = true;
                Farmer::Become("MANAGER");
                show(game);
            }};
}

Sample MyGuildHorses(const QString& name, int horses) {
    return GuildFarmSample(name, [=](TestGame& game) {
        // Set before the window opens, since opening it asks for the page. With 0 horses the page
        // is an empty one.
        game.http->Always("/guilds/guild-farms/my-horses", 200,
                          engine::WriteRecord(Trovenna::SampleGuildHorsePage(horses, 3)));
        Farmer::OpenMyHorses();
    });
}

Sample OneGuildHorse(const QString& name, const Trovenna::GuildHorseDetailData& detail,
                     std::initializer_list<void (*)()> steps = {}) {
    // The steps are copied into a QList because the array behind an initializer_list is gone once
    // the call that made it has ended, and the closure runs later.
    return GuildFarmSample(name, [detail, acts = QList(steps)](TestGame& game) {
        Farmer::OpenInfo(detail);
        for (const auto act : acts) {
            // The pause comes before each act, so the window or popup from the step before is
            // there to be pressed. The time after the last act comes from the sample's own
            // seconds.
            game.Run(1);
            act();
        }
    });
}

// Presses the first row and the fourth, types 1 as the fourth row's days, and confirms with both
// chosen.
void OfferTheSameDaysTwice() {
    auto& rows = Farmer::Lending().objInputDuration.rows;
    rows[0].tgDuration.Press();
    rows[3].tgDuration.Press();
    rows[3].inputDay.Type("1");
    Farmer::Lending().btnConfirm.Press();
}

Samples GuildFarmSamples() {
    using Trovenna::SampleGuildHorse;
    // These three capture nothing, which lets them convert to the plain function pointers that
    // OneGuildHorse takes. They look up the window when they are called, not when the list is
    // built.
    const auto setUp = [] { Farmer::Info().buttons._btnLendingSetting.Press(); };
    const auto borrow = [] { Farmer::Info().buttons._btnBorrow.Press(); };
    const auto pick = [] { Farmer::Lending().objDurationParent.At(1)->tgDuration.Press(); };
    Trovenna::GuildHorseDetailData vip = SampleGuildHorse("ON_MARKET", false, 2);
    // A fixed moment instead of the current time, so the data is the same on each run.
    vip.horse.msp_details = {true, engine::UnixSeconds(1'710'000'000)};
    vip.horse.block_since = engine::UnixSeconds(1'710'000'000);
    return {
        MyGuildHorses("my-horses", 10),
        MyGuildHorses("my-horses-empty", 0),
        GuildFarmSample("register", [](TestGame&) { Farmer::OpenRegister(10); }),
        GuildFarmSample("register-empty", [](TestGame&) { Farmer::OpenRegister(0); }),
        GuildFarmSample("register-terms",
                        [](TestGame&) {
                            Farmer::OpenRegister(10);
                            Farmer::Register()._btnConfirm.Press();
                        }),
        GuildFarmSample("put",
                        [](TestGame& game) {
                            Farmer::OpenRegister(10, 1);
                            // The list needs time to fill before its rows can be ticked.
                            game.Run(1);
                            Farmer::Tick(1);
                            Farmer::Tick(3);
                        }),
        OneGuildHorse("horse-on-market", SampleGuildHorse("ON_MARKET", true)),
        OneGuildHorse("horse-rented", SampleGuildHorse("RENTING", false, 3)),
        OneGuildHorse("horse-waiting", SampleGuildHorse("IN_FARM", true)),
        OneGuildHorse("offer", SampleGuildHorse("GUILD_FARM", true), {setUp, OfferTheSameDaysTwice}),
        OneGuildHorse("borrow", vip, {borrow, pick}),
        OneGuildHorse("borrow-vip", vip, {borrow, pick, [] { Farmer::Lending().btnBorrow.Press(); }}),
        GuildFarmSample("blacklisted", [=](TestGame&) { Farmer::OpenBanned(vip); }),
    };
}

const Gallery::Room guildFarmRoom(GuildFarmSamples);

}  // namespace
