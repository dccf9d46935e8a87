#!/bin/bash
# install.sh BUILD COMPILER "FLAGS": installs what BUILD holds, builds both demos with it outside this tree, by CMake and
# by pkg-config, and runs them on the stand-in device.
set -e
source=$(dirname "$(dirname "$(realpath "$0")")")
build=$1 cxx=$2
shift 2
cc=${cxx/clang++/clang} cc=${cc/g++/gcc} cc=${cc/c++/cc}
place=$(mktemp -d)
trap 'rm -r "$place"; [ -z "$device_PID" ] || kill "$device_PID"' EXIT
cmake --install "$build" --prefix "$place" >/dev/null
cp "$source/demo/demo.c" "$source/demo/catalogue.cpp" "$place"
cd "$place"
libraries=$(dirname "$(find "$place" -name libqorlix.so)")

exported=$(nm -D --defined-only "$libraries/libqorlix.so" | awk '{ print $3 }' | grep -v '^__odr_asan' | sort)
declared=$(cat include/qorlix/api/*.h | tr '\n' ' ' | grep -oP 'QX_API [\w *]*?\KQX_\w+(?=\()' | sort)
diff <(echo "$declared") <(echo "$exported")

# A program may have headers of its own by these names.
(cd "$source" && find Utils Json -name '*.h') | while read -r own; do
    mkdir -p "$(dirname "$own")"
    echo '#error "the library includes a header of the program"' >"$own"
done

cat >CMakeLists.txt <<'END'
cmake_minimum_required(VERSION 3.25)
project(Outside C CXX)
find_package(Qorlix 3 REQUIRED)
add_executable(demo demo.c)
target_link_libraries(demo PRIVATE Qorlix::qorlix)
add_executable(catalogue catalogue.cpp)
target_link_libraries(catalogue PRIVATE Qorlix::catalogue)
target_include_directories(catalogue PRIVATE .)
END
CC=$cc CXX=$cxx CFLAGS=$* CXXFLAGS=$* cmake -G Ninja -B by-cmake -DCMAKE_PREFIX_PATH="$place" >/dev/null
cmake --build by-cmake

mkdir by-pkg-config
export PKG_CONFIG_PATH=$libraries/pkgconfig LD_LIBRARY_PATH=$libraries
"$cc" $* demo.c -o by-pkg-config/demo $(pkg-config --cflags --libs qorlix)
"$cxx" $* -std=c++20 -I. catalogue.cpp -o by-pkg-config/catalogue $(pkg-config --cflags --libs qorlix-catalogue)

# All headers go into one file, in either order, without a warning. clang++ takes the second if it is there.
headers() { find include/qorlix -name '*.h' | LC_ALL=C sort "$@" | sed 's/.*/#include "&"/'; }
strict="-std=c++20 -fsyntax-only -Wall -Wextra -Werror -I. $(pkg-config --cflags qorlix-catalogue)"
headers >forwards.cpp
headers -r >backwards.cpp
"$cxx" $strict forwards.cpp &
"$(command -v clang++ || echo "$cxx")" $strict backwards.cpp
wait $!

coproc device { exec "$build/tests/standin" --port 0 --scenario "$source/tests/device/demo.json"; }
read -r told <&"${device[0]}" # listening on 127.0.0.1:PORT, video at URL
port=${told#*:} port=${port%%,*}
for way in by-cmake by-pkg-config; do
    $way/demo 127.0.0.1 "$port" admin secret live.kav "${told##* }"
    $way/catalogue 127.0.0.1 "$port" admin secret | tee told
    grep -q "output 1 is on" told
    grep -q "door 0: Close" told
done
