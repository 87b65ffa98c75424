#pragma once
#include "engine/core/Event.h"

#include <initializer_list>

namespace Engine {

// Tells work that it isn't wanted any more. The one who may cancel keeps the source and hands out its signal.
//
//     CancellationSource timeOut;
//     timeOut.CancelAfter(5);
//     co_await Download(address, timeOut.Signal());
class CancellationSignal {
public:
    CancellationSignal() = default;  // never comes

    bool IsCancelled() const;
    void ThrowIfCancelled() const;

    // Called once by whoever cancels, on any thread; at once when that has happened already.
    [[nodiscard]] Subscription OnCancel(std::function<void()> call) const;

private:
    friend class CancellationSource;
    struct State;
    std::shared_ptr<State> state;
};

class CancellationSource {
public:
    CancellationSource();
    // Also cancelled when any of these is.
    explicit CancellationSource(std::initializer_list<CancellationSignal> linked);

    const CancellationSignal& Signal() const { return signal; }
    void Cancel() const;
    // Counts even while the main thread is blocked.
    void CancelAfter(float seconds) const;

private:
    static void Cancel(const std::shared_ptr<CancellationSignal::State>& state);

    CancellationSignal signal;
    std::vector<Subscription> links;
};

}  // namespace Engine
