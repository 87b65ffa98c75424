#pragma once
#include "framework/contracts/Advertising.h"

// The framework's words for ads, which every file here needs.
namespace Ads {

using Tambrel::AdActionResultType;
using Tambrel::AdAvailabilityParameter;
using Tambrel::AdModule;
using Tambrel::AdPlacementModel;
using Tambrel::IAdvertisingService;
using Tambrel::InitializationStatus;
namespace AdPlacementType = Tambrel::AdPlacementType;

using Text = const std::string&;  // as events hand it on
using ResultCallback = Tambrel::IAdvertisingManager::OnResult;

}  // namespace Ads
