#include "ktprotocolstack/base/Storage.h"

#include <climits>

namespace kt {

void Fields(Io& io, DiskHealthItem& item)
{
    io.IfPresent("ID", item.nID).IfPresent("Current", item.nCurrent).IfPresent("Name", item.szName);
    io.IfPresent("Worst", item.nWorst).IfPresent("Threshold", item.nThreshold).IfPresent("Raw", item.szRaw);
    io.IfPresent("Predict", item.nPredict)("Sync", Lenient{Range{item.nSync, 0, INT_MAX, -1}});
}

}  // namespace kt
