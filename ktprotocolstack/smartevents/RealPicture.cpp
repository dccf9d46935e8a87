#include "ktprotocolstack/smartevents/RealPicture.h"

#include <cstring>
#include <mutex>
#include <unordered_map>

#include "Utils/Base64.h"
#include "Utils/Crypto.h"
#include "Utils/EventNames.h"
#include "Utils/Log.h"
#include "Utils/OpensslLoader.h"
#include "ktprotocolstack/base/Packet.h"
#include "ktprotocolstack/smartevents/FaceEvents.h"
#include "ktprotocolstack/smartevents/RuleEvents.h"

namespace kt::smartevents {
namespace {

constexpr uint32_t kMostEvents = 128;
constexpr size_t kMostKey = 64;
constexpr int32_t kCrossLine = 2, kFaceRecognition = 279;

constexpr uint32_t kWithoutData[] = {339, 356, 517, 598, 1132, 1133};
constexpr uint32_t kLastEvents[] = {525, 526, 668, 879, 880};
constexpr int32_t kNeverNotified[] = {630, 654, 655, 656, 781, 880};  // only results of analyses, or a last event

std::string Decoded(const char* base64)
{
    std::string bytes(size_t(Base64DecodedSize(base64)), 0);
    bytes.resize(size_t(Base64Decode(bytes.data(), base64)));
    return bytes;
}

std::string Encoded(const std::string& bytes)
{
    std::string text;
    CCryptoCodec::EncodeBase64(bytes, &text);
    return text;
}

struct PicturePlace
{
    uint32_t dwOffset;
    uint32_t dwLength;
    bool operator==(const PicturePlace&) const = default;
};

struct MovedPicture
{
    PicturePlace from;              // in the notification
    PicturePlace to{};              // where it was opened to; length 0: it was dropped
    uint32_t dwIndex = UINT32_MAX;  // in the list that is left
};

// The members of events name pictures by their places, too.
template <class Do>
void ForEachPicture(Value& value, const Do& work)
{
    if (value.type() == arrayValue) {
        for (uint32_t i = 0; i < value.size(); ++i) ForEachPicture(value[i], work);
    }
    if (value.type() != objectValue) return;
    const Value offset = std::as_const(value)["Offset"], length = std::as_const(value)["Length"];
    if (offset.isIntegral() && length.isIntegral()) work(value, offset.asUInt(), length.asUInt());
    for (auto at = value.begin(); at != value.end(); ++at) ForEachPicture(*at, work);
}

void MovePictures(Value& events, const std::vector<MovedPicture>& moved)
{
    ForEachPicture(events, [&moved](Value& picture, uint32_t offset, uint32_t length) {
        const auto at = std::ranges::find(moved, PicturePlace{offset, length}, &MovedPicture::from);
        const PicturePlace now = length > 0 && at != moved.end() ? at->to : PicturePlace{};
        picture["Offset"] = now.dwOffset;
        picture["Length"] = now.dwLength;
        const Value index = std::as_const(picture)["IndexInData"];
        if (index.isIntegral() && index.asUInt() < moved.size()) picture["IndexInData"] = moved[index.asUInt()].dwIndex;
    });
}

bool LiesWithin(uint32_t size, uint32_t offset, uint32_t length)
{
    return offset <= size && length <= size - offset;
}

struct Variants
{
    std::mutex mutex;
    std::unordered_map<int32_t, int32_t> byCode;
};
Variants& AllVariants()
{
    static Variants& variants = *new Variants;
    return variants;
}

}  // namespace

struct CReqRealPicture::Whole
{
    RealPictureNotifyInfo notice;
    EventGroupInfo group;
    Resolution resolution;
    uint32_t dwFlags;
    int32_t nTransferMode;  // -1: not given
    char szHMAC[32][128];   // those of the pictures
    std::shared_ptr<PictureSource> pictures = std::make_shared<PictureSource>();
};

CReqRealPicture::CReqRealPicture()
{
    requestType = kRealPicture;
}

bool CReqRealPicture::IsEventWithoutData(uint32_t code)
{
    return std::ranges::count(kWithoutData, code) != 0;
}

bool CReqRealPicture::ReadText(const char* text, int length, Value* root) const
{
    return requestType == kRealPicture && ReadPacket(text, length, *root);
}

int CReqRealPicture::OnPacket(const char* text, int length)
{
    Value root;
    if (!ReadText(text, length, &root)) return 0;
    const Value& message = root;
    notifyFlag = message["result"].isNull();
    if (notifyFlag)
        ParseNotification((bWholeText ? message : message["params"])["info"]);
    else
        result = message["result"].asBool();
    return 1;
}

int CReqRealPicture::ParseEventAnswer(const char* text, int length)
{
    bool understood = false;
    WithinAllowance([&] {
        Value root;
        const Value& answer = root;
        understood =
            ReadText(text, length, &root) && ParseEvents(answer[answer["Event"].isNull() ? "EventList" : "Event"]);
    });
    return understood;
}

bool CReqRealPicture::ParseEvents(const Value& events)
{
    return WithinAllowance([&] {
        const auto whole = std::make_unique<Whole>();
        whole->nTransferMode = -1;
        DispatchEvents(events, *whole);
    });
}

void CReqRealPicture::ParseNotification(const Value& info)
{
    const auto whole = std::make_unique<Whole>();
    RealPictureNotifyInfo& notice = whole->notice;
    EventGroupInfo& group = whole->group;
    nChannel = emTransfer = -1;
    stuPicID = {};
    bAck = 0;
    szEventUUID[0] = 0;
    Io io = Io::Reader(info);
    io("Transfer", emTransfer).IfPresent("Channel", nChannel);
    io("CountInGroup", Default{group.byCountInGroup, 1})("IndexInGroup", Signed{group.byIndexInGroup});
    io("PictureType", Signed{group.byPictureType})("GroupID", group.dwGroupID).IfPresent("Ack", bAck);
    io("PicID", stuPicID).IfPresent("EventUUID", szEventUUID).IfPresent("Time", LooseTime{group.stuTime});
    io("Tag", group.byPasteState);
    const Value &size = info["Resolution"], &flags = info["Flags"];
    whole->resolution = {uint16_t(size[0].asInt()), uint16_t(size[1].asInt())};
    whole->dwFlags = flags.isNull();
    if (!flags.isNull() && flags.isArray()) Read(flags, NameBits{whole->dwFlags, kPictureFlags, NoCase});
    whole->nTransferMode = emTransfer;

    io("FilePath", Buffer{notice.szFilePath, 256})("Repeat", notice.nRepeat)("RecordFile", notice.szRecordFile);
    io("FTPPath", notice.szFTPPath)("VideoPath", notice.szVideoPath)("CameraID", notice.szCameraID);
    io("Image", List{notice.nImageNum, notice.stuImages});
    for (int32_t i = 0; i < notice.nImageNum; ++i) Read(info["Image"][i]["HMAC"], whole->szHMAC[i]);
    io("RelatingVideoInfo", List{notice.nRelatedVideoNum, notice.stuRelatedVideos});

    Value events = info["Events"];
    if (!info["EncryptInfo"].isNull()) {
        Read(info["EncryptInfo"], whole->pictures->stuEncryption);
        DecryptPictures(*whole, events);
    } else if (m_binaryLength > 0) {
        DropPicturesOutside(*whole, events);
    }
    DispatchEvents(events, *whole);
    m_pictures = whole->pictures;
}

// A picture without a path can only lie in the binary part.
void CReqRealPicture::DropPicturesOutside(Whole& whole, Value& events) const
{
    const uint32_t size = uint32_t(m_binaryLength);
    for (int32_t i = 0; i < whole.notice.nImageNum; ++i) {
        NET_IMAGE_INFO_EX3& image = whole.notice.stuImages[i];
        if (!image.szPath[0] && !LiesWithin(size, image.dwOffset, image.dwLength)) image.dwLength = 0;
    }
    ForEachPicture(events, [size](Value& picture, uint32_t offset, uint32_t length) {
        const bool hasPath = !std::as_const(picture)["FilePath"].asString().empty();
        if (!hasPath && !LiesWithin(size, offset, length)) picture["Length"] = 0u;
    });
}

// Pictures that pass their check move to the front; the others are dropped.
void CReqRealPicture::DecryptPictures(Whole& whole, Value& events)
{
    if (m_binaryLength <= 0) return LOG_ERROR("m_nBinaryLen is 0");
    if (!m_binary) return LOG_ERROR("m_pBinaryData is NULL");
    const PictureEncryptInfo& encryption = whole.pictures->stuEncryption;
    std::string& decrypted = whole.pictures->decrypted;
    whole.pictures->bDecrypted = true;
    const bool sm = encryption.emAlgorithm.Is("SM1-OFB") || encryption.emAlgorithm.Is("SM4-OFB");
    const std::string key = Decoded(encryption.szKey), iv = Decoded(encryption.szIV);
    const size_t length = size_t(m_binaryLength), room = length * 2;
    OpensslMgr& openssl = *OpensslMgr::Instance();
    if (!openssl.EVP_sha256()) openssl.LoadSystemLibraries();  // QX_Startup has done so, unless it was not called
    const auto* hash = sm ? openssl.EVP_sm3() : openssl.EVP_sha256();
    RealPictureNotifyInfo& notice = whole.notice;
    uint32_t passed = 0;
    std::vector<MovedPicture> moved;
    for (int32_t i = 0; i < notice.nImageNum; ++i) {
        NET_IMAGE_INFO_EX3 image = notice.stuImages[i];
        MovedPicture& place = moved.emplace_back(PicturePlace{image.dwOffset, image.dwLength});
        if (!LiesWithin(uint32_t(length), image.dwOffset, image.dwLength) || key.size() > kMostKey ||
            iv.size() > kMostKey) {
            LOG_ERROR("Picture %d lies outside the message, or its key is too long", i);
            continue;
        }
        if (!hash || openssl.EVP_MD_size(hash) <= 0) {
            LOG_ERROR("EVP_MD_size error.");
            continue;
        }
        const std::string sealed(reinterpret_cast<const char*>(m_binary) + image.dwOffset, image.dwLength);
        const std::string digest = openssl.Digest(hash, key + sealed);
        if (digest.empty()) {
            LOG_INFO("evp digest error");
            continue;
        }
        if (const std::string found = Encoded(digest); found != whole.szHMAC[i]) {
            LOG_ERROR("hash failed outData:%s, m_szHMAC : %s", found.c_str(), whole.szHMAC[i]);
            continue;
        }
        const std::unique_ptr<CCryptoUtil> cipher = CreateCryptoUtil(sm ? CipherTypeSm : CipherTypeAes, 1);
        cipher->SetKey(key);
        cipher->SetIV(iv);
        cipher->SetPadding(AesKeyParam::None);
        cipher->SetMode(AesKeyParam::Ofb);
        std::string open;
        if (!cipher->DecryptBinary(sealed, &open)) {
            LOG_ERROR("DecryptData failed");
            open.clear();
        }
        open.resize(std::min(open.size(), room - decrypted.size()));
        image.dwOffset = uint32_t(decrypted.size());
        image.dwLength = uint32_t(open.size());
        decrypted += open;
        place.to = {image.dwOffset, image.dwLength};
        place.dwIndex = passed;
        notice.stuImages[passed++] = image;
    }
    notice.nImageNum = int32_t(passed);
    MovePictures(events, moved);
}

void CReqRealPicture::DispatchEvents(const Value& events, const Whole& whole)
{
    std::list<ResultItem> items;
    EventGroupInfo group = whole.group;
    uint8_t action = 0;  // like the group, it also holds for later events that have none
    const uint32_t size = events.isArray() ? std::min<uint32_t>(events.size(), kMostEvents) : 0;
    for (uint32_t i = 0; i < size; ++i) {
        const Value &event = events[i], &data = event["Data"];
        const std::string name = event["Code"].asString().substr(0, 127);
        int32_t code = GetRuleTypeByName(name.c_str());
        if (data.isNull() && !IsEventWithoutData(uint32_t(code))) {
            LOG_WARN("The Data is nullValue of 0x%x, %s", code, name.c_str());
            continue;
        }
        Read(event["Action"], Names{action, kEventActions, 0, NoCase | ElseKeep});
        Io io = Io::Reader(data);
        io.IfPresent("CountInGroup", Signed{group.byCountInGroup}).IfPresent("GroupID", group.dwGroupID);
        io.IfPresent("IndexInGroup", Signed{group.byIndexInGroup});
        if (code == kCrossLine && IsCrossLineWithPersons(data)) code = kCrossLineEx;

        const bool compact = code == kFaceRecognition && GetEventRecordVariant(code) == 1;
        const EventRow* row = compact ? &kCompactFaceRecognition : FindEvent(code);
        if (std::ranges::count(kNeverNotified, code)) row = nullptr;
        if (!row) LOG_WARN("Unknown dwAlarmType:%d", code);
        if (!row || !row->read) continue;
        ResultItem item;
        item.code = uint32_t(code);
        item.recordSize = row->nRecordSize;
        item.record = row->Decode({data, event, group, whole.notice, nChannel, action, whole.resolution, whole.dwFlags,
                                   whole.nTransferMode, uint32_t(std::max(m_binaryLength, 0))});
        item.pictures = whole.pictures;
        items.push_back(std::move(item));
    }
    AddResults(std::move(items));
}

uint32_t CReqRealPicture::ParseLastEvent(const Value& event, uint32_t requestedType, AnyRecord* record)
{
    if (!record) return LOG_FAIL(uint32_t(QX_ERROR_PARAMETER), "lpInfo is NULL or dwInfoSize is 0!");
    static const RealPictureNotifyInfo none{};
    const Value& data = event["Data"];
    const std::string name = event["Code"].asString().substr(0, 127);
    const uint32_t type = uint32_t(GetRuleTypeByName(name.c_str()));
    if (type != requestedType)
        return LOG_FAIL(uint32_t(QX_ERROR_ANSWER), "szAlarmType(%s) is not requested type!", name.c_str());
    if (data.isNull() && !IsEventWithoutData(type))
        return LOG_FAIL(uint32_t(QX_ERROR_ANSWER), "The Data is nullValue of 0x%x, %s", type, name.c_str());
    const EventRow* row = std::ranges::count(kLastEvents, type) ? FindEvent(int32_t(type)) : nullptr;
    if (!row) return LOG_FAIL(uint32_t(QX_ERROR_TYPE), "SDK is not supported!");
    uint8_t action = 0;
    if (!event["Action"].isNull()) Read(event["Action"], Names{action, kEventActions, 3});
    EventGroupInfo group{};
    *record = row->Decode({data, event, group, none, int32_t(event["Index"].asUInt()), action});
    return *record ? 0 : uint32_t(QX_ERROR_MEMORY);
}

void SetEventRecordVariant(const EventRecordVariant& entry)
{
    const std::lock_guard lock(AllVariants().mutex);
    AllVariants().byCode[entry.nCode] = entry.nVariant;
}

int32_t GetEventRecordVariant(int32_t code)
{
    const std::lock_guard lock(AllVariants().mutex);
    const auto found = AllVariants().byCode.find(code);
    return found == AllVariants().byCode.end() ? 0 : found->second;
}

}  // namespace kt::smartevents
