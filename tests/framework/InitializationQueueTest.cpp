#include "TestFolder.h"
#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"
#include "engine/resources/Resources.h"
#include "engine/scene/SceneObject.h"
#include "framework/contracts/Privacy.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/scheduling/Scheduler.h"
#include "framework/services/Services.h"
#include "framework/startup/InitializationQueue.h"
#include "framework/startup/InitializationQueueConfiguration.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

namespace {

std::string story;                                               // what the services did, in order
IInitializableService::OnComplete waitingComplete;               // of a service that takes its time
InitializationStatus reportOfB = InitializationStatus::Success;  // how ServiceB's start ends

struct IServiceA {
    virtual ~IServiceA() = default;
    virtual void Test() = 0;
};
struct IServiceB {
    virtual ~IServiceB() = default;
};
struct IServiceC {
    virtual ~IServiceC() = default;
    virtual const std::string& ObjectName() const = 0;
};

struct ServiceA : IServiceA, IInitializableService {
    static void Describe(Describer<ServiceA>& type) { InitQueueService<IServiceA>(type, 10); }
    ServiceA() { story += "made-A "; }
    void InitializeService(IServiceContainer& container, OnComplete onComplete, OnError) override {
        story += container.GetService<IServiceB>() ? "A-after-B " : "A ";
        onComplete();
    }
    void Test() override { story += "test-A "; }
};

struct ServiceB : IServiceB, IInitializableService {
    static void Describe(Describer<ServiceB>& type) { InitQueueService<IServiceB>(type, 1); }
    ServiceB() { story += "made-B "; }
    void InitializeService(IServiceContainer&, OnComplete onComplete, OnError onError) override {
        story += "B ";
        if (reportOfB == InitializationStatus::None) waitingComplete = onComplete;
        else if (reportOfB == InitializationStatus::Success) onComplete();
        else onError(*this, reportOfB);
    }
};

struct ServiceC : Component, IServiceC, IInitializableService {
    static void Describe(Describer<ServiceC>& type) {
        type.Base<Component>();
        InitQueueService<IServiceC>(type, -1);
    }
    void InitializeService(IServiceContainer&, OnComplete onComplete, OnError) override {
        story += "C ";
        onComplete();
    }
    const std::string& ObjectName() const override { return Name(); }
};

// Has nothing to do at its start, and nobody asks for it.
struct ServiceD {
    static void Describe(Describer<ServiceD>& type) { InitQueueService(type, 5); }
    ServiceD() { story += "made-D "; }
};

struct Broken : IInitializableService {
    static void Describe(Describer<Broken>& type) { InitQueueService(type, 7); }
    void InitializeService(IServiceContainer&, OnComplete, OnError) override { throw InvalidOperation("no luck"); }
};

// Content that is a service itself.
struct PriceList : DataAsset {
    static void Describe(Describer<PriceList>& type) {
        type.Base<DataAsset>();
        InitQueueService<PriceList>(type, 3);
    }
};

struct Unmarked {};

ENGINE_REGISTER(ServiceA);
ENGINE_REGISTER(ServiceB);
ENGINE_REGISTER(ServiceC);

struct InitializationQueueTest : testing::Test {
    Runtime runtime;
    InitializationQueue& queue = InitializationQueue::Instance();

    void SetUp() override {
        story.clear();
        reportOfB = InitializationStatus::Success;
        queue.SetOnComplete([] { story += "complete "; });
        queue.SetOnError([](const InitializableService& service, InitializationStatus status) {
            story += service.serviceType->Name() + ":" + NameOf(status) + " ";
        });
    }
};

}  // namespace

