/*
 * Plays the game by lots drawn from one seeded generator. A move may first upset the server, then
 * draws a spot by weight, taps or swipes it, perhaps types, lets time pass and answers the wallet.
 * Use counts the touches of each name, which makes that name less tempting in the next draw.
 * GoHome calms the server and draws with other weights, which favour the ways out. Begin has to
 * run first, since m_requests is null until then.
 */
#include "restless/RestlessPlayer.h"

#include <QRegularExpression>
#include <cmath>

#include "app/GameScenes.h"
#include "engine/controls/InputField.h"
#include "server/SampleWorld.h"

using namespace engine;

namespace {

constexpr double FrameTime = 0.1;

const QStringList OddTexts{"",
                           " ",
                           "0",
                           "1",
                           "3",
                           "12.5",
                           "-1",
                           "0.0000001",
                           "1e9",
                           "999999999999999999999",
                           ".",
                           "nan",
                           "Blue",
                           "a b&c=d#e?f%20",
                           "<b><size=900>x",
                           "\"}],\\",
                           "%1 {0}",
                           "../../x",
                           "' OR 1=1 --",
                           "말🐎\u202Eうま",
                           "two\nlines",
                           "horse123",
                           QString("Long and winding ").repeated(40)};

const QStringList Rubbish{"",
                          "<html>Bad gateway</html>",
                          "null",
                          "[]",
                          "{}",
                          R"({"code":200})",
                          R"({"code":200,"data":null})",
                          R"({"code":200,"data":[]})",
                          R"({"code":200,"data":{}})",
                          R"({"code":200,"data":"text"})",
                          R"({"code":200,"data":{"records":[{"id":1},)",
                          R"({"code":200,"data":{"total":-5,"page":99,"limit":0,"records":[{},null]}})",
                          R"({"code":200,"data":{"total":2147483647,"records":[{}],"nonce":"x"}})"};

/// The way back tempts little, or no form would ever be filled; nor does what only scrolls or darkens.
double Appeal(const TouchScreen::Spot& spot) {
    static const QRegularExpression back(": .*(btnBack|Close|Cancel$|btnNo$|Logout)");
    // Names read "looks: control", so the pattern looks behind the colon. A back button weighs
    // 0.1, a Selectable 1, and the rest, spots without a control included, 0.3.
    if (spot.name.contains(back)) return 0.1;
    return qobject_cast<Selectable*>(spot.control) ? 1 : 0.3;
}

/// How much a spot looks like the way out of where the player is.
double Homeward(const TouchScreen::Spot& spot) {
    static const QRegularExpression out(
        ": .*(btnBack|Close|Cancel$|btnNo$|btnOk|Leave$|MainMenu|Exit|Quit|Retry|LoginMetamask)",
        QRegularExpression::CaseInsensitiveOption);
    return spot.name.contains(out) ? 1000 : 1;
}

}  // namespace

void RestlessPlayer::Begin(quint32 seed, const QString& email) {
    m_chance.seed(seed);
    m_email = email;
    Start(":memory:", TROVENNA_ASSETS);
    server::AddSampleWorld(server->World());
    game.phone->picture = TROVENNA_ASSETS "/pictures/app_icon.png";

    // The watch takes over the game's network and then its place, before the first scene loads, so
    // that whatever the scene sends is seen. The game owns the watch; m_requests merely points at
    // it.
    auto watch = std::make_unique<RequestWatch>(std::move(game.world.device.http));
    m_requests = watch.get();
    game.world.device.http = std::move(watch);

    Trovenna::DefineScenes(game.world.scenes);
    game.world.scenes.Load("SplashScene");
}

void RestlessPlayer::Move(const QString& favourite) {
    if (OneIn(25)) Disturb();
    const auto novelty = [&](const auto& spot) {
        const double liking = spot.name.contains(favourite, Qt::CaseInsensitive) ? 100 : 1;
        // The weight falls with the square of the uses: a favourite Selectable starts at 100 and
        // after 9 touches is down to 100 / 10² = 1, level with an ordinary one that is still
        // untouched.
        return liking * Appeal(spot) / std::pow(1 + m_uses.value(spot.name), 2);
    };
    if (const auto touch = Choose(novelty)) Use(*touch);
    Wait(AnyOf<double>({0, 0.1, 0.3, 0.5, 0.5, 0.8}));
    AnswerWallet(true);
}

