// The places where a recorder stores its recordings.
#pragma once

#include "QXProtocolStack/Request.h"
#include "api/QorlixState.h"

void Fields(Qorlix::Json::Io& io, QX_WorkDirectoryInfo& directory);

namespace QX_QORLIX {

// `in` is the directory's name, the caller's; without one nothing is sent.
class CReqWorkDirectoryInstance : public Instance<"workDirectory.factory.instance", Member<"name", const char*>>
{
protected:
    bool PackParams(Value& root) override { return in.value && Instance::PackParams(root); }
};

using CReqWorkDirectoryDestroy = Request<"workDirectory.destroy">;
using CReqWorkDirectoryGetInfo = Request<"workDirectory.getInfo", None, Member<"info", QX_WorkDirectoryInfo>>;

// The names of all directories. No instance answers this, so none is named.
class CReqWorkDirectoryGetCollect
    : public Request<"workDirectory.factory.getCollect", None, Member<"list", TextList>, QX_ERROR_ANSWER>
{
public:
    char* Serialize(int* outLen) override
    {
        m_info.object = 0;
        return Request::Serialize(outLen);
    }
};

void CopyWorkDirectoryInfo(const QX_WorkDirectoryInfo* from, QX_WorkDirectoryInfo* to);
void CopyWorkDirectoryList(const QX_WorkDirectoryList* from, QX_WorkDirectoryList* to);

}  // namespace QX_QORLIX
