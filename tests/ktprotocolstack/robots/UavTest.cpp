/*
 * Checks how UAV requests and reports are turned into binary frames and back. A frame is six
 * header bytes, a payload and two checksum bytes, so offsets of 6 and lengths of payload plus 8
 * recur in the tests. Frame builds one by hand, and Reported passes it through a notification to
 * see which record comes out. Frames goes the other way and takes the bytes that a request has
 * prepared. Requests that carry a list must be turned into text first, since this also makes their
 * bytes.
 */
#include <cmath>

#include "ktprotocolstack/robots/UavMission.h"
#include "ktprotocolstack/robots/UavNoFlyZones.h"
#include "ktprotocolstack/robots/UavParams.h"
#include "ktprotocolstack/robots/UavRallyPoints.h"
#include "tests/ktprotocolstack/Logged.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt::robots;
using Type = UavCommandType;
using Places = std::vector<size_t>;

static std::string Hex(const std::string& bytes)
{
    std::string text;
    // The loop variable is unsigned because a plain char may be signed. 0xA8 would then reach the
    // format as a negative int, print as FFFFFFA8 and be cut to FF.
    for (unsigned char c : bytes) {
        char two[3];
        std::snprintf(two, sizeof(two), "%02X", c);
        text += two;
    }
    return text;
}

// TextOf is called for its effect and not its result: it makes the request build its frames from
// what is in it now. The length is passed on because frames hold zero bytes, which would end a
// plain C string.
template <class R>
static std::string Frames(R& request)
{
    TextOf(request);
    return {request.GetSendData(), size_t(request.GetSendDataLen())};
}

// The payload is filled before Pack, since the checksum covers it. A length above 255 does not fit
// the length byte and gives an empty string.
static std::string Frame(int id, int length, const std::function<void(UavPayload&)>& fill = nullptr)
{
    CUAVMessagePacker packer(id, length);
    if (fill) fill(packer.GetPayload());
    packer.Pack();
    return std::string(packer.GetFrame());
}

TEST(Uav, FramesHaveChecksums)
{
    // 0x6F91 is the known check value of this checksum for the digits 1 to 9. A variant that
    // inverts the result at the end would give 0x906E.
    CUAVCrc crc;
    for (const char digit : std::string("123456789")) crc.Accumulate(unsigned(digit));
    EXPECT_EQ(crc.GetValue(), 0x6F91);
    // Without a payload there are eight bytes: start FE, length 00, sequence 00, system FF,
    // component 03, message FD, and the checksum A8 8E.
    EXPECT_EQ(Hex(Frame(253, 0)), "FE0000FF03FDA88E");
    EXPECT_EQ(Frame(10, 255).size(), 263u);
    EXPECT_EQ(Frame(10, 256), "");

    const std::string good = Frame(76, 33);
    CUAVMessageParser parser(good.data(), int(good.size()));
    ASSERT_TRUE(parser.Parse());
    const UAV_PROTOCOL& header = parser.GetProtocol();
    EXPECT_EQ((std::vector{header.nLength, header.nSequence, header.nSystemID, header.nComponentID, header.nMessageID}),
              (std::vector{33, 0, 255, 3, 76}));
    const auto parse = [](const std::string& frame) {
        return CUAVMessageParser(frame.data(), int(frame.size())).Parse();
    };
    // The size has to match the length in the header exactly. One byte too many is refused, and so
    // are a bare header and a piece shorter than a header.
    EXPECT_FALSE(parse(good + "x"));
    EXPECT_FALSE(parse(good.substr(0, 6)));
    EXPECT_FALSE(parse(good.substr(0, 5)));
    // One bit is flipped in each of the 41 bytes in turn, so the start byte, the header, the
    // payload and the checksum itself are all shown to matter.
    for (size_t i = 0; i < good.size(); ++i) {
        std::string bad = good;
        bad[i] ^= 4;
        EXPECT_FALSE(parse(bad)) << i;
    }
}

