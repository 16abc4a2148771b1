/*
 * Plays one signed-in player who runs errands by touch while the line fails in bursts. Begin must
 * come first: it chooses the player and the errands, fills the purse, puts a BadLine between the
 * game and its network and brings the game to the home screen. RunErrand then takes turns of Move
 * and Wait, mends the line, gives the game a minute and has Compare gather what went wrong. Time
 * passes in Wait, which also hands over late answers and listens for messages.
 */
#include "restless/Passenger.h"

#include <cmath>
#include <iostream>

#include "app/GameScenes.h"
#include "engine/controls/InputField.h"
#include "engine/controls/WebPage.h"
#include "server/SampleWorld.h"
#include "server/guild/farm/GuildFarmOffice.h"
#include "server/profile/Horses.h"

using namespace engine;
using Trovenna::GameApp;

// The order within a way counts, because Weigh prefers later steps and lets none be skipped by
// more than one. The names must be those that TouchScreen gives its spots, or the player wanders
// without ever getting there.
const QList<Passenger::Errand>& Passenger::Errands() {
    static const QList<Errand> errands{
        {"exchange", "ana", {"m_btnExchange", "input=5", "btnExchange"}},
        {"boosters", "ana", {"m_btnShopAP", "card.button", "btnBuy", "btnAdd", "btnBuyAmount"}},
        {"armour", "ana", {"m_btnShopAP", "menu.buy.armor", "card.button", "btnBuy"}},
        {"sale",
         "ana",
         {"m_btnShopAP", "menu.inventory", "card.button", "btnSell", "_ipfSellPrice=7", "btnOffer"}},
        {"deposit", "ana", {"m_btnBalance", "SEKO_TO_ORVA", "input=2", "btnDeposit"}},
        {"level", "ana", {"m_btnUserProfile", "card.button", "horse.m_btnExp", "m_btnLevelUp"}},
        {"points", "ana", {"m_btnUserProfile", "card.button", "m_btnAdd", "horse.stats.m_btnSavePoint"}},
        {"rename",
         "ana",
         {"m_btnUserProfile", "card.button", "horse.m_btnEditHorseName", "m_inputName=?",
          "ChangeHorseNamePopUp.qml: m_btnOk"}},
        {"reset",
         "ana",
         {"m_btnUserProfile", "card.button", "horse.m_btnResetHorseStatsPoint", "_btnConfirm"}},
        {"energy", "ana", {"m_btnUserProfile", "card.button", "btnAddMoreEnergy", "btnRecover1h"}},
        {"doping",
         "ana",
         {"m_btnUserProfile", "card.button", "slot1.btnClick", "DopingSelectItemPopup.qml: card.button",
          "DopingSelectItemPopup.qml: btnUse", "DopingUseItemPopup.qml: btnUse"}},
        {"entry", "ana", {"m_btnOpenRace", "btnDetail", "m_btnClick", "btnSelect"}},
        {"withdrawal", "ana", {"m_btnOpenRace", "btnDetail", "m_btnClick", "btnSelect", "bar.btnCancel"}},
        {"own race",
         "ana",
         {"m_btnShowCreateRaceUI", "btnNewRace", "form._ipfRaceName=?", "form._btnCreateRace"}},
        {"farming", "ana", {"m_btnLending", "tgMyAsset", "card.button", "btnInFarm", "btnYes"}},
        {"tournament",
         "ana",
         {"m_btnSpecialRace", "content.tabFarm", "content.farm.btnAdd", "btnSelect", "btnYes"}},
        {"gift", "ana", {"m_btnEmail", "tabEvent.toggle", "_btnClickToCheck", "_btnClaim"}},
        {"advert", "ana", {"m_btnWatchAndEarn", "_btnCollect"}},
        {"founding",
         "jin",
         {"btnGuild", "_btnCreateGuild", "form._ipfGuildName=?", "form._ipfGuildTag=SVN",
          "form._ipfGuildDescription=Seven friends who ride horses and race them every single day, rain or shine",
          "form._toggleSystemPolicy", "_btnCreate"}},
        {"join", "jin", {"btnGuild", "_btnJoinGuild", "_btn", "btnJoinGuild"}},
        {"apply", "jin", {"btnGuild", "_btnJoinGuild", "_btn", "btnApplyGuild"}},
        {"rental", "jin", {"m_btnLending", "card.button", "tgDuration", "btnBorrow", "btnApprove"}},
        {"donation",
         "kai",
         {"btnGuild", "btnGuildVault", "_tgCoin", "_btnDonate", "_ipfInputDonation=3",
          "_guildVaultDonationPanel._btnDonate", "_btnYes"}},
        {"guild rental",
         "kai",
         {"btnGuild", "btnGuildInfo", "card.button", "buttons._btnBorrow", "tgDuration", "btnBorrow"}},
        {"leaving",
         "kai",
         {"btnGuild", "btnGuildInfo", "tgMember", "GuildInfoWindow.qml: btnSearch",
          "SearchPopup.qml: inputField=@", "SearchPopup.qml: btnSearch", "btnClick", "btnLeaveGuild"}},
        {"revenue",
         "gil",
         {"btnGuild", "btnGuildManagement", "tgGuildBalance", "guildBalanceView.inputField=5",
          "guildBalanceView.btnWithdraw"}},
        {"upgrade",
         "gil",
         {"btnGuild", "btnGoUpgradeGuildScreen", "settingUpgrade._btnEdit", "settingUpgrade._btnUpgrade"}},
        {"guild race",
         "gil",
         {"btnGuild", "btnGuildRace", "btnGuildCreateRace_Expand", "form._ipfRaceName=?",
          "form._btnCreateRace"}},
        {"template", "gil", {"btnGuild", "btnGuildRewardTemplate", "_btnDelete"}},
    };
    return errands;
}

