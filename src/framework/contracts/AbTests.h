#pragma once
#include "engine/core/Dictionary.h"
#include "engine/describe/Class.h"
#include "engine/json/JsonForward.h"
#include "framework/utilities/ExtendedVersion.h"

namespace Tambrel {

// Values that the A/B manifest may change for some players. An object starts with the defaults of its class and is
// filled, by the names of its fields, before the game starts.
class IAbTestData {
public:
    virtual ~IAbTestData() = default;
};

using AbTestsData = Engine::Dictionary<const Engine::Class*, std::shared_ptr<IAbTestData>>;

// The values that a manifest gives to every player. `Data` is a JSON object, or null.
class IRemoteConfigModel {
public:
    virtual ~IRemoteConfigModel() = default;
    virtual const std::optional<std::string>& Version() const = 0;
    virtual void SetVersion(std::optional<std::string> version) = 0;
    virtual const Engine::Json& Data() const = 0;
    virtual void SetData(const Engine::Json& data) = 0;
};

// The test that a manifest runs. `Data` holds each group's values under the group's name, or is null.
class IAbTestDataModel {
public:
    virtual ~IAbTestDataModel() = default;
    virtual int Percent() const = 0;  // of the new players, who take part at all
    virtual void SetPercent(int percent) = 0;
    virtual const Engine::Json& Data() const = 0;
    virtual void SetData(const Engine::Json& data) = 0;
    // Draws a group for a new player: its name and values. No name for one who doesn't take part.
    virtual std::pair<std::optional<std::string>, Engine::Json> GetRandomTestData() const = 0;
};

// A manifest as the server gives it. Either half may be null.
class IAbTestManifestModel {
public:
    virtual ~IAbTestManifestModel() = default;
    virtual std::shared_ptr<IAbTestDataModel> AbTest() const = 0;
    virtual void SetAbTest(std::shared_ptr<IAbTestDataModel> test) = 0;
    virtual std::shared_ptr<IRemoteConfigModel> RemoteConfig() const = 0;
    virtual void SetRemoteConfig(std::shared_ptr<IRemoteConfigModel> config) = 0;
};

// Which group the player is in, and which download said so.
class IAbTestManifestInfo {
public:
    virtual ~IAbTestManifestInfo() = default;
    virtual const std::string& AbTestGroupName() const = 0;
    virtual void SetAbTestGroupName(std::string name) = 0;
    virtual const std::optional<std::string>& ETag() const = 0;
    virtual void SetETag(std::optional<std::string> eTag) = 0;
};

// The player's manifest as it is stored.
class IAbTestServiceData {
public:
    virtual ~IAbTestServiceData() = default;
    virtual const std::string& ManifestVersion() const = 0;  // of the stored form
    virtual void SetManifestVersion(std::string version) = 0;
    virtual const Engine::Json& ManifestData() const = 0;
    virtual void SetManifestData(const Engine::Json& data) = 0;
    virtual bool IsModified() const = 0;
    virtual std::shared_ptr<IAbTestManifestInfo> GetManifestInfo() const = 0;  // null without data
    virtual void SetModified() = 0;
};

class IAbTestService {
public:
    virtual ~IAbTestService() = default;

    virtual bool IsReady() const = 0;
    // The first object that is a T by its description. An error while the service isn't ready or when there is none.
    template <class T>
    T& GetTestData() {
        return dynamic_cast<T&>(GetTestData(Engine::ClassOf<T>()));
    }
    virtual IAbTestData& GetTestData(const Engine::Class& type) = 0;
    virtual AbTestsData& TestsData() = 0;
    virtual void SetTestsData(std::shared_ptr<AbTestsData> data) = 0;

    virtual std::string CurrentGroupName() const = 0;  // empty before the manifest was asked for
    virtual std::string GetDefaultGroupName() const = 0;

    // The rest is for testers.
    virtual bool ShouldUseTestUrl() const = 0;  // counts from the next start
    virtual void SetShouldUseTestUrl(bool use) = 0;
    virtual std::shared_ptr<IAbTestManifestModel> RemoteManifestModel() const = 0;  // null when none came
    virtual std::shared_ptr<IAbTestServiceData> LoadServiceData() = 0;
    // Puts the player into a group, for good and at once.
    virtual void SetManifest(const IAbTestManifestModel& model, const std::string& groupName,
                             const Engine::Json& groupData, std::optional<std::string> eTag) = 0;
    // The next start is like the very first: all preferences go, the player's progress too.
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
    static constexpr const char* DefaultTargetIosVersion = "14.5";
    static constexpr const char* DefaultCurrentIosVersion = "1.0";

    std::string AttPopupTargetIosVersion() const { return targetIosVersion.ToText(); }
    void SetAttPopupTargetIosVersion(const std::string& text);  // a FormatError unless it has two to four numbers

    bool IsShowAttPopup() const { return currentIosVersion >= targetIosVersion; }
    bool IsShowGdprPopup() const { return !IsShowAttPopup(); }

private:
    ExtendedVersion targetIosVersion{DefaultTargetIosVersion};
    ExtendedVersion currentIosVersion{DefaultCurrentIosVersion};
};

}  // namespace Tambrel
