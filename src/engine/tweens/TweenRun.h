#pragma once
#include "engine/tweens/Tween.h"
#include "engine/tweens/TweenMotion.h"

#include <vector>

namespace Engine {

// How a tween or a sequence runs. Callers use the handles in Tween.h; Tweens.cpp owns the runs.
//
// A callback may end the very tween that called it. Ending only marks a run, so it can go on reading itself until it
// has returned; Tweens.cpp uses its memory again later.
class TweenRun {
public:
    using Callback = std::function<void()>;

    // Something on a sequence's time line: a tween, a call, or neither for a pause.
    struct Element {
        enum class Place { Append, Join, Insert };
        enum class State { Waiting, Running, Done };

        Place place = Place::Append;
        double start = 0;  // given for Insert, otherwise worked out when the sequence starts
        double length = 0;
        TweenRun* tween = nullptr;
        Callback call;
        State state = State::Waiting;

        double End() const { return start + length; }
    };

    bool IsGone() const { return tag.IsGone() || HasLostTarget(); }
    double Total();  // seconds of all loops, without the delay; infinite for an endless one

    // Brings it forward to a moment, counted from before its delay, with all callbacks on the way.
    // False when it has ended, by itself or by one of them.
    bool Play(double time);
    // Shows it as it is at a moment, forwards or backwards, without callbacks.
    void Place(double time);
    void End();

    uint32_t index = 0, generation = 0;  // its place among the runs, and how often that place was used
    bool isAlive = false;
    bool isElement = false;  // belongs to a sequence, which moves it
    bool isSequence = false;
    bool hasTarget = false;
    bool hasStarted = false;
    bool isRelative = false;
    bool isUnscaled = false;
    TweenPhase phase = TweenPhase::Normal;
    TweenLoops loopKind = TweenLoops::Restart;
    int loops = 1;  // 0: endless
    int loopsDone = 0;
    int madeInStep = 0;
    double length = 0;  // of one loop
    double delay = 0;
    double time = 0;  // since its first step; elements follow their sequence's

    Ref<Object> target;
    TweenTag tag;
    std::unique_ptr<TweenMotion> motion;
    EaseChoice ease;
    std::vector<Element> elements;  // in the order of their starts from the first step on
    Callback onStep, onLoop, onEnd;

private:
    bool HasLostTarget() const { return hasTarget && !target; }
    double LayOut();
    void Begin();
    bool ShowInLoop(int loop, double moment, bool withCallbacks);
    bool PlayElements(double moment);
    double NextMoment() const;
    static double NextMomentOf(const Element& element);
    void PlaceElements(double moment);
    void BeginNextLoop();
    void Forget();
    bool Call(Callback& callback);
    template <class Work>
    bool Guard(const Work& work);
};

}  // namespace Engine
