#pragma once

namespace Desktop {

// Sets the C library's heap up for a long game without a hitch. Once a process, while a run is there.
void PrepareMemory();

}  // namespace Desktop
