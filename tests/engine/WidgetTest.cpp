/*
 * Builds widgets on a canvas in code, touches or types into them as a user would, and checks their
 * values and notices. Input is injected first and takes effect in the runtime step that follows,
 * so the helpers step once for each touch phase. Positions count from the middle of the screen,
 * which makes the expected numbers easy to work out from the sizes.
 */
#include "engine/app/Application.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/ColourPicker.h"
#include "engine/canvas/DropDown.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/InputField.h"
#include "engine/canvas/SafeArea.h"
#include "engine/canvas/ScrollView.h"
#include "engine/canvas/Slider.h"
#include "engine/canvas/Toggle.h"
#include "engine/input/Input.h"
#include "engine/loop/Runtime.h"
#include "engine/text/Label.h"

#include <gtest/gtest.h>

using namespace Engine;

namespace {

// A screen of 1080 by 1920 without a camera: a unit is a pixel, and (0, 0) the middle.
struct WidgetTest : testing::Test {
    Runtime runtime;
    Canvas& canvas = RectTransform::Create("screen").Add<Canvas>();

    // Puts a widget on an object of its own, under the canvas unless a parent is given. A T that
    // draws nothing itself gets an Image first. The cast holds because RectTransform::Create made
    // the object.
    template <class T>
    T& Add(const std::string& name, const Vector2& position, const Vector2& size, Transform* parent = nullptr) {
        SceneObject& object = RectTransform::Create(name, parent ? parent : &canvas.Pose());
        auto& rect = static_cast<RectTransform&>(object.Pose());
        rect.SetSize(size);
        rect.SetAnchoredPosition(position);
        if constexpr (!std::is_base_of_v<Graphic, T>) object.Add<Image>();
        return object.Add<T>();
    }

    // Half of 1080 by 1920 is added, as the input counts from the corner. The step makes each
    // phase arrive in a frame of its own.
    void Touch(TouchPhase phase, const Vector2& fromMiddle) {
        Input::Inject(1, phase, Vector2(540, 960) + fromMiddle);
        runtime.Step();
    }
    void Tap(const Vector2& fromMiddle) {
        Touch(TouchPhase::Began, fromMiddle);
        Touch(TouchPhase::Ended, fromMiddle);
    }
};

}  // namespace

TEST_F(WidgetTest, AListFollowsTheFingerStretchesAtItsEndAndComesBack) {
    auto& view = Add<ScrollView>("view", {0, 0}, {400, 300});
    auto& content = Add<Image>("content", {0, 0}, {1200, 300}, &view.Pose());
    auto& button = Add<Button>("button", {0, 0}, {200, 200}, &content.Pose());
    int clicks = 0, notices = 0;
    button.Clicked.Add([&] { ++clicks; });
    view.Scrolled.Add([&](const Vector2&) { ++notices; });
    view.content = &content.Rectangle();
    view.SetHorizontalPosition(0);
    EXPECT_FLOAT_EQ(view.HorizontalPosition(), 0);
    // The content is 1200 wide in a view of 400, so 800 are hidden. At position 0 its left edges
    // meet, which puts its middle 400 to the right.
    EXPECT_FLOAT_EQ(content.Pose().LocalPosition().x, 400);
    runtime.Step();

    // Back to the middle, which is position 0.5. Pulling by 80 then gives 0.5 + 80 / 800 = 0.6.
    content.Pose().SetLocalPosition({0, 0, 0});
    Touch(TouchPhase::Began, {0, 0});
    Touch(TouchPhase::Moved, {-80, 0});
    EXPECT_FLOAT_EQ(view.HorizontalPosition(), 0.6f);  // 80 of the hidden 800
    EXPECT_TRUE(view.IsDragged());
    EXPECT_GT(notices, 0);
    Touch(TouchPhase::Moved, {-520, 0});
    // How far the content has gone beyond its end, in units. From the middle there were 400 left,
    // and the finger moved 520.
    const float over = (view.HorizontalPosition() - 1) * 800;
    EXPECT_GT(over, 20);  // pulled 120 too far, it follows less and less
    EXPECT_LT(over, 120);
    Touch(TouchPhase::Ended, {-520, 0});
    EXPECT_EQ(clicks, 0) << "the list took the finger from the button";
    runtime.StepFor(2);
    EXPECT_NEAR(view.HorizontalPosition(), 1, 1e-4);

    view.SetHorizontalPosition(0.5f);
    // A tap without movement still belongs to the button, even inside a list.
    Tap({0, 0});
    EXPECT_EQ(clicks, 1);
}

