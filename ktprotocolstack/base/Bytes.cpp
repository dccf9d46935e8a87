#include "ktprotocolstack/base/Bytes.h"

#include <algorithm>

#include "Utils/JsonText.h"
#include "Utils/Log.h"

namespace kt {

bool Convert(Io& at, const Bytes& bytes)
{
    if (at.Probing()) return true;
    const int64_t length = at.reads ? 0 : bytes.length.Get(), room = std::clamp<int64_t>(bytes.room, 0, INT32_MAX);
    if (!at.reads) {
        Value& out = at.Out();
        if (length > room)
            return LOG_FAIL(false, "nBufLen is invalid, nBufLen = %lld.", static_cast<long long>(length));
        return SetJsonBase64Data(out, bytes.data, int(length));
    }
    int found = 0;
    if (!GetJsonBase64Data(at.In(), bytes.data, int(room), &found)) return false;
    bytes.length.Set(found);
    return true;
}

}  // namespace kt
