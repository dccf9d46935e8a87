// Each answer adds the records of one list to those that earlier ones have brought:
//     using CReqDoFind = AddsRecords<"info", FaceInfoFound, Request<"FaceInfoManager.doFind", FaceInfoDoFindParam>>;
// Not more of them than "nCount" of the request, when it has one; a negative count stands for all.
#pragma once

#include <iterator>
#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt {

// What the list must be, or the answer is a bad one. What is no array has no records.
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
        found.insert(found.end(), std::make_move_iterator(page.begin()), std::make_move_iterator(page.end()));
        return good;
    }
};

}  // namespace kt
