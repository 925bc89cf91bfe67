#version 330
// The sky in stylised layers: a gradient, then the features of its kind, always with one hard edge of light.
in vec2 uv;
out vec4 result;
uniform vec3 top;
uniform vec3 haze;
uniform vec3 sunTint;
uniform vec3 accent;         // northern lights, fire under the smoke, the home planet, the corona
uniform vec2 sunPosition;    // on a screen of 16:9, 0..1 from below left
uniform float relativeWidth; // width of the window, 1 at 16:9
uniform float time;
uniform float cloudStrength; // clouds, 0 none
uniform float cloudHeight;   // height of the clouds, usually 1; also selects the visible part of the cloud banks
uniform float horizon;       // height on the screen, 0..1
const float kind = KIND;     // 0 clouds, 1 northern lights, 2 water, 3 smoke, 4 space, 5 dark star, 6 daybreak

float hash(vec2 p) { return fract(sin(dot(p, vec2(41.3, 289.1))) * 45758.5453); }
float noise(vec2 p)
{
    vec2 i = floor(p), f = fract(p);
    f = f * f * (3.0 - 2.0 * f);
    return mix(mix(hash(i), hash(i + vec2(1, 0)), f.x), mix(hash(i + vec2(0, 1)), hash(i + vec2(1, 1)), f.x), f.y);
}
// Outline of a bank of cumulus: round heads of three sizes on one line.
float heads(float x, float seed)
{
    float top = 0.0, size = 1.0, count = 3.2;
    for (int i = 0; i < 4; i++)
    {
        float q = x * count + seed * (1.7 + float(i));
        float u = fract(q) * 2.0 - 1.0;
        top += size * (0.25 + 0.75 * hash(vec2(floor(q), seed + float(i)))) * sqrt(1.0 - u * u);
        size *= 0.46;
        count *= 2.3;
    }
    return top;
}

// Three cloud banks behind each other, lit from the sun's side, or from below for smoke over fire.
vec3 clouds(vec3 c, vec2 p, vec3 bright, vec3 shade, float fire)
{
    for (int i = 0; i < 3; i++)
    {
        float k = float(i);
        float base = horizon + 0.20 - 0.07 * k + 0.16 * fire;
        float x = p.x * (0.62 + 0.28 * k) + time * 0.002 * (k + 1.0) + k * 5.37 + (cloudHeight - 1.0) * 9.7;
        float crowd = smoothstep(0.30, 0.75, noise(vec2(x * 2.3, k * 9.0 + 2.0))) * cloudHeight;
        float rise = base + heads(x, k + 1.0) * (0.235 - 0.045 * k) * crowd - 0.02 - p.y;
        float body = smoothstep(0.0, 0.003, rise) * smoothstep(base - 0.20, base + 0.05, p.y);
        float headsTowardsSun = heads(x - 0.018 * sign(sunPosition.x - p.x), k + 1.0);
        float lit = smoothstep(0.0, 0.002, headsTowardsSun * (0.235 - 0.045 * k) * crowd - 0.02 + base - p.y - 0.040);
        vec3 cloud = mix(bright, shade, lit);
        cloud = mix(cloud, haze, smoothstep(base + 0.10, base - 0.12, p.y));
        c = mix(c, cloud, body * cloudStrength * (0.95 - 0.12 * k));
    }
    return c;
}

vec3 stars(vec3 c, vec2 p, float many)
{
    vec2 q = p * vec2(1.78, 1.0) * 34.0, i = floor(q);
    float size = 0.03 + 0.10 * pow(hash(i + 7.0), 6.0);
    float d = length(fract(q) - 0.2 - 0.6 * vec2(hash(i), hash(i + 3.0)));
    return mix(c, vec3(0.92, 0.96, 1.0), smoothstep(size, size * 0.7, d) * step(1.0 - many, hash(i + 11.0)) * (0.45 + 0.55 * hash(i + 5.0)));
}

