/*
 * Gives each test a content folder of its own and a runtime, and turns YAML text into live scene
 * objects by writing, loading and instantiating it.
 */
#pragma once
#include "TestFolder.h"
#include "engine/loop/Runtime.h"
#include "engine/resources/Resources.h"
#include "engine/scene/TreeCopy.h"

#include <gtest/gtest.h>

// A run whose content is what the test writes.
struct KitContentTest : testing::Test {
    KitContentTest() { Engine::Resources::SetRoot(folder); }

    Engine::SceneObject& Make(const std::string& yaml) {
        // A new number for each call keeps one test's templates apart.
        const std::string name = "Made" + std::to_string(++made);
        folder.Write(name + ".yaml", yaml);
        return Engine::Instantiate(Engine::Resources::Load<Engine::Template>(name)->Root());
    }

    // Declared before the runtime, so it is destroyed after it.
    TestFolder folder;
    Engine::Runtime runtime;
    int made = 0;
};
