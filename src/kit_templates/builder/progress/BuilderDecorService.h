#pragma once
#include "engine/core/Subscriptions.h"

namespace Kit {
class DecorItem;
}

namespace Kit::Builder {

class DecorObject;
class IBuilderService;

// Knows the decorations of the park, and which of their pieces are the player's.
class BuilderDecorService {
public:
    explicit BuilderDecorService(IBuilderService& builder) : builder(builder) {}

    void SetObjects(const std::vector<DecorObject*>& objects);  // adds those that it doesn't know
    std::vector<DecorObject*> DecorObjects() const;
    void ForgetObjects() { decorObjects.clear(); }  // for a park that is made anew

    bool IsItemCompleted(const std::string& locationId, const DecorItem& decorItem) const;
    void UnlockItem(const std::string& locationId, const DecorItem& decorItem);

    int GetQuantityUnlockedObjects() const;  // that the player could work on now
    bool IsNewObjects() const;               // more of them than at the last free look
    void SetIsNewObjects();

    // Keeps that mark and the decorations' statuses up to date. Once is enough, also before there is a park.
    void StartListeningSubscriptionRequests();

private:
    IBuilderService& builder;
    std::vector<Engine::Ref<DecorObject>> decorObjects;
    bool isListening = false;
    Engine::Subscriptions requests;
};

}  // namespace Kit::Builder
