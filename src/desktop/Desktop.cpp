#include "desktop/Desktop.h"

#include "desktop/ads/HouseAdsSdk.h"
#include "desktop/analytics/JournalAttributionSdk.h"
#include "desktop/analytics/JournalFirebaseSdk.h"
#include "desktop/browser/BrowserPage.h"
#include "desktop/plugins/Plugins.h"
#include "framework/services/Services.h"

#include <malloc.h>

namespace Desktop {

// Left to itself, glibc soon puts even the largest blocks on the heap, where small ones that stay keep their room from
// being used again: after a thousand levels the heap is three times what it holds.
static void KeepHeapCompact() {
    constexpr int megabyte = 1 << 20;
    mallopt(M_MMAP_THRESHOLD, megabyte);
    mallopt(M_TRIM_THRESHOLD, 8 * megabyte);
}

void Install() {
    KeepHeapCompact();
    InstallPlugins();
    BrowserPage::Install();
    Tambrel::Services::CreateServiceSingleton<Analytics::IAttributionSdk>(std::make_shared<JournalAttributionSdk>());
    Tambrel::Services::CreateServiceSingleton<Analytics::IFirebaseSdk>(std::make_shared<JournalFirebaseSdk>());
    HouseAdsSdk::Install();
}

}  // namespace Desktop