TEST_F(InitializationQueueTest, StartsServicesInTheirOrder) {
    queue.AddService<ServiceA>().AddService<ServiceB>().AddService<ServiceC>().AddService<ServiceD>().Apply();
    EXPECT_EQ(story, "made-A made-B made-D C B A-after-B complete ");
    EXPECT_EQ(queue.ServicesCount(), 4);

    Services::GetRequiredService<IServiceA>().Test();
    EXPECT_TRUE(story.ends_with("test-A "));
    ASSERT_NE(Services::GetService<IServiceC>(), nullptr);
    EXPECT_EQ(Services::GetService<IServiceC>()->ObjectName(), "ServiceC");

    // The scene keeps it; once it is gone there, nobody gets it any more.
    SceneObject::Find("ServiceC")->DestroyNow();
    EXPECT_EQ(Services::GetService<IServiceC>(), nullptr);
}

TEST_F(InitializationQueueTest, WaitsForAServiceThatTakesItsTime) {
    reportOfB = InitializationStatus::None;
    queue.AddService<ServiceA>().AddService<ServiceB>().Apply();
    runtime.Step();
    EXPECT_EQ(story, "made-A made-B B ");
    EXPECT_EQ(Services::GetService<IServiceB>(), nullptr);
    waitingComplete();
    EXPECT_EQ(story, "made-A made-B B A-after-B complete ");

    LogCapture log;
    std::exchange(waitingComplete, {})();  // a second time
    EXPECT_EQ(story, "made-A made-B B A-after-B complete ");
}

TEST(InitializationQueueEndTest, AServiceThatIsStillStartingGoesWithTheGame) {
    story.clear();
    struct Patient : IInitializableService {
        static void Describe(Describer<Patient>& type) { InitQueueService(type, 0); }
        ~Patient() override { story = "gone"; }
        void InitializeService(IServiceContainer&, OnComplete onComplete, OnError onError) override {
            callbacks = {onComplete, onError};
        }
        std::pair<OnComplete, OnError> callbacks;
    };
    {
        const Runtime runtime;
        InitializationQueue::Instance().AddService<Patient>().Apply();
    }
    EXPECT_EQ(story, "gone");
}

TEST_F(InitializationQueueTest, AServiceThatWasFoundStaysGood) {
    struct Lawyer : IPrivacyManager {
        ~Lawyer() override { story = "gone"; }
    };
    EXPECT_EQ(Services::PrivacyManager(), nullptr);
    auto lawyer = Services::CreateService<IPrivacyManager>(std::shared_ptr<IPrivacyManager>(new Lawyer()));
    lawyer->Apply();
    const IPrivacyManager* found = Services::PrivacyManager();
    EXPECT_TRUE(Services::Container().RemoveService(*lawyer));
    lawyer.reset();
    EXPECT_EQ(story, "");
    EXPECT_EQ(Services::PrivacyManager(), found);
}

TEST_F(InitializationQueueTest, AScopedServiceIsMadeForEachScope) {
    Services::CreateServiceScoped<IServiceB, ServiceB>();
    const auto scope = Services::Container().CreateScope();
    EXPECT_NE(scope->GetService<IServiceB>(), Services::GetService<IServiceB>());
}

TEST_F(InitializationQueueTest, GoesOnAfterAWarningOnly) {
    LogCapture log;
    reportOfB = InitializationStatus::Warning;
    queue.AddService<ServiceA>().AddService<ServiceB>().AddService<ServiceC>().Apply();
    EXPECT_EQ(story, "made-A made-B C B ServiceB:Warning A-after-B complete ");
    EXPECT_EQ(log.Count(LogLevel::Error), 0);
}

TEST_F(InitializationQueueTest, EndsWithAMessageWhenAServiceFails) {
    LogCapture log;
    reportOfB = InitializationStatus::Failed;
    queue.AddService<ServiceA>().AddService<ServiceB>().AddService<ServiceC>().Apply();
    EXPECT_EQ(story, "made-A made-B C B ServiceB:Failed ");
    EXPECT_NE(Services::GetService<IServiceC>(), nullptr);
    EXPECT_EQ(Services::GetService<IServiceB>(), nullptr);
    EXPECT_EQ(log.Count(LogLevel::Error), 1);
    EXPECT_TRUE(log.Contains("ServiceB reported Failed"));
}

