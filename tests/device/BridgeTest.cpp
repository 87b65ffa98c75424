#include "OnDesktop.h"
#include "device/activity/NativeFacilities.h"
#include "device/activity/XqActivity.h"
#include "device/activity/XqApplicationStateRegister.h"
#include "device/activity/XqSystemPopupManager.h"
#include "device/bridge/XqAndroidJavaCallback.h"
#include "device/bridge/XqAndroidJavaSingletone.h"
#include "device/network/ReachabilityEditor.h"
#include "device/network/ReachabilityHandler.h"
#include "engine/bridge/JavaMachine.h"
#include "engine/core/Log.h"
#include "engine/loop/Time.h"
#include "engine/scene/SceneObject.h"
#include "engine/tasks/MainThread.h"
#include "engine/tasks/Waiting.h"

using namespace Engine;
using namespace Tambrel;
using testing::ElementsAre;

namespace {

using Bridge = OnDesktop;
struct Torch {};
using TorchClass = XqAndroidJavaSingletone<Torch>;

void DefineTorch() {
    JavaMembers torch("com.xqlibset.Torch.Torch");
    torch.Method("Twice", [](int number) { return 2 * number; });
    torch.Method("Twice", [](const std::string& text) { return text + text; });
    torch.Method("Break", [] { throw JavaError("broken"); });
    JavaMachine::Define(std::move(torch));
}

}  // namespace

TEST_F(Bridge, WhatTheOtherSideLacksIsAnErrorToTheCaller) {
    EXPECT_THROW(TorchClass::CallStatic("Twice", {1}), JavaError);
    DefineTorch();
    EXPECT_EQ(TorchClass::CallStatic<int>("Twice", {4}), 8);
    TorchClass::RegisterClassName("TooLate");
    EXPECT_EQ(TorchClass::CallStatic<std::string>("Twice", {"a"}), "aa");
    EXPECT_THROW(TorchClass::CallStatic("Thrice", {1}), JavaError);
    EXPECT_THROW(TorchClass::CallStatic("Twice", {true}), JavaError);
    EXPECT_THROW(TorchClass::CallStatic<bool>("Twice", {1}), JavaError);
}

TEST_F(Bridge, AWorkerIsAttachedForExactlyTheLengthOfItsCall) {
    DefineTorch();
    std::vector<Task<>> workers;
    for (int i = 0; i < 4; ++i) {
        workers.push_back(RunOnWorker([] {
            EXPECT_THROW(JavaClass("com.xqlibset.Torch.Torch"), JavaError);
            EXPECT_EQ(TorchClass::CallStatic<int>("Twice", {4}), 8);
            ThreadDispatcher::CheckThreadAttach([] {
                TorchClass::CallStatic<int>("Twice", {4});
                EXPECT_TRUE(JavaMachine::IsCurrentThreadAttached());
            });
            EXPECT_THROW(TorchClass::CallStatic("Break"), JavaError);
            EXPECT_FALSE(JavaMachine::IsCurrentThreadAttached());
        }));
    }
    for (const Task<>& worker : workers) worker.Get();

    Desktop::PluginThread::Post([] {
        TorchClass::CallStatic<int>("Twice", {4});
        EXPECT_TRUE(JavaMachine::IsCurrentThreadAttached());
    });
    Settle();
}

