// Each answer adds the records of one list to those that earlier ones have brought:
//     using CReqDoFind = AddsRecords<"info", FaceInfoFound, Request<"FaceInfoManager.doFind", FaceInfoDoFindParam>>;
// Not more of them than "nCount" of the request, when it has one; a negative count stands for all. An answer without
// the list is a bad one.
#pragma once

#include <algorithm>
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
        uint32_t count = ListSize<Record>(records);
        if constexpr (requires { this->in.nCount; }) count = std::min(count, uint32_t(this->in.nCount));
        for (uint32_t i = 0; i < count; ++i) Read(records[i], found.emplace_back());
        return true;
    }
};

}  // namespace kt
