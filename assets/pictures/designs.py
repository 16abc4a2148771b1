"""The drawn pictures that aren't views: logo, portraits, crests, and the grounds of rows, cards and buttons."""
import sys
from pathlib import Path

from horse_shape import smooth

sys.path.append(str(Path(__file__).parents[1] / "icons"))
from glyphs import (
    BLOODLINE,
    FLAME,
    CROWN,
    HORSE_HEAD,
    HORSESHOE,
    INK,
    INTERFACE,
    REGION,
    fill,
    mixed,
    sized,
    star,
)

GOLD, CREAM = "#F2B544", "#FFF3D6"


def lighter(colour, share=0.35):
    return mixed(colour, "#FFFFFF", share)


def darker(colour, share=0.4):
    return mixed(colour, INK, share)


def svg(width, height, *parts):
    return f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {width} {height}">{"".join(parts)}</svg>'


def ramp(name, *colours, x2=0, y2=1):
    stops = "".join(
        f'<stop offset="{i / (len(colours) - 1)}" stop-color="{colour}"/>' for i, colour in enumerate(colours)
    )
    return f'<defs><linearGradient id="{name}" x2="{x2}" y2="{y2}">{stops}</linearGradient></defs>'


def halo(name, middle, edge):
    return (
        f'<defs><radialGradient id="{name}" cx=".5" cy=".42" r=".72"><stop offset="0" stop-color="{middle}"/>'
        f'<stop offset="1" stop-color="{edge}"/></radialGradient></defs>'
    )


def plate(x, y, width, height, radius, colour, more=""):
    return f'<rect x="{x}" y="{y}" width="{width}" height="{height}" rx="{radius}" fill="{colour}" {more}/>'


def shape(points, colour, more=""):
    return f'<path d="M{"L".join(f"{x:.1f} {y:.1f}" for x, y in smooth(points))}Z" fill="{colour}" {more}/>'


def ink(glyph, colour):
    return f'<g color="{colour}">{glyph}</g>'


# ---- the brand ----


def mark(colour="url(#brand)"):
    """A horse's head, its mane in the wind. 64 x 64."""
    mane = (
        "M29 13C20 10 9 12 0 20C9 18 17 19 23 22ZM23 21C14 20 5 24 -3 33C6 29 13 28 19 30Z"
        "M18 29C10 30 3 35 -2 45C5 39 11 37 15 38ZM14 38C8 41 4 46 2 55C7 49 10 47 13 47Z"
    )
    return (fill(mane) + HORSE_HEAD).replace("currentColor", colour)


BRAND = ramp("brand", "#FFE9B0", "#F2B544", "#D9772B")


def logo():
    letters = (
        '<text x="{x}" y="{y}" font-family="Bebas Neue" font-weight="bold" font-size="236" letter-spacing="9"'
        ' fill="{fill}" transform="skewX(-9)">TROVENNA</text>'
    )
    return svg(
        1200,
        300,
        BRAND,
        ramp("letters", "#FFFFFF", "#FFF3D6", "#F6C77A"),
        f'<g transform="translate(26 34) scale(3.6)">{mark()}</g>',
        letters.format(x=345, y=239, fill=INK).replace("<text", '<text opacity=".55"'),
        letters.format(x=340, y=233, fill="url(#letters)"),
        '<path d="M300 262H1130L1126 271H298Z" fill="url(#brand)"/>',
    )


def app_icon():
    return svg(
        512,
        512,
        BRAND,
        ramp("dusk", "#14204A", "#5A2F68", "#C4574F", "#F6A04E"),
        plate(0, 0, 512, 512, 0, "url(#dusk)"),
        (
            '<circle cx="300" cy="400" r="150" fill="#FFD890" opacity=".35"/><path d="M0 430C150 396 330 396 512'
            ' 430V512H0Z" fill="#1A1430"/>'
        ),
        (
            f'<g transform="translate(82 62) scale(5.9)">{mark("#1A1430")}</g><g transform="translate(76 54)'
            f' scale(5.9)">{mark("#FFF3D6")}</g>'
        ),
    )