bool RestlessPlayer::GoHome() {
    Note("the server behaves again, and the player goes home");
    CalmServer();

    QMap<QString, int> tried;
    const auto promise = [&](const auto& spot) {
        // The fourth power soon gives up a way out that leads nowhere: after 4 taps it weighs 1000
        // / 625 = 1.6, after 5 taps 1000 / 1296, less than an untried spot of any other kind.
        return Homeward(spot) / std::pow(1 + tried.value(spot.name), 4);
    };
    for (int step = 0; step < 60; ++step) {
        // The first 20 steps wait a second each, the later ones three, which leaves slow scenes
        // time to finish.
        Wait(step < 20 ? 1 : 3);
        AnswerWallet(false);
        if (IsHome()) return true;
        if (const auto touch = Choose(promise)) {
            ++tried[touch->spot.name];
            Note("taps " + touch->spot.name);
            // Must come before the tap: what the tap sends is then compared with nothing older,
            // save requests still on the way.
            m_requests->PlayerActs();
            m_screen.Tap(touch->point);
        }
    }
    return false;
}

QStringList RestlessPlayer::Faults() const {
    QStringList faults = m_screen.Warnings() + m_mistyped;
    for (const QString& request : m_requests->SentTwice()) faults << "Sent twice: " + request;
    faults.removeDuplicates();
    return faults;
}

QString RestlessPlayer::Trail() const {
    return m_trail.join('\n');
}

/// Draws lots among the spots by their weights, and takes the first that nothing covers.
std::optional<RestlessPlayer::Touch> RestlessPlayer::Choose(const Weigh& weigh) {
    std::multimap<double, TouchScreen::Spot> lots;
    const std::vector<TouchScreen::Spot> spots = m_screen.Spots();
    QHash<QString, int> alike;
    for (const auto& spot : spots) ++alike[spot.name];
    // The smallest lot wins, and a spot's chance to have it is in proportion to its weight. Spots
    // of one name share a single weight, or long lists would take most touches. A draw of 0.5
    // gives 0.69 for weight 1, 6.9 for each of ten such rows, and 0.0069 for weight 100. The draw
    // is below 1, so the logarithm never meets zero.
    for (const auto& spot : spots)
        lots.emplace(-std::log(1 - m_chance.generateDouble()) * alike[spot.name] / weigh(spot), spot);
    // The map is sorted by lot, so the search for a free point stops at the first spot that has
    // one.
    for (const auto& [lot, spot] : lots)
        if (const auto point = m_screen.WhereToTouch(spot)) return Touch{spot, *point};
    return {};
}

void RestlessPlayer::Use(const Touch& touch) {
    ++m_uses[touch.spot.name];
    m_requests->PlayerActs();
    if (touch.spot.item->inherits("QQuickFlickable") || OneIn(40)) {
        Note("swipes " + touch.spot.name);
        // From -30 to 9 steps, so the wheel mostly turns towards the player, which scrolls down.
        if (OneIn(2)) return m_screen.TurnWheel(touch.point, m_chance.bounded(-30, 10));
        return m_screen.Swipe(touch.point, {m_chance.bounded(1920.), m_chance.bounded(1080.)});
    }
    Note("taps " + touch.spot.name);
    // Equal weights here: the second finger lands on whatever is free, without regard to
    // favourites or earlier uses.
    const auto another = OneIn(10) ? Choose([](const auto&) { return 1; }) : std::nullopt;
    if (another) Note("and with another finger " + another->spot.name);
    if (OneIn(3))
        m_screen.Tap(touch.point);
    else
        m_screen.Touch(another ? QList{touch.point, another->point} : QList{touch.point});
    if (qobject_cast<InputField*>(touch.spot.control)) {
        if (OneIn(2)) TapAgain(touch);
        // The control is looked up again because frames have passed in TapAgain, and the field may
        // be gone with its popup; the QPointer is null then.
        if (auto* field = qobject_cast<InputField*>(touch.spot.control)) Write(*field);
        return;
    }
    if (!OneIn(5)) return;
    Wait(AnyOf<double>({0, 0.1}));
    // A spot that has moved, vanished or been covered gives another point or none, and is left
    // alone.
    if (m_screen.WhereToTouch(touch.spot) != touch.point) return;
    Note("taps it again");
    // PlayerActs is not called for this second tap, so a button that sends its request once per
    // tap shows up as sent twice.
    m_screen.Tap(touch.point);
}

