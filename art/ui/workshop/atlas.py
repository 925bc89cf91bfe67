"""Packs the drawn pictures into content/Sprites: /usr/bin/python3 atlas.py, after make.mjs, light.py and scenery.py

A room's small pictures share an atlas. Large ones are files in Workshop/, listed in Workshop.atlas. All silhouettes share one JPEG, all blurred backgrounds another."""
import json
import sys
from pathlib import Path

from PIL import Image

HERE = Path(__file__).resolve().parent
sys.path.insert(0, str(HERE.parent))
import pack  # noqa: E402

OUT, LARGE = pack.OUT, 800          # picture pixels
SMOOTH = {'RoomLight', 'Fusion', 'Deck'}          # wide, faint gradients, which would show steps with 256 colours


def read():
    found = {}
    for part in 'rooms', 'light':
        found |= json.loads((HERE / f'png/{part}.json').read_text())
    return found


def smooth(picture, name):
    return picture if name.startswith('fusion_') else picture.quantize(256, Image.Quantize.LIBIMAGEQUANT)


def page(atlas, files, quality):
    """Packs pictures without transparency onto one JPEG."""
    pack.pack(atlas, files, {}, {})
    sheet, table = OUT / f'{atlas}.png', OUT / f'{atlas}.atlas'
    Image.open(sheet).convert('RGB').save(sheet.with_suffix('.jpg'), quality=quality, subsampling=0, optimize=True)
    sheet.unlink()
    table.write_text(table.read_text().replace('.png', '.jpg', 1))


def main():
    pictures, folder = read(), OUT / 'Workshop'
    folder.mkdir(exist_ok=True)
    for old in folder.glob('*.png'):
        old.unlink()
    alone, rooms = {}, {}
    for name, picture in pictures.items():
        file = HERE / f'png/{name}.png'
        if picture['room'] == 'Workshop' or max(Image.open(file).size) >= LARGE:
            alone[name] = picture['pad']
            smooth(Image.open(file), name).save(folder / f'{name}.png', optimize=True)
        else:
            rooms.setdefault(picture['room'], []).append(name)
    for room, names in rooms.items():
        borders = {name: (pictures[name].get('borders') or ['-'] * 4, pictures[name]['pad']) for name in names}
        if room not in SMOOTH:
            pack.FEW_COLOURS.add(room)
        pack.pack(room, {name: HERE / f'png/{name}.png' for name in names}, {}, borders)
    page('Codex', {path.stem: path for path in sorted((HERE / 'cards').glob('codex_*.png'))}, 84)
    page('CardFar', {path.stem: path for path in sorted((HERE / 'cards').glob('card_far_*.png'))}, 92)
    lines = []
    for path in sorted(folder.iterdir()):
        w, h = Image.open(path).size
        scale = w / 1280 if w >= 1280 and path.suffix == '.jpg' else 2
        lines += [f'image Workshop/{path.name} {w} {h} {scale:g}', f'{path.stem} 0 0 {w} {h} - - - - {alone.get(path.stem, 0)}']
    pack.write('Workshop', lines)


if __name__ == '__main__':
    main()
