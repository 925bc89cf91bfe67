"""Armour sets. Every piece is a bent plate or a blade with its own bones; shapes are numbers in the hero's record."""
from dataclasses import dataclass
import numpy as np
from body import torso_line
from forms import ball, unit, vec
from mounts import FRONT, backs, shoulders
from palette import ACCENT, DARK, GLOW, MAIN, PLATE, SECOND, TRIM
from rig import ARM
from shapes import GEMS, bar, blade, prism, ring, sheet

SIDED = ('arm', 'elbow', 'hand', 'collar', 'thigh', 'knee', 'foot', 'toes')


# Toe caps, from the ball of the foot on: (forward, half width, half height).
TOES = {
    'round': ((-.055, .062, .048), (-.010, .062, .038), (.050, .066, .037), (.088, .050, .030), (.108, .026, .018)),
    'square': ((-.055, .064, .049), (-.010, .064, .039), (.050, .070, .037), (.100, .064, .031), (.112, .052, .022)),
    'point': ((-.055, .062, .048), (-.010, .062, .038), (.045, .062, .036), (.095, .040, .027), (.145, .008, .010)),
    'split': ((-.055, .064, .048), (-.010, .064, .038), (.050, .066, .037), (.095, .056, .029), (.122, .022, .012)),
}


@dataclass
class Armour:
    chest: str = 'yoke'       # yoke, cuirass, harness, slab, scales, sun, wrap
    gem: str = 'hex'
    gem_size: float = .034
    cap: str = 'dome'         # shoulder plates, see mounts.py: dome, slab, disc, wing, fins, tier, spire
    shoulder: float = 1.0     # their size; 0 for none
    lames: int = 2            # overlapping shoulder plates
    spike: float = 0.0        # shoulder spike
    cuff: str = 'guard'       # forearms: guard, bell, bands, block
    forearm: float = 1.0
    fin: float = 0.0          # blade on the forearm
    buckler: float = 0.0      # round shield on the forearm
    boot: str = 'guard'       # shins: guard, bell, bands, block
    shin: float = 1.0
    toe: str = 'round'        # round, square, point, split
    keel: float = .014        # sharp middle line of arm and leg plates
    thigh: bool = True
    belt: bool = True
    skirt: float = 0.0        # length of the panels around the hips, in thigh lengths
    sash: float = 0.0         # width of the two ribbons at the back of the belt
    collar: float = .3        # height of the collar
    back: float = 0.0         # blades behind the shoulders
    ring: float = 0.0         # ring of light behind the shoulders
    pods: float = 0.0         # pair of thrusters on the back
    glider: float = 0.0       # two broad wings from the back
    mantle: float = 0.0       # short cape over the back


class Set:
    """Collects the plates of one hero: [(mesh, {bone: weight})]."""

    def __init__(self, rig, form, a):
        self.rig, self.form, self.a, self.plates = rig, form, a, []
        self.at, self.muscle, self.chest = rig.at, rig.build.muscle, rig.build.chest
        self.low, self.high, rib = torso_line(rig, 0), torso_line(rig, 1), torso_line(rig, .68)
        self.barrel = lambda p: ball(p, rib, (.186 * self.chest, .26, .148 * self.chest))     # breastplates follow this and not the muscles
        self.soft = dict(form=form, far=.21 * self.chest)
        self.hard = dict(form=self.barrel, far=.3)
        self.back = unit(np.cross(ARM, FRONT))      # upper side of the arm in the rest pose
        self.back = self.back * np.sign(self.back[1])

    def one(self, mesh, **bones):
        self.plates.append((mesh, bones))

    def both(self, mesh, **bones):
        side = lambda s: {(b + s if b in SIDED else b): w for b, w in bones.items()}
        self.plates += [(mesh, side('.L')), (mesh.mirrored(), side('.R'))]

    def cell(self, p, out, up, size, **bones):
        self.both(prism(GEMS['cell'], p, out, up, size, .012, .6, GLOW), **bones)


