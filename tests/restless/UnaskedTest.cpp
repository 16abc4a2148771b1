/*
 * Plays random walks through a counter with four things to pay for and checks that no payment is
 * sent without a yes given in the same step. Each step makes one random move, such as asking,
 * answering a message or ending open requests, then lets a little time pass and compares the
 * payments sent since the last step with the number agreed to. Moves, waits and endings are drawn
 * from one seeded generator, so that a seed names a walk. The trail of moves is printed when a
 * check fails.
 */
#include <QJsonDocument>
#include <QRandomGenerator>
#include <iostream>

#include "api/MainMenuApiHelper.h"
#include "core/Messages.h"
#include "kit/Action.h"
#include "kit/Reading.h"
#include "kit/deeds/OpenDeeds.h"
#include "support/GameTest.h"
#include "support/Shopper.h"

using namespace Trovenna;

namespace {

const QString Payment = "/exchange/deposit-seko", Race = "/races/2", Balances = "/user/user-items";

/// What can be paid for here; the number of each is also its price, by which the server knows it.
struct Offer {
    Question question;
    Deed::Price price;
    Action::Waiting waiting;
    std::function<void(const QByteArray&)> refused;
};
// Each text must keep the form "Pay N?", with N the place in this list counted from 1, because
// AnswerMessage reads from it which payment is being agreed to.
const Offer Offers[] = {
    {{"EXCHANGE", "Pay 1?"}, Deed::Balances, Action::BusyPopup, {}},
    {YesOrNo("UPGRADE", "Pay 2?"), Deed::Unseen, Action::Nothing, [](const auto&) { ShowMessage("", "No"); }},
    {Parting({"DISBAND GUILD", "Pay 3?"}), Deed::Nothing, Action::Nothing, {}},
    {{"SALE", "Pay 4?"}, Deed::Balances, Action::Nothing, {}}};

struct Counter : Component {
    // A deque, because adding to its end leaves the earlier actions where they are and doesn't
    // need to copy or move them.
    std::deque<Action> actions;
    Reading race{this};

    void OnCreated() override {
        // One action for each offer, in the same order, so that Pay finds both at number - 1.
        for (size_t offer = 0; offer < std::size(Offers); ++offer) actions.emplace_back(this);
    }
    void Pay(int number) {
        const Offer& offer = Offers[number - 1];
        actions[number - 1].Run({.deed = Deed("pay", number, {}).CostingEachTime(offer.price),
                                 .question = offer.question,
                                 .send = std::bind_front(MainMenuApiHelper::ExchangeSekoToOrva, number),
                                 .waiting = offer.waiting,
                                 .toast = "Paid",
                                 .refused = offer.refused});
    }
};

/// Somebody who thinks long about each question, while what they have paid for before fails in every way. The
/// seed decides the moves.
struct UndecidedPlayer : GameTest, testing::WithParamInterface<int> {
    void Begin(quint32 seed) {
        chance.seed(seed);
        StartSignedIn();
        counter = &game->Add<Counter>();
        counter->Owner().KeepAcrossScenes();
    }

    void Move() {
        // Lots run from 0 to 99. Below 50 the player asks or answers, from 50 to 95 something
        // happens to the requests, the balances or the deeds, and the last four only let time go
        // by.
        const int lot = chance.bounded(100);
        if (lot < 50) return Popup().startsWith("Messeger") ? AnswerMessage() : Ask();
        if (lot < 55) return End(Payment);
        if (lot < 60) return Read();
        if (lot < 75) return LoseTheLine();
        if (lot < 85) return ChangeBalances();
        if (lot < 96) return LearnThatItWasDone();
        Note("waits");
        Run(chance.bounded(12.));
    }

    void Ask() {
        const int number = 1 + chance.bounded(int(std::size(Offers)));
        if (!Popup().isEmpty() && Popup() != "MiniPopup") return;  // it covers the buttons
        Note(QString("wants %1").arg(number));
        counter->Pay(number);
    }

    void AnswerMessage() {
        static const QRegularExpression payment("Pay (\\d)\\?");
        // A message that is no payment question has no digit to capture, which gives 0. If it is
        // answered at all, it is agreed to, and agreed stays at a number that no offer has.
        const int number = payment.match(Message()).captured(1).toInt();
        if (chance.bounded(2) == 0) return;  // thinks about it
        const bool agrees = number == 0 || chance.bounded(5) > 0;
        Note((agrees ? "OK to " : "Cancel to ") + Message().simplified());
        if (agrees) agreed = number;
        Shopper::Front(agrees ? "m_btnOk" : "m_btnCancel").Press();
    }

