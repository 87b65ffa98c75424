#include "device/sound/obsolete/XqSoundManager.h"

#include "engine/core/Run.h"
#include "framework/diagnostics/CustomDebug.h"

using namespace Engine;

namespace Tambrel::Obsolete {

namespace {

struct NativePlayerState {
    Event<const std::string&> stopped, failed;
    bool initialized = false;
};
PerRun<NativePlayerState> nativePlayer;

// The player's entry points. On Android there is nothing behind them.
void XqSoundsManagerInit(int, XqSoundManager::XqCallbackDelegate, XqSoundManager::XqCallbackDelegate) {}
void XqSoundsManagerPlaySound(const std::string&, const std::string&, float, float, bool, float, float, float, float,
                              float, float) {}
void XqSoundsManagerUpdateSound(const std::string&, float, float, bool, float, float, float, float, float, float) {}
void XqSoundsManagerStopSound(const std::string&) {}
void XqSoundsManagerPauseSound(const std::string&, bool) {}
void XqSoundsManagerSetListenerPosition(float, float, float) {}

}  // namespace

Event<const std::string&>& XqSoundManager::OnStoppedSound() { return nativePlayer->stopped; }
Event<const std::string&>& XqSoundManager::OnErrorSound() { return nativePlayer->failed; }

void XqSoundManager::Initialize() {
    if (std::exchange(nativePlayer->initialized, true)) return;
    XqSoundsManagerInit(SOURCE_AMOUNT, &OnStoppedSoundCallback, &OnErrorSoundCallback);
}

void XqSoundManager::PlaySound(const std::string& fileName) {
    PlaySound(fileName, fileName, 1, 1, false, Vector3(0), 1, 500, 1);
}

void XqSoundManager::PlaySound(const std::string& uid, const std::string& filePath, float volume, float pitch,
                               bool looped, const Vector3& position, float minDistance, float maxDistance,
                               float rolloff) {
    Initialize();
    XqSoundsManagerPlaySound(uid, filePath, volume, pitch, looped, position.x, position.y, position.z, minDistance,
                             maxDistance, rolloff);
}

void XqSoundManager::UpdateSound(const std::string& uid, float volume, float pitch, bool looped,
                                 const Vector3& position, float minDistance, float maxDistance, float rolloff) {
    Initialize();
    XqSoundsManagerUpdateSound(uid, volume, pitch, looped, position.x, position.y, position.z, minDistance, maxDistance,
                               rolloff);
}

void XqSoundManager::StopSound(const std::string& uid) {
    Initialize();
    XqSoundsManagerStopSound(uid);
}

void XqSoundManager::PauseSound(const std::string& uid, bool pause) {
    Initialize();
    XqSoundsManagerPauseSound(uid, pause);
}

void XqSoundManager::SetListenerPosition(const Vector3& position) {
    Initialize();
    XqSoundsManagerSetListenerPosition(position.x, position.y, position.z);
}

void XqSoundManager::OnErrorSoundCallback(const std::string& message) {
    CustomDebug::Log(message);
    OnErrorSound().Raise(message);
}

}  // namespace Tambrel::Obsolete
