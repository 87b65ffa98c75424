#pragma once
#include "engine/core/Log.h"

#include <cstdio>
#include <mutex>
#include <string>
#include <unordered_map>

namespace Engine {

// While it lives the log goes to "log.txt" in a folder, and only warnings and errors to the terminal as well.
// A full file becomes "log.old.txt", so both together stay small. A warning or error that comes again and again is
// written the first time, and then each time that it has come ten times as often.
class LogFile {
public:
    // Without a folder only the terminal's lines are written.
    explicit LogFile(const std::string& folder, long mostBytes = 1'000'000);
    ~LogFile();
    LogFile(const LogFile&) = delete;
    LogFile& operator=(const LogFile&) = delete;

    void Write(LogLevel level, const std::string& line);

private:
    void Append(const std::string& text);

    std::string folder;
    long mostBytes;
    std::mutex mutex;
    std::FILE* file = nullptr;  // none while the folder can't be written
    std::unordered_map<std::string, long> repeats;
    Log::Sink previous;
};

}  // namespace Engine
