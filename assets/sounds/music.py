"""What is played: the screens' music and the race sets. See score.py for the notation."""
from dataclasses import dataclass

from score import Piece

GALLOP = "x.xx x.xx x.xx x.xx"
CRASH = {"crash": "x" + "." * 127}  # every eighth bar


# ---- the screens ----


def login():
    """Evening at the stables: wide and quiet."""
    chords = "Dmaj9 Bm7 Gmaj9 A7sus4 Dmaj9 F#m7 Gmaj9 A7sus4"
    piece = Piece(76, 8)
    piece.chords(chords, "pad", "", -10, low=54, echo=0.5)
    piece.arpeggio(chords, "harp", "0.1.2.3.4.3.2.1.", -9, side=-0.35, echo=0.4)
    piece.bass(chords, "bass", "r...............", -9)
    piece.melody(
        (
            "F#5:4 E5:2 A4:2 | D5:6 C#5:2 | B4:4 D5:2 F#5:2 | E5:8 | "
            "F#5:4 A5:2 F#5:2 | E5:4 C#5:2 A4:2 | B4:3 C#5 D5:2 F#5:2 | E5:6 -:2"
        ),
        "electric_piano",
        -4,
        side=0.15,
        echo=0.4,
    )
    return piece


def menu():
    """The lounge above the track: a light bossa."""
    chords = "Fmaj9 Em7b5,A7 Dm9 Cm7,F7 Bbmaj7 Am7,D7 Gm9 C7sus4,C7"
    piece = Piece(104, 16, swing=0.25)
    piece.chords(chords, "electric_piano", "x..x..o...x..o..", -8, low=55, side=-0.25)
    piece.bass(chords, "bass", "r..5r..r", -5)
    piece.drums(
        -9, dict(kick="x.....o.x.......", block="x..x..x...x..x..", shaker="oxoxoxoxoxoxoxox", brush="....x.......x...")
    )
    piece.melody(
        (
            "C5:3 A4 C5:2 E5:2 | D5:3 Bb4 A4:2 G4:2 | F4:3 A4 C5:2 E5:2 | D5:2 Eb5:2 C5:2 A4:2 | "
            "Bb4:3 C5 D5:2 F5:2 | E5:3 C5 A4:2 F#4:2 | G4:2 Bb4:2 D5:2 F5:2 | D5:4 E5:3 C5 | "
            "A5:3 G5 E5:2 C5:2 | D5:2 E5 D5 C#5:2 E5:2 | F5:3 E5 C5:2 A4:2 | G4:2 Bb4:2 A4:2 C5:2 | "
            "D5:3 F5 A5:2 F5:2 | G5:2 E5:2 F#5:2 A5:2 | Bb5:3 A5 F5:2 D5:2 | G5:4 E5:2 C5:2"
        ),
        "flute",
        -4,
        side=0.2,
        echo=0.3,
    )
    return piece


def race():
    """The board of races: a funk riff that wants to get going."""
    chords = "Am9 Am9 D9 D9 Fmaj7 G Am9 Em7"
    riff = (
        "A4 - C5 D5 - E5:2 - | G5:2 E5 D5 - C5 A4:2 | F#5:2 E5 F#5 - A5:2 - | E5:2 D5 C5 - A4:3 | "
        "C5:2 E5 F5 - A5:2 - | G5:2 D5 B4 - D5:3 | E5:3 D5 C5:2 A4:2 | B4:2 D5:2 E5:4"
    )
    piece = Piece(118, 16)
    piece.chords(chords, "pluck", "..x..ox...x.x.o.", -7, low=57, side=-0.4)
    piece.chords(chords, "pad", "", -13, low=52)
    piece.bass(chords, "growl", "r..r..o.r.r.5.o.", -5)
    piece.drums(
        -7, dict(kick="x...x...x...x...", clap="....x.......x...", hat="o.x.o.x.o.xoo.x.", open_hat="..............x.")
    )
    piece.melody(riff, "lead_synth", -5, side=0.2)
    piece.melody(riff, "marimba", -8, shift=12, start=8, side=-0.2)
    return piece


