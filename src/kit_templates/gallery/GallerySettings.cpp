#include "kit_templates/gallery/GallerySettings.h"

#include "framework/services/Services.h"
#include "framework/state/IStatisticsManager.h"

using namespace Tambrel;

namespace Kit {

void GallerySettings::AddCurrency(int delta) {
    if (addCurrency) return addCurrency(delta);
    auto& player = Services::GetRequiredService<IStatisticsManager>();
    player.SetSoftCurrency(player.SoftCurrency() + delta);
}

int GallerySettings::GetCurrency() const {
    return getCurrency ? getCurrency() : Services::GetRequiredService<IStatisticsManager>().SoftCurrency();
}

}  // namespace Kit
