#include "ktprotocolstack/access/AccessFace.h"

#include <algorithm>

#include "Utils/Log.h"
#include "ktprotocolstack/base/Bytes.h"

namespace kt::access {
namespace {

// The device's entries of a list, or those to send; never more than there is room for.
uint32_t CountOf(Io& io, const char* key, int32_t& count, uint32_t room)
{
    const Value& list = io.In()[key];
    if (io.reads) count = int32_t(std::min<size_t>(list.isArray() ? list.size() : 0, room));
    return std::min<uint32_t>(uint32_t(count), room);
}

template <size_t N>
bool Blocks(Io& io, const char* key, int32_t& count, uint8_t* (&data)[N], int32_t (&lengths)[N],
            const int32_t (&rooms)[N])
{
    if (io.IsTakenBack(data)) return true;  // they stay as they were told
    const uint32_t size = CountOf(io, key, count, N);
    if (io.IsWhole()) io.Out()[key] = Value(arrayValue);
    for (uint32_t i = 0; i < size; ++i) {
        Io list = io.At(key), block = list.Element(i);
        if (!Convert(block, Bytes{data[i], lengths[i], io.reads ? rooms[i] : INT32_MAX})) return false;
    }
    return true;
}

bool SendTemplates(Io& io, AccessFaceInfo& r)
{
    const int32_t size = int32_t(CountOf(io, "FaceData", r.nFaceDataNum, uint32_t(std::size(r.pFaceDataEx))));
    // Without the buffers into which they were read, the record's own templates tell what has changed.
    const bool isTakenBack = io.IsTakenBack(r.pFaceDataEx), callers = r.bFaceDataExEnable == 1 && !isTakenBack;
    if (isTakenBack && io.IsEmptyNow(r.nFaceDataNum)) return true;
    if (io.IsWhole()) io.Out()["FaceData"] = Value(arrayValue);
    for (int32_t i = 0; i < size; ++i) {
        Io list = io.At("FaceData"), face = list.Element(uint32_t(i));
        if (isTakenBack && r.nFaceDataLen[i] == 0 && r.nFaceDataExLen[i] > 0) {  // too long for the record
            face.Out();
            continue;
        }
        const Bytes data = callers ? Bytes{r.pFaceDataEx[i], r.nFaceDataExLen[i]}
                                   : Bytes{r.szFaceData[i], r.nFaceDataLen[i], sizeof r.szFaceData[i]};
        if (Convert(face, data)) continue;
        LOG_INFO(callers ? "Failed to PacketBase64Encode in pFaceDataEx. Index:%d"
                         : "Failed to PacketBase64Encode in szFaceData. Index:%d",
                 i);
        return false;
    }
    return true;
}

// Into the caller's buffers first, then into the record.
bool ReadTemplates(Io& io, AccessFaceInfo& r)
{
    constexpr size_t kMost = std::extent_v<decltype(r.pFaceDataEx)>;
    const int32_t size = int32_t(CountOf(io, "FaceData", r.nFaceDataNum, kMost));
    const auto decode = [&io](int32_t i, const Bytes& data) {
        Io face = Io::Reader(io.In()["FaceData"][i]);
        return Convert(face, data);
    };
    bool taken[kMost]{};
    for (int32_t i = 0; i < size; ++i) {
        taken[i] = decode(i, {r.pFaceDataEx[i], r.nFaceDataExLen[i], r.nMaxFaceDataExLen[i]});
        if (!taken[i]) LOG_INFO("Failed to ParaseBase64Code in pFaceDataEx. Index:%d", i);
    }
    r.bFaceDataExEnable = size > 0 && std::all_of(taken, taken + size, [](bool one) { return one; });
    for (int32_t i = 0; i < size; ++i) {
        if (decode(i, {r.szFaceData[i], r.nFaceDataLen[i], sizeof r.szFaceData[i]})) continue;
        if (!taken[i]) return false;
        r.nFaceDataLen[i] = 0;  // too long for the record, but the caller's buffer has it
    }
    return true;
}

}  // namespace

bool Fields(Io& io, AccessFaceInfo& r)
{
    io("UserID", ShortOrLong{r.szUserID, r.szUserIDEx, r.bUserIDEx});
    if (!(io.reads ? ReadTemplates(io, r) : SendTemplates(io, r))) return false;
    if (!Blocks(io, "PhotoData", r.nPhotoDataNum, r.pPhotoData, r.nPhotoDataLen, r.nMaxPhotoDataLen)) return false;
    if (io.reads) io.IfPresent("UpdateTime", Utc{r.stuUpdateTime});
    return Blocks(io, "EigenData", r.nEigenDataNum, r.pEigenData, r.nEigenDataLen, r.nMaxEigenDataLen);
}

bool Fields(Io& io, AccessFaceListParam& r)
{
    for (int32_t i = 0; i < r.nNum; ++i) {
        if (!r.pstuFaces) return false;
        Io list = io.At("FaceList"), face = list.Element(uint32_t(i));
        if (!Convert(face, r.pstuFaces[i])) return false;
    }
    return true;
}

bool Fields(Io& io, AccessFaceListInfo& r)
{
    if (!io.reads) return true;
    const Value& faces = io.In()["FaceDataList"];
    for (int32_t i = 0; r.pstuFaces && i < r.nMaxNum; ++i) Renew(r.pstuFaces[i]);  // nobody counts them
    const int64_t count = std::min<int64_t>(faces.isArray() && r.pstuFaces ? faces.size() : 0, r.nMaxNum);
    for (int i = 0; i < count; ++i) {
        Io face = Io::Reader(faces[i]);
        if (!Convert(face, r.pstuFaces[i])) return false;
    }
    return true;
}

void ReadRefusal(const Value& detail, AccessFaceListInfo& r)
{
    Read(detail, r);
    ReadFailCodeOfEach(detail, "FaceDataList", r.nMaxNum, r.pFailCodes);
}

void Fields(Io& io, AccessFaceFindInfo& r)
{
    io("UserID", r.szUserID)("UserID", r.szUserIDEx)("MD5", List{r.nMD5Num, r.szMD5});
}

void Fields(Io& io, AccessFaceFindCondition& r)
{
    if (io.reads || r.szUserID[0]) io.At("Condition")("UserID", r.szUserID);
}

}  // namespace kt::access
