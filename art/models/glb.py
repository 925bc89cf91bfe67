"""Writes models as the game reads them: gzipped binary glTF, every value packed as tightly as possible without a visible loss.

Directions are bytes, rotations shorts; all clips lie one after the other on one timeline with a key for every frame, so that no foot slides."""
import gzip
import json
import struct
import numpy as np

SBYTE, BYTE, SHORT, USHORT, FLOAT = 5120, 5121, 5122, 5123, 5126
RATE = 30
PLACE, EXTRA = 8192, 256        # rounding steps; round numbers compress to half the size


def save(path, doc, blob):
    """Writes the JSON description and its binary data into one gzipped file."""
    text = json.dumps(doc, separators=(',', ':')).encode()
    text += b' ' * (-len(text) % 4)
    data = struct.pack('<III', 0x46546c67, 2, 28 + len(text) + len(blob)) + struct.pack('<II', len(text), 0x4e4f534a) + text + struct.pack('<II', len(blob), 0x004e4942) + blob
    with open(path, 'wb') as f:
        f.write(gzip.compress(data, 9, mtime=0))


class Data:
    """The binary part of a glTF file, with one buffer view for each list of values."""

    def __init__(self):
        self.blob, self.views, self.accessors = bytearray(), [], []

    def add(self, values, kind, shape, **more):
        a = np.ascontiguousarray(values)
        self.views.append({'buffer': 0, 'byteOffset': len(self.blob), 'byteLength': a.nbytes})
        if kind == SBYTE:
            self.views[-1]['byteStride'] = 4
        self.blob += a.tobytes() + b'\0' * (-a.nbytes % 4)
        self.accessors.append({'bufferView': len(self.views) - 1, 'componentType': kind, 'count': len(a), 'type': shape, **more})
        return len(self.accessors) - 1

    def parts(self):
        return {'accessors': self.accessors, 'bufferViews': self.views, 'buffers': [{'byteLength': len(self.blob)}]}


def limits(a):
    return {'min': np.atleast_1d(a.min(0)).tolist(), 'max': np.atleast_1d(a.max(0)).tolist()}


def rounded(a, steps):
    return (np.round(np.asarray(a, np.float32) * steps) / steps).astype(np.float32)


def write(path, rig, skin, clips, size=1.0):
    """skin: dict of arrays; clips: {name: (seconds, rotations (f,j,4), places {joint: (f,3)})}."""
    data = Data()
    share = lambda a: np.round(np.clip(a, 0, 1) * 255).astype(np.uint8)
    signed = lambda a: np.pad(np.round(a[:, :3] * 127), ((0, 0), (0, 1))).astype(np.int8)
    weights = share(skin['weights']).astype(int)
    weights[np.arange(len(weights)), weights.argmax(1)] += 255 - weights.sum(1)
    points = rounded(skin['points'] * size, PLACE)
    hull = signed(skin['hull'])
    hull[:, 3] = 127
    attributes = {
        'POSITION': data.add(points, FLOAT, 'VEC3', **limits(points)),
        'NORMAL': data.add(signed(skin['normals']), SBYTE, 'VEC3', normalized=True),
        'TANGENT': data.add(hull, SBYTE, 'VEC4', normalized=True),
        'TEXCOORD_0': data.add(rounded(skin['extra'], EXTRA), FLOAT, 'VEC2'),
        'COLOR_0': data.add(share(skin['colours']), BYTE, 'VEC4', normalized=True),
        'JOINTS_0': data.add(skin['joints'].astype(np.uint8), BYTE, 'VEC4'),
        'WEIGHTS_0': data.add(weights.astype(np.uint8), BYTE, 'VEC4', normalized=True)}
    faces = data.add(skin['faces'].astype(np.uint16).reshape(-1), USHORT, 'SCALAR')
    nodes, rest = [], {n: (rig.at[n] - (rig.at[rig.parent[n]] if rig.parent[n] else 0)) * size for n in rig.names}
    inverse = np.tile(np.eye(4, dtype=np.float32), (len(rig.names), 1, 1))
    for i, n in enumerate(rig.names):
        children = [k for k, m in enumerate(rig.names) if rig.parent[m] == n]
        nodes.append({'name': n, 'translation': rest[n].tolist()} | ({'children': children} if children else {}))
        inverse[i, 3, :3] = -rig.at[n] * size
    joints = list(range(len(nodes)))
    doc = {'asset': {'version': '2.0'}, 'extensionsUsed': ['KHR_mesh_quantization'], 'extensionsRequired': ['KHR_mesh_quantization'],
           'scene': 0, 'scenes': [{'nodes': [0, len(nodes)]}], 'nodes': nodes + [{'name': 'body', 'mesh': 0, 'skin': 0}],
           'skins': [{'joints': joints, 'inverseBindMatrices': data.add(inverse.reshape(-1, 16), FLOAT, 'MAT4')}],
           'meshes': [{'primitives': [{'attributes': attributes, 'indices': faces}]}]}
    if clips:
        doc['animations'] = [timeline(data, rig, clips, rest, size)]
    save(path, doc | data.parts(), data.blob)


def timeline(data, rig, clips, rest, size):
    """All clips in one; the extras name the first and last frame of each."""
    ends = np.cumsum([len(spins) for _, spins, _ in clips.values()])
    times = (np.arange(ends[-1]) / RATE).astype(np.float32)
    times = data.add(times, FLOAT, 'SCALAR', **limits(times))
    samplers, channels = [], []

    def track(joint, path, keys):
        channels.append({'sampler': len(samplers), 'target': {'node': joint, 'path': path}})
        samplers.append({'input': times, 'output': keys})

    for i, n in enumerate(rig.names):
        turns = np.concatenate([spins[:, i] for _, spins, _ in clips.values()])
        if np.abs(turns - [0, 0, 0, 1]).max() > 1e-4:
            track(i, 'rotation', data.add(np.round(turns * 32767).astype(np.int16), SHORT, 'VEC4', normalized=True))
        if any(n in places for _, _, places in clips.values()):
            places = [places[n] * size if n in places else np.tile(rest[n], (len(spins), 1)) for _, spins, places in clips.values()]
            track(i, 'translation', data.add(rounded(np.concatenate(places), PLACE), FLOAT, 'VEC3'))
    starts = [0, *ends[:-1]]
    return {'name': 'clips', 'samplers': samplers, 'channels': channels, 'extras': {n: [int(a), int(b) - 1] for n, a, b in zip(clips, starts, ends)}}
