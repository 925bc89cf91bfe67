"""The mountain of the final challenge and the road up to its crown: python3 mountain.py

Writes content/Sprites/Trails/mountain.jpg with the road in the dark, and into png/final the stretches of lit road between two lamps.
places.json tells where the lamps and the stretches belong in the 1280 x 720 layout."""
import json
import math
import os
import sys
import tempfile
import numpy as np
from PIL import Image, ImageDraw, ImageFilter

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, HERE + '/../models')
from shots import CONTENT, take  # noqa: E402

W, H, FINE = 1920, 1080, 2              # drawn twice as large
PEAK, FOV, ASIDE, DOWN = 9.2, 34.2, -.155 * W, 14
EYE, LOOK = np.array([0, 4.3, 21.5]), np.array([0, 4.45, 0])
SUN = np.array([.62, .52, .58]) / np.linalg.norm([.62, .52, .58])
ROWS = [(4.5, .55, 5, 1), (4.0, 1.9, 5, -1), (3.1, 3.3, 4, 1), (2.1, 4.8, 3, -1), (1.05, 6.35, 2, 1)]       # half its width, height, lamps, direction
rng = np.random.default_rng(5)


def colour(code):
    return np.array([int(code[i:i + 2], 16) for i in (0, 2, 4)], float)


ROCK, SNOW = ([colour(c) for c in row.split()] for row in ('0d1236 151d52 1f2d74 30439c 4c62c4', '3a4a9a 6f83d2 a9baf2 ffdcb8 fff3e0'))
MIST = colour('1a2768')


def noise(x, z, f, seed):
    r = np.random.default_rng(seed)
    p, d = r.uniform(0, 6.28, 8), r.uniform(-1, 1, (8, 2))
    return sum(np.sin((x * d[i, 0] + z * d[i, 1]) * f + p[i]) for i in range(8)) / 8


def height(x, z):
    x, z = np.asarray(x, float), np.asarray(z, float)
    a, r = np.arctan2(z, x), np.hypot(x * .92, z * 1.15)
    ridge = .10 * np.cos(a * 5 + .6 + r * .35) + .08 * np.cos(a * 8 + 2 - r * .5)
    h = PEAK * np.clip(1 - r / (8.6 * (1 + ridge)), 0, 1) ** 1.22
    others = [(8.2, 3, 4.6, 5.2, 1.15), (-8.4, 3.5, 3.9, 5.6, 1.1), (-13, 4, 3, 5, 1)]
    h = np.maximum(h, sum(high * np.clip(1 - np.hypot(x + ax, (z + az) * .9) / wide, 0, 1) ** steep for ax, az, high, wide, steep in others))
    return h + .95 * noise(x, z, 1.25, 3) * np.clip(h / 2, .25, 1) + .42 * noise(x, z, 2.9, 4) * np.clip(h / 2, .1, 1)


def project(points):
    f = (LOOK - EYE) / np.linalg.norm(LOOK - EYE)
    right = np.cross(f, [0, 1, 0])
    right /= np.linalg.norm(right)
    up, d, k = np.cross(right, f), np.asarray(points) - EYE, H / 2 / math.tan(math.radians(FOV / 2))
    z = d @ f
    return np.stack([W / 2 + ASIDE + (d @ right) / z * k, H / 2 + DOWN - (d @ up) / z * k], -1), z


def slope(way):
    """The faces of the land, from the farthest to the nearest, with their colours; firs stand on the lower ones."""
    nx, nz = 104, 54
    x, z = np.meshgrid(np.linspace(-17, 24, nx), np.linspace(-9, 11, nz))
    x, z = x + rng.uniform(-.14, .14, x.shape), z + rng.uniform(-.13, .13, z.shape)
    p = np.stack([x, height(x, z), z], -1)
    faces = []
    for j in range(nz - 1):
        for i in range(nx - 1):
            a, b, c, d = p[j, i], p[j, i + 1], p[j + 1, i + 1], p[j + 1, i]
            faces += [(a, b, c), (a, c, d)] if (i + j) % 2 else [(a, b, d), (b, c, d)]
    faces = np.array(faces)
    n = np.cross(faces[:, 1] - faces[:, 0], faces[:, 2] - faces[:, 0])
    n /= np.linalg.norm(n, axis=1)[:, None]
    n[n[:, 1] < 0] *= -1
    middle, lit = faces.mean(1), np.clip(n @ SUN, 0, 1)
    far, grain = project(middle)[1], rng.uniform(-.32, .32, len(faces))
    shown = []
    for t in range(len(faces)):
        high = middle[t, 1]
        snow = np.clip((high - 4.6 + 1.1 * math.sin(middle[t, 0] * 2.1 + middle[t, 2])) / 1.2, 0, 1) * np.clip((n[t, 1] - .34) / .18, 0, 1)
        light = np.clip(lit[t] * 4.7 - .2 + grain[t], 0, 3.99)
        step, rest = int(light), (light % 1) * .55
        tone = [row[step] * (1 - rest) + row[step + 1] * rest for row in (ROCK, SNOW)]
        shown.append((far[t], project(faces[t])[0], misty(tone[0] * (1 - snow) + tone[1] * snow, high, far[t])))
    for x, z in zip(rng.uniform(-15, 20, 2600), rng.uniform(-5, 10.5, 2600)):
        y = float(height(x, z))
        if noise(x, z, .9, 8) < .05 or y > 2.7 + noise(x, z, 2, 9) or y < .05 or np.min(np.hypot(way[:, 0] - x, way[:, 1] - z)) < .5:
            continue
        tall, wide = rng.uniform(.34, .62), rng.uniform(.1, .15)
        foot = np.array([x, y - .05, z])
        for sign, tone in ((-1, '0e1540'), (1, '2f4690')):
            for low, top in ((0, .62), (.34, 1)):
                tip, out = foot + [0, tall * top, 0], foot + [sign * wide * (1.1 - low), tall * low, 0]
                shown.append((project(foot)[1] - .2 - low * .01, project([tip, out, foot + [0, tall * low, 0]])[0], misty(colour(tone), y, project(foot)[1])))
    return sorted(shown, key=lambda face: -face[0])


