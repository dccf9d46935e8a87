/*
 * Drives the AIOManager requests with literal JSON and checks three things: the return code, the
 * decoded out record, and the text built from the in record. Receive feeds a packet to a request,
 * while Sent and TextOf render what it would send. The notice object is reused from packet to
 * packet, so its checks rely on their order.
 */
#include "ktprotocolstack/storage/AIOManager.h"

#include "tests/Copies.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(AIOManager, SendsAndReads)
{
    CReqNotifyAIOFile notice;
    EXPECT_EQ(
        Receive(notice,
                R"({"method":"client.notifyAIOFile","params":{"info":{"status":"End","type":"upApp","length":5}}})"),
        0);
    EXPECT_EQ(notice.out.emStatus, 3);
    EXPECT_EQ(notice.out.emType, 2);
    // Names are matched with their case: "End" gave 3 above, while "end" falls back to 0.
    EXPECT_EQ(Receive(notice, R"({"method":"client.notifyAIOFile","params":{"info":{"status":"end"}}})"), 0);
    EXPECT_EQ(notice.out.emStatus, 0);
    // Set by hand so that the zero below proves a notice without params clears the record.
    notice.out.nLength = 5;
    EXPECT_EQ(Receive(notice, R"({"method":"client.notifyAIOFile"})"), 0);
    EXPECT_EQ(notice.out.nLength, 0);
    EXPECT_EQ(notice.out.emType, 0);
    EXPECT_NE(Receive(notice, R"({"method":"client.notify","params":{}})"), 0);

    CReqAIOManagerAttachFileproc attach;
    attach.SetRequestInfo(RequestInfo{5, 3, 0});
    // The proc is the first RequestInfo value, 5, not the second.
    EXPECT_EQ(Sent(attach), R"(AIOManager.attachFileproc { "proc" : 5 })");
    CReqAIOManagerDetachFileproc detach;
    EXPECT_EQ(Sent(detach), R"(AIOManager.detachFileproc { "proc" : 0 })");
    CReqAIOManagerControlAndroidAdb debug;
    debug.in.bEnable = 5;
    EXPECT_EQ(Sent(debug), R"(AIOManager.androidAdb { "Enable" : true })");
    CReqAIOManagerScreen screen;
    EXPECT_EQ(Receive(screen, R"({"result":true,"params":{"name":"n"}})"), 0);
    EXPECT_STREQ(screen.out.szName, "n");
    CReqAIOManagersetAdvert advert;
    EXPECT_EQ(Sent(advert), R"(AIOManager.setAdvert { "speed" : 0 })");
    advert.in.emAction = "stop";
    advert.in.emPosition = "middle";
    EXPECT_EQ(Parse(TextOf(advert))["params"], Parse(R"({"action":"stop","speed":0,"Position":"middle"})"));
    CReqAIOManagerUpload upload;
    // An unfilled upload yields no packet at all. Once filled, only length and type reach params;
    // strFile and emStatus stay out.
    EXPECT_EQ(TextOf(upload), "");
    upload.in = {.strFile = "f", .dwLength = 7, .emType = "upSystem", .emStatus = 4};
    EXPECT_EQ(Parse(TextOf(upload))["params"], Parse(R"({"length":7,"type":"upSystem"})"));
}

TEST(AIOManager, CopiesBetweenVersions)
{
    ExpectCopies(CopyAioScreenInfo, CopyAioAdvertParam, CopyAioUploadParam);
}
