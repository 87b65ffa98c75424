#include "robot/RobotOptions.h"

#include "engine/core/Errors.h"
#include "engine/core/Text.h"

namespace Tambrel {

using namespace Engine;

const char* const robotHelp =
    "robot [FILE] [options]   plays the game without a window, as FILE says (src/robot/RobotScript.h shows how)\n"
    "  --levels N        plays N levels by itself, after any script; from 1000 on, memory must stay level\n"
    "  --order TEXT      of the levels, as the A/B values write it, such as a1s,d2,c1j\n"
    "  --skill HOW       good, middling, poor, or wild: also taps and drags anywhere, and goes to the background\n"
    "  --seed S          what chance is made from; the same seed plays the same game\n"
    "  --pictures DIR    where pictures go\n"
    "  --film SECONDS    takes a picture every so often while it plays levels\n"
    "  --slowest N       measures every frame on its way to the graphics card and prints the N slowest; no pictures\n"
    "  --memory          draws and sounds all as a phone does and prints the most that content took; no pictures\n"
    "  --size WxH        of the screen, 1080x1920 unless told otherwise\n"
    "  --save DIR        the player's data; a new player without it\n"
    "  --check           plays nothing, and names the file and field of every fault in content/\n"
    "  --screens         plays nothing, and lists the screens that a player should meet sooner or later\n";

namespace {

int ReadNumber(const std::string& name, const std::string& value) {
    const auto number = ParseInteger(value);
    if (!number || *number < 0 || *number > 1'000'000'000) throw FormatError(name + " can't be " + value);
    return static_cast<int>(*number);
}

void ReadSize(RobotOptions& options, const std::string& name, const std::string& value) {
    const size_t cross = value.find('x');
    options.width = ReadNumber(name, value.substr(0, cross));
    options.height = cross == std::string::npos ? 0 : ReadNumber(name, value.substr(cross + 1));
    if (!options.width || !options.height) throw FormatError(name + " is written 1080x1920");
}

void ReadOption(RobotOptions& options, const std::string& name, const std::string& value) {
    if (name == "--seed") {
        options.seed = static_cast<unsigned>(ReadNumber(name, value));
    } else if (name == "--levels") {
        options.levels = ReadNumber(name, value);
    } else if (name == "--slowest") {
        options.slowest = ReadNumber(name, value);
    } else if (name == "--order") {
        options.order = value;
    } else if (name == "--skill") {
        const auto skill = ParseEnum<RobotSkill>(value);
        if (!skill) throw FormatError("--skill is good, middling, poor or wild");
        options.skill = *skill;
    } else if (name == "--film") {
        const auto seconds = ParseNumber(value);
        if (!seconds || *seconds <= 0) throw FormatError("--film needs seconds");
        options.film = static_cast<float>(*seconds);
    } else if (name == "--pictures") {
        options.pictures = value;
    } else if (name == "--save") {
        options.save = value;
    } else if (name == "--size") {
        ReadSize(options, name, value);
    } else {
        throw FormatError("no option is called " + name);
    }
}

}  // namespace

RobotOptions ReadRobotOptions(const std::vector<std::string>& arguments) {
    RobotOptions options;
    for (size_t i = 0; i < arguments.size(); ++i) {
        const std::string& name = arguments[i];
        if (name == "--help") {
            options.showsHelp = true;
        } else if (name == "--check") {
            options.checksContent = true;
        } else if (name == "--screens") {
            options.listsScreens = true;
        } else if (name == "--memory") {
            options.watchesMemory = true;
        } else if (name.starts_with("--")) {
            if (i + 1 == arguments.size()) throw FormatError(name + " needs a value");
            ReadOption(options, name, arguments[++i]);
        } else {
            if (!options.script.empty()) throw FormatError("one script at a time: " + name);
            options.script = name;
        }
    }
    return options;
}

}  // namespace Tambrel
