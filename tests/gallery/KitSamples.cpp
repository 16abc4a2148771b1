// The looks that the features share.
#include "engine/controls/Rows.h"
#include "engine/data/Record.h"
#include "gallery/SignIn.h"
#include "kit/PagedList.h"
#include "kit/Pictures.h"
#include "kit/Texts.h"
#include "kit/horse/HorseSheet.h"
#include "kit/horse/SubAvatar.h"
#include "kit/item/ItemCard.h"
#include "kit/item/RewardInfoElement.h"
#include "kit/race/RaceFactorConditions.h"
#include "kit/race/RaceFilterPanel.h"
#include "kit/race/RaceTypeTagElement.h"

using namespace Trovenna;

namespace {

// Varies a sample horse by its number, so that neighbouring rows differ. Horse 3 has the guild tag
// and all three flags, horse 2 has neither, and horse 1 has only the tag.
HorseDetailData RichHorse(int number) {
    HorseDetailData horse = SampleHorse(number);
    horse.guild.guild_tag = number % 2 ? "ACE" : "";
    // The comparison is worked out first and then assigned from right to left, so the three flags
    // agree: true for 3, 6, 9 and 12.
    horse.is_new_record = horse.msp_details.msp = horse.equipped_boost_item = number % 3 == 0;
    // The boost and the helmet go to each horse made here, whatever the flags above say.
    BoostEquippedData doping{.amount = 2, .position = 1, .slot = "TURF", .item_owner = {.id = 7}};
    doping.boost.boost_type = "ABILITY";
    doping.boost.img = PictureAddress("items/TURF_BALM.png");
    horse.boost_items_equipped = {doping};
    WeaponData helmet;
    helmet.active = true;
    helmet.body_part = "HEAD";
    horse.weapon_items_equipped = {helmet};
    return horse;
}

// One row of the table. Its controls are bound by the names given here, which have to match those
// in the view.
struct HorseRow : Cell<HorseDetailData> {
    Image imgHorse{this, "imgHorse"};
    Text txtName{this, "txtName"};
    Text txtCareer{this, "txtCareer"};
    Text txtPrize{this, "txtPrize"};
    ClassElement badge{this, "badge"};
    RaceTypeTagElement tag{this, "tag"};
    RaceFactorConditions factors{this, "factors"};

    void UpdateContent(const std::shared_ptr<HorseDetailData>& horse) override {
        DownloadSpriteManager::Instance()->GetHorseAvatar(horse->avatar, Awaited(imgHorse));
        txtName.SetText(Texts::Name(horse->name, horse->guild.guild_tag));
        txtCareer.SetText(Texts::Career(horse->career));
        // The amount grows with the id and has a fraction for odd ids: 1250.5 for id 1, 2501 for
        // id 2.
        txtPrize.SetText(Texts::Coins(1250.5 * horse->id, "TALIN_NEW"));
        // The horse with id 4 overrides its racing class, so that the free style badge appears
        // among the others.
        badge.InitOrFreeStyle(horse->id == 4 ? "FreeStyle" : horse->racing_class);
        // The remainder keeps the cast within the values 0 to 3: ids 1 to 4 give 1, 2, 3 and 0.
        tag.Init(EnumName(RaceTypeTag(horse->id % 4)));
        factors.Setup({.weather = horse->id == 2, .doping = horse->id == 2});
    }
};

// A page of common controls around a paged list. OnCreated fills the fixed parts; the list stays
// unstarted until a sample calls Answer.
struct TableSheet : Component {
    Button btnBack{this, "btnBack"};
    Button btnSearch{this, "btnSearch"};
    DropDown tabs{this, "tabs"};
    DropDown classes{this, "classes"};
    DropDown region{this, "region"};
    Text txtBalance{this, "txtBalance"};
    RaceFilterPanel filter{this, "filter"};
    PagedList<HorseRow> horses{this, "horses", {.cellSize = 112, .spacing = 10}};

    void OnCreated() override {
        tabs.SetOptions(QStringList{"Current", "History"});
        classes.SetOptions(QStringList{"All", "Class 1", "Class 2", "Class 3", "Free style"});
        region.SetOptions(QStringList{"All regions", "TOKYO", "SEOUL"});
        txtBalance.SetText("1,250.5");
        horses.manner = Reading::Quiet;
    }
    // Feeds the list from memory instead of the network. A status of 0 means that no answer comes,
    // which leaves the list loading.
    void Answer(int status, int count) {
        HorseDetailListDataResponse answer{200, {.total_page = count > 0 ? 12 : 0}};
        for (int number = 1; number <= count; ++number) answer.data.records << RichHorse(number);
        // The source keeps its own copy of the answer, since the list may ask after this method
        // has returned. It ignores the parameters, so each page asked for brings the same horses.
        horses.From([=](const ParameterTable&, const CallbackFor<HorseDetailListDataResponse>& callback) {
            // The body is the same for any status: the failed sample sends 500 with a record that
            // itself says 200.
            if (status != 0) callback.Answer(status, WriteRecord(answer));
        });
        // The source has to be set before the list starts, because starting asks for page 1.
        horses.Start({{"page", 1}});
    }
};

struct HorseSheetSheet : Component {
    Button btnBack{this, "btnBack"};
    HorseSheet sheet{this, "sheet"};
    List<CheckedSubAvatar> strip{this, "strip", {.cellSize = 200, .spacing = 8, .horizontal = true}};

