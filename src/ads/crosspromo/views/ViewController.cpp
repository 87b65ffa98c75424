#include "ads/crosspromo/views/ViewController.h"

#include "ads/crosspromo/CrossPromoDebug.h"
#include "ads/crosspromo/views/AdVideoPlayer.h"
#include "analytics/attribution/XqAdjustManager.h"
#include "engine/app/Application.h"
#include "engine/core/Text.h"
#include "engine/web/WebAddress.h"

using namespace Engine;

namespace CrossPromo {

static bool IsStoreAddress(const std::string& address) {
    const std::string lower = ToLower(address);
    const bool isOneWord = std::ranges::all_of(address, [](unsigned char letter) { return letter > ' '; });
    return isOneWord && (lower.starts_with("https://") || lower.starts_with("market://"));
}

void ViewController::Describe(Describer<ViewController>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ViewController, videoPlayer);
}

std::string ViewController::AppNameForLabel() const {
    constexpr int mostLetters = 30;  // as in the stores
    std::string name;
    int letters = 0;
    for (const char byte : adContent->AdData().AppName()) {
        const bool beginsLetter = (byte & 0xC0) != 0x80;
        if (beginsLetter && ++letters > mostLetters) return name + "...";
        name += static_cast<unsigned char>(byte) < ' ' ? ' ' : byte;
    }
    return name;
}

void ViewController::StopPlayer() {
    constexpr float watchedFrom = 0.8f;
    AdVideoPlayer* player = videoPlayer.Get();
    if (!player) return;
    wasWatched = wasWatched || player->IsWatched() || player->Progress() >= watchedFrom;
    player->Stop();
}

AdImpressionResult ViewController::StopVideo() {
    StopPlayer();
    const std::shared_ptr<IAdContent> content = std::exchange(adContent, nullptr);

    AdImpressionResult result(AdImpressionStatus::Ok, content->Placement());
    result.IsClicked = isClicked;
    result.IsWatched = std::exchange(wasWatched, false);
    content->SetImpressionResult(result);
    Analytics::XqAdjustManager::LogRichEvent(
        "ingameads", {{"appid", content->AdData().AppId()}, {"creativeid", content->AdData().PromotionName()}});
    return result;
}

void ViewController::OpenStore(const std::string& storeId, const std::string& storeUrl) {
    const auto log = [](const std::string& message) { CrossPromoDebug::Log(CrossPromoDebug::Tags::AdSource, message); };
    const std::string id = Trim(storeId), url = Trim(storeUrl);
    if (!id.empty()) {
        log("store id: " + id);
        Application::OpenAddress("market://details?id=" + EscapeForAddress(id));
    } else if (url.empty()) {
        log("No store id or store url found :(");
    } else if (IsStoreAddress(url)) {
        log("store url: " + url);
        Application::OpenAddress(url);
    } else {
        log("This is no store's address: " + url);
    }
}

}  // namespace CrossPromo
