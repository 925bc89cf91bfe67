#!/bin/sh
# build.sh: rebuilds every model and place in content/ (four minutes); with names (volt volt-2 drevon) only these models.
set -e
kit=$(cd "$(dirname "$0")" && pwd)
content=${GAME_CONTENT:-$kit/../../content}
python=/usr/bin/python3
# Blender's Python has no numpy on Debian, so use the system's.
PYTHONPATH=$($python -c 'import numpy, os; print(os.path.dirname(os.path.dirname(numpy.__file__)))')
export PYTHONPATH OMP_NUM_THREADS=1
if [ $# -eq 0 ]; then
    $python "$kit/places.py" "$content/Places"
    $python "$kit/menu.py" "$content/Places"
    $python "$kit/effect_shapes.py" "$content/Effects/shapes.png"
    set -- $(sed -n "s/.*Hero([0-9]*, '\([a-z]*\)'.*/\1 \1-2 \1-3/p" "$kit/heroes.py") $($python "$kit/kinds.py")
fi
# One Blender process per name, in parallel. Its output is shown only if it fails.
printf '%s\n' "$@" | xargs -P "$(nproc --all)" -I{} sh -c 'said=$(/usr/bin/blender -b --python-exit-code 1 --python "$0/build.py" -- "$1" {}) \
    && echo "$said" | grep triangles || { echo "{}: $said" >&2; exit 1; }' "$kit" "$content/Models"
$python "$kit/tables.py" "$content"
