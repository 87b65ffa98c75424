#include "engine/resources/Asset.h"

#include "engine/resources/AssetRegister.h"

namespace Engine {

Asset::Asset() { AssetRegister::Add(*this); }
Asset::~Asset() { AssetRegister::Remove(*this); }

std::vector<std::shared_ptr<const Asset>> Asset::All() { return AssetRegister::All(); }

}  // namespace Engine
