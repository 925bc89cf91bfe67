"""Packs the rooms' pictures, drawn by make.mjs, into content/Sprites/Halls.atlas: a page for each room, large grounds as files of their own.
Which page a picture lies on and its scale, borders and pad come from png/table.json."""
import json
import sys
from pathlib import Path
from PIL import Image

HERE = Path(__file__).resolve().parent
sys.path.insert(0, str(HERE.parent))
import pack as atlases                      # the packer of the other atlases

OUT = HERE / '../../../content/Sprites'


def numbers(*values):
    return ' '.join(f'{value:g}' for value in values)


def entry(name, x, y, w, h, look):
    return f'{name} {x} {y} {w} {h} {numbers(*look["borders"]) if look["borders"] else "- - - -"} {look["pad"]:g}'


def page(file, images, looks, scale):
    """A page in full colour, because glows and gradients of many hues share it."""
    places, high = atlases.place({name: image.size for name, image in images.items()})
    wide = max(places[name][0] + image.width for name, image in images.items()) + atlases.GAP
    atlases.page_of(images, places, wide, high).save(OUT / file, optimize=True)
    rows = [entry(name, *places[name], *image.size, looks[name]) for name, image in sorted(images.items())]
    return [f'image {file} {wide} {high} {scale:g}', *rows]


table = json.loads((HERE / 'png/table.json').read_text('utf8'))
(OUT / 'Halls').mkdir(exist_ok=True)
lines, pages = [], {}
for name, look in table.items():
    image = Image.open(HERE / f'png/{name}.png').convert('RGBA')
    if look['jpg']:
        file = f'Halls/{name}.jpg'
        image.convert('RGB').save(OUT / file, quality=88, subsampling=0, optimize=True)
        lines += [f'image {file} {image.width} {image.height} {look["scale"]:g}', entry(name, 0, 0, *image.size, look)]
    else:
        pages.setdefault(look['page'], {})[name] = image
for room, images in pages.items():
    scale, = {table[name]['scale'] for name in images}          # one scale per page
    lines += page(f'Halls/{room}.png', images, table, scale)
for path in sorted((HERE / 'hosts').iterdir()):              # posed heroes, rendered by the game
    file, image = f'Halls/{path.stem}.png', Image.open(path).convert('RGBA')
    image.quantize(256, Image.Quantize.LIBIMAGEQUANT).save(OUT / file, optimize=True)
    lines += [f'image {file} {image.width} {image.height} 1.5', f'{path.stem} 0 0 {image.width} {image.height} - - - - 0']
(OUT / 'Halls.atlas').write_text('\n'.join(lines) + '\n', 'utf8')
print(f'Halls: {sum(not line.startswith("image ") for line in lines)} pictures')
