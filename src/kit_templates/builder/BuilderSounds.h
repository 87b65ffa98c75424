#pragma once
#include <string>

namespace Kit::Builder {

void PlayBuilderSound(const std::string& key);  // silent without a key, or without a sound manager

}  // namespace Kit::Builder
