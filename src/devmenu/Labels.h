/*
 * Holds the captions and messages that the overlay's own widgets show, in Russian. They are inline
 * constants, so any source file may include them without a second definition arising.
 */
#pragma once

// The overlay's own texts.
namespace DevMenu::Labels {

inline constexpr const char* Color = "Цвет";
inline constexpr const char* Preset = "Пресет";
inline constexpr const char* Target = "Целевой объект";
inline constexpr const char* Parameter = "Параметр";
inline constexpr const char* ColorScheme = "Цветовая схема";
inline constexpr const char* LocalPosition = "Локальная позиция";
inline constexpr const char* LocalRotation = "Локальный поворот";
inline constexpr const char* LocalScale = "Локальный масштаб";
// The A/B test widget shows this in the popup, after a change of group or of the test address, and
// after a reset.
inline constexpr const char* ReloadMessage = "Перезапустите приложение, чтобы изменения вступили в силу";
// The row's label; the text on its button is Reset.
inline constexpr const char* ResetAbTest = "Сбросить привязку";
inline constexpr const char* Reset = "Сбросить";
inline constexpr const char* AbTestGroup = "Группа AB тестов";
inline constexpr const char* UseTestUrl = "Использовать тестовый URL";
inline constexpr const char* TransparencySlider = "Прозрачность меню";
inline constexpr const char* SaveButton = "Сохранить";
inline constexpr const char* LoadButton = "Загрузить";

}  // namespace DevMenu::Labels