def rank():
    """The hall of champions: a proud march."""
    chords = "Bb F Gm Eb Bb Cm7 F7sus4 F7 Eb F Gm,Eb F7sus4,F7"
    piece = Piece(92, 12)
    piece.chords(chords, "strings", "", -9, low=53, side=-0.2, echo=0.35)
    piece.bass(chords, "bass", "r...5...r...5.r.", -6)
    piece.drums(-8, dict(kick="x.......x.......", snare="o..oo.x.o..oooxo", crash="x" + "." * 63))
    piece.arpeggio(chords, "bells", "4...5...6...5...", -15, side=0.4)
    piece.melody(
        (
            "F4:2 Bb4:3 C5 D5:2 | C5:3 A4 F4:4 | D5:2 G5:3 F5 D5:2 | Eb5:3 D5 Bb4:4 | "
            "D5:2 F5:3 Eb5 D5:2 | C5:3 Eb5 G5:4 | F5:2 Eb5:2 C5:2 Bb4:2 | A4:3 C5 F5:4 | "
            "G5:3 F5 Eb5:2 Bb4:2 | C5:3 F5 A5:4 | Bb5:3 A5 G5:2 Eb5:2 | F5:4 Eb5:2 C5:2"
        ),
        "brass",
        -4,
        side=0.1,
        echo=0.35,
    )
    return piece


def profile():
    """A horse and its owner: a gentle waltz."""
    chords = "G D Em Bm C G Am7 D7 G D Em G7 C Cm G D7"
    piece = Piece(98, 16, beats=3)
    piece.arpeggio(chords, "harp", "0.2.3.4.3.2.", -7, low=55, side=-0.3, echo=0.35)
    piece.chords(chords, "pad", "", -14, low=55, echo=0.4)
    piece.bass(chords, "bass", "r...........", -8)
    piece.drums(-19, dict(shaker="..o.x.o.x.o.", block="....o......."))
    piece.melody(
        (
            "D5:3 B4 G4:2 | A4:4 F#4:2 | G4:2 B4:2 E5:2 | D5:6 | "
            "E5:3 D5 C5:2 | B4:4 G4:2 | C5:2 E5:2 A4:2 | F#4:2 A4:2 D5:2 | "
            "G5:3 F#5 D5:2 | A5:4 F#5:2 | E5:2 G5:2 B5:2 | D5:2 F5:4 | "
            "E5:3 G5 E5:2 | Eb5:4 C5:2 | D5:2 B4:2 G4:2 | A4:4 -:2"
        ),
        "flute",
        -4,
        side=0.15,
        echo=0.35,
    )
    return piece


SCREENS = {"Login": login, "Menu": menu, "Race": race, "Rank": rank, "Profile": profile}


# ---- the races ----


