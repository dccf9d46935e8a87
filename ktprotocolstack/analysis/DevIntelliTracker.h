// Cameras that follow objects by themselves: their scenes, with limits of movement and zoom, and their tracking.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::analysis {

struct IntelliTrackerSceneParam
{
    uint32_t dwSize = sizeof(IntelliTrackerSceneParam);
    int32_t nScene;
};
static_assert(sizeof(IntelliTrackerSceneParam) == 8);
void Fields(Io& io, IntelliTrackerSceneParam& param);

inline constexpr const char* kTrackerLimitTypes[] = {"Top", "Bottom", "Left", "Right"};
using TrackerLimitType = Named<kTrackerLimitTypes, 0, ElseFirst>;
bool GetTrackerLimitTypeName(TrackerLimitType type, char* buffer, int size);  // cut to fit; false without a buffer

struct IntelliTrackerSceneLimitParam
{
    uint32_t dwSize = sizeof(IntelliTrackerSceneLimitParam);
    int32_t nScene;
    TrackerLimitType emLimitType;
};
static_assert(sizeof(IntelliTrackerSceneLimitParam) == 12);
void Fields(Io& io, IntelliTrackerSceneLimitParam& param);

struct IntelliTrackerObjectParam
{
    uint32_t dwSize = sizeof(IntelliTrackerObjectParam);
    int32_t nObjectID;  // below 0: none
    Rect stuBoundingBox;
    int32_t nTrackTimeOut;
    int32_t nStaticTimeOut;
};
static_assert(sizeof(IntelliTrackerObjectParam) == 32);
void Fields(Io& io, IntelliTrackerObjectParam& param);

struct IntelliTrackerState
{
    TourState emState;
    int32_t nStopType;  // 1 to 6, 0 for another
};
void Fields(Io& io, IntelliTrackerState& state);

enum class IntelliTrackerOperation : int32_t
{
    MarkScene,         // with an IntelliTrackerSceneParam
    GotoScene,         // the same
    MarkSceneLimit,    // with an IntelliTrackerSceneLimitParam
    GotoSceneLimit,    // the same
    MarkSceneMaxZoom,  // with an IntelliTrackerSceneParam
    TrackObject,       // with an IntelliTrackerObjectParam
    Start,
    Stop,
};

#pragma pack(push, 4)  // the size of each version is the sum of its members
struct IntelliTrackerRequest
{
    uint32_t dwSize = sizeof(IntelliTrackerRequest);
    uint32_t nExtra1;  // copied and never sent, like nExtra2
    IntelliTrackerOperation emOperation;
    void* pParams;  // the record of the operation
    uint32_t nParamsSize;
    uint32_t nExtra2;
};
#pragma pack(pop)

// The copy gets parameters of its own, or none if the source's nParamsSize is not their dwSize. False: no memory.
bool CopyIntelliTrackerRequest(const IntelliTrackerRequest* from, IntelliTrackerRequest* to);
bool FreeIntelliTrackerRequest(IntelliTrackerRequest* copy);  // its parameters; false for null

// Serialize gives null without a record, for an unknown operation, and for parameters that are not the operation's.
// Deserialize gives 1 for any JSON, also a refusal, else 0: GetResult says whether the device agreed.
class CReqIntelliTracker : public IPDU
{
public:
    CReqIntelliTracker() { noMemoryStatus = 0; }

    void SetRequestInfo(const RequestInfo& info) { m_info = info; }
    void SetRequest(const IntelliTrackerRequest* request) { m_request = request; }  // not copied
    bool GetResult() const { return m_result; }                                     // of the last answer that had one

    char* Serialize(int* outLen) override;

protected:
    int OnPacket(const char* buf, int len) override;

private:
    RequestInfo m_info{};
    const IntelliTrackerRequest* m_request = nullptr;
    bool m_result = false;
};

using CAttachIntelliTrackerDetail =
    Attach<"devIntelliTracker.attachDetail", "client.notifyTrackerState", IntelliTrackerState>;
using CDetachIntelliTrackerDetail = Request<"devIntelliTracker.detachDetail", Member<"proc", uint32_t>>;

}  // namespace kt::analysis
