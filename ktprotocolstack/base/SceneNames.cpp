#include "ktprotocolstack/base/SceneNames.h"

#include <string_view>

namespace kt {
namespace {

struct NamedColor
{
    std::string_view name;
    uint32_t rgba;
};
constexpr NamedColor kNamedColors[] = {{"Blue", 0x0000FF00},  {"Yellow", 0xFFFF0000}, {"White", 0xFFFFFF00},
                                       {"Black", 0x00000000}, {"Red", 0xFF000000},    {"Green", 0x00FF0000},
                                       {"Gray", 0x80808000}};

}  // namespace

void GetJsonSceneClass(const Value& name, int32_t* out)
{
    if (!name.isNull()) Read(name, Names{*out, kSceneClasses});
}

int32_t ConvertStringToXRayObjectType(const Value& name)
{
    return XRayObjectKind::FromName(name.asCString());
}

int32_t ConvertColorNameToRgba(uint32_t* rgba, const char* name, bool* known)
{
    if (!name || !*name) return 0;
    for (const NamedColor& row : kNamedColors) {
        if (row.name != name) continue;
        *rgba = row.rgba;
        *known = true;
    }
    return 1;
}

}  // namespace kt
