#pragma once
#include "engine/core/Event.h"

#include <cstdint>
#include <span>
#include <string>

namespace Engine {
class Picture;
}

namespace Tambrel {

// What only the other kind of phone has native code for. On Android these may be called, and do nothing.

class XqMemoryWarningManager {
public:
    static void Initialize();
    static void RegisterMemoryWarning(Engine::Delegate<> callback);
    static void UnregisterMemoryWarning(const Engine::Delegate<>& callback);
    static Engine::Event<>& OnMemoryWarning();

    static void MemoryWarningCallback() { OnMemoryWarning().Raise(); }  // for native code
};

class XqRatePopupManager {
public:
    static bool IsAvailablePopUp() { return false; }
    static void ShowPopUp() {}
};

class XqSwipeHandlerManager {
public:
    static void Update() {}
    static std::string PopHistory() { return {}; }
};

class XqSystemSharingManager {
public:
    static void Share(const std::string& /*text*/, const std::string& /*imagePath*/, const std::string& /*url*/) {}
    static void Share(const std::string& /*text*/, const Engine::Picture& /*imageTexture*/,
                      const std::string& /*url*/) {}
    static void Share(const std::string& /*text*/, std::span<const uint8_t> /*imageBytes*/, int /*widthImage*/,
                      int /*heightImage*/, const std::string& /*url*/) {}
};

struct TextureManager {
    struct TextureInfo {
        bool exist = false;
        int width = 0, height = 0;
    };
};

// Loads pictures straight onto the graphics card; the pointers are native code's.
class ITextureLoader {
public:
    using Callback = Engine::Delegate<void* /*textureID*/, void* /*newTexturePointer*/>;

    virtual ~ITextureLoader() = default;
    virtual void Init(Callback callbackLoad, Callback callbackFail) = 0;
    virtual TextureManager::TextureInfo GetInfo(const std::string& imagePath) = 0;
    virtual void* LoadTexture(const std::string& imagePath, bool doMipMaps) = 0;
    virtual void* LoadTextureAsync(const std::string& imagePath, bool doMipMaps) = 0;
    virtual void ReleaseTexture(void* pointer) = 0;
    virtual void Deinit() = 0;
};

class XqTextureManager {
public:
    class XqTextureLoader final : public ITextureLoader {
    public:
        void Init(Callback callbackLoad, Callback callbackFail) override;
        TextureManager::TextureInfo GetInfo(const std::string&) override { return {}; }
        void* LoadTexture(const std::string&, bool) override { return nullptr; }
        void* LoadTextureAsync(const std::string&, bool) override { return nullptr; }
        void ReleaseTexture(void*) override {}
        void Deinit() override { Init(nullptr, nullptr); }

        // For native code.
        static void OnTextureLoad(void* textureID, void* newTexturePointer);
        static void OnTextureFail(void* textureID, void* newTexturePointer);
    };
};

}  // namespace Tambrel
