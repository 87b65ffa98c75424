#pragma once
#include "engine/core/Ref.h"
#include "game/services/screens/IScreenService.h"

#include <vector>

namespace Tambrel {

class ScreenServiceImpl final : public IScreenService {
public:
    bool HasScreen(ScreenType type) const override;
    ScreenBase& ShowScreen(ScreenType type, const ScreenFilter& closing) override;
    ScreenBase& ShowScreen(ScreenBase& screen, const ScreenFilter& closing) override;
    void DestroyActiveScreens(const ScreenFilter& closing) override;
    bool IsShowingPopup() const override;
    PopupBase& ShowPopup(PopupType type) override;
    void DestroyPopup(PopupBase& popup) override;

private:
    std::vector<Engine::Ref<ScreenBase>> currentScreens;  // the newest last
    std::vector<Engine::Ref<PopupBase>> currentPopups;
};

}  // namespace Tambrel
