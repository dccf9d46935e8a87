#include "ktprotocolstack/wall/Programme.h"

#include <utility>

#include "ktprotocolstack/wall/Wrappers.h"

namespace kt::wall {
namespace {

void ListElement(Io& io, ProgrammeElementBase& r, ProgrammeElementKind kind)
{
    if (!io.reads) io.Out()["Type"] = kind - 1;
    io.IfPresent("Name", r.szName)("FillerState", r.bFillerState);
    io("Note", List{r.nNoteCount, r.stuNotes});
}

template <class Record>
void ListStyles(Io& io, Record& r)
{
    io("EnterStyle", FromOne{r.emEnterStyle, 4})("ExitStyle", FromOne{r.emExitStyle, 4});
}

template <size_t... kinds>
void SetKind(ProgrammeElement& element, size_t kind, std::index_sequence<kinds...>)
{
    ((kind == kinds ? void(element.emplace<kinds>()) : void()), ...);
}

// An element of another kind than the list takes is held as NoElement, and goes back as it was.
void ListElements(Io& io, std::vector<ProgrammeElement>& elements, ProgrammeElementKind lastKind)
{
    const ElementConverter convert = [](Io& at, void* held, const void* last) {
        ProgrammeElement& element = *static_cast<ProgrammeElement*>(held);
        const int32_t lastKind = *static_cast<const ProgrammeElementKind*>(last);
        if (at.reads) {
            const int32_t type = at.In()["Type"].asInt();
            SetKind(element, type >= 0 && type < lastKind ? type + 1 : NoElement,
                    std::make_index_sequence<std::variant_size_v<ProgrammeElement>>());
        }
        if (GetKind(element) <= lastKind) std::visit([&](auto& content) { Convert(at, content); }, element);
    };
    Io list = io.At("Elements");
    ConvertVector(list, AtMost{elements, UINT32_MAX, ArrayWhenEmpty | OnlyWritten}, convert, &lastKind);
}

template <class Window>
void ListWindowStyle(Io& io, Window& r)
{
    io("Volume", r.nVolume)("BackgroundColor", r.stuBackgroundColor)("Diaphaneity", SentUnsigned{r.nDiaphaneity});
    io("TourPeriod", FromOne{r.emTourPeriod, 2});
    if (r.emTourPeriod == kTimedTourPeriod) io("TourPeriodTime", SentUnsigned{r.nTourPeriodTime});
}

template <class Layout>
void ListLayout(Io& io, Layout& r)
{
    io("TempletState", r.bTempletState).IfPresent("Description", r.szDescription);
    io("Windows", List{r.nWindowCount, r.stuWindows, ArrayWhenEmpty});
}

template <class Programme>
void ListNames(Io& io, Programme& r)
{
    io.IfPresent("ProgrammeName", r.szProgrammeName).IfPresent("ProgrammeID", r.szProgrammeID)("Enable", r.bEnable);
}

template <class Record>
bool PackChange(const Record* record, Value& params)
{
    if (!PackRecord(record, params)) return false;
    params["ProgrammeID"] = params["Programme"]["ProgrammeID"];
    return true;
}

}  // namespace

void Fields(Io& io, ProgrammeTextInfo& r)
{
    io.IfPresent("Content", r.szContent)("FontSize", SentUnsigned{r.nFontSize})("FontColor", r.stuFontColor);
    io.IfPresent("FontStyle", r.szFontStyle)("LineHeight", r.dbLineHeight);
    io("TextHoriAlign", FromOne{r.emTextHoriAlign, 2})("TextVertAlign", FromOne{r.emTextVertAlign, 2});
    io("PlayTime", SentUnsigned{r.nPlayTime})("PlayCount", SentUnsigned{r.nPlayCount});
    io("StayTime", SentUnsigned{r.nStayTime});
    ListStyles(io, r);
}

void Fields(Io& io, ProgrammeNoteInfo& r)
{
    io.IfPresent("Enable", r.bEnable).IfPresent("NoteInfo", r.stuNote).IfPresent("NoteRect", r.rcNote);
}

void Fields(Io& io, ProgrammeVideoElementInfo& r)
{
    ListElement(io, r, VideoElement);
    io.At("Video").IfPresent("Path", r.szPath)("PlayCount", SentUnsigned{r.nPlayCount});
}

void Fields(Io& io, ProgrammePictureElementInfo& r)
{
    ListElement(io, r, PictureElement);
    Io at = io.At("Picture");
    at.IfPresent("Path", r.szPath)("PlayTime", SentUnsigned{r.nPlayTime})("PlayCount", SentUnsigned{r.nPlayCount});
    at("Diaphaneity", SentUnsigned{r.nDiaphaneity})("StayTime", SentUnsigned{r.nStayTime});
    ListStyles(at, r);
    at("PictureType", Range{r.nPictureType, 0, 1, -1});
}

void Fields(Io& io, ProgrammeTextElementInfo& r)
{
    ListElement(io, r, TextElement);
    io("Text", r.stuText);
}

void Fields(Io& io, ProgrammeBlankElementInfo& r)
{
    ListElement(io, r, BlankElement);
}

void Fields(Io& io, ProgrammeOsdInfo& r)
{
    io("Enable", r.bEnable)("FontColor", r.stuFontColor)("BackColor", r.stuBackColor)("FontSize", r.nFontSize);
    io("Content", r.szContent);
}

void Fields(Io& io, ProgrammeDeviceElementInfo& r)
{
    ListElement(io, r, DeviceElement);
    Io at = io.At("DeviceInfo");
    at.IfPresent("UserName", r.szUserName).IfPresent("Password", r.szPassword).IfPresent("IP", r.szIP);
    at("Port", SentUnsigned{r.nPort})("Channel", SentUnsigned{r.nChannel});
    at("CaptureType", FromOne{r.emCaptureType, 1})("PlayTime", SentUnsigned{r.nPlayTime});
    if (io.reads && at.Has("OSD")) r.bHasOsd = 1;
    if (r.bHasOsd) at.IfPresent("OSD", r.stuOsd);
}

void Fields(Io& io, ProgrammePdfElementInfo& r)
{
    ListElement(io, r, PdfElement);
    Io at = io.At("PDF");
    at.IfPresent("Path", r.szPath)("PlayTime", r.nPlayTime)("PlayCount", r.nPlayCount)("StayTime", r.nStayTime);
    ListStyles(at, r);
}

void Fields(Io& io, ProgrammeAudioElementInfo& r)
{
    ListElement(io, r, AudioElement);
    io.At("Audio").IfPresent("Path", r.szPath)("PlayCount", r.nPlayCount);
}

void Fields(Io& io, ProgrammeWindowInfo& r)
{
    io.IfPresent("WinID", r.szWinID);
    ListWindowStyle(io, r);
    ListElements(io, r.elements, DeviceElement);
}

void Fields(Io& io, ProgrammeLayoutInfo& r)
{
    ListLayout(io, r);
}

void Fields(Io& io, ProgrammeInfo& r)
{
    ListNames(io, r);
    if (!io.reads) io.Out()["ProgrammeType"] = 0;
    io.IfPresent("Ordinary", r.stuLayout);
}

void Fields(Io& io, ProgrammeLogoInfo& r)
{
    io.IfPresent("Path", r.szPath)("BackgroundRect", r.rcBackground)("Diaphaneity", SentUnsigned{r.nDiaphaneity});
}

void Fields(Io& io, ProgrammeBarInfo& r)
{
    io.IfPresent("Content", r.szContent)("FontColor", r.stuFontColor)("FontSize", SentUnsigned{r.nFontSize});
    io.IfPresent("FontStyle", r.szFontStyle)("PlaySpeed", SentUnsigned{r.nPlaySpeed});
    io("BackgroundRect", r.rcBackground)("BackColor", r.stuBackColor)("Diaphaneity", SentUnsigned{r.nDiaphaneity});
}

void Fields(Io& io, FreeWindowInfo& r)
{
    io.At("FreePosition")("Rect", r.rcRect)("Zorder", SentUnsigned{r.nZorder});
    ListWindowStyle(io, r);
    io("AutoPlay", r.bAutoPlay)("LoopPlay", r.bLoopPlay);
    if (io.reads || io.IsWhole() || !r.elements.empty()) ListElements(io, r.elements, AudioElement);
}

void Fields(Io& io, CanvasLayoutInfo& r)
{
    ListLayout(io, r);
    if (io.Has("Canvas"))
        io.At("Canvas")("Width", SentUnsigned{r.nCanvasWidth})("Height", SentUnsigned{r.nCanvasHeight});
}

void Fields(Io& io, OrdinaryProgrammeInfo& r)
{
    ListNames(io, r);
    if (io.reads) {
        const Value &type = io.In()["ProgrammeType"], &advert = io.In()["AD"]["Type"];
        if (type.isNull()) return;
        if (type.asInt() == 0)
            r.emKind = Ordinary;
        else if (type.asInt() == 1 && (advert.asInt() == LogoAdvert || advert.asInt() == BarAdvert))
            r.emKind = OrdinaryProgrammeKind(advert.asInt());
        else
            return;
    } else if (r.emKind == Ordinary) {
        io.Out()["ProgrammeType"] = 0;
    } else if (r.emKind == LogoAdvert || r.emKind == BarAdvert) {
        io.Out()["ProgrammeType"] = 1;
        io.Out()["AD"]["Type"] = int32_t(r.emKind);
    }
    if (r.emKind == LogoAdvert) io.At("AD")("Logo", r.stuLogo);
    if (r.emKind == BarAdvert) io.At("AD")("Bar", r.stuBar);
    if (r.emKind == Ordinary) io("Ordinary", r.stuLayout);
}

void Fields(Io& io, ProgrammeIdInfo& r)
{
    io("ProgrammeID", r.szProgrammeID);
}

bool Fields(Io& io, ProgrammeIdListParam& r)
{
    return io.Targets("ProgrammeIDList", List{r.nCount, r.szIDs});
}

void Fields(Io& io, ProgrammeRecordInfo& r)
{
    io("Programme", r.stuProgramme);
}

bool PackProgrammeAdd(const ProgrammeRecordInfo* record, Value& params)
{
    return record && PackProgramme(&record->stuProgramme, params["info"]);
}

bool PackProgrammeModify(const ProgrammeRecordInfo* record, Value& params)
{
    return PackChange(record, params);
}

void Fields(Io& io, ProgrammeListInfo& r)
{
    if (io.reads) ReadMembers(io.At("infos"), r.programmes);
}

void Fields(Io& io, OrdinaryProgrammeRecordInfo& r)
{
    io("Programme", r.stuProgramme);
}

bool PackOrdinaryProgrammeAdd(const OrdinaryProgrammeRecordInfo* record, Value& params)
{
    return record && PackOrdinaryProgramme(&record->stuProgramme, params["info"]);
}

bool PackOrdinaryProgrammeModify(const OrdinaryProgrammeRecordInfo* record, Value& params)
{
    return PackChange(record, params);
}

void Fields(Io& io, OrdinaryProgrammeListInfo& r)
{
    if (io.reads) ReadMembers(io.At("infos"), r.programmes);
}

void Fields(Io& io, ProgrammeBriefInfo& r)
{
    ListNames(io, r);
    io.IfPresent("ProgrammeType", FromOne{r.emProgrammeType, 1})("TempletState", r.bTempletState);
}

void Fields(Io& io, ProgrammeBriefListInfo& r)
{
    if (io.reads) ReadMembers(io.At("infos"), r.programmes);
}

}  // namespace kt::wall
