"""The workshop: deck and codex (paper), card (books), fusion (a bowl), laboratory (glass), devices (iron), runes (stone)."""
import numpy as np

from effects.blows import mix
from effects.instruments import bubbles, drop, rubble
from effects.interface import glass, rush, thump, tick
from effects.rooms import DUST, bell, chord, clay, dust, iron, note, notes, ring, rock, sheet, slap
from recipes import recipe
from synth import RATE, band, clock, count, curve, glide, harmonics, layers, lowpass, modes, noise, pan, room, sine, swell, wobble


# ---- Deck ----
@recipe("rooms/deck_deal", "a card is dealt into the deck", takes=4, lufs=-19, **DUST)
def deck_deal(rng, take):
    return mix((0, -3, sheet(rng, 0.08, 900, 5000, 0.12)), (0.035, 0, slap(rng, [180, 196, 171, 208][take])))


@recipe("rooms/deck_link", "a link runs as light from card to card, two notes", takes=4, lufs=-21, **DUST)
def deck_link(rng, take):
    low, high = [("A4", "D5"), ("C5", "F5"), ("G4", "C5"), ("D5", "A5")][take]
    return room(
        layers(
            (0, 0.9, pan(glass(note(low), 0.5, 0.07, 0.6), -0.5)),
            (0.16, 1, pan(glass(note(high), 0.8, 0.11, 0.6), 0.5)),
            (0.02, 0.25, rush(rng, 0.18, 900, 3500, 0.8)),
        ),
        0.5,
        0.2,
        rng,
    )


# ---- Card ----
LEVELS = notes("F4 G4 A4 C5 D5 F5 G5 A5")
MARKS = notes("D4 E4 F4 G4 A4 Bb4 C5 D5 E5 F5")


@recipe("rooms/card_level", "a book dissolves upward, higher with each level", takes=8, steps=True, lufs=-18, **DUST)
def card_level(rng, take):
    pages = layers(
        *[(0.035 * i, 0.8, pan(sheet(rng, 0.09, 800 + 150 * i, 4000 + 300 * i, 0.3), rng.uniform(-0.6, 0.6))) for i in range(5)]
    )
    f = LEVELS[take]
    light = layers((0, 1, glass(f, 0.9, 0.13, 0.6)), (0.09, 0.5, glass(f * 2, 0.6, 0.08, 0.4)))
    return room(mix((0, -5, pages), (0, 0, light), (0, -10, thump(f / 4, 0.2, 0.03))), 0.5, 0.2, rng)


@recipe("rooms/card_mark", "one of the ten marks of a breakthrough lights up", takes=10, steps=True, lufs=-19, **DUST)
def card_mark(rng, take):
    f = MARKS[take]
    return mix((0, 0, glass(f, 0.4, 0.06, 0.8)), (0, -8, tick(rng, 1500, 5500)), (0, -6, glass(f / 2, 0.3, 0.04, 0.3)))


@recipe("rooms/card_break", "after the ten marks and a silence: the breakthrough, a bell", longest=3.5, lufs=-15)
def card_break(rng, take):
    return room(
        mix(
            (0, 0, bell(note("D5"), 0.6, 3.2)),
            (0, -5, bell(note("D4"), 0.8, 3.2)),
            (0, -6, thump(73, 0.6, 0.13)),
            (0.05, -12, dust(rng, 0.9, 14, 580, 1800)),
        ),
        1.2,
        0.22,
        rng,
    )


@recipe("rooms/card_refine", "a card's value is drawn anew: pages race past and stop", lufs=-18)
def card_refine(rng, take):
    pages = [(0.55 * (i / 13) ** 1.5, 0.7, pan(sheet(rng, 0.06, 900, 4800, 0.3), (-1) ** i * 0.4)) for i in range(14)]
    return room(
        mix(
            (0, -2, layers(*pages)),
            (0.6, 0, slap(rng, 175)),
            (0.6, -2, glass(note("A4"), 0.7, 0.1, 0.6)),
            (0.6, -4, glass(note("D5"), 0.7, 0.1, 0.6)),
        ),
        0.4,
        0.15,
        rng,
    )


# ---- Fusion ----
def bowl(f, seconds=1.2, half=0.3):
    """A singing bowl: each tone is a slightly detuned pair."""
    tones = np.array([1, 2.71, 5.1])
    pair = lambda d: modes(seconds, f * tones * d, half * np.array([1, 0.5, 0.2]), [1, 0.45, 0.15])
    return pair(0.998) + pair(1.003)


@recipe("rooms/fusion_in", "a card falls into the hollow star: first to fourth", takes=4, steps=True, lufs=-18)
def fusion_in(rng, take):
    f = notes("D4 F4 A4 D5")[take]
    return room(
        mix((0, -9, sheet(rng, 0.1, 700, 3500, 0.2)), (0.004, 0, bowl(f)), (0, -8, thump(f / 3, 0.2, 0.03))), 0.6, 0.2, rng
    )


