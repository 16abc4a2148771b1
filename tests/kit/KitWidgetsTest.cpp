/*
 * Drives the small interface widgets inside a running game in a test harness and checks what a
 * player would see. Most cases share one screen that carries all the widgets, built anew for each
 * test after sign-in. A test sets a widget up, presses or types, lets game time pass with Run
 * where the effect needs it, then reads texts, callbacks or signals back. The last case checks the
 * text helpers alone and needs no game.
 */
#include <QBuffer>
#include <QRegularExpression>

#include "core/Messages.h"
#include "kit/AmountField.h"
#include "kit/Texts.h"
#include "kit/Tooltip.h"
#include "kit/horse/HorseSheet.h"
#include "kit/race/RaceFactorConditions.h"
#include "kit/race/RaceFilterPanel.h"
#include "kit/race/RaceTypeTagElement.h"
#include "support/GameTest.h"
#include "support/SampleHorse.h"

using namespace Trovenna;

namespace {

struct WidgetScreen : Component {
    AmountField amount{this, "amount"};
    Countdown countdown{this, "countdown"};
    HorseSheet sheet{this, "sheet"};
    RaceFactorConditions factors{this, "factors"};
    RaceFilterPanel filter{this, "filter"};
    RaceTypeTagElement tag{this, "tag"};
};

struct KitWidgetsTest : GameTest {
    void SetUp() override {
        StartSignedIn();
        screen = &game->Add<WidgetScreen>();
    }
    // The model name is fixed, so an "M" in an expected layer name shows that the layer came from
    // a worn piece and not from a default.
    static WeaponData Piece(const QString& part, const QString& material) {
        WeaponData piece;
        piece.body_part = part;
        piece.material_type = material;
        piece.model_name = "M";
        return piece;
    }
    static QByteArray Png() {
        QBuffer bytes;
        QImage(2, 2, QImage::Format_RGB32).save(&bytes, "PNG");
        return bytes.data();
    }

