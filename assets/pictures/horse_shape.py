"""A running horse in profile, built on its joints, so that each stride has its own pose.

All lengths are in horse lengths of 100; the horse runs to the right and its
withers are at 0, 0. The result is a list of closed outlines to be filled.
"""
from math import cos, pi, sin

import numpy as np


def smooth(points, steps=10):
    """A closed curve through the points (Catmull-Rom)."""
    p = np.array(points, float)
    before, after, beyond = np.roll(p, 1, 0), np.roll(p, -1, 0), np.roll(p, -2, 0)
    t = np.linspace(0, 1, steps, endpoint=False)[:, None, None]
    curve = 0.5 * (
        2 * p
        + (after - before) * t
        + (2 * before - 5 * p + 4 * after - beyond) * t**2
        + (3 * p - before - 3 * after + beyond) * t**3
    )
    return one_way_round(curve.transpose(1, 0, 2).reshape(-1, 2))


def one_way_round(outline):
    """All outlines turn the same way, so that they add up where they overlap."""
    x, y = outline.T
    return outline if np.sum(x * np.roll(y, -1) - np.roll(x, -1) * y) > 0 else outline[::-1]


def limb(start, angles, lengths, widths):
    """A leg as one tapering outline; angles in degrees from straight down, forwards positive."""
    joints = [np.array(start, float)]
    for angle, length in zip(angles, lengths):
        joints.append(joints[-1] + length * np.array([sin(angle * pi / 180), cos(angle * pi / 180)]))
    joints = np.array(joints)
    along = np.gradient(joints, axis=0)
    across = np.stack([-along[:, 1], along[:, 0]], 1) / np.linalg.norm(along, axis=1)[:, None]
    side = across * np.array(widths)[:, None] / 2
    return smooth(np.concatenate([joints + side, (joints - side)[::-1]]), 8)


# Angles of the four legs in four moments of the gallop: thigh or shoulder, then each joint below.
GALLOP = [
    {"fore": [(58, 72, 60, 70), (36, 64, 20, 40)], "hind": [(-42, -62, -38, -60), (-28, -70, -30, -70)]},  # stretched
    {"fore": [(40, 28, 26, 50), (10, -30, -95, -80)], "hind": [(-30, -76, -64, -100), (8, -40, -10, -30)]},  # landing
    {"fore": [(12, -62, -120, -110), (-20, -24, -30, -60)], "hind": [(40, -12, 30, 40), (22, -44, 10, 20)]},  # gathered
    {
        "fore": [(48, -30, -80, -60), (20, -70, -130, -120)],
        "hind": [(30, -20, 14, 20), (-6, -46, -22, -40)],
    },  # pushing off
]


def horse(moment, rider=True):
    """The outlines of horse and jockey at one of the moments of GALLOP."""
    pose = GALLOP[moment % len(GALLOP)]
    bob = (-1, 2, 4, 0)[moment % len(GALLOP)]  # the neck reaches and gathers with the stride
    parts = []
    for angles in pose["fore"]:
        parts.append(limb((8, 20), angles, (19, 20, 15, 5.5), (16, 9, 4.8, 4.3, 5.4)))
    for angles in pose["hind"]:
        parts.append(limb((-50, 16), angles, (21, 21, 18, 5.5), (24, 13, 5.6, 4.6, 5.8)))
    trunk = [
        (0, 0),
        (-16, 4),
        (-32, 3),
        (-48, -1),
        (-60, 3),
        (-66, 13),
        (-62, 26),
        (-50, 31),
        (-36, 32),
        (-20, 35),
        (-4, 37),
        (10, 34),
        (19, 26),
        (24, 15),
        (20, 2),
        (10, -3),
    ]
    parts.append(smooth(trunk))
    neck = [
        (2, 3),
        (12, -8),
        (24, -20 + bob),
        (36, -29 + bob),
        (43, -32 + bob),
        (46, -24 + bob),
        (42, -15 + bob),
        (33, -3 + bob),
        (26, 10),
        (20, 20),
        (8, 16),
    ]
    parts.append(smooth(neck))
    head = [
        (37, -30),
        (42, -34.5),
        (43.5, -39),
        (46.5, -34.5),
        (52, -31),
        (60, -23.5),
        (67, -17),
        (69, -13),
        (66.5, -10),
        (62.5, -11),
        (56, -15),
        (49, -17),
        (43, -19),
        (38, -23),
    ]
    parts.append(smooth([(x, y + bob) for x, y in head]))
    mane = [(40, -35), (31, -34), (20, -30), (10, -22), (-2, -13), (4, -11), (1, -5), (12, -6), (24, -18), (36, -27)]
    parts.append(smooth([(x, y + bob * 0.7) for x, y in mane]))
    lift = (0, 3, 5, 2)[moment % len(GALLOP)]
    tail = [
        (-60, 3),
        (-68, 0 - lift),
        (-82, -1 - lift),
        (-98, 4 - lift),
        (-113, 10),
        (-102, 12),
        (-88, 10),
        (-76, 9),
        (-66, 11),
    ]
    parts.append(smooth(tail))
    return parts + (jockey(bob) if rider else [])


def jockey(bob):
    """Crouched over the neck, hands at the bit."""
    body = [
        (-20, -17),
        (-25, -24),
        (-20, -30),
        (-8, -33),
        (4, -35),
        (11, -33),
        (12, -27),
        (6, -22),
        (-4, -19),
        (-12, -13),
    ]
    head = [(9, -37), (11, -43), (17, -45.5), (23, -43), (27, -38.5), (23, -37), (22, -33), (16, -31), (11, -32)]
    arm = limb((6, -29), (30, 68), (11, 15), (6, 4.6, 3.6))
    leg = [
        (-21, -19),
        (-10, -18),
        (2, -13),
        (4, -8),
        (0, -3),
        (-4, 5),
        (2, 8),
        (0, 11),
        (-9, 10),
        (-7, 1),
        (-6, -6),
        (-16, -9),
    ]
    return [smooth(body), smooth([(x, y + bob * 0.3) for x, y in head]), arm, smooth(leg)]


def path(parts, x, y, scale=1.0):
    """The outlines as one SVG path, the withers at x, y."""
    return "".join(
        "M" + "L".join(f"{x + px * scale:.1f} {y + py * scale:.1f}" for px, py in part) + "Z" for part in parts
    )
