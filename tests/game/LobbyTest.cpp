#include "app/App.h"
#include "engine/animation/Animator.h"
#include "engine/canvas/Button.h"
#include "engine/core/Log.h"
#include "engine/drawing/Camera.h"
#include "engine/input/Input.h"
#include "engine/resources/Resources.h"
#include "engine/scene/TreeCopy.h"
#include "engine/text/Label.h"
#include "game/GameManager.h"
#include "game/lobby/LobbyRoomController.h"
#include "game/lobby/LobbyUnlockServiceImpl.h"
#include "game/lobby/LobbyUnlockWelcomeNavigationBlock.h"
#include "game/lobby/characters/SupportingCharactersAnimations.h"
#include "game/lobby/items/LobbyItem.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/assets/Paths.h"
#include "services/data/DataHub.h"
#include "services/data/GuiData.h"
#include "services/data/LobbyData.h"
#include "services/events/GameEvents.h"
#include "services/lobby/ILobbyServices.h"
#include "services/player/ICurrencyService.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"
#include "services/screens/IScreenService.h"
#include "services/screens/ScreenType.h"
#include "ui/framework/FadePanel.h"

#include <gtest/gtest.h>

#include <set>

using namespace Engine;
using namespace Tambrel;

namespace {

using LobbyIds = std::vector<std::string>;

// The lobby's sample scene. It sells Lights for 50, then Cupcake for 75, Cactus, ..., and last of all Daisy.
class LobbyTest : public testing::Test {
protected:
    void Start(int level, int tickets = 0, const char* bought = "") {
        AbTestData::Instance().levels = "a1";
        SetLevel(level);
        prefs.SetString(PrefsKeys::Lobby::UnlockedItemIds, bought);
        hub.CurrencyService().EarnMoney(tickets);
        errors = Log::ErrorCount();
        app.Open("Scenes/Lobby");
        app.StepFor(0.2f);
    }
    // Neither flight nor invitation is due.
    void StartInRoom(int level, int tickets = 0, const char* bought = "") {
        prefs.SetInt(PrefsKeys::Lobby::FunFairLatestShowLevel, level);
        prefs.SetInt(PrefsKeys::Lobby::LobbyUnlockWelcomePanelLatestShowLevel, level);
        Start(level, tickets, bought);
    }
    void TearDown() override { EXPECT_EQ(Log::ErrorCount(), errors); }

    void SetLevel(int level) { prefs.SetInt(PrefsKeys::CurrentLevel, level); }
    LobbyRoomController& Room() { return *Ref(hub.LobbyRoomService().ActiveRoom()); }
    Transform& In(const std::string& path) { return *Ref(Room().Pose().Find(path)); }
    bool Shows(const std::string& path) { return In(path).Owner().IsActive(); }
    static bool IsThere(const char* name) { return SceneObject::Find(name) != nullptr; }
    static SceneObject& Named(const char* name) { return *Ref(SceneObject::Find(name)); }
    static bool Bounces(const char* name) {
        return Named(name).Get<Animator>()->Controller() == DataHub::Gui().buttonBounceController;
    }
    static Camera& Eye() { return GameManager::Instance()->GameCamera(); }
    static size_t Fades() { return SceneObject::FindAll<FadePanel>().size(); }

    void Click(const char* name) {
        Named(name).Get<Button>()->Click();
        app.StepFor(0.4f);
    }
    void Touch() {
        for (const TouchPhase phase : {TouchPhase::Began, TouchPhase::Ended}) {
            Input::Inject(0, phase, {200, 400});
            app.Step();
        }
    }
    // With a touch now and then, or an ad would come for the idle player.
    void Watch(int seconds) {
        for (int i = 0; i < seconds; ++i) {
            Touch();
            app.StepFor(1);
        }
    }

    App app;
    ServicesHub& hub = ServicesHub::Instance();
    IPrefsService& prefs = hub.PrefsService();
    decltype(Log::ErrorCount()) errors = Log::ErrorCount();
};

}  // namespace

