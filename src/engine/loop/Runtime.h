#pragma once
#include "engine/core/Run.h"
#include "engine/storage/TemporaryFolder.h"

#include <optional>

namespace Engine {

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

    const RuntimeSettings& Settings() const { return settings; }
    void AskToQuit() { wantsToQuit = true; }
    bool WantsToQuit() const { return wantsToQuit; }

    // A headless run draws nothing unless told to; pictures need the frame that they show.
    void SetDrawing(bool on) { isDrawing = on; }

private:
    RuntimeSettings settings;
    std::optional<TemporaryFolder> ownDataFolder;
    bool isDrawing = false;
    bool wantsToQuit = false;
};

}  // namespace Engine
