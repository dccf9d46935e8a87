/*
 * Ties the media file records to their names on the wire, for adding, deleting and uploading files
 * and for following an upload. RobotMediaFileInfo is shared: an upload sends it and a state notice
 * brings it back, so its function covers both directions.
 */
#include "ktprotocolstack/robots/RobotMediaFileManager.h"

namespace kt::robots {

void Fields(Io& io, RobotMediaFileInfo& r)
{
    io("fileName", r.szFileName)("startTime", r.stuStartTime)("endTime", r.stuEndTime);
    // From here on file fills the nested fileDescription object, while io stays at the outer one.
    Io file = io.At("fileDescription");
    file("serialNumber", r.szSerialNumber)("targetID", r.szTargetID)("taskID", r.szTaskID);
    file("taskEndTime", r.stuTaskEndTime)("targetViewID", r.szTargetViewID)("targetRect", r.nTargetRect);
    file("targetAnalyseResult", r.szTargetAnalyseResult)("targetStatus", r.szTargetStatus);
    if (io.reads)  // devices send it in another form than they expect it
        file("TargetType", Range{r.nTargetType, 0, 7, 0});
    else
        file("targetType", r.nTargetType).Expects("targetType", "TargetType");
}

void Fields(Io& io, RobotMediaFileCaps& r)
{
    io.At("caps").IfPresent("MaxPageSize", r.nMaxPageSize);
}

void Fields(Io& io, RobotAddFileItem& r)
{
    io("fileType", r.nFileType)("url", r.szUrl)("localFileName", r.szLocalFileName)("purposeDir", r.szPurposeDir);
}

void Fields(Io& io, RobotAddFileParam& r)
{
    io("fileList", List{r.nFileCount, r.stuFiles});
}

bool Fields(Io& io, RobotDeleteFileParam& r)
{
    // Directory and type do not affect the result; an empty list of names alone makes it false.
    io("purposeDir", r.szPurposeDir)("fileType", r.nFileType);
    return io.Targets("FileName", List{r.nFileCount, r.szFileNames});
}

void Fields(Io& io, RobotMediaUploadParam& r)
{
    io("autoDelete", r.bAutoDelete)("fileInfo", r.stuFileInfo);
}

void Fields(Io& io, RobotUploadStateInfo& r)
{
    // A state outside 0 to 4 becomes 0, so a 5 is read as 0.
    io("fileInfo", r.stuFileInfo)("state", Range{r.nState, 0, 4, 0});
}

void Fields(Io& io, RobotUploadUrlParam& r)
{
    io("url", r.szUrl);
}

}  // namespace kt::robots
