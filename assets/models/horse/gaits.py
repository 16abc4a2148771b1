"""How the horse moves: looping clips as tables of joint angles.

Each leg follows the path of its hoof: still on the ground while it carries, an arc while it swings. Its joints
are solved from that path, so no hoof slides or floats. Angles are degrees about x (positive swings a leg back
and lowers the head), y and z.
"""
import math
from dataclasses import dataclass, field

import numpy as np

from anatomy import INDEX, JOINTS

TOE = 0.055  # from the hoof's joint forward to the tip of the toe
HOOF_HEIGHT = 0.075


def turned(point, degrees):
    """A (z, y) offset turned about x."""
    a = math.radians(degrees)
    z, y = point
    return np.array([y * math.sin(a) + z * math.cos(a), y * math.cos(a) - z * math.sin(a)])


def wave(phase, peak, sharpness=1.0):
    """1 at `peak`, -1 half a cycle later."""
    c = math.cos(2 * math.pi * (phase - peak))
    return math.copysign(abs(c) ** sharpness, c)


def bump(t, middle=0.5):
    """0 at t = 0 and 1, 1 at `middle`."""
    t = min(max(t, 0), 1) ** (math.log(0.5) / math.log(middle))
    return math.sin(math.pi * t) ** 2


@dataclass
class Leg:
    """The joints of one leg from the trunk down (the last is the hoof's), and how they share its two movements."""
    joints: tuple
    swing: np.ndarray  # parts of a turn back and forth
    bend: np.ndarray   # degrees for a bend of 1
    movement: np.ndarray = field(default_factory=lambda: np.zeros(2))  # degrees of swing, bend


def leg(front, side):
    if front:
        return Leg(tuple(n + side for n in ("shoulder", "arm", "elbow", "knee", "foreFetlock", "foreHoof")),
                   np.array([0.40, 0.20, 0.40, 0, 0]), np.array([0, 38.0, -62, 0, 0]))
    return Leg(tuple(n + side for n in ("hip", "stifle", "hock", "hindFetlock", "hindHoof")),
               np.array([1.0, 0, 0, 0]), np.array([0, 42.0, -48, 0]))


@dataclass
class Step:
    """What one kind of leg does in a gait."""
    lift: float           # height of the toe at the top of the swing
    fold: float           # knee (fore) in the swing; hind legs fold by themselves
    fetlock_load: float   # fetlock at the middle of the stance
    fetlock_fold: float
    curl: float           # pitch of the hoof at the start of the swing
    centre: float = 0.0   # where the hoof stands at the middle of the stance, from its place at rest


@dataclass
class Gait:
    seconds: float
    stride: float
    carrying: float       # the part of the cycle that a hoof spends on the ground
    landing: dict         # phase at which each hoof lands
    fore: Step = None
    hind: Step = None
    trunk: callable = None
    frames: int = 24


class Pose:
    def __init__(self):
        self.angles = np.zeros((len(JOINTS), 3))
        self.shift = np.zeros(2)  # z, y of the trunk

    def turn(self, joint, x=0.0, y=0.0, z=0.0):
        self.angles[INDEX[joint]] += (x, y, z)

    def place(self, name):
        """(z, y) of a joint and the pitch of its parent, in the side view."""
        chain, i = [], INDEX[name]
        while i is not None:
            chain.append(i)
            i = JOINTS[i][1]
        position, pitch, before = self.shift.copy(), 0.0, np.zeros(3)
        for i in reversed(chain):
            offset = JOINTS[i][2] - before
            position = position + turned((offset[2], offset[1]), pitch)
            before = JOINTS[i][2]
            if i != chain[0]:
                pitch += self.angles[i][0]
        return position, pitch

    def reach(self, leg, toe, hoof_pitch, extra):
        """Swings and bends a leg until its toe is at (z, y); `extra` are given angles of its lower joints.

        Returns by how much the toe misses: a leg can't grow.
        """
        places = [JOINTS[INDEX[j]][2] for j in leg.joints]
        bones = [(b[2] - a[2], b[1] - a[1]) for a, b in zip(places, places[1:])]
        root, pitch = self.place(leg.joints[0])
        target = toe - turned((TOE, -HOOF_HEIGHT), hoof_pitch) - root
        given = np.array([extra.get(i, 0.0) for i in range(len(bones))])

        def hoof(movement):
            total, end = pitch, np.zeros(2)
            for angle, bone in zip(leg.swing * movement[0] + leg.bend * movement[1] + given, bones):
                total += angle
                end = end + turned(bone, total)
            return end

        movement = leg.movement  # from where the leg was, so that it can't jump
        for _ in range(60):
            miss = target - hoof(movement)
            step = np.array([0.5, 0.01])
            slope = np.stack([(hoof(movement + np.eye(2)[i] * step) - hoof(movement)) / step[i] for i in (0, 1)], 1)
            scaled = slope * (30, 0.5)  # of one size, so that the damping treats both alike
            change = scaled.T @ np.linalg.solve(scaled @ scaled.T + np.eye(2) * 2e-4, miss) * (30, 0.5)
            movement = movement + np.clip(change, (-15, -0.2), (15, 0.2))
            movement = np.clip(movement, (-75, -0.85), (75, 1.8))
        leg.movement = movement
        angles = leg.swing * movement[0] + leg.bend * movement[1] + given
        for joint, angle in zip(leg.joints, angles):
            self.angles[INDEX[joint]][0] = angle
        self.angles[INDEX[leg.joints[-1]]][0] = hoof_pitch - pitch - angles.sum()
        return np.linalg.norm(target - hoof(movement))


