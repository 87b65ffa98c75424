/*
 * Shows the chosen option in a label and, when clicked, opens a list with one copy of the entry
 * object for each option. Open first lays a cover over the canvas, then raises the list above it;
 * a click on an entry or on the cover leads to Close. Close removes the copies and the cover, so
 * each opening builds them anew from the present options.
 */
#include "engine/canvas/DropDown.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Listeners.h"
#include "engine/scene/TreeCopy.h"
#include "engine/text/Label.h"

#include <algorithm>

namespace Engine {

namespace {

constexpr int aboveScreens = 30000;  // the sorting order of an open list

}  // namespace

void DropDown::Describe(Describer<DropDown>& type) {
    type.Base<Control>();
    type.Property<std::vector<std::string>>("options", &DropDown::Options, &DropDown::SetOptions);
    type.Property<int>("value", &DropDown::Value, &DropDown::SetValue);
    ENGINE_FIELDS(DropDown, caption, list, entry);
}
ENGINE_REGISTER(DropDown);

void DropDown::SetOptions(std::vector<std::string> newOptions) {
    // The open entries stand for places in the old options, so they go first.
    Close();
    options = std::move(newOptions);
    SetValue(value);
    // Needed although SetValue shows the text too: that one returns early when the number stays
    // the same, while the option behind it may be new.
    ShowValue();
}

void DropDown::SetValue(int newValue) {
    // With two options a 3 becomes 1. Without options the upper limit is held at 0, so the clamp
    // still has a proper range.
    newValue = std::clamp(newValue, 0, std::max(0, static_cast<int>(options.size()) - 1));
    if (value == newValue) return;
    value = newValue;
    ShowValue();
    TellListeners(*this, Changed, value);
}

void DropDown::ShowValue() {
    Label* label = caption.Get();
    if (label) label->SetText(options.empty() ? std::string() : options[static_cast<size_t>(value)]);
}

void DropDown::OnEnable() {
    if (SceneObject* closed = list.Get()) closed->SetActive(false);
    // The original serves only as a pattern for the copies and stays hidden itself.
    if (SceneObject* original = entry.Get()) original->SetActive(false);
    ShowValue();
}

void DropDown::OnDisable() {
    // The base class brings the pressed state to rest; overriding without this call would lose
    // that.
    Control::OnDisable();
    Close();
}

void DropDown::OnPointerClick(const PointerEvent&) {
    if (!IsInteractable()) return;
    if (IsOpen()) Close();
    else Open();
}

void DropDown::Open() {
    SceneObject *opened = list.Get(), *original = entry.Get();
    if (IsOpen() || !opened || !original || options.empty()) return;
    CoverScreen();
    // The list needs a canvas of its own to be sorted apart from the one it lies in.
    auto* canvas = opened->Get<Canvas>();
    if (!canvas) canvas = &opened->Add<Canvas>();
    canvas->overridesSorting = true;
    canvas->sortingOrder = aboveScreens;
    opened->SetActive(true);

    for (size_t i = 0; i < options.size(); ++i) {
        SceneObject& copy = Instantiate(*original, original->Pose().Parent());
        copy.SetName(options[i]);
        copy.SetActive(true);
        if (auto* label = copy.GetBelow<Label>()) label->SetText(options[i]);
        if (auto* button = copy.GetBelow<Button>()) {
            // Holds a Ref rather than a bare pointer, as the drop-down may be gone when the click
            // comes. The list is closed before the value changes, so listeners find it closed.
            button->Clicked.Add([self = Ref<DropDown>(this), i] {
                if (!self) return;
                self->Close();
                self->SetValue(static_cast<int>(i));
            });
        }
        entries.push_back(&copy);
    }
}

void DropDown::CoverScreen() {
    Canvas* canvas = Canvas::Above(Pose());
    // Off any canvas the list still opens, but without a cover to close it.
    if (!canvas) return;
    SceneObject& object = RectTransform::Create("beside the list", &canvas->Root().Pose());
    static_cast<RectTransform&>(object.Pose()).Stretch();
    // Not visible, yet it catches touches, because Canvases::Touched doesn't look at alpha.
    object.Add<Image>().colour = Colour::Clear;
    auto& own = object.Add<Canvas>();
    own.overridesSorting = true;
    // One below the list and above ordinary orders, so touches on the list reach its entries and
    // those beside it the cover.
    own.sortingOrder = aboveScreens - 1;
    object.Add<Button>().Clicked.Add([self = Ref<DropDown>(this)] {
        if (self) self->Close();
    });
    cover = &object;
}

void DropDown::Close() {
    // The member is emptied before anything is destroyed. Entries that are already gone are
    // skipped, and with nothing open the loop does nothing, so callers needn't ask first.
    for (const Ref<SceneObject>& one : std::exchange(entries, {})) {
        if (one) one->Destroy();
    }
    if (cover) cover->Destroy();
    cover = nullptr;
    if (SceneObject* opened = list.Get()) opened->SetActive(false);
}

}  // namespace Engine
