/*
 * Starts the player's program: reads the options, then either prints the help or opens the game
 * and runs it to its end. The exit code is 0 after a game or the help, 1 when the game fails with
 * an exception, and 2 for wrong options.
 */
#include "app/App.h"
#include "app/GameOptions.h"
#include "engine/app/Window.h"
#include "engine/core/Errors.h"
#include "engine/core/LogFile.h"
#include "engine/storage/Preferences.h"

#include <cstdio>
#include <random>

using namespace Engine;
using namespace Tambrel;

static int Play(const GameOptions& options) {
    // Stands outside the try, so it is still open when the catch block logs the reason.
    LogFile log(options.save);
    App::EndOnBrokenContent();
    try {
        App game({.dataFolder = options.save, .hasWindow = true, .hasSound = true, .seed = std::random_device()()});
        if (!Preferences::CanSave()) {
            Window::ShowMessage("Tambrel", "You can play, but nothing will be saved: the folder \"" + options.save +
                                               "\" can't be written.");
        }
        game.Open(options.scene);
        game.Run();
        return 0;
    } catch (...) {
        const std::string reason = MessageOf(std::current_exception());
        Log::Error("The game can't start: " + reason);
        // Unwinding has destroyed the App by now, so the message can't rely on its window.
        Window::ShowMessageWithoutWindow("The game can't start", reason);
        return 1;
    }
}

int main(int count, char** arguments) {
    GameOptions options;
    try {
        // Skips the program's own name.
        options = GameOptions::Read({arguments + 1, arguments + count});
    } catch (const FormatError& error) {
        std::fprintf(stderr, "tambrel: %s\n%s", error.what(), GameOptions::help);
        return 2;
    }
    if (!options.showsHelp) return Play(options);
    std::fputs(GameOptions::help, stdout);
}
