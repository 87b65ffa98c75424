#include "game/lobby/characters/MainCharacter.h"

#include "services/abtests/AbTestData.h"

using namespace Engine;

namespace Tambrel {

void MainCharacter::Describe(Describer<MainCharacter>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(MainCharacter, characters);
}
ENGINE_REGISTER(MainCharacter);

void MainCharacter::OnWake() {
    for (const auto& [type, character] : characters)
        character->SetActive(type == AbTestData::Instance().mainCharacterType);
}

}  // namespace Tambrel
