#pragma once
#include <memory>

namespace Engine {

class Transfer;

// Runs all web transfers side by side, and keeps connections open for the next ones. It starts with the first
// transfer, so a game that asks no server pays nothing for it.
class TransferThread {
public:
    static void Add(std::shared_ptr<Transfer> transfer);
    static void Wake();  // a transfer was aborted: its connection can go
    static bool IsBusy();
    static void AbortAll();  // returns when the thread has let go of them
};

}  // namespace Engine
