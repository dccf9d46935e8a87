#include "ktprotocolstack/devices/RadarAdaptor.h"

#include "Utils/Text.h"

namespace kt::devices {
namespace {

struct IPv4Number  // an address that travels as a number
{
    char (&text)[16];
};
void Convert(Io& at, const IPv4Number& address)
{
    if (at.Probing()) return;
    uint32_t number = at.reads ? 0 : ParseIPv4Text(address.text);
    Qorlix::Json::Convert(at, number);
    if (at.reads) FormatIPv4Text(number, address.text, sizeof address.text);
}

}  // namespace

void Fields(Io& io, RadarCaps& r)
{
    io("AreaSubType", Range{r.nAreaSubType, 1, 2, 0})("RadarType", Range{r.nRadarType, 1, 5, 0});
    io("DetectionAngle", r.nDetectionAngle)("DetectionRange", r.nDetectionRange)("DetectionHuman", r.nDetectionHuman);
}

void Fields(Io& io, RadarCapsList& r)
{
    io("Support", r.bSupport)("List", List{r.nCount, r.nList});
}

void Fields(Io& io, RadarCapsEx& r)
{
    Fields(io, static_cast<RadarCaps&>(r));
    if (io.reads) r.bExtended = true;
    io("Capacity", r.stuCapacity)("RadarChannel", r.stuRadarChannel);
    io.At("RadarScene")("Support", r.bRadarScene);
    io.At("MovedDetect")("Support", r.bMovedDetect);
    io.At("RadarProtoType")("Support", r.bRadarProtoType)("List", List{r.nProtoTypeCount, r.szProtoTypes});
    io("Angle", r.nAngle)("Latitude", r.nLatitude)("Longitude", r.nLongitude);
}

void Fields(Io& io, RadarCapsQuery& r)
{
    io("Channel", r.nChannel);
}

void Fields(Io& io, RadarCapsExQuery& r)
{
    io("Channel", r.nChannel)("RadarIP", r.szRadarIP);
}

void Fields(Io& io, RadarStatus& r)
{
    io("State", r.emState);
}

void Fields(Io& io, RadarRealSizeQuery& r)
{
    io("Distance", r.dbDistance)("PixelLine", r.stuPixelLine)("Channel", r.nChannel);
}

void Fields(Io& io, RadarRealSize& r)
{
    Io map = io.At("realMap"), first = map.Element(0), second = map.Element(1);
    Convert(first, r.nFirst);
    Convert(second, r.nSecond);
}

void Fields(Io& io, RadarCalibration& r)
{
    io("AlarmPixelPoint", r.stuAlarmPixelPoint)("InstallHeigt", r.dbInstallHeigt);
}

void Fields(Io& io, RadarMapBuildingList& r)
{
    if (io.reads) return;
    io("RadarIP", Each(r.nCount, r.stuRadars, [](Io& at, RadarMapBuilding& radar) { Convert(at, radar.szRadarIP); }));
    io("Info", Each(r.nCount, r.stuRadars, [](Io& at, RadarMapBuilding& radar) { at("Action", radar.nAction); }));
}

void Fields(Io& io, RadarMapBuildingState& r)
{
    io("RadarIP", r.szRadarIP)("State", Default{r.nState, -1});
}

void Fields(Io& io, RadarMapBuildingResult& r)
{
    io("Info", List{r.nCount, r.stuStates});
}

void Fields(Io& io, RadarLinkSDQuery& r)
{
    io("SDLinkIP", List{r.nCount, r.szSDLinkIP})("channel", r.nChannel);
}

void Fields(Io& io, RadarLinkSDState& r)
{
    io("SDLinkIP", r.szSDLinkIP)("State", Default{r.nState, -1})("Channel", r.nChannel);
}

void Fields(Io& io, RadarLinkSDStateList& r)
{
    io("Info", List{r.nCount, r.stuStates});
}

void Fields(Io& io, RadarLinkSDDevice& r)
{
    io("SDLinkIP", r.szSDLinkIP)("UserName", r.szUserName)("PassWord", r.szPassWord)("Port", r.nPort);
}

void Fields(Io& io, RadarLinkSDAddList& r)
{
    io("Channel", r.nChannel)("Devices", List{r.nCount, r.stuDevices});
}

void Fields(Io& io, RadarLinkSDAdded& r)
{
    io("ErrorCode", Range{r.nErrorCode, 0, 3, -1});
}

void Fields(Io& io, RadarLinkSDAddResult& r)
{
    io("Info", List{r.nCount, r.stuAdded});
}

void Fields(Io& io, RadarLinkSDAddress& r)
{
    io("SDLinkIP", r.szSDLinkIP);
}

bool Fields(Io& io, RadarLinkSDDelList& r)
{
    io("Channel", r.nChannel);
    return io.Targets("Devices", List{r.nCount, r.stuDevices});
}

void Fields(Io& io, RadarManualLocate& r)
{
    io("Channel", r.nChannel)("LocatePoint", r.stuLocatePoint);
}

void Fields(Io& io, RadarManualTrack& r)
{
    io("SDIP", r.szSDIP)("TrackID", r.nTrackID)("Time", r.nTime)("Action", r.nAction)("Coordinate", r.nCoordinate);
    io("AlarmType", r.nAlarmType)("Speed", r.nSpeed)("Azimuth", r.nAzimuth);
}

void Fields(Io& io, RadarManualTrackResult& r)
{
    io("SDIP", r.szSDIP)("EventID", r.nEventID);
}

void Fields(Io& io, RadarTrackInfo& r)
{
    io("TrackID", r.nTrackID)("AISMatch", r.nAISMatch);
}

void Fields(Io& io, RadarTrackInfoList& r)
{
    io("Info", List{r.nCount, r.stuInfos});
}

void Fields(Io& io, RadarAlarmPoint& r)
{
    io("TrackID", r.nTrackID)("Speed", r.nSpeed)("RegionNumber", r.nRegionNumber)("Distance", r.nDistance);
    io("Angle", r.nAngle)("PointType", Numbers{r.emPointType, kRadarPointTypes})("PointType", r.nPointTypeValue);
    io("ObjectType", Numbers{r.emObjectType, kRadarPointObjectTypes}).IfPresent("Longitude", r.nLongitude);
    io.IfPresent("Latitude", r.nLatitude).IfPresent("TrackerIP", IPv4Number{r.szTrackerIP});
    io.IfPresent("TargetUUID", r.szTargetUUID);
}

void Fields(Io& io, RadarAlarmRule& r)
{
    io("Id", r.nId)("PointNumber", r.nPointNumber)("TrackerIP", r.nTrackerIP);
}

bool Fields(Io& io, RadarAlarmPointInfo& r)
{
    io("Channel", r.nChannel).IfPresent("Rule", List{r.nRuleCount, r.stuRules});
    io("RealUTC", Utc{r.stuRealUTC, AnyYear});
    return io.Needs("info", List{r.nCount, r.stuPoints});
}

void Fields(Io& io, MiniRadarTarget& r)
{
    io("HeartRate", r.nHeartRate)("Breathe", r.nBreathe)("GetUpStatus", r.bGetUpStatus)("AFBStatus", r.bAFBStatus);
    io("TurnOverStatus", r.bTurnOverStatus)("SleepQuality", r.nSleepQuality)("Posture", r.bPosture)("Num", r.nNum);
    io("Id", r.nId)("HeartRateLevel", r.nHeartRateLevel)("Distance", r.nDistance)("GetUpTimes", r.nGetUpTimes);
    io("TurnTimes", r.nTurnTimes).IfPresent("XPos", List{r.nXPosCount, r.nXPos});
    io.IfPresent("YPos", List{r.nYPosCount, r.nYPos}).IfPresent("Speed", List{r.nSpeedCount, r.nSpeed});
    io.IfPresent("Type", List{r.nTypeCount, r.nType});
}

void Fields(Io& io, MiniRadarRegion& r)
{
    io("RegionID", r.nRegionID)("Action", r.bAction);
}

bool Fields(Io& io, MiniRadarPointInfo& r)
{
    io("SID", r.nSID).IfPresent("RegionInfo", List{r.nRegionCount, r.stuRegions});
    return io.Needs("Info", List{r.nCount, r.stuTargets});
}

void Fields(Io& io, RadarRFIDCard& r)
{
    io("CardAction", Range{r.nCardAction, 0, 2, 0})("CardID", r.szCardID)("CardEntryTime", r.nCardEntryTime);
    io("CardQuitTime", r.nCardQuitTime);
}

bool Fields(Io& io, RadarRFIDCardInfo& r)
{
    io("Channel", r.nChannel);
    return io.Needs("info", List{r.nCount, r.stuCards});
}

void Fields(Io& io, RadarRFIDCardDetach& r)
{
    io("proc", r.nProc)("SID", r.nSID)("Channel", r.nChannel);
}

bool Fields(Io& io, RadarAISInfo& r)
{
    if (!io.Has()) return false;
    io("SID", r.nSID)("Data", List{r.nCount, r.nData});
    return true;
}

void Fields(Io& io, RadarStatusQuery& r)
{
    io("Channel", r.nChannel);
}

void Fields(Io& io, RadarRFIDMode& r)
{
    io("Mode", r.nMode);
}

void Fields(Io& io, RadarAlgData& r)
{
    io("Action", r.nAction);
}

void Fields(Io& io, RadarDevicePower& r)
{
    io("Type", r.nType);
}

void Fields(Io& io, RadarProc& r)
{
    io("proc", r.nProc);
}

void Fields(Io& io, RadarSID& r)
{
    io("SID", r.nSID);
}

}  // namespace kt::devices