def breast(s):
    """Adds the breastplate and returns how far it stands off the barrel."""
    def plate(rows, wear=None, **more):
        s.one(sheet(s.low, s.high, FRONT, rows, **{**s.hard, **more}), **(wear or dict(chest=1)))

    def pair(rows, **more):
        s.both(sheet(s.low, s.high, FRONT, rows, **{**s.hard, **more}), chest=1)

    if s.a.chest == 'yoke':          # a broad collar plate that runs down to the crystal
        plate([(.97, 38, -.004, -.14), (.88, 64, .004, -.10), (.78, 66, .006, -.10), (.70, 30, .006, -.16)], columns=4, ridge=.016)
        pair([(.76, 13, .002, 0, 48), (.62, 10, .004, 0, 42), (.50, 3, .002, 0, 34)], columns=2, ridge=.008, tone=SECOND)
        return .028
    if s.a.chest == 'cuirass':     # two layers over a ribbed belly
        plate([(.90, 66, -.004, -.04), (.74, 72, .000, 0), (.56, 56, -.004, -.07)], columns=4, ridge=.010, tone=SECOND)
        plate([(.98, 40, .004, -.10), (.90, 60, .014, -.06), (.76, 58, .016, -.03), (.64, 30, .014, -.12)], columns=4, ridge=.018)
        for i, t in enumerate((.52, .40, .28)):
            plate([(t, 62 - 8 * i, .010, -.05), (t - .10, 56 - 8 * i, .010, -.05)], dict(spine=.7, chest=.3), columns=4, ridge=.014, tone=SECOND,
                  **s.soft)
        return .040
    if s.a.chest == 'slab':        # one thick plate with a square chin, and a smaller one below
        plate([(1.0, 46, .006, -.02), (.92, 62, .030, 0), (.66, 58, .034, 0), (.56, 34, .026, 0)], columns=2, thick=.034, bevel=.010)
        plate([(.54, 44, .004, 0), (.38, 36, .006, 0), (.30, 18, .004, 0)], dict(spine=.6, chest=.4), columns=2, ridge=.008, tone=SECOND, **s.soft)
        return .042
    if s.a.chest == 'scales':      # rows of points, like roof tiles
        for i, (t, half) in enumerate(((.56, 40), (.70, 56), (.84, 62))):
            plate([(t + .15, half - 4, .004 * i, 0), (t, half, .012 + .004 * i, -.02), (t - .10, half * .45, .010 + .004 * i, -.06)], columns=4,
                  ridge=.010, tone=(SECOND, MAIN, PLATE)[i])
        return .040
    if s.a.chest == 'wrap':        # a high band like crossed cloth, open below
        pair([(1.0, 12, .002, 0, 40), (.86, 17, .010, 0, 30), (.70, 18, .012, 0, 15), (.56, 10, .008, 0, 4)], columns=2, ridge=.006, tone=MAIN)
        plate([(.60, 56, .002, .02), (.46, 54, .004, -.02), (.38, 26, .004, -.08)], dict(chest=.6, spine=.4), columns=4, ridge=.010)
        return .024
    if s.a.chest == 'sun':         # rays rise from the crystal to the shoulders
        c, rib = s.chest, torso_line(s.rig, .68)
        on = lambda a, e, out=0: rib + vec((.186 * c + out) * np.cos(e) * np.sin(a), (.26 + out) * np.sin(e),
                                           (.148 * c + out) * np.cos(e) * np.cos(a))
        for a, e, wide, tone in ((38, 60, .034, PLATE), (70, 40, .040, ACCENT), (84, 10, .036, PLATE)):
            a, e = np.radians([a, e])
            path = [on(.16 * a, .10 + .1 * e, .012), on(.60 * a, .62 * e, .020), on(a, e, .010)]
            s.both(blade(path, [.014, wide, .004], .016, np.cross(path[2] - path[0], path[1] - rib), tone, TRIM), chest=1)
        return .022
    # harness: two bands
    pair([(1.0, 10, .002, 0, 46), (.90, 12, .008, 0, 38), (.78, 11, .012, 0, 24), (.64, 7, .012, -.03, 10)], columns=2, ridge=.010)
    pair([(.72, 12, .000, 0, 52), (.60, 13, .002, 0, 46), (.46, 4, .000, 0, 36)], columns=2, ridge=.010, tone=SECOND)
    return .006


