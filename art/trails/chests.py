"""The three chests of the final challenge, with separate lids: python3 chests.py

Writes into png/chests, for each of them: trial_chest_N (open, without lid) and the lid closed, half open and open. All four lie exactly on each other."""
import math
import os
import numpy as np
from PIL import Image, ImageFilter

HERE = os.path.dirname(os.path.abspath(__file__))
SIZE, FINE = 720, 2                # pixels, and the supersampling factor
WIDE, DEEP, HIGH, DOME = 1.5, 1.0, .66, .46
EYE, LOOK, FOV = np.array([0, 1.62, 4.6]), np.array([0, .72, 0]), 27
SUN = np.array([-.45, .72, .55]) / np.linalg.norm([-.45, .72, .55])
INK = np.array((7, 11, 34.))
# wood, darker wood, metal, crystal, turn, size
CHESTS = [('8a5230', '6d3d24', '8d9cc8', '7df0a0', 16, .88), ('3d6fd8', '2c52b0', 'dbe4fb', 'b9a6ff', 0, .95), ('b8283f', '931b34', 'ffcb45', 'fff0b0', -16, 1.04)]


def colour(code):
    return np.array([int(code[i:i + 2], 16) for i in (0, 2, 4)], float)


class Mesh:
    """Flat faces; those of one group have no line between them. Glowing faces keep their colour."""

    def __init__(self):
        self.faces, self.groups = [], 0

    def add(self, corners, tone, shine=False):
        self.faces.append((np.array(corners, float), tone, self.groups, shine))

    def box(self, low, high, tone, shine=False):
        self.groups += 1
        (a, b, c), (d, e, f) = low, high
        for side in ([(a, b, f), (d, b, f), (d, e, f), (a, e, f)], [(d, b, c), (a, b, c), (a, e, c), (d, e, c)], [(a, e, f), (d, e, f), (d, e, c), (a, e, c)],
                     [(a, b, c), (d, b, c), (d, b, f), (a, b, f)], [(d, b, f), (d, b, c), (d, e, c), (d, e, f)], [(a, b, c), (a, b, f), (a, e, f), (a, e, c)]):
            self.add(side, tone, shine)

    def dome(self, x0, x1, grow, tone, under=None):
        """A vault over the chest's mouth between two places along it."""
        self.groups += 1
        arc = [(math.cos(a) * (DEEP / 2 + grow), HIGH + .02 + math.sin(a) * (DOME + grow)) for a in np.linspace(0, math.pi, 8)]
        for (z, y), (v, w) in zip(arc[:-1], arc[1:]):
            self.add([(x0, y, z), (x1, y, z), (x1, w, v), (x0, w, v)], tone)
        self.add([(x1, y, z) for z, y in arc], tone)
        self.add([(x0, y, z) for z, y in reversed(arc)], tone)
        self.groups += 1
        self.add([(x0, arc[0][1], arc[0][0]), (x0, arc[-1][1], arc[-1][0]), (x1, arc[-1][1], arc[-1][0]), (x1, arc[0][1], arc[0][0])], tone if under is None else under)

    def gem(self, x, y, z, r, tone):
        self.groups += 1
        top = (x, y, z + r * .55)
        ring = [(x, y + r * 1.25, z), (x - r, y, z), (x, y - r * 1.25, z), (x + r, y, z)]
        for i, share in enumerate((1.0, .86, .62, .78)):
            self.add([ring[i], ring[(i + 1) % 4], top], tone * share + 255 * (1 - share) * (i == 3) * .6, True)

    def turned(self, angle, pivot=(0, 0, 0), axis='y', size=1.):
        s, c = math.sin(math.radians(angle)), math.cos(math.radians(angle))
        turn = np.array([[c, 0, s], [0, 1, 0], [-s, 0, c]] if axis == 'y' else [[1, 0, 0], [0, c, -s], [0, s, c]])
        out = Mesh()
        out.faces, out.groups = [(((p - pivot) @ turn.T + pivot) * size, *rest) for p, *rest in self.faces], self.groups
        return out