# ---- players ----


def silks(pattern, colour):
    """What jockeys are told apart by."""
    return {
        "plain": "",
        "stripes": "".join(plate(x, 150, 15, 120, 0, colour) for x in range(22, 240, 40)),
        "hoops": "".join(
            f'<path d="M0 {y}Q128 {y - 26} 256 {y}V{y + 15}Q128 {y - 11} 0 {y + 15}Z" fill="{colour}"/>'
            for y in (186, 218, 250)
        ),
        "sash": f'<path d="M40 160L84 150L226 256H160Z" fill="{colour}"/>',
        "stars": "".join(
            ink(sized(fill(star(5, 30, 12)), 0.48, x, y), colour)
            for x, y in ((66, 212), (128, 232), (190, 212), (96, 250), (160, 252))
        ),
        "chevron": f'<path d="M20 190L128 236L236 190V214L128 260L20 214Z" fill="{colour}"/>',
        "halves": plate(128, 140, 128, 130, 0, colour),
        "diamonds": "".join(
            f'<path d="M{x} 196l16 20l-16 20l-16 -20Z" fill="{colour}"/>' for x in (46, 87, 128, 169, 210)
        ),
    }[pattern]


def jockey(ground, silk, second, pattern, skin="#E8B48C"):
    body = "M18 256C18 200 52 174 96 166H160C204 174 238 200 238 256Z"
    return svg(
        256,
        256,
        halo("ground", lighter(ground, 0.25), darker(ground, 0.45)),
        plate(0, 0, 256, 256, 0, "url(#ground)"),
        (
            f'<defs><clipPath id="body"><path d="{body}"/></clipPath></defs><path d="{body}" fill="{silk}"/><g'
            f' clip-path="url(#body)">{silks(pattern, second)}<path d="M18 256C18 200 52 174 96 166C70 190 62 220 62'
            ' 256Z" fill="#000" opacity=".14"/></g>'
        ),
        (
            f'<path d="M103 140H153V172C146 186 110 186 103 172Z" fill="{darker(skin, 0.25)}"/><path d="M96 168L128'
            f' 188L160 168L166 180L128 204L90 180Z" fill="{CREAM}"/>'
        ),
        f'<path d="M82 92H174V118C174 146 154 164 128 164C102 164 82 146 82 118Z" fill="{skin}"/>',
        (
            f'<path d="M72 104C68 58 94 34 128 34C162 34 188 58 184 104Z" fill="{silk}"/><path d="M128 34C162 34 188 58'
            f' 184 104H150C152 70 146 48 128 34Z" fill="{second}"/>'
        ),
        (
            '<path d="M66 100C100 90 156 90 190 100L192 110C156 102 100 102 64 110Z"'
            f' fill="{darker(silk, 0.5)}"/><circle cx="128" cy="34" r="9" fill="{second}"/>'
        ),
        '<path d="M84 60C90 48 102 42 112 41C100 52 94 66 92 84C86 82 82 72 84 60Z" fill="#FFF" opacity=".35"/>',
        (
            f'<rect x="86" y="112" width="38" height="23" rx="11" fill="#22384A"/><rect x="132" y="112" width="38"'
            f' height="23" rx="11" fill="#22384A"/><path d="M82 122H174" stroke="#22384A" stroke-width="6"/><path'
            f' d="M95 118l14 0M141 118l14 0" stroke="#BFE3F5" stroke-width="4" stroke-linecap="round"/>'
        ),
        (
            f'<path d="M116 148Q128 155 140 148" fill="none" stroke="{darker(skin, 0.5)}" stroke-width="4"'
            ' stroke-linecap="round"/>'
        ),
    )


