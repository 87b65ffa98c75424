#include "app/App.h"
#include "engine/core/Errors.h"
#include "engine/core/Log.h"

#include <cstdlib>
#include <filesystem>
#include <random>

namespace {

std::string PlayerFolder() {
    const char* data = std::getenv("XDG_DATA_HOME");
    const char* home = std::getenv("HOME");
    const std::filesystem::path base = data   ? std::filesystem::path(data)
                                       : home ? std::filesystem::path(home) / ".local/share"
                                              : std::filesystem::temp_directory_path();
    return base / "tambrel";
}

}  // namespace

int main() {
    try {
        Engine::RuntimeSettings settings;
        settings.dataFolder = PlayerFolder();
        settings.hasWindow = settings.hasSound = true;
        settings.seed = std::random_device()();
        Tambrel::App game(settings);
        game.Open(Tambrel::App::startScene);
        game.Run();
        return 0;
    } catch (...) {
        Engine::Log::Error("The game can't start: " + Engine::MessageOf(std::current_exception()));
        return 1;
    }
}
