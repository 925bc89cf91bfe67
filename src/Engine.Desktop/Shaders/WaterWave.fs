#version 330
// A ring of ripples that moves outwards from the center.
in vec2 uv;
out vec4 result;
uniform sampler2D scene;
uniform float aspect;
uniform float time;
uniform float distanceFactor;
uniform float timeFactor;
uniform float totalFactor;
uniform float waveWidth;
uniform float waveSpeed;
uniform float age;          // seconds since the first ripple
void main()
{
    vec2 offset = (uv - 0.5) * vec2(aspect, 1.0);
    float radius = length(offset);
    float ring = clamp(waveWidth - abs(age * waveSpeed - radius), 0.0, 1.0);
    float lift = sin(radius * distanceFactor + time * timeFactor) * totalFactor * 0.01 * ring;
    result = texture(scene, uv + offset / max(radius, 0.001) * lift);
}
