"""Pieces for the levels in the canyon: shade, the wall of names, the tailor's shadows, the tea table, the fallen road."""
import numpy as np
from stage import GLOSS, GLOW, STRATA

SHADOW, SEAM, STEEL = '#33264d', '#f3e6ff', '#c9d2de'


def shade(new, d):
    """An obelisk; its shadow lies across the lane."""
    s = new()
    s.box(0, 0, -2.2, 1.5, .22, .9, d.dark)
    s.box(0, .22, -2.2, 1.15, .30, .72, d.edge)
    s.box(0, .52, -2.2, .86, 2.5, .56, d.main, STRATA, taper=.66)
    s.lathe(0, 3.02, -2.2, [(0, .40), (.42, .001)], d.edge, 4, turn=.785, deep=.66)
    for y in (1.0, 1.5, 2.0):
        s.box(0, y, -1.925 - (y - .52) * .04, .34, .05, .02, d.light, GLOW)
    s.polygon([(-.7, .012, -1.75), (-1.6, .012, 1.65), (1.6, .012, 1.65), (.7, .012, -1.75)], '#7d5a4c')


# --- the wall of names ---

PANELS, PANEL, LINES = 7, 2.0, 5
STROKES = (((0, 0), (0, 1)), ((.5, 0), (.5, 1)), ((0, 1), (.6, 1)), ((0, .5), (.6, .5)), ((0, 0), (.6, .35)), ((.6, .4), (.6, 1)), ((0, 1), (.5, .5)))


def name_wall(new, d):
    """A stone wall. Once water has run over it, its names light up, one panel after the other."""
    s, r, long = new(), np.random.default_rng(12), PANELS * PANEL
    s.box(0, 0, 0, long, .22, .52, d.dark)
    s.box(0, .22, 0, long, 1.86, .30, d.main)
    s.box(0, 2.08, 0, long, .10, .50, d.edge)
    s.box(0, 2.18, .18, long, .12, .10, d.second)
    for k in range(PANELS + 1):
        x = (k - PANELS / 2) * PANEL
        s.box(x, .22, .06, .16, 1.86, .34, d.second)
        s.lathe(x, 2.18, .06, [(0, .13), (.16, .10), (.34, .001)], d.edge, 4, turn=.78)
    for k in range(PANELS):
        x, wet = (k + .5 - PANELS / 2) * PANEL, new(f'wet{k + 1}', first=.06 + .12 * k)
        face(wet, x - .92, x + .92, .24, 2.06, .158, '#5b4450', GLOSS)
        for line in range(LINES):
            y = 1.76 - line * .33
            for stage, z, lamp, letters, kind in ((s, .153, d.second, d.dark, 0), (wet, .166, '#ffd36b', '#b8fff0', GLOW)):
                name(stage, np.random.default_rng(100 * k + line), x - .80, x + .80, y, z, lamp, letters, kind)


def face(s, left, right, low, high, z, colour, kind=0):
    s.polygon([(left, low, z), (right, low, z), (right, high, z), (left, high, z)], colour, kind, .3)


def name(s, r, x, end, y, z, lamp, letters, kind):
    """A small lamp, followed by illegible letters."""
    s.polygon([(x + .05, y - .02, z), (x + .10, y + .08, z), (x + .05, y + .18, z), (x, y + .08, z)], lamp, kind, .6)
    x += .18
    for _ in range(r.integers(6, 11)):
        if x > end - .10:
            return
        for i in r.choice(len(STROKES), 3, replace=False):
            (a, b), (u, v) = STROKES[i]
            stroke(s, (x + a * .16, y + b * .17), (x + u * .16, y + v * .17), z, letters, kind)
        x += .15


def stroke(s, a, b, z, colour, kind, wide=.028):
    a, b = np.asarray(a), np.asarray(b)
    way = (b - a) / np.linalg.norm(b - a) * wide / 2
    side = np.array((-way[1], way[0]))
    s.polygon([(*p, z) for p in (a - way - side, b + way - side, b + way + side, a - way + side)], colour, kind, .5)


# --- the tailor's shadows ---

