"""What the horse wears on its skin: mane, tail, hooves, shoes, eyes, glass, bridle, saddle cloth and saddle."""
import numpy as np

import sculpt
from anatomy import HEAD_SIZE, INDEX, JOINTS, POLL, skin
from gltf import Surface

X, Y, Z = np.eye(3)


def on_head(point):
    return POLL + (np.array(point, float) - POLL) * HEAD_SIZE


def normals_of(points, triangles):
    normals = np.zeros_like(points)
    corners = points[triangles]
    face = np.cross(corners[:, 1] - corners[:, 0], corners[:, 2] - corners[:, 0])
    for i in range(3):
        np.add.at(normals, triangles[:, i], face)
    return normals / np.maximum(np.linalg.norm(normals, axis=1)[:, None], 1e-9)


def sheet(grid, colour, closed=False):
    """A surface over a grid of points (rows, columns, 3); `closed` joins the last column to the first."""
    rows, columns = grid.shape[:2]
    points = grid.reshape(-1, 3)
    index = np.arange(rows * columns).reshape(rows, columns)
    right = np.roll(index, -1, 1) if closed else index[:, 1:]
    left = index if closed else index[:, :-1]
    a, b, c, d = left[:-1], right[:-1], right[1:], left[1:]
    triangles = np.concatenate([np.stack([a, b, c], -1).reshape(-1, 3), np.stack([a, c, d], -1).reshape(-1, 3)])
    v, u = np.mgrid[0:1:rows * 1j, 0:1:columns * 1j]
    colours = np.broadcast_to(np.asarray(colour, float), (rows, columns, 3)).reshape(-1, 3)
    return Surface(points, triangles, normals_of(points, triangles), colours, np.stack([u, v], -1).reshape(-1, 2))


def facing(surface, outward):
    """Turns the triangles so that most normals point along `outward`."""
    if np.sum(surface.normals * outward) < 0:
        surface.triangles = surface.triangles[:, ::-1]
        surface.normals = -surface.normals
    return surface


def crest(t):
    """Points along the top of the neck, from the poll (0) to the withers (1)."""
    line = sculpt.spline([(0, 2.02, 1.06), (0, 1.99, 0.92), (0, 1.83, 0.74), (0, 1.69, 0.58), (0, 1.64, 0.45)])
    at = np.asarray(t) * (len(line) - 1)
    points = np.stack([np.interp(at, np.arange(len(line)), line[:, i]) for i in range(3)], 1)
    points = sculpt.settle(skin, points)
    points[:, 0] = 0
    return points


def lock(start, along, length, width, rng, side, rows):
    """One lock of the mane: over the crest and down the side of the neck, drawn to a point."""
    t = np.linspace(0, 1, rows)
    down = np.array([0.0, -1.0, 0.0]) - 0.25 * along + rng.normal(0, 0.06, 3)
    middle = start + down * (t * length)[:, None] + X * side * (0.02 + 0.09 * np.sqrt(t))[:, None]
    middle[0] = start - X * side * 0.022
    normal = sculpt.slope(skin, middle)
    middle = middle - normal * (skin(middle) - 0.012)[:, None]
    normal = sculpt.slope(skin, middle)
    at = lambda *values: np.interp(t, np.linspace(0, 1, len(values)), values)
    shape = width * at(0.9, 1.0, 1.0, 0.92, 0.75, 0.48, 0.06)
    lean = along + 0.10 * down
    across = lean - normal * (normal @ lean)[:, None]
    across /= np.linalg.norm(across, axis=1)[:, None]
    bulge = 0.012 * at(0.9, 1, 1, 1, 0.9, 0.7, 0.3)
    grid = np.stack([middle - across * shape[:, None] / 2 - normal * 0.008,
                     middle + normal * bulge[:, None],
                     middle + across * shape[:, None] / 2 - normal * 0.008], 1)
    tone = 0.72 + 0.28 * rng.random()
    shade = tone * np.stack([np.full(rows, 0.6), np.full(rows, 1.0), np.full(rows, 0.72)], 1)
    return facing(sheet(grid, shade[..., None].repeat(3, 2)), np.repeat(normal, 3, 0))


