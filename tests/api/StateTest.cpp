#include "tests/api/LoggedIn.h"

using std::string;

namespace {

class State : public LoggedInTest
{
protected:
    // The error; `length`, when given, takes the returned length, -5 when there is none.
    int Query(int type, void* buffer, int size, int* length = nullptr, const void* param = nullptr)
    {
        const QX_StateQueryParam in{sizeof(in), type, param};
        // The -5 goes into nReturnedLength, so a query that fails before it writes a length can be
        // told from one that writes 0.
        QX_StateQueryInfo out{sizeof(out), buffer, size, -5};
        const int error = ErrorOf(QX_QueryState(session, &in, &out, 0));
        if (length) *length = out.nReturnedLength;
        return error;
    }
    // Takes the size from the type. An array binds as a whole, so three interfaces pass the size
    // of all three; a test that wants to claim less room passes a pointer and a size to the other
    // overload.
    template <class Record>
    int Query(int type, Record& record, int* length = nullptr)
    {
        return Query(type, &record, sizeof(record), length);
    }
    // Scripts the one method that serves all product definitions: the handler looks up the asked
    // name among the keys of `definitions`.
    void Define(const string& definitions)
    {
        const DeviceJson values(definitions);
        // `values` is captured by copy because the handler runs long after this function has
        // returned.
        device.On("magicBox.getProductDefinition", [values](const DeviceCall& call) -> DeviceReply {
            const string name = call.params["name"].asString();
            // A name that is not defined is refused, not answered with an empty value, so "{}"
            // makes a device that refuses every definition.
            if (!values.isMember(name)) return DeviceReply::Error(StandInDevice::kNotSupported);
            Qorlix::Json::Value params;
            params["definition"] = values[name];
            return params;
        });
    }
};

}  // namespace

TEST_F(State, DeviceIdentity)
{
    device.Answer("magicBox.getSerialNo", R"({"sn":"SN1"})");
    device.Answer("magicBox.getDeviceType", R"({"type":"Panel"})");
    // The parts come in another order than they are shown: the second, the third, then the first,
    // so [3,1,2] reads "1.2.3" below.
    device.Answer("system.getAPIVersion", R"({"version":[3,1,2]})");
    device.Answer("magicBox.getSoftwareVersion", R"({"version":{"Version":"4.5","BuildDate":"2024-03-05"}})");
    device.Answer("magicBox.getHardwareVersion", R"({"version":"H2"})");
    Define(R"({"WebVersion":"W3"})");
    QX_DeviceIdentityInfo identity{sizeof(identity)};
    // The nested date has a size of its own, which must be set as well for the date to be filled.
    identity.stuBuildDate.dwSize = sizeof(identity.stuBuildDate);
    int length = 0;
    ASSERT_EQ(Query(QX_STATE_DEVICE_IDENTITY, identity, &length), QX_OK);
    EXPECT_EQ(length, int(sizeof(identity)));
    EXPECT_STREQ(identity.szSerialNo, "SN1");
    EXPECT_STREQ(identity.szDeviceType, "Panel");
    EXPECT_STREQ(identity.szAPIVersion, "1.2.3");
    EXPECT_STREQ(identity.szSoftwareVersion, "4.5");
    EXPECT_STREQ(identity.szHardwareVersion, "H2");
    EXPECT_STREQ(identity.szWebVersion, "W3");
    EXPECT_EQ(identity.stuBuildDate.nYear, 2024);
    EXPECT_EQ(identity.stuBuildDate.nDay, 5);
    std::string order;
    // Keeps what follows the last dot of each method, so "magicBox.getSerialNo" becomes
    // "getSerialNo ".
    for (const DeviceCall& call : device.Calls()) order += call.method.substr(call.method.rfind('.') + 1) + " ";
    // The exact order of requests is fixed here: the serial number and the software version each
    // have an instance made and destroyed around them, and the methods are listed before the
    // software version is asked for.
    EXPECT_EQ(order,
              "instance getSerialNo destroy getDeviceType getAPIVersion listMethod instance getSoftwareVersion destroy "
              "getHardwareVersion getProductDefinition ");

    // A caller built with a shorter record: the object is full size but claims 260 bytes. The
    // software version still lies within them and is filled, the hardware version lies beyond and
    // must stay untouched.
    QX_DeviceIdentityInfo older{260};
    EXPECT_EQ(Query(QX_STATE_DEVICE_IDENTITY, &older, 260, &length), QX_OK);
    EXPECT_EQ(length, 260);
    EXPECT_STREQ(older.szSoftwareVersion, "4.5");
    EXPECT_STREQ(older.szHardwareVersion, "");

    // Of a device that does not answer there is no identity, not even an empty one.
    SetTimes(100);
    device.Silent(true);
    EXPECT_EQ(Query(QX_STATE_DEVICE_IDENTITY, identity), QX_ERROR_TIMEOUT);
}

