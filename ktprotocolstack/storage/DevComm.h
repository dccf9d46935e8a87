// Data that pass through the serial ports of a device.
#pragma once

#include "ktprotocolstack/base/BinaryPart.h"
#include "ktprotocolstack/base/CRequest.h"

namespace kt::storage {

struct CommData  // travels as a list of numbers
{
    ByteList content;
};
void Fields(Io& io, CommData& data);

// A subscription to such data. Deserialize gives -1 without a packet.
template <Literal method, Literal notification, unsigned options = 0>
class CommDataAttach : public Attach<method, notification, CommData, None, Proc::None, From<"data">, Needs<"data">,
                                     ObjectAlways | PlainRefusal | MemoryError | options>
{
protected:
    int OnPacket(const char* buf, int len) override { return buf && len > 0 ? AttachRequest::OnPacket(buf, len) : -1; }
};

struct CommCollectInfo
{
    uint32_t dwSize = sizeof(CommCollectInfo);
    int32_t nChannels;
};
bool Fields(Io& io, CommCollectInfo& info);  // false: no number
void CopyCommCollectInfo(const CommCollectInfo* from, CommCollectInfo* to);

enum CommSendMode : int32_t
{
    CommOnlyReads,
    CommSendsData,
};

struct CommExternalDataParam
{
    uint32_t dwSize = sizeof(CommExternalDataParam);
    int32_t nReserved;  // not sent
    CommSendMode emMode;
    int32_t nTimeout;
    ByteList data;
};
void Fields(Io& io, CommExternalDataParam& param);  // only sent
void CopyCommExternalDataParam(const CommExternalDataParam* from, CommExternalDataParam* to);

struct CommExternalData
{
    CommData data;
};
bool Fields(Io& io, CommExternalData& answer);  // false: no data

using CReqDevCommGetCollect = Request<"devComm.factory.getCollect", None, CommCollectInfo>;
using CReqDevCommGetExternalData = Request<"devComm.getExternalData", CommExternalDataParam, CommExternalData>;
class CReqDevCommAttach : public CommDataAttach<"devComm.attach", "client.notifyCommData", SignedSid | ComparesSid>
{
public:
    static const char* GetNotifyMethod() { return GetNotifyMethodName(); }
};
using CReqDevCommDetach = Detach<"devComm.detach", Answer::Result, ObjectAlways | SignedSid>;

struct CommExternalDataText
{
    uint32_t dwSize = sizeof(CommExternalDataText);
    char szText[2048];
};
static_assert(sizeof(CommExternalDataText) == 2052);

// Asks for the data as CReqDevCommGetExternalData does, and hands on the answer's "params" as text. It serves only
// requestType 0.
class CReqCommDevice : public CRequest
{
public:
    char* Serialize(int* outLen) override;

    CommExternalDataText* pText = nullptr;  // allocated by the caller

protected:
    int OnPacket(const char* buf, int len) override;
};

}  // namespace kt::storage
