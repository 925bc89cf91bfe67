#!/bin/sh
# portraits.sh MODELS VIEWER OUT [names]: head and shoulders of all heroes and their skins, 512 x 512 on a clear ground.
set -e
kit=$(cd "$(dirname "$0")" && pwd)
models=$1; viewer=$2; out=$3; shift 3
mkdir -p "$out"
shots=$(mktemp -d)
python3 "$kit/cast_shots.py" "$models" "$shots" "$@"
[ -n "$DISPLAY" ] || run="xvfb-run -a"
$run "$viewer" "$models" "$kit/../viewer/shaders" "$shots"/portrait-*.json
mv "$shots"/portrait-*.png "$out"
rm -r "$shots"
