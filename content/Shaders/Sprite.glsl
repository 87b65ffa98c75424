#include "picture.glsl"
#pragma draws transparent
#pragma keywords FADES_AT_SOLIDS
#pragma value _Color 1 1 1 1
#pragma value _FadeDistance 0.5

uniform vec4 _Color;

#ifdef VERTEX
void main() {
    spot = uv;
    paint = colour * _Color;
    paint.rgb *= paint.a;
    gl_Position = clipPosition();
}
#endif

#ifdef FRAGMENT
#ifdef FADES_AT_SOLIDS
// Smoke that touches the floor has no hard edge there, when the camera makes a depth picture.
uniform highp sampler2D depthPicture;
uniform float _FadeDistance;

float distanceAt(float depth) {
    float clip = depth * 2.0 - 1.0;
    return depthShape.z > 0.0 ? (clip - depthShape.y) / depthShape.x : depthShape.y / (clip - depthShape.x);
}
float roomBehind() {
    float solid = distanceAt(texelFetch(depthPicture, ivec2(gl_FragCoord.xy), 0).r);
    float room = clamp((solid - distanceAt(gl_FragCoord.z)) / _FadeDistance, 0.0, 1.0);
    return depthShape.w > 0.0 ? room : 1.0;
}
#endif

void main() {
    result = texture(_Picture, spot, -0.5) * paint;
#ifdef FADES_AT_SOLIDS
    result *= roomBehind();
#endif
#ifdef ADDS_LIGHT
    result.a = 0.0;
#endif
}
#endif
