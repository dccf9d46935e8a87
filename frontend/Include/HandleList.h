// What the handles of the exported interface stand for: searches, subscriptions, transfers, live views ...
#pragma once

#include <atomic>
#include <map>
#include <memory>
#include <mutex>
#include <utility>
#include <vector>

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
template <class T>
class HandleList
{
public:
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
        const std::lock_guard lock(m_mutex);
        const auto node = m_items.extract(handle);
        return node ? node.mapped() : nullptr;
    }

    // Takes out all that `wanted(const T&)` picks, for example those of one session.
    template <class Test>
    std::vector<std::shared_ptr<T>> TakeIf(Test&& wanted)
    {
        const std::lock_guard lock(m_mutex);
        std::vector<std::shared_ptr<T>> taken;
        for (auto item = m_items.begin(); item != m_items.end();) {
            if (!wanted(std::as_const(*item->second))) {
                ++item;
                continue;
            }
            taken.push_back(std::move(item->second));
            item = m_items.erase(item);
        }
        return taken;
    }
    std::vector<std::shared_ptr<T>> TakeAll()
    {
        return TakeIf([](const T&) { return true; });
    }

    std::vector<std::shared_ptr<T>> All() const
    {
        const std::lock_guard lock(m_mutex);
        std::vector<std::shared_ptr<T>> all;
        for (const auto& [handle, item] : m_items) all.push_back(item);
        return all;
    }

private:
    QX_HANDLE Put(std::shared_ptr<T>&& item)
    {
        const QX_HANDLE handle = item->handle;
        m_items.emplace(handle, std::move(item));
        return handle;
    }

    mutable std::mutex m_mutex;
    std::map<QX_HANDLE, std::shared_ptr<T>> m_items;
};

}  // namespace QX_QORLIX
