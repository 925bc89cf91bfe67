#version 330
// An unlit picture on a surface, with fog.
in vec3 place;
in vec2 extra;
in vec4 tint;
out vec4 result;
#include matrix
#include light
uniform vec4 paint;
uniform sampler2D picture;
uniform vec4 pictureAt;     // scale, offset

void main()
{
    vec4 c = texture(picture, extra * pictureAt.xy + pictureAt.zw) * tint;
    if (c.a < 0.5) discard;
    thinOut(paint.a);
    result = vec4(inAir(c.rgb * paint.rgb, place), 0.0);
}
