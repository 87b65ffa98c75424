#include "engine/core/Errors.h"
#include "engine/core/LogFile.h"
#include "engine/storage/Files.h"
#include "robot/Robot.h"

#include <cstdio>

int main(int count, char** arguments) {
    try {
        const Tambrel::RobotOptions options = Tambrel::ReadRobotOptions({arguments + 1, arguments + count});
        if (options.showsHelp || (options.script.empty() && !options.levels)) {
            std::fputs(Tambrel::robotHelp, stdout);
            return options.showsHelp ? 0 : 2;
        }
        std::vector<Tambrel::RobotStep> steps;
        if (!options.script.empty()) steps = Tambrel::ReadRobotScript(Engine::Files::ReadText(options.script));
        Engine::LogFile log(options.save);
        Tambrel::App::EndOnBrokenContent();
        Tambrel::Robot robot(options);
        robot.Play(steps);
        robot.PlayLevels(options.levels);
        robot.PrintSlowestFrames();
        if (options.watchesMemory) std::printf("memory: %s\n", robot.MostMemory().ToText().c_str());
        std::printf("tickets: %s\n", robot.Tickets().c_str());
        std::printf("screens: %s\n", robot.ScreensSeen().c_str());
        std::printf("levels: %d, stuck: %d, errors: %d\n", robot.LevelCount(), robot.StuckCount(),
                    Engine::Log::ErrorCount());
        return robot.StuckCount() || Engine::Log::ErrorCount() ? 1 : 0;
    } catch (...) {
        std::fprintf(stderr, "robot: %s\n", Engine::MessageOf(std::current_exception()).c_str());
        return 2;
    }
}
