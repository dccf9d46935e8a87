// A device for tests, benchmarks and demonstrations: it speaks the device's side of a session on a loopback port.
//
//     StandInDevice device;                                                // admin, secret
//     device.Answer("magicBox.getDeviceClass", R"({"type":"IPC"})");
//     device.Refuse("log.clear", 0x10030010);
//     device.On("a.b", [](const DeviceCall& call) -> DeviceReply { return call.params; });
//     … QX_Login to 127.0.0.1, device.Port() …
//     EXPECT_EQ(device.LastCall("a.b").params["x"].asInt(), 1);
//
// These succeed without an Answer: the session's own methods, "*.listMethod", "*.factory.instance", "*.destroy",
// "*.attach" (with a fresh "SID") and "*.detach". Every other method is refused as not supported.
// All functions may be called from any thread. Handlers run on the device's thread: they must not wait.
#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "Json/Value.h"

// A JSON value that may be written as text: R"({"a":1})". Throws std::invalid_argument for a broken text.
class DeviceJson : public Qorlix::Json::Value
{
public:
    DeviceJson() = default;
    DeviceJson(const char* text);
    DeviceJson(const std::string& text) : DeviceJson(text.c_str()) {}
    DeviceJson(const Qorlix::Json::Value& value) : Value(value) {}
};

class StandInRtsp;

struct DeviceCall
{
    std::string method;
    Qorlix::Json::Value params;
    uint32_t id = 0, object = 0, session = 0;
    std::string binary;
    bool sealed = false;       // came in the encrypted envelope
    std::string text;          // as it was sent; of a sealed call, what was in the envelope
    Qorlix::Json::Value root;  // the other members
    uint64_t connection = 0;
};

struct DeviceReply
{
    DeviceReply() = default;
    DeviceReply(DeviceJson params, std::string binary = {}) : params(std::move(params)), binary(std::move(binary)) {}
    DeviceReply(const Qorlix::Json::Value& params) : DeviceReply(DeviceJson(params)) {}
    DeviceReply(const char* params) : DeviceReply(DeviceJson(params)) {}
    DeviceReply(const std::string& params) : DeviceReply(DeviceJson(params)) {}

    static DeviceReply Result(const Qorlix::Json::Value& result);  // such as an instance's id
    static DeviceReply Error(uint32_t code);
    static DeviceReply Text(const std::string& text);  // sent as it is, with nothing added
    static DeviceReply Nothing();                      // no answer

    Qorlix::Json::Value result = true;
    Qorlix::Json::Value params;  // null: no such member
    std::string binary;
    uint32_t error = 0;
    std::string text;
    bool silent = false;
};

// What happens to one answer on its way.
struct DeviceFault
{
    // The packets of the answer, each with its header, to be changed, left out, repeated or put in another order.
    using Edit = std::function<void(std::vector<std::string>& packets)>;

    static DeviceFault Drop();
    static DeviceFault Delay(int milliseconds);  // further answers pass it
    static DeviceFault Repeat(int times = 2);
    static DeviceFault Split(int bytes);     // arrives in pieces of that size
    static DeviceFault Fragment(int bytes);  // cut into packets with so much of the message in each
    static DeviceFault Corrupt();            // its text is no JSON
    static DeviceFault Cut(int bytes = 0);   // the connection breaks after so many bytes
    static DeviceFault Change(Edit edit);

    Edit edit;
    int delay = 0;
    int split = 0;
    int fragment = 0;
    int cut = -1;
};

class StandInDevice
{
public:
    static constexpr uint32_t kNotSupported = 0x10030010;
    using Handler = std::function<DeviceReply(const DeviceCall& call)>;

    explicit StandInDevice(int port = 0);  // 0: a free one
    ~StandInDevice();
    StandInDevice(const StandInDevice&) = delete;
    StandInDevice& operator=(const StandInDevice&) = delete;

    int Port() const;

    // Answers. For each method the last call is used, but answers of AnswerOnce come first, each once, in order.
    void Answer(const std::string& method, const DeviceReply& reply = {});
    void AnswerOnce(const std::string& method, const DeviceReply& reply);
    void Refuse(const std::string& method, uint32_t code = kNotSupported);
    void On(const std::string& method, Handler handler);
    void Forget(const std::string& method);  // back to what the device does by itself
    // Replaces what "SERVICE.listMethod" gives: by default the methods that have an answer.
    void Methods(const std::string& service, const std::vector<std::string>& methods);

    // Login
    void SetAccount(const std::string& user, const std::string& password);
    void SetAuthority(const std::string& type);  // "Default", "OldDigest" or "Basic"
    void SetStages(int stages);                  // 1: no challenge
    void SetRedirect(int port);                  // the answer to the old redirect query: -1 this port, 0 refused
    void SetOpen(bool open);                     // true: no login is needed

    // Offers the encrypted envelope with these ciphers ("AES", "RPAC", "ROAE"); none, as at first: does not.
    void SetEncryption(const std::vector<std::string>& ciphers);

    // What was received. The oldest calls go once there are many.
    std::vector<DeviceCall> Calls(const std::string& method = {}) const;  // "": of all methods
    DeviceCall LastCall(const std::string& method) const;                 // throws std::out_of_range
    int CallCount(const std::string& method) const;                       // counts forgotten ones too
    bool WaitForCall(const std::string& method, int count = 1, int milliseconds = 60000) const;
    void ClearCalls();
    std::vector<std::string> Complaints() const;  // where the other side broke the protocol

    // Messages that nobody asked for. They go to the connection that holds the subscription, else to all.
    void Notify(uint32_t sid, const DeviceJson& params, const std::string& method = "client.notifyEventStream",
                const std::string& binary = {});
    void NotifyCallback(uint32_t callback, const DeviceJson& params, const std::string& method,
                        const std::string& binary = {});
    // To all who asked the event manager for this code.
    void Event(const std::string& code, const std::string& action, int index = 0, const DeviceJson& data = {});
    std::vector<uint32_t> Subscriptions(const std::string& service = "eventManager") const;  // their SIDs, oldest first

    // Live video, with the device's account; started by the first call.
    StandInRtsp& Rtsp();  // tests/device/StandInMedia.h

    // Faults
    void Next(const DeviceFault& fault, const std::string& method, int count = 1);  // for the next answers of a method
    void SetPacketSize(int bytes);   // how much of a message a packet carries at most: 32,768
    void Silent(bool silent);        // takes everything, says nothing
    void SetReadRate(int bytes);     // per second and open connection; 0: nothing, negative: no limit
    void SetNoDelay(bool on);        // of open connections; false: as sockets are by default
    void Reachable(bool reachable);  // false: ends all connections and takes no new ones, the port stays the same
    void ResetLinks();
    int Connections() const;
    bool WaitForConnections(int count, int milliseconds = 60000) const;

private:
    struct State;
    std::unique_ptr<State> m_state;
};
