/*
 * Reads the server's manifest and turns it into the one that holds for a player. ToManifest takes
 * over the configuration and then draws twice: whether the player takes part in the test, and in
 * which group. A player who ends up in none keeps the default group name and gets no group values.
 */
#include "analytics/abtests/AbTestManifestModel.h"

#include "engine/core/Log.h"
#include "engine/maths/Numbers.h"
#include "engine/maths/Random.h"
#include "framework/diagnostics/CustomDebug.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

namespace {

// A missing half is written as an empty optional and read back as a null pointer. Reading makes a
// new object, so a pointer taken earlier keeps the old half.
template <class Half>
void DescribeHalf(Describer<AbTestManifestModel>& type, const std::string& name,
                  std::shared_ptr<Half> AbTestManifestModel::*member) {
    using Stored = std::optional<Half>;
    type.Property<Stored>(
        name,
        [member](const AbTestManifestModel& model) { return model.*member ? Stored(*(model.*member)) : Stored(); },
        [member](AbTestManifestModel& model, const Stored& half) {
            model.*member = half ? std::make_shared<Half>(*half) : nullptr;
        });
}

// A decimal is fine, too.
int ReadPercent(const Json& share) { return Round(std::clamp(FromJson<double>(share), 0.0, 100.0)); }

}  // namespace

void RemoteConfigModel::Describe(Describer<RemoteConfigModel>& type) {
    type.Field("Version", &RemoteConfigModel::version);
    DescribeJsonObject(type, "Data", &RemoteConfigModel::data);
}

void AbTestDataModel::Describe(Describer<AbTestDataModel>& type) {
    // Shares are clamped and rounded when read: 150 becomes 100, and 12.6 becomes 13.
    type.Property<Json>(
        "percent", [](const AbTestDataModel& test) { return Json(test.percent); },
        [](AbTestDataModel& test, const Json& share) { test.percent = ReadPercent(share); });
    DescribeJsonObject(type, "data", &AbTestDataModel::data);
}

void AbTestManifestModel::Describe(Describer<AbTestManifestModel>& type) {
    DescribeHalf(type, "config", &AbTestManifestModel::RemoteConfigModel);
    DescribeHalf(type, "ab_test", &AbTestManifestModel::AbTestDataModel);
}

std::pair<std::optional<std::string>, Json> AbTestDataModel::GetRandomTestData() const {
    // With percent 30, a draw of 29 goes on and one of 30 ends here.
    if (data.empty() || Random::Shared().Int(0, 100) >= percent) return {};

    struct Group {
        std::string name;
        int percent;
    };
    std::vector<Group> groups;
    for (const auto& [name, values] : data.items()) {
        if (const int share = GetTestGroupPercent(name); share > 0) groups.push_back({name, share});
    }
    std::ranges::stable_sort(groups, {}, &Group::percent);

    // The draw is used up share by share. With shares 20 and 50, a draw of 35 passes the first,
    // leaves 15 and takes the second; a draw of 80 leaves 10 after both and joins no group. When
    // the shares exceed 100 together, the largest come last and lose the excess.
    int left = Random::Shared().Int(0, 100);
    for (const Group& group : groups) {
        if (left < group.percent) return {group.name, data.at(group.name)};
        left -= group.percent;
    }
    return {};
}

int AbTestDataModel::GetTestGroupPercent(const std::string& testGroup) const {
    constexpr const char* member = AbTestManifest::GroupShareName;
    if (!data.contains(testGroup) || !data.at(testGroup).contains(member)) {
        CustomDebug::Log("[ABTest] The group " + testGroup + " has no " + member + ".");
        return 0;
    }
    // An unreadable share costs only this group its place in the draw; the others still take part.
    try {
        return ReadPercent(data.at(testGroup).at(member));
    } catch (const FormatError& error) {
        Log::Warning("The A/B group " + testGroup + " is skipped: " + error.what());
        return 0;
    }
}

// An object of another class casts to null, which also drops the test that was set before.
void AbTestManifestModel::SetAbTest(std::shared_ptr<IAbTestDataModel> test) {
    AbTestDataModel = std::dynamic_pointer_cast<Analytics::AbTestDataModel>(test);
}

void AbTestManifestModel::SetRemoteConfig(std::shared_ptr<IRemoteConfigModel> config) {
    RemoteConfigModel = std::dynamic_pointer_cast<Analytics::RemoteConfigModel>(config);
}

AbTestManifest AbTestManifestModel::ToManifest() const {
    AbTestManifest manifest;
    manifest.SetRemoteConfig(RemoteConfigModel.get());
    if (!AbTestDataModel) return manifest;
    const auto [groupName, groupData] = AbTestDataModel->GetRandomTestData();
    if (groupName) manifest.SetAbTestGroupName(*groupName);
    manifest.AbTestData = groupData;
    return manifest;
}

}  // namespace Analytics
