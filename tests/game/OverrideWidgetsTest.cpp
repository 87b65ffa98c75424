#include "StepUntil.h"
#include "app/App.h"
#include "devmenu/MenuTest.h"
#include "devmenu/views/WidgetView.h"
#include "engine/canvas/ColourPicker.h"
#include "engine/canvas/DropDown.h"
#include "engine/canvas/Slider.h"
#include "game/GameManager.h"
#include "game/overrides/ModeLabels.h"
#include "game/overrides/UaIndexedColorService.h"
#include "game/overrides/UaServiceImpl.h"
#include "services/ServicesHub.h"
#include "services/player/ICurrencyService.h"

using namespace Engine;
using namespace Tambrel;

namespace {

// The overlay's rows that show this text, in order.
std::vector<DevMenu::WidgetView*> RowsCalled(std::string_view text) {
    std::vector<DevMenu::WidgetView*> rows;
    for (const Label* label : DevMenu::DevContent::Instance().Owner().GetAllBelow<Label>(true)) {
        if (label->Text() == text) rows.push_back(label->GetAbove<DevMenu::WidgetView>());
    }
    return rows;
}

// The control of the first such row that has one.
template <class T>
T& ControlCalled(std::string_view text) {
    for (const DevMenu::WidgetView* row : RowsCalled(text)) {
        if (T* control = row->GetBelow<T>(true)) return *control;
    }
    throw KeyMissing(std::string(text));
}

}  // namespace

TEST(OverrideWidgets, EachChangesItsOwnValue) {
    App runtime;
    Scene::Load("Scenes/Overrides");
    ASSERT_TRUE(StepUntil(runtime, &DevMenu::DevContent::Exists));
    UaServiceImpl& ua = UaServiceImpl::Instance();
    const auto tap = [](const char* text) { ControlCalled<Button>(text).Click(); };
    const auto choose = [](const char* text, int index) { ControlCalled<DropDown>(text).SetValue(index); };
    const auto slide = [](const char* text, float value) { ControlCalled<Slider>(text).SetValue(value); };

    tap("Тряска");
    EXPECT_FALSE(ua.Camera().IsShakeEnabled());
    TypeInto(ControlCalled<InputField>("Перемещение камеры относительно станка"), "2");
    EXPECT_FALSE(ua.Camera().TryGetGrinderCameraMoveOffset());
    tap("Перемещение камеры относительно станка");
    EXPECT_EQ(ua.Camera().TryGetGrinderCameraMoveOffset(), Vector3(2, 0, 0));
    tap("Цвет стен");
    EXPECT_EQ(ua.Colors().TryGetUaWallsColor(), ControlCalled<ColourPicker>("Цвет стен").Value());
    tap("Показывать тапы");
    EXPECT_TRUE(SceneObject::Find("Ua_tap_positions_presenter"));
    choose("Режим управления", 2);
    EXPECT_EQ(ua.Input().TryGetControlMode(), ControlMode::VisibleStick);
    EXPECT_EQ(GrindingModeExtension::GetRussian(GrindingMode::AutoRotate), "Автоматический");
    slide("Множитель скорости автоматического наклона заготовки", -30);
    EXPECT_EQ(ua.Input().GetAutoAttackAngleSpeedMultiplier(), -20);
    choose("Уровень", 1);
    tap("Уровень");
    EXPECT_EQ(ua.Levels().GetUaLevelInfo()->levelIndex, 1);
    slide("Скорость движения целей в Миниган режиме", -5);
    EXPECT_FALSE(ua.Levels().TrySpeedMinigunTargets());
    tap("Скорость движения целей в Миниган режиме");
    EXPECT_EQ(ua.Levels().TrySpeedMinigunTargets(), -5);
    choose("Тип цели 11", 3);
    EXPECT_EQ(ua.ShootingGallery().TryGetUaTarget(11), ValuesOf<TargetType>()[3]);
    slide("Вертикальное смещение прицела", 40.4f);
    EXPECT_EQ(ua.ShootingGallery().GetUaAimOffset(), 40);
    TypeInto(ControlCalled<InputField>("Id прикольного предмета у одного из судей"), "0");
    EXPECT_EQ(ua.Judges().TryGetSillyItemId(), 0);
    tap("Интерстишиалы");
    EXPECT_FALSE(ua.Ad().IsInterstitialEnabled());
    choose("Падение босса", 0);
    EXPECT_EQ(ua.Vibrations().BossVibrationType(), HapticKind::Selection);

    ICurrencyService& wallet = ServicesHub::Instance().CurrencyService();
    wallet.EarnKeys(12);
    tap("Получить 3 ключа");
    tap("Добавить 1000000 денег");
    tap("Добавить 3 молотков");
    EXPECT_EQ(std::tuple(wallet.GetKeys(), wallet.GetMoney(), wallet.GetHammers()), std::tuple(3, 1000000, 3));

    const int errors = Log::ErrorCount();
    runtime.StepFor(0.5f);
    tap("Выиграть уровень");
    runtime.StepFor(0.1f);
    EXPECT_EQ(GameManager::Instance()->GameState(), GameStateType::Result);
    runtime.StepFor(3);
    tap("Сбросить уровень");
    runtime.StepFor(1);
    EXPECT_NE(GameManager::Instance()->GameState(), GameStateType::Result);
    tap("Do");
    EXPECT_EQ(Log::ErrorCount(), errors + 1);

    MoveFingers(runtime, 4, TouchPhase::Began);
    EXPECT_TRUE(DevMenu::DevContent::Instance().IsMenuActive());
}

TEST(OverrideWidgets, NumberedColoursCountFromOne) {
    Runtime runtime;
    Ua::UaIndexedColorService walls("Wall", 3);
    int updates = 0;
    walls.OnSettingsUpdated.Add([&](Ua::UaIndexedColorService&) { ++updates; });
    walls.CreateWidgets(DevMenu::DevContent::Instance(), -1);
    ControlCalled<ColourPicker>("Wall 3").SetValue(Colour::White);
    ControlCalled<Button>("Wall 3").Click();
    EXPECT_EQ(walls.TryGetCustomColor(2), Colour::White);
    EXPECT_FALSE(walls.TryGetCustomColor(1));
    EXPECT_EQ(updates, 2);
}
