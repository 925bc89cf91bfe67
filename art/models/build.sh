#!/bin/sh
# build.sh: makes every model and place anew and packs them into content/ (four minutes).
# With names (volt volt-2 drevon) only those are packed, with MODELS=FOLDER what make.sh left there is packed as it is.
set -e
kit=$(cd "$(dirname "$0")" && pwd)
content=$kit/../../content
models=$MODELS
if [ -z "$models" ]; then
    models=$(mktemp -d)
    trap 'rm -r "$models"' EXIT
    if [ $# -gt 0 ]; then "$kit/make.sh" "$models" "$@"; else for all in heroes skins monsters; do "$kit/make.sh" "$models" $all; done; fi
fi

pack() {
    folder=$1; shift
    dotnet run -c Release --project "$kit/../../tools/ModelPacker" -- pack "$models" "$content/Models/$folder" "$@"
    for name in "$@"; do [ ! -f "$models/$name.txt" ] || cp "$models/$name.txt" "$content/Models/$folder"; done
}
heroes= monsters=
[ $# -gt 0 ] || set -- $(cd "$models" && ls *.glb | sed 's/\.glb$//')
for name in "$@"; do
    if [ "$name" = menu ]; then               # the stage of the menus
        gzip -9nc "$models/$name.glb" > "$content/Places/$name.glb.gz"
    elif [ -f "$models/$name.json" ]; then    # a place
        gzip -9nc "$models/$name.glb" > "$content/Places/$name.glb.gz"
        cp "$models/$name.json" "$content/Places"
    elif /usr/bin/python3 "$kit/kinds.py" | grep -qw -- "$name"; then monsters="$monsters $name"
    elif grep -q "Hero([0-9]*, '${name%-*}'" "$kit/heroes.py"; then heroes="$heroes $name"
    fi
done
[ -z "$heroes" ] || pack Heroes $heroes
[ -z "$monsters" ] || pack Monsters $monsters
/usr/bin/python3 "$kit/tables.py" "$content"
/usr/bin/python3 "$kit/effect_shapes.py" "$content/Effects/shapes.png"
