"""What the shop sells, each thing drawn so that it is known at the size of a thumb.

Rarity and level stand in the game at the upper left and along the foot, so the middle tells what it is.
"""
import random

from avatars import CHAMPION, HAIRS, SETS, SKIN_LOOKS, head_armour, piece, shine, stroke
from designs import bust, darker, halo, ink, lighter, plate, sized, svg
from glyphs import ABILITY, STATS
from horse_shape import horse, path

LINE = "#1B1A24"


def tile(colour, *parts):
    return svg(
        256,
        256,
        halo("light", lighter(colour, 0.4), darker(colour, 0.6)),
        '<clipPath id="tile"><rect width="256" height="256" rx="28"/></clipPath>',
        plate(0, 0, 256, 256, 28, "url(#light)"),
        f'<g clip-path="url(#tile)">{"".join(parts)}</g>',
    )


def lying(colour, *parts):
    """On its shadow."""
    return tile(colour, '<ellipse cx="128" cy="212" rx="82" ry="13" fill="#000" opacity=".35"/>', *parts)


def solid(outline, colour, width=5):
    return (
        f'<path d="{outline}" fill="{colour}" stroke="{LINE}" stroke-width="{width}" stroke-linejoin="round"'
        ' stroke-linecap="round"/>'
    )


def oval(x, y, rx, ry, colour, turn=0, more=""):
    return f'<ellipse cx="{x}" cy="{y}" rx="{rx}" ry="{ry}" fill="{colour}" transform="rotate({turn} {x} {y})" {more}/>'


def group(parts, how):
    return f'<g transform="{how}">{parts}</g>'


# ---- feed ----


def carrot():
    body = "M128 66C160 62 174 84 166 116C158 154 142 196 128 224C114 196 98 154 90 116C82 84 96 62 128 66Z"
    leaves = "M128 72C112 58 92 44 80 18C102 20 114 30 120 42C120 24 128 8 140 -4C148 14 146 30 142 42C152 30 166 22 186 24C178 48 152 62 134 72Z"
    return group(
        solid(leaves, "#4FAF3F")
        + solid(body, "#F5811F")
        + stroke("M92 112C102 118 112 118 118 116M164 100C156 104 148 104 142 102M104 154C112 158 120 157 124 155M148 150C142 154 138 154 134 153", "#B9500F", 5)
        + stroke("M106 88C102 96 102 104 104 112", "#FFC98A", 8, 0.9),
        "rotate(38 128 118) translate(0 8)",
    )


def apple():
    body = "M128 88C108 68 68 68 56 106C46 144 74 204 106 208C116 209 120 204 128 204C136 204 140 209 150 208C182 204 210 144 200 106C188 68 148 68 128 88Z"
    return (
        solid(body, "#DE2F32")
        + stroke("M128 92C125 74 128 58 138 42", LINE, 13)
        + stroke("M128 92C125 74 128 58 138 42", "#7A4A26", 6)
        + solid("M136 66C144 40 176 30 200 42C190 68 160 80 136 66Z", "#62B944")
        + stroke("M78 110C72 126 76 146 86 162", "#FFB4A8", 11, 0.9)
    )


def cube(x, y, size, top="#FFFFFF", left="#DCE6F2", right="#AEBFD6"):
    """Its nearest corner stands at x, y."""
    wide, low = size * 0.87, size * 0.5
    sides = (
        (f"M{x} {y - size}l{-wide} {-low}v{size}l{wide} {low}Z", left),
        (f"M{x} {y - size}l{wide} {-low}v{size}l{-wide} {low}Z", right),
        (f"M{x} {y - size}l{-wide} {-low}l{wide} {-low}l{wide} {low}Z", top),
    )
    return "".join(solid(side, colour) for side, colour in sides)


def sugar():
    dice = random.Random(3)
    grains = "".join(
        oval(round(dice.uniform(60, 196)), round(dice.uniform(84, 190)), 2.2, 2.2, "#8FA3BF", 0, 'opacity=".7"') for _ in range(46)
    )
    sparkle = "M206 44l6 17l17 6l-17 6l-6 17l-6 -17l-17 -6l17 -6Z"
    return cube(82, 212, 56) + cube(174, 212, 56) + cube(128, 154, 56) + grains + f'<path d="{sparkle}" fill="#FFF"/>'


