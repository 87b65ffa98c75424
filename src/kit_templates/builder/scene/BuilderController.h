#pragma once
#include "engine/scene/Component.h"

#include <memory>
#include <optional>

namespace Engine {
class Camera;
class Template;
}  // namespace Engine

namespace Kit::Builder {

class ItemGroup;
class LocationController;

// Where an item stands.
struct ItemQueryData {
    std::string itemId;
    LocationController* parentLocationController;
    ItemGroup* itemGroup;
};

// The root of a park.
class BuilderController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<BuilderController>& type);

    static Engine::Ref<BuilderController> Instance();  // the last that was made
    static Engine::Transform* GameRoot();              // what the game has given the builder to make things below

    Engine::Camera& BuilderCamera() const { return *fairCamera; }
    const Engine::Template* LocationUnlockVfx() const { return locationUnlockVfx.get(); }

    std::optional<ItemQueryData> QueryItem(const std::string& itemId) const;
    LocationController* FindLocationController(const std::string& locationId) const;

private:
    void OnWake() override;

    // Set in the template
    std::shared_ptr<Engine::Template> locationUnlockVfx;
    Engine::Ref<Engine::Camera> fairCamera;

    std::vector<Engine::Ref<LocationController>> locationItemsControllers;
};

}  // namespace Kit::Builder
