#include "common.glsl"

#ifdef VERTEX
void main() { gl_Position = clipPosition(); }
#endif
#ifdef FRAGMENT
void main() {}
#endif
