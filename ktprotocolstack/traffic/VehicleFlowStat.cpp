#include "ktprotocolstack/traffic/VehicleFlowStat.h"

namespace kt::traffic {

void Fields(Io& io, GasStationCarParam& r)
{
    int32_t operation = int32_t(uint32_t(r.operationType) + 1);
    io("RequestTime", r.requestTime)("OperationType", operation)("OilgunIndex", r.oilgunIndex);
    io("ReturnType", r.returnType);
    if (io.reads) r.operationType = int32_t(uint32_t(operation) - 1);
}

void Fields(Io& io, GasStationCarInfo& r)
{
    io("RespondCode", Range{r.respondCode, 0, 8, -1})("Category", r.category)("Plate", r.plate);
    io.At("CarImage").IfPresent("Offset", r.carImageOffset).IfPresent("Length", r.carImageLength);
}

void Fields(Io& io, VehicleFlowCameraInfo& r)
{
    io("Channel", r.channel)("Location", Range{r.location, 1, 3, 0});
}

void Fields(Io& io, VehicleFlowCameraList& r)
{
    io("Cameras", List{r.count, r.cameras});
}

}  // namespace kt::traffic
