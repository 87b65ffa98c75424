#pragma once

namespace Tambrel {

// Rains over the screen for a few seconds.
void ShowConfetti();

}  // namespace Tambrel
