"""Real instruments, played by FluidSynth from a MIDI file."""
import struct
import subprocess
import tempfile
from os import environ
from pathlib import Path

import numpy as np

from synth import RATE

TICKS = 480


def sound_font():
    for root in environ.get("XDG_DATA_DIRS", "/usr/local/share:/usr/share").split(":"):
        path = Path(root, "sounds/sf2/FluidR3_GM.sf2")
        if path.exists():
            return path
    raise FileNotFoundError("FluidR3_GM.sf2: install the package fluid-soundfont-gm")


def midi(events, tempo, beats):
    """A MIDI file from (beat, message) pairs."""

    def number(value):
        out = [value & 127]
        while value := value >> 7:
            out.append(value & 127 | 128)
        return bytes(reversed(out))

    track, now = b"\0\xff\x51\x03" + round(60e6 / tempo).to_bytes(3, "big"), 0
    for beat, message in sorted(events, key=lambda e: e[0]) + [(beats, b"\xff\x2f\0")]:
        tick = max(now, round(beat * TICKS))
        track += number(tick - now) + message
        now = tick
    return b"MThd" + struct.pack(">IHHH", 6, 0, 1, TICKS) + b"MTrk" + struct.pack(">I", len(track)) + track


def fluidsynth(file):
    with tempfile.TemporaryDirectory() as folder:
        score, sound = Path(folder, "a.mid"), Path(folder, "a.raw")
        score.write_bytes(file)
        subprocess.run(
            [
                "fluidsynth",
                "-ni",
                "-q",
                "-g",
                "0.5",
                "-R",
                "0",
                "-C",
                "0",
                "-r",
                str(RATE),
                "-T",
                "raw",
                "-O",
                "float",
                "-o",
                "synth.polyphony=512",
                "-F",
                str(sound),
                str(sound_font()),
                str(score),
            ],
            check=True,
            stdout=subprocess.DEVNULL,
            stderr=subprocess.DEVNULL,
        )
        return np.fromfile(sound, np.float32).reshape(-1, 2).astype(float)
