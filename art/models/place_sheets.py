"""Pictures of the places: python3 place_sheets.py OUT [words] draws the pictures whose names contain one of the words.

fight-PLACE   a fight in its first level
light-PLACE   another of its levels, before the second landmark
way-PLACE     the same stretch of road in the style of every place
parts         all level parts side by side"""
import json
import sys
from shots import CONTENT, actor, take

# place, level, scroll, distance and tilt of the camera, (hero, clip, frame, x, yaw), (monster, clip, frame, x, yaw), (effect, x, y, size)...
FIGHTS = [
    ('harbour', 0, 5.6, 5.7, -2, ('zenith', 'rush', 6, -1.35, 76), ('zorcrennith', 'hurt', 3, 1.40, -64), [('hit-light', -.04, 1.50, 1.1), ('dust', -1.5, 0, .5)]),
    ('burning', 0, 3.2, 5.6, 2, ('tempest', 'rush', 6, -1.20, 76), ('zorkelb', 'hurt', 5, 1.25, -62), [('hit-ice', .12, 1.46, 1), ('dust', -1.35, 0, .5)]),
    ('canyon', 0, 2.6, 5.4, -2, ('comet', 'hit2', 7, -1.05, 75), ('zorsylth', 'rake', 18, 1.15, -40), [('hit-wind', .50, 1.40, .8), ('dust', -1.3, 0, .45)]),
    ('ice', 0, 4.3, 5.2, 2, ('pyre', 'hit4', 8, -.95, 76), ('skullvaskol', 'hurt', 5, 1.15, -60), [('hit-fire', .24, 1.18, 1), ('dust', -1.0, 0, .42)]),
    ('jungle', 0, 2.2, 5.6, -1, ('ember', 'hit5', 16, -1.05, 75), ('tolvek', 'hurt', 5, 1.00, -55), [('hit-thunder', .22, 1.22, 1), ('dust', -1.35, 0, .42)]),
    ('drowned', 0, 1.6, 5.8, 2, ('bathys', 'hit2', 5, -.95, 76), ('zordruskboss', 'hurt', 5, 1.25, -62), [('hit-water', .10, 1.28, 1)]),
    ('works', 0, 2.4, 5.2, -2, ('tide', 'hit1', 6, -.95, 78), ('zorhulvar', 'smash', 12, 1.10, -60), [('hit-ice', .10, 1.36, .9), ('dust', -1.1, 0, .42)]),
    ('moon', 0, 3.6, 5.5, 2, ('bastion', 'hit2', 7, -1.15, 75), ('fennrask', 'roar', 14, 1.45, -60), [('hit-fire', .02, 1.34, .62), ('dust', -1.1, 0, .45)]),
    ('star', 0, 2.2, 5.3, -2, ('dawn', 'hit4', 8, -1.00, 76), ('morvane', 'hurt', 3, 1.20, -60), [('crit', .20, 1.18, .8)])]
LANDMARKS = dict(harbour=(3, 53), burning=(2, 28), canyon=(2, 28), ice=(1, 51), jungle=(3, 53), drowned=(3, 53), works=(3, 53), moon=(2, 28), star=(1, 51))   # level, scroll

# Row by row: height of the row, size, parts; a plus shows the part at phase 1.
PARTS = [(10.0, 1, 'end_wall field_door+ organ_door organ_door+ swing laser+'),
         (6.95, 1, 'weak_wall weak_wall+ slope pillar wind fire_jet+ switch bounce_post'),
         (4.55, 1, 'board ledge lift+ treadmill spikes spikes+ falling warning'),
         (2.05, 1.25, 'push_box spring spring+ chest_wood chest_silver chest_gold+'),
         (-.05, 1.7, 'coin crystal heal_orb item1 item2 item3 item4 item5')]
LIFT = {'board': .5, 'ledge': .45, 'lift': .45, 'treadmill': .2, 'falling': -3.8}     # offsets of parts that don't stand on the ground


def fight(place, level, x, far, tilt, hero, monster, effects):
    return dict(place=place, level=level, x=x, camera=dict(at=[.1, .5, far], to=[.1, .95 + far * .05, 0], tilt=tilt),
                actors=[actor(*hero[:4], .2, hero[4]), actor(*monster[:4], -.1, monster[4])],
                effects=[dict(kind=k, at=[u, v, .6 if v else .2], size=s, frame=3, seed=4) for k, u, v, s in effects])


def parts(place):
    wide = {}
    for name in ('common', place):
        with open(f'{CONTENT}/Places/{name}.json') as f:
            data = json.load(f)
        for part, limbs in data['parts'].items():
            boxes = [data['pieces'][limb['piece']] for limb in limbs]
            across, deep = (max(b['high'][i] for b in boxes) - min(b['low'][i] for b in boxes) for i in (0, 2))
            wide[part] = min(across, 3.4) * .85 + deep * .53
    width, height, tall = 1920, 1080, 14.4
    scale, shown, labels = height / tall, [], []
    for y, size, row in PARTS:
        row = row.split()
        gap = (width / scale - sum(wide[p.rstrip('+')] * size for p in row)) / len(row)
        x = -width / scale / 2
        for p in row:
            name = p.rstrip('+')
            half = (gap + wide[name] * size) / 2
            x += half
            shown.append(dict(name=name, at=[x, y + LIFT.get(name, 0) * size, -1.6], turn=-32, size=size, phase=int(p != name)))
            labels.append((p.replace('_', ' '), width / 2 + x * scale, height / 2 - (y * .964 - 6.93) * scale))
            x += half
    return dict(size=[width, height], place=place, parts=shown, labels=labels, camera=dict(at=[0, tall / 2 + 5.5, 20], to=[0, tall / 2 - .35, 0], flat=tall))


def way(place, hero):
    shown = [('slope', -3.1, 0, 0, 0), ('base', -.6, 0, 0, 0), ('base', 1.4, 0, 0, 0), ('board', -.6, 1.5, 0, 0), ('board', 1.4, 1.5, 0, 0), ('organ_door', 1.9, 1.5, 0, 0),
             ('spring', 3.1, 0, .4, .5), ('ledge', 4.1, 2.3, 0, 0), ('item4', 3.75, 2.35, .4, 0), ('chest_gold', 1.0, 1.5, -.75, 0)]
    shown += [('coin', -4.0 + i * .55, .65 + i * .33, .3, 0) for i in range(4)]
    return dict(place=place, level=0, x=20, camera=dict(at=[0, 1.7, 8.2], to=[0, 1.75, 0], angle=36), actors=[actor(hero, 'run', 6, -.45, .3, 75, 1.5)],
                parts=[dict(name=p, at=[x, y, z], phase=f) for p, x, y, z, f in shown])


def main(out, *words):
    shots = {'parts': parts('harbour')}
    for place, *rest in FIGHTS:
        hero, (level, x) = rest[4][0], LANDMARKS[place]
        shots['fight-' + place] = fight(place, *rest)
        shots['light-' + place] = dict(place=place, level=level, x=x, camera=dict(at=[0, .7, 6.6], to=[0, 1.45, 0], angle=36), actors=[actor(hero, 'run', 6, -2.1, .2, 75)])
        shots['way-' + place] = way(place, hero)
    take({f'{out}/{name}.png': shot for name, shot in shots.items() if not words or any(w in name for w in words)})


if __name__ == '__main__':
    main(*sys.argv[1:])
