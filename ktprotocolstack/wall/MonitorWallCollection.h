// Collections: layouts that a monitor wall keeps under a name, the tours that step through them, and their time plans.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/split/CollectionBlock.h"
#include "ktprotocolstack/wall/MonitorWallScene.h"

namespace kt::wall {

// ---- the collections of a wall ----

inline constexpr const char* kMonitorWallCollectionTypes[] = {"", "Video", "Additional"};
using MonitorWallCollectionType = Named<kMonitorWallCollectionTypes>;

struct MonitorWallCollectionInfo
{
    uint32_t dwSize = sizeof(MonitorWallCollectionInfo);
    char szName[64];  // for the application's own use, like szText; no device fills them
    std::vector<split::MonitorWallCollectionBlockInfo> blocks;
    char szText[128];
    MonitorWallInfo stuWall;
    MonitorWallCollectionType emType;
};
void Fields(Io& io, MonitorWallCollectionInfo& info);
void CopyMonitorWallCollection(const MonitorWallCollectionInfo* from, MonitorWallCollectionInfo* to);

struct MonitorWallCollectionNameItem
{
    char szName[128];
    char szControlID[128];
};

struct MonitorWallCollectionNames
{
    std::vector<MonitorWallCollectionNameItem> items;
};
void Fields(Io& io, MonitorWallCollectionNames& info);

struct MonitorWallLoadCollectionParam  // also to read one
{
    uint32_t dwSize = sizeof(MonitorWallLoadCollectionParam);
    int32_t nChannel;
    std::string name;
};
void Fields(Io& io, MonitorWallLoadCollectionParam& param);
void CopyMonitorWallLoadCollectionParam(const MonitorWallLoadCollectionParam* from, MonitorWallLoadCollectionParam* to);

struct MonitorWallSaveCollectionParam
{
    uint32_t dwSize = sizeof(MonitorWallSaveCollectionParam);
    int32_t nChannel;
    std::string name;
    const char* pszControlID;  // null: none is sent
};
void Fields(Io& io, MonitorWallSaveCollectionParam& param);
void CopyMonitorWallSaveCollectionParam(const MonitorWallSaveCollectionParam* from, MonitorWallSaveCollectionParam* to);

struct MonitorWallSaveCollectionExParam
{
    uint32_t dwSize = sizeof(MonitorWallSaveCollectionExParam);
    int32_t nChannel;
    std::string name;
    const char* pszControlID;  // null: none is sent
    int32_t nReserved;
    MonitorWallCollectionType emType;
};
void Fields(Io& io, MonitorWallSaveCollectionExParam& param);

struct MonitorWallSetCollectionNameParam
{
    uint32_t dwSize = sizeof(MonitorWallSetCollectionNameParam);
    int32_t nChannel;
    std::string oldName;
    std::string newName;
};
void Fields(Io& io, MonitorWallSetCollectionNameParam& param);
void CopyMonitorWallSetCollectionNameParam(const MonitorWallSetCollectionNameParam* from,
                                           MonitorWallSetCollectionNameParam* to);

struct MonitorWallSetCollectionControlIdParam
{
    uint32_t dwSize = sizeof(MonitorWallSetCollectionControlIdParam);
    int32_t nChannel;
    uint8_t byReserved[64];
    char szName[128];
    char szControlID[8];
};
void Fields(Io& io, MonitorWallSetCollectionControlIdParam& param);

// No request takes these two: applications keep the names of collections in them, under a handle of their own.
struct MonitorWallCollectionHandleParam
{
    uint32_t dwSize = sizeof(MonitorWallCollectionHandleParam);
    int64_t lHandle;
    int32_t nMaxCount;
    int32_t nRetCount;
};
void CopyMonitorWallCollectionHandleParam(const MonitorWallCollectionHandleParam* from,
                                          MonitorWallCollectionHandleParam* to);

struct MonitorWallCollectionNameTable
{
    uint32_t dwSize = sizeof(MonitorWallCollectionNameTable);
    int64_t lHandle;
    int32_t nMaxCount;
    int32_t nRetCount;
    int32_t nNameCount;
    char szNames[128][64];
};
void CopyMonitorWallCollectionNameTable(const MonitorWallCollectionNameTable* from, MonitorWallCollectionNameTable* to);

using CReqMonitorWallGetCollection =
    ForWall<Request<"monitorWall.getCollection", MonitorWallLoadCollectionParam,
                    Member<"collection", MonitorWallCollectionInfo>, Answer::Result, MemoryError>>;
using CReqMonitorWallGetCollectionNames = ForWall<Request<"monitorWall.getCollectionNames", MonitorWallChannelParam,
                                                          MonitorWallCollectionNames, Answer::Result, ClearsOut>>;
using CReqMonitorWallLoadCollection =
    ForWall<Request<"monitorWall.loadCollection", MonitorWallLoadCollectionParam, None, Answer::Result>>;
using CReqMonitorWallSaveCollection =
    ForWall<Request<"monitorWall.saveCollection", MonitorWallSaveCollectionParam, None, Answer::Result>>;
using CReqMonitorWallSaveCollectioneEx =
    ForWall<Request<"monitorWall.saveCollectionEx", MonitorWallSaveCollectionExParam, None, Answer::Result>>;
using CReqMonitorWallSetCollectionName =
    ForWall<Request<"monitorWall.setCollectionName", MonitorWallSetCollectionNameParam, None, Answer::Result>>;
using CReqWindowSetCollectionControlID = ForWall<
    Request<"monitorWall.setCollectionControlID", MonitorWallSetCollectionControlIdParam, None, Answer::Result>>;

// Keeps the answer as it is, without checking it.
class CReqMonitorWallGetCollectionV1
    : public ForWall<Request<"monitorWall.getCollection", MonitorWallLoadCollectionParam>>
{
public:
    CReqMonitorWallGetCollectionV1() { noMemoryStatus = -1; }

    std::string answer;

protected:
    int OnPacket(const char* text, int length) override;
};

// ---- tours ----

inline constexpr const char* kMonitorWallTourActions[] = {"stop", "start"};
using MonitorWallTourAction = Named<kMonitorWallTourActions>;
using MonitorWallTourStatus = Named<kStartOrStop, 0, NoCase>;

inline std::string ConvertTourActionToString(MonitorWallTourAction value)
{
    return value.Name();
}
inline MonitorWallTourStatus ConvertStringToTourStatus(const std::string& text)
{
    return MonitorWallTourStatus::FromName(text);
}

struct MonitorWallCtrlCollectionTourParam
{
    uint32_t dwSize = sizeof(MonitorWallCtrlCollectionTourParam);
    int32_t nChannel;
    MonitorWallTourAction emAction;
};
void Fields(Io& io, MonitorWallCtrlCollectionTourParam& param);
void CopyMonitorWallCtrlCollectionTourParam(const MonitorWallCtrlCollectionTourParam* from,
                                            MonitorWallCtrlCollectionTourParam* to);

struct MonitorWallAttachTourParam
{
    uint32_t dwSize = sizeof(MonitorWallAttachTourParam);
    int32_t nChannel;
    int64_t nUserValues[2];  // not sent
};
void Fields(Io& io, MonitorWallAttachTourParam& param);
void CopyMonitorWallAttachTourParam(const MonitorWallAttachTourParam* from, MonitorWallAttachTourParam* to);

struct MonitorWallTourStatusInfo
{
    uint32_t dwSize = sizeof(MonitorWallTourStatusInfo);
    MonitorWallTourStatus emStatus;
    MonitorWallSceneInfo stuScene;  // under the collection's name
};
void Fields(Io& io, MonitorWallTourStatusInfo& info);

using CReqMonitorWallCtrlCollectionTour =
    ForWall<Request<"monitorWall.controlCollectionTour", MonitorWallCtrlCollectionTourParam, None, Answer::Result>>;
using CReqMonitorWallAttachTour = WallAttach<"monitorWall.attachTour", MonitorWallAttachTourParam>;
using CReqMonitorWallNotifyTourStatus =
    WallNotification<"client.notifyTourStatus", MonitorWallTourStatusInfo, From<"info">, Needs<"info">>;
using CReqMonitorWallDetachTour = WallDetach<"monitorWall.detachTour">;

// ---- time plans ----

inline constexpr uint32_t kMostSchedules = 64;  // of one request

struct MonitorWallCollectionScheduleItem
{
    uint32_t dwSize = sizeof(MonitorWallCollectionScheduleItem);
    char szName[64];
    QX_TimeSection stuSchedule[8][6];
    Original original;
};
void Fields(Io& io, MonitorWallCollectionScheduleItem& info);
void CopyMonitorWallCollectionScheduleItem(const MonitorWallCollectionScheduleItem* from,
                                           MonitorWallCollectionScheduleItem* to);

struct MonitorWallCollectionSetScheduleParam
{
    uint32_t dwSize = sizeof(MonitorWallCollectionSetScheduleParam);
    std::vector<MonitorWallCollectionScheduleItem> items;
    int32_t nChannel;
};
void Fields(Io& io, MonitorWallCollectionSetScheduleParam& param);
void CopyMonitorWallCollectionSetScheduleParam(const MonitorWallCollectionSetScheduleParam* from,
                                               MonitorWallCollectionSetScheduleParam* to);

struct MonitorWallCollectionGetScheduleParam
{
    uint32_t dwSize = sizeof(MonitorWallCollectionGetScheduleParam);
    BOOL bAll;                       // else those named
    std::vector<std::string> names;  // of 63 characters
    int32_t nChannel;
};
void Fields(Io& io, MonitorWallCollectionGetScheduleParam& param);
void CopyMonitorWallCollectionGetScheduleParam(const MonitorWallCollectionGetScheduleParam* from,
                                               MonitorWallCollectionGetScheduleParam* to);

struct MonitorWallCollectionScheduleInfo
{
    uint32_t dwSize = sizeof(MonitorWallCollectionScheduleInfo);
    std::vector<MonitorWallCollectionScheduleItem> items;
};
void Fields(Io& io, MonitorWallCollectionScheduleInfo& info);
void CopyMonitorWallCollectionScheduleInfo(const MonitorWallCollectionScheduleInfo* from,
                                           MonitorWallCollectionScheduleInfo* to);

// Also names its instance among the parameters.
template <class Base>
class ForCollections : public ForWall<Base>
{
protected:
    bool PackParams(Value& root) override
    {
        if (!ForWall<Base>::PackParams(root)) return false;
        if (const uint32_t object = this->GetObject()) root["params"]["object"] = object;
        return true;
    }
};

using CReqMonitorWallCollectionInstance =
    Instance<"monitorWallCollection.factory.instance", Member<"channel", int32_t>>;
using CReqMonitorWallCollectionDestroy = Request<"monitorWallCollection.destroy">;
using CReqMonitorWallCollectionSetSchedule =
    ForCollections<Request<"monitorWallCollection.setSchedule", MonitorWallCollectionSetScheduleParam>>;
using CReqMonitorWallCollectionGetSchedule =
    ForCollections<Request<"monitorWallCollection.getSchedule", MonitorWallCollectionGetScheduleParam,
                           MonitorWallCollectionScheduleInfo>>;

}  // namespace kt::wall
