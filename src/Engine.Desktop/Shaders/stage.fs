#version 330
in vec3 place;
in vec3 ray;
in vec2 extra;
in vec2 lightAt;
in vec4 tint;
out vec4 result;
#include matrix
#include light
uniform vec3 stageTint;     // darkens the city, so that the fighters stand out
uniform float lamps;        // share of lit windows, 0 by day
const bool water = (KIND & 1) > 0;     // under water: moving nets of light
const bool fire = (KIND & 2) > 0;      // for surfaces of fire under a crust
uniform float time;
uniform float retreat;      // how far the near edge has moved towards the camera
uniform vec3 feet[8];       // figures: x, z and radius of the soft shadow under them
uniform vec4 lantern;       // a fighter who lights the surroundings, w: strength
uniform vec4 paint;         // tint of the surface's colours, a: opacity
uniform sampler2D lightMap;
uniform float mapped;       // 1 with a light map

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
    float one = 9.0, two = 9.0;
    for (int i = 0; i < 9; i++)
    {
        vec2 c = floor(p) + vec2(i % 3 - 1, i / 3 - 1);
        float d = length(c + vec2(hash(c), hash(c + 5.0)) - p);
        two = min(two, max(one, d));
        one = min(one, d);
    }
    return two - one;
}
bool is(float kind) { return abs(extra.x - kind) < 0.5; }

void main()
{
    thinOut(paint.a);
    vec3 n = normalize(cross(dFdx(ray), dFdy(ray)));    // every face is flat
    vec3 v = normalize(-ray);
    vec3 c = tint.rgb * paint.rgb, own = c;
    float glow = 0.0, bloom = 0.35, through = 0.0, far = length(ray);
    float across = abs(n.x) > 0.5 ? place.z : place.x;
    if ((is(1.0) || is(2.0)) && abs(n.y) < 0.5)    // windows: storeys of 0.075 units make the heroes 70 metres tall
    {
        vec2 cell = vec2(across / 0.06, place.y / 0.075);
        vec2 f = abs(fract(cell) - 0.5);
        float soft = clamp(far * 0.012, 0.02, 0.4);
        float pane = smoothstep(0.36 + soft, 0.36 - soft, f.x) * smoothstep(0.28 + soft, 0.28 - soft, f.y);
        if (extra.x > 1.5) pane = smoothstep(0.30 + soft, 0.30 - soft, f.y);
        float on = step(1.0 - lamps, hash(floor(cell) + extra.y * 17.0));
        vec3 glass = mix(tint.rgb * vec3(0.42, 0.50, 0.66), haze, 0.25);
        vec3 lamp = mix(vec3(1.0, 0.78, 0.42), vec3(1.0, 0.9, 0.7), hash(floor(cell) + 3.0));
        c = mix(c, glass, pane * 0.75 * (1.0 - smoothstep(9.0, 21.0, far)));
        glow = pane * on;
        own = lamp;
    }
    else if (is(3.0)) { glow = 1.0; through = step(2.0, extra.y); bloom = extra.y - 2.0 * through; }
    else if (is(4.0))                              // water: reflected sky and stylised ripples
    {
        float ripple = noise(vec2(place.x * 1.7 + time * 0.1, place.z * 8.0));
        c = mix(c, haze, 0.30);
        c = mix(c, mix(haze, vec3(1.0), 0.5), smoothstep(0.66, 0.68, ripple) * 0.6);
    }
    else if (is(5.0))                              // layers of rock
    {
        float layer = place.y * 9.0 + noise(vec2(across * 1.3, extra.y * 9.0)) * 0.7;
        c *= mix(0.86, 1.10, hash(vec2(floor(layer), 3.0))) * (1.0 - 0.14 * step(0.86, fract(layer)));
    }
    else if (fire && is(6.0))                      // crust over fire; the vertex colour is the fire's
    {
        vec2 q = abs(n.y) > 0.5 ? place.xz * vec2(1.5, 0.55) : vec2(across, place.y) * 5.0;
        float open = crack(q + extra.y), soft = clamp(far * 0.012, 0.02, 0.5);
        glow = smoothstep(0.12 + soft, 0.12 - soft, open);
        own = mix(tint.rgb, vec3(1.0, 0.92, 0.6), smoothstep(0.06, 0.0, open) * (1.0 - smoothstep(6.0, 14.0, far)));
        c = mix(tint.rgb * 0.22, tint.rgb * 0.50, smoothstep(0.26, 0.12, open));
    }
    float lit = smoothstep(0.0, 0.04, dot(n, sun)) * max(sunlit(place, n), smoothstep(-7.5, -8.5, place.z));
    vec3 lightness = mix(shadeTint, sunTint, lit);
    if (lantern.w > 0.0)
    {
        float away = distance(place, lantern.xyz);
        float near = 0.16 * smoothstep(5.0, 4.8, away) + 0.18 * smoothstep(3.4, 3.2, away) + 0.22 * smoothstep(2.0, 1.8, away);
        lightness += vec3(1.0, 0.86, 0.64) * lantern.w * near;
    }
    float blob = 1.0;
    if (n.y > 0.5) for (int i = 0; i < 8; i++)
    {
        float d = length((place.xz - feet[i].xy) * vec2(1.0, 1.25)) / max(feet[i].z, 0.001);
        blob *= 1.0 - 0.55 * (1.0 - smoothstep(0.25, 1.0, d)) * step(0.01, feet[i].z) * (1.0 - smoothstep(0.0, 0.5, place.y));
    }
    vec3 back = mix(vec3(1.0), stageTint, smoothstep(-1.4, -2.6, place.z));
    c *= lightness * blob;
    if (mapped > 0.5) c *= texture(lightMap, lightAt).rgb;
    if (is(7.0))                                   // metal, ice, black glass: a stylised reflected horizon and one hard highlight
    {
        vec3 r = reflect(-v, n);
        c = mix(c, c * 1.25 + haze * 0.16, smoothstep(0.08, 0.12, r.y) - 0.6 * smoothstep(0.46, 0.50, r.y));
        c += sunTint * lit * smoothstep(0.95, 0.96, dot(n, normalize(sun + v))) * 0.5;
    }
    if (water) c += haze * smoothstep(0.10, 0.03, crack(place.xz * 2.6 + place.y + vec2(time * 0.2, 0.0))) * max(n.y, 0.15) * 0.50;
    c = mix(c * back, own, glow);
    if (!is(3.0)) c *= mix(0.78, 1.0, smoothstep(0.0, 0.35, place.y + step(0.5, n.y)));   // darker at the foot of walls
    float front = smoothstep(1.50, 2.10, place.z - retreat);                              // the near edge is a dark frame
    c = mix(c, c * vec3(0.26, 0.25, 0.42), front * (1.0 - glow));
    result = vec4(mix(inAir(c, place), c, through * 0.85), glow * bloom + (1.0 - tint.a) * 0.8);
}
