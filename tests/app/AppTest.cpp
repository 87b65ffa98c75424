#include "app/App.h"

#include "TestFolder.h"
#include "ads/mediation/XqMaxSettings.h"
#include "app/GameOptions.h"
#include "desktop/ads/HouseAdsSettings.h"
#include "engine/app/Application.h"
#include "engine/core/Log.h"
#include "engine/drawing/Picture.h"
#include "engine/meshes/MeshHolder.h"
#include "engine/resources/Resources.h"
#include "engine/scene/Need.h"
#include "engine/scene/TreeCopy.h"
#include "services/data/ChestsData.h"
#include "services/data/DataHub.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(App, ABrokenFileEndsTheProgramWithItsNameButABrokenPictureIsBlank) {
    const TestFolder content;
    content.Write("Textures/Torn.png", "[");
    content.Write("Models/Torn.glb", "[");
    content.Write("Prefabs/Toy.yaml", "components: [{class: MeshHolder, mesh: Models/Torn}]");
    content.Write("Prefabs/Target.yaml", "components: [{class: Fracture, pieceCount: 99999}]");
    const auto load = [&](const char* path, const Class& kind) {
        Resources::SetRoot(content);
        App::EndOnBrokenContent();
        std::_Exit(Resources::Load(path, kind) ? 0 : 2);
    };
    EXPECT_EXIT(load("Prefabs/Toy", ClassOf<Template>()), testing::ExitedWithCode(1), "Models/Torn.glb");
    EXPECT_EXIT(load("Prefabs/Target", ClassOf<Template>()), testing::ExitedWithCode(1), "Target.yaml.*pieceCount");
    EXPECT_EXIT(load("Textures/Torn", ClassOf<Picture>()), testing::ExitedWithCode(0), "Textures/Torn.png");
}

namespace Tambrel {
// Needs a lid that its template names, and a mesh holder beside itself.
class TestJar final : public Component {
public:
    static void Describe(Describer<TestJar>& type) {
        type.Base<Component>();
        ENGINE_FIELDS(TestJar, lid);
    }

private:
    void OnWake() override {
        lid->SetActive(false);
        Need<MeshHolder>(*this).SetMesh(nullptr);
    }
    Ref<SceneObject> lid;
};
ENGINE_REGISTER(TestJar);
}  // namespace Tambrel

TEST(App, WhatAFileLeavesOutEndsTheProgramWithItsName) {
    const TestFolder content;
    content.Write("Whole.yaml", "components: [{class: TestJar, lid: Lid}, MeshHolder]\nchildren: [{name: Lid}]");
    content.Write("NoLid.yaml", "components: [TestJar, MeshHolder]");
    content.Write("NoMesh.yaml", "components: [{class: TestJar, lid: Lid}]\nchildren: [{name: Lid}]");
    content.Write("Shelf.yaml", "children: [{template: NoMesh, name: Jam}]");
    content.Write("Toy.yaml", "class: GrindableAssetData");
    content.Write("Shop.yaml", "class: ShopData\nrewardItems: {Cannon: [Gold], Grindable: [Bat], Grinder: [Red]}");
    const auto use = [&](const char* path) {
        Resources::SetRoot(content);
        App::EndOnBrokenContent();
        Resources::Load<Asset>(path);
        if (const auto found = Resources::Load<Template>(path)) Instantiate(found->Root());
        std::_Exit(0);
    };
    const struct {
        const char *path, *said;
    } cases[] = {{"NoLid", "NoLid.yaml, NoLid, TestJar: .* empty: lid"},
                 {"Shelf", "Shelf.yaml or NoMesh.yaml, Shelf/Jam: There is no MeshHolder"},
                 {"Toy", "Toy.yaml, sliceMaterial"},
                 {"Shop", "Shop.yaml, rewardItems: Target is missing"}};
    for (const auto& c : cases) EXPECT_EXIT(use(c.path), testing::ExitedWithCode(1), c.said);
    EXPECT_EXIT(use("Whole"), testing::ExitedWithCode(0), "");
}

TEST(App, SettingsWithWhichTheGameCannotBePlayedLeaveTheShippedOnes) {
    const TestFolder folder;
    folder.Write("settings/Data_Chests.yaml",
                 "singleChestSettings: {rewards: }\nnineChestsSettings: {bestPrizes: [Target]}");
    folder.Write("settings/HouseAdsSettings.yaml", "bannerRefreshSeconds: 0");
    folder.Write("settings/ApplicationInfo.yaml", "splashMode: 3");
    folder.Write("settings/XqMaxSettings.yaml", "{SdkKey: own, ConsentApiClasses: [Analytics.XqAdjustManager]}");
    const LogCapture log;
    Runtime runtime({.dataFolder = folder});
    EXPECT_FALSE(DataHub::Chests().singleChestSettings.rewards.empty());
    EXPECT_EQ(DataHub::Chests().nineChestsSettings.bestPrizes, std::vector{InventoryItemType::Target});
    EXPECT_EQ(Desktop::HouseAdsSettings::Instance().bannerRefreshSeconds, 30);
    EXPECT_EQ(Application::Info().splashMode, 2);
    EXPECT_EQ(Ads::XqMaxSettings::Instance().SdkKey, "own");
    EXPECT_EQ(Ads::XqMaxSettings::Instance().ConsentApiClasses.size(), 2);
    EXPECT_TRUE(log.Contains("settings/Data_Chests.yaml, singleChestSettings.rewards"));
}

TEST(GameOptions, ThePlayersFolderNeverLiesInTheWorkingDirectory) {
    setenv("HOME", "/home/ada", 1);
    setenv("XDG_DATA_HOME", "", 1);
    EXPECT_EQ(GameOptions::Read({}).save, "/home/ada/.local/share/tambrel");
    EXPECT_EQ(GameOptions::Read({"--scene", "Sample"}).save, "/home/ada/.local/share/tambrel/Scenes/Sample");
    EXPECT_EQ(GameOptions::Read({"--save", "here"}).save, "here");
    EXPECT_THROW(GameOptions::Read({"--save"}), FormatError);
    EXPECT_THROW(GameOptions::Read({"--fast"}), FormatError);
}
