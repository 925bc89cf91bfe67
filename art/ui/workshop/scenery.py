"""Pictures for the rooms, rendered from the game's places and cards: /usr/bin/python3 scenery.py [lab star ice cards]

Writes backgrounds and windows into content/Sprites/Workshop, and for every card its silhouette and its blurred background into cards/."""
import os
import sys
import tempfile
from PIL import Image, ImageChops, ImageEnhance, ImageFilter, ImageOps

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path[:0] = [HERE + '/../../models', HERE + '/../../cards']
import cards  # noqa: E402
from shots import CONTENT, take  # noqa: E402

OUT, CARDS = CONTENT + '/Sprites/Workshop', HERE + '/cards'
NIGHT = (10, 15, 44)
ELEMENTS = [(255, 217, 138), (185, 138, 255), (84, 224, 138), (92, 180, 255), (255, 122, 82), (220, 154, 92)]      # card number mod 6

FRAMES = {'101': 28}          # frames that differ from cards.txt: the clip has changed, and at the old frame the monster is still below the ground


def veil(picture, stops, colour=NIGHT, wide=1, high=0, middle=None):
    """Darkens a picture with a gradient: stops are (position from 0 to 1, strength), from top to bottom, or from the centre outwards."""
    tall = Image.new('L', (1, 1024) if not middle else (512, 512))
    if middle:
        (mx, my), (rx, ry) = middle
        ramp = lambda x, y: (((x / 511 - mx) / rx) ** 2 + ((y / 511 - my) / ry) ** 2) ** .5       # noqa: E731
        tall.putdata([level(stops, ramp(x, y)) for y in range(512) for x in range(512)])
    else:
        tall.putdata([level(stops, y / 1023) for y in range(1024)])
    return Image.composite(Image.new('RGB', picture.size, colour), picture, tall.resize(picture.size, Image.BICUBIC))


def level(stops, at):
    for (a, low), (b, high) in zip(stops, stops[1:]):
        if at <= b:
            return int(255 * (low + (high - low) * max(0, at - a) / (b - a)))
    return int(255 * stops[-1][1])


def save(picture, name, quality=86):
    os.makedirs(OUT, exist_ok=True)
    picture.save(f'{OUT}/{name}.jpg', quality=quality, optimize=True, subsampling=0 if quality > 88 else 2)


def shoot(shots):
    with tempfile.TemporaryDirectory() as room:
        take({f'{room}/{name}.png': shot for name, shot in shots.items()})
        return {name: Image.open(f'{room}/{name}.png').convert('RGB') for name in shots}


def lab():
    """Three windows with views of the trials, 400 x 592, darker behind their text."""
    views = {'lab_easy': ('harbour', 0, 9, 7.2, 1.0, 560), 'lab_medium': ('ice', 0, 6, 7.2, 1.45, 430), 'lab_hard': ('burning', 0, 6, 7.2, 1.0, 760)}
    shots = {name: dict(size=[2104, 1184], place=place, level=number, x=x, camera=dict(at=[0, 1.5, far], to=[0, aim, 0], angle=40)) for name, (place, number, x, far, aim, _) in views.items()}
    for name, picture in shoot(shots).items():
        left = views[name][5]
        picture = picture.crop((left, 0, left + 800, 1184))
        save(veil(picture, [(0, .62), (.17, 0), (.46, 0), (.72, .9), (1, .96)]), name)


def star():
    """The hollow star, centred at (640, 293) of the screen: the background of the fusion and the laboratory."""
    sky = shoot({'sky': dict(size=[2400, 1350], place='star', level=1, x=20, camera=dict(at=[0, 1.1, 9], to=[0, 9, 0], angle=30))})['sky']
    sky = sky.crop((200, 0, 2200, 1125)).resize((1920, 1080), Image.LANCZOS)
    middle = ((.5, .407), (.5, .89))
    foot = [(0, 0), (.66, 0), (1, .8)]
    save(veil(veil(sky, [(0, 0), (.42, 0), (1.05, .72)], middle=middle), foot), 'fusion_ground')
    hue, light, value = ImageEnhance.Brightness(sky).enhance(.78).convert('HSV').split()
    violet = Image.merge('HSV', (hue.point(lambda v: min(255, v + 12)), light, value)).convert('RGB')
    save(veil(veil(violet, [(0, 0), (.3, 0), (.95, .82)], middle=middle), foot), 'lab_star')
    save(veil(ImageEnhance.Brightness(sky.filter(ImageFilter.GaussianBlur(14))).enhance(.5), [(0, .6), (1, .6)]), 'lab_ground', 90)


