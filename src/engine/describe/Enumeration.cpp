#include "engine/describe/Enumeration.h"

#include "engine/core/Text.h"

#include <algorithm>
#include <cstring>
#include <mutex>

namespace Engine {

namespace {

// Filled while static variables are made, in any order; descriptions are built when first needed.
struct Registry {
    std::mutex mutex;
    std::vector<const Enumeration& (*)()> all;
};

Registry& TheRegistry() {
    static auto* registry = new Registry;
    return *registry;
}

}  // namespace

bool Enumeration::Register(const Enumeration& (*description)()) {
    std::lock_guard lock(TheRegistry().mutex);
    TheRegistry().all.push_back(description);
    return true;
}

const Enumeration* Enumeration::Find(std::string_view name) {
    std::lock_guard lock(TheRegistry().mutex);
    for (const auto description : TheRegistry().all) {
        if (description().Name() == name) return &description();
    }
    return nullptr;
}

Enumeration::Enumeration(std::string name, size_t size, bool isSigned, std::vector<int64_t> numbers,
                         std::string_view names)
    : name(std::move(name)), size(size), isSigned(isSigned) {
    const std::vector<std::string> entries = Split(names, ',');
    for (size_t i = 0; i < numbers.size(); ++i) {
        values.push_back({Trim(entries[i].substr(0, entries[i].find('='))), numbers[i]});
    }
    std::ranges::stable_sort(values, {}, &Value::number);
}

std::string Enumeration::NameOf(int64_t number) const {
    const auto found = std::ranges::lower_bound(values, number, {}, &Value::number);
    return found != values.end() && found->number == number ? found->name : std::to_string(number);
}

std::optional<int64_t> Enumeration::Parse(std::string_view text, bool ignoreCase) const {
    for (const Value& value : values) {
        if (ignoreCase ? EqualsIgnoringCase(value.name, text) : value.name == text) return value.number;
    }
    return ParseInteger(text);
}

int64_t Enumeration::Read(const void* variable) const {
    uint64_t bits = 0;
    std::memcpy(&bits, variable, size);  // phones and desktops are little-endian
    if (!isSigned || size == 8) return static_cast<int64_t>(bits);
    const int unused = 64 - static_cast<int>(size) * 8;
    return static_cast<int64_t>(bits << unused) >> unused;
}

void Enumeration::Write(void* variable, int64_t number) const { std::memcpy(variable, &number, size); }

}  // namespace Engine
