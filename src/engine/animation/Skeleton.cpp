#include "engine/animation/Skeleton.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/loop/Time.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

Transform* FindNamedBelow(const Transform& parent, std::string_view name) {
    for (Transform* child : parent.Children()) {
        if (child->Name() == name) return child;
        if (Transform* found = FindNamedBelow(*child, name)) return found;
    }
    return nullptr;
}

}  // namespace

float TrackEntry::Duration() const { return clip ? clip->Length() : 0; }

void TrackEntry::Advance(float seconds) {
    const float from = trackTime;
    trackTime += seconds * timeScale;
    ShowPose();
    if (trackTime > from) TellWhatLiesBetween(from, trackTime);
}

void TrackEntry::ShowPose() {
    if (!clip) return;
    const float duration = Duration();
    clip->GoTo(isLooping && duration > 0 ? std::fmod(trackTime, duration) : std::min(trackTime, duration));
    clip->ShowPose(1);
}

void TrackEntry::TellWhatLiesBetween(float from, float to) {
    const bool isFirstStep = !std::exchange(hasBegun, true);
    const auto isPassed = [&](float time) { return time <= to && (time > from || (isFirstStep && time == from)); };
    const float duration = Duration();
    const bool repeats = isLooping && duration > 0;
    const int lastRound = repeats ? static_cast<int>(to / duration) : 0;

    for (int round = repeats ? static_cast<int>(from / duration) : 0; round <= lastRound; ++round) {
        const float start = static_cast<float>(round) * duration;
        std::multimap<float, const std::string*> due;
        for (size_t i = 0; clip && i < clip->State().events.size(); ++i) {
            const AnimationEvent& event = clip->State().events[i];
            if (const float at = start + event.at.value_or(duration); isPassed(at)) due.emplace(at, &event.call);
        }
        for (const auto& [at, eventName] : due) {
            if (isOnTrack) EventReached.Raise(*this, *eventName);
        }
        if (isOnTrack && isPassed(start + duration)) Completed.Raise(*this);
    }
}

void Skeleton::Describe(Describer<Skeleton>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Skeleton, animations);
}
ENGINE_REGISTER(Skeleton);

bool Skeleton::HasAnimation(const std::string& name) const { return animations && animations->states.Contains(name); }

std::shared_ptr<TrackEntry> Skeleton::SetAnimation(int track, const std::string& name, bool isLooping) {
    const auto entry = std::make_shared<TrackEntry>();
    entry->name = name;
    entry->isLooping = isLooping;
    if (HasAnimation(name)) entry->clip = std::make_shared<ClipPlayer>(animations, name, Pose());
    if (const auto replaced = std::exchange(tracks[track], entry)) replaced->isOnTrack = false;
    entry->ShowPose();
    return entry;
}

void Skeleton::ClearState() {
    for (const auto& [track, entry] : tracks) entry->isOnTrack = false;
    tracks.clear();
}

// Listeners may change the tracks, or destroy the skeleton.
void Skeleton::OnUpdate() {
    const Ref<Skeleton> self = this;
    for (auto next = tracks.begin(); next != tracks.end();) {
        const auto [track, entry] = *next;
        entry->Advance(Time::Delta());
        if (!self) return;
        next = tracks.upper_bound(track);
    }
}

Transform* Skeleton::FindBone(std::string_view name) const { return FindNamedBelow(Pose(), name); }

Vector3 Skeleton::WorldPositionInPlane(const Transform& bone) const {
    const Vector3 local = Pose().PointToLocal(bone.Position());
    return Pose().PointToWorld({local.x, local.y, 0});
}

void Skeleton::SetAttachment(std::string_view slotName, std::string_view attachmentName) {
    const Transform* slot = FindBone(slotName);
    if (!slot) throw ArgumentError("There is no slot " + std::string(slotName) + ".", "slotName");
    if (!attachmentName.empty() && !slot->Find(attachmentName)) {
        throw ArgumentError("There is no attachment " + std::string(attachmentName) + ".", "attachmentName");
    }
    for (Transform* attachment : slot->Children()) attachment->Owner().SetActive(attachment->Name() == attachmentName);
}

void BoneFollower::Describe(Describer<BoneFollower>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(BoneFollower, skeleton, boneName);
}
ENGINE_REGISTER(BoneFollower);

void BoneFollower::OnWake() {
    if (skeleton) Follow(*skeleton, boneName);
}

void BoneFollower::Follow(Skeleton& newSkeleton, std::string newBoneName) {
    skeleton = &newSkeleton;
    boneName = std::move(newBoneName);
    bone = skeleton->FindBone(boneName);
    OnLateUpdate();
}

void BoneFollower::OnLateUpdate() {
    if (bone) Pose().SetPositionAndRotation(bone->Position(), bone->Rotation());
}

}  // namespace Engine
