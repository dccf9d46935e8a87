#include "ktprotocolstack/robots/UavParams.h"

namespace kt::robots {

namespace {

// A long name fills its field without a zero.
void LayoutName(UavPayload& at, size_t offset, UavParamName& param)
{
    constexpr size_t kSize = 16;
    char* const field = reinterpret_cast<char*>(at.bytes) + offset;
    if (at.reads)
        param = GetUAVParamIndex(std::string(field, strnlen(field, kSize)));
    else
        std::string_view(param.Name()).copy(field, kSize);
}

struct ParamQuestion
{
    static constexpr UavMessage kMessage{20, 20};
    int32_t system, component;
    UavParamName name;
};
void Layout(UavPayload& at, ParamQuestion& r)
{
    at.As<uint8_t>(2, r.system).As<uint8_t>(3, r.component);
    LayoutName(at, 4, r.name);
}

struct ParamChange
{
    static constexpr UavMessage kMessage{23, 23};
    int32_t system, component;
    NET_UAV_PARAM param;
};
void Layout(UavPayload& at, ParamChange& r)
{
    at(0, r.param.fValue).As<uint8_t>(4, r.system).As<uint8_t>(5, r.component);
    LayoutName(at, 6, r.param.nParam);
}

// Each frame names the drone again.
template <class Frame, class In>
bool PackEach(const In& r, std::string* frames)
{
    std::vector<Frame> all;
    for (const auto& param : r.params) all.push_back({r.nTargetSystem, r.nTargetComponent, param});
    return PackUavFrames(all, frames);
}

}  // namespace

void Layout(UavPayload& at, NET_UAV_PARAM& r)
{
    at(0, r.fValue);
    LayoutName(at, 8, r.nParam);
}

bool PackUavFrames(const NET_UAV_PARAM_GET_IN& r, std::string* frames)
{
    return PackEach<ParamQuestion>(r, frames);
}

bool PackUavFrames(const NET_UAV_PARAM_SET_IN& r, std::string* frames)
{
    return PackEach<ParamChange>(r, frames);
}

}  // namespace kt::robots
