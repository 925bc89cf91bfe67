"""Pieces for the levels under the sea: numbered houses, the queue at the old door, rooms between ribs, jellyfish, the serpent wall."""
import numpy as np
import town
from letters import write
from stage import GLOSS, GLOW, PLAIN, Stage, rgb

WARM, MINT, WEED, BONE, PALE = '#ffd36b', '#7dffd2', '#4f9a74', '#efe9d2', '#cfd0b8'


def pane(s, x, y, w, h, z, colour, kind=PLAIN, tag=.5):
    s.polygon([(x - w / 2, y, z), (x + w / 2, y, z), (x + w / 2, y + h, z), (x - w / 2, y + h, z)], colour, kind, tag)


def arch(s, x, y, w, h, z, colour, kind=PLAIN):
    """A rounded opening, drawn flat."""
    a = np.linspace(0, np.pi, 7)
    s.polygon([(x - w / 2, y, z), (x + w / 2, y, z), *((x + np.cos(k) * w / 2, y + h - w / 2 + np.sin(k) * w / 2, z) for k in a)], colour, kind, .5)


# --- numbered houses, and the hat that shows the way ---

def house(number):
    """A knee-high sunken house with its light still on. Its number stands on the roof."""
    def make(new, d):
        s, z = new(), .36
        wall, wide, high = ('#d9b99b', '#9fb2bd', '#c98f74', '#dcd5cb')[number % 4], 1.7 + .14 * (number % 2), .74 + .06 * (number % 3)
        s.box(0, -.05, 0, wide + .12, .14, .84, d.dark)
        s.box(0, .05, 0, wide, high - .05, .70, wall)
        s.box(0, high, 0, wide + .14, .06, .84, d.edge, roof=rgb('#5fae86'))
        town.hanging(s, 0, high + .01, .43, wide + .1, .24)
        arch(s, 0, .05, .26, .44, z, d.dark)
        for k, x in enumerate(np.linspace(-.62, .62, 4)):
            lit = k == number % 4
            pane(s, x, .26, .24, .28, z, d.dark)
            pane(s, x, .285, .18, .23, z + .006, WARM if lit else '#2f5f6c', GLOW if lit else PLAIN)
            s.box(x, .23, z + .02, .28, .03, .06, d.edge)
        for x in (-.34, .34):
            s.beam((x, high, -.1), (x, high + .95, -.1), .05, d.dark)
        s.box(0, high + .14, -.08, .92, .88, .08, d.dark)
        s.box(0, high + .18, -.05, .82, .80, .06, '#2b5b66')
        write(s, str(number), 0, high + .27, .60, -.012, WARM, GLOW, .22)
        for x, h, c in ((-.74, .24, '#ff7f6b'), (.72, .30, '#f7b24c')):
            town.coral(s, x, .1, h, c)
        for k in range(5):
            town.weed(s, -wide / 2 + .15 + k * .36, .47, .16 + .05 * (k % 3))
    return make


def hat(new, d):
    """A floating hat that shows the hero the way."""
    s, a = new(), np.arange(14) / 14 * 2 * np.pi
    s.lathe(0, 0, 0, [(0, .52), (.05, .62), (.10, .56), (.22, .30), (.30, .07)], '#12b3c7', 14, GLOSS)
    s.lathe(0, -.07, 0, [(0, .24), (.07, .55)], '#ff8468', 14)
    s.lathe(0, .075, 0, [(0, .607), (.022, .597)], '#ffffff', 14, GLOW, tag=.2)
    for side in (-1, 1):
        s.beam((side * .10, .22, .10), (side * .26, .48, .05), .06, '#fff6ee', end=.045)
        s.beam((side * .26, .48, .05), (side * .60, .60, -.05), .045, '#fff6ee', end=.01)
    for k in a[::2]:
        s.lathe(np.cos(k) * .46, -.09, np.sin(k) * .46, [(0, .001), (.035, .035), (.07, .001)], '#fff27a', 4, GLOW)


# --- the queue at the old door ---

