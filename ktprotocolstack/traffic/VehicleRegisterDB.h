// Vehicles that a device knows, in groups that are black or white lists, with their owners.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::traffic {

using VehicleRegisterGroupType = VehicleGroupKind;
using VehicleOwnerSex = RegisteredSex;
using VehicleOwnerCertificateType = RegisteredCertificate;
using VehicleDifferentAttribute = VehicleTrait;

struct VehicleRegisterInfo
{
    uint32_t uid;
    char groupId[64];
    char groupName[128];
    char plateNumber[64];
    char plateCountry[4];
    int32_t plateType;
    int32_t vehicleType;
    int32_t brand;
    int32_t serie;
    int32_t carSeriesModelYearIndex;
    Color vehicleColor;
    Color plateColor;
    char ownerName[64];
    VehicleOwnerSex ownerSex;
    VehicleOwnerCertificateType certificateType;
    char certificateId[32];
    char country[4];
    char province[64];
    char city[64];
    char homeAddress[128];
    char email[32];
    char phoneNo[128];
    int32_t vehicleColorState;  // a search uses each colour only when its state is not 0
    int32_t plateColorState;
    uint8_t byReserved[504];
    Original original;
};
void Fields(Io& io, VehicleRegisterInfo& r);

// ---- groups ----

struct VehicleRegisterGroupCreateParam
{
    uint32_t dwSize = sizeof(VehicleRegisterGroupCreateParam);
    char groupName[128];
    char groupDetail[256];
    BOOL blackList;
};
static_assert(sizeof(VehicleRegisterGroupCreateParam) == 392);
void Fields(Io& io, VehicleRegisterGroupCreateParam& r);

struct VehicleRegisterGroupModifyParam  // without a type the group keeps its own
{
    uint32_t dwSize = sizeof(VehicleRegisterGroupModifyParam);
    char groupId[64];
    char groupName[128];
    char groupDetail[256];
    VehicleRegisterGroupType groupType;
    uint8_t byReserved[512];
};
static_assert(sizeof(VehicleRegisterGroupModifyParam) == 968);
void Fields(Io& io, VehicleRegisterGroupModifyParam& r);

struct VehicleRegisterGroupInfo
{
    char groupId[64];
    char groupName[128];
    char groupDetail[256];
    VehicleRegisterGroupType groupType;
    int32_t groupSize;
    int32_t channels[1024];
    int32_t channelCount;
    uint8_t byReserved[508];
};
void Fields(Io& io, VehicleRegisterGroupInfo& r);

struct VehicleRegisterGroupList
{
    uint32_t dwSize = sizeof(VehicleRegisterGroupList);
    int32_t count;
    std::vector<VehicleRegisterGroupInfo> groups;
};
void Fields(Io& io, VehicleRegisterGroupList& r);

struct VehicleRegisterGroupIdParam
{
    uint32_t dwSize = sizeof(VehicleRegisterGroupIdParam);
    char groupId[64];
};
void Fields(Io& io, VehicleRegisterGroupIdParam& r);

struct VehicleRegisterGroupDeleteParam : VehicleRegisterGroupIdParam
{
};
bool Fields(Io& io, VehicleRegisterGroupDeleteParam& r);  // false without an id

using VehicleRegisterGroupCreateResult = VehicleRegisterGroupIdParam;

using CReqVehicleRegisterDBCreateGroup = Request<"VehicleRegisterDB.createGroup", VehicleRegisterGroupCreateParam,
                                                 VehicleRegisterGroupCreateResult, Answer::Params>;
using CReqVehicleRegisterDBDeleteGroup =
    Request<"VehicleRegisterDB.deleteGroup", VehicleRegisterGroupDeleteParam, None, Answer::Result>;
using CReqModifyGroupForVehicleRegisterDB =
    Request<"VehicleRegisterDB.modifyGroup", VehicleRegisterGroupModifyParam, None, Answer::Result>;
using CReqFindGroupFormVehicleRegisterDB =
    Request<"VehicleRegisterDB.findGroup", VehicleRegisterGroupIdParam, VehicleRegisterGroupList>;

// ---- vehicles ----

struct VehicleRegisterMultiAppendParam
{
    uint32_t dwSize = sizeof(VehicleRegisterMultiAppendParam);
    int32_t count;
    VehicleRegisterInfo* vehicles;  // allocated by the caller
    BOOL replace;
};
bool Fields(Io& io, VehicleRegisterMultiAppendParam& r);  // false without an array

enum VehicleRegisterAppendStatus : int32_t
{
    kVehicleRefused,  // for a reason that is not below
    kVehicleAppended,
    kVehicleRefused200,  // the device's 0x11340200
    kVehicleRefused202,  // 0x11340202
    kVehicleRefused201,  // 0x11340201
};
void Convert(Io& at, VehicleRegisterAppendStatus& status);

