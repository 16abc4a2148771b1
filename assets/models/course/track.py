"""What every course has: the ground, the rails, the stalls, the finish, the stands, the winner's stage."""
import colorsys

import numpy as np

from paint import CLOTHS, SIGNS
from shapes import *

RAIL = 8.6      # from the middle of the track
EDGE = 9.2
REACH = 400.0   # of what moves along with the camera, both ways
FAR = 1500.0
STEEL, NAVY, GOLD, RED = colour("#c3cad3"), colour("#1b2b4d"), colour("#f3b93c"), colour("#d8362f")


def lane(gate):
    return gate - 7.033


def sign(name, left, right, bottom, top, tint=WHITE):
    """Upright between two places (x, z), the left one as the reader sees it."""
    at = lambda place, y: (place[0], y, place[1])
    return quad(at(left, bottom), at(right, bottom), at(right, top), at(left, top), tint, area(*SIGNS[name]), lit=False)


def rail(rainbow):
    """Its lower bar takes the colour of the race; the rest is a lamp, which keeps its own."""
    hue = lambda z: np.array([*colorsys.hsv_to_rgb(z / 50 % 1, 0.75, 1), 0])
    bar = lambda y, width, tint: [beam((0, y, z), (0, y, z + 100), width, tint) for z in np.arange(-REACH, REACH + 100, 100)]
    parts = bar(1.05, 0.08, lamp("#f4f6f8")) + bar(0.93, 0.1, WHITE)
    for z in np.arange(-150, 250, 5.0):
        parts.append(beam((-0.3, 0, z), (0, 1.04, z), 0.06, hue(z) if rainbow else lamp("#dde2e8"), 3))
        if rainbow:
            parts.append(beam((-0.12, 0.5, z), (-0.12, 0.5, z + 5), 0.14, hue(z), 3))
    return join(parts)


def boards():
    """Low boards along both sides, beyond the cameras."""
    side = [sign(("brand", "slogan", "brand", "cup")[i % 4], (-27, z + 12.5), (-27, z), 0, 1.4)
            for i, z in enumerate(np.arange(-REACH, REACH, 12.5))]
    return join(side, [moved(board, turn=180) for board in side])


def masts():
    mast = join(beam((0, 0, 0), (0, 22, 0), 0.4, STEEL), box((0, 22.6, 0), (0.5, 3.2, 5.2), colour("#59616d")),
                [quad((0.3, y, 2.3), (0.3, y, -2.3), (0.3, y + 0.7, -2.3), (0.3, y + 0.7, 2.3), lamp("#fffbe8")) for y in (21.3, 22.25, 23.2)])
    return join([moved(mast, (-29.5 * side, 0, z), 90 - 90 * side) for z in np.arange(-REACH + 50, REACH, 100) for side in (1, -1)])


def stand():
    """100 m long, at -x: its body and its people."""
    wall, glass = colour("#eeebe4"), colour("#4f7391")
    slope = lambda x0, y0, x1, y1, tint, uv=None: quad((x0, y0, 50), (x0, y0, -50), (x1, y1, -50), (x1, y1, 50), tint, uv, uv is None)
    body, people = [box((-57, 10.5, 0), (8, 21, 100), wall), box((-47.5, 22.6, 0), (28, 0.7, 100), STEEL)], []
    for x, y, deep, high in ((-32, 1.6, 13, 6.5), (-41, 11.0, 12, 7.0)):
        people.append(slope(x, y, x - deep, y + high, WHITE, area(0, -1.25, 100 / 32, 0)))
        body.append(slope(x + 0.05, y - 1.6, x + 0.05, y + 0.3, wall if y < 2 else NAVY))
        for z in (-50, 50):
            end = [(x, y - 1.6, z), (-53, y - 1.6, z), (-53, y + high + 0.3, z), (x, y + 0.3, z)]
            body.append(quad(*(end if z < 0 else end[::-1]), wall))
            edge = [(x, y - 0.5, 1.003 * z), (-53, y + high - 0.5, 1.003 * z), (-53, y + high + 0.3, 1.003 * z), (x, y + 0.3, 1.003 * z)]
            body.append(quad(*(edge if z < 0 else edge[::-1]), NAVY))
    body += [slope(-45, 8.0, -45, 11, glass), slope(-52.9, 18, -52.9, 21, glass), slope(-33.4, 22.2, -33.4, 23.4, RED)]
    for z in (-50.15, 50.15):  # windows, floor by floor
        for y in np.arange(2.6, 19, 4):
            pane = [(-54, y, z), (-60, y, z), (-60, y + 1.9, z), (-54, y + 1.9, z)]
            body.append(quad(*(pane if z < 0 else pane[::-1]), glass))
    for z in np.arange(-45, 50, 18):
        body += [beam((-43, 8, z), (-43, 22.4, z), 0.45, STEEL), box((-35, 22.1, z), (0.7, 0.25, 9), lamp("#fffbe8"))]
    return join(body), join(people)