TEST_F(WidgetTest, AFlungListGlidesOnAndAHardOneStopsAtItsEnd) {
    auto& view = Add<ScrollView>("view", {0, 0}, {400, 300});
    auto& content = Add<Image>("content", {0, 0}, {400, 9000}, &view.Pose());
    view.content = &content.Rectangle();
    // Pulls up by 180 in six even steps and lets go at the last place, so the list still has
    // speed.
    const auto fling = [&] {
        Touch(TouchPhase::Began, {0, -100});
        for (int i = 1; i <= 6; ++i) Touch(TouchPhase::Moved, {0, -100.0f + static_cast<float>(i) * 30});
        Touch(TouchPhase::Ended, {0, 80});
    };
    fling();
    const float released = content.Pose().LocalPosition().y;
    runtime.StepFor(0.5f);
    EXPECT_GT(content.Pose().LocalPosition().y, released + 200);

    view.end = ScrollEnd::Hard;
    // Leaves about 9 of the hidden 8700 units, much less than the fling covers. A hard end has to
    // stop at exactly 0.
    view.SetVerticalPosition(0.001f);
    fling();
    runtime.StepFor(1);
    EXPECT_FLOAT_EQ(view.VerticalPosition(), 0);
}

TEST_F(WidgetTest, OneOfAGroupIsOn) {
    auto& group = Add<ToggleGroup>("group", {0, 500}, {10, 10});
    Toggle* toggles[3];
    std::string changes;
    for (int i = 0; i < 3; ++i) {
        toggles[i] = &Add<Toggle>("toggle", {i * 200 - 200, 0}, {100, 100});
        toggles[i]->SetGroup(&group);
        toggles[i]->Changed.Add([&changes, i](bool on) { changes += std::to_string(i) + (on ? "+ " : "- "); });
    }
    Tap({-200, 0});
    Tap({200, 0});
    Tap({200, 0});  // the one that is on stays on
    // The old one goes off before the new one comes on, and the second tap on the same toggle
    // reports nothing.
    EXPECT_EQ(changes, "0+ 0- 2+ ");
    EXPECT_EQ(group.Chosen(), toggles[2]);
    group.allowsNone = true;
    Tap({200, 0});
    EXPECT_EQ(group.Chosen(), nullptr);
}

TEST_F(WidgetTest, ASliderSetsItsNumberWhereItIsTouched) {
    auto& slider = Add<Slider>("slider", {0, 0}, {400, 50});
    auto& fill = Add<Image>("fill", {0, 0}, {400, 50}, &slider.Pose());
    slider.fill = &fill;
    slider.SetRange(-20, 20);
    EXPECT_FLOAT_EQ(fill.FillAmount(), 0.5f);
    Touch(TouchPhase::Began, {100, 0});
    // The slider reaches from -200 to 200 for values from -20 to 20, so a touch at 100 means 10.
    // The one at 900 lies outside and is held at 20.
    EXPECT_FLOAT_EQ(slider.Value(), 10);
    Touch(TouchPhase::Moved, {900, 0});
    EXPECT_FLOAT_EQ(slider.Value(), 20);
    slider.SetWholeNumbers(true);
    Touch(TouchPhase::Moved, {104, 0});
    // 104 would be 10.4. The fill follows the rounded number: 10 is three quarters of the way from
    // -20 to 20.
    EXPECT_FLOAT_EQ(slider.Value(), 10);
    EXPECT_FLOAT_EQ(fill.FillAmount(), 0.75f);
    slider.SetRange(0, 5);
    // The new range no longer contains 10, so the value is brought to its nearest end.
    EXPECT_FLOAT_EQ(slider.Value(), 5);
}

TEST_F(WidgetTest, ADropDownOpensItsListAndClosesBesideIt) {
    auto& menu = Add<DropDown>("menu", {0, 300}, {400, 100});
    auto& caption = Add<Label>("caption", {0, 0}, {400, 100}, &menu.Pose());
    auto& list = Add<Image>("list", {0, -200}, {400, 300}, &menu.Pose());
    auto& entry = Add<Button>("entry", {0, 0}, {400, 100}, &list.Pose());
    Add<Label>("text", {0, 0}, {400, 100}, &entry.Pose());
    menu.caption = &caption;
    menu.list = &list.Owner();
    menu.entry = &entry.Owner();
    menu.SetOptions({"one", "two", "three"});
    // Switching the menu off and on again must not leave its list showing.
    menu.SetEnabled(false);
    menu.SetEnabled(true);
    EXPECT_FALSE(list.Owner().IsActiveSelf());

    Tap({0, 300});
    ASSERT_TRUE(menu.IsOpen());
    // The entries are copies of the template, named after their options.
    const Transform* second = list.Pose().Find("two");
    ASSERT_TRUE(second);
    EXPECT_EQ(second->GetBelow<Label>()->Text(), "two");
    Tap({0, -800});
    EXPECT_FALSE(menu.IsOpen());
    // Closing removes the copies and leaves only the template.
    EXPECT_EQ(list.Pose().ChildCount(), 1u);

    Tap({0, 300});
    Tap({0, 100});  // all entries lie there, the last on top
    EXPECT_EQ(menu.Value(), 2);
    EXPECT_EQ(caption.Text(), "three");
    menu.SetOptions({"one"});
    // The third option is gone, so the choice falls back to the first.
    EXPECT_EQ(menu.Value(), 0);
}

