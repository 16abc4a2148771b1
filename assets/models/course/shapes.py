"""Simple shapes with their light painted in. Colours are as the screen shows them; an alpha of 0 makes one a lamp."""
import numpy as np

from gltf import Surface

SUN = np.array([0.48, 0.74, 0.47])
BLANK = (0.985, 0.985)  # a white spot of signs.png, for what is drawn together with signs


def colour(text, times=1.0):
    return np.array([int(text[i:i + 2], 16) / 255 * times for i in (1, 3, 5)] + [1.0])


def lamp(text):
    return colour(text) * (1, 1, 1, 0)


WHITE = colour("#ffffff")


def painted(points, triangles, normals, tint, uv=None, lit=True):
    points = np.asarray(points, float)
    colours = np.array(np.broadcast_to(tint, (len(points), 4)))
    if lit:
        light = 0.80 + 0.22 * np.clip(normals @ SUN, -0.8, 1)
        colours[:, :3] *= np.where(colours[:, 3] > 0, light, 1)[:, None]
    uv = np.tile(BLANK, (len(points), 1)) if uv is None else np.array(uv, float)
    return Surface(points, np.asarray(triangles), normals, np.clip(colours, 0, 1), uv)


def quad(a, b, c, d, tint=WHITE, uv=None, lit=True):
    """Corners against the clock, from the bottom left."""
    points = np.array([a, b, c, d], float)
    normal = np.cross(points[2] - points[0], points[3] - points[1])
    return painted(points, [[0, 1, 2], [0, 2, 3]], np.tile(normal / np.linalg.norm(normal), (4, 1)), tint, uv, lit)


def area(left, top, right, bottom):
    return (left, bottom), (right, bottom), (right, top), (left, top)


def box(centre, size, tint, taper=1.0, tile=None, top=True):
    """`taper` narrows it towards its top; a picture on its walls repeats every `tile` metres."""
    (x, y, z), (w, h, d) = centre, np.array(size) / 2
    corner = lambda i, j, k: (x + i * w * (taper if j > 0 else 1), y + j * h, z + k * d * (taper if j > 0 else 1))
    ring = [(1, 1), (1, -1), (-1, -1), (-1, 1)]
    sides = []
    for (i, k), (m, n) in zip(ring, ring[1:] + ring[:1]):
        uv = tile and area(0, -2 * h / tile, 2 * (d if i == m else w) / tile, 0)
        sides.append(quad(corner(i, -1, k), corner(m, -1, n), corner(m, 1, n), corner(i, 1, k), tint, uv))
    if top:
        sides.append(quad(*(corner(i, 1, k) for i, k in ring), tint, tile and [(0, 0)] * 4))
        if y - h > 2:  # seen from below
            sides.append(quad(*(corner(i, -1, k) for i, k in ring[::-1]), tint, tile and [(0, 0)] * 4))
    return Surface.joined(sides)


def grid(points, normals, tint, uv=None, lit=True):
    """A skin over rows of points that close into rings, from the bottom up."""
    rows, columns = points.shape[:2]
    index = np.arange(rows * columns).reshape(rows, columns)
    right = np.roll(index, -1, 1)
    p, q, r, s = index[:-1], right[:-1], right[1:], index[1:]
    triangles = np.concatenate([np.stack([p, q, r], -1).reshape(-1, 3), np.stack([p, r, s], -1).reshape(-1, 3)])
    points = points.reshape(-1, 3)
    a, b, c = (points[triangles[:, i]] for i in range(3))
    return painted(points, triangles[np.linalg.norm(np.cross(b - a, c - a), axis=1) > 1e-7], normals.reshape(-1, 3), tint, uv, lit)


