#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

class ITargetsInfoFactory;

// How a level is played, from its first toy to its end. Each level has one.
class ModeController : public Engine::Component {
public:
    static void Describe(Engine::Describer<ModeController>& type) { type.Base<Component>(); }

    virtual ITargetsInfoFactory& TargetsFactory() const = 0;
    virtual bool HasAnotherToy() const { return false; }  // to grind, when one is finished
    virtual bool IsWon() const { return true; }           // any shot will do, but not against a boss
};

}  // namespace Tambrel
