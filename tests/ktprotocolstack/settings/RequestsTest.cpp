#include <gtest/gtest.h>

#include <cstring>
#include <memory>

#include "ktprotocolstack/settings/AsyncFind.h"
#include "ktprotocolstack/settings/BodyMind.h"
#include "ktprotocolstack/settings/CaseBackup.h"
#include "ktprotocolstack/settings/UnboundUser.h"
#include "ktprotocolstack/settings/WorkGroup.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/settings/Written.h"

using namespace kt;
using namespace kt::settings;

namespace {

std::string Sent(IREQ& request)
{
    request.SetRequestInfo(RequestInfo{5, 9, 3});
    int length = 0;
    const std::unique_ptr<char[]> text(request.Serialize(&length));
    return text ? text.get() : "refused";
}

int Take(IREQ& request, const std::string& text)
{
    return request.Deserialize(text.c_str(), int(text.size()));
}

}  // namespace

TEST(SettingRequests, SubscribeToSearchesAndVitalSigns)
{
    CReqQueryRecordFileAttach find;
    find.in.emTimeType = kt::files::kAnyTime;
    EXPECT_EQ(Sent(find), Json(R"({"method":"AsyncFind.attach","session":5,"id":9,"object":3,)"
                               R"("params":{"proc":9,"condition":{"Channel":0,"Flags":["*"]}}})"));
    find.in.nFlagNum = -1;
    EXPECT_EQ(Sent(find), "refused");

    CReqBodyMindDataAttach body;
    EXPECT_EQ(Sent(body), Json(R"({"method":"BodyMind.attach","session":5,"id":9,"params":{"proc":9}})"));
    CReqCaseBackUpSessionAttach backup;
    EXPECT_EQ(Sent(backup), Json(R"({"method":"CaseBackup.attach","session":5,"id":9,"object":3,"params":null})"));

    EXPECT_TRUE(Echo::Of<BodyMindDataInfo>());
    EXPECT_TRUE(Echo::Of<AttachProcParam>());
}

TEST(SettingRequests, ResetPasswords)
{
    CReqResetWebPwd reset;
    reset.in.strPassword = "old";
    strcpy(reset.in.stuInfo.szUserName, "user");
    strcpy(reset.in.stuInfo.szPassword, "new");
    EXPECT_EQ(Parse(Sent(reset))["params"].toCompactString(),
              Json(R"({"authN":{"mode":"pwd","password":"old"},"belong":"SDK","user":"user","pwd":"new"})"));
    EXPECT_EQ(Take(reset, R"({"result":true})"), 0);
    EXPECT_NE(Take(reset, R"({"result":null})"), 0);
}

TEST(SettingRequests, AskWorkGroups)
{
    CWorkGroupInstance open;
    strcpy(open.in.name, "group");
    EXPECT_EQ(Parse(Sent(open))["params"].toCompactString(), Json(R"({"name":"group"})"));
    EXPECT_EQ(Take(open, R"({"result":7})"), 0);
    EXPECT_EQ(open.GetObject(), 7u);
    EXPECT_NE(Take(open, R"({"result":0})"), 0);
    CWorkGroupDestroy close;
    EXPECT_EQ(Parse(Sent(close))["method"].asString(), "workGroup.destroy");

    std::vector<storage::StorageDeviceInfo> records(3);
    Value answer;
    answer["result"] = true;
    for (int i = 0; i < 2; ++i) answer["params"]["Devices"][i]["PhysicNo"] = i + 1;
    CGetWorkGroupDeviceInfos devices;
    devices.out.records = records.data();
    const struct
    {
        int capacity, read;
    } cases[] = {{-1, 0}, {1, 1}, {2147483647, 2}};
    for (const auto& row : cases) {
        devices.out.capacity = row.capacity;
        EXPECT_EQ(Take(devices, answer.toCompactString()), 0);
        EXPECT_EQ(devices.out.found, 2);
        for (int i = 0; i < 3; ++i) EXPECT_EQ(records[i].nPhysicNo, i < row.read ? i + 1 : 0) << row.capacity;
    }
    answer["result"] = false;
    EXPECT_NE(Take(devices, answer.toCompactString()), 0);

    WorkGroupInfo group{};
    Read(Parse(R"({"info":{"State":"Ruined","FreeSpace":4}})"), group);
    EXPECT_EQ(group.State, 2);
    EXPECT_TRUE(Echo::Of<WorkGroupInfo>());
}

TEST(CaseBackups, ComeBack)
{
    EXPECT_TRUE(Echo::Of<CaseBackupParam>());
    EXPECT_TRUE(Echo::Of<CaseBackupErrorInfo>());
    EXPECT_TRUE(Echo::Of<CaseBackupState>());

    const auto backup = MakeRecord<CaseBackupParam>();
    backup->nChannelNum = -1;
    backup->nInquestNum = backup->nFileTypeNum = 1;
    backup->emFileTypes[0] = 5;
    memset(backup->InquestInfo[0].Text, 't', 200);
    Value value;
    Write(value, *backup);
    EXPECT_EQ(value["Condition"]["Channels"].size(), 32u);
    EXPECT_EQ(value["Condition"]["FileType"].toCompactString(), Json(R"([""])"));
    const auto read = MakeRecord<CaseBackupParam>();
    Read(value, *read);
    EXPECT_EQ(value["Condition"]["InquestInfo"][0u]["Text"].asString().size(), 200u);
    EXPECT_EQ(strlen(read->InquestInfo[0].Text), 200u);
}

TEST(CaseBackups, ReportProgress)
{
    const auto state = MakeRecord<CaseBackupState>();
    state->nDeviceNum = 5;
    Read(Parse(R"({"BackupFileInfo":{"FileTotalLengthH":1,"FileTotalLengthL":5},"DeviceInfo":{}})"), *state);
    EXPECT_EQ(state->FileTotalLength, 4294967301u);
    EXPECT_EQ(state->nDeviceNum, 5);
    Read(Parse("{}"), *state);
    EXPECT_EQ(state->nDeviceNum, 0);
}
