/*
 * Keeps the text from which a record was read and the text last made of it, in one reading that
 * the record's copies share. One mutex for all readings guards the last text.
 */
#include "Json/Original.h"

#include <mutex>
#include <utility>

namespace Qorlix::Json {
namespace {

std::mutex g_lastTextMutex;  // for a moment only

}  // namespace

Original::Original(std::shared_ptr<const Value> told, std::shared_ptr<const void> lent, Maker type)
    : m_reading(std::make_shared<const Reading>(Reading{std::move(told), std::move(lent), type, nullptr}))
{
}

std::shared_ptr<const Value> Original::LastText() const
{
    const std::lock_guard lock(g_lastTextMutex);
    return m_reading->lastText ? m_reading->lastText : m_reading->told;
}

void Original::SetLastText(const Value& text) const
{
    // Copied before the lock, so no other thread waits for it.
    auto last = std::make_shared<const Value>(text);
    const std::lock_guard lock(g_lastTextMutex);
    m_reading->lastText.swap(last);  // the old one is freed behind the lock
}

Original OriginalOf(const Value& told)
{
    return told.isNull() ? nullptr : Original(std::make_shared<const Value>(told));
}

}  // namespace Qorlix::Json
