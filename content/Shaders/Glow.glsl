#define ADDS_LIGHT
#include "sprite.glsl"
