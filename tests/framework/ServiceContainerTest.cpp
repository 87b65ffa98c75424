/*
 * Exercises the service container from registration to disposal: which service answers a request,
 * which constructor is chosen, how long each object lives and what is refused. Small interfaces
 * and classes stand for real services; their constructors are described to the container, which
 * fills the parameters from its other services. Several destructors append to one shared string,
 * so a test can read back the order in which objects went. Failures are mostly compared by their
 * full message. Later tests add services loaded from content files and requests from several
 * threads.
 */
#include "framework/services/ServiceContainer.h"

#include "TestFolder.h"
#include "engine/loop/Runtime.h"
#include "engine/resources/Resources.h"
#include "engine/scene/SceneObject.h"
#include "framework/services/ServiceEntity.h"

#include <gtest/gtest.h>

#include <thread>

using namespace Engine;
using namespace Tambrel;

namespace {

std::string ended;  // which services were destroyed, in order

struct IPrefs {
    virtual ~IPrefs() = default;
};
struct ISounds {
    virtual ~ISounds() = default;
    int volume = 0;
};
struct IShop {
    virtual ~IShop() = default;
};

struct Prefs : IPrefs {
    ~Prefs() override { ended += "prefs "; }
};
// Neither type writes to the destruction record. Greedy has two interfaces so that a registration
// can ask for a free one and a reserved one together.
struct OtherPrefs : IPrefs {};
struct Greedy : ISounds, IPrefs {};

// Its interface isn't the first part of its object, so pointers must be adjusted.
struct Named {
    virtual ~Named() = default;
    std::string name = "sounds";
};
struct Sounds : Named, ISounds {
    static void Describe(Describer<Sounds>& type) { type.Base<Named>().Base<ISounds>().Constructor<IPrefs*>(); }
    // A volume of 7 read through an ISounds pointer shows that the constructor ran and that the
    // pointer was adjusted past the Named part.
    explicit Sounds(IPrefs* prefs) : prefs(prefs) { volume = 7; }
    ~Sounds() override { ended += "sounds "; }
    IPrefs* prefs;
};

// sounds stays null when the shorter constructor ran, which tells a test which of the two was
// chosen.
struct Shop : IShop {
    static void Describe(Describer<Shop>& type) {
        type.Base<IShop>().Constructor<IPrefs*>().Constructor<IPrefs*, ISounds*>();
    }
    explicit Shop(IPrefs* prefs) : prefs(prefs) {}
    Shop(IPrefs* prefs, ISounds* sounds) : prefs(prefs), sounds(sounds) {}
    ~Shop() override { ended += "shop "; }
    IPrefs* prefs = nullptr;
    ISounds* sounds = nullptr;
};

// Both constructors take two parameters, and neither parameter list contains the other. The list
// of IPrefs can be served even where no ISounds is registered.
struct Torn {
    static void Describe(Describer<Torn>& type) {
        type.Constructor<IPrefs*, ISounds*>().Constructor<IPrefs*, std::vector<IPrefs*>>();
    }
    Torn(IPrefs*, ISounds*) {}
    Torn(IPrefs*, std::vector<IPrefs*>) {}
};

// Keeps the ISounds it was given so that a test can compare it with the container's own.
struct Order {
    static void Describe(Describer<Order>& type) { type.Constructor<IPrefs*, ISounds*>(); }
    Order(IPrefs*, ISounds* sounds) : sounds(sounds) {}
    ISounds* sounds;
};

struct ServiceContainerTest : testing::Test {
    ServiceContainer container;
    // The record is global and outlives each fixture, so whatever an earlier test's objects wrote
    // while being destroyed must be cleared here.
    void SetUp() override { ended.clear(); }
};

// Turns a thrown Error into its message, so that success and failure can both be compared as text.
// An exception of another type passes through and fails the test.
std::string ErrorOf(const std::function<void()>& action) {
    try {
        action();
    } catch (const Error& error) {
        return error.what();
    }
    return "no error";
}

}  // namespace

TEST_F(ServiceContainerTest, KnowsItself) {
    // A new container already counts three services, matching the three interfaces asked for
    // below. A scope answers them with the container too, not with itself.
    EXPECT_EQ(container.Count(), 3);
    const auto scope = container.CreateScope();
    for (IServiceProvider* provider : std::initializer_list<IServiceProvider*>{&container, scope.get()}) {
        EXPECT_EQ(provider->GetService<IServiceProvider>(), &container);
        EXPECT_EQ(provider->GetService<IServiceContainer>(), &container);
        EXPECT_EQ(provider->GetService<IServiceScopeFactory>(), &container);
    }
}