def hoof_path(phase, gait, step):
    """Toe offset (z, y), hoof pitch, and (load, swing time) at a phase counted from the landing."""
    phase %= 1
    sweep = gait.stride * gait.carrying
    if phase < gait.carrying:
        t = phase / gait.carrying
        heel_up = max(0, (t - 0.72) / 0.28) ** 1.5 * 0.45 * step.curl
        return np.array([step.centre + sweep * (0.5 - t), 0]), heel_up, (math.sin(math.pi * t), None)
    t = (phase - gait.carrying) / (1 - gait.carrying)
    speed = -gait.stride * (1 - gait.carrying) * 0.55  # the hoof still moves back when it leaves and lands
    h = (2 * t**3 - 3 * t**2 + 1, t**3 - 2 * t**2 + t, -2 * t**3 + 3 * t**2, t**3 - t**2)
    z = h[0] * -sweep / 2 + h[1] * speed + h[2] * sweep / 2 + h[3] * speed
    y = step.lift * bump(t, 0.42)
    pitch = step.curl * ((0.45 + 0.55 * bump(t, 0.25)) * (1 - t) ** 0.8 if t > 0 else 0.45)
    return np.array([step.centre + z, y]), pitch, (0, t)


def moving(gait):
    frames, short = [], 0
    legs = {name: leg(name[0] == "F", name[1]) for name in gait.landing}
    for i in range(-gait.frames, gait.frames):  # the first round only finds where the legs come from
        phase = i / gait.frames % 1
        pose = Pose()
        gait.trunk(pose, phase)
        for name, landing in gait.landing.items():
            front, one = name[0] == "F", legs[name]
            step = gait.fore if front else gait.hind
            offset, pitch, (load, t) = hoof_path(phase - landing, gait, step)
            rest = JOINTS[INDEX[one.joints[-1]]][2]
            extra = {}
            fetlock = len(one.joints) - 2
            extra[fetlock] = step.fetlock_load * load if t is None else step.fetlock_fold * bump(t, 0.4)
            if front and t is not None:
                extra[3] = step.fold * bump(t, 0.40)
            miss = pose.reach(one, np.array([rest[2] + TOE, 0]) + offset, pitch, extra)
            short = max(short, miss if t is None else 0)
        frames.append(pose)
    print(f"  hooves miss the ground by at most {short * 100:.1f} cm")
    return frames[gait.frames:]


