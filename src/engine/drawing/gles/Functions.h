#pragma once

namespace Engine {

// Asks the driver for the functions that drawing calls. One that is left out here still works, but its first call
// searches the system's libraries for it, which takes longer than a frame may.
void FindCardFunctions();

}  // namespace Engine