TEST_F(Bridge, AProxyCallsAtOnceOrLaterOnTheMainThreadInUnscaledTime) {
    std::vector<std::string> heard;
    const auto note = [&](int number, const std::string& text) {
        heard.push_back(std::to_string(number) + text + (MainThread::IsHere() ? " main" : " plug-in"));
    };
    Time::SetScale(0);
    Desktop::PluginThread::CallBack(XqAndroidJavaCallback::ProxyCallback(note, 0.5f), {3, "c"});
    Desktop::PluginThread::CallBack(XqAndroidJavaCallback::ProxyCallback(note, 0), {2, nullptr});
    Desktop::PluginThread::CallBack(XqAndroidJavaCallback::ProxyCallback(note), {1, "a"});
    Desktop::PluginThread::Finish();
    SceneObject::Find("AndroidCallbacksDummy")->DestroyNow();
    runtime->StepFor(0.4f);
    EXPECT_THAT(heard, ElementsAre("1a plug-in", "2 main"));
    runtime->StepFor(0.2f);
    EXPECT_EQ(heard.back(), "3c main");

    const JavaReference proxy = XqAndroidJavaCallback::ProxyCallback(note);
    EXPECT_THROW(proxy->Call("OnCallback", {true}), ArgumentError);
    EXPECT_THROW(proxy->Call("OnCallback", {true, true}), JavaError);
}

TEST_F(Bridge, TheBackgroundIsToldOnThePluginsThreadAndTheReturnOnTheMainOne) {
    using Notice = std::pair<bool, bool>;  // entered, on the main thread
    std::vector<Notice> heard;
    const auto note = [&](bool entered) { heard.emplace_back(entered, MainThread::IsHere()); };
    auto& enteredBackground = XqApplicationStateRegister::OnApplicationEnteredBackground();
    enteredBackground.Subscribe(note).End();
    const Delegate<bool> removed = note;
    enteredBackground.Add(removed);
    enteredBackground.Remove(removed);
    const Subscription listening = enteredBackground.Subscribe(note);

    Minimise(false);  // it never was away
    Minimise(true);
    Minimise(false);
    EXPECT_THAT(heard, ElementsAre(Notice(true, false)));
    Settle();
    EXPECT_THAT(heard, ElementsAre(Notice(true, false), Notice(false, true)));
}

TEST_F(Bridge, ADialogHasOneButtonForEachIndexAndClosesWithItsAnswer) {
    using Index = XqAndroidButtonOnPopup::ButtonIndex;
    std::vector<std::string> clicked;
    const auto button = [&](const std::string& label, Index index) {
        return XqAndroidButtonOnPopup{label, [&clicked, label] { clicked.push_back(label); }, index};
    };
    XqActivity::ShowPopup("Title", "Message", false,
                          {button("later", Index::Neutral), button("old", Index::Positive), button("none", Index(3)),
                           button("yes", Index::Positive)});
    Settle();
    EXPECT_THAT(Choices(), testing::Optional(ElementsAre("yes", "later")));
    Choose("later");
    EXPECT_THAT(clicked, ElementsAre("later"));
    EXPECT_FALSE(Choices());

    EXPECT_THROW(XqSystemPopupManager::ShowPopupWithoutButtons("a", "b"), InvalidOperation);
    XqSystemPopupManager::Initialize();
    XqSystemPopupManager::ShowPopUp("", "", "");
    XqSystemPopupManager::ShowPopUpWithTwoButtons("", "", "", "");
    Settle();
    EXPECT_FALSE(Choices());
    XqSystemPopupManager::ShowPopupWithoutButtons("a", std::nullopt);
    XqSystemPopupManager::HidePopupWithoutButtons();
    Settle();
    EXPECT_TRUE(Choices()) << "this platform never hides it";
}

TEST_F(Bridge, TheActivityShowsAToastAndKnowsNoReferrer) {
    XqActivity::SetDebugEnable(true);
    XqActivity::ShowToast("Hello");
    Settle();
    EXPECT_TRUE(SceneObject::Find("SystemToast"));
    runtime->StepFor(3);
    EXPECT_FALSE(SceneObject::Find("SystemToast"));

    XqActivity::ProcessReferrer();
    EXPECT_FALSE(XqActivity::IsReferrerInfoValid() || XqActivity::IsNeedUpdate());
    EXPECT_EQ(XqActivity::ReferrerScheme() + XqActivity::ReferrerInfo() + XqActivity::ReferrerString(), "");
}

