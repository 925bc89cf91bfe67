"""Pictures of models, places and effects as the game draws them. They show the files in content/; tools/Preview/Shot.cs defines the fields of a shot."""
import json
import os
import subprocess
import tempfile
from collections import namedtuple
from PIL import Image, ImageDraw, ImageFont
from kinds import PLAN

ROOT = os.path.abspath(__file__ + '/../../..')
CONTENT = os.environ.get('GAME_CONTENT') or ROOT + '/content'


def cast():
    """The game's table of heroes: id, model, size (of the head) and more."""
    with open(CONTENT + '/Models/Heroes/heroes.txt') as f:
        hero = namedtuple('Hero', next(f).split())
        return [hero(*line.split(maxsplit=len(hero._fields) - 1)) for line in f]


def actor(model, clip='idle', frame=0, x=0.0, z=0.0, yaw=0.0, y=0.0, **more):
    """yaw 0 faces the camera, 90 looks along the lane. Figures that look to the left are mirrored, as in the game."""
    kind = 'Monsters' if model in PLAN else 'Heroes'
    return dict(model=f'Models/{kind}/{model}', clip=clip, frame=frame, at=[x, y, z], yaw=yaw, mirror=yaw < 0, matte=int(kind == 'Monsters')) | more


def sheet(cells, rows, tall, size=(1920, 1080), yaw=66, **more):
    """Figures side by side, each tall units apart from the next row. cells: (model, clip, frame, label)"""
    per, (w, h) = -(-len(cells) // rows), size
    scale = h / (tall * rows)
    actors, labels = [], []
    for i, (model, clip, frame, label) in enumerate(cells):
        x, y = (i % per - (per - 1) / 2) * w / scale / per, (rows - 1 - i // per) * tall
        actors.append(actor(model, clip, frame, x, 0, yaw, y))
        labels.append((label, w / 2 + x * scale, h - y * scale - 12))
    middle = tall * rows / 2 - .25
    return dict(size=size, camera=dict(at=[0, middle, 20], to=[0, middle, 0], flat=tall * rows), actors=actors, labels=labels) | more


def take(shots):
    """Draws {file: shot}. A shot's labels are (text, x, y) in pixels, the middle of the text."""
    labels = {path: shot.pop('labels', ()) for path, shot in shots.items()}
    with tempfile.TemporaryDirectory() as room:
        with open(room + '/shots.json', 'w') as f:
            json.dump({os.path.abspath(path): shot for path, shot in shots.items()}, f)
        subprocess.run(['dotnet', 'run', '-c', 'Release', '--project', ROOT + '/tools/Preview', '--', f.name], check=True)
    font = ImageFont.truetype(CONTENT + '/fonts/SairaSemiCondensed-700.ttf', 15)
    for path, words in labels.items():
        if words:
            picture = Image.open(path)
            for text, x, y in words:
                ImageDraw.Draw(picture).text((x, y), text, '#dfe8f5', font, 'mm')
            picture.save(path)
