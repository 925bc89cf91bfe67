#version 330
// Extracts and blurs the glow at low resolution: run horizontally on the scene, then vertically on the result.
in vec2 uv;
out vec4 result;
uniform sampler2D scene;
uniform vec2 pixelStep;
uniform float isFirstPass;
// The sum of a narrow and a wide Gaussian, from the center outwards.
const float bell[13] = float[](1.25, 1.2008229, 1.074749, 0.91643333, 0.75998286, 0.61751489, 0.48952951,
    0.37585797, 0.27812117, 0.19790872, 0.13533621, 0.088921685, 0.056134767);

// In the first pass, only what glows: alpha tells how much.
vec3 glow(int pixels)
{
    vec4 c = texture(scene, uv + pixelStep * float(pixels));
    return c.rgb * mix(1.0, c.a, isFirstPass);
}

void main()
{
    vec3 sum = glow(0) * bell[0];
    float total = bell[0];
    for (int i = 1; i < 13; i++)
    {
        sum += (glow(i) + glow(-i)) * bell[i];
        total += bell[i] * 2.0;
    }
    result = vec4(sum / total, 1.0);
}
