"""Who speaks in the story and who waits at the end of a level, as large figures on a clear ground: python3 figures.py MODELS VIEWER

Writes content/Sprites/Figures: ID.png for each hero, monster_N.png for each boss, 600 x 720."""
import json
import os
import struct
import subprocess
import sys
import tempfile
from PIL import Image

HERE = os.path.dirname(os.path.abspath(__file__))
SHADERS, OUT = HERE + '/../viewer/shaders', HERE + '/../../content/Sprites/Figures'
sys.path.insert(0, HERE + '/../models')
from kinds import KINDS  # noqa: E402

WIDE, TALL = 600, 720
SPEAKERS = {'Quarnoid'}             # plain monsters with a part in the story


def clips(model):
    with open(model, 'rb') as f:
        return [a['name'] for a in json.loads(f.read(struct.unpack('<5I', f.read(20))[3]))['animations']]


def slim(picture, name):
    picture.quantize(256, Image.Quantize.LIBIMAGEQUANT).save(f'{OUT}/{name}.png', optimize=True)


def main(models, viewer):
    os.makedirs(OUT, exist_ok=True)
    cast = json.load(open(models + '/clips.json'))
    bosses = [k for k in KINDS if k.rank == 'boss' or k.name in SPEAKERS]
    with tempfile.TemporaryDirectory() as room:
        def shot(name, middle, high, **actor):
            with open(f'{room}/{name}.json', 'w') as f:
                json.dump(dict(size=[2 * WIDE, 2 * TALL], light='sheet', clear=True, sunWidth=5, camera=dict(at=[0, middle, 12], to=[0, middle, 0], flat=high), actors=[dict(at=[0, 0, 0], frame=0, **actor)]), f)

        for hero in cast['cast']:
            shot(hero['id'], 1.72, 2.5, model=hero['name'], yaw=26, clip=cast['hero'].index('stand'))
        for k in bosses:
            shot(f'monster_{k.number}', 2, 6, model=k.model, yaw=40, clip=clips(f'{models}/{k.model}.glb').index('idle'), matte=1)
        files = [f'{room}/{name}' for name in sorted(os.listdir(room))]
        subprocess.run([*([] if os.environ.get('DISPLAY') else ['xvfb-run', '-a']), viewer, models, SHADERS, *files], check=True, stdout=subprocess.DEVNULL)
        for hero in cast['cast']:       # small ones come nearer, but stay the smaller ones
            picture = Image.open(f'{room}/{hero["id"]}.png').convert('RGBA')
            left, top, right, _ = picture.getbbox()
            high = max(.3 * picture.height + .7 * (picture.height - top + 12), 1.2 * 2 * max(WIDE - left, right - WIDE))
            high = min(high, picture.height)
            slim(picture.resize((WIDE, TALL), Image.LANCZOS, (WIDE - high / 2.4, picture.height - high, WIDE + high / 2.4, picture.height)), hero['id'])
        for k in bosses:                # as large as it fits, standing on the lower edge
            body = Image.open(f'{room}/monster_{k.number}.png').convert('RGBA')
            body = body.crop(body.getbbox())
            size = min(WIDE / body.width, TALL / body.height)
            body = body.resize((round(body.width * size), round(body.height * size)), Image.LANCZOS)
            picture = Image.new('RGBA', (WIDE, TALL))
            picture.paste(body, ((WIDE - body.width) // 2, TALL - body.height))
            slim(picture, f'monster_{k.number}')


if __name__ == '__main__':
    main(*sys.argv[1:])
