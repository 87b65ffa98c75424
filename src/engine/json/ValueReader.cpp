/*
 * Fills described values from JSON, choosing the way by the kind in their type description and
 * accepting several spellings for many kinds. ReadFields and ReadValue call each other down
 * through records, lists, dictionaries and assets written out in place. A fault is noted together
 * with its place, which Inside keeps up to date, and reading goes on with the next field or entry.
 * ThrowProblems raises all that was collected as one error, so it belongs after the reading.
 */
#include "engine/json/ValueReader.h"

#include "engine/core/Errors.h"
#include "engine/core/Text.h"
#include "engine/json/Json.h"
#include "engine/maths/Rotation.h"
#include "engine/resources/Resources.h"

#include <cmath>
#include <cstring>
#include <limits>

namespace Engine {

namespace {

// Numbers written as text count too; true, false and null don't.
std::optional<double> NumberIn(const Json& json) {
    if (json.is_number()) return json.get<double>();
    if (json.is_string()) return ParseNumber(json.get_ref<const std::string&>());
    return std::nullopt;
}

std::optional<int64_t> WholeNumberIn(const Json& json) {
    // Such a number would turn negative in the conversion below, and the library counts unsigned
    // numbers as integers as well.
    if (json.is_number_unsigned() && json.get<uint64_t>() > std::numeric_limits<int64_t>::max()) return std::nullopt;
    if (json.is_number_integer()) return json.get<int64_t>();
    if (json.is_string()) {
        // Whole numbers in text are tried as such first, since the way through a double would lose
        // digits of large ones.
        if (const auto whole = ParseInteger(json.get_ref<const std::string&>())) return whole;
    }
    const std::optional<double> number = NumberIn(json);  // 3.0 will do
    // Just below 2^53, about 9.007e15, from where on a double can no longer hold every whole
    // number. Infinity fails here too, and what is no number fails the comparison before.
    if (!number || std::trunc(*number) != *number || std::abs(*number) > 9e15) return std::nullopt;
    return static_cast<int64_t>(*number);
}

// The numbers of a list when all its entries are some.
std::optional<std::vector<float>> NumbersIn(const Json& json) {
    // An empty list gives an empty result rather than none, so callers have to check the count.
    if (!json.is_array()) return std::nullopt;
    std::vector<float> numbers;
    for (const Json& entry : json) {
        const std::optional<double> number = NumberIn(entry);
        if (!number) return std::nullopt;
        numbers.push_back(static_cast<float>(*number));
    }
    return numbers;
}

// The numbers of an object under one-letter names; the order and other members don't matter.
std::optional<std::vector<float>> NumbersUnder(std::string_view letters, const Json& json) {
    if (!json.is_object()) return std::nullopt;
    std::vector<float> numbers;
    for (const char letter : letters) {
        const auto member = json.find(std::string(1, letter));
        const std::optional<double> number = member == json.end() ? std::nullopt : NumberIn(*member);
        if (!number) return std::nullopt;
        numbers.push_back(static_cast<float>(*number));
    }
    return numbers;
}

// Slopes at both ends draw these exactly.
struct CurveEase {
    std::string_view name;
    // For a rise from 0 to 1 within a time of 1: InQuad is the square of the time, with slope 0 at
    // its start and 2 at its end.
    float start, end;
};
constexpr CurveEase eases[] = {{"Linear", 1, 1},  {"InOut", 0, 0},   {"InQuad", 0, 2},
                               {"OutQuad", 2, 0}, {"InCubic", 0, 3}, {"OutCubic", 3, 0}};

std::optional<Curve> EasedCurve(const Json& json) {
    // Without this member the name is null, which matches no ease, and the caller reports the
    // fault.
    const Json name = json.value("ease", Json());
    const auto ease = std::ranges::find_if(eases, [&](const CurveEase& known) { return name == Json(known.name); });
    if (ease == std::end(eases)) return std::nullopt;
    const auto from = NumbersIn(json.value("from", Json::array({0, 0})));
    const auto to = NumbersIn(json.value("to", Json::array({1, 1})));
    // The end must come later than the start, or the division below would be by zero or run
    // backwards.
    if (!from || from->size() != 2 || !to || to->size() != 2 || (*from)[0] >= (*to)[0]) return std::nullopt;
    // Fits the slopes to the size of the curve: InQuad from [0, 0] to [2, 10] has a steepness of
    // 5, so it ends with slope 2 * 5 = 10.
    const float steepness = ((*to)[1] - (*from)[1]) / ((*to)[0] - (*from)[0]);
    return Curve(
        {{(*from)[0], (*from)[1], 0, ease->start * steepness}, {(*to)[0], (*to)[1], ease->end * steepness, 0}});
}

std::optional<Curve> KeyedCurve(const Json& json) {
    std::vector<Curve::Key> keys;
    std::vector<bool> isStraight;
    for (const Json& entry : json) {
        const auto numbers = NumbersIn(entry);
        if (!numbers) return std::nullopt;
        const std::vector<float>& n = *numbers;
        // Time and value, then optionally the two tangents, then optionally the two weights and
        // which of them apply.
        if (n.size() != 2 && n.size() != 4 && n.size() != 7) return std::nullopt;
        // Two keys may share a time, but none may go back.
        if (!keys.empty() && n[0] < keys.back().time) return std::nullopt;
        Curve::Key key{n[0], n[1]};
        if (n.size() >= 4) key.inTangent = n[2], key.outTangent = n[3];
        if (n.size() == 7) key.inWeight = n[4], key.outWeight = n[5], key.weights = static_cast<Curve::Weights>(n[6]);
        keys.push_back(key);
        isStraight.push_back(n.size() == 2);
    }
    // Keys given without tangents are joined by straight lines, which needs the neighbour and so
    // waits until all are read. [0, 0] and [2, 4] get slope 2 between them.
    for (size_t i = 1; i < keys.size(); ++i) {
        Curve::Key &before = keys[i - 1], &after = keys[i];
        // Keys at the same time would divide by zero.
        const float slope = after.time > before.time ? (after.value - before.value) / (after.time - before.time) : 0;
        // Each key sets its own side alone, so tangents that were written out for the neighbour
        // stay.
        if (isStraight[i - 1]) before.outTangent = slope;
        if (isStraight[i]) after.inTangent = slope;
    }
    return Curve(std::move(keys));
}

}  // namespace

// Says where the reader is while it looks at a part of a value.
class ValueReader::Inside {
public:
    Inside(ValueReader& reader, std::string_view part) : reader(reader), length(reader.place.size()) {
        // Names are joined by dots and positions are not, which gives places such as
        // items[2].name.
        if (!reader.place.empty()) reader.place += '.';
        reader.place += part;
    }
    Inside(ValueReader& reader, size_t position) : reader(reader), length(reader.place.size()) {
        reader.place += '[';
        reader.place += std::to_string(position);
        reader.place += ']';
    }
    // Cuts off whatever was added since, so these objects must end in the reverse order of their
    // creation, as local variables do.
    ~Inside() { reader.place.resize(length); }

private:
    ValueReader& reader;
    size_t length;
};

// The result is false so that readers can fail and return in one statement.
bool ValueReader::Fail(std::string message) {
    problems.push_back({place, std::move(message)});
    return false;
}

bool ValueReader::FailFor(const Json& json, std::string_view wanted) {
    std::string text = PrintJson(json);
    // 57 letters and three dots make 60 at most, so a large list or object doesn't fill the
    // message.
    if (text.size() > 60) text = text.substr(0, 57) + "...";
    return Fail(text + " is no " + std::string(wanted) + ".");
}

bool ValueReader::FailForAsset(const ValueType& type, const std::string& path) {
    return Fail("There is no " + type.record().Name() + " at \"" + path + "\".");
}

void ValueReader::ThrowProblems() {
    std::string faults;
    for (const Problem& problem : TakeProblems()) {
        // Gives a line such as: speed: "fast" is no number. A fault of the outermost value has no
        // place and stands without the colon.
        faults += (faults.empty() ? "" : " ") + problem.field + (problem.field.empty() ? "" : ": ") + problem.message;
    }
    if (!faults.empty()) throw FormatError(faults);
}

// Takes the members in the order of the JSON, so setters run in that order too. Fields that aren't
// named are left alone.
void ValueReader::ReadFields(const Class& type, void* object, const Json& members) {
    if (!members.is_object()) {
        FailFor(members, "set of fields");
        return;
    }
    for (const auto& [name, json] : members.items()) {
        const Inside inside(*this, name);
        const Field* field = type.FindField(name);
        // The exact name goes first, so that of two fields differing in case the right one is
        // found.
        if (!field) field = type.FindField(name, true);
        if (!field) {
            if (reportsUnknownMembers) Fail("Class " + type.Name() + " has no such field.");
            continue;
        }
        // A field with a variable is filled in place. For the others this is null, and the value
        // is read into a temporary one and handed to the setter.
        if (void* variable = field->In(object)) {
            ReadValue(*field->type, variable, json);
            continue;
        }
        const std::shared_ptr<void> value = field->type->make();
        // A setter isn't called with a value that couldn't be read; the fault is already noted.
        if (!ReadValue(*field->type, value.get(), json)) continue;
        try {
            field->set(object, value.get());
        } catch (...) {
            // What a setter throws becomes a problem of this field, and the remaining fields are
            // still read.
            Fail(MessageOf(std::current_exception()));
        }
    }
    try {
        // Runs even when some fields had faults, so it may meet an object that is filled in part.
        type.CallAfterLoading(object);
    } catch (...) {
        Fail(MessageOf(std::current_exception()));
    }
}

// True means that the value itself was readable. Faults inside a list, dictionary or record are
// noted, but it still counts as read.
bool ValueReader::ReadValue(const ValueType& type, void* value, const Json& json) {
    // The user of the reader may bring its own notation for some types; when it declines, the
    // usual forms below apply.
    if (readOwnForm && readOwnForm(type, value, json)) return true;
    switch (type.kind) {
        case ValueKind::Bool:
            if (json.is_boolean()) *static_cast<bool*>(value) = json.get<bool>();
            else if (json == 0 || json == "false") *static_cast<bool*>(value) = false;
            else if (json == 1 || json == "true") *static_cast<bool*>(value) = true;
            else return FailFor(json, "true or false");
            return true;
        case ValueKind::Integer: return ReadInteger(type, value, json);
        case ValueKind::Real: return ReadReal(type, value, json);
        case ValueKind::Text: return ReadText(*static_cast<std::string*>(value), json);
        case ValueKind::Enumeration: {
            int64_t number = 0;
            // Read into a number first, so the value keeps what it had when the name is unknown.
            if (!ReadEnumeration(type.enumeration(), number, json)) return false;
            type.enumeration().Write(value, number);
            return true;
        }
        case ValueKind::AnyEnumeration: return ReadAnyEnumeration(*static_cast<AnyEnum*>(value), json);
        case ValueKind::Vector: return ReadVector(type, value, json);
        case ValueKind::Colour: return ReadColour(*static_cast<Colour*>(value), json);
        case ValueKind::Curve: return ReadCurve(*static_cast<Curve*>(value), json);
        case ValueKind::Gradient: return ReadGradient(*static_cast<Gradient*>(value), json);
        case ValueKind::WrittenAsText: {
            std::string text;
            if (json.is_null()) type.copy(value, type.make().get());
            else if (!ReadText(text, json) || !type.fromText(value, text)) return FailFor(json, "text of this kind");
            // A path to a missing asset is reported, yet the text is kept and counts as read.
            if (type.record && !text.empty() && !Resources::Exists(text, type.record())) FailForAsset(type, text);
            return true;
        }
        case ValueKind::Json: *static_cast<Json*>(value) = json; return true;
        case ValueKind::Reference: {
            if (json.is_null()) {
                type.setObject(value, nullptr);
                return true;
            }
            // An empty text means success. Without a function that resolves references, each one
            // but null is a fault.
            const std::string fault =
                readReference ? readReference(type, value, json) : "References to scene objects belong into templates.";
            return fault.empty() || Fail(fault);
        }
        case ValueKind::Asset: return ReadAssetReference(type, value, json);
        case ValueKind::Record:
            // Back to the defaults first, or fields that the JSON leaves out would keep what the
            // record held before.
            type.copy(value, type.make().get());
            if (!json.is_null()) ReadFields(type.record(), value, json);
            return true;
        case ValueKind::Optional:
            type.resize(value, 0);
            if (json.is_null()) return true;
            // The element has to exist before it can be read into; after a fault it is taken away
            // again, so no half-read one remains.
            type.resize(value, 1);
            if (ReadValue(*type.element(), type.at(value, 0), json)) return true;
            type.resize(value, 0);
            return false;
        case ValueKind::List: return ReadList(type, value, json);
        case ValueKind::Dictionary: return ReadDictionary(type, value, json);
    }
    return false;
}

bool ValueReader::ReadInteger(const ValueType& type, void* value, const Json& json) {
    const int bits = static_cast<int>(type.size) * 8;
    // The upper half of the unsigned 64-bit range doesn't fit the signed number used below, so
    // this case is copied directly.
    if (json.is_number_unsigned() && bits == 64 && !type.isSigned) {
        const auto large = json.get<uint64_t>();
        std::memcpy(value, &large, sizeof(large));
        return true;
    }

    const std::optional<int64_t> whole = WholeNumberIn(json);
    if (!whole) return FailFor(json, "whole number");
    // The highest signed number of this size. For 8 bits it is 127, which allows -128 to 127 with
    // a sign and 0 to 127 * 2 + 1 = 255 without. For 64 bits that doubling would overflow, so it
    // is skipped.
    const int64_t highest = std::numeric_limits<int64_t>::max() >> (64 - bits);
    const bool fits = type.isSigned ? *whole <= highest && *whole >= -highest - 1
                                    : *whole >= 0 && (bits == 64 || *whole <= highest * 2 + 1);
    if (!fits) return Fail(std::to_string(*whole) + " is too large or too small for this field.");
    std::memcpy(value, &*whole, type.size);  // phones and desktops are little-endian
    return true;
}

bool ValueReader::ReadReal(const ValueType& type, void* value, const Json& json) {
    const std::optional<double> number = NumberIn(json);
    if (!number) return FailFor(json, "number");
    if (type.size == sizeof(float)) *static_cast<float*>(value) = static_cast<float>(*number);
    else *static_cast<double*>(value) = *number;
    return true;
}

bool ValueReader::ReadText(std::string& value, const Json& json) {
    // Numbers and truth values are accepted as text too. Those with decimals don't go through
    // PrintJson, which would add .0 to whole ones.
    if (json.is_string()) value = json.get_ref<const std::string&>();
    else if (json.is_null()) value.clear();
    else if (json.is_number_float()) value = ToText(json.get<double>());
    else if (json.is_primitive()) value = PrintJson(json);
    else return FailFor(json, "text");
    return true;
}

bool ValueReader::ReadEnumeration(const Enumeration& kind, int64_t& number, const Json& json) {
    // A number is taken as it is, without comparing it with the named values.
    if (json.is_number_integer()) {
        number = json.get<int64_t>();
        return true;
    }
    if (json.is_array()) {
        number = 0;
        // Several names are combined as flags: values 1 and 4 give 5, and an empty list gives 0.
        for (const Json& entry : json) {
            int64_t flag = 0;
            if (!ReadEnumeration(kind, flag, entry)) return false;
            number |= flag;
        }
        return true;
    }
    if (!json.is_string()) return FailFor(json, kind.Name());
    const auto& name = json.get_ref<const std::string&>();
    std::optional<int64_t> known = kind.Parse(name);
    if (!known) known = kind.Parse(name, true);
    if (!known) return FailFor(json, kind.Name());
    number = *known;
    return true;
}

bool ValueReader::ReadAnyEnumeration(AnyEnum& value, const Json& json) {
    if (json.is_null()) {
        value = {};
        return true;
    }
    std::string text;
    if (!ReadText(text, json)) return false;
    // The last dot separates the value, so the enumeration's own name may contain dots.
    const size_t dot = text.rfind('.');
    const Enumeration* kind = Enumeration::Find(text.substr(0, dot));
    // Without a dot the whole text is looked up as an enumeration and may even be found, so the
    // dot needs its own check.
    if (!kind || dot == std::string::npos) return FailFor(json, "enumeration and value, such as \"Kind.Value\"");
    int64_t number = 0;
    if (!ReadEnumeration(*kind, number, text.substr(dot + 1))) return false;
    value.kind = kind;
    value.number = number;
    return true;
}

bool ValueReader::ReadVector(const ValueType& type, void* value, const Json& json) {
    const auto count = static_cast<size_t>(type.numbers);
    std::optional<std::vector<float>> numbers = NumbersIn(json);
    // The first letters for as many numbers as there are: x and y for two.
    if (!numbers) numbers = NumbersUnder(std::string_view("xyzw", count), json);
    if (json.is_null()) {
        // For a rotation this means three angles of zero, since four zeros would be no rotation.
        numbers = std::vector<float>(type.isRotation ? 3 : count);
    } else if (const std::optional<double> single = NumberIn(json); single && !type.isRotation) {
        // One number fills all places: 2 becomes (2, 2, 2). A rotation has no such short form.
        numbers = std::vector<float>(count, static_cast<float>(*single));
    }

    // Three numbers are angles; four are the quaternion itself and pass on to the check of the
    // count.
    if (type.isRotation && numbers && numbers->size() == 3) {
        *static_cast<Quaternion*>(value) = FromAngles({(*numbers)[0], (*numbers)[1], (*numbers)[2]});
        return true;
    }
    if (!numbers || numbers->size() != count) {
        if (type.isRotation) return FailFor(json, "rotation of three angles");
        return FailFor(json, "list of " + std::to_string(count) + " numbers");
    }
    if (type.isRotation) {
        // The JSON has the order x, y, z, w, while the constructor takes w first.
        const std::vector<float>& n = *numbers;
        *static_cast<Quaternion*>(value) = Quaternion(n[3], n[0], n[1], n[2]);
        return true;
    }
    for (size_t i = 0; i < count; ++i) {
        if (type.isInteger) static_cast<int*>(value)[i] = static_cast<int>((*numbers)[i]);
        else static_cast<float*>(value)[i] = (*numbers)[i];
    }
    return true;
}

bool ValueReader::ReadColour(Colour& value, const Json& json) {
    if (json.is_null()) {
        value = Colour::Clear;
        return true;
    }
    if (json.is_string()) {
        const std::optional<Colour> known = Colour::Parse(json.get_ref<const std::string&>());
        if (!known) return FailFor(json, "colour");
        value = *known;
        return true;
    }
    std::optional<std::vector<float>> numbers = NumbersIn(json);
    // An object must name all four letters, while a list may leave out alpha, which is then 1.
    if (!numbers) numbers = NumbersUnder("rgba", json);
    if (!numbers || numbers->size() < 3 || numbers->size() > 4) return FailFor(json, "colour");
    const std::vector<float>& n = *numbers;
    value = {n[0], n[1], n[2], n.size() == 4 ? n[3] : 1};
    return true;
}

bool ValueReader::ReadCurve(Curve& value, const Json& json) {
    std::optional<Curve> curve;
    // Goes first, so a number, even one written as text, is a curve that stays at that value.
    // Objects name an ease, lists hold keys, and null gives an empty curve.
    if (const std::optional<double> number = NumberIn(json)) curve = Curve::Constant(static_cast<float>(*number));
    else if (json.is_object()) curve = EasedCurve(json);
    else if (json.is_array()) curve = KeyedCurve(json);
    else if (json.is_null()) curve.emplace();
    if (!curve) return FailFor(json, "curve");
    value = std::move(*curve);
    return true;
}

bool ValueReader::ReadGradient(Gradient& value, const Json& json) {
    if (json.is_null()) {
        value = {};
        return true;
    }
    // Either a plain list of times and colours or an object with that list under `colours`. An
    // object without it stays an object and fails the next check.
    const Json& colourKeys = json.is_object() && json.contains("colours") ? json["colours"] : json;
    if (!colourKeys.is_array()) return FailFor(json, "gradient");

    std::vector<Gradient::ColourKey> colours;
    std::vector<Gradient::AlphaKey> alphas;
    for (const Json& entry : colourKeys) {
        const std::optional<double> time = entry.is_array() && entry.size() == 2 ? NumberIn(entry[0]) : std::nullopt;
        Colour colour;
        if (!time || !ReadColour(colour, entry[1])) return FailFor(entry, "time and colour");
        // The colour's own alpha goes into a separate key at the same time, so a plain list of
        // colours can fade as well.
        colours.push_back({static_cast<float>(*time), colour.WithAlpha(1)});
        alphas.push_back({static_cast<float>(*time), colour.a});
    }
    auto mode = Gradient::Mode::Blend;
    if (json.is_object()) {
        if (json.value("mode", Json()) == "Fixed") mode = Gradient::Mode::Fixed;
        if (json.contains("alphas")) {
            // Alphas that are written out replace the ones taken from the colours, even when their
            // list is empty.
            alphas.clear();
            for (const Json& entry : json["alphas"]) {
                const auto numbers = NumbersIn(entry);
                if (!numbers || numbers->size() != 2) return FailFor(entry, "time and alpha");
                alphas.push_back({(*numbers)[0], (*numbers)[1]});
            }
        }
    }
    // Assigned at the very end, so a fault in any key leaves the old gradient as it was.
    value = Gradient(std::move(colours), std::move(alphas), mode);
    return true;
}

bool ValueReader::ReadAssetReference(const ValueType& type, void* value, const Json& json) {
    std::shared_ptr<Asset> asset;
    // An object describes the asset in place; anything else is read as a path. Null and an empty
    // text lead to no asset and aren't a fault.
    if (json.is_object()) {
        asset = ReadAsset(type.record(), json);
        if (!asset) return false;
    } else {
        std::string path;
        if (!ReadText(path, json)) return false;
        if (!path.empty()) asset = Resources::Load(path, type.record());
        if (!path.empty() && !asset) return FailForAsset(type, path);
    }
    return type.setAsset(value, asset) || Fail("The asset is no " + type.record().Name() + ".");
}

std::shared_ptr<Asset> ValueReader::ReadAsset(const Class& wanted, const Json& members) {
    const Class* type = &wanted;
    // A copy, because `class` is taken out below; otherwise ReadFields would look for a field of
    // that name.
    Json fields = members;
    if (const auto name = fields.find("class"); name != fields.end()) {
        std::string className;
        ReadText(className, *name);
        type = Class::Find(className);
        fields.erase(name);
        // The named class must fit the field and be an asset, as the cast at the end relies on
        // both.
        if (!type || !type->Is(wanted) || !type->Is(ClassOf<Asset>())) {
            const Inside inside(*this, "class");
            Fail("There is no " + wanted.Name() + " class \"" + className + "\".");
            return nullptr;
        }
    }
    // Happens when the field's type is a mere base class and the JSON names no class of its own.
    if (type->IsAbstract()) {
        Fail("Class " + type->Name() + " can't be written out: a path or a `class` is wanted.");
        return nullptr;
    }
    const std::shared_ptr<void> object = type->Create();
    ReadFields(*type, object.get(), fields);
    // Shares ownership with the whole object but points to its Asset part, which may lie at
    // another address. Faults in its fields are noted and don't prevent the asset from being used.
    return {object, static_cast<Asset*>(type->Cast(object.get(), ClassOf<Asset>()))};
}

bool ValueReader::ReadList(const ValueType& type, void* value, const Json& json) {
    if (!json.is_array() && !json.is_null()) return FailFor(json, "list");
    // Emptied first, so that entries start anew instead of keeping parts of the old ones. Null has
    // size 0 and gives an empty list.
    type.resize(value, 0);
    type.resize(value, json.size());
    for (size_t i = 0; i < json.size(); ++i) {
        const Inside inside(*this, i);
        // An entry with a fault keeps its place, so those after it stay at their positions.
        ReadValue(*type.element(), type.at(value, i), json[i]);
    }
    return true;
}

bool ValueReader::ReadDictionary(const ValueType& type, void* value, const Json& json) {
    if (!json.is_object() && !json.is_null()) return FailFor(json, "set of keys and values");
    type.clear(value);
    for (const auto& [name, entry] : json.items()) {
        const Inside inside(*this, name);
        const std::shared_ptr<void> key = type.key()->make();
        // Names in JSON are texts, so the key goes through ReadValue as well: "5" becomes 5 for
        // whole numbers. The entry is added only once its key is readable, but stays even if its
        // value isn't.
        if (ReadValue(*type.key(), key.get(), name)) ReadValue(*type.element(), type.add(value, key.get()), entry);
    }
    return true;
}

}  // namespace Engine