def torso(s):
    """Adds breastplate, back plate, collar and chest crystal; returns the crystal's position."""
    stands = breast(s)
    s.one(sheet(s.low, s.high, -FRONT, [(.96, 40, 0, -.05), (.80, 62, .006, 0), (.62, 48, .008, -.05), (.42, 16, .004, -.10)], columns=6, ridge=.016,
                tone=SECOND, **s.soft), chest=1)
    for t, size in ((.80, .024), (.66, .018)):      # two cells on the spine
        q = torso_line(s.rig, t, -.06)
        while s.form(q[None])[0] < .030:
            q[2] -= .002
        s.one(prism(GEMS['cell'], q, -FRONT, vec(0, 1, 0), size, .014, .6, GLOW, sunk=.03), chest=1)
    if s.a.collar:
        n, h, high = s.at['neck'] + vec(0, -.035, .004), s.at['head'] - s.at['neck'], s.a.collar
        r = .082 + .012 * s.muscle
        rows = [(0, 150, r * 1.16, 0), (.35 + .2 * high, 146, r * 1.02, .2 * high), (.62 + .5 * high, 128, r * (1.05 + .22 * high), .5 * high)]
        s.one(sheet(n, n + h, -FRONT, rows, columns=10, thick=.012, tone=SECOND, inside=True), chest=1)
    heart = torso_line(s.rig, .70)      # the crystal sits where all seams meet
    while min(s.form(heart[None])[0], s.barrel(heart[None])[0] - stands) < .010:
        heart[2] += .002
    for size, deep, top, tone in ((1.42, .012, .86, TRIM), (1.12, .0145, .9, DARK), (1, .026, .55, GLOW)):
        s.one(prism(GEMS[s.a.gem], heart, vec(0, .05, 1), vec(0, 1, 0), s.a.gem_size * size, deep, top, tone), chest=1)
    return heart


def sleeve(s, kind, a, b, front, r, size, **bones):
    """Forearms and shins that are not guards: a flared bell, three bands, or a block."""
    if kind == 'bell':
        s.both(sheet(a, b, front, [(.22, 176, r * 1.04, 0), (.62, 176, r * (1.0 + .30 * size), 0), (1.04, 172, r * (1.0 + .85 * size), .06)],
                     columns=10, thick=.012, inside=True), **bones)
        s.both(sheet(a, b, front, [(.14, 176, r * 1.08, 0), (.26, 176, r * 1.14, 0)], columns=10, thick=.012, tone=ACCENT), **bones)
    elif kind == 'bands':
        for i, t in enumerate((.16, .44, .72)):
            s.both(sheet(a, b, front, [(t, 172, r * (1.04 + .08 * size), 0), (t + .20, 172, r * (.84 + .22 * size + .04 * i), .03)], columns=8,
                         thick=.014, tone=(PLATE, SECOND, PLATE)[i]), **bones)
    else:
        d, w = b - a, r * (.80 + .30 * size)
        for tone, rings in ((PLATE, ((.10, .80), (.22, 1.0), (.86, 1.16), (1.0, 1.02))),
                            (ACCENT, ((.44, 1.04), (.47, 1.12), (.66, 1.17), (.69, 1.10)))):
            s.both(bar([a + d * t for t, _ in rings], [(w * k, w * k * .96) for _, k in rings], front, tone), **bones)


