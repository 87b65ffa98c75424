#pragma once
#include "engine/canvas/PointerEvents.h"
#include "engine/core/Dictionary.h"
#include "engine/core/Event.h"
#include "engine/webview/IBrowserPage.h"

namespace Engine {

class RawImage;
class RectTransform;

// What a page tells the game, by going to an address of a scheme of its own: "game://open?level=3".
struct WebViewMessage {
    static WebViewMessage Parse(const std::string& address);

    std::string rawMessage, scheme, path;
    Dictionary<std::string, std::string> arguments;
};

// Shows a web page in the raw image on its object, and hands it the finger. It is hidden until it is told to show.
class WebView final : public Component, public IPointerDown, public IPointerUp, public IDrag {
public:
    static void Describe(Describer<WebView>& type);

    // The platform gives its browser, until the run ends. Without one every page reports an error.
    static void UseBrowser(IBrowserPage::Opener opener);
    static constexpr int noBrowserCode = -1;

    // These count from the next `Load`.
    bool hasToolbar = false;  // where the platform's browser has one
    bool hasVerticalScrollBar = true, hasHorizontalScrollBar = true;
    bool answersBackButton = true;  // by asking to close
    bool isSilent = false;

    // In a later frame, while it is enabled.
    Event<const std::string&> PageStarted;        // the address
    Event<int, const std::string&> PageFinished;  // the status, the address
    Event<int, const std::string&> PageErrorReceived;
    Event<const WebViewMessage&> MessageReceived;
    Event<> Touched;  // at once, by a finger that goes down on the page
    // The page or the back button wants it gone. Unless this says no, its object is destroyed.
    std::function<bool()> shouldClose;

    void LayOver(RectTransform& area);
    void Load(const std::string& address);  // in place of the page that it had
    void Stop();                            // loading
    void ClearCache();

    // They fade in real time. A fade that the other one interrupts never calls back.
    void Show(float seconds, std::function<void()> done = {});
    void Hide(float seconds, std::function<void()> done = {});
    bool IsShown() const { return isShown; }

private:
    void OnWake() override;
    void OnUpdate() override;
    void OnPointerDown(const PointerEvent& event) override {
        Touch(TouchPhase::Began, event);
        Touched.Raise();
    }
    void OnDrag(const PointerEvent& event) override { Touch(TouchPhase::Moved, event); }
    void OnPointerUp(const PointerEvent& event) override { Touch(TouchPhase::Ended, event); }

    RawImage& Screen() const;
    Vector2Int SizeInPixels() const;
    void Fade(bool toShown, float seconds, std::function<void()> done);
    void Touch(TouchPhase phase, const PointerEvent& event);
    void ShowNewestFrame();
    void Announce(const IBrowserPage::Notice& notice);

    std::unique_ptr<IBrowserPage> page;
    std::vector<IBrowserPage::Notice> notices;  // that this page is telling
    IBrowserPage::Frame frame;
    bool lacksBrowser = false;  // is still to be told
    bool isShown = false;
};

}  // namespace Engine
