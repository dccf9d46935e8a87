#include "ktprotocolstack/settings/Projects.h"

#include <algorithm>
#include <iterator>

#include "Utils/JsonText.h"
#include "Utils/Text.h"
#include "ktprotocolstack/base/PasswordAuth.h"

namespace kt::settings {

void Fields(Io& io, FaultCodeRange& range)
{
    io("offset", range.offset)("count", range.count);
}

void Fields(Io& io, FaultCodeItem& item)
{
    io("FaultCode", item.FaultCode)("Time", Utc{item.Time});
}

void Fields(Io& io, FaultCodeList& list)
{
    io("total", list.total)("items", List{list.returned, list.items, list.capacity, 0});
    // Without an array the caller still learns how many there would have been.
    if (io.reads && !list.items) list.returned = int32_t(CountElements(io.At("items"), std::max(list.capacity, 0), 0));
}

void Fields(Io& io, ContentText& text)
{
    io("content", text.content);
}

void Fields(Io& io, PasswordAuthParam& param)
{
    io("authN", PasswordAuth{param.password});
}

void Fields(Io& io, TypeParam& param)
{
    io("type", param.type);
}

void Fields(Io& io, TypedPasswordAuthParam& param)
{
    io("type", param.type)("authN", PasswordAuth{param.password});
}

void Fields(Io& io, ProjectParam& param)
{
    io("Project", param.Project);
}

void Fields(Io& io, ProjectRunState& state)
{
    io("Enable", state.Enable)("Running", state.Running);
    io("CurrentProject", state.CurrentProject)("CurrentTask", state.CurrentTask);
    io("CurrentProfile", state.CurrentProfile)("CurrentTimeSection", state.CurrentTimeSection);
    io("SourceCountOfCurrentTask", state.SourceCountOfCurrentTask)("IndexOfCurrentSource", state.IndexOfCurrentSource);
    io("TaskCountOfCurrentProject", state.TaskCountOfCurrentProject)("IndexOfCurrentTask", state.IndexOfCurrentTask);
    io("IncompleteCause", Default{state.IncompleteCause, -1})("TaskState", Default{state.TaskState, -1});
}

void Fields(Io& io, ProjectStateInfo& info)
{
    Io states = io.At("state");
    for (uint32_t i = 0; i < std::size(info.states); ++i) {  // a state that is missing is read as one without members
        Io state = states.Element(i);
        Fields(state, info.states[i]);
    }
}

void Fields(Io& io, ReportCaps& caps)
{
    io("SupportReport", caps.SupportReport)("SupportDelInfo", caps.SupportDelInfo);
    io("SupportDelAllInfo", caps.SupportDelAllInfo);
}

void Fields(Io& io, DeduplicateCaps& caps)
{
    io("Support", caps.Support)("SupportOptimization", caps.SupportOptimization);
    io("DeduplicatePeriod", caps.DeduplicatePeriod);
}

void Fields(Io& io, NameList& list)
{
    io("names", List{list.count, list.names});
}

void Fields(Io& io, NameValueTable& table)
{
    const Value& values = io.In()["table"];
    table.count = 0;
    if (!values.isObject()) return;
    for (auto value = values.begin(); value != values.end() && table.count < int(std::size(table.entries)); ++value) {
        NameValueEntry& entry = table.entries[table.count++];
        CopyTextToBuffer(value.memberName(), entry.name, sizeof(entry.name));
        GetJsonString(*value, entry.value);
    }
}

}  // namespace kt::settings
