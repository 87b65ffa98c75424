/*
 * Lists the enabled listeners in the order they were enabled; when the last is disabled, the one
 * before it counts again.
 */
#include "engine/sound/SoundListener.h"

#include <vector>

namespace Engine {

ENGINE_REGISTER(SoundListener);

static std::vector<const SoundListener*> listeners;

void SoundListener::OnEnable() { listeners.push_back(this); }
void SoundListener::OnDisable() { std::erase(listeners, this); }
const SoundListener* SoundListener::Current() { return listeners.empty() ? nullptr : listeners.back(); }

}  // namespace Engine
