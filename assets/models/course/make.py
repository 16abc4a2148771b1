"""Makes the race course:  python3 assets/models/course/make.py

The track runs along +z. Everything that repeats is one stretch of 100 m, laid again and again before the camera.
Light is painted into the colours, so that the scenery costs the screen next to nothing.
"""
import pathlib
import sys

HERE = pathlib.Path(__file__).resolve().parent
sys.dont_write_bytecode = True
sys.path[:0] = [str(HERE), str(HERE.parent / "tools")]

import numpy as np

import paint
from gltf import Surface, write_meshes

STRETCH = 100.0
RAIL = 8.6           # from the middle of the track to its rails
SUN = np.array([0.45, 0.80, 0.40]) / np.linalg.norm([0.45, 0.80, 0.40])


def colour(text):
    """Linear, as the renderer wants it."""
    return paint.rgb(text) ** 2.2


def painted(points, triangles, normals, tint, uv=None):
    light = 0.62 + 0.38 * np.clip(normals @ SUN, -0.6, 1)
    tint = np.asarray(tint)
    shade = light[:, None] * (tint if tint.ndim == 2 else tint[None])
    return Surface(points, triangles, normals, shade, np.zeros((len(points), 2)) if uv is None else uv)


def quad(a, b, c, d, tint=(1, 1, 1), uv=((0, 0), (1, 0), (1, 1), (0, 1)), lit=True):
    points = np.array([a, b, c, d], float)
    normal = np.cross(points[1] - points[0], points[2] - points[0])
    normals = np.tile(normal / np.linalg.norm(normal), (4, 1))
    part = painted(points, np.array([[0, 1, 2], [0, 2, 3]]), normals, np.asarray(tint, float), np.array(uv, float))
    if not lit:
        part.colours = np.tile(np.asarray(tint, float), (4, 1))
    return part


def box(centre, size, tint, lean=0.0):
    """`lean` moves its top along x."""
    (x, y, z), (w, h, d) = centre, np.array(size) / 2
    corner = lambda i, j, k: (x + i * w + (lean if j > 0 else 0), y + j * h, z + k * d)
    sides = [((1, -1, 1), (1, -1, -1), (1, 1, -1), (1, 1, 1)), ((-1, -1, -1), (-1, -1, 1), (-1, 1, 1), (-1, 1, -1)),
             ((-1, 1, 1), (1, 1, 1), (1, 1, -1), (-1, 1, -1)), ((-1, -1, 1), (1, -1, 1), (1, 1, 1), (-1, 1, 1)),
             ((1, -1, -1), (-1, -1, -1), (-1, 1, -1), (1, 1, -1))]
    return Surface.joined([quad(*(corner(*c) for c in side), tint) for side in sides])


def plane(x0, x1, z0, z1, tile, y=0.0, tint=(1, 1, 1)):
    """Flat ground; its picture repeats every `tile` metres."""
    points = ((x0, y, z1), (x1, y, z1), (x1, y, z0), (x0, y, z0))
    return quad(*points, tint, [(x / tile, z / tile) for x, _, z in points], lit=False)


def ground():
    """Reaches 1200 m to all sides; moves with the camera in steps of its pictures."""
    near, far = -1200.0, 1200.0
    lawn = [plane(a, b, near, far, 24) for a, b in ((-1200, -RAIL - 0.6), (RAIL + 0.6, 17), (33, 1200))]
    track = plane(-RAIL - 0.6, RAIL + 0.6, near, far, 2 * RAIL + 1.2)
    track.uv[:, 0] += 0.5
    walk = plane(17, 33, near, far, 12)
    return [Surface.joined(lawn), track, walk]


def rails():
    """Both rails of one stretch."""
    parts = []
    for side in (-1, 1):
        x = side * RAIL
        parts.append(box((x, 1.12, STRETCH / 2), (0.11, 0.09, STRETCH), (1, 1, 1)))
        for z in np.arange(5, STRETCH, 10):
            parts.append(box((x + side * 0.35, 0.56, z), (0.07, 1.12, 0.07), (0.85, 0.85, 0.85), lean=-side * 0.35))
    return Surface.joined(parts)