TEST_F(State, SoftwareVersionIsPutTogether)
{
    device.Answer("magicBox.getSerialNo", R"({"sn":"SN1"})");
    // The list of methods lacks getSoftwareVersion, so the version has to be built from the
    // product definitions.
    device.Methods("magicBox", {"magicBox.getSerialNo"});
    // An empty vendor drops the OEM version too, giving "2.3.1" and not "2.3.1 5". A missing
    // Revision leaves the whole version empty, yet the query succeeds and the serial number is
    // there.
    const std::pair<const char*, const char*> cases[] = {
        {R"({"MajorVersion":2,"MinorVersion":3,"Revision":1,"Vendor":"ACME","OEMVersion":5})", "2.3.1 ACME 5"},
        {R"({"MajorVersion":2,"MinorVersion":3,"Revision":1,"Vendor":"","OEMVersion":5})", "2.3.1"},
        {R"({"MajorVersion":2,"MinorVersion":3,"Vendor":"ACME","OEMVersion":5})", ""}};
    for (const auto& [definitions, version] : cases) {
        Define(definitions);
        QX_DeviceIdentityInfo identity{sizeof(identity)};
        EXPECT_EQ(Query(QX_STATE_DEVICE_IDENTITY, identity), QX_OK);
        EXPECT_STREQ(identity.szSoftwareVersion, version);
        EXPECT_STREQ(identity.szSerialNo, "SN1");
    }
}

TEST_F(State, Numbers)
{
    // A device without a version counts as 1, and [0,7,2] gives its second part, 7. PAL and NTSC
    // together make 3, while a standard that has no number here, SECAM, adds nothing and is no
    // error.
    struct Case
    {
        int type;
        const char *apiVersion, *definitions;
        int number;
    } const cases[] = {{QX_STATE_API_VERSION, R"({"version":[0,7,2]})", "{}", 7},
                       {QX_STATE_API_VERSION, "{}", "{}", 1},
                       {QX_STATE_VIDEO_STANDARDS, "{}", R"({"VideoStandards":["PAL","NTSC"]})", 3},
                       {QX_STATE_VIDEO_STANDARDS, "{}", R"({"VideoStandards":["SECAM"]})", 0},
                       {QX_STATE_EXTRA_STREAM_NUM, "{}", R"({"MaxExtraStream":2})", 2}};
    for (const Case& c : cases) {
        device.Answer("system.getAPIVersion", c.apiVersion);
        Define(c.definitions);
        // Starts at -1 so that the expected 0 for SECAM must really have been written.
        int32_t number = -1;
        int length = 0;
        EXPECT_EQ(Query(c.type, number, &length), QX_OK);
        EXPECT_EQ(number, c.number) << c.type;
        EXPECT_EQ(length, 4);
    }
}

