"""Backgrounds and cards for the expeditions, trials and duels, rendered by the game: python3 views.py [words]

Writes the pictures whose names contain one of the words (without words: all) into content/Sprites/Trails."""
import os
import sys
import tempfile
import numpy
from PIL import Image, ImageFilter

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)) + '/../models')
from shots import CONTENT, actor, take  # noqa: E402

OUT, PIECES = CONTENT + '/Sprites/Trails', os.path.dirname(os.path.abspath(__file__)) + '/png'
WINDOW, GROUND, CARD = (856, 1192), (1920, 1080), (600, 852)
NIGHT = (10, 15, 44)


def view(place, level, x, size, angle, right=0., up=1.4, far=6.5, to=None, high=1.1, **more):
    """The camera stands at (right, up, far) from x and looks at (to, high, 0)."""
    return dict(place=place, level=level, x=x, size=size, camera=dict(at=[right, up, far], to=[right if to is None else to, high, 0], angle=angle)) | more


# Each entrance of an area shows another view in another light.
WINDOWS = {
    'expedition_0_0': ('harbour', 1, 51, 38), 'expedition_0_1': ('harbour', 2, 54.6, 44, 0, 1.4, 6.5, 0, 1.2), 'expedition_0_2': ('harbour', 3, 53, 42, -4, 1.4, 5.5, -1.6),
    'expedition_1_0': ('jungle', 0, 26, 42, 0, 1.4, 6.5, 0, 1.2), 'expedition_1_1': ('jungle', 1, 27, 36), 'expedition_1_2': ('jungle', 3, 30.6, 40, 4, 1.4, 5, 1.3),
    'expedition_2_0': ('canyon', 1, 27, 50), 'expedition_2_1': ('canyon', 2, 28, 36), 'expedition_2_2': ('canyon', 3, 54.4, 42, 4, 1.4, 5, 1.4),
    'expedition_3_0': ('ice', 2, 4, 42, 0, 1.4, 6.5, 0, 1.3), 'expedition_3_1': ('ice', 1, 27, 42, 0, 1.4, 6.5, 0, 1.3), 'expedition_3_2': ('ice', 0, 26, 42, 0, 1.4, 6.5, 0, 1.3),
    'expedition_4_0': ('star', 0, 26, 46, 0, 1.4, 6.5, 0, 1.5), 'expedition_4_1': ('star', 1, 27, 44, 0, 1.4, 6.5, 0, 1.5), 'expedition_4_2': ('star', 3, 53, 46, 3, 1.4, 6.5, 1, 1.5)}

GROUNDS = {
    # the landmark is on the left, above the cards that are sent there
    'expedition_ground_0': ('harbour', 1, 51, 33, 2.5, 1.4, 6.5, None, 1.25), 'expedition_ground_1': ('jungle', 0, 26, 33, 2.5, 1.4, 6.5, None, 1.25),
    'expedition_ground_2': ('canyon', 2, 28, 33, 2.5, 1.4, 6.5, None, 1.2), 'expedition_ground_3': ('ice', 0, 26, 34, 2.5, 1.4, 6.5, None, 1.25),
    'expedition_ground_4': ('star', 1, 38, 36, 0, 1.4, 6.5, 1.75, 1.5),
    # by weekday from Sunday: all elements, light, dark, wind, water, fire, earth
    **{f'trial_ground_{day}': (place, level, x, 34, 0, 1, 7, 0, 1.5) for day, (place, level, x) in enumerate(
        [('moon', 2, 14), ('harbour', 1, 38), ('star', 0, 14), ('jungle', 2, 15), ('drowned', 3, 14), ('works', 3, 17), ('canyon', 0, 14)])},
    'team_ground': ('jungle', 1, 14, 30, -.62, 1.15, 8.6, None, 1.2),
    'chests_ground': ('ice', 3, 60, 31, 0, 1, 4.1, 0, .72),
    'ranked_ground': ('moon', 0, 27.5, 30, .7, 1.1, 8, 2.75, 1.6),
    'arena_ground': ('canyon', 4, 30, 36, 0, 1.1, 9, 0, 2.1),
    'duel_ground': ('star', 3, 8, 38, 0, 1.4, 7, 0, 2.3),
    'pick_ours': ('harbour', 1, 22, 34, 0, .5, 5.2, 0, 1.2), 'pick_theirs': ('burning', 1, 22, 34, 0, .5, 5.2, 0, 1.2)}


