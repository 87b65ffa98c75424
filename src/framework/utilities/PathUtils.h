#pragma once
#include <string>
#include <string_view>

// Paths of files as text, and where the streaming assets are: the files that ship with the game and are read as they
// are, not as assets.
namespace Tambrel::PathUtils {

inline constexpr const char* CSV_EXTENSION = "csv";
inline constexpr const char* PNG_EXTENSION = "png";
inline constexpr const char* CAF_EXTENSION = "caf";
inline constexpr char CHAR_DOT = '.';
inline constexpr const char* WWW_FILE_PREFIX = "file://";
inline constexpr const char* WWW_JAR_PREFIX = "jar:";
inline constexpr const char* FORMAT_PATH_ADDITION = "{0}{1}";
inline constexpr const char* FORMAT_PATH_EXTENSION = "{0}.{1}";
inline constexpr const char* FORMAT_PATH_BASHSHELL = "\"{0}\"";
inline constexpr const char* PATH_SEPARATORS = "/\\";

enum class PathPatternType { File = 1, Directory = 2 };

std::string GetDataRoot();  // content/StreamingAssets, as an absolute path
std::string GetStreamingAssetsFile(std::string_view fileName, std::string_view extension = {});
std::string GetStreamingAssetsCsv(std::string_view fileName);
std::string GetStreamingAssetsPng(std::string_view fileName);
std::string GetStreamingAssetsCaf(std::string_view fileName);

std::string AppendPathComponent(std::string_view path, std::string_view component);  // an absolute one replaces it
std::string AppendPathExtension(std::string_view path, std::string_view extension);
// Unless the path contains the prefix already.
std::string AppendWwwFilePrefix(std::string_view path);
std::string AppendWwwJarPrefix(std::string_view path);

// What stands before the last slash or dot; empty when there is none. One at the very end doesn't count.
std::string RemoveLastPathComponent(std::string_view path);
std::string RemovePathExtension(std::string_view path);

std::string ShellString(std::string_view text);             // in double quotes; nothing inside is escaped
std::string ValidatePathSeparators(std::string_view path);  // single slashes between the names, none around them

// For developers: the first file or folder in the content whose path ends like "Sounds/click*.ogg"; empty when there is
// none. Only the last name may have wildcards.
std::string FindPathByPattern(std::string_view pattern, PathPatternType patternType);
// Whether the folder's path ends with exactly these names.
bool IsDirectoryInDirectoriesPattern(std::string_view directory, std::string_view pattern);

}  // namespace Tambrel::PathUtils
