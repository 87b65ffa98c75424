#include "engine/describe/Enumeration.h"

#include "engine/core/Errors.h"
#include "engine/core/Text.h"

#include <algorithm>
#include <cstring>
#include <map>

namespace Engine {

// Filled while static variables are made, in any order.
static std::vector<const Enumeration& (*)()>& AllEnumerations() {
    static auto* all = new std::vector<const Enumeration& (*)()>;
    return *all;
}

bool Enumeration::Register(const Enumeration& (*description)()) {
    AllEnumerations().push_back(description);
    return true;
}

// Made when first asked for, because all namespaces that are open must be known. A doubled name has null.
static const std::map<std::string, const Enumeration*, std::less<>>& EnumerationsByName() {
    static const auto* byName = [] {
        auto* made = new std::map<std::string, const Enumeration*, std::less<>>;
        for (const auto description : AllEnumerations()) {
            const auto entry = made->emplace(description().NameInContent(), &description()).first;
            if (entry->second != &description()) entry->second = nullptr;
        }
        return made;
    }();
    return *byName;
}

const Enumeration* Enumeration::Find(std::string_view name) {
    const auto found = EnumerationsByName().find(name);
    if (found == EnumerationsByName().end()) return nullptr;
    if (!found->second) throw InvalidOperation("More than one enumeration is called " + found->first + ".");
    return found->second;
}

std::vector<std::string> Enumeration::DoubledNames() {
    std::vector<std::string> names;
    for (const auto& [name, known] : EnumerationsByName()) {
        if (!known) names.push_back(name);
    }
    return names;
}

Enumeration::Enumeration(std::string (*fullName)(), size_t size, bool isSigned, std::span<const int64_t> numbers,
                         const char* names)
    : name(TypeNames::ShortName(fullName())), fullName(fullName()), size(size), isSigned(isSigned) {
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
