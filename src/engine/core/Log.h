#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>

namespace Engine {

class Object;

enum class LogLevel { Info, Warning, Error };

// What happened, for people to read. Works from any thread and in every build.
class Log {
public:
    // `about` is the object that the line speaks of: its name or path is written with it.
    static void Info(std::string_view text, const Object* about = nullptr);
    static void Warning(std::string_view text, const Object* about = nullptr);
    static void Error(std::string_view text, const Object* about = nullptr);

    // How many error lines there were since the start.
    static int ErrorCount();

    // Replaces where lines go; an empty sink brings back the console. Returns the old one.
    using Sink = std::function<void(LogLevel, const std::string& line)>;
    static Sink SetSink(Sink sink);
};

// Collects the log's lines while it lives, for tests that expect some.
class LogCapture {
public:
    LogCapture();
    ~LogCapture();
    LogCapture(const LogCapture&) = delete;
    LogCapture& operator=(const LogCapture&) = delete;

    int Count(LogLevel level) const;
    bool Contains(std::string_view text) const;
    std::string Text() const;

private:
    struct Lines;
    std::shared_ptr<Lines> lines;
    Log::Sink previous;
};

}  // namespace Engine
