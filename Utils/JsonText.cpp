#include "Utils/JsonText.h"

#include <cstring>

#include "Json/Reader.h"
#include "Utils/Attempt.h"
#include "Utils/Base64.h"
#include "Utils/Log.h"
#include "Utils/Text.h"

namespace Qorlix::Utils {

bool GetJsonString(const Json::Value& value, char* buf, int bufLen)
{
    const char* text = value.asCString();
    CopyTextToBuffer(text ? text : "", buf, bufLen);
    return value.isString();
}

void GetJsonStringIfPresent(const Json::Value& value, char* buf, int bufLen)
{
    if (buf && !value.isNull()) GetJsonString(value, buf, bufLen);
}

bool SetJsonStringSized(Json::Value& value, const char* buf, size_t bufLen)
{
    if (!buf) return false;
    value = std::string(buf, strnlen(buf, bufLen));
    return true;
}

bool GetJsonBase64Data(const Json::Value& value, void* buf, int bufLen, int* outLen)
{
    if (!buf) return LOG_FAIL(false, "szInBuf is NULL.");
    if (bufLen <= 0) return LOG_FAIL(false, "nBufLen is invalid, nBufLen = %d.", bufLen);
    const char* text = value.asCString();
    if (!text) return LOG_FAIL(false, "pfaceData is NULL.");
    std::string data;
    if (!WithinAllowance([&] { data.resize(Base64DecodedSize(text)); })) return false;
    const int n = Base64Decode(data.data(), text);
    if (n > bufLen) return LOG_FAIL(false, "Real length is greater than ,nRealLen:%d, nBufLen:%d", n, bufLen);
    memcpy(buf, data.data(), n);
    *outLen = n;
    return true;
}

bool SetJsonBase64Data(Json::Value& value, const void* data, int len)
{
    if (!data) return LOG_FAIL(false, "szInBuf is NULL.");
    if (len <= 0) return LOG_FAIL(false, "nBufLen is invalid, nBufLen = %d.", len);
    return Attempt([&] {
        std::string text(Base64EncodedSize(len), '\0');
        Base64Encode(text.data(), static_cast<const char*>(data), len);
        return SetJsonString(value, text.c_str());
    });
}

std::string CompactJsonText(const std::string& text)
{
    Json::Value root;
    if (!Json::Reader().parse(text.c_str(), root)) return "";
    const Json::Value& document = root;
    return (root.isArray() ? document[0] : document).toCompactString();
}

}  // namespace Qorlix::Utils
