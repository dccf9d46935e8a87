// Lists of versioned records: an entry of an older version is written with zeros for what it lacks.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::split {

template <class T>
void ConvertOlder(Io& at, T& entry, void (*copy)(const T*, T*))
{
    if (at.reads || entry.dwSize >= sizeof(T)) return Convert(at, entry);
    const auto whole = MakeRecord<T>();
    copy(&entry, whole.get());
    Convert(at, *whole);
}

// io("Windows", OlderEntries{r.windows, CopyWindow, 256})
template <class T>
struct OlderEntries
{
    std::vector<T>& all;
    void (*copy)(const T*, T*);
    uint32_t most = UINT32_MAX;
    unsigned options = 0;
};
template <class T>
OlderEntries(std::vector<T>&, void (*)(const T*, T*), uint32_t = 0, unsigned = 0) -> OlderEntries<T>;
template <class T>
void Convert(Io& at, const OlderEntries<T>& list)
{
    const ElementConverter convert = [](Io& element, void* entry, const void* context) {
        ConvertOlder(element, *static_cast<T*>(entry), static_cast<const OlderEntries<T>*>(context)->copy);
    };
    ConvertVector(at, AtMost{list.all, list.most, list.options}, convert, &list);
}

}  // namespace kt::split
