#!/bin/bash
# includes.sh FOLDER:OTHER,OTHER …: each folder includes no more of this tree than itself, those others and api.
status=0
for rule; do
    folder=${rule%%:*}
    allowed=$folder,api,${rule#*:}
    grep -rn '^#include "' "$folder" | grep -vE "#include \"(${allowed//,/|})/" && status=1
done
exit $status
