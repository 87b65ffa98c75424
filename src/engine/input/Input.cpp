/*
 * Gathers reports of fingers, keys and text as they come in and turns them, once per frame, into
 * the state of that frame. The Inject functions append to queues; BeginFrame first carries over
 * the fingers that are still down, then sends the queued touch reports in order through Apply to
 * PutDown, Move and Lift. Every finger that is down remembers the index of its touch, so during a
 * frame touches are appended but not removed or reordered. The queries except PointerPosition read
 * through SeenInput, which can hide the state.
 */
#include "engine/input/Input.h"

#include <SDL.h>

#include <algorithm>
#include <limits>
#include <optional>
#include <utility>

namespace Engine {

namespace {

// A report under this id reaches every finger that is down, so no real finger may use it.
constexpr int64_t allFingers = std::numeric_limits<int64_t>::min();

struct Report {
    int64_t id;
    TouchPhase phase;
    Vector2 position;
};

struct Finger {
    int64_t id;
    size_t entry;  // its latest place in this frame's touches
};

struct InputState {
    std::vector<Report> reports;  // since the frame before
    std::vector<std::pair<Key, bool>> keyReports;
    std::string textReports;

    std::vector<Finger> down;
    std::vector<Touch> touches, previousTouches;
    std::vector<Key> heldKeys, pressedKeys, typedKeys;
    std::string typed;

