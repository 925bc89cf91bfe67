"""Film strips and scenes of the effects: python3 strips.py MODELS OUT [SHEET...], then viewer MODELS ../viewer/shaders OUT/*.json, then python3 strips.py join OUT [SHEET...]."""
import json
import subprocess
import sys

CELL = (240, 150)
BEASTS = ('gravemaw', 'reefreaver')
BLOW = (0, 1, 2, 3, 4, 6, 8, 11)
LONG = (1, 3, 5, 8, 12, 16, 21, 27)
LOOP = (3, 6, 9, 12, 15, 18, 21, 24)
HERO = dict(model='sylphe', clip='idle')
BEAST = dict(model='gravemaw', clip='idle', left=True)


def strip(effect, frames, high=3, at=(0, 1.2, .3), look=None, hero=None, gone=(), **more):
    """One effect at eight moments; high is how much of the world fits into a cell, gone when the hero is not there."""
    return dict(effect=effect, frames=frames, high=high, at=at, look=look or (at[0], at[1], 0), hero=hero, gone=gone, more=more)


def floor(effect, frames, high=3, hero=HERO, look=(0, 1.1, 0), **more):
    """It stands on the ground, around a fighter."""
    return strip(effect, frames, high, (0, 0, 0), look, hero, **more)


def duel(colour, frames=LOOP):
    return strip('Laser_' + colour, frames, 2.2, (-1.5, 1.25, .2), (0, 1.1, 0), to=(.2, 1.3, .3),
                 other=dict(kind='Laser_EnemyRed', at=[1.5, 1.25, .2], to=[.2, 1.3, .3], left=True) if 'Player' in colour else None)


SHEETS = {
    'hits': [strip('jab', BLOW, 1.5), strip('blow', BLOW, 2), strip('crit', BLOW, 2.6), strip('block', BLOW, 1.7), strip('shatter', BLOW, 2.2)]
            + [strip('hit-' + e, BLOW, 2) for e in ('light', 'dark', 'wind', 'water', 'fire', 'earth', 'thunder', 'ice', 'poison')],
    'power': [floor('land', BLOW, 2.6), floor('dash', BLOW, 2.6), floor('vanish', BLOW, 2.8, gone=range(3, 99)), floor('appear', BLOW, 2.8, gone=range(2)),
              strip('slash', BLOW, 2.6), floor('trail-fist', range(4, 12), 2.6, dict(HERO, clip='hit4', runs=1), joint='foot.R'), floor('charge', LOOP), floor('aura', LOOP),
              floor('burst', BLOW, 3.2), floor('heal', LONG), floor('level-up', LONG), floor('revive', LONG, 3.2), floor('summon', LONG), floor('portal', LOOP, hero=None)],
    'skills': [floor('state-stun', LOOP), floor('state-poison', LOOP), floor('state-burn', LOOP), floor('state-freeze', LOOP), floor('thaw', BLOW), strip('explosion-2', LONG, 3.6),
               floor('meteor', (5, 8, 10, 11, 13, 15, 20, 29), 6, None, (0, 2.2, 0)), floor('shockwave', LONG, 3.6), floor('tornado', LOOP, 3.2, None, (0, 1.3, 0)),
               floor('black-hole', LOOP, 3.2, None, (0, 1.3, 0)), floor('entrance', LONG, 3.8, BEAST, (0, 1.3, 0)), duel('PlayerBlue', (0, 1, 2, 3, 6, 9, 12, 15)),
               strip('weak-spot', BLOW, 2.8), strip('finisher', BLOW, 3.6)],
    'rest': [floor(e, LOOP) for e in ('state-blast', 'state-rage', 'state-zeal', 'fuhuo_effect')] + [strip('xueHun', LOOP, 1), strip('roar', LOOP)]
            + [floor(e, LONG, 1.8, None, (0, .6, 0)) for e in ('EnemyDrop_coin', 'EnemyDrop_crystal')] + [floor('EnemyDrop_type5', LOOP, 2, None, (0, .8, 0))]
            + [floor(e, LOOP, 3, None, to=(4, 0, 0)) for e in ('warn', 'warn-lane', 'warn-sky')] + [floor(e, BLOW, 1.6, look=(0, .6, 0)) for e in ('step', 'jump')]
            + [strip('slash-round', BLOW, 2.8), strip('explosion-1', LONG), strip('explosion-3', LONG, 6, (0, 1.2, 0), (0, 1.8, 0))],
    'lasers': [duel(c) for c in ('PlayerRed', 'PlayerOrange', 'PlayerBlue', 'PlayerMultiColor', 'PlayerFltColor', 'EnemyRed', 'EnemyGreen')],
}


