#include "ktprotocolstack/face/FaceDbPerson.h"

#include "tests/Echo.h"
#include "tests/Json/Parse.h"

using namespace kt;
using namespace kt::face;

namespace {

template <class T>
Value Written(const T& record)
{
    Value value;
    Write(value, record);
    return value;
}

TEST(FaceDbPerson, CopiesAllThatTravels)
{
    Echo echo;
    Io io(echo);
    FaceMatchCandidate from{}, to{}, plain{};
    Convert(io, from);
    EXPECT_TRUE(CopyFaceMatchCandidate(&from, &to) && CopyFaceCandidateInfo(&from, &plain));
    EXPECT_EQ(Written(to), Written(from));
    EXPECT_EQ(Written(plain), Written(from));
    EXPECT_FALSE(CopyFaceMatchCandidate(nullptr, &to) || CopyFaceCandidateInfo(&from, nullptr));

    FaceMatchCandidateEx fromEx{}, toEx{}, core{};
    Convert(io, fromEx);
    EXPECT_TRUE(CopyFaceMatchCandidateEx(&fromEx, &toEx) && CopyFaceCandidateInfoExCore(&fromEx, &core));
    EXPECT_EQ(Written(toEx), Written(fromEx));
    fromEx.stuTimeRealUTC = {};
    EXPECT_EQ(Written(core), Written(fromEx));
}

TEST(FaceDbPerson, CopiesIntoTheTargetsRoom)
{
    PersonTexts mine{}, theirs{.szGroupID = "kept"};
    auto from = MakeRecord<FaceDbPersonInfo>();
    FaceDbPersonInfo to{};
    mine.LendTo(*from);
    theirs.LendTo(to);
    Read(Parse(R"({"Comment":"a guest","GroupID":"7","GroupName":"x","Image":[{"FilePath":"/a.jpg","IsDetected":5},
        {"FilePath":"/b.jpg","IsDetected":true}]})"),
         *from);
    from->wImageNum = 100;
    from->byGroupIDSize = 0;
    to.byCommentSize = 4;
    to.szGroupName = nullptr;
    to.stuImages[1].nFilePathLength = 1;
    EXPECT_TRUE(CopyFaceDbPersonInfo(from.get(), &to));
    from.reset();
    EXPECT_STREQ(theirs.szComment, "a g");
    EXPECT_STREQ(theirs.szGroupID, "kept");
    EXPECT_EQ(to.wImageNum, 48);
    EXPECT_STREQ(to.stuImages[0].szFilePath.get(), "/a.jpg");
    EXPECT_STREQ(to.stuImages[1].szFilePath.get(), "");
    EXPECT_EQ(to.stuImages[0].bIsDetected, 0);
    EXPECT_EQ(to.stuImages[1].bIsDetected, 1);

    FaceDbPasserbyInfo seen{.dwOccurrenceNumber = 3}, kept{};
    FaceDbExamineeInfo sat{.szExamineeNumber = "5"}, keptToo{};
    FaceDbPersonInfoEx fromEx{}, toEx{};
    fromEx.pstuPasserbyInfo = &seen;
    fromEx.pstuExamineeInfo = &sat;
    EXPECT_TRUE(CopyFaceDbPersonInfoEx(&fromEx, &toEx));
    EXPECT_EQ(toEx.pstuPasserbyInfo, nullptr);
    toEx.pstuPasserbyInfo = &kept;
    toEx.pstuExamineeInfo = &keptToo;
    EXPECT_TRUE(CopyFaceDbPersonInfoEx(&fromEx, &toEx));
    EXPECT_EQ(kept.dwOccurrenceNumber, 3u);
    EXPECT_STREQ(keptToo.szExamineeNumber, "5");
}

}  // namespace
