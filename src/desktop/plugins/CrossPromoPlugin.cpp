// Whether one of the maker's other games is on this machine.
#include "desktop/plugins/Plugins.h"
#include "engine/app/Application.h"
#include "engine/bridge/JavaMachine.h"
#include "engine/core/Text.h"

#include <algorithm>
#include <cstdlib>
#include <filesystem>

using namespace Engine;

namespace Desktop {

static std::vector<std::string> DesktopDataFolders() {
    const auto variable = [](const char* name, std::string fallback) {
        const char* value = std::getenv(name);
        return value && *value ? value : fallback;
    };
    std::vector<std::string> folders = Split(variable("XDG_DATA_DIRS", "/usr/local/share:/usr/share"), ':');
    folders.push_back(variable("XDG_DATA_HOME", variable("HOME", "") + "/.local/share"));
    return folders;
}

// A desktop lists its applications under identifiers of the stores' kind: applications/com.company.game.desktop.
static bool IsApplicationInstalled(const std::string& identifier) {
    if (identifier == Application::Info().identifier) return true;
    if (identifier.find_first_of(std::string_view("/\0", 2)) != std::string::npos) return false;  // a server names it
    return std::ranges::any_of(DesktopDataFolders(), [&](const std::string& folder) {
        std::error_code unknown;
        return std::filesystem::exists(folder + "/applications/" + identifier + ".desktop", unknown);
    });
}

void InstallCrossPromoPlugin() {
    JavaMachine::Define(JavaMembers("com.veltrane.crosspromo.CrossPromoUtils")
                            .Method("isApplicationInstalled", &IsApplicationInstalled));
}

}  // namespace Desktop
