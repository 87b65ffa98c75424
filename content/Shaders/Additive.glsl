#pragma draws transparent
#define ADDS_LIGHT
#include "Unlit.glsl"
