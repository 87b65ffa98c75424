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

const Host::JsonConverter* ConverterFor(const ValueType& type) {
    static const Host::ColorConverter colours;
    static const Host::VectorConverter vectors;
    if (colours.CanConvert(type)) return &colours;
    return vectors.CanConvert(type) ? &vectors : nullptr;
}

void ReadProperty(WidgetModel& model, const Field& field, const Json& json) {
    const std::shared_ptr<void> made = field.set ? field.type->make() : nullptr;
    void* value = made ? made.get() : field.In(&model);
    if (const Host::JsonConverter* converter = ConverterFor(*field.type)) {
        converter->ReadJson(json, *field.type, value);
    } else {
        ValueReader reader;
        reader.ReadValue(*field.type, value, json);
        const std::vector<ValueReader::Problem> problems = reader.TakeProblems();
        if (!problems.empty()) throw FormatError(field.name + ": " + problems.front().message);
    }
    if (made) field.set(&model, value);
}

}  // namespace

Json WidgetSerializer::Write(const WidgetModel& model) {
    Json members = WriteFields(model.GetClass(), &model);
    members[savedFlagMember] = model.ShouldBeSerialized();
    return members;
}

void WidgetSerializer::Populate(WidgetModel& model, const Json& members) {
    if (!members.is_object()) throw FormatError("A widget is saved as an object.");
    for (const auto& [name, json] : members.items()) {
        if (name == savedFlagMember) model.SetShouldBeSerialized(FromJson<bool>(json));
        else if (const Field* field = model.GetClass().FindField(name, true)) ReadProperty(model, *field, json);
    }
}

}  // namespace DevMenu
