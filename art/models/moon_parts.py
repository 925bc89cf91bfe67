"""Pieces for the levels on the moon: dark halls, the giant hand, a tea table."""
import numpy as np
from stage import GLOSS, GLOW, rgb

STEEL, SHADE, TRIM, LAMP, COLD = '#8793ad', '#6f7b96', '#4a5368', '#fff1cc', '#63d2ff'
SKIN, FOLD, CUFF, NAIL, EMBER, HEAT = '#6a6784', '#7b7796', '#7a2f3a', '#d9cbb0', '#ff5a3a', '#ffb04a'


# --- dark halls ---

BAY = 2.0


def hall(new, d):
    """Three bays of a hall for ships, 6 long, behind the lane. Its lamps come on one after the other."""
    s, back = new(), -2.55
    s.box(0, 0, back, 6, 6.2, .20, SHADE)
    s.box(0, 0, back + .16, 6, .34, .20, TRIM)
    s.box(0, 4.55, back + .18, 6, .22, .26, TRIM)
    s.box(0, 5.95, back + .5, 6, .34, 1.3, TRIM)
    for k in (-1, 1):
        for y, h in ((.34, .9), (4.85, 1.0)):
            s.box(k * 3 - k * .02, y, back + .3, .07, h, .5, STEEL)
    for k in range(3):
        x, lit = (k - 1) * BAY, new(f'lit{k + 1}', first=.1 + .3 * k)
        s.box(x - BAY / 2, 0, back + .36, .26, 5.95, .52, STEEL)                # ribs that lean over the lane
        s.beam((x - BAY / 2, 4.6, back + .5), (x - BAY / 2, 6.1, back + 1.5), .24, STEEL)
        s.box(x, 4.28, back + .55, 1.05, .14, .42, TRIM)                        # the lamp, dark
        lit.box(x, 4.20, back + .55, .95, .09, .36, LAMP, GLOW)
        z = back + .115
        (ship, crates, gate)[k](s, x, back + .2)
        for a, b, lift, c in ((.52, .80, 0, '#76829f'), (.30, .50, .004, '#8c97b2')):     # its light on the wall
            lit.polygon([(x - a, 4.18, z + lift), (x - b, .36, z + lift), (x + b, .36, z + lift), (x + a, 4.18, z + lift)], c, GLOW, .02)
        for y in (4.95, 5.2):
            for a in np.arange(-.6, .7, .3):
                lit.box(x + a, y, back + .12, .16, .10, .03, COLD if y < 5 else LAMP, GLOW)


def ship(s, x, z):
    """A parked ship."""
    s.lathe(x, .34, z + .25, [(0, .52), (.08, .48)], TRIM, 8)
    s.lathe(x, .52, z + .25, [(0, .18), (.16, .30), (1.5, .30), (2.1, .20), (2.6, .01)], '#eef1f6', 10)
    s.lathe(x, 1.0, z + .25, [(0, .31), (.16, .31)], '#e8573f', 10)
    s.lathe(x, 1.7, z + .25, [(0, .305), (.12, .30)], '#2c3a55', 10, GLOSS)
    for side in (-1, 1):
        s.beam((x + side * .26, 1.05, z + .25), (x + side * .58, .44, z + .3), .16, '#e8573f', end=.05)


def crates(s, x, z):
    for i, (a, y, w) in enumerate(((-.42, .34, .58), (.24, .34, .66), (-.10, .92, .56), (.40, 1.0, .40), (-.14, 1.48, .44))):
        s.box(x + a, y, z + .2, w, w * .94, .5, ('#c9a15e', '#5f87a8', '#b3bbca')[i % 3])
        s.box(x + a, y + w * .40, z + .2, w + .02, .07, .52, TRIM)


def gate(s, x, z):
    """A round door, shut."""
    s.lathe(x, .34, z + .02, [(0, .001), (.001, .7)], TRIM, 4)
    ring = [(x + np.cos(a) * .78, 1.35 + np.sin(a) * .95) for a in np.linspace(0, 2 * np.pi, 13)]
    s.band(ring[::-1], [(x + (a - x) * .80, 1.35 + (b - 1.35) * .80) for a, b in ring][::-1], z, .20, STEEL)
    s.polygon([(x + (a - x) * .82, 1.35 + (b - 1.35) * .82, z - .02) for a, b in ring[:-1]], TRIM)
    for a in (-.3, 0, .3):
        s.box(x + a, .72, z + .02, .05, 1.25, .06, SHADE)
    s.box(x, 1.22, z + .05, .34, .24, .08, '#e8573f')


# --- the hand ---

def limb(s, points, wide, colour=SKIN, flat=1.0):
    """A bent, faceted limb; wide is its thickness at each point."""
    rings, sides = [], 7
    p = [np.asarray(q, float) for q in points]
    for i, (at, w) in enumerate(zip(p, wide)):
        way = p[min(i + 1, len(p) - 1)] - p[max(i - 1, 0)]
        way /= np.linalg.norm(way)
        u = np.cross(way, (1, 0, 0) if abs(way[0]) < .8 else (0, 1, 0))
        u /= np.linalg.norm(u)
        v = np.cross(way, u)
        rings.append([at + u * np.cos(a) * w / 2 * flat + v * np.sin(a) * w / 2 for a in np.arange(sides) / sides * 2 * np.pi + .3])
    for n, (low, high) in enumerate(zip(rings, rings[1:])):
        for i in range(sides):
            j = (i + 1) % sides
            c = rgb(colour) * [*[(.92, 1.06, .99)[(i + n) % 3]] * 3, 1]
            s.polygon([low[i], low[j], high[j], high[i]], c)
    s.polygon(rings[0][::-1], colour)
    s.polygon(rings[-1], colour)


