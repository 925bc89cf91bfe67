#version 330
// Flat pictures in the world and on screens, with vertices already in their final positions.
layout(location = 0) in vec3 vertexPlace;
layout(location = 1) in vec2 vertexUv;
layout(location = 2) in vec4 vertexTint;
uniform mat4 toPicture;
out vec2 uv;
out vec4 tint;
void main()
{
    uv = vertexUv;
    tint = vertexTint;
    gl_Position = vec4(vertexPlace, 1.0) * toPicture;
}
