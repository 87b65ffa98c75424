#pragma once
#include "engine/scene/Transform.h"
#include "engine/tweens/Tween.h"
#include "engine/tweens/TweenMotion.h"

namespace Engine {

template <class T>
class TweensFor;

// Changes over time, run by the frame loop after the routines. A tween belongs to what it moves and ends with it:
//
//     Tweens::For(popup).ScaleTo(1.0f, openSeconds).Eased(Ease::OutBack).Then([this] { EnableButtons(); });
//     Tweens::For(bar).To(&ProgressBar::Progress, &ProgressBar::SetProgress, 1.0f, 0.2f);
//     Tweens::Value(0, tickets, 0.7f, [this](int shown) { label->SetText(FormatMoney(shown)); }).Tagged(this);
//
// Start values are read when a tween first runs, after its delay. One that is made in a tween's callback waits for the
// next frame.
class Tweens {
public:
    // What can be done with a scene object, a component or an asset: see TweensFor below.
    template <class T>
    requires std::is_base_of_v<Object, T>
    static TweensFor<T> For(T& target) { return TweensFor<T>(&target); }
    template <class T>
    static TweensFor<T> For(T* target) {
        return TweensFor<T>(target);
    }
    template <class T>
    static TweensFor<T> For(const Ref<T>& target) {
        return TweensFor<T>(target.Get());
    }
    template <class T>
    static TweensFor<T> For(const std::shared_ptr<T>& target) {
        return TweensFor<T>(target.get());
    }

    // Hands every value on the way from one to the other to `show`.
    template <class V, class Show>
    static Tween Value(V from, V to, float seconds, Show show) {
        return Start(nullptr, seconds, MakeMotion<V>([from] { return from; }, std::move(show), std::move(to)));
    }
    // Moves whatever the getter reads and the setter writes.
    template <class Getter, class Setter, class V = std::decay_t<std::invoke_result_t<Getter&>>>
    static Tween To(Getter get, Setter set, std::type_identity_t<V> end, float seconds) {
        return Start(nullptr, seconds, MakeMotion<V>(std::move(get), std::move(set), std::move(end)));
    }

    // Swings a vector about where it is, fading out, with `vibrato` swings a second. `randomness` is how far the
    // direction turns between swings, in degrees.
    static Tween Shake(SwingMotion::Getter get, SwingMotion::Setter set, const Vector3& strength, float seconds,
                       int vibrato = 10, float randomness = 90);

    static Engine::Sequence Sequence();
    static Tween DelayedCall(float seconds, std::function<void()> call);

    // All that are tagged with it or move it, but not what is inside a sequence. See TweenHandle::Kill.
    static void Kill(const TweenTag& tag, bool complete = false);
    static bool IsTweening(const TweenTag& tag);

    static void Step(TweenPhase phase);
    static void Clear();

    // For new kinds of motions. Without a target it ends only by itself, by its tag or by its handle.
    static Tween Start(const Object* target, float seconds, std::unique_ptr<TweenMotion> motion);
    // A target that was gone already: the tween vanishes, or lets its time pass in a sequence.
    static Tween StartForNothing(float seconds);

    template <class V, class Getter, class Setter>
    static std::unique_ptr<TweenMotion> MakeMotion(Getter get, Setter set, V end) {
        return std::make_unique<ValueMotion<V, Getter, Setter>>(std::move(get), std::move(set), std::move(end));
    }
};

enum class Axis { X, Y, Z };

// Moves, turns and scales whatever has a place in the scene. "Local" counts in the parent's space.
class PoseTweens {
public:
    Tween MoveTo(const Vector3& position, float seconds) const;
    Tween MoveTo(Axis axis, float position, float seconds) const;  // leaves the other two to others
    Tween LocalMoveTo(const Vector3& position, float seconds) const;
    Tween LocalMoveTo(Axis axis, float position, float seconds) const;

    Tween ScaleTo(float scale, float seconds) const;
    Tween ScaleTo(const Vector3& scale, float seconds) const;
    Tween ScaleTo(Axis axis, float scale, float seconds) const;

    // The short way round.
    Tween RotateTo(const Vector3& angles, float seconds) const;
    Tween RotateTo(const Quaternion& rotation, float seconds) const;
    Tween LocalRotateTo(const Vector3& angles, float seconds) const;
    Tween LocalRotateTo(const Quaternion& rotation, float seconds) const;
    // Each angle runs through to its end: from 0 to 720 is two whole turns.
    Tween LocalSpinTo(const Vector3& angles, float seconds) const;
    // On from where it is, about an axis of its own or of the world.
    Tween RotateBy(const Vector3& axis, float degrees, float seconds,
                   Transform::Space space = Transform::Space::Self) const;

