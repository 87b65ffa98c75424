/*
 * Draws the things that cast shadows into a square depth texture, as seen from the light, and then
 * makes a smaller, smoothed colour texture from it. Fit has to succeed before Draw, which takes
 * the view and the casters from the `fit` it filled. Both results stay bound to their units for
 * the shaders that follow. Draw leaves its own framebuffer and viewport set, so the caller must
 * choose its own again.
 */
#include "engine/drawing/gles/ShadowMap.h"

#include "engine/drawing/Camera.h"
#include "engine/drawing/DirectionalLight.h"
#include "engine/drawing/Renderable.h"
#include "engine/drawing/gles/ListPainter.h"
#include "engine/drawing/gles/Program.h"

namespace Engine {

namespace {

// An eighth in each direction, so the smoothing handles only a 64th of the pixels.
constexpr int spreadPixels = ShadowMap::pixels / 8;

// Leaves the texture bound to the active unit; the constructor relies on that to add the
// comparison settings to the depth texture.
void MakeTexture(const CardObject& texture, const CardObject& target, GLenum attachment, GLenum format, int size) {
    glBindTexture(GL_TEXTURE_2D, texture.Id());
    glTexStorage2D(GL_TEXTURE_2D, 1, format, size, size);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    glBindFramebuffer(GL_FRAMEBUFFER, target.Id());
    glFramebufferTexture2D(GL_FRAMEBUFFER, attachment, GL_TEXTURE_2D, texture.Id(), 0);
}

}  // namespace

ShadowMap::ShadowMap()
    : depth(CardObject::Kind::Texture),
      depthTarget(CardObject::Kind::Framebuffer),
      plainly(CardObject::Kind::Sampler),
      nothing(CardObject::Kind::VertexArray) {
    glActiveTexture(GL_TEXTURE0 + Program::shadowUnit);
    MakeTexture(depth, depthTarget, GL_DEPTH_ATTACHMENT, GL_DEPTH_COMPONENT16, pixels);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_FUNC, GL_LEQUAL);
    // Reading this texture gives the result of a comparison with a distance, not the distance
    // itself.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
    glActiveTexture(GL_TEXTURE0 + Program::shadowSpreadUnit);
    for (int i = 0; i < 2; ++i) {
        spread[i] = CardObject(CardObject::Kind::Texture);
        spreadTarget[i] = CardObject(CardObject::Kind::Framebuffer);
        MakeTexture(spread[i], spreadTarget[i], GL_COLOR_ATTACHMENT0, GL_RGBA8, spreadPixels);
    }
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    // A bound sampler replaces the texture's own settings. This one compares nothing, so it yields
    // the bare distances, and those can't be filtered linearly.
    glSamplerParameteri(plainly.Id(), GL_TEXTURE_MIN_FILTER, GL_NEAREST);
    glSamplerParameteri(plainly.Id(), GL_TEXTURE_MAG_FILTER, GL_NEAREST);
}

// Null means no shadows: the light's strength is not above 0, or nothing could be fitted.
const ShadowFit* ShadowMap::Fit(const Camera& camera, const View& eye, const DirectionalLight& light) {
    return light.shadowStrength > 0 && fit.Fit(camera, eye, light, pixels) ? &fit : nullptr;
}

void ShadowMap::Draw(ListPainter& painter) {
    list.Begin(fit.view);
    for (Renderable* caster : fit.casters) caster->Show(list);
    list.Sort();

    glBindFramebuffer(GL_FRAMEBUFFER, depthTarget.Id());
    glViewport(0, 0, pixels, pixels);
    glClear(GL_DEPTH_BUFFER_BIT);
    painter.DrawShapes(list, Program::Of(Shader::Find("Shape"), 0));
    Spread();
}

// Once from the distances themselves, once more to smooth the result.
void ShadowMap::Spread() {
    glActiveTexture(GL_TEXTURE0 + Program::shadowSpreadUnit);
    // A layout without arrays: the shader gets no vertex data, only the numbers of three corners.
    glBindVertexArray(nothing.Id());
    glViewport(0, 0, spreadPixels, spreadPixels);
    glDisable(GL_DEPTH_TEST);
    for (int i = 0; i < 2; ++i) {
        // Round 0 reads the depth and fills spread[0]; round 1 reads that and fills spread[1], so
        // no texture is read while it is drawn to. The round's number also picks the shader's
        // variant.
        glBindTexture(GL_TEXTURE_2D, i ? spread[0].Id() : depth.Id());
        // Taken off again in round 1, as it would otherwise override the linear filter of the
        // spread textures here and in later drawing.
        glBindSampler(Program::shadowSpreadUnit, i ? 0 : plainly.Id());
        glBindFramebuffer(GL_FRAMEBUFFER, spreadTarget[i].Id());
        glUseProgram(Program::Of(Shader::Find("ShadowSpread"), static_cast<uint32_t>(i)).id.Id());
        glDrawArrays(GL_TRIANGLES, 0, 3);
    }
    glEnable(GL_DEPTH_TEST);
    glBindTexture(GL_TEXTURE_2D, spread[1].Id());
}

}  // namespace Engine
