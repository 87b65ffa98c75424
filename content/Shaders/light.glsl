#include "common.glsl"

#ifdef FRAGMENT
uniform sampler2DShadow shadowMap;
uniform sampler2D shadowSpread;  // see ShadowSpread.glsl
uniform float receivesShadows;

// Spread evenly over a disc, from its rim inwards.
const vec2 shadowTaps[16] = vec2[](
    vec2(-0.1265, -0.9761), vec2(-0.5475, 0.7788), vec2(0.8971, -0.1972), vec2(-0.7647, -0.4432),
    vec2(0.2537, 0.8089), vec2(0.3434, -0.7337), vec2(-0.7123, 0.2940), vec2(0.6846, 0.2500),
    vec2(-0.3156, -0.6076), vec2(-0.1655, 0.6155), vec2(0.4947, -0.3147), vec2(-0.5222, -0.0924),
    vec2(0.2846, 0.3712), vec2(0.0346, -0.3938), vec2(-0.2258, 0.2068), vec2(0.1768, 0.0000));

// How much of the sun reaches a place: its edge is sharp where a thing touches the floor and soft far behind it.
float sunShare(vec3 place, vec3 normal, float facing) {
    vec3 at = (worldToShadow * vec4(place + normal * (shadowEdge.z * shadowSize.x * 1.5), 1.0)).xyz;
    vec3 spread = texture(shadowSpread, at.xy).rgb;
    bool isNearShadow = towardsSun.w * receivesShadows * facing > 0.0 && spread.b < at.z &&
                        all(lessThan(abs(at.xy - 0.5), vec2(0.5)));

    vec2 radius = max(shadowEdge.xy * (at.z - spread.r), shadowEdge.zz * 1.5);
    float slope = min(sqrt(max(1.0 - facing * facing, 0.0)) / max(facing, 0.01), 3.0);
    float depth = min(at.z - radius.x * shadowSize.x / shadowSize.z * slope, 1.0);
    // Each pixel turns the taps its own way: fine grain instead of rings in wide edges.
    float turn = fract(52.98 * fract(dot(gl_FragCoord.xy, vec2(0.06711, 0.005837)))) * 6.2832;
    mat2 spreading = mat2(cos(turn), sin(turn), -sin(turn), cos(turn));

    // Most places lie wholly in the sun or wholly in a shadow: there the rim tells all.
    int taps = isNearShadow ? 16 : 0;
    float dark = 0.0;
    for (int i = 0; i < taps; ++i) {
        dark += 1.0 - texture(shadowMap, vec3(at.xy + (spreading * shadowTaps[i]) * radius, depth));
        if (i == 4 && (dark == 0.0 || dark == 5.0)) {
            dark *= 16.0 / 5.0;
            break;
        }
    }
    return 1.0 - dark * towardsSun.w / 16.0;
}

// `corner` tells how open the place is to the sky.
vec3 shine(vec3 albedo, vec3 place, vec3 normal, float corner) {
    float up = normal.y * 0.5 + 0.5;
    float facing = dot(normal, towardsSun.xyz);
    vec3 sun = sunLight.rgb * max(facing, 0.0) * sunShare(place, normal, facing);
    vec3 ambient = mix(groundLight.rgb, skyLight.rgb, up) * corner;
    float edge = 1.0 - clamp(dot(normal, normalize(eye.xyz - place)), 0.0, 1.0);
    vec3 rim = edge * edge * edge * up * (rimLight.rgb + albedo * rimLight.a);
    return albedo * (sun + ambient) + rim;
}
#endif
