/*
 * Builds the tweens that move, turn, scale and shake a Transform. The public methods reach them
 * through three helpers: Change for values with a getter and a setter, Swing for a row of offsets,
 * Start for the motion classes here. Begin must run before Show, as it stores the start or forgets
 * what was shown. ShortTurn and AxisTurn work from that start, while the blended ones add to the
 * pose as it is now.
 */
#include "engine/tweens/Tweens.h"

#include "engine/maths/Rotation.h"

#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>

namespace Engine {

namespace {

// A point of the pose that has a getter and a setter, and one of its coordinates.
template <auto Get, auto Set>
struct Point {
    Vector3 Read(const Transform& pose) const { return (pose.*Get)(); }
    void Write(Transform& pose, const Vector3& value) const { (pose.*Set)(value); }
};
template <auto Get, auto Set>
struct Coordinate {
    Axis axis;
    float Read(const Transform& pose) const { return (pose.*Get)()[static_cast<int>(axis)]; }
    // Reads the point afresh, so the other two coordinates keep what was set meanwhile.
    void Write(Transform& pose, float value) const {
        Vector3 point = (pose.*Get)();
        point[static_cast<int>(axis)] = value;
        (pose.*Set)(point);
    }
};
template <template <auto, auto> class Part>
struct Parts {
    using World = Part<&Transform::Position, &Transform::SetPosition>;
    using Local = Part<&Transform::LocalPosition, &Transform::SetLocalPosition>;
    using Scale = Part<&Transform::LocalScale, &Transform::SetLocalScale>;
    using Angles = Part<&Transform::Angles, &Transform::SetAngles>;
    using LocalAngles = Part<&Transform::LocalAngles, &Transform::SetLocalAngles>;
};
using All = Parts<Point>;
using One = Parts<Coordinate>;

// Turns about one axis, which is what the short way between two rotations is.
class ShortTurn final : public TweenMotion {
public:
    ShortTurn(Transform& pose, const Quaternion& given, bool isLocal) : pose(pose), given(given), isLocal(isLocal) {}

    void Begin(bool isRelative) override {
        start = isLocal ? pose.LocalRotation() : pose.Rotation();
        end = isRelative ? FromAngles(ToAngles(start) + ToAngles(given)) : given;
        Quaternion turn = end * glm::conjugate(start);
        // A quaternion and its negative are the same rotation, but w below 0 stands for more than
        // half a turn. For 270 degrees w is -0.71; negated, this becomes 90 about the opposite
        // axis.
        if (turn.w < 0) turn = -turn;
        const Vector3 alongAxis(turn.x, turn.y, turn.z);
        degrees = glm::degrees(2 * std::atan2(glm::length(alongAxis), turn.w));
        axis = Normalise(alongAxis);
    }
    void Show(float progress) override {
        // At 1 `end` itself is set, free of rounding errors. Progress beyond 1 turns further about
        // the same axis.
        const Quaternion now = progress == 1 ? end : FromAxis(axis, degrees * progress) * start;
        isLocal ? pose.SetLocalRotation(now) : pose.SetRotation(now);
    }

private:
    Transform& pose;
    Quaternion given;
    bool isLocal;
    Quaternion start{1, 0, 0, 0}, end{1, 0, 0, 0};
    Vector3 axis{0};
    float degrees = 0;
};

// Keeps the degrees as given instead of taking the short way, so 720 is two whole turns.
class AxisTurn final : public TweenMotion {
public:
    AxisTurn(Transform& pose, const Vector3& axis, float degrees, Transform::Space space)
        : pose(pose), axis(axis), degrees(degrees), isLocal(space == Transform::Space::Self) {}

    void Begin(bool) override { start = isLocal ? pose.LocalRotation() : pose.Rotation(); }
    void Show(float progress) override {
        const Quaternion turn = FromAxis(axis, degrees * progress);
        // On the right the turn is about the object's own axes, on the left about those of the
        // world.
        isLocal ? pose.SetLocalRotation(start * turn) : pose.SetRotation(turn * start);
    }

private:
    Transform& pose;
    Vector3 axis;
    float degrees;
    bool isLocal;
    Quaternion start{1, 0, 0, 0};
};

// Adds only what has come since the last Show, so other moves of the object at the same time keep
// their effect: with offset 10, going from 0.3 to 0.5 adds 2.
class BlendedMove final : public TweenMotion {
public:
    BlendedMove(Transform& pose, const Vector3& offset) : pose(pose), offset(offset) {}

    void Begin(bool) override { shown = 0; }
    void Show(float progress) override {
        pose.SetPosition(pose.Position() + offset * (progress - shown));
        shown = progress;
    }

private:
    Transform& pose;
    Vector3 offset;
    float shown = 0;
};

class BlendedTurn final : public TweenMotion {
public:
    BlendedTurn(Transform& pose, const Vector3& angles) : pose(pose), angles(angles) {}

