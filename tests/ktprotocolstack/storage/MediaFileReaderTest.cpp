#include "ktprotocolstack/storage/MediaFileReader.h"

#include <gtest/gtest.h>

#include "tests/Exchange.h"

using namespace kt::storage;

TEST(MediaFileReader, FollowsAReader)
{
    CReqFileReader reader;
    const std::string answer = R"({"result":true,"params":{"port":9000,"authInfo":"a","SID":4}})";
    EXPECT_EQ(TextOf(reader), "");
    EXPECT_EQ(Receive(reader, answer), 0);
    EXPECT_EQ(reader.m_stStream.nPort, 0u);

    reader.requestType = CReqFileReader::kFollow;
    EXPECT_EQ(reader.Deserialize(nullptr, 0), 0);
    EXPECT_EQ(Receive(reader, "no JSON"), 0);
    EXPECT_EQ(Receive(reader, answer), 1);
    EXPECT_EQ(reader.GetResult(), 1);
    EXPECT_EQ(reader.GetResultState(), 0);
    EXPECT_EQ(Receive(reader, R"({"result":false,"params":{"port":1}})"), 1);
    EXPECT_EQ(reader.GetResult(), 0);
    EXPECT_EQ(reader.m_stStream.nPort, 9000u);
    EXPECT_EQ(Receive(reader, R"({"result":true,"params":{"authInfo":"b"}})"), 1);
    EXPECT_EQ(reader.m_stStream.nPort, 0u);
    EXPECT_EQ(reader.m_stStream.strAuthInfo, "b");
}

TEST(MediaFileReader, TellsItsProgress)
{
    CReqFileReader reader;
    reader.requestType = CReqFileReader::kFollow;
    const auto notify = [&](const char* method, const char* process) {
        EXPECT_EQ(
            Receive(reader, std::string(R"({"method":")") + method + R"(","params":{"process":)" + process + "}}"), 1);
    };
    notify("client.notifyOther", R"({"Type":9})");
    EXPECT_EQ(reader.GetResultState(), -1);
    notify("client.notifyMediaFileReaderStream",
           R"({"Type":1,"Position":2,"filePath":"f","Length":4294967297,"ConditionID":3})");
    EXPECT_EQ(reader.GetResultState(), 1);
    const FileReaderProcessInfo& process = reader.m_stProcess;
    EXPECT_EQ(process.nType, 1);
    EXPECT_EQ(process.strFilePath, "f");
    EXPECT_EQ(process.nLength, 1);
    EXPECT_EQ(process.nConditionID, 3);
    notify("CLIENT.NOTIFYMEDIAFILEREADERSTREAMNEW", R"({"Position":5,"Length":10.5,"ConditionID":"10"})");
    EXPECT_EQ(process.nPosition, 5);
    EXPECT_EQ(process.strFilePath, "");
    EXPECT_EQ(process.nLength, 0);
    EXPECT_EQ(process.nConditionID, 0);
}