    // These add only what they change in a frame, so others may move the same thing meanwhile.
    Tween BlendMoveBy(const Vector3& offset, float seconds) const;
    Tween BlendRotateBy(const Vector3& angles, float seconds) const;

    // Of the local position and scale. See Tweens::Shake. `elasticity`, 0 to 1, is how far a punch swings back past the
    // start.
    Tween ShakePosition(const Vector3& strength, float seconds, int vibrato = 10, float randomness = 90) const;
    Tween PunchPosition(const Vector3& strength, float seconds, int vibrato = 10, float elasticity = 1) const;
    Tween PunchScale(const Vector3& strength, float seconds, int vibrato = 10, float elasticity = 1) const;

protected:
    PoseTweens(Object* target, Transform* pose) : target(target), pose(pose) {}

private:
    template <class Motion, class... Arguments>
    Tween Start(float seconds, const Arguments&... arguments) const;
    template <class Part, class V>
    Tween Change(Part part, const V& end, float seconds) const;
    template <class Part>
    Tween Swing(Part part, std::vector<Vector3> points, float seconds) const;

    Object* target;
    Transform* pose;
};

namespace Details {

struct NoPoseTweens {
    NoPoseTweens(Object*, Transform*) {}
};
template <class T>
inline constexpr bool hasPose = std::is_base_of_v<Component, T> || std::is_same_v<T, SceneObject>;

}  // namespace Details

// What `Tweens::For(target)` gives, to be used at once: all of PoseTweens for scene objects and components, and tweens
// of any value that the target has.
template <class T>
class TweensFor : public std::conditional_t<Details::hasPose<T>, PoseTweens, Details::NoPoseTweens> {
    using Base = std::conditional_t<Details::hasPose<T>, PoseTweens, Details::NoPoseTweens>;

public:
    explicit TweensFor(T* target) : Base(target, PoseOf(target)), target(target) {}

    // A value with a getter and a setter: methods of the target, or functions that take it.
    template <class Getter, class Setter, class V = std::decay_t<std::invoke_result_t<Getter&, T&>>>
    Tween To(Getter get, Setter set, std::type_identity_t<V> end, float seconds) const {
        if (!target) return Tweens::StartForNothing(seconds);
        return Tweens::Start(
            target, seconds,
            Tweens::MakeMotion<V>([get, target = target]() -> V { return std::invoke(get, *target); },
                                  [set, target = target](const V& value) { std::invoke(set, *target, value); },
                                  std::move(end)));
    }
    // A public variable of the target.
    template <class V, class Owner>
    requires(!std::is_function_v<V>) Tween To(V Owner::*member, std::type_identity_t<V> end, float seconds)
    const {
        return To([member](T& owner) { return owner.*member; },
                  [member](T& owner, const V& value) { owner.*member = value; }, std::move(end), seconds);
    }

    // Of sprites, lights and whatever is drawn on canvases.
    Tween ColourTo(const Colour& colour, float seconds) const { return To(&T::colour, colour, seconds); }
    // Of the same, and of canvas groups.
    Tween FadeTo(float alpha, float seconds) const {
        if constexpr (requires(T & owner) { owner.alpha; }) {
            return To(&T::alpha, alpha, seconds);
        } else {
            return To([](T& owner) { return owner.colour.a; }, [](T& owner, float value) { owner.colour.a = value; },
                      alpha, seconds);
        }
    }
    Tween FillTo(float amount, float seconds) const { return To(&T::FillAmount, &T::SetFillAmount, amount, seconds); }
    // Of materials, whose colours have names.
    Tween ColourTo(const std::string& name, const Colour& colour, float seconds) const {
        return To([name](T& owner) { return owner.GetColour(name); },
                  [name](T& owner, const Colour& value) { owner.SetColour(name, value); }, colour, seconds);
    }
    Tween FadeTo(const std::string& name, float alpha, float seconds) const {
        return To([name](T& owner) { return owner.GetColour(name).a; },
                  [name](T& owner, float value) { owner.SetColour(name, owner.GetColour(name).WithAlpha(value)); },
                  alpha, seconds);
    }

private:
    static Transform* PoseOf(T* target) {
        if constexpr (Details::hasPose<T>) return target ? &target->Pose() : nullptr;
        else return nullptr;
    }

    T* target;
};

}  // namespace Engine
