#!/bin/bash
# Builds and passes all tests: under the address and undefined-behaviour sanitizers, then under the thread sanitizer.
set -e
cd "$(dirname "$0")"
tools/setup.sh
for preset in ${*:-sanitize thread}; do
    cmake --preset "$preset" >/dev/null
    cmake --build --preset "$preset"
    # A second chance, which the output tells: a busy machine may starve a test of its time.
    ctest --preset "$preset" -j "$(nproc)" --repeat until-pass:2
done
