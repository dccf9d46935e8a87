#include "QXProtocolStack/System.h"

#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(System, OnlyVideoInstancesNameAChannel)
{
    const std::pair<const char*, const char*> cases[] = {{"devVideoInput.factory.instance", " { \"channel\" : 2 }"},
                                                         {"DEVVIDEOANALYSE.factory.instance", " { \"channel\" : 2 }"},
                                                         {"configManager.factory.instance", ""}};
    for (const auto& [method, params] : cases) {
        CReqInstance request(method);
        request.SetChannel(2);
        EXPECT_EQ(Sent(request), std::string(method) + params);
        EXPECT_EQ(Receive(request, R"({"result":0})"), -1);
        EXPECT_EQ(request.GetObject(), 0u);
        EXPECT_EQ(Receive(request, R"({"result":7})"), 0);
        EXPECT_EQ(request.GetObject(), 7u);
    }
    CReqDestroy destroy("configManager.destroy");
    EXPECT_NE(TextOf(destroy).find("\"configManager.destroy\""), std::string::npos);
    EXPECT_EQ(Receive(destroy, R"({"id":1})"), -1);
    EXPECT_EQ(Receive(destroy, R"({"result":true})"), 0);
}

TEST(System, Lists)
{
    const char* const good = R"({"result":true,"params":{"method":["a.b",5],"service":["a"],"version":[3,1,2]}})";
    CReqListMethod methods("a.listMethod");
    EXPECT_EQ(Receive(methods, good), 0);
    EXPECT_EQ(methods.out.value, (TextList{"a.b", ""}));
    CReqListService services;
    EXPECT_EQ(Receive(services, good), 0);
    EXPECT_EQ(services.out.value, TextList{"a"});

    for (const char* without : {R"({"result":true,"params":{"method":{}}})", R"({"result":true})"}) {
        CReqGetAllMethodList strict("a.listMethod");
        EXPECT_EQ(Receive(strict, without), -1);
        CReqSystemListMethod loose;
        EXPECT_EQ(Receive(loose, without), 0);
        EXPECT_TRUE(loose.out.value.empty());
    }
    ExpectSturdy<CReqGetAllMethodList>(good, "a.listMethod");
    ExpectSturdy<CReqSystemListMethod>(good);
    ExpectSturdy<CReqListService>(good);
    ExpectSturdy<CReqGetAPIVersion>(good);
}

TEST(System, ApiVersion)
{
    const std::pair<const char*, const char*> cases[] = {{R"({"version":[3,1,2]})", "1.2.3"},
                                                         {R"({"version":[3,1]})", "1.0.0"},
                                                         {R"({"version":"3.1.2"})", "1.0.0"},
                                                         {"null", "1.0.0"}};
    for (const auto& [params, version] : cases) {
        CReqGetAPIVersion request;
        EXPECT_EQ(Receive(request, R"({"result":true,"params":)" + std::string(params) + "}"), 0);
        EXPECT_EQ(request.out.strVersion, version);
    }
    CReqGetAPIVersion refused;
    EXPECT_EQ(Receive(refused, R"({"result":false,"params":{"version":[3,1,2]}})"), -1);
    EXPECT_EQ(refused.out.strVersion, "");
}

namespace {

struct Transmission
{
    explicit Transmission(const std::string& text, size_t room = 0) : room(room, '#')
    {
        const QX_TransmitInParam in{sizeof(in), text.data(), int(text.size()), nullptr, 0, 0};
        const QX_TransmitOutParam out{sizeof(out), this->room.data(), int(room), 0, 0};
        request.SetParams(&in, &out);
        const RequestInfo info{7, 8, 9};
        request.SetRequestInfo(&info);
    }

    std::string room;
    CReqTransmit request;
};

}  // namespace

TEST(Transmit, SendsTheCallersTextUnderOurNumbers)
{
    Transmission good(R"({"method":"RecordUpdater.get","session":1,"id":"x","object":5,"more":[1]})");
    EXPECT_EQ(
        TextOf(good.request),
        "{ \"id\" : 8, \"method\" : \"RecordUpdater.get\", \"more\" : [ 1 ], \"object\" : 5, \"session\" : 7 }\n");
    EXPECT_STREQ(good.request.GetMethod(), "RecordUpdater.get");
    for (const char* bad : {"", "{\"method\":"}) {
        Transmission transmission(bad);
        EXPECT_EQ(TextOf(transmission.request), "");
    }
}

