#include "framework/links/AssetLink.h"

#include "TestFolder.h"
#include "engine/core/Log.h"
#include "engine/json/JsonText.h"
#include "engine/loop/Runtime.h"
#include "engine/scene/SceneObject.h"
#include "engine/web/WebRequest.h"
#include "framework/scheduling/AsyncOperationExtension.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

namespace {

struct AssetLinkTest : testing::Test {
    TestFolder content;
    Runtime runtime{{.contentFolder = content}};
    LogCapture log;

    void SetUp() override {
        content.Write("StreamingAssets/guids", R"({"1": "Assets/Toys/Resources/Prefabs/Duck.prefab",
                                                   "2": "Assets/StreamingAssets/Tunes/100%25 jolly.txt",
                                                   "3": "Assets/Resources/NoExtension"})");
        content.Write("Prefabs/Duck.yaml", "name: Duck");
        content.Write("StreamingAssets/Tunes/100%25 jolly.txt", "la la");
    }
    static AssetLink LinkTo(const std::string& guid) {
        return FromJsonText<AssetLink>(R"({"assetGUID":")" + guid + "\"}");
    }
};

}  // namespace

TEST_F(AssetLinkTest, KnowsWhereAnAssetIs) {
    const struct {
        const char *guid, *name, *resourcePath;
        bool exists, isStreaming;
    } cases[] = {
        {"1", "Duck", "Prefabs/Duck", true, false},
        {"2", "100%25 jolly", "", true, true},
        {"3", "", "", true, false},
        {"unknown", "", "", false, false},
    };
    for (const auto& c : cases) {
        AssetLink link = LinkTo(c.guid);
        EXPECT_EQ(link.Name(), c.name) << c.guid;
        EXPECT_EQ(link.ResourcePath(), c.resourcePath) << c.guid;
        EXPECT_EQ(link.IsAssetExists(), c.exists) << c.guid;
        EXPECT_EQ(link.GetAsset() != nullptr, link.IsResource()) << c.guid;
        EXPECT_EQ(link.GetWWW() != nullptr, c.isStreaming) << c.guid;
        EXPECT_EQ(link.Unload(), c.isStreaming) << c.guid;  // a template is only let go of
        EXPECT_FALSE(link.IsLoaded()) << c.guid;
    }
    EXPECT_EQ(AssetStreaming("StreamingAssets/missing.txt").GetWWW(), nullptr);
}

TEST_F(AssetLinkTest, ADamagedMapKnowsNothing) {
    content.Write("StreamingAssets/guids", R"({"1": "Resources/Prefabs/Duck.prefab", "2": 5})");
    EXPECT_FALSE(LinkTo("1").IsAssetExists());
}

TEST_F(AssetLinkTest, LoadsInALaterFrameAndThenAtOnce) {
    AssetResource duck("Prefabs/Duck");
    std::string made;
    const auto note = [&](Links::AssetInstance instance) { made += std::get<Ref<SceneObject>>(instance)->Name(); };
    duck.GetInstanceAsync(note);
    EXPECT_EQ(made, "");
    runtime.StepFor(0.1f);
    EXPECT_EQ(made, "Duck");
    duck.GetInstanceAsync(note);
    EXPECT_EQ(made, "DuckDuck");
    note(LinkTo("1").GetInstance());
    EXPECT_EQ(made, "DuckDuckDuck");

    std::optional<std::string> tune;  // the link itself is gone by then
    LinkTo("2").GetWWWAsync([&](std::shared_ptr<const WebRequest> request) { tune = request ? request->Body() : ""; });
    while (!tune) runtime.Step();
    EXPECT_EQ(tune, "la la");
}

TEST_F(AssetLinkTest, ARoutineTakesOneStepAFrameUntilItIsStopped) {
    using namespace AsyncOperationExtension;
    std::string story;
    const auto threeSteps = [&, left = 3]() mutable {
        story += "step ";
        return left-- > 0;
    };
    StartRoutine(Task<>::From(), [&] { story += "ready "; });
    StopRoutine(StartRoutine([] { return true; }, [&] { story += "endless "; }));
    StartRoutine(threeSteps, [&] { story += "done "; });
    for (int frame = 0; frame < 4; ++frame) {
        story += "| ";
        runtime.Step();
    }
    EXPECT_EQ(story, "ready step | step | step | step done | ");
}
