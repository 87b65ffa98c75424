#pragma once
#include <cstdint>

namespace Host {

// Plugins and lifecycle handlers of higher layers start first and stop last. Any other number is a layer as well.
enum class AppHostLayer : int32_t {
    Application = 0,
    PreApplication = 10,
    PostInternal = 90,
    Internal = 100,
    Default = Application,
};

}  // namespace Host
