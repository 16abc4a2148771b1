"""Writes meshes as glTF and has Qt's `balsam` turn them into .mesh files."""
import json
import os
import pathlib
import shutil
import subprocess
import tempfile

import numpy as np

BALSAM = shutil.which("balsam") or "/usr/lib/qt6/bin/balsam"
# Otherwise it joins points that differ only in colour, drops coordinates that are the same everywhere, and gives each
# triangle of a mesh with a tiny one its own points.
AS_WE_MADE_IT = ["--disable-joinIdenticalVertices", "--disable-findInvalidData", "--disable-findDegenerates"]


class Surface:
    """One material's part of a mesh. Colours are linear; weights are given for every joint."""

    def __init__(self, points, triangles, normals, colours=None, uv=None, weights=None):
        self.points, self.triangles, self.normals = points, triangles, normals
        self.colours, self.uv, self.weights = colours, uv, weights

    @staticmethod
    def joined(parts):
        start, triangles = 0, []
        for part in parts:
            triangles.append(part.triangles + start)
            start += len(part.points)
        stack = lambda name: (None if getattr(parts[0], name) is None
                              else np.concatenate([getattr(p, name) for p in parts]))
        return Surface(stack("points"), np.concatenate(triangles), stack("normals"), stack("colours"),
                       stack("uv"), stack("weights"))


def strongest_four(weights):
    order = np.argsort(-weights, axis=1)[:, :4]
    kept = np.take_along_axis(weights, order, 1)
    kept[kept < 0.02] = 0
    return order.astype(np.uint16), (kept / kept.sum(1, keepdims=True)).astype(np.float32)


def write_meshes(folder, meshes, joints=None):
    """`meshes`: name -> list of Surface. `joints`: list of (name, parent index or None, rest position)."""
    blob, views, accessors, doc_meshes, nodes, materials = bytearray(), [], [], [], [], []

    def accessor(array, kind, component, target=None, bounds=False):
        while len(blob) % 4:
            blob.append(0)
        view = {"buffer": 0, "byteOffset": len(blob), "byteLength": array.nbytes}
        if target:
            view["target"] = target
        blob.extend(array.tobytes())
        views.append(view)
        entry = {"bufferView": len(views) - 1, "componentType": component, "count": len(array), "type": kind}
        if bounds:
            entry["min"], entry["max"] = array.min(0).tolist(), array.max(0).tolist()
        accessors.append(entry)
        return len(accessors) - 1

    floats = lambda a: np.ascontiguousarray(a, np.float32)
    for name, surfaces in meshes.items():
        primitives = []
        for number, s in enumerate(surfaces):
            at = {"POSITION": accessor(floats(s.points), "VEC3", 5126, 34962, True),
                  "NORMAL": accessor(floats(s.normals), "VEC3", 5126, 34962)}
            if s.uv is not None:
                at["TEXCOORD_0"] = accessor(floats(s.uv), "VEC2", 5126, 34962)
            if s.colours is not None:
                rgba = np.hstack([s.colours, np.ones((len(s.colours), 4 - s.colours.shape[1]))])
                at["COLOR_0"] = accessor(floats(rgba), "VEC4", 5126, 34962)
            if s.weights is not None:
                order, weights = strongest_four(s.weights)
                at["JOINTS_0"] = accessor(order, "VEC4", 5123, 34962)
                at["WEIGHTS_0"] = accessor(weights, "VEC4", 5126, 34962)
            materials.append({"name": f"{name}{number}"})
            index = np.ascontiguousarray(s.triangles.reshape(-1), np.uint32)
            primitives.append({"attributes": at, "indices": accessor(index, "SCALAR", 5125, 34963),
                               "material": len(materials) - 1})
        doc_meshes.append({"name": name, "primitives": primitives})
        nodes.append({"name": name, "mesh": len(doc_meshes) - 1})
        if joints:
            nodes[-1]["skin"] = 0
    document = {"asset": {"version": "2.0"}, "scene": 0, "meshes": doc_meshes, "materials": materials}
    roots = list(range(len(nodes)))
    if joints:
        first = len(nodes)
        places = np.array([j[2] for j in joints], float)
        for name, parent, place in joints:
            offset = np.array(place) - (places[parent] if parent is not None else 0)
            nodes.append({"name": name, "translation": offset.tolist()})
        for number, (_, parent, _) in enumerate(joints):
            if parent is None:
                roots.append(first + number)
            else:
                nodes[first + parent].setdefault("children", []).append(first + number)
        bind = np.tile(np.eye(4, dtype=np.float32), (len(joints), 1, 1))
        bind[:, 3, :3] = -places
        document["skins"] = [{"joints": list(range(first, first + len(joints))),
                              "inverseBindMatrices": accessor(bind.reshape(-1, 16), "MAT4", 5126)}]
    document.update(nodes=nodes, scenes=[{"nodes": roots}], accessors=accessors, bufferViews=views,
                    buffers=[{"uri": "data.bin", "byteLength": len(blob)}])

    with tempfile.TemporaryDirectory() as work:
        work = pathlib.Path(work)
        (work / "data.bin").write_bytes(blob)
        (work / "model.gltf").write_text(json.dumps(document))
        subprocess.run([BALSAM, *AS_WE_MADE_IT, "-o", work / "out", work / "model.gltf"], check=True,
                       env={**os.environ, "QT_QPA_PLATFORM": "offscreen"}, capture_output=True)
        for name in meshes:
            shutil.copy(next((work / "out" / "meshes").glob(f"{name}.mesh")), pathlib.Path(folder) / f"{name}.mesh")


def with_float_joints(mesh):
    """The same .mesh file for Qt 6.8, which can't draw it with whole numbers. With 6.4 the skin would burst by these."""
    integer, floating = 6, 10
    words = np.frombuffer(bytearray(mesh), np.int32)
    attributes, stride, size = words[[4, 5, 7]]
    joints = next(words[at:at + 4] for at in range(17, 17 + 4 * attributes, 4) if words[at + 1] == integer)
    joints[1] = floating
    first, start = joints[3] // 4, mesh.index(b"attr_weights\0") // 4 + 4  # that name comes last
    points = words[start:start + size // 4].reshape(-1, stride // 4)[:, first:first + 4]
    points[:] = points.astype(np.float32).view(np.int32)
    return words.tobytes()
