#version 330
// Blurs the frame radially away from one point.
in vec2 uv;
out vec4 result;
uniform sampler2D scene;
uniform float strength;     // fraction of the distance to the point
uniform float x;            // the point, relative to the center
uniform float y;
void main()
{
    vec2 offset = uv - 0.5 - vec2(x, y);
    vec4 sum = vec4(0.0);
    for (int i = 0; i < 10; i++) sum += texture(scene, uv - offset * strength * float(i) / 9.0);
    result = sum / 10.0;
}
