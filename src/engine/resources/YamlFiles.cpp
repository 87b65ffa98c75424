#include "engine/resources/YamlFiles.h"

#include "engine/core/Run.h"
#include "engine/json/Json.h"
#include "engine/json/JsonBuilder.h"
#include "engine/json/Yaml.h"
#include "engine/resources/Resources.h"
#include "engine/storage/Files.h"
#include "engine/tasks/Workers.h"

#include <filesystem>
#include <mutex>
#include <unordered_map>

namespace Engine {

namespace {

struct FilesAhead {
    std::mutex mutex;
    bool isWanted = true;
    std::unordered_map<std::string, std::vector<uint8_t>> files;
};
std::shared_ptr<FilesAhead> ahead;  // the worker may outlast the run

std::string KeyOf(const std::filesystem::path& file) { return file.lexically_normal().string(); }

Json ReadSlowly(const std::string& file) { return ParseYaml(Files::ReadText(file), YamlScalars::AsWritten); }

void ReadAll(FilesAhead& to, const std::string& folder) {
    for (const std::string& file : Files::FilesBelow(folder)) {
        if (!file.ends_with(".yaml")) continue;
        std::vector<uint8_t> compact;
        try {
            compact = Json::to_cbor(ReadSlowly(file));
        } catch (const Error&) {
            continue;  // whoever needs it will tell
        }
        const std::lock_guard lock(to.mutex);
        if (!to.isWanted) return;
        to.files.emplace(KeyOf(file), std::move(compact));
    }
}

}  // namespace

Json YamlFiles::Read(const std::string& file) {
    if (ahead) {
        const std::lock_guard lock(ahead->mutex);
        const auto found = ahead->files.find(KeyOf(file));
        if (found != ahead->files.end()) return JsonBuilder::Parse(found->second, Json::input_format_t::cbor);
    }
    return ReadSlowly(file);
}

void YamlFiles::ReadAhead() {
    if (ahead) return;
    ahead = std::make_shared<FilesAhead>();
    Workers::Run([to = ahead, folder = Resources::Root()] { ReadAll(*to, folder); });
    Run::AtEnd([] { ahead.reset(); });
}

void YamlFiles::StopReadingAhead() {
    if (!ahead) return;
    const std::lock_guard lock(ahead->mutex);
    ahead->isWanted = false;
}

}  // namespace Engine
