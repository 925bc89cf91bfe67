"""Descriptions of the pictures: python3 shots.py MODELS OUT, then viewer MODELS ../viewer/shaders OUT/*.json."""
import json
import sys

HEROES = ['bastion', 'sylphe', 'volt', 'regent', 'umbra', 'fang']
MONSTERS = ['gravemaw', 'reefreaver']
HERO_POSES = [('idle', 0), ('stand', 0), ('run', 1), ('run', 6), ('hit1', 5), ('hit2', 4), ('hit2', 7), ('hit3', 8), ('hit4', 9), ('hit5', 11),
              ('hit5', 16), ('jump', 14), ('skill', 18), ('skill', 23), ('hurt', 3), ('down', 7), ('down', 20), ('win', 30)]
MONSTER_POSES = [('idle', 0), ('walk', 9), ('smash', 17), ('smash', 23), ('rake', 18), ('roar', 20), ('hurt', 4), ('down', 28)]


def main(models, out):
    names = json.load(open(models + '/clips.json'))

    def actor(model, x, z, yaw, clip, frame, y=0.0, left=False):
        monster = model in MONSTERS
        return dict(model=model, at=[x, y, z], yaw=yaw, clip=names['monster' if monster else 'hero'].index(clip), frame=frame, matte=int(monster),
                    mirror=left)

    def shot(name, **parts):
        with open(f'{out}/{name}.json', 'w') as f:
            json.dump(parts, f)

    def sheet(model, poses, rows, tall, yaw):
        per, w, h = -(-len(poses) // rows), 1920, 1080
        scale = h / (tall * rows)
        wide = w / scale / per
        actors, labels = [], []
        for i, (clip, frame) in enumerate(poses):
            r, c = divmod(i, per)
            x, y = (c - (per - 1) / 2) * wide, (rows - 1 - r) * tall
            actors.append(actor(model, x, 0, yaw, clip, frame, y))
            labels.append(dict(text=f'{clip} {frame}', x=int(w / 2 + x * scale) - 30, y=int(h - y * scale) - 24, size=16, colour='#dfe8f5'))
        middle = tall * rows / 2 - .14
        shot('sheet-' + model, size=[w, h], light='sheet', sunWidth=wide * per * 1.2,
             camera=dict(at=[0, middle, 20], to=[0, middle, 0], flat=tall * rows), actors=actors, labels=labels)

    for h in HEROES:
        sheet(h, HERO_POSES, 3, 2.72, 62)
    for m in MONSTERS:
        sheet(m, MONSTER_POSES, 2, 3.15, 58)

    row = [('fang', -2.62, 50, 'idle', 10), ('sylphe', -1.62, 34, 'stand', 0), ('volt', -.64, 34, 'idle', 20), ('regent', .42, 22, 'win', 40),
           ('umbra', 1.46, 10, 'stand', 20), ('bastion', 2.56, 2, 'idle', 40)]
    shot('heroes', size=[1600, 720], stage='city', light='day', sunWidth=8, camera=dict(at=[0, .60, 7.5], to=[0, 1.17, 0], angle=22.5),
         actors=[actor(n, x, .25 - abs(x) * .12, yaw, c, f) for n, x, yaw, c, f in row])
    shot('monsters', stage='city', light='evening', sunWidth=8, camera=dict(at=[0, .60, 6.2], to=[0, 1.22, 0], angle=30),
         actors=[actor('gravemaw', -1.30, 0, 66, 'walk', 30), actor('reefreaver', 1.2, 0, -52, 'idle', 30, left=True)])
    shot('battle', stage='city', light='evening', camera=dict(at=[-.25, .46, 4.9], to=[.10, 1.27, 0], angle=35.5, tilt=-3),
         actors=[actor('volt', -.80, .30, 74, 'hit4', 10), actor('gravemaw', 1.20, -.25, -62, 'smash', 19, left=True)],
         effects=[dict(kind='slash', frame=3, at=[-.50, 1.16, .35], size=1.02, turn=-76),
                  dict(kind='blow', frame=2.4, at=[.46, 1.24, .6], size=1, seed=5),
                  dict(kind='rocks', frame=9, at=[.55, 1.2, .4], size=.75, seed=2),
                  dict(kind='dust', frame=4, at=[-.88, 0, .30], size=.42, seed=3)])
    shot('battle-valley', stage='valley', light='day', camera=dict(at=[.2, .5, 5.2], to=[.1, 1.2, 0], angle=34, tilt=3),
         actors=[actor('regent', -.95, .2, 75, 'hit3', 9), actor('reefreaver', 1.15, -.1, -60, 'hurt', 4, left=True)],
         effects=[dict(kind='slash', frame=2, at=[-.65, 1.2, .6], size=1.2, turn=20, colour='#3fd2ff'),
                  dict(kind='hit-water', frame=3, at=[.62, 1.45, .6], size=.7, seed=4),
                  dict(kind='dust', frame=4, at=[-1.0, 0, .2], size=.45, seed=3)])
    shot('battle-night', stage='city', light='night', camera=dict(at=[.3, .5, 5.4], to=[.1, 1.2, 0], angle=35, tilt=2),
         actors=[actor('sylphe', -1.35, .2, 78, 'skill', 26), actor('gravemaw', 1.5, -.1, -60, 'hurt', 5, left=True)],
         effects=[dict(kind='Laser_PlayerBlue', frame=9, at=[-.58, 1.32, .3], to=[.90, 1.34, .6], size=.9, colour='#1fe0c0')])


if __name__ == '__main__':
    main(*sys.argv[1:3])
