// The older records of what a device draws over its video.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::tables {

struct CFG_VIDEOWIDGET_OSD_LEGACY_TITLE
{
    uint32_t dwFrontColor;  // red in the lowest byte, then green, blue, alpha
    uint32_t dwBackColor;
    int32_t stuRect[4];
    int32_t bPreviewBlend;
    int32_t bEncodeBlend;
    uint32_t dwReserved;
    char szText[64];
};
void Fields(Io& io, CFG_VIDEOWIDGET_OSD_LEGACY_TITLE& title);

struct CFG_VIDEOWIDGET_OSD_LEGACY
{
    uint32_t dwReserved;
    CFG_VIDEOWIDGET_OSD_LEGACY_TITLE stuTitles[8];
};

struct CFG_VIDEOWIDGET_COVER_LEGACY_BLOCK
{
    int64_t stuRect[4];
    uint32_t dwColor;  // blue in the lowest byte, then green, red, alpha
    uint8_t byReserved1;
    uint8_t bEncodeBlend;
    uint8_t bPreviewBlend;
    uint8_t abyReserved2[33];
};
void Fields(Io& io, CFG_VIDEOWIDGET_COVER_LEGACY_BLOCK& block);

struct CFG_VIDEOWIDGET_COVER_LEGACY
{
    uint8_t abyReserved[36];
    uint8_t byCoverMax;  // set by the caller: how many it can take
    uint8_t byCoverCount;
    CFG_VIDEOWIDGET_COVER_LEGACY_BLOCK stuCovers[16];
};
inline void StartLike(const CFG_VIDEOWIDGET_COVER_LEGACY& record, CFG_VIDEOWIDGET_COVER_LEGACY& fresh)
{
    fresh.byCoverMax = record.byCoverMax;
}

struct CFG_VIDEOWIDGET_CHANNEL_LEGACY_TITLE
{
    uint32_t dwFrontColor;  // as in custom titles
    uint32_t dwBackColor;
    int64_t stuRect[4];
    uint8_t bEncodeBlend;
    uint8_t bShowWeek;  // of the time only
};
void Fields(Io& io, CFG_VIDEOWIDGET_CHANNEL_LEGACY_TITLE& title);

struct CFG_VIDEOWIDGET_CHANNEL_LEGACY
{
    uint8_t abyReserved[256];
    CFG_VIDEOWIDGET_CHANNEL_LEGACY_TITLE stuTimeTitle;
    CFG_VIDEOWIDGET_CHANNEL_LEGACY_TITLE stuChannelTitle;
};

struct CFG_VIDEOWATERMARK_LEGACY
{
    uint32_t dwReserved1;
    int32_t nEnable;
    uint32_t dwReserved2;
    int32_t bStringValid;  // 1: the table had a text
    char szString[128];
};

}  // namespace kt::tables
