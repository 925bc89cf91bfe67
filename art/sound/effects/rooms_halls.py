"""The halls: summoning and draws (lamps), gift, meals (clay), seven days, seats (rope and brass), mail (paper), fair (wood)."""
import numpy as np

from effects.blows import mix
from effects.instruments import bubbles, gong, wood
from effects.interface import glass, rush, thump, tick
from effects.rooms import DUST, chord, clay, dust, note, notes, ring, rock, sheet, slap
from recipes import recipe
from synth import band, count, fall, glide, layers, lowpass, modes, noise, pan, room, sine, stereo, swell, wobble


# ---- Summoning ----
STAIRS = notes("F4 G4 A4 C5 D5 F5 G5 A5 C6 D6")


def lamp(f, half=0.22):
    """An oil lamp: a soft glass bell with its lower octave."""
    return layers((0, 1, glass(f, half * 6, half, 0.5)), (0, 0.5, modes(half * 6, [f / 2], [half * 0.8], [1])))


@recipe("rooms/summon_door", "the seal turns and the door of light opens", lufs=-16, longest=2.6)
def summon_door(rng, take):
    leaves = [(0.35 + 0.07 * i, 0.8, pan(lamp(f, 0.18), (-1) ** i * 0.5)) for i, f in enumerate(notes("D4 F4 A4 D5 F5 A5"))]
    return room(
        mix(
            (0, -1, rock(rng, note("D3"), 0.03)),
            (0, -3, thump(73, 0.4, 0.08)),
            (0, -4, rush(rng, 1.1, 200, 2600, 0.8)),
            (0, 2, layers(*leaves)),
            (0.7, 0, chord("D3 A3 F4", 0.9, "choir", 0.5)),
        ),
        1.1,
        0.22,
        rng,
    )


@recipe("rooms/summon_lamp", "a lamp of the pity lights up after a draw: first to tenth", takes=10, steps=True, lufs=-18, **DUST)
def summon_lamp(rng, take):
    f, last = STAIRS[take], take == 9
    light = lamp(f, 0.3 if last else 0.17)
    if last:
        light = layers(
            (0, 1, light),
            (0.08, 0.8, lamp(note("F5"), 0.3)),
            (0.16, 0.8, lamp(note("A5"), 0.3)),
            (0.24, 1, lamp(note("D6"), 0.35)),
        )
    return room(mix((0, 0, light), (0, -13, tick(rng, 1800, 6000))), 0.6, 0.2, rng)


@recipe("rooms/summon_rank", "what steps out of the door, by its quality", takes=5, steps=True, lufs=-15, longest=3.2)
def summon_rank(rng, take):
    """One more note for each rank; from the third on with a rumble, from the fourth on with a voice."""
    tune = notes("D5 A5 G5 A5 F5 D6")[: take + 2] if take < 4 else notes("D5 A5 G5 A5 F5 C6 D6")
    steps = [
        (0.07 * i, 0.8 + 0.05 * i, pan(lamp(f, 0.1 if i < len(tune) - 1 else 0.18 + 0.06 * take), (-1) ** i * 0.4))
        for i, f in enumerate(tune)
    ]
    end = 0.07 * (len(tune) - 1)
    parts = [
        (0, 0, layers(*steps)),
        (0, -8 + 1.5 * take, thump([147, 110, 87, 73, 55][take], 0.3 + 0.1 * take, 0.04 + 0.025 * take)),
    ]
    if take > 1:
        parts += [
            (end, -9 + take, gong(note("D3"), 1.2 + 0.3 * take, 0.2 + 0.05 * take, rng)),
            (end, -16 + take, dust(rng, 0.3 * take, 5 * take, 580, 1800)),
        ]
    if take > 2:
        parts += [
            (
                end,
                -4 if take == 3 else 0,
                chord("D3 A3 D4 F4 A4" if take == 3 else "F3 C4 F4 A4 C5 F5", 0.5 * take - 0.6, "choir", 0.7),
            ),
        ]
    return room(mix(*parts), 0.5 + 0.2 * take, 0.2, rng)


@recipe("rooms/summon_card", "a card of the ten-draw lands, each a note higher", takes=10, steps=True, lufs=-18, **DUST)
def summon_card(rng, take):
    f = STAIRS[take]
    return mix((0, 0, slap(rng, 170 + 6 * take)), (0, 2, glass(f, 0.45, 0.06, 0.6)), (0, -5, glass(f / 2, 0.3, 0.05, 0.3)))


@recipe("rooms/summon_hero", "after a silence the hero steps out of his card, with a chord", lufs=-14, longest=3.6)
def summon_hero(rng, take):
    return room(
        mix(
            (0, -1, thump(55, 0.7, 0.15)),
            (0, -5, lowpass(noise(0.4, rng, -3) * fall(0.4, 0.05), 900)),
            (0, 0, chord("F3 C4 F4 A4 C5", 1.7, "horns", 0.8)),
            (0, 0, chord("F3 C4 A4 F5", 1.9, "choir", 0.8)),
            (0.02, -7, chord("F4 A4 C5 F5 A5 C6", 1.0, "harp", 0.7, 0.05)),
            (0.1, -13, dust(rng, 1.2, 20, 690, 1800)),
        ),
        1.2,
        0.2,
        rng,
    )


