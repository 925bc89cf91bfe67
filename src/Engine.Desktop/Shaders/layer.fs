#version 330
// Composes models between the layers of a screen; they were drawn to another target at a higher resolution.
in vec2 uv;
layout(location = 0, index = 0) out vec4 result;
layout(location = 0, index = 1) out vec4 cover;
uniform sampler2D scene;
uniform sampler2D sceneDepth;
uniform sampler2D bloom;
uniform float strength;
uniform float alpha;        // opacity from the screen's fading
#include grade

// How much of the background the models cover here: smoothed, because depth alone has hard edges.
float covered(vec2 position)
{
    vec2 t = position * vec2(textureSize(sceneDepth, 0)) - 0.5;
    ivec2 i = ivec2(floor(t));
    vec2 f = fract(t);
    vec4 d = vec4(texelFetch(sceneDepth, i, 0).r, texelFetch(sceneDepth, i + ivec2(1, 0), 0).r,
                  texelFetch(sceneDepth, i + ivec2(0, 1), 0).r, texelFetch(sceneDepth, i + ivec2(1, 1), 0).r);
    vec4 s = step(d, vec4(0.999999));
    return mix(mix(s.x, s.y, f.x), mix(s.z, s.w, f.x), f.y);
}

void main()
{
    vec2 quarter = 0.25 * vec2(dFdx(uv.x), dFdy(uv.y));
    float body = 0.25 * (covered(uv + quarter) + covered(uv - quarter)
        + covered(uv + quarter * vec2(1.0, -1.0)) + covered(uv + quarter * vec2(-1.0, 1.0)));
    vec3 light = texture(bloom, uv).rgb * strength;
    vec3 c = body > 0.0 ? graded(smoothly(scene, uv).rgb / body) * body : vec3(0.0);
    result = vec4((c + light * (1.0 - c)) * alpha, 0.0);
    cover = vec4(body * alpha);
}