TEST_F(ServiceContainerTest, TheNewestServiceAnswersAndAListHasAll) {
    EXPECT_EQ(container.GetService<IPrefs>(), nullptr);
    EXPECT_TRUE(container.GetServices<IPrefs>().empty());
    EXPECT_EQ(ErrorOf([&] { container.GetRequiredService<IPrefs>(); }), "There is no service of type 'IPrefs'.");

    Prefs first;
    container.AddSingletonService<Prefs, IPrefs>(&first);
    // The builder is kept in a variable because it is changed and used again below, after Apply
    // has registered its state.
    auto second = container.CreateService<OtherPrefs>().BindTo<IPrefs>();
    second.Apply();

    IPrefs* newest = container.GetService<IPrefs>();
    EXPECT_NE(dynamic_cast<OtherPrefs*>(newest), nullptr);
    // The list runs from oldest to newest, while a single request gets the last entry.
    EXPECT_EQ(container.GetServices<IPrefs>(), (std::vector<IPrefs*>{&first, newest}));
    // Found by what it is bound to, not by what it is.
    EXPECT_EQ(container.GetService<Prefs>(), nullptr);

    // What is changed afterwards doesn't reach the container.
    EXPECT_FALSE(container.RemoveService(second.SetLifetime(ServiceLifetime::Scoped)));
    // Removal compares descriptors by content: as Scoped the builder matched nothing, and set back
    // to Singleton it matches what was applied. A second removal finds nothing left, and the older
    // service answers again.
    EXPECT_TRUE(container.RemoveService(second.SetLifetime(ServiceLifetime::Singleton)));
    EXPECT_FALSE(container.RemoveService(second));
    EXPECT_EQ(container.GetService<IPrefs>(), &first);
}

TEST_F(ServiceContainerTest, RefusesWhatCannotStandTogether) {
    container.CreateService<Prefs>().BindTo<IPrefs>(ServiceBindingOptions::Exclusive).AsSingleton();
    // Compared after the refused registrations to show that they left nothing behind.
    const int count = container.Count();

    EXPECT_EQ(ErrorOf([&] { container.AddScopedService<Prefs, Prefs>(); }),
              "Unable to add a new service of type 'Prefs'. The service container already contains a service with the "
              "same type.");

    // The free type comes first: it must not stay bound when the second one is refused.
    EXPECT_EQ(ErrorOf([&] { container.CreateService<Greedy>().BindTo<ISounds>().BindTo<IPrefs>().AsSingleton(); }),
              "Unable to make a binding between a service of type 'Greedy' and a service abstraction of type 'IPrefs' "
              "because the abstraction is already reserved by another service and marked as exclusive.");
    EXPECT_EQ(container.GetService<ISounds>(), nullptr);
    EXPECT_EQ(container.Count(), count);

    // This binding isn't exclusive, so the refusal now comes from the other side: an exclusive
    // claim fails once anybody else holds the type.
    container.AddSingletonService<Sounds, ISounds>();
    EXPECT_EQ(ErrorOf([&] {
                  container.CreateService<Greedy>().BindTo<ISounds>(ServiceBindingOptions::Exclusive).AsSingleton();
              }),
              "Unable to make an exclusive binding between a service of type 'Greedy' and a service abstraction of "
              "type 'ISounds' because the abstraction is already reserved by other services.");

    // BindTo takes a class at run time here, so the compiler can't notice that OtherPrefs has no
    // IShop; the registration has to.
    EXPECT_EQ(ErrorOf([&] { container.CreateService<OtherPrefs>().BindTo(ClassOf<IShop>()).AsSingleton(); }),
              "A service of type 'OtherPrefs' cannot be resolved by type 'IShop'. Ensure the service of type "
              "'OtherPrefs' inherits all required abstractions.");
}

