// The maps of robots.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::robots {

struct RobotMapParam
{
    uint32_t dwSize = sizeof(RobotMapParam);
    char szName[64];
    uint32_t nSize;
    char szVersion[40];
};
void Fields(Io& io, RobotMapParam& r);

struct RobotMapVersion
{
    char szName[64];
    char szVersion[32];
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

struct RobotMapNameVersion
{
    char szVersion[8];
    char szName[32];
};
void Fields(Io& io, RobotMapNameVersion& r);

struct RobotCurrentMapInfo
{
    uint32_t dwSize = sizeof(RobotCurrentMapInfo);
    int32_t nMapCount;
    RobotMapNameVersion stuMaps[8];
};
void Fields(Io& io, RobotCurrentMapInfo& r);

using RobotMapNameParam = Member<"Name", char[64]>;
using RobotMapVersionList = Member<"Versions", std::vector<RobotMapVersion>>;
using RobotIssuedMapList = Member<"Maps", std::vector<RobotIssuedMap>>;
using RobotLocalMapUrlParam = Member<"url", char[256]>;

using CReqRobotAddMap = Request<"RobotMapManager.addMap", RobotMapParam>;
using CReqRobotRemoveMap = Request<"RobotMapManager.removeMap", RobotMapNameParam>;
using CReqRobotGetMapVersions = Request<"RobotMapManager.getMapVersions", None, RobotMapVersionList, Answer::Boolean>;
using CReqRobotIssuedMaps = Request<"RobotMapManager.IssueMaps", RobotIssuedMapList>;
using CReqRobotQueryLocalMap = Request<"RobotMapManager.queryLocalMap">;
using CReqRobotUploadLocalMap = Request<"RobotMapManager.uploadLocalMap", RobotLocalMapUrlParam>;
using CReqRobotDeleteLocalMap = Request<"RobotMapManager.deleteLocalMap">;
using CReqRobotGetCurrentMap =
    Request<"RobotMapManager.getCurrentMap", None, RobotCurrentMapInfo, Answer::Params, KeepsOut>;

}  // namespace kt::robots
