#version 330
#include matrix
layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec2 vertexExtra;       // kind of surface, random number per building; on unlit meshes the picture's uv
layout(location = 2) in vec2 vertexLightMapUv;  // coordinates on the light map
layout(location = 3) in vec4 vertexTint;
uniform vec4 toWorld[32 * 4];   // transforms of instanced meshes
uniform vec4 toClip[4];
uniform vec3 eye;
uniform vec4 lightMapScaleOffset;
uniform float retreat;      // keeps the dark near edge at the frame's lower border when the camera moves
out vec3 position;
out vec3 ray;               // relative to the camera: small values near it keep the derivatives exact
out vec2 extra;
out vec2 lightMapUv;
out vec4 tint;
invariant gl_Position;      // the depth pass and the color pass must give bit-identical positions

void main()
{
    mat4 meshToWorld = MATRIX(toWorld, gl_InstanceID);
    vec4 p = vec4(vertexPosition, 1.0) * meshToWorld;
    if (meshToWorld[2][3] > 2.0) p.z += retreat; // meshes of the near edge
    position = p.xyz;
    ray = position - eye;
    extra = vertexExtra;
    lightMapUv = vertexLightMapUv * lightMapScaleOffset.xy + lightMapScaleOffset.zw;
    tint = vertexTint;
    gl_Position = p * MATRIX(toClip, 0);
}