def salt():
    rope = "M128 -10V66"
    return (
        stroke(rope, LINE, 19)
        + stroke(rope, "#E2BE82", 11)
        + stroke("M122 6L134 14M122 22L134 30M122 38L134 46M122 54L134 62", "#9B6D35", 3)
        + solid("M84 66L164 58L202 96L206 170L172 210L88 208L52 172L56 98Z", "#F49C8E")
        + '<path d="M84 66L164 58L202 96L136 108L56 98Z" fill="#FFD0C2"/>'
        + '<path d="M136 108L202 96L206 170L172 210L140 209Z" fill="#D9705F"/>'
        + oval(106, 150, 30, 24, "#FFE3DA", -12)
        + oval(110, 155, 23, 17, "#E98575", -12)
        + solid("M114 66A14 9 0 0 0 142 66", "#8E3F35")
    )


def flakes(seed, x, y, wide, high, colours, count=40):
    dice = random.Random(seed)
    return "".join(
        oval(round(x + dice.uniform(-wide, wide)), round(y + dice.uniform(-high, high)), 7, 4, dice.choice(colours), dice.randrange(180))
        for _ in range(count)
    )


def oat_mash():
    handle = "M58 102C52 12 204 12 198 102"
    return (
        stroke(handle, LINE, 14)
        + stroke(handle, "#D4DCE4", 6)
        + solid("M54 104L74 214H182L202 104Z", "#3F7CC4")
        + '<path d="M66 112L82 210H100L90 112Z" fill="#FFF" opacity=".35"/>'
        + stroke("M64 146C100 158 156 158 192 146", "#D4DCE4", 8)
        + solid("M54 102A74 24 0 0 1 202 102A74 24 0 0 1 54 102Z", "#D4DCE4")
        + solid("M66 100C76 72 110 64 130 66C158 66 182 78 190 100A62 17 0 0 1 66 100Z", "#F1DDAE", 4)
        + flakes(4, 128, 92, 44, 14, ("#C99A50", "#FFF6DC", "#AD7C38"), 26)
    )


def ear(x, y, colour="#F6C544"):
    """Of wheat, with its foot at x, y."""
    grains = "".join(
        solid(f"M{x} {y - up}q{side * 24} {-4} {side * 20} {-24}q{-side * 18} 4 {-side * 20} 24Z", colour, 3)
        for up in (18, 36, 54)
        for side in (-1, 1)
    )
    return stroke(f"M{x} {y}V{y - 70}", LINE, 7) + grains + solid(f"M{x} {y - 66}q12 -14 0 -30q-12 16 0 30Z", colour, 3)


def bran_feast():
    return (
        solid("M66 92C50 136 46 188 62 214H194C210 188 206 136 190 92Z", "#C79A63")
        + '<path d="M70 100C56 140 54 186 66 208H88C76 180 78 136 88 100Z" fill="#FFF" opacity=".22"/>'
        + solid("M64 88C74 46 112 34 132 38C160 36 186 54 192 88Z", "#A8692F")
        + flakes(6, 128, 66, 46, 14, ("#E8B878", "#7C4719", "#D4924A"), 40)
        + solid("M54 88C90 76 166 76 202 88C208 100 206 106 200 110C164 98 92 98 56 110C50 106 48 98 54 88Z", "#E2BE8B")
        + ear(128, 202)
    )


def straws(seed, count, tints, waist, top, foot, x=128):
    """A sheaf: straws that cross at the waist (half its width, y)."""
    dice, parts = random.Random(seed), []
    for i in range(count):
        lean = -1 + 2 * (i + dice.uniform(0.1, 0.9)) / count
        parts.append(
            stroke(
                f"M{x + lean * foot[0]:.0f} {foot[1] - abs(lean) * 14:.0f}Q{x + lean * waist[0]:.0f} {waist[1]} {x + lean * top[0]:.0f}"
                f" {top[1] + abs(lean) * 26 + dice.uniform(-8, 8):.0f}",
                dice.choice(tints),
                7,
            )
        )
    dice.shuffle(parts)
    return "".join(parts)


def clover(x, y, size):
    heart = "M0 0C-26 -10 -34 -34 -20 -46C-10 -54 -2 -46 0 -38C2 -46 10 -54 20 -46C34 -34 26 -10 0 0Z"
    leaf = solid(heart, "#3FB24A", 4) + stroke("M-10 -32C-6 -24 6 -24 10 -32", "#B5EFA8", 4)
    return group("".join(group(leaf, f"rotate({turn})") for turn in (0, 120, 240)), f"translate({x} {y}) scale({size})")


def clover_hay():
    sheaf = "M54 66C80 26 176 26 202 66L152 138L190 212H66L104 138Z"
    return (
        solid(sheaf, "#A8842C", 8)
        + straws(5, 46, ("#F0D27A", "#D9B04A", "#BFC25A", "#FBE7A6"), (4, 136), (78, 36), (60, 212))
        + clover(128, 158, 1.5)
    )


