"""Pieces for the levels of the bay: the strings of the harp bridge."""
import numpy as np
from stage import GLOW

LIT = ('#ffd84a', '#ffb03c', '#ff7a5a', '#ff9ad0', '#a58cff', '#5aa8ff', '#3fdcc0', '#8fe86a')
STRINGS = 10


def harp_strings(new, d):
    """Drawn over the bridge: each beaten wave lights one more string, with a lamp at its end."""
    foot, head = np.array((2.6, 0, .12)), np.array((4.3, 4.1, .12))
    for i, k in enumerate(np.linspace(.30, .97, 13)[::-1][:STRINGS]):
        s, p, end = new(f'string{i + 1}', first=(i + .9) / STRINGS), foot + (head - foot) * k, np.array((2.0 - 8.2 * (k - .22), .62, .12))
        s.beam(p, end, .075, LIT[i % len(LIT)], GLOW, tag=.7)
        s.lathe(end[0], .60, .25, [(0, .001), (.12, .13), (.26, .001)], '#fff1c0', 6, GLOW, tag=.9)


PARTS = {'harp_strings': harp_strings}
