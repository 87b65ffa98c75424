#include "TestFolder.h"
#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"
#include "framework/diagnostics/BuildInfo.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(BuildInfoTest, TellsWhatTheBuildMachineWrote) {
    const struct {
        const char* name;
        const char* file;
        const char* branch;
    } cases[] = {
        {"a developer's build", nullptr, ""},
        {"a build of the machine", R"({"BuildNumber": "12", "GitBranch": "main"})", "main"},
        {"an older one", R"({"BuildNumber": "12"})", ""},
        {"a torn file", R"({"GitBranch": )", ""},
    };
    for (const auto& c : cases) {
        const TestFolder content;
        if (c.file) content.Write("jenkins_build_info.json", c.file);
        Runtime runtime({.contentFolder = content});
        LogCapture log;
        EXPECT_EQ(BuildInfo::GetInfoByKey("GitBranch"), c.branch) << c.name;
    }
}