struct VehicleRegisterMultiAppendResult
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(VehicleRegisterMultiAppendResult);
    uint32_t capacity;
    uint32_t count;
    VehicleRegisterAppendStatus* statuses;  // the caller's, one for each vehicle; set before Serialize, which fills it
};
void Fields(Io& io, VehicleRegisterMultiAppendResult& r);

struct VehicleRegisterVehicleParam
{
    uint32_t dwSize = sizeof(VehicleRegisterVehicleParam);
    VehicleRegisterInfo vehicle;
};
void Fields(Io& io, VehicleRegisterVehicleParam& r);

struct VehicleRegisterDeleteVehicleParam
{
    uint32_t dwSize = sizeof(VehicleRegisterDeleteVehicleParam);
    uint32_t uid;
    char groupId[64];
    char plateNumber[64];
};
static_assert(sizeof(VehicleRegisterDeleteVehicleParam) == 136);
bool Fields(Io& io, VehicleRegisterDeleteVehicleParam& r);  // false without a uid and a plate

struct VehicleRegisterFilterCondition
{
    char plateCountry[4];
    char plateNumber[64];
    int32_t vehicleType;
    int32_t brand;
    Color vehicleColor;  // all 0: any; for black set nAlpha
    char ownerName[64];
    char certificateId[32];
    char phoneNo[128];
    char email[32];
    char homeAddress[128];
    uint8_t byReserved[512];
};
void Fields(Io& io, VehicleRegisterFilterCondition& r);

struct VehicleRegisterDeleteByConditionParam
{
    uint32_t dwSize = sizeof(VehicleRegisterDeleteByConditionParam);
    char groupId[64];
    VehicleRegisterFilterCondition condition;
    uint32_t uidCount;
    char uids[1024][32];
    BOOL bWholeGroup;  // 1: without any other condition every vehicle in the group is deleted
};
bool Fields(Io& io, VehicleRegisterDeleteByConditionParam& r);  // false: no condition is set

class CReqVehicleRegisterDBMultiAppend
    : public Request<"VehicleRegisterDB.multiAppend", VehicleRegisterMultiAppendParam, VehicleRegisterMultiAppendResult,
                     Answer::Params>
{
protected:
    bool PackParams(Value& root) override;  // until the device answers, no vehicle counts as appended
};
using CReqVehicleRegisterDBDeleteByCondition =
    Request<"VehicleRegisterDB.deleteByCondition", VehicleRegisterDeleteByConditionParam, None, Answer::Result>;
using CReqModifyVehicleForVehicleRegisterDB =
    Request<"VehicleRegisterDB.modifyVehicle", VehicleRegisterVehicleParam, None, Answer::Result>;
using CReqDeleteVehicleFromVehicleRegisterDB =
    Request<"VehicleRegisterDB.deleteVehicle", VehicleRegisterDeleteVehicleParam, None, Answer::Result>;

// ---- searches ----

struct VehicleRegisterSearch : VehicleRegisterVehicleParam  // what is 0 or empty is not asked for
{
};
void Fields(Io& io, VehicleRegisterSearch& r);

struct VehicleRegisterStartFindResult
{
    uint32_t dwSize = sizeof(VehicleRegisterStartFindResult);
    uint32_t token;
    int32_t totalCount;
};
static_assert(sizeof(VehicleRegisterStartFindResult) == 12);
void Fields(Io& io, VehicleRegisterStartFindResult& r);

struct VehicleRegisterDoFindParam
{
    uint32_t dwSize = sizeof(VehicleRegisterDoFindParam);
    uint32_t token;
    uint32_t beginNumber;
    int32_t count;
    uint8_t byReserved[128];
};
static_assert(sizeof(VehicleRegisterDoFindParam) == 144);
void Fields(Io& io, VehicleRegisterDoFindParam& r);

struct VehicleRegisterCandidate
{
    VehicleRegisterInfo vehicle;
    int32_t differenceCount;
    VehicleDifferentAttribute differences[16];
    uint8_t byReserved[512];
};
void Fields(Io& io, VehicleRegisterCandidate& r);

struct VehicleRegisterDoFindResult
{
    uint32_t dwSize = sizeof(VehicleRegisterDoFindResult);
    int32_t count;
    std::vector<VehicleRegisterCandidate> candidates;
    int32_t found;
};
void Fields(Io& io, VehicleRegisterDoFindResult& r);

struct VehicleRegisterStopFindParam
{
    uint32_t dwSize = sizeof(VehicleRegisterStopFindParam);
    uint32_t token;
};
void Fields(Io& io, VehicleRegisterStopFindParam& r);

using CReqStartFindVehicleRegisterDB =
    Request<"VehicleRegisterDB.startFind", VehicleRegisterSearch, VehicleRegisterStartFindResult>;
using CReqDoFindVehicleRegisterDB =
    Request<"VehicleRegisterDB.doFind", VehicleRegisterDoFindParam, VehicleRegisterDoFindResult>;
using CReqStopFindVehicleRegisterDB =
    Request<"VehicleRegisterDB.stopFind", VehicleRegisterStopFindParam, None, Answer::Result>;

}  // namespace kt::traffic
