#include "tests/NameServer.h"

#include <dlfcn.h>
#include <netdb.h>

#include <chrono>
#include <string_view>
#include <thread>

extern "C" [[gnu::visibility("default")]] int getaddrinfo(const char* name, const char* service, const addrinfo* hints,
                                                          addrinfo** found)
{
    static const auto parse = reinterpret_cast<decltype(&getaddrinfo)>(dlsym(RTLD_NEXT, "getaddrinfo"));
    const std::string_view text = name ? name : "";
    if (text.ends_with(".test")) ++NameServer::asked;
    while (text.starts_with("slow") && NameServer::silent) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    addrinfo literal = hints ? *hints : addrinfo{};
    literal.ai_flags |= AI_NUMERICHOST;
    addrinfo* other = nullptr;
    if (text.starts_with("two") && parse("127.0.0.2", service, &literal, &other) != 0) return EAI_FAIL;
    const int result =
        parse(text == "localhost" || text.ends_with(".test") ? "127.0.0.1" : name, service, &literal, found);
    if (!other) return result;
    addrinfo* last = other;
    while (last->ai_next) last = last->ai_next;
    last->ai_next = *found;
    *found = other;
    return result;
}
