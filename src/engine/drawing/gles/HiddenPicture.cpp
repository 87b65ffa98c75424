/*
 * Keeps an off-screen target with four samples a pixel for drawing and a second one with a single
 * sample for reading, because glReadPixels can't read from the first. PrepareToRead() merges the
 * samples into the second and leaves it bound for reading.
 */
#include "engine/drawing/gles/HiddenPicture.h"

namespace Engine {

namespace {

constexpr int samples = 4;

// Works on the framebuffer bound at the moment. With samplesEach 0 the storage is an ordinary one.
void Attach(GLenum place, const CardObject& buffer, GLenum format, int samplesEach, const Vector2Int& size) {
    glBindRenderbuffer(GL_RENDERBUFFER, buffer.Id());
    glRenderbufferStorageMultisample(GL_RENDERBUFFER, samplesEach, format, size.x, size.y);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, place, GL_RENDERBUFFER, buffer.Id());
}

}  // namespace

HiddenPicture::HiddenPicture(const Vector2Int& size)
    : size(size),
      target(CardObject::Kind::Framebuffer),
      colour(CardObject::Kind::Renderbuffer),
      depth(CardObject::Kind::Renderbuffer) {
    glBindFramebuffer(GL_FRAMEBUFFER, target.Id());
    Attach(GL_COLOR_ATTACHMENT0, colour, GL_RGBA8, samples, size);
    Attach(GL_DEPTH_ATTACHMENT, depth, GL_DEPTH_COMPONENT24, samples, size);
}

void HiddenPicture::PrepareToRead() {
    if (!plainTarget.IsThere()) {
        plainTarget = CardObject(CardObject::Kind::Framebuffer);
        plainColour = CardObject(CardObject::Kind::Renderbuffer);
        glBindFramebuffer(GL_FRAMEBUFFER, plainTarget.Id());
        Attach(GL_COLOR_ATTACHMENT0, plainColour, GL_RGBA8, 0, size);
    }
    glBindFramebuffer(GL_READ_FRAMEBUFFER, target.Id());
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, plainTarget.Id());
    // Merging samples needs equal formats and equal rectangles on both sides. Drawing stays bound
    // to plainTarget too, so bind Target() again before drawing more.
    glBlitFramebuffer(0, 0, size.x, size.y, 0, 0, size.x, size.y, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, plainTarget.Id());
}

}  // namespace Engine