    void OnCreated() override {
        // Number 3 is chosen because RichHorse gives it the tag as well as the three flags, which
        // fills more of the sheet.
        sheet.Init(RichHorse(3), HorseSheet::Usable);
        sheet.btnAddEnergy.SetShown(true);
        List<CheckedSubAvatar>::Items items;
        for (int number = 1; number <= 12; ++number) items.push_back(SubAvatar::ItemFor(SampleHorse(number)));
        // Indexes start at 0 and horses at 1: the selected item is horse 3, the one on the sheet,
        // and the lent one is horse 5. Both are marked before the items reach the strip.
        items[2]->selected = true;
        items[4]->Data->own_status = "LENDING";
        strip.UpdateItems(items);
    }
};

struct CardSheet : Component {
    Button btnBack{this, "btnBack"};
    HorseCard horses[3]{{this, "horse0"}, {this, "horse1"}, {this, "horse2"}};
    ItemCard items[6]{{this, "item0"}, {this, "item1"}, {this, "item2"},
                      {this, "item3"}, {this, "item4"}, {this, "item5"}};
    Text txtPrice{this, "txtPrice"};
    Rows<RewardInfoElement> rewards{this, "rewards"};

    void OnCreated() override {
        // Horses 1 to 3 are used, so only the last card carries the flags that depend on 3.
        for (int i = 0; i < 3; ++i) horses[i].Init(RichHorse(i + 1));
        horses[0].txtStatus.SetText("ON MARKET");
        txtPrice.SetText("120");
        // Holds one picture for each of the six cards; the loop below reads it by the same index.
        const QStringList pictures{"STORM_GUARD_HEAD",  "STORM_GUARD_BODY",  "STORM_GUARD_LEG",
                                   "EMBER_DRAGON_SKIN", "EMBER_DRAGON_HEAD", "CARROT"};
        // The index drives the level, the rarity and the price: card 0 costs 25.5 and card 4 costs
        // 127.5. Card 2 has a longer name, and card 5 gets an empty string for its price.
        for (int i = 0; i < 6; ++i)
            items[i].Init({.level = i,
                           .name = i == 2 ? "Storm Guard Leg Plates" : "Storm Guard",
                           .rarity_type = EnumName(RarityType(i)),
                           .img = PictureAddress("items/" + pictures[i] + ".png")},
                          i == 5 ? QString() : Texts::Coins(25.5 * (i + 1), "SEKO"));
        items[1].objSelected.SetShown(true);
        // The two rewards show both forms: a named item with a picture and a rarity, then a bare
        // currency icon with an amount.
        rewards.Add().Setup({}, PictureAddress("items/STORM_GUARD_HEAD.png"), "Storm Guard Helmet", "EPIC",
                            {});
        rewards.Add().Setup(Sprite::FromAsset("icons/currency/ORVA_NEW.png"), {}, {}, {}, "250");
    }
};

// Puts a component on a view from the gallery and then changes it. Sheet must be named at the
// call, because it can't be deduced from a lambda passed for the std::function.
template <class Sheet>
Sample Of(const QString& name, const QString& looks, std::function<void(Sheet&)> change = [](Sheet&) {}) {
    return {"kit-" + name, [=](TestGame& game) {
                Gallery::SignIn(game);
                // The view is added before the component, whose members refer to the view's
                // controls by name.
                Object& object = game.world.scenes.Active().Add("sheet", [&](Object& sheet) {
                    sheet.GetPlacement().SetOrder(5);
                    sheet.Add<View>("gallery/" + looks + ".qml");
                    sheet.Add<Sheet>();
                });
                // The sheet gets a moment to be set up before the change is applied to it.
                game.Run(0.2);
                change(*object.Get<Sheet>());
            }};
}

Samples KitSamples() {
    // Names the three things that tell the table samples apart. For instance, (0, 0) keeps
    // loading, (200, 0) is an empty page and (500, 0) a failure.
    const auto table = [](const QString& name, int status, int count) {
        return Of<TableSheet>(name, "KitTableSheet", [=](TableSheet& sheet) { sheet.Answer(status, count); });
    };
    return {
        table("table", 200, 10),
        table("table-loading", 0, 0),
        table("table-empty", 200, 0),
        table("table-failed", 500, 0),
        Of<TableSheet>("filter", "KitTableSheet", [](TableSheet& sheet) { sheet.filter.Setting({}, {}); }),
        Of<HorseSheetSheet>("horse-sheet", "KitHorseSheet"),
        Of<HorseSheetSheet>("tooltip", "KitHorseSheet",
                            [](HorseSheetSheet& view) {
                                // The layout is settled first, so that the button is in its final
                                // place when the press opens its details.
                                view.sheet.LayOutNow();
                                view.sheet.traits.bloodline._btnShowDetail.Press();
                            }),
        Of<CardSheet>("cards", "KitCardSheet"),
    };
}

const Gallery::Room kitRoom(KitSamples);

}  // namespace
