#!/usr/bin/python3
"""Draws the game's pictures (needs python3-numpy, python3-pil, librsvg2-bin and the fonts Inter and Bebas Neue).

    assets/pictures/make_pictures.py [part of a file's name]
"""
import io
import subprocess
import sys
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path

import numpy as np
from PIL import Image, ImageFilter

from avatars import ARMOUR, GLASSES, SHOES, SKINS
from designs import CONTROLS, GUILDS, HORSES, ITEMS, PANELS, USERS, app_icon, logo
from particles import PARTICLES
from scenery import *

HERE = Path(__file__).parent


# ---- backgrounds ----


def login_background():
    """Dusk over the home straight, the field coming past the stand."""
    far = 640
    return view(
        sky(("#0B1230", "#2B2556", "#6E3A6C", "#C65A53", "#F59A4A", "#FFD08A"), far),
        stars(1, 330),
        sun(1290, far - 34, "#FFE0A0"),
        clouds(3, 250, 600, "#FFB070"),
        clouds(8, 140, 480, "#3A2A5C", 14, 0.5),
        hills(5, far, 150, "#6B3B5E"),
        hills(9, far, 96, "#45284F"),
        hills(12, far, 52, "#2B1B3C"),
        f'<ellipse cx="1290" cy="{far}" rx="900" ry="46" fill="#FFB060" opacity=".5" filter="url(#glow)"/>',
        grandstand(-40, far + 14, 720, 300, "#170F28", "#FFD9A0"),
        floodlight(760, far + 10, 330, "#1B1230", "#FFE2B0"),
        floodlight(1790, far + 10, 280, "#1B1230", "#FFE2B0", 0.9),
        track(far + 8, "#3A3A34", "#0D1C1A"),
        f'<ellipse cx="1290" cy="{far + 70}" rx="620" ry="60" fill="#FFA850" opacity=".3" filter="url(#glow)"/>',
        rail(far + 44, 0.42, "#F8DCC0", 0.85),
        runners([(700, 838, 1.5, 2), (1010, 846, 1.6, 1), (1330, 842, 1.56, 3)], "#1B1126", "#E88B4E", "#E8A070"),
        runners([(520, 940, 2.1, 0), (935, 955, 2.2, 3), (1420, 948, 2.2, 0)], "#0C0915", "#FFB060", "#E8A070", 6),
        rail(1010, 1.5, "#D9B8A6", 0.8, 'filter="url(#soft)"'),
        shade(),
    )


def menu_background():
    """The empty course at night: calm, so that the menu can be read on it."""
    far = 620
    return view(
        sky(("#050A18", "#0A1730", "#123055", "#1E5070"), far),
        stars(2, 470, 190),
        clouds(4, 250, 560, "#2E6484", 14, 0.3),
        hills(21, far, 130, "#0E2A44"),
        hills(23, far, 76, "#0A1F35"),
        floodlight(250, far + 8, 320, "#071424", "#BFE6FF"),
        floodlight(1640, far + 8, 320, "#071424", "#BFE6FF"),
        grandstand(560, far + 10, 620, 190, "#071424", "#FFDFA6", 9),
        track(far + 6, "#1B4A44", "#06151C"),
        rail(far + 40, 0.42, "#CFE8F2", 0.7),
        f'<ellipse cx="960" cy="{far + 120}" rx="900" ry="70" fill="#8FD8E8" opacity=".16" filter="url(#glow)"/>',
        rail(985, 1.5, "#9CC4D4", 0.5, 'filter="url(#soft)"'),
        shade(0.7),
    )


# ---- courses ----

DAY = dict(
    air=("#2F7FC8", "#7DBBE6", "#DDF0F6"),
    ridge=("#7FA9BE", "#5C8CA0"),
    houses="#4E7386",
    window="#F4FBFF",
    ground=("#6DB15A", "#2C7A3E"),
    horses="#3A2218",
    rim="#E8C49A",
    dust="#E7E0C4",
    light="#FFFFFF",
)
NIGHT = dict(
    air=("#070B22", "#1B1E4A", "#54396F"),
    ridge=("#221F47", "#191836"),
    houses="#11122B",
    window="#FFD98A",
    ground=("#2F6A4E", "#0B2A2B"),
    horses="#0B0B18",
    rim="#9FC8FF",
    dust="#9FB8C8",
    light="#DDF0FF",
)


