/*
 * Feeds whole notifications to CReqRealPicture and looks at the records it queues. Decode builds
 * the packet around the events under test and takes the queue out, and RecordOf turns a queued
 * item back into its typed record. The tests cover which events are queued, what they take from
 * the packet around them, limits on number and memory, and how pictures are checked, decrypted and
 * moved. Values of the packet start afresh with the next one, while memory allowance and record
 * variant are global and must be put back by the test that changes them.
 */
#include "ktprotocolstack/smartevents/RealPicture.h"

#include <gtest/gtest.h>

#include "Utils/Crypto.h"
#include "Utils/OpensslLoader.h"
#include "ktprotocolstack/smartevents/BehaviourEvents.h"
#include "ktprotocolstack/smartevents/DeviceEvents.h"
#include "ktprotocolstack/smartevents/FaceEvents.h"
#include "ktprotocolstack/smartevents/ParkingEvents.h"
#include "ktprotocolstack/smartevents/SensorEvents.h"

namespace kt::smartevents {
namespace {

// The info text is placed right before "Events", so it must be empty or end in a comma. Taking the
// results empties the queue, which lets a test use one decoder for several packets.
std::list<ResultItem> Decode(CReqRealPicture& decoder, const std::string& events, const std::string& info = "")
{
    const std::string text =
        R"({"method":"client.notifyEvent","params":{"info":{)" + info + R"("Events":[)" + events + "]}}}";
    // A length of 0 means that the text runs up to its terminating zero.
    EXPECT_EQ(decoder.Deserialize(text.c_str(), 0), 1) << text;
    return decoder.TakeResults();
}

template <class Record>
const Record& RecordOf(const ResultItem& item)
{
    // The spare record lives for the whole run so that a reference to it can be returned. With a
    // wrong size the test then fails on its expectations and does not read the item as a type it
    // is not.
    static const Record none{};
    EXPECT_EQ(item.recordSize, sizeof(Record));
    return item.recordSize == sizeof(Record) ? *static_cast<const Record*>(item.record.get()) : none;
}

TEST(RealPicture, DecodesANotification)
{
    CReqRealPicture decoder;
    // Nine events go in and four come out: three of FireWarning and the one of VideoUnFocus. An
    // unknown code is skipped, and so is a FireWarning without "Data". The second FireWarning has
    // no action and counts as 1, and it takes the group 7 of the first. "stop" and "offlineover"
    // are understood in small letters, but the picture type "faceimage" is not and gives 0.
    const auto items = Decode(decoder, R"({"Code":"FireWarning","Action":"Start","Data":{"GroupID":7}},
        {"Code":"FireWarning","Data":{"FSID":3}},{"Code":"FireWarning","Action":"stop","Data":{}},
        {"Code":"Nonsense","Data":{}},{"Code":"FireWarning"},{"Code":"CameraMovedDetection","Data":{}},
        {"Code":"FeatureAbstract","Data":{}},{"Code":"ParkingStatusChangeDetection","Data":{}},
        {"Code":"VideoUnFocus","Action":"Start"})",
                              R"("Channel":5,"Transfer":"offlineover","PicID":[5,6],"Ack":true,"EventUUID":"u-1",
        "Image":[{"Type":"FaceImage","Offset":1,"Length":2,"Path":"/p"},{"Type":"faceimage"}],)");
    ASSERT_EQ(items.size(), 4u);
    EXPECT_EQ(decoder.GetResultState(), 1);
    EXPECT_EQ(decoder.emTransfer, 2);
    EXPECT_EQ(decoder.stuPicID.nSecond, 6u);
    EXPECT_TRUE(decoder.bAck);
    EXPECT_STREQ(decoder.szEventUUID, "u-1");
    auto item = items.begin();
    for (const int action : {1, 1, 2}) {
        const auto& r = RecordOf<FireWarningEventInfo>(*item++);
        EXPECT_EQ(r.nAction, action);
        EXPECT_EQ(r.nChannelID, 5);
        EXPECT_EQ(r.stuGroup.dwGroupID, 7u);
        EXPECT_EQ(r.stuGroup.byCountInGroup, 1);
        ASSERT_EQ(r.nImageNum, 2);
        EXPECT_EQ(r.pstuImages[0].emType, 5);
        EXPECT_STREQ(r.pstuImages[0].szPath, "/p");
        EXPECT_EQ(r.pstuImages[1].emType, 0);
    }
    EXPECT_EQ(RecordOf<VideoUnFocusEventInfo>(*item).nAction, 1);  // comes without "Data"
}

TEST(RealPicture, TellsItsEventsWhatTheyShare)
{
    CReqRealPicture decoder;
    // The members around the events end up in the record. The two flags together give 0x82, and
    // the CountInGroup of 300 keeps its low byte, 44. The preset stands beside "Data" here; the
    // second packet below has it inside, under another name.
    const auto items = Decode(decoder, R"({"Code":"TrafficParkingB","PtzPresetId":9,"Data":{"GroupID":-1}})",
                              R"("Flags":["timing","Task"],"CountInGroup":300,"Tag":"atmafterpaste","Repeat":3,
        "Time":"2021-03-04 05:06:07","Channel":5,"Transfer":"OfflineOver","EventUUID":"u","Resolution":[1920,1080],"FTPPath":"/ftp","VideoPath":"/video",)");
    ASSERT_EQ(items.size(), 1u);
    EXPECT_EQ(items.front().code, 576u);
    const auto& r = RecordOf<TrafficParkingEventInfo>(items.front());
    EXPECT_EQ(r.dwFlags, 0x82u);
    EXPECT_EQ(r.nRepeat, 3);
    EXPECT_EQ(r.stuResolution.wHeight, 1080);
    EXPECT_EQ(r.stuGroup.dwGroupID, 0xFFFFFFFF);
    EXPECT_EQ(r.stuGroup.byCountInGroup, 300 & 0xff);
    EXPECT_EQ(r.stuGroup.byPasteState, 2);
    EXPECT_EQ(r.stuGroup.stuTime.nSecond, 7);
    EXPECT_EQ(r.dwPtzPresetId, 9u);
    EXPECT_STREQ(r.szFTPPath, "/ftp");
    EXPECT_STREQ(r.stuCommInfo.szVideoPath.get(), "/video");
    EXPECT_FALSE(r.stuCommInfo.szFilePath);

    // Makes sure that there is something to forget: the next packet has no transfer, channel or
    // UUID, and must show the defaults and not these values.
    EXPECT_EQ(decoder.emTransfer, 2);
    const auto plain = Decode(decoder, R"({"Code":"TrafficParking","Data":{"PresetID":3}})");
    EXPECT_TRUE(decoder.emTransfer == -1 && decoder.nChannel == -1 && decoder.szEventUUID[0] == 0);
    // Without "Flags" the value is 1, not 0.
    EXPECT_EQ(RecordOf<TrafficParkingEventInfo>(plain.front()).dwFlags, 1u);
    EXPECT_EQ(RecordOf<TrafficParkingEventInfo>(plain.front()).dwPtzPresetId, 3u);
}

TEST(RealPicture, TakesOnlySoManyEvents)
{
    std::string events = R"({"Code":"FireWarning","Data":{}})";
    // Together with the first one this makes 200 events. The packet is still accepted; 128 are
    // queued and the other 72 are dropped.
    for (int i = 0; i < 199; ++i) events += R"(,{"Code":"FireWarning","Data":{}})";
    CReqRealPicture decoder;
    EXPECT_EQ(Decode(decoder, events).size(), 128u);
}

TEST(RealPicture, QueuesNothingOfAPacketThatMemoryDoesNotHold)
{
    const std::string events = R"([{"Code":"FireWarning","Data":{}},{"Code":"FaceRecognition","Data":{}}])";
    CReqRealPicture decoder;
    // The allowance would just hold the face record alone. The FireWarning before it uses up a
    // part, so the second event fails, and then the first one must not be queued either.
    Qorlix::Json::Allowance::SetSize(sizeof(FaceRecognitionEventInfo));
    EXPECT_EQ(decoder.Deserialize((R"({"params":{"info":{"Events":)" + events + "}}}").c_str(), 0), 0);
    EXPECT_EQ(decoder.ParseEventAnswer((R"({"Event":)" + events + "}").c_str(), 0), 0);
    // The allowance is global. It is put back before the next check, and since the checks above do
    // not leave the test when they fail, this line is reached in that case too.
    Qorlix::Json::Allowance::SetSize(Qorlix::Json::Allowance::kUsual);
    EXPECT_TRUE(decoder.TakeResults().empty());
}

TEST(RealPicture, TellsAnswersFromNotifications)
{
    CReqRealPicture decoder;
    const std::string answer = "{\"result\":true}\xff\xff";
    // The two bytes behind the answer are no JSON. The length leaves them out, so the call
    // succeeds only if the decoder stops there and not at the terminating zero.
    EXPECT_EQ(decoder.Deserialize(answer.c_str(), int(answer.size()) - 2), 1);
    EXPECT_EQ(decoder.GetResultState(), 0);
    EXPECT_EQ(decoder.GetResult(), 1);
    EXPECT_EQ(decoder.Deserialize("{", 0), 0);
    EXPECT_EQ(decoder.Deserialize(nullptr, 0), 0);
    EXPECT_EQ(decoder.ParseEventAnswer(R"({"EventList":[{"Code":"FireWarning","Data":{}}]})", 0), 1);
    EXPECT_EQ(decoder.TakeResults().size(), 1u);
    // The same answer that was accepted above is refused once requestType is 0.
    decoder.requestType = 0;
    EXPECT_EQ(decoder.Deserialize(answer.c_str(), int(answer.size()) - 2), 0);
}

TEST(RealPicture, ChecksAndOpensPictures)
{
    OpensslMgr& openssl = *OpensslMgr::Instance();
    ASSERT_TRUE(openssl.LoadSystemLibraries());
    const std::string key(32, 'k'), iv(16, 'i');
    const auto base64 = [](const std::string& bytes) {
        std::string text;
        CCryptoCodec::EncodeBase64(bytes, &text);
        return text;
    };
    std::string binary, images;
    // OFB keeps the length of the text, so the sealed pictures lie at 0, 17 and 24 with lengths of
    // 17, 7 and 13. Path and EncryptKey repeat the text, which shows later which picture an entry
    // belongs to.
    for (const std::string picture : {"the first picture", "damaged", "the third one"}) {
        std::string sealed;
        ASSERT_TRUE(AesEncrypt({key, AesKeyParam::Ofb, AesKeyParam::None, iv}, picture, &sealed));
        // The checksum covers the key followed by the sealed bytes. For the second picture it is
        // made from other bytes, so that picture must fail the check.
        const std::string digest = picture == "damaged" ? "no" : openssl.Digest(openssl.EVP_sha256(), key + sealed);
        images += (images.empty() ? "" : ",") + (R"({"Offset":)" + std::to_string(binary.size())) + R"(,"Length":)" +
                  std::to_string(sealed.size()) + R"(,"Path":")" + picture + R"(","HMAC":")" + base64(digest) +
                  R"(","EncryptKey":")" + picture + R"("})";
        binary += sealed;
    }
    // The first of these would pass a careless check: 4294967280 + 32 wraps around to 16 in 32
    // bits, which is inside the 37 bytes. The second one simply runs past the end.
    images += R"(,{"Offset":4294967280,"Length":32},{"Offset":1,"Length":100000})";
    const auto info = [&](const std::string& sent) {
        return R"("EncryptInfo":{"Algorithm":"AES256-OFB","Key":")" + base64(sent) + R"(","IV":")" + base64(iv) +
               R"("},"Image":[)" + images + "],";
    };
    CReqRealPicture decoder;
    // Length and data must be set before the packet is decoded, because the pictures are checked
    // and opened while it is read.
    decoder.SetBinaryLength(int32_t(binary.size()));
    decoder.SetBinaryData(reinterpret_cast<const uint8_t*>(binary.data()));
    const std::string event = R"({"Code":"PasteDetection","Data":{}})";
    openssl.Unload();  // the decoder loads what it needs
    const auto items = Decode(decoder, event, info(key));
    ASSERT_EQ(items.size(), 1u);
    const auto& r = RecordOf<PasteDetectionEventInfo>(items.front());
    // Of five entries two are left. The opened pictures are packed without gaps, so the third one
    // moves from offset 24 to 17, and its entry has to follow.
    ASSERT_EQ(r.nImageNum, 2);
    EXPECT_EQ(decoder.GetDecryptedData(), "the first picturethe third one");
    EXPECT_EQ(r.pstuImages[1].dwOffset, 17u);
    EXPECT_EQ(r.pstuImages[1].dwLength, 13u);
    EXPECT_STREQ(r.pstuImages[1].szEncryptKey, "the third one");

    // The members of an event name pictures, too; the second one was dropped.
    const auto stays = Decode(decoder, R"({"Code":"StayDetection","Data":{"Object":{"Image":{"Offset":24,"Length":13,
        "IndexInData":2}},"SceneImage":{"Offset":17,"Length":7,"IndexInData":1},"Objects":[{"Image":{"Offset":0,
        "Length":17}},{"Image":{"Offset":0,"Length":0}}]}})",
                              info(key));
    const auto& stay = RecordOf<StayDetectionEventInfo>(stays.front());
    // The sealed place 24 with index 2 is translated to the new place 17 with index 1.
    EXPECT_EQ(stay.stuObject.stuImage.dwOffset, 17u);
    EXPECT_EQ(stay.stuObject.stuImage.dwLength, 13u);
    EXPECT_EQ(stay.stuObject.stuImage.dwIndexInData, 1u);
    // This part names the damaged picture; it loses its length and its index, so nobody looks for
    // the picture in the packed data.
    EXPECT_EQ(stay.stuSceneImage.dwLength, 0u);
    EXPECT_EQ(stay.stuSceneImage.dwIndexInData, UINT32_MAX);
    EXPECT_EQ(stay.stuObjects[0].stuImage.dwLength, 17u);
    EXPECT_EQ(stay.stuObjects[1].stuImage.dwLength, 0u);

    // A packet without "EncryptInfo" clears the decoder's opened data. The first result is still
    // held and has its own source, so its pictures and their offsets remain usable.
    const auto plain = Decode(decoder, event);
    EXPECT_EQ(decoder.GetDecryptedData(), "");
    EXPECT_FALSE(plain.front().pictures->bDecrypted);
    EXPECT_EQ(plain.front().pictures->stuEncryption.emAlgorithm, 0);
    const PictureSource& earlier = *items.front().pictures;
    EXPECT_TRUE(earlier.bDecrypted);
    EXPECT_EQ(earlier.stuEncryption.szIV, base64(iv));
    EXPECT_EQ(earlier.decrypted.substr(r.pstuImages[1].dwOffset), "the third one");

    // A key of 90 bytes is refused, and with it all pictures; the event itself is still delivered.
    const auto refused = Decode(decoder, event, info(std::string(90, 'k')));
    EXPECT_EQ(RecordOf<PasteDetectionEventInfo>(refused.front()).nImageNum, 0);
    // With a length of -1 there is nothing to check the pictures against, and all five entries
    // stay as they were sent.
    decoder.SetBinaryLength(-1);
    EXPECT_EQ(RecordOf<PasteDetectionEventInfo>(Decode(decoder, event, info(key)).front()).nImageNum, 5);
}

