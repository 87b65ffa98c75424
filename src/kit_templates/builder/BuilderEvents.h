#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Transform.h"

namespace Kit::Builder {

class DecorObject;

// How the builder's service, park, cameras and screen talk to each other, and to the game around them.
struct BuilderEvents {
    using Id = const std::string&;

    // Where a camera stands in the world.
    struct CameraAnchorInfo {
        static CameraAnchorInfo CreateWithTransform(const Engine::Transform& node) {
            return {node.Position(), node.Rotation()};
        }
        void ApplyToTransform(Engine::Transform& node) const { node.SetPositionAndRotation(position, rotation); }

        Engine::Vector3 position{0};
        Engine::Quaternion rotation{1, 0, 0, 0};
    };
    struct CameraMoveStartInfo {
        CameraMoveStartInfo(const Engine::Transform& node) : target(CameraAnchorInfo::CreateWithTransform(node)) {}
        CameraMoveStartInfo(const CameraAnchorInfo& anchor) : target(anchor) {}

        CameraAnchorInfo target;
    };
    struct ItemVariantPreviewInfo {
        std::string itemId, variantId;
    };
    struct ItemUnlockInfo {
        std::string itemId, variantId;
    };
    struct ItemUnlockForRewardedVideoInfo {
        std::string adPlacement, rewardName;
    };

    // The visit
    Engine::Event<> BuilderShowed;
    Engine::Event<> HidePreparing;          // a game may say so before it hides the builder
    Engine::Event<> NewUnlockShowFinished;  // the last of them
    Engine::Event<> OnExit;

    // The camera
    Engine::Event<const CameraMoveStartInfo&> CameraMoveStarted;
    Engine::Event<> CameraMoveFinished;
    Engine::Event<const CameraAnchorInfo&> CameraMovedImmediately;
    Engine::Event<bool> CameraFreeLookSetActive;
    Engine::Event<> CameraZoomedIn;  // by a tap
    Engine::Event<> CameraZoomedOut;
    Engine::Event<Engine::Transform&> FreeLookTutorialRequested;  // for the game to point at

    // The screen
    Engine::Event<> ContinueButtonRequested;
    Engine::Event<> CloseButtonRequested;
    Engine::Event<Id> ItemUnlockPanelRequested;
    Engine::Event<> ContinueClicked;
    Engine::Event<> CloseClicked;
    Engine::Event<> TouchBegan;
    Engine::Event<> TouchEnded;

    // The park
    Engine::Event<Id> LocationVisualUnlockStarted;
    Engine::Event<Id> LocationVisualUnlockFinished;
    Engine::Event<Id> ItemPreviewStarted;
    Engine::Event<const ItemVariantPreviewInfo&> ItemVariantPreviewed;
    Engine::Event<const ItemUnlockInfo&> ItemUnlocked;
    Engine::Event<const ItemUnlockForRewardedVideoInfo&> ItemUnlockedForRewardedVideo;
    Engine::Event<> TrophyAppeared;

    void ShowBuilder() { BuilderShowed.Raise(); }
    void PrepareHide() { HidePreparing.Raise(); }
    void FinishNewUnlockShow() { NewUnlockShowFinished.Raise(); }
    void Exit() { OnExit.Raise(); }
    void StartCameraMove(const CameraMoveStartInfo& move) { CameraMoveStarted.Raise(move); }
    void FinishCameraMove() { CameraMoveFinished.Raise(); }
    void ImmediateCameraMove(const CameraAnchorInfo& anchor) { CameraMovedImmediately.Raise(anchor); }
    void SetCameraFreeLookActive(bool isActive) { CameraFreeLookSetActive.Raise(isActive); }
    void ZoomCameraIn() { CameraZoomedIn.Raise(); }
    void ZoomCameraOut() { CameraZoomedOut.Raise(); }
    void RequestFreeLookTutorial(Engine::Transform& lookAt) { FreeLookTutorialRequested.Raise(lookAt); }
    void RequestContinueButton() { ContinueButtonRequested.Raise(); }
    void RequestCloseButton() { CloseButtonRequested.Raise(); }
    void RequestItemUnlockPanel(Id itemId) { ItemUnlockPanelRequested.Raise(itemId); }
    void ClickContinue() { ContinueClicked.Raise(); }
    void ClickClose() { CloseClicked.Raise(); }
    void BeginTouch() { TouchBegan.Raise(); }
    void EndTouch() { TouchEnded.Raise(); }
    void StartUnlockLocationVisual(Id locationId) { LocationVisualUnlockStarted.Raise(locationId); }
    void FinishUnlockLocationVisual(Id locationId) { LocationVisualUnlockFinished.Raise(locationId); }
    void StartItemPreview(Id itemId) { ItemPreviewStarted.Raise(itemId); }
    void PreviewItemVariant(const ItemVariantPreviewInfo& info) { ItemVariantPreviewed.Raise(info); }
    void UnlockItem(const ItemUnlockInfo& info) { ItemUnlocked.Raise(info); }
    void UnlockItemForRewardedVideo(const ItemUnlockForRewardedVideoInfo& info) {
        ItemUnlockedForRewardedVideo.Raise(info);
    }
    void AppearTrophy() { TrophyAppeared.Raise(); }
};

struct BuilderDecorEvents {
    struct RewardedVideoSucceededInfo {
        std::string adPlacement;  // empty when the piece was free
        std::string rewardName;
    };

    Engine::Event<const std::vector<DecorObject*>&> OnUpdateDecorObjects;
    Engine::Event<> DecorScrollRequest;  // free look begins
    Engine::Event<DecorObject&> ItemOpened;
    Engine::Event<const RewardedVideoSucceededInfo&> RewardedVideoSucceeded;

    void UpdateDecorObjects(const std::vector<DecorObject*>& objects) { OnUpdateDecorObjects.Raise(objects); }
    void RequestDecorScroll() { DecorScrollRequest.Raise(); }
    void OpenItem(DecorObject& decorObject) { ItemOpened.Raise(decorObject); }
    void SucceedRewardedVideo(const RewardedVideoSucceededInfo& info) { RewardedVideoSucceeded.Raise(info); }
};

}  // namespace Kit::Builder
