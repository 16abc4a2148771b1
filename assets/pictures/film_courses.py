#!/usr/bin/python3
"""Takes the pictures by which races are known: in lists each course, by day and where that differs by night; one horse
beside the form of a new race; and a larger picture for the special race.

    assets/pictures/film_courses.py build/game     (after `ninja -C build/game trovenna-gallery`; needs python3-pil and xvfb)
"""
import subprocess
import sys
import tempfile
from pathlib import Path

from PIL import Image

FIELD = (306, 120, 1826, 975)  # left, top, right, bottom
HORSE = (620, 0, 1300, 1080)

with tempfile.TemporaryDirectory() as folder:
    gallery = Path(sys.argv[1]) / "tests/gallery/trovenna-gallery"
    subprocess.run(["xvfb-run", "-a", "-s", "-screen 0 1920x1080x24", gallery, "--out", folder, "thumbnail-", "poster-"], check=True)

    def save(film, name, box, size):
        picture = Image.open(film).convert("RGB").resize(size, Image.LANCZOS, box=box)
        picture.save(Path(__file__).parent / name, quality=86, optimize=True, progressive=True)

    for film in Path(folder).glob("*.png"):
        kind, course = film.stem.split("-")
        if kind == "thumbnail":
            save(film, f"courses/{course}.jpg", FIELD, (640, 360))
        else:
            save(film, f"posters/{course}.jpg", HORSE, (680, 1080))
    save(Path(folder) / "thumbnail-GALAXY_ROAD.png", "special_race.jpg", FIELD, (1280, 720))
