#include "desktop/browser/BrowserPage.h"

#include "desktop/browser/BrowserProcess.h"
#include "engine/core/Base64.h"
#include "engine/core/Run.h"
#include "engine/drawing/Picture.h"
#include "engine/json/Json.h"
#include "engine/storage/Files.h"
#include "engine/tasks/Workers.h"
#include "engine/webview/WebView.h"

#include <algorithm>
#include <atomic>
#include <filesystem>
#include <mutex>

using namespace Engine;

namespace Desktop {

namespace {

constexpr float pageUnitsAcross = 360;      // on a phone's shorter side: pages are made for that
constexpr float mostPixelsPerPageUnit = 2;  // finer frames cost more than they show
constexpr int pageErrorCode = -2;
constexpr int mostStoredBytes = 5'000'000;  // the browser would give it gigabytes

std::string BrowserFolder() { return Files::CacheFolder() + "/browser"; }

bool IsMessageAddress(std::string_view address) {
    constexpr std::string_view ordinary[] = {"http:", "https:", "file:", "about:", "data:", "blob:", "javascript:"};
    return std::ranges::none_of(ordinary, [&](std::string_view scheme) { return address.starts_with(scheme); });
}

}  // namespace

struct BrowserPage::Mailbox {
    void Order(std::string method, Json parameters = Json::object()) {
        const std::lock_guard lock(mutex);
        orders.emplace_back(std::move(method), std::move(parameters));
    }
    void Tell(Notice notice) {
        const std::lock_guard lock(mutex);
        notices.push_back(std::move(notice));
    }

    std::atomic<bool> isVisible = false, isClosing = false;
    std::mutex mutex;
    std::vector<std::pair<std::string, Json>> orders;
    std::vector<Notice> notices;
    Frame frame;
    bool isFrameNew = false;
};

class BrowserPage::Talk {
public:
    Talk(Mailbox& mailbox, const Settings& settings, const BrowserProcess::Options& options)
        : mailbox(mailbox), settings(settings), options(options), browser(options) {}

    void Run() {
        constexpr int patienceMilliseconds = 4;  // as long as a touch may have to wait
        Send("Target.setDiscoverTargets", {{"discover", true}});
        while (!mailbox.isClosing) {
            if (const std::optional<Json> message = browser.Receive(patienceMilliseconds)) Hear(*message);
            if (hasLoaded && isCasting != mailbox.isVisible) SwitchFrames();
            if (!session.empty()) PassOnOrders();
        }
    }

private:
    int Send(const std::string& method, const Json& parameters = Json::object()) {
        Json message = {{"id", ++lastId}, {"method", method}, {"params", parameters}};
        if (!session.empty()) message["sessionId"] = session;
        browser.Send(message);
        return lastId;
    }

    void PassOnOrders() {
        std::unique_lock lock(mailbox.mutex);
        const auto orders = std::exchange(mailbox.orders, {});
        lock.unlock();
        for (const auto& [method, parameters] : orders) Send(method, parameters);
    }

    // Frames that are asked for before the page has loaded never come.
    void SwitchFrames() {
        isCasting = !isCasting;
        if (isCasting) Send("Page.startScreencast", {{"format", "jpeg"}, {"quality", 88}});
        else Send("Page.stopScreencast");
    }

    void Hear(const Json& message) {
        if (message.contains("method")) return HearEvent(message.at("method"), message.value("params", Json::object()));
        const int id = message.value("id", -1);
        if (id != attachingId && id != preparingId && id != navigatingId) return;
        if (message.contains("error")) throw Error(message.at("error").value("message", "The browser refused."));
        const Json& result = message.at("result");
        if (id == attachingId) Prepare(result.at("sessionId"));
        else if (id == preparingId) Navigate();
        else if (result.contains("errorText")) throw Error(result.at("errorText").get<std::string>());
    }

    void Prepare(const std::string& newSession) {
        Send("Browser.setDownloadBehavior", {{"behavior", "deny"}});
        session = newSession;
        Send("Storage.overrideQuotaForOrigin", {{"origin", "file://"}, {"quotaSize", mostStoredBytes}});
        Send("Inspector.enable");
        Send("Emulation.setTouchEmulationEnabled", {{"enabled", true}});
        Send("Emulation.setDeviceMetricsOverride", {{"width", options.size.x},
                                                    {"height", options.size.y},
                                                    {"deviceScaleFactor", options.pixelsPerUnit},
                                                    {"mobile", true}});
        Send("Emulation.setScrollbarsHidden",
             {{"hidden", !settings.hasVerticalScrollBar && !settings.hasHorizontalScrollBar}});
        preparingId = Send("Page.enable");
    }

    // Only once the browser tells of pages, or this one's first events are lost.
    void Navigate() {
        navigatingId = Send("Page.navigate", {{"url", settings.address}});
        mailbox.Tell({Notice::Kind::Started, settings.address});
    }

