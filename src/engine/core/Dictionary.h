#pragma once
#include "engine/core/Errors.h"

#include <algorithm>
#include <cstdint>
#include <initializer_list>
#include <utility>
#include <vector>

namespace Engine {

// Keys and values in the order in which they were added, as data files state them.
// Looking up is a walk over the few dozen entries that most tables have; larger ones keep an index. Don't change a key.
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
        if (!index.empty()) {
            const uint32_t place = index[SlotOf(key)];
            return place == freeSlot ? nullptr : &entries[place].second;
        }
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
        Entry& added = entries.emplace_back(key, Value());
        if (entries.size() * 2 > index.size()) MakeIndex();
        else index[SlotOf(added.first)] = static_cast<uint32_t>(entries.size() - 1);
        return added.second;
    }

    bool Remove(const Key& key) {
        const auto found = std::ranges::find(entries, key, &Entry::first);
        if (found == entries.end()) return false;
        entries.erase(found);
        MakeIndex();
        return true;
    }
    void Clear() {
        entries.clear();
        index.clear();
    }

    auto begin() { return entries.begin(); }
    auto end() { return entries.end(); }
    auto begin() const { return entries.begin(); }
    auto end() const { return entries.end(); }

    bool operator==(const Dictionary& other) const { return entries == other.entries; }

private:
    static constexpr bool hasHash = std::is_default_constructible_v<std::hash<Key>>;
    static constexpr size_t mostWithoutIndex = 32;
    static constexpr uint32_t freeSlot = UINT32_MAX;

    // Where the index has the key, or would put it.
    size_t SlotOf(const Key& key) const {
        size_t slot = 0;
        if constexpr (hasHash) slot = std::hash<Key>()(key) % index.size();
        while (index[slot] != freeSlot && entries[index[slot]].first != key) slot = (slot + 1) % index.size();
        return slot;
    }

    void MakeIndex() {
        index.clear();
        if (!hasHash || entries.size() <= mostWithoutIndex) return;
        index.resize(entries.size() * 4 + 1, freeSlot);
        for (uint32_t place = 0; place < entries.size(); ++place) index[SlotOf(entries[place].first)] = place;
    }

    std::vector<Entry> entries;
    std::vector<uint32_t> index;  // places in `entries`, by their keys' hashes; at most half full
};

}  // namespace Engine
