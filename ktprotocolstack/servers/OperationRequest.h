// Requests that serve several methods. Before each Serialize and Deserialize `requestType` chooses the operation, and
// `record` points to what it sends or fills:
//
//     request.requestType = CReqVideoSynopsis::GetState;
//     request.record = &param;
//
// Deserialize gives 1 for a packet that was read, else 0.
#pragma once

#include <any>

#include "ktprotocolstack/base/CRequest.h"

namespace kt::servers {

// A caller's record that remembers its type: As gives null for another.
class RecordPointer
{
public:
    RecordPointer() = default;
    RecordPointer(std::nullptr_t) {}
    template <class T>
        requires(!std::is_const_v<T>)
    RecordPointer(T* record)
    {
        if (record) m_record = record;
    }

    explicit operator bool() const { return m_record.has_value(); }
    template <class T>
    T* As() const
    {
        T* const* const record = std::any_cast<T*>(&m_record);
        return record ? *record : nullptr;
    }
    template <class T>
    bool IsOther() const  // a record, but not one of the operation's
    {
        return *this && !As<T>() && !As<None>();
    }

private:
    std::any m_record;
};

class COperationRequest : public CRequest
{
public:
    char* Serialize(int* length) override;  // null, and the length untouched, when the operation lacks its record

    RecordPointer record;

protected:
    explicit COperationRequest(bool sendsObject) : m_sendsObject(sendsObject) {}

    // Gives the method, which stays null for an unknown operation. False: nothing is to be sent.
    virtual bool PackOperation(Io& params, const char*& method) = 0;

    // Runs a list on the caller's record. False: there is none, or the list refuses.
    using Step = bool (*)(Io& params, const RecordPointer& record);
    template <class T>
    static bool OwnList(Io& params, const RecordPointer& record)
    {
        return record.As<T>() && RunOwnList<T>(params, record.As<T>());
    }
    template <class T, auto list>
    static bool ByList(Io& params, const RecordPointer& record)
    {
        return record.As<T>() && Verdict([&] { return list(params, *record.As<T>()); });
    }
    static bool Nothing(Io&, const RecordPointer&) { return true; }

private:
    const bool m_sendsObject;
};

}  // namespace kt::servers
