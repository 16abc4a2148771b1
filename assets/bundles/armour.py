"""Shapes the armour of the item sets:  blender -b -P assets/bundles/armour.py

Armour is the horse's own skin, lifted a little and cut to plates, so it sits on every horse and moves with it. Run this
again when the horse's joints or shape change, then `assets/bundles/pack`.
"""
import pathlib
import struct
import sys

HERE = pathlib.Path(__file__).resolve().parent
sys.dont_write_bytecode = True
sys.path[:0] = [str(HERE.parent / "models" / "horse"), str(HERE.parent / "models" / "tools")]

import numpy as np

import sculpt
from anatomy import skin
from bones import skin_weights
from gltf import Surface, strongest_four


def lifted(height):
    return lambda p: skin(p) - height


def cut(surface, inside):
    """Keeps where `inside` is positive, with a clean edge."""
    value = inside(surface.points)
    points, triangles, at_edge = list(surface.points), [], {}

    def crossing(a, b):
        key = (min(a, b), max(a, b))
        if key not in at_edge:
            t = value[a] / (value[a] - value[b])
            at_edge[key] = len(points)
            points.append(surface.points[a] + t * (surface.points[b] - surface.points[a]))
        return at_edge[key]

    for corners in surface.triangles:
        kept = []
        for a, b in zip(corners, np.roll(corners, -1)):
            if value[a] > 0:
                kept.append(a)
            if (value[a] > 0) != (value[b] > 0):
                kept.append(crossing(a, b))
        triangles += [(kept[0], kept[i], kept[i + 1]) for i in range(1, len(kept) - 1)]
    points, triangles = np.array(points), np.array(triangles)
    used, triangles = np.unique(triangles, return_inverse=True)
    return Surface(points[used], triangles.reshape(-1, 3), None)


def finished(part, field):
    """With normals, shade, a place for a picture, and the joints that it moves with."""
    part.normals = sculpt.slope(field, part.points, 0.008)
    light = 0.45 + 0.55 * sculpt.openness(field, part.points, part.normals)
    part.colours = np.repeat(light[:, None], 3, 1)
    part.uv = np.stack([part.points[:, 2] / 1.2 + 0.5, 1 - part.points[:, 1] / 2.2], 1)
    part.weights = skin_weights(part.points, part.triangles)
    return part


def plate(low, high, step, count, inside, height, rim):
    """A plate and the thicker rim around it."""
    field = lifted(height)
    points, triangles = sculpt.surface(field, low, high, step)
    whole = Surface(*sculpt.simplify(points, triangles, count), None)
    whole.points = sculpt.settle(field, whole.points)
    middle = cut(whole, lambda p: inside(p) - rim * 0.5)  # reaches under the rim
    edge = cut(cut(whole, inside), lambda p: rim - inside(p))
    edge.points = sculpt.settle(lifted(height + 0.008), edge.points)
    return [finished(middle, field), finished(edge, lifted(height + 0.008))]


def ball(p, centre, radius):
    return np.linalg.norm(np.column_stack([np.abs(p[:, 0]), p[:, 1:]]) - centre, axis=1) - radius


def body(scallops):
    """Before the saddle over chest and shoulders, behind it over the croup."""
    def inside(p):
        x, y, z = p.T
        hem = y - (1.10 + 0.035 * np.cos(z * scallops))
        neck = 0.62 - (0.62 * (y - 1.33) + 0.78 * (z - 0.02))
        withers = 1.56 - y  # room for the mane
        front = np.minimum.reduce([z - 0.37, hem + 0.10, neck, withers])
        back = np.minimum(np.minimum(-0.31 - z, hem), ball(p, (0, 1.46, -0.77), 0.13))
        return np.maximum(front, back)
    return plate((-0.42, 0.9, -0.96), (0.42, 1.85, 0.95), 0.014, 2000, inside, 0.022, 0.028)


def head(crest):
    """Down the face, with room for eyes and ears."""
    def inside(p):
        top, nose = np.array([0, 1.95, 1.10]), np.array([0, 1.53, 1.50])
        along = (nose - top) / np.linalg.norm(nose - top)
        face = np.array([0, along[2], -along[1]])
        way = (p - top) @ along
        front = (p - top) @ face + 0.012 + crest * (0.18 - way)
        return np.minimum.reduce([front, way - 0.035, 0.43 - way, ball(p, (0.085, 1.862, 1.195), 0.042)])
    return plate((-0.2, 1.4, 0.95), (0.2, 2.15, 1.6), 0.0075, 1300, inside, 0.010, 0.011)


def leg(top, bottom=0.235):
    """Guards on the four cannon bones."""
    inside = lambda p: np.minimum(p[:, 1] - bottom, top - p[:, 1])
    return plate((-0.26, bottom - 0.08, -0.92), (0.26, 0.62, 0.62), 0.0085, 560, inside, 0.011, 0.016)


def drape():
    """A flag over the croup, with a disc on each side."""
    inside = lambda p: np.minimum.reduce([-0.27 - p[:, 2], p[:, 1] - 1.02, p[:, 2] + 0.73])
    cloth, hem = plate((-0.42, 0.9, -0.96), (0.42, 1.7, -0.1), 0.014, 1500, inside, 0.034, 0.025)
    disc = lambda p: 0.135 - np.hypot(p[:, 1] - 1.27, p[:, 2] + 0.50)
    ground, sun = (finished(cut(cloth, side), lifted(0.034)) for side in (lambda p: -disc(p), disc))
    return [ground, Surface.joined([sun, hem])]


def write(path, surfaces):
    """As src/engine/stage/Mesh.h reads it."""
    surfaces = [s for s in surfaces if len(s.triangles)]
    whole = Surface.joined(surfaces)
    joints, weights = strongest_four(whole.weights)
    vertices = np.zeros(len(whole.points), [("position", "<f4", 3), ("normal", "<f4", 3), ("uv", "<f4", 2),
                                            ("colour", "<f4", 4), ("joints", "<i4", 4), ("weights", "<f4", 4)])
    vertices["position"], vertices["normal"], vertices["uv"] = whole.points, whole.normals, whole.uv
    vertices["colour"] = np.column_stack([whole.colours, np.ones(len(whole.points))])
    vertices["joints"], vertices["weights"] = joints, weights
    head = struct.pack(f"<4s3I{len(surfaces)}I", b"MESH", len(vertices), len(whole.triangles), len(surfaces),
                       *(len(s.triangles) for s in surfaces))
    path.write_bytes(head + vertices.tobytes() + whole.triangles.astype("<u4").tobytes())
    print(path.relative_to(HERE.parent), len(whole.triangles), "triangles")


for folder, scallops, crest, top in (("storm_guard", 0, 0.0, 0.44), ("ember_dragon", 32, 0.16, 0.50)):
    write(HERE / folder / "body.mesh", body(scallops))
    write(HERE / folder / "head.mesh", head(crest))
    write(HERE / folder / "leg.mesh", leg(top))
write(HERE / "champion" / "leg.mesh", leg(0.46, 0.085))
flag = drape()
write(HERE / "champion" / "drape.mesh", flag)
write(HERE.parent / "models" / "horse" / "drape.shape", flag)  # the game's own, see HorseLookData.json
