// What the handles of the exported interface stand for: searches, subscriptions, transfers, live views ...
#pragma once

#include <atomic>
#include <cstddef>
#include <iterator>
#include <map>
#include <memory>
#include <mutex>
#include <utility>

#include "api/QorlixErrors.h"
#include "api/QorlixTypes.h"
#include "frontend/Include/Gate.h"
#include "frontend/LastError.h"

namespace QX_QORLIX {

// Base of whatever has a handle. Handles are never used twice, so that one kept too long hits nothing.
class Handled
{
public:
    const QX_HANDLE handle = Next();

private:
    static QX_HANDLE Next()
    {
        static std::atomic<QX_HANDLE> last{0x10000};
        return ++last;
    }
};

// The mutex is held for the look-up alone: close, send and call back with the shared_ptr in hand.
// Only Add takes memory, so that whatever ends something can end it.
template <class T>
class HandleList
{
public:
    using Items = std::map<QX_HANDLE, std::shared_ptr<T>>;

    // For what ends with a session, whose gate it takes; the item's own may be passed from here on. A log-out closes
    // the session's gate first and then ends what it finds here. What comes later is refused: 0, see the last error.
    QX_HANDLE Add(std::shared_ptr<T> item, const Gate& session)
    {
        const std::lock_guard lock(m_mutex);
        if (!session.IsClosed()) return Put(std::move(item));
        CLastError::SetLastError(QX_ERROR_HANDLE);
        return 0;
    }
    // For what no log-out ends, and for what has ended already.
    QX_HANDLE AddUnbound(std::shared_ptr<T> item)
    {
        const std::lock_guard lock(m_mutex);
        return Put(std::move(item));
    }

    std::shared_ptr<T> Find(QX_HANDLE handle) const
    {
        const std::lock_guard lock(m_mutex);
        const auto found = m_items.find(handle);
        return found == m_items.end() ? nullptr : found->second;
    }

    // Of several threads that stop the same handle, one gets it.
    std::shared_ptr<T> Take(QX_HANDLE handle)
    {
        const auto entry = TakeEntry(handle);
        return entry ? entry.mapped() : nullptr;
    }
    // As it stands here, for another list or for PutBack.
    typename Items::node_type TakeEntry(QX_HANDLE handle)
    {
        const std::lock_guard lock(m_mutex);
        return m_items.extract(handle);
    }
    void PutBack(typename Items::node_type&& entry)
    {
        const std::lock_guard lock(m_mutex);
        m_items.insert(std::move(entry));
    }

    // Takes out all that `wanted(const T&)` picks, for example those of one session.
    template <class Test>
    Items TakeIf(Test&& wanted)
    {
        const std::lock_guard lock(m_mutex);
        Items taken;
        for (auto item = m_items.begin(); item != m_items.end();) {
            const auto next = std::next(item);
            if (wanted(std::as_const(*item->second))) taken.insert(taken.end(), m_items.extract(item));
            item = next;
        }
        return taken;
    }
    Items TakeAll()
    {
        return TakeIf([](const T&) { return true; });
    }

    // For a loop over all, oldest first. It holds no lock: what comes meanwhile is met, what goes is not.
    class Walk
    {
    public:
        explicit Walk(const HandleList& list) : m_list(list), m_item(list.Behind(0)) {}

        Walk begin() const { return *this; }
        std::nullptr_t end() const { return nullptr; }
        bool empty() const { return !m_item; }

        bool operator!=(std::nullptr_t) const { return m_item != nullptr; }
        const std::shared_ptr<T>& operator*() const { return m_item; }
        void operator++() { m_item = m_list.Behind(m_item->handle); }

    private:
        const HandleList& m_list;
        std::shared_ptr<T> m_item;
    };
    Walk All() const { return Walk(*this); }

private:
    QX_HANDLE Put(std::shared_ptr<T>&& item)
    {
        const QX_HANDLE handle = item->handle;
        m_items.emplace(handle, std::move(item));
        return handle;
    }
    std::shared_ptr<T> Behind(QX_HANDLE handle) const
    {
        const std::lock_guard lock(m_mutex);
        const auto found = m_items.upper_bound(handle);
        return found == m_items.end() ? nullptr : found->second;
    }

    mutable std::mutex m_mutex;
    Items m_items;
};

}  // namespace QX_QORLIX
