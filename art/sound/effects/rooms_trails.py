"""Journeys (a ship's bell), week (clockwork), partner (electricity), mountain (lamps), ranked (bronze), arena (stone), duel."""
import numpy as np

from effects.blows import mix
from effects.instruments import arc, gong, rubble, wood
from effects.interface import glass, rush, thump, tick
from effects.rooms import DUST, bell, chord, dust, note, notes, ring, rock, sheet, slap
from recipes import recipe
from synth import (
    band,
    curve,
    fall,
    glide,
    harmonics,
    layers,
    lowpass,
    modes,
    noise,
    pan,
    room,
    sine,
    wobble,
)


# ---- Expedition ----
@recipe("rooms/journey_bell", "an expedition sets off: the bell, a gust in the sails", lufs=-17, longest=2.6)
def journey_bell(rng, take):
    return room(
        mix(
            (0, 0, bell(note("F4"), 0.35, 1.8, 1.25)),
            (0.32, -2, bell(note("F4"), 0.45, 2.0, 1.25)),
            (0.2, -8, rush(rng, 0.9, 200, 1100, 0.4)),
        ),
        0.8,
        0.2,
        rng,
    )


@recipe("rooms/journey_home", "an expedition has come home", lufs=-17, longest=2.8)
def journey_home(rng, take):
    return room(
        mix(
            (0, 0, bell(note("F4"), 0.3, 1.6, 1.25)),
            (0.2, 0, bell(note("A4"), 0.3, 1.6)),
            (0.4, 0, bell(note("C5"), 0.45, 2.0, 1.25)),
            (0.4, -7, chord("F3 C4 A4", 0.8, "violins", 0.5)),
        ),
        0.8,
        0.2,
        rng,
    )


@recipe("rooms/journey_card", "a card lands in the place it goes to, with a thud", takes=3, lufs=-17, **DUST)
def journey_card(rng, take):
    return mix(
        (0, 0, slap(rng, [120, 130, 112][take], 2600)),
        (0, 1, thump(notes("F2 G2 A2")[take], 0.25, 0.05)),
        (0, -5, wood(note("F3"), 0.03)),
    )


@recipe("rooms/journey_wind", "wind over the clouds, looped", loop=True, lufs=-31, quality=2.0)
def journey_wind(rng, take):
    long = 9.0

    def side():
        low = band(noise(long, rng, -2), 160, 900) * (1 + wobble(long, 0.7, rng, 0.6))
        return low + 0.5 * band(noise(long, rng), 700, 1500) * (0.5 + wobble(long, 0.9, rng, 0.45))

    return ring(np.stack([side(), side()], axis=1), 1.5)


# ---- The week's dial ----
def cog(rng, f, half=0.012):
    """A brass cog that clicks into the next gap."""
    return mix(
        (0, 0, modes(0.14, f * np.array([1, 2.13, 3.4]), half * np.array([1, 0.6, 0.35]), [1, 0.7, 0.4], rng)),
        (0, -6, tick(rng, 900, 4200, 0.002)),
    )


@recipe("rooms/week_tick", "the dial clicks on by a day", takes=4, lufs=-19, **DUST)
def week_tick(rng, take):
    return mix((0, 0, cog(rng, note("D5"), 0.009 + 0.002 * take)), (0.03, -4, cog(rng, note("A4"), 0.02)))


@recipe("rooms/week_today", "the dial has arrived at today", lufs=-17)
def week_today(rng, take):
    return room(
        mix(
            (0, 0, cog(rng, note("D4"), 0.04)),
            (0, -1, thump(73, 0.3, 0.06)),
            (0.03, 0, bell(note("D5"), 0.2, 1.2)),
            (0.1, -2, bell(note("A4"), 0.2, 1.2)),
        ),
        0.7,
        0.2,
        rng,
    )


# ---- The partner ----
@recipe("rooms/partner_hum", "the partner hums, looped", loop=True, lufs=-29, quality=2.0)
def partner_hum(rng, take):
    long = 6.0
    tone = sum(sine(note(n) * d, long) / (1 + i) for i, n in enumerate(("D3", "A3", "D4", "F4")) for d in (0.998, 1.002))
    return ring(tone * (1 + wobble(long, 3, rng, 0.3)) + 0.15 * band(arc(rng, long, note("D2")), 300, 1600), 1.0)


@recipe("rooms/partner_call", "a call goes out for a partner, in rings", lufs=-18)
def partner_call(rng, take):
    rings = [
        (0.3 * i, 0.75**i, pan(modes(0.8, notes("A4 D5"), [0.09, 0.07], [1, 0.6]), (-1) ** i * 0.4 if i else 0)) for i in range(3)
    ]
    return room(mix((0, 0, layers(*rings)), (0, -8, rush(rng, 0.5, 400, 1800, 0.3))), 0.9, 0.3, rng)


