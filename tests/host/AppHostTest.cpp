/*
 * Takes an application host from its builder to its end, and tests the parts it is made of by
 * themselves: builder, plugins hub, lifecycle dispatcher, configuration queue and disposables.
 * Test plugins and handlers add what they are told to one shared string, so a single comparison
 * covers which calls came and in what order. The fixture holds a runtime and a builder. Plugins
 * and handlers are added first, the start then uses the builder up, and a restart ends the running
 * host but keeps the data folder.
 */
#include "host/app/AppHost.h"

#include "StepUntil.h"
#include "TestFolder.h"
#include "desktop/Desktop.h"
#include "engine/core/Log.h"
#include "engine/scene/Scene.h"
#include "engine/storage/Files.h"
#include "engine/storage/PersistentTexts.h"
#include "engine/tasks/Waiting.h"
#include "framework/events/EventAggregator.h"
#include "framework/services/ServiceContainer.h"
#include "host/app/AppHostBuilderExtension.h"
#include "host/app/AppHostPluginsHub.h"
#include "host/app/CommonAppHost.h"
#include "host/app/CommonAppHostBuilder.h"
#include "host/data/DataModelSingleton.h"
#include "host/data/DataSourceFactory.h"
#include "host/lifecycle/AppLifecycleDispatcher.h"
#include "host/storage/KeyValueStorages.h"
#include "host/storage/PersistentStorage.h"
#include "host/storage/StorageServicePlugin.h"
#include "host/storage/StorageServices.h"
#include "host/utilities/CompositeDisposable.h"
#include "host/utilities/ConfigurationQueue.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Host;
using AppHostBuilderExtension::BuildAndRunAsync;

namespace {

// By default this is stored in a file named after the class, which is how a later run finds it.
struct Logbook : DataModelSingleton<Logbook> {
    static void Describe(Describer<Logbook>& type) { ENGINE_FIELDS(Logbook, runs); }
    int runs = 0;
};

// Writes down what it is told: "launch:a ".
struct TellingHandler : IAppLifecycleHandler {
    TellingHandler(std::string& story, std::string name) : story(story), name(std::move(name)) {}
    void OnAppLaunch() override { Tell("launch"); }
    void OnAppResume() override { Tell("resume"); }
    void OnAppPause() override { Tell("pause"); }
    void OnAppQuit() override { Tell("quit"); }
    void Tell(const std::string& moment) {
        // Written down before the failure, so the story also shows the calls that threw.
        story += moment + ":" + name + " ";
        if (moment == failsAt) throw InvalidOperation(name + " failed");
    }

    std::string& story;
    // The moment at which the handler throws. Empty matches no moment, so such a handler doesn't
    // fail.
    std::string name, failsAt;
};

// Takes a frame to configure. The number makes it a class of its own.
template <int number>
struct TellingPlugin : IAppHostPlugin {
    TellingPlugin(std::string& story, AppHostLayer layer) : story(story), layer(layer) {}
    AppHostLayer Layer() const override { return layer; }
    void Setup(IAppHostBuilder&) override {}
    Task<> ConfigureAsync(IAppHost&) override {
        // Gives control back once, so a host that didn't wait for the configuration would run
        // plugins too early and the story would show it.
        co_await Delay(0);
        story += "configure:" + std::to_string(number) + " ";
    }
    Task<> RunAsync(IAppHost&) override {
        story += "run:" + std::to_string(number) + " ";
        // Comes after the entry in the story, so a plugin whose work throws is still seen to have
        // run.
        if (work) work();
        co_return;
    }

    std::string& story;
    AppHostLayer layer;
    std::function<void()> work;
};

class RunningHost : public testing::Test {
protected:
    void SetUp() override { Restart(); }

