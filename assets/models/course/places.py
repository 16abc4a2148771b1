"""What makes each course a place of its own: its plants, what stands by the wayside, and its landmarks.

Plants fill a stretch of 100 m at -x. A landmark mesh covers 375 m on both sides; a second part of it has windows.
"""
import colorsys

import numpy as np

from paint import TREES
from shapes import *

BARK, STONE, VERMILION = colour("#6b5240"), colour("#cfc8ba"), colour("#d9482b")
# What of a tree's picture isn't clear, so that no more is drawn: how far beside the stem, and how high.
CROWN = ((0.03, 0.01), (0.45, 0.38), (0.49, 0.66), (0.28, 0.97), (-0.28, 0.97), (-0.49, 0.66), (-0.45, 0.38), (-0.03, 0.01))
FIR = ((0.03, 0.01), (0.37, 0.03), (0.03, 0.98), (-0.03, 0.98), (-0.37, 0.03), (-0.03, 0.01))
NEON = [lamp(text) for text in ("#ff4fd8", "#38e8ff", "#ffd84a", "#8a6bff")]


def tree(kind, x, z, height):
    """One picture, as wide as it is high, that turns to whoever looks: its normals tell how far a point lies beside the stem."""
    cell = TREES.index(kind)
    outline = FIR if kind in ("fir", "pine") else CROWN
    points = [(x, up * height, z + side * height) for side, up in outline]
    uv = [((cell % 4 + 0.5 + side) / 4, (cell // 4 + 1 - up) / 2) for side, up in outline]
    beside = np.array([(0, 0, side * height) for side, _ in outline])
    return painted(points, [(0, i, i + 1) for i in range(1, len(outline) - 1)], beside, WHITE, uv, lit=False)


def bush(kind, x, z, height):
    """The crown of a tree alone."""
    crown, foot = tree(kind, x, z, height / 0.59), height / 0.59 * 0.38
    crown.points[:, 1] = np.maximum(crown.points[:, 1] - foot, 0)
    crown.uv[[0, -1], 1] = crown.uv[1, 1]
    return crown


def palm(x, z, height, rng):
    top = np.array([x + rng.uniform(-0.6, 0.6), height, z])
    parts = [beam((x, 0, z), top, 0.3, lamp("#ffcf7a"), 3)]
    for turn in np.arange(0, 360, 60) + rng.uniform(0, 60):
        corners = [(0, 0, 0), (1.7, 0.7, 0.55), (3.4, -0.9, 0), (1.7, 0.9, -0.55)]
        parts += [moved(quad(*way, lamp("#2fbf9a")), top, turn) for way in (corners, corners[::-1])]
    return join(parts)


def woods(kinds, seed):
    """Trees along the track, and a forest of the last kind far behind them."""
    rng = np.random.default_rng(seed)
    near = [tree(rng.choice(kinds[:-1]), rng.uniform(-62, -38), z + rng.uniform(-3, 3), rng.uniform(6, 9.5)) for z in np.arange(-46, 50, 8)]
    far = [tree(kinds[-1], rng.uniform(-150, -112), z + rng.uniform(-3, 3), rng.uniform(10, 16)) for z in np.arange(-47, 50, 10)]
    return join(near, far)  # what is drawn first hides the rest


def avenue(seed):
    rng = np.random.default_rng(seed)
    return join([tree(rng.choice(("plane", "lime")), -38, z, rng.uniform(6, 7.5)) for z in np.arange(-43, 50, 14.3)])


def plants(kind, seed):
    rng, parts = np.random.default_rng(seed), []
    pick = lambda *texts: colour(texts[rng.integers(len(texts))])
    for z in np.arange(-43, 50, 14.3):
        x, z = rng.uniform(-66, -40), z + rng.uniform(-4, 4)
        if kind == "palms":
            parts.append(palm(-36, z, rng.uniform(5, 7), rng))
        else:
            at = np.array([x, rng.uniform(-14, 9), z])
            parts.append(ball(at, rng.uniform(0.8, 2.6, 3), pick("#6b5f9c", "#54508c", "#8a6fae"), rng))
            if rng.random() < 0.5:
                parts.append(turned(at, [(0.7, 0), (0.8, 3), (0, 4.8)], np.array([NEON[3], NEON[rng.integers(2)], lamp("#ffffff")]), 5))
    return join(parts)


def around_winner(kinds):
    """A hedge half around the winner's stage, with trees in tubs: the tubs, and all that is a picture."""
    rng, tubs, pictures = np.random.default_rng(5), [], []
    for i, turn in enumerate(np.radians(np.linspace(118, 348, 25))):
        x, z = np.sin(turn), np.cos(turn)
        if i in (0, 6, 18, 24):  # not behind the horse
            tubs.append(turned((5.9 * x, 0, 5.9 * z), [(0.3, 0), (0.42, 0.6), (0.36, 0.6), (0, 0.56)], np.array([lamp("#d9d4c8"), lamp("#f7f3ea"), lamp("#d9d4c8"), lamp("#5a4030")]), 24))
            top = tree(kinds[0], 5.9 * x, 5.9 * z, 2.7)
            top.points[:, 1] += 0.4
            pictures.append(top)
        pictures.append(bush(kinds[i % len(kinds)], 5.1 * x, 5.1 * z, rng.uniform(0.75, 0.95)))
    return [join(tubs), join(pictures)]


def lights_around_winner(crystals):
    """The same where nothing green grows: crystals, or tubes of neon in a wave."""
    rng, parts = np.random.default_rng(5), []
    for i, turn in enumerate(np.radians(np.linspace(118, 348, 25 if crystals else 61))):
        at = np.array([np.sin(turn), 0, np.cos(turn)]) * (5.6 if i % 2 else 5.1)
        if crystals:
            tints = np.array([NEON[(3, 0, 1)[i % 3]], NEON[(0, 1, 3)[i % 3]], lamp("#ffffff")])
            for size, away in ((rng.uniform(0.9, 1.5), 0), (0.5, 0.42), (0.38, -0.4)):
                parts.append(turned(at + (away, 0, -away), [(0.2 * size, 0), (0.25 * size, 0.8 * size), (0, 1.3 * size)], tints, 6))
        else:
            high = 0.75 + 0.45 * np.sin(i * 0.55)
            tint = NEON[i // 2 % 4]
            parts += [turned(at, [(0.1, 0), (0.1, 0.12), (0, 0.12)], lamp("#2a2f4a"), 12),
                      turned(at, [(0.055, 0.12), (0.055, high), (0.03, high + 0.05), (0, high + 0.06)], np.array([tint, tint, lamp("#ffffff"), lamp("#ffffff")]), 12)]
    return [join(parts)]


def roof(centre, wide, deep, high, tint):
    """With eaves that sweep out."""
    x, y, z = centre
    return join(box((x, y + high * 0.15, z), (wide, high * 0.3, deep), tint, 0.68), box((x, y + high * 0.65, z), (wide * 0.68, high * 0.7, deep * 0.68), tint, 0.3))


def pagoda(x, z, floors=5):
    parts = [box((x, 0.7, z), (15, 1.4, 15), STONE), beam((x, 4 * floors, z), (x, 4 * floors + 9, z), 0.4, colour("#d9b24a"))]
    for floor in range(floors):
        wide = 9 - floor
        parts += [box((x, 2.8 + 4 * floor, z), (wide, 3, wide), VERMILION, top=False), roof((x, 4 + 4 * floor, z), wide + 7, wide + 7, 2.2, colour("#47525c"))]
    return join(parts)


def torii(x, z):
    return join([beam((x, 0, z + side * 4), (x, 8.5, z + side * 3.6), 0.8, VERMILION, 6) for side in (-1, 1)],
                box((x, 6.6, z), (0.5, 0.6, 10), VERMILION), box((x, 8.6, z), (1, 0.8, 11.5), VERMILION), box((x, 9.2, z), (1.2, 0.4, 12.5), colour("#2c2c30")))


def pond(x, z, wide, long):
    water = turned((0, 0.15, 0), [(1, 0), (0.6, 0), (0, 0)], np.array([colour("#a9d3e8"), colour("#6fb0dc"), colour("#5aa0d6")]), 18)
    water.points = water.points * (wide, 1, long) + (x, 0, z)
    return water


def hills(rng, tints, x, count=4):
    return [ball((x * rng.uniform(1, 1.4), 0, z), (rng.uniform(40, 60), rng.uniform(9, 20), rng.uniform(55, 90)), colour(tints[rng.integers(len(tints))]), rng, 7, 10)
            for z in np.linspace(-60, 260, count)]


def hall(x, z, long, floors=1):
    """A hall of a palace on its stone base."""
    parts = [box((x, 1.5, z), (16, 3, long + 6), STONE, 0.94)]
    for floor in range(floors):
        y, length = 3 + floor * 6, long - floor * 5
        parts += [box((x, y + 2, z), (9, 4, length), colour("#9c2f26"), top=False), box((x, y + 3.6, z), (9.6, 0.9, length + 0.6), colour("#2f8f7c"), top=False),
                  roof((x, y + 4, z), 17, length + 9, 4, colour("#3d4350"))]
        parts += [box((x, y + 1.6, z + at), (9.2, 2.4, 1.6), lamp("#ffdf9e"), top=False) for at in np.arange(-length / 2 + 2, length / 2 - 1, 3.2)]
    return join(parts)


def towers(rng, walls, crowns=None):
    """Rows of houses on both sides: what is plain of them, and their walls."""
    plain, fronts = [], []
    for side in (-1, 1):
        for z in np.arange(-110, 265, 34):
            if side < 0 and 140 < z < 240:
                continue  # room for the wheel
            near = rng.random() < 0.45
            x, high = side * (rng.uniform(105, 135) if near else rng.uniform(170, 260)), rng.uniform(9, 20) if near else rng.uniform(28, 75)
            size = (rng.uniform(16, 26), high, rng.uniform(18, 29))
            fronts.append(box((x, high / 2, z), size, colour(walls[rng.integers(len(walls))]), tile=28))
            tint = crowns[rng.integers(len(crowns))] if crowns else colour("#9aa4b0")
            plain.append(box((x, high + 0.3, z), (size[0] + 0.5, 0.8, size[2] + 0.5), tint))
    return plain, fronts


def lattice_tower(x, z, high):
    parts, width = [], lambda t: high * (0.13 * (1 - t) ** 2.4 + 0.006)
    for i, (a, b) in enumerate(zip(np.linspace(0, 0.9, 10), np.linspace(0.1, 1, 10))):
        tint = WHITE if i % 3 == 2 else colour("#ee5a2a")
        corners = [(1, 1), (1, -1), (-1, -1), (-1, 1)]
        at = lambda corner, t: (x + corner[0] * width(t), high * t, z + corner[1] * width(t))
        for one, other in zip(corners, corners[1:] + corners[:1]):
            parts += [beam(at(one, a), at(one, b), 1.5, tint, 3), beam(at(one, a), at(other, b), 0.7, tint, 3), beam(at(other, b), at(one, b), 0.7, tint, 3)]
    return join(parts, box((x, high * 0.42, z), (high * 0.11, 4, high * 0.11), WHITE))


def railway(x, train_at):
    parts = [box((x, 6, 75), (5, 0.9, 375), STONE)] + [box((x, 2.8, z), (1.6, 5.6, 1.6), STONE, top=False) for z in np.arange(-100, 262, 25)]
    for car in range(5):
        z = train_at + car * 16.4
        parts += [box((x, 7.9, z), (3, 2.8, 16), WHITE), box((x, 8.3, z), (3.1, 0.8, 14.5), colour("#22344f"), top=False), box((x, 7.2, z), (3.1, 0.35, 16), colour("#1f6fd0"), top=False)]
    return join(parts)


def planet(centre, radius, bands, rings=False):
    tints = np.array([colour(bands[i * 7 % len(bands)]) for i in range(13)])
    parts = [ball((0, 0, 0), radius, tints, rows=13, sides=22)]
    if rings:
        for way in (1, -1):
            parts.append(turned((0, 0, 0), [(radius * r, 0) for r in (2.2, 1.9, 1.7, 1.4)[::way]],
                                np.array([lamp(text) for text in ("#8f7ad0", "#f0d9b0", "#b08fc0", "#f7e8c8")]), 32))
    return moved(join(parts), centre, 30, 18)


def landmarks(kind, second):
    rng = np.random.default_rng(len(kind) * 2 + second)
    if kind == "park":
        things = [pond(-95, 20, 22, 70), torii(-84, 20), pagoda(110, 190, 3)] if second else [pagoda(-105, 150), pond(100, 60, 24, 80), torii(88, 60), torii(-78, -45)]
        return [join(things, hills(rng, ("#74a55c", "#5f9656"), -230), hills(rng, ("#74a55c", "#5f9656"), 230))]
    if kind == "palace":
        wall = [part for x in (-80, 84) for part in (box((x, 1.2, 75), (1, 2.4, 375), STONE, top=False), box((x, 2.7, 75), (2.2, 0.7, 375), colour("#3d4350"), 0.995))]
        halls = [hall(-100, 10, 34, 2), hall(-96, 190, 22), hall(104, 110, 30, 2)] if second else [hall(-98, 140, 38, 2), hall(-96, -40, 22), hall(102, 20, 26)]
        needle = turned((-270, 10, 60), [(3, 0), (2, 44), (6, 46), (6, 53), (1, 56), (0.2, 80)], WHITE)
        return [join(wall, halls, hills(rng, ("#a08a48", "#b5773c", "#7d8448"), -230), hills(rng, ("#a08a48", "#7d8448"), 230), [needle] if second else [])]
    if kind == "city":
        plain, fronts = towers(rng, ("#ffffff", "#dfe8f2", "#f0e2d0", "#b9cde2"))
        return [join(plain, railway(-80, 30 + 90 * second), lattice_tower(-300 if second else 290, 40, 125)), join(fronts)]
    if kind == "neon":
        plain, fronts = towers(rng, ("#ffffff", "#ffd8f4", "#c8ecff"), NEON)
        screens = [box((side * 88, 6, z), (0.6, 5, 11), np.array([NEON[i % 4], NEON[i % 4], NEON[(i + 1) % 4], NEON[(i + 1) % 4]]), top=False)
                   for i, z in enumerate(np.arange(-90, 260, 62)) for side in (-1, 1)]
        legs = [beam((side * 88, 0, z), (side * 88, 4, z), 0.8, STONE) for z in np.arange(-90, 260, 62) for side in (-1, 1)]
        return [join(plain, screens, legs), join(fronts)]
    if second:
        return [join(planet((-330, -20, 60), 62, ("#3f8fe0", "#63c0f0", "#e8f6ff", "#2f6fc8")), planet((300, 30, 200), 26, ("#e0674a", "#c84a3a", "#f09a6a")))]
    return [join(planet((-340, 28, -10), 42, ("#f0c078", "#e09a58", "#f7e0b0"), True), planet((320, -10, 90), 48, ("#a06be0", "#d08ff0", "#7a4fc8"), True))]


def wheel(tints, cabins):
    """Turns about x, 33 m above the ground."""
    rim = lambda a: 28 * np.array([0, np.sin(a), np.cos(a)])
    angles = np.linspace(0, 2 * np.pi, 16, endpoint=False)
    return join(ring((0, 0, 0), 28, 0.7, tints, "x", 32), ring((0, 0, 0), 17, 0.4, tints, "x", 16), ball((0, 0, 0), 2.2, cabins[0]),
                [beam((0, 0, 0), rim(a), 0.35, tints[i % len(tints)], 3) for i, a in enumerate(angles)],
                [ball(rim(a) * 1.06, 1.9, cabins[i % len(cabins)], rows=4, sides=6) for i, a in enumerate(angles)])


def wheel_legs(z):
    return join([beam((-152, 0, z + side * 15), (-152, 33, z), 1.2, WHITE) for side in (-1, 1)])


def wayside():
    lantern = join(beam((0, 0, 0), (0, 3.6, 0), 0.12, BARK, 3), ball((0, 3.2, 0.45), (0.34, 0.46, 0.34), lamp("#ff6a3c"), rows=5, sides=6),
                   beam((0, 3.7, -0.1), (0, 3.7, 0.6), 0.08, BARK, 3))
    banner = lambda text: join(beam((0, 0, 0), (0, 6, 0), 0.1, WHITE, 3), box((0, 4.3, 0.55), (0.04, 3.2, 1), colour(text), top=False))
    row = lambda make: join([moved(make(i), (side * 28.5, 0, z)) for i, z in enumerate(np.arange(-20, 21, 8)) for side in (-1, 1)])
    rainbow = [np.array([*colorsys.hsv_to_rgb(i / 36, 0.6, 1), 0]) for i in range(36)]
    return {"lanterns": row(lambda i: lantern), "banners": row(lambda i: banner(("#e0413a", "#f7f7f2", "#2f6fd0")[i % 3])),
            "arch": join([ring((0, 0, 5 * i), 31, 0.45, NEON[i], "z", 20, 0.5) for i in range(3)]),
            "hoop": join(ring((0, 2, 0), 31, 0.5, rainbow, "z", 36), ring((0, 2, 3), 32, 0.2, lamp("#ffffff"), "z", 36))}


def meshes():
    made = {name: [surface] for name, surface in wayside().items()}
    for second, letter in enumerate("AB"):
        made |= {kind + letter: [plants(kind, second + 1)] for kind in ("palms", "rocks")}
        made |= {"cherries" + letter: [woods(("cherry", "cherry", "paleCherry", "plane", "fir"), second + 1)],
                 "ginkgos" + letter: [woods(("ginkgo", "ginkgo", "maple", "pine"), second + 1)], "planes" + letter: [avenue(second + 1)]}
        made |= {kind + letter: landmarks(kind, second) for kind in ("park", "city", "palace", "neon", "space")}
    for name in ("cityA", "neonA"):
        made[name][0] = join(made[name][0], wheel_legs(190))
    made |= {"cherriesRound": around_winner(("cherry", "paleCherry")), "planesRound": around_winner(("lime", "plane")), "ginkgosRound": around_winner(("ginkgo", "maple")),
             "palmsRound": lights_around_winner(False), "rocksRound": lights_around_winner(True)}
    made["wheel"] = [wheel([WHITE], [colour(text) for text in ("#e0413a", "#f3b93c", "#2f6fd0", "#35b56a")])]
    made["neonWheel"] = [wheel(NEON[:2], NEON)]
    made["station"] = [wheel([colour("#aeb6d8")], [NEON[1], lamp("#ffffff")])]
    return made