TEST(LobbyUnlocks, ReadWhatIsGoodOfTheStoredListAndWriteItBackWithTheNextPurchase) {
    Runtime runtime;
    DataHub::SetLobby(Resources::Load<LobbyData>("Data/Lobby/Data_Lobby"));
    IPrefsService& prefs = ServicesHub::Instance().PrefsService();
    struct Case {
        const char *stored, *next, *afterBuyingStars;
    };
    for (const Case& c : {Case{"", "Lights", R"(["Stars"])"},
                          {R"(["Cactus","Piano","Lights"])", "Cupcake", R"(["Cactus","Lights","Stars"])"},
                          {R"(["Stars"])", "Lights", R"(["Stars"])"},
                          {R"(["Lights",7,null])", "Cupcake", R"(["Lights","Stars"])"},
                          {R"({"Lights":1})", "Lights", R"(["Stars"])"},
                          {"null", "Lights", R"(["Stars"])"},
                          {"[\"Lig", "Lights", R"(["Stars"])"}}) {
        prefs.SetString(PrefsKeys::Lobby::UnlockedItemIds, c.stored);
        LobbyUnlockServiceImpl unlocks(ServicesHub::Instance().GameEventService(), prefs);
        EXPECT_EQ(unlocks.GetNextItemIdToUnlock(), c.next) << c.stored;
        EXPECT_TRUE(LobbyItem::ValidateId(c.next) && !LobbyItem::ValidateId("Piano"));
        EXPECT_THROW(unlocks.UnlockItem("Piano"), ArgumentOutOfRange);
        EXPECT_EQ(prefs.GetString(PrefsKeys::Lobby::UnlockedItemIds, ""), c.stored);
        unlocks.UnlockItem("Stars");
        EXPECT_EQ(prefs.GetString(PrefsKeys::Lobby::UnlockedItemIds, ""), c.afterBuyingStars);
    }
}

TEST(LobbyUnlocks, AnItemOutsideTheOrderNeverComesUpForSale) {
    LobbyData lobby;
    lobby.allItemIds = {"Lights", "Piano", "Stars"};
    lobby.unlockItemIdsOrder = {"Stars", "Lights"};
    EXPECT_EQ(lobby.GetUnusedItemIds(), LobbyIds{"Piano"});
}

TEST(LobbyUnlocks, TheGamesOwnLobbySellsNothing) {
    Runtime runtime;
    ServicesHub::Instance().PrefsService().SetString(PrefsKeys::Lobby::UnlockedItemIds, R"(["Lights"])");
    ILobbyUnlockService& unlocks = ServicesHub::Instance().LobbyUnlockService();
    EXPECT_EQ(unlocks.GetUnlockedItemIds(), LobbyIds());
    EXPECT_FALSE(LobbyUnlockServiceExtension::IsBuyingAvailable(unlocks, 1000000));
    EXPECT_THROW(unlocks.GetItemOrderIndex("Lights"), InvalidOperation);
}

TEST_F(LobbyTest, AFlightLeadsInEveryFewLevels) {
    Start(2);
    Touch();
    EXPECT_EQ(Fades(), 0u) << "a beginner can't skip it";
    EXPECT_FALSE(Shows("Room"));
    app.StepFor(4.2f);
    EXPECT_TRUE(Shows("Room"));
    EXPECT_FALSE(IsThere("Lobby_FunFair"));
    EXPECT_EQ(Fades(), 0u);
    EXPECT_LT(glm::distance(Eye().Pose().Position(), In("Camera").Position()), 0.001f);
    EXPECT_NEAR(Eye().WorldToViewport(In("RightEdge").Position()).x, 1 - 0.1f * 0.5625f / Eye().Aspect(), 0.01f);

    for (const auto& [level, flies] : {std::pair(4, false), {5, true}}) {
        hub.LobbyRoomService().SetRoomActive(false);
        SetLevel(level);
        hub.LobbyRoomService().SetRoomActive(true);
        EXPECT_EQ(IsThere("Lobby_FunFair"), flies) << level;
        EXPECT_EQ(Shows("Room"), !flies) << level;
    }
    Touch();
    Touch();
    EXPECT_EQ(Fades(), 1u);
    app.StepFor(0.55f);
    EXPECT_TRUE(Shows("Room"));
}

TEST_F(LobbyTest, LeavingInMidFlightEndsTheFadeAndKeepsTheCamera) {
    Start(3);
    Touch();
    hub.LobbyRoomService().SetRoomActive(false);
    app.Step();
    EXPECT_EQ(Fades(), 0u);
    app.StepFor(1);
    EXPECT_FALSE(Shows("Room"));
    EXPECT_FALSE(IsThere("Lobby_FunFair"));
    EXPECT_TRUE(Eye().IsActiveAndEnabled());
}

TEST_F(LobbyTest, APurchaseIsPaidPresentedAndThenComesIntoTheRoom) {
    StartInRoom(3, 124);
    EXPECT_TRUE(Bounces("Buy"));
    EXPECT_FALSE(Bounces("Start"));
    EXPECT_FALSE(IsThere("Bonus") || IsThere("Boss"));

    Click("Buy");
    EXPECT_EQ(hub.CurrencyService().GetMoney(), 74);
    EXPECT_FALSE(IsThere("Buy"));
    EXPECT_EQ(Named("CannotBuy").GetBelow<Label>()->Text(), "75");
    EXPECT_TRUE(Bounces("Start"));
    EXPECT_FALSE(Shows("CounterLights/Bulb3_light"));

    Named("Ok").Get<Button>()->Click();
    Click("Ok");
    EXPECT_FALSE(IsThere("LobbyUnlockedPanel"));
    EXPECT_TRUE(Shows("CounterLights/Bulb3_light"));
    EXPECT_EQ(In("CounterLights/Bulb3_light").LocalScale().x, 1) << "the middle one comes first";
    EXPECT_EQ(In("CounterLights/Bulb0_light").LocalScale().x, 0);
    EXPECT_EQ(In("Bar").GetBelow<Animator>()->StateName(), "Cheering");
    app.StepFor(2);
    EXPECT_EQ(In("CounterLights/Bulb6_light").LocalScale().x, 1);

    hub.CurrencyService().EarnMoney(1);
    app.Step();
    Click("Buy");
    EXPECT_TRUE(Shows("Dish/Crumbs"));
    Click("Ok");
    EXPECT_FALSE(Shows("Dish/Crumbs"));
    EXPECT_TRUE(Shows("Dish/Cupcake"));

    Click("Start");
    EXPECT_EQ(GameManager::Instance()->GameState(), GameStateType::Grinding);
    EXPECT_FALSE(Shows("Room"));
}

