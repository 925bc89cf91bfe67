"""The stage of the menus: python3 menu.py OUT writes menu.glb.gz; the scene "UIModelScene" puts its pieces together.

A town at the break of day, seen from the height of a giant's chest: avenues with moving lights lead to the horizon, low houses stand
in front of and beside the lane, towers behind it. The hero stands on the round podium, in front of the arc of dawn."""
import sys
import numpy as np
from stage import BANDS, GLOSS, GLOW, PLAIN, STRATA, Stage, rgb, write

GOLD = '#ffc95a'
LANE = 1.35                  # half the width of the square on which the giants stand
AVENUES = (-7.6, -4.9, -2.3, 0.15, 2.6, 5.2, 8.0)     # where the avenues run towards the horizon

# Colours of each moon: ground, second ground, what glows in its cracks.
MOONS = (('#c9a45e', '#a77b3f', '#fff0b0'), ('#8a4a3c', '#5c2f30', '#ff7a2c'), ('#4f86b8', '#376397', '#bdf0ff'), ('#5d9c7c', '#3f7a64', '#b8ffd8'),
         ('#9c7a5c', '#6f5443', '#ffca7a'), ('#5a4a86', '#3d3162', '#d08bff'), ('#7c86b8', '#565f94', '#e6dcff'))


def ring(s, y, inner, outer, colour, kind=PLAIN, tag=0.0, sides=72, first=0.0, last=1.0):
    """A flat band around the middle, or a part of it."""
    a = (first + np.arange(sides + 1) / sides * (last - first)) * 2 * np.pi
    for p, q in zip(a, a[1:]):
        s.polygon([(np.cos(p) * inner, y, np.sin(p) * inner), (np.cos(q) * inner, y, np.sin(q) * inner),
                   (np.cos(q) * outer, y, np.sin(q) * outer), (np.cos(p) * outer, y, np.sin(p) * outer)], colour, kind, tag)


def podium(s):
    """Two shallow steps of dark glass, a line of light under each edge, rays in the floor."""
    def wall(radius, low, high, colour, kind, tag=0.0, sides=72):
        a = np.arange(sides + 1) / sides * 2 * np.pi
        p = np.stack([np.cos(a), np.sin(a)], 1) * radius
        for (x, z), (u, v) in zip(p, p[1:]):
            s.polygon([(u, low, v), (x, low, z), (x, high, z), (u, high, v)], colour, kind, tag)

    for r, y in ((1.40, 0), (1.22, .05)):
        wall(r, y, y + .036, '#10163a', GLOSS)
        wall(r + .004, y + .036, y + .05, GOLD, GLOW, .30)
        ring(s, y + .05, 1.1 if y == 0 else 0, r, '#222b63', GLOSS)
    y = .1015
    for r, w, c, glow in ((1.10, .014, GOLD, .22), (.80, .008, '#6f82e0', .10), (.76, .005, '#6f82e0', .10), (.42, .009, GOLD, .15)):
        ring(s, y, r - w, r, c, GLOW, glow)
    for i in range(24):                                             # rays: every third is long
        a, far = i / 24 * 2 * np.pi, 1.05 if i % 3 == 0 else .92
        n, t, w = np.array((np.cos(a), np.sin(a))), np.array((-np.sin(a), np.cos(a))), .008 if i % 3 else .018
        p = [n * .84 - t * w, n * .84 + t * w, n * far + t * w * .2, n * far - t * w * .2]
        s.polygon([(x, y, z) for x, z in p], GOLD if i % 3 == 0 else '#6f82e0', GLOW, .12)


THROUGH = 2                                                         # added to the tag of faces that shine through the haze


def arc(s, radius, wide, crown, ends, tag, z=0.0, first=-.62, last=.56):
    """A crescent that stands upright: thick and bright at the crown, thin and of another colour where it ends."""
    a = np.linspace(first, last, 97) * np.pi + np.pi / 2
    k = np.sin(np.linspace(0, 1, 97) * np.pi) ** .8
    line = lambda r: [(np.cos(v) * q, np.sin(v) * q) for v, q in zip(a, r)]
    outer, inner = line(radius + wide * k * .35), line(radius - wide * k * .65)
    for p, q, u, v, share in zip(outer, outer[1:], inner, inner[1:], k):
        colour = rgb(ends) + (rgb(crown) - rgb(ends)) * share ** 1.6
        s.polygon([(*u, z), (*p, z), (*q, z), (*v, z)], colour, GLOW, THROUGH + tag)


def dawn(s):
    """The arc of dawn above the town."""
    arc(s, 1.0, .075, '#fffbe6', '#ff8a2a', .75)
    arc(s, 1.07, .020, '#ffd27a', '#ff7a2a', .45, -.01, -.50, .44)


