#include "ktprotocolstack/files/RecordFileInfo.h"

#include <gtest/gtest.h>

#include <cstring>
#include <vector>

#include "Utils/EventNames.h"
#include "Utils/Time.h"

using namespace kt::files;

namespace {

QX_NetTime At(unsigned int hour, unsigned int minute, unsigned int second = 0)
{
    return {2024, 6, 30, hour, minute, second};
}

MediaFileInfo File(const std::vector<const char*>& events = {})
{
    MediaFileInfo file{};
    file.byFileType = 2;
    file.stuStartTime = At(10, 0);
    file.stuEndTime = At(10, 30);
    for (const char* event : events) file.nEventCodes[file.nEventNum++] = Qorlix::Utils::GetRuleTypeByName(event);
    return file;
}

}  // namespace

TEST(RecordFileInfo, Types)
{
    constexpr int kMarked = 2, kCard = 14;
    const struct
    {
        std::vector<const char*> events;
        int flag;
        int type;
    } cases[] = {
        {{}, 0, 0},
        {{}, kCard, 0},
        {{"Common"}, kMarked, 5},
        {{"Common", "VideoMotion", "AlarmLocal"}, 0, 2},
        {{"AlarmIPC"}, 0, 1},
        {{"AlarmLocal"}, 0, 1},
        {{"Pos"}, 0, 19},
        {{"VideoMotion"}, kCard, 3},
    };
    MediaFileInfo file;
    for (const auto& c : cases) {
        file = File(c.events);
        file.nFlags[file.nFlagNum++] = c.flag;
        EXPECT_EQ(GetRecordFileType(file), c.type);
        EXPECT_EQ(IsMarkedRecordFile(file), c.flag == kMarked);
    }
    file.byFileType = 1;
    EXPECT_EQ(GetRecordFileType(file), 4);
}

TEST(RecordFileInfo, DescribesTheFile)
{
    MediaFileInfo file = File({"VideoMotion"});
    memset(file.szFilePath, 'x', 200);
    file.nLength = 2048;
    file.byVideoStream = 1;
    RecordFileInfoEx out{};
    ASSERT_TRUE(FillRecordFileInfo(file, out, At(10, 10), At(10, 20), false, 3));
    EXPECT_EQ(strlen(out.stuInfo.szFileName), 123u);
    EXPECT_EQ(strlen(out.szFilePath), 200u);
    EXPECT_EQ(out.stuInfo.nSize, 2);
    EXPECT_EQ(out.stuInfo.byStream, 0);
    EXPECT_EQ(out.stuInfo.startTime, At(10, 0));
    EXPECT_EQ(out.nEventCodes[0], 284u);
    EXPECT_EQ(out.nEventNum, 1);
    EXPECT_FALSE(FillRecordFileInfo(file, out, At(10, 10), At(10, 20), false, 2));

    file.nLength64 = 1023;
    file.byVideoStream = 0;
    ASSERT_TRUE(FillRecordFileInfo(file, out, At(10, 10), At(10, 20), true, NET_RECORD_TYPE_ALL));
    EXPECT_EQ(out.stuInfo.nSize, 0);
    EXPECT_EQ(out.stuInfo.byStream, 255);
    EXPECT_EQ(out.stuInfo.startTime, At(10, 10));
    EXPECT_EQ(out.stuInfo.endTime, At(10, 20));
}

TEST(RecordFileInfo, KeepsToTheTimeAskedFor)
{
    MediaFileInfo file = File();
    RecordFileInfoEx out{};
    EXPECT_FALSE(FillRecordFileInfo(file, out, At(10, 30, 1), At(11, 0), false, 0));
    EXPECT_TRUE(FillRecordFileInfo(file, out, At(10, 30), At(11, 0), false, 0));
    EXPECT_FALSE(FillRecordFileInfo(file, out, At(10, 30), At(11, 0), true, 0));
    file.byFileType = 1;
    EXPECT_TRUE(FillRecordFileInfo(file, out, At(10, 30), At(11, 0), true, 0));
    file.stuStartTime = At(10, 40);
    EXPECT_FALSE(FillRecordFileInfo(file, out, At(10, 0), At(11, 0), false, 0));
}

TEST(RecordFileInfo, RealUtcTimes)
{
    MediaFileInfo file = File();
    file.bRealUTC = 1;
    file.stuStartTimeRealUTC = At(8, 0);
    file.stuEndTimeRealUTC = At(8, 30);
    RecordFileInfoEx out{};
    ASSERT_TRUE(FillRecordFileInfo(file, out, At(8, 10), At(9, 0), true, 0));
    EXPECT_EQ(out.stuInfo.startTime, QX_NetTime{});
    EXPECT_EQ(out.stuStartTimeRealUTC, At(8, 10));
    EXPECT_EQ(out.stuEndTimeRealUTC, At(8, 30));
    EXPECT_FALSE(FillRecordFileInfo(file, out, At(8, 30), At(9, 0), true, 0));
    file.bRealUTC = 2;
    EXPECT_FALSE(FillRecordFileInfo(file, out, At(8, 10), At(9, 0), false, 0));
}

TEST(RecordFileInfo, SortsByStart)
{
    RecordFileInfoEx records[3]{};
    for (const int i : {0, 2}) records[i].stuInfo.startTime = records[i].stuStartTimeRealUTC = At(10, 5);
    records[1].stuInfo.startTime = records[1].stuStartTimeRealUTC = At(10, 0);
    std::list<RecordFileInfo*> files{&records[0].stuInfo, &records[1].stuInfo, &records[2].stuInfo};
    std::list<RecordFileInfoEx*> filesEx{records, records + 1, records + 2};
    SortRecordFilesByStartTime(files);
    SortRecordFilesExByRealStartTime(filesEx);
    EXPECT_EQ(files, (std::list<RecordFileInfo*>{&records[1].stuInfo, &records[0].stuInfo, &records[2].stuInfo}));
    EXPECT_EQ(filesEx, (std::list<RecordFileInfoEx*>{records + 1, records, records + 2}));
}
