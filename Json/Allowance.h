// A few bytes of a device's text may become a record of many thousands. So the memory of all records that are made from
// one packet, however nested, has a limit: its allowance. Utils/Record.h refuses a packet that needs more.
#pragma once

#include <cstddef>
#include <new>

namespace Qorlix::Json {

// Exists while its thread reads one packet. One that is made within another uses that one's memory.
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

    // Memory that is given back at the end of the block.
    class Loan
    {
    public:
        Loan();
        ~Loan();
        Loan(const Loan&) = delete;
        Loan& operator=(const Loan&) = delete;

    private:
        const size_t m_left;
    };

    bool IsOutermost() const { return m_outermost; }

    // To be called before memory is allocated. Throws UsedUp; outside a packet, only for more than a whole allowance.
    static void Draw(size_t count, size_t size);
    static void SetSize(size_t bytes);  // of the packets that follow, on all threads

private:
    const bool m_outermost;
};

}  // namespace Qorlix::Json
