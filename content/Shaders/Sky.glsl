#include "common.glsl"
#pragma draws transparent
#pragma value _Color 0.435 0.816 1 1
#pragma value _HorizonColor 0.918 0.976 1 1
#pragma value _Horizon 0.35
#pragma value _Top 1

#ifdef VERTEX
out float height;

void main() {
    height = uv.y;
    gl_Position = clipPosition();
}
#endif

#ifdef FRAGMENT
uniform vec4 _Color;
uniform vec4 _HorizonColor;
uniform float _Horizon;  // both in shares of the picture's height
uniform float _Top;
in float height;
out vec4 result;

void main() {
    float up = clamp((height - _Horizon) / (_Top - _Horizon), 0.0, 1.0);
    result = vec4(toScreen(mix(toLinear(_HorizonColor.rgb), toLinear(_Color.rgb), up)), 1.0);
}
#endif