@recipe("rooms/partner_found", "somebody has come: colour fills him from the feet", lufs=-16, longest=2.6)
def partner_found(rng, take):
    rise = harmonics(glide(0.9, (0, note("D2")), (0.9, note("D4"))), 0.9, lambda f, k: np.exp(-f / 1100) / k**0.5, 16) * curve(
        0.9, (0, 0), (0.02, 0.5), (0.85, 1), (0.9, 0)
    )
    return room(
        mix(
            (0, 0, rise),
            (0, -5, thump(73, 0.3, 0.06)),
            (0.88, 2, chord("D3 A3 D4 F4 A4", 0.7, "horns", 0.65)),
            (0.88, -2, thump(73, 0.4, 0.09)),
            (0.9, -10, dust(rng, 0.5, 12, 580, 1800)),
        ),
        0.8,
        0.2,
        rng,
    )


# ---- The mountain ----
HEIGHTS = notes("F3 G3 A3 C4 D4 F4 G4 A4 Bb4 C5 D5 E5 F5 G5 A5 Bb5 C6 D6 E6 F6")


@recipe("rooms/mountain_road", "the road runs on to the next lamp, 0.6 s", lufs=-20)
def mountain_road(rng, take):
    stones = [
        (0.05 * i, 0.6 + 0.03 * i, pan(modes(0.3, [f, f * 2], [0.03, 0.015], [1, 0.3]), -0.5 + 0.09 * i))
        for i, f in enumerate(notes("F4 G4 A4 C5 D5 F5 G5 A5 C6 D6 F6"))
    ]
    return room(mix((0, 0, layers(*stones)), (0, -5, rock(rng, note("F4"), 0.01))), 0.6, 0.25, rng)


@recipe("rooms/mountain_lamp", "the lamp of a level lights up: first to twentieth", takes=20, steps=True, lufs=-18, **DUST)
def mountain_lamp(rng, take):
    f = HEIGHTS[take]
    puff = lowpass(noise(0.25, rng, -3) * fall(0.25, 0.04, 0.01), 800)
    return room(
        mix(
            (0, 0, glass(f, 1.1, 0.17, 0.5)),
            (0, -6, glass(f * (1.335 if take in (11, 18) else 1.498), 0.9, 0.12, 0.3)),
            (0, -6, puff),
        ),
        0.7,
        0.2,
        rng,
    )


@recipe("rooms/mountain_stone", "the stone of a fallen hero", lufs=-17)
def mountain_stone(rng, take):
    return lowpass(
        room(
            mix(
                (0, 0, rock(rng, note("D3"), 0.04)),
                (0, 0, thump(58, 0.4, 0.09)),
                (0.05, -6, rubble(rng, 0.5, 16)),
                (0.02, -3, modes(0.8, notes("D4 F4"), [0.12, 0.09], [1, 0.6])),
            ),
            0.8,
            0.2,
            rng,
        ),
        2600,
    )


@recipe("rooms/mountain_colour", "colour comes back into a fallen hero, on a warm chord", lufs=-16, longest=3.2)
def mountain_colour(rng, take):
    return room(
        mix(
            (0, 0, chord("F3 C4 A4 C5", 1.4, "violins", 0.6, 0.06)),
            (0.1, -2, chord("F3 C4 F4 A4", 1.3, "horns", 0.5, 0.08)),
            (0, -6, chord("F4 A4 C5 F5", 0.8, "harp", 0.6, 0.09)),
            (0, -7, thump(87, 0.4, 0.08)),
        ),
        0.9,
        0.2,
        rng,
    )


@recipe("rooms/mountain_rattle", "the lid of the best box one can pay for rattles", takes=3, lufs=-20, **DUST)
def mountain_rattle(rng, take):
    beats = np.cumsum(rng.uniform(0.045, 0.075, 5 + take)) - 0.045
    return layers(
        *[
            (
                max(0, b),
                rng.uniform(0.5, 1),
                pan(mix((0, 0, wood(notes("F3 A3")[i % 2], 0.02)), (0, -6, rock(rng, 620, 0.01))), 0.2 * (-1) ** i),
            )
            for i, b in enumerate(beats)
        ],
    )


# ---- Ranked: bronze ----
@recipe("rooms/ranked_gong", "a promotion strikes the badge like a gong", lufs=-15, longest=4.5)
def ranked_gong(rng, take):
    return room(
        mix(
            (0, 0, gong(note("D3"), 4.2, 0.8, rng)),
            (0, -4, gong(note("D2"), 4.2, 0.9, rng)),
            (0, -7, thump(73, 0.4, 0.08)),
            (0, -11, lowpass(noise(0.1, rng) * fall(0.1, 0.012), 1800)),
            (0.35, -8, chord("D3 A3 D4 A4", 1.5, "horns", 0.6)),
        ),
        1.2,
        0.15,
        rng,
    )


@recipe("rooms/ranked_down", "a division is lost: a hand on the bronze", lufs=-18)
def ranked_down(rng, take):
    return lowpass(
        mix(
            (0, 0, gong(note("D3"), 0.5, 0.07, rng)),
            (0.17, -4, thump(65, 0.3, 0.06)),
            (0.17, -4, gong(note("C3"), 0.6, 0.06, rng)),
        ),
        1300,
    )