TEST(RealPicture, DropsPicturesOutsideTheData)
{
    CReqRealPicture decoder;
    decoder.SetBinaryLength(10);
    // The data has 10 bytes. 8 + 2 ends exactly there and is kept; 8 + 3 is one too many. In the
    // list, 4294967295 + 2 would wrap around to 1 and must be refused all the same. A refused
    // entry keeps its place with a length of 0, so the count stays 2, unlike in the encrypted
    // packet above.
    const auto items = Decode(decoder, R"({"Code":"StayDetection","Data":{"Object":{"Image":{"Offset":8,"Length":2}},
        "SceneImage":{"Offset":8,"Length":3}}})",
                              R"("Image":[{"Offset":4294967295,"Length":2},{"Length":10}],)");
    const auto& r = RecordOf<StayDetectionEventInfo>(items.front());
    EXPECT_EQ(r.stuObject.stuImage.dwLength, 2u);
    EXPECT_EQ(r.stuSceneImage.dwLength, 0u);
    ASSERT_EQ(r.nImageNum, 2);
    EXPECT_EQ(r.pstuImages[0].dwLength, 0u);
    EXPECT_EQ(r.pstuImages[1].dwLength, 10u);
}

TEST(RealPicture, KnowsFacesInTwoFormats)
{
    CReqRealPicture decoder;
    // The null comes first to show that it takes no place in the record: candidate 0 is already a
    // real one. Of the 60 entries the full record has 49, which fits fifty entries read less the
    // null, while the compact record counts all 60.
    std::string candidates = "null";
    for (int i = 0; i < 59; ++i) candidates += R"(,{"Person":{"Name":"n","GroupName":"g"}})";
    const std::string event = R"({"Code":"FaceRecognition","Data":{"StayEvent":0,"Candidates":[)" + candidates + "]}}";
    const auto full = Decode(decoder, event);
    const auto& r = RecordOf<FaceRecognitionEventInfo>(full.front());
    EXPECT_EQ(r.nCandidateNum, 49);
    EXPECT_STREQ(r.stuCandidates[0].stuPerson.szGroupName, "g");
    EXPECT_STREQ(r.stuCandidatesEx[48].stuPerson.szName, "n");
    // The 0 that was sent reads as 1 here, so the number in the packet is not copied.
    EXPECT_EQ(r.nStayEvent, 1);
    EXPECT_EQ(r.nPerFlag, -1);
    // The variant is global and chosen before decoding. It is set back right after the one packet
    // that needs it, or later tests would get the compact record for code 279.
    SetEventRecordVariant({279, 1});
    const auto compact = Decode(decoder, event);
    SetEventRecordVariant({279, 0});
    EXPECT_EQ(RecordOf<FaceRecognitionEventInfoV1>(compact.front()).nCandidateNum, 60);
}