COAT = ((-.30, 0), (.30, 0), (.24, .62), (.46, .40), (.56, .52), (.26, .98), (.10, 1.04), (-.10, 1.04), (-.26, .98), (-.56, .52), (-.46, .40), (-.24, .62))
TROUSERS = ((-.26, 0), (-.06, 0), (0, .62), (.06, 0), (.26, 0), (.22, 1), (-.22, 1))
DRESS = ((-.46, 0), (.46, 0), (.16, .60), (.22, 1.02), (.08, .92), (-.08, .92), (-.22, 1.02), (-.16, .60))
COLUMN = ((-.26, 0), (.26, 0), (.26, .10), (.15, .16), (.12, 1.30), (.26, 1.40), (.26, 1.50), (-.26, 1.50), (-.26, 1.40), (-.12, 1.30), (-.15, .16), (-.26, .10))


def cloth(s, shape, x, y, z, size=1):
    """A flat piece of shadow cloth with a chalk seam along its edge."""
    p = [(x + a * size, y + b * size) for a, b in shape]
    for tri in ears(p):
        s.polygon([(*q, z) for q in tri], SHADOW)
    for i, (a, b) in enumerate(zip(p, p[1:] + p[:1])):
        if i % 2 == 0:
            stroke(s, a, b, z + .006, SEAM, 0, .014)


def ears(points):
    """Triangulates a simple, counter-clockwise outline by ear clipping."""
    p, out = list(points), []
    turn = lambda a, b, c: (b[0] - a[0]) * (c[1] - a[1]) - (b[1] - a[1]) * (c[0] - a[0])
    while len(p) > 3:
        for i in range(len(p)):
            a, b, c = p[i - 1], p[i], p[(i + 1) % len(p)]
            if turn(a, b, c) > 1e-9 and not any(turn(a, b, q) >= 0 and turn(b, c, q) >= 0 and turn(c, a, q) >= 0 for q in p if q not in (a, b, c)):
                out.append((a, b, c))
                del p[i]
                break
        else:
            break
    return [*out, tuple(p)]


def line_of(*shapes):
    """A washing line with the shadows of clothes on it."""
    def make(new, d):
        s, wide = new(), 1.25 * len(shapes)
        for x in (-wide / 2, wide / 2):
            s.box(x, 0, 0, .26, .10, .26, d.dark)
            s.beam((x, 0, 0), (x, 2.5, 0), .09, d.second)
            s.beam((x - .2, 2.36, 0), (x + .2, 2.36, 0), .07, d.dark)
        hang = lambda x: 2.36 - .20 * (1 - (2 * x / wide) ** 2)
        at = np.linspace(-wide / 2, wide / 2, 13)
        for a, b in zip(at, at[1:]):
            s.beam((a, hang(a), 0), (b, hang(b), 0), .025, d.edge)
        for k, shape in enumerate(shapes):
            x = (k + .5) * 1.25 - wide / 2
            top = max(b for _, b in shape)
            cloth(s, shape, x, hang(x) - top, .02)
            for side in (-.12, .12):
                s.box(x + side, hang(x) - .07, .03, .035, .12, .04, '#f0b429')
    return make


def blade(s, x, y, z, side, size):
    """Half a pair of shears that stands on its ring, crossed at (x, y)."""
    p = lambda a, b: (x + a * side * size, y + b * size)
    ring = np.arange(11) / 10 * 2 * np.pi
    s.band([p(-.62 + np.cos(k) * .34, -1.36 + np.sin(k) * .40) for k in ring], [p(-.62 + np.cos(k) * .22, -1.36 + np.sin(k) * .28) for k in ring], z, .12 * size, '#c9473c')
    s.beam((*p(-.46, -1.0), z), (*p(0, 0), z), .15 * size, '#c9473c')
    s.beam((*p(-.04, -.1), z), (*p(.52, 1.5), z), .24 * size, STEEL, GLOSS, .02)


def shears(new, size, y, z, x=0):
    for side, name_ in ((1, 'left'), (-1, 'right')):
        blade(new(name_, turn=(0, 0, side * 19), pivot=(x, y, z + side * .07)), x, y, z + side * .07, side, size)