TEST_F(InitializationQueueTest, AnErrorInAServiceIsAFailure) {
    LogCapture log;
    queue.AddService<ServiceA>().AddService<Broken>().Apply();
    EXPECT_EQ(story, "made-A Broken:Failed ");
    EXPECT_TRUE(log.Contains("no luck"));
}

TEST_F(InitializationQueueTest, StartsWhatIsConfiguredForTheStore) {
    const TestFolder content;
    content.Write("InitializationQueueConfiguration.yaml", R"(
        class: InitializationQueueConfiguration
        serviceBindings:
          - {serviceClass: ServiceA}
          - {serviceClass: ServiceThatNeverWas}
          - {serviceClass: ServiceB, supportedPlatforms: [Amazon, Huawei]}
          - {serviceClass: ServiceC, serviceTemplate: Tower}
    )");
    content.Write("Tower.yaml", "components: [{class: ServiceC}]");
    Resources::SetRoot(content);
    const auto configuration = &InitializationQueueConfiguration::Instance();

    LogCapture log;
    queue.Apply(*configuration, AndroidTarget::Samsung);
    EXPECT_EQ(std::exchange(story, {}), "complete ");
    queue.Apply(*configuration, AndroidTarget::GooglePlay);
    EXPECT_EQ(std::exchange(story, {}), "made-A C A complete ");
    EXPECT_EQ(Services::GetRequiredService<IServiceC>().ObjectName(), "Tower");
    EXPECT_EQ(log.Contains("ServiceThatNeverWas"), CustomDebug::Enable);

    EXPECT_THROW(queue.AddService<Unmarked>(), ArgumentError);
}

TEST_F(InitializationQueueTest, TakesAServiceThatSomebodyNeededEarlier) {
    IScheduler& early = Scheduler::Instance();
    LogCapture log;
    queue.AddService<Scheduler>().Apply();
    EXPECT_EQ(story, "complete ");
    EXPECT_EQ(&Scheduler::Instance(), &early);
    EXPECT_EQ(Services::Container().GetServices<IScheduler>().size(), 1u);
    EXPECT_EQ(log.Text(), "");
}

TEST_F(InitializationQueueTest, AnAssetIsTheServiceItself) {
    const auto prices = std::make_shared<PriceList>();
    queue.AddService(prices).Apply();
    EXPECT_EQ(Services::GetService<PriceList>(), prices.get());
}

TEST_F(InitializationQueueTest, TakesAServiceThatAnEarlierOneNeeded) {
    struct Impatient : IInitializableService {
        static void Describe(Describer<Impatient>& type) { InitQueueService<void, IScheduler>(type, -20000); }
        void InitializeService(IServiceContainer&, OnComplete onComplete, OnError) override {
            Scheduler::Instance().CallMethodFromMainThread(this, onComplete);
        }
    };
    const IScheduler* started = nullptr;
    queue.OnServicePreInit.Add([&](const InitializableService& service) { started = service.As<IScheduler>(); });
    queue.AddService<Scheduler>().AddService<Impatient>().Apply();
    runtime.StepFor(0.1f);
    EXPECT_EQ(story, "complete ");
    EXPECT_EQ(started, &Scheduler::Instance());
}

// As a worker would that posts to the main thread at just that moment.
TEST_F(InitializationQueueTest, TakesAServiceThatWasNeededDuringItsOwnStart) {
    const IScheduler* needed = nullptr;
    queue.OnServicePreInit.Add([&](const InitializableService&) { needed = &Scheduler::Instance(); });
    queue.AddService<Scheduler>().Apply();
    EXPECT_EQ(story, "complete ");
    EXPECT_EQ(Services::GetService<IScheduler>(), needed);
}
