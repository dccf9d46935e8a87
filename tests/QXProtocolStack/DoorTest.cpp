#include "QXProtocolStack/Door.h"

#include "tests/Echo.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(Door, Requests)
{
    ExpectPlain<CReqAccessDestroy>("accessControl.destroy");
    ExpectPlain<CReqControlCloseDoor>("accessControl.closeDoor null");
    CReqAccessInstance instance;
    instance.in.value = 3;
    EXPECT_EQ(Sent(instance), R"(accessControl.factory.instance { "channel" : 3 })");
    EXPECT_EQ(Receive(instance, R"({"result":0})"), -1);

    CReqCaptureFingerPrint capture;
    strcpy(capture.in.szReaderID, "r1");
    EXPECT_EQ(Sent(capture), R"(accessControl.captureFingerprint { "info" : { "ReaderID" : "r1" } })");
    EXPECT_EQ(Receive(capture, "{}"), -1);

    const std::pair<int, const char*> modes[] = {
        {QX_DOOR_WORK_MODE_OPEN_DOOR_CONTINUE, R"( { "mode" : "OpenDoorContinue" })"},
        {QX_DOOR_WORK_MODE_UNKNOWN, ""},
        {5, ""}};
    for (const auto& [mode, params] : modes) {
        CReqControlAccessSetDoorWorkMode request;
        request.in.emWorkMode = mode;
        EXPECT_EQ(Sent(request), std::string("accessControl.setDoorWorkMode") + params);
    }
}

TEST(Door, Opens)
{
    struct Case
    {
        QX_OpenDoorParam door;
        const char *params, *target;
    } const cases[] = {
        {{0, 2, "gate", "anna", QX_OPEN_DOOR_CARD, 7},
         R"({ "DoorIndex" : 2, "RemoteCheckCode" : 7, "Type" : "Card", "UserID" : "anna" })",
         R"("target" : "gate")"},
        {{0, 0, nullptr, "", 9, -1}, R"({ "DoorIndex" : 0, "Type" : "", "UserID" : "" })", R"("target" : null)"}};
    for (const auto& [door, params, target] : cases) {
        CReqControlOpendoor open;
        open.in = door;
        EXPECT_EQ(Sent(open), std::string("accessControl.openDoor ") + params);
        EXPECT_NE(TextOf(open).find(target), std::string::npos);
        EXPECT_EQ(Receive(open, R"({"result":false})"), -1);
    }
}

TEST(Door, TellsItsState)
{
    EXPECT_TRUE(Echo::Of<QX_LockVersionInfo>());
    CReqAccessGetDoorStatus status;
    EXPECT_EQ(Sent(status), "accessControl.getDoorStatus");
    EXPECT_EQ(Receive(status, R"({"result":true,"params":{"Info":{"status":"break"}}})"), 0);
    EXPECT_EQ(status.out.emState, QX_DOOR_STATE_BREAK);
    CReqAccessGetControlMode mode;
    EXPECT_EQ(Receive(mode, R"({"result":true,"params":{"mode":"SHUTLOCK"}})"), 0);
    EXPECT_EQ(mode.out.emWorkMode, QX_DOOR_WORK_MODE_SHUT_LOCK);
    EXPECT_EQ(Receive(mode, R"({"result":true})"), 0);
    EXPECT_EQ(mode.out.emWorkMode, QX_DOOR_WORK_MODE_UNKNOWN);

    const std::string good =
        R"({"result":true,"params":{"version":{"Version":"1.2","BuildDate":"2024-01-02 03:04:05"}}})";
    ExpectSturdy<CReqControlGetLockVer>(good);
    CReqControlGetLockVer version;
    EXPECT_EQ(Receive(version, good), 0);
    EXPECT_STREQ(version.out.szVersion, "1.2");
    EXPECT_EQ(version.out.stuBuildDate.dwSize, sizeof(QX_TimeInfo));
    EXPECT_EQ(version.out.stuBuildDate.nSecond, 5);
}

TEST(Door, AnInstanceIsNoDoorsUntilOneIsNamed)
{
    CReqAccessInstance open;
    EXPECT_EQ(Sent(open), R"(accessControl.factory.instance { "channel" : -1 })");
}
