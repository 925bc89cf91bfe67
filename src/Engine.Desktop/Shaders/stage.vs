#version 330
#include matrix
layout(location = 0) in vec3 vertexPlace;
layout(location = 1) in vec2 vertexExtra;       // kind of surface, random number per building
layout(location = 2) in vec2 vertexLight;       // coordinates on the light map
layout(location = 3) in vec4 vertexTint;
uniform vec4 toWorld[32 * 4];   // transforms of instanced meshes
uniform vec4 toPicture[4];
uniform vec3 eye;
uniform vec4 lightPlace;
uniform float retreat;      // keeps the dark near edge at the picture's lower border when the camera moves
out vec3 place;
out vec3 ray;               // relative to the camera: small values near it keep the derivatives exact
out vec2 extra;
out vec2 lightAt;
out vec4 tint;
invariant gl_Position;      // the depth pass and the colour pass must give bit-identical positions

void main()
{
    mat4 own = MATRIX(toWorld, gl_InstanceID);
    vec4 p = vec4(vertexPlace, 1.0) * own;
    if (own[2][3] > 2.0) p.z += retreat;
    place = p.xyz;
    ray = place - eye;
    extra = vertexExtra;
    lightAt = vertexLight * lightPlace.xy + lightPlace.zw;
    tint = vertexTint;
    gl_Position = p * MATRIX(toPicture, 0);
}