def alfalfa_bale():
    dice = random.Random(8)
    front, side, top = "M30 108L152 144V216L30 176Z", "M152 144L228 98V166L152 216Z", "M30 108L108 66L228 98L152 144Z"
    blades = "".join(
        stroke(f"M{x} {y}l{dice.uniform(12, 30):.0f} {dice.uniform(-5, 14):.0f}", dice.choice(("#A8D85A", "#3F7F2A", "#CFEB8A")), 3.5)
        for x, y in ((x, 110 + (x - 30) * 0.3 + dice.uniform(8, 60)) for x in range(36, 124, 2))
    ) + "".join(
        stroke(f"M{x} {y}l{dice.uniform(8, 20):.0f} {dice.uniform(-12, -3):.0f}", dice.choice(("#6FA53A", "#2F6420")), 3.5)
        for x, y in ((x, 144 - (x - 152) * 0.6 + dice.uniform(10, 60)) for x in range(158, 206, 2))
    )
    strings = "M66 119V188M66 119L144 76M114 133V203M114 133L190 88"
    return (
        solid(front, "#6DAA38")
        + solid(side, "#4A8229")
        + solid(top, "#9CCB55")
        + blades
        + stroke(strings, LINE, 9)
        + stroke(strings, "#F0C05A", 4.5)
    )


def mint_drop():
    swirl = "M0 0C6 -22 26 -36 50 -40A64 64 0 0 1 64 2C48 -8 22 -8 0 0Z"
    wrap = "M56 -18L104 -46L96 -14L112 2L96 16L104 46L56 18Z"
    ball = '<circle r="64" fill="#FFF"/>' + "".join(f'<path d="{swirl}" fill="#23B58A" transform="rotate({turn})"/>' for turn in range(0, 360, 60))
    return group(
        solid(wrap, "#BFF3E0")
        + group(solid(wrap, "#BFF3E0"), "rotate(180)")
        + ball
        + f'<circle r="64" fill="none" stroke="{LINE}" stroke-width="5"/>'
        + stroke("M-40 -24A46 46 0 0 1 -14 -44", "#FFF", 9, 0.95),
        "translate(128 124) rotate(-24)",
    )


# ---- tonics and balms: the vessel tells the kind, the sign what it is good for ----


def tonic(colour, sign):
    flask = "M104 44H152V82C188 96 206 122 206 150C206 188 176 214 128 214C80 214 50 188 50 150C50 122 68 96 104 82Z"
    return lying(
        darker(colour, 0.25),
        solid(flask, lighter(colour, 0.75)),
        f'<path d="M58 126C90 138 166 114 198 126C206 176 180 208 128 208C76 208 50 176 58 126Z" fill="{colour}"/>',
        solid(flask, "none"),
        solid("M102 22H154V52H102Z", "#B98152"),
        stroke("M70 124C74 112 82 102 94 96", "#FFF", 8, 0.9),
        ink(sized(sign, 1.5, 128, 160), darker(colour, 0.75)),
        ink(sized(sign, 1.5, 128, 157), "#FFFFFF"),
    )


def balm(colour, sign):
    return lying(
        colour,
        solid("M40 108V164C40 194 80 216 128 216C176 216 216 194 216 164V108Z", darker(colour, 0.45)),
        f'<path d="M44 134C60 164 98 176 128 176C158 176 196 164 212 134" fill="none" stroke="{lighter(colour, 0.5)}" stroke-width="7"/>',
        solid("M40 106A88 70 0 0 1 216 106A88 70 0 0 1 40 106Z", lighter(colour, 0.72)),
        f'<ellipse cx="128" cy="106" rx="74" ry="57" fill="{lighter(colour, 0.1)}"/>',
        ink(sized(sign, 1.4, 128, 106), "#FFFFFF"),
    )


# ---- armour and skins ----

STAND = ("#59637A", "#3B4358", "", "#3B4358")  # a horse of wood that wears it: what is for sale catches the eye


def helm(name, metal, trim):
    """The piece as horses wear it, on a head."""
    worn = "".join(bust(*STAND, ring=STAND[3])) + head_armour(name, metal, trim)
    return tile(darker(trim, 0.2), group(worn, "translate(-118 -44) scale(1.62)"))


