#pragma once
#include "engine/core/Event.h"
#include "engine/describe/Enumeration.h"
#include "engine/maths/Rect.h"
#include "engine/resources/Asset.h"

#include <memory>
#include <optional>
#include <string>

namespace Engine {

// What the application is called: content/ApplicationInfo.yaml.
class ApplicationInfo final : public DataAsset {
public:
    static void Describe(Describer<ApplicationInfo>& type);

    std::string identifier = "game";  // as the stores know it: com.company.game
    std::string name = "Game";
    std::string version = "1.0.0";
    int build = 1;  // goes up with every delivery to a store

    // The picture that is seen until the game is there, among the drawables of the application's package.
    static constexpr const char* splashFile = "splash.png";
    static constexpr const char* splashModeKey = "engine.splash-mode";  // in the package's meta-data
    int splashMode = 0;  // 0 centres it, 1 scales it to fit the screen, 2 to fill it
};

ENGINE_ENUM(Reachability, int, None = 0, Carrier, LocalNetwork)

// Which ways up the screen may turn.
struct ScreenRotation {
    bool portrait = true, portraitUpsideDown = false, landscapeLeft = false, landscapeRight = false;
    bool operator==(const ScreenRotation&) const = default;
};

// The application as the phone sees it: who it is, its screen, and what the phone does for it.
class Application {
public:
    static const ApplicationInfo& Info();
    static void Quit();  // after this frame

    static Vector2 ScreenSize();  // in pixels
    // What no notch and no rounded corner hides, in pixels from the lower left corner.
    static Rect SafeArea();
    static void PretendSafeArea(std::optional<Rect> area);  // to try other phones; none: the truth again

    static const ScreenRotation& Rotation();
    static void SetRotation(const ScreenRotation& allowed);

    static void SaveScreenshot(const std::string& file);  // of the frame drawn last, as PNG

    // In the phone's browser, or the app that the address belongs to. Without a window it is only noted.
    static void OpenAddress(const std::string& address);
    static const std::string& LastOpenedAddress();

    static Engine::Reachability Reachability();  // any thread
    static void PretendReachability(std::optional<Engine::Reachability> reachability);
    static Event<>& ReachabilityPretended();  // raised by that

    // Different for every installation, and the same as long as it lasts.
    static const std::string& DeviceId();

    // Who the player is to advertisers; none when the player refused to be known.
    static std::optional<std::string> AdvertisingId();
    static void RefuseAdvertisingId(bool refuse);
    // The same from a system that hands it out when asked: later, on any thread, and empty after a refusal. False where
    // only a store's plug-in has it, as on Android.
    static bool RequestAdvertisingId(std::function<void(const std::string&)> answer);
    static void PretendAdvertisingRequests(bool areAnswered);  // to try other phones
};

}  // namespace Engine
