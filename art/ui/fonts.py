"""The fonts of the game: npm install, then python3 fonts.py (needs fonttools).

Player names may contain any character, so the medium weight stays complete; headings and labels need only GB 2312."""
import shutil
from pathlib import Path

from fontTools import subset
from fontTools.ttLib import TTFont

HERE = Path(__file__).resolve().parent
SOURCE, TARGET = HERE / 'node_modules/@expo-google-fonts', HERE / '../../content/fonts'
LAYOUT = ['GSUB', 'GPOS', 'GDEF', 'BASE', 'vhea', 'vmtx', 'VORG', 'STAT', 'gasp']      # unused tables: the game draws text from left to right, without shaping


def own_signs():
    signs = {*range(0x20, 0x180), *range(0x2010, 0x2040), *range(0x3000, 0x3020), *range(0xff01, 0xff5f), *map(ord, '™←↑→↓▲▼★☆～')}
    for high in range(0xa1, 0xf8):
        for low in range(0xa1, 0xff):
            signs.update(map(ord, bytes([high, low]).decode('gb2312', 'ignore')))
    return signs


def cut(source, target, signs=None):
    font = TTFont(source)
    cutter = subset.Subsetter(subset.Options(layout_features=[], hinting=False, glyph_names=False, notdef_outline=True, drop_tables=LAYOUT, name_languages=[0x409]))
    cutter.populate(unicodes=signs or font.getBestCmap())
    cutter.subset(font)
    font.save(target)


if __name__ == '__main__':
    for weight, name in ('500', 'Medium'), ('700', 'Bold'), ('900', 'Black'):
        cut(SOURCE / f'noto-sans-sc/{weight}{name}/NotoSansSC_{weight}{name}.ttf', TARGET / f'NotoSansSC-{weight}.ttf', None if weight == '500' else own_signs())
    for weight, name in ('700', 'Bold'), ('800', 'ExtraBold'):
        shutil.copyfile(SOURCE / f'saira-semi-condensed/{weight}{name}/SairaSemiCondensed_{weight}{name}.ttf', TARGET / f'SairaSemiCondensed-{weight}.ttf')
