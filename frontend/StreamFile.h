// A recording in the making. It is written on a thread of its own: a slow disk must not hold up the network.
#pragma once

#include <condition_variable>
#include <memory>
#include <mutex>
#include <thread>
#include <vector>

namespace QX_QORLIX {

class StreamFile
{
public:
    static std::unique_ptr<StreamFile> Create(const char* name);  // null: it cannot be written
    ~StreamFile() { Close(); }

    void Write(const char* data, size_t length);
    bool Close();  // once all is written; false: something is missing, the file ends before

private:
    StreamFile() = default;
    void Run();
    bool WriteAll(const std::vector<char>& bytes);

    int m_fd = -1;
    std::mutex m_mutex;
    std::condition_variable m_changed;
    std::vector<char> m_waiting;
    bool m_closing = false;
    bool m_failed = false;
    std::thread m_thread;
};

}  // namespace QX_QORLIX