def ice():
    """The northern lights behind the runes, darker behind the wheel and the panel."""
    sky = shoot({'sky': dict(size=[1920, 1080], place='ice', level=0, x=34, camera=dict(at=[0, 1.2, 9], to=[0, 2.9, 0], angle=36))})['sky']
    save(veil(veil(sky, [(0, .12), (.5, .1), (.8, .45), (1, .85)]), [(0, .04), (.5, .1), (1, .6)], middle=((.5, .45), (.62, .9))), 'rune_ground')


def outline(with_them, without, colour):
    """Draws the figures as dark silhouettes in front of their place at night, with a light upper edge."""
    apart = ImageChops.difference(with_them, without)
    mask = ImageChops.lighter(ImageChops.lighter(*apart.split()[:2]), apart.split()[2]).point(lambda v: 255 if v > 6 else 0)
    mask = mask.filter(ImageFilter.MaxFilter(7)).filter(ImageFilter.MinFilter(7)).filter(ImageFilter.MedianFilter(3))
    grey = ImageOps.autocontrast(ImageOps.grayscale(without).filter(ImageFilter.GaussianBlur(1.6)), cutoff=2)
    dark = tuple(int(n * .72 + c * .05) for n, c in zip(NIGHT, colour))
    ground = ImageOps.colorize(grey, dark, tuple(int(c * .36 + n * .6) for n, c in zip(NIGHT, colour)))
    glow = mask.filter(ImageFilter.GaussianBlur(9)).point(lambda v: int(v * .36))
    ground = Image.composite(Image.new('RGB', ground.size, colour), ground, glow)
    soft = mask.filter(ImageFilter.GaussianBlur(.8))
    picture = Image.composite(Image.new('RGB', ground.size, (9, 12, 36)), ground, soft)
    rim = ImageChops.subtract(mask, ImageChops.offset(mask, 2, 3)).filter(ImageFilter.GaussianBlur(.7)).point(lambda v: int(v * .62))
    return Image.composite(Image.new('RGB', ground.size, tuple((c + 255) // 2 for c in colour)), picture, rim)


def silhouettes(ready=None):
    """The silhouette of every card, shown until the player owns it, 160 x 225; and its blurred painting, 160 x 90."""
    os.makedirs(CARDS, exist_ok=True)
    shots = {}
    for card, _, _, *scene in cards.lines():
        shot = cards.describe(*scene) | dict(size=[640, 360], effects=[], parts=[])
        if card in FRAMES:
            shot['actors'][0]['frame'] = FRAMES[card]
        shots |= {card + '_a': shot, card + '_b': shot | dict(actors=[])}
    found = {name: Image.open(f'{ready}/{name}.png').convert('RGB') for name in shots} if ready else shoot(shots)
    for card in {name[:3] for name in shots}:
        both = [found[card + end].crop((192, 0, 448, 360)) for end in ('_a', '_b')]
        outline(*both, ELEMENTS[int(card) % 6]).resize((160, 225), Image.LANCZOS).save(f'{CARDS}/codex_{card}.png')
        face = Image.open(f'{CONTENT}/Sprites/Faces/{card}.jpg').convert('RGB').crop((0, 86, 256, 230)).resize((320, 180), Image.BICUBIC)
        wide = Image.new('RGB', (480, 340))
        wide.paste(face.resize((480, 340), Image.BICUBIC))
        wide.paste(face, (80, 80))
        soft = wide.filter(ImageFilter.GaussianBlur(17)).crop((80, 80, 400, 260)).resize((160, 90), Image.BICUBIC)
        ImageEnhance.Brightness(ImageEnhance.Color(soft).enhance(1.2)).enhance(.66).save(f'{CARDS}/card_far_{card}.png')


if __name__ == '__main__':
    for word in sys.argv[1:] or ['lab', 'star', 'ice', 'cards']:
        {'lab': lab, 'star': star, 'ice': ice, 'cards': silhouettes}[word]()
