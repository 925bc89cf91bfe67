// Lighting functions shared by all lit shaders.
uniform vec3 eye;
uniform vec3 sun;           // towards the sun
uniform vec3 sunTint;       // about 1.0, warm
uniform vec3 shadeTint;     // multiplies colors in shadow: cool, 0.35 to 0.6
uniform vec3 haze;          // color of the air at the horizon
uniform vec2 hazeRange;     // distances where it starts and where it is full
uniform vec4 sunView[4];
uniform sampler2D sunDepth;

// Four texels: upper left, upper right, lower right, lower left. Most graphics cards can fetch them in one instruction.
vec4 sunDepths(ivec2 texel)
{
#ifdef GL_ARB_texture_gather
    return textureGather(sunDepth, vec2(texel + 1) / vec2(textureSize(sunDepth, 0)));
#else
    return vec4(texelFetch(sunDepth, texel + ivec2(0, 1), 0).r, texelFetch(sunDepth, texel + 1, 0).r,
                texelFetch(sunDepth, texel + ivec2(1, 0), 0).r, texelFetch(sunDepth, texel, 0).r);
#endif
}

// How much sunlight reaches a surface: 0 in the shadow, 1 outside.
float sunlit(vec3 p, vec3 n)
{
    vec4 q = vec4(p + n * 0.012, 1.0) * MATRIX(sunView, 0);
    vec3 c = q.xyz / q.w * 0.5 + 0.5;
    if (any(lessThan(c.xy, vec2(0.002))) || any(greaterThan(c.xy, vec2(0.998)))) return 1.0;
    // The average of 3 x 3 texels with a hard threshold: slanted edges become straight instead of stepped.
    vec2 t = c.xy * vec2(textureSize(sunDepth, 0)) - 0.5;
    ivec2 first = ivec2(floor(t)) - 1;
    vec2 f = fract(t);
    vec4 across = vec4(1.0 - f.x, 1.0, 1.0, f.x), up = vec4(1.0 - f.y, 1.0, 1.0, f.y);
    float lit = 0.0;
    for (int y = 0; y < 4; y += 2)
    {
        vec4 left = step(c.z - 0.0006, sunDepths(first + ivec2(0, y))), right = step(c.z - 0.0006, sunDepths(first + ivec2(2, y)));
        lit += dot(vec4(left.wz, right.wz), across) * up[y];
        lit += dot(vec4(left.xy, right.xy), across) * up[y + 1];
    }
    lit /= 9.0;
    return smoothstep(0.35, 0.65, lit);
}

// Keeps only a fraction of the pixels. The world is drawn at a higher resolution than the window, so this looks transparent.
void thinOut(float opacity)
{
    if (opacity >= 1.0) return;
    const float order[16] = float[](0.0, 8.0, 2.0, 10.0, 12.0, 4.0, 14.0, 6.0, 3.0, 11.0, 1.0, 9.0, 15.0, 7.0, 13.0, 5.0);
    ivec2 pixel = ivec2(gl_FragCoord.xy) & 3;
    if (opacity * 16.0 < order[pixel.y * 4 + pixel.x] + 0.5) discard;
}

vec3 withHaze(vec3 c, vec3 p)
{
    float density = smoothstep(hazeRange.x, hazeRange.y, length(eye - p));
    return mix(c, haze, density * 0.96);
}
