#!/usr/bin/python3
"""Plays and records every sound of the game (needs python3-numpy and ffmpeg).

    assets/sounds/make_sounds.py [part of a file's name]

synth.py has the instruments, score.py turns written music into sound, music.py is the music.
"""
import os
import subprocess
import sys
from concurrent.futures import ProcessPoolExecutor
from pathlib import Path

os.environ["OMP_NUM_THREADS"] = "1"
import numpy as np

import music
import synth
from score import limited
from synth import RATE, TURN, seconds

HERE = Path(__file__).parent


def joined(*notes):
    """(start in seconds, samples, strength) one over the other"""
    sound = np.zeros(max(int(at * RATE) + len(samples) for at, samples, _ in notes))
    for at, samples, strength in notes:
        sound[int(at * RATE) : int(at * RATE) + len(samples)] += strength * samples
    return sound


def click():
    """A small wooden tap."""
    t = seconds(0.07)
    return np.sin(TURN * 1250 * t) * np.exp(-75 * t) + 0.5 * np.sin(TURN * 620 * t) * np.exp(-60 * t)


def notice():
    """Two bells, a fourth upwards."""
    return joined((0, synth.bells(880, 0.3), 0.7), (0.11, synth.bells(1174.7, 0.6), 1))


def count(number):
    """A drum and a call; the last one is higher and rings on."""
    pitch = {3: 440, 2: 440, 1: 659.3}[number]
    return joined(
        (0, synth.DRUMS["taiko"], 1),
        (0, synth.brass(pitch, 0.3 if number > 1 else 0.7), 0.35),
        (0, synth.bells(pitch * 2, 0.5), 0.4),
        (0, synth.strings(pitch / 2, 0.3 if number > 1 else 0.7), 0.2),
    )


def effect(samples, peak):
    return limited(np.stack([samples, samples]) * peak / np.abs(samples).max())


SOUNDS = {
    "effects/click": lambda: effect(click(), 0.4),
    "effects/noti": lambda: effect(notice(), 0.45),
    **{f"countdown/Count{number}": lambda number=number: effect(count(number), 0.6) for number in (3, 2, 1)},
    **{f"music/{name}": lambda play=play: play().recorded() for name, play in music.SCREENS.items()},
    **{
        f"race/{name}/{part}": lambda play=play: play().recorded()
        for name, race in music.RACES.items()
        for part, play in race.pieces().items()
    },
}


def record(name):
    """Plays one sound and writes it as a small Ogg file."""
    sound = SOUNDS[name]()
    path = HERE / f"{name}.ogg"
    path.parent.mkdir(parents=True, exist_ok=True)
    source = f"-f f32le -ar {RATE} -ac 2 -i -"
    target = "-c:a libvorbis -q:a 0.5 -fflags +bitexact -flags +bitexact"
    subprocess.run(
        ["ffmpeg", "-loglevel", "error", "-y", *source.split(), *target.split(), str(path)],
        input=sound.T.astype("<f4").tobytes(),
        check=True,
    )
    return f"{sound.shape[1] / RATE:5.1f} s  peak {np.abs(sound).max():.2f}  {path.stat().st_size // 1024:4} kB  {name}"


if __name__ == "__main__":
    chosen = [name for name in SOUNDS if not sys.argv[1:] or sys.argv[1] in name]
    with ProcessPoolExecutor() as pool:
        for line in pool.map(record, chosen):
            print(line)
