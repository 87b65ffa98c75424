#include "desktop/analytics/Journal.h"

#include "engine/core/DateTime.h"
#include "engine/core/Log.h"
#include "engine/json/Json.h"
#include "engine/storage/Files.h"

using namespace Engine;

namespace Desktop {

Journal::Journal(const std::string& fileName, size_t mostBytes)
    : folder(Files::PersistentFolder() + "/analytics"), path(folder + "/" + fileName), mostBytes(mostBytes) {}

std::optional<std::string> Journal::Check() {
    std::lock_guard lock(mutex);
    try {
        Open();
        return std::nullopt;
    } catch (const FileError& error) {
        return error.what();
    }
}

void Journal::Append(std::string_view kind, const Json& members) {
    Json entry = {{"time", DateTime::UtcNow().ToText()}, {"kind", kind}};
    for (const auto& [name, value] : members.items()) entry[name] = value;
    const std::string line = PrintJson(entry) + "\n";

    std::lock_guard lock(mutex);
    try {
        if (line.size() >= mostBytes / 2) throw FileError(FileError::Reason::Other, "The line is too long", path);
        Open();
        if (bytes + line.size() >= mostBytes) DropOlderHalf();
        bytes += line.size();
        if (!(file << line).flush()) throw FileError(FileError::Reason::Other, "Can't write", path);
    } catch (const FileError& error) {
        file.close();
        if (!std::exchange(hasWarned, true)) Log::Warning(std::string("An analytics event is lost. ") + error.what());
    }
}

void Journal::Open() {
    if (file.is_open()) return;
    Files::CreateFolder(folder);
    file.open(path, std::ios::binary | std::ios::app | std::ios::ate);
    if (!file) throw FileError(FileError::Reason::Other, "Can't open", path);
    bytes = static_cast<size_t>(file.tellp());

    // A full disk or a kill may have cut the last line short; the next must not be lost with it.
    std::ifstream written(path, std::ios::binary);
    if (bytes > 0 && written.seekg(-1, std::ios::end).get() != '\n') {
        file << '\n';
        ++bytes;
    }
}

void Journal::DropOlderHalf() {
    file.close();
    const std::string text = Files::Exists(path) ? Files::ReadText(path) : "";
    const size_t lineEnd = text.find('\n', text.size() - std::min(text.size(), mostBytes / 2));
    Files::Write(path, lineEnd == std::string::npos ? "" : std::string_view(text).substr(lineEnd + 1));
    Open();
}

}  // namespace Desktop
