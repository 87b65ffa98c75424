#include "common.glsl"

// What shows a picture: the spot of it that belongs here, and what that is painted with.
#ifdef VERTEX
out vec2 spot;
out vec4 paint;
#endif

#ifdef FRAGMENT
uniform sampler2D _Picture;
in vec2 spot;
in mediump vec4 paint;
out vec4 result;
#endif
