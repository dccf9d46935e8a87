#pragma once

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cstdint>

// The UDP port that the socket has then; 0: it is taken.
inline int BindTo(int fd, int port)
{
    sockaddr_in address{AF_INET, htons(uint16_t(port)), {}, {}};
    socklen_t length = sizeof(address);
    const bool bound = bind(fd, reinterpret_cast<sockaddr*>(&address), length) == 0;
    getsockname(fd, reinterpret_cast<sockaddr*>(&address), &length);
    return bound ? ntohs(address.sin_port) : 0;
}

// The port, or any even one for 0, when it and the next one are free; else 0.
inline int FindPortPair(int wanted)
{
    const int first = socket(AF_INET, SOCK_DGRAM, 0), second = socket(AF_INET, SOCK_DGRAM, 0);
    const int port = BindTo(first, wanted);
    const bool found = port % 2 == 0 && port != 0 && BindTo(second, port + 1) != 0;
    close(first);
    close(second);
    return found ? port : 0;
}

inline int FreePortPair()
{
    int port;
    do port = FindPortPair(0);
    while (port == 0);
    return port;
}
