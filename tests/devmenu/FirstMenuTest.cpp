/*
 * Runs the V1 menu from end to end: rows built in code, the gestures that open it, its colour
 * schemes, and the bridge that turns V1 calls into widgets of the overlay. The two tests of rows
 * let the callbacks write into one string, so a single comparison proves the values, their order
 * and that nothing else was called. Content has to be built, initialized and shown, in that order,
 * before its rows are used. The scheme tests apply a black preset and then check that reverting
 * brings white back.
 */
#include "devmenu/MenuTest.h"
#include "devmenu/v1/BaseDevContent.h"
#include "devmenu/v1/DevCanvas.h"
#include "devmenu/v1/DevMenuManager.h"
#include "devmenu/v1/DevMenuPanel.h"
#include "devmenu/v1/DevMenuSettings.h"
#include "devmenu/v1/V1Bridge.h"
#include "devmenu/v1/schemes/ColorSchemeStorage.h"
#include "devmenu/views/WidgetView.h"
#include "engine/drawing/Ribbon.h"
#include "engine/json/JsonText.h"
#include "engine/text/Format.h"
#include "engine/text/WorldLabel.h"

using namespace DevMenu;
using namespace Engine;

TEST(FirstMenu, EveryKindOfRowCallsBack) {
    // The base class puts six rows of its own first, so "Lives" has index 6 and the rows below
    // count on from there. A row added in between shifts the indexes used in the test.
    struct Content : V1::OptionalDevContent {
        Content() : OptionalDevContent({"Sky", "Sea", "Sand"}, 0, Colour::White) {
            AddInputIntWidget("Lives", 3, [this](int lives) { heard += Format("lives {0}, ", lives); });
            AddRadiobuttonsWidget(
                "Hand", {"Left", "Right"}, [this](int hand) { heard += Format("hand {0}, ", hand); }, 1);
            // Reports its start value unasked: "toy 1" opens the expected text though the test
            // never touches this row. "Hand" also starts at 1 but stays silent.
            AddDropdownWidget(
                "Toy", {"Bat", "Pin"}, [this](int toy) { heard += Format("toy {0}, ", toy); }, 1, "toys");
            AddInputWidget("Name", [this](const std::string& name) { heard += name + ", "; });
            AddInputFloatWidget("Speed", 2.5f, [this](float speed) { heard += Format("speed {0}, ", speed); });
            AddSwitchWidget("Hour", {"Day", "Night"}, 1,
                            Delegate<int>([this](int hour) { heard += Format("hour {0}, ", hour); }));
            // The kind of delegate decides what is reported. This one gets the index and the text,
            // "wind 0 Off", while "Hour" gets the index alone.
            AddSwitchWidget("Wind", {"Off", "On"}, 1, Delegate<int, std::string>([this](int index, std::string wind) {
                                heard += Format("wind {0} {1}, ", index, wind);
                            }));
            // The second text is the hint of the empty field and not its value, so it is never
            // heard.
            AddInputWidget("Motto", "Sharp!", [this](const std::string& motto) { heard += motto + ", "; });
            AddInputIntWidget("Keys", [this](int keys) { heard += Format("keys {0}, ", keys); });
            AddInputFloatWidget("Weight", [this](float weight) { heard += Format("weight {0}, ", weight); });
            AddSeparator("Looks");
            AddStaticCameraPresetsWidget();
            // Initialize throws NotImplemented on a plain Widget. It comes last so that the other
            // rows have been made by then.
            Add<V1::Widget>("of no kind");
        }
        void OnUnlockAll() override { heard += "unlock, "; }
        void OnChangeUIUX(bool isOn) override { heard += isOn ? "on, " : "off, "; }
        void OnChangeBackground(std::string name) override { heard += name + ", "; }
        void OnChangeBackgroundColor(Colour colour) override { heard += colour.ToText() + ", "; }
        std::string heard;
    };
    Runtime runtime;
    Content content;
    // Before Initialize the id finds nothing. Afterwards it does, in spite of the exception.
    EXPECT_FALSE(content.GetWidget<V1::UIDropdownWidget>("toys"));
    EXPECT_THROW(V1::DevMenuManager::Initialize(content), NotImplemented);
    EXPECT_TRUE(content.GetWidget<V1::UIDropdownWidget>("toys"));
    V1::DevCanvas::Template().Instance().ChangeDevMenuVisibility(true);
    const auto row = [&](size_t index) -> Transform& { return content.Widgets()[index]->InstantiatedWidget()->Pose(); };

    PartOf<Slider>(row(0), "Slider").SetValue(0.5f);
    EXPECT_EQ(V1::DevCanvas::Template().Instance().DevMenu().Get<Image>()->colour.a, 0.5f);
    PartOf<Button>(row(1), "Button").Click();
    row(2).Get<Button>()->Click();
    // The backgrounds start at index 0, so a step to the left wraps round to the last one, "Sand".
    PartOf<Button>(row(3), "Left").Click();
    PartOf<Slider>(row(4), "Alpha/Slider").SetValue(0);
    // "12x" is no whole number and must not be reported, so only "lives 12" is heard. "fast" does
    // the same for the float field below.
    for (const char* text : {"12x", "12"}) TypeInto(PartOf<InputField>(row(6), "Field"), text);
    // The first toggle below the row is "Left". The row starts at 1, so switching it on is a
    // change and gives "hand 0".
    row(7).GetBelow<Toggle>()->SetOn(true);
    TypeInto(PartOf<InputField>(row(9), "Field"), "Pip");
    for (const char* text : {"fast", "1.5"}) TypeInto(PartOf<InputField>(row(10), "Field"), text);
    for (const size_t chooser : {11, 12}) PartOf<Button>(row(chooser), "Left").Click();
    EXPECT_EQ(PartOf<Label>(row(13), "Field/Hint").Text(), "Sharp!");
    // The same "2" goes into a text, an int and a float field, and all three report it as "2".
    for (const size_t field : {13, 14, 15}) TypeInto(PartOf<InputField>(row(field), "Field"), "2");
    EXPECT_EQ(content.heard,
              "toy 1, unlock, off, Sand, #FFFFFF00, lives 12, hand 0, Pip, speed 1.5, hour 0, wind 0 Off, "
              "2, keys 2, weight 2, ");

    V1::DevMenuSettings::Instance().outlineColor = Colour::Black;
    // Hands the new colour on to labels that exist already, here the one of the separator "Looks".
    V1::DevMenuSettings::Instance().UpdateOutlineColor();
    EXPECT_EQ(row(16).GetBelow<Label>()->OutlineColour(), Colour::Black);
}