// SetParam builds the frame at once, so the bytes of a command can be read here without making its
// text first.
TEST(Uav, SendsCommands)
{
    CReqUAVCommand home(Type::ReturnToLaunch);
    ASSERT_TRUE(home.SetParam(UAV_COMMAND_PARAM{1, 1, 0, 0, {}}));
    EXPECT_EQ(Sent(home), R"(uavService.command { "length" : 41 })");
    // After the header come 28 zero bytes for seven float parameters, then command 20 as 14 00,
    // the target 01 01, the confirmation 00 and the checksum.
    EXPECT_EQ(Hex({home.GetSendData(), 41}), "FE2100FF034C" + std::string(56, '0') +
                                                 "140001010002"
                                                 "01");
    EXPECT_EQ(Receive(home, R"({"result":true})"), 0);

    struct Case
    {
        Type type;
        UAV_COMMAND_PARAM param;
        // Hex of the payload alone, without header and checksum.
        const char* payload;
    };
    // Gives a value as a float. A bare number in braces gives the integer n instead, and the
    // command type decides which of the two it reads.
    const auto f = [](float value) { return UavValue{.f = value}; };
    // Mode 105 is sent as custom mode 5, and 250, which has none, as 0. Mount angles go out in
    // hundredths and are cut, so 12.345 becomes 1234 (D2 04). The second angle, -90, becomes -9000
    // and lands in the third place. An angle that is too large is held at 7FFFFFFF, and NaN
    // becomes 0. GuidedGoto and Waypoint share one layout and command 16, but the byte before the
    // last is 2 for the first and 0 for the second. The integer 5 of the waypoint travels as the
    // float 5.0.
    const Case cases[] = {
        {Type::MountConfigure, {1, 2, 0, 0, {{3}}}, "010203"},
        {Type::SetMode, {1, 2, 0, 0, {{105}}}, "050000000101"},
        {Type::SetMode, {1, 2, 0, 0, {{250}}}, "000000000101"},
        {Type::DoMountControl, {1, 2, 0, 0, {f(12.345f), f(-90)}}, "D204000000000000D8DCFFFF010200"},
        {Type::DoMountControl, {1, 2, 0, 0, {f(1e9f), f(NAN)}}, "FFFFFF7F0000000000000000010200"},
        {Type::GuidedGoto,
         {1, 1, 0, 0, {f(1), f(2), f(3)}},
         "000000000000000000000000000000000000803F0000004000004040000010000101030201"},
        {Type::Waypoint,
         {1, 1, 0, 0, {{5}, f(1), f(1), f(2), f(3)}},
         "0000A0400000803F00000000000000000000803F0000004000004040000010000101030001"},
    };
    for (const Case& row : cases) {
        CReqUAVCommand request(row.type);
        ASSERT_TRUE(request.SetParam(row.param)) << int(row.type);
        const std::string frame(request.GetSendData(), size_t(request.GetSendDataLen()));
        // Starting at 6 skips the header, and taking 8 off the size leaves out the checksum as
        // well.
        EXPECT_EQ(Hex(frame.substr(6, frame.size() - 8)), row.payload) << int(row.type);
    }

    CReqUAVCommand channels(Type::RcOverride), heartbeat(Type::Heartbeat), none(Type{99});
    // Eighteen channels of 16 bits fill 36 bytes, so the last one starts at 34 of the payload, low
    // byte first. The target 1, 2 follows the channels, although the record could be read as
    // having it anywhere.
    UAV_RC_OVERRIDE_PARAM rc{{}, 1, 2};
    rc.wChannels[17] = 0x1234;
    EXPECT_TRUE(channels.SetParam(rc));
    EXPECT_EQ(Hex({channels.GetSendData() + 6 + 34, 4}), "34120102");
    EXPECT_TRUE(heartbeat.SetParam(UAV_HEARTBEAT_PARAM{1, 200, 3, 4, 5, 6}));
    // The first number takes four bytes and the other five take one each, so 200 appears as C8.
    EXPECT_EQ(Hex({heartbeat.GetSendData() + 6, 9}), "01000000C803040506");
    // A type that is not known refuses its parameters, and a known type refuses those of another
    // kind.
    EXPECT_FALSE(none.SetParam(UAV_COMMAND_PARAM{}));
    EXPECT_FALSE(heartbeat.SetParam(rc));
}

