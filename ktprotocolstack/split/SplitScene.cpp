/*
 * Reads tour notices and composite scenes into their records, copies those records, and converts
 * stream types between numbers and names.
 */
#include "ktprotocolstack/split/SplitScene.h"
#include "Utils/ParamConvert.h"

namespace kt::split {

void Fields(Io& io, SplitTourStatusInfo& r)
{
    // The source is optional in a notice; window and status are read in any case.
    io("window", r.nWindow)("status", r.emStatus).IfPresent("source", r.stuSource);
}

void Fields(Io& io, SplitCompositeSceneInfo& r)
{
    io("infos", r.stuScene);
}

void CopySplitCompositeSceneInfo(const SplitCompositeSceneInfo* from, SplitCompositeSceneInfo* to)
{
    using T = SplitCompositeSceneInfo;
    CopyFields(from, to, Nested(&T::stuScene, CopyCompositeScreen));
}

void CopySplitAttachTourParam(const SplitAttachTourParam* from, SplitAttachTourParam* to)
{
    using T = SplitAttachTourParam;
    CopyFields(from, to, &T::nChannel, &T::lReserved);
}

bool GetSplitStreamTypeName(int32_t type, std::string& name)
{
    // Replaces whatever name held. The result is true for every type, so it does not tell whether
    // the type is known.
    name = ConvertSplitStreamTypeToString(type);
    return true;
}

bool ParseSplitStreamTypeName(const char* text, int32_t* type)
{
    // On null, *type keeps its old value. Any other text gives true, even one that is not a known
    // name.
    if (!text || !type) return false;
    *type = ConvertStringToSplitStreamType(text);
    return true;
}

}  // namespace kt::split
