/*
 * Makes the animation that fits a settings object and starts the engine's tweens for it.
 * CreateAnimationTween picks the class by type, and each constructor tells the AnimationTween base
 * which settings field holds the goal and which property of the target it belongs to. TweenTo then
 * builds the timed change. Movement, rotation and scale work on the Transform, fading on a
 * CanvasGroup and colouring on an Image.
 */
#include "kit/dynamic/AnimationTweens.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

// The settings aren't const because AnchoredMove adjusts its goal in them. The caller owns the
// result.
std::unique_ptr<IAnimationTween> CreateAnimationTween(TweenSettings& settings) {
    switch (settings.type) {
        case TweenType::Move: return std::make_unique<MoveAnimationTween>(settings);
        case TweenType::LocalMove: return std::make_unique<LocalMoveAnimationTween>(settings);
        case TweenType::AnchoredMove: return std::make_unique<AnchoredMoveAnimationTween>(settings);
        case TweenType::Rotate: return std::make_unique<RotateAnimationTween>(settings);
        case TweenType::LocalRotate: return std::make_unique<LocalRotateAnimationTween>(settings);
        case TweenType::Scale: return std::make_unique<ScaleAnimationTween>(settings);
        case TweenType::Fade: return std::make_unique<FadeAnimationTween>(settings);
        case TweenType::Color: return std::make_unique<ColorAnimationTween>(settings);
    }
    // Reached only by a number outside the enumeration. The switch has no default, so a compiler
    // can warn when a new type is left out.
    throw ArgumentOutOfRange("type");
}

// The goal is a place in the world, so the parent's own position doesn't shift it.
MoveAnimationTween::MoveAnimationTween(const TweenSettings& settings)
    : AnimationTween(settings, settings.vectorValue, &Transform::Position) {}

Tween MoveAnimationTween::TweenTo(Transform& pose, const Vector3& position, float seconds) {
    return Tweens::For(pose).MoveTo(position, seconds);
}

// Here the goal is relative to the parent. AnchoredMove builds on this class, so a change here
// affects it too.
LocalMoveAnimationTween::LocalMoveAnimationTween(const TweenSettings& settings)
    : AnimationTween(settings, settings.vectorValue, &Transform::LocalPosition) {}

Tween LocalMoveAnimationTween::TweenTo(Transform& pose, const Vector3& position, float seconds) {
    return Tweens::For(pose).LocalMoveTo(position, seconds);
}

// Reads vectorValue as angles, not as a position, and measures them in the world.
RotateAnimationTween::RotateAnimationTween(const TweenSettings& settings)
    : AnimationTween(settings, settings.vectorValue, &Transform::Angles) {}

Tween RotateAnimationTween::TweenTo(Transform& pose, const Vector3& angles, float seconds) {
    return Tweens::For(pose).RotateTo(angles, seconds);
}

// As for Rotate, but the angles are relative to the parent.
LocalRotateAnimationTween::LocalRotateAnimationTween(const TweenSettings& settings)
    : AnimationTween(settings, settings.vectorValue, &Transform::LocalAngles) {}

Tween LocalRotateAnimationTween::TweenTo(Transform& pose, const Vector3& angles, float seconds) {
    return Tweens::For(pose).LocalRotateTo(angles, seconds);
}

ScaleAnimationTween::ScaleAnimationTween(const TweenSettings& settings)
    : AnimationTween(settings, settings.vectorValue, &Transform::LocalScale) {}

Tween ScaleAnimationTween::TweenTo(Transform& pose, const Vector3& scale, float seconds) {
    return Tweens::For(pose).ScaleTo(scale, seconds);
}

// An anchored position counts from the anchors, a local one from the parent's pivot, so the goal
// needs the distance between the two. With a local position of (100, 50) and an anchored one of
// (20, 10), the distance is (80, 40), and a goal of (0, 0, 0) becomes (80, 40, 0). The target must
// be set, as it is used without a test.
AnchoredMoveAnimationTween::AnchoredMoveAnimationTween(TweenSettings& settings) : LocalMoveAnimationTween(settings) {
    // A target without a RectTransform has no anchors, and its goal stays a plain local position.
    if (const RectTransform* area = RectTransform::From(&settings.target->Pose())) {
        // Depth gets 0 added, so the z of the goal stays as it was set.
        settings.vectorValue += Vector3(Vector2(area->LocalPosition()) - area->AnchoredPosition(), 0);
    }
}

// The goal comes from floatValue, as alpha is a single number.
FadeAnimationTween::FadeAnimationTween(const TweenSettings& settings)
    : AnimationTween(settings, settings.floatValue, &CanvasGroup::alpha) {}

Tween FadeAnimationTween::TweenTo(CanvasGroup& group, const float& alpha, float seconds) {
    // Keeps the player from using controls that are half faded. The earlier value isn't
    // remembered, so a group that was off before comes back on at the end.
    group.isInteractable = false;
    return Tweens::For(group).FadeTo(alpha, seconds).Then([faded = Ref(&group)] {
        // The group may be destroyed while the tween runs, hence the reference and its test.
        if (faded) faded->isInteractable = true;
    });
}

// Takes effect at once and leaves isInteractable alone, unlike TweenTo.
void FadeAnimationTween::Set(CanvasGroup& group, const float& alpha) { group.alpha = alpha; }

// The goal comes from colorValue, and the property is the image's own colour, so children keep
// theirs.
ColorAnimationTween::ColorAnimationTween(const TweenSettings& settings)
    : AnimationTween(settings, settings.colorValue, &Image::colour) {}

Tween ColorAnimationTween::TweenTo(Image& image, const Colour& colour, float seconds) {
    return Tweens::For(image).ColourTo(colour, seconds);
}

// Writes the colour directly, with no tween and no duration.
void ColorAnimationTween::Set(Image& image, const Colour& colour) { image.colour = colour; }

}  // namespace Kit