def claw(s, a, b, w):
    s.beam(a, b, w, NAIL, end=.02)


def slapping_hand(new, d):
    """It reaches over the horizon and comes down flat; its middle lies on (0, 0, 0)."""
    s = new()
    limb(s, [(0, .50, -1.25), (0, .66, -.70), (0, .70, .0), (0, .60, .34)], [.95, 1.70, 1.95, 1.55], flat=.42)
    for x, out, long in ((-.72, -1.16, .86), (-.25, -.42, 1.06), (.25, .40, 1.06), (.72, 1.12, .90)):
        knee, tip = np.array((x + (out - x) * .5, .88, .25 + long * .45)), np.array((out, .17, .30 + long))
        limb(s, [(x, .64, .10), knee, tip], [.50, .48, .34])
        s.lathe(x, .82, .10, [(0, .20), (.12, .16), (.16, .05)], FOLD, 6)
        s.beam((x, .93, .02), knee + (0, .24, 0), .06, EMBER, GLOW, .03, .6)
        claw(s, tip + (0, .06, .02), tip + (out * .08, -.14, .34), .24)
    limb(s, [(-.70, .55, -.65), (-1.35, .66, -.35), (-1.66, .18, .10)], [.62, .50, .32])
    claw(s, (-1.66, .22, .08), (-1.80, .02, .42), .22)
    arm = [(0, .50, -1.10), (.10, 1.45, -1.75), (.35, 3.2, -2.45), (1.0, 9.5, -4.6)]
    limb(s, arm, [.95, 1.05, 1.45, 2.1])
    for k, (a, b) in enumerate(zip(arm[1:], arm[2:])):
        a, b = np.array(a), np.array(b)
        limb(s, [a + (b - a) * .10, a + (b - a) * (.30 - .14 * k)], [1.40 + .35 * k, 1.55 + .35 * k], CUFF)
        s.beam(a + (b - a) * .34 + (0, 0, .62 + .2 * k), a + (b - a) * .9 + (0, 0, .75 + .3 * k), .08, EMBER, GLOW, .03, .6)


def raised_arm(new, d):
    """The forearm out of the ground, and a palm that holds a light; 7 high. Its knuckles lie at (x, 7.0, .3)."""
    s = new()
    for a in np.arange(9) / 9 * 2 * np.pi:
        s.rock(np.cos(a) * 1.3, np.sin(a) * .8, .9, .55, '#8d92a4')
    limb(s, [(0, -.2, 0), (0, 1.6, 0), (0, 3.4, 0), (0, 4.4, 0)], [1.9, 1.75, 1.35, 1.25])
    limb(s, [(0, .7, 0), (0, 1.5, 0)], [2.15, 2.05], CUFF)
    limb(s, [(0, 2.9, 0), (0, 3.3, 0)], [1.62, 1.56], CUFF)
    limb(s, [(0, 4.2, 0), (0, 5.0, 0), (0, 6.2, 0), (0, 7.1, 0)], [1.3, 2.3, 2.75, 2.5], flat=.40)
    for x in (-.3, .35):
        s.beam((x, 1.7, .86), (x * .7, 2.8, .74), .08, EMBER, GLOW, .03, .6)


def held_light(new, d):
    """The light in the palm of the raised arm."""
    s = new()
    s.lathe(0, -.85, 0, [(0, .001), (.45, .62), (.95, .74), (1.35, .50), (1.75, .001)], HEAT, 8, GLOW, tag=.9)


def finger(new, d):
    """From the knuckle at (0, 0, 0) towards the camera."""
    s = new()
    limb(s, [(0, 0, -.12), (0, .10, .45), (0, .0, 1.02)], [.60, .62, .56])
    s.beam((0, .34, .0), (0, .33, .85), .07, EMBER, GLOW, .04, .6)


def fingertip(new, d):
    """From the second joint at (0, 0, 0) down."""
    s = new()
    limb(s, [(0, .12, 0), (0, -.65, .08), (0, -1.28, -.10)], [.56, .54, .38])
    claw(s, (0, -1.18, .05), (0, -1.62, -.16), .30)


def thumb(new, d):
    """From its root at (0, 0, 0) across the palm."""
    s = new()
    limb(s, [(-.1, 0, 0), (.75, .12, .20), (1.50, .42, .10)], [.66, .60, .40])
    claw(s, (1.42, .40, .16), (1.86, .62, .08), .28)


def cold_tea(new, d):
    """An untouched tea table for two."""
    s = new()
    s.lathe(0, 0, 0, [(0, .42), (.08, .38), (.12, .11), (.78, .11), (.82, .86), (.92, .90)], CUFF, 10, deep=.7)
    for x in (-1.35, 1.35):
        s.lathe(x, 0, 0, [(0, .30), (.10, .14), (.40, .14), (.46, .36), (.56, .36)], FOLD, 8)
        s.lathe(x * .36, .92, .1, [(0, .11), (.05, .20), (.24, .24)], '#e9e4f4', 9, GLOSS, roof=rgb('#7a5230'))
    s.lathe(0, .92, -.2, [(0, .16), (.08, .27), (.32, .24), (.44, .10), (.52, .03)], NAIL, 9, GLOSS)
    s.beam((.2, 1.08, -.2), (.48, 1.34, -.15), .07, NAIL, GLOSS, .04)


PARTS = {'cold_tea': cold_tea, 'hall': hall, 'slapping_hand': slapping_hand, 'raised_arm': raised_arm, 'held_light': held_light, 'finger': finger, 'fingertip': fingertip, 'thumb': thumb}
