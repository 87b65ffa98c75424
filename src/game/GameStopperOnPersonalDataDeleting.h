#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Tambrel {

struct PrivacyPersonalDataDeletingDetected;

// Stops the game for good when the player has their personal data deleted: playing on would collect more of it.
class GameStopperOnPersonalDataDeleting final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GameStopperOnPersonalDataDeleting>& type) { type.Base<Component>(); }

private:
    void OnEnable() override;
    void OnDisable() override { deletingDetected.End(); }
    void Stop(const PrivacyPersonalDataDeletingDetected&);

    Engine::Subscription deletingDetected;
};

}  // namespace Tambrel
