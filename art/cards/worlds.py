"""The nine worlds without figures, 256 x 256: python3 worlds.py"""
import os
import sys
import tempfile
from PIL import Image

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)) + '/../models')
from place_sheets import LANDMARKS  # noqa: E402
from shots import CONTENT, take  # noqa: E402


def main():
    with tempfile.TemporaryDirectory() as room:
        take({f'{room}/{name}.png': dict(place=name, level=level, x=x, camera=dict(at=[0, 1.1, 9], to=[0, 2.1, 0], angle=36)) for name, (level, x) in LANDMARKS.items()})
        for name in LANDMARKS:
            Image.open(f'{room}/{name}.png').convert('RGB').crop((280, 0, 1000, 720)).resize((256, 256), Image.LANCZOS).save(f'{CONTENT}/Sprites/Places/{name}.jpg', quality=84)


if __name__ == '__main__':
    main()