def main(models, out, *sheets):
    names = json.load(open(models + '/clips.json'))

    def actor(model, clip, frame=0, at=(0, 0, 0), yaw=70, left=False):
        beast = model in BEASTS
        return dict(model=model, at=at, yaw=-yaw if left else yaw, clip=names['monster' if beast else 'hero'].index(clip), frame=frame, matte=int(beast), mirror=left)

    def shot(name, **parts):
        with open(f'{out}/{name}.json', 'w') as f:
            json.dump(parts, f)

    for sheet in sheets or ('hits', 'power', 'skills'):
        for r, s in enumerate(SHEETS[sheet]):
            (x, y, z), far = s['look'], s['high'] / 2 / .268       # half the height over the tangent of 15 degrees
            for c, frame in enumerate(s['frames']):
                hero = dict(s['hero']) if s['hero'] and frame not in s['gone'] else None
                more = dict(s['more'], actor=0 if hero else -1)
                other = more.pop('other', None)
                if hero and hero.pop('runs', 0):
                    hero['frame'] = frame
                shot(f'strip-{sheet}-{r:02}-{c}', size=CELL, stage='studio', light='sheet', camera=dict(at=[x, max(y * .75, .3), far], to=[x, y, z], angle=30),
                     actors=[actor(**hero)] if hero else [], effects=[dict(kind=s['effect'], frame=frame, at=s['at'], seed=r + 3, **more)] + ([dict(other, frame=frame)] if other else []),
                     labels=[dict(text=(s['effect'] + '   ' if c == 0 else '') + str(frame), x=6, y=CELL[1] - 16, size=10)])
    if sheets:
        return

    shot('effects-duel', size=[1280, 720], stage='city', light='night', camera=dict(at=[.3, .5, 5.4], to=[.1, 1.2, 0], angle=35, tilt=2),
         actors=[actor('sylphe', 'skill', 26, (-1.75, 0, .2), 78), actor('gravemaw', 'roar', 20, (1.8, 0, -.1), 60, True)],
         effects=[dict(kind='Laser_PlayerBlue', at=[-.98, 1.32, .3], to=[.15, 1.36, .5], frame=12), dict(kind='slide', at=[-2.1, 0, .3], frame=9),
                  dict(kind='Laser_EnemyRed', at=[1.3, 1.45, .4], to=[.15, 1.36, .5], frame=12, left=True)])
    shot('effects-burst', size=[1280, 720], stage='city', light='evening', camera=dict(at=[0, .5, 5.4], to=[0, 1.25, 0], angle=36),
         actors=[actor('bastion', 'win', 30, yaw=60)], effects=[dict(kind='burst', actor=0, frame=3)])
    shot('effects-explosion', size=[1280, 720], stage='city', light='night', camera=dict(at=[0, .5, 6.4], to=[0, 1.5, 0], angle=38),
         actors=[actor('umbra', 'skill', 26, (-2.2, 0, .2), 78)],
         effects=[dict(kind='explosion-3', at=[.8, .9, -.3], frame=7), dict(kind='aura', at=[-2.2, 0, .2], actor=0, frame=12, colour='dark')])
    shot('effects-tornado', size=[1280, 720], stage='valley', light='day', camera=dict(at=[0, .5, 6], to=[0, 1.35, 0], angle=38),
         actors=[actor('sylphe', 'skill', 26, (-2, 0, .2), 78), actor('reefreaver', 'hurt', 6, (1.2, .5, -.2), 50, True)],
         effects=[dict(kind='tornado', at=[1.1, 0, -.1], frame=20), dict(kind='charge', at=[-2, 0, .2], actor=0, frame=12, colour='wind')])
    shot('effects-finisher', size=[1280, 720], stage='city', light='evening', camera=dict(at=[-.25, .46, 5.4], to=[.1, 1.27, 0], angle=35.5, tilt=-3),
         actors=[actor('volt', 'hit4', 10, (-.8, 0, .3), 74), actor('gravemaw', 'hurt', 4, (1.2, 0, -.25), 62, True)],
         effects=[dict(kind='finisher', at=[.46, 1.24, .6], actor=1, frame=1)])


def join(out, *sheets):
    for sheet in sheets or ('hits', 'power', 'skills'):
        tiles = [f'{out}/strip-{sheet}-{r:02}-{c}.png' for r in range(len(SHEETS[sheet])) for c in range(8)]
        subprocess.run(['montage', *tiles, '-tile', '8x', '-geometry', '+2+2', '-background', '#10131c', '-define', 'jpeg:extent=340kb', f'{out}/effects-{sheet}.jpg'], check=True)


if __name__ == '__main__':
    join(*sys.argv[2:]) if sys.argv[1] == 'join' else main(*sys.argv[1:])
