// Lists that are longer than a record takes: R"({"ports":)" + Repeated("{}", 300) + "}"
#pragma once

#include <string>

inline std::string Repeated(const std::string& element, int count, const std::string& first = "")
{
    std::string list = "[" + (first.empty() ? element : first);
    for (int i = 1; i < count; ++i) list += "," + element;
    return list + "]";
}
