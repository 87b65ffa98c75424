#include "desktop/Desktop.h"

#include "desktop/ads/HouseAdsSdk.h"
#include "desktop/analytics/JournalAttributionSdk.h"
#include "desktop/analytics/JournalFirebaseSdk.h"
#include "desktop/browser/BrowserPage.h"
#include "desktop/plugins/Plugins.h"
#include "framework/services/Services.h"

namespace Desktop {

void Install() {
    InstallPlugins();
    BrowserPage::Install();
    Tambrel::Services::CreateServiceSingleton<Analytics::IAttributionSdk>(std::make_shared<JournalAttributionSdk>());
    Tambrel::Services::CreateServiceSingleton<Analytics::IFirebaseSdk>(std::make_shared<JournalFirebaseSdk>());
    HouseAdsSdk::Install();
}

}  // namespace Desktop
