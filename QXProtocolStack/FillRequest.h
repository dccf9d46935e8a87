// Queries that fill arrays of the caller.
#pragma once

#include <algorithm>

#include "QXProtocolStack/Request.h"
#include "Utils/ParamConvert.h"

namespace QX_QORLIX {

// `in` is the caller's record, with its arrays and their sizes. It is sent, and the answer is read into it.
template <Literal method, class Record>
class FillRequest : public Request<method, Record>
{
protected:
    int ParseResult(Value& root) override
    {
        const int status = Request<method, Record>::ParseResult(root);
        if (status == 0) Read(std::as_const(root)["params"], this->in);
        return status;
    }
};

// Fills the array as far as it reaches. `count` receives the number of entries that the device has sent. The first
// record's dwSize, unless it is 0, is the distance between records.
template <class T>
void FillArray(const Value& list, int32_t room, int32_t& count, T* array, void (*read)(const Value&, T&))
{
    count = list.isArray() ? int32_t(list.size()) : 0;
    const int32_t filled = array ? std::min(room, count) : 0;
    if constexpr (!VersionedRecord<T>) {
        for (int32_t i = 0; i < filled; ++i) read(list[i], array[i]);
    } else if (filled > 0) {
        const uint32_t step = array->dwSize ? array->dwSize : sizeof(T);
        char* element = reinterpret_cast<char*>(array);
        for (int32_t i = 0; i < filled; ++i, element += step) {
            T item{sizeof(T)};
            read(list[i], item);
            CopyMembers(&item, sizeof(T), element, step, LayoutOf<T>::kValue);
        }
    }
}

}  // namespace QX_QORLIX
