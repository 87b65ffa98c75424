#include "ui/screens/hud/LevelLabel.h"

#include "engine/scene/Need.h"
#include "engine/text/Format.h"
#include "engine/text/Label.h"
#include "services/ServicesHub.h"
#include "services/player/IPlayerDataService.h"

using namespace Engine;

namespace Tambrel {

void LevelLabel::Describe(Describer<LevelLabel>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(LevelLabel, text);
}
ENGINE_REGISTER(LevelLabel);

void LevelLabel::OnWake() {
    Need<Label>(*this).SetText(Format(text, ServicesHub::Instance().PlayerDataService().CurrentLevel()));
}

}  // namespace Tambrel
