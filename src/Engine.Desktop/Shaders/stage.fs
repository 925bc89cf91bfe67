#version 330
in vec3 position;
in vec3 ray;
in vec2 extra;
in vec2 lightMapUv;
in vec4 tint;
out vec4 result;
#include matrix
#include light
uniform vec3 backgroundTint; // darkens the city, so that the fighters stand out
uniform float litWindows;    // fraction of the windows that are lit, 0 by day
const bool isUnderwater = (KIND & 1) > 0; // under water: moving nets of light
const bool hasFire = (KIND & 2) > 0;      // for surfaces of fire under a crust
uniform float time;
uniform float retreat;       // how far the near edge has moved towards the camera
uniform vec3 shadows[8];     // figures: x, z and radius of the soft shadow under them
uniform vec4 heroLight;      // a fighter who lights the surroundings, w: strength
uniform vec4 paint;          // tint of the surface's colors, a: opacity
uniform sampler2D lightMap;
uniform float hasLightMap;   // 1 with a light map

float hash(vec2 p) { return fract(sin(dot(p, vec2(127.1, 311.7))) * 43758.5453); }
float noise(vec2 p)
{
    vec2 i = floor(p), f = fract(p);
    f = f * f * (3.0 - 2.0 * f);
    return mix(mix(hash(i), hash(i + vec2(1, 0)), f.x), mix(hash(i + vec2(0, 1)), hash(i + vec2(1, 1)), f.x), f.y);
}
// Distance to the border between two cells: cracks, and light under water.
float crack(vec2 p)
{
    float nearest = 9.0, secondNearest = 9.0;
    for (int i = 0; i < 9; i++)
    {
        vec2 c = floor(p) + vec2(i % 3 - 1, i / 3 - 1);
        float d = length(c + vec2(hash(c), hash(c + 5.0)) - p);
        secondNearest = min(secondNearest, max(nearest, d));
        nearest = min(nearest, d);
    }
    return secondNearest - nearest;
}
bool isKind(float kind) { return abs(extra.x - kind) < 0.5; }