TEST(Uav, TranslatesCommandsBothWays)
{
    EXPECT_EQ(ConvertCommandToType(22), Type::TakeOff);
    EXPECT_EQ(ConvertCommandToType(248), Type{10});
    // A number without a type becomes Unknown; the conversion has no other way to report it.
    EXPECT_EQ(ConvertCommandToType(246), Type::Unknown);
    EXPECT_EQ(ConvertCommandToType(199), Type{37});

    struct Case
    {
        Type type;
        int command;
        // In the order of the record, which differs from the order on the wire.
        std::vector<UavValue> values;
        // The floats on the wire. Places beyond the end of this list must be 0.
        std::vector<float> params;
        std::vector<UavValue> back;  // when they change
    };
    const auto f = [](float value) { return UavValue{.f = value}; };
    // TakeOff puts its second value in parameter 3 and leaves 1 and 2 at zero. The third value of
    // ImageStartCapture is translated: 5 is sent as 0.3 and read back as 5, but 7 is sent as -1
    // and read back as 255. GuidedEnable sends 2 as 0.4, which is read back as 0. In LoadControl
    // the first value decides about the rest: 1 puts a float in parameter 2, 7 sends two more
    // integers, 3 drops the 8 behind it, and 9 is sent as it is but read back as 0.
    const Case cases[] = {
        {Type::TakeOff, 22, {f(15), f(1), f(2), f(3), f(120)}, {15, 0, 0, 1, 2, 3, 120}, {}},
        {Type::SetHome, 179, {{1}, f(2), f(3), f(4)}, {1, 0, 0, 0, 2, 3, 4}, {}},
        {Type::ImageStartCapture, 2000, {{1}, {2}, {5}, {3}, {4}, {6}}, {1, 2, 0.3f, 3, 4, 6}, {}},
        {Type::ImageStartCapture, 2000, {{0}, {0}, {7}}, {0, 0, -1}, {{0}, {0}, {255}}},
        {Type::GuidedEnable, 92, {{2}}, {0.4f}, {{0}}},
        {Type::SetRoi, 201, {{3}, {4}, {5}}, {3, 4, 5}, {}},
        {Type::LoadControl, 199, {{1}, f(2.5f)}, {1, 0, 2.5f}, {}},
        {Type::LoadControl, 199, {{7}, {8}, {9}}, {7, 8, 9}, {}},
        {Type::LoadControl, 199, {{3}, {8}}, {3}, {{3}}},
        {Type::LoadControl, 199, {{9}}, {9}, {{0}}},
    };
    for (const Case& row : cases) {
        UAV_COMMAND_PARAM param{1, 2, 3, 0, {}};
        std::copy(row.values.begin(), row.values.end(), param.values);
        const UAV_COMMAND_LONG command = CreateUAVCommandByParam(row.type, param).value().Pack();
        EXPECT_EQ(command.nCommand, row.command);
        for (size_t i = 0; i < 7; ++i) EXPECT_EQ(command.fParam[i], i < row.params.size() ? row.params[i] : 0);
        const CUAVCommand received = CreateUAVCommandByLong(command).value();
        EXPECT_EQ(received.GetType(), row.type);
        const UAV_COMMAND_PARAM& back = received.GetParam();
        // The row with LoadControl 3 needs its own back, though the 3 itself does not change,
        // because the dropped 8 would be expected otherwise.
        const std::vector<UavValue>& wanted = row.back.empty() ? row.values : row.back;
        for (size_t i = 0; i < wanted.size(); ++i) EXPECT_EQ(back.values[i].n, wanted[i].n) << row.command << " " << i;
    }
    // The known types are 0 to 37 without 14, 33 and 34, and the loop runs past both ends. Two
    // types with the same command number would fail here, since a number turns back into one type.
    for (int type = -1; type <= 40; ++type) {
        const std::optional<CUAVCommand> command = CreateUAVCommand(Type{type});
        ASSERT_EQ(bool(command), type >= 0 && type <= 37 && type != 14 && type != 33 && type != 34) << type;
        EXPECT_TRUE(!command || ConvertCommandToType(command->Pack().nCommand) == Type{type}) << type;
    }
    // An 8 in the first parameter makes the reading fail, unlike the 9 above, which is accepted
    // and becomes 0.
    EXPECT_FALSE(CUAVCmdLoadControl().Unpack({{8}, 199, 1, 1, 0}));

    // Sends a float through the first waypoint parameter, which the record holds as an integer. It
    // is cut toward zero, NaN becomes 0, and a number out of range is held at the limit. A plain
    // cast would be undefined for the last two.
    const auto integer = [](float value) {
        CUAVCmdWaypoint waypoint;
        waypoint.Unpack({{value}, 16, 0, 0, 0});
        return waypoint.GetParam().values[0].n;
    };
    EXPECT_EQ(integer(2.9f), 2);
    EXPECT_EQ(integer(-2.9f), -2);
    EXPECT_EQ(integer(NAN), 0);
    EXPECT_EQ(integer(1e20f), INT32_MAX);
}

