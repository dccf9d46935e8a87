// Lists that grow with every page of a search. Outside the record, `found` of the request grows:
//     using CReqDoFind = AddsRecords<"info", FaceInfoFound, Request<"FaceInfoManager.doFind", FaceInfoDoFindParam>>;
// It begins empty when the first page of a search is asked for, or anything that has no pages.
// In a record, for requests with the option KeepsOut: io("info", AddedTo{r.points}).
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

// Which search a page belongs to, by the members of its request.
class SearchInHand
{
public:
    // Whether `in` asks for the first page of a search, or for one of another search than before.
    template <class In>
    bool Begins(const In& in)
    {
        if constexpr (requires { in.stuPage; }) {
            return Begins(in.stuPage);
        } else if constexpr (requires { in.nToken; }) {
            const bool isOther = m_token != int64_t(in.nToken);
            m_token = in.nToken;
            if constexpr (requires { in.nOffset; })
                return isOther || in.nOffset <= 0;
            else
                return isOther || in.nBeginNumber <= 0;
        } else {
            return true;
        }
    }

private:
    int64_t m_token = -1;
};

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
    bool PackParams(Value& root) override
    {
        if (m_search.Begins(this->in)) found.clear();
        return Base::PackParams(root);
    }

    bool ParseResult(const Value& answer) override
    {
        const Value& records = answer["params"][list.text];
        const bool good = answer["result"].asBool() && (needed != PageList::Array || records.type() == arrayValue) &&
                          (needed != PageList::Present || !records.isNull());
        std::vector<Record> page;
        if (good) Read(records, page);
        Base::ParseResult(answer);
        AddPage(found, page);
        return good;
    }

private:
    SearchInHand m_search;
};

}  // namespace kt
