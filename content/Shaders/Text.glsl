#include "picture.glsl"
#pragma draws transparent

// Letters are drawn from a picture that tells how far each spot lies from their edge: 64 pixels to a letter's size,
// from 8 outside (0) to 8 inside (1). The whole part of uv.x says by how many thousandths of its size the letter is
// fattened.

#ifdef VERTEX
flat out float edge;

void main() {
    spot = vec2(fract(uv.x), uv.y);
    edge = 0.5 - floor(uv.x) * 0.001 * 64.0 / 16.0;
    paint = vec4(colour.rgb * colour.a, colour.a);
    gl_Position = clipPosition();
}
#endif

#ifdef FRAGMENT
flat in float edge;

void main() {
    // The edge is as soft as one pixel of the screen is wide.
    vec2 width = fwidth(spot * vec2(textureSize(_Picture, 0)));
    float soft = max(length(width) * 0.7071 / 16.0, 0.001);
    result = paint * clamp((texture(_Picture, spot).r - edge) / soft + 0.5, 0.0, 1.0);
}
#endif
