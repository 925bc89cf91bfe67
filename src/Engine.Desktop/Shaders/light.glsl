// Shared by all that stands in the light.
uniform vec3 eye;
uniform vec3 sun;           // towards the sun
uniform vec3 sunTint;       // about 1.0, warm
uniform vec3 shadeTint;     // what a colour is multiplied with in shadow: cool, 0.35 to 0.6
uniform vec3 haze;          // air colour at the horizon
uniform vec2 hazeRange;     // where it begins and where it is full
uniform mat4 sunView;
uniform sampler2D sunDepth;

float sunlit(vec3 p, vec3 n)
{
    vec4 q = vec4(p + n * 0.012, 1.0) * sunView;
    vec3 c = q.xyz / q.w * 0.5 + 0.5;
    if (any(lessThan(c.xy, vec2(0.002))) || any(greaterThan(c.xy, vec2(0.998)))) return 1.0;
    vec2 size = vec2(textureSize(sunDepth, 0));
    vec2 t = c.xy * size - 0.5;
    vec2 f = fract(t);
    vec4 s;
    for (int i = 0; i < 4; i++)
    {
        vec2 at = (floor(t) + vec2(i & 1, i >> 1) + 0.5) / size;
        s[i] = step(c.z - 0.0006, texture(sunDepth, at).r);
    }
    float lit = mix(mix(s.x, s.y, f.x), mix(s.z, s.w, f.x), f.y);
    return smoothstep(0.35, 0.65, lit);
}

vec3 inAir(vec3 c, vec3 p)
{
    float far = length(eye - p);
    float thick = smoothstep(hazeRange.x, hazeRange.y, far);
    return mix(c, haze, thick * 0.96);
}
