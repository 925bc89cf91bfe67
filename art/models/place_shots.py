"""Pictures of the places: python3 place_shots.py MODELS OUT, then viewer MODELS ../viewer/shaders OUT/*.json."""
import json
import struct
import sys

# place, level, scroll, distance and tilt of the camera, (hero, clip, frame, x, yaw), (monster, clip, frame, x, yaw), (effect, x, y, size, colour)...
BATTLES = [
    ('harbour', 0, 5.6, 5.7, -2, ('zenith', 'rush', 6, -1.35, 76), ('zorcrennith', 'hurt', 3, 1.40, -64), [('hit-light', -.04, 1.50, 1.1, None), ('dust', -1.5, 0, .5, None)]),
    ('burning', 0, 3.2, 5.6, 2, ('tempest', 'rush', 6, -1.20, 76), ('zorkelb', 'hurt', 5, 1.25, -62), [('hit-ice', .12, 1.46, 1, None), ('dust', -1.35, 0, .5, None)]),
    ('canyon', 0, 2.6, 5.4, -2, ('comet', 'hit2', 7, -1.05, 75), ('zorsylth', 'rake', 18, 1.15, -40), [('hit-wind', .50, 1.40, .8, None), ('dust', -1.3, 0, .45, None)]),
    ('ice', 0, 4.3, 5.2, 2, ('pyre', 'hit4', 8, -.95, 76), ('skullvaskol', 'hurt', 5, 1.15, -60), [('hit-fire', .24, 1.18, 1, None), ('dust', -1.0, 0, .42, None)]),
    ('jungle', 0, 2.2, 5.6, -1, ('ember', 'hit5', 16, -1.05, 75), ('tolvek', 'hurt', 5, 1.00, -55), [('hit-thunder', .22, 1.22, 1, None), ('dust', -1.35, 0, .42, None)]),
    ('drowned', 0, 1.6, 5.8, 2, ('bathys', 'hit2', 5, -.95, 76), ('zordruskboss', 'hurt', 5, 1.25, -62), [('hit-water', .10, 1.28, 1, None)]),
    ('works', 0, 2.4, 5.2, -2, ('tide', 'hit1', 6, -.95, 78), ('zorhulvar', 'smash', 12, 1.10, -60), [('hit-ice', .10, 1.36, .9, None), ('dust', -1.1, 0, .42, None)]),
    ('moon', 0, 3.6, 5.5, 2, ('bastion', 'hit2', 7, -1.15, 75), ('fennrask', 'roar', 14, 1.45, -60), [('hit-fire', .02, 1.34, .62, None), ('dust', -1.1, 0, .45, None)]),
    ('star', 0, 2.2, 5.3, -2, ('dawn', 'hit4', 8, -1.00, 76), ('morvane', 'hurt', 3, 1.20, -60), [('crit', .20, 1.18, .8, None)])]

# The same worlds in other light, before their second landmark: place, level, scroll.
LEVELS = [('harbour', 3, 53), ('burning', 2, 28), ('canyon', 2, 28), ('ice', 1, 51), ('jungle', 3, 53), ('drowned', 3, 53), ('works', 3, 53), ('moon', 2, 28), ('star', 1, 51)]

# Row by row: height of its foot, size, parts; a plus shows the part at phase 1.
SHEET = [(10.0, 1, 'end_wall field_door+ organ_door organ_door+ swing laser+'),
         (6.95, 1, 'weak_wall weak_wall+ slope pillar wind fire_jet+ switch bounce_post'),
         (4.55, 1, 'board ledge lift+ treadmill spikes spikes+ falling warning'),
         (2.05, 1.25, 'push_box spring spring+ chest_wood chest_silver chest_gold+'),
         (-.05, 1.7, 'coin crystal heal_orb item1 item2 item3 item4 item5')]
LIFT = {'board': .5, 'ledge': .45, 'lift': .45, 'treadmill': .2, 'falling': -3.8}     # what doesn't stand on the ground
TURN = -32