// Before the journey

void Passenger::Begin(quint32 seed, const QString& only) {
    // Three of the six places are ana's, who has the most errands; seeds 0 to 2 play her, 3 plays
    // gil, and 6 begins again with her.
    static const QStringList players{"ana", "ana", "ana", "gil", "kai", "jin"};
    m_chance.seed(seed);
    QString name = players[seed % players.size()];
    for (const Errand& errand : Errands())
        if (errand.name == only) name = errand.player;
    // With `only` given, the list holds just that errand. A name that matches none leaves it
    // empty, and RunErrand needs at least one to draw from.
    for (const Errand& errand : Errands())
        if (only.isEmpty() ? errand.player == name : errand.name == only) m_errands << errand;

    player = State().accounts.FindByEmail(name + "@trovenna.example").value();
    Furnish();
    // The line wraps the device's own network and then takes its place, so it has to be there
    // before the first scene loads for the game's requests to pass through it. The device owns it;
    // m_line only points to it. Its clock is the game's time, not the wall's.
    auto line = std::make_unique<BadLine>(
        std::move(game.world.device.http), [this] { return game.time->sinceStart; }, seed);
    m_line = line.get();
    m_line->note = [this](const QString& text) { Note(text); };
    game.world.device.http = std::move(line);
    game.secrets->values["tn_login_info"] = QJsonDocument(SignIn(player.email).Data().toObject()).toJson();
    Trovenna::DefineScenes(game.world.scenes);
    game.world.scenes.Load("SplashScene");
    Wait(5);
    ASSERT_TRUE(GoHome()) << Trail().toStdString();
    GameApp::Instance()->IsLoginViaWallet = true;
}

/// So that nothing fails for want of money, experience, tiredness or a horse to rent.
void Passenger::Furnish() {
    using Purse = server::Accounts::Purse;
    for (const char* coin : {"ORVA_NEW", "TALIN_NEW"})
        State().accounts.Pay(player.id, Purse::InGame, coin, 5000);
    State().accounts.Pay(player.id, Purse::Wallet, "SEKO", 5000);
    for (server::Horse horse : State().horses.OwnedBy(player.id)) {
        horse.experience = 10 * server::Training::ExperienceToLeave(horse.level);
        // Horses with an odd id are rested only ten hours from now, 10 * 3'600'000 ms; the others
        // keep their time, so there may be both kinds to choose from.
        if (horse.id % 2) horse.restedAt = clock.Now() + 10 * 3'600'000;
        State().horses.Save(horse);
    }
    // Players other than ana find her first horse on offer in the farm. It has to be transferred
    // in and put there before it can be offered. When ana plays, she keeps it.
    const server::Account ana = State().accounts.FindByEmail(server::SampleData::Email).value();
    if (ana.id == player.id) return;
    const int horse = State().horses.OwnedBy(ana.id).first().id;
    server::GuildFarmOffice farm(server->World());
    farm.Transfer(ana.id, horse, server::GuildFarmOffice::Way::In);
    farm.Put(ana, 1, {horse});
    farm.Offer(ana, horse, {1, 7});
}

// The journey

