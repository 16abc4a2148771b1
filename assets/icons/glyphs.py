"""The drawings that every icon is made of.

A glyph is SVG markup on a 64 x 64 grid, drawn in "currentColor" with round
strokes of one width; its quieter half is the same colour at SOFT opacity.
"""
from math import cos, pi, sin

STROKE = 5
SOFT = 0.42
INK = "#10202E"  # for what is drawn on top of a glyph


def mixed(colour, other, share):
    """The colour with a share of another in it."""
    pair = [[int(c[i : i + 2], 16) for i in (1, 3, 5)] for c in (colour, other)]
    return "#" + "".join(f"{round(a + (b - a) * share):02X}" for a, b in zip(*pair))


def line(path, width=STROKE, opacity=1):
    return (
        f'<path d="{path}" fill="none" stroke="currentColor" stroke-width="{width}" '
        f'stroke-linecap="round" stroke-linejoin="round" opacity="{opacity}"/>'
    )


def fill(path, opacity=1):
    return f'<path d="{path}" fill="currentColor" fill-rule="evenodd" opacity="{opacity}"/>'


def dot(x, y, r, opacity=1):
    return f'<circle cx="{x}" cy="{y}" r="{r}" fill="currentColor" opacity="{opacity}"/>'


def ring(x, y, r, width=STROKE, opacity=1):
    return (
        f'<circle cx="{x}" cy="{y}" r="{r}" fill="none" stroke="currentColor" '
        f'stroke-width="{width}" opacity="{opacity}"/>'
    )


def box(x, y, w, h, r=4, opacity=1):
    return f'<rect x="{x}" y="{y}" width="{w}" height="{h}" rx="{r}" fill="currentColor" opacity="{opacity}"/>'


def frame(x, y, w, h, r=6, width=STROKE):
    return (
        f'<rect x="{x}" y="{y}" width="{w}" height="{h}" rx="{r}" fill="none" '
        f'stroke="currentColor" stroke-width="{width}"/>'
    )


def turned(markup, degrees, x=32, y=32):
    return f'<g transform="rotate({degrees} {x} {y})">{markup}</g>'


def sized(markup, scale, x=32, y=32):
    """The markup scaled about the grid's middle, which then lies at x, y."""
    return f'<g transform="translate({x} {y}) scale({scale}) translate(-32 -32)">{markup}</g>'


def polygon(corners, radius, start=-90, x=32, y=32):
    """The path of a regular polygon, its first corner at the top."""
    points = [
        (
            x + radius * cos((start + 360 * i / corners) * pi / 180),
            y + radius * sin((start + 360 * i / corners) * pi / 180),
        )
        for i in range(corners)
    ]
    return "M" + "L".join(f"{px:.2f} {py:.2f}" for px, py in points) + "Z"


def star(points, outer, inner, x=32, y=32):
    corners = []
    for i in range(points * 2):
        r, angle = (inner if i % 2 else outer), (-90 + 180 * i / points) * pi / 180
        corners.append(f"{x + r * cos(angle):.2f} {y + r * sin(angle):.2f}")
    return "M" + "L".join(corners) + "Z"


def rays(count, inner, outer, width=STROKE, x=32, y=32):
    return "".join(turned(line(f"M{x} {y - inner}V{y - outer}", width), 360 * i / count, x, y) for i in range(count))


