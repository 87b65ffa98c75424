#include "game/sounds/TargetBreakSounds.h"

#include "engine/core/Run.h"
#include "framework/RandomPicks.h"
#include "game/sounds/AudioKeys.h"

#include <algorithm>
#include <deque>

using namespace Engine;

namespace Tambrel {

namespace {

const auto& BreakSounds(TargetSoundType type) {
    switch (type) {
        case TargetSoundType::Organic: return AudioKeys::Level::ObjectBreakOrganicSounds;
        case TargetSoundType::Wood: return AudioKeys::Level::ObjectBreakWoodSounds;
        default: return AudioKeys::Level::ObjectBreakSounds;
    }
}

}  // namespace

std::string GetRandomAudioKey(TargetSoundType type) {
    static PerRun<std::deque<std::string>> latestSounds;
    constexpr size_t remembered = 2;

    std::vector<std::string> choice;
    std::ranges::copy_if(BreakSounds(type), std::back_inserter(choice), [](const std::string& key) {
        return std::ranges::find(*latestSounds, key) == latestSounds->end();
    });
    const std::string key = RandomObject(choice);
    latestSounds->push_back(key);
    if (latestSounds->size() > remembered) latestSounds->pop_front();
    return key;
}

}  // namespace Tambrel
