#include "game/grinding/input/StickInputRepository.h"

#include "engine/core/Run.h"
#include "game/grinding/input/StickInput.h"
#include "services/ServicesHub.h"
#include "services/overrides/IUaService.h"

using namespace Engine;

namespace Tambrel {

StickInputRepository& StickInputRepository::Instance() {
    static PerRun<StickInputRepository> instance;
    return *instance;
}

StickInputRepository::StickInputRepository()
    : controlsChanged(ServicesHub::Instance().UaService().Input().OnUpdated.Subscribe(
          [this](const Ua::IInput&) { RefreshMode(); })) {}

void StickInputRepository::Add(IStickInput& stick) {
    if (std::ranges::find(sticks, &stick) != sticks.end()) throw InvalidOperation("The stick is there already.");
    sticks.push_back(&stick);
    RefreshMode();
}

void StickInputRepository::Remove(IStickInput& stick) { std::erase(sticks, &stick); }

void StickInputRepository::RefreshMode() {
    activeMode = GetInputMode(resolver.ResolveControlMode());
    if (activeMode == InputMode::None) activeMode = InputMode::InvisibleStick;
    for (IStickInput* stick : std::vector(sticks)) {
        if (stick->Mode() == activeMode) stick->Show();
        else stick->Hide();
    }
}

const IStickInput* StickInputRepository::Input() const {
    const auto found = std::ranges::find(sticks, activeMode, &IStickInput::Mode);
    return !isActive || found == sticks.end() ? nullptr : *found;
}

}  // namespace Tambrel