def turned(centre, profile, tint, sides=10):
    """Turned on a lathe: `profile` has (radius, height) from the bottom up."""
    radius, height = np.array(profile, float).T[:, :, None]
    angle = np.linspace(0, 2 * np.pi, sides, endpoint=False)
    points = np.stack([radius * np.sin(angle), height + 0 * angle, radius * np.cos(angle)], -1)
    out, up = np.gradient(height, axis=0), -np.gradient(radius, axis=0)
    normals = np.stack([out * np.sin(angle), up + 0 * angle, out * np.cos(angle)], -1)
    tint = np.repeat(tint, sides, 0) if np.ndim(tint) == 2 else tint
    return grid(points + centre, normals / np.maximum(np.linalg.norm(normals, axis=2, keepdims=True), 1e-9), tint)


def ball(centre, radii, tint, rng=None, rows=5, sides=7):
    """Darker below; lumpy with `rng`. `tint` may have a colour for each row."""
    a = np.linspace(np.pi, 0, rows)[:, None]
    b = np.linspace(0, 2 * np.pi, sides, endpoint=False) + np.pi / sides * np.arange(rows)[:, None] * -1
    unit = np.stack([np.sin(a) * np.sin(b), np.cos(a) + 0 * b, np.sin(a) * np.cos(b)], -1)
    lumps = 1 + rng.uniform(-0.16, 0.16, (rows, sides, 1)) * np.sin(a)[..., None] if rng else 1
    tint = np.array(np.broadcast_to(np.reshape(tint, (-1, 1, 4)), (rows, sides, 4)))
    tint[..., :3] *= (0.90 + 0.16 * unit[..., 1:2]) * (rng.uniform(0.93, 1.08, (rows, sides, 1)) if rng else 1)
    return grid(np.array(centre) + unit * lumps * radii, unit, tint.reshape(-1, 4))


def beam(start, end, width, tint, sides=4):
    start, end = np.array(start, float), np.array(end, float)
    along = (end - start) / np.linalg.norm(end - start)
    first = np.cross(along, (0, 0, 1) if abs(along[2]) < 0.9 else (1, 0, 0))
    first /= np.linalg.norm(first)
    angle = (np.arange(sides)[:, None] + 0.5) * 2 * np.pi / sides
    around = np.cos(angle) * first + np.sin(angle) * np.cross(along, first)
    return grid(np.stack([start + around * width * 0.7, end + around * width * 0.7]), np.stack([around, around]), tint)


def ring(centre, radius, width, tint, axis, pieces=24, share=1.0):
    """About the x, y or z axis; `tint` may be a list that takes turns; `share` of a whole turn."""
    angles = np.linspace(0, 2 * np.pi * share, pieces + 1)
    plane = {"x": lambda c, s: (0, s, c), "y": lambda c, s: (c, 0, s), "z": lambda c, s: (c, s, 0)}[axis]
    points = [np.array(centre) + radius * np.array(plane(np.cos(a), np.sin(a))) for a in angles]
    tints = tint if isinstance(tint, list) else [tint]
    return Surface.joined([beam(a - (b - a) * 0.04, b + (b - a) * 0.04, width, tints[i % len(tints)])
                           for i, (a, b) in enumerate(zip(points, points[1:]))])


def flat(x0, x1, z0, z1, y=0.0, tint=WHITE, tile=None):
    """Level ground; a picture on it repeats every `tile` (x, z) metres."""
    points = ((x0, y, z1), (x1, y, z1), (x1, y, z0), (x0, y, z0))
    return quad(*points, tint, tile and [((x - x0) / tile[0], z / tile[1]) for x, _, z in points], lit=False)


def moved(surface, by=(0, 0, 0), turn=0.0, tilt=0.0):
    """Tilted about z, turned about y (degrees), then moved."""
    a, b = np.radians(turn), np.radians(tilt)
    matrix = (np.array([[np.cos(a), 0, np.sin(a)], [0, 1, 0], [-np.sin(a), 0, np.cos(a)]])
              @ np.array([[np.cos(b), -np.sin(b), 0], [np.sin(b), np.cos(b), 0], [0, 0, 1]]))
    return Surface(surface.points @ matrix.T + by, surface.triangles, surface.normals @ matrix.T, surface.colours, surface.uv)


def join(*parts):
    """Surfaces and lists of them as one."""
    return Surface.joined([s for part in parts for s in (part if isinstance(part, list) else [part])])
