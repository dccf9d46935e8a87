/*
 * Runs one TCP link, with or without TLS, from connecting to loss and reconnecting. Connect and
 * AttachSocket block the caller or take over a descriptor, while StepLink has to be called again
 * and again and moves a lost link one state further each time. Both ways end in AttachLink, which
 * makes a Link and hands the socket to the engine; from then on HandleEvent reads into the Link's
 * buffer, passes the bytes to the listener and flushes the send queue. A listener may close or
 * delete the object in any callback, so code that runs after one looks at the Link's closed flag
 * first. Where both locks are needed, m_sendLock is taken before m_lock.
 */
#include "TPLayer/TPTCPClient.h"

#include <netinet/tcp.h>
#include <poll.h>
#include <sys/ioctl.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <chrono>
#include <cstring>
#include <new>
#include <thread>

#include "Utils/Guarded.h"
#include "Utils/Log.h"

namespace NET_TOOL {

using KTTools::CAutoBuffer;
using KTTools::CRefHolder;
using KTTools::GetMillisecondTicks;
using Qorlix::Utils::OpensslData;
using Qorlix::Utils::TlsTrust;

// A receive buffer that a read fills to exactly 1024 bytes grows to the owner's maximum, but to no
// more than 51200: a maximum of 4096 gives 4096, one of 100000 gives 51200.
static constexpr int kFirstRecvBuffer = 1024;
static constexpr int kLargestRecvBuffer = 51200;
static constexpr int kConnectWindow = 3000;
// Connect waits in slices of 20 ms, so it notices a Close from another thread or the end of its
// time about that late.
static constexpr int kConnectPoll = 20;

TPTCPClient::TPTCPClient(TPEngine* engine, int maxRecvBuf, ITPListener* listener)
    : TPObject(engine), m_lastReceive(GetCachedMillisecondTicks()), m_maxRecvBuf(maxRecvBuf)
{
    m_listener = listener;
}

TPTCPClient::~TPTCPClient()
{
    TPTCPClient::Close();
}

int TPTCPClient::Close()
{
    // Cleared before the link is dropped: TryLink looks at it again once it has made a socket, and
    // then drops that socket itself.
    m_autoReconnect = 0;
    DropLink();
    return 0;
}

// Leaves m_reconnectState as it is. A link that was up is in LINK_IDLE, from which TryLink does
// nothing, so no new link is made; Disconnect sets LINK_RESET to get one. Neither calls the
// listener.
int TPTCPClient::ResetConnection()
{
    DropLink();
    return 0;
}

void TPTCPClient::Disconnect()
{
    m_reconnectState = LINK_RESET;
    DropLink();
}

TPTCPClient::TakenLink TPTCPClient::TakeLink()
{
    // Under the send lock, or a message could be written to a descriptor that is used for something else by then.
    std::lock_guard sendLock(m_sendLock);
    std::lock_guard lock(m_lock);
    // Whoever still holds the Link learns of the end from its flag, even when this object is gone.
    // Messages left in the queue are discarded without OnSendDone.
    m_connected = false;
    if (m_link) m_link->closed = true;
    m_link.reset();
    m_sendQueue.clear();
    // The count rises even if no socket was open. That is how Connect and SecureSocket notice a
    // Close that came while there was nothing for it to take.
    return {TakeSocket(), std::exchange(m_tls, nullptr), ++m_linksTaken};
}

// The order matters: the descriptor is closed last, after the driver has let go of it and TLS is
// cleared. Closed earlier, its number could be given to another socket while a worker still uses
// it.
void TPTCPClient::DropLink()
{
    const TakenLink taken = TakeLink();
    DetachSocket(taken.socket, this);
    if (!taken.tls.IsNull()) taken.tls->Clear();
    CloseDescriptor(taken.socket.fd);
}

// The handshake. Meanwhile nobody else has the socket: it is neither read, written nor closed.
bool TPTCPClient::SecureSocket(OpensslData* earlier)
{
    TlsTrust trust = m_tlsTrust;
    // Without a name of its own to check, the peer is checked against the host that was given for
    // the connection.
    if (trust.strPeer.empty()) trust.strPeer = m_szIP;
    const CRefHolder<OpensslData> tls(new OpensslData);
    // This also ends a plain link that was running: its Link is closed and its queue emptied.
    // AttachLink has to follow a success, because the socket comes back without a Link.
    const TakenLink taken = TakeLink();
    DetachSocket(taken.socket, this);
    if (taken.socket.fd == -1) return false;
    if (tls->Connect(taken.socket.fd, trust, earlier)) {
        std::lock_guard sendLock(m_sendLock);
        std::lock_guard lock(m_lock);
        if (m_linksTaken == taken.number && m_socket == -1) {  // else closed or connected anew by another thread
            m_socket = taken.socket.fd;
            m_tls = tls;
            return true;
        }
    }
    // The socket was taken from the object, so no other thread can close it and it must be closed
    // here.
    tls->Clear();
    CloseDescriptor(taken.socket.fd);
    return false;
}

void TPTCPClient::SetTLS(bool on, const TlsTrust& trust)
{
    m_tlsTrust = trust;
    m_tlsOn = on;
}

// Returns 1 when the link is encrypted, also if it was before, and 0 otherwise. If TLS is off or
// there is no link, nothing changes; a failed handshake costs the link.
int TPTCPClient::ConnectTLS(const CRefHolder<OpensslData>& earlier)
{
    if (!m_tlsOn || !m_connected) return 0;
    if (!GetOpensslData().IsNull()) return 1;
    if (SecureSocket(earlier.Get()) && AttachLink() == 0) return 1;
    DropLink();
    return 0;
}

CRefHolder<OpensslData> TPTCPClient::GetOpensslData()
{
    std::lock_guard lock(m_lock);
    return m_tls;
}

int TPTCPClient::AttachLink()
{
    auto link = std::make_shared<Link>();
    // The size that an earlier link's buffer has grown to is kept for this one.
    link->capacity = m_recvCapacity;
    link->buffer.reset(new (std::nothrow) char[link->capacity]);
    if (!link->buffer) return LOG_FAIL(-1, "Failed to create environment");
    TouchReceiveTime();

    // Connected before it is attached: the listener may answer the first bytes at once. Until then nobody sends.
    std::lock_guard sendLock(m_sendLock);
    {
        std::lock_guard lock(m_lock);
        // Another thread closed the socket after it was connected. On any failure here the socket
        // is left to the caller, which drops the link or sets LINK_RESET.
        if (m_socket == -1) return -1;
        link->tls = m_tls;
        m_link = std::move(link);
        m_nFdEvent = EVENT_READ;
        m_connected = true;
        m_reconnectState = LINK_IDLE;
    }
    if (AttachToEngine(m_socket, this) == 0) return 0;
    m_connected = false;
    return -1;
}

int TPTCPClient::SetServerAddress(const char* ip, int port)
{
    SetRemoteTexts(ip, port);
    return 0;
}

// Waits for a pending connect, at most that long: 1 connected, 0 not yet, -1 failed.
static int PollConnect(int fd, int timeoutMs)
{
    pollfd ready{fd, POLLOUT, 0};
    // An interrupted wait counts as not yet, and so does a descriptor of -1, which poll ignores.
    const int count = poll(&ready, 1, timeoutMs);
    if (count == 0 || (count < 0 && errno == EINTR)) return 0;
    int error = 0;
    socklen_t length = sizeof(error);
    // The comparison is exact on purpose: a refused or never started connect reports POLLERR or
    // POLLHUP along with POLLOUT.
    const bool connected =
        ready.revents == POLLOUT && getsockopt(fd, SOL_SOCKET, SO_ERROR, &error, &length) == 0 && error == 0;
    return connected ? 1 : -1;
}

int TPTCPClient::CheckConnected()
{
    return m_socket != -1 && PollConnect(m_socket, 0) > 0;
}

int TPTCPClient::Connect(const char* ip, int port, int timeoutMs)
{
    using Clock = std::chrono::steady_clock;
    // One deadline for the lookup and all addresses together, though it is not looked at during
    // the TLS handshake. With timeoutMs 0 a numeric address still gets one poll of up to 20 ms,
    // while a name whose lookup is not done yet fails.
    const auto end = Clock::now() + std::chrono::milliseconds(timeoutMs);
    uint32_t taken = m_linksTaken;
    const auto isClosed = [&] { return m_linksTaken != taken; };  // by another thread
    const auto goesOn = [&] { return !isClosed() && Clock::now() < end; };
    SetServerAddress(ip, port);
    // An address that refuses takes no time: the name's next one has its turn.
    do {
        int found;
        while ((found = FindPeer()) == 0 && goesOn()) std::this_thread::sleep_for(std::chrono::milliseconds(1));
        if (found <= 0) return LOG_FAIL(-1, "Failed to create connection");
        if (MakeSocket(SOCKET_TCP) != 0) {  // such as one for IPv6 where there is none
            LOG_ERROR("Failed to create connection");
            // In a do loop this goes on to the condition, so SkipAddress picks the next address.
            // No link was taken here, and the count in taken still fits.
            continue;
        }
        if (isClosed()) {  // before there was a socket to close
            DropLink();
            return -1;
        }
        const int fd = m_socket;
        // An immediate error is only logged, since PollConnect then reports the failure.
        if (connect(fd, m_remoteAddress.GetAddress(), m_remoteAddress.GetLength()) != 0 && errno != EINPROGRESS)
            LOG_ERROR("connect() failed: %s", strerror(errno));
        m_disconnectArmed = 1;
        int connected;
        while ((connected = PollConnect(fd, kConnectPoll)) == 0 && goesOn()) continue;
        if (connected > 0 && (!m_tlsOn || SecureSocket(nullptr)) && AttachLink() == 0) return 0;
        DropLink();
        // The peer did accept, so it was TLS or the engine that failed, and no further address is
        // tried.
        if (connected > 0) return -1;
        // Allows for the DropLink above, which raised m_linksTaken by one. Any further difference
        // comes from another thread.
        ++taken;
    } while (!isClosed() && SkipAddress() && goesOn());
    return -1;
}

int TPTCPClient::ConnectFrom(const char* localIp, int localPort, const char* ip, int port, int timeoutMs)
{
    SetLocalEndpoint(localIp, localPort);
    return Connect(ip, port, timeoutMs);
}

int TPTCPClient::AttachSocket(int fd, int connId, const char* remoteIp, int remotePort)
{
    DropLink();
    // An accepted link is not dialled again from this side when it is lost.
    m_autoReconnect = 0;
    m_detectDisconnect = 1;
    m_disconnectArmed = 1;
    m_nconnId = connId;
    SetServerAddress(remoteIp, remotePort);
    const int on = 1;
    if (setsockopt(fd, SOL_SOCKET, SO_REUSEADDR, &on, sizeof(on)) != 0)
        LOG_ERROR("set socket SO_REUSEADDR failed, Local socket:%d, return %d, errno = %d", fd, -1, errno);
    if (AdoptSocket(fd) == 0 && AttachLink() == 0) return 0;
    DropLink();
    return -1;
}

// Needs an open socket, or it returns -1. The choice is not stored, so it has to be made again
// after a reconnect; the same goes for SetUnsentLimit.
int TPTCPClient::SetNoDelay(bool on)
{
    const int value = on;
    if (setsockopt(m_socket, IPPROTO_TCP, TCP_NODELAY, &value, sizeof(value)) != 0)
        return LOG_FAIL(-1, "Set tcp no delay err");
    return 0;
}

// Linux may leave this mode by itself, so one call does not last for the whole link. The lock
// keeps the descriptor from being taken and closed meanwhile.
void TPTCPClient::AcknowledgeNow()
{
    const int on = 1;
    std::lock_guard lock(m_lock);
    if (m_socket != -1) setsockopt(m_socket, IPPROTO_TCP, TCP_QUICKACK, &on, sizeof(on));
}

int TPTCPClient::SetUnsentLimit(int bytes)
{
    if (setsockopt(m_socket, IPPROTO_TCP, TCP_NOTSENT_LOWAT, &bytes, sizeof(bytes)) != 0)
        return LOG_FAIL(-1, "Set tcp unsent limit err");
    return 0;
}

int TPTCPClient::SetHeartbeat(const char* packet, int len, int intervalSec, int timeoutSec)
{
    // The times are stored before the packet is checked. A call with a null packet therefore
    // returns -1 but still changes them, and the earlier packet stays in use.
    m_deadLinkSeconds = timeoutSec;
    m_heartbeatSeconds = intervalSec;
    if (!packet || len <= 0) return -1;
    CRefHolder<CAutoBuffer> copy(CAutoBuffer::CreateBuffer(len, reinterpret_cast<const uint8_t*>(packet)));
    if (copy.IsNull()) return -1;
    std::lock_guard lock(m_heartbeatLock);
    m_heartbeatPacket = copy;
    return 0;
}

// The events that the engine watches for. Under m_lock, or two changes could reach the engine in the wrong order.
int TPTCPClient::SetEvents(int set, int clear)
{
    std::lock_guard lock(m_lock);
    const int mask = (m_nFdEvent | set) & ~clear;
    if (mask == m_nFdEvent) return 0;
    m_nFdEvent = mask;
    return m_multiplexer ? m_multiplexer->Modify(m_socket, mask) : -1;
}

// While reading is off, bytes wait in the kernel and TCP slows the peer down. CheckDeadLink does
// not take such a link for dead, because HasUnread sees the waiting bytes.
int TPTCPClient::EnableReceive(bool on)
{
    {
        std::lock_guard lock(m_lock);
        // True only if the call changes something: reading is off and shall be on, or the reverse.
        if (!(m_nFdEvent & EVENT_READ) == on) LOG_TRACE("TPTCPClient::EnableReceive:%d m_nFdEvent:%d", on, m_nFdEvent);
    }
    return SetEvents(on ? EVENT_READ : 0, on ? 0 : EVENT_READ);
}

// Sending

int TPTCPClient::WriteSocket(const char* buf, int len)
{
    if (m_tls.IsNull()) {
        const auto sent = static_cast<int>(send(m_socket, buf, len, MSG_NOSIGNAL));
        return sent < 0 && (errno == EAGAIN || errno == EINTR) ? 0 : sent;
    }
    int sent = 0;
    while (sent < len) {
        const int count = m_tls->Write(buf + sent, len - sent);
        // What was written before a failure must be counted, so the failure itself shows only at
        // the next call.
        if (count < 1) return sent > 0 ? sent : count;
        sent += count;
    }
    return sent;
}

// The peer would take the next message for the rest of one that is half written. TLS may hold a part of the first.
std::deque<TPTCPClient::SendItem>::iterator TPTCPClient::FirstUntouched()
{
    const bool touched = !m_sendQueue.empty() && (m_sendQueue.front().sent > 0 || !m_tls.IsNull());
    return m_sendQueue.begin() + touched;
}

int TPTCPClient::QueueSend(int sendId, const char* buf, int len, int sent, bool behind)
{
    // The test comes before the insertion: with a limit of 10000, a queue of 10000 still takes one
    // more. Id -1, used for heartbeats, is exempt.
    if (sendId != -1 && static_cast<int>(m_sendQueue.size()) > m_sendQueueLimit) return -3;
    SendItem item{sendId, CAutoBuffer::CreateBuffer(len, reinterpret_cast<const uint8_t*>(buf)), sent, behind};
    if (item.data.IsNull()) return -1;
    auto place = m_sendQueue.end();
    // A heartbeat goes right after the front message, which may be half written. Others pass those
    // marked behind: with A, B, C, D queued and C and D behind, Send puts E between B and C, and
    // SendBehind puts it after D.
    if (sendId == -1 && !m_sendQueue.empty()) place = m_sendQueue.begin() + 1;
    if (sendId != -1 && !behind)
        while (place != FirstUntouched() && std::prev(place)->behind) --place;
    return KTTools::Guarded("Queueing a message", [&] { m_sendQueue.insert(place, std::move(item)); }) ? 0 : -1;
}

int TPTCPClient::Send(int sendId, const char* buf, int len)
{
    return SendOrQueue(sendId, buf, len, false);
}

int TPTCPClient::SendBehind(int sendId, const char* buf, int len)
{
    return SendOrQueue(sendId, buf, len, true);
}

// Returns 0 when written or queued, -1 for bad arguments or no memory, -2 without a link and -3
// for a full queue. A message written whole is reported by OnSendDone before this returns, a
// queued one later by FlushSendQueue.
int TPTCPClient::SendOrQueue(int sendId, const char* buf, int len, bool behind)
{
    if (len < 0 || (len > 0 && !buf)) return -1;
    {
        std::lock_guard lock(m_sendLock);
        if (!m_connected || m_socket == -1) return -2;
        // Nothing may overtake what is queued, so a direct write is tried only on an empty queue.
        if (!m_sendQueue.empty()) return QueueSend(sendId, buf, len, 0, behind);
        // A failed write counts as 0 bytes and the message is queued. If 600 of 1000 bytes go out,
        // it is queued with sent at 600 and EVENT_WRITE brings the rest.
        const int sent = std::max(0, WriteSocket(buf, len));
        m_written += sent;
        if (sent < len) {
            const int result = QueueSend(sendId, buf, len, sent, behind);
            if (result == 0) SetEvents(EVENT_WRITE, 0);
            // The peer would take the next message for the rest of this one. Reading reports the loss.
            if (result != 0 && sent > 0) shutdown(m_socket, SHUT_RDWR);
            return result;
        }
    }
    // Called without the lock, so the listener can send again. It may also delete this object,
    // hence no member is used afterwards.
    if (sendId != -1 && m_listener) m_listener->OnSendDone(m_nEngineId, m_nconnId, sendId, 0, 0);
    return 0;
}

// Takes back messages of which nothing has been written, without OnSendDone. False means that none
// was waiting, or that its sending may have begun.
bool TPTCPClient::Withdraw(int sendId)
{
    std::lock_guard lock(m_sendLock);
    const auto taken =
        std::remove_if(FirstUntouched(), m_sendQueue.end(), [=](const SendItem& item) { return item.id == sendId; });
    const bool found = taken != m_sendQueue.end();
    m_sendQueue.erase(taken, m_sendQueue.end());
    return found;
}

size_t TPTCPClient::CountQueued(int sendId)
{
    std::lock_guard lock(m_sendLock);
    return std::ranges::count(m_sendQueue, sendId, &SendItem::id);
}

TPTCPClient::Progress TPTCPClient::GetProgress()
{
    std::lock_guard lock(m_sendLock);
    int unconfirmed = 0;
    // TIOCOUTQ gives the bytes that the socket still holds. With 5000 written, 1200 of them held,
    // and a queued message of 1000 with 300 sent, the result is 3800 and a pending of 1200 + 700 =
    // 1900.
    if (m_socket == -1 || ioctl(m_socket, TIOCOUTQ, &unconfirmed) != 0) unconfirmed = 0;
    Progress progress{m_written - unconfirmed, uint64_t(unconfirmed)};
    for (const SendItem& item : m_sendQueue) progress.pending += item.data->GetLength() - item.sent;
    return progress;
}

void TPTCPClient::FlushSendQueue(Link& link)
{
    while (true) {
        int sendId;
        {
            std::lock_guard lock(m_sendLock);
            // TakeLink sets the flag under this same lock, so past this test the descriptor still
            // belongs to the link.
            if (link.closed) return;
            if (m_sendQueue.empty()) {
                // Still under m_sendLock, or a message queued between the test and this call would
                // lose its EVENT_WRITE and lie there.
                SetEvents(0, EVENT_WRITE);
                return;
            }
            SendItem& item = m_sendQueue.front();
            const int length = static_cast<int>(item.data->GetLength());
            const int sent = WriteSocket(reinterpret_cast<char*>(item.data->GetBuf()) + item.sent, length - item.sent);
            if (sent < 0) {
                // Reading reports the loss. A socket that stayed writable would keep the worker busy until then.
                SetEvents(0, EVENT_WRITE);
                return;
            }
            item.sent += sent;
            m_written += sent;
            // The socket is full. EVENT_WRITE stays on, and the next event continues at item.sent.
            if (item.sent < length) return;
            sendId = item.id;
            // Removed before the callback, which runs without the lock and may change the queue.
            m_sendQueue.pop_front();
        }
        if (sendId != -1 && m_listener) m_listener->OnSendDone(m_nEngineId, m_nconnId, sendId, 0, 0);
        if (link.closed) return;
    }
}

// Receiving

int TPTCPClient::HandleEvent(const epoll_event* ev)
{
    const uint32_t events = ev->events;
    // This reference keeps the Link and its buffer alive through the callbacks, even if the
    // listener deletes the object.
    std::shared_ptr<Link> link;
    int fd;
    {
        std::lock_guard lock(m_lock);
        link = m_link;
        fd = m_socket;
    }
    if (!events || !link || fd == -1) return 0;
    int result = 0;
    // Reading also takes an error that comes alone, which would be reported for ever.
    if (events & (EPOLLIN | EPOLLPRI) || !(events & EPOLLOUT)) result = OnReadable(*link, fd);
    // The listener may have deleted this object.
    if (events & EPOLLOUT && !link->closed) FlushSendQueue(*link);
    return result;
}

int TPTCPClient::ReadSocket(Link& link, int fd, bool* lost)
{
    char* const to = link.buffer.get() + link.fill;
    const int room = link.capacity - link.fill;
    if (room == 0) {  // the listener waits for more than will ever fit
        *lost = true;
        return 0;
    }
    if (!link.tls.IsNull()) return link.tls->Read(to, room, lost);
    // A count of 0 means that the peer has closed its side. EAGAIN and EINTR only mean that
    // nothing came this time.
    const auto count = static_cast<int>(recv(fd, to, room, 0));
    *lost = count == 0 || (count < 0 && errno != EAGAIN && errno != EINTR);
    return count;
}

int TPTCPClient::OnReadable(Link& link, int fd)
{
    bool lost = false, more = false;
    int count;
    do {
        TouchReceiveTime();  // first, because CheckDeadLink looks at the unread bytes and then at this time
        count = ReadSocket(link, fd, &lost);
        // After an exception nobody knows how much the listener has taken: the stream cannot go on.
        if (count > 0 && !KTTools::Guarded("Receiving", [&] { Deliver(link, count); })) lost = true;
        if (link.closed) return count > 20480;  // by the listener, which may have deleted this object
        // Bytes that are decrypted already: the socket does not report them.
        more = count > 0 && !lost && !link.tls.IsNull() && link.tls->HasMore();
    } while (more);
    if (lost) OnReadFailed(link);
    return count > 20480;
}

void TPTCPClient::Deliver(Link& link, int count)
{
    link.fill += count;
    // Grows before the listener is called, so that a message longer than the first buffer finds
    // room at the next read.
    if (link.fill == kFirstRecvBuffer && link.capacity <= kFirstRecvBuffer) {
        if (link.capacity < m_maxRecvBuf)
            GrowRecvBuffer(link, std::min(m_maxRecvBuf, kLargestRecvBuffer));
        else
            LOG_ERROR("Too small cash Len:%d", m_maxRecvBuf);
    }
    const int rest = m_listener ? m_listener->OnData(m_nEngineId, m_nconnId, link.buffer.get(), link.fill) : 0;
    // Keeps the next read inside the buffer whatever the listener returns. Of 1000 bytes it may
    // use 700, move 300 to the start and return 300; the next read then starts at offset 300.
    link.fill = std::clamp(rest, 0, link.fill);
    // Only now, since the listener was using the old buffer. The closed flag comes first because
    // m_recvCapacity belongs to an object that may be deleted.
    if (!link.closed && link.capacity < m_recvCapacity) GrowRecvBuffer(link, m_recvCapacity);
}

void TPTCPClient::OnReadFailed(Link& link)
{
    // Saved first, as later calls may change errno.
    const int error = errno;
    {
        std::lock_guard lock(m_lock);
        if (link.closed) return;
        if (m_connected) LOG_ERROR("Receive failed, errno is :%d", error);
        m_connected = false;
        // The socket stays open here; TryLink drops it on its next step, or Close does.
        m_reconnectState = LINK_RESET;
    }
    SetEvents(0, EVENT_READ | EVENT_WRITE);
    RaiseDisconnect();
}

void TPTCPClient::RaiseDisconnect()
{
    // The worker and KeepLink can both find the loss. The exchange lets just one of them through.
    if (!m_listener || !m_disconnectArmed.exchange(0)) return;
    LOG_ERROR("onDisconnect , m_nconnId is :%d  m_nEngineId is %d", m_nconnId, static_cast<int>(m_nEngineId));
    m_listener->OnDisconnect(m_nEngineId, m_nconnId);
}

void TPTCPClient::GrowRecvBuffer(Link& link, int capacity)
{
    // If memory is short, the old buffer and its bytes stay in use. The new capacity must not be
    // below link.fill.
    std::unique_ptr<char[]> buffer(new (std::nothrow) char[capacity]);
    if (!buffer) {
        LOG_ERROR("resize circle buffer error!");
        return;
    }
    memcpy(buffer.get(), link.buffer.get(), link.fill);
    link.buffer = std::move(buffer);
    link.capacity = m_recvCapacity = capacity;
}

// Keeping the link

bool TPTCPClient::IsSilent() const
{
    const uint32_t last = m_lastReceive;
    // Unsigned subtraction survives the wrap of the tick counter: from 0xFFFFFF00 to 0x100 is 512
    // ms. With 60 seconds set, silence begins after more than 60000 ms.
    return last != 0 && GetCachedMillisecondTicks() - last > m_deadLinkSeconds * 1000u;
}

bool TPTCPClient::HasUnread()
{
    std::lock_guard lock(m_lock);
    int count = 0;
    return m_socket != -1 && ioctl(m_socket, FIONREAD, &count) == 0 && count > 0;
}

// OnReadable sets the receive time before it takes bytes. If HasUnread finds none because they
// were just taken, the second IsSilent already sees the new time.
bool TPTCPClient::CheckDeadLink()
{
    // Asked again, because the worker may have read meanwhile.
    if (IsSilent() && !HasUnread() && IsSilent()) m_connected = false;
    return !m_connected;
}

int TPTCPClient::StartConnect()
{
    m_connectStart = GetMillisecondTicks();
    if (connect(m_socket, m_remoteAddress.GetAddress(), m_remoteAddress.GetLength()) == 0) return 0;
    return errno == EINPROGRESS || errno == EISCONN ? 0 : errno;
}

int TPTCPClient::FinishConnect()
{
    if ((m_tlsOn && !SecureSocket(nullptr)) || AttachLink() != 0) {
        m_reconnectState = LINK_RESET;
        return -1;
    }
    std::shared_ptr<Link> link;
    {
        std::lock_guard lock(m_lock);
        link = m_link;
    }
    if (m_listener) m_listener->OnReconnect(m_nEngineId, m_nconnId);
    if (!link || link->closed) return 0;
    // After a reported loss this was 0 until now, so OnDisconnect for the new link cannot come
    // before OnReconnect.
    m_disconnectArmed = 1;
    if (!m_connected) RaiseDisconnect();  // lost again before m_disconnectArmed was set
    return 0;
}

// 1 found, 0 not yet, -1 there is none. It never waits for a name server.
int TPTCPClient::FindPeer()
{
    const bool isName = IPAddress::IsName(m_szIP);
    if (!isName && ResolveRemoteAddress() != 0) return -1;
    const int port = htons(uint16_t(atoi(m_portText)));
    std::lock_guard lock(m_lock);
    m_found = nullptr;
    if (!isName) return 1;
    // The owner has changed the address since the lookup was asked for.
    if (m_lookup && (m_lookup->host != m_szIP || m_lookup->port != port)) m_lookup = nullptr;
    if (!m_lookup && m_engine) m_lookup = m_engine->LookUp(m_szIP, port);
    if (!m_lookup) return -1;
    if (!m_lookup->done) return 0;
    // Moved out, so the next attempt asks the name server anew unless SkipAddress puts this result
    // back.
    m_found = std::move(m_lookup);
    if (m_found->addresses.empty()) return -1;
    m_remoteAddress = m_found->GetAddress();
    return 1;
}

// The attempt has failed. True: the name has another address, which FindPeer gives next.
bool TPTCPClient::SkipAddress()
{
    std::lock_guard lock(m_lock);
    // Emptied at once, so a second call for the same attempt returns false, as it does for a
    // numeric address.
    const auto failed = std::exchange(m_found, nullptr);
    if (!failed || !failed->Skip()) return false;
    m_lookup = failed;
    return true;
}

void TPTCPClient::StepLink()
{
    if (!KeepLink()) MakeLink();
}

void TPTCPClient::StepLink(const char* keepAlive, int length)
{
    if (!KeepLink(keepAlive, length)) MakeLink();
}

bool TPTCPClient::KeepLink()
{
    CRefHolder<CAutoBuffer> packet;
    {
        std::lock_guard lock(m_heartbeatLock);
        packet = m_heartbeatPacket;
    }
    if (packet.IsNull()) return KeepLink(nullptr, 0);
    return KeepLink(reinterpret_cast<const char*>(packet->GetBuf()), static_cast<int>(packet->GetLength()));
}

bool TPTCPClient::KeepLink(const char* keepAlive, int length)
{
    if (!m_connected) return false;
    const uint32_t now = GetCachedMillisecondTicks();
    if (m_detectDisconnect && CheckDeadLink()) {
        {
            std::lock_guard lock(m_lock);
            LOG_TRACE("Heartbeat failed, ip:%s port:%d", m_remoteIp, ntohs(m_remotePort));
        }
        m_reconnectState = LINK_RESET;
        m_lastReceive = now;
        // True is returned after a loss too. StepLink then leaves the object alone, which the
        // listener may have deleted, and reconnecting starts with the next call.
        RaiseDisconnect();
    } else if (now - m_lastHeartbeat > m_heartbeatSeconds * 1000u || now < m_lastHeartbeat) {
        m_lastHeartbeat = now;
        // Id -1 means no OnSendDone and a place near the head of the queue.
        if (length > 0) Send(-1, keepAlive, length);
    }
    return true;
}

void TPTCPClient::MakeLink()
{
    while (TryLink()) continue;
}

// True: the peer has refused, and its name has another address.
bool TPTCPClient::TryLink()
{
    if (!m_autoReconnect) return false;
    if (m_reconnectState == LINK_RESET) {
        DropLink();
        m_reconnectState = LINK_CREATE;
    }
    if (m_reconnectState == LINK_CREATE || m_reconnectState == LINK_LOOKUP) {
        const int found = FindPeer();
        // A pending lookup is asked about again on the next step; a failed one starts over from
        // LINK_CREATE.
        m_reconnectState = found == 0 ? LINK_LOOKUP : LINK_CREATE;
        if (found <= 0) return false;
        if (MakeSocket(SOCKET_TCP) != 0) {
            LogConnectFault(LINK_CREATE, 0);
            return SkipAddress();
        }
        m_reconnectState = LINK_START;
        if (!m_autoReconnect) {  // closed meanwhile, before there was a socket to close
            DropLink();
            return false;
        }
    }
    if (m_reconnectState == LINK_START) {
        const int error = StartConnect();
        m_reconnectState = error ? LINK_RESET : LINK_WAIT;
        if (error) LogConnectFault(LINK_START, error);
        return error && SkipAddress();
    }
    if (m_reconnectState != LINK_WAIT) return false;
    if (CheckConnected()) {
        FinishConnect();
        return false;
    }
    const bool refused = PollConnect(m_socket, 0) < 0;
    const bool next = refused && SkipAddress();
    // With m_connectTime at 10000, an attempt without an answer is given up after 10 s and a
    // refused one after 3 s. If the name has another address, a refusal moves on at once.
    const int waited = int(GetMillisecondTicks() - m_connectStart);
    // Whoever has refused is asked again after the shorter time.
    if (!next && (waited < kConnectWindow || (waited < m_connectTime && !refused))) return false;
    // A refused attempt has called this above already. After a timeout the next address waits for
    // the next step.
    if (!refused) SkipAddress();
    LogConnectFault(LINK_WAIT, 0);
    m_reconnectState = LINK_RESET;
    return next;
}

void TPTCPClient::LogConnectFault(ReconnectState state, int error)
{
    if (state == LINK_START) LOG_ERROR("connect failed, return %d, errno = %d", -1, error);
}

}  // namespace NET_TOOL
