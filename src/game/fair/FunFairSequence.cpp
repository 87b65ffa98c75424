#include "game/fair/FunFairSequence.h"

#include "services/SceneRoots.h"

namespace Tambrel {

PlaceNewTrophySequenceStep::PlaceNewTrophySequenceStep(ITrophiesService& trophies, IGameEventService& events,
                                                       TrophyRoots& roots, TrophyType type)
    : PlaceNewTrophyStep(
          InstantiateTrophy(trophies, type, trophies.GetLevelTrophy(type), SceneRoots::Instance().Game.Get()), type,
          roots, trophies, events.FunFairEvents.TrophyAppeared) {}

}  // namespace Tambrel
