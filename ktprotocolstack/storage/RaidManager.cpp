/*
 * Maps the requests and answers about RAID volumes to messages and copies their structs. Adding,
 * modifying and removing share one form of answer: the device lists the indexes of the items that
 * succeeded and of those that failed, and ReadOutcome spreads them over an array in the order of
 * the request. Adding also gets names, which are filled in after that. The Copy functions leave
 * out dwSize and pass arrays of structs on to the Copy function of their element.
 */
#include "ktprotocolstack/storage/RaidManager.h"

#include <algorithm>
#include <iterator>

#include "Utils/AnswerError.h"
#include "Utils/ParamConvert.h"

namespace kt::storage {

void Fields(Io& io, RaidConfigItem& r)
{
    io("Name", r.szName)("Level", r.szLevel)("Members", List{r.nMemberNum, r.szMembers, NullWhenEmpty});
}

bool Fields(Io& io, RaidAddParam& r)
{
    io("list", List{r.nCount, r.stuItems});
    // Tested after the list was handled, so when reading it is the count just read that decides.
    return r.nCount > 0;
}

bool Fields(Io& io, RaidRemoveParam& r)
{
    return io.Targets("names", List{r.nCount, r.szNames, NegativeIsNone});
}

// The device lists the requested items by their index: those that it did, and those that failed, with error codes.
template <class Result>
static void ReadOutcome(const Value& info, Result& r)
{
    // With success [0, 2] and fail [1], nCount is 3: items 0 and 2 get bResult true, and item 1
    // gets false and its error. The codes run parallel to "fail", so codes[0] belongs to item 1
    // here.
    const Value &done = info["success"], &failed = info["fail"], &codes = info["code"];
    // The sum is made in 64 bits so that it cannot wrap, then limited to the size of the array.
    r.nCount = uint32_t(std::min<uint64_t>(uint64_t(done.size()) + failed.size(), std::size(r.stuItems)));
    // An item that neither list names keeps dwSize 0, by which a caller can tell that it has no
    // result.
    for (auto& item : r.stuItems) item = {.dwSize = 0};
    const auto tell = [&](const Value& place, bool success, int32_t error) {
        const uint32_t i = place.asUInt();
        // The index comes from the device and must not lead outside the counted items. With
        // success [0, 5], nCount is 2: index 5 is dropped and item 1 stays without a result.
        if (i >= r.nCount) return;
        r.stuItems[i].dwSize = sizeof(r.stuItems[i]);
        r.stuItems[i].bResult = success;
        r.stuItems[i].nErrorCode = error;
    };
    for (uint32_t i = 0; i < done.size(); ++i) tell(done[i], true, 0);
    // Runs after the successes, so an index in both lists ends as failed.
    for (uint32_t i = 0; i < failed.size(); ++i) {
        // Set before the lookup, so that -1 remains where the lookup stores nothing.
        int32_t error = -1;
        LookupDeviceErrorCode(uint32_t(codes[i].asInt()), &error, 0);
        tell(failed[i], false, error);
    }
}

void Fields(Io& io, RaidRemoveResult& r)
{
    if (io.reads) ReadOutcome(io.In()["info"], r);
}

void Fields(Io& io, RaidAddResult& r)
{
    if (!io.reads) return;
    const Value& info = io.In()["info"];
    const Value &done = info["success"], &names = info["names"];
    // Names belong to successes and codes to failures by position, so lists of different length
    // cannot be matched. The whole outcome is then dropped: success [0, 1] with a single name
    // leads to nCount 0 and cleared items.
    const bool whole = done.size() == names.size() && info["fail"].size() == info["code"].size();
    ReadOutcome(whole ? info : Value::null, r);
    for (uint32_t i = 0; whole && i < done.size(); ++i) {
        // names[i] belongs to the item done[i], not to item i. With success [2, 0], fail [1] and
        // names ["A", "B"], item 2 gets "A" and item 0 gets "B".
        const uint32_t place = done[i].asUInt();
        if (place < r.nCount) Read(names[i], r.stuItems[place].szName);
    }
}

void Fields(Io& io, RaidSubDeviceParam& r)
{
    // Null is sent as an empty text. The local pointer is used so that the caller's struct stays
    // unchanged.
    const char* name = r.pszRaidName ? r.pszRaidName : "";
    io("raid", name);
}

void Fields(Io& io, RaidSubDeviceResult& r)
{
    io("device", Each(r.nCount, r.stuDevices, [](Io& at, StorageDeviceInfo& device) {
           // An element with nothing in it is skipped, and its entry is not converted.
           if (at.Has()) Convert(at, device);
       }));
}

void Fields(Io& io, RaidSubSmartParam& r)
{
    const char* name = r.pszSubName ? r.pszSubName : "";
    io("sub", name);
}

void Fields(Io& io, RaidSmartItem& r)
{
    io("ID", r.nID)("Name", r.szName)("Current", r.nCurrent)("Worst", r.nWorst)("Threshold", r.nThreshold);
    io("Predict", r.nPredict)("Raw", r.szRaw);
}

void Fields(Io& io, RaidSubSmartResult& r)
{
    io("values", List{r.nCount, r.stuItems});
}

void Fields(Io& io, RaidJConfig& r)
{
    io("CheckDiskNum", r.nCheckDiskNum);
}

void Fields(Io& io, Raid20Config& r)
{
    io("CheckDiskNum", r.nCheckDiskNum)("DataDiskNums", r.nDataDiskNums);
    io("HotSparePolicy", r.emHotSparePolicy)("Type", r.emType);
}

void Fields(Io& io, RaidAddAsynParam& r)
{
    io("members", List{r.nMemberNum, r.szMembers});
    Io config = io.At("config");
    config("Level", r.szLevel)("Sync", r.nSync);
    // Both aliases go to the same key, so exactly one is used; the longer one counts only when its
    // flag is set, even if it is empty.
    if (r.bAliasEx)
        config("Alias", r.szAliasEx);
    else
        config("Alias", r.szAlias);
    // The two blocks are independent: none, one or both may be sent, as their flags say.
    if (r.bRaidJ) config("RaidJ", r.stuRaidJ);
    if (r.bRaid20) config("Raid20", r.stuRaid20);
}

void Fields(Io& io, RaidAddAsynResult& r)
{
    io("id", r.nID);
}

void Fields(Io& io, RaidAddStateInfo& r)
{
    io("id", r.nID)("State", Range{r.nState, 0, 3, 0})("Percent", r.nPercent);
    io.At("Info")("name", r.szName)("aliasName", r.szAliasName);
}

void CopyRaidConfigItem(const RaidConfigItem* from, RaidConfigItem* to)
{
    using T = RaidConfigItem;
    CopyFields(from, to, &T::szName, &T::szLevel, &T::nMemberNum, &T::szMembers);
}

void CopyRaidAddParam(const RaidAddParam* from, RaidAddParam* to)
{
    using T = RaidAddParam;
    // Also serves modifying, whose parameter is the same type.
    CopyFields(from, to, &T::nCount, Entries(&T::stuItems, CopyRaidConfigItem));
}

void CopyRaidRemoveParam(const RaidRemoveParam* from, RaidRemoveParam* to)
{
    using T = RaidRemoveParam;
    CopyFields(from, to, &T::nCount, &T::szNames);
}

void CopyRaidOperateResultItem(const RaidOperateResultItem* from, RaidOperateResultItem* to)
{
    using T = RaidOperateResultItem;
    // Used for the results of removing and modifying; adding has its own, because of the name.
    CopyFields(from, to, &T::bResult, &T::nErrorCode);
}

void CopyRaidRemoveResult(const RaidRemoveResult* from, RaidRemoveResult* to)
{
    using T = RaidRemoveResult;
    CopyFields(from, to, &T::nCount, Entries(&T::stuItems, CopyRaidOperateResultItem));
}

void CopyRaidAddResultItem(const RaidAddResultItem* from, RaidAddResultItem* to)
{
    using T = RaidAddResultItem;
    CopyFields(from, to, &T::bResult, &T::nErrorCode, &T::szName);
}

void CopyRaidAddResult(const RaidAddResult* from, RaidAddResult* to)
{
    using T = RaidAddResult;
    CopyFields(from, to, &T::nCount, Entries(&T::stuItems, CopyRaidAddResultItem));
}

void CopyRaidSubDeviceParam(const RaidSubDeviceParam* from, RaidSubDeviceParam* to)
{
    CopyFields(from, to, &RaidSubDeviceParam::pszRaidName);
}

void CopyRaidSubDeviceResult(const RaidSubDeviceResult* from, RaidSubDeviceResult* to)
{
    using T = RaidSubDeviceResult;
    // The disks are structs of StorageDevice.h, so their members are listed there.
    CopyFields(from, to, &T::nCount, Entries(&T::stuDevices, CopyStorageDeviceInfo));
}

void CopyRaidSubSmartParam(const RaidSubSmartParam* from, RaidSubSmartParam* to)
{
    CopyFields(from, to, &RaidSubSmartParam::pszSubName);
}

void CopyRaidSmartItem(const RaidSmartItem* from, RaidSmartItem* to)
{
    using T = RaidSmartItem;
    CopyFields(from, to, &T::nID, &T::szName, &T::nCurrent, &T::nWorst, &T::nThreshold, &T::nPredict, &T::szRaw);
}

void CopyRaidSubSmartResult(const RaidSubSmartResult* from, RaidSubSmartResult* to)
{
    using T = RaidSubSmartResult;
    CopyFields(from, to, &T::nCount, Entries(&T::stuItems, CopyRaidSmartItem));
}

}  // namespace kt::storage
