/*
 * Keeps the address and last known size of each living asset, with a running sum, behind one
 * mutex. Assets enter and leave through their constructor and destructor, and `CountSome`
 * refreshes the sizes a share at a time. Those made off the main thread wait in a map of their own
 * until the workers are idle.
 */
#include "engine/resources/AssetRegister.h"

#include "engine/resources/Asset.h"
#include "engine/tasks/MainThread.h"
#include "engine/tasks/Workers.h"

#include <mutex>
#include <unordered_map>
#include <utility>

namespace Engine {

namespace {

using HeldAssets = std::vector<std::shared_ptr<const Asset>>;

struct RegisteredAssets {
    std::mutex mutex;
    std::unordered_map<const Asset*, size_t> bytesOf;
    std::unordered_map<const Asset*, size_t> fromWorkers;  // perhaps still being made
    // The sum of the sizes in `bytesOf`; whoever changes one must change the other under the same
    // lock.
    size_t bytes = 0;
    size_t turn = 0;

    // Parted into so many turns, those whose turn it is.
    HeldAssets Hold(size_t turnNow, size_t turns) {
        HeldAssets held;
        const std::lock_guard lock(mutex);
        if (Workers::AreIdle()) bytesOf.merge(fromWorkers);
        // Turns are dealt out by hash bucket: with 16 turns, turn 18 takes buckets 2, 18, 34 and
        // so on.
        for (size_t bucket = turnNow % turns; bucket < bytesOf.bucket_count(); bucket += turns) {
            for (auto entry = bytesOf.begin(bucket); entry != bytesOf.end(bucket); ++entry) {
                // Gives nothing for an asset that no `shared_ptr` owns yet or any more, so those
                // are passed over.
                if (auto asset = entry->first->weak_from_this().lock()) held.push_back(std::move(asset));
            }
        }
        return held;
    }
};

// Never destroyed: static objects may hold assets to the very end.
RegisteredAssets& Registered() {
    static auto* all = new RegisteredAssets;
    return *all;
}

}  // namespace

void AssetRegister::Add(const Asset& asset) {
    RegisteredAssets& all = Registered();
    const std::lock_guard lock(all.mutex);
    (MainThread::IsHere() ? all.bytesOf : all.fromWorkers).emplace(&asset, 0);
}

void AssetRegister::Remove(const Asset& asset) {
    RegisteredAssets& all = Registered();
    const std::lock_guard lock(all.mutex);
    // Takes off just what was counted for it. Entries in `fromWorkers` were never counted.
    if (const auto entry = all.bytesOf.extract(&asset)) all.bytes -= entry.mapped();
    else all.fromWorkers.erase(&asset);
}

// A single turn covers every bucket.
HeldAssets AssetRegister::All() { return Registered().Hold(0, 1); }

size_t AssetRegister::CountedBytes() {
    RegisteredAssets& all = Registered();
    const std::lock_guard lock(all.mutex);
    return all.bytes;
}

void AssetRegister::Count(const Asset& asset) {
    // Asked before locking, so that the asset's own code doesn't run under the mutex.
    const size_t bytes = asset.MemoryUse();
    RegisteredAssets& all = Registered();
    const std::lock_guard lock(all.mutex);
    const auto entry = all.bytesOf.find(&asset);
    // Unsigned wrapping also handles shrinking: going from 100 to 40 lowers the sum by 60.
    if (entry != all.bytesOf.end()) all.bytes += bytes - std::exchange(entry->second, bytes);
}

void AssetRegister::CountSome() {
    constexpr size_t turns = 16;
    RegisteredAssets& all = Registered();
    for (const std::shared_ptr<const Asset>& asset : all.Hold(all.turn++, turns)) Count(*asset);
}

}  // namespace Engine