USERS = {
    "default": jockey("#3C4C5C", "#7A8894", "#A9B5BF", "plain", "#C9CFD4"),
    "user_1": jockey("#2B6E8F", "#E2483D", "#FFF3D6", "stripes"),
    "user_2": jockey("#7A4B8C", "#F2B544", "#3A2A6A", "stars", "#B97C55"),
    "user_3": jockey("#3B7A57", "#2D6FE0", "#FFFFFF", "hoops", "#F0C6A0"),
    "user_4": jockey("#A6553A", "#1F9E94", "#FFD27A", "sash", "#8A5A3C"),
    "user_5": jockey("#34508C", "#F48FB1", "#7B1E4B", "diamonds", "#F3CDA8"),
    "user_6": jockey("#8C7A34", "#5A4498", "#B9E06A", "chevron", "#D39B6E"),
    "user_7": jockey("#2F7F86", "#FFFFFF", "#D9432F", "halves", "#A66A45"),
    "user_8": jockey("#6B3B4E", "#222C3A", "#F2B544", "hoops", "#EDBE96"),
}


# ---- horses ----


def bust(coat, hair, blaze="", bridle="#5B3A26", markings="", ring=GOLD):
    """A horse's head and neck. The layers of avatars.py are drawn to fit it. `markings` lie on the coat."""
    head = [
        (30, 262),
        (42, 204),
        (66, 146),
        (98, 98),
        (126, 68),
        (133, 46),
        (141, 28),
        (150, 46),
        (155, 66),
        (170, 84),
        (190, 114),
        (208, 142),
        (221, 164),
        (223, 178),
        (214, 190),
        (200, 192),
        (186, 186),
        (168, 174),
        (154, 170),
        (142, 174),
        (134, 184),
        (134, 208),
        (146, 262),
    ]
    mane = [
        (140, 44),
        (118, 50),
        (92, 66),
        (70, 84),
        (44, 98),
        (56, 106),
        (36, 128),
        (16, 140),
        (34, 148),
        (18, 172),
        (2, 186),
        (22, 192),
        (8, 226),
        (0, 262),
        (58, 262),
        (66, 208),
        (88, 158),
        (116, 112),
        (140, 84),
    ]
    return (
        ramp("coat", lighter(coat, 0.16), coat, darker(coat, 0.3)),
        f'<path d="M126 70L118 38L134 60Z" fill="{darker(coat, 0.35)}"/>',
        shape(head, "url(#coat)"),
        f'<clipPath id="head">{shape(head, "none")}</clipPath><g clip-path="url(#head)">{markings}</g>',
        (
            '<path d="M134 186C124 190 112 184 108 168C104 150 112 132 124 124" fill="none"'
            f' stroke="{darker(coat, 0.35)}" stroke-width="4" stroke-linecap="round" opacity=".6"/>'
        ),
        shape(
            [(196, 150), (212, 152), (221, 166), (222, 178), (214, 189), (200, 191), (190, 186), (186, 172)],
            darker(coat, 0.5),
            'opacity=".7"',
        ),
        (
            f'<path d="M164 78C178 96 196 122 212 150L204 152C190 128 172 104 158 88Z" fill="#FFF" opacity=".92"/>'
            if blaze
            else ""
        ),
        shape(mane, hair),
        (
            '<path d="M124 62C100 76 80 98 66 120M104 98C78 122 58 150 44 176M78 152C58 180 42 212 34 250"'
            f' fill="none" stroke="{mixed(hair, coat, 0.3)}" stroke-width="3" stroke-linecap="round" opacity=".7"/>'
        ),
        shape([(140, 34), (152, 48), (166, 72), (172, 92), (160, 84), (148, 76), (138, 62)], hair),
        (
            '<path d="M186 108L170 174M132 74C140 90 138 120 126 166M150 164C138 150 132 140 130 128M130 128L177 140"'
            f' fill="none" stroke="{bridle}" stroke-width="5.5" stroke-linecap="round"/><circle cx="173" cy="164" r="7"'
            f' fill="none" stroke="{ring}" stroke-width="4"/>'
        ),
        (
            '<ellipse cx="157" cy="104" rx="8" ry="7" fill="#1A1210" transform="rotate(30 157 104)"/><circle'
            ' cx="159.500" cy="101.500" r="2.400" fill="#FFF"/>'
        ),
        '<ellipse cx="211" cy="168" rx="4" ry="6" fill="#1A1210" transform="rotate(-30 211 168)"/>',
    )


