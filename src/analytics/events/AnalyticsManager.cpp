/*
 * Passes reports on to the processor, or keeps them in a cache for each kind, whose contents are
 * mirrored in the preferences. The constructor loads what an earlier run left behind. Each public
 * sending method wraps its arguments in a record and gives it to Send, which decides under the
 * mutex what goes now and what waits, and calls the processor after the lock is released. A cache
 * is replayed only when another report of its own kind comes, so waiting user properties aren't
 * moved by an event.
 */
#include "analytics/events/AnalyticsManager.h"

#include "engine/core/Log.h"
#include "engine/json/Json.h"
#include "framework/services/Services.h"
#include "framework/startup/InitQueueService.h"
#include "framework/state/CustomPrefs.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

namespace {

template <class Record>
void SyncCacheStorage(const std::vector<Record>& cache) {
    // An empty cache is stored as a missing key, not as an empty list, so LoadCache has nothing to
    // write back at the next start.
    if (cache.empty()) CustomPrefs::DeleteKey(Record::cacheKey);
    else CustomPrefs::SetObjectValue(Record::cacheKey, cache);
}

// A damaged record costs only itself.
template <class Record>
std::vector<Record> LoadCache() {
    std::vector<Record> cache;
    // The list is read as raw JSON and converted element by element. Converting it as a whole
    // would let one bad record throw away its neighbours.
    for (const Json& stored : CustomPrefs::GetObjectValue<std::vector<Json>>(Record::cacheKey)) {
        try {
            if (!stored.is_object()) throw FormatError("It has no fields.");
            cache.push_back(FromJson<Record>(stored));
        } catch (const FormatError& error) {
            Log::Warning(std::string("A record of ") + Record::cacheKey + " is dropped: " + error.what());
        }
    }
    // Writes back what could be read, so that a dropped record isn't met and logged again at the
    // next start.
    if (CustomPrefs::HasKey(Record::cacheKey)) SyncCacheStorage(cache);
    return cache;
}

// Gives all records that wait, to be sent now. Those whose back ends aren't there stay in the cache as well.
template <class Record>
std::vector<Record> TakeForReplay(std::vector<Record>& cache, const IAnalyticsProcessor& processor) {
    // A record for all back ends counts as delivered as soon as there is a processor, a record for
    // one back end only if that one is available.
    for (Record& record : cache) record.Complete = !record.type || processor.HasService(*record.type);
    // The copy has to come before the erasing, which takes the delivered records out of the cache.
    std::vector<Record> taken = cache;
    if (std::erase_if(cache, [](const Record& record) { return record.Complete; })) SyncCacheStorage(cache);
    return taken;
}

template <class Record>
void KeepOnlyFor(const BackEndTypes& types, std::vector<Record>& cache) {
    // A record without a type is meant for all back ends and stays whatever the list holds. With
    // an empty list only such records are left.
    const auto isForOther = [&](const Record& record) {
        return record.type && !std::ranges::count(types, record.type);
    };
    if (std::erase_if(cache, isForOther)) SyncCacheStorage(cache);
}

constexpr CachedRecord forAllBackEnds;
CachedRecord ForBackEnd(const Class& type) { return {.type = &type}; }

}  // namespace

void AnalyticsManager::Describe(Describer<AnalyticsManager>& type) { InitQueueService<IAnalyticsManager>(type, -999); }
ENGINE_REGISTER(AnalyticsManager);

IAnalyticsManager* AnalyticsManager::Instance() { return Services::AnalyticsManager(); }

AnalyticsManager::AnalyticsManager()
    : cachedEvents(LoadCache<CachedEvent>()),
      cachedConversionEvents(LoadCache<CachedConversionEvent>()),
      cachedImpressionEvents(LoadCache<CachedImpressionEvent>()),
      cachedUserProperties(LoadCache<CachedUserProperty>()) {}

