#pragma once
#include "engine/core/Dictionary.h"
#include "engine/describe/ValueType.h"

namespace Tambrel {

// A table in a settings asset or a template. Content writes it like any other dictionary.
template <class TKey, class TValue>
class SerializableDictionary : public Engine::Dictionary<TKey, TValue> {
public:
    using Engine::Dictionary<TKey, TValue>::Dictionary;

    std::vector<TKey> Keys() const {
        std::vector<TKey> keys;
        for (const auto& entry : *this) keys.push_back(entry.first);
        return keys;
    }
    std::vector<TValue> Values() const {
        std::vector<TValue> values;
        for (const auto& entry : *this) values.push_back(entry.second);
        return values;
    }

    std::optional<TValue> TryGetValue(const TKey& key) const {
        const TValue* value = this->Find(key);
        return value ? std::optional(*value) : std::nullopt;
    }
    TValue Item(const TKey& key, TValue defaultValue) const { return TryGetValue(key).value_or(defaultValue); }
    bool ContainsKey(const TKey& key) const { return this->Contains(key); }
    bool ContainsValue(const TValue& value) const {
        return std::ranges::any_of(*this, [&](const auto& entry) { return entry.second == value; });
    }

    // An error when the key is there already.
    void Add(const TKey& key, TValue value) {
        if (ContainsKey(key)) throw Engine::ArgumentError("The dictionary has this key already.", "key");
        (*this)[key] = std::move(value);
    }
};

}  // namespace Tambrel

template <class TKey, class TValue>
struct Engine::Details::MakeType<Tambrel::SerializableDictionary<TKey, TValue>> : MakeType<Dictionary<TKey, TValue>> {};
