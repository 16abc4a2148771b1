#!/usr/bin/python3
"""Takes the pictures by which races are known in lists, each on its own course, by day and where that differs by night.

    assets/pictures/film_courses.py build/game     (after `ninja -C build/game trovenna-gallery`; needs python3-pil and xvfb)
"""
import subprocess
import sys
import tempfile
from pathlib import Path

from PIL import Image

with tempfile.TemporaryDirectory() as folder:
    gallery = Path(sys.argv[1]) / "tests/gallery/trovenna-gallery"
    subprocess.run(["xvfb-run", "-a", "-s", "-screen 0 1920x1080x24", gallery, "--out", folder, "thumbnail-"], check=True)
    for film in Path(folder).glob("thumbnail-*.png"):
        name = film.stem.removeprefix("thumbnail-") + ".jpg"
        picture = Image.open(film).convert("RGB").resize((640, 360), Image.LANCZOS, box=(306, 120, 1826, 975))
        picture.save(Path(__file__).parent / "courses" / name, quality=86, optimize=True, progressive=True)