def crown(centre, radii, tint, rng):
    """A leafy ball."""
    rows, columns = 6, 8
    a = np.linspace(0, np.pi, rows)[:, None]
    b = np.linspace(0, 2 * np.pi, columns, endpoint=False) + 0.4 * np.arange(rows)[:, None]
    unit = np.stack([np.sin(a) * np.cos(b), np.cos(a) + 0 * b, np.sin(a) * np.sin(b)], -1).reshape(-1, 3)
    lumpy = unit * (1 + rng.uniform(-0.14, 0.14, (len(unit), 1)) * np.sin(a + 0 * b).reshape(-1, 1))
    index = np.arange(rows * columns).reshape(rows, columns)
    right = np.roll(index, -1, 1)
    p, q, r, s = index[:-1], right[:-1], right[1:], index[1:]
    triangles = np.concatenate([np.stack([p, q, r], -1).reshape(-1, 3), np.stack([p, r, s], -1).reshape(-1, 3)])
    shade = np.clip(0.70 + 0.34 * unit[:, 1], 0.35, 1)[:, None] * np.asarray(tint)
    return painted(np.array(centre) + lumpy * radii, triangles, unit, shade * rng.uniform(0.9, 1.12, (len(unit), 1)))


def trees(seed):
    """One row of trees and a hedge beside the track, 100 m long, growing around x = 0."""
    rng = np.random.default_rng(seed)
    parts = [box((-9, 0.55, STRETCH / 2), (1.4, 1.1, STRETCH), colour("#7da55f"))]
    greens = [colour(c) for c in ("#6f9a4e", "#84aa55", "#5d8a4c", "#94b25e")]
    for z in np.arange(6, STRETCH, 12.5):
        x, z = rng.uniform(-4, 14), z + rng.uniform(-3, 3)
        height, wide = rng.uniform(6, 11), rng.uniform(2.3, 3.6)
        green = greens[rng.integers(len(greens))]
        parts.append(box((x, height * 0.2, z), (0.4, height * 0.4, 0.4), colour("#8a6b4f")))
        parts.append(crown((x, height * 0.60, z), (wide, height * 0.33, wide), green, rng))
        lean = rng.uniform(-0.9, 0.9, 2)
        parts.append(crown((x + lean[0], height * 0.80, z + lean[1]), (wide * 0.72, height * 0.22, wide * 0.72), green * 1.1, rng))
    return Surface.joined(parts)


def slope(x0, y0, x1, y1, tint, uv=((0, 0),) * 4):
    """A face of the grandstand, rising away from the track."""
    return quad((x0, y0, 0), (x0, y0, STRETCH), (x1, y1, STRETCH), (x1, y1, 0), tint, uv)


def stand():
    """A grandstand of 100 m, open towards -x, and its lamps."""
    wall, steel, glass = colour("#e9e6df"), colour("#b9c2cc"), colour("#6f8ea6")
    body, people, lamps = [], [], []
    for x, y, deep, high in ((0, 1.5, 13, 6.5), (9, 11.0, 12, 7.0)):
        repeat = STRETCH / 24
        people.append(slope(x, y, x + deep, y + high, (1.25, 1.25, 1.25), [(0, 1), (repeat, 1), (repeat, 0), (0, 0)]))
        body.append(slope(x, y - 1.5, x, y + 0.9, wall))
    body.append(slope(9, 8.0, 9, 9.5, glass * 0.8))
    body.append(box((25, 10.5, STRETCH / 2), (8, 21, STRETCH), wall))
    for y in (8.6, 19.0):
        body.append(slope(20.95, y, 20.95, y + 1.9, glass))
    body.append(box((15.5, 24.2, STRETCH / 2), (27, 0.7, STRETCH), steel))
    for z in np.arange(5, STRETCH, 18):
        body.append(box((11, 17.3, z), (0.5, 13.5, 0.5), steel))
    for z in np.arange(4, STRETCH, 12):
        lamps.append(box((3.0, 23.7, z), (0.7, 0.25, 7), (1, 1, 1)))
    return [Surface.joined(body), Surface.joined(people), Surface.joined(lamps)]


def mast():
    """A floodlight: the mast and its lamps, which look towards -x."""
    steel = colour("#9aa3ad")
    body = [box((0, 11, 0), (0.45, 22, 0.45), steel), box((0, 22.6, 0), (0.5, 3.2, 5.2), steel * 0.7)]
    lamps = [box((-0.35, 21.7 + 0.95 * row, -1.9 + 1.27 * column), (0.25, 0.7, 1.0), (1, 1, 1))
             for row in range(3) for column in range(4)]
    return [Surface.joined(body), Surface.joined(lamps)]