TEST_F(ServiceContainerTest, TakesTheLargestConstructorThatItCanServe) {
    container.AddTransientService<Shop, IShop>();
    // With nothing else registered, neither constructor can be served. The failure isn't
    // remembered: the same registration works below, once its parameters are available.
    EXPECT_EQ(ErrorOf([&] { container.ShareService<IShop>(); }),
              "No constructor for type 'Shop' can be instantiated using services from the service container and "
              "default values.");

    container.AddSingletonService<Prefs, IPrefs>();
    container.AddSingletonService<Sounds, ISounds>();
    const auto shop = std::dynamic_pointer_cast<Shop>(container.ShareService<IShop>());
    ASSERT_NE(shop, nullptr);
    EXPECT_EQ(shop->prefs, container.GetService<IPrefs>());
    ASSERT_NE(shop->sounds, nullptr);
    EXPECT_EQ(shop->sounds->volume, 7);

    // Without ISounds the two-parameter constructor is out of reach, so the one that takes only
    // IPrefs is used and sounds stays null.
    ServiceContainer withoutSounds;
    withoutSounds.AddSingletonService<Prefs, IPrefs>();
    withoutSounds.AddSingletonService<Shop, IShop>();
    EXPECT_EQ(dynamic_cast<Shop*>(withoutSounds.GetService<IShop>())->sounds, nullptr);

    // With defaults allowed, a pointer parameter that no service can fill becomes null instead of
    // ruling the constructor out.
    ServiceContainer withDefaults({.AllowToInjectDefaults = true});
    withDefaults.AddSingletonService<Sounds, ISounds>();
    EXPECT_EQ(dynamic_cast<Sounds*>(withDefaults.GetService<ISounds>())->prefs, nullptr);
}

TEST_F(ServiceContainerTest, NamesTwoConstructorsThatItCannotChooseBetween) {
    container.AddSingletonService<Prefs, IPrefs>();
    container.AddSingletonService<Torn, Torn>();
    EXPECT_NE(container.GetService<Torn>(), nullptr);  // nobody offers ISounds yet

    // Once ISounds is registered, both constructors can be served with two parameters each and
    // neither is the larger, so the request fails instead of picking one.
    ServiceContainer withSounds;
    withSounds.AddSingletonService<Prefs, IPrefs>();
    withSounds.AddSingletonService<Sounds, ISounds>();
    withSounds.AddSingletonService<Torn, Torn>();
    const std::string error = ErrorOf([&] { withSounds.GetService<Torn>(); });
    EXPECT_TRUE(error.starts_with("Unable to activate type 'Torn'. The following constructors are ambiguous:\n"))
        << error;
}

namespace {

struct Hen;
// Each of the two needs the other in its only constructor, so neither can be made first.
struct Egg {
    static void Describe(Describer<Egg>& type) { type.Constructor<Hen*>(); }
    explicit Egg(Hen*) {}
};
struct Hen {
    static void Describe(Describer<Hen>& type) { type.Constructor<Egg*>(); }
    explicit Hen(Egg*) {}
};

}  // namespace

TEST_F(ServiceContainerTest, TellsOfACircleInsteadOfGoingRoundIt) {
    container.AddSingletonService<Egg, Egg>();
    container.AddSingletonService<Hen, Hen>();
    // A factory can close a circle as well: it asks for the very service that it is making. The
    // inner request throws, so the return below isn't reached.
    container.AddSingletonService<Sounds, ISounds>([](IServiceProvider& from) {
        from.GetService<ISounds>();
        return std::make_unique<Sounds>(nullptr);
    });

    // From both ends at once: neither thread may wait for the other.
    std::string fromHen;
    // The error is caught inside the thread, because an exception that leaves a thread function
    // ends the program. fromHen may be read only after the join.
    std::thread other([&] { fromHen = ErrorOf([&] { container.GetService<Hen>(); }); });
    const std::string fromEgg = ErrorOf([&] { container.GetService<Egg>(); });
    other.join();
    EXPECT_EQ(fromEgg, "A circular dependency was detected for the service of type 'Egg'.\nEgg ->\nHen ->\nEgg");
    EXPECT_EQ(fromHen, "A circular dependency was detected for the service of type 'Hen'.\nHen ->\nEgg ->\nHen");
    EXPECT_EQ(ErrorOf([&] { container.GetService<ISounds>(); }),
              "A circular dependency was detected for the service of type 'Sounds'.\nSounds ->\nSounds");
}

