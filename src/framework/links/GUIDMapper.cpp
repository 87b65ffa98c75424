/*
 * Loads a table of asset paths from a JSON file once in each run and answers lookups from memory.
 * The launch hook and every lookup go through Parse, so whichever comes first does the loading and
 * a lookup needs no earlier call.
 */
#include "framework/links/GUIDMapper.h"

#include "engine/core/Run.h"
#include "engine/storage/Files.h"
#include "framework/json/LiteJson.h"
#include "framework/utilities/PathUtils.h"

#include <chrono>

using namespace Engine;

namespace Tambrel::GUIDMapper {

namespace {

using GuidMap = Dictionary<std::string, std::string>;
PerRun<std::optional<GuidMap>> guidMap;  // none until the file has been looked for

[[maybe_unused]] const bool isReadAtLaunch = Run::BeforeFirstScene(0, "GUIDMapper", &RuntimeInitialize);

}  // namespace

std::string GUIDToAssetPath(const std::string& guid) {
    Parse();
    if (const std::string* path = (*guidMap)->Find(guid)) return *path;
    CustomDebug::Log("GUIDMapper.Log can't find path for Guid : " + guid);
    return {};
}

void Parse() {
    if (*guidMap) return;
    // Filled before the file is touched, so a missing or unreadable file leaves an empty table and
    // isn't tried again at each lookup.
    GuidMap& map = guidMap->emplace();
    const auto start = std::chrono::steady_clock::now();
    const std::string path = PathUtils::GetStreamingAssetsFile("guids");
    if (!Files::Exists(path)) return CustomDebug::LogError("GUIDMapper.Error can't find file : " + path);
    try {
        // The table is replaced only if nothing throws.
        map = LiteJson::Deserialize<GuidMap>(Files::ReadText(path)).value_or(GuidMap());
    } catch (const Error& error) {
        CustomDebug::LogError(path + ": " + error.what());
    }
    const std::chrono::duration<double, std::milli> taken = std::chrono::steady_clock::now() - start;
    CustomDebug::LogFormat("GUIDMapper.Parse by : {0:F10} milliseconds for {1}", taken.count(), map.Count());
}

void RuntimeInitialize() { Parse(); }

}  // namespace Tambrel::GUIDMapper
