// Lists that grow with every answer. In a record, for requests with the option KeepsOut: io("info", AddedTo{r.points}).
// Outside the record, `found` of the request grows:
//     using CReqDoFind = AddsRecords<"info", FaceInfoFound, Request<"FaceInfoManager.doFind", FaceInfoDoFindParam>>;
// Each answer adds at most in.nCount records, if there is such a member; a negative nCount: all.
#pragma once

#include <iterator>
#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt {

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
void AddPage(std::vector<T>& all, std::vector<T>& page)
{
    if (all.empty()) return all.swap(page);
    all.insert(all.end(), std::make_move_iterator(page.begin()), std::make_move_iterator(page.end()));
}

template <class T>
void Convert(Io& at, const AddedTo<T>& list)
{
    if (!at.reads) return Convert(at, list.all);
    std::vector<T> page;
    Convert(at, AtMost{page, list.most, list.options});
    AddPage(list.all, page);
}

// What the list must be, else the answer is a bad one. A list that is no array has no records.
enum class PageList
{
    Array,
    Present,
    Optional,
};

template <Literal list, class Record, class Base, PageList needed = PageList::Array>
class AddsRecords : public Base
{
public:
    std::vector<Record> found;

protected:
    bool ParseResult(const Value& answer) override
    {
        const Value& records = answer["params"][list.text];
        const bool good = answer["result"].asBool() && (needed != PageList::Array || records.type() == arrayValue) &&
                          (needed != PageList::Present || !records.isNull());
        uint32_t most = UINT32_MAX;
        if constexpr (requires { this->in.nCount; }) most = uint32_t(this->in.nCount);
        std::vector<Record> page;
        if (good) Read(records, AtMost{page, most});
        Base::ParseResult(answer);
        AddPage(found, page);
        return good;
    }
};

}  // namespace kt
