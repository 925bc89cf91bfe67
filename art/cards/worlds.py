"""Nine worlds without anybody in them, 256 x 256: python3 worlds.py MODELS VIEWER"""
import json
import os
import subprocess
import sys
import tempfile
from PIL import Image

HERE = os.path.dirname(os.path.abspath(__file__))
VIEWS = dict(harbour=(3, 53), burning=(2, 28), canyon=(2, 28), ice=(1, 51), jungle=(3, 53), drowned=(3, 53), works=(3, 53), moon=(2, 28), star=(1, 51))


def main(models, viewer):
    show = [] if os.environ.get('DISPLAY') else ['xvfb-run', '-a']
    with tempfile.TemporaryDirectory() as room:
        for name, (level, x) in VIEWS.items():
            json.dump(dict(size=[1280, 720], place=name, level=level, x=x, camera=dict(at=[0, 1.1, 9], to=[0, 2.1, 0], angle=36)), open(f'{room}/{name}.json', 'w'))
        subprocess.run([*show, viewer, models, HERE + '/../viewer/shaders', *(f'{room}/{name}.json' for name in VIEWS)], check=True, stdout=subprocess.DEVNULL)
        for name in VIEWS:
            Image.open(f'{room}/{name}.png').convert('RGB').crop((280, 0, 1000, 720)).resize((256, 256), Image.LANCZOS).save(f'{HERE}/../../content/Sprites/Places/{name}.jpg', quality=84)


if __name__ == '__main__':
    main(*sys.argv[1:])
