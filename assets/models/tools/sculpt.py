"""Sculpting with distance fields.

A body is a function from points (n, 3) to signed distances in metres, negative inside. Parts are tubes and
ellipsoids, joined softly; `surface` turns a field into triangles. Axes: x to the side, y up, z forward.
"""
import numpy as np


def soft_union(a, b, k):
    h = np.maximum(k - np.abs(a - b), 0) / k
    return np.minimum(a, b) - h * h * k * 0.25


def soft_cut(a, b, k):
    return -soft_union(-a, b, k)


def _rounded(offset, radii):
    """Distance to an ellipsoid-like shape, exact enough near its surface."""
    k0 = np.sqrt(sum((o / r) ** 2 for o, r in zip(offset, radii)))
    k1 = np.sqrt(sum((o / (r * r)) ** 2 for o, r in zip(offset, radii)))
    return k0 * (k0 - 1) / np.maximum(k1, 1e-6)


def ellipsoid(p, centre, radii, pitch=0.0, yaw=0.0, roll=0.0):
    """Pitch turns about x (positive lifts the front), yaw about y, roll about z; degrees."""
    x, y, z = (p[:, i] - centre[i] for i in range(3))
    a = np.radians(yaw)
    x, z = np.cos(a) * x - np.sin(a) * z, np.sin(a) * x + np.cos(a) * z
    a = np.radians(pitch)
    y, z = np.cos(a) * y - np.sin(a) * z, np.sin(a) * y + np.cos(a) * z
    a = np.radians(roll)
    x, y = np.cos(a) * x + np.sin(a) * y, -np.sin(a) * x + np.cos(a) * y
    return _rounded((x, y, z), radii)


def spline(stations, steps=6):
    """Catmull-Rom through the rows of `stations`."""
    s = np.asarray(stations, float)
    ends = np.vstack([2 * s[0] - s[1], s, 2 * s[-1] - s[-2]])
    rows = []
    for i in range(len(s) - 1):
        a, b, c, d = ends[i:i + 4]
        for t in np.arange(steps) / steps:
            rows.append(0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t
                               + (3 * b - a - 3 * c + d) * t ** 3))
    return np.vstack([rows, s[-1:]])


def tube(p, stations, egg=0.0):
    """A limb along a line in the side view.

    Station: z, y, x, radius to the upper/front side, radius to the lower/back side, radius sideways.
    `egg` > 0 narrows the cross-section towards its upper side.
    """
    line = spline(stations)
    z, y = p[:, 2], p[:, 1]
    best = np.full(len(p), np.inf)
    where = np.zeros(len(p))
    for i, (a, b) in enumerate(zip(line[:-1], line[1:])):
        dz, dy = b[0] - a[0], b[1] - a[1]
        t = np.clip(((z - a[0]) * dz + (y - a[1]) * dy) / (dz * dz + dy * dy + 1e-12), 0, 1)
        d = (z - a[0] - t * dz) ** 2 + (y - a[1] - t * dy) ** 2
        near = d < best
        best[near] = d[near]
        where[near] = i + t[near]
    index = np.minimum(where.astype(int), len(line) - 2)
    f = (where - index)[:, None]
    at = line[index] * (1 - f) + line[index + 1] * f
    along = np.gradient(line[:, :2], axis=0)
    along /= np.linalg.norm(along, axis=1)[:, None]
    t = along[index] * (1 - f) + along[index + 1] * f
    t /= np.linalg.norm(t, axis=1)[:, None]
    oz, oy = z - at[:, 0], y - at[:, 1]
    lengthwise = oz * t[:, 0] + oy * t[:, 1]
    upward = oy * t[:, 0] - oz * t[:, 1]
    # Limbs run down the page: their "upper" side is the front one.
    height = np.maximum(np.where(upward > 0, at[:, 3], at[:, 4]), 0.004)
    width = np.maximum(at[:, 5], 0.004) * (1 - egg * np.clip(upward / height, -0.6, 1))
    return _rounded((p[:, 0] - at[:, 2], upward, lengthwise), (width, height, np.minimum(width, height)))


