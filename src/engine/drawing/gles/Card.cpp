/*
 * Gives each handle an object on the card and collects the ids let go, for DeleteReleased to
 * delete later. Each BeginCard raises a number that handles remember, so those of an earlier
 * window are known as gone. One mutex guards the list and the changes to this state.
 */
#include "engine/drawing/gles/Card.h"

#include "engine/drawing/gles/Functions.h"

#include <mutex>
#include <vector>

namespace Engine {

namespace {

struct Released {
    CardObject::Kind kind;
    GLuint id;
};

// An asset may end on a worker thread, but only the thread that draws may delete.
std::mutex mutex;
std::vector<Released>& released = *new std::vector<Released>;  // never ends: after a failed start, shaders go last
uint32_t currentCard = 0;
bool isReady = false;

}  // namespace

CardObject::CardObject(Kind kind) : kind(kind), card(currentCard) {
    switch (kind) {
        case Kind::Buffer: glGenBuffers(1, &id); break;
        case Kind::VertexArray: glGenVertexArrays(1, &id); break;
        case Kind::Texture: glGenTextures(1, &id); break;
        case Kind::Sampler: glGenSamplers(1, &id); break;
        case Kind::Renderbuffer: glGenRenderbuffers(1, &id); break;
        case Kind::Framebuffer: glGenFramebuffers(1, &id); break;
        case Kind::Program: id = glCreateProgram(); break;
    }
}

CardObject& CardObject::operator=(CardObject&& other) noexcept {
    if (this == &other) return *this;
    Release();
    kind = other.kind;
    // The other handle is left with 0, so its end releases nothing.
    id = std::exchange(other.id, 0);
    card = other.card;
    return *this;
}

bool CardObject::IsThere() const { return id && isReady && card == currentCard; }

void CardObject::Release() {
    if (!id) return;
    std::lock_guard lock(mutex);
    // An id from an earlier window is dropped, not queued: the new one may have given the same
    // number to something else.
    if (IsThere()) released.push_back({kind, id});
    id = 0;
}

void CardObject::BeginCard() {
    std::lock_guard lock(mutex);
    ++currentCard;
    isReady = true;
    FindCardFunctions();
}

void CardObject::EndCard() {
    // Comes before the lock, because it takes the same mutex, which can't be locked twice by one
    // thread. It also needs the window's card, so it goes before the end is marked.
    DeleteReleased();
    std::lock_guard lock(mutex);
    isReady = false;
}

void CardObject::DeleteReleased() {
    std::lock_guard lock(mutex);
    for (const auto& [kind, id] : released) {
        switch (kind) {
            case Kind::Buffer: glDeleteBuffers(1, &id); break;
            case Kind::VertexArray: glDeleteVertexArrays(1, &id); break;
            case Kind::Texture: glDeleteTextures(1, &id); break;
            case Kind::Sampler: glDeleteSamplers(1, &id); break;
            case Kind::Renderbuffer: glDeleteRenderbuffers(1, &id); break;
            case Kind::Framebuffer: glDeleteFramebuffers(1, &id); break;
            case Kind::Program: glDeleteProgram(id); break;
        }
    }
    released.clear();
}

}  // namespace Engine
