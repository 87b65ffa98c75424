#pragma once
#include <string>
#include <vector>

namespace Tambrel {

// What the player's program was asked for on its command line.
struct GameOptions {
    bool showsHelp = false;
    std::string save;   // the player's folder
    std::string scene;  // its template's path

    static const char* const help;
    static GameOptions Read(const std::vector<std::string>& arguments);  // a FormatError tells what is wrong
};

}  // namespace Tambrel
