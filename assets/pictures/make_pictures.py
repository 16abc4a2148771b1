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
from designs import CONTROLS, GUILDS, HORSES, PANELS, USERS, app_icon, logo
from goods import ITEMS
from particles import PARTICLES
from scenery import *

HERE = Path(__file__).parent


# ---- backgrounds ----


def home_straight(far_horses, near_horses, lights):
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
        *(floodlight(x, far + 10, height, "#1B1230", "#FFE2B0", size) for x, height, size in lights),
        track(far + 8, "#3A3A34", "#0D1C1A"),
        f'<ellipse cx="1290" cy="{far + 70}" rx="620" ry="60" fill="#FFA850" opacity=".3" filter="url(#glow)"/>',
        rail(far + 44, 0.42, "#F8DCC0", 0.85),
        runners(far_horses, "#1B1126", "#E88B4E", "#E8A070"),
        runners(near_horses, "#0C0915", "#FFB060", "#E8A070", 6),
        rail(1010, 1.5, "#D9B8A6", 0.8, 'filter="url(#soft)"'),
        shade(),
    )


def login_background():
    return home_straight(
        [(700, 838, 1.5, 2), (1010, 846, 1.6, 1), (1330, 842, 1.56, 3)],
        [(520, 940, 2.1, 0), (935, 955, 2.2, 3), (1420, 948, 2.2, 0)],
        [(760, 330, 1), (1790, 280, 0.9)],
    )


def sign_in_background():
    """The same with all that one looks at in the left 830 units: the card beside it covers the rest."""
    return home_straight(
        [(180, 812, 1.2, 2), (505, 816, 1.24, 1)],
        [(305, 930, 1.85, 0), (685, 944, 1.9, 3)],
        [(640, 262, 0.9)],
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


def any_course():
    """Stands in until a race's own course is there; those are filmed by film_courses.py."""
    far = 610
    return view(
        sky(("#2F7FC8", "#7DBBE6", "#DDF0F6"), far),
        sun(420, 190, "#FFF6D8", 40),
        clouds(51, 120, 480, "#FFFFFF", 16, 0.6),
        hills(51, far, 190, "#7FA9BE"),
        hills(52, far, 110, "#5C8CA0"),
        grandstand(1050, far + 8, 700, 250, "#4E7386", "#F4FBFF"),
        track(far + 6, "#6DB15A", "#2C7A3E"),
        rail(far + 46, 0.6, "#FFFFFF", 0.95),
        runners(
            [(560, 880, 2.0, 51), (1000, 905, 2.2, 52), (1500, 885, 2.1, 54)],
            "#3A2218",
            "#E8C49A",
            "#E7E0C4",
            51,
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
    "sign_in_background.jpg": (sign_in_background, 1920),
    "menu_background.jpg": (menu_background, 1920),
    "courses/default.jpg": (any_course, 640),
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
