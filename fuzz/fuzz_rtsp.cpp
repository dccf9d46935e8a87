// What a device sends on a RTSP connection: units, answers and session descriptions.
#include <cstdint>
#include <cstdlib>
#include <string>

#include "frontend/Net/RtspTcpClient.h"
#include "frontend/Rtsp/RtspReqParser.h"
#include "frontend/Rtsp/SdpParser.h"

using namespace QX_QORLIX;
using std::string;

extern "C" const char* const kSamples[];
// Most samples are answers, which go through both the whole-input call and the cutting into units;
// the fourth is a bare session description.
const char* const kSamples[] = {
    "RTSP/1.0 200 OK\r\nCSeq: 1\r\nPublic: OPTIONS, DESCRIBE\r\n\r\n"
    "RTSP/1.0 200 OK\r\nCSeq: 2\r\nContent-Base: rtsp://h/a/\r\nContent-Type: application/sdp\r\nContent-Length: 5\r\n"
    "\r\nv=0\r\n",
    "RTSP/1.0 200 OK\r\nCSeq: 3\r\nSession: 12;timeout=60\r\nTransport: "
    "KT/AVP;multicast;destination=239.1.1.1;port=70-71;ttl=3;ssrc=4F2A10C8;client_port=5000-5001\r\n\r\n"
    "$\x01\x01\x01\x01\x08payload!",
    "RTSP/1.0 200 OK\r\nCSeq: 4\r\nRTP-Info: url=a;seq=1;rtptime=2,url=b;rtptime=4;seq=3\r\n\r\n"
    "RTSP/1.0 401 Unauthorized\r\nCSeq: 1\r\nWWW-Authenticate: Digest a\r\nWWW-Authenticate: Basic b\r\n\r\n",
    "v=0\r\no=- 1 2 IN IP4 10.0.0.1\r\ns=Live\r\nc=IN IP4 224.2.1.1/127/3\r\nb=AS:500\r\nt=1 2\r\nz=1 -1h 2 0\r\n"
    "k=clear:abc\r\na=packetization-supported:KT\r\nm=video 0 RTP/AVP 96\r\na=control:trackID=0\r\n"
    "m=audio 5000/2 RTP/AVP/UDP 8 97\r\na=control:rtsp://h/a\r\n",
    nullptr,
};

static void Require(bool holds)
{
    if (!holds) abort();
}

// Parses one text as the answer to requests made beforehand, then builds new requests from what
// was parsed. The checks hold whether parsing succeeds or not.
static void Answer(const string& text)
{
    // Each kind of request is open.
    CRtspReqParser parser;
    parser.SetUrl("rtsp://h:554/x?y");
    parser.GetOptionsRequest();
    parser.GetDescribeRequest();
    parser.GetSetupRequest({});
    parser.GetPlayRequest(false, 0, 0, 1);
    RtspResponseInfo info;
    // ParseData() needs the `info` that the head has filled, so it is skipped when the head fails.
    if (parser.ParseResponseHead(text, info)) parser.ParseData(text, info);
    Require(parser.GetAnswers().rtpInfo.size() <= 32);
    // Brings the transport read from the text into a new request, so that odd values are also
    // tried in writing.
    parser.GetSetupRequest(parser.GetAnswers().transport);
    // A request has to end with its blank line, whatever the answers contained.
    Require(parser.GetPlayRequest(false, 0, 0, 1).ends_with("\r\n\r\n"));
}

static void Describe(const string& text)
{
    CSdpParser sdp;
    sdp.Parse(text);
    for (int i = 0; i < sdp.GetMediaCount(); ++i) {
        const int index = sdp.GetMediaControlIndex(i);
        // A control index is one above the media's own: media 0 has index 1, or -1 for none.
        // GetMediaControl() takes the first number, GetMediaProto() the second.
        Require(index == -1 || (index == i + 1 && sdp.GetMediaControl(i) && sdp.GetMediaProto(index)));
        // Also called with -1, which it has to bear.
        sdp.GetMediaKind(index);
    }
    sdp.GetPacketization();
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    const char* at = reinterpret_cast<const char*>(data);
    const char* const end = at + size;
    // The whole input is tried first, as text that forms no unit would otherwise never reach the
    // parsers.
    Answer({at, end});
    Describe({at, end});
    while (true) {
        int needed;
        const int unit = MeasureRtspUnit(at, int(end - at), &needed);
        // A unit lies within the bytes left. Without one, `needed` is 0 or more than there is:
        // with 10 bytes left, 11 is right and 10 is wrong.
        Require(unit <= end - at && needed <= kLargestRtspUnit && (unit > 0 || needed == 0 || needed > end - at));
        // The only way out; each other turn moves `at` on by at least one byte.
        if (unit <= 0) return 0;
        Answer({at, size_t(unit)});
        at += unit;
    }
}