def barding(metal, trim):
    """Plates from the neck to the croup."""
    neck = "M6 -2L24 -20C34 -16 42 -8 41 0L24 20C14 14 8 6 6 -2Z"
    flank = "M-62 4C-50 -3 -20 6 6 -3C18 4 26 14 22 28C16 42 2 46 -14 43C-34 38 -48 40 -62 34C-70 24 -68 12 -62 4Z"
    saddle = "M-34 0C-26 5 -16 5 -8 1L-6 30C-16 34 -26 34 -34 29Z"
    rivets = "".join(f'<circle cx="{x}" cy="{y}" r="1.9" fill="#FFF"/>' for x, y in ((-56, 27), (-44, 30), (2, 36), (14, 28), (16, 12), (30, -6)))
    plates = piece(flank, "url(#metal)", trim, 3) + piece(neck, "url(#metal)", trim, 3) + piece(saddle, trim, darker(trim, 0.5), 2)
    body = f'<path d="{path(horse(3, rider=False), 0, 0)}" fill="{STAND[0]}" stroke="{STAND[1]}" stroke-width="1.5"/>'
    return lying(darker(trim, 0.2), shine(metal), group(body + plates + stroke("M-58 14C-50 10 -42 10 -36 11M-4 10C4 12 12 10 18 14", "#FFF", 2, 0.5) + rivets, "translate(130 106) scale(1.5)"))


def greave(metal, trim):
    """On a foreleg, from above the knee to the hoof."""
    leg = "M92 -10H170C166 30 162 54 164 76C170 92 168 106 160 116L156 164L164 182H104L108 116C98 104 96 88 102 76C104 50 98 20 92 -10Z"
    shin = "M100 118C118 128 146 128 166 116L162 166C150 176 118 176 104 168Z"
    thigh = "M90 6C112 16 150 16 172 6L168 62C150 72 118 72 100 62Z"
    knee = "M94 64C110 50 156 50 172 64C180 84 176 104 164 118C146 130 118 130 102 118C90 104 86 84 94 64Z"
    hoof = "M102 176C122 186 150 186 168 176L196 212H88Z"
    return lying(
        darker(trim, 0.2),
        shine(metal),
        solid(leg, STAND[0]),
        solid(hoof, STAND[1]),
        *(piece(plates, "url(#metal)", trim, 6) for plates in (thigh, shin, knee)),
        stroke("M112 28C116 40 116 48 114 56M116 136C120 148 120 154 118 160", "#FFF", 7, 0.6),
        piece("M133 66L150 90L133 114L116 90Z", trim, darker(trim, 0.5), 3),
    )


def skin(coat, ground, bridle, markings):
    """The coat on a horse, close enough to see its pattern."""
    return tile(ground, group("".join(bust(coat, HAIRS["WHITE"], "", bridle, markings)), "translate(6 0)"))


ITEMS = {
    "CARROT": lying("#4E9E8C", carrot()),
    "APPLE": lying("#7FA83E", apple()),
    "SUGAR_CUBE": lying("#C25A86", sugar()),
    "SALT_LICK": lying("#3F7FA8", salt()),
    "MINT_DROP": lying("#5A5FB0", mint_drop()),
    "OAT_MASH": lying("#C98A3E", oat_mash()),
    "BRAN_FEAST": lying("#4F8C5A", bran_feast()),
    "CLOVER_HAY": lying("#3F6FA8", clover_hay()),
    "ALFALFA_BALE": lying("#B8703A", alfalfa_bale()),
    "SPEED_TONIC": tonic("#2F8FD0", STATS["SPEED"]),
    "STAMINA_TONIC": tonic("#D2405A", STATS["STAMINA"]),
    "FOCUS_TONIC": tonic("#7A52D0", STATS["IQ"]),
    "SPIRIT_TONIC": tonic("#E8781F", STATS["SPIRIT"]),
    "MUSCLE_TONIC": tonic("#9A6236", STATS["MUSCLE"]),
    "AGILITY_TONIC": tonic("#1FA38F", STATS["AGILITY"]),
    "TURF_BALM": balm("#4F9A3A", ABILITY["TURF"]),
    "DIRT_BALM": balm("#A8703A", ABILITY["DIRT"]),
    "SPRINT_BALM": balm("#C8475A", ABILITY["SHORT"]),
    "MILE_BALM": balm("#4A6FC0", ABILITY["MEDIUM"]),
    "STAYER_BALM": balm("#7A52B8", ABILITY["LONG"]),
    "CS_ARMOR_LEG": greave(*CHAMPION),
}
for name, look in SETS.items():
    ITEMS |= {f"{name}_HEAD": helm(name, *look), f"{name}_BODY": barding(*look), f"{name}_LEG": greave(*look)}
ITEMS |= {name: skin(*look) for name, look in SKIN_LOOKS.items()}