// The choice between sending and waiting and the change of the cache happen under one lock, so two
// threads can't both take out the same delivered record.
template <class Record>
void AnalyticsManager::Send(std::vector<Record>& cache, Record record) {
    IAnalyticsProcessor* processor = Services::AnalyticsProcessor();
    // Stays empty while there is no processor, so the loop at the end never dereferences a null
    // pointer.
    std::vector<Record> due;
    {
        std::lock_guard lock(mutex);
        // The older records go in first, so the new one is sent after them.
        if (processor) due = TakeForReplay(cache, *processor);
        // Without a processor every kind waits. With one, only an event can wait for a missing
        // back end; a conversion event for it goes on to the processor, which finds no receiver.
        const bool waits =
            !processor || (std::is_same_v<Record, CachedEvent> && record.type && !processor->HasService(*record.type));
        if (waits) {
            // The new record isn't put into the list of this call, so it is sent at the earliest
            // with the next event.
            cache.push_back(std::move(record));
            SyncCacheStorage(cache);
        } else {
            due.push_back(std::move(record));
        }
    }
    // Without the lock: a back end may wait for a thread that reports something itself.
    for (const Record& each : due) each.SendTo(*processor);
}

void AnalyticsManager::SendEvent(Text eventName, const EventParameters& parameters) {
    Send(cachedEvents, {forAllBackEnds, eventName, parameters});
}

void AnalyticsManager::SendEvent(const Class& type, Text eventName, const EventParameters& parameters) {
    Send(cachedEvents, {ForBackEnd(type), eventName, parameters});
}

void AnalyticsManager::SendEvent(const BackEndTypes& types, Text eventName, const EventParameters& parameters) {
    // Each back end gets a record of its own. If one of two is missing, the other receives the
    // event now and only the record of the missing one waits. An empty list sends nothing.
    for (const Class* type : types) SendEvent(*type, eventName, parameters);
}

void AnalyticsManager::SendConversionEvent(Text eventName, const ConversionParameters& parameters) {
    Send(cachedConversionEvents, {forAllBackEnds, eventName, parameters});
}

void AnalyticsManager::SendConversionEvent(const Class& type, Text eventName, const ConversionParameters& parameters) {
    Send(cachedConversionEvents, {ForBackEnd(type), eventName, parameters});
}

void AnalyticsManager::SendImpressionEvent(Text eventName, Text impressionJsonData, Text adIdentifier, float revenue,
                                           Text sessionId) {
    Send(cachedImpressionEvents, {forAllBackEnds, eventName, impressionJsonData, adIdentifier, revenue, sessionId});
}

void AnalyticsManager::SendImpressionEvent(const Class& type, Text eventName, Text impressionJsonData,
                                           Text adIdentifier, float revenue, Text sessionId) {
    Send(cachedImpressionEvents, {ForBackEnd(type), eventName, impressionJsonData, adIdentifier, revenue, sessionId});
}

void AnalyticsManager::SetUserProperty(Text name, Text value) {
    Send(cachedUserProperties, {forAllBackEnds, name, value});
}

void AnalyticsManager::SetUserProperty(const Class& type, Text name, Text value) {
    Send(cachedUserProperties, {ForBackEnd(type), name, value});
}

void AnalyticsManager::SetUserProperty(const BackEndTypes& types, Text name, Text value) {
    for (const Class* type : types) SetUserProperty(*type, name, value);
}

// Emptying the list and deleting its key under the lock keeps a report of another thread from
// storing the old records again. Records that Send has already taken out are still sent.
template <class Record>
void AnalyticsManager::Clear(std::vector<Record>& cache) {
    std::lock_guard lock(mutex);
    cache.clear();
    SyncCacheStorage(cache);
}

void AnalyticsManager::ClearEventsCache() { Clear(cachedEvents); }
void AnalyticsManager::ClearConversionEventsCache() { Clear(cachedConversionEvents); }
void AnalyticsManager::ClearImpressionEventsCache() { Clear(cachedImpressionEvents); }
void AnalyticsManager::ClearUserPropertiesCache() { Clear(cachedUserProperties); }

void AnalyticsManager::ValidateCacheForTypes(const BackEndTypes& types) {
    // One lock spans all four caches, so no report can slip in between two of them. KeepOnlyFor
    // doesn't lock by itself, and the mutex isn't recursive.
    std::lock_guard lock(mutex);
    KeepOnlyFor(types, cachedEvents);
    KeepOnlyFor(types, cachedImpressionEvents);
    KeepOnlyFor(types, cachedConversionEvents);
    KeepOnlyFor(types, cachedUserProperties);
}

}  // namespace Analytics
