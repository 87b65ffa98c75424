#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// The store that a build is made for.
ENGINE_ENUM(AndroidTarget, int, None = 0, GooglePlay = 1, Amazon = 2, Samsung = 3, Huawei = 4)

struct PlatformInfo {
    static constexpr Tambrel::AndroidTarget AndroidTarget = Tambrel::AndroidTarget::GooglePlay;
};

}  // namespace Tambrel
