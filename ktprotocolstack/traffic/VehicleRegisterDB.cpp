#include "ktprotocolstack/traffic/VehicleRegisterDB.h"

#include <algorithm>

#include "ktprotocolstack/base/Blank.h"
#include "ktprotocolstack/base/Counted.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Versioned.h"

namespace kt::traffic {
namespace {

struct Code  // sent as it is; a negative one reads as 0
{
    int32_t& field;
};
void Convert(Io& at, const Code& code)
{
    if (at.reads)
        Qorlix::Json::Convert(at, Unsigned{code.field});
    else
        Qorlix::Json::Convert(at, code.field);
}

}  // namespace

void Fields(Io& io, VehicleRegisterInfo& r)
{
    io("UID", r.uid)("GroupID", r.groupId)("GroupName", r.groupName)("PlateNumber", r.plateNumber);
    io("PlateCountry", r.plateCountry)("PlateType", Code{r.plateType})("Type", Code{r.vehicleType});
    io("Brand", Code{r.brand});
    io("Serie", Code{r.serie})("CarSeriesModelYearIndex", Code{r.carSeriesModelYearIndex});
    io("VehicleColor", r.vehicleColor);
    io("PlateColor", r.plateColor)("Name", r.ownerName)("Sex", r.ownerSex);
    io("CertificateType", r.certificateType)("ID", r.certificateId);
    io("Country", r.country)("Province", r.province)("City", r.city)("HomeAddress", r.homeAddress)("Email", r.email);
    io("PhoneNo", r.phoneNo)("PlateColorState", Code{r.plateColorState});
    io("VehicleColorState", Code{r.vehicleColorState});
}

void Fields(Io& io, VehicleRegisterGroupCreateParam& r)
{
    static constexpr const char* kLists[] = {"WhiteListDB", "BlackListDB"};
    int32_t list = r.blackList != 0;
    io.At("group")("GroupName", r.groupName)("GroupDetail", r.groupDetail)("GroupType", Names{list, kLists});
    if (io.reads) r.blackList = list;
}

void Fields(Io& io, VehicleRegisterGroupModifyParam& r)
{
    Io group = io.At("group");
    group("GroupID", r.groupId)("GroupName", r.groupName)("GroupDetail", r.groupDetail);
    group.IfSet("GroupType", r.groupType);
}

void Fields(Io& io, VehicleRegisterGroupInfo& r)
{
    io("groupID", r.groupId)("groupName", r.groupName)("groupDetail", r.groupDetail)("groupSize", r.groupSize);
    io("groupType", r.groupType)("channels", List{r.channelCount, r.channels});
}

void Fields(Io& io, VehicleRegisterGroupList& r)
{
    io("GroupList", Counted{r.count, r.groups});
}

bool Fields(Io& io, VehicleRegisterMultiAppendParam& r)
{
    io("vehicle", List{r.count, r.vehicles, r.count, NegativeIsNone})("replace", r.replace);
    return r.vehicles;
}

void Convert(Io& at, VehicleRegisterAppendStatus& status)
{
    static constexpr int32_t kCodes[] = {-1, 0, 0x11340200, 0x11340202, 0x11340201};
    const Numbers codes{status, kCodes};
    if (at.In().isDouble() || at.In().isIntegral())  // what is no number must not pass for code 0
        Qorlix::Json::Convert(at, Lenient{codes});
    else
        Qorlix::Json::Convert(at, codes);
}

bool CReqVehicleRegisterDBMultiAppend::PackParams(Value& root)
{
    if (out.statuses) std::fill_n(out.statuses, out.capacity, kVehicleRefused);
    return Request::PackParams(root);
}

void Fields(Io& io, VehicleRegisterMultiAppendResult& r)
{
    io("ErrCode", List{r.count, r.statuses, r.capacity, 0});
}

void Fields(Io& io, VehicleRegisterVehicleParam& r)
{
    io("vehicle", r.vehicle);
}

bool Fields(Io& io, VehicleRegisterDeleteVehicleParam& r)
{
    io.At("vehicle")("groupID", r.groupId)("plateNumber", r.plateNumber)("UID", r.uid);
    return io.reads || r.uid != 0 || r.plateNumber[0];
}

void Fields(Io& io, VehicleRegisterFilterCondition& r)
{
    io("PlateNumber", r.plateNumber)("PlateCountry", r.plateCountry)("Brand", r.brand)("Type", r.vehicleType);
    Color color = r.vehicleColor;
    const bool isAny = color.nRed == 0 && color.nGreen == 0 && color.nBlue == 0 && color.nAlpha == 0;
    color.nAlpha = isAny ? 255 : 0;
    if (!io.reads) io("VehicleColor", color);
    io("Name", r.ownerName)("ID", r.certificateId)("HomeAddress", r.homeAddress)("Email", r.email);
    io("PhoneNo", r.phoneNo);
}

static void Criteria(Io& io, VehicleRegisterDeleteByConditionParam& r)
{
    io("groupID", r.groupId)("filterCondition", r.condition)("UID", List{r.uidCount, r.uids});
}

bool Fields(Io& io, VehicleRegisterDeleteByConditionParam& r)
{
    Criteria(io, r);
    if (io.reads) return true;
    const auto blank = MakeRecord<VehicleRegisterDeleteByConditionParam>();
    blank->uidCount = r.uidCount;
    if (r.bWholeGroup != 1) CopyMember(r.groupId, blank->groupId);
    return !IsBlank(r, *blank, &Criteria);
}

void Fields(Io& io, VehicleRegisterSearch& r)
{
    if (io.reads) return void(io("vehicle", r.vehicle));
    const auto any = std::make_unique<VehicleRegisterInfo>();
    Value blank, wanted;
    Io nothing = Io::Writer(blank), all = Io::Writer(wanted);
    Fields(nothing, *any);
    Fields(all, r.vehicle);
    Io vehicle = io.At("vehicle");
    for (const std::string& name : wanted.getMemberNames()) {
        if (!(std::as_const(wanted)[name] == std::as_const(blank)[name])) vehicle.Out()[name] = wanted[name];
    }
    any->vehicleColor.nAlpha = 255;
    vehicle("VehicleColor", r.vehicle.vehicleColorState ? r.vehicle.vehicleColor : any->vehicleColor);
    vehicle("PlateColor", r.vehicle.plateColorState ? r.vehicle.plateColor : any->vehicleColor);
}

void Fields(Io& io, VehicleRegisterStartFindResult& r)
{
    io("token", r.token)("totalCount", r.totalCount);
}

void Fields(Io& io, VehicleRegisterDoFindParam& r)
{
    io.At("condition")("token", r.token)("beginNumber", r.beginNumber)("count", r.count);
}

void Fields(Io& io, VehicleRegisterCandidate& r)
{
    io("Vehicle", r.vehicle);  // the device spells the next key so
    io("DifferentAttributres", List{r.differenceCount, r.differences});
}

void Fields(Io& io, VehicleRegisterDoFindResult& r)
{
    io.At("results")("found", r.found)("candidates", Counted{r.count, r.candidates});
}

void Fields(Io& io, VehicleRegisterGroupIdParam& r)
{
    io("groupID", r.groupId);
}

bool Fields(Io& io, VehicleRegisterGroupDeleteParam& r)
{
    return io.Targets("groupID", r.groupId);
}

void Fields(Io& io, VehicleRegisterStopFindParam& r)
{
    io("token", r.token);
}

}  // namespace kt::traffic
