#pragma once
#include "engine/json/JsonForward.h"

#include <fstream>
#include <mutex>

namespace Desktop {

// Where a desktop's SDK puts what it would send: a file in analytics/ of the player's folder, one JSON object a line.
// When it grows too large, its older half goes. Any thread may write.
class Journal {
public:
    explicit Journal(const std::string& fileName, size_t mostBytes = 5'000'000);

    // What keeps the file from being written; none when it can be.
    std::optional<std::string> Check();
    // {"time": …, "kind": …} and the members. A line that can't be written is lost, with a warning for the first.
    void Append(std::string_view kind, const Engine::Json& members);

private:
    void Open();
    void DropOlderHalf();

    const std::string folder, path;
    const size_t mostBytes;

    std::mutex mutex;  // of all below
    std::ofstream file;
    size_t bytes = 0;
    bool hasWarned = false;
};

}  // namespace Desktop
