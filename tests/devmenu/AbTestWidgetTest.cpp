/*
 * Drives the A/B test row of the developer menu against a service with real storage, and checks
 * what a choice of group or a reset does to the preferences, the stored group and the popup. The
 * service forwards its storage calls to a real one and answers by itself only whether it is ready
 * and which manifest the server gave. Open has to come first in a test, since it registers the
 * service and fills the storage before the row is added. After that Groups reads and changes the
 * widget, while StoredGroup looks past it at what was written.
 */
#include "analytics/abtests/AbTestManifestModel.h"
#include "analytics/abtests/AbTestService.h"
#include "devmenu/DevContent.h"
#include "devmenu/MenuTest.h"
#include "devmenu/Popup.h"
#include "devmenu/info/AbTestView.h"
#include "engine/json/Json.h"
#include "engine/storage/Preferences.h"
#include "framework/services/Services.h"

using namespace DevMenu;
using namespace Engine;

namespace {

// The real service with its real storage, as it is after a start in which the server gave this manifest.
struct AnsweredAbService final : Tambrel::IAbTestService {
    bool IsReady() const override { return true; }
    // Null until Open sets it, which stands for a server that gave no manifest.
    std::shared_ptr<Tambrel::IAbTestManifestModel> RemoteManifestModel() const override { return manifest; }

    Tambrel::IAbTestData& GetTestData(const Class& type) override { return real.GetTestData(type); }
    Tambrel::AbTestsData& TestsData() override { return real.TestsData(); }
    void SetTestsData(std::shared_ptr<Tambrel::AbTestsData> data) override { real.SetTestsData(data); }
    std::string CurrentGroupName() const override { return real.CurrentGroupName(); }
    std::string GetDefaultGroupName() const override { return real.GetDefaultGroupName(); }
    bool ShouldUseTestUrl() const override { return real.ShouldUseTestUrl(); }
    void SetShouldUseTestUrl(bool use) override { real.SetShouldUseTestUrl(use); }
    std::shared_ptr<Tambrel::IAbTestServiceData> LoadServiceData() override { return real.LoadServiceData(); }
    void SetManifest(const Tambrel::IAbTestManifestModel& model, const std::string& name, const Json& data,
                     std::optional<std::string> eTag) override {
        real.SetManifest(model, name, data, eTag);
    }
    void ResetAbTestData() override { real.ResetAbTestData(); }

    Analytics::AbTestService real;
    std::shared_ptr<Analytics::AbTestManifestModel> manifest;
};

struct AbTestWidgetTest : testing::Test {
    // The player is in a group "c" that the server no longer has.
    void Open(bool hasManifest) {
        Tambrel::Services::CreateServiceSingleton<Tambrel::IAbTestService, AnsweredAbService>(service);
        const auto manifest = std::make_shared<Analytics::AbTestManifestModel>();
        manifest->AbTestDataModel = std::make_shared<Analytics::AbTestDataModel>();
        manifest->AbTestDataModel->SetData(ParseJson(R"({"a": {"speed": 1}, "b": {"speed": 2}})"));
        // Only the server's side depends on the flag. The stored side below is written either way,
        // so the player has a group that could get lost.
        if (hasManifest) service->manifest = manifest;
        service->SetManifest(*manifest, "c", nullptr, "tag");
        service->SetShouldUseTestUrl(true);
        // Any key would do. Whether it is still there later tells if the preferences were cleared.
        Preferences::SetInt("level", 9);
        row = DevContent::Instance().AddWidget(std::make_shared<AbTestModel>())->widgetInstance;
        DevContent::Instance().SetActive(true);
    }
    DropDown& Groups() { return PartOf<DropDown>(*row, "Groups/Dropdown"); }
    // Needs a stored manifest. After a reset GetManifestInfo gives null, so the test then checks
    // that pointer itself.
    std::string StoredGroup() { return service->LoadServiceData()->GetManifestInfo()->AbTestGroupName(); }

    Runtime runtime;
    std::shared_ptr<AnsweredAbService> service = std::make_shared<AnsweredAbService>();
    Ref<WidgetView> row;
};

}  // namespace

TEST_F(AbTestWidgetTest, TheChosenGroupOutlivesTheProgress) {
    Open(true);
    EXPECT_EQ(Groups().Options(), (std::vector<std::string>{"hardcoded", "a", "b", "c"}));
    EXPECT_EQ(Groups().Value(), 3);
    EXPECT_TRUE(Preferences::Has("level"));

    // Index 2 is "b". The choice clears the preferences, yet the new group and the test URL flag
    // must still be readable afterwards.
    Groups().SetValue(2);
    EXPECT_FALSE(Preferences::Has("level"));
    EXPECT_EQ(StoredGroup(), "b");
    // Group "a" has speed 1 and "b" has speed 2, so a 2 proves that the data was replaced along
    // with the name.
    EXPECT_NE(PrintJson(service->LoadServiceData()->ManifestData()).find("\"speed\":2"), std::string::npos);
    EXPECT_TRUE(service->ShouldUseTestUrl());

    Popup& popup = DevContent::Instance().GetPopup();
    ASSERT_TRUE(popup.Owner().IsActive());
    // The box is ticked before Ok closes the popup, so the next choice of a group must leave it
    // closed.
    PartOf<Button>(popup, "Box/DontShow").Click();
    PartOf<Button>(popup, "Box/Ok").Click();
    Groups().SetValue(0);
    EXPECT_FALSE(popup.Owner().IsActive());
    PartOf<Button>(*row, "Reset/Button").Click();
    EXPECT_TRUE(popup.Owner().IsActive()) << "a reset always asks for the restart";
    EXPECT_FALSE(service->LoadServiceData()->GetManifestInfo());
}

TEST_F(AbTestWidgetTest, WithoutAManifestNothingIsLost) {
    Open(false);
    Groups().SetValue(0);
    EXPECT_TRUE(Preferences::Has("level"));
    EXPECT_EQ(StoredGroup(), "c");
    // Without "a" and "b" the stored "c" sits at 1 instead of 3, and the dropdown has gone back to
    // it from the refused 0.
    EXPECT_EQ(Groups().Value(), 1);
}
