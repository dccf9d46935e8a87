#!/bin/bash
# Builds the library and shows it at work with a stand-in device on this machine.
set -e
cd "$(dirname "$0")"
tools/setup.sh
cmake --preset release >/dev/null
cmake --build --preset release --target qorlix demo standin
build/release/demo/demo build/release/tests/standin