def arms(s):
    a, m, back = s.a, s.muscle, s.back
    el, ha = s.at['elbow.L'], s.at['hand.L']
    r, w = .064 * m, 1 + .16 * a.forearm
    if a.forearm and a.cuff == 'guard':     # four flat faces with a keel; wide at the wrist like a gauntlet
        s.both(sheet(el, ha, back, [(-.16, 18, r * 1.08, -.12), (.04, 58, r * 1.14, 0), (.34, 84, r * 1.06 * w, 0), (.80, 84, r * .86 * w, 0),
                                    (1.04, 62, r * 1.04 * w, .08)], columns=4, ridge=a.keel), elbow=1)
        s.both(sheet(el, ha, -back, [(.30, 70, r * 1.02, 0), (.72, 84, r * .82 * w, 0), (1.0, 80, r * .94 * w, 0)], columns=4, tone=SECOND), elbow=1)
        s.cell(el + (ha - el) * .46 + back * (r * 1.01 * w + a.keel - .004), back, ARM, .017 * m, elbow=1)
    elif a.forearm:
        sleeve(s, a.cuff, el, ha, back, r, a.forearm, elbow=1)
    if a.fin:
        q = lambda t, h: el + (ha - el) * t + back * (r * 1.1 + h)
        s.both(blade([q(.95, .0), q(.55, .03 * a.fin), q(-.05, .07 * a.fin), q(-.50, .11 * a.fin)], [.012, .030, .026, .002], .009, back, PLATE,
                     GLOW), elbow=1)
    if a.buckler:
        d = unit(back + FRONT * .25)
        q = el + (ha - el) * .50 + d * (r + .016)
        for size, up, deep, tone in ((.150, 0, .030, PLATE), (.086, .024, .020, MAIN), (.034, .042, .014, GLOW)):
            s.both(prism(ring(10), q + d * up, d, ARM, size * a.buckler, deep, .80, tone, sunk=.016), elbow=1)


def legs(s):
    a, m = s.a, s.muscle
    th, kn, fo, to = (s.at[b + '.L'] for b in ('thigh', 'knee', 'foot', 'toes'))
    if a.thigh:
        s.both(sheet(th, kn, vec(.85, 0, .50), [(.14, 18, .004, -.08), (.34, 36, .012, 0), (.62, 32, .012, 0), (.84, 10, .006, .06)], form=s.form,
                     far=.16 * m, columns=4, ridge=.014), thigh=1)
    r, w = .062 * m, 1 + .12 * a.shin
    if a.shin and a.boot == 'guard':
        s.both(sheet(kn, fo, vec(.08, 0, 1), [(.10, 46, r * 1.16, .05), (.26, 78, r * 1.20, 0), (.50, 82, r * 1.00 * w, 0),
                                              (.62, 66, r * .95 * w, .15)], columns=4, ridge=a.keel), knee=1)      # ends in a point over the ankle's plate
        s.both(sheet(kn, fo, vec(.08, 0, 1), [(.56, 60, r * .78 * w, .06), (.84, 76, r * .78 * w, 0), (1.02, 44, r * .96 * w, .06)], columns=4,
                     ridge=a.keel, tone=SECOND), knee=1)
        s.both(sheet(kn, fo, vec(.05, 0, -1), [(.52, 40, r * 1.02, -.08), (.70, 76, r * .78 * w, 0), (1.0, 76, r * .72 * w, 0)], columns=4,
                     tone=SECOND), knee=1)
        s.cell(kn + (fo - kn) * .40 + vec(.006, 0, r * 1.08 * w + a.keel - .004), vec(.08, 0, 1), vec(0, 1, 0), .016 * m, knee=1)
    elif a.shin:
        sleeve(s, a.boot, kn, fo, vec(.06, 0, 1), r * 1.06, a.shin * .8, knee=1)
    if a.shin:
        s.both(sheet(kn, fo, vec(.08, 0, 1), [(-.24, 16, r * 1.28 * w, -.05), (-.10, 52, r * 1.26, 0), (.06, 50, r * 1.26, 0),
                                              (.15, 18, r * 1.26, .05)], columns=4, ridge=a.keel, tone=ACCENT), knee=.65, thigh=.35)
    f = s.rig.build.foot
    s.both(sheet(fo + vec(0, -.02, .0), to + vec(.002, .004, .02 * f), vec(.04, 1, .25),
                 [(.10, 42, .062 * f, 0), (.55, 78, .062 * f, 0), (1.0, 80, .056 * f, .06)], columns=4, ridge=.012), foot=1)
    high = (1 + f) / 2
    for aside, slim in ((-.033, .50), (.033, .50)) if a.toe == 'split' else ((0, 1),):      # closed all round: the soft foot never shows through
        s.both(bar([to + vec(.003 + aside * f, tall * high + .002 - to[1], far * f) for far, _, tall in TOES[a.toe]],
                   [(wide * slim * f, tall * high) for _, wide, tall in TOES[a.toe]], vec(0, 1, 0), SECOND), toes=1)


