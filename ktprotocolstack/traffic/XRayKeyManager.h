// The keyboards of X-ray machines.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::traffic {

struct XRayKeyMessage
{
    uint32_t dwSize = sizeof(XRayKeyMessage);
    int32_t clientType;
    int32_t key;
    int32_t action;
};
void Fields(Io& io, XRayKeyMessage& r);

struct XRayKeyFuncState
{
    int32_t key;
    int32_t state;
    int32_t value;
};
void Fields(Io& io, XRayKeyFuncState& r);

struct XRayKeyFuncStateList
{
    uint32_t dwSize = sizeof(XRayKeyFuncStateList);
    int32_t count;
    XRayKeyFuncState states[128];
};
void Fields(Io& io, XRayKeyFuncStateList& r);

struct XRayKeyFuncStateNotify
{
    XRayKeyFuncState states[128];
    int32_t count;
};
void Fields(Io& io, XRayKeyFuncStateNotify& r);

struct XRayKeyDetachParam
{
    uint32_t SID;
    int32_t screenID;
};
void Fields(Io& io, XRayKeyDetachParam& r);

struct XRayKeyScreenParam
{
    uint32_t dwSize = sizeof(XRayKeyScreenParam);
    int32_t screenID;
};
void Fields(Io& io, XRayKeyScreenParam& r);

using AttachKeyFuncStateParam = XRayKeyScreenParam;

using CSendXRayKeyManagerKey = Request<"XRayKeyManager.sendKey", XRayKeyMessage, None, Answer::Result>;
using CGetXRayKeyManagerAllKeyFuncState =
    Request<"XRayKeyManager.getAllKeyFuncState", XRayKeyScreenParam, XRayKeyFuncStateList>;
using CAttachKeyFuncState = Attach<"XRayKeyManager.attachKeyFuncState", "client.notifyXRayKeyManagerKeyFuncState",
                                   XRayKeyFuncStateNotify, AttachKeyFuncStateParam, Proc::None, TakesSid>;
using CDetachKeyFuncState = Request<"XRayKeyManager.detachKeyFuncState", XRayKeyDetachParam>;

}  // namespace kt::traffic
