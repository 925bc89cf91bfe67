#version 330
in vec2 uv;
out vec4 result;
uniform sampler2D scene;
uniform sampler2D bloom;
uniform float strength;
uniform vec4 waves[4];      // shimmering air: center and radius on the screen, strength
#include grade
uniform float ink;          // 1 for the one or two frames of a finishing hit
void main()
{
    vec2 distortedUv = uv;
    float aspect = float(textureSize(scene, 0).x) / float(textureSize(scene, 0).y);
    for (int i = 0; i < 4; i++)
    {
        vec2 d = (uv - waves[i].xy) * vec2(aspect, 1.0);
        float r = length(d) / max(waves[i].z, 0.001);
        distortedUv -= d / vec2(aspect, 1.0) * waves[i].w * max(0.0, 1.0 - abs(r - 0.85) / 0.35);
    }
    vec3 c = smoothly(scene, distortedUv).rgb;
    vec3 b = texture(bloom, distortedUv).rgb;
    c = 1.0 - (1.0 - min(c, 1.0)) * (1.0 - min(b * strength, 1.0));
    c = graded(c);
    float grey = dot(c, vec3(0.3, 0.59, 0.11));
    if (ink > 0.5) c = mix(vec3(0.05, 0.03, 0.12), vec3(1.0, 0.97, 0.90), smoothstep(0.42, 0.46, grey));
    vec2 d = uv - 0.5;
    c *= 1.0 - 0.42 * dot(d, d);
    result = vec4(c, 1.0);
}