def gallop_trunk(pose, phase):
    """Hind legs carry from 0 to 0.34, forelegs from 0.38 to 0.74, then all four are gathered in the air."""
    pose.shift[:] = 0, -0.065 + 0.045 * wave(phase, 0.88)
    pose.turn("body", -1 - 3.6 * wave(phase, 0.14))
    pose.turn("pelvis", -1 + 7.5 * wave(phase, 0.40))
    pose.turn("neck1", 23 - 5.5 * wave(phase, 0.10))
    pose.turn("neck2", 7 - 3.0 * wave(phase, 0.06))
    pose.turn("head", -19 + 5.0 * wave(phase, 0.08))
    for side in "LR":
        pose.turn("ear" + side, -28)
    pose.turn("tail1", 38 + 6 * wave(phase, 0.35))
    pose.turn("tail2", 20 + 9 * wave(phase, 0.55), 4 * wave(phase, 0.2))
    pose.turn("tail3", 6 + 13 * wave(phase, 0.75), 6 * wave(phase, 0.4))
    pose.turn("seat", 2 + 3.6 * wave(phase, 0.14))
    pose.turn("chest", 1 + 4 * wave(phase, 0.45))


def walk_trunk(pose, phase):
    pose.shift[:] = 0, -0.030 + 0.010 * wave(2 * phase, 0.3)
    pose.turn("body", 0.7 * wave(2 * phase, 0.1), 0, 1.0 * wave(phase, 0.1))
    pose.turn("pelvis", 1.0 * wave(2 * phase, 0.6), 0, 1.6 * wave(phase, 0.05))
    pose.turn("neck1", -2 + 3.2 * wave(2 * phase, 0.15), 1.2 * wave(phase, 0.3))
    pose.turn("neck2", 3 + 1.5 * wave(2 * phase, 0.20))
    pose.turn("head", 7 - 2.0 * wave(2 * phase, 0.25))
    pose.turn("tail1", 5, 5 * wave(phase, 0.15))
    pose.turn("tail2", 3, 5 * wave(phase, 0.30))
    pose.turn("tail3", 0, 6 * wave(phase, 0.45))
    pose.turn("seat", -12 + 1.0 * wave(2 * phase, 0.2))
    pose.turn("chest", -22 + 1.5 * wave(2 * phase, 0.3))
    pose.turn("brow", 24)


def standing(frames, trunk, resting=None):
    """All hooves stay where they are; `resting` may tip one hind hoof on its toe."""
    poses = []
    for i in range(frames):
        pose = Pose()
        trunk(pose, i / frames)
        for front in (True, False):
            for side in "LR":
                one = leg(front, side)
                rest = JOINTS[INDEX[one.joints[-1]]][2]
                tip = resting if resting and not front and side == "L" else 0
                pose.reach(one, np.array([rest[2] + TOE + 0.0016 * tip, 0]), tip, {})
        poses.append(pose)
    return poses


def stand_trunk(pose, phase):
    pose.shift[:] = 0, -0.006 + 0.004 * wave(phase * 2, 0.3)
    pose.turn("neck1", -1 + 1.5 * wave(phase, 0.2), 4 * wave(phase, 0.4))
    pose.turn("neck2", 0, 5 * wave(phase, 0.45))
    pose.turn("head", 2 * wave(phase * 2, 0.5), 3 * wave(phase, 0.5))
    pose.turn("earL", -14 * bump((phase - 0.2) / 0.12))
    pose.turn("earR", -20 * bump((phase - 0.62) / 0.14))
    pose.turn("tail1", 0, 3 * wave(phase, 0.3))
    pose.turn("tail2", 0, 5 * wave(phase * 2, 0.3))
    pose.turn("tail3", 0, 7 * wave(phase * 2, 0.42))
    pose.turn("seat", -13)
    pose.turn("chest", -27 + 1.0 * wave(phase * 2, 0.3))
    pose.turn("brow", 28, 8 * wave(phase, 0.55))


def rest_trunk(pose, phase):
    """Head low, one hind leg at ease, the tail busy with a fly."""
    swish = bump((phase - 0.30) / 0.30) - bump((phase - 0.45) / 0.30)
    pose.shift[:] = -0.005, -0.012 + 0.004 * wave(phase * 2, 0.3)
    pose.turn("pelvis", 0, 0, 1.5)
    pose.turn("neck1", 30 + 2 * wave(phase, 0.1), 3 * wave(phase, 0.6))
    pose.turn("neck2", 14 + 2 * wave(phase, 0.2), 3 * wave(phase, 0.6))
    pose.turn("head", -8 + 2 * wave(phase * 2, 0.3))
    pose.turn("earL", -18 + 10 * wave(phase, 0.7))
    pose.turn("earR", -18 - 14 * bump((phase - 0.1) / 0.15))
    pose.turn("tail1", 6 * abs(swish), 22 * swish)
    pose.turn("tail2", 6 * abs(swish), 26 * swish)
    pose.turn("tail3", 0, 30 * swish)
    pose.turn("seat", -13)
    pose.turn("chest", -27 + 1.0 * wave(phase * 2, 0.3))
    pose.turn("brow", 34)


