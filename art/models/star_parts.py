"""Pieces for the levels of the hollow star: flying streets."""
import numpy as np
from stage import GLOW, WALLS


def stolen_street(new, d):
    """6 long: a kerb, houses, lit lamps, and the rock below them. It lies behind the road that the hero walks on."""
    s, r = new(), np.random.default_rng(15)
    s.walls = WALLS
    s.box(0, -.42, -2.25, 6.2, .42, 1.5, '#5d5670')
    for x in np.arange(-2.8, 3, .7):
        h = r.uniform(.5, 1.5)
        s.lathe(x, -.40 - h, -2.25, [(0, .001), (h * .6, .28), (h, .52)], ('#4a4360', '#5d5670')[int(x * 10) % 2], 6, rough=.1)
    s.flat(-3.1, 3.1, -1.95, -1.50, .012, '#8f8a99')
    for x in np.arange(-2.9, 3, .42):
        s.box(x, .012, -1.72, .22, .004, .03, '#f6efdc')
    x = -3.0
    while x < 2.7:
        w = r.uniform(.34, .62)
        s.building(x + w / 2, -2.35, w, .6, r.uniform(.45, 1.35))
        x += w + .05
    for x in (-2.2, -.7, .8, 2.3):
        s.box(x, 0, -1.58, .03, .62, .03, '#39414d')
        s.box(x, .62, -1.54, .05, .03, .14, '#39414d')
        s.lathe(x, .52, -1.50, [(0, .03), (.04, .05), (.10, .03)], '#ffe08a', 6, GLOW, tag=.6)
    for k in range(4):
        s.car(-2.4 + k * 1.5, -1.72, 1)


PARTS = {'stolen_street': stolen_street}
