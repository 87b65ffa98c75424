#pragma once
#include <vector>

namespace Engine {
class SceneObject;
}

namespace Tambrel {

struct AdPlacementModel;

// What `GameManager` joins to the game once, as it starts.
namespace GameStart {

void RegisterServiceSettings();  // of analytics, A/B values and ads, which the start-up queue then starts with them
std::vector<AdPlacementModel> CreateInterstitialPlacements();
void AddListeners(Engine::SceneObject& root);

}  // namespace GameStart

}  // namespace Tambrel
