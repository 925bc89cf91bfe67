"""Faces of all heroes, their skins and all monsters: python3 heads.py MODELS VIEWER [PORTRAITS]

PORTRAITS is what ../models/portraits.sh made (drawn anew when left out). Writes, all on a clear ground:
content/Sprites/Portraits/ID.png, ID_1.png, ID_2.png   head and shoulders, 288 x 288, for the roster, the story, the duel
../ui/icons/png/hero_ID.png ...    the face alone, 128 x 128, for cells and lists
../ui/icons/png/monster_N.png      the same of monster N"""
import json
import os
import struct
import subprocess
import sys
import tempfile
from PIL import Image

HERE = os.path.dirname(os.path.abspath(__file__))
KIT, ICONS, HEADS = HERE + '/../models', HERE + '/../ui/icons/png', HERE + '/../../content/Sprites/Portraits'
sys.path.insert(0, KIT)
from kinds import KINDS  # noqa: E402

# How much of a monster its picture shows, where the head alone would not tell it; and how far the middle moves (up, along).
ROOM = {'vulm': 1.3, 'thessik': 2.3, 'thessikcoin': 2.3, 'ombrel': 1.5, 'zorkelb': 1.7, 'zorsylth': 2.1, 'vaelsylth': 2.2, 'zorcrennith': 2.0,
        'zortobrak': 1.75, 'zortobrakboss': 2.0, 'zordrusk': 1.9, 'zordruskboss': 2.7, 'fennrask': 1.7, 'tolvek': 1.5, 'tavelos': 1.7, 'woodman': 1.5, 'crystal': 1.7,
        'quarnoid': 1.9, 'brakmor': 1.35, 'brakmorex': 1.35, 'brakmorboss': 1.5, 'zorhulvar': 1.6, 'zorhulvarboss': 1.7, 'sarkun': 1.2, 'sarkunnormal': 1.15,
        'morvane': 1.35, 'evilmorvane': 1.7, 'hyperdrevonboss': 1.6, 'esmetdrevon': 1.6, 'gravemaw': 1.45, 'skullvaskol': 1.35, 'reefreaver': 1.35, 'plessor': 1.35}
DOWN = {'quarnoid': .12, 'brakmorboss': .1, 'zorhulvar': .15, 'zorhulvarboss': .15, 'crystal': 0, 'woodman': 0, 'zordruskboss': .42, 'zordrusk': .26,
        'thessik': 0, 'thessikcoin': .15, 'zorsylth': -.25, 'vaelsylth': -.25, 'tavelos': -.2}

SIDE = {'morvane': -36, 'evilmorvane': -36}      # the axe would hide the face


def slim(picture, path):
    picture.quantize(256, method=Image.Quantize.LIBIMAGEQUANT, dither=Image.Dither.NONE).save(path, optimize=True)


def face(picture):
    """The head with its crest, as large as it fits."""
    top = picture.crop((150, 0, 362, 512)).getbbox()[1]
    side = 384 if top > 40 else 420
    top = max(0, min(top - 8, 110))
    return picture.crop((256 - side // 2, top, 256 + side // 2, top + side))


def main(models, viewer, portraits=None):
    show = [] if os.environ.get('DISPLAY') else ['xvfb-run', '-a']
    os.makedirs(ICONS, exist_ok=True)
    with tempfile.TemporaryDirectory() as room:
        if not portraits:
            portraits = room + '/portraits'
            subprocess.run(['sh', KIT + '/portraits.sh', models, viewer, portraits], check=True, stdout=subprocess.DEVNULL)
        for hero in json.load(open(models + '/clips.json'))['cast']:
            for look, tail in ('', ''), ('-2', '_1'), ('-3', '_2'):
                picture = Image.open(f'{portraits}/portrait-{hero["name"]}{look}.png').convert('RGBA')
                slim(picture.resize((288, 288), Image.LANCZOS), f'{HEADS}/{hero["id"]}{tail}.png')
                slim(face(picture).resize((128, 128), Image.LANCZOS), f'{ICONS}/hero_{hero["id"]}{tail}.png')
        for k in KINDS:
            with open(f'{models}/{k.model}.glb', 'rb') as f:
                clips = [a['name'] for a in json.loads(f.read(struct.unpack('<5I', f.read(20))[3]))['animations']]
            size, up = ROOM.get(k.model, 1.1), DOWN.get(k.model, .05)
            json.dump(dict(size=[384, 384], light='sheet', clear=True, sunWidth=6, camera=dict(on='head', at=[0, up + .1, 8], to=[0, up, 0], flat=size),
                           actors=[dict(model=k.model, at=[0, 0, 0], yaw=SIDE.get(k.model, 38), clip=clips.index('idle'), frame=0, matte=1)]), open(f'{room}/{k.number}.json', 'w'))
        subprocess.run([*show, viewer, models, HERE + '/../viewer/shaders', *(f'{room}/{k.number}.json' for k in KINDS)], check=True, stdout=subprocess.DEVNULL)
        for k in KINDS:
            slim(Image.open(f'{room}/{k.number}.png').convert('RGBA').resize((128, 128), Image.LANCZOS), f'{ICONS}/monster_{k.number}.png')


if __name__ == '__main__':
    main(*sys.argv[1:])
