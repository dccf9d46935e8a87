#include "ktprotocolstack/analysis/DevIntelliTracker.h"

#include <algorithm>
#include <cstdio>

#include "ktprotocolstack/base/Packet.h"
#include "ktprotocolstack/base/Versioned.h"

namespace kt::analysis {

void Fields(Io& io, IntelliTrackerSceneParam& param)
{
    io("scene", param.nScene);
}

void Fields(Io& io, IntelliTrackerSceneLimitParam& param)
{
    io("scene", param.nScene)("type", param.emLimitType);
}

void Fields(Io& io, IntelliTrackerObjectParam& param)
{
    Io object = io.At("object");
    int32_t id = std::max(param.nObjectID, -1);
    object("ObjectID", id)("BoundingBox", param.stuBoundingBox);
    if (io.reads) param.nObjectID = id;
    object("TrackTimeOut", param.nTrackTimeOut)("StaticTimeOut", param.nStaticTimeOut);
}

void Fields(Io& io, IntelliTrackerState& state)
{
    io("state", state.emState).At("info")("stopType", Range{state.nStopType, 1, 6, 0});
}

bool GetTrackerLimitTypeName(TrackerLimitType type, char* buffer, int size)
{
    if (buffer && size > 0) std::snprintf(buffer, size_t(size), "%s", type.Name());
    return buffer != nullptr;
}

namespace {

void CopyParams(const IntelliTrackerSceneParam* from, IntelliTrackerSceneParam* to)
{
    CopyFields(from, to, &IntelliTrackerSceneParam::nScene);
}

void CopyParams(const IntelliTrackerSceneLimitParam* from, IntelliTrackerSceneLimitParam* to)
{
    using T = IntelliTrackerSceneLimitParam;
    CopyFields(from, to, &T::nScene, &T::emLimitType);
}

void CopyParams(const IntelliTrackerObjectParam* from, IntelliTrackerObjectParam* to)
{
    using T = IntelliTrackerObjectParam;
    CopyFields(from, to, &T::nObjectID, &T::stuBoundingBox, &T::nTrackTimeOut, &T::nStaticTimeOut);
}

struct Operation
{
    const char* method;
    const RecordKind* params = nullptr;
    void (*copy)(const void* from, void* to) = nullptr;
};

template <class T>
constexpr Operation With(const char* method)
{
    return {method, &kRecordKind<T>,
            [](const void* from, void* to) { CopyParams(static_cast<const T*>(from), static_cast<T*>(to)); }};
}

constexpr Operation kOperations[] = {
    With<IntelliTrackerSceneParam>("devIntelliTracker.markScene"),
    With<IntelliTrackerSceneParam>("devIntelliTracker.gotoScene"),
    With<IntelliTrackerSceneLimitParam>("devIntelliTracker.markSceneLimit"),
    With<IntelliTrackerSceneLimitParam>("devIntelliTracker.gotoSceneLimit"),
    With<IntelliTrackerSceneParam>("devIntelliTracker.markSceneMaxZoom"),
    With<IntelliTrackerObjectParam>("devIntelliTracker.trackObject"),
    {"devIntelliTracker.start"},
    {"devIntelliTracker.stop"},
};

const Operation* OperationOf(const IntelliTrackerRequest* request)
{
    if (!Reaches(request, &IntelliTrackerRequest::emOperation)) return nullptr;
    const auto place = uint32_t(request->emOperation);
    return place < std::size(kOperations) ? &kOperations[place] : nullptr;
}

bool HasParams(const IntelliTrackerRequest* request)
{
    return Reaches(request, &IntelliTrackerRequest::nParamsSize) && request->pParams;
}

}  // namespace

bool CopyIntelliTrackerRequest(const IntelliTrackerRequest* from, IntelliTrackerRequest* to)
{
    using T = IntelliTrackerRequest;
    CopyFields(from, to, &T::nExtra1, &T::emOperation, &T::nExtra2);
    if (from == to || !Reaches(to, &T::nParamsSize)) return true;
    to->pParams = nullptr;
    to->nParamsSize = 0;

    const Operation* const operation = OperationOf(to);
    if (!operation || !operation->params || !HasParams(from) || from->nParamsSize < sizeof(uint32_t) ||
        *static_cast<const uint32_t*>(from->pParams) != from->nParamsSize)
        return true;
    return WithinAllowance([&] {
        to->pParams = operation->params->make();
        to->nParamsSize = uint32_t(operation->params->size);
        operation->copy(from->pParams, to->pParams);
    });
}

bool FreeIntelliTrackerRequest(IntelliTrackerRequest* copy)
{
    const Operation* const operation = OperationOf(copy);
    if (operation && operation->params && HasParams(copy)) {
        operation->params->release(copy->pParams);
        copy->pParams = nullptr;
        copy->nParamsSize = 0;
    }
    return copy != nullptr;
}

char* CReqIntelliTracker::Serialize(int* outLen)
{
    *outLen = 0;
    const Operation* const operation = OperationOf(m_request);
    if (!operation) return nullptr;
    const RecordKind* const params = operation->params;
    if (params && (!HasParams(m_request) || m_request->nParamsSize != params->size)) return nullptr;
    char* text = nullptr;
    WithinAllowance([&] {
        Value root;
        if (!params || PackByList(m_request->pParams, root["params"], params->convert))
            text = NewText(root, operation->method, m_info, ObjectAlways, outLen);
    });
    return text;
}

int CReqIntelliTracker::OnPacket(const char* buf, int len)
{
    Value answer;
    if (!ReadPacket(buf, len, answer)) return 0;
    Io::Reader(answer).IfPresent("result", m_result);
    return 1;
}

}  // namespace kt::analysis
