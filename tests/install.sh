#!/bin/bash
# install.sh BUILD COMPILER FLAGS…: installs what BUILD holds, builds a program with it and runs that on the stand-in
# device.
set -e
source=$(dirname "$(dirname "$(realpath "$0")")")
build=$1
shift
place=$(mktemp -d)
trap 'rm -r "$place"; [ -z "$device_PID" ] || kill "$device_PID"' EXIT
cmake --install "$build" --prefix "$place" >/dev/null

cp "$source/demo/catalogue.cpp" "$place"
cd "$place"
$* -std=c++20 -Iinclude/qorlix catalogue.cpp -o catalogue \
    -Llib -Wl,-rpath,"$place/lib" -lqorlix -lQorlixCatalogue -lQorlixUtils -lQorlixJson -lcryptopp

coproc device { exec "$build/tests/standin" --port 0 --scenario "$source/tests/device/demo.json"; }
read -r told <&"${device[0]}" # listening on 127.0.0.1:PORT, …
port=${told#*:}
./catalogue 127.0.0.1 "${port%%,*}" admin secret | tee told
grep -q "output 1 is on" told
