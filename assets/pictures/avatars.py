"""What horses wear, as layers for their portraits. A portrait shows no legs, so what is on them is a medal beside it."""
from designs import COATS, HORSESHOE, INK, darker, halo, horse_portrait, ink, lighter, ramp, sized, svg
from glyphs import BODY_PART

# The colours in which the 3D horse glows.
CHARACTERISTICS = {
    "char_01": "#F07A1A",
    "char_02": "#1E96E8",
    "char_03": "#F0289A",
    "char_04": "#F8B500",
    "char_05": "#8A6CE0",
    "char_06": "#4DBA7A",
}
RUN_TYPES = {"rt_01": "#F8B500", "rt_02": "#F0289A", "rt_03": "#1E96E8", "rt_04": "#4CD41E"}

# name: (metal, trim)
SETS = {"STORM_GUARD": ("#A9BBD2", "#3F8FE8"), "EMBER_DRAGON": ("#8E241A", "#F08A24")}
CHAMPION = ("#E2B23C", "#C8202F")


def layer(*parts):
    return svg(256, 256, *parts)


def stroke(path, colour, width, opacity=1):
    return (
        f'<path d="{path}" fill="none" stroke="{colour}" stroke-width="{width}" opacity="{opacity}"'
        ' stroke-linecap="round" stroke-linejoin="round"/>'
    )


def piece(path, fill, rim, width=2.4):
    """Lies on the horse, and casts a little shadow."""
    return (
        f'<path d="{path}" fill="#000" opacity=".28" transform="translate(-1 3)"/>'
        f'<path d="{path}" fill="{fill}" fill-rule="evenodd" stroke="{rim}" stroke-width="{width}"'
        ' stroke-linejoin="round"/>'
    )


def shine(metal):
    return ramp("metal", lighter(metal, 0.55), metal, darker(metal, 0.45), x2=0.3)


def gem(x, y, radius, colour):
    return (
        f'<circle cx="{x}" cy="{y}" r="{radius}" fill="{colour}" stroke="{darker(colour, 0.6)}" stroke-width="1.2"/>'
        f'<circle cx="{x + radius * 0.3}" cy="{y - radius * 0.3}" r="{radius * 0.32}" fill="#FFF" opacity=".85"/>'
    )


def glasses(colour):
    lens = "M143 94C154 90 169 91 179 96C184 101 188 107 188 111C182 118 172 121 162 119C152 118 143 108 143 94Z"
    return layer(
        ramp("lens", lighter(colour, 0.5), colour, darker(colour, 0.3)),
        stroke("M146 100L121 106", "#161B26", 7),
        stroke("M144 100.500L122 105.800", colour, 1.8),
        f'<path d="{lens}" fill="url(#lens)" opacity=".74"/>',
        stroke(lens, "#161B26", 3.2),
        stroke("M170 97L164 113M175 100L171 110", "#FFF", 2, 0.7),
    )


def medal(glyph, colour, rim):
    return (
        halo("medal", darker(rim, 0.55), INK)
        + '<circle cx="220" cy="225" r="24" fill="#000" opacity=".3"/>'
        + f'<circle cx="221" cy="223" r="22" fill="url(#medal)" stroke="{rim}" stroke-width="2.400"/>'
        + ink(sized(glyph, 0.5, 221, 223), colour)
    )


def shoes(colour):
    return layer(medal(HORSESHOE, lighter(colour, 0.2), colour))


def leg_armour(metal, trim):
    return layer(medal(BODY_PART["LEG"], lighter(metal, 0.35), trim))


CRESTS = {
    "STORM_GUARD": "M150 78C136 66 116 52 96 50C104 56 106 60 108 64L98 66C108 70 112 74 114 78L108 82C122 88 138 90 148 88Z",
    "EMBER_DRAGON": "M152 76C140 58 122 40 96 36C112 48 122 62 128 76C120 72 112 72 104 74C118 80 132 88 144 90Z",
}


def head_armour(name, metal, trim):
    mask = (
        "M150 60C164 70 182 96 198 120C204 129 210 139 214 149L197 147L190 156C182 142 172 132 160 128"
        "C148 126 138 118 136 102C135 86 140 70 150 60Z"
        "M145 100C152 93 164 95 171 110C160 116 149 113 145 100Z"
    )
    return layer(
        shine(metal),
        ramp("trim", lighter(trim, 0.5), trim),
        piece(CRESTS[name], "url(#trim)", darker(trim, 0.5), 1.6),
        piece("M163 76L192 58L174 92Z", "url(#trim)", darker(trim, 0.5), 1.6),
        piece(mask, "url(#metal)", trim),
        stroke("M158 74C174 92 192 120 204 140", "#FFF", 2, 0.55),
        stroke("M177 118L186 113M183 128L192 123M189 138L198 133", darker(metal, 0.5), 2),
        gem(149, 82, 4.5, trim),
    )


def body_armour(metal, trim):
    plates = (
        "M42 232C70 250 116 256 146 238L152 262L36 262Z",
        "M50 204C76 222 112 228 137 212L145 240C114 254 72 248 44 230Z",
        "M62 176C84 192 112 198 134 187L137 214C110 226 78 220 52 203Z",
    )
    return layer(
        shine(metal),
        *(piece(plate, "url(#metal)", trim) for plate in plates),
        stroke("M68 186C86 198 106 202 124 197M58 213C80 227 106 231 126 224", "#FFF", 1.6, 0.45),
        gem(122, 207, 4, trim),
        gem(128, 235, 5.5, trim),
    )


SCALES = "".join(
    stroke(f"M{x + y // 13 % 2 * 8} {y}q8 12 16 0", "#F0701E", 1.5, round(min(0.9, (y - 120) / 130), 2))
    for y in range(136, 262, 13)
    for x in range(40, 150, 16)
)
SUN = '<circle cx="100" cy="218" r="24" fill="#C8202F"/>'

# name: (coat, ground, bridle, markings)
SKIN_LOOKS = {
    "EMBER_DRAGON_SKIN": ("#38191A", "#C2541C", "#F08A24", SCALES),
    "JAPAN_FLAG_RED": ("#F2EFE8", "#A8303C", "#C8202F", SUN),
}
HAIRS = {"WHITE": "#F1ECE2", "BLACK": "#15120F"} | {f"SAME_BODY_{code}": look[1] for code, look in COATS.items()}


def variants(name, draw, trim, colours):
    """In its own trim, and in that of each kind of horse."""
    return {name: draw(trim)} | {f"{name}_{code}": draw(colour) for code, colour in colours.items()}


GLASSES = {f"g_{code}": glasses(colour) for code, colour in CHARACTERISTICS.items()}
SHOES = {f"sh_{code}": shoes(colour) for code, colour in RUN_TYPES.items()}
SKINS = {
    f"{name}_{kind}": horse_portrait(coat, hair, ground, "", bridle, markings)
    for name, (coat, ground, bridle, markings) in SKIN_LOOKS.items()
    for kind, hair in HAIRS.items()
}
ARMOUR = variants("CS_ARMOR_LEG", lambda trim: leg_armour(CHAMPION[0], trim), CHAMPION[1], RUN_TYPES)
for name, (metal, own) in SETS.items():
    ARMOUR |= variants(f"{name}_HEAD", lambda trim: head_armour(name, metal, trim), own, CHARACTERISTICS)
    ARMOUR |= variants(f"{name}_BODY", lambda trim: body_armour(metal, trim), own, CHARACTERISTICS)
    ARMOUR |= variants(f"{name}_LEG", lambda trim: leg_armour(metal, trim), own, RUN_TYPES)
