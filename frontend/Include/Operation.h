// What the operations of all modules share:
//
//     int CConfigFunMdl::GetX(CDevice* device, const QX_XParam* pIn, QX_XInfo* pOut, int waitTime)
//     {
//         if (!pIn || !pOut) return QX_ERROR_PARAMETER;
//         const RemoteInstance instance(device, "configManager", waitTime);
//         if (!instance) return instance.Status();
//         CReqX request;
//         … fill request.in …
//         const int status = RunRequest(device, request, waitTime, instance.Id());
//         if (status == QX_OK) … copy request.out to pOut …
//         return status;
//     }
//
// A call may ask the device several questions, and waits `waitTime` for each answer. The first question that stays
// unanswered ends the call: an operation that goes on after a refusal must check that it was one (IsUnanswered).
#pragma once

#include <bit>
#include <cstddef>
#include <string>
#include <utility>
#include <vector>

#include "QXProtocolStack/Request.h"
#include "Utils/AnswerError.h"
#include "Utils/ParamConvert.h"
#include "api/QorlixTypes.h"

namespace QX_QORLIX {

class CDevice;

// Whether the caller gave a record that holds anything.
template <class Record>
bool IsGiven(const Record* record)
{
    return record && int32_t(record->dwSize) > 0;
}

// Whether the caller's record reaches the end of a member that the operation cannot do without.
template <class Record, class Member>
bool Holds(const Record* record, Member Record::* member)
{
    return record && int32_t(record->dwSize) >= int32_t(std::bit_cast<ptrdiff_t>(member) + sizeof(Member));
}

// The same for records that CopyRecord reads.
template <class Record, class Member>
bool Covers(const Record* record, Member Record::* member)
{
    return record && (record->dwSize == 0 || Holds(record, member));
}

// QX_OK when the device has the request's method, otherwise the error to return.
int CheckOffered(CDevice* device, const IPDU& request, int waitTime);

// Gives the request the session, a new id and the instance it works on.
void Stamp(CDevice* device, IPDU& request, unsigned object = 0);

// Whether a request has failed because the device is silent or not connected.
inline bool IsUnanswered(int status)
{
    return status == QX_ERROR_TIMEOUT || status == QX_ERROR_SEND;
}

// A request that fails with QX_ERROR_NOT_SUPPORTED when the device says that it has no such method.
template <class Request>
class IfSupported : public Request
{
public:
    using Request::Request;

protected:
    int ParseResult(Value& root) override
    {
        const int status = Request::ParseResult(root);
        const bool isUnknown = status != QX_OK && TranslateAnswerError(root) == QX_ERROR_NOT_SUPPORTED;
        return isUnknown ? QX_ERROR_NOT_SUPPORTED : status;
    }
};

// Stamps, sends and waits for the answer: QX_OK, or the error. waitTime 0 or less: that of QX_SetNetworkParam.
int RunRequest(CDevice* device, IPDU& request, int waitTime, unsigned object = 0);
// For requests or answers with a binary part. These are encrypted only if `secure` is true.
int RunRequestWithBinary(CDevice* device, IPDU& request, int waitTime, unsigned object = 0,
                         const char* binary = nullptr, int binaryLength = 0, bool secure = false);

// For operations that need both records: QX_OK, or the error when one is missing.
int CheckRecords(const void* pIn, const void* pOut);

// For operations that return a handle: 0, with the error for QX_GetLastError.
QX_HANDLE NoHandle(int error);

// If the device answers `open` only after its time-out, the new instance is closed by "service.destroy", unless it is
// the one that a later call works on.
void DestroyWhenLate(CDevice* device, IPDU& open, const std::string& service);

// A service of the device, opened for one operation and closed on every path.
class RemoteInstance
{
public:
    // "configManager" is opened by "configManager.factory.instance" and closed by "configManager.destroy".
    RemoteInstance(CDevice* device, const char* service, int waitTime);
    // With an instance request that has parameters of its own, or another name.
    RemoteInstance(CDevice* device, const char* service, IPDU& open, int waitTime);
    ~RemoteInstance();
    RemoteInstance(const RemoteInstance&) = delete;
    RemoteInstance& operator=(const RemoteInstance&) = delete;

    explicit operator bool() const { return m_id != 0; }
    unsigned Id() const { return m_id; }
    int Status() const { return m_status; }  // of the instance request
    // The same for operations that return QX_ERROR_INSTANCE when the device refuses it.
    int Failure() const { return IsUnanswered(m_status) ? m_status : QX_ERROR_INSTANCE; }
    bool IsForgotten() const;  // by the device, as the session has been logged in again
    unsigned Keep();           // from now on the caller must close the instance

private:
    void Open(IPDU& open, int waitTime);

    CDevice* const m_device;
    const std::string m_service;
    const unsigned m_login;
    unsigned m_id = 0;
    int m_status;
};

}  // namespace QX_QORLIX
