// Lists that grow with every answer. In a record, for requests with the option KeepsOut: io("info", AddedTo{r.points}).
// Outside the record, `found` of the request grows by the pages of one search:
//     using CReqDoFind = AddsRecords<"info", FaceInfoFound, Request<"FaceInfoManager.doFind", FaceInfoDoFindParam>>;
// A page at the beginning, or of another token, begins a new list; so does each answer to a request without pages.
#pragma once

#include <iterator>
#include <utility>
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

// The search to which the pages of a request belong.
class PagesOfSearch
{
public:
    template <class In>
    bool GoesOn(const In& page)
    {
        uint32_t token = 0;
        int64_t first = 0;
        if constexpr (requires { page.nToken; }) token = page.nToken;
        if constexpr (requires { page.nOffset; }) first = page.nOffset;
        if constexpr (requires { page.nBeginNumber; }) first = page.nBeginNumber;
        return std::exchange(m_token, token) == token && first != 0;
    }

private:
    uint32_t m_token = 0;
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
        std::vector<Record> page;
        if (good) Read(records, page);
        Base::ParseResult(answer);
        if (good && !m_search.GoesOn(this->in)) found.clear();
        AddPage(found, page);
        return good;
    }

private:
    PagesOfSearch m_search;
};

}  // namespace kt
