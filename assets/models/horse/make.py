"""Makes the race horse and its jockey:  blender -b -P assets/models/horse/make.py

Writes the meshes and gaits.json beside itself. `-- draft` is faster and coarser.
"""
import functools
import pathlib
import sys

HERE = pathlib.Path(__file__).resolve().parent
sys.dont_write_bytecode = True
sys.path[:0] = [str(HERE), str(HERE.parent / "tools")]

import numpy as np

import gaits
import jockey
import parts
import sculpt
import shadow
from anatomy import INDEX, JOINTS, coat_colour, skin
from bones import skin_weights
from gltf import Surface, with_float_joints, write_meshes

DRAFT = "draft" in sys.argv


@functools.cache
def dense(field, low, high, step):
    return sculpt.surface(field, low, high, step * (1.5 if DRAFT else 1))


def carved(field, low, high, step, triangles, colour=(1, 1, 1), shade=0.75, reach=0.16):
    """A closed surface of a field, shaded in its creases."""
    points, faces = dense(field, low, high, step)
    points, faces = sculpt.simplify(points, faces, triangles)
    points = sculpt.settle(field, points)
    normals = sculpt.slope(field, points, 0.008)
    light = 1 - shade + shade * sculpt.openness(field, points, normals, reach)
    uv = np.stack([points[:, 2] / 2.8 + 0.38, 1 - points[:, 1] / 2.2], 1)
    return Surface(points, faces, normals, light[:, None] * np.array(colour), uv)


def bound(surface, weights):
    """`weights`: joint name -> number or one number a point; or the weights of the skin's nearest point."""
    surface.weights = np.zeros((len(surface.points), len(JOINTS)))
    for name, value in weights.items():
        surface.weights[:, INDEX[name]] = value
    surface.weights /= surface.weights.sum(1, keepdims=True)
    return surface


def like_skin(surface, coat):
    """Moves with the skin below it."""
    nearest = [np.argmin(((coat.points - p) ** 2).sum(1)) for p in surface.points]
    surface.weights = coat.weights[nearest]
    return surface


def ramp(value, start, end):
    return np.clip((value - start) / (end - start), 0, 1)


def on_hooves(surface):
    x, z = surface.points[:, 0], surface.points[:, 2]
    return bound(surface, {"foreHoofL": (x > 0) & (z > 0), "foreHoofR": (x < 0) & (z > 0),
                           "hindHoofL": (x > 0) & (z < 0), "hindHoofR": (x < 0) & (z < 0)})


def horse(fine=True):
    coat = carved(skin, (-0.40, 0.02, -0.96), (0.40, 2.18, 1.58), 0.0105, 6200 if fine else 1100)
    coat.colours = coat.colours * coat_colour(coat.points)[:, None]
    coat.weights = skin_weights(coat.points, coat.triangles)
    mane = like_skin(parts.mane(fine), coat)
    tail = parts.tail(fine)
    down = tail.points[:, 1]
    second, third = ramp(down, 1.40, 1.20), ramp(down, 1.14, 0.88)
    first = ramp(tail.points[:, 2], -0.70, -0.77)
    bound(tail, {"pelvis": 1 - first, "tail1": first * (1 - second), "tail2": first * second * (1 - third),
                 "tail3": first * second * third})
    hair = Surface.joined([mane, tail])
    plain = Surface.joined([on_hooves(parts.hooves(fine)), bound(parts.eyes(fine), {"head": 1})])
    return coat, [coat, hair, plain, bound(parts.glass(fine), {"head": 1}), on_hooves(parts.shoes(fine))]


def tack(coat, fine=True):
    cloth = like_skin(parts.saddle_cloth(fine), coat)
    saddle = carved(parts.saddle_shape, (-0.36, 1.15, -0.22), (0.36, 1.65, 0.32), 0.014, 420 if fine else 90)
    leather = [like_skin(parts.girth(fine), coat), bound(saddle, {"body": 1})]
    if fine:
        leather.append(bound(parts.bridle(), {"head": 1}))
    leather = Surface.joined(leather)
    leather.colours = leather.colours * (0.03, 0.018, 0.012)
    reins, held = parts.reins()
    return cloth, Surface.joined([leather, bound(reins, {"head": 1 - held, "hands": held})])


def rider(fine=True):
    low, high = (-0.42, 1.0, -0.25), (0.42, 2.25, 0.85)
    piece = lambda field, count, colour=(1, 1, 1): carved(field, low, high, 0.014 if fine else 0.021, count if fine else count // 5, colour,
                                                       0.6, 0.10)

    silks = piece(jockey.silks, 620)
    y, z = silks.points[:, 1], silks.points[:, 2]
    hands = ramp(z, 0.42, 0.56) * (y < 1.80)
    chest = ramp(z, 0.0, 0.16) * (1 - hands)
    # The elbows share in both, so that the arms reach when the back rises.
    elbow = 0.5 * ramp(y, 1.84, 1.72) * (np.abs(silks.points[:, 0]) > 0.13) * (1 - hands) * (z > 0.28)
    bound(silks, {"hands": hands + elbow * chest, "chest": chest * (1 - elbow), "seat": 1 - np.minimum(1, chest + hands)})
    cap = bound(piece(jockey.cap, 260), {"brow": 1})

    breeches = piece(jockey.breeches, 460, (0.88, 0.88, 0.86))
    seat = ramp(breeches.points[:, 1], 1.42, 1.62)
    bound(breeches, {"seat": seat, "body": 1 - seat})
    boots = bound(piece(jockey.boots, 260, (0.03, 0.03, 0.035)), {"body": 1})
    gloves = bound(piece(jockey.gloves, 100, (0.05, 0.05, 0.05)), {"hands": 1})
    face = piece(jockey.face, 220, (0.62, 0.36, 0.24))
    neck = ramp(face.points[:, 1], 1.975, 1.935)
    bound(face, {"brow": 1 - neck, "chest": neck})
    goggles = bound(piece(jockey.goggles, 60, (0.02, 0.03, 0.04)), {"brow": 1})
    return [Surface.joined([silks, cap]), Surface.joined([breeches, boots, gloves, face, goggles])]


def whole(parts_in_order):
    """One surface, drawn in one go. The alpha of its colours tells the shader which part a point belongs to."""
    for number, part in enumerate(parts_in_order):
        part.colours = np.column_stack([part.colours[:, :3], np.full(len(part.points), number / 4)])
    return Surface.joined(parts_in_order)


meshes = {}
for fine, suffix in ((True, ""), (False, "Far")):  # the far form is for a field of runners
    coat, body = horse(fine)
    (cloth, leather), (silks, rest) = tack(coat, fine), rider(fine)
    meshes["horse" + suffix] = [whole(body)]
    meshes["rider" + suffix] = [whole([cloth, silks, Surface.joined([leather, rest])])]
for name, (surface,) in meshes.items():
    print(name, len(surface.triangles), "triangles,", len(surface.points), "points")
write_meshes(HERE / "qt6.4", meshes, JOINTS)
for name in meshes:
    (HERE / "qt6.8" / f"{name}.mesh").write_bytes(with_float_joints((HERE / "qt6.4" / f"{name}.mesh").read_bytes()))
write_meshes(HERE, {"shadow": [shadow.ground()]})
clips = gaits.clips()
gaits.write(HERE / "gaits.json", clips)
shadow.paint(HERE / "shadowGallop.png", meshes["horseFar"] + meshes["riderFar"], clips["gallop"][1][::3])
shadow.paint(HERE / "shadowStand.png", meshes["horseFar"], clips["stand"][1][:1])