/// Many tap a field twice, anywhere on it, or once more where they have closed the keyboard.
void RestlessPlayer::TapAgain(const Touch& touch) {
    // One time in three the keyboard is closed first, and two seconds pass before the next tap.
    if (OneIn(3)) {
        m_screen.CloseKeyboard();
        Wait(2);
    }
    Wait(AnyOf<double>({0, 0.1, 0.7}));
    auto* field = qobject_cast<InputField*>(touch.spot.control);
    if (!field) return;
    const QRectF box = field->ScreenRect();
    // Heights count from the bottom edge, and the shares of the width reach from rim to rim.
    const QPointF point(box.left() + box.width() * AnyOf<double>({0.01, 0.1, 0.5, 0.99}),
                        box.bottom() - AnyOf<double>({3, 40, 90}));
    // The point may lie under something else by now, or outside what the field takes touches on.
    if (m_screen.ControlAt(point) != field) return;
    Note("taps it again");
    m_screen.Tap(point);
    const auto content = field->GetContent();
    if (content == InputField::WholeNumber || content == InputField::DecimalNumber) TypeOver(*field);
}

/// The next key replaces an amount that was tapped.
void RestlessPlayer::TypeOver(InputField& amount) {
    const QString before = amount.GetText();
    // An empty field has nothing to replace, and one without focus would not get the key.
    if (before.isEmpty() || !amount.IsFocused()) return;
    m_screen.Type("7");
    const QString after = amount.GetText();
    // A 7 typed over "12" should leave "7". A longer text that contains the 7, such as "127",
    // shows that the old amount stayed. One without a 7 is not counted.
    if (after.contains('7') && after.size() > before.size())
        m_mistyped << amount.Name() + ": 7 over " + before + " makes " + after;
}

void RestlessPlayer::Write(InputField& field) {
    QString text = AnyOf(OddTexts);
    // The upper bound is left out: 1 to 999 where any text may stand, otherwise 1 to 29.
    if (OneIn(2))
        text = QString::number(m_chance.bounded(1, field.GetContent() == InputField::Any ? 1000 : 30));
    // Three times in four the right email or password goes in, or the player would hardly ever get
    // past signing in.
    const bool knowsEmail = field.Name().endsWith("inputEmail") && !OneIn(4);
    const bool knowsPassword = field.Name().endsWith("inputPassword") && !OneIn(4);
    if (knowsEmail) text = m_email;
    if (knowsPassword) text = server::SampleData::Password;
    const bool composes = !knowsEmail && !knowsPassword && OneIn(2);
    Note((composes ? "composes " : "types ") + text.left(30).simplified());
    // Composed text goes to whatever item has the focus, typed text straight to this field.
    composes ? m_screen.Compose(text) : field.Type(text);
    if (OneIn(4)) m_screen.PressKey(AnyOf<Qt::Key>({Qt::Key_Return, Qt::Key_Tab}));
}

