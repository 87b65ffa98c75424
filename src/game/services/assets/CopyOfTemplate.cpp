#include "game/services/assets/CopyOfTemplate.h"

#include "engine/resources/Resources.h"

using namespace Engine;

namespace Tambrel {

SceneObject& CopyOfTemplate(const std::string& path, Transform* parent) {
    const auto found = Resources::Load<Template>(path);
    if (!found) throw InvalidOperation("There is no template " + path + ".");
    return Instantiate(found->Root(), parent);
}

}  // namespace Tambrel
