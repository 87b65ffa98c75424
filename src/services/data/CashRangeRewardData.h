#pragma once
#include "engine/core/Errors.h"
#include "engine/describe/Class.h"

namespace Tambrel {

// An amount of tickets that differs each time.
struct CashRangeRewardData {
    static void Describe(Engine::Describer<CashRangeRewardData>& type);
    Engine::Vector2Int cashRange{100, 300};  // least and most
    int cashStep = 10;

    int Generate() const;
};

// What belongs to one of three slots, which count from 0. An error for any other.
template <class T>
const T& OfSlot(int slotIndex, const T& first, const T& second, const T& third) {
    switch (slotIndex) {
        case 0: return first;
        case 1: return second;
        case 2: return third;
        default: throw Engine::ArgumentOutOfRange("slotIndex");
    }
}

}  // namespace Tambrel
