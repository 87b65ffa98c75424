#include "game/fair/FunFairDecorServiceImpl.h"

#include "attractions/park/DecorObjectBase.h"
#include "engine/core/Text.h"
#include "game/fair/scene/DecorObject.h"
#include "services/events/GameEvents.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

std::vector<DecorObject*> FunFairDecorServiceImpl::DecorObjects() const {
    std::vector<DecorObject*> objects;
    for (const Ref<DecorObject>& object : decorObjects) {
        if (object) objects.push_back(object.Get());
    }
    return objects;
}

void FunFairDecorServiceImpl::StartListeningSubscriptionRequests() {
    FunFairEvents& fair = gameEventService.FunFairEvents;
    subscriptions.Add(fair.FunFairShowed, {this, &FunFairDecorServiceImpl::SetIsNewObjects});
    subscriptions.Add(fair.LocationVisualUnlockFinished, [this](Text) {
        for (DecorObject* object : DecorObjects()) object->UpdateStatus();
        SetIsNewObjects();
    });
    subscriptions.Add(gameEventService.FunFairDecorEvents.DecorScrollRequest, [this] {
        prefsService.SetInt(PrefsKeys::Decor::QuantityUnlocked, GetQuantityUnlockedObjects());
        SetIsNewObjects();
    });
}

void FunFairDecorServiceImpl::SetObjects(const std::vector<DecorObject*>& objects) {
    for (DecorObject* object : objects) {
        if (std::ranges::count(decorObjects, object, &Ref<DecorObject>::Get) == 0) decorObjects.emplace_back(object);
    }
    gameEventService.FunFairDecorEvents.OnUpdateDecorObjects.Raise(DecorObjects());
}

bool FunFairDecorServiceImpl::IsItemCompleted(const std::string& locationId, const Kit::DecorItem& item) const {
    return prefsService.GetBool(GetPrefKey(locationId, item), false);
}

void FunFairDecorServiceImpl::UnlockItem(const std::string& locationId, const Kit::DecorItem& item) {
    prefsService.SetBool(GetPrefKey(locationId, item), true);
}

bool FunFairDecorServiceImpl::IsNewObjects() const {
    return prefsService.GetBool(PrefsKeys::Decor::IsNewObjects, false);
}

std::string FunFairDecorServiceImpl::GetPrefKey(const std::string& locationId, const Kit::DecorItem& item) {
    return ToLower(locationId + "_" + item.GetName());
}

int FunFairDecorServiceImpl::GetQuantityUnlockedObjects() const {
    return static_cast<int>(std::ranges::count(DecorObjects(), DecorObjectStatus::Incomplete, &DecorObject::Status));
}

void FunFairDecorServiceImpl::SetIsNewObjects() {
    const int seen = prefsService.GetCount(PrefsKeys::Decor::QuantityUnlocked);
    prefsService.SetBool(PrefsKeys::Decor::IsNewObjects, seen < GetQuantityUnlockedObjects());
}

}  // namespace Tambrel
