/*
 * Plays a list of steps against a runtime without a window: it finds targets on the screen,
 * injects touches there and steps frames so that the game reacts. One finger is simulated, and its
 * last pixel is remembered between steps. Notice prints what happens and counts it by name, and
 * WaitFor watches those counts. A wait that runs out is counted and the play goes on, while a
 * target that can't be found throws and ends it.
 */
#include "app/Robot.h"

#include "engine/canvas/Canvas.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/drawing/Camera.h"
#include "engine/input/Input.h"
#include "engine/loop/Time.h"
#include "engine/text/Label.h"

#include <cstdio>
#include <filesystem>

namespace Tambrel {

using namespace Engine;

const char* const robotHelp =
    "robot [FILE] [options]   plays the game without a window, as FILE says (src/app/RobotScript.h shows how)\n"
    "  --seed S          what chance is made from; the same seed plays the same game\n"
    "  --pictures DIR    where pictures go\n"
    "  --size WxH        of the screen, 1080x1920 unless told otherwise\n"
    "  --save DIR        the player's data; a new player without it\n";

RobotOptions ReadRobotOptions(const std::vector<std::string>& arguments) {
    RobotOptions options;
    for (size_t i = 0; i < arguments.size(); ++i) {
        const std::string& name = arguments[i];
        // Whatever doesn't begin with two dashes is the script, even "-x".
        if (!name.starts_with("--")) {
            if (!options.script.empty()) throw FormatError("one script at a time: " + name);
            options.script = name;
            continue;
        }
        if (name == "--help") {
            options.showsHelp = true;
            continue;
        }
        if (i + 1 == arguments.size()) throw FormatError(name + " needs a value");
        const std::string& value = arguments[++i];
        const auto number = [&](std::string_view text) {
            const auto parsed = ParseInteger(text);
            // The upper limit keeps the cast to int from overflowing. The message shows the whole
            // value, even when only one half of a size is wrong.
            if (!parsed || *parsed < 0 || *parsed > 1'000'000'000) throw FormatError(name + " can't be " + value);
            return static_cast<int>(*parsed);
        };
        if (name == "--seed") {
            options.seed = static_cast<unsigned>(number(value));
        } else if (name == "--pictures") {
            options.pictures = value;
        } else if (name == "--save") {
            options.save = value;
        } else if (name == "--size") {
            const size_t cross = value.find('x');
            options.width = number(value.substr(0, cross));
            // "1080x1920" is cut at index 4 into 1080 and 1920. Without an x the height becomes 0,
            // which the next line refuses, as it does a zero on either side.
            options.height = cross == std::string::npos ? 0 : number(value.substr(cross + 1));
            if (!options.width || !options.height) throw FormatError("--size is written 1080x1920");
        } else {
            throw FormatError("no option is called " + name);
        }
    }
    return options;
}

Robot::Robot(const RobotOptions& given)
    : options(given),
      runtime({.dataFolder = given.save,
               .width = given.width,
               .height = given.height,
               .canDraw = true,
               .seed = given.seed}) {
    std::filesystem::create_directories(options.pictures);
}

bool Robot::Play(const std::vector<RobotStep>& steps) {
    // Only waits that fail during this call count, so each Play on the same robot has its own
    // result.
    const int stuckBefore = stuck;
    // The start scene is loaded only when nothing is there yet and the script doesn't begin with a
    // scene. A later Play therefore goes on where the last one ended.
    if (Scene::Roots().empty() && (steps.empty() || steps.front().kind != RobotStep::Kind::Scene)) {
        Scene::Load("Scenes/Start");
    }
    for (const RobotStep& step : steps) Do(step);
    return stuck == stuckBefore;
}

void Robot::Do(const RobotStep& step) {
    switch (step.kind) {
        case RobotStep::Kind::Scene:
            Scene::Load(step.text);
            // Gives the new scene a frame before the next step looks for anything in it.
            runtime.Step();
            break;
        case RobotStep::Kind::Press:
            Touch(true, Find(step.target));
            break;
        case RobotStep::Kind::Move:
            MoveFinger(Find(step.target), step.seconds);
            break;
        case RobotStep::Kind::Release:
            // Lifts the finger where it last was; the step's target isn't looked at.
            Touch(false, finger);
            break;
        case RobotStep::Kind::Tap:
            // The target is looked up once, so the release hits the same pixel even if the object
            // has moved meanwhile.
            Touch(true, Find(step.target));
            runtime.StepFor(0.05f);
            Touch(false, finger);
            break;
        case RobotStep::Kind::Wait:
            runtime.StepFor(step.seconds);
            break;
        case RobotStep::Kind::WaitFor:
            if (!WaitFor(step.text, step.seconds)) {
                ++stuck;
                Notice("stuck", "line " + std::to_string(step.line) + ": " + step.text + " never came");
            }
            break;
        case RobotStep::Kind::Picture:
            TakePicture(step.text);
            break;
    }
}

void Robot::Touch(bool down, const Vector2& pixel) {
    finger = pixel;
    Input::Inject(0, down ? TouchPhase::Began : TouchPhase::Ended, pixel);
    // The touch is injected before the frame, so that this frame can see it.
    runtime.Step();
}

void Robot::MoveFinger(const Vector2& to, float seconds) {
    constexpr float frame = 1.0f / 60;
    const Vector2 from = finger;
    // Places the finger by the time passed, and leaves the last frame to the code below, which
    // lands exactly on the target. For 0.04 seconds it moves to about 42% and 83% of the way, then
    // to the end. With 0 seconds the loop is skipped, so nothing is divided by zero.
    for (float passed = frame; passed < seconds; passed += frame) {
        finger = glm::mix(from, to, passed / seconds);
        Input::Inject(0, TouchPhase::Moved, finger);
        runtime.Step(frame);
    }
    finger = to;
    Input::Inject(0, TouchPhase::Moved, finger);
    runtime.Step(frame);
}

bool Robot::WaitFor(const std::string& event, float seconds) {
    // Only events from now on count; one noticed before the wait began doesn't end it.
    const int before = seen[event];
    const double end = Time::SinceLaunch() + seconds;
    while (seen[event] == before && Time::SinceLaunch() < end) runtime.Step();
    // Compares the count again, so an event in the very last frame still counts.
    return seen[event] != before;
}

void Robot::TakePicture(const std::string& name) {
    // Drawing is switched on for just the one frame that the picture needs.
    runtime.SetDrawing(true);
    runtime.Step();
    runtime.SetDrawing(false);
    runtime.SavePicture(options.pictures + "/" + name + ".png");
    Notice("picture", name);
}

void Robot::Notice(const std::string& event, const std::string& details) {
    // This count is what WaitFor compares, so an event must pass through here to be waited for.
    ++seen[event];
    std::printf("%8.2f  %s%s%s\n", Time::Now(), event.c_str(), details.empty() ? "" : "  ", details.c_str());
}

Vector2 Robot::Find(const RobotTarget& target) const {
    if (target.name.empty()) {
        // Points are written for a screen 1080 wide with y running down from the top, while pixels
        // count y from the bottom. On a 540x960 screen the scale is 0.5, and the point (540, 200)
        // becomes (270, 860).
        const float scale = static_cast<float>(options.width) / 1080;
        return {target.point.x * scale, static_cast<float>(options.height) - target.point.y * scale};
    }

    // An object's name goes before a label's text. If several labels show the same text, the last
    // one found is taken.
    SceneObject* found = SceneObject::Find(target.name);
    if (!found) {
        for (Label* label : SceneObject::FindAll<Label>()) {
            if (label->Text() == target.name) found = &label->Owner();
        }
    }
    if (!found) throw InvalidOperation("Nothing here is called \"" + target.name + "\".");

    const auto* area = dynamic_cast<const RectTransform*>(&found->Pose());
    // Aims at the middle of a rectangle's area; other objects are aimed at by their position.
    const Vector3 middle = area ? area->PointToWorld({area->Area().Centre(), 0}) : found->Pose().Position();
    Canvas* canvas = Canvas::Above(found->Pose());
    // Things on a canvas are seen by the camera that shows its root canvas, all others by the
    // first camera in the list.
    const Camera* camera = canvas ? canvas->Root().ShownBy() : Camera::All().empty() ? nullptr : Camera::All().front();
    if (!camera) throw InvalidOperation("No camera shows \"" + target.name + "\".");
    return camera->WorldToScreen(middle);
}

}  // namespace Tambrel
