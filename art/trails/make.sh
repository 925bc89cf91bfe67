#!/bin/bash
# Redraws all pictures of the rooms for expeditions, trials and duels (two minutes). ../ui/README.md lists the requirements.
set -e
cd "$(dirname "$0")"
/usr/bin/python3 chests.py
node pieces.mjs
/usr/bin/python3 views.py
/usr/bin/python3 mountain.py
/usr/bin/python3 pack.py
