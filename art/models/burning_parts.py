"""Pieces for the levels in the burning bay: quay lamps, the open stall, the leaning tower, the empty wheel."""
import numpy as np
import town
from letters import write
from stage import GLOSS, GLOW, PANES, PLAIN

IRON, WARM, FIRE, SOOT, SMOKE = '#4a4552', '#ffe9a8', '#ff8a2c', '#2b2530', '#6d5f6b'


def quay_lamp(new, d):
    """A street lamp as high as a hero's hip. It bursts when the fire passes, and keeps burning."""
    s = new()
    s.lathe(0, 0, 0, [(0, .15), (.06, .13), (.10, .055), (1.05, .04)], IRON, 8)
    s.lathe(0, 1.05, 0, [(0, .04), (.05, .14), (.08, .14)], SMOKE, 6)
    s.lathe(0, 1.40, 0, [(0, .17), (.12, .03)], SMOKE, 6)
    glass = new('glass', last=.5)
    glass.lathe(0, 1.12, 0, [(0, .10), (.14, .14), (.28, .12)], WARM, 6, GLOW, tag=.6)
    burning = new('burning', grow=(.4, .2, 1), first=.5)
    town.flame(burning, 0, .05, .95, 1.10)
    for x, y, a in ((-.20, .02, .5), (.24, .01, 1.2), (.10, .01, 2.2)):
        burning.box(x, y, .12, .09, .02, .06, '#ffd0a0', turn=a)


def open_stall(new, d):
    """The only lit food stall in the street, with steam over the pots. It stands on crates to reach giant guests."""
    s = new()
    for x, w, c in ((-.46, .62, '#8a5a3c'), (.24, .70, '#a06a44'), (.86, .44, '#7a4e34')):
        s.box(x, 0, 0, w, .34, .56, c)
        s.box(x, .13, .285, w - .06, .06, .01, '#5b3a28')
    s.box(.1, .34, 0, 1.9, .08, .70, '#c9a36b')
    s.box(.1, .42, .20, 1.7, .34, .14, '#b5523f')
    s.box(.1, .76, .22, 1.86, .05, .26, '#f0d9a8')
    for x in (-.74, .94):
        s.box(x, .42, -.16, .06, 1.14, .06, '#5b3a28')
        s.box(x, .42, .30, .05, 1.00, .05, '#5b3a28')
    s.box(.1, .45, -.24, 1.62, 1.06, .03, WARM, GLOW)
    for k in range(9):
        s.box(-.78 + k * .22, 1.44, .06, .22, .05, .78, ('#d8483c', '#fff6e0')[k % 2])
        s.polygon([(-.89 + k * .22, 1.30, .455), (-.67 + k * .22, 1.30, .455), (-.67 + k * .22, 1.45, .45), (-.89 + k * .22, 1.45, .45)], ('#d8483c', '#fff6e0')[k % 2])
    write(s, 'OPEN', .1, .50, .19, .275, WARM, GLOW, .2)
    for x, r in ((-.45, .15), (.0, .19), (.55, .14)):
        s.lathe(x, .81, .1, [(0, r * .8), (r, r), (r * 1.25, r * .95)], '#7f8b97', 9, GLOSS)
        s.lathe(x, .81 + r * 1.25, .1, [(0, r * .85), (.01, r * .8)], '#ffe7c4', 9, GLOW)
    for x in (-.74, .94):
        s.lathe(x, 1.08, .36, [(0, .03), (.06, .10), (.18, .10), (.24, .03)], '#ff6a3a', 7, GLOW, tag=.5)


def soup_kettle(new, d):
    """The noodle stall's large copper kettle on wheels, boiling over."""
    s = new()
    for x in (-.34, .34):
        for z in (-.30, .30):
            s.lathe(x, .02, z, [(0, .05), (.05, .11), (.15, .11), (.20, .05)], SOOT, 8)
    s.box(0, .16, 0, 1.06, .09, .78, '#8a5a3c')
    for x in (-.535, .535):
        s.box(x, .12, 0, .04, .18, .82, '#d8483c')
    s.lathe(0, .25, 0, [(0, .30), (.10, .42), (.34, .47), (.56, .41), (.62, .45)], '#d98245', 12, GLOSS)
    s.lathe(0, .46, 0, [(0, .478), (.06, .482)], '#fff6e0', 12)
    s.lathe(0, .84, 0, [(0, .41), (.035, .36)], '#ffe7c4', 12, GLOW, tag=.4)
    for a in (.4, 1.9, 3.5, 5.1):
        s.lathe(np.cos(a) * .22, .86, np.sin(a) * .22, [(0, .08), (.05, .07), (.08, .02)], '#fff6e0', 6, GLOW, tag=.5)
        s.box(np.cos(a) * .44, .60, np.sin(a) * .44, .07, .28, .07, '#ffe7c4', GLOW)
    s.beam((.10, .80, .05), (.46, 1.34, .10), .045, '#c9a36b', end=.035)


