// Notifications of events; the last bytes are the binary part.
#include <cstdint>
#include <cstdlib>
#include <cstring>

#include "QXProtocolStack/EventStream.h"

using namespace QX_QORLIX;

extern const char* const kSamples[];
const char* const kSamples[] = {
    R"({"method":"client.notifyEventStream","params":{"eventList":[{"Code":"Fingerprint","Action":"Pulse","Index":1,"Data":{"FingerprintPacket":{"Length":4,"Count":2},"UTC":1719828000}}]}}12345678)",
    R"({"method":"client.notifyEventStream","params":{"eventList":[{"Code":"AccessControl","Action":"Start","Data":{"Method":8,"CompanionCards":["1","2"],"TestResult":{"ESDResult":3},"RealUTC":1,"UTCMS":2}}]}})",
    R"({"method":"client.notifyEventStream","params":{"eventList":[{"Code":"ModuleLost","Data":{"Addr":[1,2,3],"Type":"CAN"}},{"Code":"AutoInspection","Data":{"StartTime":"2024-1-5 3:4:5"}}]}})",
    R"({"method":"client.notifyEventStream","params":{"eventList":[{"Code":"IDCardInfoCheck","Data":{"BirthDay":"1980-02-03"}},{"Code":"RadarHighSpeed","Index":-1,"Data":{"UTC":-1,"Speed":1e9}}]}})",
    R"({"method":"client.notifyEventStream","params":{"eventList":[{"Code":"StorageLowSpace","Data":{"Total":1e30}},{"Code":"Invite","Data":{"RemoteDevice":{"Port":5}}},{"Code":"AlarmCutLine"}]}})",
    nullptr,
};

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    const char* text = reinterpret_cast<const char*>(data);
    const int binary = int(size / 16);
    CReqEventNotifyServerToClient request;
    request.DeserializeWithBinary(text, int(size) - binary, binary);
    for (const EventStreamRecord& event : request.GetEventList()) {
        if (!IsHandledEventCode(event.szCode) || (event.pData == nullptr) != (event.nDataSize == 0)) abort();
    }
    return 0;
}