TEST_F(State, WhatNeedsNoRequest)
{
    QX_ATMTradeTypeList types{sizeof(types)};
    types.stuTradeTypes[0].dwSize = sizeof(types.stuTradeTypes[0]);
    // Five entries get a size and the sixth keeps 0. The list has five names, so the sixth must
    // still be empty afterwards.
    for (int i = 1; i < 5; ++i) types.stuTradeTypes[i].dwSize = sizeof(types.stuTradeTypes[0]);
    int length = 0;
    EXPECT_EQ(Query(QX_STATE_ATM_TRADE_TYPES, types, &length), QX_OK);
    EXPECT_EQ(types.nTradeTypeNum, 5);
    EXPECT_STREQ(types.stuTradeTypes[4].szName, "Deposit");
    EXPECT_STREQ(types.stuTradeTypes[5].szName, "");
    // With 8 bytes the count fits but no entry does, and the count is still 5. A record that
    // claims 0 bytes gets nothing, its count stays 0 and the length is 0, but the query succeeds.
    for (const uint32_t size : {8, 0}) {
        QX_ATMTradeTypeList header{size};
        EXPECT_EQ(Query(QX_STATE_ATM_TRADE_TYPES, &header, 8, &length), QX_OK);
        EXPECT_EQ(header.nTradeTypeNum, size ? 5 : 0);
        EXPECT_EQ(length, int(size));
    }
    // The names come from the library itself: no request has reached the device.
    EXPECT_EQ(device.Calls().size(), 0u);
}

// The login has mostly asked, but a slow device, and one that is logged in to in the background, is asked later.
TEST_F(State, ChannelCount)
{
    constexpr char kMethod[] = "devVideoInput.factory.getCollect";
    // Asks once and checks the error, the count and how many requests it took. The -1 shows
    // whether the count was written at all.
    const auto expect = [&](int error, int inputs, int questions) {
        device.ClearCalls();
        QX_ChannelCountInfo count{sizeof(count), -1, {-1, -1}};
        EXPECT_EQ(Query(QX_STATE_CHANNEL_COUNT, count), error);
        EXPECT_EQ(count.nVideoInputNum, inputs);
        EXPECT_EQ(device.CallCount(kMethod), questions);
    };
    expect(QX_OK, 0, 1);  // the device has no such service
    // The 0 of an unsupported service was not kept, since the device is asked again. A refusal is
    // an error and leaves the -1 in place.
    device.Refuse(kMethod, 1);
    expect(QX_ERROR_FAILED, -1, 1);
    device.Answer(kMethod, R"({"channels":4})");
    expect(QX_OK, 4, 1);
    // The device can answer by now, so this login learns the count and the query after it takes no
    // request.
    session = Login();
    expect(QX_OK, 4, 0);
}

TEST_F(State, Lists)
{
    string services = R"({"service":["first")", formats = R"({"formats":[{"Compression":"AAC","Frequency":8000})";
    // Adds 199 entries to the first, 200 in each list, which is more than the records can hold.
    for (int i = 1; i < 200; ++i) services += ",\"more\"", formats += ",{}";
    device.Answer("system.listService", services + "]}");
    device.Answer("devAudioEncode.getFormatCaps", formats + "]}");

    QX_ServiceListInfo serviceList{sizeof(serviceList)};
    // One entry gets a size. The count below is still 128, so entries without a size are counted
    // although they cannot be filled.
    serviceList.stuServices[0].dwSize = sizeof(serviceList.stuServices[0]);
    int length = 0;
    EXPECT_EQ(Query(QX_STATE_SERVICES, serviceList, &length), QX_OK);
    EXPECT_EQ(length, int(sizeof(serviceList)));
    // 200 services are cut to the 128 places of the record, and below 200 formats to 64, without
    // an error.
    EXPECT_EQ(serviceList.nServiceNum, 128);
    EXPECT_STREQ(serviceList.stuServices[0].szName, "first");

    QX_AudioFormatList formatList{sizeof(formatList)};
    formatList.stuFormats[0].dwSize = sizeof(formatList.stuFormats[0]);
    EXPECT_EQ(Query(QX_STATE_AUDIO_FORMATS, formatList), QX_OK);
    EXPECT_EQ(formatList.nFormatNum, 64);
    EXPECT_EQ(formatList.stuFormats[0].emCompression, 8);
    EXPECT_EQ(formatList.stuFormats[0].nFrequency, 8000);
    EXPECT_EQ(device.LastCall("devAudioEncode.factory.instance").params["stream"].asString(), "Main");
    // An instance of 0 means that the device made none, which has its own error.
    device.Answer("devAudioEncode.factory.instance", DeviceReply::Result(0));
    EXPECT_EQ(Query(QX_STATE_AUDIO_FORMATS, formatList), QX_ERROR_INSTANCE);
}

