#include "engine/scene/Need.h"

#include "engine/resources/ContentProblem.h"
#include "engine/scene/Origin.h"

namespace Engine {

void BlameTemplateOf(const SceneObject& object, std::string field, std::string message) {
    const std::string file = Origin::Of(object);
    ContentProblem::Raise({file.empty() ? "No template" : file, object.Path(), std::move(field), std::move(message)});
}

void Details::BlameForMissing(const SceneObject& object, const std::string& fullName, const char* where) {
    BlameTemplateOf(object, "", "There is no " + std::string(TypeNames::ShortName(fullName)) + " " + where + ".");
}

}  // namespace Engine
