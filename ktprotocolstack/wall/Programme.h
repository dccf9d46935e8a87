// The programmes that display screens play. A programme lays out windows, and each window plays elements: videos,
// pictures, texts, live streams, documents, sound.
//
// Devices know them by their IDs: they are asked for with Member<"ProgrammeID", …>, answered as Member<"Programme", …>
// or ProgrammeList, added as Member<"info", …>, modified with ProgrammeChange and removed with ProgrammeIdList.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/wall/NamedRecords.h"

namespace kt::wall {

// ---- elements ----

// In all records of this file, what is named em… is one above the device's number; 0: not set.
struct ProgrammeTextInfo
{
    char szContent[512];
    uint32_t nFontSize;
    Color stuFontColor;
    char szFontStyle[32];
    double dbLineHeight;
    int32_t emTextHoriAlign;
    int32_t emTextVertAlign;
    uint32_t nPlayTime;
    uint32_t nPlayCount;
    uint32_t nStayTime;
    int32_t emEnterStyle;
    int32_t emExitStyle;
};
void Fields(Io& io, ProgrammeTextInfo& text);

struct ProgrammeNoteInfo  // a text that lies over an element
{
    BOOL bEnable;
    ProgrammeTextInfo stuNote;
    Rect rcNote;
};
void Fields(Io& io, ProgrammeNoteInfo& note);

struct ProgrammeOsdInfo
{
    BOOL bEnable;
    Color stuFontColor;
    Color stuBackColor;
    uint32_t nFontSize;
    char szContent[512];
};
void Fields(Io& io, ProgrammeOsdInfo& osd);

struct ProgrammeStreamInfo  // the live stream of a device
{
    char szUserName[32];
    char szPassword[32];
    char szIP[40];
    uint32_t nPort;
    uint32_t nChannel;
    int32_t emCaptureType;
    uint32_t nPlayTime;
    BOOL bHasOsd;
    ProgrammeOsdInfo stuOsd;
};
void Fields(Io& io, ProgrammeStreamInfo& stream);

enum ProgrammeElementKind : int32_t
{
    NoElement,
    VideoElement,
    PictureElement,
    TextElement,
    BlankElement,
    DeviceElement,
    PdfElement,
    AudioElement,
};

struct ProgrammeFileInfo  // of a video, picture, document or sound
{
    char szPath[128];
    uint32_t nPlayCount;
    uint32_t nPlayTime;  // this and the next three: of pictures and documents
    uint32_t nStayTime;
    int32_t emEnterStyle;
    int32_t emExitStyle;
    uint32_t nDiaphaneity;      // this and the next: of pictures
    int32_t nPictureType = -1;  // -1: not set
};

struct ProgrammeElementInfo
{
    ProgrammeElementKind emKind;
    char szName[64];
    BOOL bFillerState;
    std::vector<ProgrammeNoteInfo> notes;  // up to 4
    ProgrammeFileInfo stuFile;
    ProgrammeTextInfo stuText;
    ProgrammeStreamInfo stuStream;
};
void Fields(Io& io, ProgrammeElementInfo& element);

struct TemplateElementInfo : ProgrammeElementInfo  // no documents, no sound
{
};
void Fields(Io& io, TemplateElementInfo& element);

// ---- programmes whose windows are those of a template ----

struct ProgrammeWindowStyle
{
    int32_t nVolume;
    Color stuBackgroundColor;
    uint32_t nDiaphaneity;
    int32_t emTourPeriod;  // 3: the next counts
    uint32_t nTourPeriodTime;
};
void Fields(Io& io, ProgrammeWindowStyle& style);

struct ProgrammeWindowInfo
{
    char szWinID[64];
    ProgrammeWindowStyle stuStyle;
    std::vector<TemplateElementInfo> elements;
};
void Fields(Io& io, ProgrammeWindowInfo& window);

struct ProgrammeLayoutInfo
{
    BOOL bTempletState;
    char szDescription[128];
    std::vector<ProgrammeWindowInfo> windows;  // up to 16
};
void Fields(Io& io, ProgrammeLayoutInfo& layout);

struct ProgrammeInfo
{
    char szProgrammeName[64];
    char szProgrammeID[64];
    BOOL bEnable;
    ProgrammeLayoutInfo stuLayout;
};
void Fields(Io& io, ProgrammeInfo& programme);

// ---- programmes with free windows, and advertisements ----

struct ProgrammeLogoInfo
{
    char szPath[128];
    Rect rcBackground;
    uint32_t nDiaphaneity;
};
void Fields(Io& io, ProgrammeLogoInfo& logo);

struct ProgrammeBarInfo
{
    char szContent[512];
    Color stuFontColor;
    uint32_t nFontSize;
    char szFontStyle[32];
    uint32_t nPlaySpeed;
    Rect rcBackground;
    Color stuBackColor;
    uint32_t nDiaphaneity;
};
void Fields(Io& io, ProgrammeBarInfo& bar);

struct FreeWindowInfo
{
    Rect rcRect;
    uint32_t nZorder;
    ProgrammeWindowStyle stuStyle;
    BOOL bAutoPlay;
    BOOL bLoopPlay;
    std::vector<ProgrammeElementInfo> elements;
};
void Fields(Io& io, FreeWindowInfo& window);

struct CanvasLayoutInfo
{
    BOOL bTempletState;
    char szDescription[128];
    uint32_t nCanvasWidth;
    uint32_t nCanvasHeight;
    std::vector<FreeWindowInfo> windows;  // up to 16
};
void Fields(Io& io, CanvasLayoutInfo& layout);

enum OrdinaryProgrammeKind : int32_t
{
    LogoAdvert,
    BarAdvert,
    OrdinaryProgramme,
};

struct OrdinaryProgrammeInfo
{
    char szProgrammeName[64];
    char szProgrammeID[64];
    BOOL bEnable;
    OrdinaryProgrammeKind emKind;  // which of the next three counts
    ProgrammeLogoInfo stuLogo;
    ProgrammeBarInfo stuBar;
    CanvasLayoutInfo stuLayout;
};
void Fields(Io& io, OrdinaryProgrammeInfo& programme);

struct ProgrammeBriefInfo
{
    char szProgrammeName[64];
    char szProgrammeID[64];
    int32_t emProgrammeType;  // 1 ordinary, 2 advertisement
    BOOL bEnable;
    BOOL bTempletState;
};
void Fields(Io& io, ProgrammeBriefInfo& programme);

// ---- what devices are asked, and answer ----

template <class Programme>
struct ProgrammeList
{
    std::vector<Programme> programmes;
};
template <class Programme>
void Fields(Io& io, ProgrammeList<Programme>& r)
{
    io("infos", ByName{r.programmes, &Programme::szProgrammeID});
}

template <class Programme>
struct ProgrammeChange
{
    Programme stuProgramme;
};
template <class Programme>
void Fields(Io& io, ProgrammeChange<Programme>& r)
{
    io("Programme", r.stuProgramme);
    if (!io.reads) io("ProgrammeID", r.stuProgramme.szProgrammeID);
}

using ProgrammeIdList = Member<"ProgrammeIDList", std::vector<std::string>>;

}  // namespace kt::wall
