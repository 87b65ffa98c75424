#include "kit_templates/builder/progress/BuilderDecorService.h"

#include "attractions/park/DecorObjectBase.h"
#include "engine/core/Text.h"
#include "framework/state/CustomPrefs.h"
#include "kit_templates/builder/IBuilderService.h"
#include "kit_templates/builder/progress/PrefsKeys.h"
#include "kit_templates/builder/scene/DecorObject.h"

#include <algorithm>

using namespace Engine;
using Tambrel::CustomPrefs;

namespace Kit::Builder {

static std::string DecorItemKey(const std::string& locationId, const DecorItem& decorItem) {
    return ToLower(locationId + "_" + decorItem.GetName());
}

void BuilderDecorService::SetObjects(const std::vector<DecorObject*>& objects) {
    std::vector<DecorObject*> all = DecorObjects();
    for (DecorObject* object : objects) {
        if (std::ranges::find(all, object) == all.end()) all.push_back(object);
    }
    decorObjects.assign(all.begin(), all.end());
    builder.DecorEvents().UpdateDecorObjects(all);
}

std::vector<DecorObject*> BuilderDecorService::DecorObjects() const {
    std::vector<DecorObject*> alive;
    for (const auto& known : decorObjects) {
        if (known) alive.push_back(known.Get());
    }
    return alive;
}

bool BuilderDecorService::IsItemCompleted(const std::string& locationId, const DecorItem& decorItem) const {
    return CustomPrefs::GetBool(DecorItemKey(locationId, decorItem));
}

void BuilderDecorService::UnlockItem(const std::string& locationId, const DecorItem& decorItem) {
    CustomPrefs::SetBool(DecorItemKey(locationId, decorItem), true);
}

int BuilderDecorService::GetQuantityUnlockedObjects() const {
    return static_cast<int>(std::ranges::count(DecorObjects(), DecorObjectStatus::Incomplete, &DecorObject::Status));
}

bool BuilderDecorService::IsNewObjects() const { return CustomPrefs::GetBool(PrefsKeys::Decor::IsNewObjects); }

void BuilderDecorService::SetIsNewObjects() {
    const bool areMore = CustomPrefs::GetInt(PrefsKeys::Decor::QuantityUnlocked) < GetQuantityUnlockedObjects();
    CustomPrefs::SetBool(PrefsKeys::Decor::IsNewObjects, areMore);
}

void BuilderDecorService::StartListeningSubscriptionRequests() {
    if (std::exchange(isListening, true)) return;
    requests.Add(builder.Events().LocationVisualUnlockFinished, [this](BuilderEvents::Id) {
        std::ranges::for_each(DecorObjects(), &DecorObject::UpdateStatus);
        SetIsNewObjects();
    });
    requests.Add(builder.Events().BuilderShowed, [this] { SetIsNewObjects(); });
    requests.Add(builder.DecorEvents().DecorScrollRequest, [this] {
        CustomPrefs::SetInt(PrefsKeys::Decor::QuantityUnlocked, GetQuantityUnlockedObjects());
        SetIsNewObjects();
    });
}

}  // namespace Kit::Builder
