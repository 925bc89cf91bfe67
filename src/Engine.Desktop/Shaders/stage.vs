#version 330
layout(location = 0) in vec3 vertexPlace;
layout(location = 1) in vec2 vertexExtra;       // kind of surface, a number of its own per building
layout(location = 2) in vec2 vertexLight;       // place on the light map
layout(location = 3) in vec4 vertexTint;
uniform mat4 toWorld[32];  // of meshes that are drawn together
uniform mat4 toPicture;
uniform vec3 eye;
uniform vec4 lightPlace;
uniform float retreat;      // the dark near edge stays at the picture's lower border, wherever the camera goes
out vec3 place;
out vec3 ray;               // from the eye: near zero where it counts, so that its slopes are exact
out vec2 extra;
out vec2 lightAt;
out vec4 tint;
invariant gl_Position;      // two programs must agree on it to the last bit: the first draws only its depth

void main()
{
    mat4 own = toWorld[gl_InstanceID];
    vec4 p = vec4(vertexPlace, 1.0) * own;
    if (own[2][3] > 2.0) p.z += retreat;
    place = p.xyz;
    ray = place - eye;
    extra = vertexExtra;
    lightAt = vertexLight * lightPlace.xy + lightPlace.zw;
    tint = vertexTint;
    gl_Position = p * toPicture;
}
