"""Writes a binary glTF: one skinned mesh, its joints and its clips, a key for every frame. tools/ModelPacker makes the small files of the game from it."""
import json
import struct
import numpy as np

FLOAT, USHORT, BYTE = 5126, 5123, 5121


def write(path, rig, skin, clips, size=1.0):
    """skin: dict of arrays; clips: {name: (seconds, rotations (f,j,4), places {joint: (f,3)})}."""
    blob, views, accessors, seen = bytearray(), [{'buffer': 0}], [], {}     # the first view holds all keys of the clips

    def add(a, kind, size, unit=False, limits=False, keys=False):
        a = np.ascontiguousarray(a)
        if keys and (a.tobytes(), size) in seen:
            return seen[a.tobytes(), size]
        while len(blob) % 4:
            blob.append(0)
        item = {'bufferView': 0 if keys else len(views), 'componentType': kind, 'count': len(a), 'type': size}
        if keys:
            item['byteOffset'] = len(blob)
            seen[a.tobytes(), size] = len(accessors)
        else:
            views.append({'buffer': 0, 'byteOffset': len(blob), 'byteLength': a.nbytes})
        blob.extend(a.tobytes())
        if unit:
            item['normalized'] = True
        if limits:
            item['min'], item['max'] = np.atleast_1d(a.min(0)).tolist(), np.atleast_1d(a.max(0)).tolist()
        accessors.append(item)
        return len(accessors) - 1

    f4 = lambda a: np.asarray(a, np.float32)
    u1 = lambda a: np.round(np.clip(a, 0, 1) * 255).astype(np.uint8)
    w = u1(skin['weights']).astype(int)
    w[np.arange(len(w)), w.argmax(1)] += 255 - w.sum(1)
    attributes = {
        'POSITION': add(f4(skin['points'] * size), FLOAT, 'VEC3', limits=True),
        'NORMAL': add(f4(skin['normals']), FLOAT, 'VEC3'),
        'TANGENT': add(f4(skin['hull']), FLOAT, 'VEC4'),
        'TEXCOORD_0': add(f4(skin['extra']), FLOAT, 'VEC2'),
        'COLOR_0': add(u1(skin['colours']), BYTE, 'VEC4', True),
        'JOINTS_0': add(skin['joints'].astype(np.uint8), BYTE, 'VEC4'),
        'WEIGHTS_0': add(f4(w / 255), FLOAT, 'VEC4')}
    faces = add(skin['faces'].astype(np.uint16).reshape(-1), USHORT, 'SCALAR')
    nodes = []
    for n in rig.names:
        q = rig.parent[n]
        nodes.append({'name': n, 'translation': ((rig.at[n] - (rig.at[q] if q else 0)) * size).tolist(),
                      'children': [i for i, m in enumerate(rig.names) if rig.parent[m] == n]})
        if not nodes[-1]['children']:
            del nodes[-1]['children']
    inverse = np.tile(np.eye(4, dtype=np.float32), (len(nodes), 1, 1))
    for i, n in enumerate(rig.names):
        inverse[i, 3, :3] = -rig.at[n] * size
    skinned = {'joints': list(range(len(nodes))), 'inverseBindMatrices': add(inverse.reshape(-1, 16), FLOAT, 'MAT4'), 'skeleton': 0}
    nodes.append({'name': 'body', 'mesh': 0, 'skin': 0})
    animations = []
    for name, (seconds, spins, places) in clips.items():
        samplers, channels = [], []
        times = add(f4(seconds), FLOAT, 'SCALAR', limits=True, keys=True)

        def track(joint, path, values, size):
            samplers.append({'input': times, 'output': add(f4(values), FLOAT, size, keys=True)})     # linear
            channels.append({'sampler': len(samplers) - 1, 'target': {'node': joint, 'path': path}})

        for i in range(len(rig.names)):
            q = spins[:, i]
            if i == 0 or np.abs(q - [0, 0, 0, 1]).max() > 1e-4:      # the root tells how long the clip is
                track(i, 'rotation', q, 'VEC4')
        for joint, place in places.items():
            track(rig.names.index(joint), 'translation', place * size, 'VEC3')
        animations.append({'name': name, 'samplers': samplers, 'channels': channels})
    views[0]['byteLength'] = len(blob)
    doc = {'asset': {'version': '2.0'}, 'scene': 0, 'scenes': [{'nodes': [0, len(nodes) - 1]}], 'nodes': nodes, 'skins': [skinned],
           'meshes': [{'primitives': [{'attributes': attributes, 'indices': faces, 'material': 0}]}],
           'materials': [{'name': 'toon', 'pbrMetallicRoughness': {'metallicFactor': 0}}],
           'accessors': accessors, 'bufferViews': views, 'buffers': [{'byteLength': len(blob)}]}
    if animations:
        doc['animations'] = animations
    text = json.dumps(doc, separators=(',', ':')).encode()
    text += b' ' * (-len(text) % 4)
    blob += b'\0' * (-len(blob) % 4)
    with open(path, 'wb') as f:
        f.write(struct.pack('<III', 0x46546c67, 2, 28 + len(text) + len(blob)))
        f.write(struct.pack('<II', len(text), 0x4e4f534a) + text + struct.pack('<II', len(blob), 0x004e4942) + blob)
