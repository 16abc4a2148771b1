"""The soft shadow under a horse, painted once for all of them: far cheaper than one from a light."""
import numpy as np
from PIL import Image, ImageDraw, ImageFilter

from anatomy import JOINTS
from gltf import Surface

SUN = np.array([0.28, 0.90, 0.22])  # where the light comes from, as on the course
SPAN, MIDDLE = 4.4, np.array([-0.25, -0.20])  # the picture's size and centre in metres (x, z) from the horse


def ground():
    """As much of the ground as the shadow can fall on."""
    corners = np.array([(-1.0, 1.7), (0.5, 1.7), (0.5, -1.9), (-1.0, -1.9)])
    points = np.column_stack([corners[:, 0], np.full(4, 0.03), corners[:, 1]])
    return Surface(points, np.array([[0, 1, 2], [0, 2, 3]]), np.tile((0.0, 1, 0), (4, 1)), np.ones((4, 3)),
                   (corners - MIDDLE) / SPAN + 0.5)


def posed(surface, pose):
    """The points of a skinned surface in a pose, seen from the side: turns about x alone."""
    moved = np.zeros_like(surface.points)
    for index, (name, _, rest) in enumerate(JOINTS):
        weight = surface.weights[:, index:index + 1]
        if not weight.any():
            continue
        (z, y), pitch = pose.place(name)
        pitch += pose.angles[index][0]
        offset = surface.points - rest
        a = np.radians(pitch)
        moved += weight * np.stack([surface.points[:, 0], y + offset[:, 1] * np.cos(a) - offset[:, 2] * np.sin(a),
                                    z + offset[:, 1] * np.sin(a) + offset[:, 2] * np.cos(a)], 1)
    return moved


def paint(file, surfaces, poses):
    size = 192
    total = np.zeros((size, size))
    for pose in poses:
        image = Image.new("L", (size * 2, size * 2))
        draw = ImageDraw.Draw(image)
        for surface in surfaces:
            p = posed(surface, pose)
            ground = p[:, [0, 2]] - p[:, 1:2] * SUN[[0, 2]] / SUN[1] - MIDDLE
            at = (ground / SPAN + 0.5) * size * 2
            for triangle in surface.triangles:
                draw.polygon([tuple(at[i]) for i in triangle], fill=255)
        total += np.asarray(image.resize((size, size), Image.BOX), float) / len(poses)
    soft = Image.fromarray(total.astype(np.uint8)).filter(ImageFilter.GaussianBlur(2.0))
    picture = np.zeros((size, size, 4), np.uint8)
    picture[..., 3] = np.asarray(soft, float) * 0.6
    Image.fromarray(picture).save(file, optimize=True)
