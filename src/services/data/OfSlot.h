#pragma once
#include "engine/core/Errors.h"

namespace Tambrel {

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