TEST(FirstMenu, OpensForATapOrFourFingersLiftedTogether) {
    Runtime runtime;
    const SceneObject& menu = V1::DevCanvas::Template().Instance().DevMenu().Owner();
    MoveFingers(runtime, 4, TouchPhase::Began);
    // Three fingers go up in one call and the rest in the next, which must not count as four
    // lifted together.
    MoveFingers(runtime, 3, TouchPhase::Ended);
    MoveFingers(runtime, 4, TouchPhase::Ended);
    EXPECT_FALSE(menu.IsActive());
    MoveFingers(runtime, 4, TouchPhase::Began);
    MoveFingers(runtime, 4, TouchPhase::Ended);
    EXPECT_TRUE(menu.IsActive());

    // Closed again, so that the tap below starts from a hidden menu.
    V1::DevMenuManager::HideDevMenu();
    const auto touch = [&](TouchPhase phase, const Vector2& pixel) {
        Input::Inject(0, phase, pixel);
        // A step after each touch lets the menu see the phases one at a time. Without it a press
        // and its release could fall into one frame.
        runtime.Step();
    };
    const Vector2 corner(980, 220), middle(500, 900);
    touch(TouchPhase::Began, corner);
    touch(TouchPhase::Moved, middle);
    touch(TouchPhase::Ended, middle);
    EXPECT_FALSE(menu.IsActive()) << "the button was only dragged";
    // A tap in the middle opens the menu only because the drag has left the button there.
    touch(TouchPhase::Began, middle);
    touch(TouchPhase::Ended, middle);
    EXPECT_TRUE(menu.IsActive());
}

TEST(FirstMenu, SchemesColourWhatIsMarkedAndGoBack) {
    Runtime runtime;
    const auto& line = Instantiate(*Resources::LoadTemplate<LineRenderer>("Prefabs/Samples/MarkedLine"));
    V1::ColorScheme &lines = V1::ColorSchemeStorage::Instance().Schemes()[0],
                    &cubes = V1::ColorSchemeStorage::Instance().Schemes()[1];
    V1::ColorSchemePreset black(1);
    // Only the first colour is black, so the line's start turns black and its end stays white.
    black.Colors[0] = Colour::Black;
    // Both are applied twice, in turn. The second time must not take black for the original
    // colour, or the revert below would bring back black.
    for (V1::ColorScheme* scheme : {&lines, &cubes, &lines, &cubes}) scheme->Apply(black);
    EXPECT_EQ(std::pair(line.startColour, line.endColour), std::pair(Colour::Black, Colour::White));
    // The line that the scheme itself refers to stays white, as the colour goes to the marked copy
    // in the scene. The cubes' material is painted directly.
    EXPECT_EQ(lines.targetComponent.As<LineRenderer>()->startColour, Colour::White);
    EXPECT_EQ(cubes.target->GetColour(), Colour::Black);
    lines.RevertChanges();
    cubes.RevertChanges();
    EXPECT_EQ(line.startColour, Colour::White);
    EXPECT_EQ(cubes.target->GetColour(), Colour::White);
}

