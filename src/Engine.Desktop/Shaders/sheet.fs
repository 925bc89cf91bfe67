#version 330
in vec2 uv;
in vec4 tint;               // premultiplied too: colour without thickness is light
layout(location = 0, index = 0) out vec4 result;
layout(location = 0, index = 1) out vec4 cover;     // how much of what is behind stays hidden
uniform sampler2D picture;                          // premultiplied
uniform float isMask;                               // 1: the picture holds only thickness, as glyphs do
// On a sheet each picture's edge goes on for two pixels: in smaller copies than a quarter its neighbours would run into it.
const float SMALLEST = 2.0;
// A little below its size a picture stays crisp.
const float CRISP = 0.5;
void main()
{
    vec2 across = dFdx(uv) * vec2(textureSize(picture, 0)), down = dFdy(uv) * vec2(textureSize(picture, 0));
    // Where a frame is pressed flat, what runs along it stays as sharp as its corners.
    float copy = 0.5 * log2(min(dot(across, across), dot(down, down))) - CRISP;
    vec4 c = textureLod(picture, uv, clamp(copy, 0.0, SMALLEST));
    if (isMask > 0.5) c = vec4(c.r);
    c *= tint;
    result = vec4(c.rgb, 0.0);
    cover = vec4(c.a);
}
