#version 330
in vec2 uv;
out vec4 result;
uniform sampler2D scene;
uniform float grey;         // 1 removes all color
uniform float dark;         // 1 is black
uniform vec4 tint;          // a: strength
void main()
{
    vec4 c = texture(scene, uv);
    float light = dot(c.rgb, vec3(0.3, 0.59, 0.11));
    c.rgb = mix(c.rgb, vec3(light), grey);
    c.rgb = mix(c.rgb, tint.rgb * (light + 0.2), tint.a);
    result = vec4(c.rgb * (1.0 - dark), c.a);
}
