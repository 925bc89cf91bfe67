"""Draws the lettering of letters.txt into letters/png: python3 letters.py (needs Pillow)."""
from pathlib import Path

from PIL import Image, ImageChops, ImageDraw, ImageFilter, ImageFont

HERE = Path(__file__).resolve().parent
FONTS, OUT = HERE / '../../content/fonts', HERE / 'letters/png'
NIGHT = '#070b22'

# Height of a capital, outline and depth in layout pixels; colours above and below the cut line; colour of the lower edge.
STYLES = {
    'logo': dict(high=96, line=0, deep=6, top='#ffffff', foot='#ffd07a', edge='#5a2606', cut=.55),
    'name': dict(high=25, line=2.5, deep=2, top='#ffffff', foot='#ffe2a6', edge=NIGHT, cut=.55),
    'hit': dict(high=36, line=3.5, deep=2, top='#ffffff', foot='#ffffff', edge=NIGHT, cut=1, cell='0'),        # white, because the game tints it
    'gold': dict(high=52, line=3.5, deep=3, top='#fff6d6', foot='#ffc23d', edge='#5a2a00', cut=.5, cell='0'),
    'sun': dict(high=16, line=2.5, deep=1, top='#ffe08a', foot='#ffc23d', edge=NIGHT, cut=.5, arrow=True),
    'sky': dict(high=16, line=2.5, deep=1, top='#a8ecff', foot='#4fd3ff', edge=NIGHT, cut=.5, arrow=True),
}


def draw(text, high, line, deep, top, foot, edge, cut, cell=None, arrow=False):
    """Draws a text. All sizes are doubled, because the pictures have two pixels per layout pixel."""
    latin = text.isascii()
    font = ImageFont.truetype(str(FONTS / ('SairaSemiCondensed-800.ttf' if latin else 'NotoSansSC-900.ttf')), round(2 * high / (.7 if latin else .86)))
    line, deep = round(2 * line), round(2 * deep)
    left, up, right, down = font.getbbox(text)
    if cell:            # digits have cells of equal size
        up, down = font.getbbox(cell)[1::2]
        left, right = (left + right - font.getlength(cell)) / 2, (left + right + font.getlength(cell)) / 2
    margin = line + 2
    size = round(right - left) + 2 * margin, down - up + 2 * margin + deep + (14 if arrow else 0)
    at = margin - left, margin - up

    def mask(stroke):
        shape = Image.new('L', size)
        ImageDraw.Draw(shape).text(at, text, 255, font, stroke_width=stroke)
        if arrow:
            middle, foot_line = size[0] / 2, down - up + margin + 6
            ImageDraw.Draw(shape).polygon([(middle - 9 - stroke, foot_line - stroke), (middle + 9 + stroke, foot_line - stroke), (middle, foot_line + 9 + stroke)], 255)
        return shape

    letters, around = mask(0), mask(line)
    ground = around
    for step in range(deep):
        ground = ImageChops.lighter(ground, ImageChops.offset(around, 0, step + 1))
    face = Image.new('RGB', size, top)
    slope, middle = size[0] * .07, margin + (down - up) * cut
    ImageDraw.Draw(face).polygon([(0, middle + slope), (size[0], middle - slope), (size[0], size[1]), (0, size[1])], foot)
    picture = Image.composite(face.filter(ImageFilter.GaussianBlur(.7)), Image.new('RGB', size, edge), letters)
    picture.putalpha(ImageChops.lighter(ground, letters))
    return picture


def main():
    OUT.mkdir(parents=True, exist_ok=True)
    for line in (HERE / 'letters.txt').read_text('utf8').splitlines():
        if line and line[0] != '#':
            name, style, text = line.split(None, 2)
            draw(text, **STYLES[style]).save(OUT / f'{name}.png')


if __name__ == '__main__':
    main()