TEST_F(State, Arrays)
{
    device.Answer("netApp.getRemoteDeviceStatus",
                  R"({"status":[{"Device":"a","Online":true},{"Device":"b","Error":7},{"Device":"c"}]})");
    // Room for two; the second one claims to be larger than the step.
    QX_RemoteDevStatusInfo devices[3] = {{76}, {500}, {76}};
    int length = 0;
    // The size of the first record, 76, is the step: 200 / 76 = 2 with 48 bytes left over, so two
    // records are filled, the length is 152 and device "c" is dropped.
    EXPECT_EQ(Query(QX_STATE_REMOTE_DEVICES, devices, 200, &length), QX_OK);
    EXPECT_EQ(length, 2 * 76);
    EXPECT_TRUE(devices[0].bOnline);
    EXPECT_STREQ(devices[1].szDevice, "b");
    EXPECT_EQ(devices[1].nError, 7u);
    // The claimed size stays as the caller wrote it; the next record is still found by the step of
    // the first.
    EXPECT_EQ(devices[1].dwSize, 500u);
    EXPECT_STREQ(devices[2].szDevice, "");

    device.Answer("netApp.getNetInterfaces", R"({"netInterface":[{"Name":"eth0","DHCP":"Success"},{"Name":"eth1"}]})");
    // The dial information is asked for per interface and refused for eth1. That must not fail the
    // query: eth1 is still listed, with an empty address.
    device.On("netApp.getDialInfo", [](const DeviceCall& call) -> DeviceReply {
        if (call.params["Name"].asString() != "eth0") return DeviceReply::Error(StandInDevice::kNotSupported);
        return R"({"IPAddress":"10.0.0.1","DnsServers":["1.1.1.1","2.2.2.2"]})";
    });
    QX_NetInterfaceInfo interfaces[3] = {{sizeof(interfaces[0])}, {sizeof(interfaces[0])}, {sizeof(interfaces[0])}};
    EXPECT_EQ(Query(QX_STATE_NET_INTERFACES, interfaces, &length), QX_OK);
    // The length covers the two interfaces reported, not the three places offered.
    EXPECT_EQ(length, int(2 * sizeof(interfaces[0])));
    EXPECT_STREQ(interfaces[0].szIPAddress, "10.0.0.1");
    EXPECT_STREQ(interfaces[0].szDnsServers[1], "2.2.2.2");
    EXPECT_EQ(interfaces[0].emDHCP, QX_DHCP_SUCCESS);
    EXPECT_STREQ(interfaces[1].szName, "eth1");
    EXPECT_STREQ(interfaces[1].szIPAddress, "");
}

TEST_F(State, WorkDirectories)
{
    device.Answer("workDirectory.factory.getCollect", R"({"list":["one","two"]})");
    device.Answer("workDirectory.getInfo", R"({"info":{"Path":"/mnt","IsCurrent":true,"TotalSpace":5e12}})");
    // make_unique sets the record to zero, so the sizes not set below are 0.
    const auto list = std::make_unique<QX_WorkDirectoryList>();
    list->dwSize = sizeof(*list);
    list->stuDirectories[0].dwSize = list->stuDirectories[1].dwSize = sizeof(list->stuDirectories[0]);
    EXPECT_EQ(Query(QX_STATE_WORK_DIRECTORIES, *list), QX_OK);
    EXPECT_EQ(list->nDirectoryNum, 2);
    EXPECT_STREQ(list->stuDirectories[1].szPath, "/mnt");
    // 5e12 does not fit 32 bits, so this also shows that the number is not cut on its way.
    EXPECT_EQ(list->stuDirectories[1].nTotalSpace, 5000000000000u);
    // Each directory is asked through an instance made with its name; "two" is the last.
    EXPECT_EQ(device.LastCall("workDirectory.factory.instance").params["name"].asString(), "two");

    list->nDirectoryNum = 0;
    device.Refuse("workDirectory.getInfo");
    // The first directory is answered and the second refused. One refusal fails the whole query,
    // and the count stays 0 instead of telling of the one that worked.
    device.AnswerOnce("workDirectory.getInfo", "{}");
    EXPECT_EQ(Query(QX_STATE_WORK_DIRECTORIES, *list), QX_ERROR_FAILED);
    EXPECT_EQ(list->nDirectoryNum, 0);
    // Two instances of the first query and two of the failed one: those of a failed query are
    // destroyed too.
    EXPECT_TRUE(device.WaitForCall("workDirectory.destroy", 4));
}

