#include "device/activity/XqApplicationStateRegister.h"

#include "device/activity/XqActivity.h"
#include "engine/core/Run.h"

namespace Tambrel {

PluginEvent<bool>& XqApplicationStateRegister::OnApplicationEnteredBackground() {
    struct Register {
        bool isInitialized = false;
        PluginEvent<bool> enteredBackground{[this] {
            if (!isInitialized) XqActivity::OnChangeVisibleState().Add(&ApplicationChangedState);
            isInitialized = true;
        }};
    };
    static Engine::PerRun<Register> state;
    return state->enteredBackground;
}

void XqApplicationStateRegister::ApplicationChangedState(bool visible) {
    OnApplicationEnteredBackground().Raise(!visible);
}

}  // namespace Tambrel
