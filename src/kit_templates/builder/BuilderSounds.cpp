#include "kit_templates/builder/BuilderSounds.h"

#include "device/sound/ISoundManager.h"
#include "framework/services/Services.h"

namespace Kit::Builder {

void PlayBuilderSound(const std::string& key) {
    auto* sounds = Tambrel::Services::GetService<Tambrel::ISoundManager>();
    if (sounds && !key.empty()) sounds->Play(key);
}

}  // namespace Kit::Builder