TEST_F(State, AlarmPanel)
{
    device.Answer("commPort.getDeviceCount", R"({"count":3})");
    device.Answer("alarmSubSystem.getActiveStatus", R"({"active":true})");
    device.Answer("alarm.getFaultState");
    QX_DeviceCountInfo keyboards{sizeof(keyboards)};
    int length = -5;
    EXPECT_EQ(Query(QX_STATE_ALARM_KEYBOARD_NUM, keyboards, &length), QX_OK);
    EXPECT_EQ(keyboards.nDeviceNum, 3);
    EXPECT_EQ(device.LastCall("commPort.getDeviceCount").params["type"].asString(), "AlarmKeyboard");
    // The query succeeded and wrote 0 over the -5 set in Query: for this type the length says
    // nothing of what was filled.
    EXPECT_EQ(length, 0);

    // Question and answer share this record: the caller's 2 goes in, bActive comes out.
    QX_SubSystemActiveParam subSystem{sizeof(subSystem), 2};
    EXPECT_EQ(Query(QX_STATE_SUBSYSTEM_ACTIVE, subSystem), QX_OK);
    EXPECT_TRUE(subSystem.bActive);

    // Here the question has a record of its own, passed as the extra parameter.
    const QX_FaultStateParam which{sizeof(which)};
    QX_FaultStateInfo faults{sizeof(faults)};
    EXPECT_EQ(Query(QX_STATE_FAULTS, &faults, sizeof(faults), nullptr, &which), QX_OK);
    EXPECT_EQ(device.CallCount("alarm.getFaultState"), 1);
}

TEST_F(State, Doors)
{
    device.Answer("accessControl.getDoorStatus", R"({"Info":{"status":"break"}})");
    device.Answer("accessControl.getDoorWorkMode", R"({"mode":"SHUTLOCK"})");
    device.Answer("accessControl.getLockVersion", R"({"version":{"Version":"1.2"}})");
    QX_DoorStatusInfo door{sizeof(door), 1};
    EXPECT_EQ(Query(QX_STATE_DOOR_STATUS, door), QX_OK);
    EXPECT_EQ(door.emState, QX_DOOR_STATE_BREAK);
    QX_DoorWorkModeInfo mode{sizeof(mode), 1};
    EXPECT_EQ(Query(QX_STATE_DOOR_WORK_MODE, mode), QX_OK);
    EXPECT_EQ(mode.emWorkMode, QX_DOOR_WORK_MODE_SHUT_LOCK);
    // Unlike the two door records above, which hold the door and its answer, the lock is named in
    // a separate parameter.
    const QX_GetLockVersionParam lock{sizeof(lock), 1};
    QX_LockVersionInfo version{sizeof(version)};
    EXPECT_EQ(Query(QX_STATE_LOCK_VERSION, &version, sizeof(version), nullptr, &lock), QX_OK);
    EXPECT_STREQ(version.szVersion, "1.2");
}

