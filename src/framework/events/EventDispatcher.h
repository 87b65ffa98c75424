#pragma once
#include "engine/core/Event.h"
#include "framework/events/EventAggregator.h"

namespace Tambrel {

// The events that parts of the framework send each other.
//
//     soundState = EventDispatcher::Subscribe<ChangeSoundStateEvent>({this, &SoundManager::OnSoundState});
//     EventDispatcher::Dispatch(ChangeSoundStateEvent(true, "AdvertisingManager"));
class EventDispatcher {
public:
    template <class T>
    [[nodiscard]] static Engine::Subscription Subscribe(Engine::Delegate<const T&> handler) {
        if (!handler) return {};
        const std::shared_ptr<IEventAggregatorScope> scope = Aggregator().CreateScope();
        // Wrapped, so that each subscription counts by itself, whoever else has the same handler.
        scope->AddSubscriber<T>([handler = std::move(handler)](const T& event) { handler(event); });
        return Engine::Subscription([scope] { scope->Dispose(); });
    }
    template <class T>
    static void Dispatch(const T& event) {
        Aggregator().PublishEventAsync(event);
    }

private:
    static EventAggregator& Aggregator();
};

// All sound is off as long as one reason is left.
struct ChangeSoundStateEvent : IEvent {
    ChangeSoundStateEvent(bool isMuted, std::string reason) : isMuted(isMuted), reason(std::move(reason)) {}
    bool IsMuted() const { return isMuted; }
    const std::string& Reason() const { return reason; }

private:
    bool isMuted;
    std::string reason;
};

// The player's personal data is being deleted: nothing may collect more of it.
struct PrivacyPersonalDataDeletingDetected : IEvent {};
struct PrivacyFirstGdprPopupReadyToShow : IEvent {};

}  // namespace Tambrel
