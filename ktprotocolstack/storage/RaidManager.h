// RAID volumes: made of disks, changed and removed, and what they are made of.
#pragma once

#include "ktprotocolstack/storage/StorageDevice.h"

namespace kt::storage {

// One RAID to make or to modify: its name, its level and the names of its member disks.
struct RaidConfigItem
{
    uint32_t dwSize = sizeof(RaidConfigItem);
    char szName[64];
    char szLevel[16];
    // At most 32, the number of rows in szMembers; a name has 63 characters at most, with its
    // final zero.
    uint32_t nMemberNum;
    char szMembers[32][64];
};
void Fields(Io& io, RaidConfigItem& item);
void CopyRaidConfigItem(const RaidConfigItem* from, RaidConfigItem* to);

// Up to 16 RAIDs in one request. The position of an item matters, as the device answers with these
// indexes.
struct RaidAddParam
{
    uint32_t dwSize = sizeof(RaidAddParam);
    uint32_t nCount;
    RaidConfigItem stuItems[16];
};
bool Fields(Io& io, RaidAddParam& param);  // false: nothing to do
void CopyRaidAddParam(const RaidAddParam* from, RaidAddParam* to);

using RaidModifyParam = RaidAddParam;
// Modifying uses the type of adding, so any change to RaidAddParam changes both requests.
inline constexpr auto CopyRaidModifyParam = &CopyRaidAddParam;

struct RaidRemoveParam
{
    uint32_t dwSize = sizeof(RaidRemoveParam);
    // Signed, unlike the count of RaidAddParam, so a negative number is possible here and must not
    // be used as a size.
    int32_t nCount;
    char szNames[16][64];
};
bool Fields(Io& io, RaidRemoveParam& param);  // false: nothing to do
void CopyRaidRemoveParam(const RaidRemoveParam* from, RaidRemoveParam* to);

// The results are in the order of the request. One that the device does not give has dwSize 0.
struct RaidOperateResultItem
{
    // Look at this first: with 0, bResult and nErrorCode are only cleared bytes and do not mean a
    // failure.
    uint32_t dwSize = sizeof(RaidOperateResultItem);
    BOOL bResult;
    int32_t nErrorCode;  // -1: an error that only the device knows
};
void CopyRaidOperateResultItem(const RaidOperateResultItem* from, RaidOperateResultItem* to);

// As many items as a request can have, so stuItems[i] tells of szNames[i] when removing and of
// stuItems[i] when modifying.
struct RaidRemoveResult
{
    uint32_t dwSize = sizeof(RaidRemoveResult);
    // Successes and failures together, at most 16. A count above 0 does not say that anything
    // succeeded.
    uint32_t nCount;
    RaidOperateResultItem stuItems[16];
};
void Fields(Io& io, RaidRemoveResult& result);  // only read
void CopyRaidRemoveResult(const RaidRemoveResult* from, RaidRemoveResult* to);

using RaidModifyResult = RaidRemoveResult;
inline constexpr auto CopyRaidModifyResult = &CopyRaidRemoveResult;

// As RaidOperateResultItem, with the name that the new RAID got. For one that failed the name
// stays empty.
struct RaidAddResultItem
{
    uint32_t dwSize = sizeof(RaidAddResultItem);
    BOOL bResult;
    // 0 on success, and for a failure as in RaidOperateResultItem.
    int32_t nErrorCode;
    char szName[64];  // given by the device
};
void CopyRaidAddResultItem(const RaidAddResultItem* from, RaidAddResultItem* to);

struct RaidAddResult
{
    uint32_t dwSize = sizeof(RaidAddResult);
    // 0 also when the device's lists do not match in length, as then no item can be relied on.
    uint32_t nCount;
    RaidAddResultItem stuItems[16];
};
void Fields(Io& io, RaidAddResult& result);  // only read
void CopyRaidAddResult(const RaidAddResult* from, RaidAddResult* to);

struct RaidSubDeviceParam
{
    uint32_t dwSize = sizeof(RaidSubDeviceParam);
    // Null is allowed and sent as an empty text.
    const char* pszRaidName;
};
void Fields(Io& io, RaidSubDeviceParam& param);
void CopyRaidSubDeviceParam(const RaidSubDeviceParam* from, RaidSubDeviceParam* to);

struct RaidSubDeviceResult
{
    uint32_t dwSize = sizeof(RaidSubDeviceResult);
    // Number of the member disks in stuDevices, which has room for 32.
    uint32_t nCount;
    StorageDeviceInfo stuDevices[32];
};
void Fields(Io& io, RaidSubDeviceResult& result);
void CopyRaidSubDeviceResult(const RaidSubDeviceResult* from, RaidSubDeviceResult* to);

struct RaidSubSmartParam
{
    uint32_t dwSize = sizeof(RaidSubSmartParam);
    // Null is allowed here too and becomes an empty text in the message.
    const char* pszSubName;
};
void Fields(Io& io, RaidSubSmartParam& param);
void CopyRaidSubSmartParam(const RaidSubSmartParam* from, RaidSubSmartParam* to);

// One SMART value of a member disk. The current, worst and threshold values are numbers, while the
// raw one is kept as text.
struct RaidSmartItem
{
    uint32_t dwSize = sizeof(RaidSmartItem);
    uint32_t nID;
    char szName[64];
    int32_t nCurrent;
    int32_t nWorst;
    int32_t nThreshold;
    int32_t nPredict;
    char szRaw[16];
};
void Fields(Io& io, RaidSmartItem& item);
void CopyRaidSmartItem(const RaidSmartItem* from, RaidSmartItem* to);

struct RaidSubSmartResult
{
    uint32_t dwSize = sizeof(RaidSubSmartResult);
    // At most 30 values, the size of stuItems.
    uint32_t nCount;
    RaidSmartItem stuItems[30];
};
void Fields(Io& io, RaidSubSmartResult& result);
void CopyRaidSubSmartResult(const RaidSubSmartResult* from, RaidSubSmartResult* to);

struct RaidJConfig
{
    uint32_t nCheckDiskNum;
    uint8_t byReserved[256];
};
void Fields(Io& io, RaidJConfig& config);

// The texts are told apart by their place, so the order must stay; the empty one at 0 is what a
// zeroed struct has.
inline constexpr const char* kHotSparePolicies[] = {"", "High", "Normal", "Lower"};
using HotSparePolicy = Named<kHotSparePolicies>;

inline constexpr const char* kRaid20Types[] = {"", "RAID5", "RAID6"};
using Raid20Type = Named<kRaid20Types>;

// Sent as "Raid20" only if bRaid20 is set in RaidAddAsynParam; filling it is not enough.
struct Raid20Config
{
    uint32_t nCheckDiskNum;
    uint32_t nDataDiskNums;
    HotSparePolicy emHotSparePolicy;
    Raid20Type emType;
    uint8_t byReserved[256];
};
void Fields(Io& io, Raid20Config& config);

// Makes one RAID without waiting for the end: the answer only gives an ID, and RaidAddStateInfo
// then tells the progress. Members stand beside "config" in the message, all else inside it.
struct RaidAddAsynParam
{
    uint32_t dwSize = sizeof(RaidAddAsynParam);
    uint32_t nMemberNum;
    // More disks than in RaidConfigItem, but shorter names: 128 of 15 characters against 32 of 63.
    // A name that fits there may not fit here.
    char szMembers[128][16];
    char szLevel[16];
    int32_t nSync;
    // Ignored when bAliasEx is set. It holds 23 characters, and szAliasEx 251.
    char szAlias[24];
    RaidJConfig stuRaidJ;
    uint32_t bRaidJ;  // this and the next: whether to send the member before it
    Raid20Config stuRaid20;
    uint32_t bRaid20;
    uint32_t bAliasEx;  // szAliasEx is used instead of szAlias
    char szAliasEx[252];
};
void Fields(Io& io, RaidAddAsynParam& param);

struct RaidAddAsynResult
{
    uint32_t dwSize = sizeof(RaidAddAsynResult);
    uint32_t nID;  // by which notifications name this RAID
};
void Fields(Io& io, RaidAddAsynResult& result);

// Progress of a RAID being made, as "client.notifyRaidAdd" brings it.
struct RaidAddStateInfo
{
    uint32_t dwSize = sizeof(RaidAddStateInfo);
    // The nID of RaidAddAsynResult, by which progress is matched to its request when several run.
    uint32_t nID;
    char szName[16];
    char szAliasName[32];
    uint8_t byReserved[256];
    int32_t nState;  // 0 to 3
    int32_t nPercent;
};
void Fields(Io& io, RaidAddStateInfo& info);

using CReqRaidManagerInstance = Instance<"RaidManager.factory.instance">;
using CReqRaidManagerDestroy = Request<"RaidManager.destroy">;
// The results are read also when the device refuses.
using CReqRaidManagerAdd = Request<"RaidManager.add", RaidAddParam, RaidAddResult, Answer::Details>;
using CReqRaidManagerModify = Request<"RaidManager.modify", RaidModifyParam, RaidModifyResult, Answer::Details>;
using CReqRaidManagerRemove = Request<"RaidManager.remove", RaidRemoveParam, RaidRemoveResult, Answer::Details>;
using CReqRaidManagerGetSubDevcie = Request<"RaidManager.getSubDeviceInfos", RaidSubDeviceParam, RaidSubDeviceResult>;
using CReqRaidManagerGetSubSmart = Request<"RaidManager.getSubSmartInfos", RaidSubSmartParam, RaidSubSmartResult>;
using CRaidManagerAddAsyn = Request<"RaidManager.addAsyn", RaidAddAsynParam, RaidAddAsynResult>;
using CRaidManagerAttachRaidAdd =
    Attach<"RaidManager.attachRaidAdd", "client.notifyRaidAdd", RaidAddStateInfo, None, Proc::IdXorSession>;
using CRaidManagerDetachRaidAdd =
    Request<"RaidManager.detachRaidAdd", Member<"proc", uint32_t>>;  // that of the subscription

}  // namespace kt::storage