// Makes the two calls in their order: the JSON that names the method, then the bytes. The JSON
// says length 9 for frames of any size, so reading goes by the size passed with the bytes. EXPECT
// is used because ASSERT cannot leave a function that returns a value.
template <class T>
static T Reported(int32_t type, const std::string& frame)
{
    CReqNotifyUAVInfo notification;
    EXPECT_EQ(Receive(notification, R"({"method":"client.notifyUAVInfo","params":{"length":9}})"), 0);
    EXPECT_TRUE(notification.ParseNotifyData(frame.data(), int(frame.size())));
    const NET_UAV_INFO& info = notification.GetUAVInfo();
    EXPECT_EQ(info.emType, UavInfoType{type});
    // The cast below relies on the record being a T, and the type and size are what can be checked
    // of that.
    EXPECT_EQ(size_t(info.nInfoSize), sizeof(T));
    // The record is copied so that the result outlives the notification. Without a record the
    // caller gets an empty T.
    return info.pInfo ? *static_cast<const T*>(info.pInfo) : T{};
}

// The record's numbers, one behind the other.
template <class T, class Number = int32_t>
static std::vector<Number> Numbers(const T& record)
{
    // The size of the record must be a multiple of the size of Number, because the copy takes the
    // whole record while the division rounds down.
    std::vector<Number> numbers(sizeof record / sizeof(Number));
    std::memcpy(numbers.data(), &record, sizeof record);
    return numbers;
}

// Different numbers are put in neighbouring places, so that a field read from the wrong offset or
// with the wrong sign shows up.
TEST(Uav, ReadsReportsByTheirPlaces)
{
    // The record has another order than the wire: the numbers at 20, 24, 29, 22, 26 and 28 follow
    // each other. The 35000 is read as signed and becomes 35000 - 65536 = -30536, while the byte
    // 200 stays 200.
    const auto raw = Reported<NET_UAV_GPS_RAW>(9, Frame(24, 30, [](UavPayload& at) {
                                                   at.Put(20, int16_t(1));
                                                   at.Put(22, int16_t(2));
                                                   at.Put(24, int16_t(-3));
                                                   at.Put(26, uint16_t(35000));
                                                   at.Put(28, uint8_t(4));
                                                   at.Put(29, uint8_t(200));
                                               }));
    EXPECT_EQ(Numbers(raw), (std::vector{1, -3, 200, 2, -30536, 4}));

    // The payload is a count and five lists of 20 bytes, and the record groups them by satellite,
    // which makes 1 + 20 * 5 = 101 numbers. The first and last byte of each list are set. The
    // second list comes first in each group, as 0 or 1: 2 gives 1 and 201 gives 0. The other bytes
    // are signed, so 200 becomes -56. The last satellite is filled although the count is 2.
    auto satellites = Numbers(Reported<NET_UAV_GPS_STATUS>(3, Frame(25, 101, [](UavPayload& at) {
                                                               at.Put(0, uint8_t(2));
                                                               for (size_t i = 0; i < 5; ++i) {
                                                                   at.Put(1 + 20 * i, uint8_t(i + 1));
                                                                   at.Put(20 + 20 * i, uint8_t(i + 200));
                                                               }
                                                           })));
    ASSERT_EQ(satellites.size(), 101u);
    EXPECT_EQ(std::vector(satellites.begin(), satellites.begin() + 6), (std::vector{2, 1, 1, 3, 4, 5}));
    EXPECT_EQ(std::vector(satellites.end() - 5, satellites.end()), (std::vector{0, -56, -54, -53, -52}));

    // The next three reports keep their numbers unsigned, so 200, 65535 and 40000 must not turn
    // negative.
    const auto channels =
        Reported<NET_UAV_RC_CHANNELS>(5, Frame(65, 42, [](UavPayload& at) { at.Put(41, uint8_t(200)); }));
    EXPECT_EQ(channels.nSignalStrength, 200);
    const auto reached =
        Reported<NET_UAV_MISSION_REACHED>(14, Frame(46, 2, [](UavPayload& at) { at.Put(0, uint16_t(65535)); }));
    EXPECT_EQ(reached.nSeq, 65535);
    const auto done = Reported<NET_UAV_COMMAND_ACK>(15, Frame(77, 3, [](UavPayload& at) {
                                                        at.Put(0, uint16_t(40000));
                                                        at.Put(2, uint8_t(4));
                                                    }));
    EXPECT_TRUE(done.wCommand == 40000 && done.nResult == 4);

    // The float at 0 has no place in the record, which begins with the one at 4.
    const auto flight = Reported<NET_UAV_VFR_HUD>(6, Frame(74, 20, [](UavPayload& at) {
                                                      for (size_t i = 0; i < 4; ++i) at.Put(4 * i, float(i));
                                                  }));
    EXPECT_EQ((Numbers<NET_UAV_VFR_HUD, float>(flight)), (std::vector{1.f, 2.f, 3.f}));
    // Degrees are sent times 10000000. The height is divided by ten and cut toward zero, so -15
    // gives -1. Of the floats, places 3 to 5 are the position and 10 to 12 the approach; 6 to 9
    // are passed over.
    const auto home = Reported<NET_UAV_HOME_POSITION>(13, Frame(242, 52, [](UavPayload& at) {
                                                          at.Put(0, 300000000);
                                                          at.Put(4, -150000000);
                                                          at.Put(8, -15);
                                                          for (size_t i = 3; i < 13; ++i) at.Put(4 * i, float(i));
                                                      }));
    EXPECT_TRUE(home.fLatitude == 30 && home.fLongitude == -15 && home.nAltitude == -1);
    EXPECT_EQ((Numbers<float[3], float>(home.fPosition)), (std::vector{3.f, 4.f, 5.f}));
    EXPECT_EQ((Numbers<float[3], float>(home.fApproach)), (std::vector{10.f, 11.f, 12.f}));
}