    void HearEvent(const std::string& event, const Json& details) {
        if (event == "Page.screencastFrame") {
            TakeFrame(details);
        } else if (event == "Target.targetCreated") {
            const Json& target = details.at("targetInfo");
            if (attachingId || target.at("type") != "page") return;
            attachingId = Send("Target.attachToTarget", {{"targetId", target.at("targetId")}, {"flatten", true}});
        } else if (event == "Page.frameNavigated") {
            const Json& frame = details.at("frame");
            if (frame.contains("parentId")) return;
            if (frame.contains("unreachableUrl")) throw Error("Can't reach " + frame.value("unreachableUrl", ""));
            hasArrived = frame.at("url") != "about:blank";
        } else if (event == "Page.loadEventFired") {
            if (!hasArrived) return;  // the empty page that the browser starts with
            hasLoaded = true;
            mailbox.Tell({Notice::Kind::Finished, settings.address, 200});  // a file has no status of its own
        } else if (event == "Page.frameRequestedNavigation" || event == "Page.windowOpen") {
            const std::string address = details.at("url");
            if (IsMessageAddress(address)) mailbox.Tell({Notice::Kind::Message, address});
        } else if (event == "Page.javascriptDialogOpening") {
            Send("Page.handleJavaScriptDialog", {{"accept", false}});  // the page would stand still until then
        } else if (event == "Inspector.targetCrashed") {
            throw Error("The page has crashed.");
        } else if (event == "Inspector.detached") {
            mailbox.Tell({Notice::Kind::WantsToClose});
        }
    }

    void TakeFrame(const Json& details) {
        Frame frame;
        frame.rgba = Picture::Decode(FromBase64(details.at("data").get<std::string>()), frame.width, frame.height);
        Send("Page.screencastFrameAck", {{"sessionId", details.at("sessionId")}});
        if (frame.rgba.empty()) return;
        const std::lock_guard lock(mailbox.mutex);
        std::swap(mailbox.frame, frame);
        mailbox.isFrameNew = true;
    }

    Mailbox& mailbox;
    const Settings& settings;
    const BrowserProcess::Options& options;
    BrowserProcess browser;
    std::string session;
    int lastId = 0, attachingId = 0, preparingId = 0, navigatingId = 0;
    bool hasArrived = false, hasLoaded = false, isCasting = false;
};

void BrowserPage::Install() {
    // A game that was killed has left its profiles behind.
    std::error_code ignored;
    std::filesystem::remove_all(BrowserFolder(), ignored);
    WebView::UseBrowser([](const Settings& settings) { return std::make_unique<BrowserPage>(settings); });
}

BrowserPage::BrowserPage(const Settings& settings) : mailbox(std::make_shared<Mailbox>()) {
    const float scale = static_cast<float>(std::min(settings.size.x, settings.size.y)) / pageUnitsAcross;
    size = glm::round(Vector2(settings.size) / scale);
    const BrowserProcess::Options options{BrowserFolder(), size, std::clamp(scale, 1.0f, mostPixelsPerPageUnit),
                                          Run::Settings()->hasSound && !settings.isSilent};
    thread = std::thread([mailbox = mailbox, settings, options] {
        try {
            Talk(*mailbox, settings, options).Run();
        } catch (...) {
            mailbox->Tell({Notice::Kind::Error, MessageOf(std::current_exception()), pageErrorCode});
        }
    });
}

// Ending a browser takes longer than a frame may. The run waits for its workers before it ends.
BrowserPage::~BrowserPage() {
    mailbox->isClosing = true;
    Workers::Run([ending = std::make_shared<std::thread>(std::move(thread))] { ending->join(); });
}

std::vector<IBrowserPage::Notice> BrowserPage::TakeNotices() {
    const std::lock_guard lock(mailbox->mutex);
    return std::exchange(mailbox->notices, {});
}

bool BrowserPage::TakeFrame(Frame& frame) {
    const std::lock_guard lock(mailbox->mutex);
    if (!std::exchange(mailbox->isFrameNew, false)) return false;
    std::swap(frame, mailbox->frame);
    return true;
}

void BrowserPage::Touch(TouchPhase phase, const Vector2& share) {
    const char* type = phase == TouchPhase::Began   ? "touchStart"
                       : phase == TouchPhase::Moved ? "touchMove"
                                                    : "touchEnd";
    const Vector2 point = Vector2(share.x, 1 - share.y) * Vector2(size);
    Json points = Json::array();
    if (phase != TouchPhase::Ended) points.push_back({{"x", point.x}, {"y", point.y}});
    mailbox->Order("Input.dispatchTouchEvent", {{"type", type}, {"touchPoints", points}});
}

void BrowserPage::SetVisible(bool isVisible) { mailbox->isVisible = isVisible; }
void BrowserPage::StopLoading() { mailbox->Order("Page.stopLoading"); }
void BrowserPage::ClearCache() { mailbox->Order("Network.clearBrowserCache"); }

}  // namespace Desktop
