/*
 * Copies JSON members into described objects, one by one. For each member Populate finds the
 * field, has Read convert and check the value, and then hands it to the field or its setter. A
 * failure is caught per member, so the others still arrive.
 */
#include "analytics/abtests/JsonSerializer.h"

#include "engine/core/Log.h"
#include "engine/json/Json.h"

#include <cmath>

using namespace Engine;

namespace Analytics {

namespace {

bool HasOnlyFiniteNumbers(const ValueType& type, void* value) {
    switch (type.kind) {
        case ValueKind::Real:
            if (type.size == sizeof(double)) return std::isfinite(*static_cast<double*>(value));
            return std::isfinite(*static_cast<float*>(value));
        case ValueKind::Vector:
        case ValueKind::Colour: {
            if (type.isInteger) return true;
            // The parts are laid out as plain floats: 12 bytes are three numbers.
            const std::span numbers(static_cast<float*>(value), type.size / sizeof(float));
            return std::ranges::all_of(numbers, [](float number) { return std::isfinite(number); });
        }
        case ValueKind::Optional:
        case ValueKind::List:
        case ValueKind::Dictionary:
            for (size_t i = 0; i < type.count(value); ++i) {
                if (!HasOnlyFiniteNumbers(*type.element(), type.at(value, i))) return false;
            }
            return true;
        case ValueKind::Record:
            return std::ranges::all_of(type.record().Fields(), [value](const Field& field) {
                return field.set || HasOnlyFiniteNumbers(*field.type, field.In(value));
            });
        default: return true;
    }
}

}  // namespace

void JsonSerializer::Populate(const Json& members, const Class& type, void* object) const {
    if (!members.is_object()) return;
    for (const auto& [name, json] : members.items()) {
        const Field* field = type.FindField(name);
        if (!field) field = type.FindField(name, true);
        if (!field) continue;
        try {
            // A value of its own, so that a member failing halfway through reading leaves the
            // field as it was.
            const std::shared_ptr<void> value = field->type->make();
            Read(json, *field->type, value.get());
            if (field->set) field->set(object, value.get());
            else field->type->copy(field->In(object), value.get());
        } catch (const std::exception& error) {
            Log::Warning("The A/B value " + field->name + " is skipped: " + error.what());
        }
    }
    // Also called when members were skipped or there were none, but not for JSON that is no
    // object.
    type.CallAfterLoading(object);
}

void JsonSerializer::Read(const Json& json, const ValueType& type, void* value) const {
    if (const Host::JsonConverter* converter = settings.ConverterFor(type)) converter->ReadJson(json, type, value);
    else Engine::Details::FromJson({&type, nullptr, value}, json);
    // Checked after converting, as a number may fit a double and not a float: 1e39 lies beyond the
    // largest float, about 3.4e38.
    if (!HasOnlyFiniteNumbers(type, value)) throw FormatError("A number is too large, or none at all.");
}

}  // namespace Analytics