    void Restart() {
        // Ending the old runtime makes its host pause and quit. That has to be over before the
        // next runtime and builder are made, because only one host may be active.
        runtime.reset();
        RuntimeSettings settings;
        // The same folder each time, so what one run saves is there for the next.
        settings.dataFolder = folder;
        runtime.emplace(settings);
        Desktop::Install();
        builder = AppHost::CreateDefault();
    }
    void Start() {
        // Takes the builder away, so a second start needs a restart first. The builder is
        // destroyed at the end of this statement, although the task may still be running.
        const Task<> start = BuildAndRunAsync(*std::exchange(builder, nullptr));
        ASSERT_TRUE(StepUntil(*runtime, [&] { return start.IsOver(); }));
        // Done even if a plugin has failed: such an error goes to the log and not to the caller.
        EXPECT_EQ(start.Status(), TaskStatus::Done);
    }
    template <int number>
    auto& AddPlugin(AppHostLayer layer) {
        builder->AddPlugin(std::make_shared<TellingPlugin<number>>(story, layer));
        // Looked up by its class, of which the hub holds one at most. The reference lets a test
        // set the work before the start.
        return builder->GetPlugin<TellingPlugin<number>>();
    }
    TellingHandler& AddHandler(const std::string& name) {
        const auto handler = std::make_shared<TellingHandler>(story, name);
        builder->AddAppLifecycleHandler(handler);
        // The handler lives on only through what the builder keeps of it, so the reference is for
        // use while the builder or its host is there.
        return *handler;
    }
    // Empties the story as well, so each check sees only what came since the last one.
    std::string Told() { return std::exchange(story, {}); }

    TestFolder folder;
    LogCapture log;
    // Declared before the runtime and so destroyed after it, because handlers still write here
    // when the host quits at the end of a test. The folder and the log outlast the runtime in the
    // same way.
    std::string story;
    std::optional<Runtime> runtime;
    std::unique_ptr<IAppHostBuilder> builder;
};

}  // namespace

TEST_F(RunningHost, LivesFromBuildToQuitAndFindsItsModelInTheNextRun) {
    for (int run = 1; run <= 3; ++run) {
        AddPlugin<1>(AppHostLayer::Application).work = [] { ++Logbook::Instance().runs; };
        AddPlugin<2>(AppHostLayer::Internal);
        AddPlugin<3>(AppHostLayer::Application);
        AddPlugin<4>(AppHostLayer::PreApplication);
        AddHandler("game");
        Start();
        // Layers run in their own order whatever the order of adding, and one is finished before
        // the next begins. Within a layer all plugins are configured before the first one runs: 1
        // and 3 share a layer, so both configurations come before run:1.
        EXPECT_EQ(Told(),
                  "configure:2 run:2 configure:4 run:4 configure:1 configure:3 run:1 run:3 launch:game resume:game ");
        // Each run adds one to the number that the run before saved on quitting.
        EXPECT_EQ(Logbook::Instance().runs, run);
        EXPECT_EQ(AppHost::Instance()->ServiceContainer().GetService<IAppHost>(), AppHost::Instance());

        if (run == 2) {
            // Only a change counts: the first false finds the host running and the second true
            // finds it paused already.
            for (const bool isPaused : {false, true, true, false}) Scene::RunPause(isPaused);
            EXPECT_EQ(Told(), "pause:game resume:game ");
        }
        Restart();
        EXPECT_EQ(Told(), "pause:game quit:game ");
        EXPECT_EQ(AppHost::Instance(), nullptr);
    }
    // Later saves turn the older file into the backup, and no temporary file may stay behind.
    EXPECT_EQ(Files::FilesBelow(folder / "Roaming"),
              (std::vector{folder / "Roaming/Logbook.dat", folder / "Roaming/Logbook_bak.dat"}));
    EXPECT_EQ(log.Count(LogLevel::Error), 0) << log.Text();
}

TEST_F(RunningHost, APluginThatFailsEndsTheStartAndIsLogged) {
    AddPlugin<1>(AppHostLayer::Internal).work = [] { throw InvalidOperation("no radio"); };
    AddPlugin<2>(AppHostLayer::Application);
    AddHandler("game");
    Start();
    EXPECT_TRUE(log.Contains("no radio"));
    EXPECT_TRUE(log.Contains("Thread Id = "));
    // A failed start doesn't free the place of the active host, so a second one is refused until
    // the restart.
    EXPECT_THROW(AppHost::CreateDefault()->Build()->RunAsync().Result(),
                 InvalidOperation);  // the first is still active
    Restart();
    // The later layer was never configured. The handler hears nothing at all, not even pause or
    // quit, since the host didn't reach its launch.
    EXPECT_EQ(Told(), "configure:1 run:1 ");
}