def horse_portrait(coat, hair, ground, *look, **more):
    return svg(
        256,
        256,
        halo("ground", lighter(ground, 0.3), darker(ground, 0.4)),
        plate(0, 0, 256, 256, 0, "url(#ground)"),
        *bust(coat, hair, *look, **more),
    )


# By bloodline: the colour that the server names, coat and hair as the 3D horse has them, and the portrait's own.
COATS = {
    "2B2622": ("#353029", "#15120F", "#A0702C", "blaze", "#A8262B"),
    "6B3A1E": ("#7C4322", "#1D1411", "#3F7F6B", "", "#2B1B12"),
    "9A5226": ("#A5582A", "#6A3216", "#2F5F8C", "blaze", "#3A2214"),
    "4A3020": ("#573826", "#1B120D", "#8C8A3A", "blaze", "#C9A064"),
    "D2A45A": ("#D2A45A", "#F1E6CB", "#7F3B4A", "", "#5B3A26"),
    "8E9296": ("#8E9296", "#4E5054", "#9A4F33", "", "#20262E"),
    "E9E5DC": ("#E9E5DC", "#CFC8BA", "#2C7F8C", "", "#8C2F3F"),
    "8C6A66": ("#8C6A66", "#3A2422", "#3C6E4A", "blaze", "#2B1B12"),
    "B98F4E": ("#B98F4E", "#201812", "#3B4F8F", "", "#5B3A26"),
    "1F2A3A": ("#2C3A4E", "#10151E", "#B0603C", "", "#D8DEE8"),
    "7A2A1C": ("#873020", "#1C100D", "#4F7F96", "blaze", "#22140E"),
    "B5BAC0": ("#B5BAC0", "#ECEEF0", "#5A4498", "", "#2F3F7A"),
}

HORSES = {"default": horse_portrait("#7C8996", "#4C5965", "#3C4C5C", bridle="#33404C")} | {
    f"horse_{line}": horse_portrait(*look) for line, look in enumerate(COATS.values(), 1)
}


# ---- guilds ----


def crest(colour, second, division, emblem, emblem_colour=CREAM):
    outline = "M128 12L226 42V126C226 188 184 224 128 246C72 224 30 188 30 126V42Z"
    field = {
        "plain": "",
        "pale": plate(96, 0, 64, 256, 0, second),
        "halves": plate(128, 0, 128, 256, 0, second),
        "chief": plate(0, 0, 256, 84, 0, second),
        "bend": f'<path d="M0 20L40 -10L256 206V270L220 270Z" fill="{second}"/>',
        "quarters": plate(128, 0, 128, 128, 0, second) + plate(0, 128, 128, 128, 0, second),
        "chevron": f'<path d="M0 196L128 84L256 196V252L128 140L0 252Z" fill="{second}"/>',
    }[division]
    return svg(
        256,
        256,
        ramp("field", lighter(colour, 0.15), darker(colour, 0.3)),
        (
            f'<defs><clipPath id="shield"><path d="{outline}"/></clipPath></defs><g'
            f' clip-path="url(#shield)">{plate(0, 0, 256, 256, 0, "url(#field)")}{field}<path d="M128 0H256V256H128Z"'
            f' fill="#000" opacity=".1"/></g><path d="{outline}" fill="none" stroke="{GOLD}" stroke-width="9"'
            f' stroke-linejoin="round"/><path d="{outline}" fill="none" stroke="#FFF6DC" stroke-width="2.500"'
            ' stroke-linejoin="round" opacity=".8"/>'
        ),
        ink(sized(emblem, 1.78, 131, 124), darker(colour, 0.6)),
        ink(sized(emblem, 1.78, 128, 120), emblem_colour),
    )