def mane(fine=True):
    rng = np.random.default_rng(7)
    parts = []
    count = 26 if fine else 9
    ts = np.linspace(0.04, 0.98, count)
    points = crest(np.append(ts, 1.0))
    for i, t in enumerate(ts):
        along = points[i + 1] - points[i]
        along /= np.linalg.norm(along)
        length = 0.17 + 0.10 * np.sin(np.pi * min(1, t * 1.15)) ** 0.7
        for side, part in ((-1, 1.0), (1, 0.72)):  # it falls to the right, the rest to the left
            parts.append(lock(points[i], along, length * part * rng.uniform(0.85, 1.12),
                              1.72 / count, rng, side, 7 if fine else 4))
    ridge = crest(np.linspace(0.02, 1, 14 if fine else 6))
    parts.append(strap(ridge, 0.062, 0.020, colour=(0.8, 0.8, 0.8)))
    for x in (-0.022, 0.004, 0.026) if fine else ():  # the forelock
        start = on_head((x * 0.5, 1.985, 1.10))
        t = np.linspace(0, 1, 6)
        middle = start + (on_head((x * 1.5, 1.86, 1.235)) - start) * t[:, None] * rng.uniform(0.85, 1.1)
        normal = sculpt.slope(skin, middle)
        middle = middle - normal * (skin(middle) - 0.008)[:, None]
        half = 0.020 * np.array([0.8, 1, 1, 0.85, 0.55, 0.05])[:, None]
        grid = np.stack([middle - X * half - normal * 0.004, middle + normal * 0.008, middle + X * half - normal * 0.004], 1)
        parts.append(facing(sheet(grid, (0.8, 0.8, 0.8)), np.repeat(normal, 3, 0)))
    return Surface.joined(parts)


def tail(fine=True):
    """A full tail that parts into tufts at its end."""
    line = sculpt.spline([(0, 1.43, -0.68), (0, 1.475, -0.79), (0, 1.38, -0.885), (0, 1.18, -0.93),
                          (0, 0.95, -0.945), (0, 0.72, -0.93), (0, 0.50, -0.905)], 2 if fine else 1)
    t = np.linspace(0, 1, len(line))
    radius = np.interp(t, [0, .15, .3, .5, .7, .87, 1], [.026, .036, .052, .066, .064, .046, .006])
    along = np.gradient(line, axis=0)
    along /= np.linalg.norm(along, axis=1)[:, None]
    back = np.cross(along, X)
    turn = np.linspace(0, 2 * np.pi, 18 if fine else 7, endpoint=False)
    tufts = np.cos(6 * turn + 0.6) + 0.35 * np.cos(3 * turn + 5 * t[:, None])
    r = radius[:, None] * (1 + np.interp(t, [0, .3, 1], [0.03, 0.13, 0.42])[:, None] * tufts)
    grid = line[:, None] + X * (np.cos(turn) * r)[..., None] * 0.85 + back[:, None] * (np.sin(turn) * r)[..., None]
    grid[-1, :, 1] += 0.05 * np.cos(3 * turn)
    shade = np.clip(0.62 + 0.38 * tufts, 0.2, 1)[..., None].repeat(3, 2)
    return facing(sheet(grid, shade, closed=True), (grid - line[:, None]).reshape(-1, 3))