TEST_F(ServiceContainerTest, EachScopeHasItsOwnAndTheNewestGoesFirst) {
    container.AddSingletonService<Prefs, IPrefs>();
    container.AddScopedService<Sounds, ISounds>();
    container.AddScopedService<Shop, IShop>();

    auto scope = container.CreateScope();
    const auto other = container.CreateScope();
    EXPECT_EQ(scope->GetService<IShop>(), scope->GetService<IShop>());
    EXPECT_NE(scope->GetService<IShop>(), other->GetService<IShop>());
    // Asking the container itself makes a third Sounds, one that belongs to the container and is
    // destroyed with it.
    EXPECT_NE(scope->GetService<ISounds>(), container.GetService<ISounds>());
    EXPECT_EQ(scope->GetService<IPrefs>(), container.GetService<IPrefs>());

    // The scope made Sounds first, since Shop needed it, and Shop second, so they go in the
    // opposite order. Prefs is a singleton and stays with the container.
    scope->Dispose();
    EXPECT_EQ(ended, "shop sounds ");
    EXPECT_EQ(ErrorOf([&] { scope->GetService<IPrefs>(); }), ObjectDisposed("IServiceProvider").what());

    // Adds only "sounds prefs ": the container's own Sounds, then the singleton made before it.
    // What the still open scope made isn't destroyed here, yet that scope stops answering and
    // names the container as the one disposed.
    container.Dispose();
    EXPECT_EQ(ended, "shop sounds sounds prefs ");
    const std::string gone = ObjectDisposed("IServiceContainer").what();
    EXPECT_EQ(ErrorOf([&] { container.GetService<IPrefs>(); }), gone);
    EXPECT_EQ(ErrorOf([&] { other->GetService<IPrefs>(); }), gone);
    EXPECT_EQ(ErrorOf([&] { container.CreateScope(); }), gone);
    EXPECT_EQ(ErrorOf([&] { container.AddSingletonService<OtherPrefs, IPrefs>(); }), gone);
}

TEST_F(ServiceContainerTest, ATransientServiceLivesAsLongAsItsUser) {
    container.AddTransientService<Prefs, IPrefs>();
    container.AddTransientService<Sounds, ISounds>();

    std::shared_ptr<ISounds> sounds = container.ShareServices<ISounds>().at(0);
    // The service shared here is a temporary that dies at the end of the statement, which leaves
    // "sounds prefs " in the record. The first one is still held.
    EXPECT_NE(sounds, container.ShareService<ISounds>());
    EXPECT_EQ(std::exchange(ended, {}), "sounds prefs ");  // the second one, with the prefs made for it
    container.Dispose();
    EXPECT_EQ(ended, "");
    // Sounds has only a raw pointer to its Prefs, so the shared pointer must keep both alive, and
    // letting go of it ends both, the user before what it uses.
    sounds.reset();
    EXPECT_EQ(ended, "sounds prefs ");
}

TEST_F(ServiceContainerTest, AReadyObjectStaysItsOwners) {
    Prefs prefs;
    const auto sounds = std::make_shared<Sounds>(&prefs);
    // A ready object is handed out again and again, even when registered as transient. The
    // container doesn't destroy it, which matters for prefs because it lives on the stack.
    container.CreateService<Prefs>().SetImplementationInstance(&prefs).BindTo<IPrefs>().AsTransient();
    container.AddSingletonService<Sounds, ISounds>(sounds);
    EXPECT_EQ(container.GetService<IPrefs>(), &prefs);
    EXPECT_EQ(container.GetService<IPrefs>(), &prefs);
    EXPECT_EQ(container.GetService<ISounds>(), sounds.get());
    container.Dispose();
    EXPECT_EQ(ended, "");
}

namespace {

// volume comes from ISounds but is listed among Radio's own fields, so that content can set it.
struct Radio : Component, ISounds {
    static void Describe(Describer<Radio>& type) {
        type.Base<Component>();
        ENGINE_FIELDS(Radio, volume);
    }
};
struct Prices : DataAsset {
    static void Describe(Describer<Prices>& type) {
        type.Base<DataAsset>();
        ENGINE_FIELDS(Prices, hammer);
    }
    int hammer = 0;
};
ENGINE_REGISTER(Radio);
ENGINE_REGISTER(Prices);

}  // namespace

