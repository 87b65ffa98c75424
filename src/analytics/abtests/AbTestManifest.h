#pragma once
#include "engine/json/Json.h"
#include "framework/contracts/AbTests.h"

namespace Analytics {

class IAbTestManifest {
public:
    virtual ~IAbTestManifest() = default;
    virtual void PopulateTestsData(const Tambrel::AbTestsData& testsData) const = 0;
};

// What holds for this player: the latest values for everybody, and those of the player's group as they were on the day
// of joining it.
class AbTestManifest final : public IAbTestManifest, public Tambrel::IAbTestManifestInfo {
public:
    static constexpr const char* DefaultGroupName = "hardcoded";          // of those who take part in no test
    static constexpr const char* GroupShareName = "distributionPercent";  // stands among a group's values

    static void Describe(Engine::Describer<AbTestManifest>& type);
    static AbTestManifest CreateDefault() { return {}; }

    // Every object gets the members that it has a field for; the group's come last, and so hold.
    void PopulateTestsData(const Tambrel::AbTestsData& testsData) const override;

    const std::string& AbTestGroupName() const override { return groupName; }
    void SetAbTestGroupName(std::string name) override { groupName = std::move(name); }
    const std::optional<std::string>& ETag() const override { return eTag; }
    void SetETag(std::optional<std::string> tag) override { eTag = std::move(tag); }

    void SetRemoteConfig(const Tambrel::IRemoteConfigModel* config);  // null: there is none
    std::string RemoteConfigAlias() const;                            // what events call the configuration

    std::optional<std::string> RemoteConfigVersion;
    Engine::Json RemoteConfigData, AbTestData;  // objects, or null

private:
    std::optional<std::string> eTag;
    std::string groupName = DefaultGroupName;
};

// Describes a field that takes a JSON object or null, and nothing else.
template <class T>
void DescribeJsonObject(Engine::Describer<T>& type, const std::string& name, Engine::Json T::*member) {
    type.template Property<Engine::Json>(name, member, [member](T& owner, const Engine::Json& json) {
        if (!json.is_object() && !json.is_null()) throw Engine::FormatError("An object is wanted here.");
        owner.*member = json;
    });
}

}  // namespace Analytics