    void Begin(bool) override { shown = {1, 0, 0, 0}; }
    void Show(float progress) override {
        // Angles are scaled before they become a rotation, so 360 about one axis is a full turn,
        // not none.
        const Quaternion turn = FromAngles(angles * progress);
        // Takes the last shown turn off again and puts the new one on. One result feeds the next,
        // so rounding errors would add up without normalising.
        pose.SetRotation(glm::normalize(turn * glm::conjugate(shown) * pose.Rotation()));
        shown = turn;
    }

private:
    Transform& pose;
    Vector3 angles;
    Quaternion shown{1, 0, 0, 0};
};

}  // namespace

// The motion gets the pose as a reference, so the pose must outlive it. Without a pose the caller
// still gets a tween.
template <class Motion, class... Arguments>
Tween PoseTweens::Start(float seconds, const Arguments&... arguments) const {
    if (!pose) return Tweens::StartForNothing(seconds);
    return Tweens::Start(target, seconds, std::make_unique<Motion>(*pose, arguments...));
}

// The lambdas hold copies of `part` and `pose` and not `this`, so they don't depend on this object
// staying. V must be what the part reads: Vector3 for All, float for One.
template <class Part, class V>
Tween PoseTweens::Change(Part part, const V& end, float seconds) const {
    if (!pose) return Tweens::StartForNothing(seconds);
    return Tweens::Start(target, seconds,
                         Tweens::MakeMotion<V>([part, pose = pose] { return part.Read(*pose); },
                                               [part, pose = pose](const V& value) { part.Write(*pose, value); }, end));
}

template <class Part>
Tween PoseTweens::Swing(Part part, std::vector<Vector3> points, float seconds) const {
    if (!pose) return Tweens::StartForNothing(seconds);
    auto motion = std::make_unique<SwingMotion>([part, pose = pose] { return part.Read(*pose); },
                                                [part, pose = pose](const Vector3& value) { part.Write(*pose, value); },
                                                std::move(points));
    // SwingMotion eases between its points itself; another ease over the whole would make the
    // swings uneven in length.
    return Tweens::Start(target, seconds, std::move(motion)).Eased(Ease::Linear);
}

Tween PoseTweens::MoveTo(const Vector3& position, float seconds) const {
    return Change(All::World(), position, seconds);
}
Tween PoseTweens::MoveTo(Axis axis, float position, float seconds) const {
    return Change(One::World{axis}, position, seconds);
}
Tween PoseTweens::LocalMoveTo(const Vector3& position, float seconds) const {
    return Change(All::Local(), position, seconds);
}
Tween PoseTweens::LocalMoveTo(Axis axis, float position, float seconds) const {
    return Change(One::Local{axis}, position, seconds);
}

Tween PoseTweens::ScaleTo(float scale, float seconds) const { return ScaleTo(Vector3(scale), seconds); }
Tween PoseTweens::ScaleTo(const Vector3& scale, float seconds) const { return Change(All::Scale(), scale, seconds); }
Tween PoseTweens::ScaleTo(Axis axis, float scale, float seconds) const {
    return Change(One::Scale{axis}, scale, seconds);
}

// Goes by way of a rotation, so from 0 to 350 degrees about one axis it turns 10 back.
Tween PoseTweens::RotateTo(const Vector3& angles, float seconds) const { return RotateTo(FromAngles(angles), seconds); }
Tween PoseTweens::RotateTo(const Quaternion& rotation, float seconds) const {
    return Start<ShortTurn>(seconds, rotation, false);
}
Tween PoseTweens::LocalRotateTo(const Vector3& angles, float seconds) const {
    return LocalRotateTo(FromAngles(angles), seconds);
}
Tween PoseTweens::LocalRotateTo(const Quaternion& rotation, float seconds) const {
    return Start<ShortTurn>(seconds, rotation, true);
}
// Changes the angles as numbers, so unlike LocalRotateTo it isn't bound to the short way.
Tween PoseTweens::LocalSpinTo(const Vector3& angles, float seconds) const {
    return Change(All::LocalAngles(), angles, seconds);
}
Tween PoseTweens::RotateBy(const Vector3& axis, float degrees, float seconds, Transform::Space space) const {
    return Start<AxisTurn>(seconds, axis, degrees, space);
}

Tween PoseTweens::BlendMoveBy(const Vector3& offset, float seconds) const {
    return Start<BlendedMove>(seconds, offset);
}
Tween PoseTweens::BlendRotateBy(const Vector3& angles, float seconds) const {
    return Start<BlendedTurn>(seconds, angles);
}

// The points are made now, as offsets; the motion adds them to the place it finds in Begin.
Tween PoseTweens::ShakePosition(const Vector3& strength, float seconds, int vibrato, float randomness) const {
    return Swing(All::Local(), SwingMotion::ShakePoints(strength, seconds, vibrato, randomness), seconds);
}
Tween PoseTweens::PunchPosition(const Vector3& strength, float seconds, int vibrato, float elasticity) const {
    return Swing(All::Local(), SwingMotion::PunchPoints(strength, seconds, vibrato, elasticity), seconds);
}
// Strength is added to the scale, not multiplied: 0.2 first takes a scale of 1 up to 1.2.
Tween PoseTweens::PunchScale(const Vector3& strength, float seconds, int vibrato, float elasticity) const {
    return Swing(All::Scale(), SwingMotion::PunchPoints(strength, seconds, vibrato, elasticity), seconds);
}

}  // namespace Engine