void RestlessPlayer::Disturb() {
    const auto order = [this](const QString& path, const QByteArray& body = {}) {
        Note("the server is told " + path + ' ' + QString::fromUtf8(body));
        Order(path, body);
    };
    // Of 100 lots, 80 spoil answers, 4 drop the socket, 3 silence the server, 5 set up a race, 1
    // ends the session, and the last 7 leave the game for a while.
    const int lot = m_chance.bounded(100);
    if (lot < 80) return SpoilAnswers();
    if (lot < 84) return order("/socket/drop");
    if (lot < 87) return order("/silence", R"({"seconds": 4})");
    if (lot < 92) return order("/races/new", R"({"startsIn": 20, "player": ")" + m_email.toUtf8() + R"("})");
    if (lot < 93) return order("/sessions/expire", R"({"email": ")" + m_email.toUtf8() + R"("})");
    const int seconds = AnyOf<int>({2, 20, 500});
    Note(QString("leaves the game for %1 s").arg(seconds));
    // The clock counts in milliseconds and Background in seconds; both have to move by the same
    // span.
    clock.Advance(seconds * 1000);
    game.Background(seconds);
}

void RestlessPlayer::SpoilAnswers() {
    // All candidates are built, with their own lots, before one is picked. A value listed twice,
    // such as 500 or 2000, is twice as likely as its neighbours.
    QJsonObject order = AnyOf<QJsonObject>({
        {{"status", 400}},
        {{"status", AnyOf<int>({401, 403, 404, 409, 429, 500, 500, 502, 503, 504})}},
        {{"drop", true}},
        {{"delay", AnyOf<int>({500, 2000, 2000, 12'000})}},
        {{"body", AnyOf(Rubbish)}},
        {{"body", AnyOf(Rubbish)}, {"status", AnyOf<int>({200, 400})}},
    });
    order["path"] = "/*";
    order["times"] = AnyOf<int>({1, 1, 2, 4});
    const QByteArray text = QJsonDocument(order).toJson(QJsonDocument::Compact);
    Note("the next answers: " + QString::fromUtf8(text));
    Order("/answers", text);
}

void RestlessPlayer::CalmServer() {
    Call("DELETE", "/control/answers");
    Order("/silence", R"({"seconds": 0})");
}

void RestlessPlayer::AnswerWallet(bool isCareless) {
    // Other opened addresses are no questions to the wallet, so they are dropped before the check
    // for an open one.
    game.phone->opened.removeIf([](const QString& address) { return !address.contains("action="); });
    if (game.phone->opened.isEmpty()) return;
    if (isCareless && OneIn(8)) {
        Note("comes back from the wallet without an answer");
        game.phone->opened.clear();
        return game.Background(5);
    }
    // On the way home the wallet always approves; during play it refuses one time in five.
    const QString decision = isCareless && OneIn(5) ? "refuse" : "approve";
    Note("in the wallet: " + decision);
    CalmServer();  // it plays the wallet too
    DecideInWallet(State().accounts.FindByEmail(m_email)->address, decision);
    // CalmServer has just removed the bad answers, so new ones may be ordered for what follows the
    // decision.
    if (isCareless && OneIn(5)) SpoilAnswers();
    Wait(isCareless ? 0.5 : 3);
}

void RestlessPlayer::Wait(double seconds) {
    // The condition is never true, so the time alone ends the wait; it is there to refresh the
    // screen. Half a frame is taken off so that rounding cannot add one: 0.5 s becomes 0.45,
    // between the fourth and fifth step of 0.1.
    PlayUntil([this] { return m_screen.Refresh(), false; }, seconds - FrameTime / 2, FrameTime);
    m_screen.Refresh();
}

bool RestlessPlayer::IsHome() const {
    return std::ranges::any_of(m_screen.Spots(), [this](const auto& spot) {
        // The button must also be free to touch: with a popup over it the player is not home yet.
        return spot.name.endsWith(": m_btnOpenRace") && m_screen.WhereToTouch(spot);
    });
}

void RestlessPlayer::Note(const QString& move) {
    m_trail << QString("%1 s: %2").arg(game.time->sinceStart, 0, 'f', 1).arg(move);
    // Just the last 100 notes are kept, so a long round still prints a readable trail.
    if (m_trail.size() > 100) m_trail.removeFirst();
    if (qEnvironmentVariableIsSet("RESTLESS_TELLS")) qInfo().noquote() << m_trail.last();
}
