/*
 * Flies a crow in a straight line to its perch and later away again. Appear must come before
 * Disappear, which relies on the flight and the parent stored there.
 */
#include "game/flow/supportcharacters/Crow.h"

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"
#include "game/meta/sounds/AudioKeys.h"
#include "game/services/ServicesHub.h"
#include "game/services/feedback/ISoundsService.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(Crow);

void CrowFlight::Describe(Describer<CrowFlight>& type) {
    type.Field("start", &CrowFlight::start);
    type.Field("startToLandTime", &CrowFlight::startToLandTime);
    type.Field("end", &CrowFlight::end);
    type.Field("landToEndTime", &CrowFlight::landToEndTime);
}

void Crow::Appear(const CrowFlight& newFlight, const CrowPerch& perch) {
    flight = newFlight;
    home = Pose().Parent();
    Pose().SetPosition(flight.start->Position());
    FlyTowards(perch.position);
    Tweens::For(this)
        .MoveTo(perch.position, flight.startToLandTime)
        .Eased(Ease::Linear)
        .Then([this, perch, carrier = Ref(perch.carrier)] {
            Pose().SetPositionAndRotation(perch.position, perch.rotation);
            if (carrier) Pose().SetParent(carrier.Get());
            Get<Animator>()->SetTrigger(perch.pastime);
        });
}

void Crow::Disappear() {
    // If the crow is still on its way in, the landing must not seat it after it has turned away.
    Tweens::Kill(this);
    Pose().SetParent(home.Get());
    const Vector3 end = flight.end->Position();
    FlyTowards(end);
    Tweens::For(this).MoveTo(end, flight.landToEndTime).Eased(Ease::Linear).Then([this] { Owner().Destroy(); });
}

// Its beak stays level.
void Crow::FlyTowards(const Vector3& point) {
    // Looking at a point at the crow's own height turns it without tipping it up or down.
    Pose().LookAt({point.x, Pose().Position().y, point.z});
    Get<Animator>()->SetTrigger("Fly");
}

}  // namespace Tambrel
