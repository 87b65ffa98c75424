#pragma once
#include "engine/webview/IBrowserPage.h"

#include <thread>

namespace Desktop {

// A web view's page in a browser process of its own, whose crash is only a page error. A thread talks to the browser
// and unpacks its frames. There is never a toolbar.
class BrowserPage final : public Engine::IBrowserPage {
public:
    static void Install();  // for all web views of this run

    explicit BrowserPage(const Settings& settings);
    ~BrowserPage() override;

    std::vector<Notice> TakeNotices() override;
    bool TakeFrame(Frame& frame) override;
    void Touch(Engine::TouchPhase phase, const Engine::Vector2& share) override;
    void SetVisible(bool isVisible) override;
    void StopLoading() override;
    void ClearCache() override;

private:
    struct Mailbox;  // between the two threads
    class Talk;      // the other thread's work

    Engine::Vector2Int size;  // in the page's units
    std::shared_ptr<Mailbox> mailbox;
    std::thread thread;
};

}  // namespace Desktop
