#include "engine/input/Input.h"

#include <SDL.h>

#include <algorithm>
#include <optional>
#include <utility>

namespace Engine {

namespace {

struct Report {
    int64_t id;
    TouchPhase phase;
    Vector2 position;
};

struct Finger {
    int64_t id;
    size_t entry;  // its latest place in this frame's touches
};

struct State {
    std::vector<Report> reports;  // since the frame before
    std::vector<std::pair<Key, bool>> keyReports;
    std::string textReports;

    std::vector<Finger> down;
    std::vector<Touch> touches, previousTouches;
    std::vector<Key> heldKeys, pressedKeys, typedKeys;
    std::string typed;

    std::optional<int64_t> primary;
    Vector2 pointer{0};
    bool wasPressed = false, wasReleased = false;
    bool isMultiTouch = true;
};
State state;

void PutDown(const Report& report) {
    if (!state.isMultiTouch && !state.down.empty()) return;
    state.down.push_back({report.id, state.touches.size()});
    state.touches.push_back({report.id, TouchPhase::Began, report.position, Vector2(0), report.position});
    if (state.primary) return;
    state.primary = report.id;
    state.pointer = report.position;
    state.wasPressed = true;
}

void Move(const Finger& finger, const Vector2& position) {
    Touch& touch = state.touches[finger.entry];
    if (position == touch.position) return;
    touch.movement += position - touch.position;
    touch.position = position;
    if (touch.phase == TouchPhase::Stationary) touch.phase = TouchPhase::Moved;
    if (state.primary == finger.id) state.pointer = position;
}

void Lift(const Finger& finger, TouchPhase phase) {
    if (state.touches[finger.entry].phase == TouchPhase::Began) {
        Touch end = state.touches[finger.entry];
        end.movement = Vector2(0);
        end.phase = phase;
        state.touches.push_back(end);
    } else {
        state.touches[finger.entry].phase = phase;
    }
    if (state.primary != finger.id) return;
    state.primary.reset();
    state.wasReleased = true;
}

void Apply(const Report& report) {
    const auto finger = std::ranges::find(state.down, report.id, &Finger::id);
    if (finger == state.down.end()) {
        if (report.phase == TouchPhase::Began) PutDown(report);
        else if (report.id == Input::mouse && state.down.empty()) state.pointer = report.position;
        return;
    }
    Move(*finger, report.position);
    if (report.phase == TouchPhase::Ended || report.phase == TouchPhase::Cancelled) {
        Lift(*finger, report.phase);
        state.down.erase(finger);
    }
}

}  // namespace

Vector2 Input::PointerPosition() { return state.pointer; }
bool Input::IsPointerHeld() { return state.primary.has_value(); }
bool Input::WasPointerPressed() { return state.wasPressed; }
bool Input::WasPointerReleased() { return state.wasReleased; }
const std::vector<Touch>& Input::Touches() { return state.touches; }

bool Input::IsMultiTouch() { return state.isMultiTouch; }
void Input::SetMultiTouch(bool on) { state.isMultiTouch = on; }

bool Input::IsHeld(Key key) { return std::ranges::find(state.heldKeys, key) != state.heldKeys.end(); }
bool Input::WasPressed(Key key) { return std::ranges::find(state.pressedKeys, key) != state.pressedKeys.end(); }
const std::vector<Key>& Input::TypedKeys() { return state.typedKeys; }
const std::string& Input::TypedText() { return state.typed; }

void Input::ShowKeyboard(bool show) {
    if (!SDL_WasInit(SDL_INIT_VIDEO)) return;
    if (show) SDL_StartTextInput();
    else SDL_StopTextInput();
}

void Input::Inject(int64_t id, TouchPhase phase, const Vector2& position) {
    state.reports.push_back({id, phase, position});
}

void Input::InjectKey(Key key, bool down) { state.keyReports.emplace_back(key, down); }
void Input::InjectText(std::string_view text) { state.textReports += text; }

void Input::BeginFrame() {
    state.wasPressed = state.wasReleased = false;
    state.previousTouches.swap(state.touches);
    state.touches.clear();
    for (Finger& finger : state.down) {
        Touch touch = state.previousTouches[finger.entry];
        touch.phase = TouchPhase::Stationary;
        touch.movement = Vector2(0);
        finger.entry = state.touches.size();
        state.touches.push_back(touch);
    }
    for (const Report& report : state.reports) Apply(report);
    state.reports.clear();

    state.pressedKeys.clear();
    state.typedKeys.clear();
    for (const auto& [key, down] : state.keyReports) {
        if (down) state.typedKeys.push_back(key);
        if (down && !IsHeld(key)) state.pressedKeys.push_back(key);
        std::erase(state.heldKeys, key);
        if (down) state.heldKeys.push_back(key);
    }
    state.keyReports.clear();
    state.typed = std::exchange(state.textReports, {});
}

void Input::Clear() { state = {}; }

}  // namespace Engine
