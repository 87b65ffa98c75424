/*
 * Converts between JSON objects and BSON bytes, with a check of the bytes' structure in both
 * directions. BsonCheck walks through a document by taking bytes off the front of `rest`, and goes
 * into nested documents and lists by recursion. Parsing checks before the library reads; printing
 * checks what the library has written.
 */
#include "engine/json/Bson.h"

#include "engine/core/Errors.h"
#include "engine/json/JsonBuilder.h"

namespace Engine {

namespace {

// The library's reader passes over the lengths and end marks in a document, and goes as deep as that is nested.
class BsonCheck {
public:
    explicit BsonCheck(std::span<const uint8_t> bytes) : rest(bytes) {}

    void Whole() {
        Document(1);
        if (!rest.empty()) Fail("something follows the document");
    }

private:
    enum Kind : uint8_t { End, Double, Text, Members, List, Binary, Bool = 8, Null = 10, Int32 = 16, Int64 = 18 };
    static constexpr int mostLevels = 200;

    [[noreturn]] static void Fail(const std::string& reason) { throw FormatError("No valid BSON: " + reason + "."); }

    // All reading goes through here, so no length found in the data can lead beyond the end of the
    // bytes.
    std::span<const uint8_t> Take(size_t count) {
        if (count > rest.size()) Fail("it is cut off");
        return std::exchange(rest, rest.subspan(count)).first(count);
    }

    size_t Length() {
        const std::span<const uint8_t> bytes = Take(4);
        // Lengths are signed 32-bit numbers with the lowest byte first, so a last byte above 127
        // means a negative one.
        if (bytes[3] > 127) Fail("a length is negative");
        return static_cast<size_t>(bytes[0] | bytes[1] << 8 | bytes[2] << 16 | bytes[3] << 24);
    }

    void Document(int depth) {
        if (depth > mostLevels) Fail("it is nested too deep");
        // The length counts its own four bytes and the end mark, so the size is noted before it is
        // read. An empty document is 5 0 0 0 0: four bytes of length, one end mark.
        const size_t before = rest.size(), length = Length();
        while (const uint8_t kind = Take(1)[0]) {
            while (Take(1)[0] != End) continue;  // the member's name
            Value(kind, depth);
        }
        if (before - rest.size() != length) Fail("a document has another length than it says");
    }

    void Value(uint8_t kind, int depth) {
        switch (kind) {
            case Null: break;
            case Int32: Take(4); break;
            case Int64:
            case Double: Take(8); break;
            // The length leaves out the byte for the subtype that stands before the data.
            case Binary: Take(Length() + 1); break;
            case Members:
            case List: Document(depth + 1); break;
            case Bool:
                if (Take(1)[0] > 1) Fail("a value is neither true nor false");
                break;
            case Text:
                // The length counts the closing zero: "a" has length 2, and 0 is a fault.
                if (const auto text = Take(Length()); text.empty() || text.back() != End) Fail("a text has no end");
                break;
            default: Fail("there are no values of kind " + std::to_string(kind) + " here");
        }
    }

    std::span<const uint8_t> rest;
};

}  // namespace

std::vector<uint8_t> PrintBson(const Json& object) {
    if (!object.is_object()) throw ArgumentError("A BSON document holds an object.", "object");
    try {
        std::vector<uint8_t> bytes = Json::to_bson(object);
        BsonCheck(bytes).Whole();  // what couldn't be read again must not pass for written
        return bytes;
    } catch (const Json::exception& error) {  // a number beyond 63 bits, a zero byte in a name
        throw FormatError("BSON can't hold this: " + std::string(error.what()));
    }
}

Json ParseBson(std::span<const uint8_t> bytes) {
    // This comes first because the depth limit must hold before the library's reader goes into the
    // document.
    BsonCheck(bytes).Whole();
    try {
        return JsonBuilder::Parse(bytes, Json::input_format_t::bson);
    } catch (const Json::exception& error) {
        throw FormatError("No valid BSON: " + std::string(error.what()));
    }
}

std::vector<uint8_t> Details::ToBson(const DescribedValue& value) { return PrintBson(ToJson(value, {})); }
void Details::FromBson(const DescribedValue& value, std::span<const uint8_t> bytes) {
    FromJson(value, ParseBson(bytes));
}

}  // namespace Engine
