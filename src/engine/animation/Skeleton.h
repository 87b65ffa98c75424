#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

#include <map>

namespace Engine {

class AnimatorController;
class ClipPlayer;

// One animation on one track of a skeleton. It falls silent when another takes its place.
class TrackEntry {
public:
    float Duration() const;  // of one round

    float trackTime = 0;  // seconds since its start; setting it passes no events
    float timeScale = 1;

    Event<TrackEntry&, const std::string&> EventReached;  // with the event's name
    Event<TrackEntry&> Completed;                         // at the end of each round; the last pose stays

private:
    friend class Skeleton;
    void Advance(float seconds);
    void ShowPose();
    void TellWhatLiesBetween(float from, float to);

    std::string name;
    std::shared_ptr<ClipPlayer> clip;  // null when there is no such animation
    bool isLooping = false;
    bool hasBegun = false;
    bool isOnTrack = true;
};

// A flat figure that plays several animations at once, one on each numbered track; higher tracks have the last word.
//
//     const auto jump = skeleton->SetAnimation(0, "jump", false);
//     landed = jump->Completed.Subscribe([this](TrackEntry&) { Bow(); });
//
// Its bones are the objects below it, by name; it lies in its own x-y plane. A slot is a bone that shows one of its
// children, the attachments, or none. The animations are the states of a controller, of which only tracks, events and
// length count.
class Skeleton final : public Component {
public:
    static void Describe(Describer<Skeleton>& type);

    bool HasAnimation(const std::string& name) const;
    // One that isn't there shows nothing and completes in the next step.
    std::shared_ptr<TrackEntry> SetAnimation(int track, const std::string& name, bool isLooping);
    void ClearState();  // empties all tracks; the pose stays

    Transform* FindBone(std::string_view name) const;
    Vector3 WorldPositionInPlane(const Transform& bone) const;
    // An empty name shows none. An unknown slot or attachment is an error.
    void SetAttachment(std::string_view slotName, std::string_view attachmentName);

    std::shared_ptr<AnimatorController> animations;

private:
    void OnUpdate() override;

    std::map<int, std::shared_ptr<TrackEntry>> tracks;
};

// Keeps its object where a bone is, and turned like it.
class BoneFollower final : public Component {
public:
    static void Describe(Describer<BoneFollower>& type);

    void Follow(Skeleton& newSkeleton, std::string newBoneName);  // without such a bone it stays where it is

private:
    void OnWake() override;
    void OnLateUpdate() override;

    Ref<Skeleton> skeleton;
    std::string boneName;
    Ref<Transform> bone;
};

}  // namespace Engine
