/*
 * Keeps colours and opacities as two lists of keys, each looked up on its own and joined at the
 * end; both are sorted once on construction because ValueAt finds its place by binary search.
 */
#include "engine/maths/Curve.h"

#include <algorithm>

namespace Engine {

namespace {

// Finds the keys on both sides and blends them, or gives the next one's value where colours don't flow.
template <class Key, class Value>
Value ValueAt(const std::vector<Key>& keys, Value Key::*value, float time, Gradient::Mode mode, Value none) {
    if (keys.empty()) return none;
    const auto next = std::ranges::lower_bound(keys, time, {}, &Key::time);
    if (next == keys.end()) return keys.back().*value;
    if (next == keys.begin() || mode == Gradient::Mode::Fixed) return (*next).*value;
    const Key& from = *std::prev(next);
    // Can't divide by zero: `next` is the first key not before `time`, so `from` lies strictly
    // earlier. Between keys at 0.2 and 0.6 a time of 0.3 gives 0.25.
    const float share = (time - from.time) / (next->time - from.time);
    return from.*value * (1 - share) + (*next).*value * share;
}

}  // namespace

Gradient::Gradient(std::vector<ColourKey> givenColours, std::vector<AlphaKey> givenAlphas, Mode mode)
    : colours(std::move(givenColours)), alphas(std::move(givenAlphas)), mode(mode) {
    std::ranges::stable_sort(colours, {}, &ColourKey::time);
    std::ranges::stable_sort(alphas, {}, &AlphaKey::time);
}

Colour Gradient::At(float time) const {
    const Colour colour = ValueAt(colours, &ColourKey::colour, time, mode, Colour::White);
    return colour.WithAlpha(ValueAt(alphas, &AlphaKey::alpha, time, mode, 1.0f));
}

}  // namespace Engine
