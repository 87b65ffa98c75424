#pragma once
#include <epoxy/gl.h>

#include <cstdint>
#include <utility>

namespace Engine {

// Something that lives on the graphics card and goes with this handle, wherever and whenever that ends.
class CardObject {
public:
    enum class Kind : uint8_t { Buffer, VertexArray, Texture, Sampler, Renderbuffer, Framebuffer, Program };

    CardObject() = default;
    explicit CardObject(Kind kind);
    CardObject(CardObject&& other) noexcept { *this = std::move(other); }
    CardObject& operator=(CardObject&& other) noexcept;
    ~CardObject() { Release(); }

    GLuint Id() const { return id; }
    // False when there is none yet, or when it belonged to an earlier window.
    bool IsThere() const;

    // Called by the renderer: a new window begins or ends, and what was let go is deleted.
    static void BeginCard();
    static void EndCard();
    static void DeleteReleased();

private:
    void Release();

    Kind kind = Kind::Buffer;
    GLuint id = 0;
    uint32_t card = 0;
};

}  // namespace Engine