TEST_F(WidgetTest, TypedLettersGoToTheFieldThatWasTapped) {
    auto& field = Add<InputField>("field", {0, 0}, {400, 100});
    auto& label = Add<Label>("text", {0, 0}, {400, 100}, &field.Pose());
    std::string ended;
    field.label = &label;
    field.Ended.Add([&](const std::string& text) { ended += text + ";"; });
    // The text is put in first and the keys after it, all within one step, so the keys act on what
    // was just typed.
    const auto type = [&](std::string_view text, std::initializer_list<Key> keys) {
        Input::InjectText(text);
        for (const Key key : keys) Input::InjectKey(key, true);
        runtime.Step();
    };
    // Nothing has been tapped yet, so this text must not turn up later.
    type("lost", {});
    Tap({0, 0});
    // Backspace takes the 1 and Left goes before the last letter. The next line puts its letter
    // there and deletes the one behind it. The letters take two bytes each, so the cursor has to
    // move by letters.
    type("Нос1", {Key::Backspace, Key::Left});
    type("л", {Key::Delete});
    EXPECT_EQ(label.Text(), "Нол");
    type("", {Key::Home});
    // Right and Backspace remove the old capital letter behind the new first one, and End goes
    // back to the end.
    type("п", {Key::Right, Key::Backspace, Key::End});
    type("ь", {Key::Enter});
    EXPECT_EQ(label.Text(), "поль");
    // Editing begins again and ends by a tap beside the field, which reports the unchanged text a
    // second time.
    Tap({0, 0});
    Tap({0, 500});
    EXPECT_EQ(ended, "поль;поль;");
    EXPECT_FALSE(field.IsEditing());

    field.kind = InputKind::Integer;
    field.longest = 3;
    field.SetText("");
    Tap({0, 0});
    // The point and the x are dropped, as they don't belong in a whole number. The sign counts
    // towards the length of 3, so nothing after "-12" fits.
    type("-1.2x345", {});
    EXPECT_EQ(field.Text(), "-12");
    field.EndEditing();
}

TEST_F(WidgetTest, AColourIsChosenByShadeAndHue) {
    auto& picker = Add<ColourPicker>("picker", {0, 0}, {400, 400});
    int changes = 0;
    picker.Changed.Add([&](const Colour&) { ++changes; });
    // Half transparent, to show that choosing a shade or a hue leaves alpha alone.
    picker.SetValue(Colour{0, 0, 1, 0.5f});
    Tap({199, 199});  // full and bright, whatever the hue
    EXPECT_NEAR(picker.Value().b, 1, 0.02);
    EXPECT_NEAR(picker.Value().r, 0, 0.02);
    EXPECT_FLOAT_EQ(picker.Value().a, 0.5f);
    Touch(TouchPhase::Began, {100, -190});
    // The far left of the bar is red. The finger is now at the height of the shades, but the drag
    // still belongs to the bar.
    Touch(TouchPhase::Moved, {-200, 100});  // still on the bar that it went down on
    EXPECT_NEAR(picker.Value().r, 1, 0.02);
    EXPECT_NEAR(picker.Value().b, 0, 0.02);
    EXPECT_GE(changes, 3);
}

TEST_F(WidgetTest, NothingImportantLiesUnderTheNotch) {
    // The rectangle is given by two corners and not by a size, so its height is 1800 - 48 = 1752.
    Application::PretendSafeArea(Rect{{0, 48}, {1080, 1800}});
    auto& area = Add<SafeArea>("safe", {0, 0}, {1, 1});
    const auto& rect = static_cast<RectTransform&>(area.Pose());
    EXPECT_EQ(rect.Size(), Vector2(1080, 1752));
    Application::PretendSafeArea({});
    // A later change of the safe area is taken up in the next step.
    runtime.Step();
    EXPECT_EQ(rect.Size(), Vector2(1080, 1920));
}
