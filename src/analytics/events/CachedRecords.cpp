/*
 * Describes how waiting records are written to the preferences and read back, and passes a loaded
 * or new record on to the processor. Each kind describes CachedRecord as its base, which adds the
 * back end's name to its own fields. SendTo then uses the restored class to choose between the
 * call for one back end and the call for all.
 */
#include "analytics/events/CachedRecords.h"

#include "analytics/events/BackEndNames.h"
#include "analytics/events/ParametersJson.h"
#include "engine/json/Json.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

// The class pointer means nothing in another run, so the name is stored in its place and looked up
// again when the record is read.
void CachedRecord::Describe(Describer<CachedRecord>& type) {
    using Name = std::optional<std::string>;
    type.Property<Name>(
        "type",
        [](const CachedRecord& record) { return record.type ? Name(StoredNameOfBackEnd(*record.type)) : Name(); },
        [](CachedRecord& record, const Name& name) {
            record.type = name ? FindBackEnd(*name) : nullptr;
            // An unknown name must not leave a null type behind, since null would address the
            // record to all back ends. The exception makes LoadCache drop this record.
            if (name && !record.type) throw FormatError("There is no analytics back end " + *name + ".");
        });
}

void CachedEvent::Describe(Describer<CachedEvent>& type) {
    using Stored = std::optional<EventParameters>;
    type.Base<CachedRecord>();
    ENGINE_FIELDS(CachedEvent, eventName);
    // Empty parameters are stored as no value, and no value is read back as empty parameters.
    type.Property<Stored>(
        "parameters", [](const CachedEvent& event) { return event.parameters.IsEmpty() ? Stored() : event.parameters; },
        [](CachedEvent& event, const Stored& stored) { event.parameters = stored.value_or(EventParameters()); });
}

void CachedConversionEvent::Describe(Describer<CachedConversionEvent>& type) {
    type.Base<CachedRecord>();
    ENGINE_FIELDS(CachedConversionEvent, eventName);
    // The values here can be of different types, so they pass through a JSON form of their own
    // instead of being listed as a plain field.
    type.Property<Json>(
        "parameters", [](const CachedConversionEvent& event) { return ParametersToJson(event.parameters); },
        [](CachedConversionEvent& event, const Json& stored) { event.parameters = ParametersFromJson(stored); });
}

void CachedImpressionEvent::Describe(Describer<CachedImpressionEvent>& type) {
    type.Base<CachedRecord>();
    ENGINE_FIELDS(CachedImpressionEvent, eventName, impressionJsonData, adIdentifier, revenue, sessionId);
}

void CachedUserProperty::Describe(Describer<CachedUserProperty>& type) {
    type.Base<CachedRecord>();
    ENGINE_FIELDS(CachedUserProperty, name, value);
}

// A null type must be tested first, as the call for one back end takes a reference to the class.
void CachedEvent::SendTo(IAnalyticsProcessor& processor) const {
    if (type) processor.SendEvent(*type, eventName, parameters);
    else processor.SendEvent(eventName, parameters);
}

void CachedConversionEvent::SendTo(IAnalyticsProcessor& processor) const {
    if (type) processor.SendConversionEvent(*type, eventName, parameters);
    else processor.SendConversionEvent(eventName, parameters);
}

void CachedImpressionEvent::SendTo(IAnalyticsProcessor& processor) const {
    if (type) processor.SendImpressionEvent(*type, eventName, impressionJsonData, adIdentifier, revenue, sessionId);
    else processor.SendImpressionEvent(eventName, impressionJsonData, adIdentifier, revenue, sessionId);
}

void CachedUserProperty::SendTo(IAnalyticsProcessor& processor) const {
    if (type) processor.SetUserProperty(*type, name, value);
    else processor.SetUserProperty(name, value);
}

}  // namespace Analytics
