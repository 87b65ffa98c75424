#pragma once
#include <string_view>

namespace CrossPromo {

// Tells what cross-promotion does, while `isDebug` is on in its settings.
class CrossPromoDebug {
public:
    struct Tags {
        static constexpr const char* ApiClient = "[ApiClient - V2]";
        static constexpr const char* ContentProvider = "[ContentProvider]";
        static constexpr const char* CrossPromo = "[CrossPromo]";
        static constexpr const char* Interstitial = "[Interstitial]";
        static constexpr const char* VideoPlayer = "[VideoPlayer]";
        static constexpr const char* CrossPromoService = "[CrossPromoService]";
        static constexpr const char* AdSource = "[Ad Source]";
        static constexpr const char* WebView = "[Web View]";
    };

    static bool IsOn();
    static void Log(std::string_view tag, std::string_view message);
    static void Log(std::string_view message) { Log("", message); }
};

}  // namespace CrossPromo