void main()
{
    thinOut(paint.a);
    vec3 n = normalize(cross(dFdx(ray), dFdy(ray)));    // every face is flat
    vec3 v = normalize(-ray);
    vec3 c = tint.rgb * paint.rgb, glowColor = c;
    float glow = 0.0, bloom = 0.35, ignoresHaze = 0.0, eyeDistance = length(ray);
    float alongWall = abs(n.x) > 0.5 ? position.z : position.x;
    if ((isKind(1.0) || isKind(2.0)) && abs(n.y) < 0.5) // windows: storeys of 0.075 units make the heroes 70 metres tall
    {
        vec2 cell = vec2(alongWall / 0.06, position.y / 0.075);
        vec2 f = abs(fract(cell) - 0.5);
        float soft = clamp(eyeDistance * 0.012, 0.02, 0.4);
        float pane = smoothstep(0.36 + soft, 0.36 - soft, f.x) * smoothstep(0.28 + soft, 0.28 - soft, f.y);
        if (extra.x > 1.5) pane = smoothstep(0.30 + soft, 0.30 - soft, f.y);
        float isLit = step(1.0 - litWindows, hash(floor(cell) + extra.y * 17.0));
        vec3 glass = mix(tint.rgb * vec3(0.42, 0.50, 0.66), haze, 0.25);
        vec3 lamp = mix(vec3(1.0, 0.78, 0.42), vec3(1.0, 0.9, 0.7), hash(floor(cell) + 3.0));
        c = mix(c, glass, pane * 0.75 * (1.0 - smoothstep(9.0, 21.0, eyeDistance)));
        glow = pane * isLit;
        glowColor = lamp;
    }
    else if (isKind(3.0)) { glow = 1.0; ignoresHaze = step(2.0, extra.y); bloom = extra.y - 2.0 * ignoresHaze; }
    else if (isKind(4.0))                          // water: reflected sky and stylised ripples
    {
        float ripple = noise(vec2(position.x * 1.7 + time * 0.1, position.z * 8.0));
        c = mix(c, haze, 0.30);
        c = mix(c, mix(haze, vec3(1.0), 0.5), smoothstep(0.66, 0.68, ripple) * 0.6);
    }
    else if (isKind(5.0))                          // layers of rock
    {
        float layer = position.y * 9.0 + noise(vec2(alongWall * 1.3, extra.y * 9.0)) * 0.7;
        c *= mix(0.86, 1.10, hash(vec2(floor(layer), 3.0))) * (1.0 - 0.14 * step(0.86, fract(layer)));
    }
    else if (hasFire && isKind(6.0))               // crust over fire; the vertex color is the fire's
    {
        vec2 q = abs(n.y) > 0.5 ? position.xz * vec2(1.5, 0.55) : vec2(alongWall, position.y) * 5.0;
        float open = crack(q + extra.y), soft = clamp(eyeDistance * 0.012, 0.02, 0.5);
        glow = smoothstep(0.12 + soft, 0.12 - soft, open);
        glowColor = mix(tint.rgb, vec3(1.0, 0.92, 0.6), smoothstep(0.06, 0.0, open) * (1.0 - smoothstep(6.0, 14.0, eyeDistance)));
        c = mix(tint.rgb * 0.22, tint.rgb * 0.50, smoothstep(0.26, 0.12, open));
    }
    float lit = smoothstep(0.0, 0.04, dot(n, sun)) * max(sunlit(position, n), smoothstep(-7.5, -8.5, position.z));
    vec3 lightness = mix(shadeTint, sunTint, lit);
    if (heroLight.w > 0.0)
    {
        float heroDistance = distance(position, heroLight.xyz);
        float lightRings = 0.16 * smoothstep(5.0, 4.8, heroDistance) + 0.18 * smoothstep(3.4, 3.2, heroDistance)
            + 0.22 * smoothstep(2.0, 1.8, heroDistance);
        lightness += vec3(1.0, 0.86, 0.64) * heroLight.w * lightRings;
    }
    float blob = 1.0;
    if (n.y > 0.5) for (int i = 0; i < 8; i++)
    {
        float d = length((position.xz - shadows[i].xy) * vec2(1.0, 1.25)) / max(shadows[i].z, 0.001);
        blob *= 1.0 - 0.55 * (1.0 - smoothstep(0.25, 1.0, d)) * step(0.01, shadows[i].z) * (1.0 - smoothstep(0.0, 0.5, position.y));
    }
    vec3 depthTint = mix(vec3(1.0), backgroundTint, smoothstep(-1.4, -2.6, position.z));
    c *= lightness * blob;
    if (hasLightMap > 0.5) c *= texture(lightMap, lightMapUv).rgb;
    if (isKind(7.0))                               // metal, ice, black glass: a stylised reflected horizon and one hard highlight
    {
        vec3 r = reflect(-v, n);
        c = mix(c, c * 1.25 + haze * 0.16, smoothstep(0.08, 0.12, r.y) - 0.6 * smoothstep(0.46, 0.50, r.y));
        c += sunTint * lit * smoothstep(0.95, 0.96, dot(n, normalize(sun + v))) * 0.5;
    }
    if (isUnderwater) c += haze * smoothstep(0.10, 0.03, crack(position.xz * 2.6 + position.y + vec2(time * 0.2, 0.0))) * max(n.y, 0.15) * 0.50;
    c = mix(c * depthTint, glowColor, glow);
    if (!isKind(3.0)) c *= mix(0.78, 1.0, smoothstep(0.0, 0.35, position.y + step(0.5, n.y))); // darker at the foot of walls
    float front = smoothstep(1.50, 2.10, position.z - retreat);                           // the near edge is a dark frame
    c = mix(c, c * vec3(0.26, 0.25, 0.42), front * (1.0 - glow));
    result = vec4(mix(withHaze(c, position), c, ignoresHaze * 0.85), glow * bloom + (1.0 - tint.a) * 0.8);
}
