/*
 * Draws the depth of a list's solid things into a texture as large as the screen, using
 * ListPainter::DrawShapes and the "Shape" shader. Texture and framebuffer are made anew when the
 * screen size changes.
 */
#include "engine/drawing/gles/DepthPicture.h"

#include "engine/drawing/gles/ListPainter.h"
#include "engine/drawing/gles/Program.h"

namespace Engine {

void DepthPicture::Draw(const DrawList& list, ListPainter& painter, const Vector2Int& screen,
                        const std::array<int, 4>& area) {
    glActiveTexture(GL_TEXTURE0 + Program::depthUnit);
    if (size != screen) {
        size = screen;
        texture = CardObject(CardObject::Kind::Texture);
        target = CardObject(CardObject::Kind::Framebuffer);
        // Stays bound to depthUnit, where programs look for `depthPicture`; later calls don't bind
        // it again.
        glBindTexture(GL_TEXTURE_2D, texture.Id());
        glTexStorage2D(GL_TEXTURE_2D, 1, GL_DEPTH_COMPONENT24, size.x, size.y);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
        glBindFramebuffer(GL_FRAMEBUFFER, target.Id());
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, texture.Id(), 0);
    }
    glBindFramebuffer(GL_FRAMEBUFFER, target.Id());
    glViewport(area[0], area[1], area[2], area[3]);
    // Clears the whole texture, since glClear takes no notice of the viewport.
    glClear(GL_DEPTH_BUFFER_BIT);
    painter.DrawShapes(list, Program::Of(Shader::Find("Shape"), 0));
}

}  // namespace Engine