def tower_floor(level):
    """12 long: the inside of the leaning tower. Each floor has less wall than the one below."""
    def make(new, d):
        s, r = new(), np.random.default_rng(level + 3)
        high = (3.7, 2.9, 1.9)[level]
        for k, x in enumerate(np.arange(-5.4, 6, 1.2)):
            if k in ((3, 8), (2, 5, 6), (1, 4, 5, 8))[level]:
                s.box(x, 0, 0, 1.2, r.uniform(.3, .7), .5, SMOKE, PANES)
                town.flame(s, x + r.uniform(-.2, .2), .30, r.uniform(.5, .8), .3)
                for q in (-.3, .1, .4):
                    s.beam((x + q, .3, 0), (x + q + r.uniform(-.15, .15), r.uniform(.9, 1.4), 0), .035, '#8a4a3e')
            else:
                h = high + r.uniform(-.5, .4)
                s.box(x, 0, 0, 1.2, h, .5, ('#7d6a78', '#8c6f74', '#6f6276')[k % 3], PANES)
                s.box(x + r.uniform(-.3, .3), h, 0, r.uniform(.3, .7), r.uniform(.1, .35), .4, SMOKE)
                s.box(x, .92, .27, 1.2, .07, .06, '#4f4453')
                s.box(x, 1.94, .27, 1.2, .07, .06, '#4f4453') if h > 2.1 else None
        for x in np.arange(-5, 6, 2.5):
            s.box(x + r.uniform(-.5, .5), 0, .45, r.uniform(.2, .5), r.uniform(.08, .2), .3, '#5d5660', turn=r.uniform(0, 2))
    return make


def lit_window(new, d):
    """The lit window at the top of the tower; a tiny person waves from it."""
    s = new()
    s.box(0, 0, 0, 2.6, 2.5, .8, '#8c7a84', PANES)
    s.box(0, 2.5, 0, 2.8, .12, .9, d.edge)
    for x, h in ((-1.0, .5), (-.3, .22), (.6, .42), (1.1, .2)):
        s.box(x, 2.62, 0, .5, h, .5, SMOKE)
    s.box(.2, .92, .42, 1.06, 1.06, .06, '#3d3340')
    s.box(.2, 1.0, .445, .88, .90, .03, '#ffe08a', GLOW)
    s.box(.2, .88, .50, 1.20, .07, .20, '#f2c9a0')
    s.box(.2, 1.0, .475, .05, .90, .01, '#3d3340')
    s.lathe(.02, 1.0, .50, [(0, .10), (.20, .08), (.24, .03)], '#2f7fb8', 7)
    s.lathe(.02, 1.24, .50, [(0, .04), (.05, .085), (.14, .07), (.17, .02)], '#e9a877', 7)
    arm = new('arm', turn=(0, 0, 46), pivot=(.08, 1.20, .52))
    arm.beam((.08, 1.20, .52), (.34, 1.38, .54), .045, '#2f7fb8', end=.04)
    arm.lathe(.36, 1.36, .54, [(0, .001), (.03, .035), (.07, .001)], '#e9a877', 5)
    arm.beam((.36, 1.39, .54), (.44, 1.52, .55), .04, '#39414d', end=.06)
    arm.lathe(.46, 1.51, .55, [(0, .03), (.04, .07), (.10, .02)], '#ffffff', 6, GLOW)


def empty_wheel(new, d):
    """The frame of the great wheel, without its cabins."""
    s = new()
    town.great_wheel(s)
    for a in (.3, 1.1, 2.4):
        s.beam((0, town.HUB, .1), (np.cos(a) * .5, town.HUB + np.sin(a) * .5, .1), .05, '#dfe3e2', end=.02)
    for x, z in ((-1.9, .8), (1.6, .9)):
        s.lathe(x, .1, z, [(0, .001), (.02, .14), (.14, .19), (.28, .14), (.30, .001)], town.BOXES[2], 8)
    s.box(0, .35, .62, 1.5, .42, .05, '#fff6e0')
    write(s, 'GONE', 0, .44, .24, .65, '#d8483c', PLAIN, .2)
    town.flame(s, 2.2, .5, .5, .1)


PARTS = {'quay_lamp': quay_lamp, 'open_stall': open_stall, 'soup_kettle': soup_kettle, **{f'tower_floor{i + 1}': tower_floor(i) for i in range(3)}, 'lit_window': lit_window, 'empty_wheel': empty_wheel}
