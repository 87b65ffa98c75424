#pragma once
#include "engine/storage/TemporaryFolder.h"

#include <chrono>
#include <functional>
#include <memory>
#include <optional>
#include <string>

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

// The running engine: a window, a test or the robot makes one, and everything else stands on it.
// There is one at a time; a new one starts fresh.
//
//     Runtime game(settings);
//     Scene::Load("Scenes/Start");
//     game.Run();
class Runtime {
public:
    explicit Runtime(RuntimeSettings settings = {});
    ~Runtime();  // quits: hooks, then everything is destroyed, then preferences are saved
    Runtime(const Runtime&) = delete;
    Runtime& operator=(const Runtime&) = delete;

    // Runs frames at the frame-rate cap until the window closes or someone asks to quit.
    void Run();

    // Exactly one frame that covers this many seconds of real time.
    void Step(float seconds = 1.0f / 60);
    void StepFor(float seconds, float frame = 1.0f / 60);
    void StandStill(double seconds);  // real time in the background

    static Runtime* Current();
    static std::chrono::seconds PatienceAtEnd();  // the usual one while no engine runs

    // Runs the task once in every run, before its first scene is loaded: low orders first, equal ones by name. Added
    // beside the class that must be there so early:
    //
    //     static const bool isAdded = Runtime::BeforeFirstScene(0, "Dispatcher", &Dispatcher::Create);
    static bool BeforeFirstScene(int order, std::string name, std::function<void()> task);

    // Runs once the scene and all tasks are gone, the last added first: what lies above the engine and exists once a
    // run lets go of its state there. Added while no engine runs, it is done before the next one starts.
    static void AtEnd(std::function<void()> task);

    const RuntimeSettings& Settings() const { return settings; }
    void AskToQuit() { wantsToQuit = true; }

    // A headless run draws nothing unless told to; pictures need the frame that they show.
    void SetDrawing(bool on) { isDrawing = on; }

private:
    friend class Scene;
    static void PrepareForScenes();

    RuntimeSettings settings;
    std::optional<TemporaryFolder> ownDataFolder;
    bool isDrawing = false;
    bool wantsToQuit = false;
    bool isPrepared = false;  // the tasks before the first scene have run
};

}  // namespace Engine