TEST_F(ServiceContainerTest, MakesServicesFromContent) {
    const TestFolder content;
    content.Write("Kitchen.yaml", "components: [{class: Radio, volume: 3}]");
    content.Write("List.yaml", "{class: Prices, hammer: 5}");
    const Runtime runtime({.contentFolder = content});
    container.CreateEngineService<Radio>().SetPathToResource("Kitchen").BindTo<ISounds>().AsSingleton();
    container.CreateEngineService<Prices>().SetPathToResource("List").BindTo<Prices>().AsTransient();

    const ISounds* radio = container.GetService<ISounds>();
    ASSERT_NE(radio, nullptr);
    EXPECT_EQ(radio->volume, 3);
    // Loading a scene must not replace or destroy the singleton that was made from the same
    // content.
    Scene::Load("Kitchen");
    EXPECT_EQ(container.GetService<ISounds>(), radio);

    // Each request gets a copy of its own, so the 9 written to this one doesn't show in the next,
    // which reads 5 again.
    container.ShareService<Prices>()->hammer = 9;
    EXPECT_EQ(container.ShareService<Prices>()->hammer, 5);

    ServiceContainer keeping;
    keeping.CreateEngineService<Prices>()
        .SetPathToResource("List")
        .SetKeepReferenceToResource(true)
        .BindTo<Prices>()
        .AsTransient();
    // The first request loads the asset. After its file is deleted and all resources are unloaded,
    // only the reference that the container kept can still supply the 5.
    const auto kept = keeping.ShareService<Prices>();
    std::filesystem::remove(content / "List.yaml");
    Resources::UnloadAll();
    EXPECT_EQ(keeping.ShareService<Prices>()->hammer, 5);
    content.Write("List.yaml", "{class: Prices, hammer: 5}");

    // Without instantiation the loaded asset itself is handed out. Writing 6 to it therefore
    // changes what the first container copies from, and its next copy reads 6 although the file
    // says 5.
    ServiceContainer sharing;
    sharing.CreateEngineService<Prices>()
        .SetPathToResource("List")
        .SetInstantiateOnDemand(false)
        .BindTo<Prices>()
        .AsTransient();
    sharing.GetRequiredService<Prices>().hammer = 6;
    EXPECT_EQ(container.ShareService<Prices>()->hammer, 6);
    // An existing object serves as the pattern here, and every request gets another copy of it.
    sharing.CreateEngineService<Radio>()
        .SetReferenceToResource(dynamic_cast<const Radio&>(*radio))
        .BindTo<ISounds>()
        .AsTransient();
    EXPECT_NE(sharing.GetService<ISounds>(), sharing.GetService<ISounds>());

    ServiceContainer astray;
    // List does exist, but it holds Prices. An asset of the wrong class is reported just like a
    // missing one.
    astray.CreateEngineService<Radio>().SetPathToResource("List").BindTo<ISounds>().AsSingleton();
    EXPECT_EQ(ErrorOf([&] { astray.GetService<ISounds>(); }), "There is no Radio at List.");
}

TEST_F(ServiceContainerTest, AServiceThatComesBackIsTheOneThatWasMade) {
    const ServiceDescriptor prefs(ServiceLifetime::Singleton, ClassOf<Prefs>(),
                                  {ServiceBinding::Of<Prefs, IPrefs>(ServiceBindingOptions::None)});
    // The object that was made belongs to the descriptor's registration and survives its removal:
    // adding the same descriptor again brings back the same pointer, not a second Prefs.
    container.AddService(prefs);
    const IPrefs* made = container.GetService<IPrefs>();
    container.RemoveService(prefs);
    EXPECT_EQ(container.GetService<IPrefs>(), nullptr);
    container.AddService(prefs);
    EXPECT_EQ(container.GetService<IPrefs>(), made);
}

// Several threads add, ask and remove at once; each singleton must be made only once.
TEST_F(ServiceContainerTest, WorksFromSeveralThreads) {
    // Static because a local class can't use its function's ordinary variables. It keeps its value
    // if the test is repeated, hence the reset.
    static std::atomic<int> made;
    made = 0;
    struct Counted {
        Counted() { ++made; }
    };
    container.AddSingletonService<Prefs, IPrefs>();
    container.AddSingletonService<Sounds, ISounds>();
    container.AddSingletonService<Counted, Counted>();
    container.AddTransientService<Order, Order>();

    std::vector<std::thread> threads;
    std::atomic<int> wrong = 0;
    for (int i = 0; i < 4; ++i) {
        threads.emplace_back([&, i] {
            // The two threads that add need different classes, since one implementation type can't
            // be registered twice at once. Each is bound to itself, not to IPrefs or ISounds, so
            // it doesn't change what Order receives.
            const Class& type = i ? ClassOf<OtherPrefs>() : ClassOf<Named>();
            const ServiceDescriptor own(ServiceLifetime::Singleton, type, {{&type}});
            for (int round = 0; round < 300; ++round) {
                if (i < 2) container.AddService(own);
                const auto scope = container.CreateScope();
                // A mismatch would mean that a second Sounds was made, or that Order was built
                // from something else than the shared singleton.
                if (scope->ShareService<Order>()->sounds != container.GetService<ISounds>()) ++wrong;
                if (!scope->GetService<Counted>()) ++wrong;
                if (i < 2 && !container.RemoveService(own)) ++wrong;
            }
        });
    }
    for (std::thread& thread : threads) thread.join();
    EXPECT_EQ(wrong, 0);
    EXPECT_EQ(made, 1);
}

