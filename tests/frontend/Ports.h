#pragma once

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cstdint>

// An even port; it and the next one are free for UDP.
inline int FreePortPair()
{
    const auto bindTo = [](int fd, int port) {
        sockaddr_in address{AF_INET, htons(uint16_t(port)), {}, {}};
        socklen_t length = sizeof(address);
        const bool bound = bind(fd, reinterpret_cast<sockaddr*>(&address), length) == 0;
        getsockname(fd, reinterpret_cast<sockaddr*>(&address), &length);
        return bound ? ntohs(address.sin_port) : 0;
    };
    for (;;) {
        const int first = socket(AF_INET, SOCK_DGRAM, 0), second = socket(AF_INET, SOCK_DGRAM, 0);
        const int port = bindTo(first, 0);
        const bool found = port % 2 == 0 && port != 0 && bindTo(second, port + 1) != 0;
        close(first);
        close(second);
        if (found) return port;
    }
}