TEST(Uav, ReadsReports)
{
    // The byte 0x82 has two bits set, which are read as bArmed and bTest, while bAuto stays off.
    const auto beat = [](uint8_t vehicle, int32_t mode) {
        return Reported<NET_UAV_HEARTBEAT>(1, Frame(0, 9, [=](UavPayload& at) {
                                               at.Put(0, mode);
                                               at.Put(4, vehicle);
                                               at.Put(6, uint8_t(0x82));
                                           }));
    };
    // Custom mode 5 of vehicle type 2 becomes 105. A mode or a vehicle type that is not known
    // becomes 0.
    EXPECT_EQ(beat(2, 5).emFlightMode, 105);
    EXPECT_EQ(beat(2, 14).emFlightMode, 0);
    EXPECT_EQ(beat(40, 1).emVehicleType, 0);
    EXPECT_TRUE(beat(2, 5).bArmed && beat(2, 5).bTest && !beat(2, 5).bAuto);
    EXPECT_EQ(ConvertFlightModeToCustomMode(105), 5);
    // A payload shorter than the message is accepted, and the fields it does not reach read as 0.
    EXPECT_EQ(Reported<NET_UAV_HEARTBEAT>(1, Frame(0, 0)).emSystemStatus, 0);

    // The first mask has bits 0 and 31, so two sensors are listed, and the second mask tells which
    // are enabled. Sensors are numbered from 1, which makes bit 31 sensor 32.
    const auto status = Reported<NET_UAV_SYS_STATUS>(2, Frame(1, 31, [](UavPayload& at) {
                                                         at.Put(0, 0x80000001u);
                                                         at.Put(4, 0x80000000u);
                                                         at.Put(26, uint16_t(7));
                                                     }));
    EXPECT_EQ(status.nSensorCount, 2);
    EXPECT_EQ(status.stuSensors[0].bEnabled, 0);
    EXPECT_EQ(status.stuSensors[1].nSensor, 32);
    EXPECT_EQ(status.stuSensors[1].bEnabled, 1);
    EXPECT_EQ(status.nErrorsA, 7);

    // The wire has microseconds and the record seconds. The factor is uint64_t because the product
    // does not fit an int.
    const auto time =
        Reported<NET_UAV_SYS_TIME>(10, Frame(2, 12, [](UavPayload& at) { at.Put(0, uint64_t(1700000000) * 1000000); }));
    EXPECT_EQ(time.stuTime.nYear, 2023);
    EXPECT_EQ(time.stuTime.nUTC, 1700000000);

    // Radians become degrees, so pi gives 180, compared with the tolerance for floats.
    const auto attitude = Reported<NET_UAV_ATTITUDE>(4, Frame(30, 28, [](UavPayload& at) { at.Put(4, 3.14159265f); }));
    EXPECT_FLOAT_EQ(attitude.fRoll, 180);

    const auto position = Reported<NET_UAV_GLOBAL_POSITION>(8, Frame(33, 28, [](UavPayload& at) {
                                                                at.Put(4, 300000000);
                                                                at.Put(12, -15);
                                                            }));
    EXPECT_EQ(position.fLatitude, 30);
    EXPECT_EQ(position.nAltitude, -1);

    // Fifty characters fill the field with no zero at the end, so the record has to add its own. A
    // severity of 9 is not known and becomes 0.
    const auto text = Reported<NET_UAV_STATUSTEXT>(7, Frame(253, 51, [](UavPayload& at) {
                                                       at.bytes[0] = 9;
                                                       std::memset(at.bytes + 1, 'x', 50);
                                                   }));
    EXPECT_EQ(text.emSeverity, 0);
    EXPECT_EQ(text.szText, std::string(50, 'x'));
    EXPECT_STREQ(Reported<NET_UAV_STATUSTEXT>(7, Frame(253, 0)).szText, "");

    // The sign depends on the place: the same two bytes FF FF are 65535 at 40 and -1 at 42.
    const auto battery = Reported<NET_UAV_BATTERY_STATUS>(16, Frame(147, 51, [](UavPayload& at) {
                                                              at.Put(40, uint16_t(65535));
                                                              at.Put(42, int16_t(-1));
                                                              at.bytes[50] = 200;
                                                          }));
    EXPECT_EQ(battery.nValues[18], 65535);
    EXPECT_EQ(battery.nValues[19], -1);
    EXPECT_EQ(battery.nValues[24], 200);

    // Hundredths again, and the first angle comes from the number at 4, not from the one at 0.
    const auto mount = Reported<NET_UAV_MOUNT_STATUS>(12, Frame(158, 16, [](UavPayload& at) { at.Put(4, 150); }));
    EXPECT_EQ(mount.fAngles[0], 1.5f);

    // What is damaged or not known leaves the last report as it was.
    CReqNotifyUAVInfo notification;
    const std::string first = Frame(42, 2, [](UavPayload& at) { at.Put(0, uint16_t(3)); }), rally = Frame(175, 19);
    std::string damaged = first;
    damaged[6] ^= 1;
    EXPECT_TRUE(notification.ParseNotifyData(first.data(), int(first.size())));
    for (const std::string& bad : {damaged, Frame(3, 2)})
        EXPECT_FALSE(notification.ParseNotifyData(bad.data(), int(bad.size())));
    EXPECT_FALSE(notification.ParseNotifyData(nullptr, 3));
    EXPECT_EQ(notification.GetUAVInfo().As<CUAVMissonCurrent>()->nSeq, 3);
    // As gives a null pointer when the last report is of another type, so it has to be checked
    // before use.
    EXPECT_EQ(notification.GetUAVInfo().As<CUAVMissonReached>(), nullptr);
    // A frame of this kind is accepted but has no record here, so pInfo becomes null and the
    // earlier report is gone.
    EXPECT_TRUE(notification.ParseNotifyData(rally.data(), int(rally.size())));
    EXPECT_EQ(notification.GetUAVInfo().pInfo, nullptr);
    EXPECT_NE(Receive(notification, R"({"method":"client.notifyOther"})"), 0);
}

