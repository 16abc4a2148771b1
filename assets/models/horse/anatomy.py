"""The thoroughbred: its joints, its shape, its colouring. 1.63 m at the withers, standing on y = 0, facing +z."""
import numpy as np

from sculpt import ellipsoid, soft_cut, soft_union, tube

# name, parent, place of the joint (x, y, z); "L" is the horse's left side (+x).
_MIDDLE = [
    ("body", None, (0, 1.27, 0.05)),
    ("pelvis", "body", (0, 1.40, -0.30)),
    ("tail1", "pelvis", (0, 1.45, -0.75)),
    ("tail2", "tail1", (0, 1.30, -0.90)),
    ("tail3", "tail2", (0, 1.02, -0.94)),
    ("neck1", "body", (0, 1.33, 0.52)),
    ("neck2", "neck1", (0, 1.62, 0.83)),
    ("head", "neck2", (0, 1.90, 1.05)),
    ("seat", "body", (0, 1.46, 0.31)),      # the jockey's: he rises and sits about his knees
    ("chest", "seat", (0, 1.80, 0.08)),
    ("brow", "chest", (0, 1.955, 0.50)),
    ("hands", "neck1", (0, 1.68, 0.60)),
]
_SIDE = [
    ("ear", "head", (0.045, 2.02, 1.075)),
    ("shoulder", "body", (0.11, 1.44, 0.41)),
    ("arm", "shoulder", (0.13, 1.13, 0.59)),
    ("elbow", "arm", (0.145, 0.97, 0.43)),
    ("knee", "elbow", (0.145, 0.505, 0.475)),
    ("foreFetlock", "knee", (0.145, 0.195, 0.475)),
    ("foreHoof", "foreFetlock", (0.145, 0.075, 0.525)),
    ("hip", "pelvis", (0.13, 1.30, -0.53)),
    ("stifle", "hip", (0.15, 0.98, -0.42)),
    ("hock", "stifle", (0.14, 0.565, -0.755)),
    ("hindFetlock", "hock", (0.14, 0.20, -0.735)),
    ("hindHoof", "hindFetlock", (0.14, 0.075, -0.68)),
]


def _skeleton():
    rows = list(_MIDDLE)
    for side, sign in (("L", 1), ("R", -1)):
        own = {name for name, _, _ in _SIDE}
        rows += [(name + side, parent + side if parent in own else parent, (sign * x, y, z))
                 for name, parent, (x, y, z) in _SIDE]
    index = {name: i for i, (name, _, _) in enumerate(rows)}
    return [(name, index.get(parent), np.array(place, float)) for name, parent, place in rows], index


JOINTS, INDEX = _skeleton()

# z, y, x, radius up/front, radius down/back, radius sideways
TRUNK = [(-0.685, 1.385, 0, .075, .11, .11), (-0.62, 1.345, 0, .145, .20, .19), (-0.50, 1.32, 0, .222, .25, .245),
         (-0.36, 1.295, 0, .275, .28, .265), (-0.20, 1.25, 0, .285, .285, .270), (0.0, 1.21, 0, .29, .315, .283),
         (0.2, 1.21, 0, .325, .335, .272), (0.38, 1.23, 0, .375, .345, .235), (0.52, 1.23, 0, .325, .30, .200),
         (0.62, 1.25, 0, .225, .235, .155), (0.68, 1.26, 0, .13, .16, .11)]
NECK = [(0.42, 1.30, 0, .28, .30, .15), (0.58, 1.42, 0, .225, .255, .135), (0.72, 1.57, 0, .185, .180, .108),
        (0.85, 1.735, 0, .160, .125, .088), (0.965, 1.875, 0, .128, .098, .076), (1.04, 1.95, 0, .078, .08, .062)]
HEAD = [(1.055, 1.945, 0, .058, .08, .062), (1.12, 1.885, 0, .078, .135, .088), (1.20, 1.80, 0, .080, .140, .092),
        (1.285, 1.71, 0, .070, .100, .071), (1.365, 1.625, 0, .060, .072, .060), (1.44, 1.545, 0, .056, .062, .057),
        (1.495, 1.487, 0, .048, .056, .054), (1.52, 1.460, 0, .034, .042, .042)]
THIGH = [(-0.52, 1.36, .080, .19, .18, .13), (-0.60, 1.25, .112, .21, .20, .142), (-0.605, 1.08, .130, .19, .165, .125),
         (-0.61, 0.93, .142, .125, .11, .088), (-0.65, 0.78, .143, .065, .06, .050)]
