/*
 * Loads a template by its path and places a copy of its root under the parent.
 */
#include "game/services/assets/CopyOfTemplate.h"

#include "engine/resources/ContentProblem.h"
#include "engine/resources/Resources.h"

using namespace Engine;

namespace Tambrel {

SceneObject& CopyOfTemplate(const std::string& path, Transform* parent) {
    const auto found = Resources::Load<Template>(path);
    // Raise does not return, so found is not null below.
    if (!found) ContentProblem::Raise({path + ".yaml", "", "", "There is no such template."});
    return Instantiate(found->Root(), parent);
}

}  // namespace Tambrel
