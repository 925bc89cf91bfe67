#version 330
// An unlit picture on a surface, with fog.
in vec3 position;
in vec2 extra;              // the picture's uv
in vec4 tint;
out vec4 result;
#include matrix
#include light
uniform vec4 paint;
uniform sampler2D picture;
uniform vec4 pictureScaleOffset; // scale, offset

void main()
{
    vec4 c = texture(picture, extra * pictureScaleOffset.xy + pictureScaleOffset.zw) * tint;
    if (c.a < 0.5) discard;
    thinOut(paint.a);
    result = vec4(withHaze(c.rgb * paint.rgb, position), 0.0);
}
