/*
 * Follows the start of several services from the first call to the final report. A fake network
 * plays each way a service can start: at once, on a worker, later, or with an exception. The fake
 * manager writes its callbacks into one string in the order they arrive, so a test can compare the
 * whole course of events. The runtime has to be stepped for the end result to appear.
 */
#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"
#include "engine/tasks/MainThread.h"
#include "framework/contracts/Privacy.h"
#include "framework/services/Services.h"
#include "framework/startup/ServicesInitializer.h"

#include <gtest/gtest.h>

#include <chrono>
#include <thread>

using namespace Engine;
using namespace Tambrel;
using Status = InitializationStatus;

namespace {

struct AdNetwork final : IInitializable {
    AdNetwork(std::string name, Status result, bool isSlow = false)
        : name(std::move(name)), result(result), isSlow(isSlow) {}

    Event<IInitializable&, Status>& OnServiceInitialized() override { return initialized; }
    bool IsAsyncInitializationEnabled() const override { return isSlow; }
    void PreInitialize() override { EXPECT_TRUE(MainThread::IsHere()); }
    void SetUserConsent(bool isAvailable) override { hasConsent = isAvailable; }
    void Initialize() override {
        // A slow network must be started on a worker and the others on the main thread. starts is
        // raised before the possible throw, so failed attempts count too.
        EXPECT_EQ(MainThread::IsHere(), !isSlow);
        ++starts;
        if (isBroken) throw InvalidOperation("broken network");
        if (result != Status::None) initialized.Raise(*this, result);
    }

    std::string name;
    Status result;  // None: reports later
    bool isSlow, isBroken = false, hasConsent = false;
    int starts = 0;
    Event<IInitializable&, Status> initialized;
};

struct AdManager final : ServicesInitializer {
    AdManager() {
        initialized.Add([this](Status status) { story += "=" + NameOf(status) + " "; });
    }
    using ServicesInitializer::Initialize;
    void BeforeInitializationCallback(Status) override { story += "before "; }
    void AfterInitializationCallback(Status) override {
        story += "after ";
        isOver = true;
    }
    // The cast holds because these tests hand the manager nothing but AdNetwork objects.
    void AvailableServices_OnCollectionChanged(IInitializable& service, bool isAvailable) override {
        story += (isAvailable ? "+" : "-") + static_cast<AdNetwork&>(service).name + " ";
    }
    std::string story;    // a worker may be writing it until all is over
    bool isOver = false;  // written on the main thread
};

struct ServicesInitializerTest : testing::Test {
    // Declared before the manager, so it is destroyed after it.
    Runtime runtime;
    AdManager manager;

    std::string Start(const std::vector<IInitializable*>& services) {
        manager.isOver = false;
        manager.Initialize(services);
        // Steps frames until the final callback, for at most 2000 rounds of about a millisecond
        // each. If that never comes, the story so far is returned and the comparison fails instead
        // of hanging.
        for (int i = 0; i < 2000 && !manager.isOver; ++i) {
            runtime.Step();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return std::exchange(manager.story, {});
    }
};

}  // namespace

TEST_F(ServicesInitializerTest, TellsOnceHowAllOfThemStarted) {
    AdNetwork good("good", Status::Success), fair("fair", Status::Warning), off("off", Status::Skipped),
        slow("slow", Status::Success, true);
    manager.Initialize({&good, &off, &fair});
    EXPECT_EQ(manager.story, "+good +fair ");  // the result comes in a frame of its own
    // The empty call reports None at once, and then the first batch reports Success in a later
    // frame. The warning from fair doesn't lower that result, and off, being skipped, isn't
    // announced.
    EXPECT_EQ(Start({}), "+good +fair before =None before =Success after ");
    EXPECT_EQ(Start({&slow}), "+slow before =Success after ");
    EXPECT_TRUE(good.hasConsent);
}

TEST_F(ServicesInitializerTest, AFailureStopsNobodyElseAndIsForgottenNextTime) {
    LogCapture log;
    AdNetwork broken("broken", Status::Success), brokenSlow("brokenSlow", Status::Success, true),
        good("good", Status::Success);
    broken.isBroken = brokenSlow.isBroken = true;
    // Both exceptions, one of them thrown on a worker, end up in the result as Failed, while good
    // is still announced.
    EXPECT_EQ(Start({&broken, &brokenSlow, &good}), "+good before =Failed after ");

    broken.isBroken = false;
    EXPECT_EQ(Start({&broken}), "+broken before =Success after ");
}

TEST_F(ServicesInitializerTest, LeavesAloneWhatIsStartingAlready) {
    AdNetwork late("late", Status::None), good("good", Status::Success);
    manager.Initialize({&late});
    // late hasn't reported yet, so it is passed over and only good is started. The overall result
    // waits until late raises its event below.
    manager.Initialize({&late, &good});
    EXPECT_EQ(late.starts, 1);
    EXPECT_EQ(std::exchange(manager.story, {}), "+good ");
    late.initialized.Raise(late, Status::Success);
    EXPECT_EQ(Start({}), "+late before =None before =Success after ");
}

TEST_F(ServicesInitializerTest, LeavesConsentToThePrivacyManager) {
    struct PrivacyManager : IPrivacyManager {};
    // With a privacy manager registered, the initializer no longer grants consent itself, as it
    // did for good in the first test.
    Services::CreateServiceSingleton<IPrivacyManager>(std::make_shared<PrivacyManager>());
    AdNetwork network("network", Status::Success);
    Start({&network});
    EXPECT_FALSE(network.hasConsent);
}
