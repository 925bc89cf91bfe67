"""Pieces for the levels of the jungle: a story in three pictures, tile balls, the treetops, footprints."""
import math

import numpy as np
from stage import GLOSS, GLOW

SUN, CROWN, NIGHT, CHALK, SKIN = '#ffb52e', '#ffe07a', '#3c4a52', '#fff6e0', '#e9a877'
WIDE, HIGH, FRONT = 4.2, 2.9, .16


def slab(new, d, ground):
    """Old stone with a painted field; a ledge above keeps the rain off."""
    s = new()
    s.box(0, 0, 0, WIDE + .5, .22, .56, d.dark)
    s.box(0, .22, 0, WIDE + .2, HIGH, .28, d.main)
    s.box(0, HIGH + .22, .06, WIDE + .5, .16, .5, d.edge)
    for x in (-1, 1):
        s.box(x * (WIDE / 2 + .12), .22, .04, .2, HIGH, .36, d.second)
    flat(s, [(-WIDE / 2, .34), (WIDE / 2, .34), (WIDE / 2, HIGH + .1), (-WIDE / 2, HIGH + .1)], ground, 0)
    return s


def flat(s, points, colour, layer, kind=0):
    s.polygon([(x, y, FRONT + .012 * layer) for x, y in points], colour, kind, .4)


def disc(s, x, y, r, colour, layer, kind=0):
    flat(s, [(x + r * math.cos(a * math.tau / 20), y + r * math.sin(a * math.tau / 20)) for a in range(20)], colour, layer, kind)


def crown(s, x, y, size, layer):
    flat(s, [(x + a * size, y + b * size) for a, b in ((-.5, 0), (.5, 0), (.5, .22), (-.5, .22))], CROWN, layer, GLOW)
    for a, high in ((-.5, .62), (-.17, .8), (.16, .62)):
        flat(s, [(x + a * size, y + .22 * size), (x + (a + .34) * size, y + .22 * size), (x + (a + .17) * size, y + high * size)], CROWN, layer, GLOW)
    for a in (-.3, 0, .3):
        disc(s, x + a * size, y + .11 * size, .055 * size, '#d8433a', layer + 1)


def crowned_sun(new, d):
    s = slab(new, d, '#58808a')
    for k in range(14):
        a, wide = (k + .5) * math.tau / 14, .12
        flat(s, [(.82 * math.cos(a - wide), 1.5 + .82 * math.sin(a - wide)), (1.18 * math.cos(a), 1.5 + 1.18 * math.sin(a)),
                 (.82 * math.cos(a + wide), 1.5 + .82 * math.sin(a + wide))], SUN, 1, GLOW)
    disc(s, 0, 1.5, .74, SUN, 2, GLOW)
    crown(s, 0, 2.08, .9, 3)


def lone_crown(new, d):
    s = slab(new, d, NIGHT)
    disc(s, 0, 1.5, .78, '#46565f', 1)
    crown(s, 0, 1.2, 1.7, 2)


def tiny_cook(new, d):
    """One of the pictures: a small cook with a ladle that could be a wand."""
    s = slab(new, d, '#7d5a3c')
    flat(s, [(-1.9, .5), (1.9, .5), (1.9, .58), (-1.9, .58)], CHALK, 1)
    flat(s, [(-.2, .58), (.2, .58), (.13, 1.1), (-.13, 1.1)], CHALK, 1)
    disc(s, 0, 1.24, .17, SKIN, 2)
    flat(s, [(-.16, 1.34), (.16, 1.34), (.16, 1.46), (-.16, 1.46)], CHALK, 3)
    for x in (-.11, 0, .11):
        disc(s, x, 1.52, .12, CHALK, 3)
    flat(s, [(.1, .98), (.14, .92), (.72, 1.56), (.68, 1.6)], '#5b3a22', 3)
    disc(s, .76, 1.66, .14, CROWN, 4, GLOW)
    for k in range(6):
        a = k * math.tau / 6 + .3
        flat(s, [(.76 + .2 * math.cos(a - .12), 1.66 + .2 * math.sin(a - .12)), (.76 + .34 * math.cos(a), 1.66 + .34 * math.sin(a)),
                 (.76 + .2 * math.cos(a + .12), 1.66 + .2 * math.sin(a + .12))], CROWN, 4, GLOW)


