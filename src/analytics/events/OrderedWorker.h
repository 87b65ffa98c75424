#pragma once
#include <functional>
#include <memory>

namespace Analytics {

// Makes calls off the caller's thread, one after the other in the order given. It holds a thread only while it has
// work, and what was given is still done when it is gone.
class OrderedWorker {
public:
    OrderedWorker();
    void Run(std::function<void()> call);  // an error in it is logged

private:
    struct Queue;
    std::shared_ptr<Queue> queue;
};

}  // namespace Analytics