def old_bell(new, d):
    """An old reception bell on its counter."""
    s = new()
    s.box(0, 0, 0, 1.5, .62, .5, '#8a5a3c')
    s.box(0, .62, 0, 1.66, .08, .62, '#c9a36b')
    town.hanging(s, -.62, .64, .32, .4, .3)
    s.box(0, .08, .255, 1.0, .44, .02, '#70472f')
    s.lathe(.1, .70, .06, [(0, .26), (.04, .27), (.05, .20)], '#39465a', 10)
    s.lathe(.1, .75, .06, [(0, .23), (.08, .22), (.17, .14), (.21, .04)], '#ffc93f', 10, GLOSS)
    s.lathe(.1, .96, .06, [(0, .03), (.05, .03)], '#fff6e0', 6)
    write(s, 'RING', .06, .19, .24, .272, '#f6e3b8', PLAIN, .2)


def ticket_window(new, d):
    """The booth that hands out the first ticket."""
    s = new()
    s.box(0, 0, 0, 1.5, .10, .8, d.dark)
    s.box(0, .10, -.05, 1.36, 1.62, .62, '#b5523f')
    for x in (-.66, .66):
        s.box(x, .10, .04, .10, 1.62, .62, '#f0d9a8')
    s.box(0, 1.72, 0, 1.66, .10, .86, '#f0d9a8')
    for k in range(7):
        x = -.78 + k * .223
        s.polygon([(x, 1.46, .60), (x + .223, 1.46, .60), (x + .223, 1.72, .44), (x, 1.72, .44)], ('#d8483c', '#fff6e0')[k % 2])
    s.box(0, 1.82, .06, 1.24, .34, .10, d.dark)
    write(s, 'TICKETS', 0, 1.89, .20, .122, WARM, GLOW, .2)
    pane(s, 0, .74, .92, .66, .272, WARM, GLOW, .3)
    s.box(0, .66, .34, 1.06, .06, .20, '#f0d9a8')
    for x in np.linspace(-.46, .46, 5):
        s.box(x, .74, .285, .025, .66, .02, '#6d3a2c')
    ticket = new('ticket', move=(0, -.10, .34), grow=(.3, .3, 1))
    ticket.box(0, .22, .30, .62, .42, .02, '#fff6e0')
    for x in (-.31, .31):
        ticket.box(x, .40, .30, .05, .06, .03, '#b5523f')
    write(ticket, '1', 0, .28, .30, .315, '#d8483c', PLAIN, .22)
    town.hanging(s, .3, 1.74, .45, .7, .2)


def queue_rail(new, d):
    """Brass posts and ropes for a queue, with a forgotten suitcase and umbrella."""
    s, posts = new(), np.linspace(-2.6, 2.6, 5)
    for x in posts:
        s.lathe(x, 0, 0, [(0, .20), (.05, .18), (.07, .05), (.86, .05), (.90, .11), (1.0, .09), (1.04, .02)], '#d9a441', 8, GLOSS)
    for x, y in zip(posts, posts[1:]):
        hang = [np.array((x + (y - x) * t, .86 - .30 * np.sin(t * np.pi), 0)) for t in np.linspace(0, 1, 7)]
        for p, q in zip(hang, hang[1:]):
            s.beam(p, q + (q - p) * .1, .075, '#c9473c')
    s.box(-1.9, 0, .1, .62, .42, .22, '#8a5a3c')
    s.box(-1.9, .42, .1, .18, .05, .06, '#39465a')
    s.box(-1.9, .16, .215, .64, .05, .02, '#e0b87a')
    s.beam((1.2, .02, .12), (1.62, .92, .02), .05, '#39465a')
    s.beam((1.26, .14, .12), (1.52, .72, .05), .15, '#5f6fb0', end=.05)
    town.weed(s, -.6, .1, .5)
    town.weed(s, .4, -.1, .7)


def number_board(new, d):
    """The board that shows the next number: still 000."""
    s = new()
    for x in (-.62, .62):
        s.box(x, 0, 0, .22, .08, .22, d.dark)
        s.beam((x, 0, 0), (x, 1.62, 0), .08, d.dark)
    s.box(0, 1.10, 0, 1.66, .92, .14, d.dark)
    s.box(0, 1.16, .04, 1.54, .80, .08, '#1f3f48')
    write(s, 'NEXT', 0, 1.74, .15, .085, '#bfe9da', PLAIN, .2)
    write(s, '000', 0, 1.24, .42, .085, '#ff9a5a', GLOW, .17)
    town.hanging(s, .5, 2.03, .09, .6, .2)