def surface(field, low, high, step):
    """Surface nets: one vertex for each cell that the surface crosses. Returns vertices and triangles."""
    axes = [np.arange(a, b + step, step) for a, b in zip(low, high)]
    shape = [len(a) for a in axes]
    grid = np.stack(np.meshgrid(*axes, indexing="ij"), -1).reshape(-1, 3)
    value = np.concatenate([field(part) for part in np.array_split(grid, max(1, len(grid) // 200000))])
    value = value.reshape(shape)
    inside = value < 0

    corner = [(i, j, k) for i in (0, 1) for j in (0, 1) for k in (0, 1)]
    cut = lambda v, c: v[c[0]:v.shape[0] - 1 + c[0], c[1]:v.shape[1] - 1 + c[1], c[2]:v.shape[2] - 1 + c[2]]
    count = sum(cut(inside, c).astype(int) for c in corner)
    cells = np.argwhere((count > 0) & (count < 8))
    number = np.full([n - 1 for n in shape], -1)
    number[tuple(cells.T)] = np.arange(len(cells))

    total, hits = np.zeros((len(cells), 3)), np.zeros(len(cells))
    for a in corner:
        for axis in range(3):
            if a[axis]:
                continue
            b = tuple(1 if i == axis else a[i] for i in range(3))
            va, vb = value[tuple((cells + a).T)], value[tuple((cells + b).T)]
            crossing = (va < 0) != (vb < 0)
            t = np.where(crossing, va / np.where(crossing, va - vb, 1), 0)
            point = np.array(a, float) + t[:, None] * (np.array(b) - np.array(a))
            total[crossing] += point[crossing]
            hits[crossing] += 1
    vertices = np.array(low) + (cells + total / hits[:, None]) * step

    triangles = []
    for axis in range(3):
        u, v = (axis + 1) % 3, (axis + 2) % 3
        edge = np.argwhere(np.diff(inside.astype(np.int8), axis=axis) != 0)
        edge = edge[(edge[:, u] > 0) & (edge[:, v] > 0) & (edge[:, u] < shape[u] - 1) & (edge[:, v] < shape[v] - 1)]
        outward = inside[tuple(edge.T)]
        du, dv = np.eye(3, dtype=int)[u], np.eye(3, dtype=int)[v]
        q = [number[tuple((edge - o).T)] for o in (du + dv, dv, 0 * du, du)]
        quads = np.stack(q, 1)
        quads[~outward] = quads[~outward][:, ::-1]
        triangles += [quads[:, [0, 1, 2]], quads[:, [0, 2, 3]]]
    return vertices, np.vstack(triangles)


def slope(field, points, e=0.003):
    """Unit normals of a field."""
    g = np.stack([field(points + o) - field(points - o) for o in np.eye(3) * e], 1)
    return g / np.maximum(np.linalg.norm(g, axis=1)[:, None], 1e-9)


def settle(field, points, rounds=3):
    """Move points onto the surface of a field."""
    for _ in range(rounds):
        points = points - slope(field, points) * field(points)[:, None]
    return points


def openness(field, points, normals, reach=0.16):
    """1 on open skin, towards 0 in creases: how much room there is above each point."""
    room = sum(np.clip(field(points + normals * d) / d, 0, 1) for d in (reach * 0.25, reach * 0.5, reach))
    return room / 3


def simplify(vertices, triangles, wanted):
    """Fewer triangles where the shape is flat (Blender's decimation)."""
    import bpy
    mesh = bpy.data.meshes.new("work")
    mesh.from_pydata(vertices.tolist(), [], triangles.tolist())
    thing = bpy.data.objects.new("work", mesh)
    bpy.context.scene.collection.objects.link(thing)
    modifier = thing.modifiers.new("fewer", "DECIMATE")
    modifier.ratio = wanted / len(triangles)
    modifier.use_collapse_triangulate = True
    modifier.use_symmetry = True
    done = thing.evaluated_get(bpy.context.evaluated_depsgraph_get()).to_mesh()
    points = np.array([v.co for v in done.vertices])
    faces = np.array([p.vertices for p in done.polygons])
    bpy.data.objects.remove(thing)
    return points, faces
