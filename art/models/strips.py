"""Pictures of the effects, each at eight moments: python3 strips.py OUT [SHEET...] draws the sheets hits, power, skills, rest, lasers."""
import os
import sys
import tempfile
from PIL import Image
from shots import actor, take

WIDE, TALL = 240, 150
BLOW = (0, 1, 2, 3, 4, 6, 8, 11)
LONG = (1, 3, 5, 8, 12, 16, 21, 27)
LOOP = (3, 6, 9, 12, 15, 18, 21, 24)
HERO = dict(model='sylphe', yaw=70)
BEAST = dict(model='drommok', yaw=-70)


def strip(effect, frames, high=3, at=(0, 1.2, .3), look=None, hero=None, gone=(), **more):
    """One effect at eight moments; high is the visible height in units, gone the frames without the hero."""
    return dict(effect=effect, frames=frames, high=high, at=at, look=look or (at[0], at[1], 0), hero=hero, gone=gone, more=more)


def floor(effect, frames, high=3, hero=HERO, look=(0, 1.1, 0), **more):
    """An effect on the ground, around a fighter."""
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
               strip('weak-spot', LOOP, 1.5), strip('finisher', BLOW, 3.6)],
    'rest': [floor(e, LOOP) for e in ('state-blast', 'state-rage', 'state-zeal', 'fuhuo_effect')] + [strip('xueHun', LOOP, 1), strip('roar', LOOP)]
            + [floor(e, LONG, 1.8, None, (0, .6, 0)) for e in ('EnemyDrop_coin', 'drop-crystal')] + [floor('drop-5', LOOP, 2, None, (0, .8, 0))]
            + [floor(e, LOOP, 3, None, to=(4, 0, 0)) for e in ('warn', 'warn-lane', 'warn-sky')] + [floor(e, BLOW, 1.6, look=(0, .6, 0)) for e in ('step', 'jump')]
            + [strip('slash-round', BLOW, 2.8), strip('explosion-1', LONG), strip('explosion-3', LONG, 6, (0, 1.2, 0), (0, 1.8, 0))],
    'lasers': [duel(c) for c in ('PlayerRed', 'PlayerOrange', 'PlayerBlue', 'PlayerMultiColor', 'PlayerFltColor', 'EnemyRed', 'EnemyGreen')],
}


def moments(strip, seed):
    """The shots of one row."""
    (x, y, z), far = strip['look'], strip['high'] / 2 / .268       # half the height over the tangent of 15 degrees
    for frame in strip['frames']:
        hero = dict(strip['hero']) if strip['hero'] and frame not in strip['gone'] else None
        effect = dict(kind=strip['effect'], frame=frame, at=strip['at'], seed=seed, **strip['more'])
        other = effect.pop('other', None)
        if hero:
            effect['actor'] = 0
            if hero.pop('runs', 0):
                hero['frame'] = frame
        yield dict(size=[WIDE, TALL], camera=dict(at=[x, max(y * .75, .3), far], to=[x, y, z], angle=30), actors=[actor(**hero)] if hero else [],
                   effects=[effect] + ([dict(other, frame=frame)] if other else []), labels=[(f'{strip["effect"]} {frame}', WIDE / 2, TALL - 12)])


def main(out, *sheets):
    os.makedirs(out, exist_ok=True)
    for sheet in sheets or SHEETS:
        with tempfile.TemporaryDirectory() as room:
            shots = {f'{room}/{row}-{column}.png': shot for row, strip in enumerate(SHEETS[sheet]) for column, shot in enumerate(moments(strip, row + 3))}
            take(shots)
            picture = Image.new('RGB', (8 * (WIDE + 2), len(SHEETS[sheet]) * (TALL + 2)))
            for i, path in enumerate(shots):
                picture.paste(Image.open(path), (i % 8 * (WIDE + 2), i // 8 * (TALL + 2)))
            picture.save(f'{out}/effects-{sheet}.png')


if __name__ == '__main__':
    main(*sys.argv[1:])
