#pragma once
#include <atomic>
#include <chrono>
#include <functional>
#include <mutex>
#include <string>
#include <utility>

namespace Engine {

struct RuntimeSettings {
    std::string title = "Tambrel";
    std::string contentFolder;  // empty: the folder "content" beside the program or above it
    std::string dataFolder;     // what is kept for the player; empty: a new folder that goes with the run
    int width = 1080, height = 1920;
    bool hasWindow = false;  // without one, frames run only when `Step` is called
    bool canDraw = false;    // headless runs may still take pictures
    bool hasSound = false;
    unsigned seed = 1;
    std::chrono::seconds patienceAtEnd{2};  // with a thread that hangs, which must not keep the game from closing
};

// The run that is under way, as everything sees it that `Runtime` stands on. A `Runtime` begins it and ends it.
class Run {
public:
    static const RuntimeSettings* Settings();     // null while no engine runs
    static std::chrono::seconds PatienceAtEnd();  // the usual one while no engine runs

    // Runs the task once in every run, before its first scene is loaded: low orders first, equal ones by name. Added
    // beside the class that must be there so early:
    //
    //     static const bool isAdded = Run::BeforeFirstScene(0, "Dispatcher", &Dispatcher::Create);
    static bool BeforeFirstScene(int order, std::string name, std::function<void()> task);

    // Runs once the scene and all tasks are gone, the last added first: what exists once a run lets go of its state
    // there. Added while no engine runs, it is done before the next one starts.
    static void AtEnd(std::function<void()> task);

private:
    friend class Runtime;
    friend class Scene;
    static void Begin(const RuntimeSettings& settings);
    static void PrepareForScenes();
    static void RunEndTasks();
    static void End();
};

// Something that exists once a run: made when first asked for, gone when the run ends, so that each one starts fresh.
// For static variables; any thread may ask.
template <class T>
class PerRun {
public:
    constexpr PerRun() = default;

    T& Get() {
        if (T* made = value.load(std::memory_order_acquire)) return *made;
        std::lock_guard lock(mutex);
        if (T* made = value) return *made;
        T* made = new T();
        value = made;
        Run::AtEnd([this] { delete value.exchange(nullptr); });
        return *made;
    }
    T& operator*() { return Get(); }
    T* operator->() { return &Get(); }

private:
    std::mutex mutex;
    std::atomic<T*> value = nullptr;
};

}  // namespace Engine
