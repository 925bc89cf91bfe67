#version 330
// What glows, small and blurred: run once across with the scene, once down with its own result.
in vec2 uv;
out vec4 result;
uniform sampler2D scene;
uniform vec2 step1;
uniform float first;
void main()
{
    vec3 sum = vec3(0.0);
    float total = 0.0;
    for (int i = -12; i <= 12; i++)
    {
        float w = exp(-float(i * i) / 50.0) + 0.25 * exp(-float(i * i) / 8.0);
        vec4 c = texture(scene, uv + step1 * float(i));
        sum += c.rgb * mix(1.0, c.a, first) * w;
        total += w;
    }
    result = vec4(sum / total, 1.0);
}
