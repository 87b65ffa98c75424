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

    // "BuildNumber", "GitBranch" or "GitCommitHash", which the build machine writes to content/jenkins_build_info.json;
    // empty in other builds.
    static std::string GetInfoByKey(const std::string& key);
};

}  // namespace Tambrel
