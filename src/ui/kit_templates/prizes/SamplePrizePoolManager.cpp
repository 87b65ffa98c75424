/*
 * Registers the sample prize pool with the engine's class descriptions.
 */
#include "ui/kit_templates/prizes/SamplePrizePoolManager.h"

namespace Kit {

ENGINE_REGISTER(SamplePrizePoolManager);

}  // namespace Kit
