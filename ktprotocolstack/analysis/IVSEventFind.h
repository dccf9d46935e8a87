// Searches the events that the device's analyses raised, and gives all that is known of them.
#pragma once

#include <list>
#include <vector>

#include "ktprotocolstack/analysis/Names.h"
#include "ktprotocolstack/base/CRequest.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/smartevents/Notice.h"

namespace kt::analysis {

struct IvsEventFindCondition
{
    uint32_t dwSize = sizeof(IvsEventFindCondition);
    int32_t nVaild;
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nChannelNum;
    int32_t nChannels[128];
    int32_t nEventTypeNum;
    AnalyseRuleType emEventTypes[128];
};
void Fields(Io& io, IvsEventFindCondition& condition);

struct IvsEventFindResult
{
    int32_t nToken;
    int32_t nTotal;
};
void Fields(Io& io, IvsEventFindResult& result);

struct IvsEventNextFindCondition
{
    uint32_t dwSize = sizeof(IvsEventNextFindCondition);
    uint32_t nToken = UINT32_MAX;
    uint32_t nStartIndex;
    uint32_t nLimit;
};
void Fields(Io& io, IvsEventNextFindCondition& condition);

struct IvsEventInfo
{
    int32_t nChannel;  // -1: none
    uint32_t nID;
    AnalyseRuleType emEventType;
    int32_t nVaild;
    QX_DateTimeEx stuTime;
};
void Fields(Io& io, IvsEventInfo& event);

struct IvsEventNextFindResult
{
    uint32_t dwSize = sizeof(IvsEventNextFindResult);
    std::vector<IvsEventInfo> events;  // of this page alone
};
void Fields(Io& io, IvsEventNextFindResult& result);

struct IvsEventCloseParam
{
    int32_t nToken = -1;
};
void Fields(Io& io, IvsEventCloseParam& param);

struct IvsEventDetailInput
{
    uint32_t dwSize = sizeof(IvsEventDetailInput);
    int32_t nIDNum;
    uint32_t nIDs[128];
};
void Fields(Io& io, IvsEventDetailInput& input);

using IvsEventDetailSlot = ResultItem;
using IvsEventDetailImage = smartevents::NET_IMAGE_INFO_EX3;

struct NET_IVSEVENT_DETAIL_INFO
{
    int32_t nEventNum;                     // that the device sent, known or not
    std::list<IvsEventDetailSlot> events;  // those that are known, with their records
    int32_t nImageNum;
    IvsEventDetailImage stuImages[32];
    char szVideoRtsp[128];
    char szVideoDownload[128];
    char szAudioRtsp[128];
    char szAudioDownload[128];
    char szIotDownload[256];
};
void Fields(Io& io, NET_IVSEVENT_DETAIL_INFO& detail);

struct NET_NOTIFY_IVSEVENT_DETAIL_INFO
{
    std::vector<NET_IVSEVENT_DETAIL_INFO> details;
};
void Fields(Io& io, NET_NOTIFY_IVSEVENT_DETAIL_INFO& answer);

using CReqIVSEventFind = Request<"IVSEventFind.find", Member<"condition", IvsEventFindCondition>, IvsEventFindResult>;
using CReqIVSEventNextFind =
    Request<"IVSEventFind.findNext", IvsEventNextFindCondition, IvsEventNextFindResult, Answer::Result>;
using CReqIVSEventFindClose = Request<"IVSEventFind.close", IvsEventCloseParam, None, Answer::Result>;
using CReqGetIVSEventDetail = Request<"IVSEventFind.getDetail", IvsEventDetailInput, NET_NOTIFY_IVSEVENT_DETAIL_INFO>;

}  // namespace kt::analysis
