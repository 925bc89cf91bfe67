"""Look at the figures: python3 figure_sheets.py OUT [words] draws those sheets whose names hold one of the words.

cast, skins             all heroes, and every hero with his two further looks
moves-*                 what one hero can do, three manners side by side, all triumphs and arrivals
kinds, poses-*          all monsters, and some in their moves
shapes                  everybody in black, 60 pixels tall: can you tell them apart?"""
import sys
from PIL import Image
from kinds import KINDS
from shots import cast, sheet, take

# clip:frame, the frame that tells what a clip is
GROUND = """idle:0 stand:0 walk:17 run:0 run:7 brace:0 wade:10 blown:4 box:0 shove:12 climb:7 climb:20 rise:4 rise2:8 fall:0 land:2 dodge:9 rush:9 roll:4 soar:0 jump:14
    hit1:5 hit2:7 hit3:8 hit4:9 hit5:8 hit5:16 air1:7 air2:8 air3:10 skill1:6 skill1:21 skill2:6 skill3:0 skill3:4 skill4:20 finish:16 finish:23 laser:20 laser:30 burst:10
    burst:17 swap:7 door.open:30 door.break:12"""
HELD = """hurt:3 down:7 down:20 down2:5 float:5 float:14 wake:12 wake:22 stun:6 stun:30 frozen:0 die:11 die:22 die:42 die:56 dead:0 revive:18 revive:36 pinned.fall:6 pinned:0
    pinned:15 pinned.free:14 wrapped:8 wrapped:24 wrapped.free:11 wrapped.over:12 boxed:0 boxed.free:7 boxed.over:6 boxed.over:27 clamped:9 clamped:27 clamped.free:9
    clamped.over:24 pulled:0 boxcatch:0 whirl:20 lift:12 lock:8 dive:21 door.close:26 leave:11 come:16 come:21 win:30"""
COMBO = """idle:0 hit1:5 hit2:7 hit3:3 hit3:11 hit4:3 hit4:10 hit5:9 hit5:17 skill1:6 skill2:8 skill3:6 skill4:18 air2:8 air3:10 rush:9 finish:17 finish:34"""
POSES = {'thessik': 'idle:0 smash:17 smash:23 rake:18 dig:10 dig:20 surface:8 skill1:10 guard:10 hurt:4 stun:18 down:28',
         'zorkelb': 'idle:0 walk:9 smash:17 smash:23 fly:6 fly:15 skill1_in:18 skill1:8 hold:10 skill0:8 hurt2:4 down:28',
         'zorcrennith': 'idle:0 walk:9 smash:17 smash:23 rake:14 rake:18 hold:5 skill0_in:24 skill0:8 leg_break:8 plier_break:8 down:28',
         'zorsylth': 'idle:0 smash:17 smash:23 rake:14 rake:19 skill0_in:24 skill0:8 skill1:10 hold:10 hurt:4 stun:18 down:28',
         'tolvek': 'idle:0 walk:9 smash:17 smash:23 rake:13 rake:18 guard:10 skill0_in:24 skill0:8 hurt:4 stun:18 down:28'}


def moves(model, poses):
    return [(model, *(int(p) if p.isdigit() else p for p in word.split(':')), word) for word in poses.split()]


def sheets():
    heroes = sorted(cast(), key=lambda h: h.id)
    stand = lambda look='': [(h.model + look, 'stand', 0, f'{h.id} {h.model}') for h in heroes]
    kinds = [(k.model, 'idle', 0, f'{k.number} {k.name}') for k in KINDS]
    return {
        'cast': sheet(stand(), 2, 2.8, yaw=36),
        'skins': sheet(stand('-2') + stand('-3'), 4, 2.8, (1920, 1440), 36),
        'moves-ground': sheet(moves('volt', GROUND), 4, 2.85, (2300, 1080)),
        'moves-held': sheet(moves('volt', HELD), 4, 2.8, (2300, 1060)),
        'moves-manners': sheet([c for m in ('volt', 'umbra', 'regent') for c in moves(m, COMBO)], 6, 2.85, (1920, 1380)),
        'moves-triumphs': sheet([(h.model, 'win', 60, h.model) for h in heroes], 3, 3),
        'moves-arrivals': sheet([(h.model, 'come', 42, h.model) for h in heroes], 3, 3),
        'kinds': sheet(kinds, 5, 3.8, (2500, 1400)),
        **{'poses-' + model: sheet(moves(model, poses), 3, 3.6, (1600, 1050)) for model, poses in POSES.items()},
        'shapes': sheet(stand() + kinds, 4, 4, (1800, 480), clear=True, labels=[]),
    }


def main(out, *words):
    chosen = {f'{out}/{name}.png': shot for name, shot in sheets().items() if not words or any(w in name for w in words)}
    take(chosen)
    shapes = out + '/shapes.png'
    if shapes in chosen:
        alpha = Image.open(shapes).getchannel('A')
        black = Image.new('L', alpha.size, 226)
        black.paste(24, mask=alpha)
        black.save(shapes)


if __name__ == '__main__':
    main(*sys.argv[1:])
