"""The jockey in the racing seat, feet in short stirrups; drawn for the gallop, the joints raise him for the walk."""
import numpy as np

from sculpt import ellipsoid, soft_union

FOOT, KNEE, HIP = (0.300, 1.13, 0.10), (0.275, 1.46, 0.31), (0.085, 1.735, 0.01)
SHOULDER, ELBOW, HAND = (0.155, 1.925, 0.40), (0.225, 1.715, 0.37), (0.085, 1.690, 0.61)


def limb(p, a, b, ra, rb):
    a, b = np.array(a), np.array(b)
    t = np.clip((p - a) @ (b - a) / ((b - a) @ (b - a)), 0, 1)
    return np.linalg.norm(p - a - t[:, None] * (b - a), axis=1) - ra - (rb - ra) * t


def mirrored(p):
    return np.column_stack([np.abs(p[:, 0]), p[:, 1], p[:, 2]])


def silks(p):
    p = mirrored(p)
    d = ellipsoid(p, (0, 1.835, 0.22), (0.155, 0.105, 0.27), pitch=26)
    d = soft_union(d, ellipsoid(p, (0, 1.90, 0.37), (0.175, 0.095, 0.12), pitch=26), 0.06)
    d = soft_union(d, limb(p, SHOULDER, ELBOW, 0.064, 0.054), 0.05)
    return soft_union(d, limb(p, ELBOW, HAND, 0.053, 0.036), 0.03)


def breeches(p):
    p = mirrored(p)
    d = ellipsoid(p, (0, 1.755, -0.015), (0.155, 0.115, 0.145), pitch=15)
    d = soft_union(d, limb(p, HIP, KNEE, 0.088, 0.060), 0.05)
    return soft_union(d, limb(p, KNEE, np.array(KNEE) * 0.6 + np.array(FOOT) * 0.4, 0.058, 0.046), 0.03)


def boots(p):
    p = mirrored(p)
    top = np.array(KNEE) * 0.72 + np.array(FOOT) * 0.28
    d = limb(p, top, FOOT, 0.066, 0.053)
    return soft_union(d, limb(p, np.array(FOOT) - (0, 0.035, 0.03), np.array(FOOT) + (0, -0.045, 0.13), 0.038, 0.032), 0.03)


def gloves(p):
    return ellipsoid(mirrored(p), np.array(HAND) + (0, -0.005, 0.025), (0.032, 0.040, 0.045))


def face(p):
    d = ellipsoid(p, (0, 2.015, 0.590), (0.068, 0.095, 0.085), pitch=-10)
    d = soft_union(d, ellipsoid(p, (0, 1.995, 0.675), (0.014, 0.020, 0.016)), 0.02)
    return soft_union(d, limb(p, (0, 1.93, 0.47), (0, 1.99, 0.56), 0.055, 0.05), 0.02)


def cap(p):
    shell = ellipsoid(p, (0, 2.065, 0.585), (0.098, 0.100, 0.118), pitch=8)
    shell = np.maximum(shell, (2.030 - p[:, 1]) + 0.20 * (p[:, 2] - 0.585))
    peak = ellipsoid(p, (0, 2.065, 0.690), (0.075, 0.010, 0.065), pitch=-12)
    return soft_union(shell, peak, 0.015)


def goggles(p):
    return np.maximum(ellipsoid(p, (0, 2.025, 0.640), (0.064, 0.022, 0.045)), 0.0 - (p[:, 2] - 0.60))
