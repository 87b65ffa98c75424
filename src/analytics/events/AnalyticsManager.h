#pragma once
#include "analytics/events/CachedRecords.h"

#include <mutex>

namespace Analytics {

// Takes all reports of the program, from any thread, and hands them to the processor.
//
// Until the processor has started they wait in the preferences, each kind in a cache of its own, so a run that ends
// early loses none. The next report of a kind delivers those that wait before it.
class AnalyticsManager final : public Tambrel::IAnalyticsManager {
public:
    using Text = const std::string&;

    static void Describe(Engine::Describer<AnalyticsManager>& type);
    static Tambrel::IAnalyticsManager* Instance();  // null until the start-up has made it

    AnalyticsManager();

    // An event for a back end that isn't available waits for it; a report of another kind is dropped.
    void SendEvent(Text eventName, const Tambrel::EventParameters& parameters = {}) override;
    void SendEvent(const Engine::Class& type, Text eventName, const Tambrel::EventParameters& parameters) override;
    void SendEvent(const Tambrel::BackEndTypes& types, Text eventName,
                   const Tambrel::EventParameters& parameters) override;
    void SendConversionEvent(Text eventName, const Tambrel::ConversionParameters& parameters) override;
    void SendConversionEvent(const Engine::Class& type, Text eventName,
                             const Tambrel::ConversionParameters& parameters) override;
    void SendImpressionEvent(Text eventName, Text impressionJsonData, Text adIdentifier, float revenue,
                             Text sessionId) override;
    void SendImpressionEvent(const Engine::Class& type, Text eventName, Text impressionJsonData, Text adIdentifier,
                             float revenue, Text sessionId) override;
    void SetUserProperty(Text name, Text value) override;
    void SetUserProperty(const Engine::Class& type, Text name, Text value) override;
    void SetUserProperty(const Tambrel::BackEndTypes& types, Text name, Text value) override;

    void ClearEventsCache();
    void ClearConversionEventsCache();
    void ClearImpressionEventsCache();
    void ClearUserPropertiesCache();
    // Drops what waits for any back end but these.
    void ValidateCacheForTypes(const Tambrel::BackEndTypes& types);

private:
    template <class Record>
    void Send(std::vector<Record>& cache, Record record);
    template <class Record>
    void Clear(std::vector<Record>& cache);

    std::mutex mutex;  // of the caches
    std::vector<CachedEvent> cachedEvents;
    std::vector<CachedConversionEvent> cachedConversionEvents;
    std::vector<CachedImpressionEvent> cachedImpressionEvents;
    std::vector<CachedUserProperty> cachedUserProperties;
};

// The back ends of a game, in the order in which they start.
class AnalyticsManagerSettings final : public Tambrel::IAnalyticsManagerSettings {
public:
    using BackEnds = std::vector<std::shared_ptr<Tambrel::IAnalyticsService>>;

    explicit AnalyticsManagerSettings(BackEnds services) : services(std::move(services)) {}
    const BackEnds& Services() const override { return services; }

private:
    BackEnds services;
};

}  // namespace Analytics
