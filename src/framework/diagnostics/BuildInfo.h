#pragma once
#include <string>

namespace Tambrel {

// What kind of build this is, and where it comes from.
class BuildInfo {
public:
    // With the developers' messages and menus: CMake's build type Debug.
#ifdef NDEBUG
    static constexpr bool IsDebugBuild = false;
#else
    static constexpr bool IsDebugBuild = true;
#endif
    static constexpr bool IsUaBuild = false;  // one that is made for filming ads
    static constexpr bool IsChinaBuild = false;

    static constexpr const char* BuildInfoFileResourcePath = "jenkins_build_info";
    static constexpr const char* BuildNumberKey = "BuildNumber";
    static constexpr const char* BranchKey = "GitBranch";
    static constexpr const char* GitCommitHashKey = "GitCommitHash";

    // What the build machine has written to that file, a JSON object of texts; empty in other builds.
    static std::string GetInfoByKey(const std::string& key);
};

}  // namespace Tambrel
