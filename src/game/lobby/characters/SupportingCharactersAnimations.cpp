#include "game/lobby/characters/SupportingCharactersAnimations.h"

#include "engine/maths/Random.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/Paths.h"

using namespace Engine;

namespace Tambrel {

void SupportingCharactersAnimations::Describe(Describer<SupportingCharactersAnimations>& type) {
    type.Base<Component>();
    type.Field("startWalkFatCat", &SupportingCharactersAnimations::startWalkFatCat);
    type.Field("middleWalkFatCat", &SupportingCharactersAnimations::middleWalkFatCat);
    type.Field("finishWalkFatCat", &SupportingCharactersAnimations::finishWalkFatCat);
    type.Field("ballRoot", &SupportingCharactersAnimations::ballRoot);
    type.Field("startFlyCrow", &SupportingCharactersAnimations::startFlyCrow);
    type.Field("placeCrowSits", &SupportingCharactersAnimations::placeCrowSits);
    type.Field("finishFlyCrow", &SupportingCharactersAnimations::finishFlyCrow);
    type.Field("crowCounterAnimations", &SupportingCharactersAnimations::crowCounterAnimations);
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
