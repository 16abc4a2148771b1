"""Instruments and drums, each a function from pitch and length to samples."""
import numpy as np

RATE = 32000
TURN = 2 * np.pi
chance = np.random.default_rng(7)  # seeded: the same sounds each time


# ---- building blocks ----


def seconds(length):
    return np.arange(int(length * RATE)) / RATE


def envelope(t, length, attack=0.01, release=0.1, decay=0.0):
    """Rises, falls slowly while the note is held, and fades after its end."""
    return np.minimum(t / attack, 1) * np.exp(-decay * t) * np.clip(1 - (t - length) / release, 0, 1) ** 1.5


def harmonics(pitch, t, loudness, wobble=0.0):
    """The sum of a tone's harmonics; loudness(n) is a number or a curve over time."""
    total, phase = np.zeros_like(t), TURN * pitch * t + wobble
    for n in range(1, int(min(24, 0.45 * RATE / pitch)) + 1):
        total += loudness(n) * np.sin(n * phase)
    return total


def vibrato(t, depth=0.25, speed=5.4):
    return depth * np.clip((t - 0.2) / 0.4, 0, 1) * np.sin(TURN * speed * t)


def band(noise, low, high):
    """Keeps what sounds between two frequencies."""
    spectrum, f = np.fft.rfft(noise), np.fft.rfftfreq(len(noise), 1 / RATE)
    return np.fft.irfft(spectrum / (1 + (low / np.maximum(f, 1)) ** 6) / (1 + (f / high) ** 6), len(noise))


def hiss(length, low, high, decay):
    t = seconds(length)
    return band(chance.standard_normal(len(t)), low, high) * np.exp(-decay * t)


# ---- instruments ----


def electric_piano(pitch, length):
    t = seconds(length + 0.35)
    bite = 1.1 * np.exp(-5 * t) + 0.25
    tone = np.sin(TURN * pitch * t + bite * np.sin(TURN * pitch * t))
    return (tone + 0.08 * np.sin(TURN * 7 * pitch * t) * np.exp(-18 * t)) * envelope(t, length, 0.004, 0.35, 1.1)


def pluck(pitch, length, damping=0.45, place=0.23, ring=0.9):
    t = seconds(length + ring)
    return harmonics(pitch, t, lambda n: np.sin(n * np.pi * place) / n * np.exp(-(1.6 + damping * n) * t)) * envelope(
        t, length, 0.002, ring
    )


def twang(pitch, length):
    """A bright steel string pushed into a warm amplifier."""
    return np.tanh(2.6 * pluck(pitch, length, 0.16, 0.11, 0.5)) * 0.6


def koto(pitch, length):
    t = seconds(length + 0.9)
    bend = 0.9 * np.exp(-22 * t)
    return harmonics(pitch, t, lambda n: np.sin(n * np.pi * 0.14) / n * np.exp(-(2.2 + 0.3 * n) * t), bend) * envelope(
        t, length, 0.002, 0.9
    )


def harp(pitch, length):
    return pluck(pitch, length, 0.8, 0.4, 1.2)


def ensemble(pitch, length, attack, release, dullness, colour=lambda f: 1):
    """Three players slightly out of tune with each other."""
    t = seconds(length + release)
    players = [
        harmonics(pitch * detune, t, lambda n: n**-dullness * colour(n * pitch), start + vibrato(t, 0.2, speed))
        for detune, start, speed in ((1, 0, 5.1), (1.0035, 2.1, 5.7), (0.9965, 4.2, 4.6))
    ]
    return sum(players) * envelope(t, length, attack, release) / 2


def pad(pitch, length):
    return ensemble(pitch, length, 0.35, 0.7, 1.9)


def strings(pitch, length):
    return ensemble(pitch, length, 0.07, 0.3, 1.25)


def choir(pitch, length):
    def mouth(f):
        return (
            sum(np.exp(-(((f - peak) / width) ** 2)) for peak, width in ((650, 260), (1080, 200), (2650, 350))) + 0.04
        )

    return ensemble(pitch, length, 0.16, 0.5, 0.6, mouth)


def synth_chord(pitch, length):
    return ensemble(pitch, length, 0.008, 0.12, 1.0)


