#!/bin/bash
# Draws all pictures of the rooms for expeditions, trials and duels anew (two minutes); needs what ../ui/README.md names.
set -e
cd "$(dirname "$0")"
python3 chests.py
node pieces.mjs
python3 views.py
python3 mountain.py
python3 pack.py
