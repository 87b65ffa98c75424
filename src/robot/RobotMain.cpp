#include "engine/core/Errors.h"
#include "engine/core/LogFile.h"
#include "engine/loop/Runtime.h"
#include "engine/resources/ContentCheck.h"
#include "engine/storage/Files.h"
#include "engine/storage/TemporaryFolder.h"
#include "robot/Robot.h"

#include <cstdio>

namespace {

using Steps = std::vector<Tambrel::RobotStep>;

std::vector<Steps> SplitIntoRuns(const Steps& steps) {
    std::vector<Steps> runs(1);
    for (const Tambrel::RobotStep& step : steps) {
        if (step.kind == Tambrel::RobotStep::Kind::Restart) runs.emplace_back();
        else runs.back().push_back(step);
    }
    return runs;
}

int CheckContent() {
    const Engine::Runtime runtime;
    const std::vector<Engine::ContentProblem> problems = Engine::ContentCheck::Run();
    for (const Engine::ContentProblem& problem : problems) std::puts(problem.ToText().c_str());
    std::printf("content: %zu faults\n", problems.size());
    return problems.empty() ? 0 : 1;
}

}  // namespace

int main(int count, char** arguments) {
    std::setvbuf(stdout, nullptr, _IOLBF, 0);  // whoever reads along sees each event when it comes
    try {
        Tambrel::RobotOptions options = Tambrel::ReadRobotOptions({arguments + 1, arguments + count});
        if (options.checksContent) return CheckContent();
        if (options.listsScreens) {
            for (const std::string& name : Tambrel::ScreenTally::Expected()) std::puts(name.c_str());
            return 0;
        }
        if (options.showsHelp || (options.script.empty() && !options.levels)) {
            std::fputs(Tambrel::robotHelp, stdout);
            return options.showsHelp ? 0 : 2;
        }
        Steps steps;
        if (!options.script.empty()) steps = Tambrel::ReadRobotScript(Engine::Files::ReadText(options.script));
        Engine::LogFile log(options.save);
        Tambrel::App::EndOnBrokenContent();

        const std::vector<Steps> runs = SplitIntoRuns(steps);
        std::optional<Engine::TemporaryFolder> folder;  // keeps a new player's data from one run to the next
        if (runs.size() > 1 && options.save.empty()) options.save = folder.emplace().Path();
        int stuck = 0;
        for (const Steps& run : std::span(runs).first(runs.size() - 1)) {
            Tambrel::Robot earlier(options);
            earlier.Play(run);
            earlier.TakeLastPictures();
            earlier.PrintSlowestFrames();
            stuck += earlier.StuckCount();
        }
        Tambrel::Robot robot(options);
        robot.Play(runs.back());
        robot.PlayLevels(options.levels);
        robot.TakeLastPictures();
        stuck += robot.StuckCount();
        robot.PrintSlowestFrames();
        if (options.watchesMemory) std::printf("memory: %s\n", robot.MostMemory().ToText().c_str());
        std::printf("heap: %s\n", robot.Heap().ToText().c_str());
        if (robot.Heap().KeepsGrowing()) Engine::Log::Error("The memory in use keeps growing.");
        std::printf("tickets: %s\n", robot.Tickets().c_str());
        std::printf("screens: %s\n", robot.ScreensSeen().c_str());
        std::printf("levels: %d, stuck: %d, errors: %d\n", robot.LevelCount(), stuck, Engine::Log::ErrorCount());
        return stuck || Engine::Log::ErrorCount() ? 1 : 0;
    } catch (...) {
        std::fprintf(stderr, "robot: %s\n", Engine::MessageOf(std::current_exception()).c_str());
        return 2;
    }
}