TEST_F(RunningHost, DataIsSavedThoughAPauseHandlerFails) {
    AddHandler("game").failsAt = "pause";
    Start();
    Logbook::Instance().runs = 7;
    // The pause is also the moment at which models are saved, and an error in one handler must not
    // keep the others from their turn.
    Scene::RunPause(true);
    EXPECT_TRUE(log.Contains("game failed"));
    EXPECT_TRUE(Files::Exists(folder / "Roaming/Logbook.dat"));

    IAppLifecycleDispatcher& dispatcher = AppHost::Instance()->AppLifecycleDispatcher();
    AppLifecycleDispatcherExtensions::Add(dispatcher, std::make_shared<TellingHandler>(story, "late"));
    // Two of them are added by this test and the third comes with the default host.
    EXPECT_EQ(dispatcher.Count(), 3u);
}

TEST_F(RunningHost, QuitReachesEverybodyAndThenRaisesAllErrors) {
    const auto dispatcher = std::make_shared<AppLifecycleDispatcher>();
    // Put together by hand from its parts, without a builder, so the test can reach the dispatcher
    // and raise each moment itself.
    const auto host = std::make_shared<CommonAppHostDummy>(CommonAppHost::Parts{
        std::make_shared<Tambrel::EventAggregator>(), std::make_shared<Tambrel::ServiceContainer>(), dispatcher,
        std::make_shared<AppHostPluginsHub>()});
    for (const int order : {1, 2}) {
        const auto handler = std::make_shared<TellingHandler>(story, std::to_string(order));
        handler->failsAt = "quit";
        AppLifecycleDispatcherExtensions::Add(*dispatcher, handler, order);
    }
    for (Event<>* event : {&host->AppLaunch, &host->AppResume, &host->AppPause, &host->AppQuit}) {
        event->Add([this] { story += "event "; });
    }
    // Comes before the launch and therefore tells nobody; the run then brings the launch and a
    // single resume.
    host->ProcessAppResume();
    host->RunAsync().Result();
    EXPECT_EQ(Told(), "launch:1 launch:2 event resume:1 resume:2 event ");
    try {
        // Both handlers fail, and the errors are raised together only after each has been called.
        host->ProcessAppQuit();
        ADD_FAILURE();
    } catch (const SeveralErrors& errors) {
        EXPECT_EQ(errors.Errors().size(), 2u);
    }
    // The host has ended in spite of the errors, so a second quit adds nothing to the story.
    host->ProcessAppQuit();
    // The mirror image of the launch: going up, handlers are called in ascending order and then
    // the event; going down, the event comes first and the handlers follow in descending order.
    EXPECT_EQ(Told(), "event pause:2 pause:1 event quit:2 quit:1 ");
    EXPECT_EQ(AppHost::Instance(), nullptr);
}

TEST_F(RunningHost, ScopesHaveTheirFolders) {
    Start();
    // A service made without the host has to name the same folders as the host's own.
    StorageServiceGeneric generic;
    for (IStorageService* storage :
         std::initializer_list<IStorageService*>{&AppHost::Instance()->StorageService(), &generic}) {
        EXPECT_EQ(storage->GetScopeLocation(StorageScope::Local), folder / "Local");
        EXPECT_EQ(storage->GetScopeLocation(StorageScope::Cache), Files::CacheFolder());
        EXPECT_THROW(storage->GetScopeLocation(StorageScope::Undefined), NotImplemented);
    }
}

TEST_F(RunningHost, ASingletonTakesTheConfiguredFactoryAndLoadsAfreshOnceClosed) {
    // Sends each default source to a key in the preferences instead of a file.
    struct IntoPreferences : DataSourceFactory {
        Source CreateDefault(const IDataSourceMaker& make) override { return CreateUnderKey(make, "logbook"); }
    };
    StorageServicePluginExtension::ConfigureStorageService(
        *builder, [](StorageServiceConfig& config) { config.DataSourceFactory = std::make_shared<IntoPreferences>(); });
    // Without a running host there is no storage to load the model from.
    EXPECT_THROW(Logbook::Instance(), InvalidOperation);
    Start();
    IDataSourceHub& hub = *AppHost::Instance()->StorageService().DataSources();

    Logbook::Instance().runs = 4;
    // Saves each model and then closes its source, which leaves 4 in the preferences.
    hub.CloseAll(true);
    EXPECT_EQ(PrefsStorage().Get("logbook"), R"({"runs":4})");
    // The singleton still hands out the old object, but that has lost its source, so the 5 can't
    // be saved.
    Logbook::Instance().runs = 5;
    EXPECT_FALSE(Logbook::Instance().Save());
    // Closing lets go of the object itself, and the next use loads the last saved value, 4.
    EXPECT_TRUE(Logbook::Instance().Close());
    EXPECT_EQ(hub.Count(), 0u);
    EXPECT_EQ(Logbook::Instance().runs, 4);
}

