// Runs a filter of Crypto++.
#pragma once

#include <cryptopp/cryptlib.h>

#include <string>

namespace Qorlix::Utils {

inline const CryptoPP::byte* Bytes(const std::string& text)
{
    return reinterpret_cast<const CryptoPP::byte*>(text.data());
}
inline CryptoPP::byte* Bytes(std::string& text)
{
    return reinterpret_cast<CryptoPP::byte*>(text.data());
}

// What it makes of the text, as if a StringSource pumped it through into a StringSink; but filters that are handed a
// sink made by `new` lose it when memory runs out.
inline std::string RunFilter(CryptoPP::BufferedTransformation&& filter, const std::string& in)
{
    filter.Put(Bytes(in), in.size());
    filter.MessageEnd();
    std::string out(filter.MaxRetrievable(), '\0');
    filter.Get(Bytes(out), out.size());
    return out;
}

}  // namespace Qorlix::Utils
