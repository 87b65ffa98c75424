#pragma once
#include "engine/core/Ref.h"
#include "services/screens/IScreenService.h"

#include <vector>

namespace Tambrel {

class IAssetServices;
class PopupAssetService;

class ScreenServiceImpl final : public IScreenService {
public:
    explicit ScreenServiceImpl(IAssetServices& assets);

    ScreenBase& ShowScreen(ScreenType type, const ScreenFilter& closing) override;
    ScreenBase& ShowScreen(ScreenBase& screen, const ScreenFilter& closing) override;
    void DestroyActiveScreens(const ScreenFilter& closing) override;
    bool IsShowingPopup() const override;
    PopupBase& ShowPopup(PopupType type) override;
    void DestroyPopup(PopupBase& popup) override;

private:
    const PopupAssetService& popups;
    std::vector<Engine::Ref<ScreenBase>> currentScreens;  // the newest last
    std::vector<Engine::Ref<PopupBase>> currentPopups;
};

}  // namespace Tambrel