SLASH = line("M10 10L54 54")
CHEVRON = line("M24 12L44 32L24 52", 7)
BOLT = "M37 4L13 36H29L25 60L51 26H34Z"
CLOUD = "M18 48A11 11 0 0 1 17 26A16 16 0 0 1 47 23A12.5 12.5 0 0 1 46 48Z"
MOON = "M38 8A25 25 0 1 0 56 42A21 21 0 0 1 38 8Z"
HEART = "M32 56C8 40 6 26 9 19C14 7 28 9 32 20C36 9 50 7 55 19C58 26 56 40 32 56Z"
FLAME = "M33 4C36 16 52 22 52 40A20 20 0 0 1 12 40C12 30 18 26 20 17C25 20 27 24 27 28C32 22 34 14 33 4Z"
DROP = "M32 5C40 17 51 28 51 40A19 19 0 0 1 13 40C13 28 24 17 32 5Z"
SHIELD = "M32 5L55 13V31C55 45 45 54 32 60C19 54 9 45 9 31V13Z"
CROWN = "M8 18L20 29L32 10L44 29L56 18L51 48H13Z"
PERSON = dot(32, 20, 12) + fill("M8 58C8 44 18 37 32 37C46 37 56 44 56 58Z")
HORSE_HEAD = fill(
    "M7 60C7 39 14 23 27 15C27 10 28 6 31 3C34 6 36 9 37 13C42 15 45 19 48 25L57 38"
    "C59 41 59 44 57 46C54 50 50 50 47 47C44 45 41 45 38 45C35 46 34 48 35 51L39 60Z"
    "M40.5 21.5A2.6 2.6 0 1 0 40.6 26.7A2.6 2.6 0 1 0 40.5 21.5Z"
)
HORSESHOE = line("M17 56C9 44 8 8 32 8C56 8 55 44 47 56", 9)
CUP = (
    fill("M17 7H47V22C47 34 41 40 32 40C23 40 17 34 17 22Z")
    + line("M17 12H8C8 24 12 28 19 29M47 12H56C56 24 52 28 45 29", 4)
    + fill("M28 38H36V48H28Z")
    + box(18, 48, 28, 9, 3)
)
BOTTLE = (
    box(23, 4, 18, 9, 3)
    + fill("M25 15H39V22L50 44C54 53 50 60 42 60H22C14 60 10 53 14 44L25 22Z", SOFT)
    + fill("M18 42H46L50 48C53 55 49 60 42 60H22C15 60 11 55 14 48Z")
)
NEW = (
    fill(star(12, 31, 24.5))
    + f'<g color="{INK}">'
    + line("M14 39V26L22 39V26M34 26H27V39H34M27 32.5H33M38 26L41 39L45 29L49 39L52 26", 3.4)
    + "</g>"
)
GATE = line("M8 56V14H56V56M24 14V56M40 14V56", 5) + line("M8 28H56", 4, SOFT)
GRASS = line(
    "M12 54C13 40 10 32 6 24M24 54C25 34 22 22 18 12M36 54C35 36 38 22 44 10M48 54C48 42 52 32 58 26", 5.5
) + line("M6 56H58", 5, SOFT)

