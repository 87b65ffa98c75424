#include "light.glsl"
#pragma keywords F_LIMIT_ZONE F_LIMIT_ZONE_UPPER_BLINK
#pragma value _Color 1 1 1 1
#pragma value _LimitZoneNormal 0 1 0 0
#pragma value _LimitZoneColor 0.839 1 0.31 1
#pragma value _LimitZoneWidth 0.08

uniform vec4 _Color;

#ifdef VERTEX
out vec3 place;
out vec3 direction;
out vec4 paint;

void main() {
    place = worldPosition();
    direction = worldNormal();
    paint = vec4(colour.rgb * toLinear(_Color.rgb), colour.a);
    gl_Position = worldToClip * vec4(place, 1.0);
}
#endif

#ifdef FRAGMENT
in vec3 place;
in vec3 direction;
in vec4 paint;
out vec4 result;

uniform vec4 _LimitZoneOrigin;
uniform vec4 _LimitZoneNormal;
uniform vec4 _LimitZoneColor;
uniform float _LimitZoneWidth;
uniform vec4 _LimitZoneUpperBlinkColor;
uniform float _LimitZoneUpperBlinkSpeed;

void main() {
    vec3 shown = shine(paint.rgb, place, normalize(direction), paint.a);

#if defined(F_LIMIT_ZONE) || defined(F_LIMIT_ZONE_UPPER_BLINK)
    float above = dot(place - _LimitZoneOrigin.xyz, _LimitZoneNormal.xyz);
#endif
#ifdef F_LIMIT_ZONE_UPPER_BLINK
    float blink = 0.5 - 0.5 * cos(eye.w * _LimitZoneUpperBlinkSpeed * 6.2832);
    shown = mix(shown, toLinear(_LimitZoneUpperBlinkColor.rgb), step(0.0, above) * blink * _LimitZoneUpperBlinkColor.a);
#endif
#ifdef F_LIMIT_ZONE
    // A thin line, nearly white, in a glow that fades to both sides.
    vec3 light = toLinear(_LimitZoneColor.rgb);
    float away = abs(above) / max(_LimitZoneWidth, 0.001);
    float glow = max(1.0 - away * 0.5, 0.0);
    float soft = fwidth(away);
    float core = 1.0 - smoothstep(0.5 - soft, 0.5 + soft, away);
    shown = mix(shown, light, glow * glow * 0.8 * _LimitZoneColor.a);
    shown = mix(shown, mix(light, vec3(1.0), 0.75), core * _LimitZoneColor.a);
#endif

    result = vec4(toScreen(shown) * _Color.a, _Color.a);
}
#endif
