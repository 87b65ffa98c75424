#include "kit/items/UiItemStateObservers.h"

namespace Kit {

ENGINE_REGISTER(UiItemShowStateObserver);
ENGINE_REGISTER(UiItemHideStateObserver);

}  // namespace Kit
