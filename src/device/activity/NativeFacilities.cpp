#include "device/activity/NativeFacilities.h"

#include "engine/core/Run.h"

using namespace Engine;

namespace Tambrel {

namespace {

struct MemoryWarnings {
    Event<> came;
    bool initialized = false;
};
PerRun<MemoryWarnings> memoryWarnings;

struct TextureCallbacks {
    ITextureLoader::Callback callbackTextureLoad, callbackTextureFail;
};
PerRun<TextureCallbacks> textureCallbacks;

}  // namespace

void XqMemoryWarningManager::Initialize() { memoryWarnings->initialized = true; }
Event<>& XqMemoryWarningManager::OnMemoryWarning() { return memoryWarnings->came; }

void XqMemoryWarningManager::RegisterMemoryWarning(Delegate<> callback) {
    Initialize();
    OnMemoryWarning().Add(std::move(callback));
}

void XqMemoryWarningManager::UnregisterMemoryWarning(const Delegate<>& callback) {
    Initialize();
    OnMemoryWarning().Remove(callback);
}

void XqTextureManager::XqTextureLoader::Init(Callback callbackLoad, Callback callbackFail) {
    *textureCallbacks = {std::move(callbackLoad), std::move(callbackFail)};
}

void XqTextureManager::XqTextureLoader::OnTextureLoad(void* textureID, void* newTexturePointer) {
    textureCallbacks->callbackTextureLoad(textureID, newTexturePointer);
}

void XqTextureManager::XqTextureLoader::OnTextureFail(void* textureID, void* newTexturePointer) {
    textureCallbacks->callbackTextureFail(textureID, newTexturePointer);
}

}  // namespace Tambrel
