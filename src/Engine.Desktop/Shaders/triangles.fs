#version 330
in vec2 uv;
in vec4 tint;               // premultiplied too: a color without alpha adds light
layout(location = 0, index = 0) out vec4 result;
layout(location = 0, index = 1) out vec4 cover;     // how much of the background is covered
uniform sampler2D picture;                          // premultiplied
uniform float isMask;                               // 1: the picture contains only alpha, like glyphs
// In an atlas, each sprite's edge is extended by two pixels: below a quarter of the size, neighbours would bleed into it.
const float SMALLEST = 2.0;
// Keeps pictures crisp when they are slightly reduced.
const float CRISP = 0.5;
void main()
{
    vec2 across = dFdx(uv) * vec2(textureSize(picture, 0)), down = dFdy(uv) * vec2(textureSize(picture, 0));
    // Use the sharper direction, so that the edges of a squeezed frame stay as sharp as its corners.
    float level = 0.5 * log2(min(dot(across, across), dot(down, down))) - CRISP;
    vec4 c = textureLod(picture, uv, clamp(level, 0.0, SMALLEST));
    if (isMask > 0.5) c = vec4(c.r);
    c *= tint;
    result = vec4(c.rgb, 0.0);
    cover = vec4(c.a);
}
