// A caller's array that may be null: the count then still tells how many entries the room would have taken.
//     io("info", CountedList{r.nRetCount, r.pstuEntries, r.nMaxCount});
#pragma once

#include <algorithm>

#include "ktprotocolstack/base/Request.h"

namespace kt {

template <class Count, class T>
struct CountedList
{
    Count& count;
    T* array;
    int64_t room;
};
template <class Count, class T>
CountedList(Count&, T*, int64_t) -> CountedList<Count, T>;

template <class Count, class T>
void Convert(Io& at, const CountedList<Count, T>& list)
{
    if (list.array)
        Convert(at, List{list.count, list.array, list.room, NegativeIsNone});
    else if (at.reads)
        list.count = Count(CountElements(at, uint32_t(std::max<int64_t>(list.room, 0)), 0));
}

}  // namespace kt
