"""Which joints the horse's skin moves with."""
import numpy as np

from anatomy import INDEX, JOINTS

# What moves with a joint: from, to, radius. "L" stands for both sides.
BONES = {
    "body": ((0, 1.24, -0.12), (0, 1.24, 0.44), .27), "pelvis": ((0, 1.36, -0.32), (0, 1.36, -0.74), .23),
    "neck1": ((0, 1.38, 0.57), (0, 1.60, 0.80), .17), "neck2": ((0, 1.66, 0.86), (0, 1.86, 1.00), .12),
    "head": ((0, 1.90, 1.09), (0, 1.50, 1.46), .09), "earL": ((.045, 2.03, 1.075), (.05, 2.12, 1.07), .02),
    "shoulderL": ((.13, 1.42, .42), (.14, 1.18, .56), .075), "armL": ((.13, 1.13, .58), (.145, 1.00, .45), .085),
    "elbowL": ((.145, .94, .435), (.145, .53, .475), .065), "kneeL": ((.145, .48, .475), (.145, .21, .475), .035),
    "foreFetlockL": ((.145, .18, .480), (.145, .09, .520), .033), "foreHoofL": ((.145, .05, .53), (.145, .0, .56), .05),
    "hipL": ((.12, 1.26, -.55), (.15, 1.02, -.48), .15), "stifleL": ((.15, .93, -.49), (.141, .60, -.735), .08),
    "hockL": ((.14, .54, -.757), (.14, .215, -.737), .036), "hindFetlockL": ((.14, .185, -.73), (.14, .09, -.69), .034),
    "hindHoofL": ((.14, .05, -.675), (.14, .0, -.65), .05),
}


def distance_to_bone(points, start, end, radius):
    start, end = np.array(start, float), np.array(end, float)
    t = np.clip((points - start) @ (end - start) / ((end - start) @ (end - start)), 0, 1)
    return np.linalg.norm(points - start - t[:, None] * (end - start), axis=1) - radius


def skin_weights(points, triangles):
    """The nearest bones, softly at the thick joints and sharply at the thin ones, then evened out."""
    none = 9.0
    distance = np.full((len(points), len(JOINTS)), none)
    mirror = points * (-1, 1, 1)
    for name, bone in BONES.items():
        if not name.endswith("L"):
            distance[:, INDEX[name]] = distance_to_bone(points, *bone)
            continue
        for side, own in (("L", points), ("R", mirror)):  # a leg never pulls at the other side
            distance[:, INDEX[name[:-1] + side]] = np.where(own[:, 0] < -0.005, none, distance_to_bone(own, *bone))
    softness = np.interp(points[:, 1], [0.75, 1.1], [0.009, 0.035])
    weights = np.exp(-(distance - distance.min(1, keepdims=True)) / softness[:, None])
    weights /= weights.sum(1, keepdims=True)
    edges = np.unique(np.sort(np.concatenate([triangles[:, [0, 1]], triangles[:, [1, 2]], triangles[:, [2, 0]]]), 1), axis=0)
    for _ in range(5):
        total, count = weights.copy(), np.ones(len(points))
        for a, b in ((0, 1), (1, 0)):
            np.add.at(total, edges[:, a], weights[edges[:, b]])
            np.add.at(count, edges[:, a], 1)
        weights = total / count[:, None]
    return weights