INTERFACE = {
    # ways through the game
    "back": line("M58 32H10M28 12L8 32L28 52", 7),
    "close": line("M14 14L50 50M50 14L14 50", 7),
    "menu": line("M10 16H54M10 32H54M10 48H54", 7),
    "arrow_left": turned(CHEVRON, 180),
    "arrow_right": CHEVRON,
    "arrow_up": turned(CHEVRON, -90),
    "arrow_down": turned(CHEVRON, 90),
    "logout": line("M34 8H16A6 6 0 0 0 10 14V50A6 6 0 0 0 16 56H34M26 32H56M44 19L57 32L44 45", 6),
    # actions
    "search": ring(27, 27, 18, 6.5) + line("M41 41L56 56", 8),
    "filter": line("M8 16H56M8 32H56M8 48H56", 4.5, SOFT) + dot(42, 16, 7) + dot(20, 32, 7) + dot(36, 48, 7),
    "settings": "".join(turned(box(26, 3, 12, 14, 3), 45 * i) for i in range(8)) + ring(32, 32, 15, 11),
    "refresh": line("M53 26A22 22 0 0 0 13 22M11 38A22 22 0 0 0 51 42", 6) + fill(
        "M8 8L10 27L28 23ZM56 56L54 37L36 41Z"
    ),
    "plus": line("M32 10V54M10 32H54", 8),
    "minus": line("M10 32H54", 8),
    "edit": fill("M42 8L56 22L24 54L8 57L11 41Z") + line("M35 15L49 29", 3, 0),
    "trash": line("M8 16H56M24 14V7H40V14", 5) + fill("M13 22H51L48 58H16ZM25 29V50H29V29ZM35 29V50H39V29Z"),
    "swap": line("M8 22H54M42 9L55 22L42 35", 6) + line("M56 44H10M22 31L9 44L22 57", 6, 0.6),
    "upload": line("M32 42V8M18 21L32 7L46 21", 6) + line("M8 46V56H56V46", 6, 0.7),
    "camera": fill("M6 18H19L24 9H40L45 18H58V54H6ZM32 24A12 12 0 1 0 32 48A12 12 0 1 0 32 24Z") + dot(32, 36, 7),
    "picture": frame(6, 10, 52, 44) + dot(21, 24, 5) + fill("M12 49L27 33L36 42L43 35L52 45V49Z"),
    # states
    "check": line("M9 34L25 50L55 15", 9),
    "warning": fill(
        "M32 5C34 5 36 6 37 8L60 50C62 54 60 58 55 58H9C4 58 2 54 4 50L27 8C28 6 30 5 32 5Z"
        "M28 21L29.5 40H34.5L36 21ZM32 44A3.7 3.7 0 1 0 32 51.4A3.7 3.7 0 1 0 32 44Z"
    ),
    "lock": line("M20 28V20A12 12 0 0 1 44 20V28", 6) + fill(
        "M15 27H49A4 4 0 0 1 53 31V54A4 4 0 0 1 49 58H15A4 4 0 0 1 11 54V31A4 4 0 0 1 15 27Z"
        "M32 35A5 5 0 0 0 29.5 44V50H34.5V44A5 5 0 0 0 32 35Z"
    ),
    "eye": line("M4 32C14 15 24 12 32 12C40 12 50 15 60 32C50 49 40 52 32 52C24 52 14 49 4 32Z") + dot(32, 32, 9),
    "eye_off": (
        line("M4 32C14 15 24 12 32 12C40 12 50 15 60 32C50 49 40 52 32 52C24 52 14 49 4 32Z", 5, SOFT)
        + dot(32, 32, 9, SOFT)
        + SLASH
    ),
    "ban": ring(32, 32, 25, 6.5) + line("M15 15L49 49", 6.5),
    "loading": ring(32, 32, 24, 7, 0.22) + line("M32 8A24 24 0 0 1 56 32", 7),
    "star": fill(star(5, 29, 12.5, 32, 34)),
    # sound and notices
    "sound": fill("M6 24H18L34 10V54L18 40H6Z") + line("M43 23A13 13 0 0 1 43 41") + line("M50 13A26 26 0 0 1 50 51", 5, SOFT),
    "music": line("M24 48V14L52 8V42", 5.5) + dot(17, 49, 8.5) + dot(45, 43, 8.5) + line("M24 24L52 18", 4, SOFT),
    "music_off": line("M24 48V14L52 8V42", 5.5, SOFT) + dot(17, 49, 8.5, SOFT) + dot(45, 43, 8.5, SOFT) + SLASH,
    "bell": fill(
        "M32 4A5 5 0 0 1 37 9C47 12 50 20 50 30C50 40 53 43 57 48H7C11 43 14 40 14 30C14 20 17 12 27 9A5 5 0 0 1 32 4Z"
    ) + fill("M24 52H40A8 8 0 0 1 24 52Z"),
    "mail": frame(5, 12, 54, 40) + line("M8 16L32 36L56 16"),
    "mail_open": line("M5 26L32 6L59 26V56H5Z") + line("M6 28L32 44L58 28"),
    # people, horses, races
    "user": PERSON,
    "users": f'<g opacity="{SOFT + 0.1}">' + sized(PERSON, 0.72, 46, 30) + "</g>" + sized(PERSON, 0.82, 24, 36),
    "horse": HORSE_HEAD,
    "horseshoe": HORSESHOE,
    "gate": GATE,
    "trophy": CUP,
    "crown": fill(CROWN) + box(13, 51, 38, 6, 2),
    "guild": fill(SHIELD + star(5, 15, 6.5, 32, 32)),
    "finish": (
        line("M12 6V59")
        + frame(14, 8, 42, 30, 2, 4)
        + "".join(box(16 + 10 * x, 10 + 9 * y, 10, 9, 0) for x in range(4) for y in range(3) if (x + y) % 2 == 0)
    ),
    "ranking": (
        box(5, 32, 16, 26, 2, 0.65)
        + box(24, 18, 16, 40, 2)
        + box(43, 40, 16, 18, 2, 0.5)
        + fill(star(5, 8, 3.4, 32, 9))
    ),
    "statistics": line("M8 8V56H58", 5, SOFT) + line("M16 44L28 30L38 38L55 14", 6),
    "history": line("M12 20A24 24 0 1 1 9 38M8 8L11 22L25 20", 5.5) + line("M33 19V34L43 40", 5.5),
    "calendar": (
        frame(7, 12, 50, 45)
        + box(7, 12, 50, 14, 4)
        + line("M20 6V16M44 6V16", 5.5)
        + "".join(dot(19 + 13 * x, 36 + 11 * y, 3.2) for x in range(3) for y in range(2))
    ),
    "clock": ring(32, 32, 25, 5.5) + line("M32 17V33L43 40", 5.5),
    "play": fill("M16 9C16 6 18 5 21 7L53 28C56 30 56 34 53 36L21 57C18 59 16 58 16 55Z"),
    "skip": fill("M5 12L29 32L5 52ZM29 12L53 32L29 52Z") + box(53, 12, 6, 40, 2),
    "video": fill("M8 14H40A4 4 0 0 1 44 18V27L58 17V47L44 37V46A4 4 0 0 1 40 50H8A4 4 0 0 1 4 46V18A4 4 0 0 1 8 14Z"),
    # goods and money
    "shop": line("M4 9H13L21 41H48L56 18H16", 5.5) + dot(25, 53, 5.5) + dot(45, 53, 5.5),
    "bag": line("M21 22V16A11 11 0 0 1 43 16V22", 5.5) + fill(
        "M10 20H54L58 59H6ZM21 27A3 3 0 1 0 21 33A3 3 0 1 0 21 27ZM43 27A3 3 0 1 0 43 33A3 3 0 1 0 43 27Z"
    ),
    "gift": (
        box(5, 18, 54, 13, 3)
        + fill("M10 34H29V59H10ZM35 34H54V59H35Z", 0.75)
        + line("M32 17C20 17 16 4 24 5C29 6 31 12 32 17C33 12 35 6 40 5C48 4 44 17 32 17", 4.5)
    ),
    "vault": frame(6, 7, 52, 46, 6) + ring(32, 30, 11) + rays(4, 8, 15, 4, 32, 30) + line("M15 57V60M49 57V60", 6),
    "percent": ring(18, 18, 9, 6) + ring(46, 46, 9, 6) + line("M52 10L12 54", 6),
    "handshake": line("M4 18L16 14L32 22L48 14L60 18V40L52 42L36 56L30 56L12 42L4 40Z", 4.5) + line(
        "M32 22L22 32C26 38 32 36 37 30L50 42", 4.5
    ),
    "energy": fill(BOLT),
    "wallet": fill(
        "M10 10H48V17H12V20H56A4 4 0 0 1 60 24V52A4 4 0 0 1 56 56H10A6 6 0 0 1 4 50V16A6 6 0 0 1 10 10Z"
        "M46 33A5 5 0 1 0 46 43A5 5 0 1 0 46 33Z"
    ),
}

