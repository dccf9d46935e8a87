#include "ktprotocolstack/files/MediaFileFind.h"

#include <algorithm>

#include "Utils/Log.h"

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

bool ReadFindPage(const Value& answer, unsigned options, size_t recordSize, FindPage& page)
{
    const Value &params = answer["params"], &infos = params["infos"], &found = params["found"];
    page.bResult = (options & ResultInside ? params : answer)["result"].asBool();
    page.nToken = params["this"].asUInt();
    const uint32_t size = infos.isArray() ? infos.size() : 0;
    page.nFound = found.isNull() && options & FoundIsOptional ? size : found.asUInt();
    if (infos.isNull() && (found.isNull() || page.nFound == 0 || !(options & AllInfos))) return true;

    const bool none = !found.isNull() && page.nFound == 0;
    const uint32_t count = options & AllInfos ? (none ? 0 : size) : std::min(page.nFound, size);
    if (count == 0 && (options & NoneIsError || (options & AllInfos && !none)))
        return LOG_FAIL(false, "Can't find any file, file count:%d", int(page.nFound));
    // A short answer can ask for gigabytes.
    if (count * recordSize > INT32_MAX) return LOG_FAIL(false, "NET_OUT_MEDIA_QUERY_FILE New Failed");
    page.nInfoCount = int32_t(count);
    return true;
}

}  // namespace kt::files
