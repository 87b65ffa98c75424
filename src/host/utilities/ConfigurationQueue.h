#pragma once
#include "engine/tasks/Task.h"

#include <concepts>
#include <deque>

namespace Host {

// Steps that fill in a configuration one after another, each when the one before it has ended.
template <class T>
class ConfigurationQueue {
public:
    using Step = std::function<Engine::Task<>(T&)>;

    void Add(Step step) { queue.push_back(std::move(step)); }
    template <class Action>
    requires std::is_void_v<std::invoke_result_t<Action&, T&>>
    void Add(Action action) {
        queue.push_back([action = std::move(action)](T& config) mutable {
            action(config);
            return Engine::Task<>::From();
        });
    }

    // Also runs what is added meanwhile. After a step that fails, the rest stays for the next time.
    // The queue and the configuration must live until the task is over.
    Engine::Task<> Process(T& config) {
        while (!queue.empty()) {
            const Step step = std::move(queue.front());
            queue.pop_front();
            co_await step(config);
        }
    }

private:
    std::deque<Step> queue;
};

}  // namespace Host
