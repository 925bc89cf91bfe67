"""Measures every file in content/Sounds and names what is off.

    python3 check.py            faults only
    python3 check.py --all      all numbers

Loops must close without a step, blows must strike within 10 ms, nothing may clip or carry an offset.
"""
import sys
from concurrent.futures import ThreadPoolExecutor

import numpy as np

import master
import proof
from make import OUT, SONGS, compose
from recipes import RECIPES
from synth import RATE, stereo

SHARP = ("hit_", "block", "blade_cut", "fist_hit", "click", "explosion", "thunder", "step_", "land")


def measure(name):
    x = stereo(master.load(OUT / f"{name}.ogg"))
    size = np.abs(x).max(axis=1)
    steps = np.abs(np.diff(x, axis=0)).max(axis=1)
    return {
        "seconds": len(x) / RATE,
        "lufs": master.loudness(x),
        "peak": 20 * np.log10(size.max()),
        "offset": np.abs(x.mean(axis=0)).max(),
        "attack": np.argmax(size > 0.5 * size.max()) / RATE * 1000,
        # The step from the last sample to the first, against the largest steps nearby.
        "seam": np.abs(x[0] - x[-1]).max() / max(np.quantile(np.concatenate([steps[:4000], steps[-4000:]]), 0.999), 1e-4),
    }


def faults(name, m, lufs, loop):
    if m["peak"] > -1:
        yield f"peak {m['peak']:.1f} dB"
    if m["offset"] > 0.002:
        yield f"offset {m['offset']:.4f}"
    if abs(m["lufs"] - lufs) > 2.5:
        yield f"{m['lufs']:.1f} LUFS instead of {lufs}"
    if loop and m["seam"] > 1.5:
        yield f"a step at the seam, {m['seam']:.1f} times the usual"
    if any(word in name for word in SHARP) and m["attack"] > 10:
        yield f"strikes after {m['attack']:.0f} ms"


def main(everything):
    sounds = [(f"music/{name}", song.lufs, song.loop) for name in SONGS for song in [compose(name)]]
    sounds += [(name, recipe.lufs, recipe.loop) for recipe in RECIPES for name, _ in recipe.files()]
    bad = 0
    with ThreadPoolExecutor(4) as pool:
        for (name, lufs, loop), m in zip(sounds, pool.map(lambda sound: measure(sound[0]), sounds)):
            found = list(faults(name, m, lufs, loop))
            bad += len(found)
            if everything or found:
                print(f"{name:34}" + "".join(f"{key} {value:<9.3g}" for key, value in m.items()) + "; ".join(found))
    for name in SONGS:
        song = compose(name)
        for fault in proof.faults(song):
            bad += 1
            print(f"{name}: {fault}")
        if everything:
            print(f"{name}: the call is heard in {', '.join(proof.calls(song)) or 'no place'}")
    size = sum(path.stat().st_size for path in OUT.rglob("*.ogg")) / 1e6
    print(f"{len(sounds)} sounds, {size:.1f} MB, {bad} faults")
    return bad


if __name__ == "__main__":
    sys.exit(main("--all" in sys.argv) > 0)