def body(wood, dark, metal, crystal):
    m, w, d = Mesh(), WIDE / 2, DEEP / 2
    planks = 4
    for i in range(planks):             # walls of planks, the mouth open
        y0, y1 = .06 + i * (HIGH - .06) / planks, .06 + (i + 1) * (HIGH - .06) / planks - .012
        tone = wood if i % 2 else wood * .9 + dark * .1
        m.box((-w, y0, d - .07), (w, y1, d), tone)
        m.box((-w, y0, -d), (w, y1, -d + .07), dark)
        m.box((-w, y0, -d), (-w + .07, y1, d), tone)
        m.box((w - .07, y0, -d), (w, y1, d), tone)
    m.box((-w - .05, 0, -d - .05), (w + .05, .1, d + .05), metal)
    for x in (-w - .03, -.13, w - .17):
        wide = .26 if x == -.13 else .2
        m.box((x, .08, d - .02), (x + wide, HIGH, d + .035), metal)
    for side in (-1, 1):
        m.box((side * (w + .03) - .02, .08, d - .22), (side * (w + .03) + .02, HIGH, d + .03), metal)
        for y in (.2, HIGH - .1):
            x = side * (w - .07)
            m.box((x - .025, y - .025, d + .03), (x + .025, y + .025, d + .055), metal * .55)
    m.groups += 1                       # the glowing contents
    m.add([(-w + .07, HIGH - .1, d - .07), (w - .07, HIGH - .1, d - .07), (w - .07, HIGH - .1, -d + .07), (-w + .07, HIGH - .1, -d + .07)], np.array((255, 236, 170.)), True)
    rng = np.random.default_rng(3)
    for _ in range(26):
        x, z, r = rng.uniform(-w + .2, w - .2), rng.uniform(-d + .2, d - .2), rng.uniform(.05, .1)
        m.box((x - r, HIGH - .1, z - r), (x + r, HIGH - .1 + rng.uniform(.03, .12), z + r), np.array((255, 205, 80.)) if rng.random() < .7 else crystal)
    m.gem(0, .4, d + .035, .15, crystal)
    return m


def lid(wood, dark, metal, crystal, number):
    m, w, d = Mesh(), WIDE / 2, DEEP / 2
    inside = dark * .62 + np.array((70, 46, 12.))          # the treasure shines on it
    m.dome(-w, w, 0, wood, inside)
    for x0, x1 in ((-w - .03, -w + .17), (w - .17, w + .03), (-.13, .13)):
        m.dome(x0, x1, .035, metal, inside)
    m.box((-w - .02, HIGH + .012, d - .02), (w + .02, HIGH + .09, d + .045), metal)
    if number == 2:                     # the best one wears a crown
        for x in (-.42, -.21, 0, .21, .42):
            y, r = HIGH + DOME + .02, .085
            tall = .3 - abs(x) * .25
            m.groups += 1
            ring = [(x - r, y, r), (x + r, y, r), (x + r, y, -r), (x - r, y, -r)]
            for i in range(4):
                m.add([ring[i], ring[(i + 1) % 4], (x, y + tall, 0)], metal)
    if number:
        m.gem(0, HIGH + .23, d + .0, .07, crystal)
    return m


