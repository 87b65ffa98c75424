#pragma once
#include "engine/core/Event.h"
#include "engine/maths/Colour.h"
#include "engine/scene/Component.h"
#include "services/inventory/InventoryItem.h"

#include <optional>

namespace Engine {
class WorldLabel;
}

namespace Tambrel {

// One target of the level's row: its place, its kind, and how much of a shot it takes to break it.
// The factories add it to each target that they make.
class TargetDef final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TargetDef>& type) { type.Base<Component>(); }

    struct Values {
        int Index = 0;  // in the row, from the nearest on
        Tambrel::TargetType TargetType = Tambrel::TargetType::None;
        float Health = 0;                          // 0 breaks at the first touch
        bool IsFinish = false;                     // one of the last, which the player hopes to reach
        float DistanceFromStart = 0;               // from the cannon; 0 where it doesn't count
        std::optional<Engine::Colour> LevelColor;  // the walls take it when this target is hit
    };
    void Initialize(const Values& newValues);

    int Index() const { return values.Index; }
    Tambrel::TargetType TargetType() const { return values.TargetType; }
    float Health() const { return values.Health; }
    bool IsFinish() const { return values.IsFinish; }
    float DistanceFromStart() const { return values.DistanceFromStart; }
    const std::optional<Engine::Colour>& LevelColor() const { return values.LevelColor; }
    int KeysReward() const { return IsKey(values.TargetType) ? 1 : 0; }

    void DecreaseHealth(float amount);  // never below 0
    // From then on shots fly through it.
    bool WasHealthDecreasedToZero() const { return wasHealthDecreasedToZero; }

    Engine::Event<TargetDef&, float> HealthChanged;  // with the health before

private:
    Values values;
    bool wasHealthDecreasedToZero = false;
};

// Marks the one collider of a target that a shot must touch. Without this mark every collider of the target counts.
class TargetHitCollider final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TargetHitCollider>& type) { type.Base<Component>(); }
};

// What a target sounds like when it breaks. None is whatever is hard: pottery, glass, tin.
ENGINE_ENUM(TargetSoundType, int, None = 0, Organic = 1, Wood = 2)

// Stands on a target's template, for whoever plays the sounds.
class TargetSound final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TargetSound>& type);

    Tambrel::TargetSoundType TargetSoundType() const { return targetSoundType; }

private:
    Tambrel::TargetSoundType targetSoundType = Tambrel::TargetSoundType::None;
};

// Tells the player how far away the target is.
class TargetLabel final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TargetLabel>& type);

    void SetText(const std::string& text);

private:
    Engine::Ref<Engine::WorldLabel> label;
};

}  // namespace Tambrel
