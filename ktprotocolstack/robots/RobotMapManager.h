// The maps of robots.
#pragma once

#include <vector>

#include "ktprotocolstack/robots/RobotForms.h"

namespace kt::robots {

struct RobotMapParam
{
    uint32_t dwSize = sizeof(RobotMapParam);
    char szName[64];
    uint32_t nSize;
    // Has 40 bytes where RobotMapVersion and RobotIssuedMap have 32: a version of 35 characters
    // fits here but not there, so check the length before copying.
    char szVersion[40];
};
void Fields(Io& io, RobotMapParam& r);

struct RobotMapVersion
{
    char szName[64];
    char szVersion[32];
    // Filler in the layout; Fields does not send or read it.
    uint8_t byReserved[512];
};
void Fields(Io& io, RobotMapVersion& r);

struct RobotIssuedMap
{
    char szName[64];
    char szVersion[32];
    char szURL[256];
    char szMessage[256];
    int32_t nSize;
    char szMd5[544];
};
void Fields(Io& io, RobotIssuedMap& r);

// The version comes before the name, the reverse of RobotMapVersion, and the sizes differ too, so
// the two cannot be copied into each other as a block.
struct RobotMapNameVersion
{
    char szVersion[40];
    char szName[64];
};
void Fields(Io& io, RobotMapNameVersion& r);

struct RobotCurrentMapInfo
{
    uint32_t dwSize = sizeof(RobotCurrentMapInfo);
    // Tells how many entries of stuMaps are in use, 8 at most.
    int32_t nMapCount;
    RobotMapNameVersion stuMaps[8];
};
void Fields(Io& io, RobotCurrentMapInfo& r);

struct RobotMapNameParam
{
    uint32_t dwSize = sizeof(RobotMapNameParam);
    char szName[64];
};
bool Fields(Io& io, RobotMapNameParam& r);  // false without a name

// Grows with the answer, so the record sets no limit of its own as RobotCurrentMapInfo does with
// its 8 entries. Because of the vector it must not be cleared or copied with memset or memcpy.
struct RobotMapVersionList
{
    uint32_t dwSize = sizeof(RobotMapVersionList);
    std::vector<RobotMapVersion> versions;
};
void Fields(Io& io, RobotMapVersionList& r);

struct RobotIssuedMapList
{
    uint32_t dwSize = sizeof(RobotIssuedMapList);
    std::vector<RobotIssuedMap> maps;
};
void Fields(Io& io, RobotIssuedMapList& r);

struct RobotLocalMapUrlParam
{
    uint32_t dwSize = sizeof(RobotLocalMapUrlParam);
    char szUrl[256];
};
void Fields(Io& io, RobotLocalMapUrlParam& r);

using CReqRobotAddMap = Request<"RobotMapManager.addMap", RobotMapParam>;
using CReqRobotRemoveMap = Request<"RobotMapManager.removeMap", RobotMapNameParam>;
using CReqRobotGetMapVersions = StrictQuery<"RobotMapManager.getMapVersions", None, RobotMapVersionList>;
using CReqRobotIssuedMaps = Request<"RobotMapManager.IssueMaps", RobotIssuedMapList>;
using CReqRobotQueryLocalMap = Request<"RobotMapManager.queryLocalMap">;
using CReqRobotUploadLocalMap = Request<"RobotMapManager.uploadLocalMap", RobotLocalMapUrlParam>;
using CReqRobotDeleteLocalMap = Request<"RobotMapManager.deleteLocalMap">;
using CReqRobotGetCurrentMap = Request<"RobotMapManager.getCurrentMap", None, RobotCurrentMapInfo, Answer::Params>;

}  // namespace kt::robots