def brass(pitch, length):
    t = seconds(length + 0.14)
    return harmonics(
        pitch,
        t,
        lambda n: n**-0.9 * np.clip(t / 0.05 - 0.12 * n, 0, 1) * np.exp(-0.07 * n * (1 + t)),
        vibrato(t, 0.12),
    ) * envelope(t, length, 0.02, 0.14, 0.25)


def flute(pitch, length):
    t = seconds(length + 0.16)
    breath = band(np.random.default_rng(1).standard_normal(len(t)), pitch, pitch * 3) * 0.05
    return (
        harmonics(pitch, t, lambda n: (1, 0.22, 0.1, 0.03)[n - 1] if n < 5 else 0, vibrato(t, 0.3)) + breath
    ) * envelope(t, length, 0.05, 0.16)


def lead_synth(pitch, length):
    t = seconds(length + 0.16)
    return sum(
        harmonics(pitch * detune, t, lambda n: np.exp(-n * (0.08 + 0.12 * np.minimum(t, 1))) / n, vibrato(t, 0.25))
        for detune in (1, 1.004)
    ) * envelope(t, length, 0.01, 0.16, 0.3)


def marimba(pitch, length):
    t = seconds(0.9)
    return (
        np.sin(TURN * pitch * t) * np.exp(-6 * t) + 0.35 * np.sin(TURN * 3.93 * pitch * t) * np.exp(-16 * t)
    ) * envelope(t, 0.8, 0.002, 0.1)


def bells(pitch, length):
    t = seconds(1.8)
    return sum(
        level * np.sin(TURN * ratio * pitch * t) * np.exp(-fall * t)
        for ratio, level, fall in ((1, 1, 2.4), (2.76, 0.45, 4), (5.4, 0.2, 8))
    ) * envelope(t, 1.6, 0.002, 0.2)


def bass(pitch, length):
    t = seconds(length + 0.06)
    return harmonics(pitch, t, lambda n: np.exp(-n * (0.25 + 1.2 * np.minimum(t, 0.6))) / n**0.5) * envelope(
        t, length, 0.005, 0.06, 0.8
    )


def growl(pitch, length):
    return np.tanh(3 * bass(pitch, length)) * 0.7


# ---- drums ----


def skin(low, sweep, fall, length, knock=0.3):
    """A struck skin: a tone that drops as it fades."""
    t = seconds(length)
    tone = np.sin(TURN * (low * t + sweep / 28 * (1 - np.exp(-28 * t)))) * np.exp(-fall * t)
    return tone * np.clip((length - t) * 40, 0, 1) + knock * hiss(length, 700, 5000, 90)


def metal(ratios, pitch, fall, length):
    t = seconds(length)
    return sum(np.sign(np.sin(TURN * pitch * r * t)) for r in ratios) / len(ratios) * np.exp(-fall * t)


DRUMS = {
    "kick": skin(48, 130, 8, 0.4),
    "snare": 0.6 * hiss(0.3, 900, 9000, 15) + 0.5 * skin(185, 60, 20, 0.3, 0),
    "brush": 0.5 * hiss(0.25, 1800, 8000, 20),
    "clap": sum(np.roll(hiss(0.3, 900, 5000, 26), int(d * RATE)) for d in (0, 0.011, 0.023)) * 0.4,
    "hat": hiss(0.08, 7000, 15000, 60),
    "open_hat": hiss(0.35, 6500, 15000, 11),
    "shaker": band(hiss(0.12, 5000, 12000, 30) * np.minimum(seconds(0.12) / 0.025, 1), 4000, 14000),
    "crash": hiss(1.8, 3500, 14000, 2.6),
    "tom": skin(95, 70, 9, 0.5),
    "high_tom": skin(150, 90, 10, 0.4),
    "taiko": skin(62, 60, 5, 0.9, 0.6),
    "block": skin(980, 0, 55, 0.12, 0),
    "low_block": skin(640, 0, 45, 0.14, 0),
    "cowbell": band(metal((1, 1.5), 560, 14, 0.3), 400, 5000),
    "tambourine": hiss(0.18, 7500, 15000, 24) + 0.3 * hiss(0.18, 4000, 9000, 60),
}