void Passenger::RunErrand() {
    // A copy, so that putting in the address leaves the list as it is for the next draw.
    Errand errand = m_errands[m_chance.bounded(int(m_errands.size()))];
    errand.way.replaceInStrings("@", player.address);
    m_errand = errand.name;
    // Nothing is reached yet, so Weigh considers only step 0.
    m_reached = -1;
    m_line->isArmed = true;
    Note("===== " + m_errand);
    const bool isPatient = m_chance.bounded(4) == 0;  // who waits for the end of a burst hears little of it
    // At least 40 moves; from then on the errand lasts only while a burst does, and 90 moves at
    // most.
    for (int move = 0; move < 90 && (move < 40 || m_line->IsBad()); ++move) {
        if (m_chance.bounded(120) == 0) m_line->Strike();
        if (m_chance.bounded(60) == 0) Order("/socket/drop");
        isPatient && m_line->IsBad() ? ReadNotice() : Move(errand.way);
        // Between 0.3 and 1.8 seconds, since bounded() with a double draws a real number below it.
        Wait(0.3 + m_chance.bounded(1.5));
    }
    // Both are needed for a quiet minute: Mend ends the burst under way, and without isArmed no
    // payment may begin another.
    m_line->Mend();
    m_line->isArmed = false;
    Note("-- the line is good again");
    for (int second = 0; second < 60; ++second) {
        Wait(1);
        ReadNotice();
    }
    // Compare runs even if there is no way home, as it also empties the counts and flags that
    // would otherwise be blamed on the next errand.
    const bool isHome = GoHome();
    Compare();
    if (!isHome) m_faults << "there is no way home from " + m_errand + ": " + Popup() + ' ' + Message();
}

void Passenger::Compare() {
    // The watch has to be asked before the reload below, whose readings could settle doubts that
    // the game should have settled by itself.
    QStringList faults = m_line->payments.TakeFaults();
    GameApp::Instance()->LoadUserResource(false);  // a prize may have come meanwhile
    Wait(1);
    if (!Agrees()) faults << "the balances on the screen aren't the server's";
    // The fourth time is the first that counts as a fault. The exchange leaves an empty map for
    // the next errand.
    for (auto [message, times] : std::exchange(m_told, {}).asKeyValueRange())
        if (times > 3) faults << QString("told %1 times: %2").arg(times).arg(message);
    if (std::exchange(game.phone->hasQuit, false)) faults << "told to quit";
    for (const QString& fault : faults) m_faults << m_errand + ": " + fault;
}

// The trail is kept whole, though Trail() shows its last 60 lines. PASSENGER_TELLS need only be
// set, so even "0" turns printing on; each line is flushed at once and is there even if the test
// hangs.
void Passenger::Note(const QString& what) {
    m_trail << QString("%1 s: %2").arg(game.time->sinceStart, 0, 'f', 1).arg(what);
    if (qEnvironmentVariableIsSet("PASSENGER_TELLS")) std::cout << m_trail.last().toStdString() << std::endl;
}

void Passenger::Wait(double seconds) {
    // Returns false each time, so that PlayUntil goes on for the whole while instead of stopping
    // early; it is there for what it does on the way.
    const auto live = [this] {
        m_line->Pump();
        m_screen.Refresh();
        Listen();
        return false;
    };
    PlayUntil(live, seconds, 0.1);
}

void Passenger::Listen() {
    const QString message = Popup().startsWith("Messeger") ? Message().simplified() : QString();
    // Counts a message when it comes to the front, not at each look: one that stays for five
    // seconds counts once. When it goes, m_message becomes empty, so the same text counts again on
    // its return.
    if (message == std::exchange(m_message, message) || message.isEmpty()) return;
    Note("   reads " + message.left(110));
    // Questions are left out of m_told, since they follow from the player's own touches, and
    // because ReadNotice presses OK on whatever it finds there.
    const bool isQuestion =
        message.contains('?') || message.contains("Race-creating") || message.contains("CREATE");
    if (!isQuestion) ++m_told[message];
}

// The hand

Passenger::Touch Passenger::Weigh(const TouchScreen::Spot& spot, const QStringList& way) const {
    // The rules below go from general to special, and a later one overrides an earlier one.
    // "_btnCollect" first gets 1 as a way back, but as step 1 of the advert errand it ends with
    // 8^2 = 64. A spot that no rule knows keeps 0 and isn't touched.
    static const QRegularExpression back("btnBack$|btnClose$|btnCancel$|btnNo$|btnCollect$");
    const bool isLost = way.isEmpty();  // and only wants to go home
    const QString name = spot.name.section(": ", -1);
    Touch touch{.spot = spot};
    // Outweighs whatever else is there: the longest way has 8 steps, and 8^8 is about 1.7e7.
    if (name == "m_btnOk" && spot.name.contains("Messeger")) touch.weight = 1e9;
    if (name.endsWith("btnRetry")) touch.weight = isLost ? 10 : 1e7;
    if (name.contains(back)) touch.weight = isLost ? 100 : 1;
    // Looks one step beyond the furthest reached. With m_reached = 1, steps 0 to 2 weigh 8, 64 and
    // 512, so if each has one spot the last is taken about 512 times in 584, and sometimes the
    // player goes back.
    for (int step = 0; step < std::min<int>(way.size(), m_reached + 2); ++step) {
        const QString wanted = way[step].section('=', 0, 0);
        // A step with ": " names the window too, which tells apart the btnUse of the two doping
        // popups. Others match the whole control name or its end after a dot, so "btnBuy" doesn't
        // match "btnBuyAmount".
        const bool isIt = wanted.contains(": ") ? spot.name.endsWith(wanted)
                                                : name == wanted || name.endsWith('.' + wanted);
        if (isIt) touch = {spot, {}, std::pow(8, step + 1), way[step].section('=', 1), step};
    }
    const auto* field = qobject_cast<InputField*>(spot.control);
    // A field is left alone if the way has nothing to type there or if it already begins with that
    // text; otherwise the player might fill it again and again instead of going on. For "?" any
    // "Name " will do, as Move makes up the number.
    const bool isFilled = field && (touch.text.isEmpty() ||
                                    field->GetText().startsWith(touch.text == "?" ? "Name " : touch.text));
    if (isFilled) touch.weight = 0;
    return touch;
}