@recipe("rooms/ranked_found", "a rival has been found", lufs=-16)
def ranked_found(rng, take):
    return room(
        mix(
            (0, 0, gong(note("D4"), 1.0, 0.14, rng)),
            (0, -3, thump(87, 0.3, 0.06)),
            (0.2, 1, gong(note("A3"), 1.4, 0.25, rng)),
            (0.2, -1, thump(65, 0.4, 0.08)),
        ),
        0.7,
        0.2,
        rng,
    )


# ---- Hero pick ----
@recipe("rooms/pick_turn", "a card flips in 0.3 s and lands with a slap; start it with the flip", takes=4, lufs=-17, **DUST)
def pick_turn(rng, take):
    return mix(
        (0, -5, tick(rng, 900, 3800, 0.003)),
        (0, -5, sheet(rng, 0.27, 600, 3800, 0.8)),
        (0.25, 2, slap(rng, [140, 152, 131, 160][take], 3400)),
        (0.25, -3, thump(notes("D2 F2 D2 A2")[take] * 1.5, 0.16, 0.03)),
    )


@recipe("rooms/pick_tick", "the last ten seconds: one second left, two, ... ten", takes=10, steps=True, lufs=-18, **DUST)
def pick_tick(rng, take):
    """The ticking of a clock; higher and twice a second in the last three seconds."""
    f = note("A4" if take < 3 else "D4" if take % 2 else "C4")
    second = [(0.5, -2, wood(f, 0.02))] if take < 3 else []
    return mix((0, 0, wood(f, 0.03)), (0, -7, tick(rng, 900, 3600, 0.002)), (0, -5, thump(f / 4, 0.12, 0.025)), *second)


@recipe("rooms/pick_lock", "a hero is settled", lufs=-16)
def pick_lock(rng, take):
    return room(
        mix(
            (0, 0, slap(rng, 130, 3000)),
            (0, 0, thump(73, 0.3, 0.06)),
            (0.02, 0, chord("D3 A3 D4", 0.35, "horns", 0.7)),
            (0.02, -6, glass(note("D5"), 0.6, 0.1, 0.5)),
        ),
        0.5,
        0.18,
        rng,
    )


# ---- Arena ----
@recipe("rooms/arena_jump", "the hero jumps up the steps: he leaves the ground", lufs=-19, **DUST)
def arena_jump(rng, take):
    return mix((0, 0, rock(rng, note("D4"), 0.015)), (0, 0, rush(rng, 0.28, 250, 1500, 0.3)))


@recipe("rooms/arena_step", "a step of the arena, each a knock higher", takes=8, steps=True, lufs=-17, **DUST)
def arena_step(rng, take):
    f = notes("D4 F4 G4 A4 C5 D5 F5 G5")[take]
    return mix(
        (0, 0, rock(rng, f, 0.02)),
        (0, 0, modes(0.3, [f, f * 2.76], [0.04, 0.012], [1, 0.4])),
        (0, -3, thump(f / 4, 0.2, 0.04)),
    )


@recipe("rooms/arena_place", "he stands on his new step", lufs=-16)
def arena_place(rng, take):
    return room(
        mix(
            (0, 0, rock(rng, note("D3"), 0.04)),
            (0, 0, thump(62, 0.4, 0.09)),
            (0.03, -1, chord("D4 A4 D5", 0.5, "horns", 0.7)),
            (0.05, -8, rubble(rng, 0.3, 8)),
        ),
        0.7,
        0.2,
        rng,
    )


# ---- Duel: cards and an old clock ----
@recipe("rooms/duel_flip", "the three cards turn: first, second, third", takes=3, steps=True, lufs=-17, **DUST)
def duel_flip(rng, take):
    f = notes("D4 F4 A4")[take]
    return mix(
        (0, 0, slap(rng, 150 + 12 * take, 3200)),
        (0, -6, sheet(rng, 0.14, 700, 3600, 0.3)),
        (0, -1, modes(0.6, [f, f * 2.0, f * 3.01], [0.07, 0.04, 0.02], [1, 0.4, 0.2])),
    )


@recipe("rooms/duel_fly", "the chosen card flies to its place, 0.4 s", lufs=-17)
def duel_fly(rng, take):
    return mix(
        (0, -6, slap(rng, 190, 3000)),
        (0, 0, rush(rng, 0.42, 350, 2400, 0.75)),
        (0.39, 1, slap(rng, 130, 2800)),
        (0.39, -2, modes(0.7, notes("D4 A4"), [0.09, 0.06], [1, 0.5])),
    )


@recipe("rooms/duel_clock", "a deep clock stroke: one more of the twelve wins", lufs=-16, longest=3.8)
def duel_clock(rng, take):
    return room(
        mix((0, 0, bell(note("D3"), 0.8, 3.4)), (0, -8, cog(rng, note("D4"), 0.02)), (0, -7, thump(73, 0.3, 0.06))), 1.1, 0.2, rng
    )
