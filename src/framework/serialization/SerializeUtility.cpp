#include "framework/serialization/SerializeUtility.h"

#include "framework/json/JSONParser.h"
#include "framework/json/LiteJson.h"
#include "framework/serialization/FieldAttributes.h"

using namespace Engine;

namespace Tambrel {

void SerializedField::Describe(Describer<SerializedField>& type) { ENGINE_FIELDS(SerializedField, field, jsonValue); }

void SerializedField::ApplyValue(const Class& type, void* target) const {
    const Field* found = target ? SerializeUtility::GetDeepField(type, field) : nullptr;
    if (!found) return;
    const std::shared_ptr<void> value = found->type->make();
    if (JSONParser(jsonValue).ParseValue(*found->type, value.get()) != JSONParser::Result::Stored) return;
    if (void* variable = found->In(target)) found->type->copy(variable, value.get());
    else found->set(target, value.get());
}

namespace SerializeUtility {

namespace {

// `fields` are those of the class as a part of the whole object: the bases' ones, then its own.
void AddOwnFieldsFirst(const Class& type, std::span<const Field> fields, std::vector<const Field*>& to) {
    size_t inherited = 0;
    for (const Class* base : type.Bases()) inherited += base->Fields().size();
    for (const Field& own : fields.subspan(inherited)) to.push_back(&own);
    for (const Class* base : type.Bases()) {
        AddOwnFieldsFirst(*base, fields.first(base->Fields().size()), to);
        fields = fields.subspan(base->Fields().size());
    }
}

std::string JsonOf(const FieldValue& field) { return JSONSerializer::Serialize(*field.type, field.value.get()); }

}  // namespace

std::vector<const Field*> GetDeepFields(const Class& type) {
    std::vector<const Field*> fields;
    AddOwnFieldsFirst(type, type.Fields(), fields);
    return fields;
}

const Field* GetDeepField(const Class& type, std::string_view name) {
    for (const Field* field : GetDeepFields(type)) {
        if (field->name == name) return field;
    }
    return nullptr;
}

Dictionary<std::string, FieldValue> FindFields(Instance object, std::optional<std::type_index> attributeType) {
    Dictionary<std::string, FieldValue> found;
    for (const Field* field : GetDeepFields(*object.type)) {
        if (!attributeType || !FieldAttributes::Find(*object.type, field->name, *attributeType)) continue;
        if (found.Contains(field->name))
            throw ArgumentError(object.type->Name() + " has two fields " + field->name + ".");
        const std::shared_ptr<void> value = field->type->make();
        if (const void* variable = field->In(object.start)) field->type->copy(value.get(), variable);
        else field->get(object.start, value.get());
        found[field->name] = {field->type, value};
    }
    return found;
}

std::vector<SerializedField> DiffFields(Instance baseline, Instance instance,
                                        std::optional<std::type_index> attributeType) {
    const Dictionary<std::string, FieldValue> plainFields = FindFields(baseline, attributeType);
    std::vector<SerializedField> differences;
    for (const auto& [name, field] : FindFields(instance, attributeType)) {
        const FieldValue* plain = plainFields.Find(name);
        const std::string json = JsonOf(field);
        if (!plain || json == JsonOf(*plain)) continue;
        CustomDebug::Log(name + " : " + json);
        differences.push_back({name, json});
    }
    return differences;
}

}  // namespace SerializeUtility

}  // namespace Tambrel
