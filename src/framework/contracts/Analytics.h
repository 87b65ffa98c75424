#pragma once
#include "engine/core/Dictionary.h"
#include "engine/describe/Class.h"
#include "framework/startup/IInitializable.h"

#include <variant>

namespace Tambrel {

using EventParameters = Engine::Dictionary<std::string, std::string>;
using ConversionValue = std::variant<std::monostate, std::string, int64_t, float, double>;  // the first is null
using ConversionParameters = Engine::Dictionary<std::string, ConversionValue>;

// Analytics back ends, named by their classes.
using BackEndTypes = std::vector<const Engine::Class*>;

// There are four kinds of reports. Each goes to every back end or, in its typed forms, to those that are named.

class IEventLogger {
public:
    virtual ~IEventLogger() = default;
    virtual void SendEvent(const std::string& eventName, const EventParameters& parameters = {}) = 0;
};

class ITypedEventLogger {
public:
    virtual ~ITypedEventLogger() = default;
    virtual void SendEvent(const Engine::Class& type, const std::string& eventName,
                           const EventParameters& parameters) = 0;
};

class IMultipleTypedEventLogger {
public:
    virtual ~IMultipleTypedEventLogger() = default;
    virtual void SendEvent(const BackEndTypes& types, const std::string& eventName,
                           const EventParameters& parameters) = 0;
};

// An event whose numbers stay numbers, so that a back end can add them up.
class IConversionEventLogger {
public:
    virtual ~IConversionEventLogger() = default;
    virtual void SendConversionEvent(const std::string& eventName, const ConversionParameters& parameters) = 0;
};

class ITypedConversionEventLogger {
public:
    virtual ~ITypedConversionEventLogger() = default;
    virtual void SendConversionEvent(const Engine::Class& type, const std::string& eventName,
                                     const ConversionParameters& parameters) = 0;
};

// An ad that was seen, as its network reported it, and what it earned in US dollars.
class IImpressionEventLogger {
public:
    virtual ~IImpressionEventLogger() = default;
    virtual void SendImpressionEvent(const std::string& eventName, const std::string& impressionJsonData,
                                     const std::string& adIdentifier, float revenue, const std::string& sessionId) = 0;
};

class ITypedImpressionEventLogger {
public:
    virtual ~ITypedImpressionEventLogger() = default;
    virtual void SendImpressionEvent(const Engine::Class& type, const std::string& eventName,
                                     const std::string& impressionJsonData, const std::string& adIdentifier,
                                     float revenue, const std::string& sessionId) = 0;
};

class IUserPropertySetter {
public:
    virtual ~IUserPropertySetter() = default;
    virtual void SetUserProperty(const std::string& propertyName, const std::string& propertyValue) = 0;
};

class ITypedUserPropertySetter {
public:
    virtual ~ITypedUserPropertySetter() = default;
    virtual void SetUserProperty(const Engine::Class& type, const std::string& propertyName,
                                 const std::string& propertyValue) = 0;
};

class IMultipleTypedUserPropertySetter {
public:
    virtual ~IMultipleTypedUserPropertySetter() = default;
    virtual void SetUserProperty(const BackEndTypes& types, const std::string& propertyName,
                                 const std::string& propertyValue) = 0;
};

// Who this installation is, and since when.
struct InstallData {
    std::string uid;
    std::string date;
};

// One back end: a service outside that collects events. Its class is described and registered.
class IAnalyticsService : public IInitializable,
                          public IEventLogger,
                          public IConversionEventLogger,
                          public IImpressionEventLogger,
                          public IUserPropertySetter {
public:
    virtual bool IsAsyncWorkAvailable() const = 0;  // whether it sends on a worker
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
class IAnalyticsProcessor : public IInitializationResultNotifier,
                            public IEventLogger,
                            public ITypedEventLogger,
                            public IConversionEventLogger,
                            public ITypedConversionEventLogger,
                            public IImpressionEventLogger,
                            public ITypedImpressionEventLogger,
                            public IUserPropertySetter,
                            public ITypedUserPropertySetter {
public:
    virtual void Initialize(const std::vector<std::shared_ptr<IAnalyticsService>>& analyticsServices) = 0;

    // The back end of exactly this class; null when it hasn't started.
    template <class T>
    T* GetService() {
        return dynamic_cast<T*>(GetService(Engine::ClassOf<T>()));
    }
    virtual IAnalyticsService* GetService(const Engine::Class& type) = 0;
    template <class T>
    bool HasService() const {
        return HasService(Engine::ClassOf<T>());
    }
    virtual bool HasService(const Engine::Class& type) const = 0;

    using IConversionEventLogger::SendConversionEvent, ITypedConversionEventLogger::SendConversionEvent;
    using IEventLogger::SendEvent, ITypedEventLogger::SendEvent;
    using IImpressionEventLogger::SendImpressionEvent, ITypedImpressionEventLogger::SendImpressionEvent;
    using IUserPropertySetter::SetUserProperty, ITypedUserPropertySetter::SetUserProperty;
};

// Where the program sends its events. Those that come before the back ends have started wait for them.
class IAnalyticsManager : public IEventLogger,
                          public ITypedEventLogger,
                          public IMultipleTypedEventLogger,
                          public IConversionEventLogger,
                          public ITypedConversionEventLogger,
                          public IImpressionEventLogger,
                          public ITypedImpressionEventLogger,
                          public IUserPropertySetter,
                          public ITypedUserPropertySetter,
                          public IMultipleTypedUserPropertySetter {
public:
    using IConversionEventLogger::SendConversionEvent, ITypedConversionEventLogger::SendConversionEvent;
    using IEventLogger::SendEvent, ITypedEventLogger::SendEvent, IMultipleTypedEventLogger::SendEvent;
    using IImpressionEventLogger::SendImpressionEvent, ITypedImpressionEventLogger::SendImpressionEvent;
    using IUserPropertySetter::SetUserProperty, ITypedUserPropertySetter::SetUserProperty,
        IMultipleTypedUserPropertySetter::SetUserProperty;
};

}  // namespace Tambrel