    // When this finger lifts, no other one that is down takes its place; the next to go down does.
    std::optional<int64_t> primary;
    Vector2 pointer{0};
    bool wasPressed = false, wasReleased = false;
    bool isMultiTouch = true;
    bool isIgnored = false;  // for the rest of the frame
};
InputState inputs;

// The real state stays as it is underneath, so fingers and keys that are down are found again in
// the next frame.
const InputState& SeenInput() {
    static const InputState untouched;
    return inputs.isIgnored ? untouched : inputs;
}

void PutDown(const Report& report) {
    // The later reports of a finger refused here find no entry in `down`, so they put nothing down
    // either.
    if (!inputs.isMultiTouch && !inputs.down.empty()) return;
    inputs.down.push_back({report.id, inputs.touches.size()});
    inputs.touches.push_back({report.id, TouchPhase::Began, report.position, Vector2(0), report.position});
    if (inputs.primary) return;
    inputs.primary = report.id;
    inputs.pointer = report.position;
    inputs.wasPressed = true;
}

void Move(const Finger& finger, const Vector2& position) {
    Touch& touch = inputs.touches[finger.entry];
    if (position == touch.position) return;
    // Several reports in one frame add up: from 0 to 3 and on to 5 gives a movement of 5.
    touch.movement += position - touch.position;
    touch.position = position;
    // Began stays Began, or a finger that lands and slides within one frame would lose its press.
    if (touch.phase == TouchPhase::Stationary) touch.phase = TouchPhase::Moved;
    if (inputs.primary == finger.id) inputs.pointer = position;
}

void Lift(const Finger& finger, TouchPhase phase) {
    if (inputs.touches[finger.entry].phase == TouchPhase::Began) {
        // A copy, since adding to the list may move its entries elsewhere in memory. Its movement
        // is cleared because the first entry already holds it.
        Touch end = inputs.touches[finger.entry];
        end.movement = Vector2(0);
        end.phase = phase;
        inputs.touches.push_back(end);
    } else {
        inputs.touches[finger.entry].phase = phase;
    }
    if (inputs.primary != finger.id) return;
    inputs.primary.reset();
    inputs.wasReleased = true;
}

void Apply(const Report& report) {
    if (report.id == allFingers) {
        for (const Finger& finger : inputs.down) Lift(finger, report.phase);
        inputs.down.clear();
        return;
    }
    const auto finger = std::ranges::find(inputs.down, report.id, &Finger::id);
    if (finger == inputs.down.end()) {
        if (report.phase == TouchPhase::Began) PutDown(report);
        else if (report.id == Input::mouse && inputs.down.empty()) inputs.pointer = report.position;
        return;
    }
    // The last report may bring a new position too, so the finger moves before it lifts.
    Move(*finger, report.position);
    if (report.phase == TouchPhase::Ended || report.phase == TouchPhase::Cancelled) {
        Lift(*finger, report.phase);
        inputs.down.erase(finger);
    }
}

}  // namespace

Vector2 Input::PointerPosition() { return inputs.pointer; }
bool Input::IsPointerHeld() { return SeenInput().primary.has_value(); }
bool Input::WasPointerPressed() { return SeenInput().wasPressed; }
bool Input::WasPointerReleased() { return SeenInput().wasReleased; }
const std::vector<Touch>& Input::Touches() { return SeenInput().touches; }

void Input::SetMultiTouch(bool on) { inputs.isMultiTouch = on; }

bool Input::IsHeld(Key key) { return std::ranges::count(SeenInput().heldKeys, key) > 0; }
bool Input::WasPressed(Key key) { return std::ranges::count(SeenInput().pressedKeys, key) > 0; }
const std::vector<Key>& Input::TypedKeys() { return SeenInput().typedKeys; }
const std::string& Input::TypedText() { return SeenInput().typed; }

void Input::ShowKeyboard(bool show) {
    if (!SDL_WasInit(SDL_INIT_VIDEO)) return;
    if (show) SDL_StartTextInput();
    else SDL_StopTextInput();
}

void Input::IgnoreRestOfFrame() { inputs.isIgnored = true; }

void Input::Inject(int64_t id, TouchPhase phase, const Vector2& position) {
    inputs.reports.push_back({id, phase, position});
}

void Input::CancelTouches() { Inject(allFingers, TouchPhase::Cancelled, Vector2(0)); }

void Input::InjectKey(Key key, bool down) { inputs.keyReports.emplace_back(key, down); }
void Input::InjectText(std::string_view text) { inputs.textReports += text; }

void Input::BeginFrame() {
    inputs.wasPressed = inputs.wasReleased = inputs.isIgnored = false;
    inputs.previousTouches.swap(inputs.touches);
    inputs.touches.clear();
    // Until its entry is renewed here, a finger's index refers to the touches of the frame before,
    // which the swap has kept.
    for (Finger& finger : inputs.down) {
        Touch touch = inputs.previousTouches[finger.entry];
        touch.phase = TouchPhase::Stationary;
        touch.movement = Vector2(0);
        finger.entry = inputs.touches.size();
        inputs.touches.push_back(touch);
    }
    // A slow frame may bring two taps. The second must meet what the first has changed, such as an ad over the buttons.
    const auto isNextTap = [](const Report& report) {
        // With press, release, press, release in the queue, this frame takes the first two and the
        // next one the others. A cancelled touch holds nothing back.
        return report.phase == TouchPhase::Began &&
               std::ranges::count(inputs.touches, TouchPhase::Ended, &Touch::phase) > 0;
    };
    auto report = inputs.reports.begin();
    while (report != inputs.reports.end() && !isNextTap(*report)) Apply(*report++);
    inputs.reports.erase(inputs.reports.begin(), report);

    inputs.pressedKeys.clear();
    inputs.typedKeys.clear();
    for (const auto& [key, down] : inputs.keyReports) {
        if (down) inputs.typedKeys.push_back(key);
        // This has to be asked before the held keys change below: a repeat of a held key is typed
        // again but not pressed again.
        if (down && !IsHeld(key)) inputs.pressedKeys.push_back(key);
        std::erase(inputs.heldKeys, key);
        if (down) inputs.heldKeys.push_back(key);
    }
    inputs.keyReports.clear();
    inputs.typed = std::exchange(inputs.textReports, {});
}

// Reports still waiting are dropped as well, and multi-touch is on again.
void Input::Clear() { inputs = {}; }

}  // namespace Engine