TEST_F(RunningHost, PersistentStorageOutlastsThePreferences) {
    EXPECT_TRUE(PersistentStorage::Set("id", "17"));
    Preferences::DeleteAll();
    Restart();
    // While the persistent store is away a write must fail openly and leave the old 17 in place.
    PersistentTexts::SetAvailable(false);
    EXPECT_FALSE(PersistentStorage::Set("id", "18"));
    PersistentTexts::SetAvailable(true);
    EXPECT_EQ(PersistentStorage::Get("id"), "17");
    EXPECT_TRUE(PersistentStorage::Remove("id"));
    // A missing key reads as empty text and not as an error.
    EXPECT_EQ(PersistentStorage::Get("id"), "");
}

TEST(AppHostBuilder, ReplacesOnlyWhatIsUnused) {
    struct Rang : Tambrel::IEvent {};
    const auto container = std::make_shared<Tambrel::ServiceContainer>();
    {
        CommonAppHostBuilder builder;
        builder.SetServiceContainer(container).SetEventAggregator(std::make_shared<Tambrel::EventAggregator>());
        // From now on the aggregator is in use, and replacing it would lose this subscriber.
        builder.EventAggregator().AddSubscriber<Rang>([](const Rang&) {});
        EXPECT_THROW(builder.SetEventAggregator(std::make_shared<Tambrel::EventAggregator>()), InvalidOperation);
        EXPECT_EQ(&builder.Build()->ServiceContainer(), container.get());
        // The container was free to be replaced until the build put it to use.
        EXPECT_THROW(builder.SetServiceContainer(std::make_shared<Tambrel::ServiceContainer>()), InvalidOperation);
    }
    EXPECT_EQ(container->GetService<IAppHost>(), nullptr);  // the host is gone
}

TEST(AppHostPluginsHub, HoldsOnePluginOfEachClass) {
    std::string story;
    const auto first = std::make_shared<TellingPlugin<1>>(story, AppHostLayer::Internal);
    const auto twin = std::make_shared<TellingPlugin<1>>(story, AppHostLayer::Application);
    AppHostPluginsHub hub;
    hub.AddPlugin(first);
    // One plugin of a class is allowed in the whole hub, not one in each layer, so the other layer
    // doesn't help.
    EXPECT_THROW(hub.AddPlugin(twin), InvalidOperation);
    // A refused plugin must not leave an empty chunk behind for its layer.
    EXPECT_FALSE(hub.ContainsChunk(AppHostLayer::Application));
    // Removal by reference goes by the object: the twin has the right class but was never taken
    // in.
    EXPECT_FALSE(hub.RemovePlugin(*twin));
    EXPECT_EQ(hub.GetChunk(AppHostLayer::Internal)->Get<TellingPlugin<1>>(), first.get());
    EXPECT_TRUE(hub.RemovePlugin(*first));
    EXPECT_FALSE(hub.ContainsChunk(AppHostLayer::Internal));
    // The class is free again once the first plugin is gone.
    hub.AddPlugin(twin);
    hub.AddPlugin(std::make_shared<TellingPlugin<2>>(story, AppHostLayer::Internal));
    std::vector<AppHostLayer> layers;
    for (const IAppHostPluginsHubChunk& chunk : hub) {
        for (const auto& plugin : chunk) layers.push_back(plugin->Layer());
    }
    // The Application plugin was added first, yet the chunks are visited in the order of the
    // layers.
    EXPECT_EQ(layers, (std::vector{AppHostLayer::Internal, AppHostLayer::Application}));
    EXPECT_TRUE(hub.RemovePlugin<TellingPlugin<2>>());
    AppHostPluginsHub::Chunk chunk(AppHostLayer::Application);
    chunk.Add(twin);
    EXPECT_FALSE(chunk.Remove<TellingPlugin<2>>());
    EXPECT_TRUE(chunk.Remove<TellingPlugin<1>>());
    hub.Clear();
    EXPECT_FALSE(hub.ContainsPlugin<TellingPlugin<1>>());
    // Asking whether a plugin is there gives an answer, while fetching one that isn't there is an
    // error.
    EXPECT_THROW(hub.GetPlugin<TellingPlugin<1>>(), KeyMissing);
}

