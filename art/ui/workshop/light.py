"""Light effects shared by many rooms, computed per pixel: /usr/bin/python3 light.py    (the templates tint the white ones)"""
import json
import os
from pathlib import Path

import numpy as np
from PIL import Image

PNG = Path(__file__).resolve().parent / 'png'
made = {}


def grid(w, h=None):
    """Returns x and y of every pixel, in layout pixels from the centre; the picture has twice the layout's width and height."""
    h = h or w
    y, x = np.mgrid[0:h * 2, 0:w * 2].astype(np.float64)
    return (x + .5) / 2 - w / 2, (y + .5) / 2 - h / 2


def step(low, high, v):
    t = np.clip((v - low) / (high - low), 0, 1)
    return t * t * (3 - 2 * t)


def save(name, room, alpha, colour=(255, 255, 255), noise=.5):
    """colour is a single colour or one per pixel. A little noise prevents visible steps in faint light."""
    h, w = alpha.shape
    rgba = np.empty((h, w, 4))
    rgba[..., :3] = colour
    rgba[..., 3] = np.where(alpha > .002, alpha * 255 + np.random.default_rng(4).uniform(-noise, noise, alpha.shape), 0)
    Image.fromarray(np.clip(rgba + .5, 0, 255).astype(np.uint8)).save(PNG / f'{name}.png')
    made[name] = dict(room=room, w=w // 2, h=h // 2, pad=0)


def mixed(a, b, share):
    return np.array(a) * (1 - share[..., None]) + np.array(b) * share[..., None]


def common():
    x, y = grid(200)
    r = np.hypot(x, y) / 100
    save('soft_light', 'RoomLight', np.clip(1 - r, 0, 1) ** 1.9)
    x, y = grid(560)
    r, turn = np.hypot(x, y), np.arctan2(y, x)
    light = np.zeros_like(r)
    for i in range(18):
        far, half = 280 * (1 - i % 3 * .14), .030 + i % 4 * .014
        off = np.abs((turn - i * np.pi / 9 - .1 + np.pi) % (2 * np.pi) - np.pi)
        light = np.maximum(light, (1 - step(half * .82, half, off)) * np.clip(1 - r / far, 0, 1) ** 1.25 * step(6, 40, r))
    save('ray_wheel', 'RoomLight', light * .95)
    x, y = grid(560)
    r = np.hypot(x, y)
    save('light_ring', 'RoomLight', np.maximum(1 - step(.7, 1.6, np.abs(r - 262)), .55 * np.exp(-((r - 262) / 9) ** 2)))
    x, y = grid(480)
    r, turn = np.hypot(x, y), (np.arctan2(x, -y) / (2 * np.pi)) % 1          # clockwise from the top
    band = step(196, 197.5, r) * (1 - step(221, 222.5, r))
    head = lambda at, tail: np.where((at - turn) % 1 < tail, np.clip(1 - (at - turn) % 1 / tail, 0, 1) ** 1.5, 0)          # noqa: E731
    save('comet_ring', 'RoomLight', band * np.maximum(head(0, .62) * .95, head(.5, .3) * .6) + .35 * np.exp(-((r - 209) / 14) ** 2) * head(0, .3))
    x, y = grid(64, 16)
    save('light_spark', 'RoomLight', np.clip(np.exp(-(y / 2.2) ** 2) * np.where(x < 22, np.clip((x + 32) / 54, 0, 1) ** 2, np.exp(-((x - 22) / 3.5) ** 2)) + np.exp(-(np.hypot(x - 22, y) / 4) ** 2), 0, 1))


def veils():
    """Dark gradients for the side of a screen with its text, and around the centre."""
    across = np.linspace(0, 1, 256)[None, :].repeat(8, 0)
    save('veil_side', 'RoomLight', .94 * step(0, 1, across), (10, 15, 44), 0)
    y, x = np.mgrid[-1:1:144j, -1:1:256j]
    save('veil_round', 'RoomLight', .8 * step(.45, 1.25, np.hypot(x, y)), (10, 15, 44))


def fusion():
    """Light around the hollow star, whose rim has a radius of 150 layout pixels; all pictures are centred on it."""
    x, y = grid(680)
    r, turn = np.hypot(x, y), np.arctan2(y, x)
    light, chance = np.zeros_like(r), np.random.default_rng(11)
    for i in range(26):
        start, far, wide, bright = i * 2 * np.pi / 26 + chance.uniform(-.1, .1), chance.uniform(215, 335), chance.uniform(1.1, 3.6), chance.uniform(.45, 1)
        off = np.abs((turn - start - 2.1 * np.log(np.maximum(r, 1) / 150) + np.pi) % (2 * np.pi) - np.pi) * r * .43
        shine = np.clip(1 - (r - 150) / (far - 150), 0, 1)
        light = np.maximum(light, (1 - step(wide * (.3 + shine * .7) * .6, wide * (.3 + shine * .7) * 1.3 + .4, off)) * shine ** .8 * bright)
    light *= step(149, 153, r)
    save('fusion_whirl', 'Fusion', light, mixed((255, 255, 255), (79, 211, 255), step(155, 240, r)))
    x, y = grid(400)
    r = np.hypot(x, y)
    rim = np.maximum(step(142, 143.5, r) * (1 - step(152.5, 154, r)), .8 * np.exp(-np.maximum(r - 150, 0) / 13) * step(140, 150, r))
    save('fusion_ring', 'Fusion', rim * (1 - step(180, 200, r)), mixed((255, 246, 220), (95, 190, 255), step(153, 170, r)))
    x, y = grid(290)
    r = np.hypot(x, y)
    save('fusion_light', 'Fusion', np.clip(1.5 - r / 95, 0, 1) ** .8 * .96, mixed((255, 214, 130), (255, 140, 30), step(20, 130, r)))


if __name__ == '__main__':
    os.makedirs(PNG, exist_ok=True)
    common(), veils(), fusion()
    (PNG / 'light.json').write_text(json.dumps(made))
