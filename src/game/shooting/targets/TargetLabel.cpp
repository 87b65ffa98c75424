#include "game/shooting/targets/TargetLabel.h"

#include "engine/text/WorldLabel.h"

using namespace Engine;

namespace Tambrel {

void TargetLabel::Describe(Describer<TargetLabel>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(TargetLabel, label);
}
ENGINE_REGISTER(TargetLabel);

void TargetLabel::SetText(const std::string& text) { label->text = text; }

}  // namespace Tambrel
