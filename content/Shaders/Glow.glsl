#define ADDS_LIGHT
#include "Sprite.glsl"
