#include "engine/loop/Runtime.h"
#include "framework/events/EventDispatcher.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

namespace {

struct LoudSoundStateEvent : ChangeSoundStateEvent {
    using ChangeSoundStateEvent::ChangeSoundStateEvent;
};

}  // namespace

TEST(EventDispatcherTest, BringsAnEventToThoseWhoAskedForExactlyItsType) {
    Runtime runtime;
    std::string heard;
    Subscription first = EventDispatcher::Subscribe<ChangeSoundStateEvent>(
        [&](const ChangeSoundStateEvent& event) { heard += "1" + event.Reason() + " "; });
    const Subscription second = EventDispatcher::Subscribe<ChangeSoundStateEvent>(
        [&](const ChangeSoundStateEvent& event) { heard += event.IsMuted() ? "2muted " : "2loud "; });

    EventDispatcher::Dispatch(ChangeSoundStateEvent(true, "ad"));
    EventDispatcher::Dispatch(LoudSoundStateEvent(true, "other"));
    EventDispatcher::Dispatch(PrivacyPersonalDataDeletingDetected());
    EXPECT_EQ(heard, "1ad 2muted ");

    first.End();
    EventDispatcher::Dispatch(ChangeSoundStateEvent(false, "ad"));
    EXPECT_EQ(heard, "1ad 2muted 2loud ");
}
