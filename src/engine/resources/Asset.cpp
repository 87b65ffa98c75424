#include "engine/resources/Asset.h"

#include "engine/resources/AssetRegister.h"

namespace Engine {

// Enters each asset in the register for exactly as long as it exists.
Asset::Asset() { AssetRegister::Add(*this); }
Asset::~Asset() { AssetRegister::Remove(*this); }

}  // namespace Engine
