/*
 * Declares the sources of everything that a level is put together from, split by kind of thing. A
 * value of an enumeration, or in one case a path, says which one is wanted. Methods that
 * instantiate return a reference to something now in the scene, and methods that load return a
 * shared pointer to something that isn't. The classes add no fields to their base, and what they
 * return is only declared ahead here, so whoever uses a result has to include its full type.
 */
#pragma once
#include "services/assets/AssetServiceBase.h"
#include "services/data/JudgesData.h"
#include "services/inventory/InventoryItem.h"
#include "services/levels/LevelInfo.h"

#include <memory>
#include <string>

namespace Engine {
class Picture;
class SceneObject;
class Spline;
class Template;
class Transform;
}  // namespace Engine

// What a level is made of. A thing whose template is missing is an error that names the template.
namespace Tambrel {

class Cannon;
class CannonAngle;
class GrindablesRack;
class Grinder;
class LevelController;

class LevelAssetService : public AssetServiceBase {
public:
    // The place, with a new LevelController on its root.
    LevelController& InstantiateLevel(EnvironmentType environment, Engine::Transform* parent) const;
    Engine::Spline& InstantiateShotCurve(const std::string& path, Engine::Transform* parent) const;
    // Takes no type, as the same bar serves every environment.
    CannonAngle& InstantiateCannonAngleBar(Engine::Transform* parent) const;
};

class GrindableAssetService : public AssetServiceBase {
public:
    // Returns the bare object, so the caller has to look up the components that it needs.
    Engine::SceneObject& InstantiateGrindable(GrindableType type, Engine::Transform* parent) const;
};

class GrinderAssetService : public AssetServiceBase {
public:
    Grinder& InstantiateGrinder(GrinderSkinType skin, Engine::Transform* parent) const;
};

class CannonAssetService : public AssetServiceBase {
public:
    Cannon& InstantiateCannon(CannonSkinType skin, Engine::Transform* parent) const;
};

class TargetAssetService : public AssetServiceBase {
public:
    Engine::SceneObject& InstantiateTarget(TargetType type, Engine::Transform* parent) const;
};

// A boss is named by its `TargetType`, the same type that picks a target's template.
class BossAssetService : public AssetServiceBase {
public:
    std::shared_ptr<Engine::Picture> LoadIntroIcon(TargetType boss) const;
    GrindablesRack& InstantiateRack(Engine::Transform* parent) const;
};

class JudgeAssetService : public AssetServiceBase {
public:
    // Only this service can be given a pool here, as the others don't take over their base's
    // constructors. Without an argument it has none.
    explicit JudgeAssetService(TemplatePool* pool = nullptr) : AssetServiceBase(pool) {}

    std::shared_ptr<Engine::Template> LoadJudge(JudgeType type) const;
    std::shared_ptr<Engine::Template> LoadJudgeItem(JudgeItemType type) const;
};

}  // namespace Tambrel
