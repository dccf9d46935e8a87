// Gives the program a Turkish locale until it is destroyed: numbers have a comma, and "i" is not the small letter of
// "I".
#pragma once

#include <unistd.h>

#include <clocale>
#include <cstdlib>
#include <filesystem>
#include <string>

class TurkishLocale
{
public:
    TurkishLocale() : m_folder(std::filesystem::temp_directory_path() / ("locale_" + std::to_string(getpid())))
    {
        std::filesystem::create_directories(m_folder);
        const std::string make = "localedef -i tr_TR -f UTF-8 '" + m_folder.string() + "/test' >/dev/null 2>&1";
        setenv("LOCPATH", m_folder.c_str(), 1);
        m_made = std::system(make.c_str()) == 0 && setlocale(LC_ALL, "test");
    }
    ~TurkishLocale()
    {
        setlocale(LC_ALL, "C");
        unsetenv("LOCPATH");
        std::filesystem::remove_all(m_folder);
    }
    TurkishLocale(const TurkishLocale&) = delete;
    TurkishLocale& operator=(const TurkishLocale&) = delete;

    explicit operator bool() const { return m_made; }

private:
    const std::filesystem::path m_folder;
    bool m_made = false;
};
