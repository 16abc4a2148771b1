"""From written music to a mixed recording.

Melody   "D5:3 E5 -:2 | F#5:8"   notes with their length in eighths, "-" rests, "|" ends a bar
Chords   "Am7 F,G Dm7"           one entry a bar, or two halves with a comma
Rhythm   "x..o x..."             sixteenths: x loud, o soft, . silent; one bar, repeated
Steps    "r.5. r.o."             bass: r root, 5 fifth, o octave; arpeggio: digits, the chord's notes upwards
"""
from dataclasses import dataclass
from functools import lru_cache
import re

import numpy as np

import synth
from synth import RATE

NOTES = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}
QUALITIES = {
    "": (0, 4, 7),
    "m": (0, 3, 7),
    "5": (0, 7),
    "7": (0, 4, 7, 10),
    "m7": (0, 3, 7, 10),
    "maj7": (0, 4, 7, 11),
    "9": (0, 4, 10, 14),
    "m9": (0, 3, 10, 14),
    "maj9": (0, 4, 11, 14),
    "m7b5": (0, 3, 6, 10),
    "7sus4": (0, 5, 7, 10),
}


def note_number(name):
    letter, accidental, octave = re.fullmatch(r"([A-G])([#b]?)(\d?)", name).groups()
    return NOTES[letter] + {"#": 1, "b": -1, "": 0}[accidental] + 12 * (int(octave or 0) + 1)


def frequency(number):
    return 440 * 2 ** ((number - 69) / 12)


def read_melody(text, beats=4):
    """(start, length, note number) in sixteenths; a bar of the wrong length is a slip of the pen."""
    result, at = [], 0
    for bar in text.split("|"):
        begin = at
        for word in bar.split():
            name, _, length = word.partition(":")
            length = 2 * int(length or 1)
            if name != "-":
                result.append((at, length, note_number(name)))
            at += length
        assert at - begin == beats * 4, f"{(at - begin) / 2} eighths in a bar: {bar}"
    return result


def read_chords(text, beats=4):
    """(start, length, root, the chord's distances from it)"""
    result = []
    for bar, entry in enumerate(text.split()):
        halves = entry.split(",")
        for i, name in enumerate(halves):
            root, quality = re.fullmatch(r"([A-G][#b]?)(.*)", name).groups()
            length = beats * 4 // len(halves)
            result.append((bar * beats * 4 + i * length, length, note_number(root) % 12, QUALITIES[quality]))
    return result


def near(number, low):
    """The same note, moved to the octave that starts at low; so chords change with small steps."""
    return low + (number - low) % 12


@lru_cache(None)
def played(instrument, number, length):
    return getattr(synth, instrument)(frequency(number), length)


