// The programmes that display screens play. A programme lays out windows, and each window plays elements: videos,
// pictures, texts, live streams, documents, sound.
//
// The Pack… functions fill the "params" of a request, the Parse… functions read those of an answer.
#pragma once

#include <string>
#include <variant>
#include <vector>

#include "ktprotocolstack/base/Geometry.h"

namespace kt::wall {

// ---- elements ----

// These are one above the device's number; 0: not set, and not sent.
using ProgrammeTextAlign = int32_t;                         // 1 to 3
using ProgrammeTransitionStyle = int32_t;                   // 1 to 5
using ProgrammeCaptureType = int32_t;                       // 1 or 2
using ProgrammeTourPeriod = int32_t;                        // 1 to 3
inline constexpr ProgrammeTourPeriod kTimedTourPeriod = 3;  // uses nTourPeriodTime

struct ProgrammeTextInfo
{
    char szContent[512];
    int32_t nFontSize;
    Color stuFontColor;
    char szFontStyle[32];
    double dbLineHeight;
    ProgrammeTextAlign emTextHoriAlign;
    ProgrammeTextAlign emTextVertAlign;
    int32_t nPlayTime;
    int32_t nPlayCount;
    int32_t nStayTime;
    ProgrammeTransitionStyle emEnterStyle, emExitStyle;
    Original original;
};
void Fields(Io& io, ProgrammeTextInfo& info);
inline constexpr auto PackProgrammeText = &PackRecord<ProgrammeTextInfo>;
inline constexpr auto ParseProgrammeText = &ParseRecord<ProgrammeTextInfo>;

struct ProgrammeNoteInfo  // a text that lies over an element
{
    BOOL bEnable;
    ProgrammeTextInfo stuNote;
    Rect rcNote;
    Original original;
};
void Fields(Io& io, ProgrammeNoteInfo& info);
inline constexpr auto PackProgrammeNote = &PackRecord<ProgrammeNoteInfo>;
inline constexpr auto ParseProgrammeNote = &ParseRecord<ProgrammeNoteInfo>;

struct ProgrammeElementBase
{
    char szName[64];
    BOOL bFillerState;
    uint32_t nNoteCount;
    ProgrammeNoteInfo stuNotes[4];
};

struct ProgrammeVideoElementInfo : ProgrammeElementBase
{
    char szPath[128];
    int32_t nPlayCount;
    Original original;
};
void Fields(Io& io, ProgrammeVideoElementInfo& info);
inline constexpr auto PackVideoElement = &PackRecord<ProgrammeVideoElementInfo>;
inline constexpr auto ParseVideoElement = &ParseRecord<ProgrammeVideoElementInfo>;

struct ProgrammePictureElementInfo : ProgrammeElementBase
{
    char szPath[128];
    int32_t nPlayTime;
    int32_t nPlayCount;
    int32_t nDiaphaneity;
    int32_t nStayTime;
    ProgrammeTransitionStyle emEnterStyle, emExitStyle;
    int32_t nPictureType = -1;  // 0 or 1; -1: not set
    Original original;
};
void Fields(Io& io, ProgrammePictureElementInfo& info);
inline constexpr auto PackPictureElement = &PackRecord<ProgrammePictureElementInfo>;
inline constexpr auto ParsePictureElement = &ParseRecord<ProgrammePictureElementInfo>;

struct ProgrammeTextElementInfo : ProgrammeElementBase
{
    ProgrammeTextInfo stuText;
    Original original;
};
void Fields(Io& io, ProgrammeTextElementInfo& info);
inline constexpr auto PackTextElement = &PackRecord<ProgrammeTextElementInfo>;
inline constexpr auto ParseTextElement = &ParseRecord<ProgrammeTextElementInfo>;

struct ProgrammeBlankElementInfo : ProgrammeElementBase
{
    Original original;
};
void Fields(Io& io, ProgrammeBlankElementInfo& info);
inline constexpr auto PackBlankElement = &PackRecord<ProgrammeBlankElementInfo>;
inline constexpr auto ParseBlankElement = &ParseRecord<ProgrammeBlankElementInfo>;

struct ProgrammeOsdInfo
{
    BOOL bEnable;
    Color stuFontColor;
    Color stuBackColor;
    uint32_t nFontSize;
    char szContent[512];
};
void Fields(Io& io, ProgrammeOsdInfo& info);

struct ProgrammeDeviceElementInfo : ProgrammeElementBase
{
    char szUserName[32];
    char szPassword[32];
    char szIP[40];
    int32_t nPort;
    int32_t nChannel;
    ProgrammeCaptureType emCaptureType;
    int32_t nPlayTime;
    BOOL bHasOsd;
    ProgrammeOsdInfo stuOsd;
    Original original;
};
void Fields(Io& io, ProgrammeDeviceElementInfo& info);
inline constexpr auto PackDeviceElement = &PackRecord<ProgrammeDeviceElementInfo>;
inline constexpr auto ParseDeviceElement = &ParseRecord<ProgrammeDeviceElementInfo>;

struct ProgrammePdfElementInfo : ProgrammeElementBase
{
    char szPath[128];
    uint32_t nPlayTime;
    uint32_t nPlayCount;
    uint32_t nStayTime;
    ProgrammeTransitionStyle emEnterStyle, emExitStyle;
    Original original;
};
void Fields(Io& io, ProgrammePdfElementInfo& info);
inline constexpr auto PackPdfElement = &PackRecord<ProgrammePdfElementInfo>;
inline constexpr auto ParsePdfElement = &ParseRecord<ProgrammePdfElementInfo>;

struct ProgrammeAudioElementInfo : ProgrammeElementBase
{
    char szPath[128];
    uint32_t nPlayCount;
    Original original;
};
void Fields(Io& io, ProgrammeAudioElementInfo& info);
inline constexpr auto PackAudioElement = &PackRecord<ProgrammeAudioElementInfo>;
inline constexpr auto ParseAudioElement = &ParseRecord<ProgrammeAudioElementInfo>;

struct ProgrammeOtherElementInfo  // one that the library does not know; a new one is sent as null
{
    Original original;
};
inline void Fields(Io&, ProgrammeOtherElementInfo&) {}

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

// In the order of the kinds.
using ProgrammeElement = std::variant<ProgrammeOtherElementInfo, ProgrammeVideoElementInfo, ProgrammePictureElementInfo,
                                      ProgrammeTextElementInfo, ProgrammeBlankElementInfo, ProgrammeDeviceElementInfo,
                                      ProgrammePdfElementInfo, ProgrammeAudioElementInfo>;

inline ProgrammeElementKind GetKind(const ProgrammeElement& element)
{
    return ProgrammeElementKind(element.index());
}

// ---- programmes whose windows are those of a template ----

struct ProgrammeWindowInfo
{
    char szWinID[64];
    int32_t nVolume;
    Color stuBackgroundColor;
    int32_t nDiaphaneity;
    ProgrammeTourPeriod emTourPeriod;
    int32_t nTourPeriodTime;
    std::vector<ProgrammeElement> elements;  // documents and sound are NoElement; new ones are not sent
    Original original;
};
void Fields(Io& io, ProgrammeWindowInfo& info);

struct ProgrammeLayoutInfo
{
    BOOL bTempletState;
    char szDescription[128];
    uint32_t nWindowCount;
    ProgrammeWindowInfo stuWindows[16];
};
void Fields(Io& io, ProgrammeLayoutInfo& info);

struct ProgrammeInfo
{
    char szProgrammeName[64];
    char szProgrammeID[64];
    BOOL bEnable;
    ProgrammeLayoutInfo stuLayout;
    Original original;
};
void Fields(Io& io, ProgrammeInfo& info);
inline constexpr auto PackProgramme = &PackRecord<ProgrammeInfo>;
inline constexpr auto ParseProgramme = &ParseRecord<ProgrammeInfo>;

// ---- programmes with free windows, and advertisements ----

struct ProgrammeLogoInfo
{
    char szPath[128];
    Rect rcBackground;
    int32_t nDiaphaneity;
    Original original;
};
void Fields(Io& io, ProgrammeLogoInfo& info);
inline constexpr auto PackProgrammeLogo = &PackRecord<ProgrammeLogoInfo>;
inline constexpr auto ParseProgrammeLogo = &ParseRecord<ProgrammeLogoInfo>;

struct ProgrammeBarInfo
{
    char szContent[512];
    Color stuFontColor;
    int32_t nFontSize;
    char szFontStyle[32];
    int32_t nPlaySpeed;
    Rect rcBackground;
    Color stuBackColor;
    int32_t nDiaphaneity;
    Original original;
};
void Fields(Io& io, ProgrammeBarInfo& info);
inline constexpr auto PackProgrammeBar = &PackRecord<ProgrammeBarInfo>;
inline constexpr auto ParseProgrammeBar = &ParseRecord<ProgrammeBarInfo>;

struct FreeWindowInfo
{
    Rect rcRect;
    int32_t nZorder;
    int32_t nVolume;
    Color stuBackgroundColor;
    int32_t nDiaphaneity;
    ProgrammeTourPeriod emTourPeriod;
    int32_t nTourPeriodTime;
    BOOL bAutoPlay;
    BOOL bLoopPlay;
    std::vector<ProgrammeElement> elements;
    Original original;
};
void Fields(Io& io, FreeWindowInfo& info);

struct CanvasLayoutInfo
{
    BOOL bTempletState;
    char szDescription[128];
    int32_t nCanvasWidth;
    int32_t nCanvasHeight;
    uint32_t nWindowCount;
    FreeWindowInfo stuWindows[16];
    Original original;
};
void Fields(Io& io, CanvasLayoutInfo& info);
inline constexpr auto PackCanvasLayout = &PackRecord<CanvasLayoutInfo>;
inline constexpr auto ParseCanvasLayout = &ParseRecord<CanvasLayoutInfo>;

enum OrdinaryProgrammeKind : int32_t
{
    LogoAdvert,
    BarAdvert,
    Ordinary,
};

struct OrdinaryProgrammeInfo
{
    char szProgrammeName[64];
    char szProgrammeID[64];
    BOOL bEnable;
    OrdinaryProgrammeKind emKind;  // which of the next three is used
    ProgrammeLogoInfo stuLogo;
    ProgrammeBarInfo stuBar;
    CanvasLayoutInfo stuLayout;
    Original original;
};
void Fields(Io& io, OrdinaryProgrammeInfo& info);
inline constexpr auto PackOrdinaryProgramme = &PackRecord<OrdinaryProgrammeInfo>;
inline constexpr auto ParseOrdinaryProgramme = &ParseRecord<OrdinaryProgrammeInfo>;

// ---- what devices are asked, and answer ----

struct ProgrammeIdInfo  // asks for one; answers one that was added
{
    uint32_t dwSize = sizeof(ProgrammeIdInfo);
    char szProgrammeID[64];
    Original original;
};
void Fields(Io& io, ProgrammeIdInfo& info);
inline constexpr auto PackProgrammeId = &PackRecord<ProgrammeIdInfo>;
inline constexpr auto ParseProgrammeId = &ParseRecord<ProgrammeIdInfo>;

struct ProgrammeIdListParam  // those to remove
{
    uint32_t dwSize = sizeof(ProgrammeIdListParam);
    uint32_t nCount;
    char szIDs[32][64];
};
bool Fields(Io& io, ProgrammeIdListParam& param);  // false: it names none
inline constexpr auto PackProgrammeIdList = &PackRecord<ProgrammeIdListParam>;

struct ProgrammeRecordInfo
{
    uint32_t dwSize = sizeof(ProgrammeRecordInfo);
    ProgrammeInfo stuProgramme;
    Original original;
};
void Fields(Io& io, ProgrammeRecordInfo& info);
inline constexpr auto ParseProgrammeAnswer = &ParseRecord<ProgrammeRecordInfo>;
bool PackProgrammeAdd(const ProgrammeRecordInfo* record, Value& params);
bool PackProgrammeModify(const ProgrammeRecordInfo* record, Value& params);

struct ProgrammeListInfo
{
    uint32_t dwSize = sizeof(ProgrammeListInfo);
    std::vector<ProgrammeInfo> programmes;
};
void Fields(Io& io, ProgrammeListInfo& info);  // only reads
inline constexpr auto ParseProgrammeList = &ParseRecord<ProgrammeListInfo>;

struct OrdinaryProgrammeRecordInfo
{
    uint32_t dwSize = sizeof(OrdinaryProgrammeRecordInfo);
    OrdinaryProgrammeInfo stuProgramme;
    Original original;
};
void Fields(Io& io, OrdinaryProgrammeRecordInfo& info);
inline constexpr auto ParseOrdinaryProgrammeAnswer = &ParseRecord<OrdinaryProgrammeRecordInfo>;
bool PackOrdinaryProgrammeAdd(const OrdinaryProgrammeRecordInfo* record, Value& params);
bool PackOrdinaryProgrammeModify(const OrdinaryProgrammeRecordInfo* record, Value& params);

struct OrdinaryProgrammeListInfo
{
    uint32_t dwSize = sizeof(OrdinaryProgrammeListInfo);
    std::vector<OrdinaryProgrammeInfo> programmes;
};
void Fields(Io& io, OrdinaryProgrammeListInfo& info);  // only reads
inline constexpr auto ParseOrdinaryProgrammeList = &ParseRecord<OrdinaryProgrammeListInfo>;

enum ProgrammeBriefType : int32_t
{
    BriefNotSet,
    BriefOrdinary,
    BriefAdvertisement,
};

struct ProgrammeBriefInfo
{
    char szProgrammeName[64];
    char szProgrammeID[64];
    ProgrammeBriefType emProgrammeType;
    BOOL bEnable;
    BOOL bTempletState;
};
void Fields(Io& io, ProgrammeBriefInfo& info);

struct ProgrammeBriefListInfo
{
    uint32_t dwSize = sizeof(ProgrammeBriefListInfo);
    std::vector<ProgrammeBriefInfo> programmes;
};
void Fields(Io& io, ProgrammeBriefListInfo& info);  // only reads
inline constexpr auto ParseProgrammeBriefList = &ParseRecord<ProgrammeBriefListInfo>;

}  // namespace kt::wall
