#include "engine/tweens/TweenRun.h"

#include "engine/core/Log.h"
#include "engine/scene/Scene.h"

#include <algorithm>
#include <limits>
#include <utility>

namespace Engine {

// Frame times are sums of rounded numbers, so a moment counts as reached a little early.
static constexpr double tolerance = 1e-5;

// An error ends nothing but the call that raised it.
template <class Work>
bool TweenRun::Guard(const Work& work) {
    try {
        work();
        return true;
    } catch (...) {
        Log::Error("A tween failed: " + Scene::MessageOfCurrentError(), target ? target.Get() : tag.AsObject());
        return false;
    }
}

bool TweenRun::Call(Callback& callback) {
    if (!callback) return isAlive;
    Callback calling = std::exchange(callback, nullptr);  // it may add another one meanwhile
    Guard(calling);
    if (!callback) callback = std::move(calling);
    return isAlive;
}

void TweenRun::End() {
    isAlive = false;
    for (Element& element : elements) {
        if (element.tween) element.tween->End();
    }
}

double TweenRun::Total() {
    if (isSequence && !hasStarted) length = LayOut();
    return loops ? length * loops : std::numeric_limits<double>::infinity();
}

// Works out when each element starts. Returns the length of the whole.
double TweenRun::LayOut() {
    double end = 0, last = 0;
    for (Element& element : elements) {
        if (element.place == Element::Place::Append) element.start = end;
        if (element.place == Element::Place::Join) element.start = last;
        last = element.start;
        if (element.tween) {
            element.length = element.tween->delay + element.tween->Total();
            last += element.tween->delay;
        }
        end = std::max(end, element.End());
    }
    return end;
}

void TweenRun::Begin() {
    Total();
    hasStarted = true;
    for (Element& element : elements) element.place = Element::Place::Insert;  // at its start, wherever it is sorted to
    std::ranges::stable_sort(elements, {}, &Element::start);
    if (motion && !Guard([this] { motion->Begin(isRelative); })) End();
}

bool TweenRun::Play(double now) {
    now -= delay;
    if (!isAlive || HasLostTarget() || now < -tolerance) return isAlive;
    if (!hasStarted) Begin();

    const bool isOver = loops && now >= Total() - tolerance;
    const bool isMoment = length <= tolerance;  // an endless one without length loops once a frame
    const int loop = isOver ? loops : isMoment ? loopsDone + 1 : static_cast<int>((now + tolerance) / length);
    while (loopsDone < loop) {
        if (!ShowInLoop(loopsDone, length, true)) return false;
        ++loopsDone;
        if (!Call(onLoop)) return false;
        if (loopsDone != loops) BeginNextLoop();
    }
    if (!isOver && !isMoment && !ShowInLoop(loop, std::max(now - loop * length, 0.0), true)) return false;
    if (!Call(onStep)) return false;
    if (!isOver) return true;
    if (!isElement) End();  // before its last call, which may look for tweens or start the next one
    return Call(onEnd);
}

void TweenRun::Place(double now) {
    now = std::max(now - delay, 0.0);
    if (!isAlive || HasLostTarget() || (now == 0 && !hasStarted)) return;
    if (!hasStarted) Begin();
    const int last = loops ? loops - 1 : std::numeric_limits<int>::max();
    loopsDone = length > tolerance ? static_cast<int>(std::min<double>(now / length, last)) : 0;
    ShowInLoop(loopsDone, std::min(now - loopsDone * length, length), false);
}

// `moment` counts from the loop's start. Callbacks inside a sequence belong to its way forward.
bool TweenRun::ShowInLoop(int loop, double moment, bool withCallbacks) {
    const bool isWayBack = loopKind == TweenLoops::Yoyo && loop % 2;
    if (isWayBack) moment = length - moment;

    if (isSequence) {
        if (ease.ease != Ease::Linear && length > 0) {
            moment = length * std::clamp(ease.At(static_cast<float>(moment / length)), 0.0f, 1.0f);
        }
        if (withCallbacks && !isWayBack) return PlayElements(moment);
        PlaceElements(moment);
        return true;
    }

    if (!motion) return true;
    float progress = ease.At(length > 0 ? static_cast<float>(moment / length) : isWayBack ? 0.0f : 1.0f);
    if (loopKind == TweenLoops::Incremental) progress += static_cast<float>(loop);
    if (!Guard([&] { motion->Show(progress); })) End();
    return isAlive;
}

// When something starts or ends in it, counted like the element's own start.
double TweenRun::NextMomentOf(const Element& element) {
    if (element.state == Element::State::Done) return std::numeric_limits<double>::infinity();
    if (element.state == Element::State::Waiting) return element.start;
    const bool isSequence = element.tween && element.tween->isSequence;
    return isSequence ? std::min(element.End(), element.start + element.tween->NextMoment()) : element.End();
}

// Sequences that run at a changing speed or turn back count as a whole.
double TweenRun::NextMoment() const {
    double next = length;
    if (ease.ease == Ease::Linear && loopKind != TweenLoops::Yoyo) {
        for (const Element& element : elements) next = std::min(next, NextMomentOf(element));
    }
    return delay + loopsDone * length + next;
}

// Stops at each moment at which something starts or ends, so that a long frame runs through everything in order.
bool TweenRun::PlayElements(double moment) {
    double next = -1;
    do {
        const double reached = next + tolerance;
        next = moment;
        for (const Element& element : elements) {
            if (const double change = NextMomentOf(element); change > reached) next = std::min(next, change);
        }
        if (next > moment - tolerance) next = moment;

        for (Element& element : elements) {
            if (element.start > next + tolerance) break;
            if (element.state == Element::State::Done) continue;
            const bool isOver = element.End() <= next + tolerance;
            element.state = isOver ? Element::State::Done : Element::State::Running;
            if (element.tween) element.tween->Play(isOver ? element.length : next - element.start);
            else Call(element.call);
            if (!isAlive) return false;
        }
    } while (next < moment);
    return true;
}

// At 0 everything is as before the first element.
void TweenRun::PlaceElements(double moment) {
    const double reached = moment > 0 ? moment + tolerance : -1;
    for (size_t i = elements.size(); i-- > 0;) {
        Element& element = elements[i];
        if (element.start <= reached || element.state == Element::State::Waiting) continue;
        if (element.tween) element.tween->Place(0);
        element.state = Element::State::Waiting;
    }
    for (Element& element : elements) {
        if (element.start > reached) break;
        const bool isOver = element.End() <= reached;
        if (isOver && element.state == Element::State::Done) continue;
        if (element.tween) element.tween->Place(moment - element.start);
        element.state = isOver ? Element::State::Done : Element::State::Running;
    }
}

void TweenRun::BeginNextLoop() {
    if (!isSequence) return;
    if (loopKind == TweenLoops::Restart) PlaceElements(0);
    if (loopKind == TweenLoops::Incremental) Forget();
}

// Every element reads its start anew, from where things are now.
void TweenRun::Forget() {
    for (Element& element : elements) {
        element.state = Element::State::Waiting;
        if (!element.tween) continue;
        element.tween->hasStarted = false;
        element.tween->loopsDone = 0;
        element.tween->Forget();
    }
}

}  // namespace Engine