// Curtains with a hard lower edge, drawn in three steps of light.
vec3 curtains(vec3 c, vec2 p)
{
    for (int i = 0; i < 3; i++)
    {
        float k = float(i);
        float foot = horizon + 0.26 + 0.13 * k + 0.075 * sin(p.x * (5.0 - k) + k * 2.1 + time * 0.03) + 0.03 * sin(p.x * 13.0 + k * 4.0);
        float up = (p.y - foot) / (0.30 + 0.10 * noise(vec2(p.x * 4.0, k)));
        float ray = noise(vec2(p.x * 46.0 + k * 17.0, k)) * 0.6 + noise(vec2(p.x * 13.0, k + 4.0)) * 0.5;
        float light = step(0.0, up) * clamp(1.0 - up, 0.0, 1.0) * (0.35 + 0.75 * ray);
        light = mix(light, floor(light * 4.0 + 0.5) / 4.0, 0.65);
        vec3 tint = mix(accent, vec3(0.56, 0.34, 0.95), smoothstep(0.15, 0.8, up));
        c += tint * light * (0.62 - 0.14 * k) * (0.45 + 0.55 * noise(vec2(p.x * 2.5 + k * 3.0, 5.0)));
    }
    return c;
}

// Night overhead, orange light at the horizon, and long clouds in between with sunlit lower edges.
vec3 daybreak(vec3 c, vec2 p, float h)
{
    float side = (p.x - 0.5) * 1.78;
    float near = exp(-side * side * 1.6);
    vec2 ahead = vec2(0.05 * clamp(side * 3.0, -1.0, 1.0), 0.16);
    c = mix(mix(haze, vec3(0.42, 0.22, 0.52), 0.55 * (1.0 - near)), top, smoothstep(0.0, 0.95, pow(h, 0.80) + 0.10 * (1.0 - near)));
    c += accent * (0.55 * near + 0.08) * exp(-h * (7.0 - 2.5 * near));
    c = stars(c, p, 0.6 * smoothstep(0.35, 0.9, h));
    for (int i = 0; i < 4; i++)
    {
        float k = float(i), foot = 0.80 - 0.19 * k;
        vec2 q = vec2(p.x * (1.5 + 0.5 * k) + time * 0.0022 * (4.0 - k) + k * 7.3, (h - foot) * (5.0 + 2.0 * k));
        float body = noise(q * vec2(1.0, 1.6)) * 0.58 + noise(q * vec2(2.6, 4.2) + 3.0) * 0.28 + noise(q * vec2(6.0, 9.0)) * 0.14;
        float below = noise((q - ahead) * vec2(1.0, 1.6)) * 0.58 + noise((q - ahead) * vec2(2.6, 4.2) + 3.0) * 0.42;
        float belt = exp(-q.y * q.y * 0.9);
        float there = smoothstep(0.60, 0.66, body + 0.16 * belt - 0.06) * belt;
        float lit = smoothstep(0.02, 0.10, body - below) * (0.35 + 0.65 * near);
        vec3 dark = mix(top, haze, 0.30 + 0.16 * k);
        c = mix(c, mix(dark, mix(accent, vec3(1.0, 0.86, 0.70), 0.25 * near), lit * (0.85 - 0.45 * h)), there * 0.82);
    }
    return c;
}

