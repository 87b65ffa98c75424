#pragma once
#include "engine/maths/Colour.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Ease.h"

namespace Kit {

ENGINE_ENUM(TweenType, int, Move = 0, LocalMove = 1, AnchoredMove = 2, Rotate = 3, LocalRotate = 4, Scale = 5, Fade = 6,
            Color = 7)
ENGINE_ENUM(JoinType, int, Join = 0, Append = 1)  // together with the tween before, or after it

struct TweenParams {
    float delay = 0;
    Engine::EaseChoice ease;
};

// One change of one object, as a designer writes it. The object comes in from the value given here to its own in the
// layout; inverted, it goes out from its own to this one.
struct TweenSettings {
    static void Describe(Engine::Describer<TweenSettings>& type);

    TweenParams GetTweenParams() const { return {delay, {ease, curve}}; }

    Engine::Ref<Engine::SceneObject> target;
    TweenType type = TweenType::Move;
    JoinType joinType = JoinType::Join;
    float delay = 0, duration = 0;  // seconds
    Engine::Ease ease = Engine::defaultEase;
    Engine::Curve curve;  // for the ease Custom
    bool inverted = false;
    float floatValue = 0;            // an alpha
    Engine::Vector3 vectorValue{0};  // a position, angles in degrees, or a scale
    Engine::Colour colorValue;
};

}  // namespace Kit