def cut_shadow(new, d):
    """A pair of shears cuts off a pillar's shadow."""
    s = new()
    s.box(0, 0, -1.9, .66, .14, .66, d.dark)
    s.lathe(0, .14, -1.9, [(0, .25), (.08, .19), (1.9, .16), (1.98, .28), (2.12, .28)], d.edge, 8)
    lying = new('lying', last=.5)
    lying.polygon([(-.2, .014, -1.6), (2.3, .014, 1.35), (3.0, .014, 1.35), (.26, .014, -1.75)], SHADOW)
    lying.polygon([(2.0, .014, 1.35), (2.0, .014, 1.55), (3.3, .014, 1.55), (3.3, .014, 1.35)], SHADOW)
    cloth(new('gone', move=(0, 6, 0), first=.5), COLUMN, 1.2, -3, -1.2, 1.3)
    shears(new, .62, 1.0, -1.5, .9)


def shear_gate(new, d):
    """Shears so large that they look like a gate from afar."""
    shears(new, 1.7, 2.95, -2.0)


# --- tea, the fallen road ---

def tea_table(new, d):
    """Four stools, three of them empty. The tea in the glass goes down, sip by sip."""
    s = new()
    s.box(0, 0, 0, .34, .74, .34, '#8a5a3c')
    s.lathe(0, .74, 0, [(0, .95), (.09, 1.0), (.12, .96)], '#a8704a', 10, deep=.6)
    for x in (-1.9, -1.3, 1.3, 1.9):
        s.lathe(x, 0, .1 if abs(x) < 1.5 else -.1, [(0, .14), (.34, .10), (.36, .26), (.46, .26)], '#c9473c', 8)
    s.lathe(-.48, .86, 0, [(0, .20), (.10, .27), (.30, .23), (.40, .10), (.46, .03)], '#3fa7a0', 9, GLOSS)
    s.beam((-.28, .98, 0), (-.04, 1.24, 0), .07, '#3fa7a0', GLOSS, .04)
    s.lathe(.40, .86, 0, [(0, .30), (.04, .32)], '#f6efdc', 10)
    for side in (-.24, .24):
        s.box(.40 + side, .90, 0, .035, .80, .30, '#dff4f4', GLOSS)
    s.box(.40, .90, -.15, .48, .80, .02, '#dff4f4', GLOSS)
    tea = new('tea', pivot=(.40, .92, 0), end=(1, .04, 1))
    tea.box(.40, .92, 0, .44, .72, .26, '#ff9a3c', GLOW)


def broken_span(new, d):
    """Two pillars and what is left of the road above."""
    s = new()
    for x in (-1.9, 1.5):
        s.box(x, 0, 0, .60, 2.9, .50, d.second, STRATA, taper=.86)
        s.box(x, 2.9, 0, 1.2, .24, .9, d.dark)
    s.box(-1.5, 3.14, 0, 3.3, .26, 1.2, d.main)
    s.box(-1.5, 3.40, .56, 3.3, .14, .07, d.edge)
    s.box(1.7, 3.14, 0, 1.4, .26, 1.2, d.main)
    s.box(1.7, 3.40, .56, 1.4, .14, .07, d.edge)
    for x, y in ((.15, 3.2), (.35, 3.1), (.95, 3.22), (2.45, 3.2)):
        s.beam((x, y, .3), (x + .25, y - .3, .35), .03, '#5b4450')
    s.box(.62, 0, .3, 1.3, .24, .9, d.main, tilt=.42)
    s.rock(-.5, .3, .7, .35, d.second)


def spool(new, d):
    """A spool of thread with a needle."""
    s = new()
    for y in (0, 2.5):
        s.lathe(0, y, 0, [(0, 1.25), (.08, 1.35), (.30, 1.35), (.36, 1.2)], '#b9794a', 14)
    for k in range(9):
        s.lathe(0, .36 + k * .238, 0, [(0, .86), (.05, .95), (.18, .95), (.238, .86)], ('#33264d', '#41305f')[k % 2], 14)
    s.beam((.9, 0, .9), (1.9, 4.3, .5), .11, STEEL, GLOSS, .07)
    s.beam((1.9, 4.2, .5), (.95, 2.0, .6), .03, SHADOW)


PARTS = {'shade': shade, 'name_wall': name_wall, 'shadow_line': line_of(COAT, TROUSERS, DRESS, COAT), 'shadow_line_pillar': line_of(DRESS, COLUMN, TROUSERS),
         'cut_shadow': cut_shadow, 'shear_gate': shear_gate, 'tea_table': tea_table, 'broken_span': broken_span, 'spool': spool}
