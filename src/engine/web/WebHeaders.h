#pragma once
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Engine {

// The headers of a request or an answer, in the order in which they were first set. "ETag" and "etag" are one name.
class WebHeaders {
public:
    void Set(std::string_view name, std::string value);
    const std::string* Find(std::string_view name) const;  // null when there is none
    bool IsEmpty() const { return entries.empty(); }

    auto begin() const { return entries.begin(); }
    auto end() const { return entries.end(); }

private:
    std::vector<std::pair<std::string, std::string>> entries;
};

}  // namespace Engine
