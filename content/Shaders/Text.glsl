#include "picture.glsl"
#pragma draws transparent

// Letters are drawn from a picture that tells how far each spot lies from their edge: 64 pixels to a letter's size,
// from 8 outside (0) to 8 inside (1). The whole part of uv.x says by how many thousandths of its size the letter is
// fattened. That of uv.y says what will be drawn over it: 0 nothing, 1 its face, and more the same letter again, a
// thousandth higher for each.

#ifdef VERTEX
flat out float edge;
flat out float coverEdge;  // 0 when no cover lets it show through
flat out float coverRise;  // in pixels of the picture

const float faceFattening = 15.0;

float edgeOf(float fattening) { return 0.5 - fattening * 0.001 * 64.0 / 16.0; }

void main() {
    vec2 whole = floor(uv);
    spot = uv - whole;
    edge = edgeOf(whole.x);
    coverEdge = whole.y == 0.0 || colour.a >= 1.0 ? 0.0 : whole.y == 1.0 ? edgeOf(faceFattening) : edge;
    coverRise = (whole.y - 1.0) * 0.001 * 64.0;
    paint = vec4(colour.rgb * colour.a, colour.a);
    gl_Position = clipPosition();
}
#endif

#ifdef FRAGMENT
flat in float edge;
flat in float coverEdge;
flat in float coverRise;

void main() {
    // The edge is as soft as one pixel of the screen is wide.
    vec2 size = vec2(textureSize(_Picture, 0));
    float soft = max(length(fwidth(spot * size)) * 0.7071 / 16.0, 0.001);
    float inside = clamp((texture(_Picture, spot).r - edge) / soft + 0.5, 0.0, 1.0);
    if (coverEdge > 0.0) {
        // Only so much that both together are as opaque as one.
        float above = textureLod(_Picture, spot - vec2(0.0, coverRise / size.y), 0.0).r;
        float covered = clamp((above - coverEdge) / soft + 0.5, 0.0, 1.0);
        inside = max(inside - covered, 0.0) / max(1.0 - paint.a * covered, 0.001);
    }
    result = paint * inside;
}
#endif