def course(place, time, seed):
    """The course of a city, with the building it is known for behind the straight."""
    far, night = 610, time is NIGHT
    mark = {
        "TOKYO": lambda: tower(1330, far, 430, "#D8573C" if not night else "#F07848", "#FFE0B0"),
        "SEOUL": lambda: palace_gate(1250, far, 210, "#2F5C66" if not night else "#1D2B52", "#FFD58A"),
        "": lambda: grandstand(1050, far + 8, 700, 250, time["houses"], time["window"]),
    }[place]()
    return view(
        sky(time["air"], far),
        stars(seed, 420, 130) if night else sun(420, 190, "#FFF6D8", 40),
        clouds(seed, 120, 480, "#FFFFFF" if not night else "#6A5A9A", 16, 0.6 if not night else 0.3),
        hills(seed, far, 190, time["ridge"][0]),
        hills(seed + 1, far, 110, time["ridge"][1]),
        city(seed, far, 210, time["houses"], time["window"]) if place else "",
        mark,
        "".join(floodlight(x, far + 10, 330, time["houses"], "#CFE8FF") for x in (200, 1760)) if night else "",
        track(far + 6, *time["ground"]),
        rail(far + 46, 0.6, "#FFFFFF", 0.95),
        runners(
            [(560, 880, 2.0, seed), (1000, 905, 2.2, seed + 1), (1500, 885, 2.1, seed + 3)],
            time["horses"],
            time["rim"],
            time["dust"],
            seed,
        ),
        rail(1000, 1.7, "#FFFFFF", 0.9),
        shade(0.35),
    )


def gallopers():
    """Two horses without a ground, to stand on gold."""
    return (
        f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 720 380">{FILTERS}'
        f'<g opacity=".3">{runners([(230, 330, 1.6, 2)], "#1E1503", "none", "none")}</g>'
        f'{runners([(440, 362, 2.0, 0)], "#1E1503", "#FFF0C8", "#FFF0C8")}</svg>'
    )


# ---- writing them ----


def drawn(markup, width):
    size = ["--width", str(width), "--keep-aspect-ratio"] if width else []
    png = subprocess.run(["rsvg-convert", *size], input=markup.encode(), capture_output=True, check=True).stdout
    return Image.open(io.BytesIO(png)).convert("RGBA")


def save_view(name, markup, width):
    """Views get a fine grain, which hides the steps in wide gradients."""
    picture = np.asarray(drawn(markup, width).convert("RGB"), float)
    grain = np.random.default_rng(1).normal(0, 1.6, picture.shape[:2])[..., None]
    Image.fromarray(np.clip(picture + grain, 0, 255).astype(np.uint8)).save(
        HERE / name, quality=86, optimize=True, progressive=True
    )


def save_light(name, markup, width):
    """A view's light alone: what stands before it must be readable."""
    drawn(markup, width).convert("RGB").filter(ImageFilter.GaussianBlur(width / 24)).save(HERE / name, optimize=True)


VIEWS = {
    "login_background.jpg": (login_background, 1920),
    "menu_background.jpg": (menu_background, 1920),
    "courses/TOKYO.jpg": (lambda: course("TOKYO", DAY, 31), 640),
    "courses/TOKYO_NIGHT.jpg": (lambda: course("TOKYO", NIGHT, 32), 640),
    "courses/SEOUL.jpg": (lambda: course("SEOUL", DAY, 41), 640),
    "courses/SEOUL_NIGHT.jpg": (lambda: course("SEOUL", NIGHT, 42), 640),
    "courses/default.jpg": (lambda: course("", DAY, 51), 640),
}


# folder or name: (drawings, width in pixels; none keeps the drawing's own size)
DRAWINGS = {
    "": ({"logo": logo(), "app_icon": app_icon(), "gallopers": gallopers()}, None),
    "users": (USERS, 192),
    "horses": (HORSES, 384),
    "_horse/_avatar/_glass": (GLASSES, 384),
    "_horse/_avatar/_shoes": (SHOES, 384),
    "_horse/_avatar/_armor": (ARMOUR, 384),
    "_horse/_avatar/_skin": (SKINS, 384),
    "guilds": (GUILDS, 192),
    "items": (ITEMS, 192),
    "panels": (PANELS, None),
    "controls": (CONTROLS, None),
    "particles": (PARTICLES, 64),
}


def save_drawing(name, markup, width):
    drawn(markup, width).save(HERE / name, optimize=True)


JOBS = {"menu_light.png": (save_light, login_background, 480)}
JOBS |= {name: (save_view, scene, width) for name, (scene, width) in VIEWS.items()}
JOBS |= {
    str(Path(folder) / f"{name}.png"): (save_drawing, lambda markup=markup: markup, width)
    for folder, (drawings, width) in DRAWINGS.items()
    for name, markup in drawings.items()
}


def make(name):
    (HERE / name).parent.mkdir(parents=True, exist_ok=True)
    save, draw, width = JOBS[name]
    save(name, draw(), width)


if __name__ == "__main__":
    with ThreadPoolExecutor() as pool:
        list(pool.map(make, [name for name in JOBS if not sys.argv[1:] or sys.argv[1] in name]))
