#include "ktprotocolstack/base/Geometry.h"

#include <gtest/gtest.h>

#include "tests/Echo.h"
#include "tests/ktprotocolstack/base/Through.h"

using namespace kt;

namespace {

struct Shapes
{
    Rect stuRect;
    LongRect stuLong;
    ShortRect stuShort;
    Point stuPoint;
    ShortPoint stuShortPoint;
    UShortPoint stuUShortPoint;
    UIntPair stuPair;
    PtzPosition stuPosition;
    Color stuColor;
    SizedRect stuSizedRect;
    SizedColor stuSizedColor;
    uint32_t dwColor;
    int32_t nRegionNum;
    ShortPoint stuRegion[4];
    int32_t nInPlace;
    ShortPoint stuInPlace[4];
};
void Fields(Io& io, Shapes& r)
{
    io("rect", r.stuRect)("long", r.stuLong)("short", r.stuShort)("point", r.stuPoint)("sp", r.stuShortPoint);
    io("up", r.stuUShortPoint)("pair", r.stuPair)("ptz", r.stuPosition)("color", r.stuColor);
    io("sr", r.stuSizedRect)("sc", r.stuSizedColor)("bytes", ColorBytes{r.dwColor});
    io("region", Points{r.nRegionNum, r.stuRegion})("inPlace", Points{r.nInPlace, r.stuInPlace, InPlace});
}

}  // namespace

TEST(Geometry, EveryMemberComesBack)
{
    EXPECT_TRUE(Echo::Of<Shapes>());
}

TEST(Geometry, TakesOnlyArraysOfTheRightLength)
{
    const Rect rect{9, 8, 7, 6};
    EXPECT_EQ(Through<Rect>("[1,2,3,4]", rect), "[ 1, 2, 3, 4 ]");
    EXPECT_EQ(Through<Rect>("[1,2,3]", rect), "[ 9, 8, 7, 6 ]");
    EXPECT_EQ(Through<Rect>("[1,2,3,4,5]", rect), "[ 9, 8, 7, 6 ]");
    EXPECT_EQ(Through<Rect>("null", rect), "[ 9, 8, 7, 6 ]");
    EXPECT_EQ(Through<LongRect>("[1,-2,3,4]"), "[ 1, -2, 3, 4 ]");
    EXPECT_EQ(Through<LongRect>("[1,2,3]", {9, 8, 7, 6}), "[ 0, 0, 0, 0 ]");
    EXPECT_EQ(Through<ShortRect>("[1,-2,65535,4]"), "[ 1, 0, 65535, 4 ]");
    EXPECT_EQ(Through<ShortRect>("5", {9, 8, 7, 6}), "[ 0, 0, 0, 0 ]");
    EXPECT_EQ(Through<ShortPoint>("[-1,65537]"), "[ -1, 1 ]");
    EXPECT_EQ(Through<UIntPair>("[-1,4294967295]"), "[ 0, 4294967295 ]");
    EXPECT_EQ(Through<PtzPosition>("[10,20]", {1, 2, 3}), "[ 1, 2, 3 ]");

    SizedColor color{16, {}};
    EXPECT_FALSE(GetJsonSizedColor(Parse("[1,2,3,4]"), &color));
    EXPECT_EQ(color.stuColor.nRed, 0);
    color.dwSize = sizeof color;
    EXPECT_TRUE(GetJsonSizedColor(Parse("[1,2,3,4]"), &color));
    EXPECT_EQ(color.stuColor.nAlpha, 4);
}

TEST(Geometry, ReadsRegionsAndColours)
{
    Shapes shapes{};
    Read(Parse(R"({"bytes":[48,32,272,255],"region":[[1,2],[3],null,[5,6,7],[8,9]],"inPlace":[[1,2],[3],null,[5,6]]})"),
         shapes);
    EXPECT_EQ(shapes.dwColor, 0xff102030u);
    EXPECT_EQ(shapes.nRegionNum, 2);
    EXPECT_EQ(shapes.stuRegion[1].nY, 6);
    EXPECT_EQ(shapes.nInPlace, 2);
    EXPECT_EQ(shapes.stuInPlace[3].nX, 5);
    Value value;
    Write(value, shapes);
    EXPECT_EQ(value["bytes"], Parse("[48,32,16,255]"));
    EXPECT_EQ(value["region"], Parse("[[1,2],[5,6]]"));
}
