#!/usr/bin/env bash
# The game played without a window by a scripted finger: ./robot --help
set -euo pipefail
here=$(dirname "$0")
[[ " $* " != *" --help "* ]] || exec "$here/tools/help" "$here/src/robot/RobotOptions.cpp"
"$here/tools/build" play robot
exec "$here/build/play/src/robot" "$@"