TEST_F(State, DeviceRefuses)
{
    // One buffer, large enough for each of these types, of which just the first four bytes matter
    // here.
    const auto buffer = std::make_unique<QX_WorkDirectoryList>();
    for (const int type :
         {QX_STATE_AUDIO_FORMATS, QX_STATE_API_VERSION, QX_STATE_REMOTE_DEVICES, QX_STATE_VIDEO_STANDARDS,
          QX_STATE_EXTRA_STREAM_NUM, QX_STATE_NET_INTERFACES, QX_STATE_WORK_DIRECTORIES, QX_STATE_SERVICES}) {
        // For the record types this is the size the caller claims; for the types that return a
        // number it is the place where the number goes.
        buffer->dwSize = 500;
        int length = 0;
        // Nothing is scripted, so each request is refused; for the work directories this is
        // reported as a bad answer.
        const int error = type == QX_STATE_WORK_DIRECTORIES ? QX_ERROR_ANSWER : QX_ERROR_FAILED;
        EXPECT_EQ(Query(type, *buffer, &length), error) << type;
        EXPECT_EQ(length, -5) << type;
        // The video standards are set to 0 before the device is asked, the other types leave the
        // buffer alone when they fail.
        EXPECT_EQ(buffer->dwSize, type == QX_STATE_VIDEO_STANDARDS ? 0u : 500u) << type;
    }
}

TEST_F(State, BuffersThatCannotHoldTheAnswer)
{
    struct Case
    {
        int type, size;
        uint32_t recordSize, recordType;
        int error;
    };
    // A record must not claim more than the buffer, as 17 of 16 does, nor a size of 0, and a
    // buffer of 3 bytes cannot even hold a number. The record types also refuse a subtype they do
    // not take. A state type that does not exist, 31 or -1, has a different error.
    for (const Case& c :
         {Case{QX_STATE_DEVICE_IDENTITY, 16, 17, 0, QX_ERROR_PARAMETER},
          Case{QX_STATE_DEVICE_IDENTITY, 16, 0, 0, QX_ERROR_PARAMETER},
          Case{QX_STATE_REMOTE_DEVICES, 16, 0, 0, QX_ERROR_PARAMETER},
          Case{QX_STATE_DEVICE_IDENTITY, 3, 0, 0, QX_ERROR_PARAMETER},
          Case{QX_STATE_API_VERSION, 3, 0, 0, QX_ERROR_PARAMETER},
          Case{QX_STATE_DOOR_STATUS, 8, 12, 0, QX_ERROR_PARAMETER},
          Case{QX_STATE_RECORD, 16, 16, 5, QX_ERROR_PARAMETER}, Case{QX_STATE_RECORD, 16, 16, 0, QX_ERROR_PARAMETER},
          Case{QX_STATE_RECORD, 4, 4, 1, QX_ERROR_PARAMETER},
          Case{QX_STATE_CARD_WITH_FINGERPRINT, 16, 16, 2, QX_ERROR_PARAMETER},
          Case{QX_STATE_REDUNDANT_POWER, 16, 16, 0, QX_ERROR_PARAMETER}, Case{31, 16, 16, 0, QX_ERROR_TYPE},
          Case{-1, 16, 16, 0, QX_ERROR_TYPE}, Case{QX_STATE_API_VERSION, 0, 0, 0, QX_ERROR_PARAMETER}}) {
        // The 16 bytes behind each case are at least what it claims to pass; the first word serves
        // as dwSize, the second as the type within the record.
        uint32_t buffer[4] = {c.recordSize, c.recordType};
        EXPECT_EQ(Query(c.type, buffer, c.size), c.error) << c.type << " " << c.size << " " << c.recordSize;
    }
    QX_StateQueryParam in{sizeof(in)};
    QX_StateQueryInfo out{sizeof(out)};
    EXPECT_EQ(ErrorOf(QX_QueryState(session, nullptr, &out, 0)), QX_ERROR_PARAMETER);
    EXPECT_EQ(ErrorOf(QX_QueryState(session, &in, nullptr, 0)), QX_ERROR_PARAMETER);
    // Both records are there, but `out` has neither buffer nor size.
    EXPECT_EQ(ErrorOf(QX_QueryState(session, &in, &out, 0)), QX_ERROR_PARAMETER);
    // Every case above was refused before a request went out.
    EXPECT_EQ(device.Calls().size(), 0u);
}
