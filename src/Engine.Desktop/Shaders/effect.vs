#version 330
#include matrix
layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec2 vertexTexCoord;
layout(location = 2) in vec4 vertexTint;
layout(location = 3) in vec4 vertexShade;
layout(location = 4) in vec4 vertexLook;    // cell, cut, glow, solid
uniform vec4 toClip[4];
out vec2 uv;
out vec4 tint;
out vec4 shade;
out vec3 look;
flat out float cell;
void main()
{
    uv = vertexTexCoord;
    tint = vertexTint;
    shade = vertexShade;
    look = vertexLook.yzw;
    cell = floor(vertexLook.x * 255.0 + 0.5);
    gl_Position = vec4(vertexPosition, 1.0) * MATRIX(toClip, 0);
}
