// Stands in for the name server of a test program: it knows "localhost" and every name under ".test", all at this host.
#pragma once

#include <atomic>

struct NameServer
{
    static inline std::atomic<int> asked{0};
    static inline std::atomic<bool> silent{false};  // gives no answer for names that begin with "slow"
};