def last_door(new, d):
    """The door that opens for ticket number 1."""
    s = new()
    for x in (-1.62, 1.62):
        s.box(x, 0, 0, .56, 2.55, .62, d.main)
        s.box(x, 0, .04, .70, .24, .72, d.dark)
        s.box(x, 2.55, 0, .72, .14, .74, d.edge)
        s.lathe(x, 1.74, .40, [(0, .05), (.06, .12), (.24, .12), (.32, .02)], WARM, 6, GLOW)
    s.box(0, 2.55, 0, 3.0, .62, .56, d.second)
    s.box(0, 3.17, 0, 3.9, .12, .74, d.edge)
    for x in (-1.4, 1.4):
        town.hanging(s, x, 3.18, .39, .9, .34)
    s.box(0, 2.60, .29, 1.5, .50, .05, '#1f3f48')
    write(s, 'NO', -.30, 2.70, .30, .32, '#bfe9da', PLAIN, .18)
    write(new('zero', last=.5), '0', .38, 2.70, .30, .325, '#5f8f92', PLAIN, .2)
    write(new('one', first=.5), '1', .38, 2.70, .30, .325, WARM, GLOW, .22)
    pane(s, 0, 0, 2.7, 2.55, -.20, '#c8fff0', GLOW, .25)
    for side, name in ((-1, 'left'), (1, 'right')):
        leaf = new(name, turn=(0, -78 * side, 0), pivot=(side * 1.34, 0, .05))
        leaf.box(side * .68, 0, .05, 1.32, 2.52, .12, '#7a5a44')
        for y in (.10, 1.18, 2.26):
            leaf.box(side * .68, y, .06, 1.34, .14, .15, '#39465a')
        for x in (.34, 1.02):
            leaf.box(side * x, .3, .115, .05, 1.9, .02, '#5f4434')
        leaf.lathe(side * .14, 1.30, .16, [(0, .001), (.07, .07), (.14, .001)], '#ffc93f', 6, GLOSS)


# --- rooms between the ribs, with tenants ---

def rib(s, x, width, high=3.55):
    """From the spine out and down to the ground, all of it behind the lane."""
    line = [np.array((x + .25 * t, high * np.cos(t * np.pi / 2) ** .8, -1.75 - 1.15 * np.sin(t * np.pi) ** .9 + .25 * t)) for t in np.linspace(0, 1, 10)]
    for i, (p, q) in enumerate(zip(line, line[1:])):
        w = width * (.7 + .5 * np.sin((i + 1) / 10 * np.pi))
        s.beam(p, q + (q - p) * .06, w, (BONE, '#e4ddc4')[i % 2], end=w)


def rib_room(new, d):
    """11 long: a thick rib at each end, thin ones between, and the spine above."""
    s = new()
    rib(s, -5.5, .42)
    for x in (-3.3, -1.1, 1.1, 3.3):
        rib(s, x, .20, 3.5)
    for x in np.arange(-5.3, 5.5, .9):
        s.lathe(x, 3.42, -1.8, [(0, .20), (.12, .30), (.34, .30), (.46, .18)], PALE, 7)
        s.beam((x + .45, 3.64, -1.8), (x + .9, 3.64, -1.8), .22, BONE)
        s.beam((x, 3.80, -1.8), (x + .16, 4.5, -1.8), .15, BONE, end=.03)


NAMES = 'GRUM', 'OOZE', 'NIX', 'BOLP', 'MUSK', 'ZAZZ'
ROOMY = 1.28                 # scale of the doors, for tenants with horns


