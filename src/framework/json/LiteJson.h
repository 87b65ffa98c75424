#pragma once
#include "framework/diagnostics/CustomDebug.h"
#include "framework/json/JSONConverters.h"
#include "framework/json/JSONSerializer.h"

namespace Tambrel {

// The framework's own compact JSON, for described types, lists, dictionaries and JSONValue. Unlike the engine's, it
// writes enumerations as numbers, number keys bare, and dates and curves as objects that name their type; and it
// forgives: a member of another type is dropped, and whatever follows the value isn't looked at.
//
//     const std::string text = LiteJson::Serialize(revenue);
//     const auto members = LiteJson::Deserialize<Engine::Dictionary<std::string, std::string>>(text);
class LiteJson {
public:
    template <class T>
    static std::string Serialize(const T& value) {
        return JSONSerializer::Serialize(value);
    }

    // None for null and for a text that can't be understood. Errors are: a value that is no T (InvalidCast), an element
    // of another type than its list or dictionary has or an unknown name of an enumeration (ArgumentError), and a
    // broken escape, key or date (FormatError).
    template <class T = JSONValue>
    static std::optional<T> Deserialize(std::string_view text) {
        T value{};
        if (!Deserialize(text, *Engine::ValueTypeOf<T>(), &value)) return std::nullopt;
        return value;
    }
    // The same for types that are known only at run time. Without a value, the variable stays as it is.
    static bool Deserialize(std::string_view text, const Engine::ValueType& type, void* variable);
    static std::shared_ptr<void> Deserialize(std::string_view text, const Engine::Class& type);

    // Shows in the debug log what becomes of a value on its way there and back.
    template <class T>
    static void SerializeTest(const T& value) {
        const std::string text = Serialize(value);
        CustomDebug::Log(text);
        const std::optional<T> result = Deserialize<T>(text);
        if (!result) throw Engine::InvalidOperation("Nothing was read back from " + text);
        CustomDebug::Log(Engine::TypeNames::FullNameOf<T>() + " " + Serialize(*result));
    }

    static const Engine::Dictionary<const Engine::ValueType*, const JSONCustomConverter*>& JsonConverters();
    static const Engine::Dictionary<std::string, const JSONCustomConverter*>& JsonConvertersString();
};

// The same under the names that the serialization tools use.
namespace LiteJsonConvert {

std::string SerializeObject(const auto& value) { return LiteJson::Serialize(value); }

template <class T = JSONValue>
std::optional<T> DeserializeObject(std::string_view text) {
    return LiteJson::Deserialize<T>(text);
}
inline std::shared_ptr<void> DeserializeObject(std::string_view text, const Engine::Class& type) {
    return LiteJson::Deserialize(text, type);
}

}  // namespace LiteJsonConvert

}  // namespace Tambrel