def fighter(clip, frame, x, yaw, y=0.):
    return [actor('dawn', clip, frame, x, 0, yaw, y)]


def effect(kind, frame, x, y, z, size, **more):
    return dict(kind=kind, frame=frame, at=[x, y, z], size=size, seed=4) | more


def part(name, x, y, z, turn=0, size=1, phase=0):
    return dict(name=name, at=[x, y, z], turn=turn, size=size, phase=phase)


# The six bonus cards of a duel, in the order of JueDouAttrEnum: life, attack, defence, critical chance, critical damage, richer chests.
CARDS = {
    'duel_card_1': view('star', 1, 20, CARD, 34, 0, .45, 4.2, 0, 1.22, actors=fighter('win', 60, 0, 22), effects=[effect('revive', 14, 0, 0, -.4, .9)]),
    'duel_card_2': view('star', 3, 22, CARD, 34, 0, .45, 4.2, 0, 1.22, actors=fighter('hit1', 6, -.22, 46),
                        effects=[effect('hit-fire', 3, .5, 1.45, .4, .85), effect('aura', 12, -.2, 0, -.5, 1, colour='fire')]),
    'duel_card_3': view('star', 1, 40, CARD, 34, 0, .45, 4.2, 0, 1.22, actors=fighter('brace', 0, -.1, 46), effects=[effect('block', 3, .52, 1.25, .4, .95)]),
    'duel_card_4': view('star', 0, 12, CARD, 34, 0, .5, 4.4, 0, 1.3, actors=fighter('air2', 7, -.3, 56, .25), effects=[effect('hit-light', 3, .55, 1.25, .3, .8)]),
    'duel_card_5': view('star', 3, 36, CARD, 34, 0, .5, 4.4, 0, 1.3, actors=fighter('hit2', 7, -.45, 56),
                        effects=[effect('explosion-3', 7, .8, 1.1, -1, .8), effect('crit', 3, .6, 1.35, .4, .7)]),
    'duel_card_6': view('star', 0, 30, CARD, 34, 0, .5, 4.4, 0, 1.3, effects=[effect('revive', 14, 0, .3, -.7, .8)])}
# Shifts the picture to the left by so many pixels: the sky moves with the camera, so the camera can't do it.
ASIDE = {'expedition_ground_4': 340, 'ranked_ground': 500}


def graded(picture, name):
    """Colour grading: backgrounds behind many elements are darker and calmer."""
    if name == 'duel_ground':
        picture = picture.filter(ImageFilter.GaussianBlur(5))
    elif name != 'arena_ground':
        return picture
    light = numpy.asarray(picture, float)
    y = numpy.linspace(0, 1, picture.height)[:, None, None]
    if name == 'arena_ground':
        sun, dusk = numpy.array((.86, .56, .78)), numpy.array((.34, .26, .66))
        k = numpy.clip(1 - abs(y - .42) / .42, 0, 1) ** 1.3          # a light strip along the horizon
        light = light * (dusk + (sun - dusk) * k)
        y = numpy.clip(y - .5, 0, 1)
    else:
        light = light * .6
    return Image.fromarray((light * (1 - y * .8) + numpy.array(NIGHT) * y * .8).astype(numpy.uint8))


def treasure(picture):
    """The sixth card shows the chest that the wins fill (chests.py draws it)."""
    picture = picture.convert('RGBA')
    for name, wide, x, y in (('trial_chest_2_lid_open', 392, 104, 196), ('chest_light', 560, 20, 6), ('trial_chest_2', 392, 104, 196)):
        part = Image.open(f'{PIECES}/chests/{name}.png')
        part = part.resize((wide, round(part.height * wide / part.width)), Image.LANCZOS)
        picture.alpha_composite(part, (x, y))
    return picture


def save(picture, name, quality=84):
    picture.convert('RGB').save(f'{OUT}/{name}.jpg', quality=quality, optimize=True, progressive=False)


