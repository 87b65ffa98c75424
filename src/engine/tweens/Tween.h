#pragma once
#include "engine/core/Ref.h"
#include "engine/tweens/Ease.h"

#include <functional>
#include <memory>

namespace Engine {

enum class TweenPhase { Normal, Late };  // Late: after everybody's late update

// What the next loop of a tween does: the same again, the way back, or further on from where it is.
enum class TweenLoops { Restart, Yoyo, Incremental };

// By whom tweens are found again: a scene object, a component, an asset, or the address of a list or a plain object.
// An object, its transform and each of its components are different tags.
class TweenTag {
public:
    TweenTag() = default;
    template <class T>
    TweenTag(const T* thing) {
        if constexpr (std::is_base_of_v<Object, T>) object = const_cast<T*>(thing);
        else if constexpr (std::is_polymorphic_v<T>) object = const_cast<Object*>(dynamic_cast<const Object*>(thing));
        if (!object.IsSet()) address = AddressOf(thing);
    }
    template <class T>
    requires std::is_base_of_v<Object, T> TweenTag(const T& thing) : TweenTag(&thing) {}
    template <class T>
    TweenTag(const Ref<T>& thing) {
        if constexpr (std::is_base_of_v<Object, T>) object = thing;
        else object = thing.template As<Object>();
    }
    template <class T>
    TweenTag(const std::shared_ptr<T>& thing) : TweenTag(thing.get()) {}

    bool IsSet() const { return address || object.IsSet(); }
    // A destroyed object; a plain one can't tell.
    bool IsGone() const { return object.IsSet() && !object; }
    const Object* AsObject() const { return object.Get(); }
    bool operator==(const TweenTag& other) const { return address == other.address && object == other.object; }

private:
    template <class T>
    static const void* AddressOf(const T* thing) {
        if constexpr (std::is_polymorphic_v<T>) return dynamic_cast<const void*>(thing);  // the same for each interface
        else return thing;
    }

    Ref<Object> object;
    const void* address = nullptr;
};

// One running tween or sequence, from outside. Light to copy; reads as not alive once it has ended.
class TweenHandle {
public:
    bool IsAlive() const;

    // Stops it where it is, without further callbacks. When completing, it first jumps to its end and calls what was
    // still to be called, in order; an endless one just stops.
    void Kill(bool complete = false) const;

    // Seconds with all loops, without the delay; infinite for an endless one.
    float Duration() const;

    // Shows it as it is that many seconds after its delay, without callbacks, and goes on from there.
    void GoTo(float seconds) const;

protected:
    friend class Sequence;
    friend class Tweens;
    TweenHandle(uint32_t index, uint32_t generation) : index(index), generation(generation) {}

    void SetEase(EaseChoice ease) const;
    void SetDelay(float seconds) const;
    void SetLoops(int times, TweenLoops kind) const;  // 0 is once, -1 endless
    void SetRelative() const;
    void SetTag(TweenTag tag) const;
    void SetPhase(TweenPhase phase) const;
    void SetUnscaled() const;
    void AddOnStep(std::function<void()> call) const;
    void AddOnLoop(std::function<void()> call) const;
    void AddOnEnd(std::function<void()> call) const;

    uint32_t index = 0, generation = 0;
};

// What can be said of a tween and of a sequence alike, one after the other:
//
//     Tweens::For(star).ScaleTo(1.2f, 0.3f).Eased(Ease::OutBack).Delayed(0.1f).Then([this] { ShowNextStar(); });
//
// It first moves in the next tween step. Until then everything can be changed, also by whoever gets it from a function;
// afterwards only callbacks can be added.
template <class Self>
class TweenSettings : public TweenHandle {
public:
    Self Eased(EaseChoice ease) const { return SetEase(std::move(ease)), Same(); }  // OutQuad unless told otherwise
    Self Delayed(float seconds) const { return SetDelay(seconds), Same(); }
    Self Looped(int times, TweenLoops kind = TweenLoops::Restart) const { return SetLoops(times, kind), Same(); }
    Self Endless(TweenLoops kind = TweenLoops::Restart) const { return SetLoops(-1, kind), Same(); }
    Self Relative() const { return SetRelative(), Same(); }  // the end value is added to the start value
    Self Late() const { return SetPhase(TweenPhase::Late), Same(); }
    Self Unscaled() const { return SetUnscaled(), Same(); }  // in real time, whatever the time scale

    // Tweens::Kill finds it by this as well as by its target, and it ends when that object is destroyed.
    // A plain object or a list can't tell when it goes: its owner kills the tweens.
    Self Tagged(TweenTag tag) const { return SetTag(std::move(tag)), Same(); }

    // Called after each change, after each loop, and once at the end; several in the order they were added.
    Self OnStep(std::function<void()> call) const { return AddOnStep(std::move(call)), Same(); }
    Self OnLoop(std::function<void()> call) const { return AddOnLoop(std::move(call)), Same(); }
    Self Then(std::function<void()> call) const { return AddOnEnd(std::move(call)), Same(); }

protected:
    using TweenHandle::TweenHandle;
    explicit TweenSettings(const TweenHandle& handle) : TweenHandle(handle) {}

private:
    const Self& Same() const { return static_cast<const Self&>(*this); }
};

// Changes one thing over time.
class Tween final : public TweenSettings<Tween> {
public:
    Tween() : TweenSettings(0, 0) {}
    Tween(const TweenHandle& handle) : TweenSettings(handle) {}

private:
    friend class Tweens;
    using TweenSettings::TweenSettings;
};

// Tweens, pauses and calls in a row or side by side:
//
//     Tweens::Sequence()
//         .Append(Tweens::For(toy).MoveTo(above, 0.8f))
//         .Join(Tweens::For(toy).RotateTo(angles, 0.8f))
//         .AppendCallback([this] { Load(); });
//
// What is added belongs to the sequence: its target's tag no longer finds it. When its target is destroyed, its time
// passes and the rest goes on.
class Sequence final : public TweenSettings<Sequence> {
public:
    Sequence() : TweenSettings(0, 0) {}

    Sequence Append(const TweenHandle& tween) const;  // after everything that is there
    Sequence Join(const TweenHandle& tween) const;    // together with what was added last, as delayed
    Sequence Insert(float atSeconds, const TweenHandle& tween) const;
    Sequence AppendInterval(float seconds) const;
    Sequence AppendCallback(std::function<void()> call) const;
    Sequence InsertCallback(float atSeconds, std::function<void()> call) const;

private:
    friend class Tweens;
    using TweenSettings::TweenSettings;
};

}  // namespace Engine
