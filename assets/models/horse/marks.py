"""Paints what is drawn on a horse:  python3 assets/models/horse/marks.py

The patterns of its coat, seen from the side, and the numbers of the saddle cloths.
"""
import pathlib

import numpy as np
from PIL import Image, ImageDraw, ImageFilter, ImageFont

HERE = pathlib.Path(__file__).resolve().parent
COATS = HERE.parent.parent / "pictures" / "coats"
FONT = "/usr/share/fonts/opentype/inter/Inter-Black.otf"
SIZE, WHITE = 512, (244, 240, 232)


def at(z, y):
    return (z / 2.8 + 0.38) * SIZE, (1 - y / 2.2) * SIZE


def spot(draw, z, y, wide, high, strength=255):
    draw.ellipse([at(z - wide, y + high), at(z + wide, y - high)], fill=strength)


def star(draw):
    spot(draw, 1.255, 1.885, 0.035, 0.04)


def blaze_and_socks(draw):
    draw.polygon([at(1.19, 1.95), at(1.262, 1.818), at(1.50, 1.52), at(1.62, 1.56), at(1.3, 1.98)], fill=255)
    draw.rectangle([at(-1, 0.36), at(0, 0)], fill=255)
    draw.rectangle([at(0, 0.27), at(1, 0)], fill=255)


def dapples(draw):
    rng = np.random.default_rng(1)
    for z in np.arange(-0.8, 0.9, 0.075):
        for y in np.arange(1.0, 1.7, 0.075):
            size = rng.uniform(0.014, 0.028)
            spot(draw, z + rng.uniform(-0.02, 0.02), y + rng.uniform(-0.02, 0.02), size, size, int(rng.uniform(30, 95)))


def patches(draw):
    rng = np.random.default_rng(2)
    for z, y, reach in ((-0.52, 1.42, 0.17), (0.58, 1.50, 0.15), (0.0, 0.98, 0.15), (-0.66, 0.95, 0.07)):
        for _ in range(16):
            spot(draw, *(np.array([z, y]) + rng.uniform(-reach, reach, 2)), *rng.uniform(0.03, 0.09, 2))
    draw.rectangle([at(-1, 0.55), at(1, 0)], fill=255)


COATS.mkdir(exist_ok=True)
for number, pattern in enumerate((star, blaze_and_socks, dapples, patches), 1):
    mask, picture = Image.new("L", (SIZE, SIZE)), Image.new("RGB", (SIZE, SIZE), WHITE)
    pattern(ImageDraw.Draw(mask))
    picture.putalpha(mask.filter(ImageFilter.GaussianBlur(1.2)))
    picture.save(COATS / f"pattern_{number}.png", optimize=True)

# Four by four cloths, from 0, which is plain. Each runs from one side of the horse to the other.
mask = Image.new("L", (1024, 512))
for number in range(1, 16):
    figure = Image.new("L", (80, 80))
    ImageDraw.Draw(figure).text((40, 40), str(number), 255, ImageFont.truetype(FONT, 58 if number > 9 else 72), "mm")
    for x, turn in ((4, -90), (172, 90)):
        mask.paste(figure.rotate(turn), (number % 4 * 256 + x, number // 4 * 128 + 47))
numbers = Image.new("RGB", mask.size, "white")
numbers.putalpha(mask)
numbers.save(HERE / "numbers.png", optimize=True)
Image.new("RGBA", (4, 4)).save(HERE / "clear.png")
