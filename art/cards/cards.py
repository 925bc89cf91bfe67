"""The card faces: python3 cards.py [ids] draws the lines of cards.txt into content/Sprites/Faces (256 x 360, JPEG)."""
import os
import sys
import tempfile
from PIL import Image

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, HERE + '/../models')
from shots import CONTENT, actor, take  # noqa: E402

FACES = CONTENT + '/Sprites/Faces'
WIDE, TALL = 1280, 720          # the sky is composed for wide pictures, so the card is cropped from the middle
LIMIT = 24500                   # bytes


def lines():
    with open(HERE + '/cards.txt') as f:
        for line in f:
            if line.strip() and line[0] != '#':
                yield [part.strip() for part in line.split('|')]


def number(word):
    try:
        return float(word)
    except ValueError:
        return None


def describe(place, view, actors, effects):
    world, level, scroll = place.split()
    far, high, aim, angle, tilt, aside = [*map(float, view.split()), *(34, 0, 0)[len(view.split()) - 3:]]
    shot = dict(size=[WIDE, TALL], place=world, level=int(level), x=float(scroll), actors=[], effects=[], parts=[],
                camera=dict(at=[aside, high, far], to=[aside, aim, 0], angle=angle, tilt=tilt))
    for word in filter(None, map(str.strip, actors.split(','))):
        model, clip, frame, x, z, yaw, *more = word.split()
        y, size = [*map(float, more), *(0, 1)[len(more):]]
        shot['actors'].append(actor(model, clip, float(frame), float(x), float(z), float(yaw), y, size=size))
    for word in filter(None, map(str.strip, effects.split(','))):
        word, _, end = word.partition('>')
        kind, age, x, y, z, size, *more = word.split()
        at = [float(x), float(y), float(z)]
        if kind[0] == '+':
            shot['parts'].append(dict(name=kind[1:], phase=float(age), at=at, size=float(size)))
            continue
        effect = dict(kind=kind, frame=float(age), at=at, size=float(size), seed=4)
        for m in more:
            effect['colour' if number(m) is None else 'turn'] = m if number(m) is None else float(m)
        if end:
            effect['to'] = [*map(float, end.split())]
        shot['effects'].append(effect)
    return shot


def main(*only):
    with tempfile.TemporaryDirectory() as room:
        cards = {card: describe(*scene) for card, _, _, *scene in lines() if not only or card in only}
        take({f'{room}/{card}.png': shot for card, shot in cards.items()})
        for card in cards:
            picture = Image.open(f'{room}/{card}.png').convert('RGB')
            picture = picture.crop(((WIDE - 512) // 2, 0, (WIDE + 512) // 2, TALL)).resize((256, 360), Image.LANCZOS)
            for quality in range(92, 40, -4):
                picture.save(f'{FACES}/{card}.jpg', quality=quality, optimize=True, progressive=False)
                if os.path.getsize(f'{FACES}/{card}.jpg') < LIMIT:
                    break


if __name__ == '__main__':
    main(*sys.argv[1:])
