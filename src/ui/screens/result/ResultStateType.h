#pragma once

namespace Tambrel {

// The steps of the result screen, in their order.
enum class ResultStateType { None, ShowTicketsReward, HideTicketsReward, ShowHammersProgress };

}  // namespace Tambrel