    WidgetScreen* screen = nullptr;
};

TEST_F(KitWidgetsTest, AnAmountStaysAsTypedUntilEditingEnds) {
    AmountField& field = screen->amount;
    field.cap = [] { return 2000.5; };
    // Columns are the typed text, the text while focused, the text after leaving, and the amount,
    // which must be the same before and after leaving. A comma before exactly three digits groups
    // thousands (1,500 is 1500), while before four it is a decimal mark (1,2345 is 1.2345).
    const std::tuple<const char*, const char*, const char*, double> cases[] = {
        {"1.", "1.", "1", 1},
        {"21,50", "21,50", "21.50", 21.5},
        {"", "", "", 0},
        {"-3", "", "", 0},
        {"abc", "", "", 0},
        {"1,500", "1,500", "1500", 1500},  // as the game writes it
        {"1,000.5", "1,000.5", "1000.5", 1000.5},
        {"1.000,5", "1.000,5", "1000.5", 1000.5},
        {"1,2345", "1,2345", "1.2345", 1.2345},
        {"5,000", "5,000", "2000.5", 2000.5},  // no cap rewrites what may become 5,0001
        {"２５．５", "25.5", "25.5", 25.5},
        {"1.2.3", "", "", 0},
        {"0.000001", "0.00000", "0.00000", 0},
        {"007", "007", "7", 7},
        {"5000", "2000.5", "2000.5", 2000.5},
    };
    for (const auto& [typed, shown, left, amount] : cases) {
        // Clears what the previous row left behind, so that each row starts from an empty field.
        field.SetTextSilently({});
        field.Focus();
        field.Type(typed);
        EXPECT_EQ(field.GetText(), shown) << typed;
        EXPECT_EQ(field.Amount(), amount) << typed;
        field.Leave();
        EXPECT_EQ(field.GetText(), left) << typed;
        EXPECT_EQ(field.Amount(), amount) << typed;
    }
    // Without a cap the length is still limited: of 15 typed digits 14 remain.
    field.cap = {};
    field.Type("123456789012345");
    EXPECT_EQ(field.GetText(), "12345678901234");
}

TEST_F(KitWidgetsTest, ACountdownEndsOnceAlsoOverAStayInTheBackground) {
    int ended = 0;
    // The duration is in milliseconds while Run counts seconds: after 5 s, 60.5 s are left, shown
    // rounded down as 00:01:00.
    screen->countdown.For(65'500, {.before = "Live in ", .ended = {screen, [&] { ++ended; }}});
    Run(5);
    EXPECT_EQ(screen->countdown.GetText(), "Live in 00:01:00");
    // Outlasts the remaining minute, so the end falls into the background stay. The display must
    // stop at zero and the callback must still come, once.
    game->Background(100);
    Run(1);
    EXPECT_EQ(screen->countdown.GetText(), "Live in 00:00:00");
    EXPECT_EQ(ended, 1);
}

TEST_F(KitWidgetsTest, LayersAreNamedAfterWhatTheHorseWears) {
    // Joins the seven layer names in a fixed order, so an unused layer shows as nothing between
    // two bars. With nothing worn, the body, glasses and shoes remain.
    const auto names = [](const QString& hair, const QList<WeaponData>& worn) {
        const auto all = HorseAvatarUIController::GetHorseAvatarNameInfo("body", "R", "C", hair,
                                                                         {.color_code = "#A1"}, worn);
        return QStringList{all.bodyBloodLineURL,    all.bodySkinAvatarName, all.armorHeadAvatarName,
                           all.armorBodyAvatarName, all.armorLegAvatarName, all.glassAvatarName,
                           all.shoesAvatarName}
            .join(u'|');
    };
    EXPECT_EQ(names("WHITE", {}), "body|||||g_C|sh_R");
    EXPECT_EQ(
        names("WHITE", {Piece("?", "characteristic_runtype"), Piece("HEAD", "NONE"), Piece("BODY", "odd")}),
        "body||M_C_R||||sh_R");
    // A SKIN piece replaces the plain body layer, and a LEG piece takes the shoes away; the
    // glasses stay.
    EXPECT_EQ(names("WHITE", {Piece("SKIN", ""), Piece("LEG", "RUNTYPE"), Piece("BODY", "NONE")}),
              "|M_WHITE||M|M_R|g_C|");
    // This hair value adds the colour code to the skin's name. Its # must appear as %23, since a
    // bare # would start the fragment of a URL.
    EXPECT_EQ(names("SAME_BODY", {Piece("SKIN", "")}), "|M_SAME_BODY_%23A1||||g_C|sh_R");
}

TEST_F(KitWidgetsTest, APortraitThatComesLateBelongsToNoOtherHorse) {
    HorseAvatarUIController& avatar = screen->sheet.avatar;
    QList<int> complete;
    // The second horse is set before any picture of the first has arrived, so requests for both
    // are open together.
    for (int number : {1, 2})
        avatar.SetAvatar(SampleHorse(number), {screen, [&, number] { complete << number; }});
    // Loops over a copy, because answering a request may send further ones and change the list.
    // The body picture of horse 2 is held back, so the portrait must stay empty and incomplete
    // whatever else arrives.
    for (const auto& request : std::vector(game->http->sent))
        if (request->Path().endsWith(".png") && !request->Path().endsWith("horse_2.png"))
            request->Answer(200, Png());
    Run(1);
    EXPECT_FALSE(avatar._imgBodyAvatar.GetSprite());
    EXPECT_TRUE(complete.isEmpty());

    game->http->Find("horse_2.png")->Answer(200, Png());
    Run(1);
    EXPECT_TRUE(avatar._imgBodyAvatar.GetSprite());
    // The callback given for horse 1 is dropped for good, not merely delayed.
    EXPECT_EQ(complete, QList<int>{2});
}

TEST_F(KitWidgetsTest, AnAbilityOffersASlotForEachStarItLacks) {
    HorseDetailData horse = SampleHorse();
    horse.list_horse_ability = {{.id = 1, .level = 0, .name_en = "Long"},
                                {.id = 8, .level = 1, .name_en = "Turf"}};
    // Occupies the first slot with an item of another owner, so pressing that slot must raise no
    // signal.
    BoostEquippedData doping{.position = 1, .slot = "TURF", .item_owner = {.id = 99}};
    doping.boost.boost_type = "ABILITY";
    horse.boost_items_equipped = {doping};
    QList<int> tapped;
    Signals::Get<OnDopingSlotTapped>().AddListener(screen, [&](const DopingSlot& slot) {
        EXPECT_EQ(slot.type, BoostSlotType::TURF);
        tapped << slot.position;
    });

    auto& rows = screen->sheet.abilities.m_abilityElements;
    // Presses every slot in both modes. The single 2 in the list comes from the usable pass; the
    // read-only one must add nothing.
    for (auto slots : {HorseSheet::Usable, HorseSheet::ReadOnly}) {
        screen->sheet.Init(horse, slots);
        for (ButtonAddDoping& slot : rows[0].btnAddDopings) slot.btnClick.Press();
        EXPECT_EQ(rows[0].greenStars.Level(), 1);
    }
    EXPECT_EQ(tapped, QList<int>{2}) << "the first is another player's, the third isn't offered";
    EXPECT_FALSE(rows[2].IsShown());
}

TEST_F(KitWidgetsTest, ATooltipExplainsAFactorAndDoesNotOutliveItsRace) {
    // The flags name what is switched off: doping set to true reads as disabled, and bloodline
    // left unset reads as enabled.
    screen->factors.Setup({.doping = true});
    Button& doping = screen->factors.factors[5].button;
    doping.Press();
    Run(0.5);
    EXPECT_EQ(Read("_textTitle"), "Doping");
    EXPECT_EQ(Read("_textInfo"), "Dopping effect has been disabled.\nIt will not affect race logic.");
    // A new setup must close the open tooltip at once, with no Run in between.
    screen->factors.Setup({});
    EXPECT_FALSE(Tooltip::IsShownFor(doping));

    screen->factors.factors[4].button.Press();
    EXPECT_EQ(Read("_textInfo"), "Bloodline effect for the race is enabled.\nIt will affect the race logic.");
    screen->Owner().SetActive(false);
    Run(0.1);
    EXPECT_FALSE(Tooltip::IsShownFor(screen->factors.factors[4].button));
}

TEST_F(KitWidgetsTest, ATooltipGoesWithATapOfAnyFinger) {
    // This finger is down before the tooltip opens and stays down. Resting must not close the
    // tooltip, yet a second finger's touch must, even though the first was never lifted.
    game->world.input.Touch(Input::Began, {5, 5}, 1);  // rests
    Run(0.1);
    Button& doping = screen->factors.factors[5].button;
    doping.Press();
    Run(0.1);
    EXPECT_TRUE(Tooltip::IsShownFor(doping));
    game->world.input.Touch(Input::Began, {9, 9}, 2);
    Run(0.1);
    EXPECT_FALSE(Tooltip::IsShownFor(doping));
}

TEST_F(KitWidgetsTest, ATagTakesItsBubbleAlongAndNoOtherPopup) {
    RaceTypeTagElement::AssignDefaultValueForDicRaceTypeInfo();
    screen->tag.Init("PAID");
    screen->tag.Init("free");
    EXPECT_EQ(screen->tag.txtRaceType.GetText(), "TALIN");
    screen->tag.btnShowInfo.Press();
    EXPECT_TRUE(Read("textInfo").startsWith("This is a type of race with fees and prizes."));
    screen->tag.Init("FREE");  // its cell has taken another race
    Run(1);
    // Read throws when it finds no such text, which serves here as proof that the bubble is gone.
    EXPECT_THROW(Read("textInfo"), std::runtime_error);

    screen->tag.btnShowInfo.Press();
    // Opens a message over the bubble, so that hiding the tag's screen shows whether it closes its
    // own bubble or whatever popup is on top.
    ShowMessage("Other", "News");
    screen->Owner().SetActive(false);
    Run(1);
    EXPECT_EQ(Message(), "Other: News");
    EXPECT_THROW(Read("textInfo"), std::runtime_error);
}

TEST_F(KitWidgetsTest, TheFilterPanelKeepsOnlyWhatWasApplied) {
    RaceFilterPanel& filter = screen->filter;
    ParameterTable query{{"region", "TOKYO"}};
    // Merges the chosen values key by key, so a key the panel left out would keep its old value. A
    // cleared region must therefore come back explicitly as an empty value.
    const auto open = [&] {
        filter.Setting(query, {screen, [&](const ParameterTable& chosen) {
                                   for (const auto& [key, value] : chosen) query[key] = value;
                               }});
    };
    open();
    EXPECT_EQ(filter.region.Value(), 1);
    filter.region.Choose(0);
    filter.raceType.Choose(2);
    filter._btnApply.Press();
    EXPECT_FALSE(filter.IsShown() || !query.Value("region").IsNone());
    EXPECT_TRUE(query.Value("privateRace").ToBool());

    open();
    // Chosen but closed without applying, so the next opening must show region 0 and race type 2
    // from the earlier apply.
    filter.region.Choose(2);
    filter.btnClose.Press();
    open();
    EXPECT_EQ(std::pair(filter.region.Value(), filter.raceType.Value()), std::pair(0, 2));
}

TEST(TextsTest, CareersAndRates) {
    const Career career{.total_number_of_races = 3, .first_count = 1, .second_count = 1};
    EXPECT_EQ(Texts::Career(career), "<color=#E8A106>3</color> 1/1/0");
    // One win in 3 races gives 33.33%, and first and second places together, 2 of 3, give 66.67%.
    // With no races there is nothing to divide by, hence the dashes.
    EXPECT_EQ(Texts::WinRates(career), "33.33% - 66.67%");
    EXPECT_EQ(Texts::WinRates({}), "---");
    EXPECT_EQ(Texts::LastRaces({1, 9}), "<color=#eadc35>1</color>-<color=#3ac3c8>9</color>");
    // Tags inside either name must come out as plain text and not as formatting.
    EXPECT_FALSE(RichText::ToHtml(Texts::Name("<b>x", "<i>"), {}).contains(QRegularExpression("<[bi]>")));
}

}  // namespace
