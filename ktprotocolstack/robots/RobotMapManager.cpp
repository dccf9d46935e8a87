/*
 * Ties the map records to their names on the wire, for sending and for reading. The spelling
 * differs from record to record, URL in one and url in another, so each name must be kept just as
 * it stands.
 */
#include "ktprotocolstack/robots/RobotMapManager.h"

namespace kt::robots {

void Fields(Io& io, RobotMapParam& r)
{
    io("Name", r.szName)("Size", r.nSize)("Version", r.szVersion);
}

void Fields(Io& io, RobotMapVersion& r)
{
    io("Name", r.szName)("Version", r.szVersion);
}

void Fields(Io& io, RobotIssuedMap& r)
{
    io("Name", r.szName)("Version", r.szVersion)("URL", r.szURL)("Message", r.szMessage)("Size", r.nSize);
    io("Md5", r.szMd5);
}

void Fields(Io& io, RobotMapNameVersion& r)
{
    // Either of the two may be missing from an entry.
    io.IfPresent("Version", r.szVersion).IfPresent("Name", r.szName);
}

void Fields(Io& io, RobotCurrentMapInfo& r)
{
    io("Infos", List{r.nMapCount, r.stuMaps});
}

bool Fields(Io& io, RobotMapNameParam& r)
{
    // Passes on whether a name was given, since removeMap needs a map to act on.
    return io.Targets("Name", r.szName);
}

void Fields(Io& io, RobotMapVersionList& r)
{
    io("Versions", r.versions);
}

void Fields(Io& io, RobotIssuedMapList& r)
{
    io("Maps", r.maps);
}

void Fields(Io& io, RobotLocalMapUrlParam& r)
{
    io("url", r.szUrl);
}

}  // namespace kt::robots
