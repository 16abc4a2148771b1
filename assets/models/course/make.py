"""Makes the race courses:  python3 assets/models/course/make.py [shapes] [pictures]

The track runs along +z. Light is painted into the colours, so that the scenery costs the screen next to nothing.
"""
import pathlib
import sys

HERE = pathlib.Path(__file__).resolve().parent
sys.dont_write_bytecode = True
sys.path[:0] = [str(HERE), str(HERE.parent / "tools")]

import paint
import places
import skies
import track
from gltf import write_meshes

wanted = sys.argv[1:] or ["shapes", "pictures"]
if "shapes" in wanted:
    write_meshes(HERE, track.meshes() | places.meshes())
if "pictures" in wanted:
    paint.everything(HERE)
    skies.everything(HERE)
