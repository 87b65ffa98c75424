#pragma once
#include "engine/core/Errors.h"

#include <algorithm>
#include <initializer_list>
#include <utility>
#include <vector>

namespace Engine {

// Keys and values in the order in which they were added, as data files state them.
// Looking up takes a walk over the entries, which is quickest for the few dozen that such tables have.
template <class Key, class Value>
class Dictionary {
public:
    using Entry = std::pair<Key, Value>;

    Dictionary() = default;
    Dictionary(std::initializer_list<Entry> entries) {
        for (const Entry& entry : entries) (*this)[entry.first] = entry.second;
    }

    size_t Count() const { return entries.size(); }
    bool IsEmpty() const { return entries.empty(); }
    bool Contains(const Key& key) const { return Find(key) != nullptr; }

    // The value, or null when there is none.
    const Value* Find(const Key& key) const {
        for (const Entry& entry : entries) {
            if (entry.first == key) return &entry.second;
        }
        return nullptr;
    }
    Value* Find(const Key& key) { return const_cast<Value*>(std::as_const(*this).Find(key)); }

    // The value; an error when there is none.
    const Value& At(const Key& key) const {
        if (const Value* value = Find(key)) return *value;
        throw KeyMissing("The dictionary has no such key.");
    }

    // The value, added with its default when there is none.
    Value& operator[](const Key& key) {
        if (Value* value = Find(key)) return *value;
        return entries.emplace_back(key, Value()).second;
    }

    bool Remove(const Key& key) {
        return std::erase_if(entries, [&](const Entry& entry) { return entry.first == key; }) > 0;
    }
    void Clear() { entries.clear(); }

    auto begin() { return entries.begin(); }
    auto end() { return entries.end(); }
    auto begin() const { return entries.begin(); }
    auto end() const { return entries.end(); }

    bool operator==(const Dictionary&) const = default;

private:
    std::vector<Entry> entries;
};

}  // namespace Engine
