#pragma once

namespace Engine {

// Whether the engine may report on its own use. Ours has nothing to report, so the switch only keeps its position.
struct EngineAnalytics {
    static inline bool isEnabled = true;
};

}  // namespace Engine
