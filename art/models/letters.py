"""Letters and numbers for signs, as strokes on a field 0.6 wide and 1 high."""
import numpy as np

A, B, C, D, E, F, G, H, I = (0, 1), (.3, 1), (.6, 1), (0, .5), (.3, .5), (.6, .5), (0, 0), (.3, 0), (.6, 0)
STROKES = {
    '0': [(A, C, I, G, A)], '1': [((.1, .8), B, H), ((.08, 0), (.52, 0))], '2': [(A, C, F, D, G, I)], '3': [(A, C, I, G), (E, F)], '4': [(A, D, F), (C, I)],
    '5': [(C, A, D, F, I, G)], '6': [(C, A, G, I, F, D)], '7': [(A, C, H)], '8': [(A, C, I, G, A), (D, F)], '9': [(F, D, A, C, I, G)],
    'A': [(G, (0, .7), B, (.6, .7), I), (D, F)], 'B': [(G, A, (.5, 1), (.5, .55), D), ((.5, .5), (.6, .4), (.6, 0), G)], 'C': [(C, A, G, I)],
    'D': [(G, A, (.4, 1), (.6, .75), (.6, .25), (.4, 0), G)], 'E': [(C, A, G, I), (D, (.45, .5))], 'G': [(C, A, G, I, F, E)], 'I': [(B, H)], 'K': [(A, G), (C, D, I)],
    'H': [(A, G), (C, I), (D, F)], 'Q': [(A, C, I, G, A), (E, I)], 'W': [(A, (.1, 0), (.3, .6), (.5, 0), C)],
    'L': [(A, G, I)], 'M': [(G, A, E, C, I)], 'N': [(G, A, I, C)], 'O': [(A, C, I, G, A)], 'P': [(G, A, C, F, D)], 'R': [(G, A, C, F, D), (E, I)],
    'S': [(C, A, D, F, I, G)], 'T': [(A, C), (B, H)], 'U': [(A, G, I, C)], 'V': [(A, H, C)], 'X': [(A, I), (C, G)], 'Y': [(A, E, C), (E, H)], 'Z': [(A, C, G, I)]}
STEP = .85


def write(s, text, x, y, high, z, colour, kind=0, wide=.14):
    """Centred on x, standing on y, facing the camera. wide is the stroke's share of the height."""
    left = x - (len(text) * STEP - .25) * high / 2
    for i, letter in enumerate(text):
        for line in STROKES.get(letter, ()):
            points = [np.array((left + (i * STEP + a) * high, y + b * high)) for a, b in line]
            for p, q in zip(points, points[1:]):
                way = (q - p) / np.linalg.norm(q - p) * high * wide / 2
                side = np.array((-way[1], way[0]))
                s.polygon([(*k, z) for k in (p - way - side, q + way - side, q + way + side, p - way + side)], colour, kind, .5)
