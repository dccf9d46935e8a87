#!/usr/bin/env python3
"""list_classes.py FOLDER OUTPUT: writes a source file that offers every class and alias of a domain's headers to
fuzz_catalogue, with the texts and numbers that stand around it. The compiler finds out which are requests."""
import pathlib
import re
import sys

TOKEN = re.compile(r'//[^\n]*|/\*.*?\*/|^#[^\n]*|("(?:[^"\\\n]|\\.)*"|\'(?:[^\'\\]|\\.)\'|[\w:]+|[{};=])', re.S | re.M)


def tokens(path):
    return [token for token in TOKEN.findall(path.read_text(encoding="utf-8")) if token] if path.exists() else []


def texts(words):
    return sorted({word for word in words if re.fullmatch(r'"[\w.]+"', word)})


def classes(words):
    """Each name that can be used from outside, with the words of its declaration."""
    scopes, head = [], []
    for word in words:
        if word not in ("{", "}", ";"):
            head.append(word)
            continue
        first, name = (head + ["", ""])[:2]
        alias = first == "using" and head[2:3] == ["="] and word == ";"
        derived = first in ("class", "struct") and ":" in head and word == "{"
        if (alias or derived) and None not in scopes:
            yield "::".join(scopes + [name]), head
        if word == "{":
            scopes.append(name if first in ("namespace", "struct") and name else None)
        elif word == "}":
            scopes.pop()
        head = []


def main(folder, output):
    headers = sorted(folder.glob("*.h"))
    lines = ['#include "fuzz/catalogue/Classes.h"'] + [f'#include "{header}"' for header in headers]
    everything = [word for path in sorted(folder.iterdir()) for word in tokens(path)]
    lines += [f"static const Words kDomain{{{', '.join(texts(everything))}}};", "static const bool kOffered = [] {"]
    for header in headers:
        own = tokens(header)
        near = own + tokens(header.with_suffix(".cpp"))
        numbers = sorted({word for word in near if re.fullmatch(r"0x[0-9a-fA-F]{4,6}", word)})
        lines.append(f"{{ static const Surroundings file{{{{{', '.join(texts(near))}}}, {{{', '.join(numbers)}}}, kDomain}};")
        lines += [f'Offer<{name}>("{name}", {{{", ".join(texts(head))}}}, file);' for name, head in classes(own)]
        lines.append("}")
    output.write_text("\n".join(lines + ["return true; }();", ""]), encoding="utf-8")


if __name__ == "__main__":
    main(pathlib.Path(sys.argv[1]), pathlib.Path(sys.argv[2]))
