#include "ui/framework/widgets/Spinner.h"

#include "engine/scene/SceneObject.h"

using namespace Engine;

namespace Tambrel {

void Spinner::Describe(Describer<Spinner>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Spinner, speed);
}
ENGINE_REGISTER(Spinner);

void Spinner::Show() { Owner().SetActive(true); }
void Spinner::Hide() { Owner().SetActive(false); }
void Spinner::OnUpdate() { Pose().Rotate(Direction::Forward, speed); }

}  // namespace Tambrel
