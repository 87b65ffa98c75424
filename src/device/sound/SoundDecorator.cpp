/*
 * Makes the SoundManager on waking, from the settings of the template, and throws when it is asked
 * for while there is none.
 */
#include "device/sound/SoundDecorator.h"

#include "device/sound/SoundManager.h"
#include "framework/startup/InitQueueService.h"

using namespace Engine;

namespace Tambrel {

void SoundDecorator::Describe(Describer<SoundDecorator>& type) {
    type.Base<SingletonBehaviour>();
    InitQueueService<ISoundManager>(type, 21);
    ENGINE_FIELDS(SoundDecorator, sourceWrapperTemplate, maxSoundsCount, silenceNoSoundExceptions);
}
ENGINE_REGISTER(SoundDecorator);

// Defined here because the unique_ptr needs the complete SoundManager to delete it.
SoundDecorator::SoundDecorator() = default;
SoundDecorator::~SoundDecorator() = default;

void SoundDecorator::OnWake() {
    SingletonBehaviour::OnWake();
    Owner().KeepAcrossScenes();
    // Has to wait until now: in the constructor the described fields still have their defaults.
    soundManager = std::make_unique<SoundManager>(sourceWrapperTemplate, maxSoundsCount, silenceNoSoundExceptions);
}

ISoundManager& SoundDecorator::Manager() const {
    if (!soundManager) throw InvalidOperation("There is no sound manager: the log tells why.");
    return *soundManager;
}

void SoundDecorator::InitializeService(IServiceContainer& container, OnComplete onComplete, OnError onError) {
    // InitializeService isn't in ISoundManager, hence the cast. Without a manager the exception
    // leaves this method, and onError isn't called.
    static_cast<SoundManager&>(Manager()).InitializeService(container, std::move(onComplete), std::move(onError));
}

}  // namespace Tambrel