def tenant(i):
    """A tenant's door with a round window and a name plate. After the tenant has left, the light is off and the plate says so."""
    def make(new, d):
        s, wood = new(), ('#a8654f', '#5f87a8', '#7a9a5a', '#b98a58', '#8a6a9f', '#c98f74')[i]
        s.box(0, 0, 0, 1.06, .08, .5, d.dark)
        s.box(0, .08, -.04, .96, 1.22, .34, d.main)
        s.lathe(0, 1.28, -.04, [(0, .56), (.16, .46), (.30, .16)], d.second, 8, deep=.5)
        arch(s, -.14, .08, .48, .86, .142, d.dark)
        arch(s, -.14, .08, .40, .80, .150, wood)
        s.lathe(.0, .42, .17, [(0, .001), (.035, .035), (.07, .001)], '#ffc93f', 5, GLOSS)
        s.lathe(.30, .48, .14, [(0, .12), (.02, .12)], d.dark, 8)
        ring = [(.30 + np.cos(k) * .13, .56 + np.sin(k) * .13) for k in np.arange(10) / 10 * 2 * np.pi]
        s.polygon([(x, y, .146) for x, y in ring], '#24414a')
        light = new('light', last=.5)
        light.polygon([(.30 + (x - .30) * .8, .56 + (y - .56) * .8, .152) for x, y in ring], WARM, GLOW, .5)
        plate = new('plate', turn=(180, 0, 0), pivot=(0, 1.22 * ROOMY, .26 * ROOMY))
        plate.box(0, 1.06, .26, 1.02, .32, .04, '#fff6e0')
        write(plate, NAMES[i], 0, 1.13, .18, .283, '#39465a', PLAIN, .18)
        back = Stage()
        pane(back, 0, 1.07, 1.0, .30, .282, '#14584a')
        write(back, 'VACANT', 0, 1.14, .16, .287, MINT, GLOW, .2)
        copy_turned(plate, back, 1.22, .26)
        for stage in (s, light, plate):
            for row in stage.rows:
                row[:, :3] *= ROOMY
    return make


def copy_turned(s, other, y, z):
    """The polygons of another stage, turned by half a circle around a line along x."""
    for row in other.rows:
        s.polygon(row[:, :3] * (1, -1, -1) + (0, 2 * y, 2 * z), row[0, 5:9], row[0, 3], row[0, 4])


def great_skull(new, d):
    """The skull of the skeleton that the ribs belong to."""
    s, z = new(), 0
    s.lathe(0, .9, -.4, [(0, 2.3), (.7, 2.9), (1.9, 2.7), (2.9, 1.7), (3.3, .5)], BONE, 11, rough=.05, deep=.45)
    s.box(-.2, .1, -.2, 4.9, 1.0, 1.2, PALE, taper=1.1)
    for x in np.arange(-2.2, 2.2, .48):
        s.lathe(x, .02, .48, [(0, .001), (.42, .15), (.62, .17)], '#fffaf0', 5)
        s.lathe(x + .24, .72, .56, [(0, .17), (.42, .10), (.60, .001)], '#fffaf0', 5)
    for x, r in ((-1.15, .58), (1.05, .62)):
        a = np.arange(9) / 9 * 2 * np.pi
        s.polygon([(x + np.cos(k) * r, 2.35 + np.sin(k) * r * .9, .92) for k in a], '#12303c')
        s.polygon([(x + np.cos(k) * r * .34, 2.30 + np.sin(k) * r * .32, .94) for k in a], WARM, GLOW, .4)
    for x in (-.22, .16):
        s.polygon([(x - .10, 1.35, .93), (x + .12, 1.35, .93), (x + .02, 1.75, .93)], '#12303c')


# --- a road of jellyfish ---

LIGHT, RIM = '#c9b4ff', '#ff9fd6'
town_walls = ['#9fb7a6', '#b8b89a', '#86a6a4', '#a99d8c', '#7f9c9c']