TEST_F(ServiceContainerTest, KeepsTransientServicesOnlyWhenToldTo) {
    container.AddTransientService<Prefs, IPrefs>();
    // Nobody would own a transient service returned as a raw pointer, so the request throws, and
    // the Prefs made for it is destroyed at once.
    EXPECT_THROW(container.GetService<IPrefs>(), InvalidOperation);
    EXPECT_EQ(std::exchange(ended, {}), "prefs ");

    ServiceContainer capturing({.CaptureDisposableTransientServices = true});
    capturing.AddTransientService<Prefs, IPrefs>(ServiceBindingOptions::Exclusive);
    EXPECT_THROW((capturing.AddTransientService<OtherPrefs, IPrefs>()), InvalidOperation);
    // With capturing on, the scope keeps both objects, the one returned raw and the one shared.
    // Dropping the shared pointer destroys nothing; disposing of the scope destroys the two.
    const auto scope = capturing.CreateScope();
    EXPECT_NE(scope->GetService<IPrefs>(), scope->ShareService<IPrefs>().get());
    EXPECT_EQ(ended, "");
    scope->Dispose();
    EXPECT_EQ(ended, "prefs prefs ");
}

TEST_F(ServiceContainerTest, TakesAnObjectWhoseClassIsKnownOnlyAtRunTime) {
    // The result isn't used. What counts is that Sounds has been described before an object of it
    // arrives as a mere ISounds.
    ClassOf<Sounds>();
    const std::shared_ptr<ISounds> sounds = std::make_shared<Sounds>(nullptr);
    container.CreateService(sounds).BindTo<Named>().Apply();
    // Naming ISounds as the implementation type lets the same object be registered twice; a second
    // registration as Sounds would clash with the one above.
    container.CreateService(ClassOf<ISounds>()).SetImplementationInstance(sounds).BindTo<ISounds>().AsSingleton();
    EXPECT_EQ(container.GetRequiredService<Named>().name, "sounds");
    EXPECT_EQ(container.GetRequiredServices<ISounds>(), std::vector{sounds.get()});
    EXPECT_EQ(ErrorOf([&] { container.GetRequiredServices<IShop>(); }), "There is no service of type 'IShop'.");

    const ServiceEntity ready(ServiceDescriptor(sounds, {{&ClassOf<Named>()}}));
    EXPECT_EQ(ready.implementationType, &ClassOf<Sounds>());
    EXPECT_TRUE(ready.ContainsServiceAbstraction(ClassOf<Named>()));
    // Sounds does inherit ISounds, but this entity was bound only to Named, and the binding
    // decides.
    EXPECT_THROW(ready.GetServiceAbstraction(ClassOf<ISounds>()), InvalidCast);
}

TEST_F(ServiceContainerTest, TellsWhatIsWrongWithADescriptor) {
    Prefs prefs;
    // Makes a new builder for each case, because the setters change the builder they are called
    // on. Build accepts the bad combinations; they are reported when the entity is made or
    // validated.
    const auto ofPrefs = [&] { return container.CreateService<Prefs>(&prefs).BindTo<IPrefs>(); };
    const std::pair<ServiceDescriptor, std::string> cases[] = {
        {ofPrefs().Build(), "no error"},
        {container.CreateService().Build(), ArgumentMissing("ImplementationType").what()},
        {container.CreateService<Prefs>().Build(), "Bindings is null or empty."},
        {container.CreateService(&prefs).SetImplementationType<Shop>().BindTo<IShop>().Build(),
         "A service type 'Shop' is not assignable from service implementation type 'Prefs'."},
        {ofPrefs().SetImplementationFactory([](IServiceProvider&) { return std::make_unique<Prefs>(); }).Build(),
         "Ambiguous between ImplementationInstance and ImplementationFactory."},
        {ofPrefs().SetLifetime(ServiceLifetime::Scoped).Build(),
         "A service implementation defined by ImplementationInstance can only be a singleton."},
        {container.CreateService<IServiceScope>().BindTo<IServiceScope>().Build(),
         "Cannot instantiate implementation type 'Tambrel.IServiceScope'."},
    };
    for (const auto& c : cases) EXPECT_EQ(ErrorOf([&] { ServiceEntity(c.first).Validate(); }), c.second);
}
