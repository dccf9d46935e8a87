#!/bin/bash
# Installs what the build needs and this Debian machine lacks.
set -e
packages=(g++ cmake make ninja-build ccache libcrypto++-dev libgtest-dev libbenchmark-dev nlohmann-json3-dev openssl
          gir1.2-gst-rtsp-server-1.0 python3-gi pkg-config locales "$@")
missing=()
for package in "${packages[@]}"; do
    dpkg-query -W -f='${Status}' "$package" 2>/dev/null | grep -q 'ok installed' || missing+=("$package")
done
[ ${#missing[@]} -eq 0 ] && exit 0
echo "Installing ${missing[*]}"
[ "$(id -u)" -eq 0 ] || sudo=sudo
$sudo apt-get update -qq
DEBIAN_FRONTEND=noninteractive $sudo apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null
