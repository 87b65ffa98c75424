#pragma once
#include "kit/dynamic/IAnimationTween.h"
#include "kit/dynamic/TweenSettings.h"

namespace Engine {
class CanvasGroup;
class Image;
}  // namespace Engine

namespace Kit {

// The tween for the settings' type. It takes the object's value of this moment for its own; the settings must outlive
// it.
std::unique_ptr<IAnimationTween> CreateAnimationTween(TweenSettings& settings);

// Chooses between the own and the configured value of some part of the target. A part that is gone is left alone.
template <class Part, class Value>
class AnimationTween : public IAnimationTween {
public:
    Engine::Tween Animate(AnimationTargetValueType type) final {
        if (!part) return {};
        const TweenParams params = settings.GetTweenParams();
        return TweenTo(*part, ValueFor(type), settings.duration).Delayed(params.delay).Eased(params.ease);
    }
    void ForceSetTargetValue(AnimationTargetValueType type) final {
        if (part) Set(*part, ValueFor(type));
    }

protected:
    template <class Read>
    AnimationTween(const TweenSettings& settings, const Value& configured, Read read)
        : settings(settings), configured(configured), part(settings.target->Get<Part>()) {
        if (!part) {
            throw Engine::InvalidOperation(settings.target->Path() + " needs a " + Engine::ClassOf<Part>().Name() +
                                           ".");
        }
        own = std::invoke(read, *part);
    }

private:
    virtual Engine::Tween TweenTo(Part& animated, const Value& value, float seconds) = 0;
    virtual void Set(Part& animated, const Value& value) = 0;

    const Value& ValueFor(AnimationTargetValueType type) const {
        return settings.inverted == (type == AnimationTargetValueType::Start) ? own : configured;
    }

    const TweenSettings& settings;
    const Value& configured;  // one of the settings'
    Engine::Ref<Part> part;
    Value own{};
};

using PoseAnimationTween = AnimationTween<Engine::Transform, Engine::Vector3>;

class MoveAnimationTween final : public PoseAnimationTween {
public:
    explicit MoveAnimationTween(const TweenSettings& settings);

private:
    Engine::Tween TweenTo(Engine::Transform& pose, const Engine::Vector3& position, float seconds) override;
    void Set(Engine::Transform& pose, const Engine::Vector3& position) override { pose.SetPosition(position); }
};

class LocalMoveAnimationTween : public PoseAnimationTween {
public:
    explicit LocalMoveAnimationTween(const TweenSettings& settings);

private:
    Engine::Tween TweenTo(Engine::Transform& pose, const Engine::Vector3& position, float seconds) override;
    void Set(Engine::Transform& pose, const Engine::Vector3& position) override { pose.SetLocalPosition(position); }
};

class RotateAnimationTween final : public PoseAnimationTween {
public:
    explicit RotateAnimationTween(const TweenSettings& settings);

private:
    Engine::Tween TweenTo(Engine::Transform& pose, const Engine::Vector3& angles, float seconds) override;
    void Set(Engine::Transform& pose, const Engine::Vector3& angles) override { pose.SetAngles(angles); }
};

class LocalRotateAnimationTween final : public PoseAnimationTween {
public:
    explicit LocalRotateAnimationTween(const TweenSettings& settings);

private:
    Engine::Tween TweenTo(Engine::Transform& pose, const Engine::Vector3& angles, float seconds) override;
    void Set(Engine::Transform& pose, const Engine::Vector3& angles) override { pose.SetLocalAngles(angles); }
};

class ScaleAnimationTween final : public PoseAnimationTween {
public:
    explicit ScaleAnimationTween(const TweenSettings& settings);

private:
    Engine::Tween TweenTo(Engine::Transform& pose, const Engine::Vector3& scale, float seconds) override;
    void Set(Engine::Transform& pose, const Engine::Vector3& scale) override { pose.SetLocalScale(scale); }
};

// Turns the settings' anchored position into a local one.
class AnchoredMoveAnimationTween final : public LocalMoveAnimationTween {
public:
    explicit AnchoredMoveAnimationTween(TweenSettings& settings);
};

// Nothing in the group can be touched until the fade has ended.
class FadeAnimationTween final : public AnimationTween<Engine::CanvasGroup, float> {
public:
    explicit FadeAnimationTween(const TweenSettings& settings);

private:
    Engine::Tween TweenTo(Engine::CanvasGroup& group, const float& alpha, float seconds) override;
    void Set(Engine::CanvasGroup& group, const float& alpha) override;
};

class ColorAnimationTween final : public AnimationTween<Engine::Image, Engine::Colour> {
public:
    explicit ColorAnimationTween(const TweenSettings& settings);

private:
    Engine::Tween TweenTo(Engine::Image& image, const Engine::Colour& colour, float seconds) override;
    void Set(Engine::Image& image, const Engine::Colour& colour) override;
};

}  // namespace Kit
