#include "engine/web/WebHeaders.h"

#include "engine/core/Text.h"

namespace Engine {

void WebHeaders::Set(std::string_view name, std::string value) {
    for (auto& [known, old] : entries) {
        if (!EqualsIgnoringCase(known, name)) continue;
        old = std::move(value);
        return;
    }
    entries.emplace_back(name, std::move(value));
}

const std::string* WebHeaders::Find(std::string_view name) const {
    for (const auto& [known, value] : entries) {
        if (EqualsIgnoringCase(known, name)) return &value;
    }
    return nullptr;
}

}  // namespace Engine
