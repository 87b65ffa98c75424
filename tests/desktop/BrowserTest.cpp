#include "TestFolder.h"
#include "TestServer.h"
#include "desktop/browser/BrowserPage.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/RawImage.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Picture.h"
#include "engine/input/Input.h"
#include "engine/storage/Files.h"
#include "engine/webview/WebView.h"

#include <gtest/gtest.h>

#include <arpa/inet.h>

#include <filesystem>

using namespace Engine;

namespace {

struct Browser : testing::Test {
    Browser() {
        Desktop::BrowserPage::Install();
        SceneObject::Create("Camera").Add<Camera>();
        SceneObject& canvas = RectTransform::Create("Canvas");
        canvas.Add<Canvas>();
        SceneObject& object = RectTransform::Create("Page");
        image = &object.Add<RawImage>();
        view = &object.Add<WebView>();
        view->LayOver(*RectTransform::From(&canvas.Pose()));
        view->PageFinished.Add([this](int status, const std::string&) { heard.push_back(std::to_string(status)); });
        view->PageErrorReceived.Add([this](int, const std::string&) { heard.push_back("error"); });
        view->MessageReceived.Add([this](const WebViewMessage& message) {
            std::string text = message.path;
            for (const auto& [name, value] : message.arguments) text += " " + name + ":" + value;
            heard.push_back(text);
        });
    }

    void Open(std::string_view page) {
        folder.Write("page.html", page);
        view->Load("file://" + folder / "page.html");
    }
    std::string Next() {
        if (!Await([&] { return !heard.empty(); })) return "nothing";
        const std::string first = heard.front();
        heard.erase(heard.begin());
        return first;
    }
    bool Await(const std::function<bool()>& hasHappened) {
        return StepUntil(runtime,
                         [&] { return std::this_thread::sleep_for(std::chrono::milliseconds(2)), hasHappened(); });
    }

    TestFolder folder;
    std::vector<std::string> heard;
    Runtime runtime{{.width = 540, .height = 960}};
    RawImage* image = nullptr;
    WebView* view = nullptr;
};

}  // namespace

TEST_F(Browser, APageIsSeenFeelsTheFingerAndSendsMessages) {
    Open(
        R"(<meta name="viewport" content="width=device-width"><body style="background: linear-gradient(red 50%, blue 50%) fixed">
        <script>addEventListener('touchend', ({changedTouches: [at]}) => {
            alert('nobody would answer this');
            location.href = `game://open?x=${Math.round(at.clientX)}&y=${Math.round(at.clientY)}&who=a%20b`;
        })</script>)");
    ASSERT_EQ(Next(), "200");
    view->Show(0.1f);
    ASSERT_TRUE(Await([&] { return image->Texture()->Width() > 1; }));
    EXPECT_EQ(std::pair(image->Texture()->Width(), image->Texture()->Height()), std::pair(540, 960));
    EXPECT_TRUE(Await([&] {
        const std::vector<uint8_t>& pixels = image->Texture()->Pixels();
        return pixels[1] < 15 && pixels[2] > 240 && pixels[pixels.size() - 4] > 240;  // blue below, red above
    }));

    for (int tap = 0; tap < 2; ++tap) {  // a message leaves the page as it is
        Input::Inject(0, TouchPhase::Began, {135, 720});
        runtime.Step();
        Input::Inject(0, TouchPhase::Ended, {135, 720});
        EXPECT_EQ(Next(), "open x:90 y:160 who:a b");
    }

    view->Owner().Destroy();
    EXPECT_TRUE(Await([] { return std::filesystem::is_empty(Files::CacheFolder() + "/browser"); }));
}

TEST_F(Browser, APageReachesNeitherOtherFilesNorTheNetworkAndCannotFillTheDisk) {
    TestServer server;
    server.Answer("/", 200, "hello", {{"Access-Control-Allow-Origin", "*"}});
    folder.Write("secret.txt", "secret");
    const int packets = socket(AF_INET, SOCK_DGRAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    sockaddr_in address{.sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
    socklen_t length = sizeof(address);
    ASSERT_EQ(bind(packets, reinterpret_cast<sockaddr*>(&address), length), 0);
    getsockname(packets, reinterpret_cast<sockaddr*>(&address), &length);

    const std::string callPort = std::to_string(ntohs(address.sin_port));
    Open("<script>const server = '" + server / "/" + "', helper = 'stun:127.0.0.1:" + callPort + R"(';
        onload = async () => {
        const call = new RTCPeerConnection({iceServers: [{urls: helper}]});
        call.createDataChannel('out');
        call.setLocalDescription();
        await new Promise(done => call.onicecandidate = found => found.candidate || done());
        const tries = ['secret.txt', server].map(url => fetch(url));
        const cache = await caches.open('all');
        tries.push(cache.put('http://a/', new Response(new Uint8Array(2e7))));
        location.href = 'game://' + (await Promise.allSettled(tries)).map(one => one.status).join('-') }</script>)");
    EXPECT_EQ(std::set({Next(), Next()}), std::set<std::string>({"200", "rejected-rejected-rejected"}));
    EXPECT_TRUE(server.Requests().empty());
    char first = 0;
    EXPECT_LT(recv(packets, &first, 1, 0), 0) << "a call's packet got out";
    close(packets);
}

TEST_F(Browser, AMissingFileOrBrowserIsAPageError) {
    view->Load("file://" + folder / "missing.html");
    EXPECT_EQ(Next(), "error");

    const std::string path = getenv("PATH");
    setenv("PATH", "/nowhere", 1);
    Open("<p>Hello");
    EXPECT_EQ(Next(), "error");
    setenv("PATH", path.c_str(), 1);
}
