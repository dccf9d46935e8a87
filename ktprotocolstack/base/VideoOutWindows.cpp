#include "ktprotocolstack/base/VideoOutWindows.h"

#include <cstdio>
#include <cstdlib>
#include <new>

#include "Utils/ParamConvert.h"
#include "Utils/Text.h"
#include "ktprotocolstack/base/Packet.h"

namespace kt {
namespace {

// Goes on behind the key; null when it is missing.
const char* ReadNumber(const char* text, const char* key, int32_t* number)
{
    char value[64] = "";
    const char* rest = text ? ExtractBetween(text, key, "\r\n", value, sizeof value) : nullptr;
    *number = atoi(value);
    return rest;
}

}  // namespace

void CopyVideoOutWindowInfo(const VideoOutWindowInfo* from, VideoOutWindowInfo* to)
{
    using T = VideoOutWindowInfo;
    CopyFields(from, to, &T::nBackboardNum, &T::nScreenNum, &T::nWindows);
}

char* CA4VideoOutWindows::Serialize(int* outLen)
{
    constexpr int kRoom = 64;
    char* const text = new (std::nothrow) char[kRoom];
    *outLen = text ? snprintf(text, kRoom, "Channel:%d\r\n\r\n", m_channel) : 0;
    return text;
}

int CA4VideoOutWindows::OnPacket(const char* buf, int len)
{
    m_windows.clear();
    const std::string packet(buf ? buf : "", buf ? TextSize(buf, len) : 0);
    buf = packet.c_str();
    int32_t count;
    if (!ReadNumber(buf, "VideoOutNum:", &count)) return QX_ERROR_ANSWER;
    std::vector<VideoOutWindowInfo> windows;
    for (int32_t i = 0; i < count; ++i) {
        VideoOutWindowInfo& window = Append(windows);
        buf = ReadNumber(buf, "BackboardNum:", &window.nBackboardNum);
        buf = ReadNumber(buf, "ScreenNum:", &window.nScreenNum);
        buf = ReadNumber(buf, "Windows:", &window.nWindows);
        if (!buf) return QX_ERROR_ANSWER;
    }
    m_windows = std::move(windows);
    return 0;
}

}  // namespace kt
