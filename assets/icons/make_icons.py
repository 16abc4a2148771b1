#!/usr/bin/python3
"""Draws every icon of the game (needs python3-pil and librsvg2-bin).

    assets/icons/make_icons.py

Each group below is a folder of PNG files named after the codes of the game,
and overview.jpg shows them all. A family is known by the shape of its tile,
its members by their drawing; no two differ by colour alone.
"""
import io
import json
import subprocess
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path

from PIL import Image, ImageDraw, ImageFont

from glyphs import *

HERE = Path(__file__).parent
SIZE = 160  # sharp up to 128 units on a phone, small enough to ship

WHITE, DARK = "#FFFFFF", INK


# ---- the parts that icons share ----


def svg(body, width=64, height=64):
    return f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {width} {height}">{body}</svg>'


def tinted(glyph, colour=WHITE):
    return f'<g color="{colour}">{glyph}</g>'


def plain(glyph, colour=WHITE):
    return svg(tinted(sized(glyph, 0.94), colour))


def shaded(path, colour, rim=None, rim_width=3):
    """A solid shape lit from above, with a rim that stands out on a dark screen."""
    rim = rim or mixed(colour, WHITE, 0.55)
    return (
        '<defs><linearGradient id="g" x1="0" y1="0" x2="0" y2="1">'
        f'<stop offset="0" stop-color="{mixed(colour, WHITE, 0.18)}"/>'
        f'<stop offset="1" stop-color="{mixed(colour, DARK, 0.35)}"/></linearGradient></defs>'
        f'<path d="{path}" fill="url(#g)" stroke="{rim}" stroke-width="{rim_width}" stroke-linejoin="round"/>'
    )


CIRCLE = "M32 3A29 29 0 1 1 31.9 3Z"
TILE = "M16 3H48A13 13 0 0 1 61 16V48A13 13 0 0 1 48 61H16A13 13 0 0 1 3 48V16A13 13 0 0 1 16 3Z"
HEXAGON = polygon(6, 30)
OCTAGON = polygon(8, 30.5, -67.5)
SHIELD_TILE = "M32 2.5L58 10V32C58 47 46 56 32 61.5C18 56 6 47 6 32V10Z"
TICKET = (
    "M6 12H58A3 3 0 0 1 61 15V25A7 7 0 0 0 61 39V49A3 3 0 0 1 58 52H6"
    "A3 3 0 0 1 3 49V39A7 7 0 0 0 3 25V15A3 3 0 0 1 6 12Z"
)


def badge(path, colour, glyph, scale=0.6, y=32, ink=WHITE):
    return svg(shaded(path, colour) + tinted(sized(glyph, scale, 32, y), ink))


# ---- the groups ----


def coin(outline, inner, colour, mark, ink):
    """Money: an outline, an inner edge and a mark, all three its own. A dark edge sets it off from gold buttons."""
    return svg(sized(
        f'<path d="{outline}" fill="none" stroke="{mixed(colour, DARK, 0.92)}" stroke-width="13" stroke-linejoin="round"/>'
        + shaded(outline, colour, mixed(colour, WHITE, 0.6), 3)
        + f'<path d="{inner}" fill="{mixed(colour, WHITE, 0.3)}" stroke="{mixed(colour, DARK, 0.45)}" '
        'stroke-width="1.6" stroke-linejoin="round"/>'
        + tinted(mark, ink),
        0.88,
    ))


def currencies():
    round_inner = "M32 10A22 22 0 1 1 31.9 10Z"
    t_mark = fill("M18 18H46V27H37V48H27V27H18Z")
    return {
        "ORVA_NEW": coin(CIRCLE, round_inner, "#F2A91C", sized(HORSESHOE, 0.56), "#6B3D00"),
        "TALIN_NEW": coin(HEXAGON, polygon(6, 22), "#7FB4DE", sized(t_mark, 0.82), "#17385A"),
        "ZOMI": svg(
            shaded("M18 6H46L61 24L32 61L3 24Z", "#17A673", "#A8F5D3")
            + '<path d="M18 6L22 24L32 61L42 24L46 6M3 24H61M22 24L32 6L42 24" fill="none" '
            'stroke="#D8FFEF" stroke-width="2" stroke-linejoin="round" opacity=".85"/>'
            '<path d="M22 24H42L32 61Z" fill="#FFFFFF" opacity=".22"/>'
        ),
        "SEKO": coin(
            polygon(4, 30),
            polygon(4, 21),
            "#9A5BE0",
            line("M40 24C36 20 25 20 25 27C25 34 39 30 39 37C39 44 28 44 24 40", 5),
            "#FFFFFF",
        ),
        "ORVA": svg(
            shaded(CIRCLE + "M24 24V40H40V24Z", "#A9683A", "#E6B58E").replace("<path", '<path fill-rule="evenodd"')
            + tinted(line("M32 10V16M32 48V54M10 32H16M48 32H54", 4), "#FBE3CF")
        ),
        "TALIN": coin("M32 4L61 56H3Z", "M32 18L49 49H15Z", "#6F7F8E", sized(t_mark, 0.52, 32, 39), "#16222E"),
    }


