#include "services/assets/CopyOfTemplate.h"

#include "engine/resources/ContentProblem.h"
#include "engine/resources/Resources.h"

using namespace Engine;

namespace Tambrel {

void RaiseForMissingTemplate(const std::string& path) {
    ContentProblem::Raise({path + ".yaml", "", "", "There is no such template."});
}

SceneObject& CopyOfTemplate(const std::string& path, Transform* parent) {
    const auto found = Resources::Load<Template>(path);
    if (!found) RaiseForMissingTemplate(path);
    return Instantiate(found->Root(), parent);
}

}  // namespace Tambrel
