"""The skies, each with what stands on its horizon: half a turn wide, the lower three quarters from 0 to 22 degrees."""
import numpy as np

from paint import noise, rgb, save

HEIGHT, WIDTH = 512, 4096
UP = np.linspace(1, 0, HEIGHT)[:, None, None]  # 0 on the horizon
DEGREE = 0.75 / 22


def over(picture, shape, colour):
    return picture * (1 - shape) + colour * shape


def gradient(horizon, middle, top):
    colours = np.array([rgb(horizon), rgb(middle), rgb(top)])
    column = np.stack([np.interp(UP[:, 0, 0], [0.03, 0.36, 0.95], colours[:, i]) for i in range(3)], -1)
    return np.repeat(column[:, None], WIDTH, 1)


def clouds(picture, light, shade, seed=11):
    """Flatter and smaller towards the horizon."""
    field = noise(2048, WIDTH, 16, seed, 6)
    rows = (np.sqrt(UP[:, 0, 0] + 0.02) * 1900).astype(int)
    amount, above = field[rows], field[np.minimum(rows + 22, 2047)]
    shape = np.clip((amount - 0.56) * 7, 0, 1)[..., None] * np.clip(UP * 7 - 0.4, 0, 1) * np.clip((0.9 - UP) * 4, 0, 1)
    return over(picture, 0.92 * shape, over(rgb(light), np.clip(0.35 + (above - amount) * 7, 0, 1)[..., None], rgb(shade)))