REGION = {
    "TOKYO": fill("M29 14L32 3L35 14L39 30H25ZM24 33H40L49 60H41L38 51A7 7 0 0 0 26 51L23 60H15Z"),
    "SEOUL": fill(
        "M3 24C15 22 22 16 25 8H39C42 16 49 22 61 24L58 30H6ZM12 33H52V39H12ZM12 42H52V58H39V52A7 7 0 0 0 25 52V58H12Z"
    ),
}

GENDER = {
    "MALE": ring(25, 39, 17, 7.5) + line("M38 26L56 8M40 8H56V24", 7.5),
    "FEMALE": ring(32, 23, 17, 7.5) + line("M32 41V60M21 51H43", 7.5),
}

BLOODLINE = {
    1: fill(CROWN) + box(13, 51, 38, 6, 2),
    2: dot(32, 32, 13) + rays(8, 19, 28, 5.5),
    3: fill(MOON),
    4: fill(star(4, 30, 10)),
    5: fill(FLAME),
    6: line("M5 20C14 10 22 10 32 20C42 30 50 30 59 20M5 42C14 32 22 32 32 42C42 52 50 52 59 42", 7.5),
    7: fill("M54 6C58 34 46 54 22 52C14 40 22 14 54 6Z") + line("M10 59L24 46", 6),
    8: fill(BOLT),
    9: fill("M3 55L24 14L35 35L42 24L61 55Z"),
    10: fill(
        "M4 50C8 22 30 8 60 8C58 18 50 22 42 23C48 25 50 26 52 26C46 34 38 36 30 36C34 38 37 39 40 40C30 50 16 52 4 50Z"
    ),
    11: "".join(turned('<ellipse cx="32" cy="15" rx="9" ry="13" fill="currentColor"/>', 72 * i) for i in range(5)),
    12: fill("M18 8H46L60 25L32 58L4 25ZM22 25L32 46L42 25Z"),
}

