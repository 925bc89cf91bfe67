"""The card faces: python3 cards.py MODELS VIEWER [ids] draws the lines of cards.txt into content/Sprites/Faces (256 x 360, JPEG).

MODELS comes from ../models/make.sh (heroes, monsters), VIEWER is the built program of ../viewer. Needs a display or xvfb-run, and Pillow."""
import json
import os
import struct
import subprocess
import sys
import tempfile
from PIL import Image

HERE = os.path.dirname(os.path.abspath(__file__))
FACES = HERE + '/../../content/Sprites/Faces'
WIDE, TALL = 1280, 720          # the sky is made for wide pictures: the card is their middle
LIMIT = 24500                   # bytes


def lines():
    for line in open(HERE + '/cards.txt'):
        if line.strip() and line[0] != '#':
            yield [part.strip() for part in line.split('|')]


def number(word):
    try:
        return float(word)
    except ValueError:
        return None


def describe(models, place, view, actors, effects):
    clips = {}

    def clip(model, name):
        if model not in clips:
            with open(f'{models}/{model}.glb', 'rb') as f:
                clips[model] = [a['name'] for a in json.loads(f.read(struct.unpack('<5I', f.read(20))[3]))['animations']]
        known = clips[model] or json.load(open(models + '/clips.json'))['hero']     # skins borrow the hero's
        return known.index(name)

    world, level, scroll = place.split()
    far, high, aim, angle, tilt, aside = [*map(float, view.split()), *(34, 0, 0)[len(view.split()) - 3:]]
    shot = dict(size=[WIDE, TALL], place=world, level=int(level), x=float(scroll), sunWidth=9, actors=[], effects=[], parts=[],
                camera=dict(at=[aside, high, far], to=[aside, aim, 0], angle=angle, tilt=tilt))
    heroes = {h['name'] for h in json.load(open(models + '/clips.json'))['cast']}
    for word in filter(None, map(str.strip, actors.split(','))):
        model, name, frame, x, z, yaw, *more = word.split()
        y, size = [*map(float, more), *(0, 1)[len(more):]]
        shot['actors'].append(dict(model=model, clip=clip(model, name), frame=float(frame), at=[float(x), y, float(z)], yaw=float(yaw), size=size,
                                   mirror=float(yaw) < 0, matte=int(model.split('-')[0] not in heroes)))
    for word in filter(None, map(str.strip, effects.split(','))):
        word, _, end = word.partition('>')
        kind, age, x, y, z, size, *more = word.split()
        at = [float(x), float(y), float(z)]
        if kind[0] == '+':
            shot['parts'].append(dict(part=kind[1:], phase=float(age), at=at, size=float(size)))
            continue
        effect = dict(kind=kind, frame=float(age), at=at, size=float(size), seed=4)
        for m in more:
            effect['colour' if number(m) is None else 'turn'] = m if number(m) is None else float(m)
        if end:
            effect['to'] = [*map(float, end.split())]
        shot['effects'].append(effect)
    return shot


def main(models, viewer, *only):
    with tempfile.TemporaryDirectory() as room:
        todo = []
        for card, _, _, *scene in lines():
            if not only or card in only:
                json.dump(describe(models, *scene), open(f'{room}/{card}.json', 'w'))
                todo.append(f'{room}/{card}.json')
        show = [] if os.environ.get('DISPLAY') else ['xvfb-run', '-a']
        hands = min(6, len(todo))
        for job in [subprocess.Popen([*show, viewer, models, HERE + '/../viewer/shaders', *todo[i::hands]]) for i in range(hands)]:
            if job.wait():
                sys.exit('the viewer failed')
        for path in todo:
            card = os.path.basename(path)[:-5]
            picture = Image.open(path[:-4] + 'png').convert('RGB')
            picture = picture.crop(((WIDE - 512) // 2, 0, (WIDE + 512) // 2, TALL)).resize((256, 360), Image.LANCZOS)
            for quality in range(92, 40, -4):
                picture.save(f'{FACES}/{card}.jpg', quality=quality, optimize=True, progressive=False)
                if os.path.getsize(f'{FACES}/{card}.jpg') < LIMIT:
                    break


if __name__ == '__main__':
    main(*sys.argv[1:])
