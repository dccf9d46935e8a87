// Base of the function modules, which hold what the exported functions do.
#pragma once

#include "api/QorlixErrors.h"

namespace QX_QORLIX {

class CDevice;
class CManager;

class IFunMdl
{
public:
    explicit IFunMdl(CManager* manager) : m_manager(manager) {}
    virtual ~IFunMdl() = default;
    IFunMdl(const IFunMdl&) = delete;
    IFunMdl& operator=(const IFunMdl&) = delete;

    // A negative result means failure.
    virtual int Init() { return Cleanup(); }  // at start-up
    virtual int Cleanup() { return QX_OK; }   // sessions are logged out before, and ReleaseDevice was called for each

    // The session is being logged out: end what belongs to it. May be called again for what has come in between.
    // Requests to the device still work, but use SendOnly: many sessions may be waiting for their turn.
    virtual int ReleaseDevice(CDevice*) { return QX_OK; }

    // The session was lost and is logged in again; the device has forgotten what was attached. Called once a second
    // until it returns true: nothing is left to attach. Never wait here, all sessions share the thread: use
    // SendWithCallback.
    virtual bool RestoreDevice(CDevice*) { return true; }

protected:
    CManager* const m_manager;
};

}  // namespace QX_QORLIX
