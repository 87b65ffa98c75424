#pragma once
#include "engine/core/Dictionary.h"
#include "engine/describe/Class.h"
#include "framework/startup/IInitializable.h"

#include <variant>

namespace Tambrel {

using EventParameters = Engine::Dictionary<std::string, std::string>;
using ConversionParameters = Engine::Dictionary<std::string, std::variant<std::string, int64_t, double, bool>>;

// An ad that was seen, and what it earned.
struct AdImpression {
    std::string eventName;
    std::string jsonData;  // as the ad network reported it
    std::string adIdentifier;
    float revenue = 0;
    std::string sessionId;
};

// Takes what is to be known about the game's use.
class IEventLogger {
public:
    virtual ~IEventLogger() = default;
    virtual void SendEvent(const std::string& eventName, const EventParameters& parameters = {}) = 0;
    virtual void SendConversionEvent(const std::string& eventName, const ConversionParameters& parameters = {}) = 0;
    virtual void SendImpressionEvent(const AdImpression& impression) = 0;
    virtual void SetUserProperty(const std::string& propertyName, const std::string& propertyValue) = 0;
};

// The same for some of the back ends only, named by their classes.
class ITypedEventLogger {
public:
    using BackEnds = std::vector<const Engine::Class*>;

    virtual ~ITypedEventLogger() = default;
    virtual void SendEventTo(const BackEnds& backEnds, const std::string& eventName,
                             const EventParameters& parameters) = 0;
    virtual void SendConversionEventTo(const BackEnds& backEnds, const std::string& eventName,
                                       const ConversionParameters& parameters) = 0;
    virtual void SendImpressionEventTo(const BackEnds& backEnds, const AdImpression& impression) = 0;
    virtual void SetUserPropertyOf(const BackEnds& backEnds, const std::string& propertyName,
                                   const std::string& propertyValue) = 0;
};

struct InstallData {
    std::string uid;
    std::string date;
};

// One back end: a service outside that collects events.
class IAnalyticsService : public IInitializable, public IEventLogger {
public:
    virtual bool IsAsyncWorkAvailable() const = 0;
    virtual void SetDeviceId(const std::string& userId) = 0;
    virtual void SetInstallData(const InstallData& data) = 0;
};

// The back ends, in the order in which they start. The game adds them to `Services` before the start-up.
class IAnalyticsManagerSettings {
public:
    virtual ~IAnalyticsManagerSettings() = default;
    virtual const std::vector<std::shared_ptr<IAnalyticsService>>& Services() const = 0;
};

// Hands events on to the back ends that have started.
class IAnalyticsProcessor : public IInitializationResultNotifier, public IEventLogger, public ITypedEventLogger {
public:
    virtual IAnalyticsService* GetService(const Engine::Class& type) = 0;  // null when it hasn't started
};

// Where the program sends its events. Those that come before the back ends have started wait for them.
class IAnalyticsManager : public IEventLogger, public ITypedEventLogger {};

}  // namespace Tambrel
