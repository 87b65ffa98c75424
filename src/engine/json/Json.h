#pragma once
#include "engine/json/JsonForward.h"
#include "engine/json/JsonText.h"

#include <nlohmann/json.hpp>

namespace Engine {

// For .cpp files that look inside JSON. Where text is enough, json/JsonText.h compiles quicker.

// A text that isn't JSON is a FormatError that names the line.
Json ParseJson(std::string_view text);
std::string PrintJson(const Json& json, bool isIndented = false);

// A 32-bit number as people wrote it: 0.1, not 0.10000000149.
Json FromFloat(float number);

namespace Details {
Json ToJson(const DescribedValue& value, const JsonStyle& style);
void FromJson(const DescribedValue& value, const Json& json);
}  // namespace Details

// The same as their namesakes in json/JsonText.h.
template <class T>
Json ToJson(const T& value, const JsonStyle& style = {}) {
    return Details::ToJson(Details::DescribedValue::Of(value), style);
}

template <class T>
T FromJson(const Json& json) {
    T value{};
    Details::FromJson(Details::DescribedValue::Of(value), json);
    return value;
}

template <class T>
void FillFromJson(T& object, const Json& members) {
    const Details::DescribedValue described = Details::DescribedValue::Of(object);
    Details::FromJson({nullptr, described.objectClass ? described.objectClass : &ClassOf<T>(), described.start},
                      members);
}

}  // namespace Engine