def main(models, out):
    def clips(model):
        with open(f'{models}/{model}.glb', 'rb') as f:
            size = struct.unpack('<5I', f.read(20))[3]
            return [a['name'] for a in json.loads(f.read(size))['animations']]

    def actor(model, clip, frame, x, yaw, z=0.0, y=0.0):
        return dict(model=model, at=[x, y, z], yaw=yaw, clip=clips(model).index(clip), frame=frame, matte=int(yaw < 0), mirror=yaw < 0)

    def save(name, **parts):
        with open(f'{out}/{name}.json', 'w') as f:
            json.dump(parts, f)

    for place, level, x, far, tilt, hero, monster, effects in BATTLES:
        save('place-' + place, place=place, level=level, x=x, camera=dict(at=[.1, .5, far], to=[.1, .95 + far * .05, 0], angle=34, tilt=tilt),
             actors=[actor(*hero, z=.2), actor(*monster, z=-.1)],
             effects=[dict(kind=k, at=[u, v, .6 if v else .2], size=s, colour=c, frame=3, seed=4) for k, u, v, s, c in effects])
    for place, level, x in LEVELS:
        hero = next(b[5][0] for b in BATTLES if b[0] == place)
        save('level-' + place, place=place, level=level, x=x, camera=dict(at=[0, .7, 6.6], to=[0, 1.45, 0], angle=36), actors=[actor(hero, 'run', 6, -2.1, 75, .2)])
    save('parts', **sheet(models, 'harbour'))
    for place, *_, in BATTLES:
        hero = next(b[5][0] for b in BATTLES if b[0] == place)
        save('dress-' + place, **walk(place), actors=[actor(hero, 'run', 6, -.45, 75, .3, 1.5)])


def sheet(models, place):
    """All parts, side by side, as wide as they are."""
    known = {}
    for n in ('common', place):
        data = json.load(open(f'{models}/{n}.json'))
        for part, limbs in data['parts'].items():
            boxes = [data['pieces'][l['piece']] for l in limbs]
            w = max(b['high'][0] for b in boxes) - min(b['low'][0] for b in boxes)
            d = max(b['high'][2] for b in boxes) - min(b['low'][2] for b in boxes)
            known[part] = min(w, 3.4) * .85 + d * .53
    width, height, tall = 1920, 1080, 14.4
    scale, parts, labels = height / tall, [], [dict(text='* open, out or broken', x=width - 300, y=16, size=20, colour='#9fb2cf')]
    for y, size, row in SHEET:
        row = row.split()
        wides = [known[p.rstrip('+')] * size for p in row]
        gap = (width / scale - sum(wides)) / len(row)
        x = -width / scale / 2 + gap / 2
        for p, w in zip(row, wides):
            name, open_ = p.rstrip('+'), p.endswith('+')
            parts.append(dict(part=name, at=[x + w / 2, y + LIFT.get(name, 0) * size, -1.6], turn=TURN, size=size, phase=int(open_)))
            text = name.replace('_', ' ') + (' *' if open_ else '')
            labels.append(dict(text=text, x=int(width / 2 + (x + w / 2) * scale - len(text) * 5), y=int(height / 2 - ((y - .50 - tall / 2 + .35) * .964 + .42) * scale), size=20, colour='#dfe8f5'))
            x += w + gap
    return dict(size=[width, height], place=place, level=-1, light='sheet', sunWidth=26, parts=parts, labels=labels,
                camera=dict(at=[0, tall / 2 + 5.5, 20], to=[0, tall / 2 - .35, 0], flat=tall))


def walk(place):
    """The same stretch of way in every dress."""
    parts = [('slope', -3.1, 0, 0, 0), ('base', -.6, 0, 0, 0), ('base', 1.4, 0, 0, 0), ('board', -.6, 1.5, 0, 0), ('board', 1.4, 1.5, 0, 0), ('organ_door', 1.9, 1.5, 0, 0),
             ('spring', 3.1, 0, .4, .5), ('ledge', 4.1, 2.3, 0, 0), ('item4', 3.75, 2.35, .4, 0), ('chest_gold', 1.0, 1.5, -.75, 0)]
    parts += [('coin', -4.0 + i * .55, .65 + i * .33, .3, 0) for i in range(4)]
    return dict(place=place, level=0, x=20, sunWidth=13, camera=dict(at=[0, 1.7, 8.2], to=[0, 1.75, 0], angle=36),
                parts=[dict(part=p, at=[x, y, z], phase=f) for p, x, y, z, f in parts])


if __name__ == '__main__':
    main(*sys.argv[1:3])
