/*
 * Looks up one text in the build machine's JSON file, which is loaded and parsed again on each
 * call.
 */
#include "framework/diagnostics/BuildInfo.h"

#include "engine/core/Log.h"
#include "engine/json/JsonText.h"
#include "engine/resources/Resources.h"
#include "engine/resources/TextAsset.h"

using namespace Engine;

namespace Tambrel {

std::string BuildInfo::GetInfoByKey(const std::string& key) {
    const auto file = Resources::Load<TextAsset>(BuildInfoFileResourcePath);
    if (!file) return {};
    try {
        const auto info = FromJsonText<Dictionary<std::string, std::string>>(file->Text());
        const std::string* value = info.Find(key);
        // An unknown key gives the same empty text as a missing file or unreadable JSON, so
        // callers can't tell these apart.
        return value ? *value : std::string();
    } catch (const Error& error) {
        Log::Warning(error.what(), file.get());
        return {};
    }
}

}  // namespace Tambrel
