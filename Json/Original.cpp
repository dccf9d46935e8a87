#include "Json/Original.h"

#include <mutex>
#include <utility>

namespace Qorlix::Json {
namespace {

std::mutex g_sentMutex;  // for a moment only

}  // namespace

Original::Original(std::shared_ptr<const Value> told, uint32_t blocks)
    : m_reading(std::make_shared<const Reading>(Reading{std::move(told), blocks, nullptr}))
{
}

std::shared_ptr<const Value> Original::Held() const
{
    const std::lock_guard lock(g_sentMutex);
    return m_reading->sent ? m_reading->sent : m_reading->told;
}

void Original::SetHeld(const Value& sent) const
{
    auto held = std::make_shared<const Value>(sent);
    const std::lock_guard lock(g_sentMutex);
    m_reading->sent.swap(held);  // the old one is freed behind the lock
}

Original OriginalOf(const Value& told)
{
    return told.isNull() ? nullptr : Original(std::make_shared<const Value>(told));
}

}  // namespace Qorlix::Json
