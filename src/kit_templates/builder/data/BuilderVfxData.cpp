#include "kit_templates/builder/data/BuilderVfxData.h"

#include "engine/scene/TreeCopy.h"

using namespace Engine;

namespace Kit::Builder {

void ItemGroupVfxAnchor::Describe(Describer<ItemGroupVfxAnchor>& type) {
    ENGINE_FIELDS(ItemGroupVfxAnchor, anchor);
    type.Field("shape", &ItemGroupVfxAnchor::shape).FormerName("vfx");
}

std::vector<std::string> ItemGroupVfxAnchor::AllFxList() { return BuilderVfxData::Instance().VfxKeys(); }

void BuilderVfxData::Describe(Describer<BuilderVfxData>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(BuilderVfxData, vfx);
}
ENGINE_REGISTER(BuilderVfxData);

const Template* BuilderVfxData::Get(const std::string& key, ItemGroupVfxType type) const {
    const Effects* effects = vfx.Find(key);
    const std::shared_ptr<Template>* effect = effects ? effects->Find(type) : nullptr;
    return effect ? effect->get() : nullptr;
}

SceneObject* BuilderVfxData::GetInstantiated(const ItemGroupVfxAnchor& anchor, ItemGroupVfxType type) const {
    const Template* effect = Get(anchor.shape, type);
    return effect ? &Instantiate(effect->Root(), anchor.anchor.Get()) : nullptr;
}

std::vector<std::string> BuilderVfxData::VfxKeys() const { return vfx.Keys(); }

}  // namespace Kit::Builder
