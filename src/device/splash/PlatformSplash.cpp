#include "device/splash/PlatformSplash.h"

#include "engine/core/Text.h"
#include "engine/text/Format.h"

using namespace Engine;

namespace Tambrel {

PlatformSplash::PlatformSplash(std::string serializedPropertyName, std::string description, int width, int height,
                               int targetDevice, PlatformSplashOrientation orientation)
    : Description(std::move(description)),
      SerializedPropertyName(std::move(serializedPropertyName)),
      Width(width),
      Height(height),
      Orientation(orientation),
      TargetDevice(targetDevice) {}

PlatformSplash::PlatformSplash(std::string serializedPropertyName, std::string description, int targetDevice,
                               PlatformSplashOrientation orientation)
    : PlatformSplash(std::move(serializedPropertyName), std::move(description), 0, 0, targetDevice, orientation) {}

std::string PlatformSplash::ToString() const {
    std::vector<std::string> details;
    if (HasFixedSize()) details.push_back(Format("{0}x{1}", Width, Height));
    if (Orientation != PlatformSplashOrientation::Universal) details.push_back(NameOf(Orientation));
    const std::string name = Trim(Description).empty() ? "" : Description + " ";
    return details.empty() ? name : name + "(" + Join(details, ", ") + ")";
}

}  // namespace Tambrel
