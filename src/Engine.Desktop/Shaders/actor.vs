#version 330
#include matrix
// Skinned figures. With hull > 0, the mesh is slightly enlarged and drawn inside out, which makes the outline.
layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec2 vertexExtra;       // occlusion, distance from the chest crystal
layout(location = 3) in vec4 vertexTint;        // a: finish
layout(location = 4) in vec4 vertexNormal;
layout(location = 5) in vec4 vertexOutline;     // smooth outward direction, w: strength
layout(location = 6) in vec4 vertexJoints;
layout(location = 7) in vec4 vertexWeights;
uniform vec4 joints[48 * 4];
uniform vec4 toWorld[4];
uniform vec4 toClip[4];
uniform vec3 eye;
uniform float hull;
uniform float flatHull;     // width in units for views without perspective
out vec3 normal;
out vec3 position;
out vec2 extra;
out vec4 tint;
invariant gl_Position;      // as in stage.vs

void main()
{
    ivec4 j = ivec4(vertexJoints);
    mat4 skin = MATRIX(joints, j.x) * vertexWeights.x + MATRIX(joints, j.y) * vertexWeights.y
        + MATRIX(joints, j.z) * vertexWeights.z + MATRIX(joints, j.w) * vertexWeights.w;
    mat4 figureToWorld = MATRIX(toWorld, 0);
    vec4 p = vec4(vertexPosition, 1.0) * skin * figureToWorld;
    if (hull > 0.0)
    {
        float width = flatHull > 0.0 ? flatHull : length(eye - p.xyz);
        p.xyz += normalize(vertexOutline.xyz * mat3(skin) * mat3(figureToWorld)) * hull * width * vertexOutline.w;
    }
    normal = vertexNormal.xyz * mat3(skin) * mat3(figureToWorld);
    position = p.xyz;
    extra = vertexExtra;
    tint = vertexTint;
    gl_Position = p * MATRIX(toClip, 0);
}
