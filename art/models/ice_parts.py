"""Pieces for the levels on the ice: lamps under the frozen wave, a stall with bowls, the king, six swords."""
import numpy as np
import wild
from stage import GLOSS, GLOW

CLEAR, DEEP, WARM = '#a9e2f2', '#2f6f9c', '#ffb95e'


def beacon(new, d):
    """A lamp that the hero defends."""
    s = new()
    s.box(0, 0, 0, .50, .12, .50, d.dark)
    s.box(0, .12, 0, .12, 1.35, .12, '#39414d')
    s.box(0, 1.47, 0, .42, .06, .42, '#39414d')
    s.box(0, 1.53, 0, .28, .40, .28, WARM, GLOW)
    for x in (-.16, .16):
        s.box(x, 1.53, .16, .04, .40, .04, '#39414d')
    s.lathe(0, 1.93, 0, [(0, .32), (.20, .001)], d.cap, 4, turn=.785)


def great_wave(new, d):
    """The frozen wave above the huts. Each defended lamp lights it from inside."""
    wild.frozen_wave(new())
    r, k = np.random.default_rng(5), .8                              # of its nearest layer
    top = lambda a: 3.3 * k * np.sin(a * 1.5) ** 1.6 * .94
    glow = [new(f'glow{part + 1}', first=.05 + .3 * part) for part in range(3)]
    wide = 1 / 15
    for i in range(2, 15):
        a, b = i * wide + .006, (i + 1) * wide - .006
        left, right, high = *(-3.4 * k + 4.6 * k * v for v in (a, b)), .30
        for row in range(int(top(a) / high) + 1):
            low, up = row * high + .03, [min((row + 1) * high - .02, top(v)) for v in (a, b)]
            if min(up) - low < .05:
                continue
            c = ('#ffa53c', '#ffd84a', '#3fdcc0', '#ff6a5a', '#4f9cff', '#ffb95e')[r.integers(6)]
            glow[min(row // 3, 2)].polygon([(left, low, .63), (right, low, .63), (right, up[1], .63), (left, up[0], .63)], c, GLOW, .45)


def bowls(count):
    """A stack of clean bowls."""
    def make(new, d):
        s, r, high = new(), np.random.default_rng(count), min(count, 5)
        for row, many in enumerate(range(1 + count // 9, 0, -1)):
            for k in range(many):
                x = (k - (many - 1) / 2) * .62 + row * .03
                for i in range(high):
                    y, lean = (row * high + i) * .19 + row * .02, r.uniform(-.03, .03)
                    s.lathe(x + lean, y, 0, [(0, .12), (.05, .16), (.16, .27), (.20, .28)], ('#f4f0e6', '#e2553f', '#5aa5c8')[(i + k) % 3], 10, GLOSS)
    return make


def iced_king(new, d):
    """The king, frozen in a pose."""
    s = new()
    s.lathe(0, 0, 0, [(0, 1.25), (1.2, 1.10), (2.6, .95), (3.3, .60)], '#5fa9c9', 7, GLOSS, turn=.2, deep=.42)
    dark, z = '#1f3f66', .62
    flat = lambda points, c, kind=0: s.polygon([(x, y, z + y * -.07) for x, y in points], c, kind, .5)
    flat([(-.42, .15), (-.12, .15), (-.08, 1.1), (-.30, 1.1)], dark)
    flat([(.14, .15), (.46, .15), (.30, 1.1), (.06, 1.1)], dark)
    flat([(-.34, 1.05), (.32, 1.05), (.46, 1.95), (-.46, 1.95)], dark)
    flat([(.36, 1.90), (.50, 1.75), (.92, 2.30), (.80, 2.42)], dark)
    flat([(-.62, 1.20), (-.44, 1.90), (-.36, 1.80), (-.26, 1.36), (-.30, 1.22)], dark)
    flat([(-.20, 2.0), (.20, 2.0), (.24, 2.42), (-.24, 2.42)], dark)
    for x in (-.24, -.08, .08):
        flat([(x, 2.42), (x + .16, 2.42), (x + .08, 2.78)], '#ffc93f', GLOW)
    for x in (-.10, .08):
        flat([(x - .04, 2.18), (x + .05, 2.18), (x + .05, 2.24), (x - .04, 2.24)], '#8ff5ff', GLOW)
    for x, h in ((-1.35, .9), (1.3, 1.2), (.95, .6), (-.9, .5)):
        s.lathe(x, 0, .3, [(0, .24), (h * .7, .15), (h, .001)], d.edge, 5, GLOSS)


def six_swords(new, d):
    """Six swords stuck in the ice; one has a different colour."""
    s = new()
    for k in range(6):
        x, lean = (k - 2.5) * .62, (-.16, .05, .14, -.08, .10, -.04)[k]
        s.lathe(x, 0, 0, [(0, .34), (.14, .22), (.20, .001)], d.cap, 6)
        s.beam((x, .05, 0), (x + lean * 1.5, 1.55, 0), .19, '#f4ffff' if k != 3 else '#ff8fb8', GLOW, .13, .35)
        s.beam((x + lean * 1.5 - .26, 1.55, 0), (x + lean * 1.5 + .26, 1.55 - lean * .3, 0), .10, '#2c3a55')
        s.beam((x + lean * 1.5, 1.55, 0), (x + lean * 1.9, 1.98, 0), .09, '#2c3a55')
        s.lathe(x + lean * 1.95, 1.96, 0, [(0, .001), (.08, .09), (.16, .001)], '#8ff5ff' if k != 3 else '#ff5a94', 5, GLOW)


def snowman(new, d):
    """A snowman that melts next to a heater."""
    s = new(grow=(1, 1, 1), end=(1.35, .16, 1.35))
    for y, k in ((0, .46), (.62, .34), (1.10, .25)):
        s.lathe(0, y, 0, [(0, k * .6), (k * .5, k), (k * 1.1, k), (k * 1.7, k * .5), (k * 1.8, .001)], '#f4fafd', 9)
    s.beam((0, 1.34, .2), (.26, 1.30, .34), .07, '#ff8a2c', end=.01)
    for x in (-.10, .10):
        s.box(x, 1.40, .22, .05, .05, .03, '#1f2a3a')
    s.lathe(0, 1.50, 0, [(0, .27), (.04, .27), (.05, .17), (.26, .17)], '#39414d', 8)
    s.beam((.3, .9, 0), (.72, 1.22, .05), .04, '#6b4c3a')
    s.beam((-.3, .9, 0), (-.70, 1.15, .05), .04, '#6b4c3a')
    new('puddle', grow=(.2, 1, .2), end=(1.2, 1, 1.2)).lathe(0, .008, 0, [(0, .8), (.005, .78)], '#7fd0e8', 10, GLOSS, deep=.6)


def flag(new, d):
    """A flag; only its top sticks out of the snow."""
    s = new()
    s.rock(0, 0, 1.7, .42, d.cap)
    s.beam((0, .2, 0), (.30, 2.1, 0), .07, '#39414d')
    for a, b, c in ((0, .5, '#ff6a3a'), (.5, 1, '#ff8a4a')):
        cloth = [(.30 - b * 1.1, 2.08 + b * .10, .02), (.20 - b * 1.1, 1.50 + b * .22, .02), (.20 - a * 1.1, 1.50 + a * .22, .02), (.30 - a * 1.1, 2.08 + a * .10, .02)]
        s.polygon(cloth, c)
        # The back: it faces the camera when the wind turns.
        s.polygon(cloth[::-1], c)


def birds(new, d):
    """Three sleeping birds that sit on a giant's shoulders."""
    s = new()
    for x, c in ((-.34, '#5aa5c8'), (.26, '#f0a13a'), (.46, '#e2553f')):
        s.lathe(x, 0, 0, [(0, .04), (.05, .10), (.13, .09), (.20, .04), (.22, .001)], c, 7)
        s.beam((x + .06, .14, .04), (x + .13, .13, .05), .03, '#ffc93f', end=.005)


PARTS = {'birds': birds, 'beacon': beacon, 'great_wave': great_wave, 'bowls_few': bowls(4), 'bowls_more': bowls(9), 'bowls_tower': bowls(27), 'iced_king': iced_king, 'six_swords': six_swords,
         'snowman': snowman, 'flag': flag}