def misty(tone, high, far):
    mist = np.clip(1 - (high + .4) / 2.6, 0, 1) * .72 + np.clip((far - 23) / 16, 0, .5)
    return tone * (1 - mist) + MIST * mist


def on_slope(x, high):
    """The first z, seen from the camera, at which the land reaches this height."""
    z = np.linspace(9, -.5, 700)
    return z[np.argmax(height(np.full_like(z, x), z) >= high)]


def road():
    """The road in picture coordinates (24 points between two lamps), its width there, and its path on the land."""
    lamps = []
    for half, low, count, way in ROWS:
        for i in range(count):
            lamps.append(((i / (count - 1) * 2 - 1) * half * way, low + .68 * i / (count - 1)))
    x, z = np.meshgrid(np.linspace(-.6, .6, 60), np.linspace(-.6, .6, 60))
    top = np.unravel_index(np.argmax(height(x, z)), x.shape)
    lamps.append((x[top], float(height(x[top], z[top])) - .12))
    lamps = np.array(lamps)
    path = []
    for i in range(len(lamps) - 1):
        before, a, b, after = (lamps[max(0, min(len(lamps) - 1, i + k))] for k in (-1, 0, 1, 2))
        for t in np.arange(24) / 24:
            path.append(a + (b - a) * t + .38 * (t * (1 - t) ** 2 * (b - before) - t ** 2 * (1 - t) * (after - a)))      # wide in the bends
    path.append(lamps[-1])
    z = np.array([on_slope(x, high) for x, high in path])
    soft = np.convolve(np.pad(z, 6, 'edge'), np.hanning(15)[1:-1] / np.hanning(15).sum(), 'valid')
    at = [project([[x, max(high, float(height(x, depth))), depth]])[0][0] for (x, high), depth in zip(path, soft)]
    at = np.array(at)
    even = np.stack([np.convolve(np.pad(at[:, k], 5, 'edge'), np.ones(11) / 11, 'valid') for k in (0, 1)], -1)
    even[0], even[-1] = at[0], at[-1]
    far = project([[x, high, depth] for (x, high), depth in zip(path, soft)])[1]
    return even, 250 / far, np.array([(x, depth) for (x, _), depth in zip(path, soft)])


def ribbon(draw, path, wide, fill, fine=FINE, shift=(0, 0), share=1., drop=0.):
    """The road as a band, seen a little from above: flat where it runs across, and never thinner than its height."""
    for a, b, width in zip(path[:-1], path[1:], wide):
        r = width * share * fine / 2
        (ax, ay), (bx, by) = (((p[0] - shift[0]) * fine, (p[1] + drop - shift[1]) * fine) for p in (a, b))
        steps = max(1, int(math.hypot(bx - ax, by - ay) / 2))
        for i in range(steps + 1):
            x, y = ax + (bx - ax) * i / steps, ay + (by - ay) * i / steps
            draw.ellipse((x - r, y - r * .62, x + r, y + r * .62), fill=fill)


def sky():
    with tempfile.TemporaryDirectory() as room:
        take({f'{room}/sky.png': dict(size=[W, H], place='ice', level=3, x=60, camera=dict(at=[0, 2, 7], to=[0, 5.4, 0], angle=50))})
        return Image.open(f'{room}/sky.png').convert('RGB')


def glow(at, radius, tone, strength):
    y, x = np.mgrid[0:H, 0:W]
    k = np.clip(1 - np.hypot(x - at[0], y - at[1]) / radius, 0, 1)[..., None] ** 2.2 * strength
    return k * np.array(tone, float)


