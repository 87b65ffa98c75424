#pragma once
#include "framework/singletons/SerializableDictionary.h"

#include <string>
#include <vector>

namespace Kit {

// The names of the kit's sounds, in the groups from which designers pick them. UiSoundStorage has their clips.
class UiSoundTypes {
public:
    static const Tambrel::SerializableDictionary<std::string, std::vector<std::string>>& SoundTypes();

    static std::vector<std::string> Groups();
    static std::vector<std::string> SoundsOf(const std::string& group);  // none when there is no such group
};

}  // namespace Kit
