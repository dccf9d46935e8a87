#!/bin/bash
# Builds and passes all tests: under the address and undefined-behaviour sanitizers, then those that have threads under
# the thread sanitizer.
set -e
cd "$(dirname "$0")"
tools/setup.sh
for preset in ${*:-sanitize thread}; do
    cmake --preset "$preset" >/dev/null
    cmake --build --preset "$preset"
    ctest --preset "$preset" -j "$(nproc)"
done
