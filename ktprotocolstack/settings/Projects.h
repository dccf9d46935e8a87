// Players of scheduled projects: what runs, what failed, and what the device can do.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::settings {

struct FaultCodeRange
{
    uint32_t dwSize = sizeof(FaultCodeRange);
    uint32_t offset;
    uint32_t count;
};
void Fields(Io& io, FaultCodeRange& range);
inline constexpr auto PackFaultCodeRange = &PackRecord<FaultCodeRange>;

struct FaultCodeItem
{
    DateTime Time;  // UTC
    uint32_t FaultCode;
    uint8_t byReserved[256];
};
void Fields(Io& io, FaultCodeItem& item);

struct FaultCodeList
{
    static constexpr auto Callers() { return std::tuple{&FaultCodeList::items, &FaultCodeList::capacity}; }

    uint32_t dwSize = sizeof(FaultCodeList);
    uint32_t total;        // on the device
    FaultCodeItem* items;  // allocated by the caller
    int32_t capacity;
    int32_t returned;
};
void Fields(Io& io, FaultCodeList& list);
inline constexpr auto ParseFaultCodeList = &ParseRecord<FaultCodeList>;

struct ContentText
{
    uint32_t dwSize = sizeof(ContentText);
    char content[8192];
};
void Fields(Io& io, ContentText& text);
inline constexpr auto ParseContentText = &ParseRecord<ContentText>;

struct PasswordAuthParam
{
    uint32_t dwSize = sizeof(PasswordAuthParam);
    char password[128];
};
void Fields(Io& io, PasswordAuthParam& param);
inline constexpr auto PackPasswordAuth = &PackRecord<PasswordAuthParam>;

struct TypeParam
{
    uint32_t dwSize = sizeof(TypeParam);
    uint32_t type;
};
void Fields(Io& io, TypeParam& param);
inline constexpr auto PackTypeParam = &PackRecord<TypeParam>;

struct TypedPasswordAuthParam
{
    uint32_t dwSize = sizeof(TypedPasswordAuthParam);
    uint32_t type;
    char password[128];
};
void Fields(Io& io, TypedPasswordAuthParam& param);
inline constexpr auto PackTypedPasswordAuth = &PackRecord<TypedPasswordAuthParam>;

struct ProjectParam
{
    uint32_t dwSize = sizeof(ProjectParam);
    char Project[260];
};
void Fields(Io& io, ProjectParam& param);
inline constexpr auto PackProject = &PackRecord<ProjectParam>;

struct ProjectRunState
{
    BOOL Enable;
    BOOL Running;
    char CurrentProject[260];
    char CurrentTask[260];
    char CurrentProfile[260];
    int32_t SourceCountOfCurrentTask;
    int32_t IndexOfCurrentSource;
    QX_TimeSection CurrentTimeSection;
    int32_t TaskCountOfCurrentProject;
    int32_t IndexOfCurrentTask;
    uint32_t IncompleteCause;  // -1: not given
    int32_t TaskState;         // -1: not given
};
void Fields(Io& io, ProjectRunState& state);

struct ProjectStateInfo
{
    uint32_t dwSize = sizeof(ProjectStateInfo);
    ProjectRunState states[2];
};
void Fields(Io& io, ProjectStateInfo& info);
inline constexpr auto ParseProjectState = &ParseRecord<ProjectStateInfo>;

struct ReportCaps
{
    uint32_t dwSize = sizeof(ReportCaps);
    BOOL SupportReport;
    BOOL SupportDelInfo;
    BOOL SupportDelAllInfo;
};
void Fields(Io& io, ReportCaps& caps);
inline constexpr auto ParseReportCaps = &ParseRecord<ReportCaps>;

struct DeduplicateCaps
{
    uint32_t dwSize = sizeof(DeduplicateCaps);
    int32_t Support;
    int32_t SupportOptimization;
    int32_t DeduplicatePeriod[2];
};
void Fields(Io& io, DeduplicateCaps& caps);
inline constexpr auto ParseDeduplicateCaps = &ParseRecord<DeduplicateCaps>;

struct NameList
{
    uint32_t dwSize = sizeof(NameList);
    int32_t count;
    char names[32][32];
};
void Fields(Io& io, NameList& list);
inline constexpr auto PackNameList = &PackRecord<NameList>;

struct NameValueEntry
{
    char name[32];
    char value[256];
    uint8_t byReserved[256];
};

struct NameValueTable
{
    uint32_t dwSize = sizeof(NameValueTable);
    int32_t count;
    NameValueEntry entries[32];  // by name
};
void Fields(Io& io, NameValueTable& table);  // only read
inline constexpr auto ParseNameValueTable = &ParseRecord<NameValueTable>;

}  // namespace kt::settings
