"""Pictures of the cast: python3 cast_shots.py MODELS OUT [names], then viewer MODELS ../viewer/shaders OUT/*.json.

portrait-NAME   head and shoulders on a clear ground, 512 x 512; skins too (NAME-2, NAME-3)
lineup-1, -2    all heroes in the order of their numbers
skins-1, -2     every hero with his two further looks
silhouettes     all heroes on a clear ground: look at its alpha alone, also at 60 pixels"""
import json
import os
import sys

VIEW = .84          # height of a portrait for a head of standard size


def main(models, out, *names):
    data = json.load(open(models + '/clips.json'))
    cast = sorted(data['cast'], key=lambda h: h['id'])
    actor = lambda model, x, z, yaw, clip, frame, y=0: dict(model=model, at=[x, y, z], yaw=yaw, clip=data['hero'].index(clip), frame=frame)

    def shot(name, **parts):
        with open(f'{out}/{name}.json', 'w') as f:
            json.dump(parts, f)

    for h in cast:
        k = h['head'][2]
        view = dict(on='head', at=[0, .12 * k, 6], to=[0, .08 * k, 0], flat=VIEW * (.4 + .6 * k))
        for look in (h['name'], h['name'] + '-2', h['name'] + '-3'):
            if (not names or look in names) and os.path.exists(f'{models}/{look}.glb'):
                shot('portrait-' + look, size=[512, 512], light='sheet', clear=True, sunWidth=4, camera=view,
                     actors=[actor(look, 0, 0, 28, 'stand', 0)])
    if names:
        return
    wide, tall = 1.6, 2.62
    sheet = dict(size=[1920, int(tall / wide * 320)], light='sheet', sunWidth=24,
                 camera=dict(at=[0, tall - .14, 20], to=[0, tall - .14, 0], flat=tall * 2))
    x = lambda i: (i - 5.45) * wide * .965
    shot('silhouettes', clear=True, **sheet,
         actors=[actor(h['name'], x(i % 12), 0, 40, 'stand', 0, tall * (1 - i // 12)) for i, h in enumerate(cast)])
    for n in range(2):
        row = cast[n * 12:n * 12 + 12]
        shot(f'lineup-{n + 1}', size=[1920, 356], stage='studio', light='studio', sunWidth=18,
             camera=dict(at=[0, 1.5, 15.2], to=[0, 1.37, 0], angle=11.2),
             actors=[actor(h['name'], (i - 5.55) * 1.29, .35 * (i % 2), 36 - i * 5, 'stand', i * 5) for i, h in enumerate(row)],
             labels=[dict(text=f'{h["id"]} {h["name"]}', x=int(900 + (i - 5.5) * 154), y=8, size=10, colour='#dfe8f5') for i, h in enumerate(row)])
        shot(f'skins-{n + 1}', **sheet,
             actors=[actor(h['name'] + look, x(i), 0, 36, 'stand', 0, y) for i, h in enumerate(row) for look, y in (('-2', tall), ('-3', 0))])


if __name__ == '__main__':
    main(*sys.argv[1:])
