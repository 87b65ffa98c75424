#include "common.glsl"
#pragma draws transparent
#pragma value _Color 1 1 1 1

uniform vec4 _Color;

#ifdef VERTEX
out vec2 spot;
out vec4 paint;

void main() {
    spot = uv;
    paint = colour * _Color;
    paint.rgb *= paint.a;
    gl_Position = worldToClip * vec4(worldPosition(), 1.0);
}
#endif

#ifdef FRAGMENT
uniform sampler2D _Picture;
in vec2 spot;
in vec4 paint;
out vec4 result;

void main() {
    result = texture(_Picture, spot, -0.5) * paint;
#ifdef ADDS_LIGHT
    result.a = 0.0;
#endif
}
#endif
