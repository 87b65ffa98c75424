#include "ads/crosspromo/sources/CrossPromoUtils.h"

#include "engine/bridge/Java.h"
#include "engine/core/Errors.h"
#include "engine/core/Run.h"

namespace CrossPromo {

namespace {

struct CrossPromoPlugin {
    Engine::JavaClass javaClass{"com.veltrane.crosspromo.CrossPromoUtils"};
};
Engine::PerRun<CrossPromoPlugin> crossPromoPlugin;

}  // namespace

bool CrossPromoUtils::IsApplicationInstalled(const std::string& identifier) {
    if (identifier.empty()) throw Engine::ArgumentMissing("identifier");
    return crossPromoPlugin->javaClass.CallStatic<bool>("isApplicationInstalled", {identifier});
}

}  // namespace CrossPromo
