#pragma keywords SMOOTH
// Makes a coarse map of what the sun sees: how far the things around a place are from it on average, how much of the
// place they cover, and how far the nearest is.
precision highp float;
precision highp sampler2D;

#ifdef VERTEX
void main() { gl_Position = vec4(float(gl_VertexID >> 1) * 4.0 - 1.0, float(gl_VertexID & 1) * 4.0 - 1.0, 0.0, 1.0); }
#endif

#ifdef FRAGMENT
uniform sampler2D shadowSpread;  // what is read: the sun's distances first, then the first coarse map to smooth it
out vec4 result;

void main() {
#ifdef SMOOTH
    const int size = 3, stride = 1;  // with the places around it
    ivec2 first = ivec2(gl_FragCoord.xy) - 1;
#else
    const int size = 4, stride = 2;  // every other pixel: what is thinner throws no shadow worth the time
    ivec2 first = ivec2(gl_FragCoord.xy) * size * stride;
#endif
    ivec2 last = textureSize(shadowSpread, 0) - 1;
    float distance = 0.0, cover = 0.0, nearest = 1.0;
    for (int y = 0; y < size; ++y) {
        for (int x = 0; x < size; ++x) {
            ivec2 place = clamp(first + ivec2(x, y) * stride, ivec2(0), last);
            vec3 there = texelFetch(shadowSpread, place, 0).rgb;
#ifndef SMOOTH
            there = vec3(there.r, there.r < 1.0 ? 1.0 : 0.0, there.r);
#endif
            distance += there.r * there.g;
            cover += there.g;
            nearest = min(nearest, there.b);
        }
    }
    result = vec4(cover > 0.0 ? distance / cover : 1.0, cover / float(size * size), nearest, 1.0);
}
#endif
