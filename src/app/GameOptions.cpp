/*
 * Turns the command line into options, and fills in the scene and the player's folder where none
 * was given. The folder is settled last, because it depends on the scene.
 */
#include "app/GameOptions.h"

#include "app/App.h"
#include "engine/core/Errors.h"

#include <cstdlib>
#include <filesystem>

namespace Tambrel {

const char* const GameOptions::help =
    "tambrel [options]   opens the game in a window; the mouse is the finger\n"
    "  --save DIR     the player's folder, with progress, settings and log; ~/.local/share/tambrel unless told\n"
    "  --scene NAME   a sample of content/Scenes instead of the game; it keeps its progress apart.\n"
    "                 Only the program \"samples\" holds them, and ./play starts that one\n"
    "  --help         this text\n";

// A variable that is empty or holds no complete path counts as not set.
static std::filesystem::path UsualPlayerFolder() {
    // Relative values are dropped, or the folder would change with the directory that the program
    // is started from.
    const auto folderIn = [](const char* variable) {
        const char* value = std::getenv(variable);
        return std::filesystem::path(value && *value == '/' ? value : "");
    };
    if (const auto data = folderIn("XDG_DATA_HOME"); !data.empty()) return data / "tambrel";
    if (const auto home = folderIn("HOME"); !home.empty()) return home / ".local/share/tambrel";
    return std::filesystem::temp_directory_path() / "tambrel";
}

GameOptions GameOptions::Read(const std::vector<std::string>& arguments) {
    GameOptions options{.scene = App::startScene};
    for (size_t i = 0; i < arguments.size(); ++i) {
        const std::string& name = arguments[i];
        const auto value = [&] {
            // Moves i on to the value, so the loop doesn't take it for an option; `name` still
            // refers to the option itself.
            if (++i == arguments.size() || arguments[i].empty()) throw Engine::FormatError(name + " needs a value");
            return arguments[i];
        };
        // Reading goes on after --help, so a wrong option behind it still throws.
        if (name == "--help") options.showsHelp = true;
        else if (name == "--save") options.save = value();
        else if (name == "--scene") options.scene = value();
        else throw Engine::FormatError("no option is called " + name);
    }
    if (!options.scene.starts_with("Scenes/")) options.scene = "Scenes/" + options.scene;
    if (options.save.empty()) {
        // With "--scene Foo" and only HOME set, the scene is "Scenes/Foo" and the folder
        // ~/.local/share/tambrel/Scenes/Foo. A folder given with --save is taken as it is, for
        // samples too.
        options.save = options.scene == App::startScene ? UsualPlayerFolder() : UsualPlayerFolder() / options.scene;
    }
    return options;
}

}  // namespace Tambrel
