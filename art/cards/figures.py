"""Large figures of the story's speakers and of all bosses on a transparent background: python3 figures.py

Writes content/Sprites/Figures: ID.png for each hero, monster_N.png for each boss, 600 x 720."""
import os
import sys
import tempfile
from PIL import Image

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)) + '/../models')
from kinds import KINDS  # noqa: E402
from shots import CONTENT, actor, cast, take  # noqa: E402

OUT = CONTENT + '/Sprites/Figures'
WIDE, TALL = 600, 720
SPEAKERS = {'Quarnoid'}             # ordinary monsters that speak in the story


def slim(picture, name):
    picture.quantize(256, Image.Quantize.LIBIMAGEQUANT).save(f'{OUT}/{name}.png', optimize=True)


def shot(middle, high, *who):
    return dict(size=[2 * WIDE, 2 * TALL], clear=True, camera=dict(at=[0, middle, 12], to=[0, middle, 0], flat=high), actors=[actor(*who)])


def hero(picture):
    """Crops the picture to the hero. Small heroes are enlarged, but stay smaller than the others."""
    left, top, right, _ = picture.getbbox()
    high = max(.3 * picture.height + .7 * (picture.height - top + 12), 1.2 * 2 * max(WIDE - left, right - WIDE))
    high = min(high, picture.height)
    return picture.resize((WIDE, TALL), Image.LANCZOS, (WIDE - high / 2.4, picture.height - high, WIDE + high / 2.4, picture.height))


def boss(picture):
    """Scales the boss to fill the picture, standing on its lower edge."""
    body = picture.crop(picture.getbbox())
    size = min(WIDE / body.width, TALL / body.height)
    body = body.resize((round(body.width * size), round(body.height * size)), Image.LANCZOS)
    picture = Image.new('RGBA', (WIDE, TALL))
    picture.paste(body, ((WIDE - body.width) // 2, TALL - body.height))
    return picture


def main():
    os.makedirs(OUT, exist_ok=True)
    heroes = {h.id: shot(1.72, 2.5, h.model, 'stand', 0, 0, 0, 26) for h in cast()}
    bosses = {f'monster_{k.number}': shot(2, 6, k.model, 'idle', 0, 0, 0, 40) for k in KINDS if k.rank == 'boss' or k.name in SPEAKERS}
    with tempfile.TemporaryDirectory() as room:
        take({f'{room}/{name}.png': what for name, what in (heroes | bosses).items()})
        for name in heroes | bosses:
            picture = Image.open(f'{room}/{name}.png')
            slim(hero(picture) if name in heroes else boss(picture), name)


if __name__ == '__main__':
    main()
