#pragma once
#include "engine/loop/Runtime.h"

#include <string>

namespace Tambrel {

// The engine with every area on it and the desktop below. The player's program and the robot both stand on this, and
// so does a test of the whole game.
//
//     App app(settings);
//     app.Open(App::startScene);
//     app.Run();
class App : public Engine::Runtime {
public:
    static constexpr const char* startScene = "Scenes/Start";

    explicit App(Engine::RuntimeSettings settings = {});

    // For programs: content with a fault is told once, in the log and on the screen, progress is saved, and the
    // process ends. Going on would only lead to errors that no longer name the file.
    static void EndOnBrokenContent();

    // Loads the scene, and reads ahead what may be wanted after it.
    void Open(const std::string& scene);
};

}  // namespace Tambrel
