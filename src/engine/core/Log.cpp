/*
 * Turns each log call into one line, adds the object's description in brackets when one is given,
 * and passes it to the current sink or else to stderr. The sink is shared by all threads and
 * guarded by a lock. A LogCapture installs its own sink and puts the former one back at its end,
 * so nested captures must end in reverse order.
 */
#include "engine/core/Log.h"

#include "engine/core/Object.h"

#include <atomic>
#include <cstdio>
#include <mutex>
#include <vector>

namespace Engine {

namespace {

std::mutex sinkMutex;
Log::Sink currentSink;
std::atomic<int> errorCount = 0;

void WriteToConsole(LogLevel level, const std::string& line) {
    // Indexed by the level's value, so the order here must follow LogLevel.
    static constexpr const char* names[] = {"info", "warning", "error"};
    std::fprintf(stderr, "%s: %s\n", names[static_cast<int>(level)], line.c_str());
}

void Write(LogLevel level, std::string_view text, const Object* about) {
    // Counted whatever the sink does, so captured errors count too.
    if (level == LogLevel::Error) ++errorCount;
    std::string line(text);
    if (about) line += " [" + about->DescribeForLog() + "]";

    // The copy is called after the lock is released; a sink that calls SetSink would otherwise
    // lock the same mutex twice.
    Log::Sink sink;
    {
        std::lock_guard lock(sinkMutex);
        sink = currentSink;
    }
    if (sink) sink(level, line);
    else WriteToConsole(level, line);
}

}  // namespace

void Log::Info(std::string_view text, const Object* about) { Write(LogLevel::Info, text, about); }
void Log::Warning(std::string_view text, const Object* about) { Write(LogLevel::Warning, text, about); }
void Log::Error(std::string_view text, const Object* about) { Write(LogLevel::Error, text, about); }

int Log::ErrorCount() { return errorCount; }

Log::Sink Log::SetSink(Sink sink) {
    std::lock_guard lock(sinkMutex);
    std::swap(currentSink, sink);
    return sink;
}

struct LogCapture::Lines {
    std::mutex mutex;
    std::vector<std::pair<LogLevel, std::string>> all;
};

LogCapture::LogCapture() : lines(std::make_shared<Lines>()) {
    // The lambda shares ownership of the lines, because a thread that copied the sink earlier may
    // still call it after the capture is gone.
    previous = Log::SetSink([lines = lines](LogLevel level, const std::string& line) {
        std::lock_guard lock(lines->mutex);
        lines->all.emplace_back(level, line);
    });
}

LogCapture::~LogCapture() { Log::SetSink(std::move(previous)); }

int LogCapture::Count(LogLevel level) const {
    std::lock_guard lock(lines->mutex);
    int count = 0;
    for (const auto& line : lines->all) count += line.first == level;
    return count;
}

// Searches the joined lines without their levels, so a text containing a line break can match
// across two lines.
bool LogCapture::Contains(std::string_view text) const { return Text().find(text) != std::string::npos; }

std::string LogCapture::Text() const {
    std::lock_guard lock(lines->mutex);
    std::string text;
    for (const auto& line : lines->all) text += line.second + "\n";
    return text;
}

}  // namespace Engine
