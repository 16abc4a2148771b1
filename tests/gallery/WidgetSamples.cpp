/*
 * Lays out the game's stock widgets on four sheets and puts them into fixed states, so that a few
 * pictures show their variants side by side. Each sheet is a component whose members bind widgets
 * to names, and its OnCreated fills them with text, choices and locks. Show turns a sheet into a
 * sample that adds an object with the sheet's QML looks and then the sheet itself. The list of
 * samples goes to the gallery, whose main renders them one by one; no sample here signs in.
 */
#include "content/SpriteManager.h"
#include "engine/View.h"
#include "gallery/Gallery.h"
#include "spare/widgets/ButtonToggle.h"
#include "spare/widgets/CustomPagingUI.h"
#include "spare/widgets/ToggleUI.h"
#include "ui/widgets/AnimatedIcon.h"
#include "ui/widgets/ButtonPaging.h"
#include "ui/widgets/GroupStarElement.h"
#include "ui/widgets/InputFieldSprite.h"
#include "ui/widgets/TextDropdownCustom.h"
#include "ui/widgets/TextHyperLink.h"
#include "ui/widgets/TreeMenu.h"
#include "ui/widgets/lists/DataScrollView.h"

using namespace Trovenna;

namespace {

// Holds several copies of most widgets under different names; copies of a kind get mostly equal
// content, so that what differs between them is their state.
struct WidgetSheet : Component {
    InputFieldSprite email{this, "email", SpriteIcon::Email};
    InputFieldSprite password{this, "password", SpriteIcon::Lock, true};
    InputFieldSprite readable{this, "readable", SpriteIcon::Lock, true};
    TextDropdownCustom filter{this, "filter"}, chosen{this, "chosen"}, lockedChoice{this, "lockedChoice"};
    ToggleUI tabBuy{this, "tabBuy"}, tabSell{this, "tabSell"};
    ButtonToggle onlyMine{this, "onlyMine"}, onlyOpen{this, "onlyOpen"}, lockedToggle{this, "lockedToggle"};
    GroupStarElement threeStars{this, "threeStars"}, fiveStars{this, "fiveStars"};
    TextHyperLink rules{this, "rules"};
    // On the heap because the number of weathers is known only at run time, and so that an icon
    // stays at its address while the vector grows.
    std::vector<std::unique_ptr<AnimatedIcon>> weathers;

    WidgetSheet() {
        for (const QString& name : WeatherData::Instance().Names()) {
            // The size is read before the new icon is pushed, so the names count from zero:
            // weather0, weather1 and so on. The looks have to use the same numbers.
            weathers.push_back(
                std::make_unique<AnimatedIcon>(this, QString("weather%1").arg(weathers.size())));
            weathers.back()->SetIcon(
                WeatherData::Instance().GetIconWeather(name)->weatherIconAnim.iconAnimData);
        }
    }

    void OnCreated() override {
        email.SetText("a.very.long.name.indeed@mail.example.com");
        email.ShowActive();
        password.SetText("secret");
        // The same text and kind of field as password; only SetIsOn tells them apart.
        readable.SetText("secret");
        readable.SetIsOn(true);
        // All three get the same options and title, so filter shows the plain state, chosen a
        // choice and lockedChoice the lock. Options come before Choose, which needs something to
        // choose from.
        for (TextDropdownCustom* each : {&filter, &chosen, &lockedChoice}) {
            each->SetOptions(QStringList{"All", "Common", "Rare", "Legendary"});
            each->SetTitle("Rarity");
        }
        chosen.Choose(2);
        lockedChoice.SetInteractable(false);
        tabBuy.toggle.SetOn(true);
        onlyMine.SetToggle(true);
        lockedToggle.SetInteractable(false);
        threeStars.Init(3);
        fiveStars.Init(5);
        rules.SetText(
            "Read the <link=\"https://trovenna.example/rules\">rules</link> before you found a guild.");
    }
};

struct PagingSheet : Component {
    // The index in the array and the number in the name have to agree, since OnCreated sets states
    // by index and the looks go by name.
    ButtonPaging bars[5]{{this, "bar0"}, {this, "bar1"}, {this, "bar2"}, {this, "bar3"}, {this, "bar4"}};
    CustomPagingUI steps[4]{{this, "steps0"}, {this, "steps1"}, {this, "steps2"}, {this, "steps3"}};

