"""Shared parts of the room sounds: low notes, steps of a scale, loops, and the rooms' materials.

Every room has one material and keeps to F major / D minor like all screens.
"""
import numpy as np

from effects.blows import mix
from effects.interface import tick
from score import Note, Song, pitch
from synth import RATE, band, clock, count, fall, layers, modes, noise, pan

DUST = dict(quality=3.0)  # for the many small sounds


def note(name):
    """Frequency of any note; `hz` of the screens begins at A4."""
    return 440 * 2 ** ((pitch(name) - 69) / 12)


def notes(names):
    return [note(name) for name in names.split()]


def ring(x, lap):
    """Closes a loop by cross-fading its last `lap` seconds into its first ones."""
    n = count(lap)
    rise = np.sin(np.linspace(0, np.pi / 2, n)).reshape((-1,) + (1,) * (x.ndim - 1))
    out = x[:-n].copy()
    out[:n] = out[:n] * rise + x[-n:] * rise[::-1]
    return out


def bell(f, half, seconds=2.5, third=1.189):
    """Cast bronze: hum, prime, minor third (1.25 for a major one), fifth, octave."""
    tones = np.array([0.5, 1, third, 1.5, 2, 2.52, 2.67, 3.01, 4.17])
    halves = half * np.array([1.5, 1, 0.75, 0.5, 0.6, 0.25, 0.22, 0.18, 0.1])
    x = modes(seconds, f * tones, halves, [0.35, 0.8, 0.45, 0.3, 1, 0.25, 0.3, 0.2, 0.15])
    return x * np.minimum(1, (seconds - clock(seconds)) / (0.3 * seconds))


def clay(f, half=0.05):
    """A struck clay bowl."""
    return modes(0.4, f * np.array([1, 2.31, 4.2, 6.5]), half * np.array([1, 0.55, 0.3, 0.16]), [1, 0.7, 0.4, 0.25])


def rock(rng, f, half=0.014):
    """One stone on another."""
    body = modes(0.2, f * np.array([1, 1.71, 2.63, 3.94]), half * np.array([1, 0.7, 0.5, 0.35]), [1, 0.8, 0.6, 0.4], rng)
    return mix((0, 0, body), (0, -7, band(noise(0.06, rng), 500, 4200) * fall(0.06, 0.004, 0.0003)))


def iron(rng, f, half=0.09):
    """A struck iron beam."""
    tones = np.array([1, 1.006, 1.52, 2.76, 4.07, 5.43])
    x = modes(1.0, f * tones, half * np.array([1, 1, 0.7, 0.6, 0.35, 0.2]), [0.8, 0.6, 0.5, 0.7, 0.4, 0.25], rng)
    return mix((0, 0, x), (0, -9, tick(rng, 900, 5500, 0.004)))


def sheet(rng, seconds=0.11, low=900, high=5200, peak=0.5):
    """A card or a page moves through the air."""
    t = np.linspace(0, 1, count(seconds), endpoint=False)
    grain = np.interp(t * seconds * 260, np.arange(int(seconds * 260) + 2), rng.uniform(0.35, 1, int(seconds * 260) + 2))
    return band(noise(seconds, rng), low, high) * grain * np.where(t < peak, t / peak, (1 - t) / (1 - peak)) ** 1.4


def slap(rng, f=190, bright=3600):
    """A card meets the table."""
    return mix(
        (0, 0, modes(0.12, [f, f * 2.3], [0.018, 0.009], [1, 0.5])),
        (0, -2, band(noise(0.06, rng), 500, bright) * fall(0.06, 0.006, 0.0004)),
    )


def dust(rng, seconds, number, low, high, half=0.05, scale="C D F G A"):
    """A shower of small, soft bells."""
    steps = [f for f in (note(f"{n}{octave}") for octave in range(4, 8) for n in scale.split()) if low <= f <= high]
    parts = []
    for _ in range(number):
        f = steps[rng.integers(len(steps))]
        light = modes(half * 7, [f, f * 2.003], [half, half * 0.5], [1, 0.25])
        parts.append((seconds * rng.uniform() ** 1.2, rng.uniform(0.15, 0.6), pan(light, rng.uniform(-0.8, 0.8))))
    return layers(*parts)


def chord(names, seconds, voice, force=0.6, spread=0.0):
    """A chord by one of the orchestra's voices, fading out."""
    from band import sampled  # imported late: the orchestra itself imports the effects
    from voices import VOICES

    score = [Note(i * spread, seconds, pitch(name), force) for i, name in enumerate(names.split())]
    long = seconds + len(score) * spread + 1.0
    x = sampled(VOICES[voice], score, Song("chord", 60, "F major"), long, np.random.default_rng(len(score)))
    x = x[count(VOICES[voice].early) : count(long)]
    return x / np.abs(x).max() * np.interp(np.arange(len(x)) / RATE, [0, 0.3 * seconds, seconds, long], [1, 1, 0.25, 0])[:, None]
