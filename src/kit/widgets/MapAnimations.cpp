/*
 * Builds two short pop-in sequences for a map. Each function sets the starting look at once and
 * returns the tweens that lead back to normal, so nothing shows in full before its first step.
 */
#include "kit/widgets/MapAnimations.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

Sequence PopInMapBackground(Image& background) {
    // The target must be read before it is zeroed: a background at 0.6 fades from 0 to 0.6. Called
    // again during the fade, this would take the half-way alpha as the target.
    const float alpha = std::exchange(background.colour.a, 0.0f);
    background.Pose().SetLocalScale({2, 2, 1});
    // Shrinks past its size to 0.9 and settles at 1, after 0.156 + 0.052 + 0.13 = 0.338 seconds.
    return Tweens::Sequence()
        .Append(Tweens::For(background).ScaleTo(1, 0.156f))
        .Join(Tweens::For(background).FadeTo(alpha, 0.156f))
        .Append(Tweens::For(background).ScaleTo(0.9f, 0.052f))
        .Append(Tweens::For(background).ScaleTo(1, 0.13f));
}

Sequence PopInMapMarker(SceneObject& marker, float delay) {
    auto* group = marker.Get<CanvasGroup>();
    if (!group) group = &marker.Add<CanvasGroup>();
    group->alpha = 0;
    Transform& pose = marker.Pose();
    // Only the height is animated; x and z keep their scale.
    pose.SetLocalScale({pose.LocalScale().x, 0.8f, pose.LocalScale().z});
    return Tweens::Sequence()
        .AppendInterval(delay)
        .Append(Tweens::For(pose).ScaleTo(Axis::Y, 1.2f, 0.05f))
        .Join(Tweens::For(group).FadeTo(1, 0.05f))
        .Append(Tweens::For(pose).ScaleTo(Axis::Y, 1, 0.025f))
        .Tagged(pose);
}

}  // namespace Kit
