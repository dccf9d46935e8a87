// A recording in progress. It is written on a thread of its own: a slow disk must not delay other connections.
// Only the recording's own source has to wait.
#pragma once

#include <condition_variable>
#include <functional>
#include <memory>
#include <mutex>
#include <vector>

#include "Utils/Thread.h"

namespace QX_QORLIX {

class StreamFile
{
public:
    using Flow = std::function<void(bool on)>;  // false: the disk is behind, the source must stop. Must not wait
    static std::unique_ptr<StreamFile> Create(const char* name, Flow flow);  // null: it cannot be written
    ~StreamFile() { Close(); }

    void Write(const char* data, size_t length);  // does not wait
    bool Close();                                 // once all is written; false: the end is missing

private:
    StreamFile() = default;
    void Run();
    void Resume();
    bool WriteAll(const std::vector<char>& bytes);

    int m_fd = -1;
    std::mutex m_mutex;
    std::condition_variable m_changed;
    std::vector<char> m_waiting;
    Flow m_flow;
    bool m_held = false;  // the source has been stopped
    bool m_closing = false;
    bool m_failed = false;
    KTTools::COSThread m_thread;
};

}  // namespace QX_QORLIX
