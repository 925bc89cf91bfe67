"""Sheets of the heroes' moves: python3 move_shots.py MODELS OUT, then viewer MODELS ../viewer/shaders OUT/moves-*.json."""
import json
import sys

# the frame that tells what a clip is
GROUND = [('idle', 0), ('stand', 0), ('walk', 17), ('run', 0), ('run', 7), ('brace', 0), ('wade', 10), ('blown', 4), ('box', 0), ('shove', 12),
          ('climb', 7), ('climb', 20),
          ('rise', 4), ('rise2', 8), ('fall', 0), ('land', 2), ('dodge', 9), ('rush', 9), ('roll', 4), ('soar', 0), ('jump', 14), ('hit1',
              5), ('hit2', 7), ('hit3', 8),
          ('hit4', 9), ('hit5', 8), ('hit5', 16), ('air1', 7), ('air2', 8), ('air3', 10), ('skill1', 6), ('skill1', 21), ('skill2', 6), ('skill3',
              0), ('skill3', 4), ('skill4', 20),
          ('finish', 16), ('finish', 23), ('laser', 20), ('laser', 30), ('burst', 10), ('burst', 17), ('swap', 7), ('door.open', 30), ('door.break',
              12)]
HELD = [('hurt', 3), ('down', 7), ('down', 20), ('down2', 5), ('float', 5), ('float', 14), ('wake', 12), ('wake', 22), ('stun', 6), ('stun', 30),
        ('frozen', 0), ('die', 11), ('die', 22),
        ('die', 42), ('die', 56), ('dead', 0), ('revive', 18), ('revive', 36), ('pinned.fall', 6), ('pinned', 0), ('pinned', 15), ('pinned.free',
            14), ('wrapped', 8), ('wrapped', 24),
        ('wrapped.free', 11), ('wrapped.over', 12), ('boxed', 0), ('boxed.free', 7), ('boxed.over', 6), ('boxed.over', 27), ('clamped',
            9), ('clamped', 27), ('clamped.free', 9),
        ('clamped.over', 24), ('pulled', 0), ('boxcatch', 0), ('whirl', 20), ('lift', 12), ('lock', 8), ('dive', 21), ('door.close', 26), ('leave',
            11), ('come', 16), ('come', 21), ('win', 30)]
COMBO = [('idle', 0), ('hit1', 5), ('hit2', 7), ('hit3', 3), ('hit3', 11), ('hit4', 3), ('hit4', 10), ('hit5', 9), ('hit5', 17), ('skill1', 6),
         ('skill2', 8), ('skill3', 6), ('skill4', 18),
         ('air2', 8), ('air3', 10), ('rush', 9), ('finish', 17), ('finish', 34)]


def main(models, out):
    info = json.load(open(models + '/clips.json'))

    def sheet(name, cells, rows, tall, yaw=70, size=(1920, 1080)):
        """cells: (model, clip, frame, label)"""
        w, h = size
        per = -(-len(cells) // rows)
        scale = h / (tall * rows)
        wide = w / scale / per
        actors, labels = [], []
        for i, (model, clip, frame, label) in enumerate(cells):
            r, c = divmod(i, per)
            x, y = (c - (per - 1) / 2) * wide, (rows - 1 - r) * tall
            actors.append(dict(model=model, at=[x - .1, y, 0], yaw=yaw, clip=info['hero'].index(clip), frame=frame))
            labels.append(dict(text=label, x=int(w / 2 + (x - .1) * scale) - 4 * len(label), y=int(h - y * scale) - int(.24 * scale), size=16,
                               colour='#dfe8f5'))
        middle = tall * rows / 2 - .30
        with open(f'{out}/moves-{name}.json', 'w') as f:
            json.dump(dict(size=size, light='sheet', sunWidth=wide * per * 1.2, camera=dict(at=[0, middle, 20], to=[0, middle, 0], flat=tall * rows),
                           actors=actors, labels=labels), f)

    one = lambda model, poses: [(model, c, f, c) for c, f in poses]
    sheet('ground', one('volt', GROUND), 4, 2.85, size=(2300, 1080))
    sheet('held', one('volt', HELD), 4, 2.80, size=(2300, 1060))
    sheet('manners', [c for m in ('volt', 'umbra', 'regent') for c in one(m, COMBO)], 6, 2.85, size=(1920, 1380))
    names = [c['name'] for c in info['cast']]
    sheet('triumphs', [(n, 'win', 60, n) for n in names], 3, 3.0)
    sheet('arrivals', [(n, 'come', {'drop': 40, 'light': 46, 'whirl': 44, 'vault': 42, 'kindle': 40}.get(n, 42), n) for n in names], 3, 3.0)


if __name__ == '__main__':
    main(*sys.argv[1:3])
