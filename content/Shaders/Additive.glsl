#pragma draws transparent
#define ADDS_LIGHT
#include "unlit.glsl"
