/*
 * Makes the parts of a level from templates that are picked by environment, type or skin. There
 * are two kinds of result. Most methods put a copy into the scene under the given parent and
 * return it, or the component wanted from it. The boss icon and the judges are only loaded, and
 * using them is left to the caller.
 */
#include "game/assets/PlayAssets.h"

#include "engine/drawing/Picture.h"
#include "engine/meshes/Spline.h"
#include "game/grinding/Grinder.h"
#include "game/level/LevelController.h"
#include "game/level/modes/GrindablesRack.h"
#include "game/shooting/cannon/Cannon.h"
#include "game/shooting/cannon/CannonBars.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/Paths.h"

using namespace Engine;

namespace Tambrel {

// The controller is added in code, so the environment's template needn't have one. The grinder,
// the cannon and the other parts asked for by component have to bring theirs in the template.
LevelController& LevelAssetService::InstantiateLevel(EnvironmentType environment, Transform* parent) const {
    return CopyOfTemplate(Paths::Levels::Get(environment), parent).Add<LevelController>();
}

// The only path here that comes from the caller; it has to lead to a template with a `Spline`.
Spline& LevelAssetService::InstantiateShotCurve(const std::string& path, Transform* parent) const {
    return CopyOfTemplate<Spline>(path, parent);
}

CannonAngle& LevelAssetService::InstantiateCannonAngleBar(Transform* parent) const {
    return CopyOfTemplate<CannonAngle>(Paths::Levels::CannonAngleBar, parent);
}

SceneObject& GrindableAssetService::InstantiateGrindable(GrindableType type, Transform* parent) const {
    return CopyOfTemplate(Paths::Grindables::Get(type), parent);
}

Grinder& GrinderAssetService::InstantiateGrinder(GrinderSkinType skin, Transform* parent) const {
    return CopyOfTemplate<Grinder>(Paths::Skins::GetGrinderSkin(skin), parent);
}

Cannon& CannonAssetService::InstantiateCannon(CannonSkinType skin, Transform* parent) const {
    return CopyOfTemplate<Cannon>(Paths::Skins::GetCannonSkin(skin), parent);
}

SceneObject& TargetAssetService::InstantiateTarget(TargetType type, Transform* parent) const {
    return CopyOfTemplate(Paths::Targets::Get(type), parent);
}

std::shared_ptr<Picture> BossAssetService::LoadIntroIcon(TargetType boss) const {
    return LoadSprite(Paths::Icons::BossIntro(boss));
}

GrindablesRack& BossAssetService::InstantiateRack(Transform* parent) const {
    return CopyOfTemplate<GrindablesRack>(Paths::Objects::Rack, parent);
}

// This gives the template itself, not a copy, so nothing appears in the scene yet. Check it for
// null before copying, as is done elsewhere with the result of `LoadTemplate`.
std::shared_ptr<Template> JudgeAssetService::LoadJudge(JudgeType type) const {
    return LoadTemplate(Paths::Judges::GetCharacter(type));
}
std::shared_ptr<Template> JudgeAssetService::LoadJudgeItem(JudgeItemType type) const {
    return LoadTemplate(Paths::Judges::GetItem(type));
}

}  // namespace Tambrel