@dataclass
class RaceSet:
    """One character, from which the six pieces of a race are arranged."""

    tempo: float
    chords: str  # 8 bars
    tune: str  # 8 bars over them
    win_chords: str  # 8 bars
    win_tune: str
    lead: str
    second: str  # joins the lead when the tune comes again
    backing: str
    runner: str  # plays the arpeggios
    bass: str
    drums: dict
    light_drums: dict
    bass_line: str = "r.r.r.r.r.r.r.5."
    rhythm: str = "x..x..x.x..x..x."
    run: str = "0.2.3.2.4.3.2.1."
    low: int = 55

    def first(self, bars):
        return " ".join(self.chords.split()[:bars])

    def intro(self):
        """The horses walk to the gates."""
        piece = Piece(self.tempo, 4, loop=False)
        piece.chords(self.first(4), "pad", "", -8, low=self.low, echo=0.5)
        piece.arpeggio(self.first(4), self.runner, self.run, -7, side=-0.3, echo=0.3)
        piece.drums(-10, self.light_drums)
        piece.drums(-9, dict(tom="x.x.xxx.....xxxx", high_tom="........x.xx...."), start=3)
        piece.riser(-14)
        return piece

    def intro_loop(self):
        """Waiting behind the gates: the tune comes late, half asleep."""
        piece = Piece(self.tempo, 16)
        piece.chords(
            self.chords, "pad" if self.backing == "synth_chord" else self.backing, "", -10, low=self.low, echo=0.4
        )
        piece.arpeggio(self.chords, self.runner, self.run, -7, side=-0.3, echo=0.3)
        piece.bass(self.chords, self.bass, "r.......r.....5.", -8)
        piece.drums(-10, self.light_drums)
        piece.melody(self.tune, self.second, -8, start=8, side=0.25, echo=0.4)
        return piece

    def in_game(self):
        """They are off."""
        piece = Piece(self.tempo, 4, loop=False)
        piece.chords(self.first(4), self.backing, self.rhythm, -7, low=self.low, side=-0.2)
        piece.bass(self.first(4), self.bass, self.bass_line, -5)
        piece.drums(-6, self.drums | CRASH, end=3)
        piece.drums(-6, dict(kick="x...x...x...x...", snare="x.x.x.x.xxxxxxxx"), start=3)
        piece.arpeggio(self.first(4), self.runner, "0123456701234567", -9, side=0.3)
        piece.riser(-13, 1)
        return piece

    def in_game_loop(self):
        """The tune in full, and again with a second voice."""
        piece = Piece(self.tempo, 16)
        piece.chords(self.chords, self.backing, self.rhythm, -8, low=self.low, side=-0.2)
        piece.arpeggio(self.chords, self.runner, self.run, -12, side=-0.45)
        piece.bass(self.chords, self.bass, self.bass_line, -5)
        piece.drums(-6, self.drums | CRASH)
        piece.melody(f"{self.tune} | {self.tune}", self.lead, -4, side=0.12, echo=0.25)
        piece.melody(self.tune, self.second, -9, shift=12, start=8, side=0.4, echo=0.3)
        return piece

    def tension(self):
        """The last stretch: quicker, closer, and no rest in it."""
        chords = " ".join(chord for chord in self.first(4).split() for _ in range(2))
        piece = Piece(self.tempo * 1.1, 16)
        piece.chords(chords, "strings", "xoxo xoxo xoxo xoxo", -8, low=self.low + 4, side=-0.25)
        piece.chords(chords, "brass", "x.....x.........", -9, low=self.low - 5, side=0.2, echo=0.3)
        piece.bass(chords, self.bass, "rror rror rror rrro", -5)
        piece.arpeggio(chords, self.runner, "0132 1324 2435 3546", -8, low=62, side=0.35)
        beat = {drum: rhythm for drum, rhythm in self.drums.items() if drum in ("kick", "snare", "taiko", "clap")}
        piece.drums(-5.5, beat | CRASH | dict(tom="x..x..x.x..x..x.", hat="xoxoxoxoxoxoxoxo"))
        return piece

    def win(self):
        """Garlands and applause; the bells join in when the tune comes again."""
        piece = Piece(self.tempo * 0.92, 16)
        piece.chords(self.win_chords, self.backing, self.rhythm, -8, low=self.low, side=-0.2)
        piece.chords(self.win_chords, "strings", "", -11, low=self.low + 5, side=0.2, echo=0.35)
        piece.bass(self.win_chords, self.bass, "r...r.5.r...r.o.", -6)
        piece.drums(-7, self.drums | CRASH | dict(tambourine="..x...x...x...x."))
        piece.melody(f"{self.win_tune} | {self.win_tune}", self.lead, -4, side=0.1, echo=0.3)
        piece.melody(self.win_tune, "bells", -11, shift=12, start=8, side=0.4, echo=0.3)
        return piece

    def pieces(self):
        return {
            "Intro": self.intro,
            "Intro-loop": self.intro_loop,
            "InGame": self.in_game,
            "InGame-loop": self.in_game_loop,
            "InGameTension": self.tension,
            "Win": self.win,
        }


