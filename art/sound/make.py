"""Renders sounds into content/Sounds and lists them in clips.tsv.

    python3 make.py                 everything
    python3 make.py interface boss  only names that contain one of the words
"""
import csv
import sys
from concurrent.futures import ProcessPoolExecutor
from importlib import import_module
from pathlib import Path

import band
import effects  # noqa: F401  (registers the recipes)
import master
import proof
from recipes import RECIPES
from synth import highpass

HERE = Path(__file__).resolve().parent
OUT = HERE.parent.parent / "content/Sounds"
SONGS = ["title", "lobby", "map", "battle_city", "battle_deep", "boss", "finisher", "pvp", "shop", "victory", "defeat", "hero"]
SONGS += ["summon", "rivals", "fair"]


def compose(name):
    return import_module(f"music.{name}").compose()


def render_song(name):
    song = compose(name)
    for fault in proof.faults(song):
        print(f"{name}: {fault}")
    sound = band.mix(song)
    if not song.loop:
        sound = master.trim(sound, longest=60)
    master.save(OUT / f"music/{name}.ogg", sound, quality=4)
    return f"music/{name}"


def render_effect(number, name, take):
    recipe = RECIPES[number]
    sound = recipe.render(take)
    if not recipe.loop:
        sound = master.trim(highpass(sound, 35), recipe.longest)
    sound = master.level(sound, recipe.lufs)
    master.save(OUT / f"{name}.ogg", sound, recipe.quality)
    return name


def write_list():
    """One row per file that exists."""
    clips = [(f"music/{name}", song.loop, song.used_for) for name in SONGS for song in [compose(name)]]
    clips += [(name, recipe.loop, recipe.used_for) for recipe in RECIPES for name, _ in recipe.files()]
    with open(HERE / "clips.tsv", "w", newline="", encoding="utf-8") as file:
        table = csv.writer(file, delimiter="\t", lineterminator="\n")
        table.writerow(["name", "seconds", "loop", "used for"])
        for name, loop, used_for in clips:
            path = OUT / f"{name}.ogg"
            if path.exists():
                table.writerow([name, f"{master.seconds(path):.2f}", "yes" if loop else "no", used_for])


def main(words):
    wanted = lambda name: not words or any(word in name for word in words)
    with ProcessPoolExecutor(4) as pool:
        jobs = [pool.submit(render_song, name) for name in SONGS if wanted(f"music/{name}")]
        jobs += [
            pool.submit(render_effect, i, name, take)
            for i, recipe in enumerate(RECIPES)
            for name, take in recipe.files()
            if wanted(name)
        ]
        for job in jobs:
            print(job.result(), flush=True)
    write_list()


if __name__ == "__main__":
    main(sys.argv[1:])
