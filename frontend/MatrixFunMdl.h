// The matrix service of video walls. No exported function works with it.
#pragma once

#include "frontend/FunMdl.h"

namespace QX_QORLIX {

class CMatrixFunMdl : public IFunMdl
{
public:
    using IFunMdl::IFunMdl;
};

}  // namespace QX_QORLIX