CHARACTERISTIC = {
    "char_01": fill(
        "M14 4H50V10C50 22 38 26 36 32C38 38 50 42 50 54V60H14V54C14 42 26 38 28 32C26 26 14 22 14 10Z"
        "M22 54H42C41 48 36 46 32 44C28 46 23 48 22 54Z"
    ),
    "char_02": line("M5 24C13 16 20 16 28 24C36 32 44 32 59 20M5 44C13 36 20 36 28 44C36 52 44 52 59 40", 7),
    "char_03": fill(star(8, 30, 14)),
    "char_04": line("M10 10L50 50M54 10L14 50", 7) + line("M38 54L54 38M26 54L10 38", 6),
    "char_05": fill(DROP + "M22 38A11 11 0 0 0 33 50V45A7 7 0 0 1 27 38Z"),
    "char_06": fill(HEART),
}


def run_type(place):
    """Four horses in a row, running to the right; the arrow is where this one likes to run."""
    return "".join(
        fill(f"M{x - 9} 15L{x + 10} 32L{x - 9} 49L{x - 2} 32Z") if i == place else dot(x, 32, 4, 0.6)
        for i, x in enumerate((50, 37, 24, 11), 1)
    )


RUN_TYPE = {f"rt_0{place}": run_type(place) for place in (1, 2, 3, 4)}

ABILITY = {
    "TURF": GRASS,
    "DIRT": (
        fill("M3 54C9 34 22 40 27 26C31 16 39 18 42 28C46 40 56 38 61 54Z")
        + dot(14, 22, 4.5)
        + dot(27, 11, 3.5)
        + dot(50, 15, 5)
    ),
    "SHORT": (
        line("M8 48H56", 5, SOFT) + line("M8 40V56M24 40V56", 6) + line("M8 48H24", 6) + fill("M10 8L26 20L10 32Z")
    ),
    "MEDIUM": (
        line("M8 48H56", 5, SOFT)
        + line("M8 40V56M40 40V56", 6)
        + line("M8 48H40", 6)
        + fill("M10 8L26 20L10 32ZM26 8L42 20L26 32Z")
    ),
    "LONG": line("M8 48H56M8 40V56M56 40V56", 6) + fill("M10 8L26 20L10 32ZM26 8L42 20L26 32ZM42 8L58 20L42 32Z"),
}

STATS = {
    "SPEED": line("M8 48A27 27 0 1 1 56 48", 6.5) + line("M32 42L45 24", 6.5) + dot(32, 42, 6.5),
    "STAMINA": fill(HEART + "M12 30H23L27 22L34 41L39 30H52V34H41L34 49L27 32L25 34H12Z"),
    "IQ": (
        fill("M32 4A21 21 0 0 1 53 25C53 35 44 38 44 46H20C20 38 11 35 11 25A21 21 0 0 1 32 4Z")
        + box(21, 49, 22, 5, 2)
        + box(25, 56, 14, 5, 2)
    ),
    "SPIRIT": fill(FLAME + "M32 36C34 42 40 43 40 49A8 8 0 0 1 24 49C24 43 30 42 32 36Z"),
    "MUSCLE": (
        line("M16 32H48", 8)
        + box(10, 14, 11, 36, 3)
        + box(43, 14, 11, 36, 3)
        + box(3, 22, 6, 20, 2)
        + box(55, 22, 6, 20, 2)
    ),
    "AGILITY": line("M8 52L24 38L18 26L40 12M40 12H26M40 12V26", 7) + line("M36 54H56M44 42H56", 5.5, 0.6),
}

