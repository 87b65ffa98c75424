/*
 * Defines one record type for each kind of report that can wait. The caches of AnalyticsManager
 * are templates over these types and rely on what they share: the fields of CachedRecord, a
 * cacheKey that names their place in the preferences, and SendTo, which makes the matching call on
 * the processor.
 */
#pragma once
#include "framework/contracts/Analytics.h"

namespace Analytics {

// A report that waits for its back ends.
struct CachedRecord {
    static void Describe(Engine::Describer<CachedRecord>& description);

    bool Complete = false;                // delivered; never stored
    const Engine::Class* type = nullptr;  // the back end that it is for; null: all of them
};

struct CachedEvent : CachedRecord {
    static void Describe(Engine::Describer<CachedEvent>& description);
    // Each kind needs a key of its own, or two caches would overwrite each other. Changing a key
    // leaves the records stored under the old one unread.
    static constexpr const char* cacheKey = "analytics_event_cache";
    void SendTo(Tambrel::IAnalyticsProcessor& processor) const;

    // AnalyticsManager fills the records by position, the base first and then the fields as
    // declared, so their order matters.
    std::string eventName;
    Tambrel::EventParameters parameters;
};

struct CachedConversionEvent : CachedRecord {
    static void Describe(Engine::Describer<CachedConversionEvent>& description);
    static constexpr const char* cacheKey = "analytics_conversion_event_cache";
    void SendTo(Tambrel::IAnalyticsProcessor& processor) const;

    std::string eventName;
    Tambrel::ConversionParameters parameters;
};

struct CachedImpressionEvent : CachedRecord {
    static void Describe(Engine::Describer<CachedImpressionEvent>& description);
    static constexpr const char* cacheKey = "analytics_impression_event_cache";
    void SendTo(Tambrel::IAnalyticsProcessor& processor) const;

    // These three are filled by position and have the same type, so swapping two of them would
    // still compile and mix up their values.
    std::string eventName, impressionJsonData, adIdentifier;
    float revenue = 0;
    std::string sessionId;
};

struct CachedUserProperty : CachedRecord {
    static void Describe(Engine::Describer<CachedUserProperty>& description);
    static constexpr const char* cacheKey = "analytics_property_cache";
    void SendTo(Tambrel::IAnalyticsProcessor& processor) const;

    std::string name, value;
};

}  // namespace Analytics
