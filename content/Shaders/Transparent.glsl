#pragma draws transparent
#include "Toy.glsl"