def lamp(s, x, y, z, w, h, colour):
    """A light seen from the front and from above."""
    s.polygon([(x - w / 2, y, z), (x + w / 2, y, z), (x + w / 2, y + h, z - h * .3), (x - w / 2, y + h, z - h * .3)], colour, GLOW, .8)


def lights(s, x0, x1, z0, z1, lamps=False):
    """Cars on an avenue, white ones towards the camera and red ones away, and the lamps beside them."""
    r, along = s.random, abs(z1 - z0) > abs(x1 - x0)
    n = int(max(abs(x1 - x0), abs(z1 - z0)) / .17)
    for i in range(n):
        k = (i + r.uniform(.2, .8)) / n
        x, z = x0 + (x1 - x0) * k, z0 + (z1 - z0) * k
        for side, c in ((-.045, '#fff1cf'), (.045, '#ff5a3c')):
            if r.random() < .55:
                lamp(s, x + side * along, .012, z + side * (not along), .022 if along else .05, .016, c)
        if lamps and i % 3 == 0:
            for side in (-.115, .115):
                lamp(s, x + side * along, .10, z + side * (not along), .018, .014, '#ffd48a')


def quarter(s, x0, x1, z0, z1, low, high, spare=0.0, detail=True, row=.52):
    """Houses in rows that fill one block between the avenues."""
    r, z = s.random, z1
    while z - z0 > .2:
        d = min(r.uniform(row * .8, row * 1.1), z - z0)
        x = x0
        while x1 - x > .14:
            w = min(r.uniform(row * .6, row * 1.15), x1 - x)
            if x1 - x - w < .14:
                w = x1 - x
            if r.random() >= spare:
                h = low + (high - low) * r.random() ** 2.2
                s.building(x + w / 2, z - d / 2, w * .93, d * .90, h, detail)
            else:
                for _ in range(3):
                    s.tree(x + r.uniform(.2, .8) * w, z - r.uniform(.2, .8) * d, r.uniform(.08, .15))
            x += w
        z -= d


def ground(s):
    s.polygon([(-40, 0, 9), (40, 0, 9), (40, 0, -60), (-40, 0, -60)], '#4a5082')
    s.flat(-40, 40, -LANE, LANE + .3, .004, '#4f5585')
    for z in (-LANE, LANE + .3):
        s.box(0, 0, z, 80, .012, .05, '#8683a0')
    for x in np.arange(-14, 14, .34):
        s.box(x, 0, -LANE, .008, .13, .008, '#4c5274')
        lamp(s, x, .125, -LANE, .024, .014, '#ffdc9a')
    for z in (-.62, .62):
        for x in np.arange(-12, 12, .42):
            s.flat(x, x + .2, z - .010, z + .010, .006, '#b9b6c9')


def square(s):
    """The nearest pieces: low houses and trees in front of and beside the giants' feet."""
    lights(s, -12, 12, 1.12, 1.12)
    lights(s, -12, 12, -1.12, -1.12)
    for a, b in zip((-11.0, *AVENUES), (*AVENUES, 11.0)):
        quarter(s, a + .20, b - .20, -2.35, -1.55, .16, .55, .12)


def streets(s):
    for x in AVENUES:
        lights(s, x, x * 1.0, -1.5, -15, True)
    for z in (-2.55, -5.3, -8.9):
        lights(s, -12, 12, z, z, True)


def downtown(s, z0, z1, low, high, wide, detail):
    edges = (-wide, *(x for x in AVENUES if abs(x) < wide - .8), wide)
    for a, b in zip(edges, edges[1:]):
        quarter(s, a + .17, b - .17, z0, z1, low, high, .06, detail, .56 if detail else .8)


def near(s):
    downtown(s, -5.1, -2.75, .28, 1.15, 7.5, True)


def middle(s):
    downtown(s, -8.7, -5.5, .45, 2.1, 10, False)


def skyline(s):
    r = s.random
    for z, low, high in ((-10.5, .7, 3.0), (-14, .9, 4.2), (-19, 1.2, 5.6)):
        x = -z * -.85 - 2
        while x < 2 - z * .85:
            w = r.uniform(.5, 1.2) * (1 - z * .02)
            if r.random() < .8:
                s.building(x + w / 2, z, w * .85, w * .8, low + (high - low) * r.random() ** 2.6, False)
            x += w


