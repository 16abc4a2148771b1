#pragma once

#include <QRegularExpression>

#include "core/GameApp.h"
#include "guild/GuildController.h"
#include "journeys/MenuJourney.h"
#include "support/Shopper.h"

/// A journey on which the server does something that costs or pays, and the game never gets the answer.
struct LostAnswer : MenuJourney {
    /// Something that costs or pays.
    template <class Journey>
    struct DeedOf {
        void (Journey::*act)();  ///< up to the last tap
        QString path;            ///< ends that of the request whose answer is lost
        QString purse;  ///< a currency of the player, their Boosters, or the guild's Revenue or Vault
        double change;  ///< of what is in it
        std::function<bool()> isShown;  ///< by what is open afterwards
    };
    static constexpr auto Boosters = "boosters", Revenue = "revenue", Vault = "vault";

    template <class Journey>
    void LoseTheAnswerTo(const DeedOf<Journey>& deed) {
        LoseAnswerTo(deed.path);
        (static_cast<Journey*>(this)->*deed.act)();
        Play(1, 0.05);
        if (Popup() == "MessegerPopup") Answer("MessegerPopup", "m_btnOk");  // it goes where that is in sight
        EXPECT_TRUE(Sees([&] { return Agrees() && deed.isShown(); }, 60)) << Message().toStdString();
        EXPECT_EQ(Has(deed.purse), before[deed.purse] + deed.change);
    }
    template <class Journey>
    static std::string NameOf(const testing::TestParamInfo<DeedOf<Journey>>& test) {
        return QString(test.param.path).remove(QRegularExpression("[^a-z]")).toStdString() +
               std::to_string(test.index);
    }

    void Enter(const QString& name) {
        player = State().accounts.FindByEmail(name + "@trovenna.example").value();
        for (const char* purse : {"ORVA_NEW", "TALIN_NEW", "SEKO", Boosters, Revenue, Vault})
            before[purse] = Has(purse);
        EnterMenu(player.email);
    }
    void EnterByWallet(const QString& name) {
        Enter(name);
        Trovenna::GameApp::Instance()->IsLoginViaWallet = true;
    }
    void OpenGuild() {
        Tap("btnGuild");
        Await([] { return Trovenna::GuildController::Instance()->MyGuildInfo.has_value(); });
    }
    void Await(const std::function<bool()>& condition) {
        if (!Sees(condition))
            throw std::runtime_error(("It didn't come about. " + Popup() + ' ' + Message()).toStdString());
    }
    /// Until it is in front, and has taken what it shows.
    void AwaitPopup(const QString& popup) {
        Await([&] { return Popup() == popup; });
        Play(0.4, 0.05);
    }
    void Answer(const QString& popup, const QString& button) {
        AwaitPopup(popup);
        Await([&] { return Trovenna::Shopper::Front(button).IsUsable(); });
        Trovenna::Shopper::Front(button).Press();
    }

    double Has(const QString& purse) {
        using enum server::Accounts::Purse;
        constexpr int Guild = 1;
        if (purse == Boosters) {
            double count = 0;
            for (const auto& stack : State().boosters.StacksOf(player.id)) count += stack.amount;
            return count;
        }
        if (purse == Revenue) return State().guilds.Revenue(Guild, "ORVA_NEW");
        if (purse == Vault)
            return State().vaults.Find(Guild, server::Goods::OfCoins("ORVA_NEW", 0)).goods.amount;
        return State().accounts.Balance(player.id, purse == "SEKO" ? Wallet : InGame, purse);
    }
    /// Whether the game shows what the server has booked.
    bool Agrees() {
        const Trovenna::GameApp& app = *Trovenna::GameApp::Instance();
        return app.GetResourcesAmount("ORVA_NEW") == Has("ORVA_NEW") &&
               app.GetResourcesAmount("TALIN_NEW") == Has("TALIN_NEW") &&
               app.GetTokenAmount("SEKO") == Has("SEKO");
    }

    server::Account player;
    QHash<QString, double> before;  ///< what was in each purse
};
