#pragma once
#include "engine/animation/AnimatorController.h"
#include "engine/scene/Component.h"

namespace Engine {

class ClipPlayer;

// Plays a controller's clips on its object and what hangs below. Game code sets triggers and values, and clip events
// call back the other components of the object:
//
//     animator->SetTrigger("Show");
//     ...
//     void Screen::ShowEnded() {...}    // described with type.Method("ShowEnded", &Screen::ShowEnded)
//
// It writes only what its clips have tracks for.
class Animator final : public Component {
public:
    static void Describe(Describer<Animator>& type);
    Animator();
    ~Animator() override;

    // A trigger stays set until a transition uses it.
    void SetTrigger(AnimatorName name);
    void ClearTrigger(AnimatorName name);
    void SetBool(AnimatorName name, bool value);
    bool GetBool(AnimatorName name);
    void SetInteger(AnimatorName name, int value);
    int GetInteger(AnimatorName name);
    std::vector<std::string> TriggerNames() const;  // in the controller's order

    // Moves on at once. With 0 seconds waiting transitions happen and the pose shows, but no clip event is called.
    void Advance(float seconds);
    // Back to the first state and to the values that the parameters start with.
    void Rebind();

    const std::shared_ptr<AnimatorController>& Controller() const { return controller; }
    void SetController(std::shared_ptr<AnimatorController> newController);

    const std::string& StateName();
    float NormalisedTime();  // how much of the clip is over, 0 to 1
    float ClipLength();      // seconds

    // Those of all states. See AnimatorStateHook.
    template <class T>
    std::vector<T*> Hooks() {
        std::vector<T*> found;
        for (const StateHook& entry : AllHooks()) {
            if (T* wanted = dynamic_cast<T*>(entry.hook.get())) found.push_back(wanted);
        }
        return found;
    }

    bool keepsState = false;  // while its object is inactive; otherwise it begins anew
    bool isUnscaled = false;  // runs in real time
    float speed = 1;

private:
    struct Value {  // of one of the controller's parameters
        AnimatorName name;
        AnimatorParameter::Kind kind;
        int current;
    };
    struct StateHook {
        const AnimatorState* state;
        std::shared_ptr<AnimatorStateHook> hook;
    };

    void OnEnable() override;
    void OnDisable() override;

    const std::vector<StateHook>& AllHooks();
    void TellHooks(void (AnimatorStateHook::*what)(Animator&));

    Value* FindValue(AnimatorName name);
    void SetValue(AnimatorName name, AnimatorParameter::Kind kind, int value);
    int GetValue(AnimatorName name, AnimatorParameter::Kind kind);  // 0 when there is none of this kind

    ClipPlayer* Clip();  // begins with the first state when nothing plays yet; null without a controller
    bool IsReady(const AnimatorTransition& transition, bool isFromAnyState);
    const AnimatorTransition* FindTransition(bool atEnd);
    void Follow(const AnimatorTransition& transition);
    void Enter(const std::string& stateName, float blendSeconds);
    void Leave();
    void ShowPose();
    bool CallEvents(const std::shared_ptr<ClipPlayer>& from);
    void Call(const std::string& method);

    std::shared_ptr<AnimatorController> controller;
    std::vector<Value> values;  // empty until the first is asked for
    std::vector<StateHook> hooks;
    std::shared_ptr<ClipPlayer> clip, fadingClip;  // shared with the calls that use them, which may exchange them
    float blend = 0, blended = 0;                  // seconds
    bool isLeaving = false;                        // the hooks are being told, which may switch this off
};

}  // namespace Engine
