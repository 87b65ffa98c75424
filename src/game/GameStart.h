#pragma once
#include <vector>

namespace Engine {
class SceneObject;
}

namespace Tambrel {

struct AdPlacementModel;

// How ads, analytics and A/B values are wired to the game. `GameManager` does it once, as it starts.
namespace GameStart {

// The start-up queue starts the three services with these settings.
void RegisterServiceSettings(const std::vector<AdPlacementModel>& placements);
std::vector<AdPlacementModel> CreateInterstitialPlacements();  // each is switched on by an A/B value
void AddListeners(Engine::SceneObject& root);  // some show ads at the game's events, or report them to analytics

}  // namespace GameStart

}  // namespace Tambrel
