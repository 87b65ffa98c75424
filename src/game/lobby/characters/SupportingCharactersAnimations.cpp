#include "game/lobby/characters/SupportingCharactersAnimations.h"

#include "engine/maths/Random.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/Paths.h"

using namespace Engine;

namespace Tambrel {

void SupportingCharactersAnimations::Describe(Describer<SupportingCharactersAnimations>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(SupportingCharactersAnimations, startWalkFatCat, middleWalkFatCat, finishWalkFatCat, ballRoot,
                  startFlyCrow, placeCrowSits, finishFlyCrow, crowCounterAnimations);
}
ENGINE_REGISTER(SupportingCharactersAnimations);

template <class T>
T& SupportingCharactersAnimations::CreateCharacter(const std::string& path, Transform& parent) {
    T& created = CopyOfTemplate<T>(path, &parent);
    character = &created.Owner();
    return created;
}

void SupportingCharactersAnimations::ResetCharacters() {
    namespace Guests = Paths::SupportingCharacters;
    if (character) character->Destroy();
    switch (Random::Shared().Int(0, 5)) {
        case 0:
        case 1: {
            auto& cat = CreateCharacter<FatCatAnimationsController>(Guests::FatCat, Pose());
            cat.Initialize(*startWalkFatCat, *middleWalkFatCat, *finishWalkFatCat);
            return cat.Walk();
        }
        case 2: {
            auto& crow = CreateCharacter<CrowAnimationsController>(Guests::Crow, Pose());
            crow.Initialize(*startFlyCrow, *placeCrowSits, *finishFlyCrow);
            return crow.Fly();
        }
        case 3: {
            auto& crow = CreateCharacter<CrowCounterAnimationsController>(Guests::CrowCounter, Pose());
            crow.Initialize(crowCounterAnimations);
            return crow.Appear();
        }
        default: return CreateCharacter<BallAnimationsController>(Guests::Ball, *ballRoot).PlayJump(true);
    }
}

}  // namespace Tambrel
