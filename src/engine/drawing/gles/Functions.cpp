/*
 * Fills the function pointers of libepoxy with the addresses that SDL gets from the driver, so
 * that drawing calls go straight there. It has to run with a GL context current, because on some
 * systems the addresses depend on it.
 */
#include "engine/drawing/gles/Functions.h"

#include "engine/describe/ForEach.h"

#include <SDL_video.h>
#include <epoxy/gl.h>

namespace Engine {

template <class Function>
static void FindCardFunction(Function& function, const char* name) {
    // A name the driver doesn't know leaves the pointer as it was, so epoxy's own search at the
    // first call remains as the way out.
    if (void* found = SDL_GL_GetProcAddress(name)) function = reinterpret_cast<Function>(found);
}

void FindCardFunctions() {
// FIND(gl, Clear) becomes FindCardFunction(epoxy_glClear, "glClear"), which keeps pointer and name
// from drifting apart.
#define FIND(prefix, name) FindCardFunction(epoxy_##prefix##name, #prefix #name);
    ENGINE_FOR_EACH(FIND, gl, ActiveTexture, AttachShader, BindBuffer, BindBufferBase, BindFramebuffer,
                    BindRenderbuffer, BindSampler, BindTexture, BindVertexArray, BlendFunc, BlitFramebuffer, BufferData,
                    Clear, ClearColor, CompileShader, CreateProgram, CreateShader, DeleteBuffers, DeleteFramebuffers,
                    DeleteProgram, DeleteRenderbuffers, DeleteSamplers, DeleteShader, DeleteTextures,
                    DeleteVertexArrays, DepthFunc, DepthMask, Disable, DrawArrays, DrawElements, DrawElementsInstanced,
                    Enable, EnableVertexAttribArray, FramebufferRenderbuffer, FramebufferTexture2D, FrontFace,
                    GenBuffers, GenFramebuffers, GenRenderbuffers, GenSamplers, GenTextures, GenVertexArrays,
                    GetActiveUniform, GetAttachedShaders, GetProgramInfoLog, GetProgramiv, GetShaderInfoLog,
                    GetUniformBlockIndex, GetUniformLocation, LinkProgram, PixelStorei, ReadPixels,
                    RenderbufferStorageMultisample, SamplerParameteri, Scissor, ShaderSource, TexImage2D, TexParameteri,
                    TexStorage2D, TexSubImage2D, Uniform1f, Uniform1i, Uniform2fv, Uniform3fv, Uniform4fv,
                    UniformBlockBinding, UseProgram, VertexAttrib4f, VertexAttribDivisor, VertexAttribPointer, Viewport)
#undef FIND
}

}  // namespace Engine
