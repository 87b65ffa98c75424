/*
 * Saves a picture of the screen when two keys are held together, numbered by a counter in the
 * prefs.
 */
#include "game/Screenshot.h"

#include "engine/app/Application.h"
#include "engine/core/Log.h"
#include "engine/input/Input.h"
#include "engine/storage/Files.h"
#include "engine/text/Format.h"
#include "services/ServicesHub.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(Screenshot);

void Screenshot::OnUpdate() {
    // The exchange stores the new state and returns the old one, so only the change from false to
    // true gets past the next line. Holding the keys longer adds no pictures.
    const bool wereKeysHeld = std::exchange(areKeysHeld, Input::IsHeld(Key::S) && Input::IsHeld(Key::C));
    if (!areKeysHeld || wereKeysHeld) return;

    IPrefsService& prefs = ServicesHub::Instance().PrefsService();
    const int number = prefs.GetCount(PrefsKeys::ScreenshotCounter);
    const Vector2Int size = Application::ScreenSize();
    // With a 1080 by 1920 screen and the counter at 3, the name ends in
    // `Screenshot_1080x1920_3.png`, and the next picture gets 4.
    const std::string file = Files::PersistentFolder() + Format("/Screenshot_{0}x{1}_{2}.png", size.x, size.y, number);
    Application::SaveScreenshot(file);
    prefs.SetInt(PrefsKeys::ScreenshotCounter, number + 1);
    Log::Info("The screen is saved as " + file);
}

}  // namespace Tambrel