# ---- Card draw ----
@recipe("rooms/draw_leak", "light leaks from a card's edge before it turns, by its stars", takes=5, steps=True, lufs=-20)
def draw_leak(rng, take):
    """In D major, like ac_openCard5."""
    long = 0.4 + 0.15 * take
    tones = sum(sine(f * d, long) for f in notes("D4 A4 D5 F#5 A5")[: take + 1] for d in (0.996, 1.004))
    return mix(
        (0, 0, tones * swell(long, 0.9, 1.6)),
        (0, -3, rush(rng, long, 500, 3200, 0.92)),
        (0.1, -8, dust(rng, long * 0.8, 2 + 4 * take, 580, 1800, 0.03, "D E F# A")),
    )


@recipe("rooms/draw_choir", "five stars: a choir, over ac_openCard5", lufs=-15, longest=4.0)
def draw_choir(rng, take):
    low = chord("D3 A3 D4 F#4 A4", 2.3, "choir", 0.75)
    high = layers(
        *[
            (at, 0.8, stereo(chord(n, long, "choir", 0.7)))
            for at, n, long in [(0.0, "D5", 0.4), (0.4, "E5", 0.35), (0.75, "F#5 A5", 1.5)]
        ],
    )
    return room(mix((0, 0, low), (0, -2, high), (0, -8, lamp(note("D5"), 0.4))), 1.5, 0.25, rng)


# ---- Gift ----
@recipe("rooms/gift_arms", "the hero opens his arms", lufs=-19, longest=2.6)
def gift_arms(rng, take):
    return room(
        mix(
            (0, 0, chord("F3 C4 A4 C5", 1.2, "violins", 0.5)),
            (0, -3, rush(rng, 0.8, 250, 1600, 0.5)),
            (0.25, -4, chord("F4 A4 C5 F5", 0.8, "harp", 0.5, 0.07)),
        ),
        0.8,
        0.2,
        rng,
    )


# ---- Meals: clay, wood, hot water ----
@recipe("rooms/meal_ladle", "a ladle fills the bowl", takes=2, lufs=-18)
def meal_ladle(rng, take):
    long = 0.9 + 0.1 * take
    full = sine(glide(long, (0, note("F4")), (long, note("C5"))), long) * (1 + wobble(long, 25, rng, 0.6)) * swell(long, 0.4, 0.8)
    soup = band(noise(long, rng, -2), 300, 2400) * (1 + wobble(long, 30, rng, 0.6)) * swell(long, 0.3, 0.9)
    return mix(
        (0, -4, wood(note("F4"), 0.02)),
        (0.05, 0, soup),
        (0.05, -6, full),
        (0.08, 0, bubbles(rng, long, 34, 350, 1400)),
        (long + 0.08, -2, clay(note("F5"), 0.05)),
    )


@recipe("rooms/meal_kitchen", "the kitchen simmers, looped", loop=True, lufs=-31, quality=2.0)
def meal_kitchen(rng, take):
    long = 7.0
    simmer = band(noise(long, rng, -3), 200, 1400) * (1 + wobble(long, 9, rng, 0.4))
    air = mix((0, 0, simmer), (0, 2, bubbles(rng, long - 0.1, 110, 220, 800)), (0, -9, band(noise(long, rng), 2200, 5000)))
    return ring(air[: count(long)], 1.0)


# ---- Seven days ----
@recipe("rooms/day_ray", "the ray of today is taken: first to seventh day", takes=7, steps=True, lufs=-17)
def day_ray(rng, take):
    f = notes("F4 G4 A4 Bb4 C5 D5 F5")[take]
    last = take == 6
    warm = chord("F3 A3 C4 F4 A4" if last else "F3 C4", 1.1 if last else 0.5, "violins", 0.5)
    return room(
        mix(
            (0, 0, layers((0, 1, glass(f, 1.0, 0.16, 0.5)), (0.08, 0.7, glass(f * 1.498, 0.9, 0.14, 0.5)))),
            (0, -4, warm),
            (0, -9, thump(87, 0.3, 0.06)),
        ),
        0.7,
        0.2,
        rng,
    )


# ---- Seats ----
@recipe("rooms/seat_hook", "the rope's hook comes off, the rope swings", lufs=-17)
def seat_hook(rng, take):
    brass = lambda f, half: modes(0.6, f * np.array([1, 2.41, 3.9, 5.7]), half * np.array([1, 0.6, 0.4, 0.2]), [1, 0.6, 0.4, 0.2])
    rope = [(0.22 + 0.24 * i, 0.8**i, band(noise(0.22, rng), 180, 900) * swell(0.22, 0.5, 1.5)) for i in range(3)]
    return room(
        mix(
            (0, -3, tick(rng, 1200, 5000)),
            (0, -2, brass(note("A4"), 0.03)),
            (0.09, 0, brass(note("F5"), 0.11)),
            (0, -3, layers(*rope)),
        ),
        0.4,
        0.15,
        rng,
    )


