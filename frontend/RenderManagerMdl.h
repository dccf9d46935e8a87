// Ports of the render and decode hooks.
#pragma once

#include "frontend/FunMdl.h"

namespace QX_QORLIX {

class CRenderManagerMdl : public IFunMdl
{
public:
    using IFunMdl::IFunMdl;
};

}  // namespace QX_QORLIX
