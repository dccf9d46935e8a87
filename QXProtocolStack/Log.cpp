#include "QXProtocolStack/Log.h"

#include "QXProtocolStack/GlobalTime.h"
#include "QXProtocolStack/Texts.h"
#include "Utils/ParamConvert.h"
#include "Utils/Text.h"

using QX_QORLIX::TimeText;

void Fields(Qorlix::Json::Io& io, QX_LogQueryCondition& search)
{
    Qorlix::Json::Io condition = io.At("condition");
    condition("StartTime", TimeText{search.stuStartTime});
    condition("EndTime", TimeText{search.stuEndTime});
    condition.Out()["Translate"] = true;
    if (search.nStartNo > 0) condition("StartNo", search.nStartNo);
    const std::string type(search.szType, strnlen(search.szType, sizeof(search.szType)));
    if (Qorlix::Utils::CompareStringNoCase(type.c_str(), "All") != 0) condition.Out()["Types"][0] = type;
}

void Fields(Qorlix::Json::Io& io, QX_LogItemInfo& item)
{
    item.stuTime.dwSize = sizeof(item.stuTime);
    item.stuDetail.dwSize = sizeof(item.stuDetail);
    io("Time", TimeText{item.stuTime});
    io("User", item.szUser);
    io("Type", item.szType);
    // Applications get the detail as the text of whatever the device sends.
    Qorlix::Utils::CopyStringToBuffer(io.In()["Detail"].toStyledString(), item.stuDetail.szDetail,
                                      sizeof(item.stuDetail.szDetail));
}

void Fields(Qorlix::Json::Io& io, QX_LogCountInfo& count)
{
    io("count", count.nItemNum);
}

namespace QX_QORLIX {

void Fields(Io& io, LogCapsInfo& log)
{
    Io caps = io.At("caps");
    caps("MaxSize", log.nMaxSize);
    caps("MaxPageSize", log.nMaxPageSize);
    caps("SupportStartNo", Flag{log.bSupportStartNo});
    caps("SupportTypeFilter", Flag{log.bSupportTypeFilter});
    caps("SupportTimeFilter", Flag{log.bSupportTimeFilter});
}

void Fields(Io& io, LogPage& page)
{
    io("token", page.nToken);
    io("count", page.nCount);
}

void Fields(Io& io, LogItems& items)
{
    io("items", AtMost{items.items, UINT32_MAX, SkipsNull});
}

void CopyLogCapsInfo(const LogCapsInfo* from, LogCapsInfo* to)
{
    using T = LogCapsInfo;
    CopyFields(from, to, &T::nMaxSize, &T::nMaxPageSize, &T::bSupportStartNo, &T::bSupportTypeFilter,
               &T::bSupportTimeFilter);
}

void CopyLogQueryCondition(const QX_LogQueryCondition* from, QX_LogQueryCondition* to)
{
    using T = QX_LogQueryCondition;
    CopyFields(from, to, Nested(&T::stuStartTime, CopyTimeInfo), Nested(&T::stuEndTime, CopyTimeInfo), &T::szType,
               &T::nStartNo);
}

void CopyLogDetailInfo(const QX_LogDetailInfo* from, QX_LogDetailInfo* to)
{
    using T = QX_LogDetailInfo;
    CopyFields(from, to, &T::szDetail);
}

void CopyLogItemInfo(const QX_LogItemInfo* from, QX_LogItemInfo* to)
{
    using T = QX_LogItemInfo;
    CopyFields(from, to, Nested(&T::stuTime, CopyTimeInfo), &T::szUser, &T::szType,
               Nested(&T::stuDetail, CopyLogDetailInfo));
}

void CopyLogCountInfo(const QX_LogCountInfo* from, QX_LogCountInfo* to)
{
    using T = QX_LogCountInfo;
    CopyFields(from, to, &T::nItemNum);
}

}  // namespace QX_QORLIX