@dataclass
class Piece:
    """A recording in the making. A loop's last echoes sound on at its start, so that no seam is heard."""

    tempo: float
    bars: int
    beats: int = 4
    loop: bool = True
    swing: float = 0.0  # how late every second eighth comes, in sixteenths

    def __post_init__(self):
        self.step = 15 / self.tempo
        self.steps = self.bars * self.beats * 4
        self.length = round(self.steps * self.step * RATE)
        self.mix = np.zeros((2, self.length))
        self.echo = np.zeros((2, self.length))

    def add_layer(self, notes, loudness, side=0.0, echo=0.2):
        """Mixes (start, samples, strength) in; the layer as a whole gets the loudness, in dB."""
        track = np.zeros(self.length)
        for start, samples, strength in notes:
            late = self.swing if start % 4 == 2 else 0
            at = round((start + late) * self.step * RATE)
            if at >= self.length:
                continue
            body, rest = samples[: self.length - at], samples[self.length - at :]
            track[at : at + len(body)] += strength * body
            if self.loop and len(rest):
                track[: len(rest)] += strength * rest
        loud = np.sqrt(np.mean(track**2) + 1e-12)
        track *= 10 ** (loudness / 20) / loud
        stereo = np.stack([track * np.cos((side + 1) * np.pi / 4), track * np.sin((side + 1) * np.pi / 4)])
        self.mix += stereo
        self.echo += echo * stereo

    # ---- ways to play ----

    def melody(self, text, instrument, loudness, shift=0, start=0, **place):
        notes = read_melody(text, self.beats)
        self.add_layer(
            [
                (
                    start * self.beats * 4 + at,
                    played(instrument, n + shift, length * self.step * 0.96),
                    1 if at % 8 == 0 else 0.86,
                )
                for at, length, n in notes
            ],
            loudness,
            **place,
        )

    def each_chord(self, chords):
        """The chords over the whole piece, repeated as often as needed."""
        written = read_chords(chords, self.beats)
        span = written[-1][0] + written[-1][1]
        return [
            (at + again * span, length, root, tones)
            for again in range(-(self.steps // -span))
            for at, length, root, tones in written
            if at + again * span < self.steps
        ]

    def chords(self, chords, instrument, rhythm, loudness, low=55, **place):
        """Chords struck in a rhythm; "" holds each through."""
        notes = []
        for at, length, root, tones in self.each_chord(chords):
            for offset, strength, held in strokes(rhythm, at, length):
                notes += [
                    (offset, played(instrument, near(root + tone, low), held * self.step * 0.95), strength)
                    for tone in tones
                ]
        self.add_layer(notes, loudness, **place)

    def bass(self, chords, instrument, pattern, loudness, low=34, **place):
        pattern, notes = pattern.replace(" ", ""), []
        for at, length, root, tones in self.each_chord(chords):
            fifth = 6 if 6 in tones else 7
            for offset in range(at, at + length):
                sign = pattern[offset % len(pattern)]
                if sign != ".":
                    held = 1 + next((i for i in range(length) if pattern[(offset + 1 + i) % len(pattern)] != "."), 3)
                    pitch = near(root, low) + {"r": 0, "5": fifth, "o": 12}[sign]
                    notes.append(
                        (
                            offset,
                            played(instrument, pitch, min(held, at + length - offset) * self.step * 0.9),
                            1 if offset % 8 == 0 else 0.85,
                        )
                    )
        self.add_layer(notes, loudness, echo=0.03, **place)

    def arpeggio(self, chords, instrument, pattern, loudness, low=60, **place):
        pattern, notes = pattern.replace(" ", ""), []
        for at, length, root, tones in self.each_chord(chords):
            ladder = sorted(near(root + tone, low) for tone in tones)
            ladder = ladder + [n + 12 for n in ladder] + [n + 24 for n in ladder]
            for offset in range(at, at + length):
                sign = pattern[offset % len(pattern)]
                if sign != ".":
                    notes.append(
                        (
                            offset,
                            played(instrument, ladder[int(sign) % len(ladder)], 1.6 * self.step),
                            1 if offset % 4 == 0 else 0.75,
                        )
                    )
        self.add_layer(notes, loudness, **place)

    def drums(self, loudness, patterns, start=0, end=None):
        """One rhythm for each drum, from one bar to another; all in one layer, so that their balance stays."""
        levels = {
            "kick": 1,
            "snare": 0.75,
            "brush": 0.5,
            "clap": 0.6,
            "hat": 0.28,
            "open_hat": 0.25,
            "shaker": 0.3,
            "crash": 0.4,
            "block": 0.3,
            "low_block": 0.35,
            "cowbell": 0.22,
            "tambourine": 0.3,
            "taiko": 1.1,
        }
        notes, bar = [], self.beats * 4
        for drum, rhythm in patterns.items():
            rhythm = rhythm.replace(" ", "")
            notes += [
                (at, synth.DRUMS[drum], levels.get(drum, 0.8) * {"x": 1, "o": 0.5}[rhythm[at % len(rhythm)]])
                for at in range(start * bar, (end or self.bars) * bar)
                if rhythm[at % len(rhythm)] != "."
            ]
        self.add_layer(notes, loudness, echo=0.08)

    def riser(self, loudness, bars=2):
        """Wind that swells up to the end."""
        length = bars * self.beats * 4 * self.step
        t = synth.seconds(length)
        noise = synth.band(np.random.default_rng(3).standard_normal(len(t)), 900, 7000) * (t / length) ** 3
        self.add_layer([(self.steps - bars * self.beats * 4, noise, 1)], loudness)

    # ---- finishing ----

    def recorded(self, room=1.6, loudness=-18.0):
        """The mix with its room and at one loudness for all pieces."""
        t = synth.seconds(room)
        walls = (
            np.random.default_rng(5).standard_normal((2, len(t))) * np.exp(-4.5 * t / room) * np.minimum(t / 0.02, 1)
        )
        walls = np.stack([synth.band(wall, 250, 5500) for wall in walls])
        walls /= np.sqrt(np.sum(walls**2, axis=1, keepdims=True))
        size = self.length if self.loop else self.length + len(t)
        if self.loop and len(t) > size:
            walls = walls[:, :size]
        wet = np.fft.irfft(np.fft.rfft(self.echo, size) * np.fft.rfft(walls, size), size)[:, : self.length]
        sound = self.mix + wet
        if not self.loop:
            sound *= np.clip((self.length - np.arange(self.length)) / (0.04 * RATE), 0, 1)
        return limited(sound * 10 ** ((loudness - measured(sound)) / 20))


def measured(sound):
    """Loudness as people hear it, in LUFS (ITU-R BS.1770)."""
    f = np.fft.rfftfreq(sound.shape[1], 1 / RATE)
    z = np.exp(-1j * synth.TURN * f / 48000)
    shelf = (1.53512485958697 - 2.69169618940638 * z + 1.19839281085285 * z**2) / (
        1 - 1.69065929318241 * z + 0.73248077421585 * z**2
    )
    low_cut = (1 - z) ** 2 / (1 - 1.99004745483398 * z + 0.99007225036621 * z**2)
    heard = np.fft.irfft(np.fft.rfft(sound) * shelf * low_cut, sound.shape[1])
    block = int(0.4 * RATE)
    power = np.array(
        [
            np.sum(np.mean(heard[:, i : i + block] ** 2, axis=1))
            for i in range(0, max(1, heard.shape[1] - block), block // 4)
        ]
    )
    loud = power[power > 10 ** ((-70 + 0.691) / 10)]
    loud = loud[loud > loud.mean() / 10]
    return -0.691 + 10 * np.log10(loud.mean())


def limited(sound, knee=0.6, ceiling=0.84):
    """Rounds off the few peaks above the knee; the rest stays as it is."""
    over = np.maximum(np.abs(sound) - knee, 0)
    room = ceiling - knee
    return np.sign(sound) * (np.minimum(np.abs(sound), knee) + room * np.tanh(over / room))


def strokes(rhythm, at, length):
    """(step, strength, steps until the next stroke) within one chord"""
    rhythm = rhythm.replace(" ", "")
    if not rhythm:
        return [(at, 1, length)]
    hits = [i for i in range(at, at + length) if rhythm[i % len(rhythm)] != "."]
    return [
        (hit, {"x": 1, "o": 0.6}[rhythm[hit % len(rhythm)]], min(after - hit, 4))
        for hit, after in zip(hits, hits[1:] + [at + length])
    ]