TEST(Uav, CarriesMissions)
{
    CReqWriteUAVMission write;
    // Each step takes 37 + 8 = 45 bytes, so two make 90. The confirmation 5 has no place in a
    // mission step and is read back as 0.
    write.in = {{0, 1, 7, Type::TakeOff, {1, 1, 5, 0, {{.f = 15}}}}, {1, 1, 8, Type::Waypoint, {1, 1, 0, 0, {{4}}}}};
    EXPECT_EQ(Sent(write), R"(uavMission.writeWaypoints { "length" : 90 })");
    EXPECT_EQ(Receive(write, R"({"result":true})"), 0);
    // Byte 34 of the payload tells how the height is counted; a new step gets 3.
    EXPECT_EQ(write.GetSendData()[6 + 34], 3);

    CReqReadUAVMission read;
    EXPECT_EQ(Sent(read), "uavMission.readWaypoints null");
    EXPECT_TRUE(read.ParseAnswerData(write.GetSendData(), 90));
    ASSERT_EQ(read.out.size(), 2u);
    EXPECT_EQ(read.out[0].nSeq, 7);
    EXPECT_EQ(read.out[0].stParam.values[0].f, 15);
    EXPECT_EQ(read.out[0].stParam.nConfirmation, 0);
    EXPECT_EQ(read.out[1].nType, Type::Waypoint);
    EXPECT_EQ(read.out[1].stParam.values[0].n, 4);

    // A waypoint that is sent back counts its height as before, and keeps what the record does not show.
    UAV_MISSION_ITEM item{{2.5f, 3, 4, 5, 6, 7, 100}, 9, 16, 1, 1, 0, 0, 1};
    const std::string absolute = PackUavRecord(item);
    ASSERT_TRUE(read.ParseAnswerData(absolute.data(), 45));
    CReqWriteUAVMission back;
    back.in = read.out;
    TextOf(back);
    EXPECT_EQ(std::string(back.GetSendData(), 45), absolute);
    // A changed value replaces its own parameter, values[4] being parameter 6, and the others stay
    // as they were received. TextOf has to run again to rebuild the bytes.
    back.in[0].stParam.values[4].f = item.fParam[6] = 120;
    TextOf(back);
    EXPECT_EQ(std::string(back.GetSendData(), 45), PackUavRecord(item));

    // A step that is not known, or damaged, keeps its place.
    const std::string unknown = PackUavRecord(UAV_MISSION_ITEM{{}, 1, 246, 1, 1, 3, 0, 1}),
                      good(write.GetSendData(), 45);
    EXPECT_TRUE(read.ParseAnswerData((unknown + good).data(), 90));
    EXPECT_EQ(read.lacking, Places{0});
    // Steps are found by their fixed 45 bytes, so a damaged one does not shift those behind it. It
    // makes the result false, while a step that is merely unknown does not; both are listed in
    // lacking, counted from 0.
    EXPECT_FALSE(read.ParseAnswerData((good + std::string(45, '\0') + good).data(), 135));
    EXPECT_EQ(read.lacking, Places{1});
    ASSERT_EQ(read.out.size(), 3u);
    EXPECT_EQ(read.out[1].nType, Type::Unknown);
    EXPECT_EQ(read.out[2].nSeq, 7);
    EXPECT_EQ(ParseWaypointCount(Parse(R"({"count":4})")), 4);

    // One step that cannot be part of a mission stops the whole request, whereas an empty mission
    // is sent with length 0.
    write.in[1].nType = Type::MountConfigure;
    EXPECT_EQ(TextOf(write), "");
    write.in.clear();
    EXPECT_EQ(Sent(write), R"(uavMission.writeWaypoints { "length" : 0 })");

    CReqNotifyUAVMission progress;
    EXPECT_EQ(Receive(progress, R"({"method":"client.notifyWaypointEvent",
                                    "params":{"State":"Underway","Type":"WP_DOWNLOAD","Index":3,"Count":10}})"),
              0);
    EXPECT_EQ(progress.out.emType, 2);
    EXPECT_EQ(progress.out.emState, 2);
    EXPECT_EQ(progress.out.nCount, 10);
    EXPECT_EQ(progress.out.nIndex, 3);
    EXPECT_NE(Receive(progress, R"({"method":"client.notifyOther"})"), 0);
    ExpectRequests({{Try<CReqRallyDetachPoint>, "uavMission.detach", R"({"SID":7,"proc":3})"},
                    {Try<CReqFenceDetachPoint>, "uavNoFlyZones.detach", R"({"SID":7,"proc":0})"}});
}

