#include "device/splash/SplashHelper.h"

#include "device/bridge/Utilities.h"
#include "device/bridge/XqAndroidJavaSingletone.h"
#include "engine/app/Application.h"
#include "engine/drawing/Picture.h"
#include "engine/web/WebRequest.h"
#include "framework/utilities/PathUtils.h"

using namespace Engine;

namespace Tambrel {

static std::shared_ptr<Picture> ReadSplashFromPackage() {
    const std::string package = PathUtils::RemoveLastPathComponent(PathUtils::GetDataRoot());
    try {
        WebRequest request =
            WebRequest::Get(PathUtils::AppendWwwFilePrefix(package + "/res/drawable/" + ApplicationInfo::splashFile));
        request.Send().Get();
        if (request.IsNetworkError() || request.IsHttpError()) return nullptr;
        return Picture::FromFileBytes({request.Body().begin(), request.Body().end()}, ApplicationInfo::splashFile);
    } catch (const Error&) {
        return nullptr;  // a game starts without it too
    }
}

ISplashHelper& SplashHelper::Implementor() {
    if (!splashHelperImplementor) splashHelperImplementor = std::make_unique<SplashHelperAndroid>();
    return *splashHelperImplementor;
}

std::shared_ptr<Picture> SplashHelperAndroid::LoadSplash() {
    std::shared_ptr<Picture> texture = ReadSplashFromPackage();
    if (!texture) return nullptr;
    const int mode = XqAndroidJavaSingletone<Utilities>::CallStatic<int>("UtilitiesGetMetaDataInt",
                                                                         {ApplicationInfo::splashModeKey});
    splashSize = SplashHelperUtility::CalculateSplashSize(Vector2(texture->Width(), texture->Height()), mode);
    return texture;
}

constexpr const char* noSplashHere = "This platform has no splash.";
Vector2 SplashHelperDummy::SplashSize() { throw NotImplemented(noSplashHere); }
std::shared_ptr<Picture> SplashHelperDummy::LoadSplash() { throw NotImplemented(noSplashHere); }
void SplashHelperDummy::UnloadSplash(const std::shared_ptr<Picture>&) { throw NotImplemented(noSplashHere); }

Vector2 SplashHelperUtility::CalculateSplashSize(const Vector2& textureSize, int splashType) {
    const Vector2 ratio = textureSize / Application::ScreenSize();
    switch (splashType) {
        case 0: return textureSize / std::max({ratio.x, ratio.y, 1.0f});
        case 1: return textureSize / std::max(ratio.x, ratio.y);
        case 2: return textureSize / std::min(ratio.x, ratio.y);
        default: throw NotImplemented(Format("Splash type with value {0} not implemented!", splashType));
    }
}

}  // namespace Tambrel
