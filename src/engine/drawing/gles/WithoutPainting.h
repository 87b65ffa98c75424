#pragma once
#include <epoxy/gl.h>

namespace Engine {

// For measurements: the driver of this machine draws with the processor, while a phone has a graphics card. So all is
// handed to the driver as always, but the calls that make it paint are left out.
class WithoutPainting {
public:
    WithoutPainting() {
        epoxy_glClear = [](GLbitfield) {};
        epoxy_glGenerateMipmap = [](GLenum) {};
        epoxy_glDrawArrays = [](GLenum, GLint, GLsizei corners) { Count(corners, 1); };
        epoxy_glDrawElements = [](GLenum, GLsizei corners, GLenum, const void*) { Count(corners, 1); };
        epoxy_glDrawElementsInstanced = [](GLenum, GLsizei corners, GLenum, const void*, GLsizei copies) {
            Count(corners, copies);
        };
    }
    ~WithoutPainting() {
        epoxy_glClear = clear;
        epoxy_glGenerateMipmap = mipmaps;
        epoxy_glDrawArrays = arrays;
        epoxy_glDrawElements = elements;
        epoxy_glDrawElementsInstanced = instances;
    }

    // How much was left out, shadows included.
    static inline long drawCalls = 0, triangles = 0;

private:
    static void Count(long corners, long copies) {
        ++drawCalls;
        triangles += corners / 3 * copies;
    }

    decltype(epoxy_glClear) clear = epoxy_glClear;
    decltype(epoxy_glGenerateMipmap) mipmaps = epoxy_glGenerateMipmap;
    decltype(epoxy_glDrawArrays) arrays = epoxy_glDrawArrays;
    decltype(epoxy_glDrawElements) elements = epoxy_glDrawElements;
    decltype(epoxy_glDrawElementsInstanced) instances = epoxy_glDrawElementsInstanced;
};

}  // namespace Engine
