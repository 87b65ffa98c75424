#pragma once

namespace Kit {

// A mark for descriptions (Engine::Describer::Mark): tools should offer a choice of sorting orders here.
struct OrderSelectorAttribute {};

}  // namespace Kit