def hooves(fine=True):
    parts, sides = [], 12 if fine else 6
    for joint in ("foreHoofL", "foreHoofR", "hindHoofL", "hindHoofR"):
        x, _, z = JOINTS[INDEX[joint]][2]
        turn = np.linspace(0, 2 * np.pi, sides, endpoint=False)
        ring = lambda y, r, shift: np.stack([x + r * np.sin(turn) * 0.95, np.full(sides, y), z + shift + r * np.cos(turn)], 1)
        grid = np.stack([ring(0.092, 0.030, -0.012), ring(0.082, 0.046, -0.006), ring(0.004, 0.062, 0.012),
                         ring(0.0, 0.058, 0.012), ring(0.0, 0.001, 0.012)])
        shade = np.array([0.55, 0.75, 1.0, 0.5, 0.5])[:, None, None] * np.ones((5, sides, 3)) * (0.05, 0.036, 0.026)
        parts.append(facing(sheet(grid, shade, closed=True), (grid - (x, 0.045, z)).reshape(-1, 3)))
    return Surface.joined(parts)


def shoes(fine=True):
    parts, turn = [], np.linspace(0, 2 * np.pi, 12 if fine else 6, endpoint=False)
    for joint in ("foreHoofL", "foreHoofR", "hindHoofL", "hindHoofR"):
        x, _, z = JOINTS[INDEX[joint]][2]
        ring = lambda y, r: np.stack([x + r * np.sin(turn), np.full(len(turn), y), z + 0.011 + r * np.cos(turn)], 1)
        grid = np.stack([ring(0.034, 0.059), ring(-0.002, 0.069), ring(-0.003, 0.040)])
        parts.append(facing(sheet(grid, (1, 1, 1), closed=True), (grid - (x, 0.045, z)).reshape(-1, 3)))
    return Surface.joined(parts)


def ball(centre, radii, colour, rows=7, columns=10):
    a = np.linspace(0, np.pi, rows)[:, None]
    b = np.linspace(0, 2 * np.pi, columns, endpoint=False)
    unit = np.stack([np.sin(a) * np.cos(b), np.cos(a) + 0 * b, np.sin(a) * np.sin(b)], -1)
    s = facing(sheet(np.asarray(centre) + unit * radii, colour, closed=True), unit.reshape(-1, 3))
    s.normals = unit.reshape(-1, 3)
    return s


def eyes(fine=True):
    parts = []
    for side in (1, -1):
        centre = on_head((side * 0.0775, 1.853, 1.205))
        parts.append(ball(centre, (0.020, 0.0225, 0.0245), (0.012, 0.006, 0.004), *((7, 10) if fine else (4, 5))))
        if fine:
            parts.append(ball(centre + (side * 0.0155, 0.0085, 0.0055), 0.0042, (1, 1, 1), 4, 6))  # a glint
    return Surface.joined(parts)


def strap(points, width, height=0.005, closed=False, field=skin, colour=(1, 1, 1)):
    """A band that follows the skin through the given points."""
    points = np.asarray(points, float)
    points = sculpt.settle(field, points)
    normal = sculpt.slope(field, points)
    if closed:
        along = np.roll(points, -1, 0) - np.roll(points, 1, 0)
    else:
        along = np.gradient(points, axis=0)
    across = np.cross(normal, along)
    across *= width / 2 / np.maximum(np.linalg.norm(across, axis=1)[:, None], 1e-9)
    edge = [sculpt.settle(field, points + s * across) for s in (-1, 1)]
    grid = np.stack([edge[0] - normal * 0.002, edge[0] + normal * height, edge[1] + normal * height,
                     edge[1] - normal * 0.002])
    if closed:
        grid = np.concatenate([grid, grid[:, :1]], 1)
        normal = np.concatenate([normal, normal[:1]])
    return facing(sheet(grid, colour), np.tile(normal, (4, 1)))


def ring(centre, first, second, count=18):
    """Points on the skin all around `centre`, in the plane of two directions."""
    turn = np.linspace(0, 2 * np.pi, count, endpoint=False)
    ray = np.outer(np.cos(turn), first) + np.outer(np.sin(turn), second)
    distance = np.full(count, 0.005)
    for _ in range(40):
        distance -= skin(np.asarray(centre) + ray * distance[:, None]) * 0.8
    return np.asarray(centre) + ray * distance[:, None]


