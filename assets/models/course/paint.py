"""Textures of the course: ground, trees, crowd, windows and signs."""
import numpy as np
from PIL import Image, ImageDraw, ImageFont

FONT = "/usr/share/fonts/opentype/bebas-neue/BebasNeue-Bold.otf"
# Ground and number of each gate, as in src/kit/race/GateElement.cpp.
CLOTHS = [("#d8322f", "white"), ("#f4f4f0", "black"), ("#2160d8", "white"), ("#f7d633", "black"), ("#1b8746", "white"),
          ("#15171c", "#f7d633"), ("#f58a1f", "black"), ("#f79ac4", "black"), ("#35cfd0", "black"), ("#7b3fc4", "white"),
          ("#a9afb8", "black"), ("#a6e03a", "black")]
# Where each stands in signs.png: left, top, right, bottom.
SIGNS = {name: (0.004, row / 8 + 0.008, 0.996, (row + 1) / 8 - 0.008) for row, name in enumerate(("brand", "slogan", "cup", "finish"))}
SIGNS |= {gate + 1: ((gate % 8 + 0.05) / 8, (4.05 + gate // 8) / 8, (gate % 8 + 0.95) / 8, (4.95 + gate // 8) / 8) for gate in range(12)}
# Where each tree stands in trees.png, four in a row.
TREES = ("cherry", "paleCherry", "plane", "lime", "ginkgo", "maple", "fir", "pine")


def noise(height, width, cells, seed, octaves=4):
    """Smooth noise from 0 to 1 that repeats at its edges."""
    rng = np.random.default_rng(seed)
    total = np.zeros((height, width))
    for octave in range(octaves):
        n = cells * 2 ** octave
        grid = rng.random((max(1, n * height // width), n))
        tiled = np.pad(grid, 2, mode="wrap")
        scale = width // n
        image = Image.fromarray((tiled * 255).astype(np.uint8)).resize(
            (tiled.shape[1] * scale, tiled.shape[0] * scale), Image.BICUBIC)
        part = np.asarray(image, float)[2 * scale:2 * scale + height, 2 * scale:2 * scale + width] / 255
        total += part / 2 ** octave
    return (total - total.min()) / (total.max() - total.min())


def rgb(text):
    return np.array([int(text[i:i + 2], 16) for i in (1, 3, 5)], float) / 255


def save(file, picture, **how):
    Image.fromarray((np.clip(picture, 0, 1) * 255).astype(np.uint8)).save(file, **how)


def streaks(size, seed, long=6):
    """Fine grain, drawn out along the track."""
    grain = np.random.default_rng(seed).random((size, size))
    return sum(np.roll(grain, i, 0) for i in range(long)) / long - 0.5


def turf(dark, light, mown, seed):
    size = 512
    stripes = np.clip(np.sin(np.linspace(0, 4 * np.pi, size, endpoint=False)) * 8, -1, 1)[:, None]
    share = 0.5 + mown * stripes + 0.45 * (noise(size, size, 8, seed, 5) - 0.5) + 0.9 * streaks(size, seed, 3)
    return rgb(dark) + (rgb(light) - rgb(dark)) * share[..., None]


def dirt():
    size = 512
    furrows = np.repeat(np.random.default_rng(4).random(size // 2), 2)[None, :] - 0.5
    share = 0.5 + 0.6 * (noise(size, size, 8, 4, 5) - 0.5) + 0.9 * streaks(size, 3, 3) + 0.22 * furrows
    return rgb("#9c7450") + (rgb("#cfa97c") - rgb("#9c7450")) * share[..., None]


def road(warm):
    """A road of light, its colours side by side."""
    size = 512
    x, y = np.linspace(0, 1, size)[None, :, None], np.linspace(0, 1, size, endpoint=False)[:, None, None]
    hue = np.floor(x * 7) / 7 * (0.32 if warm else 0.82) - (0.16 if warm else 0)
    bands = 0.5 + 0.5 * np.cos(2 * np.pi * (hue - np.array([0, 1 / 3, 2 / 3])))
    tiles = 0.74 + 0.16 * (y * 4 % 1) + 0.45 * ((y * 4 % 1 < 0.025) | (x * 7 % 1 < 0.03))
    return (0.20 + 0.62 * bands) * tiles + (np.random.default_rng(5).random((size, size, 1)) > 0.997) * 0.5


def leaves(draw, rng, centre, radii, tints, count, size):
    """Dabs of colour from the back of a bough to its front: lit from the upper right."""
    for share in np.sort(rng.random(count)):
        angle, out = rng.uniform(0, 2 * np.pi), np.sqrt(rng.random()) * (1.05 - 0.3 * share)
        x, y = np.sin(angle) * out, np.cos(angle) * out
        light = np.clip(0.40 + 0.28 * x - 0.48 * y + 0.22 * share + rng.uniform(-0.16, 0.16), 0, 1) * (len(tints) - 1)
        below = min(int(light), len(tints) - 2)
        tint = rgb(tints[below]) * (1 - light + below) + rgb(tints[below + 1]) * (light - below)
        wide, high = size * rng.uniform(0.7, 1.3), size * rng.uniform(0.5, 0.9)
        at = centre[0] + x * radii[0], centre[1] + y * radii[1]
        draw.ellipse([at[0] - wide, at[1] - high, at[0] + wide, at[1] + high], fill=tuple(int(part) for part in tint * 255) + (255,))


def broad_tree(draw, rng, tints, boughs, size, crown=1.0):
    bark, shade = (96, 74, 60, 255), (70, 52, 44, 255)
    draw.polygon([(490, 1022), (534, 1022), (526, 620), (500, 620)], fill=bark)
    draw.polygon([(490, 1022), (506, 1022), (508, 620), (500, 620)], fill=shade)
    for x in (-170, -70, 90, 180):
        draw.line([(512, 760), (512 + x, 560)], fill=shade if x < 0 else bark, width=20)
    places = [(np.sin(turn) * 0.62, np.cos(turn) * 0.5) for turn in np.linspace(0.4, 2 * np.pi + 0.4, boughs, endpoint=False)] + [(0.02, -0.16), (0, 0.2)]
    for x, y in sorted(places, key=lambda at: at[1]):
        radius = 170 * rng.uniform(0.9, 1.12)
        leaves(draw, rng, (512 + x * 390 * crown, 430 + y * 430), (radius * 1.12 * crown, radius), tints, 420, size)


def fir(draw, rng, tints):
    draw.rectangle([498, 600, 526, 1022], fill=(88, 66, 52, 255))
    for tier in np.linspace(0, 1, 9)[::-1]:  # from the lowest up
        top, low, half = 20 + 700 * tier, 190 + 770 * tier, 70 + 300 * tier
        draw.polygon([(512, top), (512 + half * 0.8, low - 40), (512, low - 70), (512 - half * 0.8, low - 40)], fill=tuple(int(part) for part in rgb(tints[0]) * 255) + (255,))
        for share in np.sort(rng.random(int(90 + 190 * tier))):
            x = rng.uniform(-1, 1)
            y = top + (low - top) * (0.55 + 0.45 * abs(x)) * (0.5 + 0.5 * share)
            light = np.clip(0.35 + 0.3 * x + 0.4 * (1 - share) * (1 - tier * 0.3) + rng.uniform(-0.15, 0.15), 0, 0.999) * (len(tints) - 1)
            tint = rgb(tints[int(light)])
            at = 512 + x * half * (0.45 + 0.55 * share)
            draw.polygon([(at - 13, y - 26), (at + 13, y - 26), (at + 15 * x + 3, y + 34)], fill=tuple(int(part) for part in tint * 255) + (255,))


def trees():
    rng = np.random.default_rng(9)
    picture = Image.new("RGBA", (2048, 1024))
    tints = {"cherry": ("#b9628a", "#e58fb0", "#f7b3cb", "#ffd9e6"), "paleCherry": ("#c490a8", "#e9bccd", "#f9dde7", "#fff6f8"),
             "plane": ("#2f5a2a", "#4f8338", "#76a84a", "#a6cd68"), "lime": ("#3a6a34", "#5b9440", "#86b850", "#b9dc78"),
             "ginkgo": ("#a86a1c", "#e0a12a", "#f7c83e", "#ffe88a"), "maple": ("#8a2c1c", "#c84a26", "#ec7a36", "#ffb45c"),
             "fir": ("#1f4534", "#2f6044", "#427c54", "#5f9c68"), "pine": ("#2c4a2e", "#42683a", "#5d8748", "#83a95c")}
    for number, name in enumerate(TREES):
        cell = Image.new("RGBA", (1024, 1024))
        draw = ImageDraw.Draw(cell)
        if name in ("fir", "pine"):
            fir(draw, rng, tints[name])
        else:
            broad_tree(draw, rng, tints[name], 7, 17, 0.82 if name == "lime" else 1)
        small = cell.resize((512, 512), Image.LANCZOS)
        picture.paste(small, (number % 4 * 512, number // 4 * 512))
    # What is clear takes the colour beside it, or trees would have dark edges from afar.
    solid = np.asarray(picture, float)
    spread = solid[..., :3] * (solid[..., 3:] > 128)
    weight = (solid[..., 3:] > 128).astype(float)
    for step in (1, 2, 4, 8, 16):
        for axis in (0, 1):
            for way in (-step, step):
                empty = weight == 0
                moved, there = np.roll(spread, way, axis), np.roll(weight, way, axis)
                spread, weight = np.where(empty, moved, spread), np.where(empty, there, weight)
    return Image.fromarray(np.dstack([spread, solid[..., 3]]).astype(np.uint8), "RGBA")


def crowd():
    """Rows of people, seen from the track: those behind are in the shade of the roof."""
    rng = np.random.default_rng(6)
    picture = Image.new("RGB", (2048, 512), (52, 57, 72))
    draw = ImageDraw.Draw(picture)
    shirts = ["#d9d5cc", "#a8433f", "#38598c", "#c79d3d", "#47805a", "#2c3444", "#b9788f", "#7f9fbd", "#e6e6e2", "#6d5a86", "#3b3b42", "#8a6f55"]
    tone = lambda text, light: tuple(int(part) for part in rgb(text) * 255 * light)
    for row, bottom in enumerate(range(64, 513, 64)):
        draw.rectangle([0, bottom - 7, 2048, bottom], fill=(104, 108, 118))  # the edge of their step
        for seat in range(52, 2010, 34):  # with an aisle at the edge
            if rng.random() < 0.1:
                continue
            x, stands = seat + int(rng.integers(-4, 5)), rng.random() < 0.3
            top, light = bottom - int(rng.integers(36, 42)) - 8 * stands, rng.uniform(0.74, 1)
            shirt, skin = tone(shirts[rng.integers(len(shirts))], light), tone(["#dcab88", "#c08a66", "#85583b"][rng.integers(3)], light)
            draw.polygon([(x + 3, top + 3), (x + 21, top + 3), (x + 26, bottom - 7), (x - 2, bottom - 7)], fill=shirt)
            draw.ellipse([x - 1, top, x + 25, top + 16], fill=shirt)
            draw.rectangle([x + 10, top - 3, x + 14, top + 3], fill=skin)
            draw.ellipse([x + 6, top - 15, x + 18, top + 1], fill=skin)
            hat = tone(["#2a211c", "#2a211c", "#5a4030", "#e9e2d0", "#b33a35"][rng.integers(5)], light)
            draw.chord([x + 5, top - 17, x + 19, top - 3], 175, 365, fill=hat)
            if rng.random() < 0.22:  # waves
                side = 1 if rng.random() < 0.5 else -1
                draw.line([x + 12 + side * 11, top + 8, x + 12 + side * 16, top - 14], fill=shirt, width=6)
                draw.ellipse([x + 9 + side * 16, top - 19, x + 15 + side * 16, top - 12], fill=skin)
    return picture


def windows(wall, dark, lit, share):
    rng = np.random.default_rng(8)
    picture = Image.new("RGB", (256, 256), wall)
    for x in range(0, 256, 32):
        for y in range(0, 256, 32):
            tint = rgb(lit if rng.random() < share else dark) * rng.uniform(0.8, 1) * 255
            ImageDraw.Draw(picture).rectangle([x + 4, y + 8, x + 28, y + 25], fill=tuple(tint.astype(int)))
    return picture


def signs():
    picture = Image.new("RGB", (1024, 1024), "white")
    draw = ImageDraw.Draw(picture)
    rows = (("T R O V E N N A", "#1b2b4d", "#f3b93c"), ("B O R N   T O   R U N", "#f4f4f0", "#1b2b4d"),
            ("G O L D E N   H O O F   C U P", "#b3242c", "white"), ("F I N I S H", "#1b2b4d", "white"))
    for row, (text, ground, ink) in enumerate(rows):
        draw.rectangle([0, row * 128, 1024, row * 128 + 127], fill=ground)
        draw.text((512, row * 128 + 102), text, ink, ImageFont.truetype(FONT, 108), "ms")
    for x in (*range(0, 288, 32), *range(736, 1024, 32)):
        for y in range(384, 512, 32):
            draw.rectangle([x, y, x + 31, y + 31], fill="white" if (x + y) // 32 % 2 else "#111111")
    for gate, (ground, ink) in enumerate(CLOTHS):
        x, y = gate % 8 * 128, 512 + gate // 8 * 128
        draw.rectangle([x, y, x + 127, y + 127], fill=ground)
        draw.text((x + 64, y + 104), str(gate + 1), ink, ImageFont.truetype(FONT, 116), "ms")
    return picture


def figures():
    picture = Image.new("RGB", (12 * 48, 96), "#c62828")
    for cell, text in enumerate("0123456789"):
        ImageDraw.Draw(picture).text((cell * 48 + 24, 80), text, "white", ImageFont.truetype(FONT, 92), "ms")
    ImageDraw.Draw(picture).text((10 * 48 + 22, 80), "m", "white", ImageFont.truetype(FONT, 56), "ms")
    return picture


def everything(folder):
    grounds = {"turf": turf("#4f8f35", "#8cc152", 0.13, 1), "lawn": turf("#4c8238", "#7fae52", 0.04, 2), "dirt": dirt(),
               "road-turf": road(False), "road-dirt": road(True)}
    for name, picture in grounds.items():
        save(folder / f"{name}.jpg", picture, quality=86)
    trees().quantize(256, method=Image.FASTOCTREE, dither=0).save(folder / "trees.png", optimize=True)
    crowd().save(folder / "crowd.jpg", quality=85)
    windows("#e6e9ec", "#6c8cab", "#a9c9e2", 0.4).save(folder / "windows.jpg", quality=88)
    windows("#1a1d38", "#232a4c", "#ffe3a0", 0.45).save(folder / "windowsNight.jpg", quality=88)
    signs().save(folder / "signs.png", optimize=True)
    figures().save(folder / "figures.png", optimize=True)
