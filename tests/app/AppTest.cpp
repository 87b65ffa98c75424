#include "app/App.h"

#include "TestFolder.h"
#include "app/GameOptions.h"
#include "engine/drawing/Picture.h"
#include "engine/resources/Resources.h"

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

TEST(GameOptions, ThePlayersFolderNeverLiesInTheWorkingDirectory) {
    setenv("HOME", "/home/ada", 1);
    setenv("XDG_DATA_HOME", "", 1);
    EXPECT_EQ(GameOptions::Read({}).save, "/home/ada/.local/share/tambrel");
    EXPECT_EQ(GameOptions::Read({"--scene", "Sample"}).save, "/home/ada/.local/share/tambrel/Scenes/Sample");
    EXPECT_EQ(GameOptions::Read({"--save", "here"}).save, "here");
    EXPECT_THROW(GameOptions::Read({"--save"}), FormatError);
    EXPECT_THROW(GameOptions::Read({"--fast"}), FormatError);
}
