#pragma once
#include "engine/tasks/Cancellation.h"
#include "engine/tasks/Task.h"

namespace CrossPromo {

// The campaign that brought this player. Once it is known, it is kept for all later runs.
class CrossPromoCampaign {
public:
    static std::string CampaignName();
    static void SetCampaignName(const std::string& name);

    // The kept one at once. Else what the attribution service says after 5 seconds, or an empty one when that has said
    // nothing after 10 more.
    static Engine::Task<std::string> GetCampaignName(Engine::CancellationSignal signal = {});
};

}  // namespace CrossPromo
