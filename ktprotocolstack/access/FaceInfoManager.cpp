#include "ktprotocolstack/access/FaceInfoManager.h"

#include "Utils/Log.h"
#include "ktprotocolstack/base/Bytes.h"

namespace kt::access {
namespace {

bool SendFaceData(Io& io, FaceInfoDetail& r)
{
    for (uint32_t i = 0; i < std::min(uint32_t(r.nFaceDataNum), 20u); ++i) {
        Io list = io.At("FaceData"), face = list.Element(i);
        const bool callers = r.bFaceDataExEnable == 1;
        if (!callers && r.nFaceDataLen[i] == 0) {
            Convert(face, r.szFaceData[i]);
            continue;
        }
        const Bytes data = callers ? Bytes{r.pFaceDataEx[i], r.nFaceDataLen[i]}
                                   : Bytes{r.szFaceData[i], r.nFaceDataLen[i], sizeof r.szFaceData[i]};
        if (Convert(face, data)) continue;
        LOG_ERROR(callers ? "Failed to PacketBase64Encode in bFaceDataExEnable. Index:%d"
                          : "Failed to PacketBase64Encode. Index:%d",
                  int(i));
        return false;
    }
    return true;
}

}  // namespace

// ---- what is stored ----

bool Fields(Io& io, FaceInfoDetail& r)
{
    io("UserName", r.szUserName)("RoomNo", List{r.nRoomNoNum, r.szRoomNo});
    if (io.reads) return true;
    if (r.bValidDateEnable == 1) {
        io("ValidDateStart", TimeText{r.stuValidDateStart, Compact});
        io("ValidDateEnd", TimeText{r.stuValidDateEnd, Compact});
    }
    if (!SendFaceData(io, r)) return false;
    for (uint32_t i = 0; i < std::min(uint32_t(r.nPhotoDataNum), 5u); ++i) {
        if (!r.pPhotoData[i]) continue;
        Io list = io.At("PhotoData"), photo = list.Element(i);
        if (r.nPhotoDataLen[i] == 0)
            photo.Out() = "";
        else if (!Convert(photo, Bytes{r.pPhotoData[i], r.nPhotoDataLen[i]}))
            return false;
    }
    if (r.nValidCounts >= 0 && r.bValidCountsEnable == 1) io("ValidCounts", r.nValidCounts);
    return true;
}

bool Fields(Io& io, FaceInfoParam& r)
{
    return io("UserID", r.szUserID).Accepts("info", r.stuInfo);
}

void Fields(Io& io, FaceInfoUserParam& r)
{
    io("UserID", r.szUserID);
}

bool Fields(Io& io, FaceDataInfo& r)
{
    Io info = io.At("info");
    info("FaceData", List{r.nFaceDataNum, r.szFaceData});
    if (!io.reads) return true;
    const Value& photos = info.In()["PhotoData"];
    r.nPhotoDataNum = int32_t(std::min(photos.isArray() ? photos.size() : 0, 5u));
    for (int i = 0; i < r.nPhotoDataNum; ++i) {
        Io photo = Io::Reader(photos[i]);
        if (!Convert(photo, Bytes{r.pPhotoData[i], r.nPhotoDataLen[i], r.nPhotoBufLen[i]})) return false;
    }
    return true;
}

void Fields(Io& io, FaceInfoCapsInfo& r)
{
    Io caps = io.At("caps");
    caps("RecognitionType", r.nRecognitionType)("RecognitionAlgorithm", r.nRecognitionAlgorithm);
    caps("RecognitionVersion", r.nRecognitionVersion)("MaxFaces", r.nMaxFaces)("MaxPhotoSize", r.nMaxPhotoSize);
    caps("MaxInsertRate", r.nMaxInsertRate)("IsSupportGetPhoto", r.bSupportGetPhoto);
    caps("IsSupportFaceEigen", r.bSupportFaceEigen)("IsSupportMultiFace", r.bSupportMultiFace);
    caps("IsSupportOnlyImportFaceEigen", r.bSupportOnlyImportFaceEigen);
}

bool Fields(Io& io, FacePhotoParam& r)
{
    return io.Accepts("PhotoData", Bytes{r.pPhoto, r.nPhotoLen});
}

bool Fields(Io& io, FaceEigenInfo& r)
{
    return io.Accepts("FaceEigen", Bytes{r.pBuf, r.nRetLen, r.nBufLen});
}

// ---- searches ----

void Fields(Io& io, FaceInfoFindParam& r)
{
    if (io.reads || r.szUserID[0]) io.At("condition")("UserID", r.szUserID);
}

void Fields(Io& io, FaceInfoFindResult& r)
{
    io("token", r.nToken)("total", r.nTotal);
}

void Fields(Io& io, FaceInfoDoFindParam& r)
{
    io("token", r.nToken)("offset", r.nOffset)("count", r.nCount);
}

void Fields(Io& io, FaceInfoFound& r)
{
    Fields(io, static_cast<AccessFaceFindInfo&>(r));
    io("EigenMD5", List{r.nEigenMD5Num, r.szEigenMD5});
}

// ---- pictures that the device has asked for ----

void Fields(Io& io, UserPictureData& r)
{
    if (!io.reads) Convert(io, Bytes{r.pData, r.nDataLen});
}

void Fields(Io& io, ReturnUserPictureParam& r)
{
    io("Result", r.nResult)("CitizenID", r.szCitizenID)("UserID", r.szUserID);
    io("PhotoData", List{r.nPhotoNum, r.stuPhoto});
}

}  // namespace kt::access
