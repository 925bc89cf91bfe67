"""Portraits of all heroes, their skins and all monsters on a transparent background: python3 heads.py

content/Sprites/Portraits/ID.png, ID_1.png, ID_2.png   head and shoulders, 288 x 288, for the roster, the story, the duel
../ui/icons/png/hero_ID.png ...    the face alone, 128 x 128, for cells and lists
../ui/icons/png/monster_N.png      the same for monster N"""
import os
import sys
import tempfile
from PIL import Image

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, HERE + '/../models')
from kinds import KINDS  # noqa: E402
from shots import CONTENT, actor, cast, take  # noqa: E402

ICONS, PORTRAITS = HERE + '/../ui/icons/png', CONTENT + '/Sprites/Portraits'
LOOKS = ('', ''), ('-2', '_1'), ('-3', '_2')        # suffixes of the models and of their pictures

# Camera settings for monsters whose head alone isn't recognisable: height of the visible part, its centre above the head, and the monster's yaw.
ROOM = {'vulm': 1.3, 'thessik': 2.3, 'thessikcoin': 2.3, 'ombrel': 1.5, 'zorkelb': 1.7, 'zorsylth': 2.1, 'vaelsylth': 2.2, 'zorcrennith': 2.0,
        'zortobrak': 1.75, 'zortobrakboss': 2.0, 'zordrusk': 1.9, 'zordruskboss': 2.7, 'fennrask': 1.7, 'tolvek': 1.5, 'tavelos': 1.7, 'woodman': 1.5, 'crystal': 1.7,
        'quarnoid': 1.9, 'brakmor': 1.35, 'brakmorex': 1.35, 'brakmorboss': 1.5, 'zorhulvar': 1.6, 'zorhulvarboss': 1.7, 'sarkun': 1.2, 'sarkunnormal': 1.15,
        'morvane': 1.35, 'evilmorvane': 1.7, 'hyperdrevonboss': 1.6, 'esmetdrevon': 1.6, 'drommok': 1.45, 'skullvaskol': 1.35, 'sorvida': 1.35, 'plessor': 1.35}
DOWN = {'quarnoid': .12, 'brakmorboss': .1, 'zorhulvar': .15, 'zorhulvarboss': .15, 'crystal': 0, 'woodman': 0, 'zordruskboss': .42, 'zordrusk': .26,
        'thessik': 0, 'thessikcoin': .15, 'zorsylth': -.25, 'vaelsylth': -.25, 'tavelos': -.2}

SIDE = {'morvane': -36, 'evilmorvane': -36}      # otherwise the axe hides the face


def slim(picture, path):
    picture.quantize(256, method=Image.Quantize.LIBIMAGEQUANT, dither=Image.Dither.NONE).save(path, optimize=True)


def face(picture):
    """The head with its crest, as large as it fits."""
    top = picture.crop((150, 0, 362, 512)).getbbox()[1]
    side = 384 if top > 40 else 420
    top = max(0, min(top - 8, 110))
    return picture.crop((256 - side // 2, top, 256 + side // 2, top + side))


def portrait(model, size):
    return dict(size=[512, 512], clear=True, outline=2, camera=dict(on='head', at=[0, .12 * size, 6], to=[0, .08 * size, 0], flat=.84 * (.4 + .6 * size)),
                actors=[actor(model, 'stand', yaw=28)])


def head(kind):
    size, up = ROOM.get(kind.model, 1.1), DOWN.get(kind.model, .05)
    return dict(size=[384, 384], clear=True, outline=2, camera=dict(on='head', at=[0, up + .1, 8], to=[0, up, 0], flat=size),
                actors=[actor(kind.model, yaw=SIDE.get(kind.model, 38), mirror=False)])


def main():
    os.makedirs(ICONS, exist_ok=True)
    with tempfile.TemporaryDirectory() as room:
        heroes = {hero.id + tail: portrait(hero.model + look, float(hero.size)) for hero in cast() for look, tail in LOOKS}
        monsters = {f'monster_{kind.number}': head(kind) for kind in KINDS}
        take({f'{room}/{name}.png': shot for name, shot in (heroes | monsters).items()})
        for name in heroes:
            picture = Image.open(f'{room}/{name}.png')
            slim(picture.resize((288, 288), Image.LANCZOS), f'{PORTRAITS}/{name}.png')
            slim(face(picture).resize((128, 128), Image.LANCZOS), f'{ICONS}/hero_{name}.png')
        for name in monsters:
            slim(Image.open(f'{room}/{name}.png').resize((128, 128), Image.LANCZOS), f'{ICONS}/{name}.png')


if __name__ == '__main__':
    main()