def draw(*meshes):
    """Returns colour, depth, mesh number and group number at each pixel."""
    n = SIZE * FINE
    f = (LOOK - EYE) / np.linalg.norm(LOOK - EYE)
    right = np.cross(f, [0, 1, 0]) / np.linalg.norm(np.cross(f, [0, 1, 0]))
    up, k = np.cross(right, f), n / 2 / math.tan(math.radians(FOV / 2))
    near, tones, who = np.full((n, n), 1e9), np.zeros((n, n, 3)), np.zeros((n, n), int)
    for number, mesh in enumerate(meshes, 1):
        for corners, tone, group, shine in mesh.faces:
            normal = np.cross(corners[1] - corners[0], corners[2] - corners[0])
            normal /= np.linalg.norm(normal) + 1e-9
            if normal @ (EYE - corners[0]) < 0:
                normal = -normal
            light = 1 if shine else .5 + .62 * round(max(0, normal @ SUN) * 5) / 5
            q = corners - EYE
            z = q @ f
            p = np.stack([n / 2 + q @ right / z * k, n / 2 - q @ up / z * k], -1)
            for i in range(1, len(p) - 1):
                a, b, c = p[0], p[i], p[i + 1]
                low, high = np.floor(np.minimum(np.minimum(a, b), c)).astype(int).clip(0, n - 1), np.ceil(np.maximum(np.maximum(a, b), c)).astype(int).clip(0, n - 1) + 1
                y, x = np.mgrid[low[1]:high[1], low[0]:high[0]] + .5
                area = (b[0] - a[0]) * (c[1] - a[1]) - (b[1] - a[1]) * (c[0] - a[0])
                if abs(area) < 1e-6:
                    continue
                u = ((b[0] - x) * (c[1] - y) - (b[1] - y) * (c[0] - x)) / area
                v = ((c[0] - x) * (a[1] - y) - (c[1] - y) * (a[0] - x)) / area
                inside = (u >= 0) & (v >= 0) & (u + v <= 1)
                depth = 1 / (u / z[0] + v / z[i] + (1 - u - v) / z[i + 1])
                part = slice(low[1], high[1]), slice(low[0], high[0])
                seen = inside & (depth < near[part] - 1e-5)
                near[part][seen], who[part][seen] = depth[seen], number * 1000 + group
                shade = light * (1 if shine else (1.06 - .22 * (y - low[1]) / max(1, high[1] - low[1]))[seen][:, None])
                tones[part][seen] = np.clip(tone * shade + (255 - tone) * max(0, light - 1.02) * .8, 0, 255)
    return tones, near, who


def inked(tones, who, mine):
    """Draws dark lines between the groups, and a thick outline."""
    shape = Image.fromarray((mine * 255).astype(np.uint8))
    edge = np.zeros(who.shape, bool)
    for axis in (0, 1):
        edge |= (who != np.roll(who, 1, axis)) & mine & np.roll(mine, 1, axis)
    thin = np.asarray(Image.fromarray((edge * 255).astype(np.uint8)).filter(ImageFilter.MaxFilter(3)), float)[..., None] / 255 * .82
    outer = np.asarray(shape.filter(ImageFilter.MaxFilter(13)), float)
    tones = tones * (1 - thin) + INK * thin
    tones = np.where(mine[..., None], tones, INK)
    return Image.fromarray(np.dstack([tones, outer]).astype(np.uint8)).resize((SIZE, SIZE), Image.LANCZOS)


def main():
    os.makedirs(HERE + '/png/chests', exist_ok=True)
    for number, (*codes, turn, size) in enumerate(CHESTS):
        paints = [colour(code) for code in codes]
        under = body(*paints).turned(turn, size=size)
        pictures = {}
        for name, angle in (('_lid', 0), ('_lid_half', -38), ('_lid_open', -104)):
            top = lid(*paints, number).turned(angle, (0, HIGH, -DEEP / 2), 'x').turned(turn, size=size)
            tones, _, who = draw(under, top)
            pictures[name] = inked(tones, who, who >= 2000)
        tones, _, who = draw(under)
        pictures[''] = inked(tones, who, who > 0)
        boxes = [picture.getbbox() for picture in pictures.values()]
        box = [f(side) for f, side in zip((min, min, max, max), zip(*boxes))]
        for name, picture in pictures.items():
            picture.crop(box).save(f'{HERE}/png/chests/trial_chest_{number}{name}.png')


if __name__ == '__main__':
    main()