def bridle():
    face = np.array([0, 0.71, 0.70])       # out of the forehead
    nose = on_head((0, 1.665, 1.325))
    parts = [strap(ring(nose, X, face), 0.017, closed=True)]
    for side in (1, -1):
        path = [on_head((side * a, y, z)) for a, y, z in
                ((0.055, 1.575, 1.425), (0.065, 1.65, 1.335), (0.09, 1.76, 1.235), (0.095, 1.86, 1.14), (0.075, 1.93, 1.085),
                 (0.03, 1.985, 1.05), (0.0, 2.0, 1.045))]
        parts.append(strap(sculpt.spline(path, 2), 0.015))
    arc = [on_head((x, 1.955 - 1.1 * abs(x), 1.165 - 1.0 * abs(x))) for x in np.linspace(-0.085, 0.085, 7)]
    parts.append(strap(arc, 0.016))
    return Surface.joined(parts)


def reins():
    """From the bit past the neck into the jockey's hands, and how much of each point moves with the hands."""
    parts, held = [], np.linspace(0, 1, 6)
    for side in (1, -1):
        bit, hand = on_head((0.066, 1.575, 1.425)), np.array([0.075, 1.675, 0.62])
        path = bit + (hand - bit) * held[:, None] - Y * 0.05 * np.sin(np.pi * held)[:, None] + X * 0.055 * np.sin(np.pi * held)[:, None]
        edges = np.stack([path - Y * 0.014, path + Y * 0.014]) * (side, 1, 1)
        outer = facing(sheet(edges, (0.50, 0.36, 0.22)), X * side)
        parts += [outer, Surface(outer.points, outer.triangles[:, ::-1], -outer.normals, outer.colours, outer.uv)]
    return Surface.joined(parts), np.tile(held, 8)


def glass(fine=True):
    """A visor from eye to eye."""
    arc = [on_head((x, y, z)) for x, y, z in ((-.10, 1.875, 1.15), (-.09, 1.853, 1.205), (-.055, 1.85, 1.25), (0, 1.85, 1.27),
                                              (.055, 1.85, 1.25), (.09, 1.853, 1.205), (.10, 1.875, 1.15))]
    return strap(sculpt.spline(arc, 3 if fine else 1), 0.05, 0.018)


def girth(fine=True):
    return strap(ring((0, 1.22, 0.16), X, Y, 22 if fine else 10), 0.09, 0.014, closed=True)


def saddle_cloth(fine=True):
    """Lies over the back; its picture runs from side to side, so that a number can stand on each half."""
    rows, columns = (9, 17) if fine else (4, 9)
    angle = np.radians(np.linspace(-82, 82, columns))
    grid = np.zeros((rows, columns, 3))
    for i, z in enumerate(np.linspace(0.33, -0.27, rows)):
        distance = np.full(columns, 0.2)
        ray = np.stack([np.sin(angle), np.cos(angle), 0 * angle], 1)
        for _ in range(40):
            distance -= skin(np.array([0, 1.28, z]) + ray * distance[:, None]) * 0.8
        grid[i] = np.array([0, 1.28, z]) + ray * (distance + (0.012 if fine else 0.02))[:, None]
    cloth = facing(sheet(grid, (1, 1, 1)), (grid - (0, 1.2, 0.03)).reshape(-1, 3))
    cloth.uv[:, 0] = 1 - cloth.uv[:, 0]  # so that writing reads the right way round
    return cloth


def saddle_shape(p):
    seat = sculpt.ellipsoid(p, (0, 1.555, 0.05), (0.15, 0.045, 0.20))
    seat = sculpt.soft_union(seat, sculpt.ellipsoid(p, (0, 1.585, -0.12), (0.10, 0.035, 0.05), pitch=-15), 0.05)
    p = np.column_stack([np.abs(p[:, 0]), p[:, 1], p[:, 2]])
    flap = np.maximum(sculpt.ellipsoid(p, (0.235, 1.36, 0.15), (0.08, 0.17, 0.12), pitch=18), skin(p) - 0.022)
    return sculpt.soft_union(seat, flap, 0.05)
