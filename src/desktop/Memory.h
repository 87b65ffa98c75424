#pragma once

namespace Desktop {

// Sets the C library's heap up for a long game without a hitch. Once a process, while a run is there.
void PrepareMemory();
// Before the engine starts: a graphics driver may fill tens of megabytes at once, which is quicker in large pages.
void PrepareMemoryForEngine();

}  // namespace Desktop
