// A few bytes of a device's text may stand for a record of many thousands. So all that is made from one packet, in
// whatever lists and however nested, draws from one allowance of memory. Utils/Record.h turns its end into a refusal.
#pragma once

#include <cstddef>
#include <new>

namespace Qorlix::Json {

// Lasts while its thread reads one packet. One that is opened within another is that other one.
class Allowance
{
public:
    static constexpr size_t kUsual = size_t(256) << 20;

    struct UsedUp : std::bad_alloc
    {
        explicit UsedUp(size_t bytes) : asked(bytes) {}
        size_t asked;
    };

    Allowance();
    ~Allowance();
    Allowance(const Allowance&) = delete;
    Allowance& operator=(const Allowance&) = delete;

    bool IsOutermost() const { return m_outermost; }

    // Before memory is taken. Throws UsedUp; outside a packet, only for more than a whole allowance at once.
    static void Draw(size_t count, size_t size);
    static void SetSize(size_t bytes);  // of the packets that follow, on all threads

private:
    const bool m_outermost;
};

}  // namespace Qorlix::Json
