#version 330
#include matrix
// Flat pictures in the world and on screens, with vertices already in their final positions.
layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec2 vertexUv;
layout(location = 2) in vec4 vertexTint;
uniform vec4 toClip[4];
out vec2 uv;
out vec4 tint;
void main()
{
    uv = vertexUv;
    tint = vertexTint;
    gl_Position = vec4(vertexPosition, 1.0) * MATRIX(toClip, 0);
}
