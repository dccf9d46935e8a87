// Lists that grow with every answer, for requests that say KeepsOut: io("info", AddedTo{r.points}).
#pragma once

#include <iterator>

#include "ktprotocolstack/base/Request.h"

namespace kt::site {

template <class T>
void AddPage(std::vector<T>& all, std::vector<T>& page)
{
    if (all.empty()) return all.swap(page);
    all.insert(all.end(), std::make_move_iterator(page.begin()), std::make_move_iterator(page.end()));
}

template <class T>
struct AddedTo
{
    std::vector<T>& all;
    uint32_t most = UINT32_MAX;  // of one answer
    unsigned options = 0;
};
template <class T>
AddedTo(std::vector<T>&, uint32_t = 0, unsigned = 0) -> AddedTo<T>;

template <class T>
void Convert(Io& at, const AddedTo<T>& list)
{
    if (!at.reads) return Convert(at, list.all);
    std::vector<T> page;
    Convert(at, AtMost{page, list.most, list.options});
    AddPage(list.all, page);
}

}  // namespace kt::site
