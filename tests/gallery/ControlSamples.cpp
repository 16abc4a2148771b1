/*
 * Puts the shared controls on one sheet and fills them with values that show their states. Sheet
 * returns a Sample that adds the View and then a ControlSheet, whose members are bound by name and
 * get their values in OnCreated. A sample may also pass a change, which is applied to the sheet
 * once it is in the scene. The static Room at the end registers the list with the gallery.
 */
#include "engine/View.h"
#include "engine/controls/Button.h"
#include "engine/controls/DropDown.h"
#include "engine/controls/Image.h"
#include "engine/controls/InputField.h"
#include "engine/controls/List.h"
#include "engine/controls/Slider.h"
#include "engine/controls/Text.h"
#include "engine/controls/Toggle.h"
#include "gallery/Gallery.h"

using namespace engine;

namespace {

struct SampleRow : Cell<QString> {
    Text name{this, "name"};
    Button pick{this, "pick"};
    // Compares the texts themselves, so two separate items with equal text count as the same.
    static bool IsSame(const QString& before, const QString& now) { return before == now; }
    void UpdateContent(const std::shared_ptr<QString>& item) override { name.SetText(*item); }
};

/// Every shared control in the states that matter.
struct ControlSheet : Component {
    Text title{this, "title"}, rich{this, "rich"}, far{this, "far"};
    Button main{this, "main"}, other{this, "other"}, quiet{this, "quiet"}, danger{this, "danger"},
        locked{this, "locked"};
    Toggle check{this, "check"}, onOff{this, "onOff"}, tabOne{this, "tabOne"}, tabTwo{this, "tabTwo"};
    Slider slider{this, "slider"};
    Image bar{this, "bar"}, icon{this, "icon"};
    InputField name{this, "name"}, password{this, "password"};
    DropDown choice{this, "choice"};
    List<SampleRow> rows{this, "rows", {.cellSize = 100, .spacing = 8}};
    // Gets no items in OnCreated, so that the sheet also shows an empty list.
    List<SampleRow> none{this, "none"};

    void OnCreated() override {
        title.SetText("Controls");
        // These two pictures are what sprite=0 and sprite=1 in the texts below refer to, so they
        // are set before the texts.
        for (Text* text : {&rich, &far})
            text->SetSprites({"qrc:/assets/icons/currency/ORVA.png", "qrc:/assets/icons/currency/TALIN.png"});
        // The doubled backslash leaves a backslash and the letter n in the text, not a newline
        // character, so the control has to deal with the written-out form.
        rich.SetText(
            "Win <color=#35C08A>1,250</color> <sprite=0> <b>today</b> <color=#FFFFFF60>or never</color>\\n<size=70%>Entry costs 25 <sprite=1></size>");
        far.SetText(QString::fromUtf8(
            "<color=#feeb34>[TAG] </color>春のサクラ杯 <sprite=0> <color=#FFFFFF60>서울 컵</color> A very long race name that does not fit on one line at all"));
        locked.SetInteractable(false);
        check.SetOn(true);
        onOff.SetOn(true);
        tabOne.SetOn(true);
        slider.SetValue(0.6);
        bar.SetFill(0.45);
        name.SetText("ana@example.com");
        password.SetMasked(true);
        password.SetText("secret");
        choice.SetOptions(QStringList{"All courses", "Turf", "Dirt"});
        List<SampleRow>::Items items;
        for (int i = 1; i <= 10000; ++i)
            items.push_back(std::make_shared<QString>(QString("Race %1").arg(i)));
        // The items go in before ScrollTo, which needs rows to scroll to.
        rows.UpdateItems(items);
        rows.ScrollTo(500);
    }
};

Sample Sheet(const QString& name, std::function<void(ControlSheet&)> change = {}) {
    return {name, [change](TestGame& game) {
                game.world.scenes.Active().Add("sheet", [&](Object& object) {
                    object.Add<View>("gallery/ControlSheet.qml");
                    object.Add<ControlSheet>();
                });
                // Without a change the std::function is empty, and calling it would throw, hence
                // the test. The sheet is looked up here because Add has made it by now.
                if (change) change(*game.world.FindActive<ControlSheet>());
            }};
}

}  // namespace

static Samples ControlSamples() {
    return {
        Sheet("controls"),
        Sheet("controls-open", [](ControlSheet& sheet) { sheet.choice.Open(); }),
    };
}

static const Gallery::Room controlRoom(ControlSamples);