@recipe("rooms/fusion_fall", "the four cards spiral in under a falling hum; then 0.15 s of silence", lufs=-16)
def fusion_fall(rng, take):
    long = 1.6
    sinking = glide(long, (0, note("D4")), (0.5, note("A3")), (1.1, note("D3")), (long, note("D2")))
    t = clock(long)
    whirl = 2 * np.pi * np.cumsum(glide(long, (0, 3), (long, 14))) / RATE
    hum = harmonics(sinking, long, lambda f, k: np.exp(-f / 900) / k**0.4, 14)
    air = band(noise(long, rng), 250, 1500) * (0.5 + 0.5 * np.sin(whirl))
    both = np.stack([(hum * (1 + 0.45 * np.sin(whirl))), (hum * (1 - 0.45 * np.sin(whirl)))], axis=1)
    loud = curve(long, (0, 0.35), (0.05, 0.5), (1.35, 1), (1.55, 0.9), (long, 0))
    return layers((0, 1, both * loud[:, None]), (0, 0.5, air * loud * t / long))


@recipe("rooms/fusion_turn", "the new card turns", lufs=-15, longest=2.6)
def fusion_turn(rng, take):
    return room(
        mix(
            (0, -2, slap(rng, 120, 3000)),
            (0, 0, bowl(note("D4"), 2.2, 0.5)),
            (0.02, -3, bowl(note("A4"), 2.0, 0.4)),
            (0.05, -4, bowl(note("D5"), 1.8, 0.35)),
            (0, -3, thump(73, 0.5, 0.11)),
            (0.06, -12, dust(rng, 0.7, 14, 580, 1800)),
        ),
        0.9,
        0.2,
        rng,
    )


# ---- Codex ----
@recipe("rooms/codex_fan", "a row of cards fans out like a hand", takes=3, lufs=-20, **DUST)
def codex_fan(rng, take):
    cards = [(0.3 * (i / 8) ** 0.8, 0.8, pan(slap(rng, 150 + 14 * i + 9 * take, 3200), -0.7 + 0.17 * i)) for i in range(9)]
    return mix((0, 0, layers(*cards)), (0, -8, sheet(rng, 0.3, 700, 3600, 0.4)))


@recipe("rooms/codex_card", "one card comes forward, large", lufs=-18)
def codex_card(rng, take):
    return room(
        mix(
            (0, -3, sheet(rng, 0.14, 700, 4200, 0.3)),
            (0, -4, slap(rng, 150)),
            (0.01, 0, glass(note("D5"), 0.8, 0.1, 0.6)),
            (0.07, 0, glass(note("A5"), 0.9, 0.12, 0.6)),
        ),
        0.5,
        0.2,
        rng,
    )


@recipe("rooms/codex_missing", "a card that is still missing is touched", lufs=-20, **DUST)
def codex_missing(rng, take):
    return lowpass(mix((0, 0, slap(rng, 130, 1800)), (0, -6, modes(0.25, notes("D4 A4"), [0.03, 0.02], [1, 0.4]))), 1600)


# ---- Laboratory ----
@recipe("rooms/lab_line", "a new line of a trial's report slides in", takes=3, lufs=-22, **DUST)
def lab_line(rng, take):
    f = notes("A4 C5 D5")[take]
    return mix((0, 0, drop(f, 1.5, 0.05)), (0.02, 1, glass(f * 2, 0.35, 0.04, 0.5)))


@recipe("rooms/lab_start", "a trial begins: the glass fills", lufs=-17)
def lab_start(rng, take):
    fill = sine(glide(0.8, (0, note("D4")), (0.8, note("D5"))), 0.8) * curve(0.8, (0, 0), (0.05, 0.6), (0.7, 1), (0.8, 0))
    return room(
        mix(
            (0, -4, clay(note("D5"), 0.03)),
            (0.02, 0, bubbles(rng, 0.75, 26, 350, 1300)),
            (0, -7, fill),
            (0.78, -1, glass(note("A5"), 0.8, 0.12, 0.6)),
        ),
        0.5,
        0.2,
        rng,
    )


@recipe("rooms/lab_ready", "a trial has ended, its reward waits", lufs=-17)
def lab_ready(rng, take):
    return room(
        layers(
            *[
                (0.11 * i, 0.8, pan(glass(f, 1.0, 0.15, 0.7), s))
                for i, (f, s) in enumerate(zip(notes("D5 A5 F5 D6"), (-0.5, 0.4, -0.2, 0.2)))
            ],
        ),
        0.7,
        0.2,
        rng,
    )


@recipe("rooms/lab_air", "the laboratory at work, looped", loop=True, lufs=-32, quality=2.0)
def lab_air(rng, take):
    long = 7.0
    hum = sum(sine(note(n), long) * (1 + wobble(long, 0.8, rng, 0.4)) for n in ("D3", "A3", "D4"))
    air = mix((0, 0, hum), (0, -4, bubbles(rng, long - 0.1, 60, 300, 1000)), (0, -5, band(noise(long, rng, -3), 150, 1500)))
    return ring(air[: count(long)], 1.0)


# ---- Devices ----
@recipe("rooms/device_fly", "the camera flies to a part of the body, its thread sounds", lufs=-19)
def device_fly(rng, take):
    return room(
        mix((0, 0, rush(rng, 0.4, 250, 2200, 0.7)), (0, -6, iron(rng, note("D5"), 0.03)), (0.3, -2, iron(rng, note("A4"), 0.07))),
        0.5,
        0.18,
        rng,
    )


