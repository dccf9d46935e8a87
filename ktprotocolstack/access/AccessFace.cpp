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
    const uint32_t size = CountOf(io, key, count, N);
    for (uint32_t i = 0; i < size; ++i) {
        Io list = io.At(key), block = list.Element(i);
        if (!Convert(block, Bytes{data[i], lengths[i], io.reads ? rooms[i] : INT32_MAX})) return false;
    }
    return true;
}

bool Templates(Io& io, AccessFaceInfo& r)
{
    const uint32_t size = CountOf(io, "FaceData", r.nFaceDataNum, std::size(r.pFaceDataEx));
    const bool callers = io.reads || r.bFaceDataExEnable == 1;
    for (uint32_t i = 0; i < size; ++i) {
        Io list = io.At("FaceData"), face = list.Element(i);
        const int32_t room = io.reads ? r.nMaxFaceDataExLen[i] : INT32_MAX;
        const bool taken = callers && Convert(face, Bytes{r.pFaceDataEx[i], r.nFaceDataExLen[i], room});
        if (callers && !taken)
            LOG_INFO(io.reads ? "Failed to ParaseBase64Code in pFaceDataEx. Index:%u"
                              : "Failed to PacketBase64Encode in pFaceDataEx. Index:%u",
                     i);
        if (!io.reads && callers) {
            if (!taken) return false;
            continue;
        }
        if (Convert(face, Bytes{r.szFaceData[i], r.nFaceDataLen[i], sizeof r.szFaceData[i]})) continue;
        if (!io.reads) LOG_INFO("Failed to PacketBase64Encode in szFaceData. Index:%u", i);
        if (!taken) return false;
        r.nFaceDataLen[i] = 0;  // too long for the record, but the caller's buffer has it
    }
    if (io.reads) r.bFaceDataExEnable = 1;
    return true;
}

}  // namespace

bool Fields(Io& io, AccessFaceInfo& r)
{
    io("UserID", ShortOrLong{r.szUserID, r.szUserIDEx, r.bUserIDEx});
    if (!Templates(io, r)) return false;
    if (!Blocks(io, "PhotoData", r.nPhotoDataNum, r.pPhotoData, r.nPhotoDataLen, r.nMaxPhotoDataLen)) return false;
    if (io.reads) io.IfPresent("UpdateTime", Utc{r.stuUpdateTime});
    return Blocks(io, "EigenData", r.nEigenDataNum, r.pEigenData, r.nEigenDataLen, r.nMaxEigenDataLen);
}

bool Fields(Io& io, AccessFaceListParam& r)
{
    for (int32_t i = 0; i < r.nNum; ++i) {
        if (!r.pstuFaces) return false;
        Io list = io.At("FaceList"), face = list.Element(uint32_t(i));
        if (!Fields(face, r.pstuFaces[i])) return false;
    }
    return true;
}

bool Fields(Io& io, AccessFaceListInfo& r)
{
    const Value &faces = io.In()["FaceDataList"], &codes = io.In()["FailCodes"];  // the codes only of a refusal
    const int64_t count = std::min<int64_t>(faces.isArray() && r.pstuFaces ? faces.size() : 0, r.nMaxNum);
    for (int i = 0; i < count; ++i) {
        Io face = Io::Reader(faces[i]);
        if (!Fields(face, r.pstuFaces[i])) return false;
        if (!codes.isNull() && r.pFailCodes) Read(codes[i], r.pFailCodes[i]);
    }
    return true;
}

void Fields(Io& io, AccessFaceFindInfo& r)
{
    io("UserID", r.szUserID)("MD5", List{r.nMD5Num, r.szMD5});
}

void Fields(Io& io, AccessFaceFindCondition& r)
{
    if (io.reads || r.szUserID[0]) io.At("Condition")("UserID", r.szUserID);
}

}  // namespace kt::access