def rearing(frames):
    """Up on the hind legs once in a while, pawing the air; proud and still in between."""
    poses, hind = [], [leg(False, side) for side in "LR"]
    hip = (JOINTS[INDEX["hipL"]][2] - JOINTS[INDEX["body"]][2])[[2, 1]]
    for i in range(frames):
        phase, pose = i / frames, Pose()
        up = min(1, 1.25 * bump((phase - 0.08) / 0.42))
        stand_trunk(pose, phase)
        pose.shift += hip - turned(hip, -36 * up) + np.array([0.14, -0.10]) * up
        for joint, angle in (("body", -36), ("pelvis", 6), ("neck1", 12), ("head", 14), ("tail1", 42), ("seat", 20), ("chest", 14)):
            pose.turn(joint, angle * up)
        for one in hind:
            pose.reach(one, np.array([JOINTS[INDEX[one.joints[-1]]][2][2] + TOE, 0]), 0, {})
        for side, late in (("L", 0), ("R", 0.5)):
            paw = wave(phase * 7, late)
            for joint, angle in (("shoulder", -8), ("elbow", -48 - 20 * paw), ("knee", 85 - 25 * paw), ("foreFetlock", 35)):
                pose.turn(joint + side, angle * up)
        poses.append(pose)
    return poses


def gallop(stride, carrying):
    """One length of stride; the game blends two of them, so that the hooves hold the ground at every speed."""
    return Gait(0.60, stride, carrying, {"HL": 0.0, "HR": 0.13, "FL": 0.38, "FR": 0.53},
                Step(0.36, 88, -22, 40, 70, -0.02), Step(0.27, 0, -18, 35, 62, 0.06), gallop_trunk)


# At the rates that a race plays it, the gallop covers the 16 to 17 m/s that the horses run. No leg reaches further than
# in its stride, so a longer one leaves the ground earlier.
GALLOPS = {"start": gallop(0.4, 0.195), "canter": gallop(3.4, 0.195), "gallop": gallop(6.3, 0.195), "leap": gallop(10.5, 0.117)}
# A horse walks only where it is shown off or waits, and stays there: so it steps on the spot.
WALK = Gait(1.05, 0.04, 0.58, {"HL": 0.0, "FR": 0.03, "HR": 0.5, "FL": 0.53},
            Step(0.24, 74, -8, 34, 52, 0.0), Step(0.13, 0, -8, 28, 48, 0.09), walk_trunk)


def clips():
    """name -> (seconds, poses)"""
    return {"stand": (5.0, standing(40, stand_trunk)), "rest": (7.0, standing(56, rest_trunk, resting=28)),
            "win": (7.0, rearing(84)), "walk": (WALK.seconds, moving(WALK)),
            **{name: (gait.seconds, moving(gait)) for name, gait in GALLOPS.items()}}


def write(file, clips):
    """Joints as [parent, x, y, z]; frames as [trunk up, trunk forward, then x, y, z angles of each joint]."""
    number = lambda v: f"{v:.1f}".removesuffix(".0") if abs(v) >= 0.05 else "0"
    rows = lambda lines: "[\n" + ",\n".join(f"[{line}]" for line in lines) + "]"
    members = ['"joints": ' + rows(f"{-1 if parent is None else parent},{x:.3f},{y:.3f},{z:.3f}" for _, parent, (x, y, z) in JOINTS)]
    for name, (seconds, poses) in clips.items():
        frames = rows(f"{pose.shift[1]:.4f},{pose.shift[0]:.4f}," + ",".join(map(number, pose.angles.reshape(-1))) for pose in poses)
        stride = f'"stride": {GALLOPS[name].stride}, ' if name in GALLOPS else ""
        members.append(f'"{name}": {{"seconds": {seconds}, {stride}"frames": {frames}}}')
    file.write_text("{" + ",\n".join(members) + "}\n")
