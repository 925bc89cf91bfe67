"""python3 tables.py CONTENT writes the tables of heroes and monsters that the game reads before it loads the models."""
import sys
from types import ModuleType
for part in ('bpy', 'bmesh'):      # the records need no Blender: stub its modules
    sys.modules.setdefault(part, ModuleType(part))
from flair import flair
from heroes import HEROES
from kinds import table
from rig import Rig


def heroes():
    """up, forward and size describe the position of the hero's head."""
    lines = [f'{"id":4}  {"model":9} {"manner":9} {"up":5}  {"forward":7}  {"size":5}  title']
    for h in HEROES:
        _, up, forward = Rig(h.build).at['head'] * h.build.size
        lines.append(f'{h.id:4}  {h.name:9} {flair(h.name).fight:9} {up:.3f}  {forward:7.3f}  {h.build.head * h.build.size:.3f}  {h.title}')
    return '\n'.join(lines) + '\n'


if __name__ == '__main__':
    for name, text in (('Heroes/heroes', heroes()), ('Monsters/monsters', table())):
        with open(f'{sys.argv[1]}/Models/{name}.txt', 'w') as f:
            f.write(text)
