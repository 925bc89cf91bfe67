"""blender -b --python build.py -- OUT [names]: writes every hero and monster into OUT/Heroes and OUT/Monsters; build.sh runs it."""
import os
import sys
from dataclasses import replace
sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
import numpy as np
from armour import armour
from body import hand, hero_body
from clips import hero_clips
from forms import unit
from glb import write
from head import head
from heroes import HEROES
from beast_clips import PLANS
from beasts import BEASTS, beast
from frames import bake as bake_frame
from monster_clips import UPRIGHT_PLANS
from monster_states import tell
from monsters import MONSTERS, monster
from paint import coat_body
from palette import DRESS, SECOND, SUIT, TONES, rgba
from pose import bake
from rig import Rig
from states import table
from uprights import UPRIGHTS

UP = (0, 1, 0)
SHADE = ((.025, .5), (.06, .3), (.13, .2))   # how far to look for occluders, and how much each counts


def occlusion(form, points, normals):
    dark = np.zeros(len(points))
    for far, share in SHADE:
        dark += share * np.clip(1 - form(points + normals * far) / far, 0, 1)
    return 1 - np.clip(dark, 0, 1)


def filled(directions, *others):
    """Folded faces and webs without thickness have no direction of their own: they take the next best."""
    for other in others:
        directions = np.where(np.linalg.norm(directions, axis=-1, keepdims=True) < .5, other, directions)
    return directions


def skin(rig, pieces, colours, form, heart):
    """pieces: (mesh, bones or None) -> vertex arrays; a corner is shared only if everything about it is equal."""
    table = np.array([rgba(t, colours[t]) for t in TONES])
    rows, faces, count = [], [], 0
    for mesh, bones in pieces:
        normals = mesh.corners()
        _, weld = np.unique(np.round(mesh.points, 5), axis=0, return_inverse=True)
        weld = weld.reshape(-1)
        smooth = np.zeros((weld.max() + 1, 3))
        np.add.at(smooth, weld[mesh.faces], normals)
        hull = unit(smooth)[weld]
        if bones is None or isinstance(bones, tuple):
            w = rig.bind(mesh.points, bones)
        else:
            w = np.zeros((len(mesh.points), len(rig.names)))
            for b, v in bones.items():
                w[:, rig.names.index(b)] = v
        best = np.argsort(-w, 1)[:, :4]
        share = np.take_along_axis(w, best, 1)
        share /= share.sum(1, keepdims=True)
        best[share == 0] = 0
        shade = occlusion(form, mesh.points, hull)
        flow = np.linalg.norm(mesh.points - heart, axis=1)
        f = mesh.faces
        outline, normals = filled(hull[f], normals, UP), filled(normals, hull[f], UP)
        corner = np.concatenate([mesh.points[f], normals, outline, np.ones((*f.shape, 1)), shade[f][..., None], flow[f][..., None],
                                 np.repeat(table[mesh.paint][:, None], 3, 1), best[f], share[f]], 2).reshape(-1, 24)
        _, first, back = np.unique(np.round(corner, 4), axis=0, return_index=True, return_inverse=True)
        rows.append(corner[first])
        faces.append(back.reshape(-1, 3) + count)
        count += len(first)
    r = np.concatenate(rows)
    return dict(points=r[:, :3], normals=r[:, 3:6], hull=r[:, 6:10], extra=r[:, 10:12], colours=r[:, 12:16], joints=r[:, 16:20], weights=r[:, 20:24],
                faces=np.concatenate(faces))


def skins(h):
    """The further looks of a hero, as heroes of their own: NAME-2 and so on. They share his clips."""
    return [replace(h, name=f'{h.name}-{i}', colours=DRESS[dress], armour=replace(h.armour, **change)) for i, (dress, change) in enumerate(h.skins, 2)]


def hero(h):
    rig = Rig(h.build)
    body, form = hero_body(rig)
    plates, heart = armour(rig, form, h.armour)
    coat_body(body, rig, h.paint, heart)
    pieces = [(body, None)]
    for m, bones in hand(rig, SECOND if 'gloves' in h.paint else SUIT, h.claw):
        pieces += [(m, bones), (m.mirrored(), {b[:-1] + 'R': w for b, w in bones.items()})]
    pieces += [(m, {'head': 1}) for m in head(rig, h.head)] + plates
    return rig, skin(rig, pieces, h.colours, form, heart)


def main(out, names):
    heroes, monsters = out + '/Heroes', out + '/Monsters'

    def save(folder, name, rig, s, clips, manner=None, how=bake):
        write(f'{folder}/{name}.glb.gz', rig, s, {n: how(rig, c, manner) for n, c in clips.items()}, rig.build.size)
        print(name, len(s['faces']), 'triangles', len(s['points']), 'points')

    for h in HEROES:
        if not names or h.name in names:
            rig, s = hero(h)
            clips = hero_clips(h.name)
            save(heroes, h.name, rig, s, clips, h.manner)
            with open(f'{heroes}/{h.name}.txt', 'w') as f:
                f.write(table(clips, rig.leg * rig.build.size))
        for look in skins(h):
            if not names or look.name in names:
                save(heroes, look.name, *hero(look), {})
    for m in MONSTERS + UPRIGHTS:
        if not names or m.name in names:
            rig, pieces, form, spot = monster(m)
            save(monsters, m.name, rig, skin(rig, pieces, m.colours, form, spot), UPRIGHT_PLANS[m.plan], m.manner)
            tell(monsters, m.name, m.plan, UPRIGHT_PLANS[m.plan], rig)
    for b in BEASTS:
        if not names or b.name in names:
            rig, pieces, form, spot = beast(b)
            save(monsters, b.name, rig, skin(rig, pieces, b.colours, form, spot), PLANS[rig.plan], how=bake_frame)
            tell(monsters, b.name, rig.plan, PLANS[rig.plan], rig)


if __name__ == '__main__':
    words = sys.argv[sys.argv.index('--') + 1:]
    main(words[0], words[1:])