TEST(Uav, CarriesParameters)
{
    EXPECT_STREQ(GetUAVParamName(27), "");
    EXPECT_STREQ(GetUAVParamName(-1), "");
    EXPECT_EQ(GetUAVParamIndex("RTL_ALT"), 17);
    // Names are compared with their case.
    EXPECT_EQ(GetUAVParamIndex("rtl_alt"), -1);

    CReqGetUAVParam get;
    // One frame for each name, 20 + 8 = 28 bytes. The name field has 16 bytes, padded with zeros,
    // and WPNAV_LOIT_SPEED fills it with no zero at the end.
    get.in = {1, 2, {UavParamName("FENCE_ACTION"), UavParamName("WPNAV_LOIT_SPEED")}};
    EXPECT_EQ(Sent(get), R"(uavParams.get { "length" : 56 })");
    EXPECT_EQ(std::string(get.GetSendData() + 6, 20), std::string("\0\0\1\2FENCE_ACTION\0\0\0\0", 20));
    EXPECT_EQ(std::string(get.GetSendData() + 28 + 10, 16), "WPNAV_LOIT_SPEED");
    // Four records arrive, but the repeated pair adds nothing to out. Parameter 99 is not known
    // and keeps its place as -1.
    const std::string answer = PackUavRecord(NET_UAV_PARAM{18, 2.5f}) + PackUavRecord(NET_UAV_PARAM{99, 1});
    EXPECT_TRUE(get.ParseAnswerData((answer + answer).data(), 132));
    ASSERT_EQ(get.out.size(), 2u);
    EXPECT_EQ(get.out[0].nParam, 18);
    EXPECT_EQ(get.out[0].fValue, 2.5f);
    EXPECT_EQ(get.out[1].nParam, -1);
    // A negative length is refused before out is touched.
    EXPECT_FALSE(get.ParseAnswerData(answer.data(), -66));
    EXPECT_EQ(get.out.size(), 2u);
    EXPECT_NE(Receive(get, R"({"result":false})"), 0);

    CReqSetUAVParam set;
    set.in = {1, 2, {{"FENCE_TYPE", 2.0f}}};
    // The value 2.0 comes first as four bytes, then the target 01 02, the padded name and one last
    // byte.
    EXPECT_EQ(Hex(Frames(set).substr(6, 23)),
              "0000004001"
              "0246454E43455F54595045"
              "00000000000000");

    CReqNotifyUAVParam notify;
    EXPECT_EQ(Receive(notify, R"({"method":"client.notifyUAVParams","params":{"length":66}})"), 0);
    // The JSON announced 66 bytes, so 33 are too few although they hold a whole record.
    EXPECT_FALSE(notify.ParseNotifyData(answer.data(), 33));
    EXPECT_TRUE(notify.ParseNotifyData(answer.data(), 66));
    EXPECT_EQ(notify.out.size(), 2u);
    EXPECT_FALSE(notify.ParseNotifyData((std::string(33, 'x') + answer).data(), 66));
    EXPECT_EQ(notify.lacking, (Places{0, 1}));
}