def paving(draw, path, wide):
    """Paving stones, which mark the road while it is dark."""
    long = np.concatenate([[0], np.cumsum(np.hypot(*np.diff(path, axis=0).T))])
    at = 0
    while at < long[-1]:
        size = float(np.interp(at, long, wide))
        ends = np.array([[np.interp(at + k * size * .92, long, path[:, n]) for n in (0, 1)] for k in (0, 1)])
        way = (ends[1] - ends[0]) / max(1e-6, np.hypot(*(ends[1] - ends[0])))
        side = np.array([-way[1], way[0] * .62]) * size * .46
        if abs(way[1]) > .5:
            side = np.array([np.sign(-way[1]) * size * .5, way[0] * size * .3])
        for drop, tone in ((2.2, (34, 48, 120, 255)), (0, (150, 168, 232, 255))):
            draw.polygon([tuple((p + [0, drop]) * FINE) for p in (ends[0] - side, ends[1] - side, ends[1] + side, ends[0] + side)], fill=tone)
        at += size * 1.2


def ground(path, wide, way):
    land = Image.new('RGBA', (W * FINE, H * FINE))
    draw = ImageDraw.Draw(land)
    for _, corners, tone in slope(way):
        tone = tuple(int(v) for v in tone) + (255,)
        draw.polygon([tuple(p * FINE) for p in corners], fill=tone, outline=tone)
    ribbon(draw, path, wide, (9, 13, 48, 255), share=1.5, drop=3.5)
    ribbon(draw, path, wide, (44, 60, 142, 255), share=1.3)
    paving(draw, path, wide)
    land = land.resize((W, H), Image.LANCZOS)
    picture = np.asarray(sky(), float) + glow(path[-1], 520, (255, 214, 150), .85)
    mask = np.asarray(land, float)[..., 3:] / 255
    picture = picture * (1 - mask) + np.asarray(land, float)[..., :3] * mask + glow(path[-1], 300, (255, 220, 160), .3)
    y = np.linspace(0, 1, H)[:, None, None]
    low = np.clip((y - .9) / .1, 0, 1) * .55
    picture = picture * (1 - low) + np.array((10, 15, 44.)) * low
    return Image.fromarray(np.clip(picture, 0, 255).astype(np.uint8))


def stretch(path, wide, number):
    """The lit road from one lamp to the next, and its position in the layout."""
    reach = 26
    low, high = np.floor(path.min(0)) - reach, np.ceil(path.max(0)) + reach
    low, size = low - low % 1.5, (high - low).astype(int) + 2
    shapes = []
    for share in (1.15, .95, .5):
        mask = Image.new('L', tuple(int(v) * 3 for v in size))
        ribbon(ImageDraw.Draw(mask), path, wide, 255, 3, low, share)
        shapes.append(mask)
    size = tuple(round(v / 1.5 * 2) for v in size)          # from 1080 lines to twice the layout
    halo, body, core = (np.asarray(m.resize(size, Image.LANCZOS), float) / 255 for m in shapes)
    halo = np.asarray(Image.fromarray((halo * 255).astype(np.uint8)).filter(ImageFilter.GaussianBlur(9)), float) / 255
    alpha = np.clip(np.maximum(halo * .75, body), 0, 1)
    tone = np.array((255, 150, 30.)) * (1 - body[..., None]) + np.array((255, 196, 92.)) * body[..., None]
    tone = tone * (1 - core[..., None]) + np.array((255, 240, 200.)) * core[..., None]
    picture = Image.fromarray(np.dstack([tone, alpha * 255]).astype(np.uint8))
    box = picture.getchannel('A').point(lambda v: 255 * (v > 3)).getbbox()
    picture.crop(box).save(f'{HERE}/png/final/mountain_road_{number}.png')
    return [round(low[0] / 1.5 + box[0] / 2, 1), round(low[1] / 1.5 + box[1] / 2, 1), (box[2] - box[0]) / 2, (box[3] - box[1]) / 2]


def main():
    os.makedirs(HERE + '/png/final', exist_ok=True)
    path, wide, way = road()
    picture = ground(path, wide, way)
    picture.save(CONTENT + '/Sprites/Trails/mountain.jpg', quality=86, optimize=True)
    far = picture.resize((640, 360), Image.LANCZOS).filter(ImageFilter.GaussianBlur(2)).point(lambda v: v * .6)
    far.save(CONTENT + '/Sprites/Trails/mountain_far.jpg', quality=88, optimize=True)          # background of the team and result screens
    lamps = [[round(float(v) / 1.5) for v in path[i * 24]] for i in range(20)]
    roads = [stretch(path[i * 24:i * 24 + 25], wide[i * 24:i * 24 + 25], i + 1) for i in range(19)]
    with open(HERE + '/places.json', 'w') as f:
        json.dump(dict(lamps=lamps, roads=roads), f)


if __name__ == '__main__':
    main()
