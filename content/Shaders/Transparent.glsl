#pragma draws transparent
#include "toy.glsl"
