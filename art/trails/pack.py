"""Packs png/ROOM into one picture per room, and lists all pictures of content/Sprites/Trails in Trails.atlas: python3 pack.py"""
import sys
from pathlib import Path
from PIL import Image

HERE = Path(__file__).resolve().parent
sys.path.insert(0, str(HERE / '../ui'))
from pack import GAP, OUT, SCALE, page_of, place  # noqa: E402

# Borders that keep their size, in the layout: left, top, right, bottom.
BORDERS = {'arena_step': '34 60 34 8', 'arena_step_own': '34 60 34 8', 'arena_step_on': '34 60 34 8'}
OWN = {'duel_card_back', 'week_dial'}            # large ones are files of their own
ALSO = {'arena_step': 'leitaisai_bg_8', 'arena_step_on': 'leitaisai_bg_9'}            # aliases that the game uses


def row(name, x, y, w, h):
    return f'{name} {x} {y} {w} {h} {BORDERS.get(name, "- - - -")} 0'


def slim(picture, file):
    picture.quantize(256, Image.Quantize.LIBIMAGEQUANT).save(OUT / 'Trails' / file, optimize=True)


def main():
    lines = []
    for old in (OUT / 'Trails').glob('*.png'):
        old.unlink()
    for room in sorted((HERE / 'png').iterdir()):
        images = {path.stem: Image.open(path).convert('RGBA') for path in sorted(room.glob('*.png'), key=lambda path: (len(path.stem), path.stem))}
        for name in OWN & images.keys():
            picture = images.pop(name)
            slim(picture, f'{name}.png')
            lines += [f'image Trails/{name}.png {picture.width} {picture.height} {SCALE}', row(name, 0, 0, *picture.size)]
        places, high = place({name: image.size for name, image in images.items()})
        wide = max(places[name][0] + image.width for name, image in images.items()) + GAP
        lines.append(f'image Trails/{room.name}.png {wide} {high} {SCALE}')
        for name, image in images.items():
            entry = row(name, *places[name], *image.size)
            lines.append(entry)
            if name in ALSO:
                lines.append(entry.replace(name, ALSO[name], 1))
        slim(page_of(images, places, wide, high), f'{room.name}.png')
    for path in sorted((OUT / 'Trails').glob('*.jpg')):
        w, h = Image.open(path).size
        lines += [f'image Trails/{path.name} {w} {h} {w / 1280 if 9 * w == 16 * h else SCALE:g}', row(path.stem, 0, 0, w, h)]
    (OUT / 'Trails.atlas').write_text('\n'.join(lines) + '\n', 'utf8')
    print(f'Trails: {sum(not line.startswith("image ") for line in lines)} names')


if __name__ == '__main__':
    main()