BODY_PART = {
    "HEAD": (
        fill("M27 13C21 4 12 1 3 3C9 6 12 9 13 13L5 13C11 16 15 20 17 24C20 20 23 17 27 15Z")  # a crest
        + HORSE_HEAD
        + f'<g color="{INK}">{line("M30 17C28 29 36 37 47 40L58 41M47 40L44 46", 3)}</g>'  # the edge of the helm
    ),
    "BODY": (
        fill("M11 6L23 13Q32 18 41 13L53 6L61 23L52 30V50Q32 64 12 50V30L3 23Z")
        + f'<g color="{INK}">{line("M32 18V56M17 32Q24 37 32 37Q40 37 47 32", 3)}</g>'
    ),
    "LEG": (
        fill("M22 2H41L39 25Q45 31 42 38L51 47H28L23 38Q19 31 24 25Z")
        + fill("M26 50H52L59 62H20Z")
        + f'<g color="{INK}">{line("M23 10H40M24 19H39", 3)}</g>'
    ),
    "SKIN": (
        fill(
            "M13 5L23 12Q32 15 41 12L51 5L60 16L50 24Q47 32 50 40L60 50L50 59L41 52Q35 52 32 61Q29 52 23 52L14 59L4"
            " 50L14 40Q17 32 14 24L4 16Z"
        )
        + f'<g color="{INK}">{dot(25, 27, 5) + dot(39, 24, 3.5) + dot(37, 40, 5.5) + dot(23, 42, 3)}</g>'
    ),
    "ARMOR": fill(SHIELD + "M29 14V48L32 50L35 48V14Z"),
}

BOOSTER = {
    "STATS": BOTTLE + f'<g color="{INK}">{line("M32 40V55M25 46L32 39L39 46", 5)}</g>',
    "ABILITY": BOTTLE + f'<g color="{INK}">{fill(star(5, 9.5, 4.2, 32, 49))}</g>',
    "ENERGY": BOTTLE + f'<g color="{INK}">{sized(fill(BOLT), 0.36, 32, 48)}</g>',
    "DOPING": (
        line("M44 6L58 20M51 13L42 22", 6)
        + line("M30 14L50 34", 6)
        + fill("M34 20L44 30L22 52L12 42Z")
        + line("M15 49L6 58", 5)
    ),
    "PLUS": line("M32 12V52M12 32H52", 10),
}

RACE_FACTOR = {
    "Field": GRASS,
    "Distance": (
        line("M7 44H57M7 34V54M57 34V54", 6) + line("M19 40V44M32 38V44M45 40V44", 4) + fill("M24 6L44 17L24 28Z")
    ),
    "Weather": sized(dot(32, 32, 12) + rays(8, 18, 26, 5), 0.75, 43, 21) + sized(fill(CLOUD), 0.95, 30, 40),
    "Characteristic": fill(HEART),
    "Attribute": line(polygon(6, 27), 5) + fill("M32 12L47 26L42 42L32 50L15 40L20 24Z", 0.8),
    "Doping": BOOSTER["DOPING"],
    "Armor": BODY_PART["ARMOR"],
    "Skin": BODY_PART["SKIN"],
}

GUILD_STATUS = {
    "IN_FARM": fill("M4 26L32 6L60 26L56 32L52 29V58H12V29L8 32ZM24 38V58H40V38Z") + line(
        "M24 38L40 58M40 38L24 58", 3.5
    ),
    "GUILD_FARM": fill(SHIELD + "M17 29L32 17L47 29V32H44V46H20V32H17Z"),
    "ON_MARKET": fill(
        "M30 5H56A3 3 0 0 1 59 8V34L34 59C32 61 29 61 27 59L5 37C3 35 3 32 5 30ZM47 12A5 5 0 1 0 47 22A5 5 0 1 0 47 12Z"
    ),
    "RENTING": ring(20, 22, 13, 8) + line("M30 32L55 57M44 46L52 38M52 54L58 48", 7),
}
