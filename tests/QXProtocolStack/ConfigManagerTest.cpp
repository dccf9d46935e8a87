#include "QXProtocolStack/ConfigManager.h"

#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(ConfigManager, SendsTables)
{
    ExpectPlain<CReqConfigInstance>("configManager.factory.instance");
    ExpectPlain<CReqConfigDestroy>("configManager.destroy");
    ExpectPlain<CReqConfigManagerDeleteFile>("configManager.deleteFile");

    CReqConfigEx all("General", true);
    EXPECT_EQ(Sent(all), R"(configManager.getConfig { "name" : "General" })");
    CReqConfigEx first("Encode", true);
    first.SetChannel(0);
    EXPECT_EQ(Sent(first), R"(configManager.getConfig { "channel" : 0, "name" : "Encode" })");

    const std::pair<const char*, const char*> cases[] = {
        {"[]", R"(configManager.setConfig { "name" : "General", "table" : [  ] })"},
        {R"({"a":1})", R"(configManager.setConfig { "name" : "General", "table" : { "a" : 1 } })"},
        {"no json", ""},
        {nullptr, ""}};
    for (const auto& [table, sent] : cases) {
        CReqConfigEx write("General", false);
        write.SetTable(table);
        EXPECT_EQ(Sent(write), sent);
    }
    CReqConfigEx write("General", false);
    write.SetTable("[]");
    write.SetWriteOptions(ConfigDelaySave | ConfigWithoutLog);
    EXPECT_NE(Sent(write).find(R"("options" : [ "DelaySave", "WithoutLog" ])"), std::string::npos);
    EXPECT_EQ(Receive(write, R"({"result":true,"params":{"options":["NeedReboot","ValidateFailed"]}})"), 0);
    EXPECT_EQ(write.GetOptions(), QX_CONFIG_NEED_REBOOT | QX_CONFIG_VALIDATE_FAILED);
    EXPECT_EQ(Receive(write, R"({"result":false})"), -1);
}

TEST(ConfigManager, CompletesAnswers)
{
    struct Case
    {
        std::string answer;
        int room, length;
        std::string text;
    } const cases[] = {
        {R"({"params":{"channel":1}})", 0, 24, R"({"params":{"channel":1}})"},  // fills the buffer to the last byte
        {R"({"params":null})", 33, QX_ERROR_BUFFER_TOO_SMALL, ""},
        {R"({"params":null})", 34, 33, "{ \"params\" : { \"channel\" : 2 } }\n"},
        {R"({"params":{}})", 100, 33, "{ \"params\" : { \"channel\" : 2 } }\n"},
        {"no json", 16, 0, "no json"}};
    for (const auto& [answer, room, length, text] : cases) {
        std::vector<char> buffer(room ? size_t(room) : answer.size());
        std::copy(answer.begin(), answer.end(), buffer.begin());
        CReqConfigEx request("Encode", true);
        request.SetChannel(2);
        EXPECT_EQ(request.CompleteAnswerText(buffer.data(), int(buffer.size())), length) << answer;
        EXPECT_EQ(std::string(buffer.data(), strnlen(buffer.data(), buffer.size())), text);
        EXPECT_EQ(request.CompleteAnswerText(buffer.data(), 0), 0);
    }
}

TEST(ConfigManager, RestoresNamedTablesOnly)
{
    const std::pair<const char*, const char*> cases[] = {
        {"General && Encode&&", R"(configManager.restore { "names" : [ "General", "Encode", "" ] })"},
        {"", ""},
        {nullptr, ""}};
    for (const auto& [names, sent] : cases) {
        CReqRestoreConfig restore;
        restore.in.pszNames = names;
        EXPECT_EQ(Sent(restore), sent);
    }
    CReqConfigGetMemberNames names;
    EXPECT_EQ(Sent(names), R"(configManager.getMemberNames { "name" : "" })");
    const std::string good = R"({"result":true,"params":{"names":["General",5]}})";
    EXPECT_EQ(Receive(names, good), 0);
    EXPECT_EQ(names.out.value, (std::vector<std::string>{"General", ""}));
    ExpectSturdy<CReqConfigGetMemberNames>(good);
}