TEST(RealPicture, GivesCandidatesThatOutliveTheirEvent)
{
    CReqRealPicture decoder;
    std::vector<FaceCandidate> kept;
    // The items of a round are gone when it ends, and the copies are read after both rounds. "a"
    // must therefore neither vanish with its event nor be overwritten by "b".
    for (const std::string group : {"a", "b"}) {
        const auto items =
            Decode(decoder,
                   R"({"Code":"FaceRecognition","Data":{"Candidates":[{"Person":{"GroupName":")" + group + R"("}}]}})");
        kept.push_back(RecordOf<FaceRecognitionEventInfo>(items.front()).stuCandidates[0]);
    }
    EXPECT_STREQ(kept[0].stuPerson.szGroupName, "a");
    EXPECT_STREQ(kept[1].stuPerson.szGroupName, "b");
}

TEST(RealPicture, RefusesOtherLastEvents)
{
    Value event;
    event["Code"] = "FireWarning";
    AnyRecord record;
    // The steps change one thing at a time: no place for the record, a number that does not belong
    // to the code, an event without "Data", and at last data that is there but of a kind this call
    // does not accept. The last one has an error of its own.
    EXPECT_EQ(CReqRealPicture::ParseLastEvent(event, 581, nullptr), uint32_t(QX_ERROR_PARAMETER));
    EXPECT_EQ(CReqRealPicture::ParseLastEvent(event, 1, &record), uint32_t(QX_ERROR_ANSWER));
    EXPECT_EQ(CReqRealPicture::ParseLastEvent(event, 581, &record), uint32_t(QX_ERROR_ANSWER));
    event["Data"]["FSID"] = 1;
    EXPECT_EQ(CReqRealPicture::ParseLastEvent(event, 581, &record), uint32_t(QX_ERROR_TYPE));
}

}  // namespace
}  // namespace kt::smartevents
