#version 330
#include matrix
layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec2 vertexTexCoord;
layout(location = 2) in vec4 first;
layout(location = 3) in vec4 second;
layout(location = 4) in vec4 manner;        // cell, cut, glow, solid
uniform vec4 toPicture[4];
out vec2 uv;
out vec4 tint;
out vec4 shade;
out vec3 how;
flat out float cell;
void main()
{
    uv = vertexTexCoord;
    tint = first;
    shade = second;
    how = manner.yzw;
    cell = floor(manner.x * 255.0 + 0.5);
    gl_Position = vec4(vertexPosition, 1.0) * MATRIX(toPicture, 0);
}