@recipe("rooms/device_spin", "an attempt: the ring spins and slows down, 0.9 s", lufs=-18)
def device_spin(rng, take):
    at = 0.9 * (np.arange(20) / 20) ** 1.6
    teeth = [(a, 0.6 + 0.02 * i, pan(iron(rng, note("D5") * (1 + 0.002 * i), 0.012), (-1) ** i * 0.4)) for i, a in enumerate(at)]
    return mix((0, 0, layers(*teeth)[: count(1.0)]), (0, -6, rush(rng, 0.9, 1800, 350, 0.15)))


@recipe("rooms/device_hammer", "the attempt succeeds: a hammer blow", takes=3, lufs=-15)
def device_hammer(rng, take):
    f = note("D4")
    sparks = [
        (0.3 * rng.uniform(), rng.uniform(0.3, 1), pan(tick(rng, 2200, 7000, 0.0015, 0.015), rng.uniform(-0.7, 0.7)))
        for _ in range(9 + 3 * take)
    ]
    return room(
        mix(
            (0, 0, iron(rng, f, 0.16)),
            (0, -3, iron(rng, f * 1.498, 0.12)),
            (0, -1, thump(73, 0.35, 0.07)),
            (0.03, -12, layers(*sparks)),
        ),
        0.6,
        0.2,
        rng,
    )


@recipe("rooms/device_thud", "the attempt fails: a dull thud", takes=3, lufs=-17)
def device_thud(rng, take):
    f = note("D3")
    return lowpass(
        mix(
            (0, 0, thump(f / 2, 0.3, 0.05)),
            (0, -3, modes(0.25, [f, f * 1.6, f * 2.4], [0.025, 0.018, 0.01], [1, 0.7, 0.4])),
            (0, [-6, -3, -9][take], rock(rng, 420)),
        ),
        1500,
    )


@recipe("rooms/device_wash", "water turns in the disc while the attributes are washed, 1.2 s", lufs=-19)
def device_wash(rng, take):
    turn = 1 + 0.5 * np.sin(2 * np.pi * np.cumsum(glide(1.3, (0, 7), (1.3, 2))) / RATE)
    return mix(
        (0, 0, band(noise(1.3, rng, -2), 350, 2600) * turn * swell(1.3, 0.15, 0.8)),
        (0, -1, bubbles(rng, 1.2, 44, 320, 1500)),
    )


@recipe("rooms/device_line", "the light jumps to the next line of the list", takes=3, lufs=-21, **DUST)
def device_line(rng, take):
    return iron(rng, notes("A4 D5 F5")[take], 0.018)[: count(0.16)]


@recipe("rooms/device_washed", "the light stays: the new attribute", lufs=-17)
def device_washed(rng, take):
    return room(
        mix(
            (0, 0, iron(rng, note("D5"), 0.1)),
            (0.07, 0, iron(rng, note("A4"), 0.12)),
            (0, -5, thump(110, 0.25, 0.05)),
            (0.04, -8, drop(note("D5"), 1.8, 0.08)),
        ),
        0.6,
        0.2,
        rng,
    )


# ---- Runes ----
@recipe("rooms/rune_tick", "the wheel passes a place", takes=4, lufs=-21, **DUST)
def rune_tick(rng, take):
    return rock(rng, note("A4"), 0.006 + 0.001 * take)[: count(0.12)]


@recipe("rooms/rune_snap", "the wheel snaps into place", takes=2, lufs=-17, **DUST)
def rune_snap(rng, take):
    return mix((0, 0, rock(rng, note("D4"), 0.02)), (0.028, 1, rock(rng, note("D3"), 0.035)), (0.028, -2, thump(73, 0.25, 0.045)))


@recipe("rooms/rune_set", "a rune goes into its slot and glows", lufs=-16)
def rune_set(rng, take):
    glow = chord("D4 A4 D5", 0.5, "rhodes", 0.45)
    return room(mix((0, 0, rock(rng, note("F4"), 0.02)), (0, -3, thump(87, 0.2, 0.04)), (0.05, -1, glow)), 0.6, 0.2, rng)


@recipe("rooms/rune_merge", "three runes grind into one", lufs=-16)
def rune_merge(rng, take):
    grind = band(noise(0.8, rng, -2), 180, 1800) * (np.abs(wobble(0.8, 45, rng)) ** 1.5 * 3) * curve(
        0.8, (0, 0.2), (0.7, 1), (0.8, 0)
    )
    return room(
        mix(
            (0, 0, rock(rng, note("A3"), 0.02)),
            (0, 0, grind),
            (0.8, 3, rock(rng, note("D3"), 0.05)),
            (0.8, -1, thump(62, 0.4, 0.09)),
            (0.82, -6, rubble(rng, 0.4, 14)),
            (0.84, 1, chord("D4 A4 D5 F5", 0.7, "rhodes", 0.5)),
        ),
        0.6,
        0.2,
        rng,
    )
