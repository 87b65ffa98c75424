#include "engine/drawing/PictureUnpacking.h"

#include "engine/tasks/Workers.h"

#include <chrono>
#include <deque>
#include <thread>

namespace Engine {

namespace {

struct UnpackingLine {
    static constexpr int mostWorkers = 2;

    std::mutex mutex;
    std::deque<std::weak_ptr<PictureUnpacking>> waiting;
    int workers = 0;

    // Waking a worker takes longer than loading a picture, so it looks once more before it goes home.
    void Work() {
        for (bool hasWaited = false;;) {
            const std::shared_ptr<PictureUnpacking> next = TakeNext(hasWaited);
            if (next) next->Finish();
            else if (hasWaited) return;
            else std::this_thread::sleep_for(std::chrono::milliseconds(2));
            hasWaited = !next;
        }
    }

    std::shared_ptr<PictureUnpacking> TakeNext(bool leavesWithout) {
        const std::lock_guard lock(mutex);
        std::shared_ptr<PictureUnpacking> next;
        for (; !next && !waiting.empty(); waiting.pop_front()) next = waiting.front().lock();
        if (!next && leavesWithout) --workers;
        return next;
    }
};
UnpackingLine& unpackingLine = *new UnpackingLine;  // never ends: a worker may outlast the program's end

}  // namespace

std::shared_ptr<PictureUnpacking> PictureUnpacking::Begin(Work work) {
    const auto unpacking = std::make_shared<PictureUnpacking>(std::move(work));
    {
        const std::lock_guard lock(unpackingLine.mutex);
        unpackingLine.waiting.push_back(unpacking);
        if (unpackingLine.workers == UnpackingLine::mostWorkers) return unpacking;
        ++unpackingLine.workers;
    }
    Workers::Run([] { unpackingLine.Work(); });
    return unpacking;
}

std::shared_ptr<const TextureLevels> PictureUnpacking::Finish() {
    const std::lock_guard lock(mutex);
    if (isOver) return result;
    result = work();
    work = nullptr;
    isOver = true;
    return result;
}

}  // namespace Engine
