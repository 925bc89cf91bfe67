"""What the levels of the jungle are remembered by: a story in three pictures, each behind a wall."""
import math

from stage import GLOW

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
    """Half of those who see it say wand, the others say ladle."""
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


PARTS = {'crowned_sun': crowned_sun, 'lone_crown': lone_crown, 'tiny_cook': tiny_cook}