    void End(const QString& path) {
        static const std::pair<int, const char*> ends[] = {{200, "{}"},
                                                           {200, "<html>"},
                                                           {400, R"({"message":"Too poor"})"},
                                                           {403, R"({"code":7})"},
                                                           {404, ""},
                                                           {429, ""},
                                                           {500, ""},
                                                           {500, R"({"message":"Down"})"},
                                                           {502, "<html>"},
                                                           {504, ""}};
        // One ending is drawn for all open requests of the path, so two payments under way at once
        // get the same answer.
        const auto& [status, body] = ends[chance.bounded(int(std::size(ends)))];
        Note(path + QString(" gets %1").arg(status));
        for (const auto& request : Open(path)) request->Answer(status, body);
    }

    void Read() {
        MainMenuApiHelper::GetRaceById(2, counter->race.Into(Reading::Told, [](const RaceDetailData&) {}));
        End(Race);
    }

    /// One request after the other hears of it.
    void LoseTheLine() {
        Note("the line is lost");
        // Starts a read so that there is a request of the race to fail before the payment does.
        // The pause between the two lets the game act on the first failure while the payment is
        // still open.
        MainMenuApiHelper::GetRaceById(2, counter->race.Into(Reading::Told, [](const RaceDetailData&) {}));
        for (const QString& path : {Race, Payment}) {
            for (const auto& request : Open(path)) request->Fail(chance.bounded(5) > 0);
            Run(chance.bounded(1.));
        }
    }

    // Finds the requests that still have a callback to call. They are copied out because an answer
    // may make the game send more, and a list that grows must not be looped over meanwhile.
    std::vector<std::shared_ptr<TestHttp::Request>> Open(const QString& path) const {
        std::vector<std::shared_ptr<TestHttp::Request>> open;
        std::ranges::copy_if(game->http->sent, std::back_inserter(open), [&](const auto& request) {
            return request->callback && request->Path().endsWith(path);
        });
        return open;
    }

    void ChangeBalances() {
        Note("the balances change");
        const QByteArray amount = QByteArray::number(chance.bounded(1000));
        Answer(Balances, R"({"data":{"items":[{"item_type":"ORVA_NEW","amount":)" + amount + "}]}}");
        if (chance.bounded(2)) App().ReadBalances(true);
    }

    void LearnThatItWasDone() {
        const int number = 1 + chance.bounded(int(std::size(Offers)));
        Note(QString("%1 was done").arg(number));
        // Names the deed by the same word and number as Pay does, whether or not such a payment
        // was ever made, so the news can also concern one never asked for.
        OpenDeeds::Instance().OnDone({"pay", number});
    }

    /// Whether the server has got anything since the last call that they haven't agreed to since.
    bool HasPaidUnasked() {
        // Going back to 0 makes a yes good for one step. After a yes to 3, a payment of 3 passes
        // in that step; sent a step later it is compared with 0 and reported.
        const int allowed = std::exchange(agreed, 0);
        for (const auto& sent = game->http->sent; heard < sent.size(); ++heard)
            if (sent[heard]->Path().endsWith(Payment) &&
                QJsonDocument::fromJson(sent[heard]->body)["amount"].toInt() != allowed)
                return true;
        return false;
    }

    void Note(const QString& what) {
        trail << what;
        if (qEnvironmentVariableIsSet("UNASKED_TELLS")) std::cout << what.toStdString() << std::endl;
    }

    QRandomGenerator chance;
    Ref<Counter> counter;
    int agreed = 0;    ///< the number of what they have just said yes to
    size_t heard = 0;  ///< how many requests have been looked at
    QStringList trail;
};

}  // namespace

/// For many more: UNASKED_SEED=100 UNASKED_MOVES=500 test_restless --gtest_filter='*Undecided*'.
/// UNASKED_TELLS=1 prints each move as it is made.
TEST_P(UndecidedPlayer, PaysForNothingUnasked) {
    // The eight parameters are added to UNASKED_SEED: 100 gives the seeds 100 to 107, and without
    // it they are 0 to 7.
    Begin(qEnvironmentVariableIntValue("UNASKED_SEED") + GetParam());
    for (int left = qEnvironmentVariable("UNASKED_MOVES", "200").toInt(); left > 0; --left) {
        Move();
        // Must come before the check, so that a payment sent shortly after the yes still falls
        // into the same step.
        Run(0.1 + chance.bounded(1.));
        ASSERT_FALSE(HasPaidUnasked()) << trail.join('\n').toStdString();
    }
    // A walk that never sent a payment would pass every check above without having tested
    // anything.
    EXPECT_GT(game->http->Count(Payment), 0) << "The player got nowhere:\n" << trail.join('\n').toStdString();
}

INSTANTIATE_TEST_SUITE_P(Seeds, UndecidedPlayer, testing::Range(0, 8));