def rarities():
    """The rarer, the more points the shape has."""

    def gem(path, colour, pips):
        marks = "".join(dot(32 + 9 * (i - (pips - 1) / 2), 32, 3.4) for i in range(pips))
        return svg(shaded(path, colour) + tinted(marks))

    return {
        "COMMON": gem(CIRCLE, "#7C8B99", 1),
        "RARE": gem(polygon(4, 30), "#2D86E0", 2),
        "EPIC": gem(HEXAGON, "#9B4DDB", 3),
        "LEGENDARY": svg(shaded(star(5, 31, 16, 32, 34), "#F0A020") + tinted(sized(fill(CROWN), 0.34, 32, 34))),
        "MYTHIC": svg(shaded(star(8, 31, 21), "#E0344B", "#FFD27A") + tinted(sized(fill(FLAME), 0.46, 32, 31))),
        "NONE": svg(tinted(ring(32, 32, 24, 4, 0.6) + line("M22 32H42", 5, 0.6))),
    }


def classes():
    """The number is written on top by the game; the better the class, the more wings it has."""
    colours = ("#E2A21B", "#B9C4CE", "#C07A45", "#3E8BD8", "#2FA58B", "#7D68C9", "#6B7885")
    result = {}
    for number, colour in enumerate(colours, 1):
        feathers = "".join(
            f"M{18 - i} {20 + 10 * i}L{3 + 3 * i} {11 + 10 * i}M{46 + i} {20 + 10 * i}L{61 - 3 * i} {11 + 10 * i}"
            for i in range((8 - number) // 2)
        )
        shield = f'<g transform="translate(32 33) scale(.7 .88) translate(-32 -32)">{shaded(SHIELD_TILE, colour)}</g>'
        crown = tinted(sized(fill(CROWN), 0.3, 32, 6), "#FFE08A") if number == 1 else ""
        result[f"Class_{number}"] = svg(tinted(line(feathers, 6.5), mixed(colour, WHITE, 0.35)) + shield + crown)
    result["FreeStyle"] = badge(
        SHIELD_TILE,
        "#23A2B8",
        fill("M4 40C16 6 30 10 32 30C34 50 48 54 60 24C58 60 30 66 26 38C24 24 14 24 4 40Z"),
        0.62,
        31,
    )
    return result


def regions():
    """Small flags of the two cities, in our own colours."""
    cloth = "M6 10H58A3 3 0 0 1 61 13V51A3 3 0 0 1 58 54H6A3 3 0 0 1 3 51V13A3 3 0 0 1 6 10Z"
    return {
        "TOKYO": svg(
            shaded(cloth, "#D8433F")
            + '<circle cx="32" cy="32" r="17" fill="#FFF4E6"/>'
            + tinted(sized(REGION["TOKYO"], 0.44, 32, 32), "#B3262B")
        ),
        "SEOUL": svg(
            shaded(cloth, "#2B63B8")
            + '<path d="M4.5 40H59.5V52.5H4.5Z" fill="#F4F7FB"/>'
            + tinted(sized(REGION["SEOUL"], 0.52, 32, 29), "#FFFFFF")
        ),
    }


def weather_layers():
    """The parts that the animated icons of WeatherData.json are made of."""
    sun = '<circle cx="32" cy="32" r="13" fill="#FFC93C" stroke="#FFE9A8" stroke-width="2.5"/>'
    beams = tinted(rays(8, 20, 28, 5), "#FFC93C")
    moon = f'<path d="{MOON}" fill="#C9D8FF" stroke="#FFFFFF" stroke-width="2"/>'
    stars = tinted(
        fill(star(4, 7, 2.4, 50, 14)) + fill(star(4, 5, 1.8, 58, 30)) + fill(star(4, 5, 1.8, 38, 24)), "#FFF3C4"
    )

    def cloud(colour):
        return f'<path d="{CLOUD}" fill="{colour}" stroke="{mixed(colour, WHITE, 0.7)}" stroke-width="2.5"/>'

    flake = rays(6, 0, 6, 2.6)
    return {
        "sun": sun,
        "sun_rays": beams,
        "moon": moon,
        "stars": stars,
        "cloud": cloud("#DCE6EF"),
        "cloud_dark": cloud("#7688A0"),
        "rain": tinted(line("M20 46L16 58M33 46L29 58M46 46L42 58", 4.5), "#58B4FF"),
        "bolt": '<path d="M36 32L22 50H31L27 63L44 44H34Z" fill="#FFD43B" stroke="#FFF3BF" stroke-width="1.5"/>',
        "snow": tinted(
            "".join(
                f'<g transform="translate({x - 32} {y - 32})">{flake}</g>' for x, y in ((17, 51), (32, 56), (47, 51))
            ),
            "#E7F6FF",
        ),
        "fog": tinted(line("M8 34H50M14 44H58M8 54H46", 5.5), "#B9C7D4"),
        "wind": tinted(
            line("M4 26H38A8 8 0 1 0 30 18M4 38H50A8 8 0 1 1 42 46M4 49H26A6 6 0 1 1 20 55", 5.5), "#A9E1E8"
        ),
    }


def weather():
    """The still icons: the animated ones of WeatherData.json at rest."""
    layers = weather_layers()
    table = json.loads((HERE.parent / "Datas" / "WeatherData.json").read_text())["Data"]
    return {
        name: svg(
            "".join(
                sized(layers[Path(part["sprite"]).stem], part["scale"], 32 + part["x"], 32 + part["y"])
                for part in asset["weatherIconAnim"]["iconAnimData"]["animation"]
            )
        )
        for name, asset in table.items()
        if name != "default"
    }


def race_factors():
    on = {kind: badge(OCTAGON, "#1E9E6A", glyph, 0.56) for kind, glyph in RACE_FACTOR.items()}
    off = {
        f"{kind}_off": svg(
            shaded(OCTAGON, "#3A4754", "#8C98A4")
            + tinted(sized(glyph, 0.56), "#9AA6B2")
            + tinted(line("M13 51L51 13", 5), "#FF7A6B")
        )
        for kind, glyph in RACE_FACTOR.items()
    }
    return on | off


def statuses():
    farm = dict(zip(GUILD_STATUS, ("#3D7CC9", "#2E9E75", "#D98A1F", "#9B59C9")))
    icons = {name: badge(TILE, farm[name], glyph, 0.66) for name, glyph in GUILD_STATUS.items()}
    race = {
        "OPEN": ("#2E9E75", GATE),
        "SCHEDULING": ("#3D7CC9", INTERFACE["calendar"]),
        "RESULT": ("#7A6BD0", CUP),
    }
    icons |= {name: badge(CIRCLE, colour, glyph, 0.58) for name, (colour, glyph) in race.items()}
    icons["vip_pass"] = badge(TICKET, "#B9841A", fill(CROWN), 0.5)
    icons["new_record"] = svg(tinted(NEW, "#FF5A4E"))
    icons["doping"] = badge(CIRCLE, "#D0338F", BOOSTER["DOPING"], 0.58)
    icons["jackpot"] = badge(star(12, 31, 26), "#E8A106", CUP, 0.5)
    icons["online"] = svg(shaded("M32 16A16 16 0 1 1 31.9 16Z", "#35C46B"))
    for level in (1, 2, 3):
        arrows = "".join(line(f"M14 {50 - 14 * i}L32 {36 - 14 * i}L50 {50 - 14 * i}", 7.5) for i in range(level))
        icons[f"doping_used_{level}"] = badge(
            TILE, ("#2796A8", "#7A55D6", "#D0338F")[level - 1], arrows, 0.7, 32 + 5 * (level - 2)
        )
    return icons


def tickets():
    metals = {"GOLD": ("#E0A021", 3), "SILVER": ("#9DACBA", 2), "BRONZE": ("#B56F3F", 1)}
    return {
        name: svg(
            shaded(TICKET, colour)
            + tinted(line("M47 17V47", 2.5, 0.6), DARK)
            + tinted("".join(fill(star(5, 5.6, 2.4, 27 + 10.4 * (i - (stars - 1) / 2), 32.5)) for i in range(stars)), "#FFFFFF")
        )
        for name, (colour, stars) in metals.items()
    }


def ranks():
    """Medals of the first three places: ribbon, disc and the place's number."""
    metals = ("#F0B323", "#AEBBC7", "#BF7A48")
    digits = (
        "M28 27L34 22H37V48H31V30L28 32Z",
        "M24 30C24 20 41 20 41 29C41 35 33 39 31 43H41V48H23V44C26 38 35 33 35 29C35 26 30 26 30 30Z",
        "M24 22H41V26L35 32C44 33 43 48 32 48C27 48 24 46 23 43L28 40C29 44 37 44 37 40C37 36 33 36 29 36V33L33 27H24Z",
    )
    disc = "M32 16A22 22 0 1 1 31.9 16Z"
    return {
        f"rank_{place}": svg(
            f'<path d="M14 2H26L34 20L24 24ZM50 2H38L30 20L40 24Z" fill="#D8433F" stroke="#FFB3A8" stroke-width="1.5"/>'
            + shaded(disc, metal)
            + tinted(sized(fill(digits[place - 1]), 0.95, 32, 35), DARK)
        )
        for place, metal in enumerate(metals, 1)
    }


def wallets():
    """Two wallets of our own making, told apart by letter and shape."""
    m = line("M14 48V18L32 36L50 18V48", 8)
    t = line("M12 17H52M32 17V50", 8.5)
    return {"M": badge(HEXAGON, "#1F9E94", m, 0.58), "T": badge(CIRCLE, "#8656CF", t, 0.58)}


def family(path, colours, glyphs, scale=0.6, y=32):
    """One tile shape for the whole family."""
    return {name: badge(path, colour, glyph, scale, y) for colour, (name, glyph) in zip(colours, glyphs.items())}


GROUPS = {
    "currency": currencies(),
    "rarity": rarities(),
    "class": classes(),
    "region": regions(),
    "gender": {
        "MALE": badge(CIRCLE, "#2D7FD8", GENDER["MALE"], 0.6),
        "FEMALE": badge(TILE, "#D9477E", GENDER["FEMALE"], 0.64),
    },
    "bloodline": family(
        SHIELD_TILE,
        (
            "#D9A11E",
            "#E0672B",
            "#5667C9",
            "#2A9DB0",
            "#D63E3E",
            "#2E77D0",
            "#3C9A4B",
            "#C2971A",
            "#7A6A5C",
            "#8A93A0",
            "#CF4C92",
            "#8D53D1",
        ),
        BLOODLINE,
        0.56,
        30,
    ),
    "characteristic": family(
        CIRCLE, ("#BB5600", "#0075C2", "#E4007F", "#C98F00", "#5A4498", "#47885E"), CHARACTERISTIC, 0.58
    ),
    "run_type": family(HEXAGON, ("#C98F00", "#E4007F", "#0075C2", "#26980A"), RUN_TYPE, 0.72),
    "ability": family(TILE, ("#2F9E4F", "#A86A35", "#05A006", "#2F96CA", "#B48817"), ABILITY, 0.68),
    "stat": family(TILE, ("#D9632B", "#D13B52", "#3C82D6", "#E08A1E", "#7B5BC7", "#1F9E94"), STATS, 0.66),
    "race_factor": race_factors(),
    "weather": weather(),
    "weather_layer": {name: svg(layer) for name, layer in weather_layers().items()},
    "status": statuses(),
    "ticket": tickets(),
    "item": family(TILE, ("#4A6FA5",) * 5, BODY_PART, 0.68),
    "booster": family(CIRCLE, ("#2F8FC4", "#8656CF", "#E0981C", "#D0338F", "#2E9E75"), BOOSTER, 0.62),
    "rank": ranks(),
    "wallet": wallets(),
    "ui": {name: plain(glyph) for name, glyph in INTERFACE.items()},
}


# ---- drawing them ----


def save(path, markup, size=SIZE):
    png = subprocess.run(
        ["rsvg-convert", "--width", str(size), "--keep-aspect-ratio"],
        input=markup.encode(),
        capture_output=True,
        check=True,
    ).stdout
    path.parent.mkdir(exist_ok=True)
    Image.open(io.BytesIO(png)).save(path, optimize=True)


def draw_overview(icons):
    """The contact sheet: every icon with its name, on the game's dark ground."""
    cell, columns = 104, 16
    font = ImageFont.truetype("/usr/share/fonts/opentype/inter/Inter-Medium.otf", 10)
    title = ImageFont.truetype("/usr/share/fonts/opentype/inter/Inter-Bold.otf", 15)
    rows = sum(0.3 - (len(group) // -columns) for group in GROUPS.values())
    sheet = Image.new("RGB", (cell * columns, int(rows * cell) + 10), "#0E1822")
    pen, y = ImageDraw.Draw(sheet), 4
    for group, members in GROUPS.items():
        pen.text((8, y + 6), group, "#F2B544", title)
        y += int(cell * 0.3)
        for i, name in enumerate(members):
            x, top = i % columns * cell, y + i // columns * cell
            icon = Image.open(icons / group / f"{name}.png").convert("RGBA").resize((72, 72), Image.Resampling.LANCZOS)
            sheet.paste(icon, (x + 16, top + 2), icon)
            pen.text((x + cell / 2, top + 84), str(name), "#AEBBC7", font, anchor="mm")
        y += cell * -(len(members) // -columns)
    sheet.save(icons / "overview.jpg", quality=85)


if __name__ == "__main__":
    with ThreadPoolExecutor() as pool:
        list(
            pool.map(
                lambda job: save(*job),
                [
                    (HERE / group / f"{name}.png", markup)
                    for group, members in GROUPS.items()
                    for name, markup in members.items()
                ],
            )
        )
    draw_overview(HERE)
