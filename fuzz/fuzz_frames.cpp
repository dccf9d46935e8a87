// The devices' media frames, and what H.264 streams say about their pictures.
#include <algorithm>
#include <cstdint>
#include <cstdlib>
#include <vector>

#include "frontend/Include/Frame.h"
#include "frontend/Include/H264.h"

using namespace QX_QORLIX;

extern "C" const char* const kSamples[];
const char* const kSamples[] = {
    "KTAV\xf0\x01\x01\x01\x01\x01\x01\x01\x30\x01\x01\x01\x01\x01\x01\x01\x01\x01\x0c\x55\x83\x01\x0e\x02"
    "\x88\x01\x01\x01\x01\x01\x01\x01payloadktav",
    "KTAV\xf0\x01\x01\x01\x01\x01\x01\x01\x30\x01\x01\x01\x01\x01\x01\x01\x01\x01\x14\x55\x84\x01\x01\x08"
    "aaaa\x81\x01\x0e\x02\x82\x01\x01\x01\x01\x01\x01\x01payloadktav",
    "ZZZ\x01\x67\x64\x10\x28\xac\xd9\x40\x78\x02\x27\xe5\x84ZZ\x03\x10\x04\x10\x10\x03\x10\xca\x3c\x60\xc6\x58ZZZ\x01"
    "\x68\xeb\xe3\xcb\x22\xc0\x10\x10\x01\x06\x05\xff\xff\xab\xdc\x45\xe9\xbd\xe6\xd9\x48\xb7\x96\x2c\xd8",
    nullptr,
};

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    const int length = int(size);
    parser_video_info(data, length);
    if (size >= 6) KTAVFrame::GetAssistSubType(data);

    // Samples hold no zero bytes: 'Z' stands for them.
    std::vector<uint8_t> stream(data, data + size);
    std::replace(stream.begin(), stream.end(), uint8_t('Z'), uint8_t(0));
    int width = 1, height = 1, frames = 0;
    FindAndParseSps(stream.data(), length, &width, &height, &frames);
    ParseSps(stream.data(), length, &width, &height, nullptr, nullptr);
    if (width < 1 || height < 1 || width > 0xFFFF || height > 0xFFFF) abort();
    GetFrameTypeFromNal(stream.data(), length);
    ReadSliceType(stream.data(), length);
    ReadFieldPicFlag(stream.data(), length, 9);
    return 0;
}
