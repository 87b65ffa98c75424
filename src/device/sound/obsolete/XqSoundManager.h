#pragma once
#include "engine/core/Event.h"
#include "engine/maths/Vector.h"

#include <string>

namespace Tambrel::Obsolete {

// The native sound player, which only the other kind of phone has. Its sounds are known by ids of the caller's choice.
class XqSoundManager {
public:
    static constexpr int SOURCE_AMOUNT = 28;

    static Engine::Event<const std::string&>& OnStoppedSound();  // its id
    static Engine::Event<const std::string&>& OnErrorSound();    // the message

    static void Initialize();  // the others do so by themselves

    static void PlaySound(const std::string& fileName);
    static void PlaySound(const std::string& uid, const std::string& filePath, float volume, float pitch, bool looped,
                          const Engine::Vector3& position, float minDistance, float maxDistance, float rolloff);
    static void UpdateSound(const std::string& uid, float volume, float pitch, bool looped,
                            const Engine::Vector3& position, float minDistance, float maxDistance, float rolloff);
    static void StopSound(const std::string& uid);
    static void PauseSound(const std::string& uid, bool pause);
    static void SetListenerPosition(const Engine::Vector3& position);

    // Far enough to tell the player.
    static bool HasMoved(const Engine::Vector3& from, const Engine::Vector3& to) {
        return glm::dot(to - from, to - from) >= 1e-10f;
    }

    // For native code.
    using XqCallbackDelegate = void (*)(const std::string&);
    static void OnStoppedSoundCallback(const std::string& uid) { OnStoppedSound().Raise(uid); }
    static void OnErrorSoundCallback(const std::string& message);
};

}  // namespace Tambrel::Obsolete
