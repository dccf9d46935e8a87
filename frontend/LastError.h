// Why the calling thread's last failed call has failed.
#pragma once

namespace QX_QORLIX {

class CLastError
{
public:
    static void SetLastError(int code) { t_code = code; }
    static int GetLastError() { return t_code; }

private:
    static inline thread_local int t_code = 0;
};

}  // namespace QX_QORLIX