TEST(FirstMenu, ASchemeOfEachKindPaintsItsTarget) {
    Runtime runtime;
    auto& image = RectTransform::Create("Sky").Add<Image>();
    auto& label = SceneObject::Create("Sign").Add<WorldLabel>();
    const struct {
        const char* type;
        Component& target;
        // A reference, so the checks read the colour as it is at that moment and not as it was
        // when the table was filled.
        const Colour& colour;
    } cases[] = {
        {"UiImage", image, image.colour}, {"TextMesh", label, label.colour}, {"RichText", label, label.colour}};
    V1::ColorSchemePreset black(1);
    black.Colors[0] = Colour::Black;
    for (const auto& c : cases) {
        V1::ColorScheme scheme("", 99);
        FillFromJsonText(scheme, R"({"schemeType": ")" + std::string(c.type) + "\"}");
        scheme.targetComponent = &c.target;
        scheme.Apply(black);
        EXPECT_EQ(c.colour, Colour::Black) << c.type;
        // "TextMesh" and "RichText" share one label, so it has to be white again before the next
        // case starts.
        scheme.RevertChanges();
        EXPECT_EQ(c.colour, Colour::White) << c.type;
        EXPECT_FALSE(scheme.IsNeedDrawSchemeAdapter() || scheme.IsNeedDrawGradient());
        V1::ColorSchemeStorage::Instance().Schemes().push_back(scheme);
    }
    // Three schemes now share the id 99. Duplicates don't matter to the highest id.
    EXPECT_EQ(V1::ColorSchemeStorage::Instance().GetMaxSchemeId(), 99);
    V1::ColorScheme material("", 0);
    FillFromJsonText(material, R"({"schemeType": "Material"})");
    EXPECT_TRUE(material.IsNeedDrawSchemeAdapter());
}

TEST(FirstMenu, TheBridgeAddsToTheOverlaySilently) {
    struct Bridge : V1Bridge {
        std::string heard;

        void AddAll() {
            // One generic lambda serves ints, floats and texts, and puts a space after each value.
            // It holds a pointer to the bridge, so the bridge must outlive any call from a row.
            const auto hear = [this](const auto&... values) { ((heard += Format("{0} ", values)), ...); };
            const auto button = AddButtonWidget("Stars", "Add", [hear] { hear("click"); });
            const auto colour = AddColorWidget("Sea", Colour::White, [hear](const Colour& c) { hear(c.ToText()); });
            const auto toy = AddDropdownWidget("Toy", {"Bat", "Pin"}, hear, 1);
            const auto hand = AddRadiobuttonsWidget("Hand", {"Left", "Right"}, hear, 1);
            const auto name = AddInputWidget("Name", hear);
            const auto lives = AddInputIntWidget("Lives", hear);
            const auto speed = AddInputFloatWidget("Speed", hear);
            // The three switches differ in their delegates: the text alone gives "Day", the index
            // alone "0", and both together "0 Off".
            const auto sky = AddSwitchWidget("Sky", {"Day", "Night"}, 1, Delegate<std::string>(hear));
            const auto sand = AddSwitchWidget("Sand", {"Wet", "Dry"}, 1, Delegate<int>(hear));
            const auto wind = AddSwitchWidget("Wind", {"Off", "On"}, 1, Delegate<int, std::string>(hear));
            const auto sound = AddTumblerWidget("Sound", true, [hear](bool isOn) { hear(isOn ? "loud" : "silent"); });
            const auto size = AddSlider("Size", 5, 2, 10, hear);
            EXPECT_TRUE(AddSeparator("More")->widgetInstance && AddColorSchemeWidget()->widgetInstance);
            AddStaticCameraPresetsWidget();
            // Start values such as 1, true and 5 must not be reported, unlike the dropdown of the
            // V1 menu.
            EXPECT_EQ(heard, "");

            PartOf<Button>(*button->widgetInstance, "Button").Click();
            colour->SetValue(Colour::Black);
            // This list compiles only if all five have the same type: radiobuttons and switches
            // come back as the same kind of model as a dropdown, and so share its "Dropdown" part.
            for (const auto& list : {toy, hand, sky, sand, wind}) {
                PartOf<DropDown>(*list->widgetInstance, "Dropdown").SetValue(0);
            }
            name->SetValue("Pip");
            lives->SetValue(3);
            speed->SetValue(4.5f);
            sound->SetValue(false);
            // The range is 2 to 10, so 11 is cut to 10 before the callback hears it.
            size->SetValue(11);
        }
    };
    Runtime runtime;
    Bridge bridge;
    bridge.AddAll();
    EXPECT_EQ(bridge.heard, "click #000000FF 0 0 Day 0 0 Off Pip 3 4.5 silent 10 ");
}
