#include <algorithm>
#include <cstdio>
#include <cstring>
#include <memory>
#include <numeric>

#include "ktprotocolstack/settings/MediaEncrypt.h"

namespace kt::settings {
namespace {

// A frame: header, extension, payload, and a tail that repeats the frame's length.
constexpr size_t kHeader = 24, kTail = 8;
constexpr uint32_t kLongest = 20 << 20;
constexpr unsigned char kKeyFrame = 0xF1, kKeyFrameSubtype = 0x16;

// A file's bytes from a place that only moves on.
class Window
{
public:
    explicit Window(const char* path) : m_file(fopen(path, "rbe"), &fclose) {}

    const unsigned char* Bytes() const { return m_bytes.data() + m_first; }
    void Skip(size_t count) { m_first += count; }

    bool Has(size_t count)  // from here on; false at the end of the file
    {
        if (m_first + count <= m_bytes.size()) return true;
        if (!m_file) return false;
        m_bytes.erase(m_bytes.begin(), m_bytes.begin() + ptrdiff_t(m_first));
        m_first = 0;
        const size_t held = m_bytes.size();
        m_bytes.resize(std::max(count, kPage));
        m_bytes.resize(held + fread(m_bytes.data() + held, 1, m_bytes.size() - held, m_file.get()));
        return count <= m_bytes.size();
    }

private:
    static constexpr size_t kPage = 2 << 20;

    std::unique_ptr<FILE, int (*)(FILE*)> m_file;
    std::vector<unsigned char> m_bytes;
    size_t m_first = 0;
};

template <class Number>
Number Get(const unsigned char* bytes)
{
    Number number;
    std::memcpy(&number, bytes, sizeof(number));
    return number;
}

bool IsHeader(const unsigned char* frame)  // its last byte is the sum of the others
{
    return frame[kHeader - 1] == std::accumulate(frame, frame + kHeader - 1, 0u) % 256;
}

// Two items {type, length, data}; the second one's data is one byte, then the key information.
bool ReadKeyInfo(const unsigned char* payload, size_t size, std::vector<unsigned char>& data)
{
    constexpr size_t kItem = 3;
    if (size < kItem || payload[0] != 1) return false;
    const size_t first = Get<uint16_t>(payload + 1);
    if (first == 0 || size < 2 * kItem + first) return false;
    const unsigned char* item = payload + kItem + first;
    const size_t second = Get<uint16_t>(item + 1);
    if (item[0] != 2 || second <= 4 || size < 2 * kItem + first + second) return false;
    data.assign(item + kItem + 1, item + kItem + second);
    return true;
}

}  // namespace

bool ReadKeyInfoFromMediaFile(const std::string& path, std::vector<unsigned char>& data)
{
    Window file(path.c_str());
    while (file.Has(kHeader)) {
        const unsigned char* frame = file.Bytes();
        const uint32_t length = Get<uint32_t>(frame + 12);
        const size_t payload = kHeader + frame[22];
        if (std::memcmp(frame, "KTAV", 4) != 0) {
            file.Skip(1);
        } else if (!IsHeader(frame) || length >= kLongest) {
            file.Skip(kHeader);
        } else if (length <= payload + kTail) {
            file.Skip(4);
        } else {
            if (!file.Has(length)) return false;
            frame = file.Bytes();
            const unsigned char* tail = frame + length - kTail;
            const bool whole = std::memcmp(tail, "ktav", 4) == 0 && Get<uint32_t>(tail + 4) == length;
            if (whole && frame[4] == kKeyFrame && frame[5] == kKeyFrameSubtype &&
                ReadKeyInfo(frame + payload, length - payload - kTail, data))
                return true;
            file.Skip(length);
        }
    }
    return false;
}

}  // namespace kt::settings