def spire(s):
    """The tallest tower, with the town's beacon."""
    s.lathe(0, 0, 0, [(0, .55), (.4, .46), (.5, .36), (2.6, .24), (2.7, .32), (2.8, .32), (2.9, .18), (4.3, .05)], '#8d93b8', 10, BANDS, turn=.3)
    s.lathe(0, 2.72, 0, [(0, .335), (.05, .335)], GOLD, 10, GLOW, turn=.3, tag=.5)
    s.lathe(0, 4.3, 0, [(0, .05), (.35, .005)], '#fff1cf', 6, GLOW, tag=.8)


def waste(s):
    """Where the bosses wait: cracked ground, leaning rocks, a jagged rim."""
    r = s.random
    s.polygon([(-60, 0, 9), (60, 0, 9), (60, 0, -70), (-60, 0, -70)], '#4b4570')
    for _ in range(130):
        z = 1.2 - 13 * r.random() ** 1.5
        x = r.uniform(-1, 1) * (4.5 - z * .9)
        if abs(x) < 1.9 and abs(z) < 1.9:
            continue
        w = r.uniform(.06, .34) * (1 - z * .06)
        s.rock(x, z, w, w * r.uniform(.3, 1.1), ['#5a5280', '#6a5f8c', '#483f68'][r.integers(3)], kind=STRATA, lean=r.uniform(-.3, .3))
    for _ in range(26):                                             # glowing cracks in the ground
        a, x, z = r.uniform(0, 6.28), r.uniform(-7, 7), r.uniform(-9, 1)
        for _ in range(4):
            b, c = a + r.uniform(-.5, .5), r.uniform(.12, .35)
            u, v = x + np.cos(b) * c, z + np.sin(b) * c * .7
            s.polygon([(x, .004, z + .012), (u, .004, v + .008), (u, .004, v - .008), (x, .004, z - .012)], '#a86bff', GLOW, .4)
            x, z = u, v
    for z, high in ((-13, 2.4), (-19, 4.2)):
        for x in np.arange(z * 1.1, -z * 1.8, 1.7):
            w = r.uniform(1.6, 3.0)
            s.rock(x + r.uniform(-.5, .5), z + r.uniform(-1, 1), w, high * r.uniform(.35, 1), '#544a7a', top=.12, sides=6, kind=STRATA, lean=r.uniform(-.2, .2))


def moon(s, ground, second, fire):
    """A small world: facets, two grounds, cracks of its element, a ring of splinters."""
    r, n, m = s.random, 20, 11
    up = np.cos(np.linspace(0, np.pi, m))
    points = np.array([[(np.sin(np.arccos(h)) * np.cos(a), h, np.sin(np.arccos(h)) * np.sin(a)) for a in np.arange(n) / n * 2 * np.pi + (i % 2) * np.pi / n]
                       for i, h in enumerate(up)])
    points *= 1 + r.uniform(-.035, .035, points.shape[:2])[..., None]
    land = r.random((m, n)) < .42
    for i in range(m - 1):
        for j in range(n):
            k = (j + 1) % n
            c = rgb(second if land[i, j] else ground) * np.array([*(r.uniform(.92, 1.06, 3)), 1])
            s.polygon([points[i, k], points[i, j], points[i + 1, j], points[i + 1, k]][::-1][::-1], c, STRATA if land[i, j] else PLAIN, r.random())
    for _ in range(9):
        d = r.normal(size=3)
        d /= np.linalg.norm(d)
        t = np.cross(d, r.normal(size=3))
        t /= np.linalg.norm(t)
        line = [d * np.cos(a) + t * np.sin(a) + np.cross(d, t) * r.uniform(-.06, .06) for a in np.linspace(0, r.uniform(.3, .7), 5)]
        for p, q in zip(line, line[1:]):
            s.beam(p / np.linalg.norm(p) * 1.0, q / np.linalg.norm(q) * 1.0, .035, fire, GLOW, tag=.4)
    for a in np.arange(46) / 46 * 2 * np.pi:
        k, w = r.uniform(1.42, 1.75), r.uniform(.015, .06)
        s.box(np.cos(a) * k, r.uniform(-.02, .02), np.sin(a) * k, w * 1.6, w, w, ground, turn=r.uniform(0, 3), tilt=r.uniform(0, 1))


def main(out):
    makers = [podium, dawn, ground, square, streets, near, middle, skyline, spire, waste]
    pieces = {m.__name__: m for m in makers} | {f'moon{i}': lambda s, c=c: moon(s, *c) for i, c in enumerate(MOONS)}
    built = {}
    for i, (name, make) in enumerate(pieces.items()):
        built[name] = Stage(40 + i)
        make(built[name])
    write(f'{out}/menu.glb.gz', built)


if __name__ == '__main__':
    main(sys.argv[1])