TEST(AppLifecycleDispatcher, KeepsItsOrderAndDefersChangesToTheEndOfAPass) {
    using AppLifecycleDispatcherExtensions::Add;
    std::string story;
    const auto make = [&](const char* name) { return std::make_shared<TellingHandler>(story, name); };
    const auto a = make("a"), b = make("b"), c = make("c"), d = make("d"), e = make("e");
    AppLifecycleDispatcher dispatcher;
    Add(dispatcher, d, 5);
    // The layer counts before the number: even with -1000 this handler comes after those of
    // Internal.
    Add(dispatcher, b, AppHostLayer::PostInternal, -1000);
    Add(dispatcher, c, -1);
    Add(dispatcher, a, AppHostLayer::Internal);
    // A handler that is already there keeps its place. Were this taken, d would be called before
    // b.
    Add(dispatcher, d, AppHostLayer::Internal);
    EXPECT_TRUE(dispatcher.Contains(*d) && !dispatcher.Contains(*e));

    const auto changeAndFail = [&](IAppLifecycleHandler& handler) {
        handler.OnAppLaunch();
        // Fails on the last handler of the pass, when the changes asked for by the first are still
        // waiting.
        if (&handler == d.get()) throw InvalidOperation("last");
        if (&handler != a.get()) return;
        dispatcher.EnumerateBackward([](IAppLifecycleHandler&) {});  // its end isn't that of the outer pass
        Add(dispatcher, e);
        // Removals are carried out before additions, whatever the order of the calls. So a leaves
        // its first place and comes back at 9; the other way round it would be gone.
        Add(dispatcher, a, 9);
        dispatcher.Remove(*a);
        // Still called in this pass, as launch:b shows, because a removal doesn't touch a pass
        // under way.
        dispatcher.Remove(*b);
    };
    EXPECT_THROW(dispatcher.EnumerateForward(changeAndFail), InvalidOperation);
    dispatcher.EnumerateBackward(&IAppLifecycleHandler::OnAppPause);
    // The waiting changes are made although the pass failed. Backward the order is a at 9, d at 5,
    // e at 0 and c at -1.
    EXPECT_EQ(story, "launch:a launch:b launch:c launch:d pause:a pause:d pause:e pause:c ");
}

TEST(ConfigurationQueue, LeavesWhatFollowsAFailedStep) {
    ConfigurationQueue<std::string> queue;
    queue.Add([&](std::string& text) {
        text += "a";
        // Added while the queue is being processed, this goes to the end, behind the step that
        // fails.
        queue.Add([](std::string& later) { later += "c"; });
    });
    // Has no co_await or co_return, so it is no coroutine and throws as soon as it is called,
    // before there is a task.
    queue.Add([](std::string&) -> Task<> { throw InvalidOperation("b"); });
    std::string text;
    EXPECT_THROW(queue.Process(text).Result(), InvalidOperation);
    EXPECT_EQ(text, "a");
    // The failed step is gone from the queue as well, so going on neither repeats "a" nor fails
    // again.
    queue.Process(text).Result();
    EXPECT_EQ(text, "ac");
}

TEST(CompositeDisposable, DisposesOnceAndIsThenClosed) {
    struct Counting : IDisposable {
        void Dispose() override {
            ++count;
            if (fails) throw InvalidOperation("stuck");
        }
        int count = 0;
        bool fails = false;
    };
    const auto kept = std::make_shared<Counting>(), removed = std::make_shared<Counting>();
    const auto failing = std::make_shared<Counting>();
    failing->fails = true;
    // The failing item stands first, to show that those after it are still disposed. A null in the
    // list does no harm.
    CompositeDisposable all({failing, kept, nullptr, removed});
    EXPECT_TRUE(all.Remove(removed));
    EXPECT_TRUE(all.Contains(kept) && !all.Contains(removed));
    // One place more than needed, since the copy begins at index 1.
    std::vector<CompositeDisposable::Item> copies(all.Count() + 1);
    all.CopyTo(copies, 1);
    EXPECT_EQ(copies[1], failing);
    CompositeDisposable forgotten({removed});
    // Clearing, like removing, only forgets the items: the count for this one stays 0.
    forgotten.Clear();
    forgotten.Dispose();
    EXPECT_THROW(all.Dispose(), SeveralErrors);
    // The first call has closed the collection in spite of the error, so this one does nothing and
    // kept isn't disposed twice.
    all.Dispose();
    EXPECT_EQ(std::pair(kept->count, removed->count), std::pair(1, 0));
    EXPECT_THROW(all.Add(kept), ObjectDisposed);
}
