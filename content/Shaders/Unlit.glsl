#include "picture.glsl"
#pragma value _Color 1 1 1 1

uniform vec4 _Color;

#ifdef VERTEX
void main() {
    spot = uv;
    paint = vec4(toScreen(colour.rgb), 1.0) * _Color;
    gl_Position = clipPosition();
}
#endif

#ifdef FRAGMENT
void main() { result = texture(_Picture, spot) * vec4(paint.rgb * paint.a, paint.a); }
#endif
