#include "kit_templates/builder/scene/DecorObject.h"

#include "attractions/park/DecorObjectBase.h"
#include "kit_templates/builder/BuilderService.h"
#include "kit_templates/builder/BuilderSounds.h"

namespace Kit::Builder {

ENGINE_REGISTER(DecorObject);

bool DecorObject::IsLocationUnlocked() const {
    return BuilderService::RequiredService().UnlockService().IsLocationUnlocked(LocationId());
}

bool DecorObject::IsCompleted(const DecorItem& item) const {
    return BuilderService::RequiredService().DecorService().IsItemCompleted(LocationId(), item);
}

void DecorObject::Complete(const DecorItem& item) {
    IBuilderService& builder = BuilderService::RequiredService();
    if (builder.Settings()) PlayBuilderSound(builder.Settings()->DecorUnlockSoundKey());
    builder.DecorService().UnlockItem(LocationId(), item);
}

void DecorObject::OnItemOpened(const DecorItem& item, const std::string& placement) {
    BuilderDecorEvents& events = BuilderService::RequiredService().DecorEvents();
    events.OpenItem(*this);
    events.SucceedRewardedVideo({placement, item.GetName()});
}

}  // namespace Kit::Builder
