"""Pieces for the levels of the sunworks: half a sun, lamps with addresses, the hammer and its clock, a rent bill, time cards."""
import numpy as np
import far
from letters import write
from stage import GLOW, PLAIN

HOT, WARM, PAPER, INK, IRON = '#ff7a2a', '#ffe08a', '#fff6e0', '#39303c', '#555a70'


def half_sun(new, d):
    """An unfinished sun that hangs in its mould."""
    s, a = new(), np.linspace(np.pi, 2 * np.pi, 17)
    for x in (-2.5, 2.5):
        s.box(x, 0, 0, .55, 3.1, .9, IRON)
        s.box(x, 3.1, 0, .75, .2, 1.1, '#7a7e94')
    s.box(0, 0, 0, 4.6, .25, 1.3, d.dark)
    for r, z, c in ((2.05, .10, '#ff5a1c'), (1.85, .14, HOT), (1.55, .18, '#ffb13c'), (1.1, .22, '#ffe08a')):
        s.polygon([(np.cos(k) * r, 2.55 + np.sin(k) * r, z) for k in a], c, GLOW, .3)
    s.beam((-2.5, 2.6, .1), (2.5, 2.6, .1), .2, '#7a7e94')
    for k in range(7):
        x = -1.8 + k * .6
        s.beam((x, 2.7, .1), (x + .1, 3.5 + .3 * (k % 2), 0), .07, IRON)
        s.lathe(x + .1, 3.45 + .3 * (k % 2), 0, [(0, .04), (.10, .13), (.24, .02)], WARM, 6, GLOW)


STREETS = '7 BRIDGE ST', '12 PIER RD', '3 HARP LANE', '1 NOODLE SQ'


def address(i):
    """A boxed lamp with the address where it used to hang."""
    def make(new, d):
        s = new()
        s.box(0, 0, 0, 1.9, .12, .8, d.dark)
        s.box(0, .12, 0, 1.7, .50, .62, '#b98a58')
        s.box(0, .12, 0, .12, .515, .64, '#e6c48c')
        s.lathe(0, .62, 0, [(0, .26), (.05, .24), (.10, .10), (.16, .22), (.62, .30), (.70, .28)], WARM, 8, GLOW, tag=.4)
        s.lathe(0, 1.32, 0, [(0, .34), (.05, .34), (.24, .05)], IRON, 8)
        s.box(0, .18, .33, 1.62, .36, .02, PAPER)
        write(s, STREETS[i], 0, .27, .17, .342, '#d8483c' if i == 0 else INK, PLAIN, .17)
    return make


def beat_clock(new, d):
    """Eight lamps: at the eighth the hammer comes down."""
    s = new()
    for x in (-1.75, 1.75):
        s.box(x, 0, 0, .20, 1.9, .20, IRON)
    s.box(0, 1.72, 0, 4.1, .62, .22, d.dark)
    s.box(0, 2.34, 0, 4.3, .08, .34, d.edge)
    for k in range(8):
        x = -1.68 + k * .48
        s.lathe(x, 2.03, .13, [(0, .18), (.01, .18)], IRON, 8)
        ring = lambda r: [(x + np.cos(a) * r, 2.03 + np.sin(a) * r, .13 + (.18 - r) * .2) for a in np.arange(10) / 10 * 2 * np.pi]
        s.polygon(ring(.18), '#1f1a24')
        new(f'lamp{k + 1}', first=k / 8 + .01).polygon(ring(.145), '#ff4a36' if k > 5 else '#ffb13c' if k > 3 else WARM, GLOW, .5)


def beating_hammer(new, d):
    """The great hammer, which strikes on the beat."""
    far.great_hammer(new())
    head = new('head', move=(0, 1.45, 0))
    far.hammer_head(head)
    for row in head.rows:
        row[:, 1] -= .62


def rent_bill(new, d):
    """A rent bill, three years overdue."""
    s = new()
    s.box(0, 0, 0, .16, 1.0, .16, IRON)
    s.box(0, .75, 0, 1.9, 1.35, .08, '#8a5a3c')
    s.box(0, .82, .04, 1.74, 1.21, .03, PAPER)
    write(s, 'RENT', 0, 1.62, .30, .062, '#d8483c', PLAIN, .2)
    write(s, '3 YEARS', 0, 1.28, .20, .062, INK, PLAIN, .17)
    for k, w in enumerate((1.3, 1.1, .8)):
        s.box(-.2 + .1 * k, 1.12 - k * .10, .058, w, .03, .005, '#b9a98c')


def time_cards(new, d):
    """A rack of time cards, all with the same name."""
    s = new()
    s.box(0, 0, 0, 3.0, .14, .5, d.dark)
    s.box(0, .14, 0, 2.9, 1.9, .22, IRON)
    s.box(0, 2.04, 0, 3.1, .10, .4, d.edge)
    for row in range(4):
        for k in range(3):
            x, y = -.92 + k * .92, .28 + row * .43
            s.box(x, y, .13, .80, .34, .04, PAPER)
            write(s, 'CHENO', x, y + .10, .155, .155, INK, PLAIN, .18)
            s.box(x, y - .03, .14, .86, .10, .08, d.second)


PARTS = {'half_sun': half_sun, **{f'address{i + 1}': address(i) for i in range(len(STREETS))}, 'beat_clock': beat_clock, 'beating_hammer': beating_hammer,
         'rent_bill': rent_bill, 'time_cards': time_cards}