    void OnCreated() override {
        // A single page first, then places in the middle and near the end of ranges of growing
        // size, 3 of 5, 7 of 10 and 998 of 1000, and last a locked bar at 1 of 10.
        bars[0].Init(1);
        bars[1].Pagging(3, 5);
        bars[2].Pagging(7, 10);
        bars[3].Pagging(998, 1000);
        bars[4].Pagging(1, 10);
        bars[4].SetPaggingIteractable(false);
        // Counts of one, two and four digits, to show how the widget copes with wider numbers; the
        // widest is locked as well.
        steps[0].Setup(1);
        steps[1].Setup(3);
        steps[2].Setup(12);
        steps[3].Setup(1000);
        steps[3].SetInteractionAllButtons(false);
    }
};

// A menu three levels deep below its root: buy holds armour and skins, and armour holds head and
// body. It isn't a component itself, only a holder of the nodes. They point at each other, so it
// has to stay where it was built.
struct ShopMenu {
    explicit ShopMenu(Component* owner, const QString& name) : root(owner, name) {
        buy.SetTitle("Buy");
        armour.SetTitle("Armour");
        head.SetTitle("Head");
        body.SetTitle("Body");
        skins.SetTitle("Skins");
        inventory.SetTitle("Inventory");
        selling.SetTitle(QString::fromUtf8("出品中のアイテム · 판매 중인 아이템"));
        // Set here rather than in the members' initialisers because body is declared after armour.
        armour._treeMenuChildrenDefault = &body;
    }
    // The root has to stay declared first and each parent before its children: members are built
    // in this order, and a child is given its parent's address.
    TreeMenu root;
    TreeMenu buy{&root, "buy"}, armour{&buy, "armour"}, head{&armour, "head"}, body{&armour, "body"};
    TreeMenu skins{&buy, "skins"}, inventory{&root, "inventory"}, selling{&root, "selling"};
};

struct TreeSheet : Component {
    ShopMenu folded{this, "folded"}, unfolded{this, "unfolded"}, chosen{this, "long"};

    void OnCreated() override {
        // All three roots are opened alike before anything is selected; folded is left at that.
        for (ShopMenu* menu : {&folded, &unfolded, &chosen})
            menu->root.ChangeState(TreeMenuState::OpeningAndOpeningChildren);
        // Selection goes down one level at a time: buy within the root, then armour within buy.
        unfolded.root.SetCurrentTreeMenuChildren(&unfolded.buy);
        unfolded.buy.SetCurrentTreeMenuChildren(&unfolded.armour);
        chosen.root.SetCurrentTreeMenuChildren(&chosen.selling);
    }
};

struct SampleCell : Cell<QString> {
    // The name is required, while pick and marked are optional, so looks that leave them out
    // aren't reported as forgetting a control.
    Text name{this, "name"};
    Button pick{this, "pick", Control::Optional};
    Control marked{this, "marked", Control::Optional};

    // Compares the text, not the shared pointers, so two lists built apart still count as equal
    // where their words are.
    static bool IsSame(const QString& before, const QString& now) { return before == now; }
    void UpdateContent(const std::shared_ptr<QString>& item) override {
        name.SetText(*item);
        marked.SetShown(IsSelected());
    }
};

// Covers rows, a grid, a horizontal strip, a list that is never given data and a short one with
// long names.
struct ListSheet : Component {
    DataScrollView<SampleCell> races{this, "races", {.cellSize = 96, .spacing = 8}};
    DataScrollView<SampleCell> horses{this, "horses", {.cellSize = 200, .spacing = 8, .columns = 4}};
    DataScrollView<SampleCell> strip{this, "strip", {.cellSize = 140, .spacing = 8, .horizontal = true}};
    DataScrollView<SampleCell> none{this, "none"};
    DataScrollView<SampleCell> loading{this, "loading", {.cellSize = 96, .spacing = 8}};

    void OnCreated() override {
        // Far more items than fit on a screen, entered in the middle.
        races.UpdateData(Items("Race", 10000));
        races.JumpTo(5000);
        // 22 items in 4 columns make five full rows and a last one of 2, so the grid shows an
        // unfinished row.
        horses.UpdateData(Items(QString::fromUtf8("サクラ · 한라산"), 22));
        horses.JumpTo(2);
        strip.UpdateData(Items("Horse", 100));
        strip.JumpTo(50);
        loading.UpdateData(Items("A horse with a very long name indeed", 4));
    }

    static List<SampleCell>::Items Items(const QString& name, int count) {
        List<SampleCell>::Items items;
        // Numbers count from 0, so 4 items end in 0 to 3. A name must not hold a marker such as
        // %1, which the second arg would fill.
        for (int i = 0; i < count; ++i)
            items.push_back(std::make_shared<QString>(QString("%1 %2").arg(name).arg(i)));
        return items;
    }
};

template <class Sheet>
Sample Show(const QString& name, const QString& looks) {
    // Captures looks by copy, as the sample runs after the caller's string is gone.
    return {name, [looks](TestGame& game) {
                game.Add<SpriteManager>();
                game.world.scenes.Active().Add("sheet", [&](Object& object) {
                    // The view with the looks goes onto the object before the sheet whose controls
                    // are shown by them.
                    object.Add<View>("gallery/" + looks);
                    object.Add<Sheet>();
                });
            }};
}

}  // namespace

static Samples WidgetSamples() {
    // As the word filter matches parts of names, "widgets" on the command line picks all four.
    return {
        Show<WidgetSheet>("widgets", "WidgetSheet.qml"),
        Show<PagingSheet>("widgets-paging", "PagingSheet.qml"),
        Show<TreeSheet>("widgets-tree", "TreeSheet.qml"),
        Show<ListSheet>("widgets-lists", "ListSheet.qml"),
    };
}

static const Gallery::Room widgetRoom(WidgetSamples);
