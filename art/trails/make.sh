#!/bin/bash
# Draws all pictures of the rooms for expeditions, trials and duels anew (two minutes); needs what ../ui/README.md names.
set -e
cd "$(dirname "$0")"
/usr/bin/python3 chests.py
node pieces.mjs
/usr/bin/python3 views.py
/usr/bin/python3 mountain.py
/usr/bin/python3 pack.py
