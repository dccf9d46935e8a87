// The intercoms that are registered with a server, and the tree in which they are arranged.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::face {

inline constexpr const char* kIntercomRegDeviceTypes[] = {"", "ZRQ", "ZRA", "ZRM"};
using IntercomRegDeviceType = Named<kIntercomRegDeviceTypes>;

inline constexpr const char* kIntercomAccessModes[] = {"", "IP", "AutoReg"};
using IntercomAccessMode = Named<kIntercomAccessModes>;

struct IntercomDeviceInfo
{
    IntercomRegDeviceType emDevType;
    IntercomAccessMode emAccessMode;
    char szIP[40];
    int32_t nReserved;
    uint32_t nPort;
    char szUsername[64];
    char szPassword[64];
    uint8_t byReserved1[64];
    char szDevID[16];
    uint8_t byReserved2[64];
    char szDevName[32];
    char szModel[128];
    char szParentID[16];
    uint8_t byReserved3[64];
    BOOL bEnable;  // this and all below: of a ZRQ
    char szMiddleNumber[16];
    char szMachineAddress[128];
    char szRingFile[32];
    uint32_t nRingVolume;
    uint32_t nRtspPort;
    uint32_t nLockNumber;
    char szUnlockDtmf1[32];
    char szUnlockDtmf2[32];
    char szLinkIPC[32];
    char szSN[32];
    char szZRQName[16];
    char szType[32];
    uint8_t byReserved4[576];
    Original original;
};
void Fields(Io& io, IntercomDeviceInfo& device);

struct IntercomDeviceIndex
{
    char szIP[40];
    char szID[32];
    char szType[32];
    uint8_t byReserved[240];
};
void Fields(Io& io, IntercomDeviceIndex& index);

struct IntercomDeviceNode
{
    char szID[32];
    char szName[64];
    char szParentID[32];
    uint8_t byReserved[256];
    Original original;
};
void Fields(Io& io, IntercomDeviceNode& node);

struct IntercomDeviceUpdate
{
    IntercomDeviceIndex stuIndex;
    IntercomDeviceInfo stuInfo;
    uint8_t byReserved[256];
};
void Fields(Io& io, IntercomDeviceUpdate& update);

struct IntercomDeviceAddParam
{
    uint32_t dwSize = sizeof(IntercomDeviceAddParam);
    int32_t nCount;
    IntercomDeviceInfo stuInfo[128];
};
void Fields(Io& io, IntercomDeviceAddParam& param);

struct IntercomDeviceUpdateParam
{
    uint32_t dwSize = sizeof(IntercomDeviceUpdateParam);
    int32_t nCount;
    IntercomDeviceUpdate stuUpdate[128];
};
void Fields(Io& io, IntercomDeviceUpdateParam& param);

struct IntercomDeviceRemoveParam
{
    uint32_t dwSize = sizeof(IntercomDeviceRemoveParam);
    int32_t nCount;
    IntercomDeviceIndex stuIndex[128];
};
bool Fields(Io& io, IntercomDeviceRemoveParam& param);  // false: no device

struct IntercomDeviceFailResult  // of adding, updating and removing
{
    uint32_t dwSize = sizeof(IntercomDeviceFailResult);
    uint32_t nFailCount;
    int32_t nFailCodeCount;
    uint32_t nFailCodes[128];
};
void Fields(Io& io, IntercomDeviceFailResult& result);

struct IntercomDeviceQueryParam
{
    uint32_t dwSize = sizeof(IntercomDeviceQueryParam);
    char szType[16];
    int32_t nOffset;
};
void Fields(Io& io, IntercomDeviceQueryParam& param);

struct IntercomDeviceQueryResult
{
    uint32_t dwSize = sizeof(IntercomDeviceQueryResult);
    int32_t nCount;
    IntercomDeviceInfo stuInfo[128];
    BOOL bIsCompleted;
};
void Fields(Io& io, IntercomDeviceQueryResult& result);

struct IntercomNodeQueryParam
{
    uint32_t dwSize = sizeof(IntercomNodeQueryParam);
    int32_t nOffset;
};
void Fields(Io& io, IntercomNodeQueryParam& param);

struct IntercomNodeQueryResult
{
    uint32_t dwSize = sizeof(IntercomNodeQueryResult);
    BOOL bIsCompleted;
    int32_t nCount;
    IntercomDeviceNode stuNodes[128];
};
void Fields(Io& io, IntercomNodeQueryResult& result);

struct IntercomNodeSetParam
{
    uint32_t dwSize = sizeof(IntercomNodeSetParam);
    int32_t nCount;
    IntercomDeviceNode stuNodeInfo[128];
    BOOL bNeedReset;
};
void Fields(Io& io, IntercomNodeSetParam& param);

struct IntercomErrorResult
{
    uint32_t dwSize = sizeof(IntercomErrorResult);
    int32_t nErrorCode;
};
void Fields(Io& io, IntercomErrorResult& result);

inline constexpr auto PackIntercomDeviceAdd = &PackRecord<IntercomDeviceAddParam>;
inline constexpr auto PackIntercomDeviceUpdate = &PackRecord<IntercomDeviceUpdateParam>;
inline constexpr auto PackIntercomDeviceRemove = &PackRecord<IntercomDeviceRemoveParam>;
inline constexpr auto PackIntercomDeviceQuery = &PackRecord<IntercomDeviceQueryParam>;
inline constexpr auto PackIntercomNodeQuery = &PackRecord<IntercomNodeQueryParam>;
inline constexpr auto PackIntercomNodeSet = &PackRecord<IntercomNodeSetParam>;
inline constexpr auto ParseIntercomDeviceFail = &ParseRecord<IntercomDeviceFailResult>;
inline constexpr auto ParseIntercomDeviceQuery = &ParseRecord<IntercomDeviceQueryResult>;
inline constexpr auto ParseIntercomNodeQuery = &ParseRecord<IntercomNodeQueryResult>;
inline constexpr auto ParseIntercomError = &ParseRecord<IntercomErrorResult>;

}  // namespace kt::face
