// A single burner: its tray, its check of written data, and files that are sent to it.
#pragma once

#include <cstdio>
#include <string>
#include <vector>

#include "ktprotocolstack/storage/BurnerSession.h"

namespace kt::storage {

struct DevBurnerInstanceParam
{
    const char* pszName;
};
void Fields(Io& io, DevBurnerInstanceParam& param);

struct BurnStateNotifyInfo
{
    uint32_t dwSize = sizeof(BurnStateNotifyInfo);
    std::string strType;
    std::string strFileName;
    std::string strName;
    uint32_t nTotalSpace;
    uint32_t nRemainSpace;
    int32_t nRemainTime;  // -1: not known
};
void Fields(Io& io, BurnStateNotifyInfo& info);

struct BurnerEjectInfo
{
    uint32_t dwSize = sizeof(BurnerEjectInfo);
    void* pReserved;
    uint8_t bIsEjected;
    uint8_t byReserved[3];
};
void Fields(Io& io, BurnerEjectInfo& info);
void CopyBurnerEjectInfo(const BurnerEjectInfo* from, BurnerEjectInfo* to);

struct ProcParam
{
    uint32_t dwSize = sizeof(ProcParam);
    int64_t llProc;  // its low 32 bits travel
};
void Fields(Io& io, ProcParam& param);
inline constexpr auto PackProcParam = &PackRecord<ProcParam>;

struct BurnDataCheckInfo
{
    uint32_t dwSize = sizeof(BurnDataCheckInfo);
    void* pReserved;
    char szState[128];
    int32_t nPercent;
};
void Fields(Io& io, BurnDataCheckInfo& info);
void CopyBurnDataCheckInfo(const BurnDataCheckInfo* from, BurnDataCheckInfo* to);

inline constexpr const char* kDevBurnerUploadStates[] = {"", "start", "busy", "error"};
using DevBurnerUploadState = Named<kDevBurnerUploadStates>;

struct BurnUploadState
{
    DevBurnerUploadState emState;
};
void Fields(Io& io, BurnUploadState& state);

using CReqDevBurnerinstance = Instance<"DevBurner.factory.instance", DevBurnerInstanceParam, ObjectNever>;
using CReqDevBurnerdestroy = Request<"DevBurner.destroy", None, None, Answer::Result, ObjectAlways>;
using CReqDevBurnerAttach = Attach<"DevBurner.attach", "client.notifyBurnState", BurnStateNotifyInfo, None, Proc::None,
                                   ObjectAlways, PlainRefusal>;
using CReqDevBurnerDetach = Request<"DevBurner.detach", None, None, Answer::Result, ObjectAlways>;
using CReqDevBurnerIsEjected = Request<"DevBurner.isEjected", None, BurnerEjectInfo, Answer::Result, ObjectAlways>;
using CReqDevBurnerGetDataCheck =
    Request<"DevBurner.getDataCheck", None, BurnDataCheckInfo, Answer::Details, ObjectAlways | PlainRefusal>;

class CReqDevBurnerControlDoor : public IREQ  // its creator names the method; nothing is sent without one
{
public:
    explicit CReqDevBurnerControlDoor(const char* method) : IREQ(method, ObjectAlways) {}

protected:
    bool PackParams(Value&) override { return *GetMethod() != 0; }
    bool ParseResult(const Value& answer) override { return answer["result"].asBool(); }
};

class CReqDevBurner : public Request<"DevBurner.fileUploadStart", BurnFileUploadStartParam, BurnFileUploadStateInfo,
                                     Answer::Result, ObjectAlways>
{
protected:
    bool PackParams(Value& root) override;  // sends the name without its folders
};

class CReqDevBurnerUpload
    : public Request<"DevBurner.fileUpload", Member<"length", uint32_t>, BurnUploadState, Answer::Details, ObjectAlways>
{
public:
    // The next part of the file, in.value bytes that the sender puts after the request; null at the end.
    const char* ReadNextChunk(FILE* file, uint32_t fileLength, uint32_t* offset);

private:
    std::vector<char> m_chunk;
};
using CReqDevBurnerStop = Request<"DevBurner.fileUploadStop", None, None, Answer::Result, ObjectAlways>;

}  // namespace kt::storage