def post():
    """A furlong post: a striped pole; the sign is shown by the scene."""
    red, white = colour("#d33a32"), (1, 1, 1)
    return Surface.joined([box((0, 0.35 + 0.7 * i, 0), (0.22, 0.7, 0.22), white if i % 2 else red) for i in range(6)])


def finish():
    """The winning post with its arm over the track, and the line."""
    red, white = colour("#d33a32"), (1, 1, 1)
    parts = [quad((-RAIL, 0.02, 0.25), (RAIL, 0.02, 0.25), (RAIL, 0.02, -0.25), (-RAIL, 0.02, -0.25), white, lit=False)]
    for side in (-1, 1):
        parts += [box((side * (RAIL + 0.9), 0.5 + i, 0), (0.35, 1, 0.35), white if i % 2 else red) for i in range(7)]
    parts.append(box((0, 7.2, 0), (2 * RAIL + 2.4, 1.2, 0.35), red))
    for i in range(-4, 5):
        parts.append(box((i * 2.0, 7.2, 0), (0.9, 0.9, 0.40), white))
    return Surface.joined(parts)


def dome():
    """The sky: a half ball seen from inside, radius 1; and the band on the horizon."""
    def shell(angles, radius, turns):
        columns = 33
        b = np.linspace(0, 2 * np.pi, columns)
        a = np.radians(angles)[:, None]
        points = radius * np.stack([np.cos(a) * np.cos(b), np.sin(a) + 0 * b, np.cos(a) * np.sin(b)], -1)
        v = np.linspace(1, 0, len(angles))
        uv = np.stack([np.broadcast_to(np.linspace(0, turns, columns), (len(angles), columns)),
                       np.broadcast_to(v[:, None], (len(angles), columns))], -1)
        index = np.arange(len(angles) * columns).reshape(len(angles), columns)
        p, q, r, s = index[:-1, :-1], index[:-1, 1:], index[1:, 1:], index[1:, :-1]
        triangles = np.concatenate([np.stack([p, q, r], -1).reshape(-1, 3), np.stack([p, r, s], -1).reshape(-1, 3)])
        points = points.reshape(-1, 3)
        return Surface(points, triangles, -points / radius, np.ones((len(points), 3)), uv.reshape(-1, 2))
    return {"sky": [shell(np.array([-1.0, 8, 18, 30, 45, 62, 90]), 1.0, 2)],
            "horizon": [shell(np.array([-0.6, 10.0]), 0.97, 3)]}


write_meshes(HERE, {"ground": ground(), "rails": [rails()], "trees": [trees(1)], "woods": [trees(2)], "stand": stand(),
                    "mast": mast(), "post": [post()], "finish": [finish()], **dome()})

paint.grass(HERE / "grass.jpg")
paint.dirt(HERE / "dirt.jpg")
paint.rainbow(HERE / "rainbow.jpg")
paint.crowd(HERE / "crowd.jpg")
paint.sky(HERE / "skyDay.jpg", "#3f7fc4", "#86b7e2", "#dcecf5", clouds=0.9)
paint.sky(HERE / "skyEvening.jpg", "#3c5a94", "#c98f86", "#ffd9a0", clouds=0.8, cloud="#ffd2ae")
paint.sky(HERE / "skyNight.jpg", "#050a1c", "#0f1d3f", "#33426e", stars=500)
paint.sky(HERE / "skyGalaxy.jpg", "#07031a", "#160a3c", "#2b1463", stars=1600, nebula=("#5a2aa0", "#1f6fb0", "#b03a8c"))
paint.horizon(HERE / "hills.png", [("#a9c0cf", .80, 6, 0), ("#86a7a6", .55, 8, .01), ("#5f8a5c", .26, 12, .07)], seed=2)
paint.horizon(HERE / "woods.png", [("#b7cbd8", .42, 5, 0), ("#7fa17c", .34, 10, .05), ("#55803f", .24, 16, .09)], seed=3)
paint.horizon(HERE / "city.png", [("#bdcddb", .30, 5, 0), ("#5f8a4c", .17, 16, .07)], seed=4,
              city=(("#c6d0da", "#b4c1cd", "#d5d8da", "#a8b8c8"), "#e8f1f7", .25, 1.0))
paint.horizon(HERE / "cityNight.png", [("#141d3a", .30, 5, 0), ("#0d1a1c", .17, 16, .07)], seed=4,
              city=(("#141a30", "#1a2340", "#10172a", "#222a48"), "#ffd98a", .42, 1.0))
