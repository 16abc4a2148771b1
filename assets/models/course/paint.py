"""Textures of the course: ground, crowd, skies and what stands on the horizon."""
import numpy as np
from PIL import Image, ImageDraw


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


def grass(file):
    """Grey-green; the course tints it. Two mown stripes to a tile."""
    size = 256
    blades = np.random.default_rng(1).random((size, size))
    tone = 0.80 + 0.10 * noise(size, size, 8, 2) + 0.10 * blades
    tone[: size // 2] *= 0.91
    save(file, tone[..., None] * np.array([0.96, 1.0, 0.86]), quality=82)


def dirt(file):
    size = 256
    grain = np.random.default_rng(3).random((size, size))
    tone = 0.78 + 0.16 * noise(size, size, 8, 4) + 0.08 * grain
    tone *= 1 - 0.05 * (np.arange(size) % 16 < 3)[None, :]  # harrowed lengthwise
    save(file, tone[..., None] * np.array([1.0, 0.97, 0.92]), quality=82)


def rainbow(file):
    """A road of light, its colours side by side."""
    size = 256
    x = np.linspace(0, 1, size)
    bands = np.stack([0.5 + 0.5 * np.cos(2 * np.pi * (x * 0.85 + shift)) for shift in (0, -1 / 3, -2 / 3)], -1)
    y = np.linspace(0, 1, size)[:, None, None]
    glow = 0.62 + 0.38 * np.abs(np.cos(2 * np.pi * y)) ** 6
    stars = (np.random.default_rng(5).random((size, size)) > 0.996)[..., None] * 0.6
    save(file, (0.22 + 0.66 * bands[None]) * glow + stars, quality=88)


def crowd(file):
    """Rows of people, seen from the track."""
    rng = np.random.default_rng(6)
    picture = Image.new("RGB", (512, 128), (58, 62, 74))
    draw = ImageDraw.Draw(picture)
    shirts = ["#e8e4da", "#c94c4c", "#3f6fb5", "#e0b23c", "#4f9a62", "#2c3444", "#d987a8", "#8fb7d9", "#f4f4f4"]
    for row in range(8):
        bottom = row * 16 + 15
        for x in range(0, 512, 7):
            if rng.random() < 0.12:
                continue
            x += int(rng.integers(-1, 2))
            shirt = shirts[rng.integers(len(shirts))]
            draw.rectangle([x, bottom - 7, x + 4, bottom], fill=shirt)
            draw.rectangle([x + 1, bottom - 11, x + 3, bottom - 8], fill=["#e7b896", "#c98e68", "#3a2a22"][rng.integers(3)])
    picture.save(file, quality=85)


def sky(file, top, middle, horizon, clouds=0.0, cloud="#ffffff", stars=0, nebula=None):
    """From the horizon (bottom) to the zenith (top)."""
    height, width = 256, 1024
    t = np.linspace(1, 0, height)[:, None, None]
    picture = np.where(t < 0.35, rgb(horizon) + (rgb(middle) - rgb(horizon)) * (t / 0.35) ** 0.8,
                       rgb(middle) + (rgb(top) - rgb(middle)) * ((t - 0.35) / 0.65)) * np.ones((height, width, 1))
    if clouds:
        shape = np.clip((noise(height, width, 8, 11, 5) - 0.62 + 0.22 * clouds) * 4.5, 0, 1)[..., None]
        shape *= np.clip(t * 7, 0, 1) * np.clip((1 - t) * 2.2, 0, 1)
        shade = 0.90 + 0.10 * noise(height, width, 8, 12)[..., None]
        picture = picture * (1 - 0.85 * shape) + rgb(cloud) * shade * 0.85 * shape
    if nebula:
        for i, colour in enumerate(nebula):
            cloud_shape = np.clip(noise(height, width, 8, 20 + i, 5) - 0.5, 0, 1)[..., None] * 0.9
            picture = picture + rgb(colour) * cloud_shape
    if stars:
        rng = np.random.default_rng(13)
        for _ in range(stars):
            y, x, light = rng.integers(0, height - 12), rng.integers(0, width), rng.random() ** 3
            picture[y, x] += 0.25 + 0.75 * light
    save(file, picture, quality=90)


def _silhouette(line, colour, height):
    """An RGBA layer below a line of heights (0..1)."""
    y = np.linspace(1, 0, height)[:, None]
    return np.clip((line[None, :] - y) * height, 0, 1)[..., None], rgb(colour)


def horizon(file, layers, city=None, seed=1):
    """What stands around the course: hills or woods from the farthest to the nearest, then a city's towers.

    Layer: colour, height, roughness (wave cells), how treelike its edge is.
    """
    height, width = 256, 2048
    rng = np.random.default_rng(seed)
    picture, cover = np.zeros((height, width, 3)), np.zeros((height, width, 1))

    def lay(shape, colour):
        nonlocal picture, cover
        picture = picture * (1 - shape) + colour * shape
        cover = np.maximum(cover, shape)

    towers = city is not None
    for number, (colour, top, cells, leaves) in enumerate(layers):
        if towers and number == len(layers) - 1:
            _towers(city, rng, lay, height, width)
        line = noise(64, width, cells, seed * 10 + number, 3)[0]
        line = top * (0.45 + 0.55 * line)
        if leaves:
            line = line + leaves * noise(64, width, 128, seed * 20 + number, 2)[0]
        shape, tint = _silhouette(line, colour, height)
        shade = np.linspace(1.10, 0.82, height)[:, None, None] * (0.93 + 0.14 * noise(height, width, 64, seed + 40)[..., None])
        lay(shape, tint * shade)
    save(file, np.concatenate([picture, cover], 2), optimize=True)


def _towers(city, rng, lay, height, width):
    """`city`: wall colours, window colour, how many windows are lit, tallest tower."""
    walls, window, lit, tallest = city
    for far in (True, False):
        x = 0
        while x < width - 12:
            w = int(rng.integers(14, 44))
            h = int(height * tallest * rng.uniform(0.30, 0.75) * (1.0 if far else 0.62))
            if rng.random() < 0.10:
                h = int(h * 1.3)
            colour = rgb(walls[rng.integers(len(walls))]) * (1 if far else 0.90)
            block = np.broadcast_to(colour, (h, w, 3)).copy()
            rows, columns = np.arange(h) % 6 < 3, np.arange(w) % 5 < 3
            glass = rows[:, None] & columns[None, :]
            glass[:3] = glass[:, :2] = glass[:, -2:] = False
            on = np.kron(rng.random((h // 6 + 1, w // 5 + 1)) < lit, np.ones((6, 5)))[:h, :w].astype(bool)
            block[glass & ~on] *= 0.86
            block[glass & on] = rgb(window) * rng.uniform(0.75, 1.0)
            shape = np.zeros((height, width, 1))
            full = np.zeros((height, width, 3))
            right = min(width, x + w)
            shape[height - h:, x:right] = 1
            full[height - h:, x:right] = block[:, :right - x]
            lay(shape, full)
            x += w + int(rng.integers(-2, 22 if far else 60))