GUILDS = {
    "default": crest("#4E6072", "#43525F", "plain", HORSESHOE, "#C4CED6"),
    "guild_1": crest("#B3262B", "#7A1820", "halves", HORSE_HEAD),
    "guild_2": crest("#1F5FA8", "#E8EEF4", "chief", BLOODLINE[10]),
    "guild_3": crest("#2C7A4B", "#1B5A36", "bend", BLOODLINE[7]),
    "guild_4": crest("#4B3A8C", "#6A55B8", "quarters", fill(CROWN)),
    "guild_5": crest("#22303E", "#C9842A", "chevron", BLOODLINE[4]),
    "guild_6": crest("#C9761F", "#A35812", "pale", fill(FLAME)),
    "guild_7": crest("#1E8C94", "#14666E", "halves", BLOODLINE[6]),
    "guild_8": crest("#8C2F63", "#6A1F49", "quarters", BLOODLINE[11]),
}


# ---- the grounds of rows, cards and labels ----


def leaderboard_row(colour, shine):
    return svg(
        1200,
        112,
        ramp("row", lighter(colour, 0.12), darker(colour, 0.45), x2=1, y2=0),
        plate(2, 2, 1196, 108, 18, "url(#row)", f'stroke="{lighter(colour, 0.45)}" stroke-width="2.500"'),
        (
            f'<path d="M20 3H150L100 109H20A17 17 0 0 1 3 92V20A17 17 0 0 1 20 3Z" fill="{lighter(colour, 0.3)}"'
            f' opacity="{shine}"/><path d="M176 3H196L146 109H126Z" fill="{lighter(colour, 0.3)}"'
            f' opacity="{shine * 0.6}"/>'
        ),
    )


RARITY = {
    "COMMON": ("#66757F", 1),
    "RARE": ("#2D7FD8", 2),
    "EPIC": ("#8C46CC", 3),
    "LEGENDARY": ("#D98F1C", 4),
    "MYTHIC": ("#CC2F45", 5),
    "NONE": ("#3A4753", 0),
}


def item_ground(width, height, colour, pips):
    """The glow behind an item; the marks at its foot count the rarity."""
    marks = "".join(
        f'<path d="M{width / 2 + 24 * (i - (pips - 1) / 2)} {height - 25}l8 8l-8 8l-8 -8Z"'
        f' fill="{lighter(colour, 0.65)}"/>'
        for i in range(pips)
    )
    return svg(
        width,
        height,
        halo("glow", lighter(colour, 0.12), darker(colour, 0.72)),
        plate(3, 3, width - 6, height - 6, 22, "url(#glow)", f'stroke="{lighter(colour, 0.3)}" stroke-width="4"'),
        f'<path d="M24 9H{width - 24}" stroke="#FFF" stroke-width="2" opacity=".35"/>',
        marks,
    )


def item_frame(colour, corner):
    """Solid corners for an own horse's items, short ones for another's."""
    w, h, r = 240, 300, 20
    corners = "".join(
        f'<g transform="translate({x} {y}) scale({sx} {sy})"><path d="M5 {5 + corner}V{r + 5}A{r} {r} 0 0 1'
        f' {r + 5} 5H{5 + corner}" fill="none" stroke="{colour}" stroke-width="8" stroke-linecap="round"/></g>'
        for x, y, sx, sy in ((0, 0, 1, 1), (w, 0, -1, 1), (0, h, 1, -1), (w, h, -1, -1))
    )
    return svg(
        w, h, plate(5, 5, w - 10, h - 10, r, "none", f'stroke="{colour}" stroke-width="3" opacity=".55"'), corners
    )


