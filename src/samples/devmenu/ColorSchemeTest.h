#pragma once
#include "devmenu/v1/BaseDevContent.h"

namespace DevMenu {

class TestCanvas final : public V1::BaseDevContent {
public:
    TestCanvas() { AddColorSchemeWidget(); }
};

// Builds the first menu with two editors of its colour schemes.
class ColorSchemeTestMain final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ColorSchemeTestMain>& type) { type.Base<Component>(); }

private:
    void OnStart() override;

    std::unique_ptr<TestCanvas> content;
};

}  // namespace DevMenu