TEST(Uav, CarriesPoints)
{
    CReqSetRallyPoints set;
    // Setting no points sends nothing at all, while getting none, below, is a request of length 0.
    EXPECT_EQ(TextOf(set), "");
    set.in = {{1, 2, 3, 4, 5, 6, 7, 8, 99, 10}, {}};
    EXPECT_EQ(Sent(set), R"(uavRallyPoints.set { "length" : 54 })");
    // The 99 in the point is not sent. Its place, the byte before the last, has the number of
    // points in the request, here 2.
    EXPECT_EQ(Hex({set.GetSendData() + 6, 19}),
              "01000000020000000300040005000607"
              "08020A");

    CReqGetRallyPoints get;
    EXPECT_EQ(Sent(get), R"(uavRallyPoints.get { "length" : 0 })");
    get.in = {{1, 2, 3}};
    EXPECT_EQ(Hex(Frames(get).substr(6, 3)), "010203");
    EXPECT_TRUE(get.ParseAnswerData(set.GetSendData(), 54));
    ASSERT_EQ(get.out.size(), 2u);
    EXPECT_EQ(get.out[0].nLandDirection, 5);

    CReqNotifyUAVRallyPoint notify;
    EXPECT_TRUE(notify.ParseNotifyData(set.GetSendData(), 0));
    // In 53 bytes there is one whole point of 27, and the 26 left over are ignored. No bytes at
    // all are accepted too.
    EXPECT_TRUE(notify.ParseNotifyData(set.GetSendData(), 53));
    EXPECT_EQ(notify.out.size(), 1u);
    EXPECT_FALSE(notify.ParseNotifyData(std::string(27, '\0').data(), 27));

    CReqFenceSetPoints fence;
    // With 300 points the count needs two bytes, 2C 01, and the frames together are far longer
    // than a single one may be.
    fence.in.resize(300);
    fence.in[0].fValues[1] = 1;
    fence.in[0].byValues[4] = 9;
    const std::string frames = Frames(fence);
    EXPECT_EQ(frames.size(), 300u * 35);
    EXPECT_EQ(Hex(frames.substr(6, 27)),
              "000000000000803F0000000000000000"
              "000000002C01"
              "0000000009");
    CReqFenceFetchPoints fetch;
    fetch.in = {{0x1234, {5, 6}}};
    EXPECT_EQ(Hex(Frames(fetch).substr(6, 4)), "34120506");
    CReqNotifyUAVFencePoint zones;
    EXPECT_TRUE(zones.ParseNotifyData(frames.data(), 70));
    EXPECT_EQ(zones.out.size(), 2u);
}

TEST(Uav, LogsWhatItCannotRead)
{
    // The x bytes do not begin a frame, so reading them fails and is logged, and the wrong method
    // is logged by the notification. The loop looks for each text by itself, in no order.
    const std::string log = Logged([] {
        const std::string damaged(45, 'x');
        CReqReadUAVMission().ParseAnswerData(damaged.data(), int(damaged.size()));
        CReqNotifyUAVMission progress;
        Receive(progress, R"({"method":"client.notifyOther"})");
    });
    for (const char* text : {"Error UAV Version.", "Failed to parse Item.", "the method is error."})
        EXPECT_NE(log.find(text), log.npos) << text;
}