TEST(Transmit, FillsTheCallersBuffer)
{
    const std::string accepted = R"({"result":true})", refused = R"({"result":false})";
    const std::string binary("a\0b", 3);
    const struct
    {
        std::string json, binary;
        size_t room;
        int result;
    } cases[] = {{accepted, "", 15, 0},
                 {accepted, "", 14, QX_ERROR_ANSWER},
                 {accepted, binary, 18, 0},
                 {accepted, binary, 17, QX_ERROR_ANSWER},
                 {refused, "", 20, QX_ERROR_ANSWER},
                 {"{", binary, 20, QX_ERROR_ANSWER}};
    for (const auto& c : cases) {
        Transmission transmission("{}", c.room);
        const std::string answer = c.json + c.binary;
        const int result = c.binary.empty() ? transmission.request.Deserialize(answer.data(), int(answer.size()))
                                            : transmission.request.DeserializeWithBinary(
                                                  answer.data(), int(c.json.size()), int(c.binary.size()));
        EXPECT_EQ(result, c.result) << c.json;
        const bool fits = answer.size() <= c.room;
        EXPECT_EQ(transmission.room,
                  fits ? answer + std::string(c.room - answer.size(), '#') : std::string(c.room, '#'));
        EXPECT_EQ(transmission.request.GetOutParam()->nOutJsonLength, fits ? int(c.json.size()) : 0);
        EXPECT_EQ(transmission.request.GetOutParam()->nOutBinaryLength, fits ? int(c.binary.size()) : 0);
    }
}

TEST(System, Copies)
{
    const auto names = MakeRecord<QX_ServiceListInfo>(), copy = MakeRecord<QX_ServiceListInfo>();
    for (auto* list : {names.get(), copy.get()}) {
        for (QX_ServiceInfo& service : list->stuServices) service.dwSize = sizeof(service);
    }
    names->nServiceNum = 128;
    strcpy(names->stuServices[127].szName, "global");
    copy->dwSize -= 1;
    CopyServiceList(names.get(), copy.get());
    EXPECT_EQ(copy->nServiceNum, 128);
    EXPECT_STREQ(copy->stuServices[127].szName, "");
    copy->dwSize += 1;
    CopyServiceList(names.get(), copy.get());
    EXPECT_STREQ(copy->stuServices[127].szName, "global");

    QX_DeviceIdentityInfo identity{sizeof(identity), "1", "2", "3", "4", "5", "6", {0, 2024}}, other{sizeof(other)};
    CopyVersionStrings(&identity, &other);
    EXPECT_STREQ(other.szWebVersion, "6");
    EXPECT_EQ(other.stuBuildDate.nYear, 2024);

    const QX_TransmitInParam in{sizeof(in), "{}", 2, "b", 1, 1};
    QX_TransmitInParam short1{offsetof(QX_TransmitInParam, nInBinaryLength)};
    CopyTransmitInParam(&in, &short1);
    EXPECT_EQ(short1.nInJsonBufferSize, 2);
    EXPECT_EQ(short1.pInBinary, in.pInBinary);
    EXPECT_EQ(short1.nInBinaryLength, 0);
    const QX_TransmitOutParam out{sizeof(out), short1.pInBinary ? const_cast<char*>("x") : nullptr, 1, 2, 3};
    QX_TransmitOutParam outCopy{sizeof(outCopy)};
    CopyTransmitOutParam(&out, &outCopy);
    EXPECT_EQ(outCopy.nOutBinaryLength, 3);
    const QX_RealPlayParam play{sizeof(play), nullptr, nullptr, 5, 6, {7, 8}};
    QX_RealPlayParam playCopy{sizeof(playCopy)};
    CopyRealPlayParam(&play, &playCopy);
    EXPECT_EQ(playCopy.hWnd, 6u);
}