def tile_balls(count, first=0):
    """Tiled balls on the plinths of a parapet. Some plinths are empty, because their balls are rolling monsters."""
    def make(new, d):
        s = new()
        s.box(0, 0, 0, 8, .20, .50, d.dark)
        s.box(0, .20, 0, 8, .42, .34, d.main)
        s.box(0, .62, 0, 8, .10, .52, d.edge)
        for k in range(5):
            x = (k - 2) * 1.6
            s.box(x, .20, .02, .62, .62, .46, d.second)
            s.box(x, .82, .02, .74, .10, .58, d.edge)
            if first <= k < first + count:
                ball(s, x, 1.36, .02, .46)
            else:
                s.lathe(x, .92, .02, [(0, .27), (.02, .24)], d.dark, 10)
        for k in range(4):
            x = (k - 1.5) * 1.6
            for a in (-.26, 0, .26):
                s.box(x + a, .26, .16, .10, .30, .04, d.dark)
    return make


def ball(s, x, y, z, r):
    """A ball of weathered stone scales. It resembles the rolling monster, but is clearly only stone."""
    for k, low in enumerate(np.linspace(-1.35, 1.05, 6)):
        high = low + .42
        for j in range(9):
            a = (j + .5 * (k % 2)) / 9 * math.tau
            p = [(x + math.cos(a + o) * math.cos(v) * r * w, y + math.sin(v) * r * w, z - math.sin(a + o) * math.cos(v) * r * w)
                 for o, v, w in ((-.36, low, 1), (.36, low, 1), (.33, high, 1.03), (0, high + .10, 1.06), (-.33, high, 1.03))]
            s.polygon(p, ('#b3a88e', '#c6bca2', '#98a07a')[(j * 2 + k) % 5 // 2])


def crown_of_leaves(new, d):
    """The tops of other trees, seen from a bough at the same height."""
    s, r = new(), np.random.default_rng(9)
    for x in np.arange(-3.6, 3.7, 1.2):
        z, w = r.uniform(-.5, .3), r.uniform(1.2, 1.7)
        s.box(x, -3.4, z, .16, 3.6, .16, '#6b4c3a')
        for lift, k in ((-.25, 1), (.30, .72), (.72, .42)):
            s.rock(x + r.uniform(-.12, .12), z, w * k, .62, ('#4d8650', '#5f9a4c', '#76ae55')[r.integers(3)], y=lift + r.uniform(-.1, .1), top=.5)


PRINT = ((-.30, 0), (-.16, -.26), (.10, -.26), (.20, -.20), (.62, -.30), (.24, -.08), (.74, 0), (.24, .08), (.62, .30), (.20, .20), (.10, .26), (-.16, .26))


def prints(new, d):
    """Six large footprints full of rain, leading to the right."""
    s = new()
    for k in range(6):
        x, z = (k - 2.5) * 1.25, .42 if k % 2 else -.42
        for size, y, colour, kind in ((1.16, .010, '#4d5a3a', 0), (1, .014, '#a9d3dc', GLOSS)):
            for i in range(len(PRINT)):                              # a fan of triangles, because the toes make the outline concave
                a, b = PRINT[i], PRINT[(i + 1) % len(PRINT)]
                s.polygon([(x, y, z), (x + b[0] * size, y, z - b[1] * size), (x + a[0] * size, y, z - a[1] * size)][::-1], colour, kind)


def sky_prints(new, d):
    """The footprints continue into the sky."""
    s, (along, up) = new(), (math.cos(.6), math.sin(.6))
    for k in range(8):
        size, lift = .95 - .06 * k, .22 if k % 2 else -.22
        x, y = k * 1.05 - 3 - lift * up, .8 + k * .66 + lift * along
        p = [(x + (a * along - b * up) * size, y + (a * up + b * along) * size, 0) for a, b in PRINT]
        for q, r in zip(p, p[1:] + p[:1]):
            s.polygon([(x, y, 0), q, r], '#d8fff0', GLOW, .5)


PARTS = {'prints': prints, 'sky_prints': sky_prints, 'tile_balls': tile_balls(5), 'tile_balls_few': tile_balls(2, 1), 'tile_balls_none': tile_balls(0), 'crown_of_leaves': crown_of_leaves, 'crowned_sun': crowned_sun, 'lone_crown': lone_crown, 'tiny_cook': tiny_cook}