def stranger():
    """The placeholder for an unknown partner: a glowing hero silhouette, standing on the picture's lower edge."""
    with tempfile.TemporaryDirectory() as room:
        take({f'{room}/clear.png': dict(size=[1200, 1440], clear=True, camera=dict(at=[0, 1.25, 20], to=[0, 1.25, 0], flat=2.9), actors=[actor('tempest', 'idle', 6, yaw=62)])})
        picture = Image.open(f'{room}/clear.png').convert('RGBA')
    low = picture.getbbox()
    picture = picture.crop((low[0] - 90, low[1] - 90, low[2] + 90, low[3] + 90)).resize((round((low[2] - low[0] + 180) * .62), round((low[3] - low[1] + 180) * .62)), Image.LANCZOS)
    shape = picture.getchannel('A')
    body, light = numpy.asarray(shape, float)[..., None] / 255, numpy.asarray(picture.convert('L'), float)[..., None] / 255
    halo = numpy.asarray(shape.filter(ImageFilter.GaussianBlur(17)), float)[..., None] / 255
    edge = numpy.asarray(shape.filter(ImageFilter.FIND_EDGES).filter(ImageFilter.GaussianBlur(1.3)), float)[..., None] / 255
    tone = numpy.array((120, 200, 255.)) * (.6 + .7 * light) * body + numpy.array((90, 180, 255.)) * (1 - body)
    tone = tone + numpy.array((235, 250, 255.)) * edge * 1.6
    alpha = numpy.maximum(halo * .6, body * (.78 + .2 * light)) + edge
    os.makedirs(PIECES + '/team', exist_ok=True)
    Image.fromarray(numpy.concatenate([tone, alpha * 255], 2).clip(0, 255).astype(numpy.uint8)).save(PIECES + '/team/team_stranger.png')


def sun():
    """The dark sun behind a hero. The sky's size doesn't depend on the camera, so the sun is cut out of a larger picture."""
    with tempfile.TemporaryDirectory() as room:
        take({f'{room}/sky.png': dict(place='star', level=3, x=8, size=[2440, 1640], camera=dict(at=[0, 1.4, 7], to=[0, 5.4, 0], angle=26))})
        save(Image.open(f'{room}/sky.png').crop((515, 23, 515 + GROUND[0], 23 + GROUND[1])), 'duel_run')


def pick():
    """The hero pick's background: the bay by day for the player, burning for the rival. The bright seam between the halves is a separate picture."""
    ours, theirs = (Image.open(f'{OUT}/pick_{whose}.jpg') for whose in ('ours', 'theirs'))
    wide, high = ours.size
    edge = Image.new('L', (wide, high))
    for y in range(high):
        at = round(1035 - 150 * y / high)           # 690 to 590 in the layout
        edge.paste(255, (at, y, wide, y + 1))
    save(Image.composite(theirs, ours, edge), 'pick_ground')
    for whose in ('ours', 'theirs'):
        os.remove(f'{OUT}/pick_{whose}.jpg')


def main(*words):
    os.makedirs(OUT, exist_ok=True)
    shots = {name: view(*what[:3], WINDOW, *what[3:]) for name, what in WINDOWS.items()} | {name: view(*what[:3], GROUND, *what[3:]) for name, what in GROUNDS.items()} | CARDS
    shots = {name: shot for name, shot in shots.items() if not words or any(word in name for word in words)}
    with tempfile.TemporaryDirectory() as room:
        # Cards are drawn larger than shown, so that their lines are smooth.
        take({f'{room}/{name}.png': shot | dict(size=[side * (2 if name in CARDS else 1) + 2 * more for side, more in zip(shot['size'], (ASIDE.get(name, 0), 0))]) for name, shot in shots.items()})
        for name in shots:
            picture = Image.open(f'{room}/{name}.png').convert('RGB')
            if name in CARDS:
                picture = picture.resize(CARD, Image.LANCZOS)
                picture = treasure(picture) if name == 'duel_card_6' else picture
                os.makedirs(PIECES + '/duel', exist_ok=True)
                picture.convert('RGB').crop((60, 60, 540, 734)).resize((124, 174), Image.LANCZOS).save(f'{PIECES}/duel/{name}_small.png')
            else:
                picture = graded(picture.crop((2 * ASIDE.get(name, 0), 0, *picture.size)), name)
            save(picture, name, 86 if name in CARDS else 84)
    if 'pick_ours' in shots:
        pick()
    if not words or 'sun' in words:
        sun()
    if not words or 'stranger' in words:
        stranger()


if __name__ == '__main__':
    main(*sys.argv[1:])