TEST_F(LobbyTest, WithAllBoughtTheLatestUpgradeStandsAndAClickCostsNothing) {
    StartInRoom(3, 500, R"(["Daisy","Lights","Cupcake","Cactus","Teapot","Stars","Rocket","Balloons"])");
    EXPECT_TRUE(Shows("Plant/Daisy"));
    EXPECT_FALSE(Shows("Plant/Cactus") || Shows("Plant/Sprout"));
    EXPECT_EQ(Named("CannotBuy").GetBelow<Label>()->Text(), "N/A");
    Click("CannotBuy");
    EXPECT_EQ(hub.CurrencyService().GetMoney(), 500);
}

TEST_F(LobbyTest, BuyingIsOfferedFromTheThirdLevelToThoseWhoCanPay) {
    StartInRoom(1, 49);
    prefs.DeleteKey(PrefsKeys::Lobby::LobbyUnlockWelcomePanelLatestShowLevel);
    LobbyUnlockWelcomeNavigationBlock welcome(hub.LobbyUnlockService(), hub.CurrencyService(), prefs,
                                              hub.PlayerDataService());
    struct Case {
        int level, earned;
        bool hasButton, isInvited;
    };
    for (const Case& c : {Case{3, 0, false, false},
                          {2, 1, false, false},
                          {3, 0, true, true},
                          {7, 0, true, false},
                          {8, 0, true, true}}) {
        SetLevel(c.level);
        hub.CurrencyService().EarnMoney(c.earned);
        hub.ScreenService().ShowScreen(ScreenType::Menu);
        app.Step();
        EXPECT_EQ(IsThere("NextItem"), c.hasButton) << c.level;
        ASSERT_EQ(welcome.TryRetainNavigation(), c.isInvited) << c.level;
        if (c.isInvited) Click(c.level == 3 ? "Ok" : "NoThanks");
        EXPECT_FALSE(IsThere("LobbyUnlockWelcomePanel"));
    }
    EXPECT_EQ(hub.CurrencyService().GetMoney(), 50) << "the invitation buys nothing";
}

TEST_F(LobbyTest, ASingleStarPopsUpAtOnce) {
    StartInRoom(3);
    SceneObject& room = Instantiate(Resources::Load<Template>(Paths::Lobby::Room)->Root());
    room.SetActive(false);
    while (room.Pose().Find("CounterStars")->ChildCount() > 1)
        room.Pose().Find("CounterStars")->Child(0).Owner().DestroyNow();
    room.Pose().Find("CounterStars")->Child(0).Owner().SetActive(true);
    SceneObject& copy = Instantiate(room);  // hasn't woken, so it finds only the one
    copy.SetActive(true);

    hub.GameEventService().LobbyEvents.ItemShowedAfterUnlock.Raise("Stars");
    const Transform& star = copy.Pose().Find("CounterStars")->Child(0);
    EXPECT_EQ(star.LocalScale().x, 0);
    app.StepFor(0.15f);
    EXPECT_EQ(star.LocalScale().x, 1);
}

TEST_F(LobbyTest, OneGuestAtATimeComesAgainAndAgain) {
    StartInRoom(3);
    std::set<std::string> seen;
    for (int visit = 0; visit < 100 && seen.size() < 4; ++visit) {
        Room().SupportingCharactersAnimations().ResetCharacters();
        app.Step();
        const std::vector<Animator*> guests = In("Guests").Owner().GetAllBelow<Animator>();
        ASSERT_EQ(guests.size(), 1u);
        Animator& guest = *guests.front();
        if (!seen.insert(guest.Owner().Components().back()->GetClass().Name() + guest.Name()).second) continue;

        // The longest round, the cat's, is over after 32 seconds.
        Watch(32);
        std::set<std::string> doings;
        for (int second = 0; second < 30 && doings.size() < 2; ++second) {
            doings.insert(guest.StateName());
            Watch(1);
        }
        EXPECT_EQ(doings.size(), 2u) << guest.Name();
    }
    EXPECT_EQ(seen.size(), 4u);
}
