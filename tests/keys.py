#!/usr/bin/python3
"""Keys that nothing else checks: a list is read and written alike, so two keys may be exchanged and all comes back.

A key stands with its own member, io("ValidTo", r.stuValidTo), where the list has one of that name. And what devices
misspell is not to be corrected here.
"""
import glob
import re
import sys

EXCUSED = {("Events", "nEventNum"), ("SensorType", "contactType")}
# Once for each place where it stands.
MISSPELT = """AreadID BoudingBox BoudingBox BoudingBox Celluar CountOfObjet EnterLaneNumbner FaiedCode FaiedCode FilckerTimes
    FilckerTimes LanTrafficInfo Locatity MutationThreoldRange Sensentivity SupporAnalyseTaskManager
    TamperAletStatus WokingState WokingState WokingState WokingState WokingStateCode baudRat countOfObjet""".split()

FIELD = re.compile(r'\(\s*"(\w+)",\s*(?:[\w:]+(?:<[^<>]*>)?\s*[{(]\s*)*\*?(?:\w+(?:\.|->))+(\w+)')
PREFIX = re.compile(r"^(?:pstu|psz|stu|str|sz|em|dw|db|by|fl|af|an|w|n|b|f|p|l)(?=[A-Z0-9])")
faults, text = [], ""
for path in sorted(glob.glob("QXProtocolStack/*.cpp") + glob.glob("ktprotocolstack/*/*.cpp")):
    source = open(path).read()
    text += source
    for body in re.findall(r"^\S[^\n]*\(Io& \w+[^\n]*\)\n\{(.*?)^\}", source, re.M | re.S):
        fields = [(key, member, PREFIX.sub("", member).lower()) for key, member in FIELD.findall(body)]
        own = {name for _, _, name in fields}
        right = {name for key, _, name in fields if key.lower() == name}
        for key, member, name in fields:
            if key.lower() in own - right and (key, member) not in EXCUSED:
                faults.append(f'{path}: "{key}" stands with {member}, and its own member with another key')
faults += [f'"{key}" is how devices write it' for key in sorted(set(MISSPELT)) if text.count(f'"{key}"') < MISSPELT.count(key)]
sys.exit("\n".join(faults) or 0)
