// Collections: layouts that a monitor wall keeps under a name, the tours that step through them, and their time plans.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/wall/MonitorWallScene.h"

namespace kt::wall {

// ---- the collections of a wall ----

struct MonitorWallCollectionBlockInfo
{
    char szBlockID[128];
    split::CompositeScreenInfo stuScreen;
    int32_t nScreen;
    std::vector<split::WindowOsdInfo> titles;
    BOOL bBackground;
    char szBackground[130];
};
void Fields(Io& io, MonitorWallCollectionBlockInfo& block);

inline constexpr const char* kCollectionTypes[] = {"", "Video", "Additional"};
using CollectionType = Named<kCollectionTypes>;

struct MonitorWallCollectionInfo
{
    std::vector<MonitorWallCollectionBlockInfo> blocks;
    MonitorWallInfo stuWall;
    CollectionType emType;
};
void Fields(Io& io, MonitorWallCollectionInfo& collection);

struct MonitorWallCollectionNameItem
{
    char szName[128];
    char szControlID[128];
};
void Fields(Io& io, MonitorWallCollectionNameItem& item);

struct MonitorWallCollectionNames
{
    std::vector<MonitorWallCollectionNameItem> items;
};
void Fields(Io& io, MonitorWallCollectionNames& names);

struct MonitorWallSaveCollectionParam : MonitorWallCollectionNameItem  // without a control ID it keeps its own
{
};
void Fields(Io& io, MonitorWallSaveCollectionParam& param);

struct MonitorWallSaveCollectionExParam : MonitorWallSaveCollectionParam
{
    CollectionType emType;
};
void Fields(Io& io, MonitorWallSaveCollectionExParam& param);

struct MonitorWallSetCollectionNameParam
{
    std::string oldName;
    std::string newName;
};
void Fields(Io& io, MonitorWallSetCollectionNameParam& param);

using CollectionName = Member<"name", std::string>;

using CReqMonitorWallGetCollection =
    ForWall<Request<"monitorWall.getCollection", CollectionName, Member<"collection", MonitorWallCollectionInfo>>>;
using CReqMonitorWallGetCollectionNames =
    ForWall<Request<"monitorWall.getCollectionNames", None, MonitorWallCollectionNames>>;
using CReqMonitorWallLoadCollection =
    ForWall<Request<"monitorWall.loadCollection", CollectionName, None, Answer::Result>>;
using CReqMonitorWallSaveCollection =
    ForWall<Request<"monitorWall.saveCollection", MonitorWallSaveCollectionParam, None, Answer::Result>>;
using CReqMonitorWallSaveCollectioneEx =
    ForWall<Request<"monitorWall.saveCollectionEx", MonitorWallSaveCollectionExParam, None, Answer::Result>>;
using CReqMonitorWallSetCollectionName =
    ForWall<Request<"monitorWall.setCollectionName", MonitorWallSetCollectionNameParam, None, Answer::Result>>;
using CReqWindowSetCollectionControlID =
    ForWall<Request<"monitorWall.setCollectionControlID", MonitorWallCollectionNameItem, None, Answer::Result>>;

// Keeps the answer as it came and judges nothing.
class CReqMonitorWallGetCollectionV1 : public ForWall<Request<"monitorWall.getCollection", CollectionName>>
{
public:
    std::string answer;

protected:
    int OnPacket(const char* text, int length) override;
};

// ---- tours ----

inline constexpr const char* kMonitorWallCtrlCollectionTourActions[] = {"stop", "start"};
using MonitorWallCtrlCollectionTourAction = Named<kMonitorWallCtrlCollectionTourActions>;

struct MonitorWallCtrlCollectionTourParam
{
    MonitorWallCtrlCollectionTourAction emAction;
};
void Fields(Io& io, MonitorWallCtrlCollectionTourParam& param);

inline constexpr const char* kMonitorWallStatusTourStates[] = {"", "Start", "Stop"};
using MonitorWallStatusTourState = Named<kMonitorWallStatusTourStates, 0, NoCase>;

struct MonitorWallTourStatusInfo
{
    MonitorWallStatusTourState emStatus;
    MonitorWallSceneInfo stuScene;  // under the collection's name
};
bool Fields(Io& io, MonitorWallTourStatusInfo& status);

using CReqMonitorWallCtrlCollectionTour =
    ForWall<Request<"monitorWall.controlCollectionTour", MonitorWallCtrlCollectionTourParam, None, Answer::Result>>;
using CReqMonitorWallAttachTour = WallAttach<"monitorWall.attachTour">;
using CReqMonitorWallNotifyTourStatus = Notification<"client.notifyTourStatus", MonitorWallTourStatusInfo>;
using CReqMonitorWallDetachTour = WallDetach<"monitorWall.detachTour">;

// ---- time plans ----

struct MonitorWallCollectionScheduleItem
{
    char szName[64];
    QX_TimeSection stuSchedule[8][6];
};
void Fields(Io& io, MonitorWallCollectionScheduleItem& item);

struct MonitorWallCollectionScheduleInfo
{
    std::vector<MonitorWallCollectionScheduleItem> items;
};
void Fields(Io& io, MonitorWallCollectionScheduleInfo& info);

struct MonitorWallCollectionGetScheduleParam
{
    std::vector<std::string> names;  // "All": of every collection
};
void Fields(Io& io, MonitorWallCollectionGetScheduleParam& param);

// Says once more among its parameters which instance it goes to.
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
    ForCollections<Request<"monitorWallCollection.setSchedule", MonitorWallCollectionScheduleInfo>>;
using CReqMonitorWallCollectionGetSchedule =
    ForCollections<Request<"monitorWallCollection.getSchedule", MonitorWallCollectionGetScheduleParam,
                           MonitorWallCollectionScheduleInfo>>;

}  // namespace kt::wall
