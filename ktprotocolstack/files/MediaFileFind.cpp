#include "ktprotocolstack/files/MediaFileFind.h"

#include <algorithm>

#include "Utils/Log.h"
#include "Utils/ParamConvert.h"

namespace kt::files {

bool CReqMediaFileFindInstance::PackParams(Value& root)
{
    if (bAssistDevice) root["subClassID"] = "AssistDevice";
    return true;
}

void Fields(Io& io, QueryResultOptionsParam& param)
{
    io.At("options")("offset", param.nOffset);
}

void CopyQueryResultOptionsParam(const QueryResultOptionsParam* from, QueryResultOptionsParam* to)
{
    CopyFields(from, to, &QueryResultOptionsParam::nOffset);
}

bool HasFindList(const Value& answer, unsigned options)
{
    const Value& params = answer["params"];
    if (options & EveryInfo) return !params.isNull();
    return !params["infos"].isNull() || (options & AllInfos && !params["found"].isNull());
}

int64_t BeginFindPage(const Value& answer, unsigned options, FindPage& page)
{
    const Value &result = answer["result"], &params = answer["params"];
    const Value &infos = params["infos"], &found = params["found"];
    // A refusal is no last page, whatever it lists.
    if (!result.asBool() && (result.isBool() || answer["error"].type() == objectValue)) return -1;
    if (options & AllInfos && !(options & CountsAsTold)) page.nFound = found.asUInt();
    if (!HasFindList(answer, options)) {
        page.nResult = (options & ResultInside ? params : answer)["result"].asBool();
        if (options & (AllInfos | OnlyCars)) page.nToken = params["this"].asUInt();
        return options & AllInfos && !page.nResult ? -1 : 0;
    }
    const uint32_t size = infos.isArray() ? infos.size() : 0;
    if (options & EveryInfo) {
        page.nResult = result.asBool();
        return size;
    }
    if (options & (AllInfos | OnlyCars)) page.nResult = uint32_t((found.isNull() ? result : found).asInt());
    if (options & OnlyCars) return page.nResult == size && !infos[0]["Summary"]["TrafficCar"].isNull() ? size : 0;
    if (options & AllInfos) {
        page.bFindEnd = !found.isNull() && page.nResult == 0;
        return page.bFindEnd ? 0 : size > 0 ? int64_t(size) : -1;
    }
    const uint32_t count = std::min(found.asUInt(), size);
    if (count == 0 && options & NoneIsLogged) LOG_INFO("Can't find snapshort with mark info, file count:%d", 0);
    return count;
}

void EndFindPage(unsigned options, size_t kept, size_t recordSize, FindPage& page)
{
    page.nInfoCount = int32_t(options & CountsAsTold ? std::min<size_t>(kept, page.nResult) : kept);
    page.nInfosSize = kept * recordSize;
    if (!(options & AllInfos) || options & CountsAsTold) return;
    page.nResult = uint32_t(kept);
    page.bFindEnd = kept == 0;
}

}  // namespace kt::files
