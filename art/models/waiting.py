"""The heroes' idle clips in the menus: breathing, shifting weight from leg to leg and looking around, tuned for each hero."""
from dataclasses import dataclass
import numpy as np
from pose import pose

LENGTH = 240


@dataclass
class Temper:
    breaths: int = 3          # in one round of the clip
    deep: float = 1.0         # depth of the breaths
    shift: float = 1.0        # how far the hips go from leg to leg
    looks: tuple = ((96, 22, -2), (176, -14, 1))      # glances: frame, degrees to the side, degrees down


TEMPERS = {
    'easy': Temper(),
    'hip': Temper(shift=1.3, looks=((84, 26, -4), (170, -10, 2))),
    'folded': Temper(breaths=2, deep=1.3, shift=.5, looks=((120, 16, 4),)),
    'back': Temper(breaths=2, deep=.9, shift=.6, looks=((100, 18, -7), (186, -12, -3))),
    'coiled': Temper(breaths=4, deep=1.1, shift=.8, looks=((60, 28, 3), (124, -22, 4), (190, 12, 0))),
}


def glance(f, when, stay=26, turn=9):
    """The strength of a glance: 0 before and after, 1 while the hero looks to the side."""
    ease = lambda x: (lambda t: t * t * (3 - 2 * t))(np.clip(x / turn, 0, 1))
    return ease(f - when + stay / 2 + turn) - ease(f - when - stay / 2)


def wait(rest, t):
    """A loop that begins and ends in the pose itself."""
    def at(f):
        a = f / LENGTH * 2 * np.pi
        breath = lambda late: np.sin(a * t.breaths - late) + np.sin(late)
        weight = np.tanh(2.2 * np.sin(a)) * t.shift      # the weight rests on one leg, then on the other
        look = [glance(f, when) for when, _, _ in t.looks]
        side, down = (sum(g * one[i] for g, one in zip(look, t.looks)) for i in (1, 2))
        add = lambda key, *by: np.array(rest[key], float) + by
        air = t.deep * breath(.5)
        return pose(
            rest,
            hips=add('hips', .040 * weight, -.008 * abs(weight) + .004 * t.deep * breath(0), 0),
            turn=add('turn', 0, 2.5 * weight, 2.4 * weight),
            spine=add('spine', -2.2 * air, .16 * side, -3.0 * weight),
            head=add('head', 1.2 * t.deep * breath(.9) + down, side, 1.2 * weight),
            handL=add('handL', .010 * air, .022 * t.deep * breath(1.1), .010 * weight),
            handR=add('handR', .010 * air, .022 * t.deep * breath(1.3), -.010 * weight))
    return LENGTH, at
