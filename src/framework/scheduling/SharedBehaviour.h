#pragma once
#include "engine/loop/Routine.h"
#include "framework/singletons/SingletonBehaviour.h"

namespace Tambrel {

// Runs the routines of those who are no components themselves:
//
//     SharedBehaviour::Instance()->StartRoutine(FinishSounds());
class SharedBehaviour final : public SingletonBehaviour<SharedBehaviour> {
public:
    static void Describe(Engine::Describer<SharedBehaviour>& type) { type.Base<SingletonBehaviour>(); }
};

}  // namespace Tambrel
