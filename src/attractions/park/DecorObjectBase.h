#pragma once
#include "attractions/park/ParkTypes.h"
#include "engine/scene/Component.h"

#include <memory>
#include <optional>
#include <vector>

namespace Engine {
class ParticleSystem;
class Picture;
}  // namespace Engine

namespace Kit {

// One piece of a decoration.
class DecorItem final : public Engine::Component {
public:
    static void Describe(Engine::Describer<DecorItem>& type);

    std::string GetName() const { return "decor_" + Name(); }  // under which it is remembered

    void SetActive(bool active) { root->Owner().SetActive(active); }
    void Open();  // grows from the ground, once the camera has had time to come

private:
    // Set in the template
    Engine::Ref<Engine::Transform> root;
    std::vector<Engine::Ref<Engine::ParticleSystem>> showVfx;
};

// A decoration of a park, which the player puts together piece by piece. The subclass knows which pieces are there.
class DecorObjectBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<DecorObjectBase>& type);

    virtual void Initialize(const std::string& newLocationId);  // by its location
    void UpdateStatus();
    void UpdateDecorItems();
    // Adds the next piece, if there is one. The placement is that of the video that paid for it; empty when it was
    // free.
    void OpenItem(const std::string& placement);

    const std::string& LocationId() const { return locationId; }
    DecorObjectStatus Status() const { return status; }
    const std::shared_ptr<Engine::Picture>& Icon() const { return icon; }

    const std::vector<Engine::Ref<DecorItem>>& DecorItems() const;
    int ItemCount() const { return static_cast<int>(DecorItems().size()); }
    int ItemCompletedCount() const;
    bool IsObjectCompleted() const { return ItemCompletedCount() == ItemCount(); }

private:
    virtual bool IsLocationUnlocked() const = 0;
    virtual bool IsCompleted(const DecorItem& item) const = 0;
    virtual void Complete(const DecorItem& item) = 0;
    virtual void OnItemOpened(const DecorItem& item, const std::string& placement) = 0;

    std::shared_ptr<Engine::Picture> icon;  // set in the template

    std::string locationId;
    DecorObjectStatus status = DecorObjectStatus::None;
    mutable std::optional<std::vector<Engine::Ref<DecorItem>>> decorItems;
};

}  // namespace Kit
