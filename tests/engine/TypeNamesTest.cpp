/*
 * Checks how the registry of types finds a class or an enumeration by name when several namespaces
 * use the same one. The first test relies on names registered at start-up, while the second adds a
 * clash inside the engine's own namespace.
 */
#include "engine/describe/TypeNames.h"

#include "engine/describe/Class.h"

#include <gtest/gtest.h>

namespace SomeArea {
struct Camera {};  // as the engine has one
ENGINE_REGISTER(Camera);
ENGINE_ENUM(Layer, int, Top)
}  // namespace SomeArea

namespace Engine::Elsewhere {
// Not registered here, or the first test would already find the name doubled.
struct Camera {};
}  // namespace Engine::Elsewhere

using namespace Engine;

TEST(TypeNames, AnotherAreasNamesakeIsFoundOnlyWithItsNamespace) {
    EXPECT_EQ(Class::Find("Camera")->FullName(), "Engine.Camera");
    EXPECT_EQ(Class::Find("SomeArea.Camera"), &ClassOf<SomeArea::Camera>());
    EXPECT_EQ(Enumeration::Find("SomeArea.Layer"), &EnumOf<SomeArea::Layer>());
    EXPECT_NE(Enumeration::Find("Layer"), &EnumOf<SomeArea::Layer>());
    EXPECT_TRUE(Class::DoubledNames().empty());
}

// In a process of its own, because nothing that was registered ever goes.
TEST(TypeNames, ADoubledNameIsAnErrorInsteadOfASilentWinner) {
    const auto doubleIt = [] {
        Class::Register(&ClassOf<Elsewhere::Camera>);
        try {
            // Finding the name has to throw. If it returns, the child process doesn't exit and the
            // test fails.
            Class::Find("Camera");
        } catch (const InvalidOperation&) {
            std::_Exit(Class::DoubledNames() == std::vector<std::string>{"Camera"} ? 0 : 1);
        }
    };
    EXPECT_EXIT(doubleIt(), testing::ExitedWithCode(0), "");
}