def region_label(colour, glyph):
    return svg(
        480,
        96,
        ramp("label", colour, darker(colour, 0.55), x2=1, y2=0),
        f'<path d="M28 2H478L452 94H2Z" fill="url(#label)" stroke="{lighter(colour, 0.4)}" stroke-width="3"/>',
        f'<g opacity=".3">{ink(sized(glyph, 1.3, 408, 50), "#FFFFFF")}</g>',
    )


PANELS = {
    **{
        f"leaderboard_{place}": leaderboard_row(colour, shine)
        for place, (colour, shine) in enumerate(
            (("#C98F1F", 0.55), ("#8596A5", 0.5), ("#A8643A", 0.5), ("#2C4458", 0.25)), 1
        )
    },
    **{f"shop_item_{name}": item_ground(300, 360, *look) for name, look in RARITY.items()},
    **{f"card_item_{name}": item_ground(240, 300, *look) for name, look in RARITY.items()},
    "weapon_frame_own": item_frame(GOLD, 62),
    "weapon_frame_other": item_frame("#8FB4D0", 26),
    "region_TOKYO": region_label("#B83A3A", REGION["TOKYO"]),
    "region_SEOUL": region_label("#2B63B8", REGION["SEOUL"]),
}


# ---- parts of controls ----


def pill(width, height, colour, rim, radius=None):
    return svg(
        width,
        height,
        ramp("pill", lighter(colour, 0.15), darker(colour, 0.25)),
        plate(2, 2, width - 4, height - 4, radius or height / 2 - 2, "url(#pill)", f'stroke="{rim}" stroke-width="3"'),
    )


def switch(on):
    colour, knob = ("#2E9E75", 88) if on else ("#46545F", 32)
    return svg(
        120,
        64,
        plate(2, 2, 116, 60, 30, colour, f'stroke="{lighter(colour, 0.4)}" stroke-width="3"'),
        f'<circle cx="{knob}" cy="32" r="22" fill="#FFF"/>',
    )


def pair(name, normal, active):
    return {name: normal, f"{name}_active": active}


def field_icon(name, glyph):
    return pair(
        name,
        svg(128, 128, ink(sized(glyph, 1.9, 64, 64), "#9AA8B4")),
        svg(128, 128, ink(sized(glyph, 1.9, 64, 64), GOLD)),
    )


def rays(reach, colour):
    """Light that streams from behind what is celebrated."""
    beams = "".join(
        f'<path d="M0 0 L{-reach} {-reach / 14} L{-reach} {reach / 14}Z" transform="rotate({turn})"/>' for turn in range(0, 360, 20)
    )
    return (
        f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="{-reach} {-reach} {2 * reach} {2 * reach}" width="{reach}" height="{reach}">'
        f'<radialGradient id="fade" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="{reach}"><stop stop-color="{colour}" stop-opacity=".55"/>'
        f'<stop offset="1" stop-color="{colour}" stop-opacity="0"/></radialGradient><g fill="url(#fade)">{beams}</g></svg>'
    )


CONTROLS = {
    **field_icon("Person", INTERFACE["user"]),
    **field_icon("Lock", INTERFACE["lock"]),
    **field_icon("Email", INTERFACE["mail"]),
    **pair("InputLine", svg(480, 8, plate(0, 3, 480, 2, 1, "#7C8A96")), svg(480, 8, plate(0, 1, 480, 6, 3, GOLD))),
    **pair("ClassButton", pill(160, 72, "#2A3C4C", "#5C7183", 16), pill(160, 72, "#D98F1C", "#FFE3A3", 16)),
    **pair("ButonLeaderHighLight", pill(320, 96, "#22323F", "#4A5E6E", 18), pill(320, 96, "#C9811A", "#FFE3A3", 18)),
    **pair("Switch", switch(False), switch(True)),
    "Time_open": pill(240, 64, "#C9811A", "#FFD890"),
    "Live_label": pill(240, 64, "#D22F35", "#FFB0A6"),
    "Trans": svg(4, 4),
    "Rays": rays(850, GOLD),
}
