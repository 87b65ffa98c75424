#include "ads/crosspromo/CrossPromoDebug.h"

#include "ads/crosspromo/CrossPromoSettings.h"
#include "framework/diagnostics/CustomDebug.h"

namespace CrossPromo {

bool CrossPromoDebug::IsOn() { return CrossPromoSettings::Instance().isDebug; }

void CrossPromoDebug::Log(std::string_view tag, std::string_view message) {
    if (IsOn()) Tambrel::CustomDebug::LogFormat("{0}{1} :: {2}", Tags::CrossPromo, tag, message);
}

}  // namespace CrossPromo
