#include "common.glsl"
#pragma value _Color 1 1 1 1

uniform vec4 _Color;

#ifdef VERTEX
out vec2 spot;
out vec4 paint;

void main() {
    spot = uv;
    paint = vec4(toScreen(colour.rgb), 1.0) * _Color;
    gl_Position = worldToClip * vec4(worldPosition(), 1.0);
}
#endif

#ifdef FRAGMENT
uniform sampler2D _Picture;
in vec2 spot;
in vec4 paint;
out vec4 result;

void main() {
    result = texture(_Picture, spot) * vec4(paint.rgb * paint.a, paint.a);
#ifdef ADDS_LIGHT
    result.a = 0.0;
#endif
}
#endif