def stalls():
    green = colour("#1f7a55")
    left, right = lane(0.5), lane(12.5)
    middle, wide = (left + right) / 2, right - left
    parts = [box((middle, 3.25, z), (wide + 1.2, 0.22, 0.18), green) for z in (1.7, -1.3)]
    parts += [box((middle, 4.05, 1.7), (wide + 1.2, 0.75, 0.16), NAVY), sign("brand", (middle - 3.2, 1.8), (middle + 3.2, 1.8), 3.7, 4.4),
              sign("brand", (middle + 3.2, 1.6), (middle - 3.2, 1.6), 3.7, 4.4)]
    for x in np.linspace(left, right, 13):
        parts += [beam((x, 0, z), (x, 3.3, z), 0.07, WHITE) for z in (1.7, -1.3)]
        parts += [box((x, 0.85, 0.2), (0.08, 0.5, 3), green), beam((x, 3.25, 1.7), (x, 3.25, -1.3), 0.08, WHITE)]
    for gate in range(1, 13):
        parts.append(sign(gate, (lane(gate) - 0.34, 1.82), (lane(gate) + 0.34, 1.82), 2.98, 3.66))
    for x in (left - 0.55, right + 0.55):
        parts.append(box((x, 1.9, 1.7), (0.3, 3.8, 0.3), green))
        parts.append(beam((x, 0.4, -1.3), (x, 3.3, -1.3), 0.2, green))
        parts += [moved(turned((0, 0, 0), [(0, -0.15), (0.42, -0.15), (0.42, 0.15), (0, 0.15)], colour("#23262b")), (x, 0.42, z), tilt=90)
                  for z in (1.1, -1.3)]
    return join(parts)


def doors():
    """The start line, and the shut doors of the stalls."""
    parts = [flat(-RAIL, RAIL, 2.3, 2.55, 0.02)]
    for gate in range(1, 13):
        for side in (-1, 1):
            hinge, tip = (lane(gate) + side * 0.47, 1.7), (lane(gate) + side * 0.02, 1.95)
            corners = [(hinge[0], 0.55, hinge[1]), (tip[0], 0.55, tip[1]), (tip[0], 1.1, tip[1]), (hinge[0], 1.3, hinge[1])]
            parts += [quad(*way, colour(CLOTHS[gate - 1][0])) for way in (corners, corners[::-1])]
    return join(parts)


def finish():
    """The arm over the line, and the winning post at the inner rail."""
    parts = [box((0, 7.6, 0), (2 * RAIL + 3, 1.9, 0.4), NAVY)]
    parts += [sign("finish", (side * 8.5, -side * 0.22), (-side * 8.5, -side * 0.22), 6.7, 8.5) for side in (1, -1)]
    parts += [beam((-RAIL - 1.2, 11.5, 0), end, 0.14, WHITE) for end in ((-RAIL - 1.2, 8, 0), (RAIL, 8.5, 0), (0, 8.5, 0))]
    x = -RAIL - 1.2
    parts += [box((x, 0.42 + 0.84 * i, 0), (0.3, 0.84, 0.3), WHITE if i % 2 else RED, top=False) for i in range(8)]
    parts += [ring((x + 0.3, 4.5, 0), 0.7, 0.22, lamp("#e5322b"), "x", 20), sign("finish", (x + 0.3, 3.6), (x + 0.3, -3.6), 5.5, 6.4, lamp("#ffffff"))]
    return join(parts)


def post():
    return join([box((0, 0.3 + 0.6 * i, 0), (0.18, 0.6, 0.18), WHITE if i % 2 else RED, top=False) for i in range(5)])


def post_sign():
    """Five squares side by side, which turn to the reader (see shaders/figures.vert). They stand across, so that the
    box around them holds them however they turn."""
    wide = 0.27
    edges = [(place - 2.5) * wide for place in range(6)]
    return join([quad((left, 3, left), (right, 3, right), (right, 3.62, right), (left, 3.62, left), np.array([place / 4, 0, 0, 1]), area(0, 0, 1, 1), lit=False)
                 for place, (left, right) in enumerate(zip(edges, edges[1:]))])


