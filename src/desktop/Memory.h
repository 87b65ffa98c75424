#pragma once

// Sets the C library's heap up for a quick start and a long game without a hitch. A program that draws calls both,
// once and in this order.
namespace Desktop {

// Before the engine starts: a graphics driver may fill tens of megabytes at once, which is quicker in large pages.
void PrepareMemoryForEngine();
// Once it runs: back to small pages, and a worker fetches those that play will take.
void PrepareMemory();

}  // namespace Desktop
