#include "engine/resources/Template.h"

#include "engine/scene/TreeCopy.h"

namespace Engine {

Template::Template(SceneObject& root) : root(&root) {}
Template::~Template() { TreeCopy::Discard(*root); }

}  // namespace Engine