# ---- Mail: paper, and a giant who reads it ----
@recipe("rooms/mail_unfold", "the letter slides up and unfolds", takes=2, lufs=-18)
def mail_unfold(rng, take):
    folds = [
        (at, g, pan(layers((0, 1, sheet(rng, 0.16, 500, 4200, 0.25)), (0, 0.8, slap(rng, 130, 2600))), s))
        for at, g, s in [(0, 0.8, -0.3), (0.19, 0.9, 0.3), (0.36, 1, 0)]
    ]
    return mix((0, 0, layers(*folds)), (0.36, -9, sheet(rng, 0.3, 400, 2600, 0.2)))


@recipe("rooms/mail_finger", "a giant's finger lays itself on the letter's edge", takes=4, lufs=-20, **DUST)
def mail_finger(rng, take):
    f = notes("D2 F2 D2 C2")[take]
    return lowpass(
        mix((0, 0, thump(f, 0.25, 0.045)), (0, -5, slap(rng, 95, 1200)), (0.02, -9, sheet(rng, 0.09, 400, 2400, 0.3))), 2400
    )


@recipe("rooms/mail_stamp", "a stamp comes down on the letter", takes=2, lufs=-16, **DUST)
def mail_stamp(rng, take):
    return mix(
        (0, 0, wood(notes("D3 C3")[take], 0.03)),
        (0, -1, thump(98, 0.2, 0.035)),
        (0, -3, slap(rng, 150, 3000)),
        (0.13, -13, sheet(rng, 0.07, 700, 3000, 0.3)),
    )


# ---- Fair ----
@recipe("rooms/fair_match", "a match is struck", lufs=-19)
def fair_match(rng, take):
    scratch = band(noise(0.12, rng), 1500, 5500) * np.abs(wobble(0.12, 180, rng)) * swell(0.12, 0.8, 1)
    flare = band(noise(0.55, rng, -2), 250, 3000) * fall(0.55, 0.09, 0.03) * (1 + wobble(0.55, 35, rng, 0.5))
    return mix((0, -2, scratch), (0.1, 0, flare))


@recipe("rooms/fair_lantern", "a paper lantern begins to glow", takes=5, lufs=-19, **DUST)
def fair_lantern(rng, take):
    f = notes("F4 A4 C5 D5 F5")[take]
    puff = lowpass(noise(0.3, rng, -3) * fall(0.3, 0.045, 0.015), 700)
    return room(mix((0, -2, puff), (0.01, 0, glass(f, 0.9, 0.16, 0.35)), (0.01, -5, wood(f / 2, 0.03))), 0.5, 0.18, rng)


@recipe("rooms/fair_firework", "a firework far away", takes=4, lufs=-21, longest=3.0, quality=3.0)
def fair_firework(rng, take):
    far = [0.0, 0.15, 0.05, 0.1][take]
    burst = lowpass(noise(0.7, rng, -3) * fall(0.7, 0.07, 0.003), 420 - 900 * far)
    sparks = [
        (0.35 + 1.0 * rng.uniform() ** 1.4, rng.uniform(0.2, 1), pan(tick(rng, 900, 2600, 0.004, 0.03), rng.uniform(-0.8, 0.8)))
        for _ in range(26 + 6 * take)
    ]
    return lowpass(
        room(mix((0, 0, burst), (0, -4, thump(58 + 40 * far, 0.6, 0.1)), (0, -10, layers(*sparks))), 2.0, 0.5, rng, 1800), 2600
    )


@recipe("rooms/fair_hop", "the chosen thing hops on its shelf", takes=3, lufs=-18, **DUST)
def fair_hop(rng, take):
    f = notes("F4 A4 C5")[take]
    return mix(
        (0, 0, wood(f, 0.025)),
        (0, -4, sine(glide(0.12, (0, f), (0.12, f * 1.5)), 0.12) * fall(0.12, 0.03)),
        (0.15, -2, wood(f * 0.75, 0.025)),
        (0.15, -6, slap(rng, 140, 2200)),
    )


@recipe("rooms/fair_trade", "a trade is made over the counter", lufs=-16)
def fair_trade(rng, take):
    reeds = [(0.07 * i, 0.9, pan(wood(f, 0.05), (-1) ** i * 0.5)) for i, f in enumerate(notes("C5 F5 A5 F5 C6"))]
    return room(
        mix((0, 0, layers(*reeds)), (0, -3, wood(note("F3"), 0.03)), (0.28, -2, glass(note("F5"), 0.8, 0.14, 0.5))),
        0.5,
        0.18,
        rng,
    )
