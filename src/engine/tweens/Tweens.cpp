/*
 * Keeps tweens and sequences in one pool of runs and steps them phase by phase. Handles hold just
 * an index and a generation, so one that outlives its run finds nothing. A run goes from the pool
 * into the running list, is played until it is marked as ended, and returns to the pool when the
 * outermost Work closes. A tween added to a sequence leaves that list; the sequence then plays it,
 * ends it and gives it back. Settings must come before a run starts, while callbacks can be added
 * as long as it is alive.
 */
#include "engine/tweens/Tweens.h"

#include "engine/loop/Time.h"
#include "engine/tweens/TweenRun.h"

#include <algorithm>
#include <deque>

namespace Engine {

namespace {

using Element = TweenRun::Element;

// Runs never move in memory and are used again, but not while any is at work: see TweenRun.
struct TweensState {
    // A deque, since growing at the back keeps references valid: a callback may make a run while
    // another is being played.
    std::deque<TweenRun> runs;
    std::vector<uint32_t> free;
    std::vector<uint32_t> running;  // in the order they were made, without elements of sequences
    int atWork = 0;
    // Counts each phase stepped, not each frame.
    int step = 0;
    bool isStepping = false;
};
TweensState tweening;

// Elements go first, as clearing the list drops the pointers to them. Index and generation outlive
// the reset, so old handles still don't match; the emptied list is kept for its capacity.
void Release(TweenRun& run) {
    for (Element& element : run.elements) {
        if (element.tween) Release(*element.tween);
    }
    run.elements.clear();
    std::vector<Element> memory = std::move(run.elements);
    const uint32_t index = run.index, generation = run.generation;
    run = TweenRun();
    run.index = index;
    run.generation = generation;
    run.elements = std::move(memory);
    tweening.free.push_back(index);
}

// While one exists, no run's memory is used again.
class Work {
public:
    Work() { ++tweening.atWork; }
    ~Work() {
        // The count drops only after tidying. A Work opened by a destructor that Release sets off
        // thus raises it to 2 and doesn't tidy again in between.
        if (tweening.atWork == 1) TidyUp();
        --tweening.atWork;
    }

private:
    static void TidyUp() {
        std::vector<uint32_t> ended;
        // Elements leave the list but aren't released here: their sequence does it, and a second
        // time would put the same index into the free list twice.
        std::erase_if(tweening.running, [&](uint32_t index) {
            const TweenRun& run = tweening.runs[index];
            if (!run.isAlive && !run.isElement) ended.push_back(index);
            return !run.isAlive || run.isElement;
        });
        for (const uint32_t index : ended) Release(tweening.runs[index]);
    }
};

TweenRun& MakeRun() {
    if (tweening.free.empty()) {
        tweening.free.push_back(static_cast<uint32_t>(tweening.runs.size()));
        tweening.runs.emplace_back().index = tweening.free.back();
    }
    TweenRun& run = tweening.runs[tweening.free.back()];
    tweening.free.pop_back();
    // The first use gets 1, which leaves 0 to handles that stand for nothing.
    ++run.generation;
    run.isAlive = true;
    run.madeInStep = tweening.isStepping ? tweening.step : 0;
    tweening.running.push_back(run.index);
    return run;
}

TweenRun* FindRun(uint32_t index, uint32_t generation) {
    if (!generation || index >= tweening.runs.size()) return nullptr;
    TweenRun& run = tweening.runs[index];
    return run.isAlive && run.generation == generation ? &run : nullptr;
}

TweenRun& RunOf(uint32_t index, uint32_t generation) {
    if (TweenRun* run = FindRun(index, generation)) return *run;
    throw InvalidOperation("The tween has ended.");
}

TweenRun& RunToChange(uint32_t index, uint32_t generation) {
    TweenRun& run = RunOf(index, generation);
    // A run starts once its delay has passed, so one that still waits can be changed, unless GoTo
    // has started it.
    if (run.hasStarted) throw InvalidOperation("The tween is on its way and can't be changed any more.");
    return run;
}

void Stop(TweenRun& run, bool complete) {
    const Work work;
    // With a delay of 0.5 and 3 loops of 2 seconds, this plays to 6.5: the loops left are run
    // through, then the end is called. A lost target makes Play return early, so End follows in
    // any case.
    if (complete && run.loops && !run.isElement) run.Play(run.delay + run.Total());
    run.End();
}

bool Matches(const TweenRun& run, const TweenTag& tag) {
    return run.isAlive && !run.isElement && (run.tag == tag || (run.hasTarget && TweenTag(run.target) == tag));
}

void AddCall(TweenRun::Callback& callback, TweenRun::Callback next) {
    if (!callback) callback = std::move(next);
    else callback = [first = std::move(callback), next = std::move(next)] { first(), next(); };
}

}  // namespace

void Tweens::Step(TweenPhase phase) {
    const Work work;
    tweening.isStepping = true;
    ++tweening.step;
    const double scaled = Time::Delta(), unscaled = Time::UnscaledDelta();
    // What callbacks start is added behind the count and waits for a later step. An index survives
    // the list growing, an iterator might not.
    for (size_t i = 0, count = tweening.running.size(); i < count; ++i) {
        TweenRun& run = tweening.runs[tweening.running[i]];
        if (!run.isAlive || run.isElement || run.phase != phase || run.madeInStep == tweening.step) continue;
        if (run.IsGone()) {
            run.End();
            continue;
        }
        const double seconds = run.isUnscaled ? unscaled : scaled;
        // Without delay and length there is nothing to wait for, so such a run plays even while
        // time stands still.
        if (seconds <= 0 && run.delay + run.Total() > 0) continue;  // the game's time stands still
        run.time += seconds;
        run.Play(run.time);
    }
    tweening.isStepping = false;
}

void Tweens::Clear() {
    const Work work;
    for (const uint32_t index : tweening.running) tweening.runs[index].End();
}

Tween Tweens::Start(const Object* target, float seconds, std::unique_ptr<TweenMotion> motion) {
    TweenRun& run = MakeRun();
    run.length = std::max(seconds, 0.0f);
    run.motion = std::move(motion);
    run.target = const_cast<Object*>(target);
    // Tells a tween that never had a target from one whose target was destroyed; the reference is
    // empty in both cases.
    run.hasTarget = target != nullptr;
    return Tween(run.index, run.generation);
}

Tween Tweens::StartForNothing(float seconds) {
    const Tween tween = Start(nullptr, seconds, nullptr);
    // A target that is expected but absent counts as lost: the next step ends it without
    // callbacks, and in a sequence only its time passes.
    RunOf(tween.index, tween.generation).hasTarget = true;
    return tween;
}

Tween Tweens::Shake(SwingMotion::Getter get, SwingMotion::Setter set, const Vector3& strength, float seconds,
                    int vibrato, float randomness) {
    return Start(nullptr, seconds,
                 std::make_unique<SwingMotion>(std::move(get), std::move(set),
                                               SwingMotion::ShakePoints(strength, seconds, vibrato, randomness)))
        .Eased(Ease::Linear);
}

Sequence Tweens::Sequence() {
    TweenRun& run = MakeRun();
    run.isSequence = true;
    // Any other ease would bend the time of the whole, and an outer sequence could no longer stop
    // at the moments inside it.
    run.ease = Ease::Linear;
    return Engine::Sequence(run.index, run.generation);
}

Tween Tweens::DelayedCall(float seconds, std::function<void()> call) {
    return Start(nullptr, 0, nullptr).Delayed(seconds).Then(std::move(call));
}

void Tweens::Kill(const TweenTag& tag, bool complete) {
    // An empty tag would equal that of every untagged run.
    if (!tag.IsSet()) return;
    // Keeps the list as it is during the loop; otherwise the Work in Stop would tidy it and shift
    // the entries.
    const Work work;
    for (size_t i = 0, count = tweening.running.size(); i < count; ++i) {
        TweenRun& run = tweening.runs[tweening.running[i]];
        if (Matches(run, tag)) Stop(run, complete);
    }
}

bool Tweens::IsTweening(const TweenTag& tag) {
    return tag.IsSet() &&
           std::ranges::any_of(tweening.running, [&](uint32_t index) { return Matches(tweening.runs[index], tag); });
}

bool TweenHandle::IsAlive() const { return FindRun(index, generation); }

void TweenHandle::Kill(bool complete) const {
    if (TweenRun* run = FindRun(index, generation)) Stop(*run, complete);
}

float TweenHandle::Duration() const {
    TweenRun* run = FindRun(index, generation);
    // A sequence that hasn't started is laid out for this, so the result grows with what is added
    // later.
    return run ? static_cast<float>(run->Total()) : 0;
}

void TweenHandle::GoTo(float seconds) const {
    TweenRun& run = RunOf(index, generation);
    if (run.isElement) throw InvalidOperation("The tween belongs to a sequence, which moves it.");
    const Work work;
    // The delay counts as passed: with a delay of 1, GoTo(0.5) sets 1.5, and Place takes the 1 off
    // again.
    run.time = run.delay + std::max(seconds, 0.0f);
    run.Place(run.time);
}

void TweenHandle::SetEase(EaseChoice ease) const { RunToChange(index, generation).ease = std::move(ease); }
void TweenHandle::SetDelay(float seconds) const { RunToChange(index, generation).delay = std::max(seconds, 0.0f); }
void TweenHandle::SetRelative() const { RunToChange(index, generation).isRelative = true; }
void TweenHandle::SetTag(TweenTag tag) const { RunToChange(index, generation).tag = std::move(tag); }
void TweenHandle::SetPhase(TweenPhase phase) const { RunToChange(index, generation).phase = phase; }
void TweenHandle::SetUnscaled() const { RunToChange(index, generation).isUnscaled = true; }

void TweenHandle::SetLoops(int times, TweenLoops kind) const {
    TweenRun& run = RunToChange(index, generation);
    if (times < 0 && run.isElement) throw InvalidOperation("A sequence never gets past an endless tween.");
    // Runs count differently from handles: -1 becomes 0 for endless, 0 becomes 1, and 3 stays 3.
    run.loops = times < 0 ? 0 : std::max(times, 1);
    run.loopKind = kind;
}

void TweenHandle::AddOnStep(std::function<void()> call) const {
    AddCall(RunOf(index, generation).onStep, std::move(call));
}
void TweenHandle::AddOnLoop(std::function<void()> call) const {
    AddCall(RunOf(index, generation).onLoop, std::move(call));
}
void TweenHandle::AddOnEnd(std::function<void()> call) const {
    AddCall(RunOf(index, generation).onEnd, std::move(call));
}

static bool Holds(const TweenRun& outer, const TweenRun& inner) {
    return &outer == &inner || std::ranges::any_of(outer.elements, [&](const Element& element) {
        return element.tween && Holds(*element.tween, inner);
    });
}

// A tween goes over to a sequence, which moves it from now on.
static void TakeIn(TweenRun& sequence, TweenRun& tween, Element::Place place, double start = 0) {
    // All checks come before the first change, so a refused tween stays as it was and runs on its
    // own.
    if (tween.hasStarted || tween.isElement) {
        throw InvalidOperation("A tween that is on its way or belongs to a sequence can't be added to one.");
    }
    if (!tween.loops) throw InvalidOperation("A sequence never gets past an endless tween.");
    if (Holds(tween, sequence)) throw InvalidOperation("A sequence can't be part of itself.");
    tween.isElement = true;
    sequence.elements.push_back({.place = place, .start = start, .tween = &tween});
}

Sequence Sequence::Append(const TweenHandle& tween) const {
    TakeIn(RunToChange(index, generation), RunOf(tween.index, tween.generation), Element::Place::Append);
    return *this;
}
Sequence Sequence::Join(const TweenHandle& tween) const {
    // If the last one starts at 2 with a delay of 0.5, this one starts at 2.5.
    TakeIn(RunToChange(index, generation), RunOf(tween.index, tween.generation), Element::Place::Join);
    return *this;
}
Sequence Sequence::Insert(float atSeconds, const TweenHandle& tween) const {
    TakeIn(RunToChange(index, generation), RunOf(tween.index, tween.generation), Element::Place::Insert,
           std::max(atSeconds, 0.0f));
    return *this;
}
Sequence Sequence::AppendInterval(float seconds) const {
    RunToChange(index, generation).elements.push_back({.length = std::max(seconds, 0.0f)});
    return *this;
}
Sequence Sequence::AppendCallback(std::function<void()> call) const {
    // Has no length, so what is appended next starts at the same moment, but after it, as sorting
    // keeps the order of equals.
    RunToChange(index, generation).elements.push_back({.call = std::move(call)});
    return *this;
}
// A moment beyond the end makes the sequence longer, and later appends follow from there.
Sequence Sequence::InsertCallback(float atSeconds, std::function<void()> call) const {
    RunToChange(index, generation)
        .elements.push_back(
            {.place = Element::Place::Insert, .start = std::max(atSeconds, 0.0f), .call = std::move(call)});
    return *this;
}

}  // namespace Engine
