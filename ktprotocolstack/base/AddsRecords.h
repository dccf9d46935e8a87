// Each answer adds the records of one list to those that earlier ones have brought:
//     using CReqDoFind = AddsRecords<"info", FaceInfoFound, Request<"FaceInfoManager.doFind", FaceInfoDoFindParam>>;
// Not more of them than "nCount" of the request, when it has one; a negative count stands for all. An answer without
// the list is a bad one.
#pragma once

#include <iterator>
#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt {

template <Literal list, class Record, class Base>
class AddsRecords : public Base
{
public:
    std::vector<Record> found;

protected:
    bool ParseResult(const Value& answer) override
    {
        Base::ParseResult(answer);
        const Value& records = answer["params"][list.text];
        if (!answer["result"].asBool() || records.isNull() || !records.isArray()) return false;
        uint32_t most = UINT32_MAX;
        if constexpr (requires { this->in.nCount; }) most = uint32_t(this->in.nCount);
        std::vector<Record> page;
        Read(records, AtMost{page, most});
        found.insert(found.end(), std::make_move_iterator(page.begin()), std::make_move_iterator(page.end()));
        return true;
    }
};

}  // namespace kt
