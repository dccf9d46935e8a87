#include "ktprotocolstack/traffic/XRayObjectManager.h"

namespace kt::traffic {

void Fields(Io& io, XRayObjectCapsItem& r)
{
    io("Type", r.type)("Name", r.name)("Model", Range{r.model, 0, 1, -1});
}

void Fields(Io& io, XRayObjectManagerCaps& r)
{
    io("Objects", List{r.count, r.objects})("SupportXRayCustomItem", Range{r.supportXRayCustomItem, 0, 1, -1});
}

}  // namespace kt::traffic
