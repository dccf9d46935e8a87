#!/usr/bin/env python3
"""list_kept.py FOLDER OUTPUT: writes the test of all records of a domain that keep their original."""
import pathlib
import sys

sys.path.append(str(pathlib.Path(__file__).parents[2] / "fuzz/catalogue"))
from list_classes import tokens


def kept(words):
    """The records that have a member "Original original"."""
    scopes, head = [], []
    for word in words:
        if word not in ("{", "}", ";"):
            head.append(word)
            continue
        if word == "{":
            scopes.append(head[1] if head[:1] in (["namespace"], ["struct"]) and len(head) > 1 else None)
        elif word == "}":
            scopes.pop()
        elif head == ["Original", "original"]:
            yield "::".join(scopes)
        head = []


def main(folder, output):
    headers = {header: list(kept(tokens(header))) for header in sorted(folder.glob("*.h"))}
    lines = ['#include "tests/ktprotocolstack/Kept.h"']
    lines += [f'#include "{header}"' for header, records in headers.items() if records]
    lines += ["", "TEST(Kept, Records)", "{", "    ExpectKept({"]
    lines += [f'        Kept<{record}>("{record}"),' for records in headers.values() for record in records]
    output.write_text("\n".join(lines + ["    });", "}", ""]), encoding="utf-8")


if __name__ == "__main__":
    main(pathlib.Path(sys.argv[1]), pathlib.Path(sys.argv[2]))