// The weight is looked at first, so that a place is sought only for spots that matter; those
// without a place to touch are dropped, and Move can't draw them.
std::vector<Passenger::Touch> Passenger::Touches(const QStringList& way) {
    std::vector<Touch> touches;
    for (const TouchScreen::Spot& spot : m_screen.Spots()) {
        Touch touch = Weigh(spot, way);
        if (touch.weight == 0) continue;
        const std::optional<QPointF> point = m_screen.WhereToTouch(spot);
        if (!point) continue;
        touch.point = *point;
        touches.push_back(touch);
    }
    return touches;
}

// Makes at most one touch. An opened link goes before all else, then an advert, unless the way is
// empty, which means going home.
void Passenger::Move(const QStringList& way) {
    if (!game.phone->opened.isEmpty()) return VisitWallet();
    if (!way.isEmpty() && WatchAdvert()) return;
    const std::vector<Touch> touches = Touches(way);
    double lot = 0;
    for (const Touch& touch : touches) lot += touch.weight;
    // A draw by weight: for 1, 8 and 64 the sum is 73, and a lot of 5 becomes 4 after the first
    // and -4 after the second, which is taken. Without touches the move passes idly.
    lot *= m_chance.bounded(1.);
    for (const Touch& touch : touches) {
        if ((lot -= touch.weight) > 0) continue;
        Note("taps " + touch.spot.name);
        m_screen.Tap(touch.point);
        // May also go down: whoever touches an earlier step has to take the later ones again from
        // there.
        if (touch.step >= 0) m_reached = touch.step;
        if (!touch.spot.name.contains("Messeger"))
            m_told.clear();  // what they ask for themselves, they may hear again
        if (auto* field = qobject_cast<InputField*>(touch.spot.control))
            field->Type(touch.text == "?" ? QString("Name %1").arg(m_chance.bounded(1000)) : touch.text);
        return;
    }
}

/// The test speaks for the advert's page.
bool Passenger::WatchAdvert() {
    for (const Component* component : World::Current().FindAll<Component>())
        for (Control* control : component->Controls()) {
            auto* page = dynamic_cast<WebPage*>(control);
            // Each turn of an advert is answered once. The exchange stores the page's turn and
            // gives the one before; if they are equal, this one has been dealt with. It comes last
            // in the condition, so that a closed page leaves m_watched alone.
            if (!page || !page->IsOpen() || std::exchange(m_watched, page->Turn()) == page->Turn()) continue;
            page->TellLoaded();
            page->Post(R"({"event":"adCompleted","data":{"hasUser":true}})");
            return true;
        }
    return false;
}

/// Confirms nothing.
void Passenger::ReadNotice() {
    const bool isNotice = Popup().startsWith("MessegerPopup") && m_told.contains(Message().simplified());
    if (isNotice) Trovenna::Shopper::Front("m_btnOk").Press();
}

void Passenger::VisitWallet() {
    const QString action = QUrlQuery{QUrl(game.phone->opened.last())}.queryItemValue("action");
    // Cleared because Move comes here as long as something is opened, and would do nothing else.
    if (action.isEmpty()) return game.phone->opened.clear();
    Note("approves in the wallet: " + action);
    DecideInWallet(player.address);
    // The word "wallet" in front is what OnTransactionDecided looks for when it settles these
    // doubts.
    m_line->payments.OnDone("wallet " + action, game.time->sinceStart);
}

// Home is where the button for the races can be touched, not merely where it exists below some
// window. Each of up to 60 tries is a Move with an empty way, for which Weigh prefers closing and
// going back.
bool Passenger::GoHome() {
    const auto isHome = [this](const TouchScreen::Spot& spot) {
        return spot.name.endsWith(": m_btnOpenRace") && m_screen.WhereToTouch(spot);
    };
    for (int step = 0; step < 60; ++step) {
        if (std::ranges::any_of(m_screen.Spots(), isHome)) return true;
        Move({});
        Wait(1);
    }
    return false;
}
