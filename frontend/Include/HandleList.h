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

// Base of whatever has a handle. No handle is given twice, so an outdated one finds nothing.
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

// The mutex is held during the look-up only: close, send and call back with the shared_ptr that you got.
// Only adding allocates memory, so that taking an item out to end it cannot fail.
template <class T>
class HandleList
{
public:
    using Items = std::map<QX_HANDLE, std::shared_ptr<T>>;

    // For items that a log-out ends. `session` is the gate of their session: a log-out closes it, then ends the items
    // listed here, and later ones are refused (0, see the last error). Once listed, an item may call the application.
    QX_HANDLE Add(std::shared_ptr<T> item, const Gate& session)
    {
        const std::lock_guard lock(m_mutex);
        if (!session.IsClosed()) return Put(std::move(item));
        CLastError::SetLastError(QX_ERROR_HANDLE);
        return 0;
    }
    // For items that no log-out ends, or that have ended already.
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

    // When several threads stop the same handle, only one gets the item.
    std::shared_ptr<T> Take(QX_HANDLE handle)
    {
        const auto entry = TakeEntry(handle);
        return entry ? entry.mapped() : nullptr;
    }
    // The list's own entry, which another list's PutBack takes without allocating memory.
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

    // For a loop over all, oldest first. It holds no lock: items added meanwhile are visited, removed ones are not.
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