def jelly_floor(new, d):
    """A jellyfish as wide as a town square; the hero stands on it."""
    s, n, long, near, far = new(), 44, 13.5, 2.6, -3.5
    a = np.arange(n + 1) / n * 2 * np.pi
    soft = lambda c: np.sign(c) * abs(c) ** .6                       # nearly square
    at = lambda k, share, y: (soft(np.cos(k)) * long * share, y, -soft(np.sin(k)) * (near - far) / 2 * share + (near + far) / 2)
    rings = ((0, .022), (.34, .022), (.62, .020), (.86, .012), (1.0, -.12))
    for (r0, y0), (r1, y1), c in zip(rings, rings[1:], ('#a58bf0', '#8f74e6', '#7a5fd8', '#5f47bd')):
        for i in range(n):
            tone = rgb(c) * [*[1.06 if i % 4 < 2 else .94] * 3, 1]
            p = [at(a[i], r0, y0), at(a[i], r1, y1), at(a[i + 1], r1, y1), at(a[i + 1], r0, y0)]
            s.polygon(p if r0 else p[1:], tone, GLOSS if r0 > .5 else PLAIN)
    for i in range(0, n, 4):                                         # veins of light
        for r0, r1 in ((.12, .40), (.46, .82)):
            p, q = np.array(at(a[i], r0, .028)), np.array(at(a[i], r1, .028))
            side = np.array((-(q - p)[2], 0, (q - p)[0])) / np.linalg.norm(q - p) * .035
            s.polygon([p - side, q - side, q + side, p + side][::-1], LIGHT, GLOW, .2)
            s.polygon([p - side, q - side, q + side, p + side], LIGHT, GLOW, .2)
    frill = new('frill', move=(0, .10, 0))
    for i in range(n):
        p, q = np.array(at(a[i], .985, -.06)), np.array(at(a[i + 1], .985, -.06))
        if p[2] > 1.4 and q[2] > 1.4:
            continue                                                 # keep the view of the fighters free
        m = (p + q) / 2 + ((.10 * np.sign(p[0])), .34 if i % 2 else .24, -.10)
        for tri in ([p, q, m], [q, p, m]):
            frill.polygon(tri, RIM if i % 2 else '#ffc9e6', GLOW, .25)
        if i % 2:
            frill.lathe(*m, [(0, .001), (.07, .07), (.14, .001)], '#fff0c4', 5, GLOW, tag=.5)


def small_jelly(new, d):
    """A small jellyfish that lights the road."""
    s = new()
    s.lathe(0, 0, 0, [(0, .44), (.07, .50), (.22, .42), (.36, .24), (.41, .04)], '#a86ff5', 10, GLOSS)
    s.lathe(0, -.05, 0, [(0, .40), (.05, .45)], '#ffe7c4', 10, GLOW, tag=.4)
    strings = new('strings', turn=(0, 0, 7))
    for k in np.arange(6) / 6 * 2 * np.pi:
        p = np.array((np.cos(k) * .28, 0, np.sin(k) * .24))
        for i in range(4):
            q = p + (.05 * np.sin(i * 1.4 + k), -.17, 0)
            strings.beam(p, q, .04 - .007 * i, LIGHT if i % 2 else '#a86ff5', end=.033 - .007 * i)
            p = q


def diving_bell(new, d):
    """An old diving bell on a chain."""
    s = new()
    s.lathe(0, 0, 0, [(0, .62), (.08, .68), (.16, .62), (.9, .56), (1.25, .36), (1.36, .12)], '#b9863f', 10, GLOSS)
    for y in (.2, .86):
        s.lathe(0, y, 0, [(0, .64 - y * .06), (.07, .64 - y * .06)], '#6d4a24', 10)
    a = np.arange(10) / 10 * 2 * np.pi
    s.polygon([(np.cos(k) * .25, .56 + np.sin(k) * .25, .63) for k in a], '#6d4a24')
    s.polygon([(np.cos(k) * .18, .56 + np.sin(k) * .18, .64) for k in a], WARM, GLOW, .5)
    for i in range(14):
        s.box(0, 1.36 + i * .22, 0, .10 if i % 2 else .04, .20, .04 if i % 2 else .10, '#39465a')
    town.hanging(s, 0, .2, .64, .7, .22)


