#pragma once

namespace DevMenu {

// The gesture that opens the menus. A desktop has a key instead.
class FourFingers {
public:
    static bool AreDown();
    static bool WereLiftedTogether();
    static bool WasKeyPressed();  // F1
};

}  // namespace DevMenu
