/*
 * Holds the settings of the run under way and the tasks tied to its start and end. Start tasks
 * stay registered and run again in each run, while end tasks are used up. Begin must come before
 * PrepareForScenes, which does nothing without settings.
 */
#include "engine/core/Run.h"

#include "engine/core/Errors.h"
#include "engine/core/Log.h"

#include <algorithm>
#include <tuple>
#include <vector>

namespace Engine {

namespace {

// Not owned: Begin keeps only the address, so the settings must outlive the run.
const RuntimeSettings* settingsOfRun = nullptr;
bool isPreparedForScenes = false;

std::mutex endingMutex;
std::vector<std::function<void()>> ending;

struct FirstTask {
    int order;
    std::string name;
    std::function<void()> run;
};
// Filled while static variables are made, in any order.
std::vector<FirstTask>& FirstTasks() {
    static auto* tasks = new std::vector<FirstTask>;
    return *tasks;
}

}  // namespace

const RuntimeSettings* Run::Settings() { return settingsOfRun; }

std::chrono::seconds Run::PatienceAtEnd() {
    return settingsOfRun ? settingsOfRun->patienceAtEnd : RuntimeSettings().patienceAtEnd;
}

bool Run::BeforeFirstScene(int order, std::string name, std::function<void()> task) {
    FirstTasks().push_back({order, std::move(name), std::move(task)});
    return true;
}

void Run::AtEnd(std::function<void()> task) {
    std::lock_guard lock(endingMutex);
    ending.push_back(std::move(task));
}

void Run::Begin(const RuntimeSettings& settings) {
    // Works off what was added since the last run, so that its state doesn't carry over into this
    // one.
    RunEndTasks();
    settingsOfRun = &settings;
    isPreparedForScenes = false;
}

void Run::PrepareForScenes() {
    // The first call in a run sets the flag and later ones return; without settings the flag isn't
    // touched.
    if (!settingsOfRun || std::exchange(isPreparedForScenes, true)) return;
    // A task that registers another can't disturb this copy; the new one waits for the next run.
    std::vector<FirstTask> tasks = FirstTasks();
    // Tasks (0, "B"), (0, "A") and (-1, "C") run as C, A, B.
    std::ranges::sort(tasks, {}, [](const FirstTask& task) { return std::tie(task.order, task.name); });
    for (const FirstTask& task : tasks) {
        try {
            task.run();
        } catch (...) {
            Log::Error(task.name + " failed to start: " + MessageOf(std::current_exception()));
        }
    }
}

// A task may add more of them: whatever it still used comes back to life for a moment.
void Run::RunEndTasks() {
    while (true) {
        std::function<void()> task;
        {
            // Released before the task runs, since the task may call AtEnd, which takes the same
            // lock.
            std::lock_guard lock(endingMutex);
            if (ending.empty()) return;
            task = std::move(ending.back());
            ending.pop_back();
        }
        task();
    }
}

void Run::End() { settingsOfRun = nullptr; }

}  // namespace Engine