def depths(new, d):
    """What lies below a drowned town: pipes, cellars, old bones, and at last a hole with a sky in it. 30 wide, 15 deep."""
    s, r, z = new(), np.random.default_rng(8), 0
    s.flat(-17, 17, -40, .2, -.03, '#9fb39a')
    for top, low, c in ((0, -1.3, '#5f7f84'), (-1.3, -3.9, '#4d6f7a'), (-3.9, -6.6, '#3f5f74')):
        for x in np.arange(-17, 17, 1.0):
            for y in np.arange(low, top - .01, .65):
                w = r.uniform(.94, 1.0)
                s.box(x + .5 + .5 * (round(y / .65) % 2), y, z - r.uniform(0, .12), w, .62, .5, rgb(c) * [*[r.uniform(.88, 1.1)] * 3, 1])
    for y, w, c in ((-.42, .17, '#c9694a'), (-.80, .11, '#d9b99b')):
        s.beam((-17, y, .36), (17, y, .36), w, c)
        for x in np.arange(-16, 17, 2.6):
            s.box(x, y - w * .8, .36, .14, w * 1.6, w * 1.6, '#39465a')
    for k, x in enumerate(np.arange(-15, 16, 2.5)):                  # cellars, some still lit
        lit = k % 3 != 1
        arch(s, x, -3.5, 1.5, 1.75, .262, '#24414a')
        arch(s, x, -3.42, 1.28, 1.56, .270, '#ffb95e' if lit else '#2f5562', GLOW if lit else PLAIN)
        if lit:
            for side in (-.32, .05, .36):
                h = r.uniform(.3, .7)
                s.lathe(x + side, -3.42, .30, [(0, .10), (h * .5, .13), (h, .06)], '#6d3a2c', 6)
        s.box(x, -3.62, .30, 1.7, .10, .14, '#8fb0a6')
    for x, size in ((-9, 1), (2, 1.25), (11, .9)):                   # bones, curled up in the clay
        a = np.linspace(0, 4.6, 15)
        line = [np.array((x + np.cos(k) * size * (1.1 - .18 * k), -5.3 + np.sin(k) * size * (.95 - .16 * k), .30)) for k in a]
        for p, q in zip(line, line[1:]):
            s.beam(p, q, .15 * size, BONE, end=.13 * size)
            s.beam((p + q) / 2, (p + q) / 2 + (p - (x, -5.3, .30)) * .30, .07 * size, PALE, end=.02)
    for x in np.arange(-15.4, 16, 3.1):
        row = Stage(int(x * 10) + 200)
        row.walls = town_walls
        town.drowned_blocks(row)
        for p in row.rows:
            s.polygon(p[:, :3] + (x, 0, .55), p[0, 5:9], p[0, 3], p[0, 4])
    sky(s, r)


def sky(s, r):
    """The torn lower edge of the ground, with stars and a dawn sky below it."""
    top, z = -6.4, -.6
    heights, tones = (-16, -13.9, -12.6, -11.2, -9.4, top), np.array([rgb(c) for c in ('#ffb45a', '#ff9a6a', '#f5709a', '#8f5fe6', '#3f50c9', '#1a2468')])
    for low in np.arange(-16, top, .4):
        c = [np.interp(low, heights, tones[:, k]) for k in range(4)]
        s.polygon([(-17, low, z), (17, low, z), (17, low + .41, z), (-17, low + .41, z)], c, GLOW, .6)
    for _ in range(90):
        x, y, w = r.uniform(-16, 16), r.uniform(-11.5, -6.9), r.uniform(.02, .06)
        s.polygon([(x, y - w, z + .02), (x + w, y, z + .02), (x, y + w, z + .02), (x - w, y, z + .02)], '#ffffff', GLOW, .5)
    a = np.arange(22) / 22 * 2 * np.pi
    for k, c in ((1.5, '#ffe0b0'), (1.1, '#fff6e0')):
        s.polygon([(np.cos(t) * k + 2, -13.3 + np.sin(t) * k, z + .03 + .01 * (k < 1.2)) for t in a], c, GLOW, .4)
    for x in np.arange(-17, 17, .8):                                 # teeth of rock hang into it
        h = r.uniform(.3, 1.5)
        s.lathe(x, -6.5 - h, 0, [(0, .001), (h * .6, .26), (h, .5)], ('#3f5f74', '#355168')[int(x) % 2], 5, rough=.08)


def sting(new, d):
    """Hangs down from a jellyfish and swings across the lane."""
    s = new()
    s.lathe(0, 3.5, 0, [(0, .50), (.08, .60), (.3, .5), (.46, .2)], '#d8487a', 10, GLOSS)
    arm = new('arm', turn=(0, 0, 76), pivot=(0, 3.5, 0))
    for k, x in enumerate((-.16, 0, .16)):
        p = np.array((x, 3.5, (k - 1) * .2))
        way = np.array((-np.sin(.66), -np.cos(.66), 0)) * .33
        for i in range(8):
            q = p + way + (.03 * np.sin(i * 1.7 + k), 0, 0)
            arm.beam(p, q, .085 - .006 * i, ('#ff6a55', '#ffd0b8')[i % 2], GLOW, .08 - .006 * i, .4)
            p = q


# --- the serpent that looks like a wall ---

SCALES, FINS = ('#4b4172', '#5a4f86', '#3c345f'), ('#36b6ea', '#f05cc0')      # the colours of the serpent monster


