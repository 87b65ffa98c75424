#pragma once
#include "engine/core/Dictionary.h"
#include "engine/describe/Class.h"
#include "framework/Version.h"

namespace Tambrel {

// Values that the A/B manifest may change for some players. An object starts with the defaults of its class and is
// filled, by the names of its fields, before the game starts.
class IAbTestData {
public:
    virtual ~IAbTestData() = default;
};

using AbTestsData = Engine::Dictionary<const Engine::Class*, std::shared_ptr<IAbTestData>>;

class IAbTestService {
public:
    virtual ~IAbTestService() = default;

    virtual bool IsReady() const = 0;
    // The first object that is a T. An error while the service isn't ready or when there is none.
    template <class T>
    T& GetTestData() {
        return dynamic_cast<T&>(GetTestData(Engine::ClassOf<T>()));
    }
    virtual IAbTestData& GetTestData(const Engine::Class& type) = 0;
    virtual AbTestsData& TestsData() = 0;

    virtual std::string CurrentGroupName() const = 0;
    virtual std::string GetDefaultGroupName() const = 0;

    // For testers: another group, another manifest, and a new draw of the player's group.
    virtual std::vector<std::string> GroupNames() const = 0;  // the default one, then those of the manifest
    virtual void SetCurrentGroupName(const std::string& name) = 0;
    virtual bool ShouldUseTestUrl() const = 0;
    virtual void SetShouldUseTestUrl(bool use) = 0;
    virtual void ResetAbTestData() = 0;
};

// Keeps some players' events from some of the analytics back ends, which charge by the event.
class IEventsSamplingService {
public:
    virtual ~IEventsSamplingService() = default;
    virtual bool IsBlockingEventsEnabledForModule(const std::string& moduleName) = 0;
    virtual std::vector<std::string> FindBlockedEventsListForModule(const std::string& moduleName) = 0;
};

// Switches the game off in a country, or single services in it.
struct RemoteAvailabilityAbTestData : IAbTestData {
    static void Describe(Engine::Describer<RemoteAvailabilityAbTestData>& type);
    bool IsApplicationEnabled = true;
    bool IsAppsflyerInitializationEnabled = true;
};

// From which system version on the system itself asks for consent to tracking.
struct AbTestPopupData : IAbTestData {
    static void Describe(Engine::Describer<AbTestPopupData>& type);
    bool IsShowAttPopup() const { return currentIosVersion >= AttPopupTargetIosVersion; }
    bool IsShowGdprPopup() const { return !IsShowAttPopup(); }

    Version AttPopupTargetIosVersion = *Version::Parse("14.5");
    Version currentIosVersion = *Version::Parse("1.0");
};

}  // namespace Tambrel
