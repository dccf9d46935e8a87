#include "ktprotocolstack/wall/Programme.h"

namespace kt::wall {
namespace {

constexpr uint32_t kMostNotes = 4, kMostWindows = 16, kMostElements = 1024;
constexpr int32_t kStyles = 4;  // the highest number of a way to enter or leave

void ListTimes(Io& io, ProgrammeFileInfo& r)
{
    io("PlayTime", r.nPlayTime)("StayTime", r.nStayTime);
    io("EnterStyle", FromOne{r.emEnterStyle, kStyles})("ExitStyle", FromOne{r.emExitStyle, kStyles});
}

template <class Element>
void ListElements(Io& io, std::vector<Element>& elements)
{
    io("Elements", AtMost{elements, kMostElements});
}

}  // namespace

void Fields(Io& io, ProgrammeTextInfo& r)
{
    io.IfPresent("Content", r.szContent)("FontSize", r.nFontSize)("FontColor", r.stuFontColor);
    io.IfPresent("FontStyle", r.szFontStyle)("LineHeight", r.dbLineHeight);
    io("TextHoriAlign", FromOne{r.emTextHoriAlign, 2})("TextVertAlign", FromOne{r.emTextVertAlign, 2});
    io("PlayTime", r.nPlayTime)("PlayCount", r.nPlayCount)("StayTime", r.nStayTime);
    io("EnterStyle", FromOne{r.emEnterStyle, kStyles})("ExitStyle", FromOne{r.emExitStyle, kStyles});
}

void Fields(Io& io, ProgrammeNoteInfo& r)
{
    io.IfPresent("Enable", r.bEnable).IfPresent("NoteInfo", r.stuNote).IfPresent("NoteRect", r.rcNote);
}

void Fields(Io& io, ProgrammeOsdInfo& r)
{
    io("Enable", r.bEnable)("FontColor", r.stuFontColor)("BackColor", r.stuBackColor)("FontSize", r.nFontSize);
    io("Content", r.szContent);
}

void Fields(Io& io, ProgrammeStreamInfo& r)
{
    io("UserName", r.szUserName)("Password", r.szPassword)("IP", r.szIP)("Port", r.nPort)("Channel", r.nChannel);
    io("CaptureType", FromOne{r.emCaptureType, 1})("PlayTime", r.nPlayTime);
    if (io.reads) r.bHasOsd = !io.In()["OSD"].isNull();
    if (r.bHasOsd) io("OSD", r.stuOsd);
}

void Fields(Io& io, ProgrammeElementInfo& r)
{
    int32_t kind = r.emKind;
    io("Type", FromOne{kind, AudioElement - 1});
    if (io.reads) r.emKind = ProgrammeElementKind(kind);
    if (r.emKind <= NoElement || r.emKind > AudioElement) return;
    io.IfPresent("Name", r.szName)("FillerState", r.bFillerState)("Note", AtMost{r.notes, kMostNotes});

    ProgrammeFileInfo& file = r.stuFile;
    const auto listFile = [&](const char* key) {
        Io at = io.At(key);
        at.IfPresent("Path", file.szPath)("PlayCount", file.nPlayCount);
        return at;
    };
    if (r.emKind == VideoElement) listFile("Video");
    if (r.emKind == AudioElement) listFile("Audio");
    if (r.emKind == PdfElement) {
        Io at = listFile("PDF");
        ListTimes(at, file);
    }
    if (r.emKind == PictureElement) {
        Io at = listFile("Picture");
        ListTimes(at, file);
        at("Diaphaneity", file.nDiaphaneity);
        if (io.reads || file.nPictureType != -1) at("PictureType", Range{file.nPictureType, 0, 1, -1});
    }
    if (r.emKind == TextElement) io("Text", r.stuText);
    if (r.emKind == DeviceElement) io("DeviceInfo", r.stuStream);
}

void Fields(Io& io, TemplateElementInfo& r)
{
    const int64_t kind = io.reads ? int64_t(io.In()["Type"].asInt()) + 1 : int64_t(r.emKind);
    if (kind >= VideoElement && kind <= DeviceElement) Fields(io, static_cast<ProgrammeElementInfo&>(r));
}

void Fields(Io& io, ProgrammeWindowStyle& r)
{
    io("Volume", r.nVolume)("BackgroundColor", r.stuBackgroundColor)("Diaphaneity", r.nDiaphaneity);
    io("TourPeriod", FromOne{r.emTourPeriod, 2});
    if (r.emTourPeriod == 3) io("TourPeriodTime", r.nTourPeriodTime);
}

void Fields(Io& io, ProgrammeWindowInfo& r)
{
    io.IfPresent("WinID", r.szWinID);
    Fields(io, r.stuStyle);
    io.At("Elements");  // null without any
    ListElements(io, r.elements);
}

void Fields(Io& io, ProgrammeLayoutInfo& r)
{
    io("TempletState", r.bTempletState).IfPresent("Description", r.szDescription);
    io.At("Windows");  // null without any
    io("Windows", AtMost{r.windows, kMostWindows});
}

void Fields(Io& io, ProgrammeInfo& r)
{
    io.IfPresent("ProgrammeName", r.szProgrammeName).IfPresent("ProgrammeID", r.szProgrammeID)("Enable", r.bEnable);
    if (!io.reads) io.Out()["ProgrammeType"] = 0;
    io.IfPresent("Ordinary", r.stuLayout);
}

void Fields(Io& io, ProgrammeLogoInfo& r)
{
    io.IfPresent("Path", r.szPath)("BackgroundRect", r.rcBackground)("Diaphaneity", r.nDiaphaneity);
}

void Fields(Io& io, ProgrammeBarInfo& r)
{
    io.IfPresent("Content", r.szContent)("FontColor", r.stuFontColor)("FontSize", r.nFontSize);
    io.IfPresent("FontStyle", r.szFontStyle)("PlaySpeed", r.nPlaySpeed)("BackgroundRect", r.rcBackground);
    io("BackColor", r.stuBackColor)("Diaphaneity", r.nDiaphaneity);
}

void Fields(Io& io, FreeWindowInfo& r)
{
    io.At("FreePosition")("Rect", r.rcRect)("Zorder", r.nZorder);
    Fields(io, r.stuStyle);
    io("AutoPlay", r.bAutoPlay)("LoopPlay", r.bLoopPlay);
    ListElements(io, r.elements);
}

void Fields(Io& io, CanvasLayoutInfo& r)
{
    io("TempletState", r.bTempletState).IfPresent("Description", r.szDescription);
    io.At("Canvas")("Width", r.nCanvasWidth)("Height", r.nCanvasHeight);
    io.At("Windows");  // null without any
    io("Windows", AtMost{r.windows, kMostWindows});
}

void Fields(Io& io, OrdinaryProgrammeInfo& r)
{
    io.IfPresent("ProgrammeName", r.szProgrammeName).IfPresent("ProgrammeID", r.szProgrammeID)("Enable", r.bEnable);
    if (io.reads) {
        const Value &type = io.In()["ProgrammeType"], &advert = io.In()["AD"]["Type"];
        if (type.isNull()) return;
        if (type.asInt() == 0)
            r.emKind = OrdinaryProgramme;
        else if (type.asInt() == 1 && (advert.asInt() == 0 || advert.asInt() == 1))
            r.emKind = OrdinaryProgrammeKind(advert.asInt());
        else
            return;
    } else if (r.emKind == OrdinaryProgramme) {
        io.Out()["ProgrammeType"] = 0;
    } else if (r.emKind == LogoAdvert || r.emKind == BarAdvert) {
        io.Out()["ProgrammeType"] = 1;
        io.Out()["AD"]["Type"] = int32_t(r.emKind);
    }
    if (r.emKind == LogoAdvert) io.At("AD")("Logo", r.stuLogo);
    if (r.emKind == BarAdvert) io.At("AD")("Bar", r.stuBar);
    if (r.emKind == OrdinaryProgramme) io("Ordinary", r.stuLayout);
}

void Fields(Io& io, ProgrammeBriefInfo& r)
{
    io.IfPresent("ProgrammeName", r.szProgrammeName).IfPresent("ProgrammeID", r.szProgrammeID);
    io.IfPresent("ProgrammeType", FromOne{r.emProgrammeType, 1})("Enable", r.bEnable)("TempletState", r.bTempletState);
}

}  // namespace kt::wall