def waist(s):
    a, rig = s.a, s.rig
    if a.belt:
        s.one(sheet(torso_line(rig, -.06), torso_line(rig, .30), FRONT, [(.60, 178, 0, -.10), (.40, 178, .002, -.10)], form=s.form, far=.2,
                    columns=10, lift=.008, thick=.012, tone=ACCENT), hips=1)
        q = torso_line(rig, .14)
        while s.form(vec(0, q[1], q[2])[None])[0] < .010:
            q[2] += .002
        for size, tone, depth in ((.046, TRIM, .016), (.036, PLATE, .026), (.014, GLOW, .032)):     # buckle
            s.one(prism(GEMS['shield'], vec(0, q[1], q[2]), vec(0, .08, 1), vec(0, 1, 0), size, depth, .72, tone), hips=1)
    if a.belt and not a.skirt:
        rows = [(1.00, 30, .012, .04), (.66, 36, .020, 0), (.20, 26, .030, 0), (-.12, 8, .034, -.12)]
        s.both(sheet(torso_line(rig, -.35), torso_line(rig, .16), vec(1, 0, -.05), rows, form=s.form, far=.19 * rig.build.hips, columns=4, ridge=.018,
                     tone=MAIN, inside=True), hips=.65, thigh=.35)
    if a.skirt:
        w, long = s.at['hips'] + [0, .015, -.005], a.skirt * rig.leg * .5
        r = .135 * max(rig.build.hips, rig.build.waist)
        for lean, half, share, bone in ((46, 17, .50, 'thigh'), (88, 20, .40, 'thigh'), (130, 19, .35, 'tail'), (168, 12, .55, 'tail')):
            rows = [(0, half, r, 0, lean), (.45, half, r * 1.22 + .10 * long, 0, lean), (.90, half * .9, r * 1.34 + .26 * long, 0, lean),
                    (1.06, half * .3, r * 1.36 + .30 * long, 0, lean)]
            s.both(sheet(w, w - [0, long, 0], FRONT, rows, columns=2, ridge=.012, thick=.012, tone=MAIN, inside=True),
                   **{'hips': 1 - share, bone: share})
    if a.sash:
        line = [s.at['tail'] + vec(0, .04, .03), s.at['tail2'], s.at['tail3'], rig.end('tail3')]
        w = [.030, .052, .060, .003]
        for i, (p, q) in enumerate(zip(line, line[1:])):      # broad on the side that faces the battle camera
            side = lambda k: vec(.045 + .030 * k, 0, 0)
            s.both(blade([p + side(i), q + side(i + 1)], [w[i] * a.sash, w[i + 1] * a.sash], .008, vec(.45, .8, -.6), MAIN if i < 2 else ACCENT,
                         None), **{('tail', 'tail2', 'tail3')[i]: 1})


def armour(rig, form, a):
    """Returns all plates of a hero and the position of the chest crystal."""
    s = Set(rig, form, a)
    heart = torso(s)
    for part in (shoulders, arms, legs, waist, backs):
        part(s)
    return s.plates, heart
