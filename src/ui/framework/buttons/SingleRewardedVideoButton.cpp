#include "ui/framework/buttons/SingleRewardedVideoButton.h"

namespace Tambrel {

ENGINE_REGISTER(SingleRewardedVideoButton);

}  // namespace Tambrel