FORELEG = [(0.45, 1.10, .145, .12, .13, .075), (0.435, 0.98, .147, .105, .105, .074), (0.45, 0.84, .147, .078, .078, .06),
           (0.462, 0.70, .146, .055, .056, .047), (0.47, 0.58, .145, .041, .043, .040), (0.476, 0.505, .145, .047, .043, .045),
           (0.474, 0.44, .145, .036, .038, .035), (0.472, 0.35, .145, .027, .033, .025), (0.472, 0.26, .145, .027, .034, .026),
           (0.475, 0.195, .145, .036, .043, .036), (0.50, 0.125, .145, .029, .033, .031), (0.522, 0.07, .145, .034, .040, .037)]
HINDLEG = [(-0.47, 1.00, .150, .125, .13, .088), (-0.535, 0.86, .148, .098, .10, .072), (-0.635, 0.735, .144, .060, .064, .050),
           (-0.715, 0.635, .141, .042, .046, .040), (-0.757, 0.565, .140, .046, .060, .043), (-0.757, 0.49, .140, .040, .042, .036),
           (-0.750, 0.39, .140, .030, .036, .027), (-0.742, 0.28, .140, .029, .036, .027),
           (-0.735, 0.20, .140, .037, .044, .037), (-0.705, 0.125, .140, .030, .034, .032), (-0.683, 0.07, .140, .034, .040, .037)]


POLL, HEAD_SIZE = np.array([0, 1.93, 1.06]), 0.89


def skin(p):
    """The whole animal without mane, tail and hooves."""
    p = np.column_stack([np.abs(p[:, 0]), p[:, 1], p[:, 2]])
    e = lambda *a, **k: ellipsoid(p, *a, **k)

    d = tube(p, TRUNK, egg=0.22)
    d = soft_union(d, tube(p, NECK, egg=0.30), 0.10)

    # Shoulder blade, point of the shoulder; thigh and buttock.
    d = soft_union(d, e((0.135, 1.27, 0.47), (0.075, 0.27, 0.125), pitch=-24), 0.06)
    d = soft_union(d, e((0.100, 1.20, 0.585), (0.085, 0.14, 0.095)), 0.09)
    d = soft_union(d, tube(p, THIGH), 0.06)

    d = soft_union(d, tube(p, FORELEG), 0.075)
    d = soft_union(d, tube(p, HINDLEG), 0.075)

    # The hollow between the muscles of the shoulder, and the one before the thigh.
    d = soft_cut(d, e((0.29, 1.30, 0.29), (0.045, 0.24, 0.035), pitch=-20), 0.07)
    d = soft_cut(d, e((0.305, 1.14, -0.33), (0.05, 0.20, 0.05), pitch=22), 0.08)
    return soft_union(d, head(p), 0.035)


def head(p):
    p = POLL + (p - POLL) / HEAD_SIZE
    e = lambda *a, **k: ellipsoid(p, *a, **k)
    d = tube(p, HEAD, egg=0.12)
    d = soft_union(d, e((0.045, 1.775, 1.115), (0.036, 0.095, 0.10), pitch=-46), 0.035)    # jowl
    d = soft_union(d, e((0.070, 1.875, 1.205), (0.022, 0.026, 0.040), pitch=-46), 0.02)    # brow
    d = soft_cut(d, e((0.098, 1.853, 1.205), (0.022, 0.020, 0.026), pitch=-46), 0.012)     # eye socket
    d = soft_cut(d, e((0.085, 1.715, 1.315), (0.022, 0.035, 0.08), pitch=-46), 0.03)       # hollow of the cheek
    d = soft_union(d, e((0.030, 1.522, 1.508), (0.025, 0.032, 0.032)), 0.03)               # nostril
    d = soft_cut(d, e((0.056, 1.518, 1.524), (0.013, 0.020, 0.010), pitch=-25, yaw=35), 0.012)
    d = soft_cut(d, e((0.06, 1.468, 1.470), (0.022, 0.004, 0.045), pitch=-42), 0.016)      # mouth
    ear = e((0.048, 2.055, 1.075), (0.026, 0.082, 0.022), pitch=8, roll=-10)
    ear = soft_cut(ear, e((0.052, 2.065, 1.100), (0.014, 0.060, 0.016), pitch=8, roll=-10), 0.008)
    return soft_union(d, ear, 0.022) * HEAD_SIZE


def coat_colour(p):
    """How much of the body's colour shows: the muzzle and the legs of most horses are darker."""
    ramp = lambda v, a, b: np.clip((v - a) / (b - a), 0, 1)
    height, forward = p[:, 1], p[:, 2]
    leg = 0.22 + 0.78 * ramp(height, 0.42, 0.80) ** 1.2
    muzzle = 0.30 + 0.70 * ramp(np.hypot(forward - 1.50, height - 1.49), 0.06, 0.20)
    ear = 1 - 0.45 * ramp(height, 2.05, 2.12)
    return np.where(height > 1.35, muzzle * ear, leg)
