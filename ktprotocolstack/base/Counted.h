// A vector beside the member with its length, where applications know both: io("info", Counted{r.nNum, r.stuItems}).
// It takes all that the device sends; what is written is the vector.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt {

template <class T>
struct Counted
{
    AnyInt count;
    std::vector<T>& all;
};
template <class Count, class T>
Counted(Count&, std::vector<T>&) -> Counted<T>;
template <class T>
void Convert(Io& at, const Counted<T>& list)
{
    Convert(at, list.all);
    if (at.reads) list.count.Set(int64_t(list.all.size()));
}

}  // namespace kt
