#pragma once
#include "engine/core/Dictionary.h"

#include <string>
#include <vector>

namespace Kit {

// The names of the kit's sounds, in the groups from which designers pick them. UiSoundStorage has their clips.
class UiSoundTypes {
public:
    static const Engine::Dictionary<std::string, std::vector<std::string>>& SoundTypes();

    static std::vector<std::string> Groups();
    static std::vector<std::string> SoundsOf(const std::string& group);  // none when there is no such group
};

}  // namespace Kit
