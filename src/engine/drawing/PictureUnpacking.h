#pragma once
#include <atomic>
#include <functional>
#include <memory>
#include <mutex>

namespace Engine {

struct TextureLevels;

// A picture on its way from its file to the graphics card. A screen has dozens, so they stand in line for a few
// workers, and one that nobody holds any more when its turn comes costs nothing.
class PictureUnpacking {
public:
    using Work = std::function<std::shared_ptr<const TextureLevels>()>;
    static std::shared_ptr<PictureUnpacking> Begin(Work work);
    explicit PictureUnpacking(Work work) : work(std::move(work)) {}

    bool IsOver() const { return isOver; }
    // Does the work here and now when no worker has come to it yet.
    std::shared_ptr<const TextureLevels> Finish();

private:
    std::mutex mutex;
    Work work;
    std::shared_ptr<const TextureLevels> result;
    std::atomic<bool> isOver = false;
};

}  // namespace Engine