RACES = {
    "turf_0": RaceSet(  # a bright morning, an orchestra at the gallop
        tempo=138,
        chords="D A Bm G D A G A",
        tune=(
            "D5:3 E5 F#5:2 A5:2 | E5:6 C#5:2 | D5:3 E5 F#5:2 B5:2 | B5:3 A5 G5:4 | "
            "F#5:3 G5 A5:2 D6:2 | C#6:3 B5 A5:4 | B5:2 G5:2 D5:2 G5:2 | A5:4 E5:2 C#5:2"
        ),
        win_chords="D G D A Bm G A D",
        win_tune=(
            "A4 A4 D5:2 F#5:2 A5:2 | B5:4 G5:4 | A5:3 F#5 D5:4 | E5:8 | "
            "F#5 F#5 B5:2 A5:2 F#5:2 | G5:4 B5:4 | A5:2 B5:2 C#6:4 | D6:8"
        ),
        lead="brass",
        second="flute",
        backing="strings",
        runner="harp",
        bass="bass",
        drums=dict(kick="x.......x.......", snare="....x..o....x.oo", low_block=GALLOP, hat="..x...x...x...x."),
        light_drums=dict(low_block="x.oo....x.oo....", shaker="..o...o...o...o."),
        rhythm=GALLOP,
    ),
    "turf_1": RaceSet(  # wind in the face: bright synthesisers
        tempo=132,
        chords="C#m A E B C#m A F#m7 B",
        tune=(
            "G#5:3 E5:3 C#5:2 | E5:3 C#5:3 A5:2 | G#5:3 B4:3 E5:2 | F#5:3 D#5:3 B4:2 | "
            "G#5:3 C#6:3 B5:2 | A5:3 E5:3 C#5:2 | A5:3 F#5:3 E5:2 | D#5:3 F#5:3 B5:2"
        ),
        win_chords="E B C#m A E A B E",
        win_tune=(
            "E5:3 G#5:3 B5:2 | B5:6 F#5:2 | G#5:3 C#6:3 E6:2 | C#6:6 A5:2 | "
            "B5:3 G#5:3 E5:2 | A5:3 C#6:3 E6:2 | D#6:4 B5:4 | E6:8"
        ),
        lead="lead_synth",
        second="bells",
        backing="synth_chord",
        runner="pluck",
        bass="growl",
        drums=dict(
            kick="x...x...x...x...", clap="....x.......x...", open_hat="..x...x...x...x.", hat="o..oo..oo..oo..o"
        ),
        light_drums=dict(kick="x.......x.......", hat="..o...o...o...o."),
        bass_line="..rr..rr..rr..ro",
        rhythm="x..x..x...x..x..",
        run="0324 0324 0325 0324",
    ),
    "dirt_0": RaceSet(  # dust and steel strings
        tempo=146,
        chords="Em Em G D Em C D B",
        tune=(
            "E5:2 - B4 E5:2 G5:2 | F#5 E5 D5 B4 - B4 D5 E5 | G5:2 - D5 G5:2 B5:2 | A5:3 F#5 D5:4 | "
            "E5:2 - B4 E5:2 G5:2 | C6:3 B5 G5:4 | A5:2 F#5:2 D5:2 F#5:2 | B5:3 A5 F#5:2 D#5:2"
        ),
        win_chords="G C G D Em C D G",
        win_tune=(
            "D5 D5 G5:2 B5:2 D6:2 | E6:3 D6 C6:4 | B5:3 G5 D5:4 | A5:6 -:2 | "
            "G5:2 B5:2 E6:4 | E6:2 D6 C6 G5:4 | A5:2 D6:2 A5:4 | G5:8"
        ),
        lead="twang",
        second="pluck",
        backing="twang",
        runner="pluck",
        bass="growl",
        drums=dict(kick="x..x..x.x..x..x.", snare="....x.......x..o", tambourine="o.x.o.x.o.x.o.x."),
        light_drums=dict(low_block=GALLOP, tambourine="....o.......o..."),
        bass_line="r..r..5.r..r..5.",
        rhythm="..x...x...x...x.",
        low=52,
    ),
    "dirt_1": RaceSet(  # great drums and a koto
        tempo=124,
        chords="Am F Am E5 D5 F E5 E5",
        tune=(
            "E5:2 F5 E5 C5:2 B4:2 | A4:4 C5:2 F5:2 | E5:2 C5 B4 A4:4 | B4:2 E5:6 | "
            "A5:2 F5 E5 F5:2 A5:2 | C6:4 A5:2 F5:2 | E5 F5 E5 B4 C5:2 B4:2 | E5:6 -:2"
        ),
        win_chords="D D G A D Bm A D",
        win_tune=(
            "D5:2 E5 F#5 A5:4 | B5:2 A5 F#5 E5:2 D5:2 | B5:4 D6:4 | A5:6 E5:2 | "
            "F#5:2 A5:2 D6:4 | B5:2 D6 B5 A5:2 F#5:2 | E5:2 A5:2 E6:4 | D6:8"
        ),
        lead="koto",
        second="flute",
        backing="koto",
        runner="koto",
        bass="bass",
        drums=dict(taiko="x..x..x.x.x.xx..", block="..o.x...o.o.x.oo", tom="......oo......xx"),
        light_drums=dict(taiko="x.........o.....", block="....o.......o.o."),
        bass_line="r.....r.r...5...",
        rhythm="x.....x.........",
        run="0..1.2..3..2.1..",
    ),
    "special_turf": RaceSet(  # the great cup: choir and full orchestra
        tempo=150,
        chords="Cm Ab Eb Bb Cm Ab Fm G",
        tune=(
            "C5:4 Eb5:2 G5:2 | C6:3 Bb5 Ab5:4 | G5:4 Bb5:2 Eb5:2 | F5:4 D5:4 | "
            "G5:4 C6:2 Eb6:2 | Eb6:3 D6 C6:4 | Ab5:4 C6:2 Ab5:2 | B5:4 D6:2 G5:2"
        ),
        win_chords="Eb Bb Cm Ab Eb Ab Bb Eb",
        win_tune=(
            "Bb4:2 Eb5:2 G5:2 Bb5:2 | F5:4 Bb5:4 | G5:3 Eb5 C6:4 | C6:4 Ab5:4 | "
            "Bb5:2 G5:2 Eb6:4 | C6:2 Eb6:2 Ab5:4 | Bb5:4 D6:4 | Eb6:8"
        ),
        lead="strings",
        second="brass",
        backing="choir",
        runner="strings",
        bass="bass",
        drums=dict(taiko="x.....x.x.....x.", snare="o.xoo.xoo.xoo.xx", kick="x.......x......."),
        light_drums=dict(taiko="x...........o.o.", snare="............o.oo"),
        bass_line="r...r.r.r...r.5.",
        rhythm="x.......x.......",
        run="0.1.2.1.0.1.2.3.",
        low=53,
    ),
    "special_dirt": RaceSet(  # night race: broken beats under neon light
        tempo=168,
        chords="Fm Fm Db Eb Fm Ab Db C",
        tune=(
            "F5:6 Eb5:2 | C5:8 | Db5:3 F5:3 Ab5:2 | G5:6 Eb5:2 | "
            "F5:3 Ab5:3 C6:2 | C6:3 Ab5:3 Eb5:2 | F5:3 Db5:3 F5:2 | E5:4 G5:4"
        ),
        win_chords="Ab Eb Fm Db Ab Db Eb Ab",
        win_tune=(
            "Eb5:3 Ab5:3 C6:2 | Bb5:6 G5:2 | Ab5:3 C6:3 F5:2 | F5:3 Ab5:3 Db6:2 | "
            "C6:6 Ab5:2 | Db6:3 Ab5:3 F5:2 | G5:3 Bb5:3 Eb6:2 | Ab5:8"
        ),
        lead="lead_synth",
        second="electric_piano",
        backing="pad",
        runner="electric_piano",
        bass="growl",
        drums=dict(kick="x.........x.....", snare="....x..o.o..x...", hat="x.xxx.x.x.xxx.xo"),
        light_drums=dict(hat="x...x...x...x.x.", kick="x..............."),
        bass_line="r.....r...r...o.",
        rhythm="x...............",
        run="0.3.2.4.3.5.4.2.",
        low=53,
    ),
    "special_random": RaceSet(  # carnival on the grandstand
        tempo=126,
        chords="Gm7 C9 Fmaj7 Bbmaj7 Em7b5 A7 Dm7 D7",
        tune=(
            "- D5 F5 G5 - Bb5:2 A5 | G5:2 E5 D5 - E5:3 | - C5 E5 F5 - A5:2 G5 | F5:2 D5 C5 - D5:3 | "
            "- Bb4 D5 E5 - G5:2 E5 | C#5:2 E5 G5 - A5:3 | F5:2 E5 D5 - A4:3 | F#5:2 A5 C6 - A5:3"
        ),
        win_chords="F Bb C F Dm Bb C7 F",
        win_tune=(
            "- C5 F5 A5 - C6:3 | D6:2 Bb5 F5 - D6:3 | C6:2 G5 E5 - G5:3 | A5:4 C6:4 | "
            "- D5 F5 A5 - D6:3 | D6:2 C6 Bb5 - F5:3 | E5:2 G5:2 C6:4 | F5:2 A5 C6 F6:4"
        ),
        lead="brass",
        second="marimba",
        backing="electric_piano",
        runner="marimba",
        bass="bass",
        drums=dict(
            kick="x..xx..xx..xx..x",
            cowbell="x.x.xx.x.x.xx.x.",
            shaker="xoxoxoxoxoxoxoxo",
            snare="..o..o.x..o..oxo",
            high_tom="......x.......xx",
        ),
        light_drums=dict(cowbell="x..x..x...x.x...", shaker="oxoxoxoxoxoxoxox"),
        bass_line="r..5r..5r..5r..r",
        rhythm="x.x..x.x..x.x..x",
        run="0.23.2.40.23.2.4",
        low=57,
    ),
}
