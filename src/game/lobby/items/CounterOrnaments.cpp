#include "engine/core/Text.h"
#include "engine/scene/Component.h"
#include "engine/scene/Transform.h"
#include "engine/tweens/Tweens.h"
#include "game/lobby/items/LobbyItem.h"
#include "game/lobby/items/LobbyItemEntrances.h"

#include <algorithm>
#include <cmath>

using namespace Engine;

// The ornaments on the counter of the lobby's room. Content alone names these classes.
namespace Tambrel {

// The root and what is below it, as far as their names end like this, in small or capital letters.
std::vector<Ref<Transform>> PartsEndingWith(const Transform& root, std::string_view suffix, bool withInactive) {
    std::vector<Ref<Transform>> parts;
    for (Transform* part : root.Owner().GetAllBelow<Transform>(withInactive)) {
        if (ToLower(part->Name()).ends_with(ToLower(suffix))) parts.emplace_back(part);
    }
    return parts;
}

// Makes one item of many ornaments on the counter, found by the end of their names. They are on while it is.
class CounterItemConverter : public Component, public ILobbyItem {
public:
    static void Describe(Describer<CounterItemConverter>& type);

    const std::string& Id() const override { return itemId; }
    void SetActive(bool isActive) override { Owner().SetActive(isActive); }

    static std::vector<std::string> GetAllItemIds();  // for whoever lays out a room

protected:
    void FindOrnaments(const Transform& parent, std::string_view suffix);

private:
    void OnEnable() override { ShowOrnaments(true); }
    void OnDisable() override { ShowOrnaments(false); }
    void ShowOrnaments(bool areOn);

    std::string itemId;  // set in the template
    std::vector<Ref<Transform>> ornaments;
};

class CounterLightsItemConverter final : public CounterItemConverter {
public:
    static void Describe(Describer<CounterLightsItemConverter>& type);

private:
    void OnWake() override { FindOrnaments(*lightsParent, "_light"); }

    Ref<Transform> lightsParent;  // set in the template
};

class CounterStarsItemConverter final : public CounterItemConverter {
public:
    static void Describe(Describer<CounterStarsItemConverter>& type);

private:
    void OnWake() override { FindOrnaments(*starsParent, "_star"); }

    Ref<Transform> starsParent;  // set in the template
};

// The ornaments of the counter pop up one after the other, from the middle outwards, each with a burst.
class CounterUnlockAnimation : public LobbyItemEntrance {
public:
    static void Describe(Describer<CounterUnlockAnimation>& type) { type.Base<LobbyItemEntrance>(); }

protected:
    void FindOrnaments(const Transform& parent, std::string_view suffix);

private:
    void Enter(const std::string& itemId) override;

    std::vector<Ref<Transform>> ornaments;
};

class CounterLightsUnlockAnimation final : public CounterUnlockAnimation {
public:
    static void Describe(Describer<CounterLightsUnlockAnimation>& type);

private:
    void OnWake() override;

    Ref<Transform> lightsParent;  // set in the template
};

class CounterStarsUnlockAnimation final : public CounterUnlockAnimation {
public:
    static void Describe(Describer<CounterStarsUnlockAnimation>& type);

private:
    void OnWake() override;

    Ref<Transform> starsParent;  // set in the template
};

void CounterItemConverter::Describe(Describer<CounterItemConverter>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(CounterItemConverter, itemId);
}

std::vector<std::string> CounterItemConverter::GetAllItemIds() { return LobbyItem::GetItemIds(); }

void CounterItemConverter::FindOrnaments(const Transform& parent, std::string_view suffix) {
    ornaments = PartsEndingWith(parent, suffix, true);
}

void CounterItemConverter::ShowOrnaments(bool areOn) {
    for (const Ref<Transform>& ornament : ornaments) {
        if (ornament) ornament->Owner().SetActive(areOn);  // when the room goes, they may have gone first
    }
}

void CounterLightsItemConverter::Describe(Describer<CounterLightsItemConverter>& type) {
    type.Base<CounterItemConverter>();
    ENGINE_FIELDS(CounterLightsItemConverter, lightsParent);
}
ENGINE_REGISTER(CounterLightsItemConverter);

void CounterStarsItemConverter::Describe(Describer<CounterStarsItemConverter>& type) {
    type.Base<CounterItemConverter>();
    ENGINE_FIELDS(CounterStarsItemConverter, starsParent);
}
ENGINE_REGISTER(CounterStarsItemConverter);

void CounterUnlockAnimation::FindOrnaments(const Transform& parent, std::string_view suffix) {
    ornaments = PartsEndingWith(parent, suffix, false);
    std::ranges::stable_sort(ornaments, {}, [this](const Ref<Transform>& ornament) {
        return std::abs(Pose().PointToLocal(ornament->Position()).x);
    });
}

void CounterUnlockAnimation::Enter(const std::string& itemId) {
    constexpr float secondsToTheLast = 1.9f, popSeconds = 0.1f;
    Tweens::Kill(this);
    const Sequence pops = Tweens::Sequence().Tagged(this);
    const float gaps = std::max(static_cast<float>(ornaments.size()) - 1, 1.0f);  // a single one comes at once
    for (size_t i = 0; i < ornaments.size(); ++i) {
        const Ref<Transform> ornament = ornaments[i];
        const float time = secondsToTheLast * static_cast<float>(i) / gaps;
        ornament->SetLocalScale(Vector3(0));
        pops.Insert(time, Tweens::For(ornament).ScaleTo(1.0f, popSeconds));
        pops.InsertCallback(time, [this, ornament, itemId] { PlaySpawnVfx(*ornament, itemId); });
    }
}

void CounterLightsUnlockAnimation::Describe(Describer<CounterLightsUnlockAnimation>& type) {
    type.Base<CounterUnlockAnimation>();
    ENGINE_FIELDS(CounterLightsUnlockAnimation, lightsParent);
}
ENGINE_REGISTER(CounterLightsUnlockAnimation);

void CounterLightsUnlockAnimation::OnWake() {
    CounterUnlockAnimation::OnWake();
    FindOrnaments(*lightsParent, "_light");
}

void CounterStarsUnlockAnimation::Describe(Describer<CounterStarsUnlockAnimation>& type) {
    type.Base<CounterUnlockAnimation>();
    ENGINE_FIELDS(CounterStarsUnlockAnimation, starsParent);
}
ENGINE_REGISTER(CounterStarsUnlockAnimation);

void CounterStarsUnlockAnimation::OnWake() {
    CounterUnlockAnimation::OnWake();
    FindOrnaments(*starsParent, "_star");
}

}  // namespace Tambrel
