/*
 * Saves a widget model's fields as JSON together with its flag for being saved, and reads them
 * back. Populate first brings a saved choice in line with the options that the model offers now,
 * then hands the members one by one to ReadProperty. Colours and vectors go through the host's
 * converters, the rest through ValueReader.
 */
#include "devmenu/WidgetSerializer.h"

#include "devmenu/models/WidgetModel.h"
#include "engine/json/Json.h"
#include "engine/json/ValueReader.h"
#include "engine/json/ValueWriter.h"
#include "host/serialization/JsonConverters.h"

using namespace Engine;

namespace DevMenu {

namespace {

constexpr const char* savedFlagMember = "ShouldBeSerialized";
constexpr const char *optionsMember = "Options", *valueMember = "Value";

// Null means that ValueReader is to read the type.
const Host::JsonConverter* ConverterFor(const ValueType& type) {
    static const Host::ColorConverter colours;
    static const Host::VectorConverter vectors;
    if (colours.CanConvert(type)) return &colours;
    return vectors.CanConvert(type) ? &vectors : nullptr;
}

void ReadProperty(WidgetModel& model, const Field& field, const Json& json) {
    // A field with a setter is read into a temporary value, which the setter gets at the end. One
    // without is written in place.
    const std::shared_ptr<void> made = field.set ? field.type->make() : nullptr;
    void* value = made ? made.get() : field.In(&model);
    if (const Host::JsonConverter* converter = ConverterFor(*field.type)) {
        converter->ReadJson(json, *field.type, value);
    } else {
        ValueReader reader;
        reader.ReadValue(*field.type, value, json);
        const std::vector<ValueReader::Problem> problems = reader.TakeProblems();
        // Only the first problem is reported, under the field's name.
        if (!problems.empty()) throw FormatError(field.name + ": " + problems.front().message);
    }
    if (made) field.set(&model, value);
}

// A choice is saved as its place in the list of that day. Today's list holds, and the chosen text is looked up in it.
void FindSavedChoice(const Json& today, Json& saved) {
    if (today.empty()) return;
    // The old list is taken out and today's put in its place, so Populate sets the options that
    // the model already has.
    const Json then = std::exchange(saved[optionsMember], today);
    if (then == today || !saved.contains(valueMember)) return;
    // Saved options A, B, C with value 2 mean C. If today's are C, A, the value becomes 0. Had the
    // value been 1, B would not be found, and the value is dropped.
    const int index = FromJson<int>(saved[valueMember]);
    const bool wasOffered = then.is_array() && index >= 0 && index < std::ssize(then);
    const auto found = wasOffered ? std::find(today.begin(), today.end(), then[index]) : today.end();
    if (found != today.end()) saved[valueMember] = found - today.begin();
    else saved.erase(valueMember);
}

}  // namespace

Json WidgetSerializer::Write(const WidgetModel& model) {
    Json members = WriteFields(model.GetClass(), &model);
    members[savedFlagMember] = model.ShouldBeSerialized();
    return members;
}

void WidgetSerializer::Populate(WidgetModel& model, Json members) {
    if (!members.is_object()) throw FormatError("A widget is saved as an object.");
    // Writing the model is how its present options are learnt.
    if (members.contains(optionsMember)) FindSavedChoice(Write(model).value(optionsMember, Json()), members);
    for (const auto& [name, json] : members.items()) {
        if (name == savedFlagMember) model.SetShouldBeSerialized(FromJson<bool>(json));
        else if (const Field* field = model.GetClass().FindField(name, true)) ReadProperty(model, *field, json);
    }
}

}  // namespace DevMenu
