/*
 * Stands in as the log's sink while it lives, thins out repeated warnings and errors, and appends
 * what remains to a file that is moved aside when full. Append takes no lock itself and relies on
 * Write holding the mutex.
 */
#include "engine/core/LogFile.h"

namespace Engine {

// Divides out the tens: 100 ends at 1 and passes, 120 ends at 12 and doesn't. Zero would loop
// forever, so counts must start at 1.
static bool IsPowerOfTen(long number) {
    while (number % 10 == 0) number /= 10;
    return number == 1;
}

LogFile::LogFile(const std::string& folder, long mostBytes)
    : folder(folder), mostBytes(mostBytes), previous(Log::SetSink(std::bind_front(&LogFile::Write, this))) {}

LogFile::~LogFile() {
    Log::SetSink(std::move(previous));
    if (file) std::fclose(file);
}

void LogFile::Write(LogLevel level, const std::string& line) {
    static constexpr const char* prefixes[] = {"info: ", "warning: ", "error: "};
    const std::lock_guard lock(mutex);
    std::string text = prefixes[static_cast<int>(level)] + line;
    if (level != LogLevel::Info) {
        constexpr size_t mostRemembered = 1000;
        // Keeps the map from growing without bound; a line seen before then counts from 1 again.
        if (repeats.size() > mostRemembered) repeats.clear();
        const long count = ++repeats[line];
        if (!IsPowerOfTen(count)) return;
        if (count == 1) std::fprintf(stderr, "%s\n", text.c_str());
        else text += " (" + std::to_string(count) + " times by now)";
    }
    Append(text);
}

void LogFile::Append(const std::string& text) {
    if (folder.empty()) return;
    const std::string path = folder + "/log.txt";
    if (!file) file = std::fopen(path.c_str(), "ae");
    if (!file) return;
    std::fprintf(file, "%s\n", text.c_str());
    std::fflush(file);
    // Checked after the write, so the last line may run past the limit; the next one opens the
    // path anew.
    if (std::ftell(file) < mostBytes) return;
    std::fclose(file);
    file = nullptr;
    std::rename(path.c_str(), (folder + "/log.old.txt").c_str());
}

}  // namespace Engine
