#pragma once
#include "engine/core/Subscriptions.h"
#include "services/fair/IFunFairServices.h"

namespace Tambrel {

class IGameEventService;
class IPrefsService;

class FunFairDecorServiceImpl final : public IFunFairDecorService {
public:
    FunFairDecorServiceImpl(IPrefsService& prefs, IGameEventService& events)
        : prefsService(prefs), gameEventService(events) {}

    std::vector<DecorObject*> DecorObjects() const override;
    void StartListeningSubscriptionRequests() override;
    void SetObjects(const std::vector<DecorObject*>& objects) override;
    bool IsItemCompleted(const std::string& locationId, const Kit::DecorItem& item) const override;
    void UnlockItem(const std::string& locationId, const Kit::DecorItem& item) override;
    bool IsNewObjects() const override;

    static std::string GetPrefKey(const std::string& locationId, const Kit::DecorItem& item);
    int GetQuantityUnlockedObjects() const;  // that the player could work on now
    void SetIsNewObjects();

private:
    IPrefsService& prefsService;
    IGameEventService& gameEventService;
    std::vector<Engine::Ref<DecorObject>> decorObjects;
    Engine::Subscriptions subscriptions;
};

}  // namespace Tambrel
