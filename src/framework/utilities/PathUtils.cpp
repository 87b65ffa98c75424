#include "framework/utilities/PathUtils.h"

#include "engine/core/Text.h"
#include "engine/resources/Resources.h"
#include "framework/diagnostics/CustomDebug.h"

#include <fnmatch.h>
#include <filesystem>
#include <set>

namespace Tambrel::PathUtils {

namespace {

std::string BeforeLast(std::string_view path, char mark) {
    if (path.size() < 2) return {};
    const size_t found = path.rfind(mark, path.size() - 2);
    return found == std::string_view::npos ? std::string() : std::string(path.substr(0, found));
}

std::string WithPrefix(std::string_view path, std::string_view prefix) {
    if (path.find(prefix) != std::string_view::npos) return std::string(path);
    return Engine::Format(FORMAT_PATH_ADDITION, prefix, path);
}

std::filesystem::path ContentFolder() { return std::filesystem::absolute(Engine::Resources::Root()); }

}  // namespace

std::string GetDataRoot() { return ContentFolder() / "StreamingAssets"; }

std::string GetStreamingAssetsFile(std::string_view fileName, std::string_view extension) {
    const std::string path = AppendPathComponent(GetDataRoot(), fileName);
    return extension.empty() ? path : AppendPathExtension(path, extension);
}
std::string GetStreamingAssetsCsv(std::string_view fileName) { return GetStreamingAssetsFile(fileName, CSV_EXTENSION); }
std::string GetStreamingAssetsPng(std::string_view fileName) { return GetStreamingAssetsFile(fileName, PNG_EXTENSION); }
std::string GetStreamingAssetsCaf(std::string_view fileName) { return GetStreamingAssetsFile(fileName, CAF_EXTENSION); }

std::string AppendPathComponent(std::string_view path, std::string_view component) {
    if (component.empty()) return std::string(path);
    return std::filesystem::path(path) / component;
}

std::string AppendPathExtension(std::string_view path, std::string_view extension) {
    return Engine::Format(FORMAT_PATH_EXTENSION, path, extension);
}

std::string AppendWwwFilePrefix(std::string_view path) { return WithPrefix(path, WWW_FILE_PREFIX); }
std::string AppendWwwJarPrefix(std::string_view path) { return WithPrefix(path, WWW_JAR_PREFIX); }

std::string RemoveLastPathComponent(std::string_view path) { return BeforeLast(path, '/'); }
std::string RemovePathExtension(std::string_view path) { return BeforeLast(path, CHAR_DOT); }

std::string ShellString(std::string_view text) { return Engine::Format(FORMAT_PATH_BASHSHELL, text); }

std::string ValidatePathSeparators(std::string_view path) {
    std::vector<std::string> names;
    for (size_t start = 0; start < path.size();) {
        const size_t end = std::min(path.find_first_of(PATH_SEPARATORS, start), path.size());
        if (end > start) names.emplace_back(path.substr(start, end - start));
        start = end + 1;
    }
    return Engine::Join(names, "/");
}

std::string FindPathByPattern(std::string_view pattern, PathPatternType patternType) {
    const std::filesystem::path wanted = ValidatePathSeparators(pattern);
    if (wanted.empty()) return {};
    if (patternType != PathPatternType::File && patternType != PathPatternType::Directory) {
        CustomDebug::LogWarning("Unknown path pattern type!");
        return {};
    }

    std::set<std::string> found;  // sorted, so the first one is the same on every machine
    std::error_code unreadable;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(ContentFolder(), unreadable)) {
        const std::filesystem::path& path = entry.path();
        if (entry.is_directory() == (patternType == PathPatternType::Directory) &&
            fnmatch(wanted.filename().c_str(), path.filename().c_str(), 0) == 0 &&
            IsDirectoryInDirectoriesPattern(path.parent_path().string(), wanted.parent_path().string())) {
            found.insert(path);
        }
    }
    if (found.size() > 1) {
        CustomDebug::LogWarning("Found multiple paths with pattern: " + wanted.string() +
                                ". It may leads to inconsistent results!");
    }
    return found.empty() ? std::string() : *found.begin();
}

bool IsDirectoryInDirectoriesPattern(std::string_view directory, std::string_view pattern) {
    const std::string names = ValidatePathSeparators(pattern);
    return names.empty() || ("/" + ValidatePathSeparators(directory)).ends_with("/" + names);
}

}  // namespace Tambrel::PathUtils
