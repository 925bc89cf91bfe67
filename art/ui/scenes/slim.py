"""Writes the drawn scenes into content/Sprites/Scenes: full-screen pictures as JPEG, the others as PNG with few colours."""
from pathlib import Path

from PIL import Image

HERE = Path(__file__).resolve().parent
for path in (HERE / 'png').glob('*.png'):
    picture, target = Image.open(path), HERE / '../../../content/Sprites/Scenes' / path.name
    if path.stem in ('city', 'ground', 'space'):
        picture.convert('RGB').save(target.with_suffix('.jpg'), quality=86 if path.stem == 'city' else 92, subsampling=0, optimize=True)
    else:
        picture.convert('RGBA').quantize(256, Image.Quantize.LIBIMAGEQUANT).save(target, optimize=True)
