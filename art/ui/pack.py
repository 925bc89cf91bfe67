"""Packs the drawn pictures into the atlases of content/Sprites (needs Pillow and numpy).

    python3 pack.py [ATLAS ...]    packs all or some
    python3 pack.py unpack         restores the png folders from the atlases, to change some pictures and pack again

An atlas consists of NAME.atlas, a table of sprites, and its images; README.md explains the table."""
import fnmatch
import sys
from pathlib import Path

import numpy
from PIL import Image

from names import pictures

HERE = Path(__file__).resolve().parent
OUT = HERE / '../../content/Sprites'

WIDE = 2048
SCALE = 2           # picture pixels for each layout pixel
GAP = 2             # around each picture; the edge pixels are repeated into the gap, so that texture filtering never mixes neighbours

# Pictures that a screen shows together share an atlas. A picture is packed into the first atlas that lists it.
ATLASES = {
    'InGame': 'portrait portrait_ring boss_bar fill_boss fill_boss_2 fill_shield gas_point gas_point_off light_point combo stick stick_knob state_* hit_* num_* 1p 2p '
              'skill skill_attack skill_off skill_wait skill_ring skill_ready skill_auto skill_beam skill_guard skill_jump skill_kick skill_laser skill_punch skill_quake skill_slash skill_swap',
    'Names': 'name_* logo*',
    'Skin': ':parts menu_* mode_* gold diamond stamina exp level vip trial_energy stat_* elem_* type_*',
    'Heads': 'hero_* monster_*',
    'Cards': 'card_1??',
    'Growth': 'rank_* point_* gene_* energy_*',
    'Skills': 'skill_*',
    'Devices1': 'device_7* device_80* device_81* device_82* device_83* device_84*',
    'Devices2': 'device_*',
    'Equipment': 'card_* node_* relic_* rune_* capsule_* gear_* slot_*',
    'Items': '*',
}
FEW_COLOURS = {'Growth', 'Skills', 'Devices1', 'Devices2', 'Equipment', 'Items'}      # drawn shapes: 256 colours are enough

# Large pictures, shown one or two at a time, stay separate files: folder and name prefix.
FOLDERS = {'Faces': 'face_', 'Portraits': 'head_', 'Figures': 'figure_', 'Places': 'view_', 'Scenes': ''}


def skin():
    """Returns {name: (borders, pad)} for every part of the skin."""
    lines = [line.split() for line in (HERE / 'parts/skin.txt').read_text('utf8').splitlines() if line.strip() and line[0] != '#']
    return {name: (slices.split(',') if slices != '-' else ['-'] * 4, pad) for name, _, _, slices, pad, *_ in lines}


def drawn():
    return {path.stem: path for folder in ('parts', 'icons', 'letters') for path in sorted((HERE / folder / 'png').glob('*.png'))}


def place(sizes):
    """Shelf packing, highest pictures first; returns the positions and the used height."""
    x, y, high, places = GAP, GAP, 0, {}
    for name, (w, h) in sorted(sizes.items(), key=lambda item: (-item[1][1], -item[1][0])):
        if x + w + GAP > WIDE:
            x, y, high = GAP, y + high + 2 * GAP, 0
        places[name] = x, y
        x, high = x + w + 2 * GAP, max(high, h)
    return places, y + high + GAP


def page_of(images, places, wide, high):
    """Draws all pictures onto one page, with the edge pixels repeated into the gaps."""
    page = numpy.zeros((high, wide, 4), numpy.uint8)
    for name, image in images.items():
        (x, y), (w, h) = places[name], image.size
        page[y - 1:y + h + 1, x - 1:x + w + 1] = numpy.pad(numpy.asarray(image), ((1, 1), (1, 1), (0, 0)), 'edge')
    page[page[..., 3] == 0] = 0
    return Image.fromarray(page)


def write(atlas, lines):
    (OUT / f'{atlas}.atlas').write_text('\n'.join(lines) + '\n', 'utf8')
    print(f'{atlas}: {sum(not line.startswith("image ") for line in lines)} names')


def pack(atlas, files, names, borders):
    images = {name: Image.open(path).convert('RGBA') for name, path in files.items()}
    places, high = place({name: image.size for name, image in images.items()})
    lines = [f'image {atlas}.png {WIDE} {high} {SCALE}']
    for name, image in images.items():
        slices, pad = borders.get(name, (['-'] * 4, 0))
        lines += [' '.join(map(str, (shown, *places[name], *image.size, *slices, pad))) for shown in (name, *names.get(name, []))]
    picture = page_of(images, places, WIDE, high)
    if atlas in FEW_COLOURS:
        picture = picture.quantize(256, Image.Quantize.LIBIMAGEQUANT)
    picture.save(OUT / f'{atlas}.png', optimize=True)
    write(atlas, lines)


def list_folder(folder, start, names):
    lines = []
    for path in sorted((OUT / folder).iterdir(), key=lambda path: (len(path.stem), path.stem)):
        w, h = Image.open(path).size
        scale = w / 1280 if w >= 1280 else SCALE            # a background fills the screen
        name = start + path.stem
        lines.append(f'image {folder}/{path.name} {w} {h} {scale:g}')
        lines += [f'{shown} 0 0 {w} {h} - - - - 0' for shown in (name, *names.get(name, []))]
    write(folder, lines)


def unpack():
    parts = skin()
    for atlas in ATLASES:
        page = Image.open(OUT / f'{atlas}.png').convert('RGBA')
        taken = set()
        for name, x, y, w, h, *_ in (line.split() for line in (OUT / f'{atlas}.atlas').read_text('utf8').splitlines()[1:]):
            x, y, w, h = map(int, (x, y, w, h))
            if (x, y) not in taken:            # the first name is that of the picture, the others are aliases
                taken.add((x, y))
                folder = HERE / ('parts' if name in parts else 'letters' if atlas == 'Names' or name.startswith(('hit_', 'num_')) or name in ('1p', '2p') else 'icons') / 'png'
                folder.mkdir(parents=True, exist_ok=True)
                page.crop((x, y, x + w, y + h)).save(folder / f'{name}.png')


def main(*only):
    names, borders, left = pictures(), skin(), drawn()
    for atlas, words in ATLASES.items():
        words = words.split()
        files = {name: path for name, path in left.items() if any(fnmatch.fnmatchcase(name, word) for word in words) or ':parts' in words and name in borders}
        left = {name: path for name, path in left.items() if name not in files}
        if not only or atlas in only:
            pack(atlas, files, names, borders)
    for folder, start in FOLDERS.items():
        if not only or folder in only:
            list_folder(folder, start, names)


if __name__ == '__main__':
    unpack() if sys.argv[1:] == ['unpack'] else main(*sys.argv[1:])
