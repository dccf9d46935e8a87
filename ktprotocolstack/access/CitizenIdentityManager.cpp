#include "ktprotocolstack/access/CitizenIdentityManager.h"

namespace kt::access {

void Fields(Io& io, CitizenCollectInfo& r)
{
    if (!io.Has()) return;
    int32_t sex = r.nSex == 3 ? 9 : r.nSex;  // 9: not given
    io("CitizenID", r.szCitizenID)("Citizen", r.szCitizen)("Sex", io.reads ? r.nSex : sex);
    if (io.reads && r.nSex == 9) r.nSex = 3;
    io.IfPresent(NameIn(io, r, "Ethnicity", "Minzu"), r.nEthnicity)("Birth", r.szBirth)("Address", r.szAddress);
    io("ValidStart", r.szValidStart)("ValidEnd", r.szValidEnd)("Time", r.nTime)("FaceNum", r.nFaceNum);
    io("PacketLen", r.nPacketLen)("FaceInfo", List{r.nFaceInfoNum, r.stuFaceInfos});
    io("FingerprintInfo", List{r.nFingerprintNum, r.stuFingerprints})("CardInfo", List{r.nCardNum, r.stuCards});
    if (io.reads) r.bStudentNumTold = io.Has("StudentNum");
    if (io.reads || r.bStudentNumTold) io("StudentNum", r.szStudentNum);
}

void Fields(Io& io, CitizenFingerprintInfo& r)
{
    io("FingerprintData", r.szFingerprintData);
}

void Fields(Io& io, CitizenCardInfo& r)
{
    io("CardNo", r.szCardNo);
}

void Fields(Io& io, CitizenFaceInfo& r)
{
    io("Offset", r.nOffset)("Length", r.nLength)("Width", r.nWidth)("Height", r.nHeight);
}

void Fields(Io& io, CitizenIdentityCapsInfo& r)
{
    if (!io.Has()) return;
    io("SupportSelfHelpCollect", r.bSupportSelfHelpCollect)("SupportJointCollect", r.bSupportJointCollect);
    io("SupportOfflineExtract", r.bSupportOfflineExtract)("SupportVisitor", r.bSupportVisitor);
    io("MaxInsertNum", r.nMaxInsertNum);
}

bool Fields(Io& io, CitizenCollectListParam& r)
{
    for (int32_t i = 0; i < r.nCount; ++i) {
        if (!r.pstuInfos) return false;
        Io list = io.At("UserInfo"), info = list.Element(uint32_t(i));
        Convert(info, r.pstuInfos[i]);
        if (r.nOption & kCitizenEthnicityIsMinzu) Rename(info.Out(), "Ethnicity", "Minzu");
    }
    return true;
}

void Fields(Io& io, CitizenRemoveParam& r)
{
    io("CitizenID", List{r.nCount, r.szCitizenIDs, NegativeIsNone});
}

void Fields(Io& io, CitizenFindParam& r)
{
    io.At("Condition").IfSet("CitizenID", r.szCitizenID).IfSet("Time", r.nTime);  // null: all
}

void Fields(Io& io, CitizenFindResult& r)
{
    io("Token", r.nToken)("Total", r.nTotal)("MaxSupportPerFind", r.nMaxSupportPerFind);
}

void Fields(Io& io, CitizenCustomDataParam& r)
{
    Io request = io.At("requestInfo");
    request("CitizenID", r.szCitizenID)("Type", r.nType)("Name", r.szName)("RandomNum", r.szRandomNum);
}

void Fields(Io& io, CitizenCustomDataInfo& r)
{
    io.At("data")("CitizenCheckData", r.szCitizenCheckData);
}

void Fields(Io& io, CitizenDoFindInfo& r)
{
    CitizenCollectInfo* const uncopied = nullptr;
    io("UserInfo", List{r.nRetCount, uncopied, INT32_MAX, CountsNull});
}

}  // namespace kt::access
