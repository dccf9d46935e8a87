#include "ktprotocolstack/devices/MPTStatus.h"

namespace kt::devices {

constexpr const char* kBaseStates[] = {"", "ON", "OFF"};
constexpr const char* kCameraStates[] = {"", "Normal", "Abnormal"};
constexpr const char* kConnections[] = {"", "WIFI", "Mobile", "Cable", "MPTBase"};

void Fields(Io& io, MPTStatusQuery& r)
{
    io("name", r.emType);
}

void Fields(Io& io, MPTStatus& r)
{
    if (r.emType == 1) io.IfPresent("status", Names{r.emStatus, kBaseStates});
    if (r.emType == 2) io.IfPresent("status", Names{r.emStatus, kCameraStates});
    if (r.emType == 3) io.IfPresent("status", Names{r.emStatus, kConnections});
}

}  // namespace kt::devices