void main()
{
    vec2 p = vec2((uv.x - 0.5) * relativeWidth + 0.5, uv.y);
    float h = clamp((p.y - horizon) / (1.0 - horizon), 0.0, 1.0);
    vec3 c = mix(haze, top, pow(h, 0.70));
    vec2 d = (p - sunPosition) * vec2(1.78, 1.0);
    float near = length(d), glow = 0.0;
    vec3 warm = sunTint / max(sunTint.r, max(sunTint.g, sunTint.b));
    if (kind < 0.5)
    {
        c += cloudStrength * warm * (0.30 * exp(-near * 3.5) + 0.25 * exp(-near * 11.0));
        float size = mix(0.17, 0.06, smoothstep(0.56, 0.74, sunPosition.y)); // a low sun looks larger
        float disc = smoothstep(size + 0.002, size - 0.002, near) * cloudStrength;
        c = mix(c, warm * 1.05, disc);
        glow = disc * 0.5;
        float streak = noise(vec2(p.x * 2.2 + 3.0, p.y * 26.0));         // thin high streaks
        c = mix(c, mix(haze, vec3(1.0), 0.45), cloudStrength * 0.35 * smoothstep(0.66, 0.72, streak) * smoothstep(0.45, 0.75, h));
        c = clouds(c, p, mix(mix(haze, vec3(1.0), 0.72), warm, 0.35), mix(haze, mix(top, vec3(0.9), 0.25), 0.42), 0.0);
    }
    else if (kind < 1.5)
    {
        c = stars(c, p, 0.5 * smoothstep(0.1, 0.5, h));
        c = curtains(c, p);
    }
    else if (kind < 2.5)                                                 // seen from below: shafts of light under the surface
    {
        float a = atan(d.x, -d.y + 0.35);
        for (int i = 0; i < 2; i++)
        {
            float k = float(i), ray = noise(vec2(a * (9.0 + 8.0 * k) + 20.0 + time * 0.05, k));
            c += accent * smoothstep(0.54, 0.58, ray) * (0.17 - 0.05 * k) * smoothstep(0.05, 0.9, h);
        }
        float net = abs(noise(vec2(p.x * 9.0, (1.0 - p.y) * 60.0 + time * 0.1)) - 0.5);
        c = mix(c, mix(accent, vec3(1.0), 0.5), smoothstep(0.06, 0.03, net) * smoothstep(0.86, 0.99, p.y) * 0.8);
        c += accent * 0.35 * exp(-near * 2.6);
    }
    else if (kind < 3.5)
    {
        c = mix(c, accent, 0.75 * exp(-h * 5.5));
        vec3 dark = mix(top, haze, 0.25);
        c = clouds(c, p, mix(dark, accent, 0.40), dark, 1.0);
        float roll = noise(vec2(p.x * 3.0 + 1.7, p.y * 7.0)) * 0.6 + noise(vec2(p.x * 7.0, p.y * 15.0)) * 0.4;
        c = mix(c, top * 0.75, smoothstep(0.50, 0.52, roll) * 0.6 * smoothstep(0.45, 0.6, h));
        c = mix(c, mix(top, accent, 0.5), smoothstep(0.50, 0.52, roll) * smoothstep(0.56, 0.54, roll) * 0.5 * smoothstep(0.45, 0.6, h));
    }
    else if (kind < 4.5)
    {
        c = stars(c, p, 0.65);
        vec2 q = (p - vec2(0.70, 0.74)) * vec2(1.78, 1.0) / 0.19;        // the home planet
        float r = length(q);
        vec3 n = vec3(q, sqrt(max(0.0, 1.0 - r * r)));
        vec2 m = vec2(atan(n.x, n.z) * 1.1 + 0.4, n.y * 1.5 + n.x * 0.4);
        float land = noise(m * 2.2 + 3.0) * 0.65 + noise(m * 6.0) * 0.35;
        float mist = noise(m * vec2(2.0, 6.0) + 9.0) * 0.6 + noise(m * vec2(5.0, 13.0)) * 0.4;
        vec3 ground = mix(accent, mix(accent, vec3(0.62, 0.78, 0.50), 0.75), smoothstep(0.53, 0.55, land));
        ground = mix(ground, vec3(0.96, 0.98, 1.0), smoothstep(0.58, 0.60, mist));
        float day = smoothstep(0.0, 0.04, dot(n, normalize(vec3(-0.75, 0.45, 0.35))));
        ground *= mix(vec3(0.10, 0.13, 0.26), vec3(1.0), day);
        c = mix(c, ground, smoothstep(1.0, 0.985, r));
        c += accent * 0.55 * exp(-max(r - 1.0, 0.0) * 9.0) * step(1.0, r) * smoothstep(0.6, -0.6, q.x * 0.8 - q.y * 0.5);
    }
    else if (kind > 5.5) c = daybreak(c, p, h);
    else                                                                 // arms of fire that rotate around a black center
    {
        vec2 q = (p - vec2(0.50, 0.66)) * vec2(1.78, 1.0);
        float r = length(q), a = atan(q.y, q.x);
        float arm = noise(vec2(cos(a + log(r + 0.02)), sin(a + log(r + 0.02))) * 2.2 + log(r + 0.02) * 1.3 + 9.0);
        float wave = 0.5 + 0.5 * sin(a * 3.0 + log(r + 0.02) * 7.0 - time * 0.05);
        float fire = wave * 0.75 + arm * 0.45;
        vec3 violet = mix(top, haze, 0.55);
        c = mix(top, violet, smoothstep(0.46, 0.48, fire));
        c = mix(c, mix(haze, accent, 0.35), smoothstep(0.72, 0.74, fire));
        c = mix(c, mix(accent, haze, 0.25), smoothstep(0.95, 0.97, fire) * smoothstep(0.9, 0.3, r));
        c = mix(c, haze, smoothstep(0.35, 0.0, h) * 0.85);
        float ring = exp(-abs(r - 0.175) * 26.0);
        c += accent * ring * 0.9;
        c = mix(c, vec3(1.0, 0.93, 0.80), smoothstep(0.186, 0.182, r));
        c = mix(c, top * 0.25, smoothstep(0.172, 0.168, r));
        glow = smoothstep(0.186, 0.182, r) * smoothstep(0.168, 0.172, r);
    }
    result = vec4(c, glow);
}
