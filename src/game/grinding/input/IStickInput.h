#pragma once
#include "engine/maths/Vector.h"
#include "services/abtests/ControlMode.h"

namespace Tambrel {

// The finger that steers the toy: whether it is down, and how far it was dragged which way.
class IStickInput {
public:
    virtual ~IStickInput() = default;

    virtual bool IsTouching() const = 0;
    virtual bool IsDragging() const = 0;
    // Only while dragging; an error otherwise.
    virtual float SidePower() const = 0;                   // 0 to 1
    virtual const Engine::Vector2& Direction() const = 0;  // of length 1, y up

    virtual InputMode Mode() const = 0;
    virtual void Show() = 0;
    virtual void Hide() = 0;
};

}  // namespace Tambrel
