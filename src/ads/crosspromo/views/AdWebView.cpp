#include "ads/crosspromo/views/AdWebView.h"

#include "ads/crosspromo/CrossPromoDebug.h"
#include "engine/canvas/RectTransform.h"
#include "engine/core/Text.h"
#include "engine/resources/Resources.h"
#include "engine/scene/TreeCopy.h"
#include "engine/text/Format.h"
#include "engine/web/WebAddress.h"
#include "engine/webview/WebView.h"

using namespace Engine;

namespace CrossPromo {

namespace {

constexpr float pageFadeSeconds = 0.1f;

// The pattern's {0} is the tag.
void LogPage(std::string_view pattern, const auto&... values) {
    CrossPromoDebug::Log(Format(pattern, CrossPromoDebug::Tags::WebView, values...));
}

}  // namespace

void AdWebView::Create(RectTransform& rectTransform, bool isSilent) {
    if (cachedWebView) return;
    const WebView* original = Resources::LoadTemplate<WebView>("WebView/AdWebView");
    if (!original) throw InvalidOperation("The template WebView/AdWebView is missing.");

    WebView& view = Instantiate(*original);
    cachedWebView = &view;
    view.LayOver(rectTransform);
    view.hasToolbar = view.answersBackButton = view.hasVerticalScrollBar = view.hasHorizontalScrollBar = false;
    view.isSilent = isSilent;
    notices.Add(view.MessageReceived, {this, &AdWebView::OnMessageReceived});
    notices.Add(view.PageStarted, {this, &AdWebView::OnPageStarted});
    notices.Add(view.PageFinished, {this, &AdWebView::OnPageFinished});
    notices.Add(view.PageErrorReceived, {this, &AdWebView::OnPageErrorReceived});
    notices.Add(view.Touched, [this] { wasTouched = true; });
    view.shouldClose = [] {
        LogPage("{0} OnShouldClose");
        return true;
    };
}

void AdWebView::LoadFromFile(const std::string& path) {
    if (path.empty() || !cachedWebView) return;
    cachedWebView->Load("file://" + ReplaceAll(EscapeForAddress(path), "%2F", "/"));
}

void AdWebView::Show(std::function<void()> completionHandler) {
    if (!isShowReady) {
        isShowInvoked = true;
        cachedShowCompletionHandler = std::move(completionHandler);
    } else if (cachedWebView) {
        cachedWebView->Show(pageFadeSeconds, std::move(completionHandler));
    }
}

void AdWebView::Hide(std::function<void()> completionHandler) {
    isShowInvoked = false;  // a page that finishes later stays hidden
    if (cachedWebView) cachedWebView->Hide(pageFadeSeconds, std::move(completionHandler));
}

bool AdWebView::IsShown() const { return cachedWebView && cachedWebView->IsShown(); }

void AdWebView::DestroyWebView() {
    isShowReady = isShowInvoked = false;
    notices.End();
    WebView* view = std::exchange(cachedWebView, nullptr).Get();
    if (!view) return;
    view->Stop();
    view->ClearCache();
    view->shouldClose = nullptr;
    view->Owner().Destroy();
}

void AdWebView::OnPageStarted(const std::string& url) { LogPage("{0} OnPageStarted: {1}", url); }

void AdWebView::OnPageFinished(int statusCode, const std::string& url) {
    LogPage("{0} OnPageFinished [{1}]: {2}", statusCode, url);
    if (statusCode != 200) return;
    isShowReady = true;
    if (isShowInvoked) Show(std::exchange(cachedShowCompletionHandler, nullptr));
}

void AdWebView::OnPageErrorReceived(int code, const std::string& message) {
    LogPage("{0} OnPageErrorReceived [{1}]: {2}", code, message);
    OnErrorReceived.Raise();
    DestroyWebView();
}

void AdWebView::OnMessageReceived(const WebViewMessage& message) {
    LogPage("{0} MessageReceived:");
    CrossPromoDebug::Log("RawMessage: " + message.rawMessage);
    CrossPromoDebug::Log("Scheme: " + message.scheme);
    CrossPromoDebug::Log("Path: " + message.path);
    for (const auto& [name, value] : message.arguments) CrossPromoDebug::Log(Format("Arg: {0}", name + "=" + value));

    if (message.path == "close") OnClosedWebView.Raise();
    else if (message.path == "open" && std::exchange(wasTouched, false)) OnOpenStore.Raise();
}

}  // namespace CrossPromo