TEST_F(Bridge, FacilitiesOfTheOtherKindOfPhoneOnlyPassOnWhatNativeCodeTells) {
    std::string heard;
    const Delegate<> warned = [&] { heard += "memory "; };
    XqMemoryWarningManager::RegisterMemoryWarning(warned);
    XqMemoryWarningManager::MemoryWarningCallback();
    XqMemoryWarningManager::UnregisterMemoryWarning(warned);
    XqMemoryWarningManager::MemoryWarningCallback();

    const std::string clicked = XqSystemPopupManager::CheckCallback([&] { heard += "click "; });
    for (const std::string& name : {clicked, clicked, std::string()}) XqSystemPopupManager::PopUpManagerCallback(name);
    EXPECT_EQ(XqSystemPopupManager::CheckCallback(nullptr), "");

    using Textures = XqTextureManager::XqTextureLoader;
    Textures textures;
    textures.Init([&](void*, void*) { heard += "loaded "; }, [&](void*, void*) { heard += "failed "; });
    for (int i = 0; i < 2; ++i) {
        Textures::OnTextureLoad(nullptr, nullptr);
        Textures::OnTextureFail(nullptr, nullptr);
        textures.Deinit();
    }
    EXPECT_EQ(heard, "memory click loaded failed ");

    EXPECT_FALSE(textures.GetInfo("x").exist || textures.LoadTexture("x", true) ||
                 textures.LoadTextureAsync("x", true));
    textures.ReleaseTexture(nullptr);
    XqRatePopupManager::ShowPopUp();
    XqSwipeHandlerManager::Update();
    XqSystemSharingManager::Share("text", "picture", "address");
    EXPECT_FALSE(XqRatePopupManager::IsAvailablePopUp());
    EXPECT_EQ(XqSwipeHandlerManager::PopHistory(), "");
}

TEST_F(Bridge, EachChangeOfTheNetworkIsReportedOnce) {
    Application::PretendReachability(Engine::Reachability::Carrier);
    ReachabilityHandler& handler = ReachabilityHandler::Instance();
    EXPECT_EQ(handler.NetworkStatus(), NetworkStatus::ReachableViaWwan);
    std::vector<NetworkStatus> heard;
    const auto note = [&](NetworkStatus status) { heard.push_back(status); };
    const Subscription listening = handler.NetworkReachabilityStatusChanged.Subscribe(note);
    for (const auto link : {Engine::Reachability::Carrier, Engine::Reachability::None, Engine::Reachability::None}) {
        Application::PretendReachability(link);
        Settle();
    }
    EXPECT_THAT(heard, ElementsAre(NetworkStatus::NotReachable));
    EXPECT_EQ(handler.NetworkStatus(), NetworkStatus::NotReachable);
}

TEST_F(Bridge, AHandlerWhosePluginFailsIsToldNothingMore) {
    JavaMachine::Define(JavaMembers("com.xqlibset.XqNetworkReachability.XqNetworkReachability"));
    EXPECT_THROW(ReachabilityHandler::Instance(), JavaError);
    struct Source : Tambrel::Reachability {
        using Tambrel::Reachability::Report;
    };
    Source::Report(NetworkStatus::ReachableViaWiFi);
}

TEST_F(Bridge, WithoutThePluginTheEnginesNetworkIsPolled) {
    Application::PretendReachability(Engine::Reachability::None);
    std::vector<NetworkStatus> heard;
    {
        const ReachabilityEditor source([&](NetworkStatus status) { heard.push_back(status); });
        EXPECT_EQ(source.GetNetworkStatus(), NetworkStatus::NotReachable);
        Application::PretendReachability(Engine::Reachability::LocalNetwork);
        runtime->StepFor(2.5f);
    }
    Application::PretendReachability(Engine::Reachability::None);
    runtime->StepFor(2);
    EXPECT_THAT(heard, ElementsAre(NetworkStatus::ReachableViaWiFi));
}
