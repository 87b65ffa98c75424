#include "ui/screens/announcer/Toast.h"

#include "engine/text/Label.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

void Toast::Describe(Describer<Toast>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Toast, labels, bubble);
}
ENGINE_REGISTER(Toast);

void Toast::OnWake() { Pose().SetLocalScale(Vector3(0)); }

void Toast::SetText(const std::string& text) {
    for (const Ref<Label>& label : labels) label->SetText(text);
    bubble->SetActive(!text.empty());
}

Sequence Toast::Show() { return AppearSequence(Pose()).Append(Tweens::For(*this).ScaleTo(0, 0.3f)).Tagged(this); }

Sequence Toast::AppearSequence(Transform& target) {
    target.SetLocalScale(Vector3(0));
    return Tweens::Sequence().Append(Tweens::For(target).ScaleTo(1, 0.2f).Eased(Ease::OutBack)).AppendInterval(1);
}

}  // namespace Tambrel
