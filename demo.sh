#!/bin/bash
# Builds the library and shows it at work with a stand-in device on this machine.
set -e
cd "$(dirname "$0")"
tools/setup.sh
cmake --preset release >/dev/null
cmake --build --preset release --target qorlix demo standin

coproc device { exec build/release/tests/standin --port 0 --scenario tests/device/demo.json; }
trap 'kill $device_PID' EXIT
read -r told <&"${device[0]}" # listening on 127.0.0.1:PORT, video at URL
port=${told#*:} port=${port%%,*}
build/release/demo/demo 127.0.0.1 "$port" admin secret build/release/live.kav "${told##* }"
