#pragma once
#include "robot/LevelPlayer.h"

#include <string>
#include <vector>

namespace Tambrel {

struct RobotOptions {
    std::string script;  // a file; empty plays levels only
    int levels = 0;      // to play, after the script if there is one
    std::string order;   // of the levels, as the A/B values write it; empty: the built-in one
    RobotSkill skill = RobotSkill::good;
    unsigned seed = 1;
    std::string pictures = ".";  // where they go
    float film = 0;              // seconds from one picture to the next while it plays levels; 0 takes none
    int slowest = 0;             // frames to print; measures every frame as drawn, but takes no pictures
    bool watchesMemory = false;  // with every frame drawn and every sound played; takes no pictures
    int width = 1080, height = 1920;
    std::string save;  // the player's data; empty: a new player each time
    bool showsHelp = false, listsScreens = false, checksContent = false;
};

// Options of the command line; a mistake is an error that names it.
RobotOptions ReadRobotOptions(const std::vector<std::string>& arguments);
extern const char* const robotHelp;

}  // namespace Tambrel
