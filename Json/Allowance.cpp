/*
 * Keeps, for each thread, the number of bytes that records may still take: the outermost Allowance
 * fills it, Draw lowers it or throws, and a Loan puts back what it found.
 */
#include "Json/Allowance.h"

#include <atomic>
#include <cstdint>

namespace Qorlix::Json {
namespace {

std::atomic<size_t> g_size = Allowance::kUsual;
thread_local bool t_open = false;
thread_local size_t t_left = 0;

}  // namespace

Allowance::Allowance() : m_outermost(!t_open)
{
    if (!m_outermost) return;
    t_open = true;
    t_left = g_size.load(std::memory_order_relaxed);
}

Allowance::~Allowance()
{
    if (m_outermost) t_open = false;
}

void Allowance::Draw(size_t count, size_t size)
{
    if (!t_open) t_left = g_size.load(std::memory_order_relaxed);
    size_t bytes;
    // A product that overflows counts as SIZE_MAX; wrapped, it could be small and pass the test
    // below.
    if (__builtin_mul_overflow(count, size, &bytes)) bytes = SIZE_MAX;
    if (bytes > t_left) throw UsedUp(bytes);
    t_left -= bytes;
}

Allowance::Loan::Loan() : m_left(t_left) {}

Allowance::Loan::~Loan()
{
    t_left = m_left;
}

void Allowance::SetSize(size_t bytes)
{
    g_size = bytes;
}

}  // namespace Qorlix::Json
