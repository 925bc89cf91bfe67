#!/bin/sh -e
# Redraws and packs everything; needs npm install one folder up, and a built tools/Preview for the places and silhouettes.
cd "$(dirname "$0")"
node make.mjs
/usr/bin/python3 light.py
[ "$1" = quick ] || /usr/bin/python3 scenery.py
/usr/bin/python3 atlas.py
