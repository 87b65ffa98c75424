#include "engine/app/Application.h"

#include "engine/app/Window.h"
#include "engine/core/Digest.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/drawing/Picture.h"
#include "engine/drawing/Renderer.h"
#include "engine/loop/Runtime.h"
#include "engine/resources/Resources.h"
#include "engine/storage/Files.h"
#include "engine/tasks/MainThread.h"
#include "engine/web/WebAddress.h"

#include <SDL.h>

#include <filesystem>
#include <fstream>

namespace Engine {

namespace {

struct ApplicationState {
    std::shared_ptr<const ApplicationInfo> info;
    std::optional<Rect> safeArea;
    ScreenRotation rotation;
    std::string openedAddress;
    Event<> reachabilityPretended;
    std::string deviceId, advertisingId;
    bool refusesAdvertisers = false, answersAdvertisingRequests = false;
};
std::optional<ApplicationState> application;

constexpr int nothingPretended = -1;
std::atomic<int> pretendedReachability = nothingPretended;  // other threads ask too

ApplicationState& TheState() {
    if (!application) {
        application.emplace();
        Run::AtEnd([] {
            application.reset();
            pretendedReachability = nothingPretended;
        });
    }
    return *application;
}

Runtime& Running() {
    if (Runtime* runtime = Runtime::Current()) return *runtime;
    throw InvalidOperation("The engine doesn't run.");
}

// Lies beside the preferences, not in them: a player who starts afresh is still the same installation.
std::string KeptIdentifier(const std::string& name) {
    const std::string file = Files::PersistentFolder() + "/" + name;
    if (Files::Exists(file)) {
        if (std::string known = Trim(Files::ReadText(file)); !known.empty()) return known;
    }
    std::string identifier = RandomIdentifier();
    try {
        Files::Write(file, identifier + "\n");
    } catch (const FileError& error) {
        Log::Warning(error.what());
    }
    return identifier;
}

std::string ReadLine(const std::filesystem::path& file) {
    std::string line;
    std::getline(std::ifstream(file), line);
    return line;
}

// The system lists its links to the network as folders.
Reachability LookForNetwork() {
    Reachability found = Reachability::None;
    std::error_code none;
    for (const auto& link : std::filesystem::directory_iterator("/sys/class/net", none)) {
        const std::string name = link.path().filename();
        if (name == "lo" || ReadLine(link.path() / "carrier") != "1") continue;
        const bool isCarrier = name.starts_with("wwan") || name.starts_with("rmnet") || name.starts_with("ppp");
        if (!isCarrier) return Reachability::LocalNetwork;
        found = Reachability::Carrier;
    }
    return found;
}

}  // namespace

void ApplicationInfo::Describe(Describer<ApplicationInfo>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(ApplicationInfo, identifier, name, version, build);
    type.Property<int>("splashMode", &ApplicationInfo::splashMode, [](ApplicationInfo& info, const int& mode) {
        if (mode < 0 || mode > 2) throw ArgumentError("A splash mode is 0, 1 or 2.");
        info.splashMode = mode;
    });
}
ENGINE_REGISTER(ApplicationInfo);

const ApplicationInfo& Application::Info() {
    ApplicationState& application = TheState();
    if (!application.info) application.info = Resources::Load<ApplicationInfo>("ApplicationInfo");
    if (!application.info) application.info = std::make_shared<ApplicationInfo>();
    return *application.info;
}

void Application::Quit() { Running().AskToQuit(); }

Vector2 Application::ScreenSize() { return Window::Size(); }
Rect Application::SafeArea() { return TheState().safeArea.value_or(Rect{Vector2(0), ScreenSize()}); }
void Application::PretendSafeArea(std::optional<Rect> area) { TheState().safeArea = area; }

const ScreenRotation& Application::Rotation() { return TheState().rotation; }

void Application::SetRotation(const ScreenRotation& allowed) {
    TheState().rotation = allowed;
    std::vector<std::string> names;
    if (allowed.portrait) names.emplace_back("Portrait");
    if (allowed.portraitUpsideDown) names.emplace_back("PortraitUpsideDown");
    if (allowed.landscapeLeft) names.emplace_back("LandscapeLeft");
    if (allowed.landscapeRight) names.emplace_back("LandscapeRight");
    SDL_SetHint(SDL_HINT_ORIENTATIONS, Join(names, " ").c_str());
}

void Application::SaveScreenshot(const std::string& file) { Renderer::TakePicture()->SavePng(file); }

void Application::OpenAddress(const std::string& address) {
    TheState().openedAddress = address;
    if (Running().Settings().hasWindow && SDL_OpenURL(address.c_str()) == 0) return;
    Log::Info("To open: " + WithoutPassword(address));
}

const std::string& Application::LastOpenedAddress() { return TheState().openedAddress; }

Reachability Application::Reachability() {
    const int pretended = pretendedReachability;
    return pretended == nothingPretended ? LookForNetwork() : static_cast<Engine::Reachability>(pretended);
}

void Application::PretendReachability(std::optional<Engine::Reachability> reachability) {
    pretendedReachability = reachability ? static_cast<int>(*reachability) : nothingPretended;
    ReachabilityPretended().Raise();
}

Event<>& Application::ReachabilityPretended() { return TheState().reachabilityPretended; }

const std::string& Application::DeviceId() {
    std::string& identifier = TheState().deviceId;
    if (identifier.empty()) identifier = KeptIdentifier("device-id");
    return identifier;
}

std::optional<std::string> Application::AdvertisingId() {
    ApplicationState& application = TheState();
    if (application.refusesAdvertisers) return std::nullopt;
    if (application.advertisingId.empty()) application.advertisingId = KeptIdentifier("advertising-id");
    return application.advertisingId;
}

void Application::RefuseAdvertisingId(bool refuse) { TheState().refusesAdvertisers = refuse; }

bool Application::RequestAdvertisingId(std::function<void(const std::string&)> answer) {
    if (!TheState().answersAdvertisingRequests) return false;
    MainThread::Post(std::bind_front(std::move(answer), AdvertisingId().value_or("")));
    return true;
}

void Application::PretendAdvertisingRequests(bool areAnswered) { TheState().answersAdvertisingRequests = areAnswered; }

}  // namespace Engine
