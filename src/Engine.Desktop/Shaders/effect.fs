#version 330
// Stylised shapes: a hard edge where the height map falls below the cut, with two flat tones inside.
in vec2 uv;
in vec4 tint;
in vec4 shade;
in vec3 look;               // cut, glow, solid
flat in float cell;
layout(location = 0, index = 0) out vec4 result;    // a: glow for the bloom
layout(location = 0, index = 1) out vec4 cover;     // how much of the background is covered: light 0, paint 1
uniform sampler2D shapes;
uniform vec3 air;           // light on everything that doesn't glow

void main()
{
    vec2 cellUv = clamp(fract(uv), 0.004, 0.996);
    vec2 s = texture(shapes, (vec2(mod(cell, 8.0), floor(cell / 8.0)) + cellUv) / vec2(8.0, 4.0)).rg;
    float edge = 0.25 + 0.75 * look.x;
    float soft = max(fwidth(s.r), 0.004) * 0.7;
    float body = smoothstep(edge - soft, edge + soft, s.r);
    float line = max(fwidth(s.g), 0.004) * 0.7;
    vec4 c = mix(shade, tint, smoothstep(0.5 - line, 0.5 + line, s.g - look.x * 0.3));
    body *= c.a;
    if (body < 0.004) discard;
    result = vec4(c.rgb * mix(air, vec3(1.0), step(0.01, look.y)) * body, look.y * body);
    cover = vec4(look.z * body);
}
