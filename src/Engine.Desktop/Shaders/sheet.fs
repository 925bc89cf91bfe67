#version 330
in vec2 uv;
in vec4 tint;               // premultiplied too: colour without thickness is light
layout(location = 0, index = 0) out vec4 result;
layout(location = 0, index = 1) out vec4 cover;     // how much of what is behind stays hidden
uniform sampler2D picture;                          // premultiplied
uniform float isMask;                               // 1: the picture holds only thickness, as glyphs do
void main()
{
    vec4 c = isMask > 0.5 ? vec4(texture(picture, uv).r) : texture(picture, uv);
    c *= tint;
    result = vec4(c.rgb, 0.0);
    cover = vec4(c.a);
}
