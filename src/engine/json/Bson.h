#pragma once
#include "engine/json/JsonForward.h"
#include "engine/json/JsonText.h"

#include <cstdint>
#include <span>
#include <vector>

namespace Engine {

// A JSON object as a BSON document and back. BSON's kinds of values that JSON lacks, such as dates, are a FormatError.
std::vector<uint8_t> PrintBson(const Json& object);
Json ParseBson(std::span<const uint8_t> bytes);

namespace Details {
std::vector<uint8_t> ToBson(const DescribedValue& value);
void FromBson(const DescribedValue& value, std::span<const uint8_t> bytes);
}  // namespace Details

// A described object as a BSON document: JSON's members in binary form, smaller and quicker to read. The rules are
// those of json/JsonText.h. Bytes that are no such document are a FormatError.
template <class T>
std::vector<uint8_t> ToBson(const T& object) {
    return Details::ToBson(Details::DescribedValue::Of(object));
}

template <class T>
T FromBson(std::span<const uint8_t> bytes) {
    T object{};
    Details::FromBson(Details::DescribedValue::Of(object), bytes);
    return object;
}

}  // namespace Engine