def horseshoe(radius, wide, deep):
    """Upright, open at its right foot until it is tilted; it thins out towards its ends."""
    angles, round_it = np.linspace(0, 0.78 * 2 * np.pi, 72)[:, None, None], np.linspace(0, 2 * np.pi, 12, endpoint=False)[None, :, None]
    out, back = np.concatenate([np.cos(angles), np.sin(angles), 0 * angles], -1), np.array([0, 0, -1.0])
    end = np.clip(np.minimum(angles, angles[-1] - angles) * 8, 0, 1) ** 0.5
    points = out * (radius + end * wide * np.cos(round_it)) + back * end * deep * np.sin(round_it)
    normals = out * np.cos(round_it) * deep + back * np.sin(round_it) * wide
    return grid(points, normals / np.linalg.norm(normals, axis=2, keepdims=True), GOLD)


def podium():
    """Its top is 0.3 m high. A horseshoe of gold stands behind it as the camera sees it; the plants around it are the course's."""
    band = lambda outer, inner, y, tint: turned((0, 0, 0), [(outer, y), (inner, y)], tint, 128)
    carpet = [band(outer, outer - 0.5, 0.03, colour("#a31c30" if i % 2 else "#94182a")) for i, outer in enumerate(np.arange(7, 2.5, -0.5))]
    parts = [band(7.35, 7.25, 0.03, colour("#8f1626")), band(7.25, 7.0, 0.03, GOLD), carpet]
    for outer, low, high in ((3.3, 0, 0.15), (2.8, 0.15, 0.3)):
        parts += [turned((0, 0, 0), [(outer, low), (outer, high - 0.04), (outer - 0.04, high)], GOLD, 128), band(outer - 0.04, outer - 0.14, high, GOLD)]
    parts += [band(3.16, 2.8, 0.15, colour("#22386b")), band(2.66, 0, 0.3, colour("#22386b")), band(1.9, 1.84, 0.302, GOLD)]
    shoe = join(horseshoe(2.5, 0.3, 0.16), [ball((2.5 * np.cos(a), 2.5 * np.sin(a), 0.15), 0.085, lamp("#fff6d8"), rows=6, sides=10) for a in np.linspace(0.2, 4.7, 15)])
    parts.append(moved(moved(shoe, (0, 2.0, -3.6), tilt=-50.4), turn=54))
    whole = join(*parts)
    whole.colours[:, 3] = 0  # as bright by night
    return whole


def marker():
    """Over the player's own horse: an arrow that points down."""
    def arrow(size, z, tint):
        points = np.array([(0, -1, 0), (1, 0.9, 0), (0, 0.45, 0), (-1, 0.9, 0)]) * size + (0, 0, z)
        return painted(points, [[0, 2, 1], [0, 3, 2]], np.tile((0.0, 0, -1), (4, 1)), tint)
    return join(arrow(0.31, 0, lamp("#0c2a1a")), moved(arrow(0.23, -0.02, lamp("#4cf394")), (0, 0.015, 0)))


def sky():
    """A ball seen from inside. Its picture goes twice around, and is mirrored below the horizon."""
    angles, columns = np.array([-90.0, -45, -22, -11, 0, 11, 22, 45, 90]), 49
    a, b = np.radians(angles)[:, None], np.linspace(0, 2 * np.pi, columns)
    unit = np.stack([np.cos(a) * np.cos(b), np.sin(a) + 0 * b, np.cos(a) * np.sin(b)], -1)
    v = np.interp(np.abs(angles), [0, 22, 45, 90], [0.997, 0.25, 0.08, 0.003])
    uv = np.stack(np.broadcast_arrays(np.linspace(0, 2, columns), v[:, None]), -1).reshape(-1, 2)
    return grid(2200 * unit, -unit, lamp("#ffffff"), uv, lit=False)


def squares(count):
    """For particles; see shaders/particles.vert. They are huge only so that no camera thinks them out of sight."""
    corners = np.array([(-1, -1), (1, -1), (1, 1), (-1, 1)]) * 5000.0
    return join([quad(*[(x, y, 5000.0 * (2 * (i + 0.5) / count - 1)) for x, y in corners], uv=[(i, 0)] * 4) for i in range(count)])


def meshes():
    lawn = join(flat(-FAR, -EDGE, -FAR, FAR, tile=(20, 20)), flat(EDGE, FAR, -FAR, FAR, tile=(20, 20)))
    single = {"lawn": lawn, "track": flat(-EDGE, EDGE, -FAR, FAR, tile=(2 * EDGE, 20)), "floor": flat(-EDGE - 1, 110, -REACH, REACH),
              "rail": rail(False), "railRainbow": rail(True), "boards": boards(), "masts": masts(), "stalls": stalls(),
              "doors": doors(), "finish": finish(), "finishLine": flat(0, 1, -0.2, 0.2, 0.02, lamp("#ffffff")), "post": post(), "postSign": post_sign(), "podium": podium(),
              "marker": marker(), "sky": sky(), **{f"squares{count}": squares(count) for count in (16, 64, 256, 1024, 2048)}}
    return {"stand": list(stand()), **{name: [surface] for name, surface in single.items()}}
