// Asks, in lines of text, how the video outputs of a device are split into windows.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt {

struct VideoOutWindowInfo
{
    uint32_t dwSize = sizeof(VideoOutWindowInfo);
    int32_t nBackboardNum;
    int32_t nScreenNum;
    int32_t nWindows;
};
static_assert(sizeof(VideoOutWindowInfo) == 16);
void CopyVideoOutWindowInfo(const VideoOutWindowInfo* from, VideoOutWindowInfo* to);

class CA4VideoOutWindows : public IPDU
{
public:
    void SetChannel(int channel) { m_channel = channel; }
    const std::vector<VideoOutWindowInfo>& GetWindows() const { return m_windows; }

    char* Serialize(int* outLen) override;

protected:
    int OnPacket(const char* buf, int len) override;

private:
    int m_channel = 0;
    std::vector<VideoOutWindowInfo> m_windows;
};

}  // namespace kt