def stars(picture, count):
    rng = np.random.default_rng(13)
    for _ in range(count):
        y, x, light = rng.integers(HEIGHT // 5, HEIGHT - 2), rng.integers(0, WIDTH - 1), rng.random() ** 4
        picture[y, x] += 0.2 + 0.8 * light
        picture[y:y + 2, x:x + 2] += 0.3 * light
    return picture


def glow(picture, at, degrees, radius, colour, halo):
    """A sun or a moon; `at` of the width."""
    distance = np.hypot((np.arange(WIDTH) / WIDTH - at)[None, :, None] * 180, UP / DEGREE - degrees)
    return over(picture + rgb(colour) * halo * np.exp(-distance / (radius * 5)), np.clip((radius - distance) * 12, 0, 1), rgb(colour))


def land(picture, line, colour, haze):
    """What lies below a line of degrees; its foot is in the haze."""
    line = line[None, :, None] * DEGREE
    grain = 0.94 + 0.12 * noise(HEIGHT, WIDTH, 128, 5, 3)[..., None]
    return over(picture, np.clip((line - UP) * HEIGHT, 0, 1), over(rgb(colour) * grain, 0.75 * np.clip(1 - UP / line.max(), 0, 1) ** 2, rgb(haze)))


def ridge(degrees, cells, seed, octaves=5):
    return degrees * (0.3 + 0.7 * noise(128, WIDTH, cells, seed, octaves)[0])


def volcano(picture, at, rock, snow, haze):
    away = np.abs(np.arange(WIDTH) / WIDTH - at) * 180
    line = np.minimum(8.6 * np.exp(-away / 11), 7.6) + 0.12 * ridge(1, 128, 3, 2)
    picture = land(picture, line, rock, haze)
    edge = (4.6 + ridge(1.6, 128, 7, 3))[None, :, None] * DEGREE
    cap = np.clip((UP - edge) * 200, 0, 1) * np.clip((line[None, :, None] * DEGREE - UP) * HEIGHT, 0, 1)
    return over(picture, cap, rgb(snow) * (0.95 + 0.05 * np.tanh((np.arange(WIDTH) / WIDTH - at) * -200))[None, :, None])


def skyline(picture, walls, lights, lit, haze):
    rng = np.random.default_rng(4)
    for tallest, veil in ((7.5, 0.5), (4.6, 0.22)):
        x = 0
        while x < WIDTH - 60:
            w, h = int(rng.integers(16, 50)), int(HEIGHT * DEGREE * tallest * rng.uniform(0.25, 0.75) * (1.35 if rng.random() < 0.1 else 1))
            block = np.broadcast_to(rgb(walls[rng.integers(len(walls))]), (h, w, 3)).copy()
            block[:, w * 2 // 3:] *= 0.9
            glass = (np.arange(h) % 4 < 2)[:, None] & (np.arange(w) % 4 < 3)[None, :]
            glass[:3] = glass[:, :2] = glass[:, -2:] = False
            on = np.kron(rng.random((h // 4 + 1, w // 4 + 1)) < lit, np.ones((4, 4)))[:h, :w].astype(bool)
            block[glass & on] = rgb(lights[rng.integers(len(lights))]) * rng.uniform(0.75, 1.0)
            picture[HEIGHT - h:, x:x + w] = over(block, np.linspace(veil, veil + 0.3, h)[:, None, None], rgb(haze))
            x += w + int(rng.integers(-3, 20))
    return picture


def day():
    return clouds(gradient("#d9e9f3", "#8fc0ea", "#3f83cf"), "#ffffff", "#c5d3e4")


def night():
    return glow(stars(gradient("#2a3860", "#131f44", "#060b1e"), 2200), 0.93, 8, 0.7, "#f3f0dc", 0.25)


def park(sky, rock, snow, hill, wood, haze):
    sky = volcano(land(sky, ridge(3.2, 16, 2), rock, haze), 0.12, rock, snow, haze)
    return land(land(sky, ridge(2.2, 16, 3), hill, haze), ridge(1.0, 32, 4) + ridge(0.25, 512, 5, 1), wood, haze)


def mountains(sky, tints, haze):
    for (degrees, cells), tint in zip(((6.5, 16), (4.2, 16), (2.0, 32)), tints):
        sky = land(sky, ridge(degrees, cells, int(degrees * 10), 6), tint, haze)
    return sky


def space():
    picture = gradient("#1d1048", "#140a38", "#07031a")
    for i, colour in enumerate(("#6a2ab0", "#1f7fc0", "#c03a94")):
        picture += rgb(colour) * np.clip(noise(HEIGHT, WIDTH, 16, 20 + i, 6) - 0.48, 0, 1)[..., None] * 1.3 * np.clip((1 - UP) * 2, 0, 1) * np.clip(UP * 9, 0, 1)
    return stars(picture, 7000)


def everything(folder):
    evening = clouds(glow(gradient("#ffd9a0", "#e9a08a", "#4a5c9a"), 0.9, 6.5, 1.1, "#fff3cf", 0.35), "#ffe0b8", "#b9808e", 12)
    skies = {"park": park(day(), "#86a3c8", "#fbfdff", "#8bb0a4", "#6f9d74", "#cfe2ee"),
             "parkNight": park(night(), "#1a2548", "#6f7fae", "#15213c", "#101b2e", "#1c2748"),
             "city": skyline(day(), ("#b4c3d2", "#9fb2c6", "#c9ced2", "#8fa6be"), ("#e8f1f7",), 0.4, "#d3e0ea"),
             "cityNight": skyline(night(), ("#141a30", "#1a2340", "#222a48"), ("#ffd98a",), 0.45, "#1c2748"),
             "palace": mountains(evening, ("#b08ea0", "#957686", "#86705e"), "#f3c9a0"),
             "palaceNight": mountains(night(), ("#1c2850", "#16203f", "#111a30"), "#1c2748"),
             "neon": skyline(stars(gradient("#7a2f86", "#241654", "#080622"), 1200), ("#141030", "#1c1440", "#26184e"),
                             ("#ffd98a", "#ff7ae0", "#6fe8ff"), 0.5, "#2c1c4e"),
             "space": space()}
    for name, picture in skies.items():
        save(folder / f"sky-{name}.jpg", picture, quality=88)