def scaly_wall(new, d):
    """A stretch of the serpent's body, 6 long. It looks like a wall, but breathes."""
    r, body = np.random.default_rng(4), new(end=(1, 1.05, 1.10))
    back = [(y, -.9 + .95 * np.sin(np.clip(y / 1.7, 0, 1) * np.pi) ** .7) for y in np.linspace(0, 1.7, 8)]
    for (y0, z0), (y1, z1) in zip(back, back[1:]):
        for x in np.arange(-3, 3, 1.0):
            body.polygon([(x, y0, z0), (x + 1, y0, z0), (x + 1, y1, z1), (x, y1, z1)], '#1f1a38')
    for row, t in enumerate(np.linspace(.10, .96, 8)):
        y, z = 1.7 * t, -.9 + .95 * np.sin(t * np.pi) ** .7
        lean = np.cos(t * np.pi) * .25
        for x in np.arange(-3, 2.99, .5):
            x += .25 * (row % 2) + .25
            c = rgb(SCALES[r.integers(3)]) * [*[r.uniform(.92, 1.08)] * 3, 1]
            body.polygon([(x - .25, y, z + .02), (x, y - .22, z + .10 - lean * .2), (x + .25, y, z + .02), (x, y + .16, z + .03)], c, GLOSS)
            body.polygon([(x - .05, y - .12, z + .09 - lean * .1), (x, y - .20, z + .105 - lean * .2), (x + .05, y - .12, z + .09 - lean * .1), (x, y, z + .05)], '#9a8ad0')
    for k, x in enumerate(np.arange(-2.7, 3, .75)):
        body.beam((x, 1.66, -.85), (x - .22, 2.12, -.9), .22, FINS[k % 2], end=.02)


def serpent_eye(new, d):
    """The serpent's eye, at the end of the wall that is its body."""
    s = new()
    s.lathe(0, .1, -.9, [(0, 1.1), (.5, 1.65), (1.3, 1.75), (2.0, 1.2), (2.35, .4)], SCALES[0], 11, GLOSS, rough=.04, deep=.62)
    for k in range(5):
        s.beam((-1.1 + k * .5, 2.1 - .12 * abs(k - 1.5), -.6), (-1.5 + k * .5, 2.75, -.8), .24, FINS[k % 2], end=.02)
    a = np.arange(16) / 16 * 2 * np.pi
    s.polygon([(np.cos(k) * .74, 1.32 + np.sin(k) * .50, .26) for k in a], '#141238')
    s.polygon([(np.cos(k) * .64, 1.32 + np.sin(k) * .42, .27) for k in a], '#ff9fe0', GLOW, .5)
    s.polygon([(np.cos(k) * .12, 1.32 + np.sin(k) * .40, .28) for k in a], '#1a1020')
    s.polygon([(np.cos(k) * .06 + .22, 1.50 + np.sin(k) * .06, .29) for k in a], '#ffffff', GLOW)
    for name, side in (('lid', 1), ('low', -1)):
        lid = new(name, pivot=(0, 1.32 + side * .56, .29), end=(1, .08, 1))
        p = [(np.cos(k) * .78, 1.32 + side * np.sin(k) * .56, .30) for k in np.linspace(0, np.pi, 10)]
        lid.polygon(p if side > 0 else p[::-1], SCALES[1], GLOSS)
        for x in (-.4, -.13, .14, .4):
            q = [(x - .13, 1.32 + side * .26, .312), (x, 1.32 + side * .10, .316), (x + .13, 1.32 + side * .26, .312), (x, 1.32 + side * .42, .312)]
            lid.polygon(q if side > 0 else q[::-1], SCALES[2], GLOSS)


PARTS = {**{f'house{i}': house(i) for i in range(1, 9)}, 'hat': hat, 'old_bell': old_bell, 'ticket_window': ticket_window, 'queue_rail': queue_rail, 'number_board': number_board, 'last_door': last_door,
         'rib_room': rib_room, **{f'tenant{i + 1}': tenant(i) for i in range(len(NAMES))}, 'great_skull': great_skull,
         'jelly_floor': jelly_floor, 'small_jelly': small_jelly, 'diving_bell': diving_bell, 'depths': depths, 'sting': sting,
         'scaly_wall': scaly_wall, 'serpent_eye': serpent_eye}
